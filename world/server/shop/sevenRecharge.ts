import { pb } from '#pb';
import { idsOf } from '../../tables/build';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import { meets } from '../events/meets';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { sendMail } from '../social/mail';
import { paidToday } from './paid';

const giftOf = () => ({
  /** Row of a gift that is earned and not taken, or 0, and the start of its day. */
  waiting: 0,
  earnedOn: 0,
  /** Start of the day of the last one taken. */
  takenOn: 0,
});

const giftOfToday = (player: Player): Row<'SevenDayFirstPays'> | undefined =>
  idsOf('SevenDayFirstPays')
    .map((id) => findRow('SevenDayFirstPays', id)!)
    .find(({ openCondition }) => meets(player, openCondition));

const goodsOf = (id: number) => findRow('SevenDayFirstPays', id)?.reward ?? [];
const isTaken = (player: Player): boolean => player.part(giftOf).takenOn === player.clock.dayStartSeconds;

/** What was forgotten on an earlier day comes by mail. */
function keepUp(player: Player): void {
  const gift = player.part(giftOf);
  if (!gift.waiting || gift.earnedOn === player.clock.dayStartSeconds) return;
  sendMail(player, '七日首充', '您此前的首充礼包尚未领取，现为您补发。', goodsOf(gift.waiting));
  gift.waiting = 0;
}

/** Each of the first days has a gift for who recharges enough on it. */
export const sevenRecharge: Feature = {
  answers: {
    SevenDayFirstPayLoadReq(_, player) {
      keepUp(player);
      return new pb.SevenDayFirstPayLoadAck({
        rechargeNum: paidToday(player).yuan,
        hasGot: isTaken(player),
        canTake: player.part(giftOf).waiting > 0,
      });
    },

    SevenDayFirstPayTakeReq(_, player) {
      keepUp(player);
      const gift = player.part(giftOf);
      if (!gift.waiting) throw new Refusal(1, isTaken(player) ? '奖励已领取' : '未满足领取条件');
      const goodsChanges = player.give(...goodsOf(gift.waiting));
      Object.assign(gift, { waiting: 0, takenOn: player.clock.dayStartSeconds });
      return new pb.SevenDayFirstPayTakeAck({ goodsChanges });
    },
  },

  paid(player) {
    keepUp(player);
    const row = giftOfToday(player);
    const isEarned = row && !isTaken(player) && paidToday(player).yuan >= Number(row.payCondition);
    if (isEarned)
      Object.assign(player.part(giftOf), { waiting: row.id, earnedOn: player.clock.dayStartSeconds });
  },

  newDay: keepUp,
};
