/*
 * Plays small clips and skeletons through their players and checks the frames shown, the events
 * raised and the share counts in the pools, along with the path, rule and gc helpers. The loader
 * is pointed at blobs made in `beforeAll`, so names such as "walk" and "one.sk" load without a
 * server. The engine's clock stands at a fixed start and moves where a test adds to `nowMs`, while
 * `pass` lets frames and timers run. Pools and rule caches outlive a single test, so file names
 * and rule keys differ where leftovers would count.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { DisplayNode, type EventDispatcher, loader, SkeletonTemplate, setClock } from '#engine';
import { writeSkeleton } from '../../../world/art/figures/skeleton/writeSkeleton';
import { pass } from '../testing';
import { AtlasGraphicsPool } from './AtlasGraphicsPool';
import { ClipPlayer } from './ClipPlayer';
import { PathPoints } from './PathPoints';
import { DisplayLevel, ResourceGc } from './ResourceGc';
import { RuleClipPlayer } from './RuleClipPlayer';
import { SkeletonFactory } from './SkeletonFactory';
import { SkeletonPlayer } from './SkeletonPlayer';
import { SkeletonPool } from './SkeletonPool';

const startMs = Date.UTC(2030, 0, 1);
let nowMs = startMs;
const files = new Map<string, string>();

/** Three frames at 10 a second, half as large as drawn. */
const walk = {
  mc: {
    walk: {
      frameRate: 10,
      scale: 0.5,
      frames: [{ res: 'a', x: -2, y: -4, duration: 2 }, { res: 'b' }],
    },
  },
  res: { a: { x: 0, y: 0, w: 4, h: 4 }, b: { x: 4, y: 0, w: 4, h: 4 } },
};
/** One second of nothing. */
const empty = writeSkeleton({
  animationClass: 'Dragon',
  animations: [{ name: 'a', durationMs: 1000, boneTracks: [], slotTracks: [], deforms: [], drawOrders: [] }],
  regions: [],
  bones: [],
  ikConstraints: [],
  attachmentNames: [],
  slots: [],
  skins: [],
  yReversed: false,
});

beforeAll(async () => {
  // One page holds both pictures side by side: "a" is the left 4 by 4 square, "b" the right one.
  const page = new OffscreenCanvas(8, 4);
  page.getContext('2d')!.fillRect(0, 0, 8, 4);
  files.set('walk.png', URL.createObjectURL(await page.convertToBlob()));
  files.set('walk.json', URL.createObjectURL(new Blob([JSON.stringify(walk)])));
  // Two names for the same bytes: the pool counts by name, so the test that waits for "two.sk" to
  // be dropped meets no uses of "one.sk".
  for (const name of ['one.sk', 'two.sk']) files.set(name, URL.createObjectURL(new Blob([empty])));
  // A name outside the map gets a URL that leads to no blob, so its load fails. The tests of
  // "missing.sk" rest on this.
  loader.formatUrl = (path) => files.get(path) ?? 'blob:missing';
});
beforeEach(() => {
  nowMs = startMs;
  setClock(() => nowMs);
});
afterEach(() => setClock(null));

/**
 * The returned array is live: it grows with each event, so a test can compare it again later. It
 * also serves as owner of the listeners.
 */
function record(
  target: { on(type: string, owner: unknown, method: () => void): unknown },
  ...types: string[]
): string[] {
  const events: string[] = [];
  for (const type of types) target.on(type, events, () => events.push(type));
  return events;
}

/** Waits for the event, not for a time: a busy machine loads slowly. */
const heard = (target: EventDispatcher, type: string): Promise<unknown> =>
  new Promise((resolve) => target.once(type, null, resolve));
/**
 * A clip that has already loaded raises no further "loaded", so it must not be waited for.
 */
const loaded = (...clips: ClipPlayer[]): Promise<unknown> =>
  Promise.all(clips.map((clip) => clip.isLoading === 0 || heard(clip, 'loaded')));
const built = (player: SkeletonPlayer): Promise<unknown> => heard(player, 'complete');

