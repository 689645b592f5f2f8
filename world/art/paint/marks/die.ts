/*
 * Draws a die as a cube seen straight on, without perspective. `drawDie` numbers the six sides
 * from the one in front, turns their axes and paints those that face the viewer. `paintDie` calls
 * it with a fixed turn for a die at rest.
 */
import { mix } from '../basics/color';
import { type Context, scoped } from '../basics/surface';

type Vector = readonly [x: number, y: number, z: number];

const near = 0.5;
const [low, middle, high] = [-near, 0, near];
/**
 * Places in units of the half side, from the centre of the face. Only 1 to 6 have an entry, so
 * other numbers fail when the spots are drawn.
 */
const spots: Record<number, readonly (readonly [x: number, y: number])[]> = {
  1: [[middle, middle]],
  2: [
    [low, low],
    [high, high],
  ],
  3: [
    [low, low],
    [middle, middle],
    [high, high],
  ],
  4: [low, high].flatMap((x) => [low, high].map((y) => [x, y] as const)),
  5: [[middle, middle], ...[low, high].flatMap((x) => [low, high].map((y) => [x, y] as const))],
  6: [low, high].flatMap((x) => [low, middle, high].map((y) => [x, y] as const)),
};
/** One and four are red, as on every die of the land. */
const colorOf = (face: number): string => (face === 1 || face === 4 ? '#c3291c' : '#26201c');

/** A die around the origin, turned in radians, with `face` in front before it was turned. */
export function drawDie(context: Context, radius: number, face: number, turnX: number, turnY: number): void {
  // Turns around the upright axis first, then around the level one; the other order would give
  // another pose. A positive z points to the viewer.
  const turn = ([x, y, z]: Vector): Vector => {
    const [sinX, cosX, sinY, cosY] = [Math.sin(turnX), Math.cos(turnX), Math.sin(turnY), Math.cos(turnY)];
    const [x1, z1] = [x * cosY + z * sinY, z * cosY - x * sinY];
    return [x1, y * cosX - z1 * sinX, y * sinX + z1 * cosX];
  };
  // Opposite sides add up to 7, so `right` and `top` must come from the two pairs that `face`
  // leaves free. Face 1 gives right 2 and top 3, hence 5 on the left and 4 below.
  const right = face === 2 || face === 5 ? 3 : 2;
  const top = [face, 7 - face].some((it) => it === 1 || it === 6) ? (right === 2 ? 3 : 2) : 1;
  const sides: readonly [number, Vector, across: Vector, down: Vector][] = [
    [face, [0, 0, 1], [1, 0, 0], [0, 1, 0]],
    [7 - face, [0, 0, -1], [1, 0, 0], [0, 1, 0]],
    [right, [1, 0, 0], [0, 0, 1], [0, 1, 0]],
    [7 - right, [-1, 0, 0], [0, 0, 1], [0, 1, 0]],
    [top, [0, -1, 0], [1, 0, 0], [0, 0, 1]],
    [7 - top, [0, 1, 0], [1, 0, 0], [0, 0, 1]],
  ];
  for (const [number, normal, across, down] of sides) {
    const [x, y, z] = turn(normal);
    // Skips sides turned away or seen edge-on. The visible sides of a cube never cover each other,
    // so they need no sorting.
    if (z <= 0.01) continue;
    const [ux, uy] = turn(across);
    const [vx, vy] = turn(down);
    scoped(context, () => {
      // Maps the flat square onto the turned side, so outline and spots are slanted with it.
      context.transform(ux, uy, vx, vy, x * radius, y * radius);
      // Light falls from the upper left.
      context.fillStyle = mix('#8d7a5c', '#fffaf0', Math.min(1, Math.max(0, 0.3 + 0.7 * z - 0.35 * (x + y))));
      context.strokeStyle = '#6d5a40';
      context.lineWidth = radius * 0.05;
      context.beginPath();
      context.roundRect(-radius, -radius, 2 * radius, 2 * radius, radius * 0.24);
      context.fill();
      context.stroke();
      context.fillStyle = colorOf(number);
      for (const [spotX, spotY] of spots[number]!) {
        context.beginPath();
        context.arc(spotX * radius, spotY * radius, radius * (number === 1 ? 0.28 : 0.17), 0, 2 * Math.PI);
        context.fill();
      }
    });
  }
}

/** A die that has come to rest. */
export function paintDie(context: Context, width: number, height: number, { face }: { face: number }): void {
  context.translate(width / 2, height / 2);
  // With these angles the cube reaches about 1.46 radii up and down, 0.48 of the shorter side, so
  // it just fits. The left and lower sides show beside `face`.
  drawDie(context, Math.min(width, height) * 0.33, face, 0.42, 0.46);
}
