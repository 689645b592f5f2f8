/*
 * Pins the arithmetic of the circle: wrapping past either end of the order, the side from which
 * the extra ring enters, and places that join up between one turn and the next.
 */
import { expect, it } from 'vitest';
import { placeRing, ringAt, ringDistance, slotSteps } from './ringPlaces';

it.each([
  { type: 1, steps: -1, expected: 6 },
  { type: 1, steps: 1, expected: 5 },
  { type: 6, steps: 1, expected: 1 },
  { type: 1, steps: -2, expected: 2 },
])('finds the ring $steps places from ring $type', ({ type, steps, expected }) => {
  expect(ringAt(type, steps)).toBe(expected);
});

it('brings another ring from the side to which the finger opens the circle', () => {
  expect([slotSteps(20)[0], slotSteps(-20)[0]]).toEqual([-2, 2]);
});

it('has every ring in the place of its neighbour after a full turn', () => {
  for (const steps of [-2, -1, 0, 1]) expect(placeRing(steps, ringDistance)).toEqual(placeRing(steps + 1, 0));
  // 350 points along the line give 350 × 30 / 54.08 ≈ 194 and 350 × 45 / 54.08 ≈ 291.
  const { x, y, scale } = placeRing(-1, 0);
  expect([Math.round(x), Math.round(y), scale]).toEqual([-194, -291, 0.7]);
});
