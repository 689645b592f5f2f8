import type { Point } from '#engine';
import { DIR_DX, DIR_DY, dirVector } from '../../scene/map/directions';

/** Shape of a skill's area. Each shape has two numbers. */
const RangeType = {
  HALF_PLANE: [1, 21],
  FORWARD_RECT: [2, 22],
  SQUARE: [3, 23],
  SECTOR: [4, 24],
} as const satisfies Record<string, readonly number[]>;

type Rows = Readonly<Record<number, readonly number[] | undefined>>;

/** Rows of each column of a sector relative to its centre, by direction; the others are mirrored. */
const _sector: readonly Rows[] = [
  { [-1]: [-2, -3], 0: [-1, -2, -3], 1: [-2, -3] },
  { 1: [-1, -2], 2: [-1, -2, -3], 3: [-1, -2] },
  { 1: [0], 2: [-1, 0, 1], 3: [-1, 0, 1] },
  { 1: [1, 2], 2: [1, 2, 3], 3: [1, 2] },
  { [-1]: [2, 3], 0: [1, 2, 3], 1: [2, 3] },
];
/** For targets that are wider than a cell. */
const _sector1: readonly Rows[] = [
  {
    [-2]: [-2, -3, -4],
    [-1]: [-1, -2, -3, -4],
    0: [-1, -2, -3, -4],
    1: [-1, -2, -3, -4],
    2: [-2, -3, -4],
  },
  {
    0: [-1, -2, -3],
    1: [0, -1, -2, -3, -4],
    2: [0, -1, -2, -3, -4],
    3: [0, -1, -2, -3, -4],
    4: [0, -1, -2, -3],
  },
  { 1: [-1, 0, 1], 2: [-2, -1, 0, 1, 2], 3: [-2, -1, 0, 1, 2], 4: [-2, -1, 0, 1, 2] },
  { 0: [1, 2, 3], 1: [0, 1, 2, 3, 4], 2: [0, 1, 2, 3, 4], 3: [0, 1, 2, 3, 4], 4: [0, 1, 2, 3] },
  { [-2]: [2, 3, 4], [-1]: [1, 2, 3, 4], 0: [1, 2, 3, 4], 1: [1, 2, 3, 4], 2: [2, 3, 4] },
];

/** Cells of a way that may go in any direction. */
export function _getDistance(a: Point, b: Point): number {
  return Math.max(Math.abs(b.x - a.x), Math.abs(b.y - a.y));
}

/** Whether a target stands in the area of a skill. All measures are cells. */
export function targetInHurtRange(
  rangeType: number,
  effectRadius: readonly number[] | null | undefined,
  centre: Point,
  target: Point,
  dir = 0,
  targetRadius = 0,
): boolean {
  const isOf = (numbers: readonly number[]): boolean => numbers.includes(rangeType);
  const [first = 0, second = 0] = effectRadius ?? [];
  if (isOf(RangeType.HALF_PLANE)) return isWithInRectHalf(centre, target, dir, targetRadius);
  if (isOf(RangeType.FORWARD_RECT))
    return isWithinForwardRect(centre, target, first, second, dir, targetRadius);
  if (isOf(RangeType.SQUARE)) return isWithInSquareCenter(centre, target, first, targetRadius);
  return isOf(RangeType.SECTOR) && isWithInSector(centre, target, dir, targetRadius);
}

/** Next to the centre and not behind it. */
export function isWithInRectHalf(centre: Point, target: Point, dir = 0, targetRadius = 0): boolean {
  if (_getDistance(centre, target) > 1 + targetRadius) return false;
  return dirVector(dir % 8).multiply(target.x - centre.x, target.y - centre.y) >= 0;
}

export function isWithInSquareCenter(
  centre: Point,
  target: Point,
  radius: number,
  targetRadius = 0,
): boolean {
  return _getDistance(centre, target) <= radius + targetRadius;
}

/** A rectangle before the centre; toward a corner a band of diagonal lines. */
export function isWithinForwardRect(
  centre: Point,
  target: Point,
  width: number,
  length: number,
  dir = 0,
  targetRadius = 0,
): boolean {
  const reach = length + targetRadius;
  const half = Math.max(0, Math.floor((width - 1) / 2)) + targetRadius;
  const ex = DIR_DX[dir];
  const ey = DIR_DY[dir];
  if (ex === undefined || ey === undefined) return false;
  const ahead = { x: (target.x - centre.x) * ex, y: (target.y - centre.y) * ey };
  if (!ex) return ahead.y >= 1 && ahead.y <= reach && Math.abs(target.x - centre.x) <= half;
  if (!ey) return ahead.x >= 1 && ahead.x <= reach && Math.abs(target.y - centre.y) <= half;
  // The lines start beside the cell before the centre, one cell back in one of the two axes for each line.
  const aside = ahead.x - ahead.y;
  return Math.abs(aside) <= half && Math.max(ahead.x, ahead.y) >= 1 && Math.max(ahead.x, ahead.y) <= reach;
}

export function isWithInSector(centre: Point, target: Point, dir = 0, targetRadius = 0): boolean {
  const isLeft = dir > 4;
  const dx = (target.x - centre.x) * (isLeft ? -1 : 1);
  const rows = (targetRadius < 1 ? _sector : _sector1)[isLeft ? 8 - dir : dir]?.[dx];
  return rows?.includes(target.y - centre.y) ?? false;
}
