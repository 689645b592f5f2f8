/*
 * Shows one item that can be chosen from a list. A tap toggles its id in a selection array shared
 * with the owner of the list, who reads the choice from there. The tick is set from that array
 * when data arrives, and directly after a tap.
 */
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { BagItem } from '../../core/player/collections/BagItem';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { openItemTips } from '../../items/icons/itemTips';
import { tapOrHold } from '../shared/tapOrHold';

export interface SelectableItem {
  /**
   * Undefined leaves the cell blank, and then neither a tap nor holding does anything.
   */
  record: BagItem | undefined;
  itemId: number;
  /** Ids of the chosen items; all cells write into the same list. */
  selection: number[];
}

/** An item that a tap chooses; holding it down tells about it. */
export class SelectItemCellView extends CellView {
  declare viewIcon: ItemIcon;
  declare imgSelected: ImageView;
  declare btnItem: Button;

  private item: SelectableItem | null = null;

  protected override createChildren(): void {
    super.createChildren();
    // Holding the cell opens the tips, so the icon's own info is turned off.
    this.viewIcon.showItemInfo = false;
    tapOrHold(
      this.btnItem,
      this,
      () => this.choose(),
      () => this.item?.record && openItemTips(this.item.record, true),
    );
  }

  override updateData({ record, selection, itemId }: SelectableItem): void {
    this.setData(record, selection, itemId);
  }

  setData(record: BagItem | undefined, selection: number[], itemId: number): void {
    this.item = { record, selection, itemId };
    this.viewIcon.visible = record !== undefined;
    this.viewIcon.data = record ?? null;
    this.viewIcon.showBagCount = true;
    this.imgSelected.visible = record !== undefined && selection.includes(itemId);
  }

  private choose(): void {
    const { item, imgSelected } = this;
    if (!item?.record) return;
    const { selection, itemId } = item;
    // The array is changed in place and not replaced, because the other cells and the owner hold
    // the same one.
    const place = selection.indexOf(itemId);
    if (place < 0) selection.push(itemId);
    else selection.splice(place, 1);
    // place is the position before the change: -1 means that the id has just been added.
    imgSelected.visible = place < 0;
  }
}
