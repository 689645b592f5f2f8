/*
 * Gives one reward for each day on which the player signs in. Both requests go through `sign` and
 * share one count, so either of them uses up the day.
 */
import { pb } from '#pb';
import { idsOf } from '../../tables/build';
import { findRow } from '../../tables/lookup';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';

const signInsOf = () => ({ count: 0, lastSeconds: 0 });

/** After the normal days the second cycle repeats; it begins with its second row. */
function rewardOf(day: number): Stack {
  // With 7 normal and 30 extra rows, day 8 takes extra row 1 % 30 + 1 = 2, day 36 takes row 30,
  // and day 37 takes row 1.
  const [days, extraDays] = [idsOf('SignAwards').length, idsOf('ExtraSignAwards').length];
  const row =
    day <= days ? findRow('SignAwards', day) : findRow('ExtraSignAwards', ((day - days) % extraDays) + 1);
  return row!.reward as unknown as Stack;
}

function sign(player: Player): pb.Goods {
  const signIns = player.part(signInsOf);
  // Zero, the value before any sign-in, lies before the day's start and so lets the first one
  // pass.
  if (signIns.lastSeconds >= player.clock.dayStartSeconds) throw new Refusal(1, '今日已签到');
  const goods = player.give(rewardOf(signIns.count + 1));
  signIns.count++;
  signIns.lastSeconds = player.clock.nowSeconds;
  return goods;
}

export const signIn: Feature = {
  answers: {
    SignReq: (_, player) => new pb.SignAck({ goodsChanges: sign(player) }),
    ExtraSignReq: (_, player) => new pb.ExtraSignAck({ goodsChanges: sign(player) }),
  },
  login(player) {
    const { count, lastSeconds } = player.part(signInsOf);
    return { signCnt: count, signTime: lastSeconds };
  },
  master: (player) => void (player.part(signInsOf).count = 11),
};
