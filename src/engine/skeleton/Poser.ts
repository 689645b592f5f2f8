/*
 * Turns a moment of an animation into the points that each slot draws. Every `setPose` starts
 * again from the bones' rest, adds the bone tracks to `local`, multiplies that down the tree into
 * `world`, chooses the displays, lets the constraints correct the bones and only then places the
 * points. Bones are handled by index, parents before children, and the single passes rely on it.
 * Work arrays, some of them shared by all posers of the module, are overwritten by the next call,
 * so their values must be used at once.
 */
import { CurveLine } from './CurveLine';
import { putOnPath, shortWay, takeAfter } from './constraints';
import {
  type Animation,
  type Bone,
  Curve,
  type Deform,
  type Display,
  DisplayType,
  type IkConstraint,
  type PathConstraint,
  type SkeletonFile,
  type Track,
} from './SkeletonFile';

const degrees = Math.PI / 180;

/** What one slot shows at a moment: four corners of a picture or the points of a mesh, in the skeleton's space. */
export interface SlotPose {
  /**
   * While this is null, `points` keeps what an earlier moment left there, so look here first.
   */
  display: Display | null;
  alpha: number;
  /**
   * Pairs of x and y. A display with another number of points brings a new array, so don't hold on
   * to this one between poses.
   */
  points: Float32Array;
}

export interface Pose {
  slots: SlotPose[];
  /** Slots from back to front; null: as they stand in the file. */
  order: readonly number[] | null;
}

/** The displays of one skin by slot and attachment name. */
export type SkinDisplays = readonly ReadonlyMap<string, Display>[];

/** Works out where everything stands at a moment of an animation. */
export class Poser {
  /** Skins in the file's order. What a skin lacks is taken from the first. */
  readonly skins: SkinDisplays[];

  /**
   * Smaller than the bone's own index, or -1 for a bone that hangs on the root.
   */
  private readonly parents: number[];
  private readonly boneOfSlot: number[];
  /** 1 or -1: which way limbs bend. */
  private readonly bendSign: number;
  /**
   * The values in the order of `local`; never written after the constructor.
   */
  private readonly rests: Float64Array[];
  /** Own place, rotation x and y in radians and scales of each bone, while a pose is worked out. */
  private readonly local: Float64Array[];
  /** Columns a, b, c, d and the place x, y of each bone in the skeleton's space. */
  private readonly world: Float64Array[];
  private readonly root = Float64Array.of(1, 0, 0, 1, 0, 0);
  /**
   * Bone tracks fill all five: x, y, degrees, scale x and scale y. Slot tracks fill two:
   * attachment index and alpha.
   */
  private readonly sample = new Float64Array(5);
  private readonly line = new CurveLine();

  constructor(private readonly file: SkeletonFile) {
    const { bones, slots, animationClass, yReversed } = file;
    const boneIndex = new Map(bones.map(({ name }, index) => [name, index]));
    this.parents = bones.map(({ parent }, index) => {
      const found = boneIndex.get(parent) ?? -1;
      // A parent that is unknown or stands later counts as none. So one pass in rising order finds
      // each parent finished, and climbing the parents comes to an end.
      return found < index ? found : -1;
    });
    this.boneOfSlot = slots.map(({ bone }) => boneIndex.get(bone) ?? 0);
    this.bendSign = animationClass === 'Dragon' ? 1 : -1;
    this.rests = bones.map(restOf);
    this.local = this.rests.map((rest) => rest.slice());
    this.world = bones.map(() => new Float64Array(6));
    // Turns the y axis over for the whole skeleton: a bone without parent at y 10 lands at -10.
    if (yReversed) this.root[3] = -1;
    this.skins = this.collectSkins();
  }

  createPose(): Pose {
    const slots = this.file.slots.map(() => ({ display: null, alpha: 1, points: new Float32Array(0) }));
    return { slots, order: null };
  }

