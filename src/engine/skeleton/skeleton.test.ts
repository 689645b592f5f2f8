/*
 * Checks how a skeleton file turns into poses and into meshes on display. A small arm figure is
 * the base, and the cases spread it with a part changed. The first suite drives a Poser directly
 * and compares the points of a slot with places worked out by hand. The second loads bytes from
 * blob URLs through SkeletonTemplate, moves time on with stepFrame, and looks at meshes and
 * events; it relies on its `beforeAll`, which fills the map of files and points the shared loader
 * at it.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { writeSkeleton } from '../../../world/art/figures/skeleton/writeSkeleton';
import type { PictureMesh } from '../display/PictureMesh';
import { loader } from '../resources/Loader';
import { Texture } from '../resources/Texture';
import { stepFrame } from '../time/frameLoop';
import { Poser } from './Poser';
import { readSkeleton } from './readSkeleton';
import {
  type Bone,
  Curve,
  type Display,
  DisplayType,
  type Moment,
  type PathConstraint,
  type SkeletonFile,
  type Slot,
  type Track,
  type TransformConstraint,
} from './SkeletonFile';
import { SkeletonTemplate } from './SkeletonTemplate';

/**
 * The parent is given by name, and an empty one makes a root. The rest matrix only shifts,
 * measured from the parent: `fore` at 10, 0 under `upper` starts 10 points along whichever way
 * `upper` is turned. `more` is spread last, so it wins over the defaults.
 */
const bone = (name: string, parent: string, x: number, y: number, more: Partial<Bone> = {}): Bone => ({
  name,
  parent,
  length: 0,
  inheritsRotation: true,
  inheritsScale: true,
  rest: [1, 0, 0, 1, x, y],
  skewX: 0,
  skewY: 0,
  ...more,
});
/**
 * Splits keys into three parallel arrays. The values of all keys lie flat behind each other, so
 * each key of a track needs the same number of them: the two keys of `turn` have five each and
 * give ten.
 */
const track = (target: number, ...keys: [time: number, curve: number, ...values: number[]][]): Track => ({
  target,
  times: Float32Array.from(keys, ([time]) => time),
  curves: Uint8Array.from(keys, ([, curve]) => curve),
  values: Float32Array.from(keys.flatMap(([, , ...values]) => values)),
});
/**
 * `name` is the region on the page, `attachment` the name that slots ask for. The transform is
 * relative to the bone of the slot, so a shift of 10, 0 puts the picture's middle 10 points along
 * that bone.
 */
const image = (name: string, more: Partial<Display> = {}): Display => ({
  name: 'dot',
  attachment: name,
  transform: [1, 0, 0, 1, 0, 0],
  width: 2,
  height: 2,
  type: DisplayType.IMAGE,
  bones: [],
  uvs: new Float32Array(0),
  weights: new Float32Array(0),
  triangles: [],
  ...more,
});
const slot = (name: string, boneName: string): Slot => ({
  name,
  bone: boneName,
  attachment: name,
  displayIndex: 0,
});

/** An upper arm of 10 points to the right, a forearm of 10, and a goal for the hand. */
const arm: SkeletonFile = {
  animationClass: 'Dragon',
  animations: [
    {
      name: 'turn',
      durationMs: 1000,
      boneTracks: [track(0, [0, Curve.LINEAR, 0, 0, 0, 1, 1], [1000, Curve.LINEAR, 0, 0, 90, 1, 1])],
      slotTracks: [track(1, [0, Curve.HOLD, 1, 1], [500, Curve.HOLD, -1, 1])],
      deforms: [],
      drawOrders: [{ time: 500, slots: [1, 0] }],
      moments: [
        { name: 'end', intValue: 0, floatValue: 0, stringValue: '', time: 1000 },
        { name: 'start', intValue: 7, floatValue: 0.5, stringValue: 'hit', time: 0 },
      ],
    },
  ],
  regions: [
    {
      page: 'page.png',
      name: 'dot',
      x: 4,
      y: 0,
      width: 4,
      height: 4,
      frameX: 0,
      frameY: 0,
      frameWidth: 4,
      frameHeight: 4,
    },
  ],
  bones: [bone('upper', '', 0, 0), bone('fore', 'upper', 10, 0, { length: 10 }), bone('goal', '', 0, 14)],
  ikConstraints: [],
  attachmentNames: ['hand', '{coloradd}glow'],
  slots: [slot('hand', 'fore'), slot('{coloradd}glow', 'upper')],
  skins: [
    {
      name: 'default',
      slots: [
        { name: 'hand', displays: [image('hand', { transform: [1, 0, 0, 1, 10, 0] })] },
        { name: '{coloradd}glow', displays: [image('{coloradd}glow')] },
      ],
    },
  ],
  yReversed: false,
};

