/*
 * Pays for three things: single acts named by a mark, sharing the game, and bringing other
 * players. Each has its own part of the player, and a reward is given before the part records it,
 * so a failing `give` leaves the claim open. Sharing takes two requests, one that notes the share
 * and one that fetches the reward, with a rest period between rewards. Invitations are reported by
 * the newcomer but kept with the player who brought him.
 */
import { pb } from '#pb';
import { GiftMark } from '../../../src/events/platformGifts/GiftMark';
import { gameConf } from '../../tables/content/settings/gameConf';
import { findRow } from '../../tables/lookup';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { stacksIn } from '../stacks';

/**
 * The goods stand as text, which `stacksIn` turns into stacks. A mark that isn't listed here finds
 * no gift, and `OnceMarkReq` refuses it.
 */
const gifts: Readonly<Record<number, string>> = {
  [GiftMark.MICRO_APP]: gameConf.microAppGift,
  [GiftMark.BIND_PHONE]: gameConf.bindingGift,
  [GiftMark.REAL_NAME]: gameConf.realNameGift,
  [GiftMark.SHARE]: gameConf.shareRewardGift,
  [GiftMark.DESKTOP]: gameConf.wxMiniAddRewardGift,
};

const marksOf = () => new Set<number>();
/**
 * One part serves both sides: `invited` and `claimed` belong to the one who brings others,
 * `hasInviter` to the one who was brought.
 */
const invitationsOf = () => ({ invited: new Set<number>(), claimed: new Set<number>(), hasInviter: false });
const lastPickupOf = () => ({ time: 0 });
const sharesOf = () => ({ times: 0, isRewarded: false });
const sharesToday = (player: Player) => player.part(sharesOf, player.clock.dayStartSeconds);

/**
 * With a rest of 600 seconds, a pickup at 1000 blocks shares up to 1599; at 1600 they count again.
 */
const isResting = (player: Player): boolean =>
  player.clock.nowSeconds < player.part(lastPickupOf).time + gameConf.wxShareDayCD;

export const platformGifts: Feature = {
  answers: {
    /** Whether it is true what the platform rewards, only the platform could tell; here the client's word counts. */
    OnceMarkReq({ markType }, player) {
      const gift = gifts[markType];
      const marks = player.part(marksOf);
      if (!gift || marks.has(markType)) throw new Refusal(1, '奖励已领取');
      const goodsChange = player.give(...stacksIn(gift));
      marks.add(markType);
      return new pb.OnceMarkAck({ markType, goodsChange });
    },

    UserWxShareLoadReq({ isShare }, player) {
      const shares = sharesToday(player);
      // A share counts only if no reward waits to be fetched, the rest is over and the day's
      // number isn't used up. Otherwise nothing changes and the client still gets the present
      // state.
      if (isShare && !shares.isRewarded && !isResting(player) && shares.times < gameConf.wxShareDayTimes) {
        shares.times++;
        shares.isRewarded = true;
      }
      return new pb.UserWxShareLoadAck({
        dayTimes: shares.times,
        lastPickupTimeUnix: player.part(lastPickupOf).time,
        isPickup: shares.isRewarded,
      });
    },

    UserWxSharePickupRewardReq(_, player) {
      const shares = sharesToday(player);
      if (!shares.isRewarded) throw new Refusal(1, '请先分享游戏');
      const goodsChanges = player.give(...stacksIn(gameConf.wxShareRewardGift));
      // Until this is cleared no further share counts. The rest runs from the pickup, not from the
      // share.
      shares.isRewarded = false;
      player.part(lastPickupOf).time = player.clock.nowSeconds;
      return new pb.UserWxSharePickupRewardAck({ goodsChanges });
    },

    /** A player tells who has brought him: one who was there before him, and never another. */
    UserInvitationRpt({ inviteUserId }, player) {
      const own = player.part(invitationsOf);
      const inviter = player.server.players.get(inviteUserId);
      // The inviter's id must be the lower one, so nobody can name himself and two players can't
      // name each other. A report that fails is dropped without a refusal.
      if (!inviter || inviteUserId >= player.userId || own.hasInviter) return;
      own.hasInviter = true;
      inviter.part(invitationsOf).invited.add(player.userId);
    },

    UserInvitationLoadReq(_, player) {
      const { invited, claimed } = player.part(invitationsOf);
      return new pb.UserInvitationLoadAck({ invitationCount: invited.size, pickupRewardIds: [...claimed] });
    },

    UserInvitationPickupRewardReq({ id }, player) {
      const row = findRow('userInvitations', id);
      const { invited, claimed } = player.part(invitationsOf);
      // Invitations aren't used up: three invited players satisfy a row that asks for 3 and still
      // count for one that asks for 5.
      if (!row || claimed.has(id) || invited.size < row.count!) throw new Refusal(1, '未达到领取条件');
      const goodsChanges = player.give(...row.rewards!);
      claimed.add(id);
      return new pb.UserInvitationPickupRewardAck({ goodsChanges });
    },
  },

  login(player) {
    const marks = player.part(marksOf);
    const isTaken = (markType: number): number => Number(marks.has(markType));
    return {
      microAppReward: isTaken(GiftMark.MICRO_APP),
      phoneBdReward: isTaken(GiftMark.BIND_PHONE),
      shimingReward: isTaken(GiftMark.REAL_NAME),
      shareReward: isTaken(GiftMark.SHARE),
      wxMiniAddReward: isTaken(GiftMark.DESKTOP),
    };
  },

  master(player) {
    // Four different ids, because the set counts a repeated one once; running this again adds
    // nothing.
    for (const userId of [-1, -2, -3, -4]) player.part(invitationsOf).invited.add(userId);
  },
};
