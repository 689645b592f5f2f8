/*
 * Offers two packs each week at a price that the player draws. `join` draws a rate and stores it
 * with the resulting price in `lists`; `redeem` finds that entry by the pack's index and returns
 * the trade. A pack can therefore be bought only after its draw, and both happen once for each set
 * of entries.
 */
import { needs } from '../../tables/conditions';
import { item } from '../../tables/itemIds';
import { type Clock, weekSeconds } from '../clock';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Stack } from '../player';
import { type ServerActivity, toItems } from './activities';

const fromLevel = 15;
const [draw, tenThousand] = [0, 10_000] as const;
const lastsSeconds = weekSeconds;
/** What is left to pay, in percent of the full price. */
const [bestPercent, worstPercent] = [40, 90] as const;

/** Full prices in ingots. */
const offers: readonly { price: number; goods: Stack[] }[] = [
  {
    price: 888,
    goods: [
      [item.refineStone, 300],
      [item.starStone, 60],
      [item.partnerFood, 120],
    ],
  },
  {
    price: 2888,
    goods: [
      [item.ringCore, 20],
      [item.skillPage, 150],
      [item.legendIron, 30],
    ],
  },
];

const weekStart = ({ weekStartSeconds }: Clock): number => weekStartSeconds;

const activity: ServerActivity = {
  id: 501,
  type: 5,
  round: weekStart,
  conf({ clock }) {
    // The client gets the two packs in separate pairs of fields, so a third entry in `offers`
    // would not be shown without more of them.
    const [first, second] = offers.map(({ price, goods }) => ({
      items: JSON.stringify([toItems(goods)]),
      values: JSON.stringify([[item.ingot, price]]),
    }));
    const [k, v] = needs('level', fromLevel);
    return {
      title: '超值礼包',
      startTime: weekStart(clock),
      // In the last second of Sunday.
      endTime: weekStart(clock) + lastsSeconds - 1,
      joinConditions: [{ k, v }],
      items: first!.items,
      exValues: first!.values,
      items2: second!.items,
      exValues2: second!.values,
    };
  },
  join(player, { lists }, { type, index }) {
    if (player.level < fromLevel) throw new Refusal(1, `需要达到${fromLevel}级`);
    const offer = offers[index];
    if (type !== draw || !offer || lists.some((entry) => entry.index === index))
      throw new Refusal(1, '已经试过手气了');
    // The percentage times 100 gives ten-thousandths. A draw of 65 makes 6500, and 888 * 6500 /
    // 10000 = 577.2 is rounded down to 577 ingots.
    const rate = 100 * player.clock.between(bestPercent, worstPercent);
    const count = Math.floor((offer.price * rate) / tenThousand);
    // In the stored entry `type` holds the rate, while in the request it names the kind of step.
    lists.push({ type: rate, index, createTime: player.clock.nowSeconds, count, picked: 0 });
    return {};
  },
  redeem(_, { lists }, { index }) {
    const entry = lists.find((it) => it.index === index);
    if (!entry || entry.picked) throw new Refusal(1, '该商品已下架');
    entry.picked = 1;
    // Charges the drawn price, not the full one.
    return { costs: [[item.ingot, entry.count!]], gains: offers[index]!.goods };
  },
};

/** Two packs whose price the player draws himself. */
export const superGift: Feature = { activities: [activity] };
