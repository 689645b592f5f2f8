/*
 * Drives figures by hand, with update(), events and a clock set by the test, and checks the pace
 * of their motions, the files and order of their parts, their layers, and what they give back on
 * leaving the map. Every test gets a fresh SceneMap, while the figure pool, the resource counts
 * and the config live on from test to test. That is why several tests send their figure back or
 * reset a setting at the end.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { config } from '#app';
import { Data } from '#data';
import { DisplayNode, loader, NodeEvent, setClock, stage, stepFrame } from '#engine';
import { tableRows } from '../../battle/actor/testing';
import { SceneMap } from '../map/SceneMap';
import type { AttachedEffect } from '../types';
import { ActorPartType } from './ActorPartType';
import { ActorResourceCache, ActorResourceKind } from './ActorResourceCache';
import type { ActorView } from './ActorView';
import { actorFilter } from './actorFilters';
import { MonsterView } from './MonsterView';
import { MotionIds } from './motions';
import { ORDER_WEAPON_BACK, ORDER_WINGS_BACK } from './partOrders';
import { RoleView } from './RoleView';

let map: SceneMap;

beforeEach(() => {
  // Model 1500 borrows the files of 1005, and its run row maps directions to files: direction 2
  // takes entry 2, which is 1. The cases for "run" and "walk" below rest on this.
  Data.buildData(
    {
      gameConf: { inithpheight: 160, lifeNumberPointPx: 214 },
      roleModels: tableRows('RoleModel', { 1500: { id: 1500, resourceId: 1005, run: '0,1,1,3,4' } }),
    },
    { asyncDataGetter: () => Promise.resolve([]) },
  );
  // No picture can load from this address, so the tests compare source names and not images.
  loader.formatUrl = () => 'blob:missing';
  map = stage.addChild(new SceneMap());
});
afterEach(() => {
  map.destroy();
  // Gives the real clock back after tests that set their own.
  setClock(null);
});

const sourceOf = (view: ActorView, part: number): string => view.getPat(part)!.clipSource;
const { BODY, WEAPON, WINGS, BLADE } = ActorPartType;
/**
 * Counts the updates until COMPLETE. The limit keeps a motion that never ends from looping
 * forever; the wrong count then fails the test.
 */
const ticksUntilComplete = (view: ActorView, limit = 100): number => {
  let ended = false;
  view.once(NodeEvent.COMPLETE, view, () => {
    ended = true;
  });
  for (let tick = 1; tick <= limit; tick++) {
    view.update();
    if (ended) return tick;
  }
  return limit;
};

describe('frames of a figure', () => {
  // The frames are a count and a rate per second, and a figure is updated 30 times a second: 12
  // frames at 15 take 0.8 seconds, or 24 ticks. Attack speed 2 halves that to 12, and speed 0
  // counts as 1 so that the motion still ends.
  it.each([
    { rule: 'ten in a second without a row', frames: [10, 10], ticks: 30 },
    { rule: 'as the row tells', frames: [12, 15], ticks: 24 },
    { rule: 'quicker with the speed of attacks', frames: [12, 15], attack: 2, ticks: 12 },
    { rule: 'on, when the actor has no speed at all', frames: [12, 15], attack: 0, ticks: 24 },
  ] as const)('go $rule', ({ frames, ticks, ...speed }) => {
    const view = MonsterView.create();
    vi.spyOn(view, 'getModelFrameData').mockReturnValue(frames);
    view.attackFrameRation = 'attack' in speed ? speed.attack! : 1;
    view.dir = 4;
    view.motion = MotionIds.attack;
    // Measured twice, as the second round must neither gain nor lose a tick at the wrap-around.
    expect([ticksUntilComplete(view), ticksUntilComplete(view)]).toEqual([ticks, ticks]);
    // Pausing at -1 means the last frame, which is index 11 of 12.
    view.pause(-1);
    view.update();
    expect(view.currentFrame).toBe(frames[0] - 1);
  });
});

