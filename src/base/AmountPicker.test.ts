/*
 * Runs one table of cases, each on a fresh AmountPicker: a row gives the range, an action on the
 * picker, and the amount that must be read back.
 */
import { expect, it } from 'vitest';
import { AmountPicker, type AmountRange } from './AmountPicker';

const donation: AmountRange = { min: 1000, max: 5000, step: 1000 };
const keepsChoice = (picker: AmountPicker): void => {
  // 3000 fits both ranges, so limit() must keep it; reset() would have gone back to the minimum of
  // 1000.
  picker.value = 3000;
  picker.limit(donation);
};

it.each<{ rule: string; range: AmountRange; choose: (picker: AmountPicker) => void; amount: number }>([
  { rule: 'begins at the minimum', range: donation, choose: () => {}, amount: 1000 },
  { rule: 'goes by steps', range: donation, choose: (it) => it.more(), amount: 2000 },
  { rule: 'stops at the minimum', range: donation, choose: (it) => it.less(), amount: 1000 },
  { rule: 'takes typed numbers', range: donation, choose: (it) => (it.value = '2500'), amount: 2500 },
  { rule: 'cuts fractions', range: donation, choose: (it) => (it.value = '2500.9'), amount: 2500 },
  { rule: 'takes no debts', range: donation, choose: (it) => (it.value = '-5000'), amount: 1000 },
  { rule: 'takes no words', range: donation, choose: (it) => (it.value = 'all'), amount: 1000 },
  { rule: 'stops at the maximum', range: donation, choose: (it) => (it.value = 1e12), amount: 5000 },
  {
    rule: 'takes less than usual when no more is left',
    range: { ...donation, max: 500 },
    // The maximum of 500 pulls the minimum of 1000 down with it. The picker begins at 500, more()
    // asks for 1500, and the setter cuts that back to 500.
    choose: (it) => it.more(),
    amount: 500,
  },
  { rule: 'stays in another range', range: { max: 9000 }, choose: keepsChoice, amount: 3000 },
  { rule: 'is 0 when nothing is left', range: { max: 0 }, choose: (it) => it.more(), amount: 0 },
])('an amount $rule', ({ range, choose, amount }) => {
  const picker = new AmountPicker(range);
  choose(picker);
  expect(picker.value).toBe(amount);
});