/**
 * With each mix at 0 the constraint takes over nothing, so a case that spreads this has to name
 * the shares that shall count.
 */
const noConstraint: TransformConstraint = {
  name: '',
  bones: [],
  target: 0,
  rotateMix: 0,
  translateMix: 0,
  scaleMix: 0,
  shearMix: 0,
  offsetRotation: 0,
  offsetX: 0,
  offsetY: 0,
  offsetScaleX: 0,
  offsetScaleY: 0,
  offsetShearY: 0,
};

/** The arm on a path that runs straight down from 10, 0 for 40 points. */
function strung(constraint: Partial<PathConstraint>): SkeletonFile {
  // Each point of the path comes with a handle before and one after it: 10, 0 has the handles 10,
  // 0 and 10, 10, and 10, 40 has 10, 30 and 10, 40. All of them lie on x = 10, so the curve is a
  // straight line.
  const path = image('way', {
    type: DisplayType.PATH,
    path: Float32Array.of(10, 0, 10, 0, 10, 10, 10, 30, 10, 40, 10, 40),
  });
  // `root` lies at 0, 0 and carries the path, so the numbers of the path are places in the figure.
  // It goes behind the other bones because constraints name bones by index: 0 and 1 must stay
  // `upper` and `fore`. Without animations the constraint alone moves the arm.
  return {
    ...arm,
    animations: [],
    slots: [slot('hand', 'fore'), slot('way', 'root')],
    bones: [...arm.bones, bone('root', '', 0, 0)],
    skins: [{ name: 'default', slots: [...arm.skins[0]!.slots, { name: 'way', displays: [path] }] }],
    pathConstraints: [
      {
        name: 'string',
        bones: [0, 1],
        target: 'way',
        positionMode: 'fixed',
        spacingMode: 'length',
        rotateMode: 'tangent',
        offsetRotation: 0,
        position: 0,
        spacing: 10,
        rotateMix: 1,
        translateMix: 1,
        ...constraint,
      },
    ],
  };
}

/** The middle of the picture that a slot shows, after the figure has been a file. */
function middleOf(skeleton: SkeletonFile, timeMs: number, slotIndex = 0): number[] {
  // Writing and reading first means that each case also checks that the file format keeps what the
  // pose needs.
  const file = readSkeleton(writeSkeleton(skeleton).buffer);
  const poser = new Poser(file);
  const pose = poser.createPose();
  poser.setPose(pose, file.animations[0], timeMs, 0);
  const { points } = pose.slots[slotIndex]!;
  // The points are x, y pairs of the corners; the first and the third are opposite, so their mean
  // is the middle, however the picture is turned. Adding 0 turns -0 into 0, which `toEqual` would
  // tell apart.
  return [0, 1].map((axis) => Math.round(((points[axis]! + points[axis + 4]!) / 2) * 100) / 100 + 0);
}

