/*
 * Checks how `MilitaryRankManager` joins the demands of a rank with the status from the server,
 * and what it offers as a result. The rows of the ranks come from a mock that holds each one back
 * until the test releases it, so a test decides in which order loads end.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { MilitaryRankManager } from './MilitaryRankManager';

const refining = 1005;
const realm = 1015;
const gems = 1041;
/**
 * By rank, pairs of system and demanded power. Any other rank, such as 9, gets null for a row.
 */
const limits: Record<number, [number, number][]> = {
  1: [[refining, 100]],
  2: [
    [refining, 200],
    [realm, 50],
  ],
  3: [[gems, 10]],
};
/** By rank: its row is still on its way. */
let arrivals: Map<number, () => void>;
let manager: MilitaryRankManager;

const statusOf = (...systems: [id: number, status: number][]) =>
  new pb.MilitaryStatus({
    militaryStatus: new Map(systems.map(([id, status]) => [id, { combat: 60, status }])),
  });

beforeEach(() => {
  arrivals = new Map();
  manager = new MilitaryRankManager();
  vi.spyOn(Data, 'getMilitaryAsync').mockImplementation(((rank: number) => {
    return new Promise((resolve) => {
      const limit = limits[rank]?.map(([key, value]) => ({ key, value }));
      arrivals.set(rank, () => resolve(limit ? { limit } : null));
    });
  }) as never);
  // Makes rank 3 the top.
  vi.spyOn(manager, 'getMaxLevel').mockReturnValue(3);
});
afterEach(() => vi.restoreAllMocks());

/**
 * The manager asks for the row before its first wait, so the arrival is already registered when it
 * is released here.
 */
async function setRank(rank: number, status: pb.MilitaryStatus): Promise<void> {
  const setting = manager.setMilitaryRankData(rank, status, true);
  arrivals.get(rank)!();
  await setting;
}

it('never mixes the demands of two ranks', async () => {
  // The row of rank 2 arrives first. That of rank 1 comes later but belongs to the older call, so
  // it must change nothing.
  const loads = [1, 2].map((rank) => manager.setMilitaryRankData(rank, statusOf([refining, 2]), true));
  arrivals.get(2)!();
  arrivals.get(1)!();
  await Promise.all(loads);
  expect([manager.militaryLevel, [...manager.curMilitaryStatus.keys()]]).toEqual([2, [refining, realm]]);
});

it('keeps the demands when a reward is taken', async () => {
  await setRank(2, statusOf([refining, 2], [realm, 0]));
  // Same rank and no `rebuild`: nothing is awaited, and the new status is in place as soon as the
  // call returns. Rank 2 doesn't demand `gems`, so its status 2 is dropped.
  void manager.setMilitaryRankData(2, statusOf([refining, 1], [gems, 2]));
  expect([manager.getMilitaryStatus(refining), manager.getMilitaryStatus(gems)]).toEqual([1, 0]);
  expect(await manager.checkBadge()).toBe(false);
});

// Status 1 is a reward taken, 2 one that waits. Rank 9 has no demands, and an empty list must not
// pass for one with everything taken.
it.each([
  { rank: 1, status: 1, canRise: true, badge: true, rule: 'offers the next rank once all is taken' },
  { rank: 1, status: 2, canRise: false, badge: true, rule: 'offers a reward first' },
  { rank: 9, status: 1, canRise: false, badge: false, rule: 'offers nothing without demands' },
])('$rule', async ({ rank, status, canRise, badge }) => {
  await setRank(rank, statusOf([refining, status]));
  expect([manager.checkCanLeveUp(), await manager.checkBadge()]).toEqual([canRise, badge]);
});

it('offers nothing above the top', async () => {
  // All is taken here, so only the top rank stands in the way.
  await setRank(3, statusOf([gems, 1]));
  expect([manager.checkCanLeveUp(), await manager.checkBadge()]).toEqual([false, false]);
});