  /** Writes into the given pose, and allocates only for slots whose picture has changed. */
  setPose(pose: Pose, animation: Animation | undefined, timeMs: number, skin: number): void {
    // Tracks hold changes against the rest, so without this reset each call would add to the one
    // before.
    for (let bone = 0; bone < this.rests.length; bone++) this.local[bone]!.set(this.rests[bone]!);
    if (animation) for (const track of animation.boneTracks) this.moveBone(track, timeMs);
    for (let bone = 0; bone < this.rests.length; bone++) this.placeBone(bone);

    const displays = this.skins[skin] ?? this.skins[0];
    for (let slot = 0; slot < this.file.slots.length; slot++) {
      const { attachment, displayIndex } = this.file.slots[slot]!;
      const shown = pose.slots[slot]!;
      shown.display = displayIndex < 0 ? null : (displays?.[slot]?.get(attachment) ?? null);
      shown.alpha = 1;
    }
    if (animation && displays) {
      for (const track of animation.slotTracks) this.changeSlot(pose, track, timeMs, displays);
    }
    // Needs the displays chosen above, since a path constraint works only while its slot shows a
    // path.
    this.solveConstraints(pose, animation, timeMs);
    pose.order = animation ? orderAt(animation, timeMs) : null;
    // Comes last because constraints still move bones; a slot whose path was placed for them is
    // placed again here.
    for (let slot = 0; slot < this.file.slots.length; slot++) {
      this.placeDisplay(pose.slots[slot]!, slot, animation, timeMs);
    }
  }

  private collectSkins(): SkinDisplays[] {
    const ofSkin = (index: number): Map<string, Display>[] =>
      this.file.slots.map(({ name }) => {
        // A skin may name a slot more than once; the displays are joined, and of equal attachments
        // the later one wins.
        const slots = this.file.skins[index]?.slots.filter((slot) => slot.name === name) ?? [];
        return new Map(
          slots.flatMap(({ displays }) => displays.map((display) => [display.attachment, display])),
        );
      });
    const first = ofSkin(0);
    // Own displays come second and so replace the first skin's: with hat and cape in the first and
    // only a hat here, the result is this hat and that cape.
    return this.file.skins.map((_, index) =>
      index === 0 ? first : ofSkin(index).map((own, slot) => new Map([...first[slot]!, ...own])),
    );
  }

  private moveBone(track: Track, timeMs: number): void {
    const change = sampleTrack(track, timeMs, this.sample);
    const local = this.local[track.target]!;
    local[0]! += change[0]!;
    local[1]! += change[1]!;
    // The one angle turns both axes, so a skew from the rest stays as it is.
    local[2]! += change[2]! * degrees;
    local[3]! += change[2]! * degrees;
    local[4]! *= change[3]!;
    local[5]! *= change[4]!;
  }

  private placeBone(bone: number): void {
    const local = this.local[bone]!;
    const parent = this.parentMatrix(bone);
    const world = this.world[bone]!;
    // The place follows the parent's full matrix; the two inherit flags concern only the axes
    // below.
    world[4] = parent[0]! * local[0]! + parent[2]! * local[1]! + parent[4]!;
    world[5] = parent[1]! * local[0]! + parent[3]! * local[1]! + parent[5]!;

    const { inheritsRotation, inheritsScale } = this.file.bones[bone]!;
    // A parent scaled to nothing would otherwise cause a division by zero below.
    const stretchX = Math.hypot(parent[0]!, parent[1]!) || 1;
    const stretchY = Math.hypot(parent[2]!, parent[3]!) || 1;
    const scaleX = inheritsScale ? 1 : 1 / stretchX;
    const scaleY = inheritsScale ? 1 : 1 / stretchY;
    // Without rotation only the lengths of the parent's axes are left: 0, 2, -2, 0, a quarter turn
    // at double size, becomes 2, 0, 0, 2. Without scale these are divided away too, which gives 1,
    // 0, 0, 1.
    const parentA = (inheritsRotation ? parent[0]! : stretchX) * scaleX;
    const parentB = inheritsRotation ? parent[1]! * scaleX : 0;
    const parentC = inheritsRotation ? parent[2]! * scaleY : 0;
    const parentD = (inheritsRotation ? parent[3]! : stretchY) * scaleY;
    const a = Math.cos(local[2]!) * local[4]!;
    const b = Math.sin(local[2]!) * local[4]!;
    const c = -Math.sin(local[3]!) * local[5]!;
    const d = Math.cos(local[3]!) * local[5]!;
    world[0] = parentA * a + parentC * b;
    world[1] = parentB * a + parentD * b;
    world[2] = parentA * c + parentC * d;
    world[3] = parentB * c + parentD * d;
  }

