/*
 * Sells a box once per player and pays out its seven daily rewards, one for each day from the
 * purchase on. The purchase goes through find and sold, which stamps createTime; dayOf and endsAt
 * derive the current day and the end from that stamp. A claim in redeem is checked against both,
 * and derivatives remembers the days already taken.
 */
import { pb } from '#pb';
import { conditionKind } from '../../../src/shell/constants/conditionKind';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { price } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { daySeconds } from '../clock';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { progressIn, tellProgress, toItems } from './activities';

const activityId = 601;
const moonlightBox = 6;
const lastDay = 30;
const rechargeId = price(30);
const fromLevel = 20;

/**
 * Index 0 is the day of purchase: 80 ingots, 5 star stones and 30 refine stones. The seventh day
 * brings 200 ingots, 35 star stones and ring cores instead of refine stones.
 */
const days: Stack[][] = [1, 2, 3, 4, 5, 6, 7].map((day) => [
  [item.ingot, 60 + 20 * day],
  [item.starStone, 5 * day],
  day === 7 ? [item.ringCore, 10] : [item.refineStone, 30 * day],
]);

/** The day of the purchase is the first one; each midnight begins another. */
function dayOf({ clock }: Player, boughtAt: number): number {
  const nextMidnight = clock.dayStartSeconds + daySeconds;
  // Bought at 10:00, the box is at day 0 until midnight and at day 1 right after it. The
  // subtracted second keeps a purchase at midnight sharp on day 0; without it the quotient would
  // already be 1.
  return Math.floor((nextMidnight - 1 - boughtAt) / daySeconds);
}

const saleEndsAt = ({ clock }: Player): number => clock.firstDaySeconds + lastDay * daySeconds;

/** Who buys late has all days of the box none the less. */
function endsAt(player: Player): number {
  const { createTime } = progressIn(player, activityId);
  if (!createTime) return saleEndsAt(player);
  // Bought on the server's 30th day, the box ends six days after the sale does. As dayOf grows by
  // one with each midnight, the sum below stays the same throughout.
  const daysLeft = days.length - dayOf(player, createTime);
  return Math.max(saleEndsAt(player), player.clock.dayStartSeconds + daysLeft * daySeconds);
}

export const moonlight: Feature = {
  activities: [
    {
      id: activityId,
      type: moonlightBox,
      conf: (player) => ({
        startTime: 1,
        endTime: endsAt(player),
        title: '月光宝盒',
        joinConditions: [{ k: conditionKind.level, v: fromLevel }],
        exValues: JSON.stringify([rechargeId]),
        exData: JSON.stringify({
          help: `购买月光宝盒后，每日可开启一次，共${days.length}天。<br/>错过的日子不予补发。`,
        }),
        items: JSON.stringify(days.map((day) => day.map((stack) => toItems([stack])))),
      }),
      redeem(player, { createTime, derivatives }, { index }) {
        if (!createTime || player.clock.nowSeconds >= endsAt(player)) throw new Refusal(1, '活动已结束');
        // The client may ask only for today's index. An early buyer can run past the seventh day
        // while the sale still lasts, hence the check that the day exists.
        if (index !== dayOf(player, createTime) || !days[index] || derivatives.has(index))
          throw new Refusal(1, '今日奖励已领取');
        derivatives.set(index, player.clock.nowSeconds);
        return { gains: days[index] };
      },
    },
  ],
  offers: {
    [RechargeType.MOONLIGHT_BOX]: {
      find(player, order) {
        const isOver = player.clock.nowSeconds >= saleEndsAt(player) || player.level < fromLevel;
        const isBought = progressIn(player, activityId).createTime > 0;
        // No goods come with the payment itself, since redeem hands them out day by day.
        return isOver || isBought || Number(order.extends) !== activityId
          ? undefined
          : { rechargeId, goods: [] };
      },
      sold(player) {
        // Stamped before the client is told, since the end and the current day are both reckoned
        // from it.
        progressIn(player, activityId).createTime = player.clock.nowSeconds;
        tellProgress(player, activityId);
        player.push(new pb.ActivityChangedNtf({ reloadAll: true })); // its end may be another one now
      },
    },
  },
};
