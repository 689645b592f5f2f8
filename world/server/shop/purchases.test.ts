import { afterAll, beforeAll, expect, it } from 'vitest';
import { pb } from '#pb';
import { startWorld, type World } from '../../main';
import { price } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { TestClient } from '../testClient';
import { purchaseKind } from './purchases';

let world: World;
beforeAll(async () => {
  world = await startWorld({ quiet: true });
});
afterAll(() => world.close());

const wallet = 6;
const shelf = { rechargeId: 1, rechargeType: purchaseKind.ingots };

it('sells for the price of the row, counts it, and doubles the first purchase', async () => {
  const client = await TestClient.enter(world.port, 'buyer');
  const player = world.control.online.find(({ nickName }) => nickName === 'buyer')!;
  player.props.set(wallet, 1300);
  expect((await client.ask(new pb.PayBalanceReq(shelf))).balance).toBe(700n);
  expect((await client.ask(new pb.PayBalanceReq(shelf))).balance).toBe(100n);
  const [first, second] = client.pushes.filter((it) => it instanceof pb.RechargFulfilledNtf);
  expect(first!.goods!.changes).toMatchObject([{ index: item.ingot, count: 126n }]);
  expect(second!.goods!.changes).toMatchObject([{ index: item.ingot, count: 66n }]);
  const { user } = await client.ask(new pb.LoadUserInfoReq());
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
  expect(client.pushes.some((it) => it instanceof pb.RechargFulfilledNtf)).toBe(false);
  client.close();
});
