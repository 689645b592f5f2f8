/*
 * Checks for sample hits where the arrow stops and how far the highlight is turned there.
 */
import { expect, it } from 'vitest';
import { highlightAt, segmentOf, targetAngle } from './segments';

it.each([
  { hit: 0, segment: 4, from: 143, to: 180, highlight: 73 },
  { hit: 6, segment: 1, from: 38, to: 73, highlight: 324 },
  { hit: 7, segment: 8, from: 291, to: 326, highlight: 216 },
  { hit: 8, segment: 9, from: 326, to: 398, highlight: null },
])('hit $hit stops in segment $segment, clear of its borders, and lights it', (it) => {
  const { hit, segment, from, to, highlight } = it;
  expect(segmentOf(hit)).toBe(segment);
  // Chances 0 and 1 give the outermost stops: for hit 8 these are 331 and 393 past the full turns,
  // and 393 wraps to 33.
  const ends = [0, 1].map((chance) => targetAngle(hit, chance));
  expect(ends).toEqual([1800 + from + 5, 1800 + to - 5]);
  expect(ends.map(highlightAt)).toEqual([highlight, highlight]);
});
