/*
 * Plays skill effects and damage tips on a real `SceneMap`, with the clock moved by hand. The clip
 * files and table rows live in memory and are set up once; each case gets a fresh map, while
 * `time` and the object pools carry over from case to case. A case usually puts actors on the map
 * with `figure`, starts an effect with `play`, moves time with `wait` and reads the clips back
 * through `shown`. The tips at the end go through `CombatTips` instead and are timed with `pass`.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { Data } from '#data';
import { BitmapFont, loader, setClock, stage, stepFrame } from '#engine';
import { AtlasGraphicsPool } from '../../base/animation/AtlasGraphicsPool';
import { pass } from '../../base/testing';
import { tableRows } from '../../battle/actor/testing';
import { ObjectPool } from '../../shell/ObjectPool';
import { MonsterView } from '../actor/MonsterView';
import { BattleClock } from '../BattleClock';
import { SceneMap } from '../map/SceneMap';
import { CombatTips } from './CombatTips';
import { EffectFactory } from './EffectFactory';
import { EffectParams } from './EffectParams';
import { hurtStyle } from './hurtStyle';
import type { SkillEffectClip } from './SkillEffectClip';
import { SplashEffectClip } from './SplashEffectClip';

/**
 * What the loader can find, by path. A path without an entry resolves to a dead blob URL, so its
 * load fails.
 */
const files = new Map<string, Blob>();
/**
 * At ten a second these last 800 ms, the base of the durations expected below.
 */
const frames = 8;
/** Eight frames at ten a second. */
const clipFile = {
  mc: { a: { frameRate: 10, frames: Array.from({ length: frames }, () => ({ res: 'a', duration: 1 })) } },
  res: { a: { x: 0, y: 0, w: 4, h: 4 } },
};
/**
 * Keyed by effect id; `idx` is added from the key when the tables are built. Row 7 is row 1 with
 * `Playback`, which makes it ignore the attack speed. Row 9 is equal to row 1 but has no clip
 * file.
 */
const effectRows = {
  1: { type: 1, zorder: 1 },
  2: { type: 2, subType: 3, direction: 1, zorder: 2 },
  3: { type: 3, subType: 1, direction: 2 },
  4: { type: 3, subType: 2 },
  5: { type: 4, zorder: 2, effectOffset: [3, 4] },
  6: { type: 3, direction: 2 },
  7: { type: 1, zorder: 1, Playback: 1 },
  8: { type: 2, zorder: 6 },
  9: { type: 1, zorder: 1 },
};
/**
 * Only ever goes up, also from one case to the next, so cases must count from their own start and
 * not from this date.
 */
let time = Date.UTC(2030, 0, 1);
let map: SceneMap;

beforeAll(async () => {
  const canvas = new OffscreenCanvas(4, 4);
  canvas.getContext('2d')!.fillRect(0, 0, 4, 4);
  const picture = await canvas.convertToBlob();
  // Id 9 is left out: the case about a missing file needs its load to fail.
  for (const id of [1, 2, 3, 4, 5, 6, 7, 8]) {
    for (const dir of [0, 1, 2, 3, 4]) {
      files.set(`fight.d/effect/${id}/${dir}.json`, new Blob([JSON.stringify(clipFile)]));
      files.set(`fight.d/effect/${id}/${dir}.png`, picture);
    }
  }
  loader.formatUrl = (path) => {
    const file = files.get(path);
    return file ? URL.createObjectURL(file) : 'blob:missing';
  };
  const rows = Object.entries(effectRows).map(([id, row]) => [id, { idx: Number(id), ...row }]);
  Data.buildData(
    {
      gameConf: { inithpheight: 160 },
      skillEffects: tableRows('SkillEffect', Object.fromEntries(rows)),
      skill: tableRows('Skill', {
        10: { idx: 10, frameRule: '3,6,1000' },
        11: { idx: 11, trackRule: '100,0,0,50,0', rotationRule: '500' },
      }),
    },
    { asyncDataGetter: () => Promise.resolve([]) },
  );
});
beforeEach(() => {
  // The clock reads the variable at each call, so raising `time` is enough to move it.
  setClock(() => time);
  BattleClock.tickTime = time;
  map = stage.addChild(new SceneMap());
});
afterEach(() => {
  map.destroy();
  setClock(null);
});

/**
 * Moves both clocks before the frame runs, so that whatever the frame updates already sees the new
 * time. Raising `time` without `tickTime` is how a case holds the battle still.
 */
function wait(ms: number): void {
  time += ms;
  BattleClock.tickTime = time;
  stepFrame(ms);
}
const figure = (x: number, y: number, dir = 4): MonsterView => {
  const view = MonsterView.create();
  view.setModelSize(40, 100);
  view.dir = dir;
  map.addSceneObj(view);
  view.translateTo(x, y);
  return view;
};
/**
 * Effect clips on the given layers, or on 2 and 5. The check for `effectId` keeps actors and other
 * children out. The result is a snapshot: call it again after a `wait`.
 */
