/*
 * Defines the curiosities once, as names under four kinds, and derives from that list their items,
 * attributes, upgrade costs, summoning odds and shop offers. The kind, counted from 0, sets
 * colour, strength and price. Ids come from the place within a kind, but several prizes are picked
 * by the place in the flat list, so names can't be inserted freely. Previews and shop goods are
 * numbered by their places as well.
 */
import { ExchangeType } from '../../../../src/growth/exchange/ExchangeType';
import { ItemType, ItemUse } from '../../../../src/shell/constants/itemKinds';
import { powerAt, powerPairsAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, rowsFrom, type Tables } from '../../rows';
import { good } from '../goods';
import { price } from '../shop/prices';
import { costumeBox } from './fashions';
import { heirloomId } from './inheritance';

/** Treasures of four kinds, summoned and worn one of each kind. */
const kinds: readonly { title: string; names: readonly string[] }[] = [
  { title: '黄阶', names: ['引路风灯', '听雨竹笛', '流火沙漏', '寒鸦羽扇'] },
  { title: '玄阶', names: ['蜃楼宝镜', '忘川铃', '雷羽幡', '冰魄珠'] },
  { title: '地阶', names: ['镇岳印', '焚天炉', '千骨琴'] },
  { title: '天阶', names: ['坠星盘', '凌霄剑胎', '混沌钟'] },
];
const firstId = 2_010_001;
/**
 * Level whose power curve the kind draws on: 55 for kind 0, 85 for kind 3.
 */
const levelOf = (kind: number): number => 55 + 10 * kind;
/**
 * Levels in one tier. The price and gain rates divide by it, so each tier ends where the next
 * begins.
 */
const tierLevels = 20;
const tiers = [1, 2, 3, 4, 5];
/**
 * Five tiers of 20 levels make 100; the tiers start at levels 1, 21, 41, 61 and 81.
 */
const levelCap = tierLevels * tiers.length;

interface Curiosity {
  id: number;
  /**
   * Counts from 0 here, while the rows of `CuriositiesShows` count the kinds from 1.
   */
  kind: number;
  name: string;
}
/**
 * Each kind has a block of 10,000 ids: the second name of kind 2 is 2,030,002. The flat order goes
 * from the lowest kind to the highest, and the preview for full luck relies on it by taking the
 * last entry.
 */
const curiosities = kinds.flatMap(({ names }, kind) =>
  names.map((name, i): Curiosity => ({ id: firstId + 10_000 * kind + i, kind, name })),
);

/**
 * The order counts: the preview of the lowest prizes lists all three, the show rows only the first
 * two.
 */
const lesserPrizes: [number, number][] = [
  [item.starStone, 2],
  [item.ringDust, 5],
  [item.godSkillPage, 1],
];

/** Kinds of previews; those from 11 on belong to the boxes of the rare shop. */
export const blindBox = { summon: 1 } as const;
/**
 * The probabilities add up to 10,000, so the highest kind comes in 50 of them, or 0.5%. The first
 * row has 0 as it is not left to chance; its prize also stands in the second row.
 */
const previews: [type: number, rewardsType: number, probability: number, rewards: [number, number][]][] = [
  // Full luck brings it.
  [blindBox.summon, 1, 0, [[curiosities.at(-1)!.id, 1]]],
  [blindBox.summon, 2, 50, curiosities.filter(({ kind }) => kind === 3).map(({ id }) => [id, 1])],
  [blindBox.summon, 3, 250, curiosities.filter(({ kind }) => kind === 2).map(({ id }) => [id, 1])],
  [blindBox.summon, 4, 1200, curiosities.filter(({ kind }) => kind === 1).map(({ id }) => [id, 1])],
  [blindBox.summon, 5, 3500, curiosities.filter(({ kind }) => kind === 0).map(({ id }) => [id, 1])],
  [blindBox.summon, 6, 5000, lesserPrizes],
];

/** All but the one that comes with the first recharge. */
const soldCostumes = [1, 2, 4, 5, 6];
/**
 * Places 0, 4 and 8 of the flat list are the first names of kinds 0, 1 and 2, which holds only
 * while the first two kinds have four names each. Costumes cost 1000 times their number, so
 * costume 4 costs 4000. The costumes sold are listed by hand and must change if
 * `costume.firstRecharge` does.
 */
const goods: [type: number, item: [number, number], cost: [number, number]][] = [
  [ExchangeType.LOTTERY, [item.starStone, 10], [item.curiosityScore, 50]],
  [ExchangeType.LOTTERY, [item.breakStone, 5], [item.curiosityScore, 60]],
  [ExchangeType.LOTTERY, [item.partnerSoul, 2], [item.curiosityScore, 120]],
  [ExchangeType.LOTTERY, [item.ringCore, 2], [item.curiosityScore, 150]],
  [ExchangeType.LOTTERY, [heirloomId(1, 1), 1], [item.curiosityScore, 800]],
  ...soldCostumes.map((id): (typeof goods)[number] => [
    ExchangeType.LOTTERY,
    [costumeBox(id), 1],
    [item.curiosityScore, 1000 * id],
  ]),
  [ExchangeType.SUMMON, [curiosities[0]!.id, 1], [item.summonPoint, 100]],
  [ExchangeType.SUMMON, [curiosities[4]!.id, 1], [item.summonPoint, 300]],
  [ExchangeType.SUMMON, [curiosities[8]!.id, 1], [item.summonPoint, 1000]],
  [ExchangeType.SUMMON, [item.summonToken, 1], [item.summonPoint, 60]],
];

