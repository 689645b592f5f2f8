/*
 * Checks the preview of tier rewards and how claims and purchases change the claim states. Before
 * each test the tables are built small, the clock is set and the network is replaced by fixed
 * answers, so the manager runs its real code on known data. A test loads the token data first,
 * since the manager has no round or levels before that. The first test runs through a table of
 * states, the second follows one player through claims and two purchases.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { serverTime } from '../../shell/time/serverTime';
import { installUi } from '../../shell/ui';
import { ActivityTokenManager } from './ActivityTokenManager';

/**
 * In seconds, like endUnix; the clock below takes ms.
 */
const nowSeconds = 1_800_000_000;
const [gold, sword, robe, ingot] = [16, 501, 502, 22];
const price = { giftAwards: [{ key: ingot, value: 680 }] } as unknown as Data.RechargeCz;

let state: object;
let manager: ActivityTokenManager;

beforeEach(() => {
  // Odd levels carry the sword and even ones the robe as advanced reward, so the counts show which
  // levels went in. Levels 1 to 4 are in round 1; row 5 belongs to round 2 and must not turn up.
  const level = (lvl: number) => [lvl, lvl, 1, [[gold, 100]], [[lvl % 2 ? sword : robe, 1]]];
  Data.buildData(
    {
      ActivityTokens: { 1: level(1), 2: level(2), 3: level(3), 4: level(4), 5: [5, 1, 2, [], []] },
      ActivityTokenConditions: {
        11: [11, 1, 1, [224, 2], [[gold, 1]], 100, []],
        12: [12, 1, 2, [225, 5], [[gold, 1]], 100, []],
      },
    },
    { asyncDataGetter: async () => [] },
  );
  serverTime(nowSeconds * 1000);
  // The answer is built from this variable at the time of the request, so a test can replace it
  // before it loads.
  state = { endUnix: nowSeconds + 1000, lvl: 2, round: 1 };
  vi.spyOn(netService, 'sendAndWait').mockImplementation(async (request) => {
    if (request instanceof pb.ActivityTokenLoaderReq) return new pb.ActivityTokenLoaderAck(state) as never;
    if (request instanceof pb.ActivityTokenLvlRewardReq) return new pb.ActivityTokenLvlRewardAck() as never;
    // Answers whatever is neither a load nor a level claim: level 3 is reached and task 11 is
    // marked as taken with -1.
    const done = { lvl: 3, exp: 50, taskStat: new Map([[11, -1]]) };
    return new pb.ActivityTokenTaskDonedAck(done) as never;
  });
  installUi({ toast: () => {} } as never);
  installManagers({
    mOpen: { checkModuleOpenByID: (id: number) => id === openTypeKey.zhanling },
    player: { me: { updateData: () => {} } },
  });
  manager = new ActivityTokenManager();
});

/**
 * If a key came twice the later amount would replace the earlier, so the expected sums are met
 * only when the rewards have been merged.
 */
const counts = (rewards: { key: number; value: number }[]) =>
  Object.fromEntries(rewards.map(({ key, value }) => [key, value]));

// The player is at level 2. With nothing taken and one extra level, levels 1 to 3 give 300 gold,
// two swords and one robe. With a paid tier and level 1 claimed, only levels 2 and 3 count, which
// leaves 200 gold. Ten extra levels ask for 12 and get the 4 that exist.
it.each([
  { told: 'nothing taken', lvlRewardStat: {}, extra: 1, rewards: { [gold]: 300, [sword]: 2, [robe]: 1 } },
  {
    told: 'the normal reward of a level taken',
    lvlRewardStat: { 1: 1 },
    extra: 0,
    rewards: { [gold]: 100, [sword]: 1, [robe]: 1 },
  },
  {
    told: 'the same with a paid tier',
    lvlRewardStat: { 1: 1 },
    advanced: 1,
    extra: 1,
    rewards: { [gold]: 200, [sword]: 1, [robe]: 1 },
  },
  { told: 'everything taken', lvlRewardStat: { 1: 2, 2: 2 }, extra: 0, rewards: {} },
  {
    told: 'more levels than there are',
    lvlRewardStat: {},
    extra: 10,
    rewards: { [gold]: 400, [sword]: 2, [robe]: 2 },
  },
])('previews what a tier brings with $told', async ({ lvlRewardStat, advanced = 0, extra, rewards }) => {
  // Object keys are strings, while the manager looks levels up by number.
  const taken = Object.entries(lvlRewardStat).map(([lvl, it]) => [Number(lvl), it] as const);
  state = { ...state, advanced, lvlRewardStat: new Map(taken) };
  await manager.reqLoadData();
  // The extra reward must stay in front and the gift of the price row at the end.
  const [prize, ...others] = manager.getBuyHighReward(price, extra, { key: 999, value: 1 });
  expect(prize).toEqual({ key: 999, value: 1 });
  expect(others.at(-1)).toEqual({ key: ingot, value: 680 });
  expect(counts(others)).toEqual({ ...rewards, [ingot]: 680 });
});

it('keeps what has been taken through claims and purchases', async () => {
  const seen = () => [1, 2, 3].map((level) => manager.getLevelState(level));
  await manager.reqLoadData();
  // Levels 1 and 2 are reached and unclaimed, and no task has progress yet.
  expect([manager.checkLevelReward(), manager.checkTaskReward(1)]).toEqual([true, false]);
  await manager.reqGetLevelReward(1);
  await manager.reqReceiveTaskReward(11);
  expect([seen(), manager.tokenData?.lvl, manager.isTaskTaken(11)]).toEqual([[1, 0, 0], 3, true]);
  // Row 2 sells levels: the level rises to 4, but the claim of level 1 stays and no tier is
  // gained.
  manager.buyHighSucc(2, 4);
  expect([seen(), manager.hasPaidTier]).toEqual([[1, 0, 0], false]);
  expect(manager.checkNeedPop()).toBe(true);
  // Row 5 sells a tier: levels 1 to 4 become fully taken, and 5 - 3 = 2 is the best tier.
  manager.buyHighSucc(5, 4);
  expect([seen(), manager.hasBestTier, manager.checkLevelReward()]).toEqual([[2, 2, 2], true, false]);
  expect(manager.checkNeedPop()).toBe(false);
});
