/*
 * Checks that a full turn of the circle matches a shuffle of its contents, and which cell overlaps
 * which.
 */
import { expect, it } from 'vitest';
import { CarouselSide } from '../../shell/constants/itemKinds';
import { placeCell, rotate, sideDistance } from './carouselSides';

const { BOTTOM, LEFT, RIGHT, TOP } = CarouselSide;
const sides = [BOTTOM, RIGHT, TOP, LEFT];
/**
 * Rounded to thousandths, since interpolated places can miss the resting ones by a float error.
 */
const spotOf = (side: (typeof sides)[number], offset = 0) => {
  const { x, y, scale } = placeCell(side, offset);
  return [x, y, scale].map((value) => Math.round(value * 1000));
};

it.each([1, -1] as const)('has every cell in the place of its neighbour after a turn by %i', (places) => {
  const turned = sides.map((side) => spotOf(side, places * sideDistance));
  expect(rotate(turned, places)).toEqual(sides.map((side) => spotOf(side)));
});

it('draws what comes to the front above what leaves it', () => {
  const order = (offset: number) =>
    [...sides].sort((one, other) => placeCell(other, offset).zOrder - placeCell(one, offset).zOrder);
  // At 50 the left cell heads for the front, so its rank 2 becomes 3.
  expect(order(50)).toEqual([BOTTOM, LEFT, RIGHT, TOP]);
  expect(order(-50)).toEqual([BOTTOM, RIGHT, LEFT, TOP]);
});
