/*
 * Tests the offers that depend on days, weeks or earlier purchases: packs with limits, the mystery
 * shop and trader, ring gifts, refunds and rewards for the sum of a day. Each test starts on the
 * same Monday morning on a new server with a rich player, so results such as remaining seconds are
 * exact. Time moves only through pass, and some tests also fix the chance to make a draw
 * predictable.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { price } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { activitiesOf } from '../events/activities';
import { GameServer } from '../gameServer';
import { levelProp, type Player } from '../player';
import { requestsOf } from './testRequests';

const hourMs = 3_600_000;
const dayMs = 24 * hourMs;
/** Opens with the world. */
const newServer = 65;

let server: GameServer;
let player: Player;
beforeEach(() => {
  server = new GameServer({ debug: true });
  server.clock.setTime(Date.UTC(2026, 0, 5, 2)); // Monday, ten in the morning there
  player = server.accounts.enter('buyer', newServer);
  player.props.set(levelProp, 50);
  player.props.set(item.balance, 10_000_000);
  player.props.set(item.ingot, 100_000);
  player.props.set(item.gold, 1_000_000);
  return () => server.close();
});
const { ask, buy, pass } = requestsOf(() => player);
/**
 * Turns an amount in yuan into its price row: 6 is row 1, 30 is row 2 and 68 is row 3.
 */
const recharge = (yuan: 6 | 30 | 68) => buy(RechargeType.INGOTS, { 6: 1, 30: 2, 68: 3 }[yuan]);

describe('the rare shop', () => {
  const [cheapBox, costlyBox, firstDaily, allBoxes, allDaily] = [4, 1, 11, 21, 22];
  const buyPack = (id: number) =>
    buy(RechargeType.RARE_SHOP, findRow('infrequentShops', id)!.rechargeId!, id);
  const left = (id: number) => ask<pb.InfrequentShopLoadAck>('InfrequentShopLoadReq').remainingTimes.get(id);

  it('sells all of a kind together, everything that is in it, to who has bought none of it', () => {
    const before = player.owned(item.starStone);
    buyPack(allDaily);
    expect(player.owned(item.starStone) - before).toBe(2 * (2 + 3 + 4));
    // The bundle uses up the single packs too, so neither can be bought again that day.
    expect([left(firstDaily), left(allDaily)]).toEqual([0, 0]);
    expect(() => buyPack(firstDaily)).toThrow('下架');
    pass(dayMs);
    buyPack(firstDaily);
    // One single pack bought is enough to take the bundle off sale.
    expect(() => buyPack(allDaily)).toThrow('下架');
  });

  it('gives one box a week for nothing, and no other packs', () => {
    expect(() => ask('InfrequentShopBuyReq', { id: firstDaily })).toThrow('免费');
    // Fixes every draw close to the upper end, so the contents of the box are known.
    server.clock.setChance(() => 0.9999);
    const { goodsChanges } = ask<pb.InfrequentShopBuyAck>('InfrequentShopBuyReq', { id: costlyBox });
    expect(goodsChanges!.changes).toMatchObject([
      { index: item.starStone, count: 30n },
      { index: item.washStone, count: 30n },
    ]);
    expect(() => ask('InfrequentShopBuyReq', { id: costlyBox })).toThrow('免费');
    // The free box counts as a purchase: the bundle of all boxes is gone, until the new week below
    // brings it back.
    expect([left(costlyBox), left(allBoxes)]).toEqual([4, 0]);
    for (let box = 0; box < 5; box++) buyPack(cheapBox);
    expect(() => buyPack(cheapBox)).toThrow('下架');
    pass(7 * dayMs);
    expect([left(cheapBox), left(allBoxes)]).toEqual([5, 1]);
  });
});