  private parentMatrix(bone: number): Float64Array {
    // Index -1 finds nothing in the list and so leads to the root.
    return this.world[this.parents[bone]!] ?? this.root;
  }

  private solveConstraints(pose: Pose, animation: Animation | undefined, timeMs: number): void {
    const { ikConstraints, transformConstraints = [], pathConstraints = [] } = this.file;
    // The kinds run one after another, and each starts from the bones as the kind before left
    // them.
    for (const constraint of ikConstraints) this.solveIk(constraint);
    for (const constraint of transformConstraints) {
      for (const bone of constraint.bones) {
        takeAfter(this.world[bone]!, this.world[constraint.target]!, constraint);
        // Places the bones below but not this one: `placeBone` would rebuild it from `local`,
        // which knows nothing of a change made straight in `world`.
        this.placeBelow(bone);
      }
    }
    for (const constraint of pathConstraints) {
      const slot = this.file.slots.findIndex(({ name }) => name === constraint.target);
      const shown = pose.slots[slot];
      if (shown?.display?.type !== DisplayType.PATH) continue;
      // The curve has to follow the bones as the constraints so far have left them, and the
      // regular placing comes only later.
      this.placeDisplay(shown, slot, animation, timeMs);
      if (this.line.trace(shown.points)) this.stringBones(constraint);
    }
  }

  private stringBones(constraint: PathConstraint): void {
    const { bones, position, positionMode } = constraint;
    let place = position * (positionMode === 'percent' ? this.line.length : 1);
    for (const bone of bones) {
      // The answer is where the next bone begins, so the order of `bones` matters.
      place = putOnPath(this.world[bone]!, this.file.bones[bone]!.length, this.line, place, constraint);
      this.placeBelow(bone);
    }
  }

  private solveIk({ bones, target, bendDirection, mix }: IkConstraint): void {
    const goal = this.world[target]!;
    const first = bones[0]!;
    const second = bones[1];
    const start = this.world[first]!;
    const dx = goal[4]! - start[4]!;
    const dy = goal[5]! - start[5]!;
    const direction = Math.atan2(dy, dx);
    if (second === undefined) {
      this.turnBone(first, direction, mix);
    } else {
      const upper = Math.hypot(this.world[second]![4]! - start[4]!, this.world[second]![5]! - start[5]!);
      // The file gives the length unscaled, while `upper` is measured between placed joints, so
      // the bone's stretch along x is multiplied in.
      const lower =
        this.file.bones[second]!.length * Math.hypot(this.world[second]![0]!, this.world[second]![1]!);
      // A goal out of reach counts as just reachable, which makes the corner angle 0 and the limb
      // straight.
      const distance = Math.min(Math.hypot(dx, dy), upper + lower);
      const bend = Math.sign(bendDirection || 1) * this.bendSign;
      // The first bone points past the goal by the triangle's corner at its start. With upper 3,
      // lower 4 and distance 5 the cosine is (9 + 25 - 16) / 30 = 0.6, so about 53 degrees to the
      // side that `bend` tells.
      this.turnBone(first, direction - bend * cornerAngle(upper, distance, lower), mix);
      // Carries the second bone's joint along; its direction to the goal is measured from the new
      // place.
      this.placeBelow(first);
      const joint = this.world[second]!;
      this.turnBone(second, Math.atan2(goal[5]! - joint[5]!, goal[4]! - joint[4]!), mix);
    }
    // Both turns are kept in `local`, so placing the bones below once more does not lose them.
    this.placeBelow(first);
  }

  /** Turns a bone towards an angle in the skeleton's space. */
  private turnBone(bone: number, angle: number, mix: number): void {
    const world = this.world[bone]!;
    let turn = shortWay(angle - Math.atan2(world[1]!, world[0]!));
    const parent = this.parentMatrix(bone);
    if (parent[0]! * parent[3]! < parent[1]! * parent[2]!) turn = -turn; // mirrored: turns run backwards
    const local = this.local[bone]!;
    // A mix of 0.5 goes half of the way. Turning both axes alike keeps the bone's shape.
    local[2]! += turn * mix;
    local[3]! += turn * mix;
    // Only this bone is placed; the caller has to follow with `placeBelow`.
    this.placeBone(bone);
  }

