import { Vector2D } from './Vector2D';

/** 0 to 7, clockwise on the screen from up. */
export type Direction = number;

export const DIR_DX: readonly number[] = [0, 1, 1, 1, 0, -1, -1, -1];
export const DIR_DY: readonly number[] = [-1, -1, 0, 1, 1, 1, 0, -1];

/** Shared: nobody changes them. */
export const DirVectors = {
  UP: new Vector2D(0, -1),
  UP_RIGHT: new Vector2D(1, -1),
  RIGHT: new Vector2D(1, 0),
  DOWN_RIGHT: new Vector2D(1, 1),
  DOWN: new Vector2D(0, 1),
  DOWN_LEFT: new Vector2D(-1, 1),
  LEFT: new Vector2D(-1, 0),
  UP_LEFT: new Vector2D(-1, -1),
  CENTER: new Vector2D(0, 0),
} as const;

const { UP, UP_RIGHT, RIGHT, DOWN_RIGHT, DOWN, DOWN_LEFT, LEFT, UP_LEFT, CENTER } = DirVectors;
const vectors = [UP, UP_RIGHT, RIGHT, DOWN_RIGHT, DOWN, DOWN_LEFT, LEFT, UP_LEFT];
const sideVectors = [LEFT, LEFT, UP, UP, RIGHT, RIGHT, DOWN, DOWN];

export function dirVector(dir: Direction): Vector2D {
  return vectors[dir] ?? CENTER;
}

/** Where a search steps aside from a ray of this direction. */
export function dirSideVector(dir: Direction): Vector2D {
  return sideVectors[dir] ?? CENTER;
}

const eighth = Math.PI / 8;

/** From one point toward another; down when they are the same. */
export function dirFromDelta(x1: number, y1: number, x2: number, y2: number): Direction {
  const isRight = x1 < x2;
  const isDown = y1 < y2;
  if (x1 === x2) return isDown || y1 === y2 ? 4 : 0;
  // Upward is positive, folded onto the right half.
  const slope = Math.atan((y2 - y1) / (x1 - x2));
  if (slope > -eighth && slope <= eighth) return isRight ? 2 : 6;
  if (slope > eighth && slope <= 3 * eighth) return isRight ? 1 : 5;
  if (slope > -3 * eighth && slope <= -eighth) return isRight ? 3 : 7;
  return isDown ? 4 : 0;
}
