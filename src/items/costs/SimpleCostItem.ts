/*
 * Shows an item icon with owned and needed numbers in one line, coloured by whether they suffice.
 * The numbers are read once per `updateData`, so a later change in the bag needs another call.
 */
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import { getOwnedCount } from '../../shell/costs';
import { formatBigNumber } from '../../shell/text/numberTexts';
import type { BaseIcon } from '../icons/BaseIcon';
import { type Cost, costOf, enoughColor, lackColor } from './costOf';

/** A price with what the player has of it, as wide as its text. */
export class SimpleCostItem extends CellView {
  declare viewIcon: BaseIcon;
  declare lblCount: Label;

  /**
   * Read back from the colour, so it means something only after `updateData` has set one.
   */
  get isEnough(): boolean {
    return this.lblCount.color === enoughColor;
  }

  override updateData(cost: Cost | null): void {
    const price = costOf(cost);
    // A cost that names no item leaves the former content standing; `reset` is what empties the
    // cell.
    if (!price) return;
    const { viewIcon, lblCount } = this;
    const held = getOwnedCount(price.itemId);
    viewIcon.showItem(price.itemId);
    lblCount.text = `${formatBigNumber(held)}/${formatBigNumber(price.needed)}`;
    lblCount.color = held >= price.needed ? enoughColor : lackColor;
    // Must follow the text, whose width it measures.
    this.width = lblCount.x + lblCount.textWidth;
  }

  reset(): void {
    this.viewIcon.clear();
    this.lblCount.text = '';
  }
}
