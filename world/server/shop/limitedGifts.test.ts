/*
 * Runs the shop's limited offers against a whole GameServer, by way of its requests. Each test
 * gets a new server with a set clock and a rich player of level 50; pass moves the time on, buy
 * pays for an order, and ask sends a request and returns the answer. A refusal shows as a thrown
 * error, matched by a part of its text. Where a payment has to come late, the test orders with
 * RechargeApplyPayReq and settles it afterwards with platformPaid.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { price } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { progressIn } from '../events/activities';
import { GameServer } from '../gameServer';
import { levelProp, type Player } from '../player';
import { platformPaid } from './purchases';
import { requestsOf } from './testRequests';

const hourMs = 3_600_000;
const dayMs = 24 * hourMs;
/** Opens with the world. */
const newServer = 65;

let server: GameServer;
let player: Player;
beforeEach(() => {
  server = new GameServer({ debug: true });
  // Two hours past midnight UTC, fixed so that the times passed below cross the same day borders
  // in every run.
  server.clock.setTime(Date.UTC(2026, 0, 5, 2));
  player = server.accounts.enter('buyer', newServer);
  player.props.set(levelProp, 50);
  player.props.set(item.balance, 10_000_000);
  player.props.set(item.ingot, 100_000);
  // Vitest runs the returned function after each test.
  return () => server.close();
});
/**
 * A getter, since player is replaced before each test.
 */
const { ask, buy, pass } = requestsOf(() => player);

const mailTitles = () => ask<pb.MailLoadAck>('MailLoadReq').mails.map(({ title }) => title);

describe('the gift for the recharge of a day', () => {
  const load = () => ask<pb.SevenDayFirstPayLoadAck>('SevenDayFirstPayLoadReq');
  const take = () => ask('SevenDayFirstPayTakeReq');

  it('is there once, for who has paid enough that day', () => {
    expect(take).toThrow('未满足');
    buy(RechargeType.INGOTS, 1);
    expect(load()).toMatchObject({ rechargeNum: 6, canTake: true, hasGot: false });
    take();
    buy(RechargeType.INGOTS, 1);
    expect(take).toThrow('已领取');
    pass(dayMs);
    // Sum and claim both belong to the day, so a new day clears them.
    expect(load()).toMatchObject({ rechargeNum: 0, canTake: false, hasGot: false });
  });

  it('comes by mail when it was forgotten', () => {
    buy(RechargeType.INGOTS, 1);
    pass(dayMs);
    // The one recharge had earned two rewards, and each has its own mail.
    expect(mailTitles()).toEqual(['每日累充', '七日首充']);
    expect(take).toThrow('未满足');
  });
});

describe('recharging on seven days', () => {
  const tier = (id = 1) =>
    ask<pb.RechargeContinueDataAck>('RechargeContinueDataReq').userContinueRecharge.find(
      (each) => each.id === id,
    )!;
  const states = () => [...tier().awardStatusList.values()];
  const takeDay = (dayId: number) => ask('RechargeContinueGetStepAwardReq', { id: 1, dayId });

  it('counts each day, lets missed ones be bought, and ends with the great reward', () => {
    buy(RechargeType.INGOTS, 2);
    pass(2 * dayMs);
    // Day 1 is paid, day 2 was missed, and day 3 is today and still unpaid.
    expect(states()).toEqual([2, 0, 0, 0, 0, 0, 0]);
    // The text names tier 1 and day 2; after the order today's day 3 stands at 2 as well.
    buy(RechargeType.CONTINUOUS, price(30), '1,2');
    expect(states()).toEqual([2, 2, 2, 0, 0, 0, 0]);
    takeDay(1);
    expect(() => takeDay(1)).toThrow('未达到');
    // The loop begins on day 3, so each round first passes into the day that it counts. The great
    // reward stays shut until the seventh day is paid.
    for (let day = 4; day <= 7; day++) {
      expect(() => ask('RechargeContinueGetAwardReq', { id: 1 })).toThrow('未达到');
      pass(dayMs);
      buy(RechargeType.INGOTS, 2);
    }
    ask('RechargeContinueGetAwardReq', { id: 1 });
    expect(() => ask('RechargeContinueGetAwardReq', { id: 1 })).toThrow('未达到');
    pass(dayMs);
    // A new round has begun. Only day 1 of the old one was taken by hand, and a mail has come for
    // it.
    expect(states()).toEqual([0, 0, 0, 0, 0, 0, 0]);
    expect(mailTitles()).toContain('七日连充');
  });

  // Tried on day 3, so that 1 and 2 are the missed days: 3 is today, 4 is still to come, 0 is no
  // day, 9 is no tier, and the others are malformed.
  it.each(['1,3', '1,4', '1,0', '9,1', '1', '1,1;', ''])('sells no day "%s"', (text) => {
    pass(2 * dayMs);
    const cash = player.owned(item.balance);
    expect(() => buy(RechargeType.CONTINUOUS, price(30), text)).toThrow('下架');
    // Here the day is a missed one and only the price is wrong.
    expect(() => buy(RechargeType.CONTINUOUS, price(6), '1,1')).toThrow('下架');
    expect(player.owned(item.balance)).toBe(cash);
  });
});

