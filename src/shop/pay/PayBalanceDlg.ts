import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { toYuan } from './toYuan';

export const PayMethod = { WALLET: 0, PLATFORM: 1 } as const;
export type PayMethod = (typeof PayMethod)[keyof typeof PayMethod];

const cancelled = 1;
const confirmed = 2;

/** From the player's own wallet or through the platform? */
export class PayBalanceDlg extends BaseDialog {
  declare lblPrice: Label;
  declare lblBalance: Label;
  declare btnBalance: Button;
  declare btnPlatform: Button;
  declare imgSelect: ImageView;
  private readonly priceFen: number;
  private method: PayMethod = PayMethod.PLATFORM;

  constructor(private readonly priceYuan: number) {
    super();
    this.priceFen = Math.round(priceYuan * 100);
  }

  protected override onCreate(): void {
    this.lblPrice.text = `支付金额：${this.priceYuan}元`;
    this.lblBalance.text = `可用余额:${toYuan(gameGlobal.manager.wallet.available)}元`;
    this.choose(this.canPayFromWallet ? PayMethod.WALLET : PayMethod.PLATFORM);
  }

  protected onBtnBalanceClick(): void {
    this.choose(PayMethod.WALLET);
  }

  protected onBtnPlatformClick(): void {
    this.choose(PayMethod.PLATFORM);
  }

  protected onBtnConfirmClick(): void {
    if (this.method === PayMethod.WALLET && !this.canPayFromWallet) {
      queueMessage('余额不足');
      this.close(cancelled);
    } else this.close(confirmed, this.method);
  }

  protected onBtnCancelClick(): void {
    this.close(cancelled);
  }

  private get canPayFromWallet(): boolean {
    return gameGlobal.manager.wallet.available >= this.priceFen;
  }

  private choose(method: PayMethod): void {
    this.method = method;
    this.imgSelect.y = (method === PayMethod.WALLET ? this.btnBalance : this.btnPlatform).y;
  }
}
