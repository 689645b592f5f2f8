/*
 * Fills one cell of a book list. The icon, the owned count and the item name all follow from the
 * book's `itemId`, while the tick follows the selection alone, so either can be set without the
 * other.
 */
import { Data } from '#data';
import type { Label, UIComponent } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { BaseIcon } from '../../items/icons/BaseIcon';
import { getOwnedCount } from '../../shell/costs';

/** A book to choose, with how many the player has. */
export class PartnerSkillItem extends CellView {
  declare viewIcon: BaseIcon;
  declare lblCount: Label;
  declare lblName: Label;
  declare imgGou: UIComponent;

  protected override createChildren(): void {
    super.createChildren();
    this.viewIcon.showItemInfo = false;
  }

  /**
   * Null or a book without an item id returns early, and the cell keeps what it showed before.
   */
  set data(book: Data.PartnerBook | null) {
    if (!book?.itemId) return;
    this.viewIcon.showItem(book.itemId);
    this.lblCount.text = String(getOwnedCount(book.itemId));
    this.lblName.text = Data.getItem(book.itemId)?.name ?? '';
  }

  set select(isSelected: boolean) {
    this.imgGou.visible = isSelected;
  }
}