  private placeBelow(top: number): void {
    for (let bone = top + 1; bone < this.parents.length; bone++) {
      let parent = this.parents[bone]!;
      // Climbs until the index is no longer above `top`. With parents -1, 0, 1, 0, 2 and top 1,
      // bone 4 climbs over 2 to 1 and is placed, while bone 3 ends at 0 and is left alone.
      while (parent > top) parent = this.parents[parent]!;
      if (parent === top) this.placeBone(bone);
    }
  }

  private changeSlot(pose: Pose, track: Track, timeMs: number, displays: SkinDisplays): void {
    const change = sampleTrack(track, timeMs, this.sample);
    const slot = pose.slots[track.target]!;
    // The track holds an index that may lie between two keys, hence the rounding. One outside the
    // list, such as -1, hides the slot.
    const name = this.file.attachmentNames[Math.round(change[0]!)];
    slot.display = name === undefined ? null : (displays[track.target]!.get(name) ?? null);
    slot.alpha = change[1]!;
  }

  private placeDisplay(
    shown: SlotPose,
    slot: number,
    animation: Animation | undefined,
    timeMs: number,
  ): void {
    const { display } = shown;
    if (!display) return;
    const size = countCoordinates(display);
    if (shown.points.length !== size) shown.points = new Float32Array(size);
    // Weighted points already lie in the space of their bones, so the slot's bone, the display's
    // transform and deforms play no part.
    if (display.bones.length) {
      this.skinMesh(display, shown.points);
      return;
    }
    const bone = this.world[this.boneOfSlot[slot]!]!;
    const own = display.transform;
    // Both give shared arrays that the next display may overwrite; the loop below uses them up at
    // once.
    const source =
      display.type === DisplayType.IMAGE ? corners(display) : deformed(display, slot, animation, timeMs);
    for (let at = 0; at < size; at += 2) {
      const x = own[0] * source[at]! + own[2] * source[at + 1]! + own[4];
      const y = own[1] * source[at]! + own[3] * source[at + 1]! + own[5];
      shown.points[at] = bone[0]! * x + bone[2]! * y + bone[4]!;
      shown.points[at + 1] = bone[1]! * x + bone[3]! * y + bone[5]!;
    }
  }

  private skinMesh({ bones, weights }: Display, points: Float32Array): void {
    let influence = 0;
    // `bones` holds for each point a count and then that many bone indices; `weights` holds x, y
    // and share for each index. So 2, 0, 3, 1, 0 is a point on bones 0 and 3 with the first six
    // weights, then one on bone 0 with the next three.
    for (let at = 0, point = 0; at < bones.length; point += 2) {
      let x = 0;
      let y = 0;
      const count = bones[at++]!;
      for (const end = at + count; at < end; at++, influence += 3) {
        const bone = this.world[bones[at]!]!;
        const ownX = weights[influence]!;
        const ownY = weights[influence + 1]!;
        const share = weights[influence + 2]!;
        x += (bone[0]! * ownX + bone[2]! * ownY + bone[4]!) * share;
        y += (bone[1]! * ownX + bone[3]! * ownY + bone[5]!) * share;
      }
      points[point] = x;
      points[point + 1] = y;
    }
  }
}

function restOf({ rest: [a, b, c, d, x, y], skewX, skewY }: Bone): Float64Array {
  // Each axis gets an angle of its own. As the lengths are never negative, a mirrored bone shows
  // as axes turned apart: with d = -1 the second angle is half a turn.
  const rotationX = Math.atan2(b, a) + skewX * degrees;
  const rotationY = Math.atan2(-c, d) + skewY * degrees;
  return Float64Array.of(x, y, rotationX, rotationY, Math.hypot(a, b), Math.hypot(c, d));
}

/** Angle between the sides `near` and `far` of a triangle. */
function cornerAngle(near: number, far: number, opposite: number): number {
  if (!near || !far) return 0;
  const cosine = (near * near + far * far - opposite * opposite) / (2 * near * far);
  // Sides that form no triangle give a cosine outside the range, and `acos` would answer NaN: 5, 1
  // and opposite 2 make 2.2, taken as 1.
  return Math.acos(Math.min(1, Math.max(-1, cosine)));
}

