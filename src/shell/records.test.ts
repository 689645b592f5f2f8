/*
 * Checks three helpers in one table: directions between points, lists of properties and the
 * placing of lists. The results are worked out while the table is built, so an error thrown there
 * stops the file before any case runs.
 */
import { expect, it } from 'vitest';
import { Box, ListBase } from '#engine';
import { directionIndex8 } from './directionIndex8';
import { fitListWidth } from './listLayout';
import { propsToList, sumProps } from './records';

/** A list of 500 points with gaps of 10 in a parent of 600. */
function placed(count: number, width?: number): number[] {
  const list = new Box().size(600, 100).addChild(new ListBase());
  Object.assign(list, { width: 500, spaceX: 10 });
  // Gives x, then width. Three items take 3 * 90 + 2 * 10 = 290, which leaves (600 - 290) / 2 =
  // 155 on the left; nine would take 890 and are held to 500.
  return [fitListWidth(Array(count), list, 90, width), list.width];
}
const center = { x: 10, y: 10 };

// Borders lie halfway between directions, at 22.5 and 337.5 degrees.
it.each([
  ['the eighths of the circle', [0, 45, 90, 180, 270, 315].map(directionAt), [0, 1, 2, 4, 6, 7]],
  ['their borders', [22, 23, 337, 338].map(directionAt), [0, 1, 7, 0]],
  [
    'fighting properties, by id',
    propsToList({ 100050: 2, 16: 9, 100040: 1 }),
    [
      { index: 100040, value: 1 },
      { index: 100050, value: 2 },
    ],
  ],
  [
    'sums of properties, without those that cancel out',
    sumProps([{ 100040: 1, 100050: 2 }, { 100040: 3, 100050: -2 }, {}]),
    [{ index: 100040, value: 4 }],
  ],
  ['a short list in the middle of its parent', placed(3), [155, 290]],
  ['a long list no wider than it was', placed(9), [50, 500]],
  ['a list of a given width', placed(9, 400), [100, 400]],
  ['an empty list', placed(0), [300, 0]],
])('%s', (_rule, result, expected) => {
  expect(result).toEqual(expected);
});

/** Clockwise from straight up. */
function directionAt(degrees: number): number {
  const angle = (degrees * Math.PI) / 180;
  // y grows downwards on the screen, hence the minus before the cosine.
  return directionIndex8(center, { x: center.x + 50 * Math.sin(angle), y: center.y - 50 * Math.cos(angle) });
}
