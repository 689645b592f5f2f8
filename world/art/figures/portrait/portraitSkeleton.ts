/*
 * Turns the painted parts of a large figure into a texture page and a skeleton file with one
 * looping animation. The parts give regions, slots and displays, while the rig gives bones and
 * their swings. Both lists are used by position: slots follow the order of the parts, and mesh
 * weights and bone tracks refer to a joint by its index in the rig. Reordering one therefore stays
 * consistent as long as everything is built from the same list.
 */
import {
  type Animation,
  type Bone,
  Curve,
  type Display,
  DisplayType,
  type Region,
  type SkeletonFile,
  type Track,
} from '../../../../src/engine/skeleton/SkeletonFile';
import { type Page, packPage } from '../../sheets';
import type { Part } from './Part';
import { type Joint, rig } from './rig';
import { swordsman } from './swordsman';
import { swordswoman } from './swordswoman';

/** The large figures, by the path of their skeleton file without extension. */
const portraits: Record<string, readonly Part[]> = {
  'spine.d/hero/zhanshi_nan': swordsman,
  'spine.d/hero/zhanshi_nv': swordswoman,
};

/** Pixels for each point: these figures fill the screen. */
export const pixelsPerPoint = 1.5;
const loopMs = 4000;
const columns = 3;
const rowHeight = 36;

export function portraitParts(path: string): readonly Part[] | undefined {
  return portraits[path];
}

/** All parts of a figure on one page. */
export function portraitPage(path: string): Page | null {
  const parts = portraits[path];
  if (!parts) return null;
  // Sizes on the page are pixels: the cape of 336 by 460 points takes 504 by 690. The options
  // carry path and name, by which the part can be found again for painting.
  return packPage(
    new Map(
      parts.map(({ name, width, height }) => [
        name,
        {
          painter: 'clip' as const,
          width: width * pixelsPerPoint,
          height: height * pixelsPerPoint,
          options: { path, part: name },
        },
      ]),
    ),
  );
}

export function portraitSkeleton(path: string): SkeletonFile | null {
  const page = portraitPage(path);
  const parts = portraits[path];
  if (!page || !parts) return null;
  // The last piece of the path names the image: 'spine.d/hero/zhanshi_nan' gives
  // 'zhanshi_nan.png'.
  const pageFile = `${path.slice(path.lastIndexOf('/') + 1)}.png`;
  return {
    animationClass: 'Dragon',
    animations: [breathing(parts)],
    regions: parts.map(({ name }) => regionOf(name, pageFile, page)),
    bones: rig.map(boneOf),
    ikConstraints: [],
    attachmentNames: parts.map(({ name }) => name),
    slots: parts.map(({ name, bones }) => ({ name, bone: bones[0]!, attachment: name, displayIndex: 0 })),
    skins: [
      {
        name: 'default',
        slots: parts.map((part) => ({ name: part.name, displays: [displayOf(part, page)] })),
      },
    ],
    yReversed: false,
  };
}

/**
 * The name must exist in the rig; a misspelt bone gives undefined here and fails once its x is
 * read.
 */
const jointOf = (name: string): Joint => rig.find((joint) => joint.name === name)!;

/**
 * The rig holds places in the picture, a bone wants its offset from the parent: the head at y 160
 * under the chest at 300 rests at 0, -140. No joint is turned at rest, so subtracting is enough.
 * The root has an empty parent and keeps its own place.
 */
function boneOf({ name, parent, x, y }: Joint): Bone {
  const above = parent ? jointOf(parent) : { x: 0, y: 0 };
  return {
    name,
    parent,
    length: 0,
    inheritsRotation: true,
    inheritsScale: true,
    rest: [1, 0, 0, 1, x - above.x, y - above.y],
    skewX: 0,
    skewY: 0,
  };
}

function regionOf(name: string, page: string, { frames }: Page): Region {
  const { x, y, w, h } = frames[name]!;
  return { page, name, x, y, width: w, height: h, frameX: 0, frameY: 0, frameWidth: w, frameHeight: h };
}

