/*
 * Keeps a seven-day round of recharges for each player and gives awards by tier: one for each day
 * whose amount reaches the tier's value, and a final one when all seven do. Payments are noted
 * once per day and count for every tier, while made-up days and taken awards belong to a single
 * tier. `keepUp` replaces a round that is over, so the requests call it, directly or through
 * `tierOf`, before they look at the round.
 */
import { pb } from '#pb';
import { AwardStatus, awardStatusOf } from '../../../src/shell/constants/awardStatus';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { idsOf } from '../../tables/build';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { daySeconds } from '../clock';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { sendMail } from '../social/mail';
import type { Offer } from './purchases';

const days = [1, 2, 3, 4, 5, 6, 7] as const;

/** Seven days of one player; the next ones begin when they are over. */
const roundOf = ({ clock }: Player) => ({
  startSeconds: clock.dayStartSeconds,
  /** In yuan, by day. */
  paid: new Map<number, number>(),
  tiers: new Map(idsOf('rechargesContinues').map((id) => [id, newTier()])),
});
/**
 * Each call makes new sets, so tiers and rounds do not share what was taken or made up.
 */
const newTier = () => ({ madeUp: new Set<number>(), takenDays: new Set<number>(), isFinalTaken: false });
type Tier = ReturnType<typeof newTier>;

const rowOf = (tierId: number) => findRow('rechargesContinues', tierId)!;
/**
 * The start day is 1, and two days later it is 3; 8 or more means that the round is over.
 */
const dayOf = (player: Player): number =>
  1 + (player.clock.dayStartSeconds - player.part(roundOf).startSeconds) / daySeconds;

/**
 * The fifth day of tier 2 gives 10 star stones; the ingots depend on the tier alone, 500 for a
 * value of 100.
 */
const stepAward = (tierId: number, day: number): Stack[] => [
  [item.boundIngot, 5 * rowOf(tierId).value!],
  [item.starStone, tierId * day],
];

function tierOf(player: Player, tierId: number): Tier {
  keepUp(player);
  const tier = player.part(roundOf).tiers.get(tierId);
  if (!tier) throw new Refusal(1, '活动已结束');
  return tier;
}

/** What counts of a day: a day that was made up is worth the tier. */
const amountOn = (player: Player, tierId: number, day: number): number => {
  const { paid, tiers } = player.part(roundOf);
  // The larger amount counts, not the sum: with a tier of 100, a made-up day on which 30 were paid
  // counts 100, and one with 150 stays at 150.
  return Math.max(paid.get(day) ?? 0, tiers.get(tierId)!.madeUp.has(day) ? rowOf(tierId).value! : 0);
};
const isReached = (player: Player, tierId: number, day: number): boolean =>
  amountOn(player, tierId, day) >= rowOf(tierId).value!;

const dayState = (player: Player, tierId: number, tier: Tier, day: number): number =>
  awardStatusOf(isReached(player, tierId, day), tier.takenDays.has(day));
const finalState = (player: Player, tierId: number, tier: Tier): number =>
  awardStatusOf(
    days.every((day) => isReached(player, tierId, day)),
    tier.isFinalTaken,
  );

const toRound = (player: Player) => ({
  startTime: player.part(roundOf).startSeconds,
  dayIndex: dayOf(player),
  userContinueRecharge: [...player.part(roundOf).tiers].map(([id, tier]) => ({
    id,
    finalRewardStatus: finalState(player, id, tier),
    awardStatusList: new Map(days.map((day) => [day, dayState(player, id, tier, day)])),
    rechargeList: new Map(days.map((day) => [day, amountOn(player, id, day)])),
    stepAwardConfig: new Map(
      days.map((day) => [
        day,
        new pb.ContinueRechargeStep({
          awards: stepAward(id, day).map(([index, count]) => ({ index, count })),
        }),
      ]),
    ),
  })),
});
const tellRound = (player: Player): void => player.push(new pb.RechargeContinueDataNtf(toRound(player)));

