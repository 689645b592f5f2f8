/*
 * Gathers the view classes of the collection by name and adds their types to the global
 * `ViewClasses`.
 */
import { EquipActiveDlg } from './EquipActiveDlg';
import { EquipMasterDlg } from './EquipMasterDlg';
import { EquipMasterView } from './EquipMasterView';

export const views = { EquipActiveDlg, EquipMasterDlg, EquipMasterView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
