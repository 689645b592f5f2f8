/*
 * Opens an offer of three growing steps for an hour after the player has raised something. Most
 * gifts are bought with ingots through `join`, which records each step in `lists`; those that cost
 * money are bought through `sale`, which records them in `props`. Either way the number of records
 * is the index of the next step, so steps are sold in order. `start` can open the gift again after
 * the hour until all steps are bought.
 */
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { price } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { hourSeconds } from '../clock';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import type { Offer } from '../shop/purchases';
import { forever, type Progress, progressIn, type ServerActivity, tellProgress, toItems } from './activities';

const surpriseGift = 2;
const [paidWithMoney, paidWithItems] = [1, 3] as const;
const buyStep = 3;
const lifeSeconds = hourSeconds;
const chancePercent = 20;
/**
 * An activity's id is this plus the gift's place in the list: action 9 stands at index 6 and gets
 * 207. `sale` subtracts it again, so moving an entry in `gifts` changes which progress belongs to
 * it.
 */
const firstId = 201;
const redeemed = 2;

/** Each step offers more of the same: the price in ingots, or the money that it costs instead. */
const steps = [
  { ingots: 60, rechargeId: price(6), times: 1 },
  { ingots: 180, rechargeId: price(18), times: 4 },
  { ingots: 480, rechargeId: price(38), times: 12 },
] as const;

interface Gift {
  /** What the player has just raised, by the client's numbers. */
  action: number;
  title: string;
  /** What he needs for more of it. */
  goods: Stack[];
  costsMoney?: boolean;
}
const gifts: readonly Gift[] = [
  { action: 2, title: '精炼惊喜', goods: [[item.refineStone, 60]] },
  { action: 3, title: '升星惊喜', goods: [[item.starStone, 10]] },
  { action: 4, title: '洗练惊喜', goods: [[item.washStone, 20]] },
  { action: 7, title: '战将惊喜', goods: [[item.partnerSoul, 5]] },
  { action: 12, title: '境界惊喜', goods: [[item.realmPill, 30]] },
  { action: 15, title: '技能惊喜', goods: [[item.skillPage, 40]] },
  {
    action: 9,
    title: '特戒惊喜',
    costsMoney: true,
    goods: [
      [item.ringDust, 80],
      [item.ringCore, 2],
    ],
  },
  {
    action: 16,
    title: '魂盾惊喜',
    costsMoney: true,
    goods: [
      [item.shieldShard, 60],
      [item.boundIngot, 200],
    ],
  },
];

/**
 * Step 1 of the refine stones gives 60 * 4 = 240.
 */
const goodsOf = (goods: readonly Stack[], step: number): Stack[] =>
  goods.map(([id, count]) => [id, count * steps[step]!.times]);

/**
 * A `createTime` of 0 means never started. The hour's last second still counts, the next one
 * doesn't.
 */
const isLive = ({ createTime }: Progress, now: number): boolean =>
  createTime > 0 && now < createTime + lifeSeconds;
const stepsBought = ({ costsMoney }: Gift, { props, lists }: Progress): number =>
  costsMoney ? props.size : lists.length;

function toActivity(gift: Gift, index: number): ServerActivity {
  const { action, title, goods, costsMoney } = gift;
  const items = JSON.stringify(steps.map((_, step) => toItems(goodsOf(goods, step))));
  return {
    id: firstId + index,
    type: surpriseGift,
    conf: () => ({
      ...forever,
      title,
      exData: JSON.stringify({ giftType: costsMoney ? paidWithMoney : paidWithItems }),
      exValues3: JSON.stringify([action, chancePercent]),
      ...(costsMoney
        ? { items, exValues: JSON.stringify(steps.map(({ rechargeId }) => rechargeId)) }
        : { items2: items, exValues2: JSON.stringify(steps.map(({ ingots }) => [item.ingot, ingots])) }),
    }),
    // Only the time is set, so a gift that is started again goes on with the step it had reached.
    // The chance isn't rolled here; `conf` just tells it to the client.
    start({ clock }, progress) {
      if (stepsBought(gift, progress) >= steps.length || isLive(progress, clock.nowSeconds))
        throw new Refusal(1, '活动未开始');
      progress.createTime = clock.nowSeconds;
    },
    join({ clock }, progress, { type, index: step }) {
      const { lists } = progress;
      const now = clock.nowSeconds;
      if (!isLive(progress, now)) throw new Refusal(1, '活动已结束');
      // The step must be the next one: with one entry in `lists` only step 1 passes. After the
      // last step `steps[step]` is undefined and ends the sale. Gifts for money are refused here,
      // as they go through orders.
      if (costsMoney || type !== buyStep || step !== lists.length || !steps[step])
        throw new Refusal(1, '该商品已下架');
      lists.push({ type, index: step, createTime: now, count: 1 });
      return { costs: [[item.ingot, steps[step].ingots]], gains: goodsOf(goods, step) };
    },
  };
}

/** Orders name the activity. */
const sale: Offer = {
  // Undefined means no such offer: an id that isn't a number or isn't in the list, a gift for
  // ingots, an hour that has passed, or no step left.
  find(player, order) {
    const activityId = Number(order.extends);
    const gift = gifts[activityId - firstId];
    if (!gift?.costsMoney) return undefined;
    const progress = progressIn(player, activityId);
    // The order doesn't say which step it wants; it gets the next one.
    const step = progress.props.size;
    if (!steps[step] || !isLive(progress, player.clock.nowSeconds)) return undefined;
    return { rechargeId: steps[step].rechargeId, goods: goodsOf(gift.goods, step) };
  },
  sold(player, order) {
    const activityId = Number(order.extends);
    const { props } = progressIn(player, activityId);
    // The size is read before the entry is added, so the steps get the keys 0, 1 and 2.
    props.set(props.size, redeemed);
    tellProgress(player, activityId);
  },
};

/** For the screens: one of each kind runs. */
function startSome(player: Player): void {
  for (const [index, gift] of gifts.entries()) {
    // Action 3 costs ingots, action 9 costs money.
    if (gift.action !== 3 && gift.action !== 9) continue;
    progressIn(player, firstId + index).createTime = player.clock.nowSeconds;
  }
}

export const surpriseGifts: Feature = {
  activities: gifts.map(toActivity),
  offers: { [RechargeType.SURPRISE_GIFT]: sale },
  master: startSome,
};
