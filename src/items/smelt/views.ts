/*
 * Lists the smelting views by class name, for code and types alike.
 */
import { CanSmeltEquipCellView } from './CanSmeltEquipCellView';
import { SmeltDlg } from './SmeltDlg';

export const views = { CanSmeltEquipCellView, SmeltDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
