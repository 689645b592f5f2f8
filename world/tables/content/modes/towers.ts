import { healthAt } from '../../curves';
import { item } from '../../itemIds';
import { type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';
import { certainLoot, lord } from '../monsters';
import { monsterOf, regions } from '../regions';

/** Two towers of a hundred and of fifty floors. Whoever guards a region below guards ten floors here. */
export const ladderFloors = 100;
export const lostFloors = 50;
const floorsOfRegion = ladderFloors / regions.length;
const guardRanks = [1, 2, 3, 4, 1, 2, 3, 4, 3, lord];
const phases = [10, 20, 30, 40, 50, 60, 70, 80, 90, 100];

const floorLoot = (floor: number): number => 70_000 + floor;
const phaseLoot = (phase: number): number => 71_000 + phase;

const guardOf = (floor: number): number =>
  monsterOf(regions[Math.ceil(floor / floorsOfRegion) - 1]!, guardRanks[(floor - 1) % floorsOfRegion]!);

export const floorRewards = (floor: number): ItemStack[] => [
  [item.infusionStone, 1 + Math.floor(floor / 10)],
  [item.trigramSand, 2 + Math.floor(floor / 5)],
  [item.gold, 2000 * floor],
];

export const towerTables: Tables = {
  ladderTowers: rowsFrom(1, ladderFloors, (id) => ({
    id,
    monsterID: [guardOf(id)],
    size: 1,
    reward: floorLoot(id),
    // From there on a guard need not be fought.
    suppressPower: Math.round(healthAt(id) * 4),
    resourcesReward: [item.realmPill, 1 + Math.floor(id / 5)],
  })),
  ladderTowerPhases: rowsFrom(1, phases.length, (id) => ({
    id,
    progress: phases[id - 1]!,
    target: 10,
    topReward: 1,
    progressReward: phaseLoot(id),
  })),
  lostTowers: rowsFrom(1, lostFloors, (id) => {
    const region = regions[Math.min(regions.length, 5 + Math.ceil(id / 10)) - 1]!;
    const ranks = id % 5 === 0 ? [4, lord] : [3, 3, 4];
    return { id, monsters: ranks.map((rank) => monsterOf(region, rank)) };
  }),
  loots: Object.assign(
    {},
    ...Array.from({ length: ladderFloors }, (_, i) => certainLoot(floorLoot(i + 1), floorRewards(i + 1))),
    ...phases.map((_, i) =>
      certainLoot(phaseLoot(i + 1), [
        [item.boundIngot, 100 * (i + 1)],
        [item.breakStone, 2 * (i + 1)],
      ]),
    ),
  ) as Record<number, Row<'loots'>>,
};
