/*
 * Runs the managers of the first week without a server or real windows. The mock of sendAndWait
 * notes the name of each request in sent and takes the reply from answers, while tests that listen
 * to the event bus collect what they hear in told. A test prepares replies, tables and the state
 * of the player, creates its manager, and then drives it through requests or events. The shared
 * state is set anew before each test, so no test depends on the one before it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { pass } from '../base/testing';
import { installManagers } from '../core/testing';
import { netService } from '../net/netService';
import { eventBus, GameEvent } from '../shell/eventBus';
import { serverTime } from '../shell/time/serverTime';
import { MS_PER_DAY } from '../shell/time/units';
import { installUi } from '../shell/ui';
import { FunctionNoticeManager } from './forecast/FunctionNoticeManager';
import { GoalManager } from './goal/GoalManager';
import { GrowRoadManager } from './growingRoad/GrowRoadManager';
import { SevenTargetManager } from './sevenTarget/SevenTargetManager';

/**
 * The award statuses as the replies carry them: a chapter or function is untouched, taken, or
 * ready to take.
 */
const [none, claimed, claimable] = [0, 1, 2];
/** Ten in the morning of the server's day. */
const morning = Date.UTC(2027, 2, 7, 2);
/**
 * Kind of condition in the table rows below. The mocked check looks at the value of a need and not
 * at its kind, so each need is measured against the level of the player.
 */
const level = 2;

/**
 * For tests that pass all their tables in directly: whatever is loaded later comes back as an
 * empty list.
 */
const noRows = { asyncDataGetter: async () => [] };

/**
 * Replies by request name. They are functions, so each request gets a fresh message and a test can
 * change the reply between two requests.
 */
let answers: Record<string, () => pb.Message>;
let sent: string[];
let told: unknown[];
/**
 * Tests change this object after the managers are installed; the managers see the change because
 * they hold the same object.
 */
let me: { kaifuDay: number; level: number; updateData(): void };
/**
 * Called through a wrapper in the mock below, so a test may replace it at any time, even after
 * installManagers.
 */
let openModules: (id: number) => boolean;

beforeEach(() => {
  serverTime(morning);
  sent = [];
  told = [];
  answers = {};
  me = { kaifuDay: 2, level: 10, updateData() {} };
  openModules = () => true;
  // A request without a prepared reply is rejected, because calling the missing entry throws
  // inside the async function.
  vi.spyOn(netService, 'sendAndWait').mockImplementation((async (request: pb.Message) => {
    const name = pb.nameOf(request)!;
    sent.push(name);
    return answers[name]!();
  }) as never);
  installUi({ toast() {}, showLoading: () => () => {} } as never);
  // The server opened 24 hours before the morning, in seconds, which makes the morning fall on day
  // 2, in line with kaifuDay.
  installManagers({
    mOpen: { checkModuleOpenByID: (id: number) => openModules(id) },
    player: { me, kaifuTime: (morning - MS_PER_DAY) / 1000 },
    condition: {
      // Takes one need or a list of them; flat turns both into a list. An empty list counts as
      // fulfilled.
      checkIsEnough: (needs: { value: number }[] | { value: number }) =>
        [needs].flat().every(({ value }) => me.level >= value),
      updateConditionByClient() {},
    },
  });
});
afterEach(() => {
  vi.restoreAllMocks();
  // Managers of a finished test would otherwise still react to the events of the next one.
  eventBus.offAll();
});

