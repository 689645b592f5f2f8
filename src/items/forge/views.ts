/*
 * Gathers the forge's view classes into one object and adds their types to the global ViewClasses
 * interface. Each property carries the name of its class, and forge.layout.ts uses the same names
 * as keys.
 */
import { EquipAddSoulView } from './EquipAddSoulView';
import { EquipDlg } from './EquipDlg';
import { EquipLuckPropDlg } from './EquipLuckPropDlg';
import { EquipPropsChangeCellView } from './EquipPropsChangeCellView';
import { EquipRefineBreakDlg } from './EquipRefineBreakDlg';
import { EquipRefinePropCellView } from './EquipRefinePropCellView';
import { EquipRefineView } from './EquipRefineView';
import { EquipStarView } from './EquipStarView';
import { EquipWashView } from './EquipWashView';
import { PropGroupTitleView } from './PropGroupTitleView';

export const views = {
  EquipDlg,
  EquipRefineView,
  EquipStarView,
  EquipWashView,
  EquipAddSoulView,
  EquipRefineBreakDlg,
  EquipRefinePropCellView,
  EquipPropsChangeCellView,
  PropGroupTitleView,
  EquipLuckPropDlg,
};

declare global {
  // Derived from the object, so a class added there is typed here without a second edit.
  interface ViewClasses extends Readonly<typeof views> {}
}
