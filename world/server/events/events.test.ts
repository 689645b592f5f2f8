/*
 * Plays the daily and recurring events through a real client against a running world, mostly by
 * moving the world's clock and asking again. Each test begins a visit of its own at ten in the
 * morning, so times are given as hours after that. Refusals are matched by a piece of their
 * Chinese text, which tells one reason from another. Deeds are fed in on the server's side through
 * count or monsterKilled, while claims go over the connection.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import type { World } from '../../main';
import { npc } from '../../tables/content/city';
import { experienceAway } from '../../tables/content/levels';
import { type MainTask, mainTasks } from '../../tables/content/tasks';
import { killGold } from '../../tables/curves';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import type { Player } from '../player';
import { makeMaster } from '../presets';
import { TestClient } from '../testClient';
import { beginVisit } from '../testVisit';
import { count } from './deeds';

const hourMs = 3_600_000;
/** Ten in the morning there. */
const morning = Date.UTC(2027, 0, 5, 2);

let world: World;
let client: TestClient;
let player: Player;
/**
 * Reads client at the time of the call, so a test that connects again and reassigns it asks over
 * the new connection.
 */
const ask = <Answer extends pb.Message>(request: pb.Request<Answer>): Promise<Answer> => client.ask(request);

// Vitest runs the function returned here after the test, which ends the visit.
beforeEach(async () => {
  const visit = await beginVisit({ atMs: morning });
  ({ world, client, player } = visit);
  return visit.end;
});

it('pays each daily task and each box once a day, and begins anew at five', async () => {
  const load = () => ask(new pb.DailyTaskLoadReq());
  const pickUp = (id: number) => ask(new pb.DailyTaskPickupReq({ id }));
  // Task 1 can be claimed without any deed, since a login goal counts as met for whoever asks.
  await pickUp(1);
  await expect(pickUp(1)).rejects.toThrow('暂不可领取');
  await expect(pickUp(2)).rejects.toThrow('暂不可领取');
  count(player, 'killsIn', 50);
  // The 5 points come from task 1 alone: task 2 is finished by the kills but not yet claimed, so
  // it adds nothing.
  await client.pushed(pb.DailyTaskNtf, ({ points, finalRewardGetId: [id] }) => points === 5 && id === 2);
  await pickUp(2);
  // Two claimed tasks are too few for the first box; it opens below after tasks 3 and 10 as well.
  await expect(ask(new pb.DailyTaskPickupBoxReq({ id: 1 }))).rejects.toThrow('活跃度不足');
  count(player, 'personalBosses', 3);
  await pickUp(3);
  // The purchase itself fulfils task 10, with no count from the test.
  await ask(new pb.StoreBuyGoodsReq({ id: 1101, count: 1 }));
  await pickUp(10);
  const { boxes } = await ask(new pb.DailyTaskPickupBoxReq({ id: 1 }));
  expect(boxes.map(({ status }) => status)).toEqual([1, 0, 0, 0, 0]);
  await expect(ask(new pb.DailyTaskPickupBoxReq({ id: 1 }))).rejects.toThrow();

  // 18.9 hours after ten is 4:54 the next morning, still the old day; 19.1 hours after is 5:06,
  // already the new one.
  world.control.setTime(morning + 18.9 * hourMs);
  expect((await load()).boxes[0]!.status).toBe(1);
  world.control.setTime(morning + 19.1 * hourMs);
  const { boxes: newBoxes, dailyTaskItems } = await load();
  // The box is locked again, while the login task is claimable at once although nobody has logged
  // in anew.
  expect([newBoxes[0]!.status, dailyTaskItems[0]!.finalRewardStatus]).toEqual([0, 2]);
});

