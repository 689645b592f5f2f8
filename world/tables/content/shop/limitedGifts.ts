/*
 * Builds the tables of offers that run for some days or minutes, and of the gifts tied to
 * recharges. Short lists at the top hold what differs between rows, and the tables derive ids,
 * amounts and price rows from the position in those lists. Ids therefore carry meaning: a row
 * finds its tab, theme or predecessor by arithmetic on them, and reordering a list renumbers its
 * rows. Sums in yuan become price rows through `price`, while contents mostly come from `bundle`,
 * whose worth grows with the id.
 */
import { needs } from '../../conditions';
import { item } from '../../itemIds';
import { byId, type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';
import { partId } from '../growth/fashions';
import { lastDayOfDiscounts } from '../modules';
import { bundle } from './offers';
import { price } from './prices';

/** Packs that are on offer for some days or minutes, and what the recharges of a day or a week bring. */

const discountDays: readonly [first: number, last: number, theme: string, good: number][] = [
  [1, 3, '精炼', item.refineStone],
  [4, 6, '战将', item.partnerFood],
  [7, 9, '宠物', item.petFood],
  [10, lastDayOfDiscounts, '特戒', item.ringDust],
];
/**
 * The larger count in `bonusFor` equals this number, so lower them together or the last bonus will
 * ask for more packs than the tab lists.
 */
const packsOfTab = 6;
/** So many packs of a tab earn its bonuses. */
const bonusFor = [3, 6];

/**
 * In yuan, one for each strengthening gift. `as const` keeps the literal types that `price` asks
 * for, so a sum without a price row does not compile.
 */
const strengthPrices = [6, 12, 30, 68, 98] as const;

/**
 * A `yuan` of 0 marks a pack that is bought with ingots instead of money. `souls` scales the whole
 * reward, and `vip` is left out where no VIP level is needed.
 */
type PartnerPack = [name: string, yuan: Parameters<typeof price>[0] | 0, souls: number, vip?: number];
/**
 * The order of tabs and packs is the order of their ids. The first pack of each tab costs ingots,
 * and the later ones cost money.
 */
const partnerTabs: readonly [name: string, says: string, packs: PartnerPack[]][] = [
  [
    '战将初阵',
    '主上，<span color="#ffd34d">初阵礼包</span>里的粮草，够我再升一阶！',
    [
      ['初阵见面礼', 0, 1],
      ['初阵犒军礼', 6, 3],
      ['初阵凯旋礼', 12, 6],
    ],
  ],
  [
    '将星荟萃',
    '若得<span color="#ffd34d">将星礼包</span>，何愁强敌不破！',
    [
      ['将星见面礼', 0, 2],
      ['将星犒军礼', 18, 8],
      ['将星凯旋礼', 30, 14],
    ],
  ],
  [
    '绝世名将',
    '名将难求，<span color="#ffd34d">名将礼包</span>可遇不可求。',
    [
      ['名将见面礼', 0, 4],
      ['名将犒军礼', 38, 18],
      ['名将凯旋礼', 68, 32, 2],
    ],
  ],
  [
    '神将降世',
    '主上可愿助我<span color="#ffd34d">登临神将</span>？',
    [
      ['神将见面礼', 0, 6],
      ['神将犒军礼', 98, 48, 2],
      ['神将凯旋礼', 198, 98, 3],
    ],
  ],
];

/**
 * Yuan again. The position of a tier also sets the size of its final award.
 */
const continuousTiers = [30, 98, 198] as const;

/**
 * The rows here are computed from the lists above. A strengthening gift shows the two ways a price
 * is stored: the second one has `cost` 104, the price row of 12 yuan, but `originalCost` 36, which
 * is three times the sum in yuan itself.
 */
export const limitedGiftTables: Tables = {
  TimeDiscountOpens: rowsFrom(1, discountDays.length, (id) => {
    // Ids count from 1 and the list from 0. The id of an opening is the same number as the `type`
    // of its goods in `TimeDiscounts`, since both come from the position in `discountDays`.
    const [first, last, theme] = discountDays[id - 1]!;
    return { id, name: theme, openTime: [first, last] };
  }),
  TimeDiscounts: byId(
    discountDays.flatMap(([, , theme, stock], d) => {
      // Links the packs and bonuses to the opening with this id.
      const type = d + 1;
      // Amounts rise in step with the number of the pack: the third gives 60 of the theme's good
      // for 90 ingots, against 180 before.
      const packs = Array.from(
        { length: packsOfTab },
        (_, i): Row<'TimeDiscounts'> => ({
          name: `${theme}特惠${i + 1}`,
          type,
          cost: [[item.ingot, 30 * (i + 1)]],
          reward: [[stock, 20 * (i + 1)]],
          originalCost: [[item.ingot, 60 * (i + 1)]],
          discount: 500,
        }),
      );
      // Bonuses have no cost, only the count in `getCondition`. They give 90 of the good for three
      // packs and 180 for six.
      const bonuses = bonusFor.map(
        (count): Row<'TimeDiscounts'> => ({
          name: `购满${count}件赠礼`,
          type,
          getCondition: count,
          reward: [[stock, 30 * count]],
        }),
      );
      // Numbered after merging, so the bonuses continue where the packs end: theme 1 has packs 101
      // to 106 and bonuses 107 and 108. A hundred ids are set aside for a theme, which leaves room
      // for 99 rows.
      return [...packs, ...bonuses].map(
        (row, i): Row<'TimeDiscounts'> => ({ ...row, id: 100 * type + i + 1 }),
      );
    }),
  ),

  StrengthenGifts: rowsFrom(1, strengthPrices.length, (id) => ({
    id,
    awardItem: bundle(3 * id, [item.refineStone, 40 * id], [item.washStone, 10 * id]),
    conditions: [needs('level', 10 + 10 * id)],
    timeLimit: 60,
    cost: price(strengthPrices[id - 1]!),
    originalCost: 3 * strengthPrices[id - 1]!,
    pic: `img_bianqianglibao${id}`,
  })),

  // Pictures count the packs of a tab from its number.
  PartnerGifts: byId(
    partnerTabs.flatMap(([name, speak, packs], tab): Row<'PartnerGifts'>[] => {
      // The tab is a row of its own, of type 1, and its packs point back to it: tab 0 becomes
      // 1000, tab 1 becomes 2000.
      const father = 1000 * (tab + 1);
      return [
        { id: father, name, type: 1, speak },
        ...packs.map(([pack, yuan, souls, vip], i): Row<'PartnerGifts'> => {
          // The packs follow directly on their tab, so those of 1000 are 1001 to 1003. `preId`
          // relies on this: 1002 names 1001 as its predecessor, and the first pack has 0 for none.
          // The reward grows with the souls, so 3 of them come with 45 food and 150 bound ingots.
          const id = father + i + 1;
          return {
            id,
            preId: i ? id - 1 : 0,
            name: pack,
            type: 2,
            father,
            reward: [
              [item.partnerSoul, souls],
              [item.partnerFood, 15 * souls],
              [item.boundIngot, 50 * souls],
            ],
            cost: yuan ? [] : [[item.ingot, 60 * (tab + 1)]],
            rechargeId: yuan ? price(yuan) : 0,
            condition: vip ? [needs('vip', vip)] : [],
          };
        }),
      ];
    }),
  ),

  SevenDayFirstPays: rowsFrom(1, 7, (id) => ({
    id,
    reward: bundle(3 * id, [partId(1, id), 1]),
    // The first row that holds is today's gift.
    openCondition: [needs('untilServerDay', id)],
    payCondition: 6,
  })),

  rechargesContinues: rowsFrom(1, continuousTiers.length, (id) => {
    // Kept in yuan for `value`; only `rechargeId` is turned into a price row.
    const value = continuousTiers[id - 1]!;
    // For the third tier this is `bundle(30, …)`: 1500 bound ingots and 60 star stones, then the
    // costume part and 15 ring cores.
    const finalAward: ItemStack[] = bundle(10 * id, [partId(3, id), 1], [item.ringCore, 5 * id]);
    return { id, value, rechargeId: price(value), finalAward };
  }),
};
