/*
 * Looks up an item and hands its row, count and display switches on to the icon embedded as
 * `viewitem`.
 */
import { Data } from '#data';
import { CellView } from '../component/CellView';

/** What this cell needs of an item's icon. */
export type ItemIcon = CellView & {
  data: Data.Item | null;
  count: number;
  showCount: boolean;
  showName: boolean;
};

/** An item that can be won. */
export class PrizeItemCellView extends CellView {
  declare viewitem?: ItemIcon;
  private _showName = true;

  get showName(): boolean {
    return this._showName;
  }
  set showName(show: boolean) {
    // Without an icon the switch is dropped and the old value stays.
    if (this._showName === show || !this.viewitem) return;
    this._showName = this.viewitem.showName = show;
  }

  setData(itemId: number, count: number, showCount = false, _equipmentId = 0): void {
    const data = Data.getItem(itemId);
    if (data && this.viewitem)
      Object.assign(this.viewitem, { data, showCount, showName: this.showName, count });
  }

  setDataByItemInfo({ key, value }: Data.ItemInfo, showCount = true, multiplier = 1): void {
    // Rounds down after scaling: 5 at a multiplier of 1.5 gives 7.
    this.setData(key, Math.floor(value * multiplier), showCount);
  }
}
