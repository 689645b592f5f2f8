/*
 * Turns a model's path into a clip. Folder and id choose the model, the last part gives motion and
 * direction, and one solid is built for each phase of the motion. solidClip measures the solids at
 * once but renders a solid only when its frame is painted. The same widened bounds give a frame's
 * place and the size of its rendered pixels, so the two must come from one computation.
 */
import { ImageData } from '@napi-rs/canvas';
import { scoped, surface } from '../../paint/basics/surface';
import { modelAt } from '../catalog';
import { buildFigure, type Figure, halfTurned } from '../plans/Figure';
import { boundsOf, render } from '../solid/render';
import type { Solid } from '../solid/Solid';
import type { Bounds, Clip } from './Clip';
import { effects } from './effects';
import { motionFrames, motionOf, phases } from './motions';

/** "fight.d/monster/3011/2_stand": direction and motion; "…/show" stands half turned to the viewer. */
const pattern = /^fight\.d\/(\w+)\/(\d+)\/(?:(\d)_)?([a-z]\w*)$/;

export function figureClip(path: string): Clip | null {
  // "fight.d/monster/3011/2_stand" gives monster, 3011, 2 and stand. The direction is optional in
  // the pattern, so a name without a digit, such as "show", takes halfTurned.
  const [, folder = '', id = '', direction = halfTurned, motionName = ''] = pattern.exec(path) ?? [];
  const model = modelAt(folder, Number(id));
  if (!model) return null;
  const motion = motionOf(motionName);
  const solids = phases(motion).map((phase) =>
    buildFigure(model.figure, motion, phase, Number(direction), model.layer),
  );
  // A weapon, shield or wings clip lies over a body that brings its own shadow, so it gets none.
  const shadow = model.layer === 'all' || model.layer === 'body' ? shadowOf(model.figure) : 0;
  return solidClip(solids, motionFrames[motion][1], shadow);
}

/** `shadow` is half its width on the ground. */
export function solidClip(solids: readonly Solid[], framesPerSecond: number, shadow = 0): Clip {
  const frames = solids.map((solid) => join(boundsOf(solid), shadow));
  return {
    framesPerSecond,
    frames,
    paint(context, frame) {
      // Painted first, so that the figure covers it.
      if (shadow) scoped(context, () => effects.shadow(context, { size: shadow }));
      const { x, y, width, height } = frames[frame]!;
      const pixels = new ImageData(render(solids[frame]!, frames[frame]!), width, height);
      // putImageData ignores the context's transform and replaces what is below; going through a
      // surface lets the pixels move with the context and blend over the shadow.
      context.drawImage(
        surface(width, height, (layer) => layer.putImageData(pixels, 0, 0)),
        x,
        y,
      );
    },
  };
}

function shadowOf(figure: Figure): number {
  switch (figure.plan) {
    case 'person':
      return 20 * (figure.look.height ?? 1) * (figure.look.bulk ?? 1);
    case 'beast':
      return 32 * (figure.look.size ?? 1);
    case 'cart':
      return 76;
    case 'crawler':
      return 30 * (figure.look.size ?? 1);
    default:
      return 20 * (figure.look.size ?? 1);
  }
}

const flatness = 0.42;

/**
 * Even with a shadow of 0 the result contains the origin, because left and top are at most 0 and
 * right and bottom at least 0.
 */
function join({ x, y, width, height }: Bounds, shadow: number): Bounds {
  const left = Math.min(x, -shadow);
  const top = Math.min(y, -shadow * flatness);
  const right = Math.max(x + width, shadow);
  const bottom = Math.max(y + height, shadow * flatness);
  // Rounds outward to whole pixels: edges at -14.5 and 15.2 become x -15 and width 16 + 15 = 31.
  const [floorX, floorY] = [Math.floor(left), Math.floor(top)];
  return { x: floorX, y: floorY, width: Math.ceil(right) - floorX, height: Math.ceil(bottom) - floorY };
}
