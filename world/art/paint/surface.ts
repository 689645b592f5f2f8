/*
 * Sets up drawing outside a browser: loading the module registers two fonts, and its helpers make
 * canvases, guard the context state and build gradients. The fonts are registered as a side effect
 * of the import, before any importer can draw text with them.
 */
import { fileURLToPath } from 'node:url';
import { type Canvas, createCanvas, GlobalFonts, type SKRSContext2D } from '@napi-rs/canvas';

export type { Canvas };
export type Context = SKRSContext2D;

/**
 * Resolved from the place of this module, not from the working folder, so moving the file means
 * changing the steps upwards.
 */
const fontFolder = fileURLToPath(new URL('../../../node_modules/@expo-google-fonts/', import.meta.url));
GlobalFonts.registerFromPath(
  `${fontFolder}ma-shan-zheng/400Regular/MaShanZheng_400Regular.ttf`,
  'Brush script',
);
GlobalFonts.registerFromPath(`${fontFolder}noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf`, 'Small text');
/**
 * Must match the name registered above; the inner quotes keep the two words together in a font
 * string.
 */
export const brushFont = '"Brush script"';
export const textFont = '"Small text"';

export function surface(width: number, height: number, draw?: (context: Context) => void): Canvas {
  // Rounds up so that nothing is cut off, and keeps at least one pixel: 10.2 by 0 becomes 11 by 1.
  const canvas = createCanvas(Math.max(1, Math.ceil(width)), Math.max(1, Math.ceil(height)));
  if (draw) draw(canvas.getContext('2d'));
  return canvas;
}

/** Draws at twice the size and shrinks, which keeps fine edges clean. */
export function fine(width: number, height: number, draw: (context: Context) => void): Canvas {
  const large = surface(width * 2, height * 2, (context) => {
    // The callback keeps using plain coordinates while four pixels are painted for each final one.
    context.scale(2, 2);
    draw(context);
  });
  return surface(width, height, (context) => {
    context.imageSmoothingQuality = 'high';
    context.drawImage(large, 0, 0, width, height);
  });
}

/** What lies between save and restore. */
export function scoped(context: Context, draw: () => void): void {
  // The drawing has to be done when draw returns, since restore follows at once.
  context.save();
  draw();
  context.restore();
}

export type Stops = readonly (readonly [at: number, color: string])[];

export function linear(
  context: Context,
  [x0, y0, x1, y1]: readonly [number, number, number, number],
  stops: Stops,
): CanvasGradient {
  const gradient = context.createLinearGradient(x0, y0, x1, y1);
  for (const [at, color] of stops) gradient.addColorStop(at, color);
  return gradient as unknown as CanvasGradient;
}

export function radial(context: Context, x: number, y: number, radius: number, stops: Stops): CanvasGradient {
  // Both circles share a centre and the inner one has no size, so stop 0 is the middle and stop 1
  // the rim.
  const gradient = context.createRadialGradient(x, y, 0, x, y, radius);
  for (const [at, color] of stops) gradient.addColorStop(at, color);
  return gradient as unknown as CanvasGradient;
}