it('offers ten hunts a day, each of which is accepted, done and paid once', async () => {
  // A sweep finishes an accepted hunt without kills; without one the kills must have been made.
  const award = (isSweep: boolean) => ask(new pb.HuntTaskAwardReq({ isSweep }));
  const { userHuntTask, taskInfo } = await ask(new pb.LoadHuntTaskReq());
  expect(userHuntTask).toMatchObject({ status: 3, finishCount: 0 });
  await expect(award(true)).rejects.toThrow('尚未完成');
  await ask(new pb.AcceptHuntTaskReq());
  // An accepted hunt can't be exchanged, not even for payment.
  await expect(ask(new pb.RefreshHuntTaskReq({ isPay: true }))).rejects.toThrow('不可刷新');
  // The first entry of taskInfo is the id of the row that names the monster and the number of
  // kills.
  const { monster, amount } = findRow('monsterOfferRewards', JSON.parse(taskInfo)[0])!;
  for (let kills = 0; kills < amount!; kills++) player.server.monsterKilled(player, monster![0]!, 0);
  expect((await award(false)).userHuntTask).toMatchObject({ status: 3, finishCount: 1 });

  // Three refreshes are free; the fourth is refused unless paid, and then costs 5 ingots.
  for (const isPay of [false, false, false]) await ask(new pb.RefreshHuntTaskReq({ isPay }));
  await expect(ask(new pb.RefreshHuntTaskReq({ isPay: false }))).rejects.toThrow('免费');
  const ingots = player.owned(item.ingot);
  await ask(new pb.RefreshHuntTaskReq({ isPay: true }));
  expect(player.owned(item.ingot)).toBe(ingots - 5);

  // One hunt is done already, so nine more make ten, and the eleventh is refused.
  for (let hunts = 1; hunts < 10; hunts++) {
    await ask(new pb.AcceptHuntTaskReq());
    await award(true);
  }
  await expect(ask(new pb.AcceptHuntTaskReq())).rejects.toThrow();
  // 15 hours after ten is one in the morning: hunts begin anew before five o'clock, unlike the
  // daily tasks.
  world.control.setTime(morning + 15 * hourMs);
  // He rises before he looks at it, and finds it where he hunts by now.
  player.server.monsterKilled(player, 0, 0);
  // Taken before the experience is given, so it is the region of the old level. Hunt ids go by
  // hundreds: from region 1 the fresh id has to be above 199, hence of a higher region.
  const region = Math.ceil(player.level / 10);
  player.give([item.experience, 10 ** 9]);
  const fresh = await ask(new pb.LoadHuntTaskReq());
  expect(fresh.userHuntTask).toMatchObject({ status: 3, finishCount: 0 });
  expect(JSON.parse(fresh.taskInfo)[0]).toBeGreaterThan(100 * region + 99);
});

describe('who was away', () => {
  // Rewards are counted in minutes: one hour brings 60 of them, and 40 hours are cut to 720, which
  // is twelve hours. The claim empties the harvest.
  it('finds what cultivation has brought, up to half a day of it', async () => {
    const harvest = async () => {
      const { offlineUserInfo } = await ask(new pb.LoadOfflineSystemReq());
      return offlineUserInfo[0]!.offlineRewards.map(({ num }) => num);
    };
    expect(await harvest()).toEqual([]);
    await expect(ask(new pb.OfflineSystemAwardReq({ getType: 1 }))).rejects.toThrow('暂无');
    world.control.setTime(morning + hourMs);
    expect(await harvest()).toEqual([60 * experienceAway(1), 60 * 30]);
    world.control.setTime(morning + 40 * hourMs);
    expect(await harvest()).toEqual([720 * experienceAway(1), 720 * 30]);
    await ask(new pb.OfflineSystemAwardReq({ getType: 1 }));
    expect(await harvest()).toEqual([]);
  });

  it('is paid once for what he missed, and better when he has a name', async () => {
    makeMaster(player);
    const { offlineUserInfo } = await ask(new pb.LoadOfflineSystemReq());
    const arena = offlineUserInfo.find(({ findType }) => findType === 5)!;
    const { titleAddPercent, vipAddPercent } = arena.offlineStatic!;
    expect([titleAddPercent, vipAddPercent > 0]).toEqual([4, true]);
    // The two percentages are added before they are applied: 4 and 6 would make a factor of 1.10,
    // not 1.04 times 1.06. Each missed time is worth five kills.
    const kills = 5 * arena.findTimes * (1 + (titleAddPercent + vipAddPercent) / 100);
    expect(arena.offlineRewards[1]!.num).toBe(Math.round(killGold(player.level) * kills));
    await ask(new pb.OfflineSystemAwardReq({ getType: 5 }));
    await expect(ask(new pb.OfflineSystemAwardReq({ getType: 5 }))).rejects.toThrow('暂无');
  });
});