it('puts other goods on the mysterious shelf every six hours, and for a price ten times a day', () => {
  const load = () => ask<pb.MysteryShopLoadAck>('MysteryShopLoadReq');
  // Place 2 is the third on the shelf, as places count from 0; the statuses below show the 1
  // there.
  ask('MysteryShopBuyReq', { id: 2 });
  expect(() => ask('MysteryShopBuyReq', { id: 2 })).toThrow('售罄');
  expect(load().items.map(({ status }) => status)).toEqual([0, 0, 1, 0, 0, 0]);
  expect(load().rewardLogs[0]).toMatchObject({ nickname: player.nickName });
  for (let refresh = 0; refresh < 10; refresh++) ask('MysteryShopRefreshReq');
  expect(() => ask('MysteryShopRefreshReq')).toThrow('已用完');
  // The same place can be bought again, because a refresh puts unsold goods on all six.
  ask('MysteryShopBuyReq', { id: 2 });
  // It is ten o'clock, and the period from six to twelve has two hours left.
  expect(load().leftSeconds).toBe(2 * 3600);
  pass(2 * hourMs);
  // At noon the shelf is new, but the ten refreshes remain counted, since they belong to the day
  // and not to the period.
  expect(load()).toMatchObject({ hasRefreshCount: 10, leftSeconds: 6 * 3600 });
  expect(load().items.every(({ status }) => status === 0)).toBe(true);
});

it('sells what the trader brings once each week', () => {
  const trader = 701;
  const sell = (rechargeId = price(6), activity = trader) =>
    buy(RechargeType.MYSTERY_TRADER, rechargeId, activity);
  sell();
  // Called without arguments, so it orders the same pack as before. The price in the next line
  // belongs to none of the packs.
  expect(sell).toThrow('下架');
  expect(() => sell(price(128))).toThrow('下架');
  pass(7 * dayMs);
  sell();
});

it('sells the gifts of a ring one after another, to who meets their conditions', () => {
  const gift = (id: number) => buy(RechargeType.RING_GIFT, findRow('SpecialRingGifts', id)!.rechargeId!, id);
  // Gift 12 comes too early here, before the gifts ahead of it are bought.
  expect(() => gift(12)).toThrow('下架');
  gift(10);
  expect(player.owned(item.ringDust)).toBe(80);
  expect(() => gift(10)).toThrow('下架');
  // Gift 11 follows gift 10, but is refused until the player has recharged 68 yuan.
  expect(() => ask('SpecialRingGiftBuyReq', { id: 11 })).toThrow('条件');
  recharge(68);
  ask('SpecialRingGiftBuyReq', { id: 11 });
  // The gifts before it are bought by now, yet its own condition is still open; the first recharge
  // below meets it.
  expect(() => gift(12)).toThrow('下架');
  buy(RechargeType.FIRST_RECHARGE, 148);
  gift(12);
});

it('returns all that was paid for refunded goods, on three midnights, by mail', () => {
  const [ingots, money] = [1001, 1003];
  const load = () => ask<pb.FreeShoppingLoaderAck>('FreeShoppingLoaderReq').items;
  const mails = () => ask<pb.MailLoadAck>('MailLoadReq').mails.filter(({ title }) => title === '零元购返还');
  load();
  ask('FreeShoppingBuyReq', { id: ingots });
  buy(RechargeType.FREE_SHOPPING, price(30), money);
  expect(() => ask('FreeShoppingBuyReq', { id: ingots })).toThrow('下架');
  expect(() => buy(RechargeType.FREE_SHOPPING, price(30), money)).toThrow('下架');
  const [cash, before] = [player.owned(item.balance), player.owned(item.ingot)];
  pass(dayMs);
  // One mail for each of the two purchases after the first midnight.
  expect(mails()).toHaveLength(2);
  expect(load().find(({ id }) => id === ingots)).toMatchObject({ hasSendMail: false });
  // Skips two midnights in one step. The refunds of both must arrive, which makes 2 goods * 3
  // midnights = 6 mails.
  pass(2 * dayMs);
  expect(mails()).toHaveLength(6);
  ask('MailRedeemAllReq');
  // Both balances were noted after buying, so the differences are the refunds alone: 3000 fen for
  // the 30 yuan, and 300 ingots.
  expect([player.owned(item.balance) - cash, player.owned(item.ingot) - before]).toEqual([3000, 300]);
  expect(load().find(({ id }) => id === ingots)).toMatchObject({ hasSendMail: true });
  pass(dayMs);
  expect(mails()).toHaveLength(6);
  expect(() => buy(RechargeType.FREE_SHOPPING, price(30), 2003)).toThrow('下架');
});

