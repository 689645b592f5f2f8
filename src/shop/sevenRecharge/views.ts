/*
 * Registers the dialog class and adds its type to `ViewClasses`.
 */
import { SevenRechargeDlg } from './SevenRechargeDlg';

export const views = { SevenRechargeDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
