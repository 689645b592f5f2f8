/*
 * Tests passes, treasures, boxes and other gifts that are bought or claimed once, on a server that
 * has just opened. The visit starts on the first day with level 60 and a large balance, so that
 * neither level nor money stands in the way. Moving the clock by days then shows what is renewed
 * and what stays claimed. Payments go through one helper, which spends the balance.
 */
import { beforeEach, expect, it } from 'vitest';
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import type { World } from '../../main';
import { passPrices, price } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { towersOf } from '../modes/tower/towers';
import { levelProp, type Player } from '../player';
import { TestClient } from '../testClient';
import { beginVisit } from '../testVisit';
import { count, tell } from './deeds';

const dayMs = 86_400_000;
/** Ten in the morning there, on a Tuesday that has passed: the newest server opens on the earliest day. */
const morning = Date.UTC(2020, 0, 7, 2);
const newestServer = 65;

let world: World;
let client: TestClient;
let player: Player;
const ask = <Answer extends pb.Message>(request: pb.Request<Answer>): Promise<Answer> => client.ask(request);

beforeEach(async () => {
  const visit = await beginVisit({ atMs: morning, serverId: newestServer });
  ({ world, client, player } = visit);
  player.props.set(levelProp, 60);
  player.give([item.balance, 100_000]);
  return visit.end;
});

/**
 * The text carries what the payment belongs to, such as the activity id of a moonlight box.
 */
const pay = (rechargeType: number, rechargeId: number, text = '') =>
  ask(new pb.PayBalanceReq({ rechargeType, rechargeId, extends: text }));

it('pays levels and tasks of the pass once, and with a tier all that was open', async () => {
  const load = () => ask(new pb.ActivityTokenLoaderReq());
  const claim = (lvl: number) => ask(new pb.ActivityTokenLvlRewardReq({ lvl }));
  const { round, taskStat } = await load();
  // Task ids contain the round: in round 2 the third task is 203.
  const task = (index: number) => 100 * round + index;
  await claim(1);
  await expect(claim(1)).rejects.toThrow('奖励已领取');
  await expect(claim(2)).rejects.toThrow('战令等级不足');

  expect(taskStat.get(task(3))).toBe(0);
  count(player, 'personalBosses', 2);
  await client.pushed(pb.ActivityTokenRedDotNtf);
  const done = await ask(new pb.ActivityTokenTaskDonedReq({ id: task(3) }));
  // The claimed task shows -1, where 0 stood before it was done.
  expect([done.exp, done.taskStat.get(task(3))]).toEqual([150, -1]);
  await expect(ask(new pb.ActivityTokenTaskDonedReq({ id: task(3) }))).rejects.toThrow('任务未完成');

  // Forgets the earlier pushes, so that the red dot awaited below can't be the one from task 3.
  client.pushes.length = 0;
  // The floor is set directly in the state of the towers; tell then announces it without counting
  // a deed.
  player.part(towersOf).ladder = 50;
  tell(player, 'ladderFloor');
  expect((await client.pushed(pb.ActivityTokenRedDotNtf)).redType.get(3)).toBe(1);

  const { ACTIVITY_TOKEN: battlePass } = RechargeType;
  // The upgrade can't be bought before the base tier.
  await expect(pay(battlePass, passPrices.upgrade.id)).rejects.toThrow('已下架');
  await pay(battlePass, passPrices.threeLevels.id);
  // Three bought levels lead from 1 to 4 and leave the experience untouched.
  expect(await load()).toMatchObject({ lvl: 4, advanced: 0, exp: 150 });
  const ingots = player.owned(item.ingot);
  await pay(battlePass, passPrices.base.id);
  expect(player.owned(item.ingot)).toBe(ingots + 680);
  const { lvl, advanced, lvlRewardStat } = await load();
  // The base tier adds one more level, from 4 to 5, and all five levels show the same status,
  // level 1 included, which was claimed before.
  expect([lvl, advanced, [...lvlRewardStat.values()]]).toEqual([5, 1, [2, 2, 2, 2, 2]]);
  await expect(pay(battlePass, passPrices.base.id)).rejects.toThrow('已下架');

  world.control.setTime(morning + dayMs);
  // The same task is open again on the next day, while the pass itself lasts until a new round has
  // begun 28 days on.
  expect((await load()).taskStat.get(task(3))).toBe(0);
  world.control.setTime(morning + 28 * dayMs);
  expect(await load()).toMatchObject({ lvl: 1, advanced: 0 });
});

