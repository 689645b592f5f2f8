import type { Drawing } from './paint/index';

interface Region {
  x: number;
  y: number;
  w: number;
  h: number;
}
export interface Page {
  drawing: Drawing;
  frames: Record<string, Region>;
}

const widest = 2048;
/** Room for the repeated edges of both neighbours. */
const gap = 4;

/** Packs pictures into the lowest gaps, the tallest first. */
export function packPage(pictures: ReadonlyMap<string, Drawing>): Page {
  const sorted = [...pictures].sort(([a, one], [b, other]) => other.height - one.height || (a < b ? -1 : 1));
  const area = sorted.reduce((sum, [, { width, height }]) => sum + (width + gap) * (height + gap), 0);
  const widestPicture = Math.max(0, ...sorted.map(([, { width }]) => width));
  const pageWidth = Math.min(widest, Math.max(widestPicture + gap, Math.ceil(Math.sqrt(area * 1.15))));

  const parts: { x: number; y: number; drawing: Drawing }[] = [];
  const frames: Page['frames'] = {};
  /** How far down each column of pixels is taken. */
  const taken = new Uint16Array(pageWidth);
  for (const [name, drawing] of sorted) {
    const { width, height } = drawing;
    const { x, y } = lowestPlace(taken, width + gap);
    taken.fill(y + height + gap, x, x + width + gap);
    parts.push({ x: x + gap / 2, y: y + gap / 2, drawing });
    frames[name] = { x: x + gap / 2, y: y + gap / 2, w: width, h: height };
  }
  const height = Math.max(1, ...taken);
  return {
    drawing: { painter: 'composition', width: pageWidth, height, options: { parts, bleed: true } },
    frames,
  };
}

function lowestPlace(taken: Uint16Array, width: number): { x: number; y: number } {
  let best = { x: 0, y: Number.POSITIVE_INFINITY };
  for (let x = 0; x + width <= taken.length; x++) {
    // Only where a step of the outline begins can a picture lie lower than beside it.
    if (x > 0 && taken[x] === taken[x - 1]) continue;
    let y = 0;
    for (let i = x; i < x + width; i++) if (taken[i]! > y) y = taken[i]!;
    if (y < best.y) best = { x, y };
  }
  return best;
}