it('sells packs of a theme once each while its days last, and gives the bonus once', () => {
  const buyPack = (id: number) => ask('TimeDiscountBuyReq', { id });
  const takeBonus = (id: number) => ask('TimeDiscountRewardReq', { id });
  buyPack(101);
  expect(() => buyPack(101)).toThrow('已购买');
  // 107 is a bonus and no pack, and 201 belongs to a theme that isn't running.
  expect(() => buyPack(107)).toThrow('下架');
  expect(() => buyPack(201)).toThrow('已结束');
  buyPack(102);
  // Two packs are not enough for this bonus; the third opens it.
  expect(() => takeBonus(107)).toThrow('未达到');
  buyPack(103);
  takeBonus(107);
  expect(() => takeBonus(107)).toThrow('已领取');
  for (const id of [104, 105, 106]) buyPack(id);
  pass(3 * dayMs);
  expect(() => takeBonus(108)).toThrow('已结束');
  // Bonus 108 was not taken in time and comes by mail; 107 was taken and brings none.
  expect(mailTitles()).toEqual(['限时特惠']);
});

it('sells packs for the partner in their order, at their own price, to who may buy them', () => {
  const { PARTNER_GIFT: partnerGift } = RechargeType;
  expect(() => buy(partnerGift, price(6), 1002)).toThrow('下架');
  ask('BuyPartnerGiftReq', { id: 1001 });
  expect(() => ask('BuyPartnerGiftReq', { id: 1001 })).toThrow('下架');
  // 1002 is sold for money only, so the request that sells 1001 refuses it even when its turn has
  // come.
  expect(() => ask('BuyPartnerGiftReq', { id: 1002 })).toThrow('下架');
  expect(() => buy(partnerGift, price(1), 1002)).toThrow('下架');
  buy(partnerGift, price(6), 1002);
  expect(() => buy(partnerGift, price(6), 1002)).toThrow('下架');
  expect(ask<pb.PartnerGiftLoadAck>('PartnerGiftLoadReq').ids).toEqual([1001, 1002]);
  ask('BuyPartnerGiftReq', { id: 4001 });
  // The order of the packs is not the only condition: 4002 is refused although 4001 was bought.
  expect(() => buy(partnerGift, price(98), 4002)).toThrow('下架');
});

describe('packs for who has come further', () => {
  const { STRENGTH_GIFT: strengthGift } = RechargeType;
  const offered = () =>
    ask<pb.LoadStrengthenGiftsAck>('LoadStrengthenGiftsReq').strengthenGifts.map(({ id }) => id);
  beforeEach(() => {
    // The level was written straight into props, so the levelUp hooks have to be run by hand.
    for (const { levelUp } of server.features) levelUp?.(player);
  });

  it('are sold once, within their hour', () => {
    expect(offered()).toEqual([1, 2, 3, 4]);
    buy(strengthGift, price(6));
    expect(() => buy(strengthGift, price(6))).toThrow('下架');
    pass(hourMs);
    expect(offered()).toEqual([]);
    expect(() => buy(strengthGift, price(12))).toThrow('下架');
  });

  it('are delivered to who has ordered in time and paid late', () => {
    const order = { rechargeType: strengthGift, rechargeId: price(12), extends: '', payNum: 12 };
    const { payData } = ask<pb.RechargeApplyPayAck>('RechargeApplyPayReq', order);
    const before = player.owned(item.refineStone);
    // The hour limits the order and not the payment.
    pass(hourMs);
    platformPaid(server, JSON.parse(payData).orderno);
    expect(player.owned(item.refineStone)).toBe(before + 80);
  });
});

