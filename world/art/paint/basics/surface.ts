/*
 * Registers two fonts as soon as the module loads and gives the painters their canvas basics: a
 * new picture, a guarded drawing step and gradients. Text drawn with brushFont or textFont depends
 * on that registration, since both constants hold the registered names in quotes. Gradients from
 * linear and radial pass through filled, which adds the colours in order of place.
 */
import { fileURLToPath } from 'node:url';
import { type Canvas, createCanvas, GlobalFonts, type SKRSContext2D } from '@napi-rs/canvas';

export type { Canvas };
export type Context = SKRSContext2D;

const fontFolder = fileURLToPath(new URL('../../../../node_modules/@expo-google-fonts/', import.meta.url));
GlobalFonts.registerFromPath(
  `${fontFolder}ma-shan-zheng/400Regular/MaShanZheng_400Regular.ttf`,
  'Brush script',
);
GlobalFonts.registerFromPath(`${fontFolder}noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf`, 'Small text');
export const brushFont = '"Brush script"';
export const textFont = '"Small text"';

export function surface(width: number, height: number, draw?: (context: Context) => void): Canvas {
  // Fractions round up and nothing goes below one pixel: 40.2 becomes 41, and 0 becomes 1.
  const canvas = createCanvas(Math.max(1, Math.ceil(width)), Math.max(1, Math.ceil(height)));
  if (draw) draw(canvas.getContext('2d'));
  return canvas;
}

/** What lies between save and restore. */
export function scoped(context: Context, draw: () => void): void {
  context.save();
  draw();
  context.restore();
}

/** Colours by their place on the way, 0 to 1. */
export type Stops = Readonly<Record<number, string>>;

/** From one point to another. */
export function linear(
  context: Context,
  [x0, y0, x1, y1]: readonly [number, number, number, number],
  stops: Stops,
): CanvasGradient {
  return filled(context.createLinearGradient(x0, y0, x1, y1), stops);
}

/** From the middle outward. */
export function radial(context: Context, x: number, y: number, radius: number, stops: Stops): CanvasGradient {
  return filled(context.createRadialGradient(x, y, 0, x, y, radius), stops);
}

function filled(gradient: ReturnType<Context['createLinearGradient']>, stops: Stops): CanvasGradient {
  // Objects put whole numbers first.
  const places = Object.entries(stops).sort(([one], [other]) => Number(one) - Number(other));
  // Keys come back as strings, so { 0, 0.5, 1 } arrives as "0", "1", "0.5" before the sorting.
  for (const [place, color] of places) gradient.addColorStop(Number(place), color);
  return gradient as unknown as CanvasGradient;
}
