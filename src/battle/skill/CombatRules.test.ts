/*
 * Draws the area of each shape as text and compares it with a picture, so that a wrong cell shows
 * at a glance. The pictures cover the cells from 6 to 14 in both axes, with the centre in the
 * middle.
 */
import { expect, it } from 'vitest';
import { targetInHurtRange } from './CombatRules';

/**
 * The first of the two numbers that each shape answers to.
 */
const [halfPlane, forward, square, sector] = [1, 2, 3, 4];
const centre = { x: 10, y: 10 };

/** The cells of an area around the centre, drawn as text. */
function draw(rangeType: number, radius: number[], dir: number, targetRadius = 0): string {
  const rows: string[] = [];
  for (let y = 6; y <= 14; y++) {
    let row = '';
    for (let x = 6; x <= 14; x++) {
      const isIn = targetInHurtRange(rangeType, radius, centre, { x, y }, dir, targetRadius);
      // A large O is a centre that belongs to the area itself, a small one a centre left out.
      row += x === 10 && y === 10 ? (isIn ? 'O' : 'o') : isIn ? '#' : '.';
    }
    rows.push(row);
  }
  // Rows without a hit or the centre fall away, so a picture does not tell how many were empty.
  return rows.filter((row) => /[#oO]/.test(row)).join(' ');
}

it.each([
  {
    area: 'half a ring to the right',
    range: halfPlane,
    radius: [],
    dir: 2,
    cells: '....##... ....O#... ....##...',
  },
  { area: 'a wide lane up', range: forward, radius: [3, 2], dir: 0, cells: '...###... ...###... ....o....' },
  {
    area: 'a lane to a corner',
    range: forward,
    radius: [1, 3],
    dir: 1,
    cells: '.......#. ......#.. .....#... ....o....',
  },
  {
    area: 'a wide lane to a corner',
    range: forward,
    radius: [3, 2],
    dir: 5,
    cells: '...#o.... ..###.... ..##.....',
  },
  { area: 'a square', range: square, radius: [1], dir: 0, cells: '...###... ...#O#... ...###...' },
  {
    area: 'a sector down-left',
    range: sector,
    radius: [],
    dir: 5,
    cells: '....o.... .###..... .###..... ..#......',
  },
  { area: 'nothing without a shape', range: 0, radius: [3], dir: 0, cells: '....o....' },
])('covers $area', ({ range, radius, dir, cells }) => {
  expect(draw(range!, radius, dir)).toBe(cells);
});

it('reaches wide targets from one cell further', () => {
  // The target radius of 1 adds to length and half width: a lane one cell wide and two long
  // becomes three by three.
  expect(draw(forward!, [1, 2], 2, 1)).toBe('.....###. ....o###. .....###.');
});
