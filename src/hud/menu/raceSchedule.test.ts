/*
 * Checks the reading of race times and the state of a day at moments before, during and after its
 * races.
 */
import { expect, it } from 'vitest';
import { parseRaceTimes, raceStateAt } from './raceSchedule';

const second = 1000;
const hour = 3600 * second;
const dayStart = 50 * 24 * hour;

it('reads hours, minutes and seconds', () =>
  expect(parseRaceTimes('12;20:30;21:15:30')).toEqual([43_200, 73_800, 76_530]));

it.each([
  [9, 'waiting', 11.5],
  [11.5, 'betting', 12],
  [12, 'running', 12 + 5 / 60],
  [12.5, 'waiting', 17.5],
  [18.01, 'running', 18 + 5 / 60],
  [18.5, 'over', Number.POSITIVE_INFINITY],
])('at %s: %s until %s', (now, kind, until) => {
  // Races start at 12 and 18, bets open 1800 seconds earlier: at 11.5 and 17.5. A moment on the
  // boundary already belongs to the next state.
  const state = raceStateAt(dayStart + now * hour, dayStart, [12 * 3600, 18 * 3600], 1800);
  expect(state.kind).toBe(kind);
  expect((state.until - dayStart) / hour).toBeCloseTo(until);
});
