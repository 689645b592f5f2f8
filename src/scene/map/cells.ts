import type { Point } from '#engine';

/** Pixels. */
export const CELL_WIDTH = 72;
export const CELL_HEIGHT = 48;

/** Names a cell; maps have fewer than 1000 rows. */
export function cellKey(x: number, y: number): number {
  return 1000 * x + y;
}

/** The cell under a map pixel. */
export function cellAt(pixelX: number, pixelY: number): Point {
  return { x: Math.floor(pixelX / CELL_WIDTH), y: Math.floor(pixelY / CELL_HEIGHT) };
}
