/*
 * Checks the offers that are bought for money or come with it: one-time goods, cards, a fund,
 * member gifts and the limits of the wallet. Each test plays one rich player on a server of its
 * own, and sends requests straight to it without a network. Days pass by setting the server's
 * clock forward, so the order of the steps within a test matters.
 */
import { beforeEach, expect, it } from 'vitest';
import type { pb } from '#pb';
import { Privilege } from '../../../src/shell/constants/Privilege';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { cheapGift, firstRecharges, price } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { GameServer } from '../gameServer';
import { levelProp, type Player } from '../player';
import { cardPrivilege } from './monthCards';
import { requestsOf } from './testRequests';

const {
  MONTH_CARD: monthCard,
  FUND: fund,
  CHEAP_GIFT: oneYuanGift,
  FIRST_RECHARGE: firstRecharge,
} = RechargeType;
const [weekCard, monthly, forever, both] = [price(12), price(30), price(128), price(98)];
const daySeconds = 86_400;

let server: GameServer;
let player: Player;
// The function returned here is run by vitest after each test, so no server outlives its test.
beforeEach(() => {
  server = new GameServer({ debug: true });
  player = server.accounts.enter('buyer', 1);
  player.props.set(levelProp, 50);
  player.props.set(item.balance, 100_000);
  return () => server.close();
});
/**
 * Takes a function instead of the player, because the player is only assigned before each test.
 */
const { ask, buy } = requestsOf(() => player);
const card = (kind: number) =>
  ask<pb.ActivityMonthCardStateNtf>('ActivityMonthCardReq').badgeDataMap.get(kind)!;
const claimCard = (badgeId: number) => ask('ActivityMonthCardClaimRewardReq', { badgeId });

it.each([
  { what: 'the one-yuan gift', type: oneYuanGift, ids: [cheapGift, cheapGift] },
  {
    what: 'any of the first recharges',
    type: firstRecharge,
    ids: [firstRecharges[1].id, firstRecharges[0].id],
  },
  { what: 'a card for good', type: monthCard, ids: [forever, forever] },
  { what: 'a fund', type: fund, ids: [price(68), price(68)] },
])('sells $what once, and takes no money after that', ({ type, ids: [first, second] }) => {
  // The second id may differ from the first: with the first recharges, buying one row must take
  // the other off sale too.
  buy(type, first!);
  const cash = player.owned(item.balance);
  expect(() => buy(type, second!)).toThrow('下架');
  expect(player.owned(item.balance)).toBe(cash);
});

it('gives the reward of a card once a day, until the card ends; who renews it keeps the rest', () => {
  buy(monthCard, weekCard);
  buy(monthCard, weekCard);
  // Two week cards of 7 days each add up to 14.
  expect(card(3)).toMatchObject({ activated: true, claimed: false, validDays: 14 });
  claimCard(3);
  expect(() => claimCard(3)).toThrow('已领取');
  server.clock.setTime(server.clock.nowMs + daySeconds * 1000);
  claimCard(3);
  // One of the 14 days is over already, so another 14 lead past the end of the card.
  server.clock.setTime(server.clock.nowMs + 14 * daySeconds * 1000);
  expect(() => claimCard(3)).toThrow('尚未激活');
  expect(cardPrivilege(player, Privilege.arenaFights)).toBe(0);
});

it('sells the month card and the one for good together, whose extra gift is free for who has both', () => {
  buy(monthCard, both);
  expect([card(5), card(6), card(4)].map(({ activated }) => activated)).toEqual([true, true, true]);
  claimCard(4);
  server.clock.setTime(server.clock.nowMs + daySeconds * 1000);
  expect(() => claimCard(4)).toThrow('已领取');
  buy(monthCard, monthly);
  // The pair brought 30 days, one has passed, and the month card adds 30: 30 - 1 + 30 = 59.
  expect(card(5).validDays).toBe(59);
});

it('pays a fund out step by step', () => {
  expect(() => ask('GetFundAwardsReq', { fundId: 1 })).toThrow('没有购买');
  buy(fund, price(68));
  ask('GetFundAwardsReq', { fundId: 1 });
  expect(() => ask('GetFundAwardsReq', { fundId: 1 })).toThrow('已领取');
  expect(() => ask('GetFundAwardsReq', { fundId: 8 })).toThrow('条件不足');
});

it('has a gift for every member level up to his own, and one each day', () => {
  // The first price row costs 6 yuan, which gives 60 points and member level 1. That is why the
  // gifts of levels 0 and 1 are open and that of level 2 is not.
  buy(RechargeType.INGOTS, 1);
  for (const vipLevel of [0, 1]) ask('VipGiftRedeemReq', { vipLevel });
  expect(() => ask('VipGiftRedeemReq', { vipLevel: 1 })).toThrow('已领取');
  expect(() => ask('VipGiftRedeemReq', { vipLevel: 2 })).toThrow('等级不足');
  ask('VipDailyGiftRedeemReq');
  expect(() => ask('VipDailyGiftRedeemReq')).toThrow('已领取');
  server.clock.setTime(server.clock.nowMs + daySeconds * 1000);
  ask('VipDailyGiftRedeemReq');
});

it('lets the wallet pay no more than its limits', () => {
  // So much money that the purchases below run into the limit and not into an empty wallet.
  player.props.set(item.balance, 10_000_000);
  expect(() => {
    for (let i = 0; i < 10; i++) buy(RechargeType.INGOTS, 6);
  }).toThrow('额度');
});
