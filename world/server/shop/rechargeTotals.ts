/*
 * Turns each payment into progress towards three rewards: a list of days with enough recharge,
 * steps of the day's sum, and steps of a weekly activity. The paid hook feeds all three, and the
 * requests or the activity's redeem hand the rewards out. Steps that were reached but not claimed
 * are kept apart from the claimed ones, so that they can be mailed when their day or week is over.
 */
import { pb } from '#pb';
import { RewardState } from '../../../src/core/activity/RewardState';
import { rowsOf } from '../../tables/build';
import { bundle } from '../../tables/content/shop/offers';
import { findRow } from '../../tables/lookup';
import { type Clock, daySeconds, hourSeconds } from '../clock';
import { progressIn, type ServerActivity, tellProgress, toItems } from '../events/activities';
import { meets } from '../events/meets';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { sendForgotten } from '../social/mail';
import { paidToday } from './paid';

/** What a day needs to count, in yuan. */
const recharged = 10;
/**
 * These numbers are stored in the status list and sent to the client as they are.
 */
const [waiting, claimed] = [0, 1];
/** One for each day that counts. */
const daysOf = () => ({ status: [] as number[] });
const claimedTodayOf = (): Set<number> => new Set();
const claimedToday = (player: Player) => player.part(claimedTodayOf, player.clock.dayStartSeconds);

/** Steps of a day's sum that are reached and not claimed. */
const earnedOf = ({ clock }: Player) => ({ day: clock.dayStartSeconds, ids: new Set<number>() });

/** Those of an earlier day come by mail. */
function earned(player: Player): Set<number> {
  // This state is asked for without a period, so it outlives the day and the missed ids can still
  // be read; its own day field tells when it is stale.
  const state = player.part(earnedOf);
  const today = player.clock.dayStartSeconds;
  if (state.day !== today) {
    const missed = [...state.ids].flatMap((id) => findRow('everydaySuccessivePays', id)!.reward!);
    // Changed in place and emptied at once, so a second call on the same day finds nothing to
    // mail.
    Object.assign(state, { day: today, ids: new Set() });
    sendForgotten(player, '每日累充', missed);
  }
  return state.ids;
}

/**
 * Runs over all steps at each payment. Adding to a set twice does no harm, but a claimed step must
 * stay out, or it would be mailed the next day as well.
 */
function countForDay(player: Player): void {
  for (const { id, time, rechargCount } of rowsOf('everydaySuccessivePays').values()) {
    const isReached = meets(player, time) && paidToday(player).yuan >= rechargCount!;
    if (isReached && !claimedToday(player).has(id!)) earned(player).add(id!);
  }
}

const cumulativeRecharge = 1;
const weekId = 101;
const steps = [30, 98, 198, 328, 648, 1000] as const;
/**
 * The bundle is chosen by half the step: 98 yuan gives bundle(49).
 */
const goodsOf = (step: number): Stack[] => bundle(step / 2);

/** From Monday to Sunday, at five in the morning. */
const week: ServerActivity = {
  id: weekId,
  type: cumulativeRecharge,
  round: ({ weekStartSeconds }) => weekStartSeconds,
  conf: ({ clock }) => ({
    title: '累计充值',
    ...timeOf(clock),
    exValues: JSON.stringify(steps),
    items: JSON.stringify(steps.map((step) => toItems(goodsOf(step)))),
  }),
  // The index is the step's amount in yuan, not its position in the list. A step not reached has
  // no entry and is refused like one already redeemed.
  redeem(_, { props }, { index }) {
    if (props.get(index) !== RewardState.REDEEMABLE) throw new Refusal(1, '未达到充值条件');
    props.set(index, RewardState.REDEEMED);
    return { gains: goodsOf(index) };
  },
  ended(player, { props }) {
    const missed = steps.filter((step) => props.get(step) === RewardState.REDEEMABLE).flatMap(goodsOf);
    sendForgotten(player, '累计充值', missed);
  },
};

/**
 * The window opens five hours after the start of the week and lasts six days.
 */
const timeOf = ({ weekStartSeconds }: Clock) => ({
  startTime: weekStartSeconds + 5 * hourSeconds,
  endTime: weekStartSeconds + 6 * daySeconds + 5 * hourSeconds,
});

function countForWeek(player: Player, yuan: number): void {
  const { startTime, endTime } = timeOf(player.clock);
  const now = player.clock.nowSeconds;
  // The start belongs to the window and the end does not; a payment outside it adds nothing to the
  // week's total.
  if (now < startTime || now >= endTime) return;
  const progress = progressIn(player, weekId);
  progress.total += yuan;
  // A total of 20 and a payment of 100 make 120, which opens 30 and 98 together. Steps with an
  // entry are skipped, so a redeemed one does not open again.
  for (const step of steps)
    if (progress.total >= step && !progress.props.has(step)) progress.props.set(step, RewardState.REDEEMABLE);
  tellProgress(player, weekId);
}

export const rechargeTotals: Feature = {
  activities: [week],

  paid(player, yuan) {
    const total = paidToday(player).yuan;
    // The day's sum must already contain this payment. After 6 yuan, a payment of 7 makes 13, and
    // 13 - 7 is below 10, so the day is added; a further 5 adds no second one.
    if (total >= recharged && total - yuan < recharged) player.part(daysOf).status.push(waiting);
    countForDay(player);
    countForWeek(player, yuan);
  },
  // Called for the mail it sends; the set it returns is not needed here.
  newDay: (player) => void earned(player),

  answers: {
    DayRechargeAwardLoadReq: (_, player) =>
      new pb.DayRechargeAwardLoadAck({
        status: player.part(daysOf).status,
        todayRecharge: paidToday(player).yuan,
      }),

    DayRechargeAwardGetReq({ day }, player) {
      const { status } = player.part(daysOf);
      const row = findRow('DayRechargeAwards', day);
      // Days count from 1 and the list from 0. A day not yet in the list reads as undefined and is
      // refused too.
      if (!row || status[day - 1] !== waiting) throw new Refusal(1, '未达到领取条件');
      const goodsChanges = player.give(...row.reward!.map(([id, count]): Stack => [id, count]));
      status[day - 1] = claimed;
      return new pb.DayRechargeAwardGetAck({ goodsChanges });
    },

    EverydayRechargeLoadReq: (_, player) =>
      new pb.EverydayRechargeLoadAck({ rewardIds: [...claimedToday(player)] }),

    EverydayRechargeAwardReq({ id }, player) {
      const row = findRow('everydaySuccessivePays', id);
      if (!row || !meets(player, row.time) || paidToday(player).yuan < row.rechargCount!)
        throw new Refusal(1, '未达到充值条件');
      if (claimedToday(player).has(id)) throw new Refusal(1, '奖励已领取');
      const goodsChanges = player.give(...row.reward!);
      claimedToday(player).add(id);
      // Without this the step would still look forgotten tomorrow and be mailed a second time.
      earned(player).delete(id);
      return new pb.EverydayRechargeAwardAck({ id, goodsChanges });
    },
  },
};
