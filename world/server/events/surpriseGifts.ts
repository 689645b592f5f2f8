import { item } from '../../tables/itemIds';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Stack } from '../player';
import { forever, type ServerActivity, toItems } from './activities';

const surpriseGift = 2;
const paidWithItems = 3;
const buyStep = 3;
const lifeSeconds = 3600;
const chancePercent = 20;
const firstId = 201;

/** Prices in ingots; each step offers more of the same. */
const steps = [
  { price: 60, times: 1 },
  { price: 180, times: 4 },
  { price: 480, times: 12 },
] as const;

/** What the player has just raised, by the client's numbers, and what he needs for more of it. */
const gifts: readonly { action: number; title: string; goods: Stack[] }[] = [
  { action: 2, title: '精炼惊喜', goods: [[item.refineStone, 60]] },
  { action: 3, title: '升星惊喜', goods: [[item.starStone, 10]] },
  { action: 4, title: '洗练惊喜', goods: [[item.washStone, 20]] },
  { action: 7, title: '战将惊喜', goods: [[item.partnerSoul, 5]] },
  { action: 12, title: '境界惊喜', goods: [[item.realmPill, 30]] },
  { action: 15, title: '技能惊喜', goods: [[item.skillPage, 40]] },
];

const goodsOf = (goods: readonly Stack[], step: number): Stack[] =>
  goods.map(([id, count]) => [id, count * steps[step]!.times]);

function toActivity({ action, title, goods }: (typeof gifts)[number], index: number): ServerActivity {
  const isLive = (startedAt: number, now: number): boolean => startedAt > 0 && now < startedAt + lifeSeconds;
  return {
    id: firstId + index,
    type: surpriseGift,
    conf: () => ({
      ...forever,
      title,
      exData: JSON.stringify({ giftType: paidWithItems }),
      items2: JSON.stringify(steps.map((_, step) => toItems(goodsOf(goods, step)))),
      exValues2: JSON.stringify(steps.map(({ price }) => [item.ingot, price])),
      exValues3: JSON.stringify([action, chancePercent]),
    }),
    start({ clock }, progress) {
      if (progress.lists.length >= steps.length || isLive(progress.createTime, clock.nowSeconds))
        throw new Refusal(1, '活动未开始');
      progress.createTime = clock.nowSeconds;
    },
    join({ clock }, { createTime, lists }, { type, index: step }) {
      const now = clock.nowSeconds;
      if (!isLive(createTime, now)) throw new Refusal(1, '活动已结束');
      if (type !== buyStep || step !== lists.length || !steps[step]) throw new Refusal(1, '该商品已下架');
      lists.push({ type, index: step, createTime: now, count: 1 });
      return { costs: [[item.ingot, steps[step].price]], gains: goodsOf(goods, step) };
    },
  };
}

export const surpriseGifts: Feature = { activities: gifts.map(toActivity) };