describe('the growing road', () => {
  // Ids follow the order of the arguments, but the list is reversed: (claimed, none) gives chapter
  // 2 before chapter 1. The manager therefore can't pass by relying on the order of the reply.
  const chapters = (...statuses: number[]) =>
    statuses.map((awardStatus, i) => ({ id: i + 1, awardStatus })).reverse();
  const load = (...statuses: number[]) => {
    answers.LoadGrowingRoadReq = () =>
      new pb.LoadGrowingRoadAck({ chapters: chapters(...statuses), roads: [{ id: 101 }] });
  };

  // The edges are an empty reply, which still means chapter 1, and a road with both chapters
  // claimed, which stays at chapter 2 because there is no third.
  it.each([
    { listed: [], current: 1, finished: 0 },
    { listed: [claimable], current: 1, finished: 0 },
    { listed: [claimed, none], current: 2, finished: 1 },
    { listed: [claimed, claimed], current: 2, finished: 2 },
  ])('is at chapter $current with $listed', async ({ listed, current, finished }) => {
    load(...listed);
    const road = new GrowRoadManager();
    await road.prepareData();
    expect([road.curChapter, road.curCompeletChapter]).toEqual([current, finished]);
  });

  it('tells of a new chapter until the player has seen it', async () => {
    const road = new GrowRoadManager();
    load(none);
    await road.prepareData();
    // Listens only after the first load, so that chapter 1 is not among what is told.
    eventBus.on(GameEvent.GROWROAD_CHANGE, null, () => told.push(road.curChapter));
    load(claimed, none);
    await road.reqLoadGrowingRoad();
    await road.reqLoadGrowingRoad();
    road.clearLvlUpMark();
    await road.reqLoadGrowingRoad();
    // The first 2 comes from reaching the chapter, the second from loading again while the mark is
    // set. After clearLvlUpMark the last load tells nothing.
    expect(told).toEqual([2, 2]);
  });

  it('asks for nothing before it is open, and then leaves the button to the dialog of the book', async () => {
    Data.buildData({ openTypeKey: { chengzhangzhilu: 7 } }, noRows);
    const road = new GrowRoadManager();
    load(none);
    eventBus.on(GameEvent.GROWROAD_LOADED, null, () => told.push('loaded'));
    openModules = () => false;
    road.init();
    await road.reqLoadGrowingRoad();
    expect(sent).toEqual([]);
    openModules = () => true;
    eventBus.event(GameEvent.MODULE_OPEN, road.getOpenId());
    // The event handler is not awaited by the bus, so its request needs time to finish before the
    // lists are compared.
    await pass();
    expect([sent, told]).toEqual([['LoadGrowingRoadReq'], []]);
    await road.reloadData();
    expect(told).toEqual(['loaded']);
  });
});

describe('the race of the day', () => {
  let goal: GoalManager;
  // Runs after the outer beforeEach, so the managers that GoalManager needs are already installed.
  beforeEach(() => {
    const day = (id: number) => [id, 37, `第${id}日`, id, id];
    const target = (id: number, needed: number) => [id, [level, needed, {}], []];
    Data.buildData(
      {
        SevenBattleCfgs: { 1: day(1), 2: day(2) },
        SevenBattleTargets: {
          101: target(101, 1),
          201: target(201, 5),
          202: target(202, 10),
          203: target(203, 99),
        },
        SevenBattleRewardCfgs: { 101: [101, '50'], 201: [201, '1'], 202: [202, '3'], 203: [203, '10'] },
      },
      noRows,
    );
    goal = new GoalManager();
  });

  // The server's clock is eight hours ahead of UTC, so 23:00 on 7 March is 15:00 UTC. The tables
  // hold two days, hence day 3 is past the end.
  it('ends an hour before midnight of the server, wherever the device is', () => {
    expect(goal.getCurTabData()).toMatchObject({ day: 2, label: '第2日' });
    expect(goal.selectTime(1)).toEqual(['03月06日 00:00', '03月06日 23:00']);
    expect(goal.getEndTime(2)).toBe(Date.UTC(2027, 2, 7, 15));
    me.kaifuDay = 3;
    expect(goal.isOver()).toBe(true);
  });

  // The reward rows of day 2 reach down to places 1, 3 and 10. Place 2 is past the first limit and
  // falls to row 202, and place 11 lies behind the last limit and gets nothing.
  it.each([
    { place: 1, row: 201 },
    { place: 2, row: 202 },
    { place: 10, row: 203 },
    { place: 11, row: undefined },
  ])('pays place $place by row $row', ({ place, row }) => {
    expect(goal.getRankRewardByRank(2, place)?.id).toBe(row);
  });

  it('lists what can be taken first, and what was taken last', async () => {
    answers.SevenTargetRewardInfoReq = () => new pb.SevenTargetRewardInfoAck({ ids: [201] });
    await goal.reqTargetRewardInfo();
    // At level 10 target 202 can be taken, 203 needs level 99, and 201 is already claimed
    // according to the reply.
    const sorted = goal.dailyRewardSort(goal.getDailyAwardByType(2), 2);
    expect(sorted.map(({ id }) => id)).toEqual([202, 203, 201]);
  });

  it('keeps the winner of a day that is over, and each day its own ranking', () => {
    const won = new pb.RankLoadByUserOffsetAck({ topThree: [{ name: '沈惊鸿' }] });
    for (const day of [1, 2]) goal.setGoalFirstData(day, won);
    // Today is day 2, so the winner of day 1 is kept while the one of the running day is turned
    // down.
    expect([goal.getGoalFirstData(1), goal.getGoalFirstData(2)]).toEqual([won, undefined]);
    goal.setMyRankData(1, won);
    expect([goal.getTopThreeData(1).length, goal.getTopThreeData(2).length]).toEqual([1, 0]);
  });
});

