/*
 * Pulls bones toward another bone or onto a path, changing their matrices in place. Angles and
 * lengths are read off the columns, and mixes weigh the change: 0 keeps the bone, 1 takes over the
 * wanted value. `putOnPath` hands back the start for the next bone, so a row of bones has to be
 * placed in order, each call fed with the last answer.
 */
import type { CurveLine } from './CurveLine';
import type { PathConstraint, TransformConstraint } from './SkeletonFile';

const degrees = Math.PI / 180;

/** Columns a, b and c, d of a bone, then its place x, y, in the skeleton's space. */
export type BoneMatrix = Float64Array;

/** Makes a bone take after its target. */
export function takeAfter(bone: BoneMatrix, target: BoneMatrix, constraint: TransformConstraint): void {
  const { rotateMix, translateMix, scaleMix, shearMix, offsetX, offsetY } = constraint;
  const hand = handOf(target);
  const angleX = angleOf(target, 0);
  if (rotateMix) {
    const wanted = angleX + constraint.offsetRotation * degrees * hand;
    // Half a mix from 170 to -170 degrees moves by 10 to 180, since the gap of -340 is first
    // brought to 20.
    turn(bone, shortWay(wanted - angleOf(bone, 0)) * rotateMix);
  }
  if (translateMix) {
    const x = target[0]! * offsetX + target[2]! * offsetY + target[4]!;
    const y = target[1]! * offsetX + target[3]! * offsetY + target[5]!;
    move(bone, x, y, translateMix);
  }
  if (scaleMix) {
    stretch(bone, 0, lengthOf(target, 0) + constraint.offsetScaleX, scaleMix);
    stretch(bone, 2, lengthOf(target, 2) + constraint.offsetScaleY, scaleMix);
  }
  if (shearMix) {
    // Shear is the angle between the two axes, so the bone's x axis stays put. With a target at 0
    // and 90 degrees, a bone at 30 and 100 and a mix of 0.5, the y axis goes to 110.
    const wanted = angleOf(target, 2) - angleX + constraint.offsetShearY * degrees * hand;
    const present = angleOf(bone, 2);
    const angle = present + shortWay(wanted - (present - angleOf(bone, 0))) * shearMix;
    const length = lengthOf(bone, 2);
    bone[2] = Math.cos(angle) * length;
    bone[3] = Math.sin(angle) * length;
  }
}

/** Puts a bone on the path and answers where the next one begins. */
export function putOnPath(
  bone: BoneMatrix,
  boneLength: number,
  path: CurveLine,
  start: number,
  constraint: PathConstraint,
): number {
  const { spacingMode, rotateMode, spacing, rotateMix, translateMix, offsetRotation } = constraint;
  // Taken before `stretch` below changes the x axis. With "length", spacing 10 and a 50 long bone
  // at scale 1.2 put the next start 70 further on.
  const drawnLength = boneLength * lengthOf(bone, 0);
  const share = spacingMode === 'percent' ? path.length : 1;
  const next = start + spacing * share + (spacingMode === 'length' ? drawnLength : 0);

  const { x, y, angle: tangent } = path.at(start);
  const end = path.at(next);
  const angle = rotateMode === 'tangent' ? tangent : Math.atan2(end.y - y, end.x - x);
  if (rotateMode === 'chainscale' && boneLength) {
    stretch(bone, 0, Math.hypot(end.x - x, end.y - y) / boneLength, rotateMix);
  }
  turn(bone, shortWay(angle + offsetRotation * degrees * handOf(bone) - angleOf(bone, 0)) * rotateMix);
  move(bone, x, y, translateMix);
  return next;
}

/** 1, or -1 for a mirrored bone, whose turns run backwards. */
function handOf(bone: BoneMatrix): number {
  return bone[0]! * bone[3]! < bone[1]! * bone[2]! ? -1 : 1;
}

/** `axis` is 0 for x and 2 for y. */
function angleOf(bone: BoneMatrix, axis: number): number {
  return Math.atan2(bone[axis + 1]!, bone[axis]!);
}

function lengthOf(bone: BoneMatrix, axis: number): number {
  return Math.hypot(bone[axis]!, bone[axis + 1]!);
}

function move(bone: BoneMatrix, x: number, y: number, mix: number): void {
  bone[4]! += (x - bone[4]!) * mix;
  bone[5]! += (y - bone[5]!) * mix;
}

function turn(bone: BoneMatrix, angle: number): void {
  const cosine = Math.cos(angle);
  const sine = Math.sin(angle);
  for (let axis = 0; axis < 4; axis += 2) {
    const x = bone[axis]!;
    const y = bone[axis + 1]!;
    bone[axis] = cosine * x - sine * y;
    bone[axis + 1] = sine * x + cosine * y;
  }
}

function stretch(bone: BoneMatrix, axis: number, wanted: number, mix: number): void {
  const length = lengthOf(bone, axis);
  // A column of length 0 has no direction to stretch along, and the division would end in NaN.
  if (!length) return;
  const factor = 1 + (wanted / length - 1) * mix;
  bone[axis]! *= factor;
  bone[axis + 1]! *= factor;
}

/** The same turn, at most half a round. */
export function shortWay(angle: number): number {
  // 270 degrees become -90; exactly half a round comes out as -180.
  return angle - Math.round(angle / (2 * Math.PI)) * 2 * Math.PI;
}
