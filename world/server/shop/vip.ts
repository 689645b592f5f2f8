/*
 * Answers requests for the gifts of member levels and adds the properties of the player's level to
 * his power. A level's gift can be taken once for good, the daily one once a day, so the first is
 * noted in a lasting list and the second in a record tied to the start of the day. Both handlers
 * refuse first, then give, then note the gift as taken.
 */
import { pb } from '#pb';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { paidOf } from './paid';
import { vipLevel } from './privileges';

const giftsOf = () => ({ levels: [] as number[] });
const giftOfDayOf = () => ({ taken: false });
const giftOfDay = (player: Player) => player.part(giftOfDayOf, player.clock.dayStartSeconds);

export const vip: Feature = {
  answers: {
    VipLoadReq: (_, player) =>
      new pb.VipLoadAck({
        vipLevel: vipLevel(player),
        vipScore: player.part(paidOf).vipScore,
        dailyRedeemed: giftOfDay(player).taken,
        redeemedLevels: player.part(giftsOf).levels,
      }),

    VipGiftRedeemReq({ vipLevel: level }, player) {
      const { levels } = player.part(giftsOf);
      const row = findRow('vips', level);
      // A level without a row is refused like one that is too high, so `row` exists below.
      if (!row || level > vipLevel(player)) throw new Refusal(1, '会员等级不足');
      if (levels.includes(level)) throw new Refusal(1, '礼包已领取');
      const goods = player.give(...row.lvlAwardItem!);
      levels.push(level);
      return new pb.VipGiftRedeemAck({ goods });
    },

    VipDailyGiftRedeemReq(_, player) {
      const gift = giftOfDay(player);
      if (gift.taken) throw new Refusal(1, '今日礼包已领取');
      const goods = player.give(...findRow('vips', vipLevel(player))!.dailyFreeItem!);
      gift.taken = true;
      return new pb.VipDailyGiftRedeemAck({ goods });
    },
  },

  power: (player) => ({
    [moduleId.vip]: findRow('vips', vipLevel(player))!.properties!,
  }),
};
