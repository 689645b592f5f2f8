import { ImageData } from '@napi-rs/canvas';
import { type Context, scoped, surface } from '../paint/basics/surface';
import { paintEmblem } from '../paint/marks/icons';
import { modelAt } from './catalog';
import type { Bounds } from './clips/Clip';
import { buildFigure, type Figure, halfTurned } from './plans/Figure';
import { boundsOf, render } from './solid/render';

interface BustOptions {
  /** Of the figure's files: "fight.d/<folder>/<id>/". */
  folder: string;
  id: number;
  /** Of the ground behind it; without one the whole figure stands free. */
  color?: string;
}

const edge = 0.06;

/** The face of a figure of the map, as lists and dialogues show it. */
export function paintBust(
  context: Context,
  width: number,
  height: number,
  { folder, id, color }: BustOptions,
): void {
  const model = modelAt(folder, id);
  if (!model) return;
  const solid = buildFigure(model.figure, 'stand', 0, halfTurned);
  const whole = boundsOf(solid, false);
  const bounds = color ? viewOf(model.figure, whole) : squareOf(whole, 1);
  const free = color ? edge : 0;
  const size = Math.round(width * (1 - 2 * free));
  const picture = new ImageData(render(solid, bounds, size / bounds.width), size, size);
  if (color) paintEmblem(context, width, height, { symbol: '', material: 'gold', color, shape: 'square' });
  scoped(context, () => {
    context.beginPath();
    context.roundRect(width * free, height * free, size, size, width * 0.1);
    context.clip();
    context.shadowColor = 'rgba(14, 5, 2, 0.9)';
    context.shadowBlur = width * 0.04;
    const figure = surface(size, size, (layer) => layer.putImageData(picture, 0, 0));
    context.drawImage(figure, width * free, height * free);
  });
}

/** Of people the head and shoulders, of all others nearly the whole figure. */
function viewOf({ plan, look }: Figure, whole: Bounds): Bounds {
  if (plan !== 'person') return squareOf(whole, plan === 'bird' ? 0.72 : 0.9);
  const size = 62 * (look.height ?? 1);
  return { x: -size / 2, y: whole.y, width: size, height: size };
}

/** The middle of it, as a square. */
function squareOf({ x, y, width, height }: Bounds, share: number): Bounds {
  const size = Math.max(width, height) * share;
  return { x: x + (width - size) / 2, y: y + (height - size) / 2, width: size, height: size };
}
