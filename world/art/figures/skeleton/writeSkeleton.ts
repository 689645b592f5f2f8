/*
 * Turns a SkeletonFile into bytes in one fixed order, from the mark and the animation tracks
 * through regions, bones and constraints to slots and skins. ByteWriter collects the bytes, and
 * the functions after it decide what comes next. No section carries a label, so a moved section or
 * a count of another width would shift whatever a reader finds after it. Animations are walked
 * several times, once for each kind of data, and have to keep their order between the walks.
 */
import { formatMark } from '../../../../src/engine/skeleton/readSkeleton';
import type { Animation, Display, SkeletonFile, Track } from '../../../../src/engine/skeleton/SkeletonFile';

/** Writes numbers one after another, little end first. */
class ByteWriter {
  private readonly out: number[] = [];
  /**
   * Room for one number, shared by int32 and float32; putNumber has to copy it out before the next
   * one is set.
   */
  private readonly number = new DataView(new ArrayBuffer(4));

  get bytes(): Uint8Array<ArrayBuffer> {
    return Uint8Array.from(this.out);
  }

  /**
   * Negative values become two's complement: -1 is written as 255.
   */
  int8(value: number): this {
    return this.uint8(value & 0xff);
  }
  /**
   * Meant for 0 to 255; of a larger whole number only the low byte survives in `bytes`.
   */
  uint8(value: number): this {
    this.out.push(value);
    return this;
  }
  int16(value: number): this {
    return this.uint16(value & 0xffff);
  }
  /**
   * Low byte first: 300 goes out as 44 and 1. The range ends at 65535.
   */
  uint16(...values: number[]): this {
    for (const value of values) this.out.push(value & 0xff, value >> 8);
    return this;
  }
  int32(value: number): this {
    this.number.setInt32(0, value, true);
    return this.putNumber();
  }
  float32(...values: number[]): this {
    for (const value of values) {
      this.number.setFloat32(0, value, true);
      this.putNumber();
    }
    return this;
  }
  text(value: string): this {
    // The length counts UTF-8 bytes, not characters: "é" counts as 2.
    const bytes = new TextEncoder().encode(value);
    this.uint16(bytes.length);
    this.out.push(...bytes);
    return this;
  }

  /** The count, then each element. */
  list<T>(count: (value: number) => unknown, items: readonly T[], write: (item: T) => unknown): this {
    // The count method arrives detached from its object, so it gets its `this` back here.
    count.call(this, items.length);
    for (const item of items) write(item);
    return this;
  }

  private putNumber(): this {
    for (let byte = 0; byte < 4; byte++) this.out.push(this.number.getUint8(byte));
    return this;
  }
}