const shown = (...layers: number[]): SkillEffectClip[] =>
  (layers.length ? layers : [2, 5]).flatMap((layer) =>
    map.getLayer(layer)!.children.filter((child): child is SkillEffectClip => 'effectId' in child),
  );
/**
 * The skill table holds only 10 and 11, so the default -1 finds no row and the clip plays without
 * a frame, track or rotation rule.
 */
const play = (
  id: number,
  from: MonsterView | null,
  to: MonsterView | null,
  ratio = 1,
  skillId = -1,
): void => {
  EffectFactory.playEffect(Data.getSkillEffect(id), new EffectParams().setData(from, to), ratio, 0, skillId);
};
/**
 * Awaited before `play`, this has the frames ready at once; otherwise the clip would start empty
 * and catch up later.
 */
const load = (id: number): Promise<unknown> => loader.loadP(`fight.d/effect/${id}/0.json`, { type: 'mc' });

describe('the frames of an effect', () => {
  it.each([
    { rule: 'follow the speed of the attack', ratio: 2, ms: 400 },
    { rule: 'take no heed of it when the row says so', id: 7, ratio: 2, ms: 800 },
    { rule: 'go on when the actor has no speed', ratio: 0, ms: 800 },
    { rule: 'and without a limit to it', ratio: Number.POSITIVE_INFINITY, ms: 800 },
  ])('$rule', async ({ id = 1, ratio, ms }) => {
    await load(id);
    play(id, null, figure(0, 0), ratio);
    const [clip] = shown();
    // With ratio 2 the 800 ms shrink to 400: after 201 ms the clip is on frame 4, after 399 it is
    // still there, and at 400 it is gone.
    wait(ms / 2 + 1);
    expect(clip!.currentFrame).toBe(frames / 2);
    wait(ms / 2 - 2);
    expect(shown()).toEqual([clip]);
    wait(1);
    expect(shown()).toEqual([]);
  });

  it('repeat a part for its time, and not in the next play of the same clip', async () => {
    await load(1);
    const target = figure(0, 0);
    play(1, null, target, 1, 10);
    const [clip] = shown();
    // Reads the frame, counted from 1, before each step of 100 ms. Rule `3,6,1000` repeats frames
    // 3 to 5 for 1000 ms, which is ten steps, and then goes on with 6. That makes 2 + 10 + 3 = 15
    // frames, so the clip is over by the sixteenth reading and its value does not matter.
    const seen = Array.from({ length: 16 }, () => {
      const frame = clip!.currentFrame + 1;
      wait(100);
      return frame;
    });
    expect(seen).toEqual([1, 2, 3, 4, 5, 3, 4, 5, 3, 4, 5, 3, 6, 7, 8, expect.anything()]);
    expect(shown()).toEqual([]);
    play(1, null, target);
    // Back to the plain 800 ms: a repeat left over from the last play would keep the clip beyond
    // them.
    wait(799);
    expect(shown()).toEqual([clip]);
    wait(1);
    expect(shown()).toEqual([]);
  });

  it('begin where they should be when the file comes late; without a file the effect ends unseen', async () => {
    // Earlier cases have loaded this file; without dropping it the clip would have its frames from
    // the start.
    loader.clear('fight.d/effect/1/0.json');
    const target = figure(0, 0);
    play(1, null, target);
    play(9, null, target);
    const [late] = shown();
    wait(300);
    await pass();
    await expect.poll(() => late!.totalFrames).toBe(frames);
    // 300 ms have gone by at 100 ms a frame, so the clip joins in at frame 3 instead of starting
    // from 0.
    expect(late!.currentFrame).toBe(3);
    wait(1100);
    expect(shown()).toEqual([]);
  });

  it('stand still with the battle, while the effect goes on its way', async () => {
    await load(1);
    play(1, null, figure(0, 0), 1, 11);
    const [clip] = shown();
    const { x, currentFrame } = clip!;
    // `tickTime` stays as it is, so the frame does not change. The flight still gets its 50 ms:
    // half of the track's 100 ms gives 25 of 50 points, and a tenth of the 500 ms turn gives 36
    // degrees.
    time += 50;
    stepFrame(50);
    expect([clip!.x - x, clip!.rotation, clip!.currentFrame]).toEqual([25, 36, currentFrame]);
  });
});

