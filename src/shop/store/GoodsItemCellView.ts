/*
 * Draws one article of a store: item, price, limit and, where there is one, the crossed-out full
 * price. `updateData` fills the fixed parts and hands the rest to `showLimit` and `showFullPrice`.
 * A cell can be given other goods later, so each part is set or hidden anew and nothing of the
 * previous article remains.
 */
import { Data } from '#data';
import type { Box, Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { itemSkin } from '../../base/itemSkin';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { StoreLimitType } from '../../shell/constants/offers';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import type { StoreGoods } from './StoreManager';

const limitTexts: Readonly<Record<number, string>> = {
  [StoreLimitType.DAILY_LIMIT]: '今日限购:',
  [StoreLimitType.WEEK_LIMIT]: '每周限购:',
  [StoreLimitType.LIFT_LIMIT]: '终身限购:',
};
/**
 * `overhang` is how much longer the strike is than the text, counted once for each side.
 */
const [strikeColor, strikeWidth, overhang] = ['#ff0000', 2, 3];
const [soldOutColor, usualColor] = ['#ff0000', '#ffffff'];

export class GoodsItemCellView extends CellView {
  declare viewItemIcon: ItemIcon;
  declare imgBg: ImageView;
  declare lblName: Label;
  declare lblLimit: Label;
  declare lblLimitCount: Label;
  declare lblCurPrice: Label;
  declare imgCurMoneyIcon: ImageView;
  declare lblOriPrice: Label;
  declare imgOriMoneyIcon: ImageView;
  declare imgOriPriceBg: ImageView;
  declare boxStrike: Box;

  override updateData(goods: StoreGoods): void {
    const { itemId, itemNum, costitem, price, originalPrice } = goods.data;
    const { viewItemIcon } = this;
    viewItemIcon.showItem(itemId);
    Object.assign(viewItemIcon, { showItemInfo: false, mouseEnabled: false, count: itemNum });
    this.lblName.text = Data.getItem(itemId)?.name ?? '';
    const currency = itemSkin(costitem);
    // Both prices are in the same currency, so the two pictures share a skin.
    this.imgCurMoneyIcon.skin = this.imgOriMoneyIcon.skin = currency;
    this.lblCurPrice.text = formatBigNumber(price);
    this.showLimit(goods);
    this.showFullPrice(originalPrice);
  }

  private showLimit(goods: StoreGoods): void {
    const { store } = gameGlobal.manager;
    const { limit, limitType, shopItemType } = goods.data;
    const { lblLimit, lblLimitCount } = this;
    lblLimit.visible = lblLimitCount.visible = limitType !== StoreLimitType.NO_LIMIT;
    // Goods without a limit have endless purchases left, which would make no sense as a count.
    if (!lblLimit.visible) return;
    const left = store.getLeft(goods);
    lblLimit.text = limitTexts[limitType] ?? '';
    // The total includes the privilege's extra purchases, as `getLeft` does. With limit 5, 2 extra
    // and 3 bought, this reads "4/7".
    lblLimitCount.text = `${left}/${limit + store.getPrivilegeCount(shopItemType)}`;
    lblLimitCount.color = left <= 0 ? soldOutColor : usualColor;
  }

  private showFullPrice(price: number): void {
    const { lblOriPrice, boxStrike, imgOriMoneyIcon, imgOriPriceBg } = this;
    // An original price of 0 means no full price, so the label, strike, currency picture and
    // background vanish together.
    for (const part of [lblOriPrice, boxStrike, imgOriMoneyIcon, imgOriPriceBg]) part.visible = price > 0;
    lblOriPrice.text = formatBigNumber(price);
    // Drawn after the text is set, because its length follows `textWidth`: a text 60 wide gets a
    // line of 66. Without `clear` the line of an earlier price would remain.
    boxStrike.graphics.clear().rect(0, 0, lblOriPrice.textWidth + 2 * overhang, strikeWidth, strikeColor);
  }
}
