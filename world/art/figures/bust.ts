import { ImageData } from '@napi-rs/canvas';
import { paintEmblem } from '../paint/icons';
import { type Context, scoped, surface } from '../paint/surface';
import type { Bounds } from './Clip';
import { modelAt } from './catalog';
import { buildFigure, type Figure } from './Figure';
import { boundsOf, render } from './solid/render';

export interface BustOptions {
  /** Of the figure's files: "fight.d/<folder>/<id>/". */
  folder: string;
  id: number;
  color: string;
}

const halfTurned = 3;
const edge = 0.06;

/** The face of a figure of the map, as lists and dialogues show it. */
export function paintBust(
  context: Context,
  width: number,
  height: number,
  { folder, id, color }: BustOptions,
): void {
  const ground = { symbol: '', material: 'gold', color, shape: 'square' } as const;
  paintEmblem(context, width, height, ground);
  const model = modelAt(folder, id);
  if (!model) return;
  const solid = buildFigure(model.figure, 'stand', 0, halfTurned);
  const bounds = viewOf(model.figure, boundsOf(solid, false));
  const size = Math.round(width * (1 - 2 * edge));
  const picture = new ImageData(render(solid, bounds, size / bounds.width), size, size);
  scoped(context, () => {
    context.beginPath();
    context.roundRect(width * edge, height * edge, size, size, width * 0.1);
    context.clip();
    context.shadowColor = 'rgba(14, 5, 2, 0.9)';
    context.shadowBlur = width * 0.04;
    const figure = surface(size, size, (layer) => layer.putImageData(picture, 0, 0));
    context.drawImage(figure, width * edge, height * edge);
  });
}

/** Of people the head and shoulders, of all others nearly the whole figure: a square. */
function viewOf({ plan, look }: Figure, whole: Bounds): Bounds {
  if (plan === 'person') {
    const size = 62 * (look.height ?? 1);
    return { x: -size / 2, y: whole.y, width: size, height: size };
  }
  const size = Math.max(whole.width, whole.height) * (plan === 'bird' ? 0.72 : 0.9);
  const x = whole.x + (whole.width - size) / 2;
  return { x, y: whole.y + (whole.height - size) / 2, width: size, height: size };
}
