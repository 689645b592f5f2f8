/*
 * Shows one prize of the wheel with its count and a frame that marks it as lit. `setData` fills
 * the cell, `WheelLight` switches the frame through `setSelect`, and `startOptimal` hands the icon
 * and the count over to layers shared by the whole wheel.
 */
import type { Label } from '#engine';
import type { pb } from '#pb';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { type BaseIcon, moveTo, scaleIn } from '../../items/icons/BaseIcon';
import { formatBigNumber } from '../../shell/text/numberTexts';
import type { LotteryAwardLayers } from './LotteryAwardLayers';

/** A field of the wheel. */
export class LotteryAwardCellView extends CellView {
  declare viewItem: BaseIcon;
  declare lblCount: Label;
  declare imgSelect: ImageView;

  setData({ index, count }: pb.Item): void {
    this.viewItem.showItem(index);
    this.lblCount.text = formatBigNumber(Number(count));
  }

  setSelect(on: boolean): void {
    this.imgSelect.visible = on;
  }

  override startOptimal(layers: LotteryAwardLayers): void {
    this.viewItem.optimal(layers);
    // The count belongs to the cell and not to the icon, so `optimal` doesn't cover it and it is
    // moved here.
    moveTo(layers.label, scaleIn(this, layers), this.lblCount);
  }
}
