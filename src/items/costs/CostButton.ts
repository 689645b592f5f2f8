/*
 * Shows a button together with the icon and the number of its price. The caption is passed through
 * to the inner button, while `setCost` fills icon and number; what the player owns is not compared
 * here.
 */
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { itemSkin } from '../../base/itemSkin';
import { View } from '../../base/View';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { type Amount, amountOf } from '../icons/amount';

/** A button with its price above. */
export class CostButton extends View {
  declare btn: Button;
  declare imgCost: ImageView;
  declare lblCost: Label;
  declare imgFlag: ImageView;

  get label(): string {
    return this.btn.label;
  }
  set label(text: string) {
    this.btn.label = text;
  }

  setFlagSkin(skin: string): void {
    this.imgFlag.skin = skin;
  }

  setCost(price: Amount): void;
  setCost(itemId: number, count: number): void;
  /**
   * The type of the first argument picks the form: a number is an item id with its count beside
   * it, anything else goes through `amountOf`.
   */
  setCost(price: Amount | number, amount = 0): void {
    const { itemId, count } = typeof price === 'number' ? { itemId: price, count: amount } : amountOf(price);
    this.imgCost.skin = itemSkin(itemId);
    this.lblCost.text = formatBigNumber(count);
  }
}
