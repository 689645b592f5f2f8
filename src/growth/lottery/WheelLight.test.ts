/*
 * Checks how long the light runs and which fields it leaves lit, using plain objects that record
 * `setSelect` as fields.
 */
import { expect, it } from 'vitest';
import { pass } from '../../base/testing';
import { fieldCount, WheelLight } from './WheelLight';

// A single 5 takes 30 * (60 + 5 + 1) = 1980 ms. The ten prizes add up to 68, so they take 30 *
// (600 + 68 + 10) / 10 = 2034 ms, just within 2040.
it.each([
  { prizes: [5], ms: 1980 },
  { prizes: [0, 19, 3, 3, 7, 11, 12, 2, 5, 6], ms: 2040 },
])('The light stops after $ms ms with only the prizes $prizes lit', async ({ prizes, ms }) => {
  const lit = new Set<number>();
  const fields = Array.from({ length: fieldCount }, (_, index) => ({
    setSelect: (on: boolean) => void (on ? lit.add(index) : lit.delete(index)),
  }));
  let stopped = false;
  void new WheelLight(fields).start(prizes).then(() => {
    stopped = true;
  });
  await pass(ms - 100);
  expect(stopped).toBe(false);
  await pass(100);
  // The 3 is drawn twice but is one field, hence the set.
  expect([stopped, [...lit].sort((one, other) => one - other)]).toEqual([
    true,
    [...new Set(prizes)].sort((one, other) => one - other),
  ]);
});