describe('the place of an effect', () => {
  const places = (clips: readonly SkillEffectClip[]): number[][] =>
    clips.map(({ x, y, rotation }) => [x, y, rotation].map(Math.round));

  it('is the body or the feet of the actor', () => {
    const [one, other] = [figure(100, 200), figure(300, 400)];
    play(1, one, other);
    expect(places(shown())).toEqual([[336, 374, 0]]);
  });

  // Both clips stand at the same x and differ only in the sign of `scaleX`.
  it('is the same for twins, who look at each other', () => {
    play(2, figure(100, 200, 6), null);
    expect(shown().map(({ x, scaleX }) => [x, scaleX])).toEqual([
      [136, -1],
      [136, 1],
    ]);
  });

  it('is a fan or a ring for several projectiles', () => {
    play(3, figure(100, 200, 2), null);
    expect(places(shown())).toEqual([-30, -10, 10, 30].map((angle) => [170, 150, angle]));
    // Takes the fan away first, so that the eight clips counted next belong to the ring alone.
    map.clear();
    play(4, figure(100, 200, 2), null);
    expect(shown()).toHaveLength(8);
  });

  it('is within an actor who carries it, until he gives it up', () => {
    const actor = figure(100, 200);
    play(5, actor, actor);
    play(8, actor, actor);
    // The live list of children, not a copy: the later checks see clips leave it without asking
    // again.
    const carried = actor.buffLayer.children;
    expect(carried.map(({ x, y }) => [x, y])).toEqual([
      [39, 33],
      [36, 29],
    ]);
    // Far beyond the 800 ms of a clip: the one of row 8 ends by itself, while the looping one of
    // row 5 stays until it is deleted.
    wait(5000);
    expect(carried).toHaveLength(1);
    actor.delBuffEffect(5);
    expect(carried).toHaveLength(0);
  });
});

it('gives pictures and clips back when the map is cleared', async () => {
  await load(1);
  const references = (): number => AtlasGraphicsPool.pool.get('fight.d/effect/1/0.json')!.referenceCount;
  const before = references();
  play(1, null, figure(0, 0));
  const [clip] = shown();
  expect(references()).toBe(before + 1);
  map.clear();
  expect(references()).toBe(before);
  // Clips from earlier cases may lie in the pool too, so twenty are taken out and the cleared one
  // has only to be among them.
  expect(Array.from({ length: 20 }, () => ObjectPool.get(SplashEffectClip))).toContain(clip);
});

describe('numbers over fighters', () => {
  it.each([
    { hit: 'healing', value: 150, font: 'img_add_d' },
    { hit: 'a blocked hit, also on the player', value: -1, type: 3, target: 1, font: 'block' },
    { hit: 'a critical hit on the player', value: -1, type: 1, target: 1, font: 'red' },
    { hit: 'a critical hit', value: -1, type: 1, attacker: 1, font: 'crit' },
    { hit: "a partner's hit", value: -1, attacker: 8, font: 'normal_partner' },
    {
      hit: "a critical hit of the player's named skill",
      value: -1,
      type: 1,
      attacker: 1,
      skill: 1006,
      font: 'red',
      shift: -126,
    },
    { hit: "somebody else's named skill", value: -1, attacker: 3, skill: 1006, font: 'yellow' },
  ])('tell $hit', ({ value, type = 0, target = 0, attacker, skill, font, shift = 0 }) => {
    // The rows also fix the order of the rules: a block wins over the player being the target, and
    // a named skill wins over a critical hit, but only when the player is the attacker.
    expect(hurtStyle(value, type, target, attacker, skill)).toMatchObject({
      fontRes: font,
      fontOffsetX: shift,
    });
  });

  it('appear without their picture when it cannot be had, and fly their own way when used again', async () => {
    BitmapFont.register('yellow.fnt', new BitmapFont());
    BitmapFont.register('block.fnt', new BitmapFont());
    const target = { actorType: 0, actorView: figure(100, 200) };
    const texts = (): string[] =>
      map.getLayer(8)!.children.map((tip) => (tip as unknown as { number: { text: string } }).number.text);
    // The loss of 0.5 shows as -1, while the gain of 0.7 brings no number, so a single text is
    // expected.
    CombatTips.blood(target, null, -0.5, 3);
    CombatTips.blood(target, null, 0.7);
    await expect.poll(texts).toEqual(['-1']);
    const [first] = map.getLayer(8)!.children;
    await pass(500);
    // Cuts the first tip off in mid-flight. Had its 500 ms leaked into the next flight, that one
    // would stand at 1060 ms after the coming 560 and be gone; instead it is still fully opaque,
    // and ends within the 260 after that.
    map.clear();
    CombatTips.blood(target, null, -123_456);
    await expect.poll(texts).toEqual(['-12万']);
    expect(map.getLayer(8)!.children).toEqual([first]);
    await pass(560);
    expect([texts(), first!.alpha]).toEqual([['-12万'], 1]);
    await pass(260);
    expect(texts()).toEqual([]);
  });
});
