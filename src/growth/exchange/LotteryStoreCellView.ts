/*
 * Fills the cells of the point shops from an exchange row, with the first of its goods and the
 * price.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { itemSkin } from '../../base/itemSkin';
import type { ItemIcon } from '../../items/icons/ItemIcon';

/** Goods that are had for points. */
export class LotteryStoreCellView extends CellView {
  declare viewIcon: ItemIcon;
  declare lblName: Label;
  declare lblScore: Label;

  override updateData({ item: [goods], cost }: Data.TurnTableExchange): void {
    const { viewIcon, lblName, lblScore } = this;
    const itemId = goods?.key ?? 0;
    viewIcon.stopPenetrate = true;
    viewIcon.showItem(itemId);
    viewIcon.count = goods?.value ?? 0;
    // An id without an item row shows a text with that id in place of the name, so a wrong table
    // entry can be seen on screen.
    lblName.text = Data.getItem(itemId)?.name ?? `"出错配置:${itemId}"`;
    lblScore.text = `${cost?.value ?? 0} `;
  }
}

/** With the picture of the points. */
export class ArtifactStoreCellView extends LotteryStoreCellView {
  declare imgMoney: ImageView;

  override updateData(row: Data.TurnTableExchange): void {
    // The base fills icon, name and price; only the picture of the currency is added.
    super.updateData(row);
    this.imgMoney.skin = itemSkin(row.cost?.key);
  }
}
