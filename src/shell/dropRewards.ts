import type { pb } from '#pb';
import { longToNumber } from './records';

export interface Reward {
  idx: number;
  count: number;
  /** Id of the single piece of equipment; 0 for anything else. */
  index: number;
  group: number;
}

/** Entries of a drop that are counters of the server's, not goods. */
const NOT_GOODS = [1, 2452];

/** What to show of a drop. An item that stands in both lists of the drop comes twice. */
export function getDropRewards(goods: pb.Goods | null | undefined): Reward[] {
  if (!goods) return [];
  return [...goods.showItems, ...goods.changes]
    .filter(({ index, count }) => !NOT_GOODS.includes(index) && count > 0)
    .map(({ index, count, group }) => ({
      idx: index,
      count: longToNumber(count),
      index: goods.equips.find((equip) => equip.index === index)?.id ?? 0,
      group,
    }));
}
