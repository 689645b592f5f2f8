/*
 * Turns the bytes of a skeleton file into plain objects and turns away files that contradict
 * themselves. The reader moves forward with each read, so the order of the calls, even of fields
 * within an object literal, is the layout of the file: swapping two of them shifts all that
 * follows. Clips come first and become animations once their section records are read; deforms,
 * drawing orders and moments are then added to those animations by number. References are checked
 * last, when all parts are there.
 */
import { ByteReader } from './ByteReader';
import {
  type Animation,
  type Bone,
  type Deform,
  type Display,
  DisplayType,
  type DrawOrder,
  type IkConstraint,
  type MatrixValues,
  type Moment,
  type PathConstraint,
  type Region,
  type SkeletonFile,
  type Skin,
  type Track,
  type TransformConstraint,
} from './SkeletonFile';

export const formatMark = 0x314b_5353;

/** Throws on a file that ends early or names parts that it does not have. */
export function readSkeleton(buffer: ArrayBuffer): SkeletonFile {
  const reader = new ByteReader(buffer);
  if (reader.int32() !== formatMark) throw new Error('No skeleton file');
  const animationClass = reader.text();
  // Which of a clip's tracks move bones and which switch slots is not known yet; the section
  // records after the regions tell.
  const clips = reader.list(reader.uint16(), () => readClip(reader));

  const regions = readRegions(reader);
  const animations = reader.list(reader.uint16(), (index) => sortTracks(clips[index], reader.uint16s(4)));
  const bones = readBones(reader);
  const ikConstraints = reader.list(reader.uint16(), () => readIkConstraint(reader));
  const transformConstraints = reader.list(reader.uint16(), () => readTransformConstraint(reader));
  const pathConstraints = reader.list(reader.uint16(), () => readPathConstraint(reader));
  // The place in this list is the number of the animation. A list longer than the animations
  // throws here, and a shorter one leaves the rest without deforms.
  reader.list(reader.int16(), (index) => animations[index]!.deforms.push(...readDeforms(reader)));
  reader.list(reader.int16(), (index) => animations[index]!.drawOrders.push(...readDrawOrders(reader)));
  // Animations that this list does not reach keep `moments` undefined, which `Skeleton` takes as
  // having none.
  reader.list(reader.int16(), (index) => {
    animations[index]!.moments = readMoments(reader);
  });
  const attachmentNames = reader.list(reader.int16(), () => reader.text());
  const slots = reader.list(reader.int16(), () => ({
    name: reader.text(),
    bone: reader.text(),
    attachment: reader.text(),
    displayIndex: reader.int16(),
  }));
  const skins = readSkins(reader);
  const yReversed = reader.uint8() === 1;
  const file: SkeletonFile = {
    animationClass,
    animations,
    regions,
    bones,
    ikConstraints,
    transformConstraints,
    pathConstraints,
    attachmentNames,
    slots,
    skins,
    yReversed,
  };
  // Tracks are read before the bones and slots they name, so their numbers can be checked only
  // now.
  checkReferences(file);
  return file;
}

interface Clip {
  name: string;
  durationMs: number;
  tracks: Track[];
}

function readClip(reader: ByteReader): Clip {
  return {
    name: reader.text(),
    durationMs: reader.float32(),
    tracks: reader.list(reader.uint16(), () => {
      // Times, curves and values stand in three blocks, not key by key: 3 keys of 5 values are 3
      // times, 3 curve bytes and 15 values.
      const target = reader.uint16();
      const keys = reader.uint16();
      const valuesPerKey = reader.uint8();
      return {
        target,
        times: reader.float32s(keys),
        curves: Uint8Array.from(reader.list(keys, () => reader.uint8())),
        values: reader.float32s(keys * valuesPerKey),
      };
    }),
  };
}

/** The section record counts the tracks of bones, slots, IK constraints and paths, in this order. */
function sortTracks(clip: Clip | undefined, section: number[]): Animation {
  // All four counts must add up to the clip's tracks. A section of 4, 2, 1, 0 needs 7: tracks 0 to
  // 3 go to bones, 4 and 5 to slots, and the last one is counted but not kept.
  const count = section.reduce((sum, each) => sum + each, 0);
  if (!clip || count !== clip.tracks.length) throw new Error('Animation without its tracks');
  const [bones = 0, slots = 0] = section;
  return {
    name: clip.name,
    durationMs: clip.durationMs,
    boneTracks: clip.tracks.slice(0, bones),
    slotTracks: clip.tracks.slice(bones, bones + slots),
    deforms: [],
    drawOrders: [],
  };
}

