/*
 * Plays the events of a young server through a test client and checks answers, refusals and pushed
 * messages. Before each test a new visit fills world, client and player, which the helpers read
 * only when called. Requests go through ask, while progress is often written straight into the
 * player's state to spare playing for it. Time moves only where a test calls nextDay, so goals
 * bound to a day can be tried before and after their end.
 */
import { beforeEach, expect, it } from 'vitest';
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import type { World } from '../../main';
import { idsOf } from '../../tables/build';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { serverCount } from '../core/serverList';
import { refinesOf } from '../items/positions';
import { levelProp, type Player } from '../player';
import type { TestClient } from '../testClient';
import { beginVisit } from '../testVisit';
import { count } from './deeds';
import { checkChallenge, finishChapter } from './growingRoad';

const dayMs = 86_400_000;

let world: World;
let client: TestClient;
let player: Player;
const ask = <Answer extends pb.Message>(request: pb.Request<Answer>): Promise<Answer> => client.ask(request);
/**
 * A whole day is added to the present time, so one call crosses exactly one midnight.
 */
const nextDay = (): void => world.control.setTime(player.clock.nowMs + dayMs);

/** On a server that has opened today. */
beforeEach(async () => {
  const visit = await beginVisit({ serverId: serverCount });
  ({ world, client, player } = visit);
  // Vitest runs a function returned from beforeEach as the cleanup after the test.
  return visit.end;
});

it('leads along the road: tasks, their pay, the boss, and the next chapter', async () => {
  // The ids from 100 to 199 are taken as the tasks of the first chapter.
  const tasks = idsOf('growingRoads').filter((id) => Math.floor(id / 100) === 1);
  const claim = (id: number) => ask(new pb.GrowingRoadAwardReq({ id }));
  const load = () => ask(new pb.LoadGrowingRoadReq());
  await expect(claim(tasks[0]!)).rejects.toThrow('未达到领取条件');
  expect(() => checkChallenge(player)).toThrow('完成所有任务后可以挑战');

  const [, , { 1: scene }] = findRow('growingRoads', 102)!.condition!;
  // Kills in a neighbouring scene must not count, so the task still shows progress 0 after 50 of
  // them.
  for (let kill = 0; kill < 50; kill++) player.server.monsterKilled(player, 0, scene! + 1);
  expect((await load()).roads[1]).toMatchObject({ progress: 0, awardStatus: 0 });
  for (let kill = 0; kill < 50; kill++) player.server.monsterKilled(player, 0, scene!);
  await client.pushed(pb.GrowingRoadNtf);
  // The other tasks of the chapter are fulfilled by writing level, counts and refine levels
  // directly. None of this sends a request, but claiming measures the state afresh.
  player.props.set(levelProp, 40);
  count(player, 'personalBosses', 3);
  count(player, 'smelted', 20);
  Object.assign(player.part(refinesOf), { 1: 10 });
  for (const id of tasks) await claim(id);
  await expect(claim(tasks[0]!)).rejects.toThrow('未达到领取条件');
  // Status 2 is claimable: the tasks are all claimed, but the boss still stands.
  expect((await load()).chapters).toEqual([expect.objectContaining({ id: 1, awardStatus: 2 })]);

  checkChallenge(player);
  expect(finishChapter(player).length).toBeGreaterThan(0);
  // Finishing raises the chapter count to 1, so chapter 1 turns to claimed, which is 1, and
  // chapter 2 appears with 0, its tasks still to do.
  expect((await load()).chapters.map(({ awardStatus }) => awardStatus)).toEqual([1, 0]);
});

it('pays the goals of a day on that day only, and ranks who has done enough', async () => {
  const claim = (id: number) => ask(new pb.SevenTargetRewardReq({ id }));
  const rank = () => ask(new pb.RankLoadByUserOffsetReq({ type: 37, subType: 1, startCount: [40, 10] }));
  await expect(claim(101)).rejects.toThrow('未达到领取条件');
  const before = await rank();
  expect([before.data.length, before.topThree.length, before.myRank]).toEqual([5, 3, undefined]);
  // One position refined to 60 is enough both to enter the ranking and to claim goal 101.
  Object.assign(player.part(refinesOf), { 1: 60 });
  expect((await rank()).myRank).toMatchObject({ id: player.userId });
  await claim(101);
  await expect(claim(101)).rejects.toThrow('奖励已领取');
  expect((await ask(new pb.SevenTargetRewardInfoReq())).ids).toEqual([101]);
  nextDay();
  await expect(claim(102)).rejects.toThrow('活动已结束');
  // The change of day also brings the mail, with two items in it.
  const { title, items } = await client.pushed(pb.MailNtf);
  expect([title, items.length]).toEqual(['精炼争先', 2]);
});

