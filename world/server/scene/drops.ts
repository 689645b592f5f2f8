import { Privilege } from '../../../src/shell/constants/Privilege';
import { rowsOf } from '../../tables/build';
import { item } from '../../tables/itemIds';
import type { Row } from '../../tables/rows';
import type { Clock } from '../clock';
import type { Player, Stack } from '../player';
import { fullPrivilege } from '../shop/monthCards';

const certain = 10_000;
/** A fallen monster leaves at most so much, whatever it could drop. */
const most = 6;
/** Whoever has it has learnt from it, and has no use for another one. */
const onlyOnce: readonly number[] = [item.cloneScroll];

let lists: Map<number, Row<'loots'>[]> | undefined;

function dropList(lootId: number): readonly Row<'loots'>[] {
  if (!lists) {
    lists = new Map();
    for (const row of rowsOf('loots').values()) {
      const id = Number(row.lootId);
      lists.set(id, [...(lists.get(id) ?? []), row]);
    }
  }
  return lists.get(lootId) ?? [];
}

/** What he who fells a monster has at once. Members and card holders learn more from it. */
export const awardsFor = (player: Player, { awardItems = [] }: Row<'monsters'>): Stack[] =>
  awardItems.map(([id, count]) =>
    id === item.experience
      ? [id, Math.round(count * (1 + fullPrivilege(player, Privilege.killExperience) / 10_000))]
      : [id, count],
  );

/** What a monster leaves to the one who fells it. */
export const dropsFor = (player: Player, lootId: number): Stack[] =>
  drawDrops(lootId, player.clock).filter(([id]) => !onlyOnce.includes(id) || !player.owned(id));

export function drawDrops(lootId: number, clock: Clock): Stack[] {
  const drawn = dropList(lootId).filter(({ rate }) => clock.chance() * certain < Number(rate));
  // Nothing is left out for standing late in the list.
  while (drawn.length > most) drawn.splice(clock.between(0, drawn.length - 1), 1);
  return drawn.map(({ dropIndex, numMin, numMax }) => [
    Number(dropIndex),
    clock.between(Number(numMin), Number(numMax)),
  ]);
}
