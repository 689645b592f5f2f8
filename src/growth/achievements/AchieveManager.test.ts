/*
 * Tests the order of the list, the news check, claiming and the red point of AchieveManager, with
 * tables and server replaced by fakes. The setup loads five entries through reqLoadAchieve, so
 * each test begins with a sorted list. A test that claims first puts its own answer into answers,
 * where the fake server looks it up by message name.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { gameGlobal } from '../../shell/gameGlobal';
import { AchieveManager } from './AchieveManager';

/** Needed progress of each achievement, by its id; 9 has no row. */
const needed: Record<number, number> = { 21: 10, 22: 20, 51: 5, 31: 3 };
/**
 * There is no level 5, which makes 4 the top.
 */
const towerRows: Record<number, { upCion: number }> = { 3: { upCion: 50 }, 4: { upCion: 60 } };
let manager: AchieveManager;
let answers: Record<string, object>;

const entry = (achieveType: number, achieveId: number, status: number) => ({
  achieveType,
  achieveId,
  status,
});
const shownTypes = () => manager.data!.achieveList.map(({ achieveType }) => achieveType);

beforeEach(async () => {
  // An unknown id gives null at its own place, because the manager matches rows to entries by
  // index.
  vi.spyOn(Data, 'getAchieveAsync').mockImplementation((async (ids: number[]) =>
    ids.map((id) => (needed[id] ? { condition: { value: needed[id] } } : null))) as never);
  vi.spyOn(Data, 'getAchieveTowerAsync').mockImplementation((async (levels: number[]) =>
    levels.map((level) => towerRows[level] ?? null)) as never);
  installManagers({
    mOpen: { checkModuleOpenByID: () => true },
    condition: { checkIsEnough: () => false },
    player: { me: { updateData: () => {} } },
    show: { popUpCommonRewardDlg: () => {} },
  });
  answers = {
    LoadAchieveAck: new pb.LoadAchieveAck({
      achievePoint: 50,
      achieveTowerLvl: 3,
      achieveList: [entry(9, 9, 0), entry(7, -1, 0), entry(2, 21, 9), entry(5, 51, 5), entry(3, 31, 0)],
    }),
  };
  // LoadAchieveReq finds its answer under LoadAchieveAck, and so on for other requests.
  vi.spyOn(netService, 'sendAndWait').mockImplementation((async (request: pb.Message) => {
    return answers[pb.nameOf(request)!.replace(/Req$/, 'Ack')];
  }) as never);
  manager = new AchieveManager();
  await manager.reqLoadAchieve();
});
afterEach(() => vi.restoreAllMocks());

it('shows what can be claimed first and what nobody knows last, without finished types', () => {
  // Type 5 has 5 of 5 and can be claimed. Types 2 and 3 stand at 9 of 10 and 0 of 3, type 9 has no
  // row, and type 7 fell out with its id of -1.
  expect(shownTypes()).toEqual([5, 2, 3, 9]);
});

it('has news as soon as something is done that was missing when the list came', async () => {
  const condition = { checkIsEnough: () => false };
  // The manager reads the condition anew on each call, so changing this object between two calls
  // is enough.
  Object.assign(gameGlobal.manager, { condition });
  const before = await manager.hasNews();
  condition.checkIsEnough = () => true;
  expect([before, await manager.hasNews()]).toEqual([false, true]);
});

it('moves a type on when it is claimed, until nothing is left of it', async () => {
  const claimAnswer = (achieveItem: object) => new pb.GetAchieveRewardAck({ achieveItem, achievePoint: 70 });
  answers.GetAchieveRewardAck = claimAnswer(entry(2, 22, 25));
  await manager.reqAchieveReward(2);
  // With 25 of 20 the next goal of type 2 can be claimed at once, so it stands before type 5,
  // which shares its rank.
  expect([shownTypes(), manager.data!.achievePoint]).toEqual([[2, 5, 3, 9], 70]);
  answers.GetAchieveRewardAck = claimAnswer(entry(2, -1, 0));
  await manager.reqAchieveReward(2);
  expect(shownTypes()).toEqual([5, 3, 9]);
});

it.each([
  { points: 50, level: 3, badge: false, rule: 'as many points as the tower needs are no news' },
  { points: 51, level: 3, badge: true, rule: 'more of them are' },
  { points: 999, level: 4, badge: false, rule: 'nothing is above the top' },
])('red point: $rule', async ({ points, level, badge }) => {
  // The faked condition says no throughout, so only the tower can raise the red point here.
  Object.assign(manager.data!, { achievePoint: points, achieveTowerLvl: level });
  expect(await manager.checkBadge()).toBe(badge);
});
