/*
 * Shows a key and value pair as an item icon, with the value as count and the item's name.
 */
import type { Data } from '#data';
import { CellView } from '../../base/component/CellView';
import type { ItemIcon } from '../../items/icons/ItemIcon';

export class NamedRewardView extends CellView {
  declare viewIcon: ItemIcon;

  override updateData({ key, value }: Data.ItemInfo): void {
    this.viewIcon.showItem(key);
    Object.assign(this.viewIcon, { count: value, showName: true });
  }
}
