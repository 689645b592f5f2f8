/*
 * Checks how the travels manager keeps its log, adds up rewards and decides when the summary
 * appears. The network call is replaced by one that returns whatever answer holds at that moment,
 * so each step sets answer before it calls the manager. Opening a dialog only counts a call on
 * summary.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { setClock } from '#engine';
import { pb } from '#pb';
import { UIFacade } from '../../base/UIFacade';
import { netService } from '../../net/netService';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi, ui } from '../../shell/ui';
import { CopyTravelManager } from './CopyTravelManager';

const last = 3;
const summary = vi.fn();
let manager: CopyTravelManager;
let answer: pb.Message;

const logOf = (currentSights: number, index: number, count: number) =>
  new pb.TrigramsSightLog({ currentSights, items: [{ index, count: BigInt(count) }] });

beforeAll(() => {
  installUi(new UIFacade());
  vi.spyOn(ui, 'popup').mockImplementation(summary);
  vi.spyOn(netService, 'sendAndWait').mockImplementation(async () => answer);
  // Three sights with ids 1 to 3, which makes last the highest one.
  const rows = Array.from({ length: last }, (_, i) => [i + 1, [i + 1, '', 0]]);
  Data.buildData({ trigramsConfig: Object.fromEntries(rows) }, { asyncDataGetter: async () => [] });
});
let clockMs = 0;
beforeEach(() => {
  clockMs += 1000; // a double tap would pay one enemy only
  setClock(() => clockMs);
  summary.mockClear();
  manager = new CopyTravelManager();
  const show = { popReceiveRewardsDlg: async () => null };
  Object.assign(gameGlobal, { manager: { show, player: { me: { updateData() {} } } } });
});

describe('the travels', () => {
  // Loading adds 101 logs from sight 101 down to 1 and cuts the oldest, but each was summed before
  // the cut. The roll then adds 2, giving 103. Its logs come oldest first, so 3 ends up before 0,
  // and the 5 from sight 0 count as extra.
  it('keep the last hundred events, newest first, and sum up all of them', async () => {
    const logs = Array.from({ length: 101 }, (_, i) => logOf(101 - i, 16, 1));
    answer = new pb.LoadTrigramsCopyAck({ currentSights: 2, targetSights: 2, logs });
    await manager.reqTravelLoad(1);
    expect([manager.logs.length, manager.logs[0]!.sightId, manager.isAutoDice]).toEqual([100, 101, false]);
    answer = new pb.TrigramsGoAck({ currentSights: 3, steps: 1, logs: [logOf(0, 16, 5), logOf(3, 16, 2)] });
    await manager.reqTravelGo(1);
    expect(manager.logs.slice(0, 2).map(({ sightId }) => sightId)).toEqual([3, 0]);
    expect(manager.dataLoadCopy!.logs[0]!.currentSights).toBe(3);
    expect([manager.collectAllReward, manager.extraReward]).toEqual([
      [{ id: 16, count: 103, type: 0 }],
      [{ id: 16, count: 5, type: 1 }],
    ]);
    expect(manager.getCurrentSight(1)).toBe(3);
  });

  it.each([
    { at: last, shown: 1 },
    { at: 2, shown: 0 },
  ])('sum the run up once after the last enemy, not after others: $at', async ({ at, shown }) => {
    const enemies = new Map([[at, new pb.TrigramsEnemyInfo({ monsterId: 1 })]]);
    answer = new pb.LoadTrigramsCopyAck({ currentSights: at, targetSights: 3, userStatus: enemies });
    await manager.reqTravelLoad(1);
    answer = new pb.TrigramsFightSkipAck({ currentSights: at, targetSights: 3, status: true });
    await manager.reqPassFight();
    // reqPassFight doesn't wait for the reward dialog, so the flag falls a little later.
    await expect.poll(() => manager.showAllRewardPanel).toBe(false);
    expect([manager.dataLoadCopy!.userStatus.get(at)!.status, manager.isAutoDice]).toEqual([true, at < 3]);
    // With the flag already down a second check opens nothing, which is why the last enemy gives 1
    // and not 2.
    manager.checkShowAllRewardPanel(last);
    expect(summary).toHaveBeenCalledTimes(shown);
  });
});
