/*
 * Gathers the view classes under their names and merges their types into the global `ViewClasses`,
 * which thus follows `views`.
 */
import { MergeServerNoticeDlg } from './MergeServerNoticeDlg';
import { MoonlightBoxCellView, MoonlightBoxDlg, MoonlightBoxView } from './MoonlightBoxDlg';

export const views = { MergeServerNoticeDlg, MoonlightBoxCellView, MoonlightBoxDlg, MoonlightBoxView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
