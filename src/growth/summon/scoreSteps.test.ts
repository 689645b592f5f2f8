/*
 * Checks which index nextStep picks from three thresholds for different totals and claims.
 */
import { expect, it } from 'vitest';
import { nextStep } from './scoreSteps';

const thresholds = [100, 300, 600];
it.each([
  { rule: 'what can be claimed', total: 350, claimed: [100], step: 1 },
  { rule: 'what comes next', total: 350, claimed: [100, 300], step: 2 },
  { rule: 'the first step', total: 0, claimed: [] as number[], step: 0 },
  { rule: 'nothing when all is claimed', total: 900, claimed: thresholds, step: -1 },
])('The list of rewards shows $rule', ({ total, claimed, step }) => {
  // The value 2 counts as taken in isTaken; with 350 and only 100 taken, 300 is reached and open,
  // hence index 1.
  const props = thresholds.map((key) => ({ key, value: claimed.includes(key) ? 2 : 1 }));
  expect(nextStep({ total, props }, thresholds)).toBe(step);
});