/** The bytes of a ".sk" file; the client's `readSkeleton` is its other half. */
export function writeSkeleton(file: SkeletonFile): Uint8Array<ArrayBuffer> {
  const out = new ByteWriter();
  // Detached methods, good only as the count argument of `list`; called directly they would have
  // no `this`.
  const { int16, uint8, uint16 } = out;
  out.int32(formatMark).text(file.animationClass);
  out.list(uint16, file.animations, (animation) => {
    out.text(animation.name).float32(animation.durationMs);
    out.list(uint16, tracksOf(animation), (track) => writeTrack(out, track));
  });

  // Two lines for each region, page and then name, so neither may hold a line break.
  out.int32(file.regions.length).text(file.regions.flatMap(({ page, name }) => [page, name]).join('\n'));
  for (const { x, y, width, height, frameX, frameY, frameWidth, frameHeight } of file.regions) {
    out.float32(x, y, width, height, frameX, frameY, frameWidth, frameHeight);
  }
  // Splits the tracks written earlier: 3 bone tracks and 1 slot track give 3, 1, 0, 0, and the
  // first three tracks are those of bones.
  out.list(uint16, file.animations, ({ boneTracks, slotTracks }) =>
    out.uint16(boneTracks.length, slotTracks.length, 0, 0),
  );
  // The flags are stored the other way round: a bone that inherits writes 0.
  out.list(int16, file.bones, ({ name, parent, length, inheritsRotation, inheritsScale }) =>
    out
      .text(name)
      .text(parent)
      .float32(length)
      .int8(inheritsRotation ? 0 : 1)
      .int8(inheritsScale ? 0 : 1),
  );
  // Eight numbers for a bone, six of its rest matrix and two skews: 4 bones announce 32.
  out.uint16(8, file.bones.length * 8);
  for (const { rest, skewX, skewY } of file.bones) out.float32(...rest, skewX, skewY);
  // Bones are held as indices into file.bones and written both by name and by index.
  out.list(uint16, file.ikConstraints, ({ name, bones, target, bendDirection, mix }) => {
    out.list(uint16, bones, (bone) => out.text(file.bones[bone]!.name).int16(bone));
    out.text(name).text(file.bones[target]!.name).int16(target).float32(bendDirection, mix);
  });
  // A file without these constraints still writes a count of 0, which keeps the following sections
  // in place.
  out.list(uint16, file.transformConstraints ?? [], (constraint) => {
    out.list(uint16, constraint.bones, (bone) => out.int16(bone));
    out.text(constraint.name).int16(constraint.target);
    out.float32(constraint.rotateMix, constraint.translateMix, constraint.scaleMix, constraint.shearMix);
    out.float32(constraint.offsetRotation, constraint.offsetX, constraint.offsetY);
    out.float32(constraint.offsetScaleX, constraint.offsetScaleY, constraint.offsetShearY);
  });
  // Here the target goes out as text, while the constraints before this write an index.
  out.list(uint16, file.pathConstraints ?? [], (constraint) => {
    out.text(constraint.name).list(uint16, constraint.bones, (bone) => out.int16(bone));
    out.text(constraint.target).text(constraint.positionMode);
    out.text(constraint.spacingMode).text(constraint.rotateMode);
    out.float32(constraint.offsetRotation, constraint.position, constraint.spacing);
    out.float32(constraint.rotateMix, constraint.translateMix);
  });
  out.list(int16, file.animations, ({ deforms }) =>
    out.list(uint8, deforms, ({ skin, slot, attachment, keys }) => {
      out.text(skin).int16(1).int16(1).int16(slot).text(attachment);
      out.list(int16, keys, ({ tween, time, vertices }) =>
        out
          .int8(tween ? 1 : 0)
          .float32(time)
          .int16(vertices.length)
          .float32(...vertices),
      );
    }),
  );
  out.list(int16, file.animations, ({ drawOrders }) =>
    out.list(int16, drawOrders, ({ time, slots }) =>
      out.float32(time).list(int16, slots, (slot) => out.int16(slot)),
    ),
  );
  out.list(int16, file.animations, ({ moments = [] }) =>
    out.list(int16, moments, ({ name, intValue, floatValue, stringValue, time }) =>
      out.text(name).int32(intValue).float32(floatValue).text(stringValue).float32(time),
    ),
  );
  out.list(int16, file.attachmentNames, (name) => out.text(name));
  out.list(int16, file.slots, ({ name, bone, attachment, displayIndex }) =>
    out.text(name).text(bone).text(attachment).int16(displayIndex),
  );
  writeSkins(out, file);
  return out.uint8(file.yReversed ? 1 : 0).bytes;
}

/**
 * Bone tracks have to come first, since only the two counts written later tell them from slot
 * tracks.
 */
function tracksOf({ boneTracks, slotTracks }: Animation): Track[] {
  return [...boneTracks, ...slotTracks];
}

/**
 * The byte after the counts is the number of values in a key: 10 values at 2 times give 5. A track
 * without keys divides 0 by 0, and that NaN ends up as byte 0.
 */
function writeTrack(out: ByteWriter, { target, times, curves, values }: Track): void {
  out
    .uint16(target, times.length)
    .uint8(values.length / times.length)
    .float32(...times);
  for (const curve of curves) out.uint8(curve);
  out.float32(...values);
}

/** All names stand before, in the order in which the skins need them. */
function writeSkins(out: ByteWriter, { skins }: SkeletonFile): void {
  const names = skins.flatMap((skin) => [
    skin.name,
    ...skin.slots.flatMap(({ name, displays }) => [
      name,
      ...displays.flatMap((display) => [display.name, display.attachment]),
    ]),
  ]);
  out.text(names.join('\n'));
  // Walks skins, slots and displays in the order of the names before it, so names and entries
  // match by position alone. The counts take one byte, which limits a slot to 255 displays and so
  // a clip to 255 frames.
  out.list(out.uint8, skins, ({ slots }) =>
    out.list(out.uint8, slots, ({ displays }) =>
      out.list(out.uint8, displays, (display) => writeDisplay(out, display)),
    ),
  );
}

function writeDisplay(out: ByteWriter, display: Display): void {
  const { transform, width, height, type, bones, uvs, weights, triangles, path = [] } = display;
  // The length of the uvs is written twice, here after the type and again right before the
  // numbers.
  out
    .float32(...transform, width, height)
    .uint8(type)
    .uint16(uvs.length);
  out.uint16(bones.length, ...bones);
  out.uint16(uvs.length).float32(...uvs);
  out.uint16(weights.length).float32(...weights);
  out.uint16(triangles.length, ...triangles);
  out.uint16(path.length).float32(...path);
  out.uint16(0); // lengths of a path's curves at rest
}