it('draws one treasure a day for nothing, and begins anew after the claim', async () => {
  const draw = async () => (await ask(new pb.FiveLotterReq())).data!;
  const drawAgain = async () => (await ask(new pb.FiveLotterRefreshReq())).data!;
  // A paid draw is refused as long as the free one is unused.
  await expect(drawAgain()).rejects.toThrow('今日可免费抽取');
  expect((await draw()).rewards.slice(1)).toEqual([-1, -1, -1, -1]);
  await expect(draw()).rejects.toThrow('免费次数已用完');
  const ingots = player.owned(item.ingot);
  const { removeRewards, rewards } = await drawAgain();
  // Both positions are gone from the pool and differ, but the day keeps the second.
  expect([removeRewards.length, new Set(removeRewards).size, rewards[0]]).toEqual([2, 2, removeRewards[1]]);
  expect(player.owned(item.ingot)).toBe(ingots - 100);

  world.control.setTime(morning + dayMs);
  await draw();
  const { data, goods } = await ask(new pb.FiveLotterRewardReq());
  // Three draws on two days bring two goods, since the replaced one is not paid.
  expect([data!.isReward, goods!.changes.length]).toEqual([true, 2]);
  await expect(ask(new pb.FiveLotterRewardReq())).rejects.toThrow();
  // After the claim no payment opens the chests again on that day.
  await expect(drawAgain()).rejects.toThrow('今日奖励已领取');

  world.control.setTime(morning + 2 * dayMs);
  const { data: fresh } = await ask(new pb.FiveLotterLoadReq());
  expect(fresh).toMatchObject({
    today: 3,
    isReward: false,
    removeRewards: [],
    rewards: [-2, -2, -1, -1, -1],
  });
  // Five days after the first is day 6, past the last day of the event.
  world.control.setTime(morning + 5 * dayMs);
  await expect(draw()).rejects.toThrow();
});

// The index counts days from the purchase: box 0 opens on the day itself, box 1 a day later.
// Trying box 1 early is refused in the same words as opening box 0 twice.
it('opens a moonlight box once a day, from the day on which it was bought', async () => {
  const open = (index: number) => ask(new pb.AiActivityRedeemReq({ activityId: 601, type: 6, index }));
  await expect(open(0)).rejects.toThrow();
  await pay(RechargeType.MOONLIGHT_BOX, price(30), '601');
  await expect(pay(RechargeType.MOONLIGHT_BOX, price(30), '601')).rejects.toThrow('已下架');
  await expect(open(1)).rejects.toThrow('今日奖励已领取');
  await open(0);
  await expect(open(0)).rejects.toThrow('今日奖励已领取');
  world.control.setTime(morning + dayMs);
  await open(1);
});

// Each request is built by a function, so that the second attempt sends a message of its own.
it.each<{ gift: string; request(): pb.Request<pb.Message>; again: string }>([
  { gift: 'a pack', request: () => new pb.ServerOpenGiftPackBuyReq({ id: 1 }), again: '该礼包已购买' },
  { gift: 'a gift of the platform', request: () => new pb.OnceMarkReq({ markType: 3 }), again: '奖励已领取' },
])('gives $gift once', async ({ request, again }) => {
  await ask(request());
  await expect(ask(request())).rejects.toThrow(again);
});

it('rewards shares only after each other, and friends only when they have come', async () => {
  const share = () => ask(new pb.UserWxShareLoadReq({ isShare: true }));
  const pickUp = () => ask(new pb.UserWxSharePickupRewardReq());
  await expect(pickUp()).rejects.toThrow('请先分享游戏');
  expect(await share()).toMatchObject({ dayTimes: 1, isPickup: true });
  await pickUp();
  // A second share right after the first is not counted: dayTimes stays 1 and there is nothing to
  // pick up until an hour has passed.
  expect(await share()).toMatchObject({ dayTimes: 1, isPickup: false });
  world.control.setTime(morning + 3_600_000);
  expect(await share()).toMatchObject({ dayTimes: 2, isPickup: true });
  await expect(ask(new pb.UserInvitationPickupRewardReq({ id: 1 }))).rejects.toThrow('未达到领取条件');

  const friend = await TestClient.enter(world.port, 'friend', newestServer);
  const guests = async (host: TestClient) => (await host.ask(new pb.UserInvitationLoadReq())).invitationCount;
  // The friend has entered last and so stands at the end of the list.
  const { userId } = world.control.online.at(-1)!;
  friend.report(new pb.UserInvitationRpt({ inviteUserId: player.userId }));
  // The player names the friend in return, which must not count, as he was there before.
  client.report(new pb.UserInvitationRpt({ inviteUserId: userId }));
  // Reports bring no answer to wait for. Asking the friend first gives his report time to arrive
  // before the player's guests are read, and the last question does the same for the player's
  // report.
  expect([await guests(friend), await guests(client), await guests(friend)]).toEqual([0, 1, 0]);
  friend.close();
});
