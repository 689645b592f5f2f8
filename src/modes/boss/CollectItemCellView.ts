/*
 * Fills a cell with an item's icon and its name in the colour of its quality, and shows the mark
 * of a find once the count is above zero.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { BaseIcon } from '../../items/icons/BaseIcon';
import { qualityTextColors } from '../../shell/constants/colors';

/** Something to be found, and whether the player has found it. */
export class CollectItemCellView extends CellView {
  declare viewIcon: BaseIcon;
  declare lblName: Label;
  declare imgCollected: ImageView;

  override updateData({ item, collectCount }: { item: Data.Item; collectCount: number }): void {
    this.lblName.text = item.name;
    // A quality without a colour of its own gets that of quality 1.
    this.lblName.color = qualityTextColors[item.color] ?? qualityTextColors[1]!;
    this.viewIcon.showItem(item.idx);
    this.imgCollected.visible = collectCount > 0;
  }
}
