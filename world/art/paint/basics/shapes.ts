import { type Context, scoped } from './surface';

/** Outlines and ornaments. Each adds to the present path or strokes with the present style. */

/** A rectangle whose corners are cut by small circles. */
export function notched(
  context: Context,
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
): void {
  const right = x + width;
  const bottom = y + height;
  context.moveTo(x + radius, y);
  context.lineTo(right - radius, y);
  context.arc(right, y, radius, Math.PI, Math.PI / 2, true);
  context.lineTo(right, bottom - radius);
  context.arc(right, bottom, radius, -Math.PI / 2, Math.PI, true);
  context.lineTo(x + radius, bottom);
  context.arc(x, bottom, radius, 0, -Math.PI / 2, true);
  context.lineTo(x, y + radius);
  context.arc(x, y, radius, Math.PI / 2, 0, true);
  context.closePath();
}

/** A plaque with ends like brackets: { title }. */
export function plaque(
  context: Context,
  x: number,
  y: number,
  width: number,
  height: number,
  tip = height / 2,
): void {
  const right = x + width;
  const middle = y + height / 2;
  const bottom = y + height;
  const h = height / 2;
  context.moveTo(x + tip, y);
  context.lineTo(right - tip, y);
  context.bezierCurveTo(right - tip * 0.35, y, right - tip * 0.55, middle - h * 0.25, right, middle);
  context.bezierCurveTo(
    right - tip * 0.55,
    middle + h * 0.25,
    right - tip * 0.35,
    bottom,
    right - tip,
    bottom,
  );
  context.lineTo(x + tip, bottom);
  context.bezierCurveTo(x + tip * 0.35, bottom, x + tip * 0.55, middle + h * 0.25, x, middle);
  context.bezierCurveTo(x + tip * 0.55, middle - h * 0.25, x + tip * 0.35, y, x + tip, y);
  context.closePath();
}

/** Calls `draw` for each corner of a rectangle with the axes turned so that the corner is the upper left one. */
export function atCorners(context: Context, width: number, height: number, draw: () => void): void {
  for (const [x, y] of [
    [1, 1],
    [-1, 1],
    [1, -1],
    [-1, -1],
  ] as const) {
    context.save();
    if (x < 0) context.translate(width, 0);
    if (y < 0) context.translate(0, height);
    context.scale(x, y);
    draw();
    context.restore();
  }
}

/** The square spiral of old bronzes, in the upper left corner. */
export function fret(context: Context, x: number, y: number, size: number, lineWidth: number): void {
  const s = size / 6;
  context.save();
  context.lineWidth = lineWidth;
  context.lineCap = 'square';
  context.lineJoin = 'miter';
  context.beginPath();
  context.moveTo(x + 9 * s, y);
  context.lineTo(x, y);
  context.lineTo(x, y + 9 * s);
  context.moveTo(x + 2 * s, y + 6 * s);
  for (const [px, py] of [
    [2, 2],
    [6, 2],
    [6, 6],
    [4, 6],
    [4, 4],
  ])
    context.lineTo(x + px! * s, y + py! * s);
  context.stroke();
  context.restore();
}

/** A curl that opens to the right, as clouds have it. */
export function curl(
  context: Context,
  x: number,
  y: number,
  radius: number,
  { turns = 1.4, start = 0, clockwise = true }: { turns?: number; start?: number; clockwise?: boolean } = {},
): void {
  const steps = Math.ceil(turns * 28);
  for (let i = 0; i <= steps; i++) {
    const share = i / steps;
    const angle = start + (clockwise ? 1 : -1) * share * turns * Math.PI * 2;
    const distance = radius * (1 - share * 0.82);
    const px = x + Math.cos(angle) * distance;
    const py = y + Math.sin(angle) * distance;
    if (i) context.lineTo(px, py);
    else context.moveTo(px, py);
  }
}

/** The cloud of good luck: a row of three curls over a tail. `size` is its width. */
export function cloud(context: Context, x: number, y: number, size: number): void {
  const u = size / 10;
  context.save();
  context.translate(x, y);
  context.lineWidth = u * 0.7;
  context.beginPath();
  curl(context, -1.5 * u, 0.2 * u, 1.7 * u, { start: Math.PI, turns: 1.35 });
  context.stroke();
  context.beginPath();
  curl(context, 1.9 * u, 0, 1.9 * u, { start: 0, turns: 1.35, clockwise: false });
  context.stroke();
  context.beginPath();
  context.moveTo(-3.2 * u, 0.2 * u);
  context.bezierCurveTo(-3.4 * u, 2.6 * u, -0.4 * u, 2.4 * u, 0.5 * u, 2 * u);
  context.bezierCurveTo(2 * u, 1.6 * u, 3.9 * u, 2.4 * u, 5 * u, 1.4 * u);
  context.stroke();
  context.restore();
}

/** Overlapping circles, the pattern of old coins. */
export function coinPattern(context: Context, width: number, height: number, radius: number): void {
  const step = radius * Math.SQRT2;
  context.beginPath();
  for (let row = -1; row * step < height + radius; row++) {
    for (let column = -1; column * step < width + radius; column++) {
      const x = column * step;
      const y = row * step;
      context.moveTo(x + radius, y);
      context.arc(x, y, radius, 0, Math.PI * 2);
    }
  }
  context.stroke();
}

export function diamond(context: Context, x: number, y: number, halfWidth: number, halfHeight: number): void {
  context.moveTo(x, y - halfHeight);
  context.lineTo(x + halfWidth, y);
  context.lineTo(x, y + halfHeight);
  context.lineTo(x - halfWidth, y);
  context.closePath();
}

/** In the order in which they stand around the middle; a line is whole or broken, the inmost counts 1. */
const trigrams = [7, 3, 5, 1, 0, 4, 2, 6];

/** The eight trigrams around the origin, filled; their measures are shares of the radius. */
export function trigramRing(
  context: Context,
  radius: number,
  { distance, half, thick }: { distance: number; half: number; thick: number },
): void {
  trigrams.forEach((lines, i) => {
    scoped(context, () => {
      context.rotate((i / 8) * Math.PI * 2);
      for (let line = 0; line < 3; line++) {
        const [top, reach, height] = [-radius * (distance + line * 0.065), radius * half, radius * thick];
        if ((lines >> line) & 1) context.fillRect(-reach, top, reach * 2, height);
        else {
          context.fillRect(-reach, top, reach * 0.82, height);
          context.fillRect(reach * 0.18, top, reach * 0.82, height);
        }
      }
    });
  });
}