describe('ClipPlayer', () => {
  it('plays as often as told, then clears itself', async () => {
    const clip = new DisplayNode().addChild(new ClipPlayer());
    const events = record(clip, 'loaded', 'complete', 'end');
    clip.scaleX = -1;
    clip.loopCount = 2;
    clip.autoRemove = true;
    clip.play();
    clip.clipSource = 'walk';
    expect(clip.isLoading).toBe(1);
    await loaded(clip);
    // The width of 4 is that of the picture before scaling. The scale of 0.5 from the file
    // replaces the 1, but the minus sign of `scaleX` stays.
    expect([clip.totalFrames, clip.width, clip.scaleX, clip.scaleY]).toEqual([3, 4, -0.5, 0.5]);
    // Three frames of 100 ms make one pass of 300 ms, so the second "complete" and the "end" fall
    // into the next wait.
    await pass(300);
    expect(events).toEqual(['loaded', 'complete']);
    await pass(400);
    expect(events).toEqual(['loaded', 'complete', 'complete', 'end']);
    expect([clip.totalFrames, clip.clipSource, clip.parent]).toEqual([0, '', null]);
  });

  it('shows the last frame for -1 without an end of the pass, and wraps past the end', async () => {
    const clip = new ClipPlayer();
    clip.clipSource = 'walk';
    await loaded(clip);
    const events = record(clip, 'complete');
    // -1 stands for the last of the three frames, 2, and raises nothing; asking for 2 itself does
    // raise "complete".
    clip.gotoFrame(-1);
    expect([clip.currentFrame, events.length]).toEqual([2, 0]);
    clip.gotoFrame(2);
    expect(events).toHaveLength(1);
    clip.gotoFrame(3);
    expect([clip.currentFrame, events.length]).toEqual([0, 1]);
    clip.destroy();
  });

  it('keeps its frames in the shared pool while it shows them', async () => {
    const clips = [new ClipPlayer(), new ClipPlayer()];
    for (const clip of clips) clip.clipSource = 'walk';
    await loaded(...clips);
    // Even with `false`, which passes over the keep list, the file stays, because both clips still
    // show it.
    AtlasGraphicsPool.destroyUnusedResources(false);
    expect(loader.get('walk.json')).toBeDefined();
    // The two ways to let go of the frames: an empty source and `destroy`.
    clips[0]!.clipSource = '';
    clips[1]!.destroy();
    AtlasGraphicsPool.addKeep(/^wal/);
    // Nobody shows the clip now, so only the pattern holds it. The next call, with `false`, drops
    // it in spite of the pattern.
    AtlasGraphicsPool.destroyUnusedResources();
    expect(loader.get('walk.json')).toBeDefined();
    AtlasGraphicsPool.destroyUnusedResources(false);
    expect(loader.get('walk.json')).toBeUndefined();
  });
});

describe('PathPoints', () => {
  // Two legs of 100 make a way of 200. Progress 0.75 is 150 along it, which is 50 down the second
  // leg: 100, 50, heading 90 degrees.
  const track = new PathPoints();
  track.time = 1000;
  track.points = [
    { x: 0, y: 0, rotation: 0 },
    { x: 100, y: 0, rotation: 0 },
    { x: 100, y: 100, rotation: 0 },
  ];
  // Direction 2 turns the whole path by 90 degrees about its origin, so 50, 0 becomes 0, 50.
  // Direction 0 adds no turn, and the offset of 180 alone gives -50, 0.
  it.each([
    { progress: 0.75, x: 100, y: 50, rotation: 90 },
    { progress: 0.25, x: 50, y: 0, rotation: 0 },
    { progress: 1, x: 100, y: 100, rotation: 90 },
    { progress: 0.25, direction: 2, x: 0, y: 50, rotation: 90 },
    { progress: 0.25, direction: 0, offset: 180, x: -50, y: 0, rotation: 180 },
  ])(
    '$progress of the way, turned by $direction, is at $x, $y',
    ({ progress, direction, offset, ...place }) => {
      const { x, y, rotation } = track.getCurrentPoint(progress, direction, offset);
      // Adding 0 turns a rounded -0 into 0, which `toEqual` would tell apart.
      expect({ x: Math.round(x) + 0, y: Math.round(y) + 0, rotation: Math.round(rotation) }).toEqual(place);
    },
  );
});

describe('RuleClipPlayer', () => {
  // Asks for one frame after another, 100 ms apart, and the clock moves before each question.
  const play = (clip: RuleClipPlayer, frames: number): number[] =>
    Array.from({ length: frames }, (_, frame) => {
      nowMs += 100;
      return clip.getLoopFrame(frame);
    });

  it('repeats the middle of an effect for its time, or holds one frame', () => {
    const clip = new RuleClipPlayer();
    expect(clip.getFrameRuleAt(1, 1, '9,9,9;2,4,450')).toBe(true);
    // Index 1 picks "2,4,450". Frame 2 is reached at 300 ms, and 2 and 3 repeat while less than
    // 450 ms have gone. At 800 ms it is 500, so 4 comes, and after it the asked frame 8 passes
    // unchanged.
    expect(play(clip, 9)).toEqual([0, 1, 2, 3, 2, 3, 2, 4, 8]);
    expect(clip.getFrameRuleAt(2, 0, '2,2,250')).toBe(true);
    // With start and end both 2 there is nothing to repeat, so frame 2 stands until the 250 ms are
    // over.
    expect(play(clip, 7)).toEqual([0, 1, 2, 2, 2, 2, 6]);
  });

  it('keeps the first text of a skill, and has no rule where there is no entry', () => {
    const clip = new RuleClipPlayer();
    expect(clip.getScaleRule(7, 0, '2')).toBe(true);
    // Key 7 is already cached with "2", so the text "3" is not read and the scale stays 2.
    expect(clip.getScaleRule(7, 0, '3')).toBe(true);
    expect([clip.scaleX, clip.extScale]).toEqual([2, true]);
    // The cached text has one entry, so index 1 finds no rule, and `extScale` falls back to false.
    expect([clip.getScaleRule(7, 1, '2'), clip.extScale]).toEqual([false, false]);
    expect(clip.getTrackRule(8, 0, '')).toBe(false);
  });
});