/**
 * The curiosity rows are keyed by the item id while their own `id` is the place from 1, which is
 * why they don't go through `byId`. Activation, stages and stars all consume the curiosity itself,
 * and stages take ringDust besides. Only the highest kind has a passive skill.
 */
export const curiosityTables: Tables = {
  ArtifactCuriositiess: Object.fromEntries(
    curiosities.map(({ id, kind, name }, i): [number, Row<'ArtifactCuriositiess'>] => [
      id,
      {
        id: i + 1,
        curiositiesId: id,
        name,
        type: kind,
        showId: id,
        smallIconID: String(id),
        descIcon: `${id}00`,
        activation: [[id, 1]],
        stageRes: [
          [id, 1],
          [item.ringDust, 20 * (kind + 1)],
        ],
        starRes: [[id, 1]],
        stageMax: 5,
        starMax: 10,
        levelCap,
        properties: powerAt(levelOf(kind), 0.004 * (kind + 1)),
        stageProperties: powerPairsAt(levelOf(kind), 0.02 * (kind + 1)).slice(0, 5),
        showArtifact: 1,
        psvId: kind === 3 ? 1009 : 0,
        psvDesc: kind === 3 ? "战斗时有<span style='color:#ffb900'>10%</span>几率召来剑雨" : '',
      },
    ]),
  ),
  // Prices and gains rise evenly, from one tier to the next too.
  ArtifactExpressions: byId(
    curiosities.flatMap(({ id: artifactId, kind }, i) => {
      // Gains of the first tier; higher tiers multiply them, so tier 3 shows three times as much.
      const gains = Object.entries(powerAt(levelOf(kind), 0.005 * (kind + 3)));
      return tiers.map((tier): Row<'ArtifactExpressions'> => {
        // 5, 15, 25, 35 and 45 for the five tiers, times kind + 1. The rates are shares of the
        // tier's own start: in tier 1, 10 / 5 / 20 = 0.1 of 5 is 0.5 a level, and 20 levels lead
        // from 5 to the 15 of tier 2. The name hides the imported `price` within this callback.
        const price = 10 * tier - 5;
        return {
          id: 10 * (i + 1) + tier - 1,
          artifactId,
          lvl: 1 + tierLevels * (tier - 1),
          item: [[item.ringDust, (kind + 1) * price]],
          itemup: 10 / price / tierLevels,
          display: Object.fromEntries(gains.map(([id, amount]) => [id, amount * tier])),
          displayup: 1 / tier / tierLevels,
        };
      });
    }),
  ),
  ArtifactHelps: {
    1: { id: 1, cost: 60, purchaseLimit: 10, item: [[item.summonToken, 1]] },
    2: { id: 2, cost: 540, purchaseLimit: 5, item: [[item.summonToken, 10]], discount: 90 },
    3: { id: 3, cost: 2400, purchaseLimit: 2, item: [[item.summonToken, 50]], discount: 80 },
    4: {
      id: 4,
      rechargeId: price(30),
      purchaseLimit: 1,
      item: [
        [item.summonToken, 20],
        [item.boundIngot, 300],
      ],
    },
  },
  CuriositiesShows: rowsFrom(1, kinds.length, (id) => {
    // The last name of a kind is its big gift and the others come before the lesser prizes, so the
    // order of names within a kind decides which one is put on display.
    const shown = curiosities.filter(({ kind }) => kind === id - 1);
    return {
      id,
      bigGift: [shown.at(-1)!.id, 1],
      orderGift: [
        ...shown.slice(0, -1).map((it): [number, number] => [it.id, 1]),
        ...lesserPrizes.slice(0, 2),
      ],
      rewardShow: blindBox.summon,
    };
  }),
  RewardPreviews: rowsFrom(1, previews.length, (id) => {
    const [previewType, rewardsType, probability, rewards] = previews[id - 1]!;
    return { id, previewType, rewards, rewardsType, probability };
  }),
  TurnTableExchanges: rowsFrom(1, goods.length, (id) => {
    // `item` takes a list of stacks, so the single one is wrapped; `cost` is one pair and stays
    // bare.
    const [type, stack, cost] = goods[id - 1]!;
    return { id, type, item: [stack], cost };
  }),
  items: byId(
    curiosities.map(({ id, kind, name }) =>
      good(id, name, 3 + kind, `${kinds[kind]!.title}奇珍，有灵者得之。`, {
        type: ItemType.curiosity,
        usefor: [ItemUse.curiosity],
        count: 99,
      }),
    ),
  ),
};
