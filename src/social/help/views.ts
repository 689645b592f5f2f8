/*
 * Gathers the help views in one record and merges their names into the global `ViewClasses` type.
 */
import { HelpDlg, HelpTextDlg } from './HelpDlg';
import { HelpInfoView } from './HelpInfoView';

export const views = { HelpDlg, HelpInfoView, HelpTextDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