function readRegions(reader: ByteReader): Region[] {
  const count = reader.int32();
  // Page and region names alternate in a single text, so region 1 takes entries 2 and 3.
  const names = reader.text().split('\n');
  return reader.list(count, (index) => {
    const numbers = reader.float32s(8);
    const [x = 0, y = 0, width = 0, height = 0, frameX = 0, frameY = 0, frameWidth = 0, frameHeight = 0] =
      numbers;
    // NaN in a frame field stands for no frame. The offsets then become 0 and the sizes those of
    // the region, by which `SlotDrawing` sees that nothing was trimmed.
    return {
      page: names[index * 2] ?? '',
      name: names[index * 2 + 1] ?? '',
      x,
      y,
      width,
      height,
      frameX: frameX || 0,
      frameY: frameY || 0,
      frameWidth: Number.isNaN(frameWidth) ? width : frameWidth,
      frameHeight: Number.isNaN(frameHeight) ? height : frameHeight,
    };
  });
}

function readBones(reader: ByteReader): Bone[] {
  // The matrices follow in a block of their own, so bones start out with the identity and keep it
  // if that block is empty.
  const bones: Bone[] = reader.list(reader.int16(), () => ({
    name: reader.text(),
    parent: reader.text(),
    length: reader.float32(),
    inheritsRotation: reader.int8() !== 1,
    inheritsScale: reader.int8() !== 1,
    rest: [1, 0, 0, 1, 0, 0],
    skewX: 0,
    skewY: 0,
  }));
  const matrixLength = reader.uint16();
  const valueCount = reader.uint16();
  // The second number counts values, not bones: 80 values at 8 each are 10 matrices. A matrix
  // length of 0 would make the division useless as a count.
  reader.list(matrixLength ? Math.floor(valueCount / matrixLength) : 0, (index) => {
    const rest = readMatrix(reader);
    const [skewX = 0, skewY = 0] = matrixLength === 8 ? reader.float32s(2) : [];
    // A matrix without a bone is still read to keep the place in the file, then lands in an object
    // that is thrown away.
    Object.assign(bones[index] ?? {}, { rest, skewX, skewY });
  });
  return bones;
}

function readMatrix(reader: ByteReader): MatrixValues {
  return reader.list(6, () => reader.float32()) as MatrixValues;
}

function readIkConstraint(reader: ByteReader): IkConstraint {
  const bones = reader.list(reader.uint16(), () => {
    // The text before each bone number, and the one after the constraint's name, are not kept but
    // have to be read past.
    reader.text();
    return reader.int16();
  });
  const name = reader.text();
  reader.text();
  return { name, bones, target: reader.int16(), bendDirection: reader.float32(), mix: reader.float32() };
}

/**
 * Here the bones come before the name, while path constraints have the name first.
 */
function readTransformConstraint(reader: ByteReader): TransformConstraint {
  return {
    bones: reader.int16s(reader.uint16()),
    name: reader.text(),
    target: reader.int16(),
    rotateMix: reader.float32(),
    translateMix: reader.float32(),
    scaleMix: reader.float32(),
    shearMix: reader.float32(),
    offsetRotation: reader.float32(),
    offsetX: reader.float32(),
    offsetY: reader.float32(),
    offsetScaleX: reader.float32(),
    offsetScaleY: reader.float32(),
    offsetShearY: reader.float32(),
  };
}

function readPathConstraint(reader: ByteReader): PathConstraint {
  return {
    name: reader.text(),
    bones: reader.int16s(reader.uint16()),
    target: reader.text(),
    positionMode: reader.text(),
    spacingMode: reader.text(),
    rotateMode: reader.text(),
    offsetRotation: reader.float32(),
    position: reader.float32(),
    spacing: reader.float32(),
    rotateMix: reader.float32(),
    translateMix: reader.float32(),
  };
}

function readDeforms(reader: ByteReader): Deform[] {
  const skins = reader.list(reader.uint8(), () => {
    const skin = reader.text();
    // Three levels of lists are flattened into one, so each deform carries its skin and slot
    // itself.
    const slots = reader.list(reader.int16(), () =>
      reader.list(reader.int16(), () => ({
        skin,
        slot: reader.int16(),
        attachment: reader.text(),
        keys: reader.list(reader.int16(), () => ({
          tween: reader.int8() === 1,
          time: reader.float32(),
          vertices: reader.float32s(reader.int16()),
        })),
      })),
    );
    return slots.flat();
  });
  return skins.flat();
}

function readDrawOrders(reader: ByteReader): DrawOrder[] {
  return reader.list(reader.int16(), () => ({
    time: reader.float32(),
    slots: reader.int16s(reader.int16()),
  }));
}

