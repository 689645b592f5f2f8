/*
 * Checks how waitGameData weighs its four loads: levels and preferences must succeed, while
 * activities and the pay check may fail or hang.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { ManagerHub } from './ManagerHub';

/**
 * Leaves the three-second delay as the only way for the race in waitGameData to end.
 */
const never = new Promise<void>(() => {});

describe('the first game data', () => {
  let hub: ManagerHub;
  const loads = { levels: vi.fn(), preferences: vi.fn(), activities: vi.fn(), payCheck: vi.fn() };

  beforeEach(() => {
    vi.useFakeTimers();
    for (const load of Object.values(loads)) load.mockReset().mockResolvedValue(undefined);
    // No init() here: the hub reads its managers as its own properties, so assigning these four is
    // enough.
    hub = Object.assign(new ManagerHub(), {
      player: { reqTableByLevelUp: loads.levels },
      system: { reqPreferenceLoad: loads.preferences },
      aiActivity: { reqActivityLoad: loads.activities },
      recharge: { checkPay: loads.payCheck },
    } as object);
  });

  afterEach(() => vi.useRealTimers());

  it.each([
    { state: 'are refused', activities: () => Promise.reject('refused') },
    { state: 'are broken', activities: () => JSON.parse('') },
    { state: 'never come', activities: () => never },
  ])('are complete although the activities $state', async ({ activities }) => {
    // The JSON.parse case throws at once instead of rejecting; the hub's async attempt() turns
    // both into a rejection that allSettled absorbs.
    loads.activities.mockImplementation(activities);
    loads.payCheck.mockRejectedValue('no payment here');
    const done = vi.fn();
    hub.waitGameData().then(done);
    await vi.advanceTimersByTimeAsync(3000);
    expect(done).toHaveBeenCalled();
  });

  it.each(['levels', 'preferences'] as const)('are missing without the %s', async (needed) => {
    loads[needed].mockRejectedValue('timeout');
    // The expectation is attached before the clock moves, or the rejection would for a while have
    // no handler.
    const result = expect(hub.waitGameData()).rejects.toBe('timeout');
    await vi.advanceTimersByTimeAsync(3000);
    await result;
  });
});
