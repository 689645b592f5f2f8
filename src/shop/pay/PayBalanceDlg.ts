/*
 * Asks whether the wallet or the platform pays and closes with confirmed and the chosen PayMethod,
 * or with cancelled. The price comes in yuan and is compared in fen, as the wallet counts.
 * onCreate notes where the choices rest before choose places the frame on one of them; taps then
 * change method until the confirm button reads it.
 */
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { cancelled, confirmed } from '../../base/DialogResult';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { toYuan } from './toYuan';

export const PayMethod = { WALLET: 0, PLATFORM: 1 } as const;
export type PayMethod = (typeof PayMethod)[keyof typeof PayMethod];

/** From the player's own wallet or through the platform? */
export class PayBalanceDlg extends BaseDialog {
  declare lblPrice: Label;
  declare lblBalance: Label;
  declare btnBalance: Button;
  declare btnPlatform: Button;
  declare imgSelect: ImageView;
  private readonly priceFen: number;
  private method: PayMethod = PayMethod.PLATFORM;
  /** Of the choices at rest: under the finger they shrink and move. */
  private places: Readonly<Record<PayMethod, number>> = { [PayMethod.WALLET]: 0, [PayMethod.PLATFORM]: 0 };

  /** `takesWallet`: on the platform, too, the wallet pays what it can, unless it could pay everything. */
  constructor(
    private readonly priceYuan: number,
    private readonly takesWallet = false,
  ) {
    super();
    // Rounding is needed because 19.9 * 100 gives 1989.9999999999998, not 1990.
    this.priceFen = Math.round(priceYuan * 100);
  }

  protected override onCreate(): void {
    const { btnBalance, btnPlatform } = this;
    const { available } = gameGlobal.manager.wallet;
    this.places = { [PayMethod.WALLET]: btnBalance.y, [PayMethod.PLATFORM]: btnPlatform.y };
    this.lblPrice.text = `支付金额：${this.priceYuan}元`;
    this.lblBalance.text = `可用余额:${toYuan(available)}元`;
    // For a price of 600 fen with 250 available, the label names 350 fen for the platform and 250
    // from the wallet, both written in yuan.
    if (this.takesWallet && available > 0 && !this.canPayFromWallet)
      btnPlatform.label = `平台支付${toYuan(this.priceFen - available)}元，钱包抵扣${toYuan(available)}元`;
    this.choose(this.canPayFromWallet ? PayMethod.WALLET : PayMethod.PLATFORM);
  }

  protected onBtnBalanceClick(): void {
    this.choose(PayMethod.WALLET);
  }

  protected onBtnPlatformClick(): void {
    this.choose(PayMethod.PLATFORM);
  }

  protected onBtnConfirmClick(): void {
    // The wallet can be picked even when it holds too little, so the balance is checked again
    // here, as it stands at this moment.
    if (this.method === PayMethod.WALLET && !this.canPayFromWallet) {
      queueMessage('余额不足');
      this.close(cancelled);
    } else this.close(confirmed, this.method);
  }

  protected onBtnCancelClick(): void {
    this.close(cancelled);
  }

  /**
   * Read anew at each use; a balance equal to the price is enough.
   */
  private get canPayFromWallet(): boolean {
    return gameGlobal.manager.wallet.available >= this.priceFen;
  }

  private choose(method: PayMethod): void {
    this.method = method;
    this.imgSelect.y = this.places[method];
  }
}
