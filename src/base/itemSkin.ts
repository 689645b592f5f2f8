import { Data } from '#data';
import { SkinPath } from './SkinPath';

/** Picture of an item; none for one that the tables don't know. */
export function itemSkin(itemId = 0): string {
  const item = Data.getItem(itemId);
  return item ? SkinPath.getItemSkin(item.iconId) : '';
}
