import { ReceiveRewardsDlg } from '../../base/results/ReceiveRewardsDlg';

/** What the wheel has brought. */
export class LotteryReceiveRewardsDlg extends ReceiveRewardsDlg {}
