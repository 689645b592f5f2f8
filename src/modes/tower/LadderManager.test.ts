/*
 * Checks the rules of `LadderManager` and the two exported helpers of `LadderHomeView` without a
 * server. Each test gets a new manager on stubbed tables and neighbours; `load` feeds it an answer
 * through the mocked net service, so the real request path fills its state.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { NpcMarkState } from '../../scene/actor/NpcFunctionRegistry';
import { eventBus } from '../../shell/eventBus';
import { serverTime } from '../../shell/time/serverTime';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { canCrush, storePicture } from './LadderHomeView';
import { LadderManager } from './LadderManager';

const nowSeconds = () => Math.floor(serverTime() / 1000);
let ladder: LadderManager;

// These settings fix the expected yield: 5 a period, a privilege of 2000 adding a fifth, and 60
// periods an hour give 5 × 1.2 × 60 = 360.
beforeEach(() => {
  Data.buildData(
    { gameConf: { produceTime: 60 }, maxLadderTowers: 120, maxLadderTowerPhases: 12 },
    { asyncDataGetter: async () => [] },
  );
  installManagers({
    mOpen: { checkModuleOpenByID: () => true },
    condition: { updateConditionByClient: vi.fn() },
    vip: { getMyPrivilege: () => 2000 },
  });
  ladder = new LadderManager();
});
afterEach(() => {
  // Loading plans an event for the moment the store is full on a shared scheduler, which would
  // outlive the test.
  TimeEventScheduler.instance.removeTimeByTarget(ladder);
  eventBus.offAll();
  vi.restoreAllMocks();
});

const load = async (answer: object): Promise<void> => {
  // The default answer leaves nothing waiting: the store was emptied just now, the free claim is
  // used, and no phase has a reward.
  const hangupRewardTmstm = nowSeconds();
  const full = new pb.LadderTowerLoaderAck({ floor: 12, hangupRewardTmstm, lILianCount: 1, ...answer });
  vi.spyOn(netService, 'sendAndWait').mockResolvedValue(full as never);
  await ladder.prepareData(false);
};

it.each([
  { floor: 12, rise: 15, text: '再挑战3层产出灵魂碎片提升为360/时' },
  { floor: 12, rise: 12, text: '挑战当前层产出灵魂碎片提升为360/时' },
  { floor: 120, rise: 0, text: '灵魂碎片产出已达到最大' },
])('on floor $floor, with a rise on floor $rise, it says: $text', ({ floor, rise, text }) => {
  Object.assign(ladder, { curFloor: floor, uprewardFloor: rise, uprewardNum: 5 });
  // The text comes as HTML, so the colour tags are cut out before comparing.
  expect(ladder.getCurFloorRewardDesc().replace(/<[^>]*>/g, '')).toBe(text);
});

// The last case puts the reward in phase 12 of 12, which proves that the search includes its upper
// end.
describe('the mark of the tower keeper', () => {
  it.each([
    { rule: 'shows nothing while all is taken', answer: {}, mark: NpcMarkState.NONE },
    { rule: 'tells of the free claim', answer: { lILianCount: 0 }, mark: NpcMarkState.ACCEPT },
    {
      rule: 'tells of the last phase',
      answer: { allRewardStat: new Map([[12, 2]]) },
      mark: NpcMarkState.ACCEPT,
    },
  ])('$rule', async ({ answer, mark }) => {
    await load(answer);
    expect(ladder.checkNpcMarkState()).toBe(mark);
  });
});

it('asks the server again only after the floor has changed', async () => {
  await load({});
  const { calls } = vi.mocked(netService.sendAndWait).mock;
  await ladder.reqLadderTowerLoader();
  // Setting the same floor leaves `ready` as it is, so no second request follows; 13 below clears
  // it.
  ladder.curFloor = 12;
  await ladder.reqLadderTowerLoader();
  expect(calls.length).toBe(1);
  ladder.curFloor = 13;
  await ladder.reqLadderTowerLoader();
  expect(calls.length).toBe(2);
});

// Each age is the first one of its picture, except 59, the last second before anything shows.
it.each([
  [59, ''],
  [60, 'ladder/img_zuixiaodui.png'],
  [3600, 'ladder/img_zhongdedui.png'],
  [14_400, 'ladder/img_yidadui.d.png'],
])('a store of %i seconds shows "%s"', (age, picture) => expect(storePicture(age)).toBe(picture));

it('crushes no guard without a threshold', () => {
  expect([canCrush(100, 0), canCrush(100, 101), canCrush(100, 100)]).toEqual([false, false, true]);
});
