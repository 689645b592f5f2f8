/*
 * Builds the rows for collectible souls: one for each of three monster ranks in each region. The
 * list `souls` is worked out once at load, and the atlas, star, item and loot tables are all
 * mapped from it, so an id means the same soul in each of them. Each region also gets a medal that
 * lists its three souls, with a matching row in `medals`.
 */
import { ItemType } from '../../../../src/shell/constants/itemKinds';
import { type Shares, steppedPowerAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, type Tables } from '../../rows';
import { npc } from '../city';
import { good } from '../goods';
import { firstPlace, lootRow } from '../loots';
import { copyScene } from '../modes/copies';
import { lord } from '../monsters';
import { levelOf, lootOf, monsterOf, regions, sceneOf } from '../regions';

/** Every region has three souls to lock away: those of its third kind, its leader and its lord. */
const ranks = [3, 4, 5];
/**
 * The ranks are keys here and in `dropRates`. A rank added to `ranks` needs an entry in both,
 * since the lookups below assert that one exists.
 */
const gainOf: Record<number, keyof Shares> = { 3: 'health', 4: 'defence', 5: 'attack' };
const topStar = 5;
const dropRates: Record<number, number> = { 3: 20, 4: 600, 5: 3000 };
/** Titles that only show what has been collected. */
const hiddenTitle = 6;
const medalOf = (region: number): number => 100 + region;

interface Soul {
  id: number;
  name: string;
  region: (typeof regions)[number];
  rank: number;
}
/**
 * Region 2 with rank 4 gives 22_024. The last digit holds the rank, so ranks must stay below 10 or
 * regions would overlap.
 */
const soulId = (region: number, rank: number): number => 22_000 + 10 * region + rank;
/**
 * Each soul keeps the region object itself, because `DemonMedals` picks its souls by comparing
 * these objects with `===`. A copied region would match none.
 */
const souls = regions.flatMap((region) =>
  ranks.map((rank): Soul => {
    const id = soulId(region.id, rank);
    return { id, name: `${region.monsters[rank - 1]}之魂`, region, rank };
  }),
);

export const soulIds = souls.map(({ id }) => id);

export const medalRewards = (region: number): [id: number, count: number][] => [
  [item.titleToken, 10 * region],
  [item.boundIngot, 50 * region],
];

/**
 * Merging climbs one rank at a time: 200 fragments make a soul of rank 3, three of those make rank
 * 4, and three of these make rank 5, so one lord's soul takes 1800 fragments.
 */
export const soulTables: Tables = {
  DemonAtlases: Object.fromEntries(
    souls.map(({ id, region, rank }): [number, Row<'DemonAtlases'>] => [
      id,
      {
        itemId: id,
        npcId: npc.soulKeeper,
        sellItems: [[item.gold, 1000 * region.id * rank]],
        // Lesser souls feed those of their masters.
        mergeItems: rank === ranks[0] ? [[item.soulFragment, 200]] : [[soulId(region.id, rank - 1), 3]],
        // Lords wait in their lairs.
        mapDrop: rank === lord ? copyScene.lair(region) : sceneOf(region),
        monsterDrop: monsterOf(region, rank),
      },
    ]),
  ),
  DemonMedals: byId(
    regions.map(
      (region): Row<'DemonMedals'> => ({
        id: region.id,
        npcId: npc.soulKeeper,
        demonIds: souls.filter((soul) => soul.region === region).map(({ id }) => id),
        medalId: medalOf(region.id),
      }),
    ),
  ),
  medals: byId(
    regions.map(({ id, name }): Row<'medals'> => {
      const medalId = medalOf(id);
      const title = `${name.slice(0, 2)}镇魂使`;
      return { id: medalId, name: title, medalType: hiddenTitle, resources: String(medalId) };
    }),
  ),
  DemonStars: byId(
    souls.flatMap(({ id: soul, region, rank }) =>
      Array.from({ length: topStar + 1 }, (_, star): Row<'DemonStars'> => {
        // The star is appended as a digit: soul 22_024 at star 3 becomes 220_243. This stays
        // unique while stars have one digit.
        const id = Number(`${soul}${star}`);
        // Star 0 already gives a share of 0.01, and star 5 gives 0.06.
        const property = steppedPowerAt(levelOf(region) + 10, { [gainOf[rank]!]: 0.01 * (star + 1) }, star);
        return { id, demonId: soul, star, costItems: [[soul, star + 1]], property };
      }),
    ),
  ),
  items: byId(
    souls.map(({ id, name, region, rank }) =>
      good(id, name, rank, `${region.name}的怨念所凝，可交镇魂师锁入塔中。`, {
        type: ItemType.soul,
        count: 99,
        canSell: 1,
        sellGet: [[item.gold, 1000 * region.id * rank]],
      }),
    ),
  ),
  loots: byId(
    souls.map(({ id, region, rank }) =>
      lootRow(lootOf(region, rank), firstPlace.souls, [id, 1, 1, dropRates[rank]!]),
    ),
  ),
};
