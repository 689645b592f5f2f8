/*
 * Gathers the view classes of this folder in one object and adds them by name to the global
 * ViewClasses interface.
 */
import { MilitaryRankDetailDlg } from './MilitaryRankDetailDlg';
import { MilitaryRankDlg } from './MilitaryRankDlg';
import { MilitaryRankView } from './MilitaryRankView';
import { MilitarySystemCellView } from './MilitarySystemCellView';

export const views = { MilitaryRankDetailDlg, MilitaryRankDlg, MilitaryRankView, MilitarySystemCellView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