describe('poses', () => {
  // Unchanged, the hand is 10 + 10 points from the shoulder. At 500 ms the upper arm has turned by
  // 45 degrees, and 20 × 0.7071 gives 14.14 on both axes. Without inherited rotation the forearm
  // starts at 0, 10 and still points right, hence 10, 10. On the path the forearm starts 10 points
  // down and the hand 10 further, at 10, 20. As shares of 40 points, 0.25 + 0.5 starts it at 30
  // and the hand is at 40. In chain mode, -90 degrees turn the forearm from down to right: 20, 10.
  it.each([
    { rule: 'children go with their parents', timeMs: 0, file: arm, middle: [20, 0] },
    { rule: 'values between two keys', timeMs: 500, file: arm, middle: [14.14, 14.14] },
    { rule: 'the last key stays', timeMs: 5000, file: arm, middle: [0, 20] },
    {
      rule: 'a bone may keep its own rotation',
      timeMs: 1000,
      file: { ...arm, bones: [arm.bones[0]!, { ...arm.bones[1]!, inheritsRotation: false }, arm.bones[2]!] },
      middle: [10, 10],
    },
    {
      rule: 'two bones reach for their goal',
      timeMs: 0,
      file: {
        ...arm,
        ikConstraints: [{ name: 'reach', bones: [0, 1], target: 2, bendDirection: 1, mix: 1 }],
      },
      middle: [0, 14],
    },
    {
      rule: 'one goal out of reach stretches the arm towards it',
      timeMs: 0,
      file: {
        ...arm,
        bones: [arm.bones[0]!, arm.bones[1]!, bone('goal', '', 0, -90)],
        ikConstraints: [{ name: 'reach', bones: [0, 1], target: 2, bendDirection: -1, mix: 1 }],
      },
      middle: [0, -20],
    },
    {
      rule: 'a bone takes after another by a share, with a difference',
      timeMs: 1000,
      file: {
        ...arm,
        bones: [...arm.bones, bone('shadow', '', 0, 40)],
        slots: [slot('hand', 'shadow'), arm.slots[1]!],
        transformConstraints: [
          {
            ...noConstraint,
            bones: [3],
            target: 0,
            rotateMix: 1,
            translateMix: 0.5,
            offsetRotation: 90,
            offsetX: 20,
          },
        ],
      },
      // Half the way from 0, 40 to 0, 20, turned by 90 degrees twice.
      middle: [-10, 30],
    },
    { rule: 'bones lie along a path', timeMs: 0, file: strung({}), middle: [10, 20] },
    {
      rule: 'spaces on a path may be shares of it',
      timeMs: 0,
      file: strung({ positionMode: 'percent', position: 0.25, spacingMode: 'percent', spacing: 0.5 }),
      middle: [10, 40],
    },
    {
      rule: 'a chain turns each bone to the next place',
      timeMs: 0,
      file: strung({ rotateMode: 'chain', offsetRotation: -90 }),
      middle: [20, 10],
    },
    {
      rule: 'upside-down files stand upright',
      timeMs: 1000,
      file: { ...arm, yReversed: true },
      middle: [0, -20],
    },
  ])('$rule', ({ file, timeMs, middle }) => {
    expect(middleOf(file, timeMs)).toEqual(middle);
  });

  it('skins a mesh by the shares of its bones', () => {
    // `bones` holds, for each corner, a count and then that many bone indices; `weights` holds x,
    // y and share for each of these. The first corner is half of 4, 0 on `upper` and half of 0, 0
    // on `goal`, which lies at 0, 14: together 2, 7. The others hang on `fore` alone, at 10, 0 and
    // 11, 0.
    const mesh = image('hand', {
      type: DisplayType.WEIGHTED_MESH,
      bones: [2, 0, 2, 1, 1, 1, 1],
      weights: Float32Array.of(4, 0, 0.5, 0, 0, 0.5, 0, 0, 1, 1, 0, 1),
      uvs: Float32Array.of(0, 0, 0, 0, 0, 0),
      triangles: [0, 1, 2],
    });
    const file = { ...arm, skins: [{ name: 'default', slots: [{ name: 'hand', displays: [mesh] }] }] };
    const poser = new Poser(file);
    const pose = poser.createPose();
    poser.setPose(pose, undefined, 0, 0);
    expect([...pose.slots[0]!.points]).toEqual([2, 7, 10, 0, 11, 0]);
  });
});

