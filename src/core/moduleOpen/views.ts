/*
 * Collects the dialog class and adds its type to the global `ViewClasses`.
 */
import { ModuleOpenDlg } from './ModuleOpenDlg';

export const views = { ModuleOpenDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
