import { healthAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type ItemStack, rowsFrom, type Tables } from '../../rows';
import { certainLoot } from '../loots';
import { lord } from '../monsters';
import { monsterOf, regions } from '../regions';

/** Whoever guards a region below guards ten floors of the ladder tower; the strongest hold all that is above. */
export const ladderFloors = 120;
export const lostFloors = 50;
const floorsOfRegion = 10;
const guardRanks = [1, 2, 3, 4, 1, 2, 3, 4, 3, lord];

/** So many players have to climb so high, then everybody is rewarded. */
export const ladderPhases = Array.from({ length: ladderFloors / 10 }, (_, i) => ({
  floor: 10 * (i + 1),
  climbers: ladderFloors / 10 - i,
}));
/** Always one short of what a phase asks for: the player who climbs there himself completes it. */
export const rivalFloors = ladderPhases.slice(0, -1).map(({ floor }) => floor + 4);

const floorLoot = (floor: number): number => 70_000 + floor;
const phaseLoot = (phase: number): number => 71_000 + phase;

const guardOf = (floor: number): number =>
  monsterOf(
    regions[Math.min(regions.length, Math.ceil(floor / floorsOfRegion)) - 1]!,
    guardRanks[(floor - 1) % guardRanks.length]!,
  );

export const floorRewards = (floor: number): ItemStack[] => [
  [item.infusionStone, 1 + Math.floor(floor / 10)],
  [item.trigramSand, 2 + Math.floor(floor / 5)],
  [item.gold, 2000 * floor],
];

export const phaseRewards = (phase: number): ItemStack[] => [
  [item.boundIngot, 100 * phase],
  [item.breakStone, 2 * phase],
];

export const towerTables: Tables = {
  ladderTowers: rowsFrom(1, ladderFloors, (id) => ({
    id,
    monsterID: [guardOf(id)],
    size: 1,
    reward: floorLoot(id),
    // From there on a guard need not be fought.
    suppressPower: Math.round(healthAt(id) * 3),
    resourcesReward: [item.soulFragment, 1 + Math.floor(id / 5)],
  })),
  ladderTowerPhases: rowsFrom(1, ladderPhases.length, (id) => ({
    id,
    progress: ladderPhases[id - 1]!.floor,
    target: ladderPhases[id - 1]!.climbers,
    topReward: 1,
    progressReward: phaseLoot(id),
  })),
  lostTowers: rowsFrom(1, lostFloors, (id) => {
    const region = regions[Math.min(regions.length, 5 + Math.ceil(id / 10)) - 1]!;
    const ranks = id % 5 === 0 ? [4, lord] : [3, 3, 4];
    return { id, monsters: ranks.map((rank) => monsterOf(region, rank)) };
  }),
  loots: byId(
    [
      ...Array.from({ length: ladderFloors }, (_, i) => certainLoot(floorLoot(i + 1), floorRewards(i + 1))),
      ...ladderPhases.map((_, i) => certainLoot(phaseLoot(i + 1), phaseRewards(i + 1))),
    ].flat(),
  ),
};
