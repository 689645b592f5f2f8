/*
 * Lets the player stake currency on a wheel during the first seven days of his server, taking the
 * rows of the table in order, each once a day at most. A spin needs the day's recharge to reach
 * the row's grade; it takes the stake, pays it back times the drawn rate and adds the result to a
 * log that also has made-up entries.
 */
import { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import { findRow } from '../../tables/lookup';
import { daySeconds } from '../clock';
import { randomName } from '../core/names';
import { serverDay } from '../core/serverList';
import { WinLog } from '../core/winLog';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { paidToday } from './paid';

/** The wheel belongs to the first days of a server. */
const lastDay = 7;
/**
 * Rates are parts of this: a stake of 200 at a rate of 15,000 pays floor(200 * 15,000 / 10,000) =
 * 300.
 */
const whole = 10_000;
const spinsOf = () => ({ count: 0 });
const spinsToday = (player: Player) => player.part(spinsOf, player.clock.dayStartSeconds);

const leftSeconds = (player: Player): number => {
  // On server day 7 this is the end of today; from day 8 on it is no later than the start of
  // today, and the result is 0.
  const end = player.clock.dayStartSeconds + (lastDay + 1 - serverDay(player)) * daySeconds;
  return Math.max(0, end - player.clock.nowSeconds);
};

const multiples = () => findRow('turntableInvestments', 1)!.turntables!;

const log = new WinLog<MessageInit<pb.TurntableInvestLog>>(
  (clock) => ({ nickname: randomName(clock, clock.between(0, 1)), rate: clock.pick(multiples())[0] }),
  (rewardLogs) => new pb.TurntableInvstmentNtf({ rewardLogs }),
);

export const investmentWheel: Feature = {
  answers: {
    TurntableInvstmentLoadReq: (_, player) =>
      new pb.TurntableInvstmentLoadAck({
        totalRecharge: paidToday(player).yuan,
        rewardLogs: log.of(player),
        leftSeconds: leftSeconds(player),
        pickupIndex: spinsToday(player).count,
      }),

    TurntableInvstmentPickupReq({ id }, player) {
      const row = findRow('turntableInvestments', id);
      if (leftSeconds(player) === 0) throw new Refusal(1, '活动已结束');
      // After two spins only id 3 passes; past the last row nothing is found, which gives the same
      // refusal.
      if (!row || id !== spinsToday(player).count + 1) throw new Refusal(1, '今日投资已完成');
      if (paidToday(player).yuan < row.grade!) throw new Refusal(1, '未达到充值条件');
      const [currency, amount] = row.cost!;
      // entries keeps the position of each field, which goes to the client as hitIndex.
      const [hitIndex, [rate]] = player.clock.draw(
        [...row.turntables!.entries()],
        ([, [, chance]]) => chance,
      );
      // One after the other: the player is to see all that he wins, not what is left of it after the stake.
      player.take([currency, amount]);
      const goodsChanges = player.give([currency, Math.floor((amount * rate) / whole)]);
      spinsToday(player).count++;
      log.add(player, { nickname: player.nickName, rate });
      return new pb.TurntableInvstmentPickupAck({ goodsChanges, hitIndex });
    },
  },
};
