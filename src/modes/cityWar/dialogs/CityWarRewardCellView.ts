/*
 * Shows one item in an icon; a row filled through updateData shows its amount, while a direct call
 * of setData can hide it.
 */
import { CellView } from '../../../base/component/CellView';
import type { ItemIcon } from '../../../items/icons/ItemIcon';

interface Yield {
  index: number;
  count: number | bigint;
}

/** Something that a city brings. */
export class CityWarRewardCellView extends CellView {
  declare viewitem: ItemIcon;

  setData({ index, count }: Yield, showCount = true): void {
    this.viewitem.showItem(index);
    // The amount may be a bigint, and the icon is given a plain number.
    Object.assign(this.viewitem, { showCount, count: Number(count) });
  }

  override updateData(goods: Yield): void {
    this.setData(goods);
  }
}
