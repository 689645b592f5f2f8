/*
 * Checks the day's clock of the races, the limits on bets and the estimated odds, through tables
 * of cases run by `it.each`. The race times are written in hours of the day and turned into
 * milliseconds just before `raceTimes` is called, and its answers are turned back into hours for
 * comparing. The other two groups pass plain numbers and need neither a clock nor a server.
 */
import { describe, expect, it } from 'vitest';
import { betCap, riskOf } from './bets';
import { estimateOdds, highestOdds } from './odds';
import { raceTimes } from './raceTimes';

const hour = 3_600_000;
/**
 * Any midnight but zero will do: a `next` of 0 means that no race follows, and it must differ from
 * a real time.
 */
const dayStart = 50 * 24 * hour;
const day = { starts: [12 * 3600, 18 * 3600], betsOpen: 1800, betsClose: 60 };
/**
 * Eighteen o'clock less the 60 seconds of `betsClose`, in hours: the last moment at which a bet
 * for the second race is taken.
 */
const closing = 18 - 1 / 60;

describe('raceTimes', () => {
  // The rows walk through a day with races at 12 and 18. Bets open 1800 seconds ahead, so waiting
  // ends at 11.5. A race counts as running for five minutes at most, unless `hasEnded` cuts it
  // short: then 12 o'clock is already waiting for 17.5.
  it.each([
    { at: 9, stage: 'waiting', until: 11.5, next: 12 },
    { at: 11.5, stage: 'betting', until: 12 - 1 / 60, next: 12 },
    { at: closing, stage: 'betting', until: closing, next: 18 },
    { at: closing + 0.001, stage: 'closed', until: 18, next: 18 },
    { at: 12, stage: 'running', until: 12 + 5 / 60, next: 18 },
    { at: 12, hasEnded: true, stage: 'waiting', until: 17.5, next: 18 },
    { at: 18.01, stage: 'running', until: 18 + 5 / 60, next: 0 },
    { at: 18.5, stage: 'over', until: Number.POSITIVE_INFINITY, next: 0 },
  ])('$at: $stage until $until', ({ at, hasEnded, stage, until, next }) => {
    const times = raceTimes(dayStart + at * hour, dayStart, day, hasEnded);
    expect(times.stage).toBe(stage);
    // Five decimals of an hour leave about 18 ms of room, so the extra millisecond that
    // `raceTimes` adds to the end of betting doesn't matter here.
    expect((times.until - dayStart) / hour).toBeCloseTo(until, 5);
    // The `&&` keeps a 0 as it is instead of turning it into midnight.
    expect(times.next).toBe(next && dayStart + next * hour);
  });
});

describe('betCap', () => {
  // Of a limit of 10,000, a bet of 4000 leaves 6000. After 9901 only 99 are left, less than the
  // minimum of 100, so the cap is 0. With 1234 ingots it is 1200, the largest multiple of 100 that
  // they pay for.
  it.each([
    { rule: 'is what the race has left', bet: 4000, ingots: 99_999, cap: 6000 },
    { rule: 'is nothing when less than a bet is left', bet: 9901, ingots: 99_999, cap: 0 },
    { rule: 'reaches as far as the ingots, in whole units', bet: 0, ingots: 1234, cap: 1200 },
  ])('$rule', ({ bet, ingots, cap }) => {
    expect(betCap({ min: 100, max: 10_000 }, bet, ingots)).toBe(cap);
  });

  it('warns from 30 percent of the limit on, and asks from 80', () =>
    expect([2999, 3000, 7999, 8000].map((total) => riskOf(total, 10_000))).toEqual([
      'none',
      'hint',
      'hint',
      'ask',
    ]));
});

describe('estimateOdds', () => {
  const rules = { returns: [60, 25, 10], pump: 10, least: 1.1 };
  it.each([
    { rule: 'favours who has few friends', pools: [100, 200, 300, 400], odds: [3.47, 2.04, 1.57, 1.33] },
    { rule: 'never pays less than was bet', pools: [100_000, 1, 1, 1], odds: [1, 89.99, 89.99, 89.99] },
    {
      rule: 'has a limit for racers without bets',
      pools: [0, 0, 0, 0],
      odds: Array(4).fill(highestOdds * 0.9),
    },
  ])('$rule', ({ pools, odds }) => {
    estimateOdds(pools, rules).forEach((estimate, index) => {
      expect(estimate).toBeCloseTo(odds[index]!, 1);
    });
  });
});
