/*
 * Plays a clip of two frames, served from blobs, and checks its loop count, size, scale and the
 * sharing of its pictures. After each test the clip must have no share left, so every test has to
 * destroy the views it made.
 */
import { afterEach, beforeAll, expect, it } from 'vitest';
import { loader, NodeEvent, stepFrame } from '#engine';
import { AniView } from './AniView';
import { AssetGroup } from './AssetGroup';

let clip = '';
const frameMs = 100;

beforeAll(async () => {
  const canvas = new OffscreenCanvas(40, 20);
  canvas.getContext('2d');
  const page = URL.createObjectURL(await canvas.convertToBlob());
  const frames = [{ res: 'a' }, { res: 'b' }];
  const file = {
    mc: { walk: { frameRate: 1000 / frameMs, scale: 1.5, frames } },
    res: { a: { x: 0, y: 0, w: 20, h: 20 }, b: { x: 20, y: 0, w: 20, h: 20 } },
    files: [page.slice(page.lastIndexOf('/') + 1)],
  };
  clip = URL.createObjectURL(new Blob([JSON.stringify(file)]));
});
afterEach(() => expect(AssetGroup.resources.has(clip)).toBe(false));

async function load(view: AniView): Promise<void> {
  // Listens before the skin is set, so the event can't be missed.
  const loaded = new Promise((resolve) => view.once(NodeEvent.LOADED, null, resolve));
  view.skin = clip;
  await loaded;
}

it.each([false, true])('ends once, after the last of its loops; backwards: %s', async (backwards) => {
  const view = Object.assign(new AniView(), { backwards });
  view.loopCount = 2;
  let ends = 0;
  view.on(NodeEvent.COMPLETE, null, () => ends++);
  await load(view);
  const counts = [1, 2, 3, 4, 5, 6].map(() => {
    stepFrame(frameMs);
    return ends;
  });
  // Each loop takes two steps: one to the other frame and one that closes the loop. The second
  // loop closes at step four, and no further "complete" follows.
  expect(counts).toEqual([0, 0, 0, 1, 1, 1]);
  view.destroy();
});

it('takes size and scale of its clip and stays mirrored', async () => {
  const view = new AniView();
  view.scaleX = -1;
  await load(view);
  expect([view.scaleX, view.scaleY, view.width, view.height]).toEqual([-1.5, 1.5, 30, 30]);
  view.destroy();
});

it('keeps the pictures of a clip that somebody else shows', async () => {
  const [view, other] = [new AniView(), new AniView()];
  await load(view);
  await load(other);
  view.destroy();
  // `other` still holds a share.
  expect(loader.frames(clip)).toHaveLength(2);
  other.destroy();
  expect(loader.frames(clip)).toHaveLength(0);
});
