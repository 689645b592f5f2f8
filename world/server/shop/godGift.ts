/*
 * Brings players of level 30 and above a gift that is on sale for three hours. bring runs on
 * entering, on returning and on a new day; it starts a gift when one is due and shows the live one
 * through tell. The state holds a counter and times but not the gift itself, which giftOf derives
 * from the counter. sale offers just that gift, and only while it is live.
 */
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { price } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { hourSeconds } from '../clock';
import type { Feature } from '../feature';
import type { Player, Stack } from '../player';
import type { Offer } from './purchases';

const lastsSeconds = 3 * hourSeconds;
const fromLevel = 30;
const centsOfYuan = 100;

/** One after another, a gift a day. */
const gifts: readonly { rechargeId: number; goods: Stack[] }[] = [
  {
    rechargeId: price(18),
    goods: [
      [item.ingot, 360],
      [item.starStone, 40],
      [item.partnerFood, 60],
      [item.summonToken, 2],
    ],
  },
  {
    rechargeId: price(38),
    goods: [
      [item.ingot, 880],
      [item.ringCore, 6],
      [item.skillPage, 60],
    ],
  },
  {
    rechargeId: price(68),
    goods: [
      [item.ingot, 1680],
      [item.legendIron, 20],
    ],
  },
];

const stateOf = () => ({
  /** How many there have been. */
  count: 0,
  arrivedOn: 0,
  endsAt: 0,
  isBought: false,
});

/**
 * count 1 gives index (1 + 3 - 1) % 3 = 0, count 3 gives 2, and count 4 starts over at 0.
 */
const giftOf = (player: Player) => gifts[(player.part(stateOf).count + gifts.length - 1) % gifts.length]!;
const isLive = (player: Player): boolean => {
  const { endsAt, isBought } = player.part(stateOf);
  return !isBought && player.clock.nowSeconds < endsAt;
};

function tell(player: Player, isFirst: boolean): void {
  const { rechargeId, goods } = giftOf(player);
  player.push(
    new pb.GiveGiftNtf({
      endTime: player.part(stateOf).endsAt,
      isFirst,
      originRecharge: centsOfYuan * findRow('rechargeCz', rechargeId)!.money!,
      rechargeId,
      items: goods.map(([index, count]) => ({ index, count })),
    }),
  );
}

/** Comes to who plays, once a day; who comes back finds the one that he had. */
function bring(player: Player): void {
  const state = player.part(stateOf);
  const { nowSeconds, dayStartSeconds } = player.clock;
  // A gift that is still running past midnight holds back the next one; once it is over or bought,
  // a later call can bring that day's.
  const isNew = state.arrivedOn !== dayStartSeconds && !isLive(player) && player.level >= fromLevel;
  if (isNew)
    Object.assign(state, {
      count: state.count + 1,
      arrivedOn: dayStartSeconds,
      endsAt: nowSeconds + lastsSeconds,
      isBought: false,
    });
  if (isLive(player)) tell(player, isNew);
}

const sale: Offer = {
  takesWallet: true,
  pushesGoods: true,
  find(player, { rechargeId }) {
    const gift = giftOf(player);
    return isLive(player) && gift.rechargeId === rechargeId ? gift : undefined;
  },
  sold(player, { rechargeId }, rewardGoods) {
    // A late payment for an earlier gift has another price row and must not mark the current gift
    // as bought.
    if (giftOf(player).rechargeId === rechargeId) player.part(stateOf).isBought = true;
    player.push(new pb.GiveGiftRewardNtf({ rewardGoods }));
    // The client forgets its gift with that, even if an earlier one was paid late.
    if (isLive(player)) tell(player, false);
  },
};

export const godGift: Feature = {
  offers: { [RechargeType.GOD_GIFT]: sale },
  entered: bring,
  returned: bring,
  newDay: (player) => {
    // Without a session the gift would use up its three hours unseen.
    if (player.session) bring(player);
  },
};
