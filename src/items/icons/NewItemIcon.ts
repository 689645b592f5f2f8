/*
 * Shows an item's icon with its number in a list cell or in a box of such cells. `updateData` and
 * `drawChildsInBox` both go through `setData`, which leaves the picture to the inner `BaseIcon`
 * and writes the number itself. For shared layers `optimal` moves the parts of the icon first and
 * then the label.
 */
import type { Box, Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { KeyValue } from '../../shell/records';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { type Amount, amountOf } from './amount';
import { type BaseIcon, type IconLayerSet, moveTo, type Scale, scaleIn } from './BaseIcon';

export interface NewItemIconLayerSet extends IconLayerSet {
  label: Box;
}

/** List cell of one item that always tells how many, a single one too. */
export class NewItemIcon extends CellView {
  declare viewIcon: BaseIcon;
  declare lblCount: Label;

  private _showCount = true;

  /** Fills the cells that stand in a box; those without an item hide. */
  static drawChildsInBox(box: Box, items: readonly KeyValue[], showCount = true): void {
    for (let index = 0; index < box.numChildren; index++) {
      const cell = box.getChildAt(index) as NewItemIcon;
      const item = items[index];
      cell.visible = item !== undefined;
      if (item) cell.setData(item.key, item.value, showCount);
    }
  }

  get showCount(): boolean {
    return this._showCount;
  }
  set showCount(show: boolean) {
    if (this._showCount === show) return;
    this._showCount = show;
    // The text changes at once but the visibility later, so several changes in a row end in the
    // last one.
    this.callLater(this.applyShowCount);
  }

  setData(itemId: number, count: number, showCount = true): void {
    this.viewIcon.showItem(itemId);
    this.lblCount.text = formatBigNumber(count);
    this.showCount = showCount;
  }

  override updateData(item: Amount): void {
    const { itemId, count } = amountOf(item);
    this.setData(itemId, count);
  }

  /**
   * The scale is that of the inner icon, taken before its parts are moved, and the label gets the
   * same one to keep its size beside the picture.
   */
  optimal(layers: NewItemIconLayerSet, scale: Scale = scaleIn(this.viewIcon, layers)): void {
    this.viewIcon.optimal(layers, scale);
    moveTo(layers.label, scale, this.lblCount);
  }

  override startOptimal(layers: NewItemIconLayerSet): void {
    this.optimal(layers);
  }

  private applyShowCount(): void {
    this.lblCount.visible = this._showCount;
  }
}
