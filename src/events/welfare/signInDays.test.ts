/*
 * Checks the step from the normal days into the extra cycle and that cycle's return to its first
 * day.
 */
import { expect, it } from 'vitest';
import { SignInType } from '../../shell/constants/offers';
import { signInDayOf } from './signInDays';

const { NORMAL, EXTRA } = SignInType;

it.each([
  { signed: 0, isSignedToday: false, type: NORMAL, day: 1 },
  { signed: 1, isSignedToday: true, type: NORMAL, day: 1 },
  { signed: 28, isSignedToday: true, type: NORMAL, day: 28 },
  { signed: 28, isSignedToday: false, type: EXTRA, day: 1 },
  { signed: 29, isSignedToday: true, type: EXTRA, day: 1 },
  { signed: 34, isSignedToday: false, type: EXTRA, day: 7 },
  { signed: 35, isSignedToday: false, type: EXTRA, day: 1 },
])(
  'after $signed sign-ins (today: $isSignedToday) comes day $day',
  ({ signed, isSignedToday, ...expected }) => {
    // With 28 normal and 7 extra days, 34 signed makes today 35, and (35 - 28 - 1) % 7 + 1 = 7.
    expect(signInDayOf(signed, isSignedToday, 28, 7)).toEqual(expected);
  },
);
