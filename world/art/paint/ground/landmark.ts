import { type Canvas, type Context, radial, scoped, surface } from '../basics/surface';

/** A thing that stands on the ground, drawn once and stamped wherever it is needed. */
export interface Landmark {
  picture: Canvas;
  /** Place of the middle of its foot on the picture. */
  x: number;
  y: number;
}

const margin = 24;

export function landmark(
  width: number,
  height: number,
  foot: number,
  draw: (context: Context) => void,
): Landmark {
  const picture = surface(width + 2 * margin, height + foot + 2 * margin, (context) => {
    context.translate(margin + width / 2, margin + height);
    draw(context);
  });
  return { picture, x: margin + width / 2, y: margin + height };
}

export function shadow(
  context: Context,
  x: number,
  y: number,
  radius: number,
  flat = 0.45,
  strength = 0.42,
): void {
  scoped(context, () => {
    context.translate(x, y);
    context.scale(1, flat);
    context.fillStyle = radial(context, 0, 0, radius, {
      0: `rgba(12, 18, 24, ${strength})`,
      0.65: `rgba(12, 18, 24, ${strength * 0.6})`,
      1: 'rgba(12, 18, 24, 0)',
    });
    context.fillRect(-radius, -radius, radius * 2, radius * 2);
  });
}
