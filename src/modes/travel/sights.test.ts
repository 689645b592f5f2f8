/*
 * Checks the rule for what still stands on a sight against one fixed log, sights 6, 4 and 1 with
 * the newest first, while the sight asked about and how far the traveller has come vary.
 */
import { expect, it } from 'vitest';
import { isPieceLeft } from './sights';

it.each([
  { rule: 'stays while nothing has happened there', sight: 7, reached: 9, left: true },
  { rule: 'goes with its event', sight: 4, reached: 5, left: false },
  { rule: 'stays until the traveller has come for it', sight: 6, reached: 5, left: true },
  { rule: 'goes when he arrives', sight: 6, reached: 6, left: false },
  { rule: 'stays on the first sight', sight: 1, reached: 6, left: true },
])('What stands on a sight $rule', ({ sight, reached, left }) => {
  // Sight 7 is not among these, so it keeps its piece even with `reached` at 9.
  const logs = [6, 4, 1].map((currentSights) => ({ currentSights }));
  expect(isPieceLeft(sight, logs, reached)).toBe(left);
});