/** Values between the keys around a moment; before the first and after the last key, theirs. */
function sampleTrack({ times, curves, values }: Track, timeMs: number, into: Float64Array): Float64Array {
  // Values per key: 15 values at 3 times make 5.
  const size = values.length / times.length;
  let next = 0;
  // Stops at the first key later than the moment. With times 0, 100, 200 and moment 150 that is
  // key 2, so the values lie halfway between keys 1 and 2 if the curve is even.
  while (next < times.length && times[next]! <= timeMs) next++;
  const from = Math.max(0, next - 1);
  const to = Math.min(next, times.length - 1);
  const share = from === to ? 0 : easeBetween(times[from]!, times[to]!, timeMs, curves[from]!);
  for (let index = 0; index < size; index++) {
    const start = values[from * size + index]!;
    into[index] = start + (values[to * size + index]! - start) * share;
  }
  return into;
}

function easeBetween(start: number, end: number, time: number, curve: number): number {
  if (curve === Curve.HOLD || time <= start) return 0;
  const share = (time - start) / (end - start);
  // The smooth curve starts and ends slowly: a share of 0.25 becomes about 0.15, while 0.5 stays.
  return curve === Curve.SMOOTH ? (1 - Math.cos(share * Math.PI)) / 2 : share;
}

function orderAt({ drawOrders }: Animation, timeMs: number): readonly number[] | null {
  let order: readonly number[] | null = null;
  // The last match wins, so the times have to rise.
  for (const { time, slots } of drawOrders) if (time <= timeMs) order = slots;
  return order;
}

function countCoordinates({ type, uvs, bones, path }: Display): number {
  if (type === DisplayType.IMAGE) return 8;
  if (type !== DisplayType.PATH) return uvs.length;
  if (!bones.length) return path?.length ?? 0;
  let points = 0;
  // Hops from count to count: 2, 0, 3, 1, 0 is read at 0 and 3, which makes two points.
  for (let at = 0; at < bones.length; at += 1 + bones[at]!) points++;
  return points * 2;
}

const quad = new Float32Array(8);

/** Clockwise from the top left, around the middle. */
function corners({ width, height }: Display): Float32Array {
  // A picture of 100 by 40 gives -50, -20, then 50, -20, then 50, 20, then -50, 20.
  quad[0] = quad[6] = -width / 2;
  quad[2] = quad[4] = width / 2;
  quad[1] = quad[3] = -height / 2;
  quad[5] = quad[7] = height / 2;
  return quad;
}

function deformed(
  { attachment, weights, type, path }: Display,
  slot: number,
  animation: Animation | undefined,
  timeMs: number,
): Float32Array {
  const deform = animation?.deforms.find((each) => each.slot === slot && each.attachment === attachment);
  // Only displays without bones come here, and then `weights` holds plain x, y pairs.
  const rest = type === DisplayType.PATH && path ? path : weights;
  return (deform && deformAt(deform, timeMs, rest.length)) ?? rest;
}

/**
 * Grows but never shrinks, so it may be longer than the display; go by the display's size, not by
 * this length.
 */
let deformedPoints = new Float32Array(0);

function deformAt({ keys }: Deform, timeMs: number, size: number): Float32Array | undefined {
  let from = keys[0];
  let to = from;
  for (const key of keys) {
    to = key;
    if (key.time > timeMs) break;
    from = key;
  }
  // No keys, or keys made for another number of points: the caller falls back to the rest shape.
  if (from?.vertices.length !== size || to?.vertices.length !== size) return undefined;
  // Before the first key and after the last both are the same key, so the share is 0. Without
  // `tween` a key holds until the next.
  const share =
    from.tween && to.time > from.time ? Math.max(0, (timeMs - from.time) / (to.time - from.time)) : 0;
  if (deformedPoints.length < size) deformedPoints = new Float32Array(size);
  for (let at = 0; at < size; at++) {
    deformedPoints[at] = from.vertices[at]! + (to.vertices[at]! - from.vertices[at]!) * share;
  }
  return deformedPoints;
}
