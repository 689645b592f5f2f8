import { readFileSync } from 'node:fs';
import { Path2D } from '@napi-rs/canvas';
import { type Canvas, type Context, surface } from './surface';

const file = new URL('../../../node_modules/@iconify-json/game-icons/icons.json', import.meta.url);
/** Every icon is one path on a field of this size. */
const fieldSize = 512;

let bodies: Record<string, { body: string }> | undefined;
const paths = new Map<string, Path2D>();

export function hasSymbol(name: string): boolean {
  bodies ??= JSON.parse(readFileSync(file, 'utf8')).icons as Record<string, { body: string }>;
  return name in bodies;
}

export function symbolPath(name: string): Path2D {
  let path = paths.get(name);
  if (!path) {
    if (!hasSymbol(name)) throw new Error(`There is no symbol "${name}"`);
    path = new Path2D(/ d="([^"]+)"/.exec(bodies![name]!.body)![1]!);
    paths.set(name, path);
  }
  return path;
}

/** Fills the symbol into a square; the context's fill style counts. */
export function fillSymbol(context: Context, name: string, x: number, y: number, size: number): void {
  context.save();
  context.translate(x, y);
  context.scale(size / fieldSize, size / fieldSize);
  context.fill(symbolPath(name));
  context.restore();
}

/** The symbol and its outline without inner gaps, each as a shape with a margin around. */
export function symbolShapes(name: string, size: number, margin: number): { mask: Canvas; whole: Canvas } {
  const full = size + 2 * margin;
  const mask = surface(full, full, (context) => fillSymbol(context, name, margin, margin, size));
  return { mask, whole: withoutHoles(mask) };
}

/** Everything that cannot be reached from the corner belongs to the body. */
function withoutHoles(mask: Canvas): Canvas {
  const { width, height } = mask;
  const image = mask.getContext('2d').getImageData(0, 0, width, height);
  const pixels = image.data;
  const outside = new Uint8Array(width * height);
  const stack = [0];
  outside[0] = 1;
  while (stack.length > 0) {
    const i = stack.pop()!;
    const x = i % width;
    for (const next of [x > 0 ? i - 1 : -1, x < width - 1 ? i + 1 : -1, i - width, i + width]) {
      if (next < 0 || next >= outside.length || outside[next] || pixels[next * 4 + 3]! > 110) continue;
      outside[next] = 1;
      stack.push(next);
    }
  }
  for (let i = 0; i < outside.length; i++) if (!outside[i]) pixels[i * 4 + 3] = 255;
  return surface(width, height, (context) => context.putImageData(image, 0, 0));
}
