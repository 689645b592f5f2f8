import { ReceiveRewardsDlg } from '../../base/results/ReceiveRewardsDlg';

/** By how much the prizes stand out below their ground. */
const overhang = 38;

/** What the wheel has brought. */
export class LotteryReceiveRewardsDlg extends ReceiveRewardsDlg {
  protected override onCreate(): void {
    super.onCreate();
    const lowest = this.boxNormal.visible ? this.boxNormal : this.boxOther;
    this.imgBg.height = lowest.y + lowest.height - overhang;
  }
}
