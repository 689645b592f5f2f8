/*
 * Lists both curtain dialogs by class name and adds them to `ViewClasses`.
 */
import { SwitchDlg } from './SwitchDlg';
import { SwitchEsayDlg } from './SwitchEsayDlg';

export const views = { SwitchDlg, SwitchEsayDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
