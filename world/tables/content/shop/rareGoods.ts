/*
 * Builds the tables of the rare shop from four lists: blind boxes, packs, rolled goods and ring
 * gifts. A blind box goes into two tables, once as a shop row with a chance for each single good
 * and once as preview rows with the chance of a whole grade. Both are computed from the same
 * `grades`, and a shared preview number ties them together. Ids come from positions in the lists,
 * so inserting an entry renumbers those after it.
 */
import { InfrequentShopPackType } from '../../../../src/shop/rareShop/InfrequentShopPackType';
import { needs } from '../../conditions';
import { item } from '../../itemIds';
import { byId, type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';
import { equipmentId } from '../equipment';
import { type rings, ringsByGift } from '../growth/rings';
import { gemId, gemKinds } from '../items';
import { bundle } from './offers';
import { price } from './prices';

/** What the rare shop sells: packs for money, rolled goods for currency, and the gifts of the special rings. */

type Yuan = Parameters<typeof price>[0];

/**
 * The type under which the bundle of a kind is listed, so kind 3 would give 300. Plain kinds have
 * to stay below 100 to keep clear of these.
 */
export const bundleOf = (kind: number): number => 100 * kind;

/** Chances are in parts of ten thousand, for one of the grade's goods. */
type Grade = readonly [chance: number, goods: readonly ItemStack[]];
/**
 * The chances of the grades add up to 10,000 in each box below, as in 100 + 900 + 9000. Nothing
 * checks this, so a change to one grade has to be balanced in another.
 */
interface BlindBox {
  name: string;
  yuan: Yuan;
  /**
   * Given in addition to the roll; it becomes `changelessReward` in the shop and the first row of
   * the preview.
   */
  always: ItemStack;
  /** The rarest first. */
  grades: readonly Grade[];
}
/**
 * Four equipment parts, so a grade made from them splits its chance by four: 100 becomes 25 for
 * each piece, and 900 becomes 225.
 */
const pieces = [1, 2, 3, 4];
/**
 * One gem of every kind at the given grade. Kinds count from 1, hence `i + 1`. A new gem kind
 * makes each gem rarer, while the chance of the grade stays the same.
 */
const gems = (grade: number): ItemStack[] => gemKinds.map((_, i) => [gemId(i + 1, grade), 1]);
/**
 * The position of a box sets both its shop id and its preview number. Packs start at id 11, so
 * there is room for ten boxes.
 */
const blindBoxes: readonly BlindBox[] = [
  {
    name: '神兵盲盒',
    yuan: 30,
    always: [item.starStone, 30],
    grades: [
      [100, pieces.map((part) => [equipmentId(part, 10, 6), 1])],
      [900, pieces.map((part) => [equipmentId(part, 9, 5), 1])],
      [
        9000,
        [
          [item.breakStone, 5],
          [item.infusionStone, 10],
          [item.washStone, 30],
        ],
      ],
    ],
  },
  {
    name: '晶石盲盒',
    yuan: 18,
    always: [item.gemDust, 50],
    grades: [
      [400, gems(4)],
      [1600, gems(3)],
      [8000, gems(2)],
    ],
  },
  {
    name: '战将盲盒',
    yuan: 12,
    always: [item.partnerFood, 40],
    grades: [
      [500, [[item.partnerSoul, 10]]],
      [2500, [[item.partnerSoul, 3]]],
      [7000, [[item.partnerFood, 60]]],
    ],
  },
  {
    name: '灵宠盲盒',
    yuan: 6,
    always: [item.petFood, 20],
    grades: [
      [500, [[item.petFood, 300]]],
      [2500, [[item.petFood, 80]]],
      [7000, [[item.petFood, 30]]],
    ],
  },
];
/**
 * Becomes `buyCount`, the same for each kind of blind box.
 */
const boxesOfKind = 5;
/**
 * Preview numbers run from here in the order of the boxes, 11 to 14 now. The shop row and the
 * preview rows both add the box's index to it, and that sum is their only link.
 */
const firstPreview = 11;
/** How the preview tells rewards: those that are in every box, and then the grades. */
const [alwaysThere, firstGrade] = [1, 2];

/**
 * `count` becomes `buyCount` and `stacks` the fixed contents. The kind is a plain number because
 * bundles use the values of `bundleOf` instead of a member of the enum. The three daily packs cost
 * 36 yuan one by one and 30 as a bundle.
 */
type Pack = readonly [kind: number, name: string, yuan: Yuan, count: number, stacks: ItemStack[]];
/** A bundle is cheaper than its packs, and holds no goods of its own. */
const packs: readonly Pack[] = [
  [InfrequentShopPackType.DAILY, '每日精炼礼包', 6, 1, bundle(2, [item.refineStone, 50])],
  [InfrequentShopPackType.DAILY, '每日战将礼包', 12, 1, bundle(3, [item.partnerFood, 40])],
  [InfrequentShopPackType.DAILY, '每日宠物礼包', 18, 1, bundle(4, [item.petFood, 50])],
  [InfrequentShopPackType.SECOND_DAILY, '每日洗练礼包', 6, 1, bundle(2, [item.washStone, 30])],
  [InfrequentShopPackType.SECOND_DAILY, '每日境界礼包', 12, 1, bundle(3, [item.realmPill, 40])],
  [InfrequentShopPackType.SECOND_DAILY, '每日技能礼包', 18, 1, bundle(4, [item.skillPage, 40])],
  [InfrequentShopPackType.STANDING, '星辰礼包', 68, 2, bundle(15, [item.starStone, 60])],
  [InfrequentShopPackType.STANDING, '特戒礼包', 98, 2, bundle(20, [item.ringCore, 10])],
  [InfrequentShopPackType.STANDING, '霓裳礼包', 128, 1, bundle(30, [item.fashionCloth, 200])],
  [InfrequentShopPackType.STANDING, '神兵礼包', 198, 1, bundle(50, [item.legendIron, 30])],
  [bundleOf(InfrequentShopPackType.BLIND_BOX), '盲盒合购', 198, 1, []],
  [bundleOf(InfrequentShopPackType.DAILY), '每日礼包合购', 30, 1, []],
  [bundleOf(InfrequentShopPackType.SECOND_DAILY), '每日续购礼包合购', 30, 1, []],
];

/** Prices are what is left of the usual ones, which are whole hundreds; the discount is in parts of ten thousand. */
const rolled: readonly [reward: ItemStack, currency: number, usual: number, discount: number, rare?: 1][] = [
  [[item.refineStone, 50], item.boundIngot, 100, 8000],
  [[item.starStone, 10], item.ingot, 200, 6000, 1],
  [[item.partnerFood, 30], item.boundIngot, 200, 5000],
  [[item.petFood, 30], item.boundIngot, 200, 5000],
  [[item.breakStone, 5], item.ingot, 300, 5000, 1],
  [[item.skillPage, 20], item.gold, 100_000, 9000],
  [[gemId(1, 2), 1], item.ingot, 100, 7000],
  [[gemId(2, 2), 1], item.ingot, 100, 7000],
  [[item.ringCore, 2], item.ingot, 400, 3500, 1],
  [[item.washStone, 20], item.gold, 90_000, 8000],
  [[item.summonToken, 3], item.ingot, 200, 7500, 1],
  [[item.lotusSeed, 15], item.boundIngot, 200, 6000],
];

/** The first gift wakes the ring, the others feed it. */
const ringGifts: readonly Pick<Row<'SpecialRingGifts'>, 'cost' | 'rechargeId' | 'condition' | 'sign'>[] = [
  { rechargeId: price(6), sign: 30 },
  { cost: [[item.ingot, 300]], sign: 50, condition: [needs('vip', 2)] },
  { rechargeId: price(30), sign: 50, condition: [needs('firstRecharge', 1)] },
  { rechargeId: price(68), sign: 60 },
];
/**
 * One numeral for each entry of `ringGifts`; a fifth gift would need a fifth numeral, or its name
 * would end in "undefined".
 */
const numerals = ['壹', '贰', '叁', '肆'];

/**
 * Builds gift `i` of a ring, where `group` is the ring's place in `ringsByGift`, counted from 1.
 */
function ringGift(ring: (typeof rings)[number], group: number, i: number): Row<'SpecialRingGifts'> {
  // The first gift holds exactly the dust that the ring costs, and its text quotes the same
  // number, so both follow a change of the price.
  const wakes = i === 0;
  // Group 2 gets the ids 20 to 23, which leaves ten for a ring. From the second gift on the
  // contents grow with `i`: gift 1 is `bundle(4, …)` with 150 dust and 5 cores, gift 3 is
  // `bundle(12, …)` with 450 and 15. The spread at the end adds the payment, the sign and any
  // condition; a key repeated there would replace the one above it.
  return {
    id: 10 * group + i,
    type: group,
    name: `${ring.name}礼包·${numerals[i]}`,
    reward: wakes
      ? [[item.ringDust, ring.price!]]
      : bundle(4 * i, [item.ringDust, 150 * i], [item.ringCore, 5 * i]),
    explain: wakes ? `内含激活${ring.name}所需的${ring.price}份戒尘` : `助${ring.name}升级升阶`,
    ...ringGifts[i],
  };
}

/**
 * In the shop rows the chance of a grade is shared equally among its goods: 9000 over three stones
 * gives 3000 each. The packs carry only fixed contents, and a bundle's list is empty.
 */
export const rareTables: Tables = {
  infrequentShops: byId([
    ...blindBoxes.map(
      ({ name, yuan, always, grades }, i): Row<'infrequentShops'> => ({
        id: i + 1,
        type: InfrequentShopPackType.BLIND_BOX,
        name,
        rechargeId: price(yuan),
        changelessReward: [always],
        reward: grades.flatMap(([chance, goods]) =>
          goods.map(([id, count]): [number, number, number] => [id, count, chance / goods.length]),
        ),
        buyCount: boxesOfKind,
        rewardPreViewType: firstPreview + i,
      }),
    ),
    ...packs.map(
      ([type, name, yuan, buyCount, changelessReward], i): Row<'infrequentShops'> => ({
        id: 11 + i,
        type,
        name,
        rechargeId: price(yuan),
        changelessReward,
        buyCount,
      }),
    ),
  ]),
  RewardPreviews: byId(
    blindBoxes.flatMap(({ always, grades }, i) => {
      // The fixed reward comes first with probability 0, as it is not rolled. Grades keep their
      // undivided chance here, unlike in the shop rows. The copy `[...goods]` turns the read-only
      // list into one that the row type accepts.
      const rows: [rewardsType: number, probability: number, rewards: ItemStack[]][] = [
        [alwaysThere, 0, [always]],
        ...grades.map(([chance, goods], grade): [number, number, ItemStack[]] => [
          firstGrade + grade,
          chance,
          [...goods],
        ]),
      ];
      // Ids join the preview number and the reward type: the first box has 111 for its fixed
      // reward and 112 to 114 for its grades. This stays readable while the reward type is a
      // single digit.
      return rows.map(
        ([rewardsType, probability, rewards]): Row<'RewardPreviews'> => ({
          id: 10 * (firstPreview + i) + rewardsType,
          previewType: firstPreview + i,
          rewards,
          rewardsType,
          probability,
        }),
      );
    }),
  ),
  MysteryShops: rowsFrom(1, rolled.length, (id) => {
    // `frame` is 1 for goods marked rare and 0 where the mark is left out.
    const [reward, currency, usual, discount, frame = 0] = rolled[id - 1]!;
    // Multiplying before dividing keeps whole numbers: 400 at 3500 is 1,400,000 / 10,000 = 140. As
    // usual prices are whole hundreds, a discount in steps of 100 gives no fractions.
    return { id, discount, cost: [currency, (usual * discount) / 10_000], reward, frame };
  }),
  SpecialRingGifts: byId(
    ringsByGift.flatMap((ring, index) => ringGifts.map((_, i) => ringGift(ring, index + 1, i))),
  ),
};
