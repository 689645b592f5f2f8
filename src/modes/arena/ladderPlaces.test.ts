/*
 * Checks `actionFor` over a whole ladder at once, written as one letter per position, and the
 * sides, order and height that `ladderPlaces` gives for sixteen places.
 */
import { expect, it } from 'vitest';
import { actionFor, ladderPlaces } from './ladderPlaces';

/**
 * The second letter tells the two actions apart, as both begin with c: h challenges, r crushes,
 * and a dash stands for null.
 */
const actions = (own: number, rank: number, count: number) =>
  Array.from({ length: count }, (_, position) => actionFor(position, own, rank, count)?.[1] ?? '-').join('');

it.each([
  { own: 14, rank: 40, count: 18, buttons: '-----------hhh-rrr' },
  { own: 14, rank: 40, count: 15, buttons: '----------hhhh-' },
  { own: 2, rank: 3, count: 6, buttons: 'hh-rrr' },
])(
  'lets $own of $count challenge those close above, and crush those below',
  ({ own, rank, count, buttons }) => {
    expect(actions(own, rank, count)).toBe(buttons);
  },
);

// From position 10 on, sides are counted from the player's own 13: an even distance is right, so
// 11, 13 and 15 stand there.
it('climbs from side to side, with the player on the right', () => {
  const { places, height } = ladderPlaces(16, 13);
  expect(places.map(({ side }) => side[0]).join('')).toBe('clrrlrlrlrlrlrlr');
  expect(places[13]!.side).toBe('right');
  expect(places.slice(3).every(({ y }, index, rest) => index === 0 || y > rest[index - 1]!.y)).toBe(true);
  expect(height).toBeGreaterThan(places.at(-1)!.y + 300);
});
