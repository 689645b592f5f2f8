/*
 * Checks that whatever grows by steps grows at every step. The record of lines turns table rows
 * into lists of property sets, one list for each thing that grows, ordered from its first step to
 * its last. The test then reduces every set to one figure with combatOf and compares neighbours.
 * Since nothing here sorts, rows have to stand in their tables in the order of growth.
 */
import { expect, it } from 'vitest';
import { idsOf, rowsOf } from './build';
import { combatOf } from './curves';
import type { TableKey } from './rows';

type Gains = Readonly<Record<number, number>>;

/** Steps of a line of growth in their order, each with all that the line gives from there on. */
const lines: Record<string, () => Gains[][]> = {
  'the general of a role': () => {
    // The slices below cut this list by position, ten stars to a partner: id 1 takes entries 0 to
    // 9, id 2 takes 10 to 19. A row of star 0 left in would shift them all, and partner ids have
    // to run from 1 without gaps.
    const stars = [...rowsOf('partnerStars').values()].filter(({ star }) => star! > 0);
    return (['properties', 'roleProperties'] as const).map((whose) =>
      [...rowsOf('partners').values()].flatMap((partner) => [
        partner[whose] as Gains,
        ...stars.slice(10 * (partner.id! - 1), 10 * partner.id!).map((star) => {
          const more = star[whose] as Gains;
          return Object.fromEntries(
            Object.entries(partner[whose]!).map(([id, amount]) => [id, amount + (more[Number(id)] ?? 0)]),
          );
        }),
      ]),
    );
  },
  rings: () => linesOf('ringLevels', 'type', 'leftProperty'),
  'slots of gems': () =>
    idsOf('GemStones').map((gem) =>
      [...rowsOf('GemStoneLvs').values()]
        .filter(({ id }) => Math.floor(id! / 10_000) === gem)
        .map(({ property }) => property!),
    ),
  curiosities: () =>
    idsOf('ArtifactCuriositiess').map((curiosity) => {
      const tiers = [...rowsOf('ArtifactExpressions').values()].filter(
        ({ artifactId }) => artifactId === curiosity,
      );
      // Strength counts from 0 while tiers count from 1, hence the added one. With a tier at lvl 1
      // and displayup 0.1, strength 5 gives a factor of 0.5, so an amount of 100 becomes 150.
      // Tiers must ascend, because findLast takes the last one already reached.
      return Array.from({ length: 100 }, (_, strength): Gains => {
        const { lvl, display, displayup } = tiers.findLast((tier) => tier.lvl! <= strength + 1)!;
        const factor = displayup! * (strength + 1 - lvl!);
        return Object.fromEntries(
          Object.entries(display!).map(([id, amount]) => [id, Math.floor(amount + amount * factor)]),
        );
      });
    }),
  souls: () => linesOf('DemonStars', 'demonId', 'property'),
  // The first row is the preview of the next one.
  'skills of a guild': () => linesOf('guildSkills', 'skillId', 'property').map((line) => line.slice(1)),
};

/**
 * Collects the gains of rows that share a key, keeping table order within each group.
 */
function linesOf(table: TableKey, key: string, gains: string): Gains[][] {
  const groups = new Map<unknown, Gains[]>();
  for (const row of rowsOf(table).values() as Iterable<Record<string, unknown>>)
    groups.set(row[key], [...(groups.get(row[key]) ?? []), row[gains] as Gains]);
  return [...groups.values()];
}

it.each(Object.entries(lines))('%s: each step gives more than the one before', (_, lineOf) => {
  for (const line of lineOf()) {
    const powers = line.map(combatOf);
    // A line of one step would pass the comparison below without proving anything.
    expect(line.length).toBeGreaterThan(1);
    // Equal power fails too: 10, 12, 12 reports the second 12.
    expect(powers.filter((power, step) => step > 0 && power <= powers[step - 1]!)).toEqual([]);
  }
});
