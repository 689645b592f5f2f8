/*
 * Gathers the gem views under their class names and adds those names, with their types, to the
 * global `ViewClasses`.
 */
import { EquipGemView } from './EquipGemView';
import { GemBagDlg } from './GemBagDlg';
import { GemSlotCellView } from './GemSlotCellView';
import { GemSmeltDlg } from './GemSmeltDlg';
import { SwitchGemDlg } from './SwitchGemDlg';

export const views = { EquipGemView, GemSlotCellView, GemBagDlg, GemSmeltDlg, SwitchGemDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
