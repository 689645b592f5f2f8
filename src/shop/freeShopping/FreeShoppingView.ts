/*
 * Shows the goods of one tag as a selectable strip, and below it the chosen good with either its
 * price or its refund countdown. Every change of data goes through `showItems`, which refills the
 * strip and restores the choice; `update` then redraws the details from the selected record. The
 * price part finishes later, because the money price and the condition text are loaded
 * asynchronously. A change of the player's items touches only the buy button.
 */
import { Data, openTypeKey } from '#data';
import type { Box, Label } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { checkCostsEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { TEXT_ACTIVITY_ENDED } from '../../shell/messages';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { MS_PER_SECOND } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import { RechargeType } from '../pay/RechargeType';

/** The picture of this one leaves room for its goods a little higher. */
const highId = 1001;
/**
 * Offsets from the vertical centre; the smaller one places the goods higher.
 */
const [usualOffset, highOffset] = [212, 143];
const refundText = '通过邮件返还所有消费';

/** The goods of one group, what they cost, and when that comes back. */
export class FreeShoppingView extends View {
  override _modelEvents = [GameEvent.FREESHOPPING_RECHARGE, GameEvent.FREESHOPPING_DATA_CHANGE];
  declare lstItem: List;
  declare imgBg: ImageView;
  declare lstReward: List;
  declare lblRechargeDetail: Label;
  declare boxBuy: Box;
  declare boxPrice: Box;
  declare imgCurMoneyIcon: ImageView;
  declare lblCurPrice: Label;
  declare btnGet: Button;
  declare boxTick: Box;
  declare lblReturnDetail: Label;
  declare lblTime: Label;
  declare imgHelp: Button;
  /** Row that names the group. */
  protected readonly tag: number = 0;
  private readonly latest = new LatestOnly(this);

  protected override onCreate(): void {
    this.showItems();
    keepFresh(this, () => this.showAffordable(), GameEvent.ITEM_CHANGED);
  }

  onFreeShoppingRecharge(): void {
    this.showItems();
  }

  onFreeShoppingDataChange(): void {
    this.showItems();
  }

  protected onLstItemSelect(index: number): void {
    // An index of -1 stands for no selection.
    if (index < 0) return;
    // Redraws the cells, since their picture depends on which one is chosen.
    this.lstItem.refresh();
    this.update();
  }

  protected async onBtnGetClick(): Promise<void> {
    const { record } = this;
    const { freeShopping, recharge } = gameGlobal.manager;
    const row = record && Data.getFreeShopping(record.id);
    if (!row) return;
    // The offer can run out while the page is open, so the tap then refreshes the page instead of
    // buying.
    if (freeShopping.isOver(record)) {
      this.showItems();
      return;
    }
    // The `true` asks the check to tell the player what is missing.
    if (!freeShopping.checkItemCanPurchase(row.id, true)) return;
    // Real money is used only if the row has no item cost and names a recharge; everything else is
    // paid with items.
    if (!row.cost.length && row.rechargeId) {
      await recharge.buyWithMoney(row.rechargeId, RechargeType.FREE_SHOPPING, String(row.id));
    } else if (checkCostsEnough(row.cost, { tip: true })) {
      await freeShopping.reqFreeShoppingBuy(row.id);
    }
  }

  protected onImgHelpClick(): void {
    void ui.showHelp(openTypeKey.freeShopping, true);
  }

  private get record(): pb.FreeShoppingInfo | undefined {
    // Undefined if the list is empty or nothing is selected.
    return this.lstItem.getItem(this.lstItem.selectedIndex) as pb.FreeShoppingInfo | undefined;
  }

  /** Keeps what the player looks at, as long as it is there. */
  private showItems(): void {
    // Must be read before the list gets new data, because afterwards the same index may point to
    // another good.
    const shownId = this.record?.id;
    const items = gameGlobal.manager.freeShopping.getShowItemsByFatherId(this.tag);
    this.lstItem.data = items;
    // A good that is gone gives -1, which becomes 0. If 12 was shown and only 11 and 13 remain,
    // the choice moves to 11.
    const index = Math.max(
      0,
      items.findIndex(({ id }) => id === shownId),
    );
    // A new index reaches `update` through the select handler; an unchanged one needs the direct
    // call, since its record may have changed.
    if (this.lstItem.selectedIndex === index) this.update();
    else this.lstItem.selectedIndex = index;
  }

  private update(): void {
    const { record, lstReward } = this;
    const row = record && Data.getFreeShopping(record.id);
    // Both boxes are switched on together here, and `showRefund` then leaves just one of them
    // visible.
    this.boxBuy.visible = this.boxTick.visible = lstReward.visible = this.imgBg.visible = Boolean(row);
    this.lblRechargeDetail.text = row ? '' : TEXT_ACTIVITY_ENDED;
    if (!row) return;
    this.imgBg.skin = `freeShopping/img_0yuanbg${row.id}.d.png`;
    lstReward.centerY = row.id === highId ? highOffset : usualOffset;
    // The list gets the whole row as its single entry, so its cell has index 0 and shows the
    // picture of day 1.
    lstReward.data = [row];
    this.showRefund(row.id);
    void this.showPrice(row);
  }

  private async showPrice(row: Data.FreeShopping): Promise<void> {
    const [cost] = row.cost;
    this.boxPrice.visible = cost !== undefined;
    // Resets the label first, so the money price of the previous good doesn't stay while the new
    // one loads.
    this.btnGet.label = '购买';
    this.showAffordable();
    if (cost) {
      this.imgCurMoneyIcon.skin = itemSkin(cost.key);
      this.lblCurPrice.text = formatBigNumber(cost.value);
    }
    const { condition } = gameGlobal.manager;
    // Both loads are awaited together. If no result comes back, the label and the text are left
    // alone.
    const loaded = await this.latest.of(
      Promise.all([
        cost ? null : Data.getRechargeCzAsync(row.rechargeId),
        row.purchaseCondition.length ? condition.getDescByOne(row.purchaseCondition) : '',
      ]),
    );
    if (!loaded) return;
    const [price, text] = loaded;
    // Only rows without an item cost load a price; a `money` of 6 gives "6元".
    if (price) this.btnGet.label = `${price.money}元`;
    this.lblRechargeDetail.text = text;
  }

  private showAffordable(): void {
    const row = this.record && Data.getFreeShopping(this.record.id);
    this.btnGet.disabled = !row || !checkCostsEnough(row.cost);
  }

  private showRefund(id: number): void {
    // The three shapes are told apart by what is undefined: `[]` shows the buy box, `[-1]` the
    // refund box without a time, and `[time, index]` the refund box with a countdown.
    const [time, index] = gameGlobal.manager.freeShopping.getReturnTimeData(id);
    this.boxTick.visible = time !== undefined;
    this.boxBuy.visible = time === undefined;
    this.lblReturnDetail.text = refundText;
    if (index === undefined || time === undefined) {
      // The label is shared by all goods, so a countdown of the one shown before has to end here.
      this.stopCountdown(this.lblTime);
      this.lblTime.text = '';
      return;
    }
    // Asks for the refund time again at the end, which moves on to the next refund or clears the
    // label after the last.
    const end = () => this.update();
    this.startCountdown(this.lblTime, time * MS_PER_SECOND, { format: 'HH:MM:ss', end });
  }
}
