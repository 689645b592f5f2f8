import { CellView } from '../../base/component/CellView';
import { type Amount, amountOf } from './amount';
import type { ItemIcon, ItemIconLayerSet } from './ItemIcon';

/** List cell of one item, by its id. */
export class ItemIconView extends CellView {
  declare viewitem: ItemIcon;

  setData(itemId: number, count: number, showCount = true, showName = false): void {
    this.viewitem.showItem(itemId);
    // Also none: the cell may have shown another item before.
    Object.assign(this.viewitem, { showCount, showName, count });
  }

  override updateData(item: Amount): void {
    const { itemId, count } = amountOf(item);
    this.setData(itemId, count);
  }

  override startOptimal(layers: ItemIconLayerSet): void {
    this.viewitem.startOptimal(layers);
  }
}
