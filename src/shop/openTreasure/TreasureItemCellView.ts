/*
 * Draws one treasure entry with its icon, name, price in points and what is left of its limit. The
 * entry brings the numbers and the item's row the name and quality; purchases are left to the
 * dialog that holds the list.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { itemSkin } from '../../base/itemSkin';
import type { ItemIconView } from '../../items/icons/ItemIconView';
import { qualityTextColors } from '../../shell/constants/colors';
import { exchangePoint, isUsedUp, type TreasureGoods } from './OpenTreasureManager';

const limitColors = { open: '#18ff00', reached: '#ff0000' } as const;

export class TreasureItemCellView extends CellView {
  declare viewItemIcon: ItemIconView;
  declare lblName: Label;
  declare lblCurPrice: Label;
  declare lblLimit: Label;
  declare lblLimitCount: Label;
  declare imgMoneyIcon: ImageView;

  override updateData(goods: TreasureGoods): void {
    const { item, number, price, buyLimit } = goods.data;
    const row = Data.getItem(item);
    this.viewItemIcon.setData(item, number);
    // A tap on it tells about the item, any other buys it.
    this.viewItemIcon.viewitem.stopPenetrate = true;
    this.lblName.text = row?.name ?? '';
    // A missing row counts as quality 0, and a quality without a colour keeps the label's present
    // one.
    this.lblName.color = qualityTextColors[row?.color ?? 0] ?? this.lblName.color;
    this.imgMoneyIcon.skin = itemSkin(exchangePoint);
    this.lblCurPrice.text = String(price);
    // Hides the 0/0 that is still written for goods without a limit.
    this.lblLimit.visible = this.lblLimitCount.visible = buyLimit > 0;
    // Tells what is left: 2 bought of 5 gives 3/5.
    this.lblLimitCount.text = `${Math.max(0, buyLimit - goods.buyCnt)}/${buyLimit}`;
    this.lblLimitCount.color = isUsedUp(goods) ? limitColors.reached : limitColors.open;
  }
}
