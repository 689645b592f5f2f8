/*
 * Shows an item with the owned count and a mark if it is selected. A list fills it through
 * updateData, and a dialog can call setData directly. Both keep the id, so refreshCount can read
 * the count again later without being told the item.
 */
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { getOwnedCount } from '../../shell/costs';

export interface Offering {
  itemId: number;
  selected: boolean;
}

/** Something that the ancient stone takes, with what the player has of it. */
export class AncientCommitItemCellView extends CellView {
  declare viewIcon: ItemIcon;
  declare imgSelected: ImageView;

  /** Id of the item. */
  data = 0;

  protected override createChildren(): void {
    super.createChildren();
    // Set after the base call, because the icon exists only once the children have been created.
    this.viewIcon.showItemInfo = false;
  }

  override updateData({ itemId, selected }: Offering): void {
    this.setData(itemId, selected);
  }

  setData(itemId: number, selected: boolean): void {
    this.data = itemId;
    this.viewIcon.showItem(itemId);
    this.imgSelected.visible = selected;
    this.refreshCount();
  }

  refreshCount(): void {
    this.viewIcon.count = getOwnedCount(this.data);
  }
}
