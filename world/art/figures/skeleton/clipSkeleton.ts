/*
 * Turns the page of a sprite clip into skeleton data: each frame becomes an image display of one
 * slot, and a single slot track switches between them while the root bone stands still. Regions,
 * attachments and displays share the frame names and are made from the same list in the same
 * order, so the index in a key fits all three.
 */
import {
  Curve,
  type Display,
  DisplayType,
  type SkeletonFile,
} from '../../../../src/engine/skeleton/SkeletonFile';
import type { ClipPage } from '../clips/clips';

const slot = 'picture';

/** Plays the frames of an effect as a skeleton of one bone, for those who ask for a ".sk" file. */
export function clipSkeleton(
  path: string,
  { frames, framesPerSecond, width, height }: ClipPage,
): SkeletonFile {
  // Only the last part of the path counts: "ani.d/shengji" gives "shengji.png", and a path without
  // a slash is kept whole.
  const page = `${path.slice(path.lastIndexOf('/') + 1)}.png`;
  // At 20 frames per second a frame takes 50 ms: key 3 stands at 150 ms, and 8 frames last 400 ms,
  // which leaves the last one its full time.
  const frameMs = 1000 / framesPerSecond;
  const names = frames.map((_, index) => `frame${index}`);
  const displays = frames.map((frame, index): Display => {
    const { x, y, left, top } = frame;
    // Corners go round from the top left as shares of the page: a frame 50 wide at left 100 on a
    // page 200 wide spans 0.5 to 0.75. The transform places the middle, so x -40 and width 100
    // give 10.
    const [right, bottom] = [left + frame.width, top + frame.height];
    return {
      name: names[index]!,
      attachment: names[index]!,
      transform: [1, 0, 0, 1, x + frame.width / 2, y + frame.height / 2],
      width: frame.width,
      height: frame.height,
      type: DisplayType.IMAGE,
      bones: [],
      uvs: Float32Array.of(
        ...[left / width, top / height, right / width, top / height],
        ...[right / width, bottom / height, left / width, bottom / height],
      ),
      weights: new Float32Array(0),
      triangles: [],
    };
  });
  return {
    animationClass: 'Dragon',
    animations: [
      {
        name: 'play',
        durationMs: frames.length * frameMs,
        boneTracks: [],
        slotTracks: [
          {
            target: 0,
            times: Float32Array.from(frames, (_, index) => index * frameMs),
            curves: new Uint8Array(frames.length).fill(Curve.HOLD),
            values: Float32Array.from(frames.flatMap((_, index) => [index, 1])),
          },
        ],
        deforms: [],
        drawOrders: [],
      },
    ],
    regions: frames.map((frame, index) => ({
      page,
      name: names[index]!,
      x: frame.left,
      y: frame.top,
      width: frame.width,
      height: frame.height,
      frameX: 0,
      frameY: 0,
      frameWidth: frame.width,
      frameHeight: frame.height,
    })),
    bones: [
      {
        name: 'root',
        parent: '',
        length: 0,
        inheritsRotation: true,
        inheritsScale: true,
        rest: [1, 0, 0, 1, 0, 0],
        skewX: 0,
        skewY: 0,
      },
    ],
    ikConstraints: [],
    attachmentNames: names,
    slots: [{ name: slot, bone: 'root', attachment: names[0]!, displayIndex: 0 }],
    skins: [{ name: 'default', slots: [{ name: slot, displays }] }],
    yReversed: false,
  };
}
