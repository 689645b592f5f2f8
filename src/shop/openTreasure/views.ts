/*
 * Gathers the three view classes by name and adds them to the global ViewClasses type as well.
 */
import { OpenTreasureBuyDlg } from './OpenTreasureBuyDlg';
import { OpenTreasureDlg } from './OpenTreasureDlg';
import { TreasureItemCellView } from './TreasureItemCellView';

export const views = { OpenTreasureBuyDlg, OpenTreasureDlg, TreasureItemCellView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