describe('skeletons on display', () => {
  const files = new Map<string, string>();
  const meshes = (skeleton: { view: { children: unknown[] } }): PictureMesh[] =>
    skeleton.view.children as PictureMesh[];

  beforeAll(async () => {
    // The page is 8 by 4 because the region `dot` takes its right half, from x = 4. The cut file
    // ends after 300 bytes. The folder `lost.d` has the whole skeleton but no page, so the lookup
    // there falls back to a URL that leads nowhere.
    const page = new OffscreenCanvas(8, 4);
    page.getContext('2d')!.fillRect(0, 0, 8, 4);
    const bytes = writeSkeleton(arm);
    files.set('spine.d/arm.sk', URL.createObjectURL(new Blob([bytes])));
    files.set('spine.d/cut.sk', URL.createObjectURL(new Blob([bytes.slice(0, 300)])));
    files.set('spine.d/page.png', URL.createObjectURL(await page.convertToBlob()));
    files.set('lost.d/arm.sk', files.get('spine.d/arm.sk')!);
    loader.formatUrl = (path) => files.get(path) ?? 'blob:missing';
  });

  it.each([
    ['a file that ends early', 'spine.d/cut.sk'],
    ['a file whose page is missing', 'lost.d/arm.sk'],
  ])('has failed with %s', async (_, path) => {
    await expect(SkeletonTemplate.load(path)).rejects.toThrow();
  });

  it('shares its frames, unless a skeleton lives on its own', async () => {
    const template = await SkeletonTemplate.load('spine.d/arm.sk');
    const [one, other] = [template.build(), template.build()];
    const [live, twin] = [template.build('live'), template.build('live')];
    for (const skeleton of [one, other, live, twin]) skeleton.play('turn');
    stepFrame(250);
    // The first two must hold the very same array, not just equal numbers. The live ones stand at
    // the same time too, so their numbers agree, but each has an array of its own that can change
    // without the other.
    const positions = [one, other, live, twin].map((each) => meshes(each)[0]!.positions);
    expect(positions[1]).toBe(positions[0]);
    expect(positions[3]).not.toBe(positions[2]);
    expect([...positions[3]!]).toEqual([...positions[2]!]);
    for (const skeleton of [one, other, live, twin]) skeleton.destroy();
    expect(template.referenceCount).toBe(0);
  });

  it('adds up the light of marked attachments, hides and reorders slots, and tells of its end', async () => {
    const skeleton = (await SkeletonTemplate.load('spine.d/arm.sk')).build();
    const [hand, glow] = meshes(skeleton) as [PictureMesh, PictureMesh];
    expect([hand.blendMode, glow.blendMode, glow.visible]).toEqual(['normal', 'add', true]);
    const events: string[] = [];
    for (const event of ['complete', 'stopped']) skeleton.on(event, events, () => events.push(event));
    skeleton.play(0, false);
    expect(skeleton.total).toBe(30);
    // 600 ms is past the keys at 500: display -1 hides the glow, and the draw order 1, 0 makes it
    // the first child. The next step reaches 1200 ms, beyond the end at 1000, and only then do
    // both events come, in this order.
    stepFrame(600);
    expect([glow.visible, meshes(skeleton)[0] === glow, events]).toEqual([false, true, []]);
    stepFrame(600);
    expect(events).toEqual(['complete', 'stopped']);
    skeleton.destroy();
  });

  it('tells of the moments of each round', async () => {
    const skeleton = (await SkeletonTemplate.load('spine.d/arm.sk')).build();
    const moments: Moment[] = [];
    skeleton.on('label', moments, (moment: Moment) => moments.push(moment));
    skeleton.play(0, true);
    // The third step goes from 800 to 1200 ms, across the end of the round: it tells `end` at 1000
    // and then `start` of the next round. The file lists `end` first, so the order comes from the
    // times.
    for (const ms of [400, 400, 400]) stepFrame(ms);
    expect(moments.map(({ name }) => name)).toEqual(['start', 'end', 'start']);
    expect(moments[0]).toMatchObject({ intValue: 7, floatValue: 0.5, stringValue: 'hit' });
    skeleton.destroy();
  });

  // The packed picture fills the right half of the page, so its u runs from 0.5 to 1, while a
  // replacement has a whole texture from 0 to 1. Upright, 0.5, 0 becomes 0, 0. Turned, the axes
  // change places: the second corner gets 0, 1 where upright it has 1, 0.
  it.each([
    { packed: 'upright', uvs: [0.5, 0, 1, 0, 1, 1, 0.5, 1], corners: [0, 0, 1, 0, 1, 1, 0, 1] },
    { packed: 'upside down', uvs: [0.5, 1, 1, 1, 1, 0, 0.5, 0], corners: [0, 1, 1, 1, 1, 0, 0, 0] },
    { packed: 'turned', uvs: [1, 1, 1, 0, 0.5, 0, 0.5, 1], corners: [0, 0, 0, 1, 1, 1, 1, 0] },
  ])('turns a replacement like the picture that was packed $packed', async ({ packed, uvs, corners }) => {
    const display = image('hand', { uvs: Float32Array.from(uvs) });
    const file = { ...arm, skins: [{ name: 'default', slots: [{ name: 'hand', displays: [display] }] }] };
    files.set(`spine.d/${packed}.sk`, URL.createObjectURL(new Blob([writeSkeleton(file)])));
    const skeleton = (await SkeletonTemplate.load(`spine.d/${packed}.sk`)).build();
    const picture = Texture.fromImage(document.createElement('canvas'), 'other');
    skeleton.setSlotSkin('hand', picture);
    const mesh = meshes(skeleton)[0]!;
    expect(mesh.texture).toBe(picture.source);
    expect([...mesh.uvs]).toEqual(corners);
    skeleton.setSlotSkin('hand', null);
    expect(mesh.texture).not.toBe(picture.source);
  });
});