it('sells the packs of the day as often as it says', async () => {
  const buy = (id: number) => ask(new pb.SevenGoalHelpBuyReq({ id }));
  const order = (id: number) => {
    const { rechargeId } = findRow('SevenGoalHelps', id)!;
    return ask(
      new pb.PayBalanceReq({ rechargeId, rechargeType: RechargeType.GOAL_HELP, extends: String(id) }),
    );
  };
  // Five purchases of pack 1 pass; the sixth, in the next line, is refused as sold out. Packs 3
  // and 4 and the unknown 99 get the same refusal from this request.
  for (const id of [1, 1, 1, 1, 1]) await buy(id);
  for (const id of [1, 3, 4, 99]) await expect(buy(id)).rejects.toThrow('该商品已售罄');
  player.give([6, 100_000]);
  // Pack 3 goes through a payment order instead, with its id handed over as text in extends. It
  // sells once: the second order below is refused.
  await order(3);
  const { goodsChanges, info } = await client.pushed(pb.SevenGoalHelpNtf);
  expect([info, goodsChanges!.items.length]).toMatchObject([{ id: 3, num: 1 }, 1]);
  for (const id of [3, 6]) await expect(order(id)).rejects.toThrow('该商品已下架');
});

it('pays for functions once they open, and opens one chest after another', async () => {
  const claim = (id: number) => ask(new pb.GetOpenForecastRewardReq({ id }));
  const open = (id: number) => ask(new pb.GetOpenForecastBoxReq({ id }));
  await expect(claim(1)).rejects.toThrow('未达到领取条件');
  player.props.set(levelProp, 14);
  expect((await claim(1)).openForecast).toMatchObject({ id: 1, status: 1 });
  for (const id of [1, 3, 99]) await expect(claim(id)).rejects.toThrow('未达到领取条件');
  // Chest 2 is refused while chest 1 is still closed. Opening 1 moves openBox on to 2, and then 2
  // fails for another reason, a lack of means.
  await expect(open(2)).rejects.toThrow('宝箱已开启');
  expect((await open(1)).openBox).toBe(2);
  await expect(open(2)).rejects.toThrow('不足');
});

it('pays the targets of a chain in their order, from its day on', async () => {
  const claim = (id: number) => ask(new pb.SevenTargetGetRewardReq({ id }));
  player.props.set(levelProp, 20);
  for (const id of [101, 102]) await claim(id);
  for (const id of [103, 201, 999]) await expect(claim(id)).rejects.toThrow();
  Object.assign(player.part(refinesOf), { 1: 10 });
  // The refine levels are there already, yet 201 stays shut until the next day has come.
  await expect(claim(201)).rejects.toThrow('未完成条件，无法领取');
  nextDay();
  await claim(201);
  // Six more days after the one above lead to the eighth day, when the targets are over.
  for (let day = 2; day <= 7; day++) nextDay();
  await expect(claim(103)).rejects.toThrow('活动已结束');
});

it('rewards levels once, with more for those who come first', async () => {
  const race = 1;
  const { activityItems } = await ask(new pb.LoadServiceActivityReq({ activityId: race }));
  const [{ id }] = activityItems as [pb.ServiceActivityItem];
  const { condition, additionalAwardView } = findRow('newServiceActivities', id)!;
  const claimLevel = () => ask(new pb.ServiceActivityAwardReq({ id, activityId: race }));
  await expect(claimLevel()).rejects.toThrow('条件');
  // Levels are gained through experience here, in portions, until the level that the first
  // condition needs is reached.
  while (player.level < condition![0]![1]!) player.give([item.experience, 1_000_000]);
  const goods = (await claimLevel()).goodsChanges!.changes.map(({ index }) => index);
  // Nobody has claimed before this player in the new world, so the additional award must be among
  // the goods.
  expect(goods).toContain(additionalAwardView![0]![0]);
  await expect(claimLevel()).rejects.toThrow('条件');
});