it('draws less when memory runs short again and again', async () => {
  const gc = new ResourceGc();
  const levels: number[] = [];
  // Rounds less than 5000 ms apart form a row, and the third in a row lowers the level. The wait
  // of 5000 starts a new row, so the next drop comes in the seventh round, not the sixth.
  for (const waitMs of [0, 4999, 4999, 4999, 5000, 4999, 4999]) {
    nowMs += waitMs;
    gc.gc();
    // The second call in the same round must not count, or the level would fall sooner.
    gc.gc();
    await pass();
    levels.push(gc.showLevel);
  }
  expect(levels).toEqual([7, 7, 6, 6, 6, 6, 5]);
  gc.resetLevel();
  expect(gc.showLevel).toBe(DisplayLevel.MAX);
});

describe('SkeletonPlayer', () => {
  const factory = SkeletonFactory.getInstance();
  // An entry that is gone reads as 0 uses.
  const usesOf = (url: string): number => SkeletonPool._times.get(url)?.useCount ?? 0;

  it('stands, plays once and gives its body back', async () => {
    const parent = new DisplayNode();
    const player = factory.autoPlayOnce('one.sk', parent, 30, 40);
    const events = record(player, 'complete', 'stopped');
    await built(player);
    expect([events, player.body?.parent, player.body?.x, usesOf('one.sk')]).toEqual([
      ['complete'],
      parent,
      30,
      1,
    ]);
    // The animation lasts 1000 ms. Afterwards the player hides, returns its share and leaves the
    // parent empty.
    await pass(1100);
    expect([events, player.visible, usesOf('one.sk'), parent.numChildren]).toEqual([
      ['complete', 'stopped'],
      false,
      0,
      0,
    ]);
  });

  it('counts no body that came too late or went with its parent', async () => {
    const parent = new DisplayNode();
    const late = factory.create('one.sk').addToParent(parent);
    // Taken away before the file has come, so it never gets a body, and the one use counted below
    // belongs to `lost`.
    late.removeSelf();
    const lost = factory.create('one.sk').addToParent(parent);
    await built(lost);
    expect([late.body, usesOf('one.sk')]).toEqual([null, 1]);
    parent.destroy();
    expect([lost.visible, usesOf('one.sk')]).toEqual([false, 0]);
  });

  it('ends without a picture when its file does not come', async () => {
    const parent = new DisplayNode();
    const player = factory.autoPlayOnce('missing.sk', parent);
    await heard(player, 'stopped');
    expect([player.visible, player.playing]).toEqual([false, false]);
  });

  it('is used again only when it was not cleared', () => {
    const kept = factory.create('none.sk').addToParent(new DisplayNode());
    // `false` leaves the player with the factory, which hands out the same object next time;
    // `true` makes the next `create` build a new one.
    kept.removeSelf(false);
    expect(factory.create('none.sk')).toBe(kept);
    kept.addToParent(new DisplayNode()).removeSelf(true);
    expect(factory.create('none.sk')).not.toBe(kept);
    expect(new SkeletonPlayer('none.sk').totalFrames).toBe(1);
  });

  it('leaves its skeleton to others for a minute, one loaded ahead until its first use', async () => {
    SkeletonPool.start();
    const skeleton = await SkeletonPool.add('two.sk');
    SkeletonPool.remove(skeleton);
    // One share can be given back once; a second time throws an error that names the file.
    expect(() => SkeletonPool.remove(skeleton)).toThrow('two.sk');
    // Exactly 60000 ms is still within the time; one more millisecond ends it. The waits let the
    // pool's own check run.
    nowMs += 60_000;
    await pass(1200);
    expect(skeleton.destroyed).toBe(false);
    nowMs += 1;
    await pass(1200);
    expect(skeleton.destroyed).toBe(true);
    expect(await SkeletonTemplate.load('two.sk')).not.toBe(skeleton.template);

    const order: string[] = [];
    const first = factory.preCreate(['two.sk', 'missing.sk'], () => order.push('first'));
    // Awaiting the second call does not wait for the first, and a file that fails to load still
    // lets its callback run.
    await factory.preCreate(['never.sk'], () => order.push('second'));
    await first;
    expect(order).toEqual(['second', 'first']);
    // A whole day passes without a use, yet the skeleton loaded ahead stays in the pool.
    nowMs += 24 * 3_600_000;
    await pass(1200);
    expect(SkeletonPool._pool.get('two.sk')).toHaveLength(1);
  });
});