describe('files of a figure', () => {
  // Directions past 4 have no files of their own and mirror the opposite side: 6 uses the files of
  // 2 with a negative scaleX. With a wheel the running body stands, and wings have no skill files
  // but use those of the attack.
  it.each([
    { body: 1001, dir: 6, motion: 'run', part: BODY, source: 'roleSp/1001/2_run', mirrored: true },
    {
      body: 1001,
      dir: 6,
      motion: 'run',
      wheel: 1,
      part: BODY,
      source: 'roleSp/1001/2_stand',
      mirrored: true,
    },
    { body: 1001, dir: 0, motion: 'skill', part: WINGS, source: 'wings/7/0_attack' },
    { body: 1001, dir: 0, motion: 'skill', part: BLADE, source: 'blade/1002/0_skill' },
    { body: 1001, dir: 0, motion: 'run', part: BLADE, source: '' },
    { body: 1001, dir: 5, motion: 'show', part: WEAPON, source: 'weapon/3005/show', mirrored: true },
    { body: 1500, dir: 2, motion: 'run', part: BODY, source: 'roleSp/1005/1_run' },
    { body: 1500, dir: 2, motion: 'walk', part: BODY, source: 'roleSp/1005/2_walk' },
    { body: 1001, dir: -1, motion: 'run', part: BODY, source: '' },
  ] as const)('$motion in direction $dir is "$source"', ({ body, dir, motion, part, source, ...rest }) => {
    const view = RoleView.create();
    view.enableBlade = true;
    Object.assign(view, { bodyId: body, weaponId: 3005, wingId: 7, bladeId: 1002 });
    view.flyWheelId = 'wheel' in rest ? rest.wheel! : 0;
    view.dir = dir;
    view.setMotionName(motion);
    view.update();
    expect([sourceOf(view, part), view.getPat(part)!.scaleX < 0]).toEqual([
      source && `fight.d/${source}`,
      'mirrored' in rest,
    ]);
    view.onRemoveFromScene();
  });

  it('lie in the order of job, direction and motion, and keep it through a jump', () => {
    const view = RoleView.create();
    const order = (): number[] =>
      view.partLayer.holder.children.map((part) => (part as { type?: number }).type!);
    // The order lists name all part types, but only parts with a resource lie in the figure, so
    // the lists are cut down to those.
    const shown = (types: readonly number[]): number[] => types.filter((type) => view.parts[type]?.resId);
    Object.assign(view, { bodyId: 1001, weaponId: 3005, wingId: 7 });
    view.job = 2;
    view.dir = 4;
    view.update();
    expect(order()).toEqual(shown(ORDER_WINGS_BACK));
    view.motion = MotionIds.walk;
    view.update();
    expect(order()).toEqual(shown(ORDER_WEAPON_BACK));
    // A jump has no order of its own: it keeps the one from walking instead of going back to the
    // one from standing.
    view.motion = MotionIds.jump;
    view.update();
    expect(order()).toEqual(shown(ORDER_WEAPON_BACK));
    view.onRemoveFromScene();
  });

  it('lie between the shadow and the effects, and have a layer only while something needs it', () => {
    const view = RoleView.create();
    Object.assign(view, { bodyId: 1001, weaponId: 3005 });
    const parts = [...view.children];
    const effect = new DisplayNode();
    // The effect and the shadow come to lie over and under the parts, which forces the parts into
    // a layer of their own.
    view.addBuffEffect(effect);
    view.addSimpleShadow(1);
    expect(view.children).toEqual([view.shadowLayer, view.partLayer, view.buffLayer]);
    // Grey is a filter on the part layer, so the layer must outlast the shadow and the effect, and
    // go only when the filter does. The parts then lie directly in the figure again, in their old
    // order.
    view.setGray(true);
    effect.removeSelf();
    view.removeSimpleShadow();
    expect([view.children, view.partLayer.children]).toEqual([[view.partLayer], parts]);
    view.setGray(false);
    expect(view.children).toEqual(parts);
    view.onRemoveFromScene();
  });

  it('go while the figure is hidden and come back with it; every user is given back', () => {
    config.useLRU = false;
    const view = RoleView.create();
    const uses = (): unknown =>
      ActorResourceCache.infos.get(ActorResourceKind.WEAPON)?.get(3005)?.useCount ?? 0;
    view.weaponId = 3005;
    expect(uses()).toBe(1);
    view.isShowActorParts(false);
    // Hiding gives the resource back and clears resId, but weaponId stays, and from it the part is
    // dressed again later.
    expect([uses(), view.weaponPart!.resId, view.weaponId]).toEqual([0, 0, 3005]);
    view.isShowActorParts(true);
    expect([uses(), view.weaponPart!.resId]).toEqual([1, 3005]);
    view.onRemoveFromScene();
    expect(uses()).toBe(0);
    config.useLRU = true;
  });
});

describe('the end of a motion', () => {
  it('is told once, also to a handler that sets the next one', () => {
    const view = MonsterView.create();
    const told: unknown[] = [];
    const next = (isInterrupted?: boolean): void => {
      told.push(isInterrupted);
      // Setting a handler interrupts the one before it, and here that one sets itself again while
      // being told. The handler assigned last must still win, and the first must hear of the
      // interruption only once.
      view.motionEndHandler = next;
    };
    view.motionEndHandler = next;
    view.motionEndHandler = (isInterrupted?: boolean) => told.push(['last', isInterrupted]);
    expect(told).toEqual([true]);
    view.event(NodeEvent.COMPLETE);
    // The second COMPLETE finds no handler left, so nothing is added to the list.
    view.event(NodeEvent.COMPLETE);
    expect(told).toEqual([true, ['last', undefined]]);
  });
});

