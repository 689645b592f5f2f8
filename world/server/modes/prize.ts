import type { pb } from '#pb';
import type { Player, Stack } from '../player';

/** Goods that a result dialog shows. */
export function prize(player: Player, ...stacks: Stack[]): pb.Goods {
  const goods = player.give(...stacks);
  goods.showItems = goods.changes;
  return goods;
}

export const items = (stacks: readonly Stack[]) => stacks.map(([index, count]) => ({ index, count }));

export const won = 1;
export const lost = 0;
