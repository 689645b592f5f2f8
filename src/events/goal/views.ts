/*
 * Gathers the goal screens and their cells into one record and merges its type into the global
 * ViewClasses, so a class added to the record is typed there too.
 */
import { GoalDlg } from './GoalDlg';
import { GoalHelpDlg, GoalHelpPackView } from './GoalHelpDlg';
import { GoalPreviewCellView, GoalPreviewDlg } from './GoalPreviewDlg';
import { GoalRankCellView, GoalRankView } from './GoalRankView';
import { GoalTargetCellView, GoalTargetView } from './GoalTargetView';

export const views = {
  GoalDlg,
  GoalHelpDlg,
  GoalHelpPackView,
  GoalPreviewCellView,
  GoalPreviewDlg,
  GoalRankCellView,
  GoalRankView,
  GoalTargetCellView,
  GoalTargetView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
