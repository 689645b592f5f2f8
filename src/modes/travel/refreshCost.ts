/*
 * Works out what a refresh of the run takes, whether the player can have it, and what to ask him
 * first. The cost from refreshCost is handed on to the other two functions, which branch on its
 * kind.
 */
import { gameConf } from '#data';
import type { pb } from '#pb';
import { itemSkin } from '../../base/itemSkin';
import { Privilege } from '../../shell/constants/Privilege';
import { CurrencyId, getOwnedCount } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { htmlImgTag } from '../../shell/text/html';

const warning = '刷新将重置副本进度，您确定要刷新吗？';

export interface RefreshCost {
  kind: 'free' | 'item' | 'ingots';
  itemId: number;
  count: number;
}

/** What the next refresh takes: free ones go first, then items, ingots last. Null when it can't be had at all. */
export function refreshCost({
  freshCount,
  costItems,
  buyItem,
}: Pick<pb.LoadTrigramsCopyAck, 'freshCount' | 'costItems' | 'buyItem'>): RefreshCost | null {
  // Here count is the number of free refreshes left, not a price.
  if (freshCount > 0) return { kind: 'free', itemId: 0, count: freshCount };
  const [item] = costItems;
  const count = Number(item?.count ?? 0);
  // A missing entry or a count of 0 falls through to ingots, as does owning too few: 2 owned of 3
  // needed is not enough.
  if (item && count > 0 && getOwnedCount(item.index) >= count)
    return { kind: 'item', itemId: item.index, count };
  return buyItem ? { kind: 'ingots', itemId: buyItem.index, count: Number(buyItem.count) } : null;
}

/** Why the player can't have it now; null when he can. */
export function refreshRefusal({ kind, count }: RefreshCost, buyCount: number): string | null {
  if (kind !== 'ingots') return null;
  // A missing privilege adds 0. With a base of 3 and a privilege of 2, the sixth purchase is
  // refused, because buyCount is then 5.
  const limit = gameConf.freshCount + (gameGlobal.manager.vip.getMyPrivilege(Privilege.travelRefreshes) || 0);
  if (buyCount >= limit) return '已达到今日元宝购买上限';
  return getOwnedCount(CurrencyId.INGOT) < count ? '元宝不足' : null;
}

export function refreshQuestion({ kind, itemId, count }: RefreshCost): string {
  // A free refresh has item id 0, so there is no icon to show and just the warning remains.
  if (kind === 'free') return warning;
  const icon = htmlImgTag(itemSkin(itemId), 40, 40);
  return `<span>消耗：${icon} X${count} </span><br><span>${warning}</span>`;
}
