import { item } from '../../itemIds';
import { byId, type Row, type Tables } from '../../rows';
import { experienceAway } from '../levels';
import { levelOf, monsterOf, regions, sceneOf } from '../regions';

/** Deeds in a region that raise what its wanderers find while they are away. */
const ranks = [
  { rank: 1, kills: 200 },
  { rank: 3, kills: 100 },
  { rank: 4, kills: 5 },
];

export const awayTables: Tables = {
  LeaveBonusTasks: byId(
    regions.flatMap((region) =>
      ranks.map(
        ({ rank, kills }, i): Row<'LeaveBonusTasks'> => ({
          id: 100 * region.id + i + 1,
          sceneId: sceneOf(region),
          desc: `击败${region.monsters[rank - 1]}`,
          // The client takes the monster in place of a kind of condition.
          condition: [monsterOf(region, rank), kills, {}],
          offlineAward: [
            [60, item.experience, Math.ceil(0.05 * (i + 1) * experienceAway(levelOf(region)))],
            [60, item.gold, 3 * region.id * (i + 1)],
          ],
          icon: [item.experience, item.gold],
        }),
      ),
    ),
  ),
};
