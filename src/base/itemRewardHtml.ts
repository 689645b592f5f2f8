import { Data } from '#data';
import { htmlImgTag } from '../shell/text/html';
import type { ItemCount } from '../shell/text/parseLists';
import { SkinPath } from './SkinPath';

/** Name, icon and count of an item for rich texts; empty for an unknown one. */
export function itemRewardHtml({ idx, count }: ItemCount): string {
  const item = Data.getItem(idx);
  if (!item) return '';
  return `&nbsp;${item.name}${htmlImgTag(SkinPath.getItemSkin(item.iconId), 30, 30)} &nbsp;${count}&nbsp;`;
}
