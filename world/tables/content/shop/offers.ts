import { needs, onServerDays } from '../../conditions';
import { item } from '../../itemIds';
import { type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';
import { blindBox } from '../growth/curiosities';
import { partId } from '../growth/fashions';
import { heirloomId } from '../growth/inheritance';
import { rings } from '../growth/rings';
import { gemId } from '../items';
import { price } from './prices';

/** Everything that is sold for a limited time, to the few, or a little cheaper than usual. */

const money = [6, 12, 30, 68, 98, 128, 198] as const;
/** Goods for so many yuan. */
export const bundle = (worth: number, ...more: ItemStack[]): ItemStack[] => [
  [item.boundIngot, 50 * worth],
  [item.starStone, 2 * worth],
  ...more,
];

const fundKinds = ['成长基金', '登塔基金', '战力基金'];
const fundSteps: Row<'funds'>['condition'][][] = [
  [20, 30, 40, 50, 60, 70, 80, 90].map((level) => needs('level', level)),
  [10, 20, 30, 40, 50, 60, 80, 100].map((floor) => needs('ladderFloor', floor)),
  [10, 20, 50, 80, 120, 200, 300, 500].map((combat) => needs('combat', 1000 * combat)),
];
const stepsOfFund = 8;

/** Sorts of rare packs, as the shop's tabs know them; the bundle of a sort has a hundred times its number. */
const rare = { blindBox: 1, daily: 2, weekly: 3, monthly: 4, limited: 5, secondDaily: 6 } as const;
type RarePack = [
  type: number,
  name: string,
  yuan: Parameters<typeof price>[0],
  count: number,
  stacks: ItemStack[],
  preview?: number,
];
const rarePacks: readonly RarePack[] = [
  [rare.blindBox, '神兵盲盒', 30, 5, [[item.starStone, 5]], blindBox.gear],
  [rare.blindBox, '晶石盲盒', 18, 5, [[item.gemDust, 50]], blindBox.gems],
  [rare.daily, '每日精炼礼包', 6, 1, bundle(2, [item.refineStone, 50])],
  [rare.daily, '每日战将礼包', 12, 1, bundle(3, [item.partnerFood, 40])],
  [rare.daily, '每日宠物礼包', 18, 1, bundle(4, [item.petFood, 50])],
  [rare.weekly, '每周星辰礼包', 68, 2, bundle(15, [item.starStone, 60])],
  [rare.weekly, '每周特戒礼包', 98, 1, bundle(20, [item.ringCore, 10])],
  [rare.monthly, '每月神兵礼包', 198, 1, bundle(50, [item.legendIron, 30])],
  [rare.monthly, '每月霓裳礼包', 128, 1, bundle(30, [item.fashionCloth, 200])],
  [rare.limited, '限定凌霄礼包', 328, 1, bundle(80, [partId(6, 2), 1])],
  [rare.secondDaily, '每日洗练礼包', 6, 1, bundle(2, [item.washStone, 30])],
  [rare.secondDaily, '每日境界礼包', 12, 1, bundle(3, [item.realmPill, 40])],
  [100 * rare.daily, '每日礼包合购', 30, 1, bundle(10)],
  [100 * rare.secondDaily, '每日续购合购', 18, 1, bundle(6)],
];

const mystery: readonly [reward: ItemStack, cost: ItemStack, discount: number, rare?: 1][] = [
  [[item.refineStone, 50], [item.boundIngot, 80], 8000],
  [[item.starStone, 10], [item.ingot, 120], 7000, 1],
  [[item.partnerFood, 30], [item.boundIngot, 100], 8000],
  [[item.petFood, 30], [item.boundIngot, 100], 8000],
  [[item.breakStone, 5], [item.ingot, 150], 6000, 1],
  [[item.skillPage, 20], [item.gold, 100_000], 9000],
  [[gemId(1, 2), 1], [item.ingot, 100], 7000],
  [[gemId(2, 2), 1], [item.ingot, 100], 7000],
  [[item.ringCore, 2], [item.ingot, 200], 5000, 1],
  [[item.washStone, 20], [item.gold, 80_000], 9000],
  [[item.summonToken, 3], [item.ingot, 150], 8000, 1],
  [[item.lotusSeed, 15], [item.boundIngot, 120], 8000],
];

/** Of the packs for new servers; the client shows what its suit does. */
const suitPack = 4;

const stepsOfCumulative = [6, 30, 68, 128, 328, 648];

export const offerTables: Tables = {
  fundOpens: rowsFrom(1, fundKinds.length, (id) => ({
    id,
    fundType: id,
    bigType: 1,
    condition: needs('level', [16, 30, 40][id - 1]!),
    name: fundKinds[id - 1]!,
  })),
  funds: rowsFrom(1, fundKinds.length * stepsOfFund, (id) => {
    const type = Math.ceil(id / stepsOfFund);
    const step = (id - 1) % stepsOfFund;
    return { id, type, condition: fundSteps[type - 1]![step]!, awards: [[item.ingot, 200 + 100 * step]] };
  }),
  buyFundAwards: rowsFrom(1, fundKinds.length, (id) => ({
    id,
    awards: [[item.ingot, 680]],
    rechargeId: price(([68, 98, 128] as const)[id - 1]!),
  })),

  infrequentShops: Object.fromEntries(
    rarePacks.map(
      ([type, name, yuan, buyCount, changelessReward, preview = 0], i): [number, Row<'infrequentShops'>] => [
        i + 1,
        {
          id: i + 1,
          type,
          name,
          rechargeId: price(yuan),
          changelessReward,
          buyCount,
          rewardPreViewType: preview,
        },
      ],
    ),
  ),
  MysteryShops: Object.fromEntries(
    mystery.map(([reward, cost, discount, frame = 0], i) => [
      i + 1,
      { id: i + 1, discount, cost, reward, frame },
    ]),
  ),

  FreeShoppings: Object.fromEntries(
    ['装备', '战将', '奇珍'].flatMap((name, tab): [number, Row<'FreeShoppings'>][] => {
      const tabId = tab + 1;
      const stock = [item.breakStone, item.partnerSoul, item.summonToken][tab]!;
      return [
        [tabId, { id: tabId, type: 1, name, showCondition: [needs('level', 15 + 10 * tab)] }],
        ...[100, 300, 680].map((ingots, i): [number, Row<'FreeShoppings'>] => {
          const id = 10 * tabId + i + 1;
          return [
            id,
            {
              id,
              type: 2,
              name: `${name}零元购`,
              fatherId: tabId,
              purchaseCondition: [needs('level', 15 + 10 * i)],
              time: i === 2 ? 1 : 0,
              reward: [[stock, 5 * (i + 1)]],
              cost: [[item.ingot, ingots]],
            },
          ];
        }),
      ];
    }),
  ),
  ServerOpenGiftPacks: rowsFrom(1, 5, (id) => ({
    id,
    reward: bundle(5 * id, id === suitPack ? [heirloomId(1, 1), 1] : [partId(2, id), 1], [
      item.refineStone,
      20 * id,
    ]),
    cost: [[item.ingot, 100 * id]],
    originalCost: [[item.ingot, 250 * id]],
    discount: 60,
  })),
  SpecialRingGifts: Object.fromEntries(
    rings.slice(0, 3).flatMap(({ name }, ring) =>
      money.slice(0, 4).map((yuan, i): [number, Row<'SpecialRingGifts'>] => {
        const id = 10 * (ring + 1) + i;
        return [
          id,
          {
            id,
            type: ring + 1,
            name: `${name}礼包·${['壹', '贰', '叁', '肆'][i]}`,
            reward: bundle(2 * (i + 1), [item.ringDust, 30 * (i + 1)]),
            cost: i === 0 ? [[item.ingot, 60]] : [],
            rechargeId: i === 0 ? 0 : price(yuan),
            sign: 50,
            condition: i === 0 ? [needs('level', 30)] : [],
            explain: `助你早日唤醒${name}`,
          },
        ];
      }),
    ),
  ),
  DayRechargeAwards: rowsFrom(1, 15, (id) => ({
    id,
    reward: [
      [item.boundIngot, 50 * id, 10_000],
      [item.starStone, id, 10_000],
    ],
  })),
  everydaySuccessivePays: Object.fromEntries(
    [onServerDays(1, 7), onServerDays(8, 9999)].flatMap((time, period) =>
      stepsOfCumulative.map((amount, i): [number, Row<'everydaySuccessivePays'>] => {
        const id = 10 * (period + 1) + i;
        return [id, { id, type: period + 1, reward: bundle(2 * (i + 1)), rechargCount: amount, time }];
      }),
    ),
  ),
  turntableInvestments: rowsFrom(1, 8, (id) => ({
    id,
    grade: [0, 6, 30, 68, 128, 328, 648, 1000][id - 1]!,
    cost: [item.ingot, 100 * 2 ** (id - 1)],
    turntables: [
      [11_000, 5000],
      [13_000, 3000],
      [16_000, 1500],
      [30_000, 500],
    ],
  })),
};