// Task 1 asks for a visit, which the request alone completes. Task 2 can't be skipped that way,
// and the two refusals tell a finished task from an unfinished one.
it('takes a visit when the player says so, and nothing else before it is done', async () => {
  const { user } = await ask(new pb.LoadUserInfoReq());
  expect(user!.taskInfo).toMatchObject({ taskId: 1, finishNpcId: npc.lord });
  await ask(new pb.TaskDoneReq({ taskId: 1 }));
  await expect(ask(new pb.TaskDoneReq({ taskId: 1 }))).rejects.toThrow('已完成');
  await expect(ask(new pb.TaskDoneReq({ taskId: 2 }))).rejects.toThrow('尚未完成');
});

it('asks a hero who has seen the end of the story for help again and again', async () => {
  makeMaster(player);
  const lord = mainTasks.at(-1)!;
  // Makes the kills the task asks for, then hands it in; the third entry of target is the monster.
  const handIn = async ({ id, target, count }: MainTask) => {
    for (let kills = 0; kills < count; kills++) player.server.monsterKilled(player, target[2]!, 0);
    await ask(new pb.TaskDoneReq({ taskId: id }));
  };
  await handIn(lord);
  // The predicate passes over notices that still name the task just handed in.
  const { taskId } = await client.pushed(pb.TaskInfoNtf, (task) => task.taskId !== lord.id);
  // Task ids start at 1 and follow the order of the list, hence the minus one.
  const patrol = mainTasks[taskId - 1]!;
  expect(patrol.outgrownAt).toBe(player.level);
  await handIn(patrol);
  // A finished task would be refused as 已完成; this text shows that the last task of the story is
  // open once more.
  await expect(ask(new pb.TaskDoneReq({ taskId: lord.id }))).rejects.toThrow('尚未完成');
});

it('sells the steps of a surprise gift in their order, within its hour', async () => {
  const { confs } = await ask(new pb.AiActivityLoadReq());
  const { id, exValues2 } = confs.find(({ type }) => type === 2)!;
  // The price of the first step is the second value of the first entry.
  const [[, price]] = JSON.parse(exValues2);
  const start = () => ask(new pb.AiActivityTimeActiveReq({ activityId: id }));
  const buy = (index: number) => ask(new pb.AiActivityJoinReq({ activityId: id, type: 3, index }));
  // Before the gift is started it is refused in the same words as after its hour.
  await expect(buy(0)).rejects.toThrow('活动已结束');
  await start();
  await expect(start()).rejects.toThrow();
  // Step 1 is not for sale until step 0 has been bought.
  await expect(buy(1)).rejects.toThrow('下架');
  const ingots = player.owned(item.ingot);
  expect((await buy(0)).myActivity!.lists).toHaveLength(1);
  expect(player.owned(item.ingot)).toBe(ingots - price);
  player.take([item.ingot, player.owned(item.ingot)]);
  await expect(buy(1)).rejects.toThrow('不足');
  // The purchase that failed for lack of ingots has left no entry behind.
  expect((await ask(new pb.AiActivityGetJoinReq({ activityId: id }))).myActivity!.lists).toHaveLength(1);
  // One second past the hour. The player has no ingots either, so the text also shows that the end
  // of the gift is checked before the price.
  world.control.setTime(morning + hourMs + 1000);
  await expect(buy(1)).rejects.toThrow('活动已结束');
});

