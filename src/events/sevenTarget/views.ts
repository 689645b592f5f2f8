/*
 * Gathers this folder's view classes in one object and merges their names into the global
 * ViewClasses type.
 */
import { SevenTargetCellView, SevenTargetDetailDlg } from './SevenTargetDetailDlg';
import { SevenTargetDlg } from './SevenTargetDlg';

export const views = { SevenTargetCellView, SevenTargetDetailDlg, SevenTargetDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
