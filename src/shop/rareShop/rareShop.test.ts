/*
 * Checks which packs the shop shows after a load, and how many days the server's calendar leaves
 * until new ones come. Server answers are faked at netService and the pack table is rebuilt before
 * each test. One manager lives through all the pack tests, so each of them loads its own remaining
 * times before it looks at anything.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { eventBus } from '../../shell/eventBus';
import { InfrequentShopManager } from './InfrequentShopManager';
import { InfrequentShopPackType } from './InfrequentShopPackType';
import { daysUntilNewPacks, msUntilNewDay } from './newPacks';

const { DAILY, SECOND_DAILY, STANDING, WEEKLY, MONTHLY, BLIND_BOX } = InfrequentShopPackType;

describe('packs', () => {
  const shop = new InfrequentShopManager();
  // Six daily packs are more than the four places, so the choice among them can be seen. The two
  // blind boxes can each be bought five times.
  const packs = [
    ...[1, 2, 3, 4, 5, 6].map((id) => ({ id, type: DAILY, buyCount: 1 })),
    { id: 7, type: BLIND_BOX, buyCount: 5 },
    { id: 8, type: BLIND_BOX, buyCount: 5 },
  ];
  // Object keys arrive as strings and are turned back into numbers, as the pack ids are numbers.
  // The fake answer serves a single request, so each load needs its own.
  const load = async (left: Record<number, number>) => {
    const remainingTimes = new Map(Object.entries(left).map(([id, count]) => [Number(id), count]));
    const answer = new pb.InfrequentShopLoadAck({ freeTimes: 1, remainingTimes });
    vi.spyOn(netService, 'sendAndWait').mockResolvedValueOnce(answer as never);
    await shop.reqData();
  };
  const shown = () => shop.getDataByType(DAILY).map(({ id }) => id);

  beforeEach(() => {
    installManagers({});
    // Rows are positional: id comes first, type second and buyCount seventh, with fillers between
    // them.
    const rows = packs.map(({ id, type, buyCount }) => [id, [id, type, '', 0, [], [], buyCount]]);
    Data.buildData({ infrequentShops: Object.fromEntries(rows) }, { asyncDataGetter: async () => [] });
  });
  afterEach(() => {
    vi.restoreAllMocks();
    eventBus.offOwner(shop);
  });

  // In the second case packs 2 and 5 are left, and the two free places go to the last bought ones,
  // 4 and 6. The result is still in id order: 2, 4, 5, 6.
  it.each([
    { rule: 'the first four', left: [1, 1, 1, 1, 1, 1], ids: [1, 2, 3, 4] },
    { rule: 'those that are left, filled up from the end', left: [0, 1, 0, 0, 1, 0], ids: [2, 4, 5, 6] },
    { rule: 'the last four when all are bought', left: [0, 0, 0, 0, 0, 0], ids: [3, 4, 5, 6] },
  ])('show $rule', async ({ left, ids }) => {
    await load(Object.fromEntries(left.map((count, index) => [index + 1, count])));
    expect(shown()).toEqual(ids);
  });

  // The first answer leaves out packs 3 to 6, and they do not keep the daily set alive. Pack 7 has
  // 4 of its 5 purchases left, so the blind boxes can no longer be bought as a whole.
  it('give way to the second set when all are bought, until the next load', async () => {
    await load({ 1: 0, 2: 0, 7: 4 });
    expect(shop.getShopList()).toEqual([BLIND_BOX, SECOND_DAILY, STANDING]);
    expect([shop.checkCanBuyAll(BLIND_BOX), shop.getPacks(BLIND_BOX).length]).toEqual([false, 1]);
    // With one daily pack available again the first set returns, and untouched blind boxes can be
    // bought together, while the half-bought daily set cannot.
    await load({ 1: 1, 2: 0, 7: 5, 8: 5 });
    expect(shop.getShopList()).toEqual([BLIND_BOX, DAILY, STANDING]);
    expect([shop.checkCanBuyAll(BLIND_BOX), shop.checkCanBuyAll(DAILY)]).toEqual([true, false]);
  });
});

// Months count from zero, so these are days of February 2026, which has 28. On the 1st, 28 - 1 =
// 27 days remain in the month, and a Sunday gives (7 - 0) % 7 = 0 for the week.
it.each([
  { day: 'a Sunday', date: [2026, 1, 1], weekly: 0, monthly: 27 },
  { day: 'a Monday', date: [2026, 1, 2], weekly: 6, monthly: 26 },
  { day: 'a Saturday', date: [2026, 1, 28], weekly: 1, monthly: 0 },
])("new packs come with the server's calendar: $day", ({ date: [year, month, day], weekly, monthly }) => {
  // This is 23:00 at UTC+8, which is 15:00 UTC on the same date, so one hour is left until the
  // server's midnight.
  const lateThere = Date.UTC(year!, month!, day, 23) - 8 * 3_600_000;
  expect(daysUntilNewPacks(WEEKLY, lateThere)).toBe(weekly);
  expect(daysUntilNewPacks(MONTHLY, lateThere)).toBe(monthly);
  expect(msUntilNewDay(lateThere)).toBe(3_600_000);
});
