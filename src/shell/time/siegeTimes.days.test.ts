/*
 * Checks which siege `siegeTimes` picks for a given server time: the one that is on, else the next
 * one, or none without a plan.
 */
import { expect, it } from 'vitest';
import type { Data } from '#data';
import { siegeTimes } from './siegeTimes';

/**
 * A plan for Wednesdays and Saturdays with one start a day.
 */
const row = (startAt: [number, number], duration = 30) =>
  ({
    daysOfWeek: [3, 6],
    startAts: [{ hour: startAt[0], minute: startAt[1], second: 0 }],
    duration,
  }) as unknown as Data.GuildFight;
/** 2027-01-01 is a Friday; the server's clock shows UTC+8. */
const at = (day: number, time: string): number =>
  Date.parse(`2027-01-${String(day).padStart(2, '0')}T${time}+08:00`);

// The 2nd is a Saturday, the 6th the Wednesday after it. The end no longer belongs to a siege: at
// 20:30:00 the next one is the answer. The late one lasts from 23:50 to 00:20, so it is on at
// 00:10 although Sunday is no day of the plan.
it.each([
  { rule: 'counts down to the next day of the siege', now: at(1, '21:00:00'), start: at(2, '20:00:00') },
  { rule: 'begins to the second', now: at(2, '20:00:00'), start: at(2, '20:00:00'), isOn: true },
  { rule: 'is over after its duration', now: at(2, '20:30:00'), start: at(6, '20:00:00') },
  {
    rule: 'goes on past midnight',
    now: at(3, '00:10:00'),
    start: at(2, '23:50:00'),
    isOn: true,
    plan: row([23, 50]),
  },
])('$rule', ({ now, start, isOn = false, plan = row([20, 0]) }) => {
  expect(siegeTimes(now, plan)).toMatchObject({ start, isOn });
});

it('knows of none without a plan', () => {
  expect(siegeTimes(at(1, '00:00:00'), null)).toBeNull();
});
