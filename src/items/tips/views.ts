/*
 * Gathers the view classes of the tips under their own names and merges the type of that object
 * into the global ViewClasses, so a class added to the object is typed there without a second
 * list.
 */
import { EquipCompareTipsDlg } from './EquipCompareTipsDlg';
import { EquipGemTipsDlg } from './EquipGemTipsDlg';
import { EquipPropsView } from './EquipPropsView';
import { EquipSwitchCellView, EquipSwitchDlg } from './EquipSwitchDlg';
import { EquipTipsView } from './EquipTipsView';
import { GetResourceCellView, GetResourceDlg } from './GetResourceDlg';
import { ItemTipsDlg } from './ItemTipsDlg';
import { TipsBlock } from './TipsBlock';

export const views = {
  EquipCompareTipsDlg,
  EquipGemTipsDlg,
  EquipPropsView,
  EquipSwitchCellView,
  EquipSwitchDlg,
  EquipTipsView,
  GetResourceCellView,
  GetResourceDlg,
  ItemTipsDlg,
  TipsBlock,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