describe('the sum of a day', () => {
  it('counts the day once, and brings the steps of the day and of the week', () => {
    // Returns a function that sends the request later, so that it can be called directly or handed
    // to expect.
    const claim = (name: string, request: object) => () => ask(name, request);
    const [day, step] = [
      claim('DayRechargeAwardGetReq', { day: 1 }),
      { activityId: 101, type: 1, index: 30 },
    ];
    recharge(6);
    expect(day).toThrow('未达到');
    ask('EverydayRechargeAwardReq', { id: 10 });
    expect(claim('EverydayRechargeAwardReq', { id: 10 })).toThrow('已领取');
    expect(claim('EverydayRechargeAwardReq', { id: 11 })).toThrow('未达到');
    expect(claim('AiActivityRedeemReq', step)).toThrow('未达到');
    recharge(30);
    recharge(68);
    // Three payments of 104 yuan in all make a single day with a reward to fetch, not one for each
    // payment.
    expect(ask<pb.DayRechargeAwardLoadAck>('DayRechargeAwardLoadReq').status).toEqual([0]);
    day();
    expect(day).toThrow('未达到');
    ask('AiActivityRedeemReq', step);
    expect(claim('AiActivityRedeemReq', step)).toThrow('未达到');
    pass(dayMs);
    // The sum starts at zero after midnight, so yesterday's payments open nothing.
    expect(claim('EverydayRechargeAwardReq', { id: 10 })).toThrow('未达到');
    recharge(30);
    // The 1 is the first day, already claimed; the 0 is today, for which 30 yuan were enough,
    // unlike the 6 at the start.
    expect(ask<pb.DayRechargeAwardLoadAck>('DayRechargeAwardLoadReq').status).toEqual([1, 0]);
    pass(7 * dayMs);
    // The second step was reached and forgotten.
    expect(ask<pb.MailLoadAck>('MailLoadReq').mails.map(({ title }) => title)).toContain('累计充值');
    recharge(6);
    // A new week has begun, and 6 yuan don't reach the step that was claimed in the first one.
    expect(claim('AiActivityRedeemReq', step)).toThrow('未达到');
  });

  it('unlocks spins of the wheel, each once a day, while the server is new', () => {
    const spin = (id: number) => ask<pb.TurntableInvstmentPickupAck>('TurntableInvstmentPickupReq', { id });
    const before = player.owned(item.ingot);
    // With the chance fixed near its upper end, the wheel stops at index 8, which is worth 200
    // ingots.
    server.clock.setChance(() => 0.9999);
    expect(spin(1)).toMatchObject({ hitIndex: 8 });
    expect(player.owned(item.ingot) - before).toBe(200);
    expect(() => spin(1)).toThrow('已完成');
    // The first spin is free, while the second needs a payment on the day.
    expect(() => spin(2)).toThrow('未达到');
    recharge(6);
    spin(2);
    pass(dayMs);
    spin(1);
    // Seven days after the start in all, when the wheel is closed even for the free spin.
    pass(6 * dayMs);
    expect(ask('TurntableInvstmentLoadReq')).toMatchObject({ leftSeconds: 0 });
    expect(() => spin(1)).toThrow('已结束');
  });
});

it('knows each activity by an id of its own', () => {
  const ids = activitiesOf(player).map(({ id }) => id);
  // The set drops repeated ids, so a duplicate would make the right side shorter and fail the
  // test.
  expect(ids).toEqual([...new Set(ids)]);
});
