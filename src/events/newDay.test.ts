/*
 * Tests how the managers of daily tasks, hunts and offline rewards follow the server through a
 * day. A table of prepared answers replaces the network, so each test decides what the server says
 * by changing that table. The managers are created and loaded anew before each test, and a single
 * snapshot function gathers what they show. Most tests compare that snapshot with the one of the
 * first day, which reveals unwanted changes as well as missing ones. Time stands still until a
 * test moves it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { stepFrame } from '#engine';
import { pb } from '#pb';
import { pass } from '../base/testing';
import { ConditionManager } from '../core/condition/ConditionManager';
import { TaskData } from '../core/task/TaskData';
import { installManagers } from '../core/testing';
import { netService } from '../net/netService';
import { eventBus, GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';
import { serverTime } from '../shell/time/serverTime';
import { installUi } from '../shell/ui';
import { OfflineRewardManager } from './away/OfflineRewardManager';
import { TaskHuntManager } from './bounty/TaskHuntManager';
import { DailyTaskManager } from './daily/DailyTaskManager';

/**
 * In seconds, as in the messages of the server; liveUntil() turns it into milliseconds.
 */
const startSeconds = 1_800_000_000;
/**
 * The numbers don't follow the course of a task: claimable (2) comes before claimed (1) in play,
 * so comparing them by size would mislead.
 */
const [none, claimed, claimable] = [0, 1, 2];
/**
 * A hunt arrives as a row in JSON text, whose values count by position: the name is the third and
 * the list of monsters to hunt the fourth.
 */
const wolf = '[1,"","狼王",[501],3,4,[20001],"",[],[]]';
const bear = '[2,"","熊王",[502],3,4,[20001],"",[],[]]';

let answers: Record<string, () => pb.Message>;
let daily: DailyTaskManager;
let hunt: TaskHuntManager;
let away: OfflineRewardManager;
const clearAllMonsterMask = vi.fn();
const initTaskHuntMark = vi.fn();

const liveUntil = (seconds: number) => serverTime(seconds * 1000);
/**
 * An entry for missed runs, told from the one for cultivation by its findType: 5 here, 1 there.
 */
const runs = (findTimes: number) => ({ findType: 5, findTimes, offlineRewards: [{ id: 1, num: 40 }] });
/**
 * Ids follow the position, starting at 1. Just a claimed task brings points, so tasks(claimed,
 * none, claimable) is worth 10 in all.
 */
const tasks = (...statuses: number[]) =>
  statuses.map((finalRewardStatus, i) => ({
    id: i + 1,
    finalRewardStatus,
    points: finalRewardStatus === claimed ? 10 : 0,
    freeProcess: 3,
  }));

beforeEach(async () => {
  // The tables have to stand before the managers load. At level 12 the first row of LeaveBonuses
  // applies, with 30 per 60 seconds; the row fetched for reward 7 adds 5 per 600 seconds. Together
  // that makes 30.5 a minute, the factor in the expectations below.
  Data.buildData(
    {
      dailyTaskBoxes: { 1: [1, '', '', [], 20], 2: [2, '', '', [], 40] },
      DailyTaskActivitys: { 1: [1], 2: [2], 3: [3, '', '', 5002] },
      LeaveBonuses: { 1: [1, 1, [[60, 4, 30]]], 2: [2, 50, [[60, 4, 900]]] },
      gameConf: { maxBonus: 43_200 },
      openTypeKey: { xiuxingjiangli: 5003 },
      tasks: { 1: [1, '狼患', 1] },
    },
    { asyncDataGetter: async () => ['[7,0,"",[1,1],[[600,4,5]]]'] },
  );
  liveUntil(startSeconds);
  // Functions rather than messages, so that each request gets a fresh object and no test sees what
  // a manager has changed in an earlier answer.
  answers = {
    DailyTaskLoadReq: () =>
      new pb.DailyTaskLoadAck({
        boxes: [{ id: 1 }, { id: 2 }],
        dailyTaskItems: tasks(claimed, none, claimable),
      }),
    LoadHuntTaskReq: () => new pb.LoadHuntTaskAck({ userHuntTask: { status: 3 }, taskInfo: wolf }),
    // Despite its name, offlineSeconds is a moment and not a length of time: 600 seconds before
    // the start gives ten minutes of cultivation.
    LoadOfflineSystemReq: () =>
      new pb.LoadOfflineSystemAck({
        offlineUserInfo: [runs(2), { findType: 1, offlineSeconds: startSeconds - 600 }],
        leaveBonusTaskRewardId: [7],
      }),
  };
  // Answers are looked up by the name of the request. One without an entry is refused with an
  // error, which is how the tests of refusals work without any setup of their own.
  vi.spyOn(netService, 'sendAndWait').mockImplementation((async (request: pb.Message) => {
    const answer = answers[pb.nameOf(request)!];
    if (!answer) throw { code: 1, message: '现在不行' };
    return answer();
  }) as never);
  installUi({ toast() {}, showLoading: () => () => {} } as never);
  installManagers({
    mOpen: { checkModuleOpenByID: () => true },
    player: { me: { level: 12, updateData() {} } },
    vip: { getMyPrivilege: () => 0 },
    condition: new ConditionManager(),
  });
  // A battle with a single monster, enough to count how often the marks of a hunt are set and
  // removed.
  Object.assign(gameGlobal, {
    curBattle: {
      clearAllMonsterMask,
      actorTeam: { enumMonsters: (visit: (monster: object) => void) => visit({ initTaskHuntMark }) },
    },
  });
  // Both mocks live as long as the module, so calls from loading and from earlier tests must not
  // count.
  clearAllMonsterMask.mockClear();
  initTaskHuntMark.mockClear();
  [daily, hunt, away] = [new DailyTaskManager(), new TaskHuntManager(), new OfflineRewardManager()];
  Object.assign(gameGlobal.manager, { dailyTask: daily });
  // All three are initialised after dailyTask has been put on the hub, so whatever looks it up
  // there finds the instance under test.
  for (const manager of [daily, hunt, away]) manager.init();
  await away.reqLoadOfflineData();
  await pass();
});
// Without offAll() the managers of earlier tests would go on hearing the clock events of later
// ones.
afterEach(() => {
  vi.restoreAllMocks();
  eventBus.offAll();
  gameGlobal.curBattle = null;
});

