/*
 * Lets the player choose how many of one shop item to buy, shows the total cost and carries out
 * the purchase. The deal getter turns the goods handed to the constructor into neutral fields that
 * the other methods read, and the picker holds the chosen count. Clicks and typing change the
 * picker first, then showCount or showTotal copies its value to the screen. Buying sends the
 * request, shows the rewards and then raises the deal's event, to which StoreView answers.
 */
import { Data } from '#data';
import type { Box, HtmlText, Label, TextInput } from '#engine';
import { NodeEvent } from '#engine';
import { pb } from '#pb';
import { AmountPicker } from '../../base/AmountPicker';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import { itemSkin } from '../../base/itemSkin';
import { keepFresh } from '../../base/keepFresh';
import { claim } from '../../core/claim';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { checkItemEnough, getOwnedCount } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { formatBigNumber } from '../../shell/text/numberTexts';
import type { StoreGoods } from './StoreManager';

/** What is sold, for what, and how often it can still be bought. */
export interface Deal {
  id: number;
  itemId: number;
  costItem: number;
  price: number;
  left: number;
  /** Raised after the purchase, with the id and the count. */
  boughtEvent: string;
}

/**
 * The largest count that fits into the four characters the input field takes.
 */
const mostAtOnce = 9999;
/**
 * The height of labDsc in the layout; longer text makes the dialog grow.
 */
const usualDescHeight = 96;
const [enoughColor, lackColor] = ['#ffffff', '#ff0000'];

/** How many, and for how much in all. */
export class StoreShoppingDlg extends BaseDialog {
  declare viewItemIcon: ItemIcon;
  declare lblItemName: Label;
  declare labDsc: HtmlText;
  declare imgDesc: ImageView;
  declare boxBuy: Box;
  declare imgMoneyIcon: ImageView;
  declare imgTotalMoneyIcon: ImageView;
  declare lblPrice: Label;
  declare lblTotalPrice: Label;
  declare lblCount: Label;
  declare iptCount: TextInput;
  private picker!: AmountPicker;

  constructor(protected readonly goods: unknown) {
    super();
  }

  /**
   * Built anew at each read, so left is current here, while the picker keeps the maximum it was
   * given in onCreate. A subclass that sells other goods can override this.
   */
  protected get deal(): Deal {
    const goods = this.goods as StoreGoods;
    const { id, itemId, costitem, price } = goods.data;
    const left = gameGlobal.manager.store.getLeft(goods);
    return { id, itemId, costItem: costitem, price, left, boughtEvent: GameEvent.STORE_AFTER_BUY };
  }

  protected override onCreate(): void {
    const { itemId, costItem, price, left } = this.deal;
    const item = Data.getItem(itemId);
    this.picker = new AmountPicker({ max: Math.min(left, mostAtOnce) });
    this.viewItemIcon.showItem(itemId);
    this.lblItemName.text = item?.name ?? '';
    this.lblPrice.text = formatBigNumber(price);
    const currency = itemSkin(costItem);
    this.imgMoneyIcon.skin = this.imgTotalMoneyIcon.skin = currency;
    this.describe(item?.note ?? '');
    // Puts the number back when the player leaves the field empty.
    this.iptCount.on(NodeEvent.BLUR, this, this.showCount);
    keepFresh(this, () => this.showTotal(), GameEvent.ITEM_CHANGED);
    this.showCount();
  }

  protected onBtnMinusClick(): void {
    this.picker.less();
    this.showCount();
  }

  protected onBtnPlusClick(): void {
    this.picker.more();
    this.showCount();
  }

  /** A field that has been emptied waits for what comes next. */
  protected onIptCountChange(): void {
    // showCount writes back what the picker made of the text, if that reads differently. In an
    // emptied field it would put a number before the player can type one, so there just the total
    // follows.
    this.picker.value = this.iptCount.text;
    if (this.iptCount.text) this.showCount();
    else this.showTotal();
  }

  protected async onBtnBuyClick(): Promise<void> {
    const { id, costItem, price, boughtEvent } = this.deal;
    const count = this.picker.value;
    // Room, stock and money are checked in this order, and the first that fails ends the click.
    if (!this.hasRoom(count)) return;
    if (count <= 0) queueErrorMessage('当前商品已经售罄');
    else if (checkItemEnough(costItem, count * price, { tip: true })) {
      const answer = await this.request(id, count);
      // Without an answer the dialog stays open and no event is raised.
      if (!answer) return;
      const rewards = await gameGlobal.manager.show.popReceiveRewardsDlg(answer.goodsChanges!);
      if (!rewards) {
        queueErrorMessage('购买失败');
        return;
      }
      eventBus.event(boughtEvent, [id, count]);
      // The dialog may have been closed during the awaits.
      if (!this.destroyed) this.close();
    }
  }

  protected hasRoom(_count: number): boolean {
    return !gameGlobal.manager.bag.isFull(true);
  }

  protected request(id: number, count: number): Promise<{ goodsChanges?: pb.Goods } | null> {
    return claim(new pb.StoreBuyGoodsReq({ id, count }));
  }

  private describe(note: string): void {
    this.labDsc.innerHTML = note;
    // Text 150 high gives 54: the frame grows from 120 to 174, boxBuy moves from y 360 to 414 and
    // the dialog grows from 624 to 678. The amount is added on, so a second call would add it
    // again.
    const growth = Math.max(0, this.labDsc.contentHeight - usualDescHeight);
    this.imgDesc.height += growth;
    this.boxBuy.y += growth;
    this.height += growth;
  }

  private showCount(): void {
    const text = String(this.picker.value);
    if (this.iptCount.text !== text) this.iptCount.text = text;
    this.showTotal();
  }

  private showTotal(): void {
    const { costItem, price } = this.deal;
    const total = this.picker.value * price;
    this.lblTotalPrice.text = formatBigNumber(total);
    // Owning exactly the total is enough: with 100 owned a total of 100 stays white, with 99 it
    // turns red.
    this.lblTotalPrice.color = total > getOwnedCount(costItem) ? lackColor : enoughColor;
  }
}
