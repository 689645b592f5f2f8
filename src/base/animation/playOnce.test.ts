/*
 * Checks that the promise of `playOnce` settles for every way a clip can end or vanish, and not
 * before. The clip has no skin, so nothing plays by itself and each case brings about its own end.
 */
import { beforeAll, expect, it } from 'vitest';
import { NodeEvent, stage } from '#engine';
import { AniView } from '../component/AniView';
import { pass } from '../testing';
import { playOnce } from './playOnce';

beforeAll(() => {
  stage.size(720, 1280);
});

it.each<{ when: string; happens: (clip: AniView) => unknown; afterMs: number }>([
  { when: 'the clip has ended', happens: (clip) => clip.event(NodeEvent.COMPLETE), afterMs: 0 },
  { when: 'the clip cannot be loaded', happens: (clip) => clip.event(NodeEvent.ERROR), afterMs: 0 },
  { when: 'the clip is taken away', happens: (clip) => clip.removeSelf(), afterMs: 0 },
  { when: 'its view closes', happens: (clip) => clip.destroy(), afterMs: 0 },
  { when: 'the clip is hidden', happens: (clip) => (clip.visible = false), afterMs: 0 },
  { when: 'nothing happens for too long', happens: () => {}, afterMs: 3000 },
])('what waits for a clip goes on when $when', async ({ happens, afterMs }) => {
  const clip = stage.addChild(new AniView());
  let ended = false;
  void playOnce(clip).then(() => {
    ended = true;
  });
  await pass(100);
  expect(ended).toBe(false);
  happens(clip);
  // 3000 is the default limit.
  await pass(afterMs);
  expect(ended).toBe(true);
});
