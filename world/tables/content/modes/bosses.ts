/*
 * Builds the rows for boss encounters by walking the shared list of regions, so most tables gain a
 * row when a region is added. Ids tie the tables together: reward rows name their boss by region
 * id, tasks name a map row by 100 plus region id, and lairs go by scene number. The scenes come
 * from copyScene, and copies.ts fills them in a loop over the same regions, so the two must change
 * together. Shared helpers supply the gear on show, the rank brackets and the two-level maps.
 */
import { MultiBossKind } from '../../../../src/modes/boss/bossCodes';
import { needs } from '../../conditions';
import { powerAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';
import { equipmentId } from '../equipment';
import { zodiacId } from '../items';
import { lord, treasureOf } from '../monsters';
import { levelOf, markerAt, monsterOf, opensAt, type Region, regions, sceneOf, zones } from '../regions';
import { copyScene } from './copies';

/** The lords of the regions, met alone, with many, with the guild, in hidden places and in the open. */

const shownParts = [1, 3, 4, 6];
/**
 * Gives equipment ids for four parts, with the region's id as the second argument of equipmentId,
 * so later regions show other gear. Callers pass 5 or 4 as quality.
 */
const showcase = (region: Region, quality: number): number[] =>
  shownParts.map((part) => equipmentId(part, region.id, quality));

/**
 * Both kinds sit in one reward table and are told apart by this number. Only ranking rows carry
 * real rank bounds; the shown row has 0 for both.
 */
export const rewardKind = { ranking: 4, shown: 5 } as const;
/**
 * Bounds are inclusive and leave no gaps from 1 to 100. The race rewards in contests.ts read the
 * same list by position, and both places scale prizes on there being four brackets: a fifth would
 * get a factor of 0 here and no row there.
 */
export const rankBrackets = [
  [1, 1],
  [2, 3],
  [4, 10],
  [11, 100],
] as const;
/**
 * Step 0 is the shown row and steps 1 to 4 are the brackets, so boss 3 takes ids 300 to 304. Steps
 * have to stay below 100 or they run into the next boss.
 */
const multiBossRewardId = (boss: number, step: number): number => 100 * boss + step;

/** Half of the zodiac sleeps with the lord of a place. */
export const runesOf = ({ id }: Region): number[] =>
  [1, 2, 3, 4, 5, 6].map((sign) => zodiacId(sign + (id % 2 ? 0 : 6), Math.ceil(id / 2)));

/**
 * Makes the same rows for the personal and the guild table; only the scene differs, 10,302 against
 * 10,502 for region 2. The required level is five above the region's own, but at least 12.
 */
function alone(sceneFor: (region: Region) => number): Record<number, Row<'personalBoss'>> {
  return Object.fromEntries(
    regions.map((region) => [
      region.id,
      {
        id: region.id,
        condition: [needs('level', Math.max(12, levelOf(region) + 5))],
        monster: monsterOf(region, lord),
        lootShow: showcase(region, 5),
        sceneId: sceneFor(region),
        firstdropitem: [[equipmentId(1, region.id, 5), 1]],
      },
    ]),
  );
}

/**
 * The fields that mapRows fills in itself. They are optional so that the row types of different
 * tables can stand in for Place.
 */
interface MapPlace {
  id?: number;
  /**
   * 0 for a zone, 1 for a region within it.
   */
  type?: number;
  order?: number;
  mapAddress?: string;
  /**
   * Id of the zone row above a region; zone rows leave it out.
   */
  fatherMap?: number;
  pos?: number[];
}

/** A map of zones with a place for each region, as several kinds of bosses have it. One looks at its bottom first. */
function mapRows<Place extends MapPlace>(picture: (id: number) => string, place: (region: Region) => Place) {
  // Zone rows hold just these four fields. The cast hides that from the compiler, so whoever reads
  // the table can't count on names, scenes or a position in them.
  const zoneRows = zones.map(
    (_, i) => ({ id: i + 1, type: 0, order: i + 1, mapAddress: `zone_${i + 1}.png` }) as Place,
  );
  // The caller's fields are spread first so that the ones set here win. Region 3 becomes row 103,
  // clear of the zone rows that count from 1, and BossHourseTasks relies on that offset of 100. A
  // zone absent from the list would give a fatherMap of 0.
  const regionRows = regions.map(
    (region): Place => ({
      ...place(region),
      id: 100 + region.id,
      type: 1,
      fatherMap: zones.indexOf(region.zone) + 1,
      mapAddress: picture(region.id),
      pos: markerAt(region),
    }),
  );
  return byId([...zoneRows, ...regionRows]);
}

export const bossTables: Tables = {
  personalBoss: alone(copyScene.personalBoss),
  guildPersonalBoss: alone(copyScene.guildTrial),

  MultiPlayerBosses: byId(
    regions.map((region): Row<'MultiPlayerBosses'> => {
      // The kinds take turns by region id: 1 is counted, 2 is free, 3 is timed, 4 is counted
      // again. Changing a region's id therefore changes how its boss works.
      const type =
        region.id % 3 === 1
          ? MultiBossKind.counted
          : region.id % 3 === 2
            ? MultiBossKind.free
            : MultiBossKind.timed;
      // Free bosses have 0 as battleNumMax, the other two kinds 3. Fixed rebirth times are filled
      // for timed bosses alone; the rest get an empty list.
      return {
        id: region.id,
        type,
        sceneid: copyScene.multiBoss(region),
        battleNumMax: type === MultiBossKind.free ? 0 : 3,
        fightRecoverTime: 60,
        uiBackground: `img_boss${region.id}`,
        fixedRebornTime:
          type === MultiBossKind.timed
            ? [
                [12, 0, 0],
                [20, 0, 0],
              ]
            : [],
      };
    }),
  ),
  MultiPlayerBossRewards: byId(
    regions.flatMap((region) => {
      const shown: Row<'MultiPlayerBossRewards'> = {
        type: rewardKind.shown,
        Rewards: [
          [item.breakStone, 2],
          [item.starStone, 3],
          ...showcase(region, 5).map((id): ItemStack => [id, 1]),
        ],
      };
      // Prizes fall by bracket and the star stones also grow with the region. In region 5 the
      // first bracket gets 40 star stones and 80 ingots, the last one 10 and 20.
      const ranked = rankBrackets.map(
        ([startRank, endRank], i): Row<'MultiPlayerBossRewards'> => ({
          type: rewardKind.ranking,
          startRank,
          endRank,
          Rewards: [
            [item.starStone, 2 * (4 - i) * region.id],
            [item.boundIngot, 20 * (4 - i)],
          ],
        }),
      );
      // The zero ranks come before the spread, so they remain only on the shown row, which has no
      // bounds of its own. The ids follow the spread and depend on the shown row being first.
      return [shown, ...ranked].map(
        (row, step): Row<'MultiPlayerBossRewards'> => ({
          startRank: 0,
          endRank: 0,
          ...row,
          id: multiBossRewardId(region.id, step),
          bossId: region.id,
          openDaysMin: 1,
          openDaysMax: 9999,
        }),
      );
    }),
  ),

  WildBossLists: byId(
    regions.map((region): Row<'WildBossLists'> => {
      // This table goes by the lord's monster id, unlike MultiPlayerBosses, which goes by region
      // id.
      const id = monsterOf(region, lord);
      const first: ItemStack[] = [
        [item.boundIngot, 50 * region.id],
        [item.godSkillPage, region.id],
      ];
      return { id, scene: sceneOf(region), firstKillRewardView: first, matchLv: levelOf(region) + 9 };
    }),
  ),

  wildBossMysteryBosss: byId(
    regions.map(
      (region): Row<'wildBossMysteryBosss'> => ({
        id: copyScene.lair(region),
        monsterId: monsterOf(region, lord),
        collectZodiacId: runesOf(region),
        intoForFreeCondition: [needs('level', opensAt(region))],
        properties: powerAt(levelOf(region) + 10, 0.02),
      }),
    ),
  ),
  wildBossMysteryBosssMaps: mapRows(
    (id) => `lair_${id}n.png`,
    (region): Row<'wildBossMysteryBosssMaps'> => ({
      name: `${region.name}·秘境`,
      transferId: copyScene.lair(region),
      dec: `${region.description}秘境之中，${region.monsters[4]}带着生肖符沉睡。`,
      bossMonId: [monsterOf(region, lord)],
      recommendLv: levelOf(region) + 5,
    }),
  ),

  BossHourses: mapRows(
    (id) => `house_${id}.png`,
    (region): Row<'BossHourses'> => ({
      sceneId: copyScene.bossHouse(region),
      consume: [[item.gold, 10_000 * region.id]],
      vipFree: Math.ceil(region.id / 2),
      dailyTaskReward: [
        [item.starStone, region.id],
        [item.boundIngot, 10 * region.id],
      ],
      rewardShow: showcase(region, 4),
    }),
  ),
  BossHourseTasks: byId(
    regions.flatMap((region) =>
      [3, 4, lord].map(
        (rank, i): Row<'BossHourseTasks'> => ({
          id: 10 * region.id + i + 1,
          bossHourse: 100 + region.id,
          // The client takes the monster in place of a kind of condition.
          killCondition: [monsterOf(region, rank), [20, 3, 1][i]!, {}],
          award: [[item.gold, 5000 * region.id * (i + 1)]],
        }),
      ),
    ),
  ),

  treasureBossMaps: byId(
    regions.map(
      (region): Row<'treasureBossMaps'> => ({
        id: region.id,
        name: `${region.name}·宝藏`,
        condition: [needs('level', levelOf(region) + 5)],
        sceneId: copyScene.treasure(region),
        desc: `藏宝图指向${region.name}深处，宝藏由${region.monsters[3]}看守。`,
        showRewards: treasureOf(region).map(([id]) => id),
      }),
    ),
  ),
  buyCosts: rowsFrom(1, 10, (id) => ({ id, cost: 20 * id })),
};
