/*
 * Gathers the daily view classes under their own names and adds them, through the same object, to
 * the global ViewClasses type.
 */
import { DailyTaskBoxCellView } from './DailyTaskBoxCellView';
import { DailyTaskCellView } from './DailyTaskCellView';
import { DailyTaskDlg } from './DailyTaskDlg';
import { DailyTaskTipsDlg } from './DailyTaskTipsDlg';
import { DailyTaskView } from './DailyTaskView';

export const views = {
  DailyTaskBoxCellView,
  DailyTaskCellView,
  DailyTaskDlg,
  DailyTaskTipsDlg,
  DailyTaskView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