/** What a player sees of the three. */
const seen = () => ({
  daily: daily.getDailyTaskItemsIds().map((id) => [id, daily.getTaskDataById(id)!.finalRewardStatus]),
  boxes: [daily.nCurActive, ...daily.rewardBoxes.map(({ status }) => status)],
  activityCondition: gameGlobal.manager.condition.getCondition(364)?.getValue(),
  hunt: [hunt.task?.monsterName, hunt.detail?.status, hunt.detail?.finishCount],
  away: [away.offlineUserInfo[0]?.offlineData.findTimes, away.offlineUserInfo[0]?.status],
  cultivation: away.leaveBonusRewards[0]?.num,
});
/**
 * Claimable tasks come first and claimed ones last, whatever order the server sent. Ten points
 * reach neither box, as these need 20 and 40.
 */
const firstDay = {
  daily: [
    [3, claimable],
    [2, none],
    [1, claimed],
  ],
  boxes: [10, none, none],
  activityCondition: 10,
  hunt: ['狼王', 3, 0],
  away: [2, claimable],
  cultivation: 10 * 30.5,
};

// Midnight brings a new hunt and five o'clock new daily tasks, while the offline rewards follow
// both. Cultivation doubles because ten more minutes have passed: 20 * 30.5 = 610.
it.each([
  {
    clock: GameEvent.ZERO_TIME_REFRESH,
    changed: { hunt: ['熊王', 3, 1], away: [5, claimable], cultivation: 20 * 30.5 },
  },
  {
    clock: GameEvent.FIVE_TIME_REFRESH,
    changed: {
      daily: [[1, claimable]],
      boxes: [0, none],
      activityCondition: 0,
      away: [5, claimable],
      cultivation: 20 * 30.5,
    },
  },
])('shows what is new after $clock, and nothing else', async ({ clock, changed }) => {
  expect(seen()).toEqual(firstDay);
  liveUntil(startSeconds + 600);
  // Every list has news at both hours, so a manager that loads at the wrong one shows up as a
  // difference. The two offline entries have also changed places, yet the missed runs must stay
  // first.
  answers = {
    DailyTaskLoadReq: () => new pb.DailyTaskLoadAck({ boxes: [{ id: 1 }], dailyTaskItems: tasks(claimable) }),
    LoadHuntTaskReq: () =>
      new pb.LoadHuntTaskAck({ userHuntTask: { status: 3, finishCount: 1 }, taskInfo: bear }),
    LoadOfflineSystemReq: () =>
      new pb.LoadOfflineSystemAck({
        offlineUserInfo: [{ findType: 1, offlineSeconds: startSeconds - 600 }, runs(5)],
        leaveBonusTaskRewardId: [7],
      }),
  };
  eventBus.event(clock);
  await pass();
  // Whatever "changed" doesn't name has to equal the first day.
  expect(seen()).toEqual({ ...firstDay, ...changed });
});

// None of these requests has an answer in the table, so each is refused. The methods must deal
// with that themselves: a rejected promise would fail the test at its await.
it.each([
  { request: 'a daily reward', ask: () => daily.reqDailyTaskPickup(3) },
  { request: 'a box', ask: () => daily.reqDailyTaskPickupBox(1) },
  { request: 'another hunt', ask: () => hunt.reqRefreshTask(false) },
  { request: 'a hunt', ask: () => hunt.acceptTask() },
  { request: 'the pay for a hunt', ask: () => hunt.reqFinishTask(true) },
  { request: 'missed runs', ask: () => away.reqOfflineAward(5) },
  { request: 'cultivation', ask: () => away.reqOfflineAward(1) },
])('leaves everything as it was when $request is refused', async ({ ask }) => {
  await ask();
  expect(seen()).toEqual(firstDay);
});

