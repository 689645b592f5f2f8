interface Point {
  x: number;
  y: number;
}

/** The direction in which a figure looks at the player. */
export const towardsViewer = 4;

/** 0 up, 2 right, 4 down, 6 left: the eighth of the circle around each, on a screen whose y grows downwards. */
export function directionIndex8(from: Point, to: Point): number {
  const fromUp = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI + 90;
  const degrees = (fromUp + 360) % 360;
  return Math.floor((Math.floor(degrees / 22.5) + 1) / 2) % 8;
}
