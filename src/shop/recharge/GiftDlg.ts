/*
 * Offers a small gift that can be bought once, as the single tab of a dialog. The dialog decides
 * from the recharge manager whether there is a tab at all, and closes itself with a message if the
 * gift was already bought. The tab loads its price row, starts the payment and closes the dialog
 * by name when the purchase succeeds.
 */
import { Data } from '#data';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { CommonTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { View } from '../../base/View';
import { closeScreen } from '../../core/link/openScreen';
import { GiftTabType } from '../../shell/constants/dialogTabs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { RechargeType } from '../pay/RechargeType';

/**
 * Id of the gift's row in the price table. Display and payment both use it, so they cannot drift
 * apart.
 */
const priceRow = 27;
/**
 * Width that one reward takes in the list: four rewards make it 412 wide.
 */
const cellPitch = 103;

export class GiftDlg extends CommonTabbarDlg {
  protected override getTabData(): TabItem[] {
    // With no tab there is no gift view either, and onOpened then closes the empty dialog.
    if (gameGlobal.manager.recharge.checkRechargeGiftCheapIsDone()) return [];
    return [
      {
        label: '一元福利',
        skin: 'wgt/btn_yeqian.png',
        title: 'common.d/title/img_fldlb.png',
        view: RechargeGiftCheapView,
        type: GiftTabType.RECHARGE_1,
      },
    ];
  }

  /** Nothing is left to show to who has had it. */
  protected override onOpened(): void {
    super.onOpened();
    if (!gameGlobal.manager.recharge.checkRechargeGiftCheapIsDone()) return;
    queueMessage('已购买');
    this.close();
  }
}

/** A gift for one yuan, once. */
export class RechargeGiftCheapView extends View {
  override _modelEvents = [GameEvent.ON_RECHARGE_SUCCESS];
  declare lstReward: List;
  declare btnBuy: Button;
  declare aniBuy: AniView;
  /**
   * Stays 0 until the row has loaded, which keeps an early click from starting a payment.
   */
  private price = 0;

  protected override onCreate(): void {
    this.aniBuy.skin = 'ani.d/common/anniu.json';
    keepFresh(this, () => this.showGift());
  }

  protected onBtnBuyClick(): void {
    if (this.price > 0) void gameGlobal.manager.recharge.pay(this.price, priceRow, RechargeType.CHEAP_GIFT);
  }

  onRechargeSuccess(type: number): void {
    // Other kinds of recharge raise the same event and leave the gift on sale.
    if (type !== RechargeType.CHEAP_GIFT) return;
    this.btnBuy.disabled = true;
    closeScreen('GiftDlg');
  }

  /**
   * Leaves the view as it is when the row is missing or the view was destroyed meanwhile. The
   * button's state is read after the wait, so a purchase made in between counts.
   */
  private async showGift(): Promise<void> {
    const row = await Data.getRechargeCzAsync(priceRow);
    if (!row || this.destroyed) return;
    this.price = row.money;
    this.btnBuy.disabled = gameGlobal.manager.recharge.checkRechargeGiftCheapIsDone();
    this.btnBuy.label = `${row.money}元购买`;
    this.lstReward.width = row.giftAwards.length * cellPitch;
    this.lstReward.data = row.giftAwards;
  }
}
