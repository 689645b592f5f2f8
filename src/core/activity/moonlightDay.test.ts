/*
 * Walks a box of three days through the server's midnights, which fall at 16:00 UTC.
 */
import { expect, it } from 'vitest';
import { serverTime } from '../../shell/time/serverTime';
import { claimableMoonlightDay } from './moonlightDay';

/**
 * Only the number of entries counts: three days.
 */
const activity = { getItems: () => [[], [], []] } as never;
const bought = '2027-03-01T15:59Z'; // a minute before the server's midnight

// Day 0 lasts a single minute here. At 16:00 the day's end lies 24 hours and a minute after the
// purchase, which gives day 1.
it.each([
  { now: '2027-03-01T15:59:30Z', taken: [], day: 0 },
  { now: '2027-03-01T15:59:30Z', taken: [0], day: -1 },
  { now: '2027-03-01T16:00Z', taken: [0], day: 1 },
  { now: '2027-03-03T15:59Z', taken: [0], day: 2 },
  { now: '2027-03-03T16:00Z', taken: [0], day: -1 },
])('A box bought before midnight has day $day to open at $now', ({ now, taken, day }) => {
  serverTime(Date.parse(now));
  const record = {
    createTime: Date.parse(bought) / 1000,
    derivatives: Object.fromEntries(taken.map((it) => [it, 1])),
  };
  expect(claimableMoonlightDay(record, activity)).toBe(day);
  expect(claimableMoonlightDay({ ...record, createTime: 0 }, activity)).toBe(-1);
});
