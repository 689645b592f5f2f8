/*
 * Builds clips for effects from nothing but their path. Skill and blade paths are read by a
 * pattern with id and direction, other paths by name, quality number or folder. The Effect found
 * this way sets size, length and color, and the clip hands each frame to the painter of its kind
 * as a share of time.
 */
import { scoped } from '../../paint/basics/surface';
import { type Effect, namedEffects, qualityColors, skillEffects } from '../rows/effects';
import type { Bounds, Clip } from './Clip';
import { effects } from './effects';
import { motionFrames } from './motions';

const usualFrames = 10;
const usualFramesPerSecond = 15;
const upward = -Math.PI / 2;
/** Sweeps while the body strikes. */
const swordLight = { size: 92, above: 56, frames: motionFrames.attack[0] };

/** "fight.d/effect/1001/2", "fight.d/blade/1002/2_attack" */
const pattern = /^fight\.d\/(effect|uieffect|blade)\/(\d+)\/(\d)(?:_\w+)?$/;

/** Emblems, which stand still. */
const stills =
  /^ani\.d\/(sixiang\/sixiang_|ring\/ring|curiosities\/|book\/|snowLotus\/|militaryRank\/)\d|^ani\.d\/qiri\//;

export function effectClip(path: string): Clip | null {
  const [, folder, id, direction] = pattern.exec(path) ?? [];
  const effect = id ? effectOf(folder!, Number(id), path) : otherEffect(path);
  if (!effect) return null;
  const { kind, color, size, above = 0, text = '', frames = usualFrames } = effect;
  // Directions are eighths of a turn, clockwise from up: 0 points up, 2 to the right, 4 down.
  // Paths without one point right.
  const angle = upward + (Number(direction ?? 2) * Math.PI) / 4;
  // The square is centred above the origin: size 92 and above 56 reach from y -148 to 36.
  const bounds: Bounds = { x: -size, y: -size - above, width: size * 2, height: size * 2 };
  return {
    framesPerSecond: effect.framesPerSecond ?? usualFramesPerSecond,
    frames: Array.from({ length: frames }, () => bounds),
    paint(context, frame) {
      scoped(context, () => {
        context.translate(0, -above);
        // The middle of each frame's span is taken, so ten frames run from 0.05 to 0.95 and never
        // meet 0 or 1.
        effects[kind](context, { time: (frame + 0.5) / frames, color, size, angle, text });
      });
    },
  };
}

function effectOf(folder: string, id: number, path: string): Effect {
  if (folder === 'blade') return { kind: 'slash', color: anyColor(path), ...swordLight };
  return skillEffects[id] ?? anyEffect(path);
}

function otherEffect(path: string): Effect | null {
  const named = namedEffects[path];
  if (named) return named;
  const quality = /^ani\.d\/(?:item_effect_|droplights\/)(\d+)$/.exec(path)?.[1];
  if (quality) {
    const color = qualityColors[Number(quality) % qualityColors.length]!;
    return path.includes('droplights')
      ? { kind: 'flare', color, size: 40 }
      : { kind: 'border', color, size: 48, frames: 12 };
  }
  if (path.startsWith('fight.d/shadow/')) return { kind: 'shadow', color: '#000000', size: 36, frames: 1 };
  // Must come before the last line, whose pattern would give these paths a flare.
  if (stills.test(path)) return null;
  if (/^fight\.d\/Phalanx\//.test(path)) return { kind: 'seal', color: anyColor(path), size: 72 };
  return /^(ani|spine)\.d\//.test(path) ? anyEffect(path) : null;
}

/** Names without a row get a light of their own. */
function anyEffect(path: string): Effect {
  return { kind: 'flare', color: anyColor(path), size: 72 };
}

/**
 * The same path gets the same color, and the first two quality colors are left out.
 */
function anyColor(path: string): string {
  const sum = [...path].reduce((total, letter) => total + letter.charCodeAt(0), 0);
  return qualityColors[2 + (sum % (qualityColors.length - 2))]!;
}
