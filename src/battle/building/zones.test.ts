/*
 * Checks which cells belong to a zone and which make up its rim, for rectangles and polygons.
 */
import { expect, it } from 'vitest';
import { isInZone, rimOf } from './zones';

const polygon = [0, 0, 4, 0, 4, 4, 0, 4];

it.each([
  {
    zone: 'a rectangle',
    numbers: [2, 2, 2, 2],
    inside: ['0,0', '4,4', '0,2', '2,4'],
    outside: ['5,2', '2,-1'],
  },
  { zone: 'a polygon', numbers: polygon, inside: ['0,2', '2,0', '3,3'], outside: ['4,2', '2,4'] },
  { zone: 'a single cell', numbers: [3, 3, 0, 0], inside: ['3,3'], outside: ['3,4'] },
])('$zone holds its cells', ({ numbers, inside, outside }) => {
  const holds = (cell: string): boolean => {
    const [x, y] = cell.split(',').map(Number) as [number, number];
    return isInZone(numbers, x, y);
  };
  expect([inside.filter(holds), outside.filter(holds)]).toEqual([inside, []]);
});

it('The rim of a zone is drawn once', () => {
  const names = (zone: readonly number[]): string[] => rimOf(zone).map(({ x, y }) => `${x},${y}`);
  // Half sizes 2 and 1 span 5 by 3 cells; without the 3 inner ones, 12 remain. A single cell has
  // edges of length 0 and so no rim.
  expect([new Set(names([2, 2, 2, 1])).size, names([2, 2, 2, 1]).length, names([3, 3, 0, 0])]).toEqual([
    12,
    12,
    [],
  ]);
  // Four edges of 4 cells, each without its end corner.
  expect(new Set(names(polygon)).size).toBe(16);
});