describe('the points of a day', () => {
  it('open a box before the server says so, once', async () => {
    // The server names just the total of points and the finished task. From these the manager must
    // fill the task's process up to its freeProcess of 3 and open the boxes at 20 and 40.
    daily.processDailyTaskNtf(40, [2]);
    expect(daily.getTaskDataById(2)).toMatchObject({ finalRewardStatus: claimable, process: 3 });
    expect(seen().boxes).toEqual([40, claimable, claimable]);
    // The answer to a box may be older than the points.
    answers.DailyTaskPickupBoxReq = () =>
      new pb.DailyTaskPickupBoxAck({ boxes: [{ id: 1, status: claimed }, { id: 2 }] });
    await daily.reqDailyTaskPickupBox(1);
    expect(seen().boxes).toEqual([40, claimed, claimable]);
    expect(daily.getFirstBoxIdToShow()).toBe(2);
  });

  // Task 3 is claimable from the start, but its feature is closed when the list is loaded, so
  // there is no badge. The notice that comes after the opening has to bring it up.
  it('come with a task whose feature has opened since the list was loaded', async () => {
    const isOpen = vi.spyOn(gameGlobal.manager.mOpen, 'checkModuleOpenByID').mockReturnValue(false);
    await daily.reqDailyTaskLoad();
    expect(daily.checkBadge()).toBe(false);
    isOpen.mockReturnValue(true);
    daily.processDailyTaskNtf(10, [3]);
    await pass();
    expect(daily.checkBadge()).toBe(true);
  });
});

describe('a hunt', () => {
  // Accepting marks the monsters once, and progress must not mark them again. With the reward
  // comes the next hunt, still to be accepted, so its monster 502 is no target yet.
  it('marks its prey from the start to the end, however it ends', async () => {
    answers.AcceptHuntTaskReq = () => new pb.AcceptHuntTaskAck({ userHuntTask: {} });
    await hunt.acceptTask();
    hunt.setTask(new pb.UserHuntTask({ process: 1 }));
    expect([hunt.monsterTargets, initTaskHuntMark.mock.calls.length]).toEqual([[501], 1]);
    expect(clearAllMonsterMask).not.toHaveBeenCalled();
    answers.HuntTaskAwardReq = () =>
      new pb.HuntTaskAwardAck({ userHuntTask: { status: 3, finishCount: 1 }, taskInfo: bear });
    await hunt.reqFinishTask(true);
    expect([hunt.monsterTargets, clearAllMonsterMask.mock.calls.length]).toEqual([[], 1]);
  });

  // The main task wants monster 503 in scene 20. When the hunt for 501 is done, the actor turns to
  // 503 there, or to nothing in scene 21; an actor who is after 504 meanwhile keeps his target.
  it.each([
    { rule: 'gives way to what the main task wants of the place', sceneId: 20, next: 503 },
    { rule: 'is over where the main task wants nothing', sceneId: 21, next: undefined },
    { rule: 'that is done disturbs no other one', sceneId: 20, hunted: 504, next: 504 },
  ])('$rule', async ({ sceneId, hunted = 501, next }) => {
    const mainlineTask = new TaskData();
    mainlineTask.updateData(
      new pb.TaskInfoNtf({ taskId: 1, kind: 1, detail: { taskType: 2, targetValue: [20, 3, 503] } }),
    );
    const mainActor = { killMonsterId: hunted };
    Object.assign(gameGlobal.manager, { task: { mainlineTask } });
    Object.assign(gameGlobal.curBattle!, { sceneId });
    Object.assign(gameGlobal.curBattle!.actorTeam, { mainActor });
    hunt.setTask(new pb.UserHuntTask({ process: 1 }));
    hunt.setTask(new pb.UserHuntTask({ process: 3, status: 2 }));
    expect(mainActor.killMonsterId).toBe(next);
  });
});

describe('cultivation', () => {
  // 100,600 seconds have passed, but maxBonus allows 43,200, which is 720 minutes. The claim then
  // sets amount and duration back to zero, though its answer carries no data.
  it('stops at its limit, and begins anew with each claim', async () => {
    liveUntil(startSeconds + 100_000);
    await away.initLeaveBonusData();
    expect(seen().cultivation).toBe(720 * 30.5);
    answers.OfflineSystemAwardReq = () => new pb.OfflineSystemAwardAck();
    await away.reqOfflineAward(1);
    expect([seen().cultivation, away.getCurDuration(), away.hasCultivationReward]).toEqual([0, 0, false]);
  });

  it('is announced once it has brought something', async () => {
    answers.LoadOfflineSystemReq = () =>
      new pb.LoadOfflineSystemAck({ offlineUserInfo: [{ findType: 1, offlineSeconds: startSeconds }] });
    await away.reloadData();
    expect(away.checkBadge()).toBe(false);
    // Two clocks have to move: the server's time, and the frames of the engine that let timers
    // run. No new answer is loaded, so the badge must come from the manager itself.
    liveUntil(startSeconds + 601);
    stepFrame(601_000);
    await pass();
    expect(away.checkBadge()).toBe(true);
  });
});