/** "2,5" is the fifth day of the second tier. */
function readMissedDay(player: Player, text: string): { tierId: number; day: number } | undefined {
  // Text of another form leaves both at 0, and day 0 fails the check below.
  const [, tierId = 0, day = 0] = /^(\d+),(\d)$/.exec(text)?.map(Number) ?? [];
  // Today is not missed yet, so on day 3 only days 1 and 2 can be made up.
  const isMissed = player.part(roundOf).tiers.has(tierId) && day >= 1 && day < dayOf(player);
  return isMissed && !isReached(player, tierId, day) ? { tierId, day } : undefined;
}

const missedDays: Offer = {
  find(player, order) {
    keepUp(player);
    const missed = readMissedDay(player, order.extends);
    if (!missed) return undefined;
    const { rechargeId = 0 } = rowOf(missed.tierId);
    return { rechargeId, goods: findRow('rechargeCz', rechargeId)?.award ?? [] };
  },
  sold(player, order) {
    // Meanwhile the event may have ended.
    const missed = readMissedDay(player, order.extends);
    if (missed) tierOf(player, missed.tierId).madeUp.add(missed.day);
    tellRound(player);
  },
};

/** Begins the next round when one is over; what was left of it goes to the player. */
function keepUp(player: Player): void {
  if (dayOf(player) <= days.length) return;
  const { tiers } = player.part(roundOf);
  // Gathered before the reset, which drops the paid amounts and marks that these states are worked
  // out from.
  const left = [...tiers].flatMap(([id, tier]) => [
    ...days
      .filter((day) => dayState(player, id, tier, day) === AwardStatus.claimable)
      .flatMap((day) => stepAward(id, day)),
    ...(finalState(player, id, tier) === AwardStatus.claimable ? rowOf(id).finalAward! : []),
  ]);
  // The new round starts today, not where the old one ended: who comes back after twenty days is
  // on day 1 again.
  Object.assign(player.part(roundOf), roundOf(player));
  if (left.length > 0) sendMail(player, '七日连充', '本轮连充活动已结束，未领取的奖励现为您补发。', left);
}

/** Who recharges on each of seven days gets more with each, and most at the end. */
export const continuousRecharge: Feature = {
  offers: { [RechargeType.CONTINUOUS]: missedDays },

  answers: {
    RechargeContinueDataReq(_, player) {
      keepUp(player);
      return new pb.RechargeContinueDataAck(toRound(player));
    },

    RechargeContinueGetStepAwardReq({ id, dayId }, player) {
      const tier = tierOf(player, id);
      if (dayState(player, id, tier, dayId) !== AwardStatus.claimable) throw new Refusal(1, '未达到领取条件');
      const goodsChanges = player.give(...stepAward(id, dayId));
      // Marked only after the goods are given: were `give` to throw, the day would stay claimable.
      // `dayState` reads this mark at the next claim.
      tier.takenDays.add(dayId);
      return new pb.RechargeContinueGetStepAwardAck({ goodsChanges });
    },

    RechargeContinueGetAwardReq({ id }, player) {
      const tier = tierOf(player, id);
      if (finalState(player, id, tier) !== AwardStatus.claimable) throw new Refusal(1, '未达到领取条件');
      const goodsChanges = player.give(...rowOf(id).finalAward!);
      tier.isFinalTaken = true;
      return new pb.RechargeContinueGetAwardAck({ goodsChanges });
    },
  },

  paid(player, yuan) {
    // Comes first, so that a payment on the eighth day counts for day 1 of the next round and not
    // for the old one.
    keepUp(player);
    const { paid } = player.part(roundOf);
    // Payments of one day add up: 30 and then 70 make 100.
    paid.set(dayOf(player), (paid.get(dayOf(player)) ?? 0) + yuan);
    tellRound(player);
  },

  newDay: keepUp,

  master(player) {
    // Two days of the event are behind him, on one of which he has recharged.
    const round = player.part(roundOf);
    // In a round that began today this makes it day 3, which leaves day 2 without a payment, as a
    // day to be made up.
    round.startSeconds -= 2 * daySeconds;
    round.paid.set(1, 100);
  },
};
