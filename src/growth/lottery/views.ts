/*
 * Gathers the view classes of the wheel under their own names.
 */
import { LotteryAwardCellView } from './LotteryAwardCellView';
import { LotteryDrawDlg } from './LotteryDrawDlg';
import { LotteryReceiveRewardsDlg } from './LotteryReceiveRewardsDlg';

export const views = { LotteryAwardCellView, LotteryDrawDlg, LotteryReceiveRewardsDlg };

/**
 * Adds these classes to the global interface, which merges declarations from several modules.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
