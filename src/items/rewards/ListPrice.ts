/*
 * Shows a struck-through price in one of two forms: a shortened number beside an item's icon, or a
 * money text without an icon. `show` places the parts from left to right, each from the one
 * before, so the text has to be set before the strike is measured.
 */
import { Data } from '#data';
import type { Box, Label } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { formatBigNumber } from '../../shell/text/numberTexts';

export interface PriceBefore {
  value: number;
  /** What one pays with; without it the price is money. */
  itemId?: number;
  /** "3.5折" or "-30%". */
  discount?: string;
}

const strikeColor = '#d5130d';
const strikeWidth = 3;
const overhang = 3;
const gap = 4;

/** What something costs without its discount, struck through. */
export class ListPrice extends View {
  declare imgCost: ImageView;
  declare lblPrice: Label;
  /** Lies over the words. */
  declare boxStrike: Box;
  declare lblDiscount: Label;
  declare imgDiscount: ImageView;

  /** Nothing without a price. */
  show(price: PriceBefore | null): void {
    this.visible = price !== null;
    if (!price) return;
    const { imgCost, lblPrice, boxStrike, lblDiscount, imgDiscount } = this;
    const { value, itemId = 0, discount = '' } = price;
    const item = Data.getItem(itemId);
    imgCost.visible = item !== null;
    imgCost.skin = item ? SkinPath.getItemSkin(item.iconId) : '';
    lblPrice.text = item ? formatBigNumber(value) : `原价：${value}元`;
    lblPrice.x = item ? imgCost.width + gap : 0;
    // The strike begins 3 to the left of the words and ends 3 to the right: a text 50 wide gets a
    // line of 56. Clearing first removes the line of an earlier price.
    boxStrike.x = lblPrice.x - overhang;
    boxStrike.graphics.clear().rect(0, 0, lblPrice.textWidth + 2 * overhang, strikeWidth, strikeColor);
    lblDiscount.text = discount;
    lblDiscount.visible = imgDiscount.visible = discount !== '';
  }
}
