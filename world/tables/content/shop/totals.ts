/*
 * Builds the rows for what a player gets from payments: daily recharge awards, steps of a day's
 * total, a turntable investment and goods whose price is refunded. Short lists at the top hold the
 * figures, and totalsTables expands them into rows whose ids come from list positions, so moving
 * an entry changes ids. All grades of the turntable share one wheel, while the refunded sales
 * repeat under every tab with its own good and level.
 */
import { needs, onServerDays } from '../../conditions';
import { item } from '../../itemIds';
import { byId, type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';
import { bundle } from './offers';
import { price } from './prices';
import { awardOfDay, rechargeDays } from './rechargeDays';

/** What follows the sum of a day's payments, and what pays itself back. */

const stepsOfCumulative = [6, 30, 68, 128, 328, 648];

/** Chances of the nine segments in parts of ten thousand, as the multiples are. */
const wheel: [multiple: number, chance: number][] = [
  [11_000, 2600],
  [12_000, 2300],
  [13_000, 1800],
  [14_000, 1200],
  [15_000, 900],
  [16_000, 600],
  [18_000, 350],
  [20_000, 200],
  [30_000, 50],
];
const grades: readonly [yuan: number, ingots: number][] = [
  [0, 100],
  [6, 200],
  [30, 500],
  [68, 1000],
  [128, 2000],
  [328, 5000],
  [648, 10_000],
];

/**
 * level is counted from a base of 15: under the tab of level 55, a sale of 25 can be bought at 55
 * + 25 - 15 = 65, and one of 15 at 55 itself.
 */
interface Refunded extends Pick<Row<'FreeShoppings'>, 'cost' | 'rechargeId' | 'time'> {
  level: number;
  stock: number;
}
/** What is paid comes back; the last one of a tab is on offer for two days only. */
const refunded: readonly Refunded[] = [
  { level: 15, stock: 5, cost: [[item.ingot, 300]] },
  { level: 25, stock: 12, cost: [[item.ingot, 680]] },
  { level: 15, stock: 30, rechargeId: price(30), time: 48 },
];
const refundedTabs: readonly [name: string, level: number, good: ItemStack[0]][] = [
  ['装备', 15, item.breakStone],
  ['战将', 25, item.partnerSoul],
  ['奇珍', 55, item.summonToken],
];
const [tabRow, itemRow] = [1, 2];

export const totalsTables: Tables = {
  DayRechargeAwards: rowsFrom(1, rechargeDays, (id) => ({
    id,
    reward: awardOfDay(id).map(([good, count]) => [good, count, 10_000]),
  })),
  everydaySuccessivePays: byId(
    [onServerDays(1, 7), onServerDays(8, 9999)].flatMap((time, period) =>
      stepsOfCumulative.map((amount, i): Row<'everydaySuccessivePays'> => {
        // Tens tell the period and ones the step, so the second period starts at 20; more than ten
        // steps would run into it. The first week pays double: its third step gives bundle(12),
        // later bundle(6).
        const id = 10 * (period + 1) + i;
        const reward = bundle((2 - period) * 2 * (i + 1));
        return { id, type: period + 1, reward, rechargCount: amount, time };
      }),
    ),
  ),
  turntableInvestments: rowsFrom(1, grades.length, (id) => {
    const [grade, ingots] = grades[id - 1]!;
    return { id, grade, cost: [item.ingot, ingots], turntables: wheel };
  }),
  FreeShoppings: byId(
    refundedTabs.flatMap(([name, level, good], tab): Row<'FreeShoppings'>[] => {
      const tabId = tab + 1;
      return [
        { id: tabId, type: tabRow, name },
        ...refunded.map(
          ({ level: step, stock, ...sale }, i): Row<'FreeShoppings'> => ({
            id: 1000 * tabId + i + 1,
            type: itemRow,
            name: `${name}零元购`,
            fatherId: tabId,
            showCondition: [needs('level', level)],
            purchaseCondition: [needs('level', level + step - 15)],
            reward: [[good, stock], ...bundle(stock / 2)],
            ...sale,
          }),
        ),
      ];
    }),
  ),
};
