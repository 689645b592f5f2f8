/*
 * Rewards the start on a server in two ways: a gift for each day on which the player came, and
 * gifts for the levels reached in a race with the others there. Visits and claims are kept per
 * player, while the order of arrival at each step is shared by all players of a server id.
 * Entering, levelling up and the change of day feed these records, and the requests read them to
 * decide what may be claimed. After the race's last day claims are refused, and what was reached
 * but not claimed goes out through sendForgotten.
 */
import { pb } from '#pb';
import { AwardStatus, awardStatusOf } from '../../../src/shell/constants/awardStatus';
import { idsOf } from '../../tables/build';
import { findRow } from '../../tables/lookup';
import { serverDay } from '../core/serverList';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { sendForgotten } from '../social/mail';

const levelRace = 1;

/** Days on which the player was there, by their starts. */
const visitsOf = (): Set<number> => new Set();
/**
 * Two sets, since a day and a step of the race may have the same number.
 */
const claimsOf = () => ({ days: new Set<number>(), levels: new Set<number>() });

/**
 * Counts visits, not calendar days: who came on the first and the fourth day may claim days 1 and
 * 2.
 */
const signStatus = (player: Player): Map<number, number> => {
  const { days } = player.part(claimsOf);
  return new Map(
    idsOf('Sign7DayRewards').map((day) => [
      day,
      awardStatusOf(day <= player.part(visitsOf).size, days.has(day)),
    ]),
  );
};

/**
 * The start of the day is the key, so entering again on the same day adds no visit.
 */
function noteVisit(player: Player): void {
  player.part(visitsOf).add(player.clock.dayStartSeconds);
  player.push(new pb.Sign7DayRewardNtf({ signStatus: signStatus(player) }));
}

/** Who has reached each step of the race, in that order. */
const arrivals = () => new Map<number, number[]>();

/**
 * Hands out the stored list itself, creating it when needed, so a push by the caller is kept.
 */
function arrivalsAt({ server, serverId }: Player, step: number): number[] {
  const steps = server.part(arrivals, serverId);
  const userIds = steps.get(step) ?? [];
  steps.set(step, userIds);
  return userIds;
}

/** The last day of the server on which its race runs. */
function lastRaceDay(): number {
  // stayTime is in hours: opening on day 1 for 168 hours makes day 7 the last one.
  const { openDay, stayTime } = findRow('newServiceActivitiesTimes', levelRace)!;
  return openDay! - 1 + stayTime! / 24;
}

const levelOf = (step: number): number => findRow('newServiceActivities', step)!.condition![0]![1]!;

/** Those who were there first get more. */
function rewardsAt(player: Player, step: number): Stack[] {
  const { awardView, additionalAwardNum, additionalAwardView } = findRow('newServiceActivities', step)!;
  // The place counts from 0 and is -1 for somebody not listed, who must not pass for early. With
  // 10 extra awards, places 0 to 9 get them.
  const place = arrivalsAt(player, step).indexOf(player.userId);
  const isEarly = place >= 0 && place < additionalAwardNum!;
  return [...awardView!, ...(isEarly ? additionalAwardView! : [])];
}

/** The race ended at midnight; who has forgotten to claim what he reached gets it all the same. */
function payForgotten(player: Player): void {
  const { levels } = player.part(claimsOf);
  // The steps are picked before they are marked as claimed; the other way round the filter would
  // find none.
  const steps = idsOf('newServiceActivities').filter((id) => player.level >= levelOf(id) && !levels.has(id));
  for (const step of steps) levels.add(step);
  sendForgotten(
    player,
    '冲级豪礼',
    steps.flatMap((step) => rewardsAt(player, step)),
  );
}

function noteArrivals(player: Player): void {
  for (const step of idsOf('newServiceActivities')) {
    const userIds = arrivalsAt(player, step);
    // Listed once per step, at the first notice. A jump over several steps enters the player at
    // each of them, and later calls leave his place as it is.
    if (player.level >= levelOf(step) && !userIds.includes(player.userId)) userIds.push(player.userId);
  }
}

export const firstDays: Feature = {
  answers: {
    Sign7DayReq({ day }, player) {
      // A day without a row has no status and is refused here too.
      if (signStatus(player).get(day) !== AwardStatus.claimable) throw new Refusal(1, '还不能领取');
      const goodsChanges = player.give(...findRow('Sign7DayRewards', day)!.item!);
      player.part(claimsOf).days.add(day);
      return new pb.Sign7DayAck({ goodsChanges });
    },

    LoadServiceActivityReq({ activityId }, player) {
      if (activityId !== levelRace) return new pb.LoadServiceActivityAck();
      const { levels } = player.part(claimsOf);
      const activityItems = idsOf('newServiceActivities').map((id) => ({
        id,
        awardStatus: awardStatusOf(player.level >= levelOf(id), levels.has(id)),
        progress: Math.min(
          arrivalsAt(player, id).length,
          findRow('newServiceActivities', id)!.additionalAwardNum!,
        ),
      }));
      return new pb.LoadServiceActivityAck({ activityItems });
    },

    ServiceActivityAwardReq({ id, activityId }, player) {
      const row = activityId === levelRace ? findRow('newServiceActivities', id) : undefined;
      const { levels } = player.part(claimsOf);
      if (serverDay(player) > lastRaceDay()) throw new Refusal(1, '活动已结束');
      // The missing row is tested first because levelOf relies on the row being there.
      if (!row || levels.has(id) || player.level < levelOf(id)) throw new Refusal(1, '未达到领取条件');
      const goodsChanges = player.give(...rewardsAt(player, id));
      levels.add(id);
      return new pb.ServiceActivityAwardAck({ goodsChanges });
    },
  },

  entered(player) {
    noteArrivals(player);
    noteVisit(player);
  },
  newDay(player) {
    // A player without a session has not visited, but still gets what he forgot in the race.
    if (player.session) noteVisit(player);
    // Equality, not "later than", limits the payment to the first day after the race.
    if (serverDay(player) === lastRaceDay() + 1) payForgotten(player);
  },
  levelUp(player) {
    noteArrivals(player);
    player.push(new pb.ServiceActivityNtf({ activityId: [levelRace] }));
  },

  master(player) {
    // These numbers are no real starts of days, so they can't coincide with a true visit: together
    // with today's they make four.
    for (const earlierDay of [1, 2, 3]) player.part(visitsOf).add(earlierDay);
  },
};
