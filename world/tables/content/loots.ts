import type { ItemStack, Row } from '../rows';

/** What a list may give: from how many to how many of an item, and how often in parts of 10,000. */
export type Drop = readonly [itemId: number, low: number, high: number, rate: number];

/**
 * Each list has a hundred places. Those of the monsters begin with what they carry of themselves; other files add
 * to them from here on.
 */
export const firstPlace = { trigrams: 41, spoils: 50, souls: 90 } as const;

export const lootRow = (
  lootId: number,
  place: number,
  [dropIndex, numMin, numMax, rate]: Drop,
): Row<'loots'> => ({ id: 100 * lootId + place, lootId, lootType: 1, dropIndex, numMin, numMax, rate });

export const lootRows = (lootId: number, drops: readonly Drop[]): Row<'loots'>[] =>
  drops.map((drop, place) => lootRow(lootId, place, drop));

/** A list that always gives everything in it. */
export const certainLoot = (lootId: number, stacks: readonly ItemStack[]): Row<'loots'>[] =>
  lootRows(
    lootId,
    stacks.map(([id, count]) => [id, count, count, 10_000]),
  );