describe('a figure that leaves the map', () => {
  it('takes everything along and leaves nothing to the next actor', () => {
    const view = MonsterView.create();
    view.setModelSize(60, 100);
    map.addSceneObj(view);
    view.addHeadBar();
    view.translateTo(500, 400);
    view.addLockMovieClip();
    view.addChatPop('……');
    view.setMark(1);
    view.playHitEffect();
    view.scaleX = 2;
    view.motionEndHandler = () => {};
    // Any display object with an effectId and onStopped will do as an effect here.
    const effect = Object.assign(new MonsterView(), { effectId: 7, onStopped: vi.fn() });
    view.addBuffEffect(effect as unknown as AttachedEffect);
    map.clear();
    // The map has already been cleared, so this second removal must not stop the effect again.
    view.removeFromScene();
    expect(effect.onStopped).toHaveBeenCalledTimes(1);
    const left = [2, 3, 4, 5, 6, 7, 8, 9].flatMap((layer) => map.getLayer(layer)!.children);
    // Head bar, chat bubble, lock and mark lie in layers of the map and not in the figure, so each
    // has to be taken away separately. Only the map's own ghost container may remain.
    expect(left).toEqual([map.actorGhostContext]);
    const next = MonsterView.create();
    // The pool returns the same object, which makes the checks below tell whether the old state is
    // gone.
    expect(next).toBe(view);
    expect([next.scaleX, next.partLayer.filters, next.buffEffects.size, next.circleMovie]).toEqual([
      1,
      null,
      0,
      null,
    ]);
  });

  it('ends only effects that still belong to it', () => {
    const view = MonsterView.create();
    const clip = (): AttachedEffect & { onStopped: ReturnType<typeof vi.fn> } =>
      Object.assign(new MonsterView(), { effectId: 8, onStopped: vi.fn() }) as never;
    const [gone, old, young] = [clip(), clip(), clip()];
    for (const effect of [gone, old, young]) view.addBuffEffect(effect);
    // All three share id 8, but this one has left the figure by itself and is no longer the
    // figure's to stop. Of the two that remain, a single delBuffEffect() stops only the older.
    gone.removeSelf();
    view.delBuffEffect(8);
    expect([gone, old, young].map((effect) => effect.onStopped.mock.calls.length)).toEqual([0, 1, 0]);
  });
});

it('a figure that a hit freezes stays grey when it has flickered', () => {
  const view = MonsterView.create();
  view.playHitEffect();
  view.setGray(true);
  // Runs 400 ms, long enough for the flicker to end. Its end must bring back the grey set in the
  // meantime and not clear the filters.
  for (const ms of [50, 50, 300]) stepFrame(ms);
  expect(view.partLayer.filters).toEqual(actorFilter('gray'));
  view.onRemoveFromScene();
});

it('a scaled figure keeps its foot point, and is hit where it stands', () => {
  const view = MonsterView.create();
  view.setModelSize(60, 100);
  view.translateTo(100, 200);
  view.scaleX = view.scaleY = 2;
  // The foot point lies at 36, 24 inside the figure, and the scale works around it. It therefore
  // maps to 136, 224 as it would unscaled.
  expect(view.toParentPoint({ x: 36, y: 24 })).toEqual({ x: 136, y: 224 });
  // The hit area keeps the model size of 60 by 100 in spite of the scale: 30 to each side of 136
  // ends at 166, and 100 up from 224 ends at 124. Both edges still count.
  const hits = [
    [166, 224],
    [167, 224],
    [136, 124],
    [136, 123],
  ].map(([x, y]) => view.isClickHit(x!, y!));
  expect(hits).toEqual([true, false, true, false]);
});

it('frees what nobody wears for half a minute, five at a time', () => {
  config.useLRU = false;
  let time = Date.UTC(2030, 0, 1);
  setClock(() => time);
  const { infos } = ActorResourceCache;
  // The table is static and may hold entries from the tests above, which would spoil the sizes.
  infos.clear();
  for (let id = 1; id <= 8; id++) {
    ActorResourceCache.useResource(ActorResourceKind.NPC, id);
    // Releases 1 to 7; number 8 stays in use and must outlive every check.
    if (id < 8) ActorResourceCache.releaseResource(ActorResourceKind.NPC, id);
  }
  // The checks fall at 30,000, 30,001, 31,999, 32,000 and 34,000 ms. Nothing goes in the first
  // three; then five of the seven go at once, and the other two at the last check, which leaves
  // only number 8.
  const counts = [30_000, 1, 1998, 1, 2000].map((waitMs) => {
    time += waitMs;
    ActorResourceCache.checkAndRelease();
    return infos.get(ActorResourceKind.NPC)!.size;
  });
  config.useLRU = true;
  expect(counts).toEqual([8, 8, 8, 3, 1]);
});