it('gives one reward for each day of sign-in, and begins the second cycle after the first', async () => {
  // Days are counted from the first morning, not from the previous call, so they have to be asked
  // for in rising order.
  const goodsOfDay = async (day: number) => {
    world.control.setTime(morning + 24 * day * hourMs);
    const { goodsChanges } = await ask(new pb.SignReq());
    return goodsChanges!.changes.map(({ index, count }) => [index, Number(count)]);
  };
  const first = await goodsOfDay(0);
  expect(first).toEqual([findRow('SignAwards', 1)!.reward]);
  await expect(ask(new pb.SignReq())).rejects.toThrow('已签到');
  for (let day = 1; day < 28; day++) await goodsOfDay(day);
  // After 28 days the rewards come from the second table. Day 28 gives its row 2, day 34 its row 1
  // and day 35 row 2 again, so the rows repeat every seven days.
  expect(await goodsOfDay(28)).toEqual([findRow('ExtraSignAwards', 2)!.reward]);
  for (let day = 29; day < 34; day++) await goodsOfDay(day);
  expect(await goodsOfDay(34)).toEqual([findRow('ExtraSignAwards', 1)!.reward]);
  expect(await goodsOfDay(35)).toEqual([findRow('ExtraSignAwards', 2)!.reward]);

  // Who comes back after a lost connection learns of an answer that went with it.
  const back = await TestClient.connect(world.port);
  const { loginKey } = await back.ask(new pb.LoginReq({ openId: 'wanderer' }));
  const { user } = await back.ask(new pb.EnterGameReq({ openId: 'wanderer', loginKey, serverId: 1 }));
  // Days 0 to 35 were each signed once, which makes 36.
  expect(user!.signCnt).toBe(36);
  back.close();
});

it('rewards the time online, not the time away, and anew each day', async () => {
  const claim = (id: number) => ask(new pb.OnlineAwardGetReq({ id }));
  // Rewards 11 and 12 are on offer on the day of the test, reward 1 is not.
  const [first, second, ofAnotherDay] = [11, 12, 1];
  await expect(claim(first)).rejects.toThrow('不足');
  world.control.setTime(morning + 6 * 60_000);
  expect((await claim(first)).awardFinishId).toEqual([first]);
  await expect(claim(first)).rejects.toThrow('已领取');
  await expect(claim(ofAnotherDay)).rejects.toThrow('今天没有');
  client.close();
  // The server must have noticed the end of the session before the clock moves, or the two hours
  // would count as time online.
  await vi.waitFor(() => expect(player.session).toBeNull());
  world.control.setTime(morning + 2 * hourMs);
  client = await TestClient.enter(world.port, 'wanderer');
  await ask(new pb.LoadUserInfoReq());
  // Two hours have passed on the clock, but the time away adds nothing, so six minutes online are
  // still too few.
  await expect(claim(second)).rejects.toThrow('不足');
  world.control.setTime(morning + 14.05 * hourMs); // three minutes past midnight
  const { awardFinishId, countTaskOne } = await ask(new pb.OnlineAwardEnterReq());
  expect(awardFinishId).toEqual([]);
  // Online since noon, yet just the three minutes after midnight count. A precision of -1 allows a
  // difference of up to 5 seconds.
  expect(countTaskOne).toBeCloseTo(180, -1);
});

it('rewards each of the first seven days once', async () => {
  const claimDay = (day: number) => ask(new pb.Sign7DayReq({ day }));
  await claimDay(1);
  await expect(claimDay(1)).rejects.toThrow('不能领取');
  await expect(claimDay(2)).rejects.toThrow('不能领取');
  world.control.setTime(morning + 24 * hourMs);
  // The hook notes the second day's visit for a player who stays connected; day 2 needs two noted
  // visits.
  for (const { newDay } of player.server.features) newDay?.(player);
  await claimDay(2);
});

it('knows each activity by a number of its own', async () => {
  const ids = (await ask(new pb.AiActivityLoadReq())).confs.map(({ id }) => id);
  // indexOf finds the first place of an id, so whatever the filter leaves is a repetition.
  expect(ids.filter((id, place) => ids.indexOf(id) !== place)).toEqual([]);
});
