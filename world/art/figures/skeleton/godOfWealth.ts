/*
 * Builds a skeleton of three pictures, each on its own bone below one root, and the page of
 * drawings from which its regions are cut. The table of pictures drives both: its names join
 * frames, bones, slots and attachments, and its order sets their indices. One animation drops the
 * root into place, the other lets it bob while the light turns. The tracks name bones by number,
 * so table, numbers and bone list have to change together.
 */
import {
  type Animation,
  type Bone,
  Curve,
  DisplayType,
  type SkeletonFile,
  type Track,
} from '../../../../src/engine/skeleton/SkeletonFile';
import type { Drawing } from '../../paint/index';
import { type Page, packPage } from '../../sheets';

/** He comes down with a gift: a figure before turning rays, and gold at his feet. */

export const godOfWealthPath = 'spine.d/godGift/caishenhl';

const [light, god, gold] = ['light', 'god', 'gold'] as const;
/**
 * Added as a negative y, since y grows downwards here: the gold at his feet has y 250.
 */
const heightAbove = 900;
const arrivalMs = 1200;
const loopMs = 2000;

/**
 * Light has to stay first: the bones are the root and then these in order, which makes it bone 1,
 * the one that turns.
 */
const pictures: readonly { name: string; x: number; y: number; drawing: Drawing }[] = [
  {
    name: light,
    x: 0,
    y: -20,
    drawing: {
      painter: 'icon',
      width: 640,
      height: 640,
      options: { symbol: 'barbed-sun', material: 'gold', glow: '#ffb040' },
    },
  },
  {
    name: god,
    x: 0,
    y: -10,
    drawing: { painter: 'bust', width: 480, height: 480, options: { folder: 'npc', id: 4006 } },
  },
  {
    name: gold,
    x: 0,
    y: 250,
    drawing: {
      painter: 'icon',
      width: 240,
      height: 240,
      options: { symbol: 'open-treasure-chest', material: 'gold', glow: '#ffb040' },
    },
  },
];

/**
 * The map is keyed by name, so two pictures of one name would leave only the later drawing.
 */
export const godOfWealthPage = (): Page =>
  packPage(new Map(pictures.map(({ name, drawing }) => [name, drawing])));

const still = { length: 0, inheritsRotation: true, inheritsScale: true, skewX: 0, skewY: 0 } as const;
/**
 * Indices into the bone list of godOfWealthSkeleton, where the root is put before the pictures.
 */
const [root, lightBone] = [0, 1];

/** Keys hold x, y, rotation and both scales. */
const track = (target: number, keys: readonly (readonly [ms: number, ...values: number[]])[]): Track => ({
  target,
  times: Float32Array.from(keys, ([ms]) => ms),
  curves: new Uint8Array(keys.length).fill(Curve.LINEAR),
  values: Float32Array.from(keys.flatMap(([, ...values]) => values)),
});

/**
 * Only bones move here: with no slot tracks, nothing changes the display 0 that the slots start
 * with.
 */
const animation = (name: string, durationMs: number, boneTracks: Track[]): Animation => ({
  name,
  durationMs,
  boneTracks,
  slotTracks: [],
  deforms: [],
  drawOrders: [],
});

/** He falls, sinks in a little and stands. */
const arrival = animation('jiangluo', arrivalMs, [
  track(root, [
    [0, 0, -heightAbove, 0, 0.6, 0.6],
    [800, 0, 24, 0, 1.04, 0.96],
    [1000, 0, -12, 0, 0.98, 1.02],
    [arrivalMs, 0, 0, 0, 1, 1],
  ]),
]);

/**
 * Nine keys 250 ms apart follow one sine wave: y is -10 at 500 ms, 0 at 1000 and 10 at 1500. The
 * first and last key agree, so the loop closes without a jump.
 */
const floating = animation('xunhuan', loopMs, [
  track(
    root,
    Array.from({ length: 9 }, (_, i) => [
      (i / 8) * loopMs,
      0,
      -10 * Math.sin((i / 8) * 2 * Math.PI),
      0,
      1,
      1,
    ]),
  ),
  // Twelve rays stand around the middle.
  track(lightBone, [
    [0, 0, 0, 0, 1, 1],
    [loopMs, 0, 0, 30, 1, 1],
  ]),
]);

export function godOfWealthSkeleton(): SkeletonFile {
  // The regions take their places from the page itself, so they fit a picture only if that too
  // comes from godOfWealthPage.
  const { frames } = godOfWealthPage();
  const bones: Bone[] = [
    { ...still, name: 'root', parent: '', rest: [1, 0, 0, 1, 0, 0] },
    ...pictures.map(({ name, x, y }): Bone => ({ ...still, name, parent: 'root', rest: [1, 0, 0, 1, x, y] })),
  ];
  // A picture's offset lies in the rest matrix of its bone, and the display adds none. That way
  // the light turns around its own middle and not around the root.
  return {
    animationClass: 'Dragon',
    animations: [arrival, floating],
    regions: pictures.map(({ name }) => {
      const { x, y, w, h } = frames[name]!;
      const size = { width: w, height: h };
      return {
        page: 'caishenhl.png',
        name,
        x,
        y,
        ...size,
        frameX: 0,
        frameY: 0,
        frameWidth: w,
        frameHeight: h,
      };
    }),
    bones,
    ikConstraints: [],
    attachmentNames: pictures.map(({ name }) => name),
    slots: pictures.map(({ name }) => ({ name, bone: name, attachment: name, displayIndex: 0 })),
    skins: [
      {
        name: 'default',
        slots: pictures.map(({ name, drawing }) => ({
          name,
          displays: [
            {
              name,
              attachment: name,
              transform: [1, 0, 0, 1, 0, 0],
              width: drawing.width,
              height: drawing.height,
              type: DisplayType.IMAGE,
              bones: [],
              uvs: new Float32Array(0),
              weights: new Float32Array(0),
              triangles: [],
            },
          ],
        })),
      },
    ],
    yReversed: false,
  };
}