describe('the targets of seven days', () => {
  // These rows are JSON text, since they come through the async getter and not with the tables
  // handed to buildData.
  const target = (id: number, needed: number): string => JSON.stringify([id, [[level, needed, {}]], []]);
  const rows: Record<number, string> = {
    101: target(101, 5),
    102: target(102, 30),
    103: target(103, 10),
    201: target(201, 1),
  };
  let targets: SevenTargetManager;
  beforeEach(async () => {
    // The last number counts the targets of the type: type 1 has 101 to 103 from day 1 on, type 2
    // has just 201 from day 3 on.
    const type = (id: number, count: number, day: number) => [id, '', [[9, day, {}]], count];
    Data.buildData(
      {
        SevenTargets: { 1: type(1, 3, 1), 2: type(2, 1, 3) },
        maxSevenTargets: 2,
        gameConf: { sevenTarget: 3 },
      },
      { asyncDataGetter: async (_, ids) => [ids].flat().map((id) => rows[Number(id)] ?? '') },
    );
    // Both replies stand ready before init, because the mock rejects a request that has none.
    answers.SevenTargetLoadReq = () => new pb.SevenTargetLoadAck();
    answers.SevenTargetGetRewardReq = () => new pb.SevenTargetGetRewardAck({ id: 101 });
    targets = new SevenTargetManager();
    targets.init();
    await pass();
  });
  const met = () => [101, 102, 103].filter((id) => targets.isFinish(id));

  it('are met one after another, also what was done ahead of time', async () => {
    // Level 10 is enough for 101 and 103, but 102 needs 30 and holds back 103, which comes after
    // it.
    expect(met()).toEqual([101]);
    me.level = 30;
    eventBus.event(GameEvent.CONDITION_CHANGED);
    expect(met()).toEqual([101, 102, 103]);
    await targets.reqGetReward(101);
    expect([targets.hasGetedReward(1, 1), targets.hasGetedReward(102)]).toEqual([true, false]);
    // Targets 102 and 103 are still waiting in type 1, while type 2 is closed until day 3.
    expect([targets.hasCanGetReward(1), targets.hasCanGetReward(2)]).toEqual([true, false]);
  });

  it('open on their days, and end with the last one', () => {
    eventBus.on(GameEvent.BADGE_UPDATE, null, (...badges: number[]) => told.push(badges));
    me.kaifuDay = 3;
    eventBus.event(GameEvent.ZERO_TIME_REFRESH);
    // Target 201 needs level 1, so it can be claimed as soon as its day begins. The splice empties
    // told as it reads it.
    expect([told.splice(0), targets.hasCanGetReward(2)]).toEqual([[[194]], true]);
    // The game configuration sets the length to three days, so day 4 closes the event along with
    // the reward that was not taken.
    me.kaifuDay = 4;
    eventBus.event(GameEvent.ZERO_TIME_REFRESH);
    expect([targets.isOpen, targets.hasCanGetReward(2)]).toEqual([false, false]);
  });
});

it('The forecast is loaded once for all who ask at the same time', async () => {
  Data.buildData(
    { OpenModuleCfgs: { 1: [1, '', 2, [], [], 'late'], 2: [2, '', 1, [], [], 'early'] } },
    noRows,
  );
  answers.LoadOpenForecastReq = () =>
    new pb.LoadOpenForecastAck({ openBox: 1, openForecastList: [{ id: 1 }, { id: 2, status: claimable }] });
  eventBus.on(GameEvent.BADGE_UPDATE, null, (...badges: number[]) => told.push(badges));
  const forecast = new FunctionNoticeManager();
  // All three calls start before the reply arrives and share one request. Only prepareData goes on
  // to announce the badges, hence the single update.
  await Promise.all([forecast.prepareData(), forecast.reqLoadOpenForecas(), forecast.reqLoadOpenForecas()]);
  expect([sent, told]).toEqual([['LoadOpenForecastReq'], [[157, 158]]]);
  // The third entry of a row is its place in the display: function 2 has place 1 and comes first.
  // Function 1 is the first one not yet open, so its icon is the next to be shown.
  expect(forecast.functions.map(({ id }) => id)).toEqual([2, 1]);
  expect(forecast.getNextOpenFunctionSkin()).toBe('sysIcon.d/late.png');
});
