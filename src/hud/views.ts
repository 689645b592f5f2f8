/*
 * Lists the dialog by class name and adds it to `ViewClasses`.
 */
import { HomeDlg } from './HomeDlg';

export const views = { HomeDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
