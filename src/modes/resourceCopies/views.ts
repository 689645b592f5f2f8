/*
 * Registers the two resource copy dialogs, as values and in the global type.
 */
import { ResCopyEnterDlg } from './ResCopyEnterDlg';
import { ResCopyFightResultDlg } from './ResCopyFightResultDlg';

export const views = { ResCopyEnterDlg, ResCopyFightResultDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
