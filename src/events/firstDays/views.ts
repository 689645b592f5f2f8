/*
 * Gathers the four view classes of this folder in one object and adds its type to the global
 * ViewClasses interface.
 */
import { Sign7DayRewardDlg } from './Sign7DayRewardDlg';
import { UpgradeActivityDlg } from './UpgradeActivityDlg';
import { UpgradeActivityView } from './UpgradeActivityView';
import { UpgradeCellView } from './UpgradeCellView';

export const views = { Sign7DayRewardDlg, UpgradeActivityDlg, UpgradeActivityView, UpgradeCellView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
