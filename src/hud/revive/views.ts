/*
 * Lists the dialog by class name and adds it to `ViewClasses`.
 */
import { RebirthDlg } from './RebirthDlg';

export const views = { RebirthDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
