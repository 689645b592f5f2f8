/*
 * Checks two rules behind the recharge pages: which payment makes a day count, and how the first
 * step of a group decides for the others. Both tests use small tables written here and need no
 * server.
 */
import { beforeEach, expect, it } from 'vitest';
import { Data } from '#data';
import { installManagers } from '../../core/testing';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { DayRechargeManager } from './DayRechargeManager';
import { todaysTiers } from './todaysTiers';

beforeEach(() => installManagers({}));

it('a day counts with the payment that reaches ten, and only once', () => {
  Data.buildData({ DayRechargeAwards: { 1: [1, []], 2: [2, []] } }, { asyncDataGetter: async () => [] });
  const manager = new DayRechargeManager();
  // 12 crosses the mark, while 30 finds the sum already past it. The 0 stands for a new day, on
  // which exactly 10 is enough.
  const counts = [5, 9, 12, 30, 0, 10].map((total) => {
    manager.onRechargDayTotalNtf(total);
    return manager.rechargeDays;
  });
  expect(counts).toEqual([0, 0, 1, 1, 1, 2]);
  expect([manager.getStatus(2), manager.getStatus(3)]).toEqual([AwardStatus.claimable, AwardStatus.none]);
  expect(manager.checkBadge()).toBe(true);
});

it('the first step of a group decides for all of its run', () => {
  const tiers = [
    { id: 1, type: 1, time: false },
    { id: 2, type: 1, time: true },
    { id: 3, type: 2, time: true },
    { id: 4, type: 2, time: false },
  ];
  const today = todaysTiers(tiers as never, (time) => Boolean(time));
  expect(today.map(({ id }) => id)).toEqual([3, 4]);
});
