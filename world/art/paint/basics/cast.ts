import { type MaterialName, materials } from './materials';
import { type ReliefOptions, relief } from './relief';
import { type Context, surface } from './surface';

interface CastOptions extends Omit<ReliefOptions, 'material' | 'second'> {
  material: MaterialName;
  second?: { material: MaterialName; share: (x: number, y: number) => number };
  /** Darkness of the shadow below, 0 for none. */
  shadow?: number;
}

/** Draws a shape, gives it a body of the material and lays it on the picture. Sizes are those of the picture. */
export function cast(
  context: Context,
  [x, y, width, height]: readonly [number, number, number, number],
  { material, second, shadow = 0.6, bevel = 3, ...options }: CastOptions,
  draw: (mask: Context) => void,
): void {
  const mask = surface(width * 2, height * 2, (maskContext) => {
    maskContext.scale(2, 2);
    maskContext.fillStyle = '#fff';
    maskContext.strokeStyle = '#fff';
    maskContext.lineCap = 'round';
    maskContext.lineJoin = 'round';
    draw(maskContext);
  });
  const body = relief(mask, {
    ...options,
    bevel: bevel * 2,
    material: materials[material],
    second: second && { ...second, material: materials[second.material] },
  });
  context.save();
  context.imageSmoothingQuality = 'high';
  if (shadow > 0) {
    context.shadowColor = `rgba(10, 3, 0, ${shadow})`;
    context.shadowBlur = 3;
    context.shadowOffsetY = 1.5;
  }
  context.drawImage(body, x, y, width, height);
  context.restore();
}
