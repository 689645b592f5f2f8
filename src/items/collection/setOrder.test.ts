/*
 * Checks where an arrow leads among ten sets, with and without collectable pieces.
 */
import { expect, it } from 'vitest';
import { nextSet, type Step } from './setOrder';

// The third case must not wrap to set 2 although it is collectable: nothing lies behind 10, so the
// neighbour rule gives (10 - 1 + 1 + 10) % 10 + 1 = 1.
it.each<{ rule: string; from: number; step: Step; collectable: number[]; to: number }>([
  { rule: 'the neighbour without pieces to give', from: 3, step: 1, collectable: [], to: 4 },
  { rule: 'the last one before the first', from: 1, step: -1, collectable: [], to: 10 },
  { rule: 'the first one behind the last', from: 10, step: 1, collectable: [2], to: 1 },
  { rule: 'the nearest for which there is a piece', from: 3, step: 1, collectable: [1, 6, 9], to: 6 },
  { rule: 'no set on the other side', from: 3, step: -1, collectable: [6], to: 2 },
])('an arrow leads to $rule', ({ from, step, collectable, to }) => {
  expect(nextSet(from, step, 10, (id) => collectable.includes(id))).toBe(to);
});
