/*
 * Checks the rules behind the boss screens without a server. The first tests call pure functions
 * on plain arrays, while the later ones build a manager, feed it through a mocked
 * `netService.sendAndWait` and read its state back. All of them run on the small data tables and
 * the stub managers that are set up before each test.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { eventBus } from '../../shell/eventBus';
import { serverTime } from '../../shell/time/serverTime';
import { WildBossManager } from '../firstKills/WildBossManager';
import { MultiBossManager } from './MultiBossManager';
import { chooseBoss, newsBeside } from './soloBosses';

const hour = 3600;
/**
 * Whatever is asked until the mocks are restored gets this one message, so a test can let its
 * manager load a single kind of answer.
 */
const answer = (message: pb.Message): void => {
  vi.spyOn(netService, 'sendAndWait').mockResolvedValue(message as never);
};

beforeEach(() => {
  // Boss 1 lies in scene 901 and boss 2 in scene 902, the numbers by which `isHaveLeftCount` is
  // asked below.
  const boss = (id: number, most: number) => [id, 1, 900 + id, most, 60];
  Data.buildData(
    {
      MultiPlayerBosses: { 1: boss(1, 3), 2: boss(2, 3) },
      npcs: { 7: [7, '', 0, 0, 0, 0, 50] },
    },
    { asyncDataGetter: async () => [] },
  );
  installManagers({ mOpen: { checkModuleOpenByID: () => true } });
});
afterEach(() => {
  // The bus is shared by all tests, so listeners left by one manager would still hear the events
  // of the next test.
  eventBus.offAll();
  vi.restoreAllMocks();
});

describe('the boss that is chosen first', () => {
  it.each([
    { rule: 'is the next one to fight', statuses: [1, 1, -1, -2], selected: 2, first: 1 },
    { rule: 'is the one before the first lock', statuses: [1, 1, -2], selected: 1, first: 0 },
    { rule: 'is the first when all have fallen', statuses: [1, 1, 1], selected: 0, first: 0 },
    { rule: 'is the first when that is locked', statuses: [-2, -2], selected: 0, first: 0 },
  ])('$rule', ({ statuses, selected, first }) => {
    // For `[1, 1, -1, -2]` the first boss not yet killed is at 2 and is open, so 2 is selected and
    // the strip begins at 1. For `[1, 1, -2]` index 2 is locked, which leads back to 1. When all
    // are killed the search gives -1, which is raised to 0.
    expect(chooseBoss(statuses)).toEqual({ selected, first });
  });
});

it.each([
  { where: 'left', news: [true, false, false], chosen: 2, seen: { left: true, right: false } },
  { where: 'right', news: [false, false, true], chosen: 0, seen: { left: false, right: true } },
  { where: 'chosen', news: [false, true, false], chosen: 1, seen: { left: false, right: false } },
])('leads to what waits with bosses out of sight: $where', ({ news, chosen, seen }) => {
  expect(newsBeside(news, chosen)).toEqual(seen);
});

it('gives chances at many-player bosses back as each is due, also those that were slept through', async () => {
  const now = Math.floor(serverTime() / 1000);
  const recordOf = (configBossId: number, lessTimes: number, countRecover: number) => ({
    configBossId,
    status: 1,
    lessTimes,
    countRecover,
  });
  // Boss 1 was due 1.5 hours ago: one chance came then and a second an hour later, so it has 2 and
  // the next is due in half an hour. Boss 2 is not due yet and keeps its 2.
  const bossInfo = [recordOf(1, 0, now - 1.5 * hour), recordOf(2, 2, now + hour)];
  answer(new pb.LoadMultiplayerBossAck({ bossInfo }));
  const manager = new MultiBossManager();
  // Nothing is loaded yet, so even a known scene has no chances.
  expect(manager.isHaveLeftCount(901)).toBe(false);
  await manager.reqData();
  expect(manager.getDetail(1)).toMatchObject({ lessTimes: 2, countRecover: now + hour / 2 });
  expect(manager.getDetail(2)).toMatchObject({ lessTimes: 2 });
  expect([901, 999].map((scene) => manager.isHaveLeftCount(scene))).toEqual([true, false]);
});

it('puts claimable first kills first, and turns only those that were still to come', async () => {
  // Here 1 can be claimed, 0 is still to come and 2 is taken, which puts monster 3 first, then 2
  // and 4 in their old order, and 1 last.
  const states = [2, 0, 1, 0];
  const firstKills = states.map((rewardStat, index) => ({ monsterId: index + 1, rewardStat }));
  answer(new pb.WildBossFirstKillAck({ firstKills }));
  const manager = new WildBossManager();
  await manager.reqWildBossFirstKill();
  expect(manager.firstKillData.map(({ monsterId }) => monsterId)).toEqual([3, 2, 4, 1]);
  for (const { monsterId } of firstKills) manager.processFirstKillNtf(monsterId);
  expect(manager.firstKillData.map(({ rewardStat }) => rewardStat)).toEqual([1, 1, 1, 2]);
});

it('forgets a walk whose way was refused, or from which the player has strayed', () => {
  const entered = vi.fn();
  let mayEnter = false;
  const fight = { scenceId: 1, tryEnterSceneCheck: () => mayEnter, tryEnterWildCrowdsBattle: entered };
  installManagers({ fight });
  const manager = new WildBossManager();
  manager.jumpTo(7);
  // The array is filled from left to right, so the calls are counted before `checkContinueJump`
  // runs.
  expect([entered.mock.calls.length, manager.checkContinueJump()]).toEqual([0, false]);
  mayEnter = true;
  manager.jumpTo(7);
  expect([entered.mock.calls.length, manager.checkContinueJump()]).toEqual([1, false]);
});