function readMoments(reader: ByteReader): Moment[] {
  const moments = reader.list(reader.int16(), () => ({
    name: reader.text(),
    intValue: reader.int32(),
    floatValue: reader.float32(),
    stringValue: reader.text(),
    time: reader.float32(),
  }));
  // `Skeleton` walks the moments with one index and waits at the first that is still to come; out
  // of order, a late one would hold back earlier ones. Moments of the same time keep the order of
  // the file.
  return moments.sort((one, other) => one.time - other.time);
}

function readSkins(reader: ByteReader): Skin[] {
  const names = reader.text().split('\n');
  let next = 0;
  // All names stand in one text ahead of the numbers and are used up in reading order: skin, slot,
  // then name and attachment of each display. Calling this once too often or too seldom would
  // misname all that follow.
  const name = (): string => names[next++] ?? '';
  return reader.list(reader.uint8(), () => ({
    name: name(),
    slots: reader.list(reader.uint8(), () => ({
      name: name(),
      displays: reader.list(reader.uint8(), () => readDisplay(reader, name(), name())),
    })),
  }));
}

function readDisplay(reader: ByteReader, name: string, attachment: string): Display {
  const transform = readMatrix(reader);
  const width = reader.float32();
  const height = reader.float32();
  const type = reader.uint8();
  reader.uint16(); // number of points, which the arrays tell as well
  const bones = reader.uint16s(reader.uint16());
  const uvs = reader.float32s(reader.uint16());
  const weights = reader.float32s(reader.uint16());
  const triangles = reader.uint16s(reader.uint16());
  const path = reader.float32s(reader.uint16());
  reader.float32s(reader.uint16()); // lengths of a path's curves at rest
  return { name, attachment, transform, width, height, type, bones, uvs, weights, triangles, path };
}

/** Drawing trusts these numbers. */
function checkReferences(file: SkeletonFile): void {
  const {
    animations,
    bones,
    ikConstraints,
    transformConstraints = [],
    pathConstraints = [],
    slots,
    skins,
  } = file;
  const check = (valid: boolean, what: string): void => {
    if (!valid) throw new Error(`Skeleton with a wrong ${what}`);
  };
  const isBone = (index: number): boolean => index >= 0 && index < bones.length;
  const isSlot = (index: number): boolean => index >= 0 && index < slots.length;
  for (const { boneTracks, slotTracks, deforms, drawOrders } of animations) {
    // Five values a key: x, y, rotation and the two scales.
    check(
      boneTracks.every(({ target, times, values }) => isBone(target) && values.length === times.length * 5),
      'bone track',
    );
    check(
      slotTracks.every(({ target, times, values }) => isSlot(target) && values.length === times.length * 2),
      'slot track',
    );
    check(
      deforms.every(({ slot }) => isSlot(slot)),
      'deformed slot',
    );
    // `Skeleton` looks up a slot for each place, so an order has to fill all places.
    check(
      drawOrders.every(({ slots: order }) => order.length === slots.length && order.every(isSlot)),
      'drawing order',
    );
  }
  for (const { bones: limbs, target } of ikConstraints) {
    check(limbs.length > 0 && limbs.length <= 2 && limbs.every(isBone) && isBone(target), 'IK constraint');
  }
  for (const { bones: followers, target } of transformConstraints) {
    check(followers.every(isBone) && isBone(target), 'transform constraint');
  }
  for (const { bones: strung } of pathConstraints) check(strung.every(isBone), 'path constraint');
  for (const display of skins.flatMap((skin) => skin.slots.flatMap(({ displays }) => displays))) {
    if (display.type === DisplayType.IMAGE) continue;
    // A path is not drawn as triangles, so only its bones and weights have to agree.
    if (display.type === DisplayType.PATH) {
      check(countPoints(display, isBone) >= 0, 'path');
      continue;
    }
    const points = countPoints(display, isBone);
    // Each point has two uvs. The -1 of a failed count is caught as well, since no length is -2.
    check(points * 2 === display.uvs.length, 'mesh');
    // The numbers are read unsigned, so the upper bound is enough: with 4 points, 0 to 3 pass.
    check(
      display.triangles.every((point) => point < points),
      'triangle',
    );
  }
}

/** -1 when bones and weights do not belong together. */
function countPoints({ bones, weights }: Display, isBone: (index: number) => boolean): number {
  // Without bones the weights are plain x, y pairs: 8 numbers are 4 points.
  if (!bones.length) return weights.length / 2;
  let points = 0;
  let influences = 0;
  for (let at = 0; at < bones.length; points++) {
    // The list is made of runs, a count and then that many bones. 2, 0, 3, 1, 0 are two points
    // with 3 influences, which need 9 weights. A run that goes past the end meets undefined,
    // counts as bone -1 and fails.
    const count = bones[at++]!;
    for (const end = at + count; at < end; at++, influences++) if (!isBone(bones[at] ?? -1)) return -1;
  }
  return influences * 3 === weights.length ? points : -1;
}