/** A stiff part is a picture on its bone; one that bends is a grid whose rows hang on the bones beside them. */
function displayOf(part: Part, page: Page): Display {
  const { name, x, y, width, height, bones } = part;
  const joint = jointOf(bones[0]!);
  const base = { name, attachment: name, width, height };
  // The offset leads from the joint to the middle of the picture. For the swordsman's head that is
  // 226 + 54 - 280 = 0 and 30 + 75 - 160 = -55.
  if (bones.length === 1) {
    return {
      ...base,
      type: DisplayType.IMAGE,
      transform: [1, 0, 0, 1, x + width / 2 - joint.x, y + height / 2 - joint.y],
      bones: [],
      uvs: new Float32Array(0),
      weights: new Float32Array(0),
      triangles: [],
    };
  }
  const region = page.frames[name]!;
  // Tall parts get more rows to bend smoothly: 460 points make 13, and a short part still gets 3.
  const rows = Math.max(3, Math.round(height / rowHeight));
  const mesh = {
    bones: [] as number[],
    uvs: [] as number[],
    weights: [] as number[],
    triangles: [] as number[],
  };
  for (let row = 0; row <= rows; row++) {
    for (let column = 0; column <= columns; column++) {
      const [shareX, shareY] = [column / columns, row / rows];
      mesh.uvs.push(
        (region.x + shareX * region.w) / page.drawing.width,
        (region.y + shareY * region.h) / page.drawing.height,
      );
      hang(mesh, part, x + shareX * width, y + shareY * height);
      // The last row and column close the grid and start no cell. Points are numbered row by row,
      // four to a row, so the cell at row 1, column 2 has corners 6, 7, 10 and 11 and gives the
      // triangles 6, 7, 10 and 7, 11, 10.
      if (row === rows || column === columns) continue;
      const corner = row * (columns + 1) + column;
      const below = corner + columns + 1;
      mesh.triangles.push(corner, corner + 1, below, corner + 1, below + 1, below);
    }
  }
  return {
    ...base,
    type: DisplayType.WEIGHTED_MESH,
    transform: [1, 0, 0, 1, 0, 0],
    bones: mesh.bones,
    uvs: Float32Array.from(mesh.uvs),
    weights: Float32Array.from(mesh.weights),
    triangles: mesh.triangles,
  };
}

/** Between two bones a point follows both, by its nearness. */
function hang(mesh: { bones: number[]; weights: number[] }, { bones }: Part, x: number, y: number): void {
  // Expects the bones from top to bottom. With the cape's joints at 300, 380 and 520, a point at y
  // 450 lies between the last two and takes half from each. Above the first joint or below the
  // last, upper and lower are the same joint and the share is 0, so that joint carries the point
  // alone.
  const joints = bones.map(jointOf);
  let next = joints.findIndex((joint) => joint.y > y);
  if (next < 0) next = joints.length;
  const upper = joints[Math.max(0, next - 1)]!;
  const lower = joints[Math.min(next, joints.length - 1)]!;
  const share = lower.y > upper.y ? Math.max(0, (y - upper.y) / (lower.y - upper.y)) : 0;
  // One point adds a count and two bone indices here, then x, y and weight for both bones; the two
  // weights add up to 1.
  mesh.bones.push(2, rig.indexOf(upper), rig.indexOf(lower));
  mesh.weights.push(x - upper.x, y - upper.y, 1 - share, x - lower.x, y - lower.y, share);
}

/** Breath lifts the chest; all that hangs on it swings a little later. Now and then the eyes close. */
function breathing(parts: readonly Part[]): Animation {
  const lids = parts.findIndex(({ name }) => name === 'lids');
  return {
    name: 'stand',
    durationMs: loopMs,
    boneTracks: rig.flatMap((joint, index) => (joint.sway || joint.rise ? [swing(joint, index)] : [])),
    slotTracks: lids < 0 ? [] : [blink(lids)],
    deforms: [],
    drawOrders: [],
  };
}

/**
 * Eight steps to a swing and one closing key: 9 keys for one swing, 17 for two. A whole number of
 * swings makes the last key equal the first, so the loop closes without a jump. Rise runs from 0
 * to -rise, as y grows downwards, while sway goes to both sides.
 */
function swing({ sway = 0, rise = 0, late = 0, swings = 1 }: Joint, target: number): Track {
  const steps = swings * 8;
  const times: number[] = [];
  const values: number[] = [];
  for (let step = 0; step <= steps; step++) {
    const angle = (step / steps - late) * swings * Math.PI * 2;
    times.push((step / steps) * loopMs);
    values.push(0, -rise * (0.5 - Math.cos(angle) / 2), sway * Math.sin(angle), 1, 1);
  }
  return {
    target,
    times: Float32Array.from(times),
    curves: new Uint8Array(times.length).fill(Curve.LINEAR),
    values: Float32Array.from(values),
  };
}

/**
 * The lids show from 2700 to 2830 ms, 130 ms of each loop, and the held curves switch them without
 * fading.
 */
function blink(slot: number): Track {
  return {
    target: slot,
    times: Float32Array.of(0, 2700, 2830),
    curves: Uint8Array.of(Curve.HOLD, Curve.HOLD, Curve.HOLD),
    values: Float32Array.of(slot, 0, slot, 1, slot, 0),
  };
}
