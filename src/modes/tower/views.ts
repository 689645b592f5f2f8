/*
 * Gathers the view classes in one table and widens the global ViewClasses type from that table, so
 * a class added there is typed too.
 */
import { LadderDlg } from './LadderDlg';
import { LadderHomeView } from './LadderHomeView';
import { LadderQuicklyDlg } from './LadderQuicklyDlg';
import { LadderRankCellView, LadderRankView } from './LadderRankView';
import { LadderReviveView } from './LadderReviveView';

export const views = {
  LadderDlg,
  LadderHomeView,
  LadderQuicklyDlg,
  LadderRankCellView,
  LadderRankView,
  LadderReviveView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
