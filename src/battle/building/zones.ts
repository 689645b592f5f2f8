import type { Point } from '#engine';

/**
 * A zone of a building's row, in cells: centre and half sizes of a rectangle, or the corners of a polygon one after
 * another.
 */
export type Zone = readonly number[];

export const isRectangle = (zone: Zone): boolean => zone.length === 4;

export function cornersOf(zone: Zone): Point[] {
  return Array.from({ length: Math.floor(zone.length / 2) }, (_, index) => ({
    x: zone[2 * index]!,
    y: zone[2 * index + 1]!,
  }));
}

/** Rectangles include their rim, polygons only its upper and left side. */
export function isInZone(zone: Zone, x: number, y: number): boolean {
  if (!isRectangle(zone)) return isInPolygon(cornersOf(zone), x, y);
  const [centerX = 0, centerY = 0, halfWidth = 0, halfHeight = 0] = zone;
  return Math.abs(x - centerX) <= halfWidth && Math.abs(y - centerY) <= halfHeight;
}

function isInPolygon(corners: readonly Point[], x: number, y: number): boolean {
  let isInside = false;
  for (const [index, corner] of corners.entries()) {
    const before = corners.at(index - 1)!;
    if (corner.y > y === before.y > y) continue;
    const edgeX = ((before.x - corner.x) * (y - corner.y)) / (before.y - corner.y) + corner.x;
    if (x < edgeX) isInside = !isInside;
  }
  return isInside;
}

/** Cells on the rim, each once, clockwise from the upper left corner. */
export function rimOf(zone: Zone): Point[] {
  if (!isRectangle(zone)) return rimBetween(cornersOf(zone));
  const [x = 0, y = 0, halfWidth = 0, halfHeight = 0] = zone;
  const [left, top, right, bottom] = [x - halfWidth, y - halfHeight, x + halfWidth, y + halfHeight];
  return rimBetween([
    { x: left, y: top },
    { x: right, y: top },
    { x: right, y: bottom },
    { x: left, y: bottom },
  ]);
}

/** The edges run along the eight directions. */
function rimBetween(corners: readonly Point[]): Point[] {
  return corners.flatMap((from, index) => {
    const to = corners[(index + 1) % corners.length]!;
    const length = Math.max(Math.abs(to.x - from.x), Math.abs(to.y - from.y));
    const stepX = Math.sign(to.x - from.x);
    const stepY = Math.sign(to.y - from.y);
    return Array.from({ length }, (_, step) => ({ x: from.x + stepX * step, y: from.y + stepY * step }));
  });
}
