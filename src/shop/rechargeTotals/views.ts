/*
 * Gathers the view classes under their own names and extends the global `ViewClasses` type from
 * that same object, so a class added to it is typed there without a second entry.
 */
import { CumulativeCellView } from './CumulativeCellView';
import { CumulativeDayRechargeView } from './CumulativeDayRechargeView';
import { CumulativeRechargeView } from './CumulativeRechargeView';
import { CumulativeRechargeDlg, DayRechargeDlg } from './DayRechargeDlg';
import { DayRechargeCellView, DayRechargeView, FlagItemCellView } from './DayRechargeView';

export const views = {
  CumulativeCellView,
  CumulativeDayRechargeView,
  CumulativeRechargeDlg,
  CumulativeRechargeView,
  DayRechargeCellView,
  DayRechargeDlg,
  DayRechargeView,
  FlagItemCellView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
