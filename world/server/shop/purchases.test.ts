/*
 * Tests purchases through real connections to a running world, from the request to the pushed
 * goods. Most tests share one world without debug mode, and so each enters under a name of its
 * own. The last one starts a debug world, because orders for the platform are refused elsewhere,
 * and follows such an order until a returning player hears of it.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { startWorld, type World } from '../../main';
import { price } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { TestClient } from '../testClient';
import { platformPaid } from './purchases';

let world: World;
beforeAll(async () => {
  world = await startWorld({ quiet: true });
});
afterAll(() => world.close());

const shelf = { rechargeId: 1, rechargeType: RechargeType.INGOTS };

it('sells for the price of the row, counts it, and doubles the first purchase', async () => {
  const client = await TestClient.enter(world.port, 'buyer');
  const player = world.control.online.find(({ nickName }) => nickName === 'buyer')!;
  player.props.set(item.balance, 1300);
  // The wallet counts in fen: the row costs 6 yuan, so 1300 falls by 600 to 700 and then to 100.
  expect((await client.ask(new pb.PayBalanceReq(shelf))).balance).toBe(700n);
  expect((await client.ask(new pb.PayBalanceReq(shelf))).balance).toBe(100n);
  const [first, second] = client.pushes.filter((it) => it instanceof pb.RechargFulfilledNtf);
  // The first purchase brings 60 ingots more than the second, the extra award for a row that was
  // never bought before.
  expect(first!.goods!.changes).toMatchObject([{ index: item.ingot, count: 126n }]);
  expect(second!.goods!.changes).toMatchObject([{ index: item.ingot, count: 66n }]);
  const { user } = await client.ask(new pb.LoadUserInfoReq());
  // Two purchases of 6 yuan make 12, and at 10 points per yuan a score of 120.
  expect(user).toMatchObject({ rechargeAll: 12, dayRecharge: 12, vipScore: 120, vipLevel: 1 });
  expect(user!.countRecharge).toEqual(new Map([[1, 2]]));
  client.close();
});

it.each([
  { refuses: 'an empty wallet', request: new pb.PayBalanceReq(shelf), text: '不足' },
  {
    refuses: 'a price row that belongs to another offer',
    request: new pb.PayBalanceReq({ ...shelf, rechargeId: price(1) }),
    text: '下架',
  },
  {
    refuses: 'a kind that nobody sells',
    request: new pb.PayBalanceReq({ ...shelf, rechargeType: 99 }),
    text: '下架',
  },
  { refuses: 'goods for nothing', request: new pb.RechargeDebugReq(shelf), text: '未开启' },
  { refuses: 'money that it cannot take', request: new pb.RechargeApplyPayReq(shelf), text: '未开启' },
])('refuses $refuses', async ({ refuses, request, text }) => {
  const client = await TestClient.enter(world.port, refuses);
  await expect(client.ask(request as pb.PayBalanceReq)).rejects.toThrow(text);
  // A refusal must come before anything is handed over, so no fulfilment may have been pushed.
  expect(client.pushes.some((it) => it instanceof pb.RechargFulfilledNtf)).toBe(false);
  client.close();
});

it('delivers a platform order once, when it is paid, also to a player who has left', async () => {
  const debugWorld = await startWorld({ quiet: true, debug: true });
  const enter = () => TestClient.enter(debugWorld.port, 'late');
  const isFulfilled = (it: unknown) => it instanceof pb.RechargFulfilledNtf;
  const client = await enter();
  const order = { ...shelf, payNum: 6 };
  await expect(client.ask(new pb.RechargeApplyPayReq({ ...order, payNum: 1 }))).rejects.toThrow('价格');
  // Opens two orders for the same goods and pays just the first, to show that an unpaid order
  // delivers nothing.
  const [paid, cancelled] = [
    await client.ask(new pb.RechargeApplyPayReq(order)),
    await client.ask(new pb.RechargeApplyPayReq(order)),
  ].map(({ payData }) => JSON.parse(payData).orderno as string);
  expect(paid).not.toBe(cancelled);
  client.close();
  const player = debugWorld.control.online.find(({ nickName }) => nickName === 'late')!;
  // The server notices the closed connection a little later. Paying sooner could find the session
  // still there, and the message would not be kept for later.
  await expect.poll(() => player.session).toBeNull();
  const ingots = player.owned(item.ingot);

  const report = () => fetch(`${debugWorld.url}paid?order=${paid}`, { method: 'POST' });
  // The reports run one after the other. The first takes the order off the list, so the second
  // finds none and gets 404.
  expect([(await report()).status, (await report()).status]).toEqual([200, 404]);
  expect(platformPaid(player.server, 'made-up')).toBe(false);
  // The goods arrive while the player is away, and once: 126 for the paid order, nothing for the
  // repeat or the other order.
  expect(player.owned(item.ingot)).toBe(ingots + 126);
  const again = await enter();
  await again.ask(new pb.LoadUserInfoReq());
  // The list of orders is empty because the user record loaded on entering has counted them;
  // naming them again would count them twice on the client.
  await expect
    .poll(() => again.pushes.filter(isFulfilled))
    .toMatchObject([{ rechargeOrder: [], goods: { changes: [{ index: item.ingot, count: 126n }] } }]);
  again.close();
  await debugWorld.close();
});
