/*
 * Fills the tables for several separate modes, most of them by formulas over a rank bracket, a
 * cart or a band of ten levels. Scenes, wave ids, carts and race brackets come from the
 * neighbouring files, so ids here must agree with what those build. The prize lists and minedIn
 * are exported, which lets other code use the same amounts as these tables.
 */
import { needs } from '../../conditions';
import { experienceOf } from '../../curves';
import { item } from '../../itemIds';
import { byId, type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';
import { certainLoot } from '../loots';
import { carts, special } from '../monsters';
import { rankBrackets } from './bosses';
import { copyScene, wavesOf } from './copies';

/** Modes of their own: arena, escort, copies for materials, the board of travels, the party copy. */

const arenaBrackets: readonly [from: number, to: number][] = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 50],
  [51, 200],
  [201, 1000],
  [1001, 9999],
];
/** Of each fight that is won. */
export const arenaPrize: readonly ItemStack[] = [
  [item.titleToken, 2],
  [item.boundIngot, 5],
];
/**
 * Used both for the reward a cart names and for the rows of that loot list, which keeps the two in
 * step. Cart 1 has list 72,001.
 */
const escortLoot = (cart: number): number => 72_000 + cart;
/**
 * Highest band of the resource copies. Their scenes are built with a region's id as the band, so
 * raising this needs a region with that id.
 */
export const topBand = 10;

/** What the mine yields, and from which ten levels on. */
const ores: readonly [id: number, fromBand: number, perWave: number][] = [
  [item.refineStone, 1, 10],
  [item.partnerFood, 2, 2],
  [item.petFood, 4, 2],
  [item.lineageBlood, 6, 2],
  [item.formationFlag, 6, 2],
];
/**
 * Ores whose first band is still ahead are left out; the rest grow with both band and waves. Band
 * 4 with three waves gives 120 refine stones, 24 partner food and 24 pet food.
 */
export const minedIn = (band: number, waves: number): ItemStack[] =>
  ores
    .filter(([, fromBand]) => band >= fromBand)
    .map(([id, , perWave]): ItemStack => [id, perWave * band * waves]);

/** The road of the travel board climbs in bends, over the lanes between what stands on its map. */
const sightGap = 192;
/**
 * Steps on the map as x and y; y grows downwards, so climbing is negative.
 */
const [right, left, up] = [
  [1, 0],
  [-1, 0],
  [0, -1],
] as const;
/**
 * One entry for each step, 29 in all. Lengthening a stretch adds sights and shifts the later ones,
 * as their points are summed along this list.
 */
const road = [
  ...Array(6).fill(right),
  ...Array(2).fill(up),
  ...Array(6).fill(left),
  ...Array(2).fill(up),
  ...Array(6).fill(right),
  ...Array(2).fill(up),
  ...Array(5).fill(left),
] as [number, number][];
/**
 * One more than the steps, because the starting point is a sight too: 30.
 */
const sights = road.length + 1;
/**
 * Walks the first id - 1 steps from the start. Sight 1 is the start itself, sight 7 is six steps
 * to the right at 2412, 2376, and sight 30 ends at 1452, 1224.
 */
const sightPoint = (id: number): [number, number] =>
  road
    .slice(0, id - 1)
    .reduce(([x, y], [toX, toY]) => [x + toX * sightGap, y + toY * sightGap], [1260, 2376]);

/** For each ten levels of the traveller: what lies at the sights in turn, and what their guards leave. */
export const travelFinds: readonly ItemStack[] = [
  [item.gold, 5000],
  [item.realmPill, 2],
  [item.refineStone, 5],
  [item.starStone, 1],
  [item.trigramSand, 2],
  [item.boundIngot, 10],
  [item.godSkillPage, 1],
];
export const travelSpoils: readonly ItemStack[] = [
  [item.realmPill, 5],
  [item.trigramSand, 5],
  [item.boundIngot, 10],
];
/** At the end of the road. */
export const travelGoal: readonly ItemStack[] = [
  [item.travelToken, 1],
  [item.boundIngot, 200],
];
/**
 * The lists are joined without merging, so an item may occur more than once; bound ingots come
 * three times.
 */
export const travelPrizes = [...travelFinds, ...travelSpoils, ...travelGoal];

/**
 * Several rows pick from a short literal list by id - 1, such as the token cost of a cart. Those
 * lists have to grow along with the number of rows, since the exclamation mark silences the
 * compiler when an entry is lacking.
 */
