/*
 * Makes five hunts for each region, with kills, pay and rarity rising together, and the tables for
 * the daily count, the resets and the sweeps. A hunt takes its monster and scene from the region
 * and its pay from the shared curves, so changes there carry over to the bounties.
 */
import { experienceOf, killGold, minutesFor } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, rowsFrom, type Tables } from '../../rows';
import { levelOf, monsterOf, regions, sceneOf } from '../regions';

/** Wanted monsters: ten hunts a day, the rarer the better paid. */
export const huntsPerDay = 10;
/**
 * Read side by side with titles and the rates in the row, so all three need the same length.
 */
const rarities = [3, 5, 6, 8, 10];
const titles = ['清剿', '追缉', '悬赏', '重金悬赏', '天字缉令'];

/** The hunts of a region, from the common to the priceless. */
export const bountyId = (region: number, rarity: number): number => 100 * region + rarity;

export const bountyTables: Tables = {
  monsterOfferRewards: byId(
    regions.flatMap((region) =>
      rarities.map((rarity, i): Row<'monsterOfferRewards'> => {
        // Uses the place from 1 to 5, not the value in rarities: the first hunt of region 2 is
        // 201.
        const id = bountyId(region.id, i + 1);
        // Runs 1, 2, 3, 1, 2 over the five hunts, so the two rarest return to the first two
        // monsters with more kills, 25 and 30.
        const rank = (i % 3) + 1;
        const kills = 10 + 5 * i;
        const level = levelOf(region) + 5;
        return {
          id,
          taskName: `${titles[i]}·${region.monsters[rank - 1]}`,
          monsterName: region.monsters[rank - 1]!,
          monster: [monsterOf(region, rank)],
          amount: kills,
          rarity,
          scence: [sceneOf(region), 0, 0],
          tips: `${region.name}的${region.monsters[rank - 1]}为祸一方，除去${kills}只。`,
          reward: [
            [item.experience, experienceOf(level, minutesFor(kills) * (i + 2), 0.05 * (i + 2))],
            [item.gold, killGold(level) * kills * (i + 2)],
          ],
          otherReward: [[item.skillPage, i + 1]],
          rate: [5000, 3000, 1400, 500, 100][i]!,
        };
      }),
    ),
  ),
  offerRewards: rowsFrom(1, huntsPerDay, (id) => ({
    id,
    count: id,
    extra: 1 + Math.floor((id - 1) / 3) * 0.5,
  })),
  payResets: rowsFrom(1, 10, (id) => ({ id, pay: [item.ingot, 5 * id] })),
  resetCounts: {
    1: {
      id: 1,
      freeResetCount: 3,
      payResetCount: 10,
      freeSweepCount: 1,
      sweepCost: [[item.returnStone, 5]],
      paySweepCost: [[item.ingot, 20]],
    },
  },
};
