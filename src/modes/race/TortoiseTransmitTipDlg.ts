import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';

/** Acts when the player agrees, and also when he says nothing until the time is up. */
export class TortoiseTransmitTipDlg extends BaseDialog {
  declare lblMsg: Label;
  declare lblTips: Label;

  constructor(
    private readonly message = '',
    private readonly seconds = 8,
    private readonly action: () => void = () => {},
  ) {
    super();
  }

  protected override onCreate(): void {
    this.lblMsg.text = this.message;
    const endsAt = serverTime() + this.seconds * MS_PER_SECOND;
    this.startCountdown(this.lblTips, endsAt, { format: 'S秒后自动关闭', end: this.onBtnYesClick });
  }

  protected onBtnYesClick(): void {
    this.action();
    this.close();
  }
}