export const contestTables: Tables = {
  // Read by position.
  jjcReward: Object.fromEntries(
    arenaBrackets.map(([rankMin, rankMax], i): [number, Row<'jjcReward'>] => {
      // Counts down from 8 for the first bracket to 1 for the last, so first place gets 80,000
      // gold, 160 ingots and 8 title tokens. Adding a bracket raises the prizes of those above it.
      const worth = arenaBrackets.length - i;
      const prizes: ItemStack[] = [
        [item.gold, 10_000 * worth],
        [item.boundIngot, 20 * worth],
        [item.titleToken, worth],
      ];
      return [i, { rewardType: 1, rankMin, rankMax, item: prizes }];
    }),
  ),
  outskirtsPks: rowsFrom(1, 6, (id) => ({
    id,
    condition: needs('playersKilled', [1, 5, 10, 30, 50, 100][id - 1]!),
    reward: [
      [item.starStone, 5 * id],
      [item.gold, 20_000 * id],
    ],
  })),

  EscortConfs: rowsFrom(1, carts.length, (id) => ({
    id,
    name: carts[id - 1]!,
    consume: [[item.escortToken, [1, 3][id - 1]!]],
    reward: escortLoot(id),
    robbed: 2,
    attenuation: 2000,
  })),
  EscortFightConfs: rowsFrom(1, carts.length, (id) => ({
    id,
    sceneId: copyScene.escort(id),
    monsterId: special.cart + id - 1,
  })),
  loots: byId(
    carts.flatMap((_, i) =>
      certainLoot(escortLoot(i + 1), [
        [item.gold, 50_000 * (i + 1)],
        [item.refineStone, 20 * (i + 1)],
        [item.boundIngot, 20 * (i + 1)],
      ]),
    ),
  ),

  ResourceCopys: byId(
    [1, 2, 3].flatMap((copyType) =>
      Array.from({ length: topBand }, (_, b): Row<'ResourceCopys'> => {
        const band = b + 1;
        // Built like the scene number: kind 3 in band 7 is copy 307 and scene 11,307.
        const id = 100 * copyType + band;
        // One entry for each kind of copy, in the order experience, gold, materials; the row takes
        // the one at copyType - 1. In band 2 they hold 40,000 gold for the second kind, and 60
        // refine stones with 12 partner food for the third.
        const rewards: ItemStack[][] = [
          [[item.experience, experienceOf(10 * band, 20, 0.8)]],
          [[item.gold, 20_000 * band]],
          minedIn(band, wavesOf(band).length),
        ];
        // Only material copies list their waves. For band 7 these are 1,130,701 to 1,130,703, the
        // ids that copies.ts gives to the spawns of that scene in order.
        return {
          id,
          copyType,
          lvRank2: 10 * band,
          monsterRefreshIds: copyType === 3 ? wavesOf(band) : [],
          rewardView: rewards[copyType - 1]!,
          sceneId: copyScene.resource(copyType, band),
        };
      }),
    ),
  ),

  Experiences: {
    1: {
      id: 1,
      time: '全天开放',
      rewardShow: travelSpoils.map(([id]) => id),
      countShow: 1,
      condition: [needs('level', 32)],
      nameResources: 'img_youli',
      bannerResources: 'img_youli_banner',
    },
  },
  trigramsConfig: rowsFrom(1, sights, (id) => ({
    id,
    name: `第${id}景`,
    // Every fifth sight holds an enemy.
    posType: id % 5 === 0 ? 1 : 0,
    point: sightPoint(id),
    showClound: id > 10 ? 1 : 0,
    skipPrice: 10 + id,
  })),

  multiPlayerCopyRandomScenes: rowsFrom(1, 3, (id) => ({
    id,
    itemId: [item.partyTicket, item.tombTicket, item.palaceTicket][id - 1]!,
    rewards: [
      [item.gold, 50_000 * id],
      [item.starStone, 5 * id],
      [item.partnerSoul, id],
    ],
  })),
  // Tasks of the tower count its floors from this scene.
  cellarCopys: { 1: { type: 1, copyId: copyScene.ladderTower } },

  /** A further join costs more each time on the same day. */
  tortoiseBuyPrices: rowsFrom(1, 5, (id) => ({ id, buyTimes: id, miNum: 50 * id })),

  tortoiseRankRewardClient: rowsFrom(1, 4, (id) => {
    const [startRank, endRank] = rankBrackets[id - 1]!;
    // Grows with the level and shrinks with the bracket: 240,000 gold and 240 ingots for the
    // winner at level six, 10,000 and 10 for the last bracket at level one.
    const awards = (level: number): ItemStack[] => [
      [item.gold, 10_000 * level * (5 - id)],
      [item.boundIngot, 10 * level * (5 - id)],
    ];
    return {
      id,
      partAwards: [[item.gold, 5000]],
      startRank,
      endRank,
      lvlOneAwards: awards(1),
      lvlTwoAwards: awards(2),
      lvlThreeAwards: awards(3),
      lvlFourAwards: awards(4),
      lvlFiveAwards: awards(5),
      lvlSixAwards: awards(6),
    };
  }),
};
