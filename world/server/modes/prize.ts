import type { pb } from '#pb';
import type { Player, Stack } from '../player';

/** For results that show these goods alone. The others show all that has come in, and would show them twice. */
export function prize(player: Player, ...stacks: Stack[]): pb.Goods {
  const goods = player.give(...stacks);
  goods.showItems = goods.changes;
  return goods;
}

export const items = (stacks: readonly Stack[]) => stacks.map(([index, count]) => ({ index, count }));

export const won = 1;
export const lost = 0;
