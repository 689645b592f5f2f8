/*
 * Shows the current gift with its price, the wallet's share, the rest to pay, a countdown and its
 * goods, and starts the payment. showGift reads everything from the godGift and wallet managers,
 * at creation and again on GOD_GIFT_NOTIFY, and keeps the gift for the buy button. Without a valid
 * gift the dialog closes itself.
 */
import { Data } from '#data';
import { type Box, callLater, type Label } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import { View } from '../../base/View';
import { closeAsOver } from '../../core/activity/closeAsOver';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { longToNumber } from '../../shell/records';
import { RechargeType } from '../pay/RechargeType';
import { toYuan } from '../pay/toYuan';

/**
 * Offsets within boxReward; the second column starts at 164, the second row at 140.
 */
type Place = readonly [x: number, y: number];
/** By the number of goods. */
const places: readonly (readonly Place[])[] = [
  [],
  [[80, 80]],
  [
    [0, 80],
    [164, 80],
  ],
  [
    [0, 0],
    [164, 0],
    [0, 140],
  ],
  [
    [0, 0],
    [164, 0],
    [0, 140],
    [164, 140],
  ],
];

/** A gift for money, of which the wallet pays what it can. All amounts are in fen. */
export class GodGiftDlg extends BaseDialog {
  override _modelEvents = [GameEvent.GOD_GIFT_NOTIFY];
  declare lblOrigin: Label;
  declare lblRedPacket: Label;
  declare needMoney: Label;
  declare lblEndTime: Label;
  declare boxReward: Box;
  private gift: pb.GiveGiftNtf | null = null;

  protected override onCreate(): void {
    this.showGift();
  }

  /** It has been paid for, or another one has come. */
  onGodGiftNotify(): void {
    this.showGift();
  }

  private showGift(): void {
    const { godGift, wallet } = gameGlobal.manager;
    const gift = godGift.giftData;
    this.gift = gift;
    if (!gift || godGift.isTimeLimit()) {
      // Put off, since showGift may run inside onCreate, while the dialog is still being set up.
      callLater(this, this.close);
      return;
    }
    const price = gift.originRecharge;
    // At a price of 3000 with 1250 in the wallet, the wallet pays 1250 and 1750 are left, shown as
    // 17.5.
    const fromWallet = Math.min(wallet.available, price);
    this.lblOrigin.text = `原价：${toYuan(price)}元`;
    this.lblRedPacket.text = toYuan(fromWallet);
    this.needMoney.text = shortYuan(price - fromWallet);
    this.startCountdown(this.lblEndTime, godGift.endTime, {
      format: 'HH:MM:ss',
      end: () => closeAsOver(this),
    });
    this.showGoods(gift.items);
  }

  protected onBtnBuyClick(): void {
    const { gift } = this;
    if (!gift || gameGlobal.manager.godGift.isTimeLimit()) return;
    // The amount goes in as yuan, 3000 fen as 30, and is the full price before the wallet's share.
    void gameGlobal.manager.recharge.pay(gift.originRecharge / 100, gift.rechargeId, RechargeType.GOD_GIFT);
    this.close();
  }

  private showGoods(goods: readonly pb.Item[]): void {
    // Goods beyond the number of cells are dropped; with the four cells of the layout, the index
    // into places stays within its five entries.
    const shown = goods.slice(0, this.boxReward.numChildren);
    for (let index = 0; index < this.boxReward.numChildren; index++) {
      const cell = this.boxReward.getChildAt(index) as GodGiftCellView;
      // With two goods, cells 0 and 1 get places, while cells 2 and 3 find none and are hidden.
      const place = places[shown.length]![index];
      cell.visible = place !== undefined;
      if (!place) continue;
      [cell.x, cell.y] = place;
      cell.show(shown[index]!);
    }
  }
}

export class GodGiftCellView extends View {
  declare viewItem: ItemIcon;
  declare lblName: Label;

  show({ index, count }: pb.Item): void {
    this.viewItem.showItem(index);
    this.viewItem.count = longToNumber(count);
    this.lblName.text = Data.getItem(index)?.name ?? '';
  }
}

/** As few decimals as the amount needs. */
function shortYuan(fen: number): string {
  // 1700 gives 17, 1750 gives 17.5 and 1755 gives 17.55.
  const decimals = fen % 100 === 0 ? 0 : fen % 10 === 0 ? 1 : 2;
  return (fen / 100).toFixed(decimals);
}
