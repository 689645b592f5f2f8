/*
 * Gathers the view classes of this folder and adds their types to the global ViewClasses
 * interface.
 */
import { AncientCommitItemCellView } from './AncientCommitItemCellView';
import { AncientEnergyDlg } from './AncientEnergyDlg';
import { AncientRewardView } from './AncientRewardView';

export const views = { AncientCommitItemCellView, AncientEnergyDlg, AncientRewardView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
