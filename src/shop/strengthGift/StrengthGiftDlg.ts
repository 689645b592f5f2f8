/*
 * Offers one gift with its rewards, old price and countdown, and starts the payment. The gift is
 * picked once in onCreate; its price row loads afterwards, and a tap on the buy button has no
 * effect until that row is there.
 */
import { Data } from '#data';
import { callLater, type Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { closeAsOver } from '../../core/activity/closeAsOver';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitRepeatListWidth } from '../../shell/listLayout';
import { serverTime } from '../../shell/time/serverTime';
import { RechargeType } from '../pay/RechargeType';
import { type ActiveGift, endOf } from './endOf';

const iconSize = 96;

/** The oldest of the packs that are on offer for some minutes. */
export class StrengthGiftDlg extends BaseDialog {
  declare imgBg: ImageView;
  declare lblPrice: Label;
  declare lblTime: Label;
  declare lstReward: List;
  declare btnBuy: Button;
  private gift: ActiveGift | null = null;
  private price: Data.RechargeCz | null = null;

  constructor() {
    super();
    const { strengthGift } = gameGlobal.manager;
    this.addPreLoad(strengthGift.prepareData());
  }

  protected override onCreate(): void {
    this.gift = gameGlobal.manager.strengthGift.getFirstActiveGift();
    const row = this.gift && Data.getStrengthenGift(this.gift.id);
    if (!row) {
      // Put off, so that the dialog does not close in the midst of its own creation.
      callLater(this, this.close);
      return;
    }
    this.btnClose!.soundOn = false;
    this.lstReward.data = row.awardItem;
    fitRepeatListWidth(row.awardItem, this.lstReward, iconSize);
    // The name goes into a path, so just letters, digits and underscores are let through.
    this.imgBg.skin = /^\w+$/.test(row.pic) ? `gift.d/strengthenGiftPic/${row.pic}.png` : '';
    this.lblPrice.text = `原价：${row.originalCost}`;
    this.startCountdown(this.lblTime, endOf(this.gift!), {
      format: '礼包 HH:MM:ss 后失效',
      end: () => closeAsOver(this),
    });
    void this.showPrice(row.cost);
  }

  protected onBtnBuyClick(): void {
    const { price, gift } = this;
    // The time is checked again because the gift can run out while the dialog is open.
    if (price && gift && endOf(gift) > serverTime())
      void gameGlobal.manager.recharge.pay(price.money, price.id, RechargeType.STRENGTH_GIFT);
  }

  private async showPrice(rechargeId: number): Promise<void> {
    const price = await Data.getRechargeCzAsync(rechargeId);
    // The dialog may be gone by the time the row arrives.
    if (!price || this.destroyed) return;
    this.price = price;
    this.btnBuy.label = `￥${price.money}购买`;
  }
}