it('brings a gift a day, of which the wallet pays what it can', () => {
  const { GOD_GIFT: godGift } = RechargeType;
  const enter = () => {
    for (const { entered } of server.features) entered?.(player);
  };
  // At 100 to the yuan this is 5 yuan, which leaves 18 - 5 = 13 for the platform to collect.
  player.props.set(item.balance, 500);
  expect(() => buy(godGift, price(18))).toThrow('下架');
  enter();
  const order = { rechargeType: godGift, rechargeId: price(18), extends: '', payNum: 18 };
  const { payData } = ask<pb.RechargeApplyPayAck>('RechargeApplyPayReq', order);
  const { orderno, money } = JSON.parse(payData);
  expect(money).toBe(13);
  platformPaid(server, orderno);
  expect(player.owned(item.balance)).toBe(0);
  enter();
  // Entering again on the same day brings no second gift.
  expect(() => ask('RechargeApplyPayReq', order)).toThrow('下架');
  pass(dayMs);
  enter();
  // Exactly the life of a gift: it is live only before endsAt, so at that very second it is over.
  pass(3 * hourMs);
  expect(() => ask('RechargeApplyPayReq', { ...order, rechargeId: price(38), payNum: 38 })).toThrow('下架');
});

it('leaves the gift of the day where it is when that of yesterday is paid late', () => {
  const enter = () => {
    for (const { entered } of server.features) entered?.(player);
  };
  player.props.delete(item.balance);
  enter();
  const order = { rechargeType: RechargeType.GOD_GIFT, rechargeId: price(18), extends: '', payNum: 18 };
  const { payData } = ask<pb.RechargeApplyPayAck>('RechargeApplyPayReq', order);
  pass(dayMs);
  enter();
  // Watched only from here on, so that the message of the new gift's arrival isn't counted.
  const push = vi.spyOn(player, 'push');
  platformPaid(server, JSON.parse(payData).orderno);
  const gifts = push.mock.calls.map(([message]) => message).filter((it) => it instanceof pb.GiveGiftNtf);
  expect(gifts).toMatchObject([{ rechargeId: price(38), isFirst: false }]);
});

it('draws the price of a super gift once, and sells it once at that price', () => {
  const request = { activityId: 501, type: 0, index: 1 };
  const redeem = () => ask('AiActivityRedeemReq', { ...request, type: 5 });
  expect(redeem).toThrow('下架');
  // Pins the draw, so that the price of 1155 below is the same in every run.
  server.clock.setChance(() => 0);
  player.props.set(levelProp, 14);
  expect(() => ask('AiActivityJoinReq', request)).toThrow('15级');
  player.props.set(levelProp, 50);
  ask('AiActivityJoinReq', request);
  expect(() => ask('AiActivityJoinReq', request)).toThrow('试过');
  const before = player.owned(item.ingot);
  redeem();
  expect(before - player.owned(item.ingot)).toBe(1155);
  expect(redeem).toThrow('下架');
});

it('sells the steps of a surprise for money one after another, within the hour', () => {
  const { SURPRISE_GIFT: surpriseGift } = RechargeType;
  const id = 207;
  expect(() => buy(surpriseGift, price(6), id)).toThrow('下架');
  ask('AiActivityTimeActiveReq', { activityId: id });
  // The step for 18 opens only after the one for 6.
  expect(() => buy(surpriseGift, price(18), id)).toThrow('下架');
  buy(surpriseGift, price(6), id);
  expect(() => buy(surpriseGift, price(6), id)).toThrow('下架');
  buy(surpriseGift, price(18), id);
  // One entry for each step that was sold.
  expect(progressIn(player, id).props.size).toBe(2);
  pass(hourMs);
  expect(() => buy(surpriseGift, price(38), id)).toThrow('下架');
  expect(() => buy(surpriseGift, price(6), 'x')).toThrow('下架');
});
