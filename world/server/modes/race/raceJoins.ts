/*
 * Keeps count of the races that a player may still join and sells him further ones. Nothing ticks
 * here: whatever asks for the count goes through joins, which first adds the ones that have come
 * back since. The number of purchases is kept by day and sets the next price.
 */
import { pb } from '#pb';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { item } from '../../../tables/itemIds';
import { findRow } from '../../../tables/lookup';
import { hourSeconds } from '../../clock';
import type { Handlers } from '../../handlers';
import { Refusal } from '../../handlers';
import type { Player } from '../../player';

const most = gameConf.tortoiseParticipateTimes;
const recoverySeconds = 4 * hourSeconds;

/** Races that a player may still join. While some are missing, the next one comes back at a set time. */
const joinsOf = () => ({ left: most, nextAt: 0 });
const boughtOf = () => ({ count: 0 });

function joins(player: Player): ReturnType<typeof joinsOf> {
  const own = player.part(joinsOf);
  // Steps on from the due time and not from now, so none is lost in a long absence. With 1 of 3
  // left and the next due at 12:00, asking at 17:00 finds 3.
  while (own.nextAt && own.nextAt <= player.clock.nowSeconds) {
    own.left++;
    own.nextAt = own.left < most ? own.nextAt + recoverySeconds : 0;
  }
  return own;
}

export const canJoin = (player: Player): boolean => joins(player).left > 0;

export function spendJoin(player: Player): void {
  const own = joins(player);
  if (own.left <= 0) throw new Refusal(1, '剩余进入次数不足');
  own.left--;
  // A due time that is already set stays; spending another join must not put it off.
  if (own.left < most) own.nextAt ||= player.clock.nowSeconds + recoverySeconds;
}

/** The price of the next one that is bought today. */
function priceFor(player: Player): number {
  const { count } = player.part(boughtOf, player.clock.dayStartSeconds);
  // Rows are numbered by purchase, from 1. Past the last row nothing more is sold that day.
  const row = findRow('tortoiseBuyPrices', count + 1);
  if (!row) throw new Refusal(1, '今日购买次数已用完');
  return Number(row.miNum);
}

export const joinAnswers: Handlers = {
  TortoiseSyncParticipateTimesReq(_, player) {
    const { left, nextAt } = joins(player);
    return new pb.TortoiseSyncParticipateTimesAck({ times: left, nextTimestamp: nextAt });
  },

  TortoiseBuyGameTimesInfoReq: (_, player) => new pb.TortoiseBuyGameTimesInfoAck({ price: priceFor(player) }),

  TortoiseBuyGameTimesReq(_, player) {
    const own = joins(player);
    if (own.left >= most) throw new Refusal(1, '进入次数已满');
    const goodsChanges = player.take([item.ingot, priceFor(player)]);
    // Counted after the payment, as the count decides the price that is taken.
    player.part(boughtOf, player.clock.dayStartSeconds).count++;
    own.left++;
    // A full count has nothing to wait for; a due time left standing would add a join too many.
    if (own.left >= most) own.nextAt = 0;
    return new pb.TortoiseBuyGameTimesAck({ statusCode: 1, goodsChanges });
  },
};
