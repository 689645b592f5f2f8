/*
 * Checks which goods and tabs are on offer, which offer or refund comes next, and when everything
 * counts as refunded. Each case feeds answers through a mocked network call into a new manager,
 * over a small table of two tabs and three goods.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { serverTime } from '../../shell/time/serverTime';
import { FreeShoppingManager } from './FreeShoppingManager';

/**
 * Whole seconds, like the times in the records.
 */
const now = Math.floor(serverTime() / 1000);
const [tab, otherTab] = [1, 2];
const level = 2;
/** Id, type, name, tab and conditions for being shown. */
const rows = [
  [tab, 1, '装备', 0, []],
  [otherTab, 1, '战将', 0, []],
  [11, 2, '', tab, []],
  [12, 2, '', tab, []],
  [21, 2, '', otherTab, [[level, 99, {}]]],
];

let manager: FreeShoppingManager;
const load = async (...items: Partial<pb.FreeShoppingInfo>[]) => {
  const answer = new pb.FreeShoppingLoaderAck({ items });
  // The answer serves a single request, so each load needs its own.
  vi.spyOn(netService, 'sendAndWait').mockResolvedValueOnce(answer as never);
  await manager.reqData();
};

beforeEach(() => {
  Data.buildData(
    { FreeShoppings: Object.fromEntries(rows.map((row) => [row[0], row])) },
    { asyncDataGetter: async () => [] },
  );
  // Only an empty condition list passes, which hides good 21 and with it the second tab.
  installManagers({ condition: { checkIsEnough: (conditions: unknown[]) => conditions.length === 0 } });
  manager = new FreeShoppingManager();
});
afterEach(() => {
  vi.restoreAllMocks();
});

it('shows a tab only for goods that the player may see and that have not run out', async () => {
  await load({ id: 11, ExprieUnix: now - 1 }, { id: 21 });
  expect(manager.getActiveTags()).toEqual([]);
  await load({ id: 12 }, { id: 11, ExprieUnix: now + 60 }, { id: 21 });
  expect(manager.getActiveTags()).toEqual([tab]);
  expect(manager.getShowItemsByFatherId(tab).map(({ id }) => id)).toEqual([11, 12]);
  // The sale has ended, but a refund time keeps the good in sight.
  await load({ id: 11, ExprieUnix: now - 1, ReturnRewardTime: [now + 60] });
  expect(manager.getActiveTags()).toEqual([tab]);
});

it('counts down to the offer that ends first, and to the next refund', async () => {
  await load({ id: 12 }, { id: 11, ExprieUnix: now + 60 });
  expect(manager.getFirstItem()?.id).toBe(11);
  // Good 12 has no end, yet it wins once 11 has run out.
  await load({ id: 12 }, { id: 11, ExprieUnix: now - 60 });
  expect(manager.getFirstItem()?.id).toBe(12);
  await load(
    { id: 11, ReturnRewardTime: [now - 60, now + 60, now + 120] },
    { id: 12, ReturnRewardTime: [now - 60] },
  );
  // For 11 the first time has passed, so the next is at place 1; 12 has only passed times, and 21
  // has no record.
  expect([11, 12, 21].map((id) => manager.getReturnTimeData(id))).toEqual([[now + 60, 1], [-1], []]);
});

it('is over once every refund has been sent, and before anything is known', async () => {
  // Nothing is loaded yet, and `every` is true for an empty list.
  expect(manager.checkIsFinish()).toBe(true);
  await load({ id: 11, hasSendMail: true }, { id: 12 });
  expect(manager.checkIsFinish()).toBe(false);
});
