/*
 * Checks which gifts the manager keeps, in what order, and whether it queues a popup for them.
 * Table rows, clock, dialogs and managers are set up afresh before each test, so a case just
 * pushes packs and reads the ids that are left.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { eventBus } from '../../shell/eventBus';
import { serverTime } from '../../shell/time/serverTime';
import { installUi } from '../../shell/ui';
import { StrengthGiftManager } from './StrengthGiftManager';

/**
 * In seconds, like the packs' time stamps; serverTime is set in ms.
 */
const now = 1_800_000_000;
const minute = 60;
/**
 * gift(1, 5) was offered 300 seconds before now.
 */
const gift = (id: number, minutesAgo: number, hasBuy = 0) =>
  new pb.StrengthenGift({ id, hasBuy, timeStamp: BigInt(now - minutesAgo * minute) });

let manager: StrengthGiftManager;
const addItem = vi.fn();
const ids = () => manager.activedGifts.map(({ id }) => id);

beforeEach(() => {
  // Each is on offer for an hour, at a price row of its own.
  Data.buildData(
    {
      StrengthenGifts: { 1: [1, [], [], 60, 101], 2: [2, [], [], 60, 102], 3: [3, [], [], 60, 103] },
    },
    { asyncDataGetter: async () => [] },
  );
  serverTime(now * 1000);
  installUi({ isDialogOpen: () => false } as never);
  installManagers({ popQueueTips: { addItem }, fight: { exceptscene: [] } });
  addItem.mockClear();
  manager = new StrengthGiftManager();
});
afterEach(() => eventBus.offAll());

// In the last case gift 1 ends exactly now, which counts as over, and 9 has no table row.
it.each([
  { what: 'the oldest first', pushes: [[gift(1, 5), gift(2, 20)], [gift(3, 10)]], left: [2, 3, 1] },
  { what: 'a pack once, at its new time', pushes: [[gift(1, 20), gift(2, 10)], [gift(1, 5)]], left: [2, 1] },
  { what: 'no pack that was bought', pushes: [[gift(1, 5), gift(2, 4)], [gift(1, 5, 1)]], left: [2] },
  { what: 'nothing that is over or unknown', pushes: [[gift(1, 60), gift(9, 1)]], left: [] },
])('offers $what', ({ pushes, left }) => {
  for (const packs of pushes) manager.addActiveData(packs);
  expect(ids()).toEqual(left);
  expect(addItem.mock.calls.length > 0).toBe(left.length > 0);
});

it('drops what was paid for, whatever stands first, and what has run out meanwhile', async () => {
  manager.addActiveData([gift(1, 50), gift(2, 20), gift(3, 10)]);
  await manager.removeGift(102);
  expect(ids()).toEqual([1, 3]);
  // Gift 1, offered 50 minutes before now, ends at this very moment; gift 3 still has 40 minutes
  // to go.
  serverTime((now + 10 * minute) * 1000);
  expect(manager.getFirstActiveGift()?.id).toBe(3);
});
