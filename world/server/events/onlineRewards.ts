/*
 * Counts the seconds a player has been online today and pays awards for them. Finished visits are
 * summed in earlierSeconds, while the running one is measured from since, which entered sets and
 * left clears. Claims are checked against the sum of both, and claimed keeps an award from being
 * paid twice in a day.
 */
import { pb } from '#pb';
import { onlineDays } from '../../tables/content/events/daily';
import { findRow } from '../../tables/lookup';
import { serverDay } from '../core/serverList';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';

/** Awards that a player could claim again and again; this server has none of them. */
const noRepeatedAwards = -1;

/** `since` is 0 while the player is away. */
const visitOf = () => ({ since: 0 });
const todayOf = () => ({ earlierSeconds: 0, claimed: [] as number[] });

const today = (player: Player) => player.part(todayOf, player.clock.dayStartSeconds);

function secondsOfVisit(player: Player): number {
  const { since } = player.part(visitOf);
  const { nowSeconds, dayStartSeconds } = player.clock;
  // A visit that began at 23:50 counts 600 seconds at 00:10, not 1200: what lies before midnight
  // belongs to yesterday.
  return since > 0 ? nowSeconds - Math.max(since, dayStartSeconds) : 0;
}

const onlineSeconds = (player: Player): number => today(player).earlierSeconds + secondsOfVisit(player);

const countersOf = (player: Player) => ({
  awardFinishId: today(player).claimed,
  countTaskOne: onlineSeconds(player),
  countTaskThree: noRepeatedAwards,
});

export const onlineRewards: Feature = {
  answers: {
    OnlineAwardEnterReq: (_, player) => new pb.OnlineAwardEnterAck(countersOf(player)),

    OnlineAwardGetReq({ id }, player) {
      const row = findRow('onlineTimeAwards', id);
      const { claimed } = today(player);
      // An unknown id is refused here too, as its signId is undefined. Once serverDay passes
      // onlineDays, the awards of the last day stay on offer.
      if (row?.signId !== Math.min(serverDay(player), onlineDays)) throw new Refusal(1, '今天没有这份奖励');
      if (claimed.includes(id)) throw new Refusal(1, '奖励已领取');
      if (onlineSeconds(player) < 60 * row.args!) throw new Refusal(1, '在线时间不足');
      const goods = player.give(...row.award!);
      // Noted before the answer is built, so that countersOf already lists this id.
      claimed.push(id);
      return new pb.OnlineAwardGetAck({ ...countersOf(player), goods });
    },
  },

  entered(player) {
    // A second call during the same visit keeps the first start, so no time is lost.
    player.part(visitOf).since ||= player.clock.nowSeconds;
  },
  left(player) {
    // Must come before since is cleared, or the visit would add 0 seconds.
    today(player).earlierSeconds += secondsOfVisit(player);
    player.part(visitOf).since = 0;
  },
  newDay: (player) => player.push(new pb.OnlineAwardRefreshNtf(countersOf(player))),

  master(player) {
    today(player).earlierSeconds = 20 * 60;
  },
};
