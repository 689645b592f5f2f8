import { ReceiveRewardsDlg } from '../../base/results/ReceiveRewardsDlg';

/** What the wheel has brought. */
export class LotteryReceiveRewardsDlg extends ReceiveRewardsDlg {
  /** The last row stands on its edge. */
  protected override get groundBelow(): number {
    return -38;
  }
}
