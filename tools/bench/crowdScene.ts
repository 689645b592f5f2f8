/*
 * Sets up a fixed crowd on the game's own map: walking figures, numbers that never fade and
 * effects that never end. Every frame moves clock, figures and camera by hand and then steps the
 * engine. Before the scene is handed out it runs until the figures are dressed, so that loading
 * does not fall into the measurement. Its display tree can also be read out as a flat list of
 * pictures, from which the same load can be built without the engine.
 */
import type { BLEND_MODES, Container, Sprite, TextureSource } from 'pixi.js';
import { setClock, stage, stepFrame } from '#engine';
import { BattleTicker } from '../../src/battle/BattleTicker';
import { bodiesOf, Cast } from '../../src/dev/actors/cast';
import type { PictureMesh } from '../../src/engine/display/PictureMesh';
import type { ActorView } from '../../src/scene/actor/ActorView';
import { MotionIds } from '../../src/scene/actor/motions';
import { BattleClock } from '../../src/scene/BattleClock';
import { BitmapFontNumber } from '../../src/scene/effect/BitmapFontNumber';
import { DamageType } from '../../src/scene/effect/effectCodes';
import { hurtStyle } from '../../src/scene/effect/hurtStyle';
import { noSkill } from '../../src/scene/effect/SkillEffectClip';
import { SplashEffectClip } from '../../src/scene/effect/SplashEffectClip';
import { DIR_DX, DIR_DY } from '../../src/scene/map/directions';
import { SceneLayer } from '../../src/scene/types';
import { openGame } from './battlefield';
import { finish, type Scene } from './scenePlan';

/** A frame of the battle, so that every step of the figures is counted. */
const frameMs = 1000 / 30;
const actors = 60;
const columns = 8;
/**
 * At most as many as there are actors, since each number takes the figure of its own index.
 */
const numbers = 40;
/**
 * Every third figure carries one, the last being 19 * 3 = 57, so three times this number must not
 * exceed the actors.
 */
const effects = 20;
const effectIds = [1, 2, 3, 4, 6, 9, 1001, 1002, 1003, 1005];
/** Longer than anybody measures. */
const endless = 1e9;

/** Where a picture lies on its sheet, in shares of it, and how it is laid over the others. */
export interface ShownPicture {
  source: TextureSource;
  blendMode: BLEND_MODES;
  left: number;
  top: number;
  right: number;
  bottom: number;
}

interface CrowdScene extends Scene {
  /** All that are shown at the moment. */
  pictures(): ShownPicture[];
}

/** Sixty dressed figures that walk and strike, effects and numbers over them, and a camera that moves. */
export async function createCrowdScene(holder: HTMLElement): Promise<CrowdScene> {
  const map = await openGame(holder);
  // The ground is not what is measured.
  map.getLayer(SceneLayer.TILES)!.visible = false;
  let time = Date.now();
  // The engine's clock and BattleClock must tell the same time, so each step moves one variable
  // and passes it to both.
  setClock(() => time);
  const cast = new Cast(map, new BattleTicker());
  cast.ticker.start();
  const { x, y } = map.mapRect;
  const figures = Array.from({ length: actors }, (_, index) => addFigure(cast, x, y, index));
  // Waits for the fonts, so that all numbers are on the stage before the first step.
  await Promise.all(Array.from({ length: numbers }, (_, index) => addNumber(figures[index]!, index)));
  for (let index = 0; index < effects; index++) addEffect(figures[index * 3]!, index);
  const camera = { x: map.mapWidth / 2, y: map.mapHeight / 2 };
  let frame = 0;
  const step = (): void => {
    frame++;
    time += frameMs;
    BattleClock.tickTime = time;
    // 30 frames one way and 30 back, so the figures keep walking without leaving the picture. The
    // target is set anew each frame from where the figure stands now.
    const way = Math.floor(frame / 30) % 2 ? 1 : -1;
    for (const view of figures)
      view.translateTo(view.x + DIR_DX[view.dir]! * way, view.y + DIR_DY[view.dir]! * way);
    // The camera runs over 100 units and jumps back, the same path that the bare crowd takes.
    map.centerTo(camera.x + (frame % 100), camera.y);
    stepFrame(frameMs);
  };
  // A part that is absent or has no resource counts as dressed; otherwise the wait would run to
  // its limit.
  const isDressed = (): boolean =>
    figures.every(({ parts }) => parts.every((part) => !part?.resId || part.isReady));
  const warmUp = 200;
  /** What has not come by then does not come. */
  const patience = 4000;
  // At least 200 rounds, even if all are dressed sooner, and at most 4000. With 5 ms of pause
  // each, giving up takes 20 seconds or more; the scene then starts with what it has.
  for (let round = 0; round < warmUp || (round < patience && !isDressed()); round++) {
    step();
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  return {
    frame: step,
    finish: () => finish(stage.canvas),
    // Copied into an array at once, since the generator walks the live tree and later frames would
    // change it.
    pictures: () => [...shownPictures(stage.view)],
  };
}

function addFigure(cast: Cast, left: number, top: number, index: number): ActorView {
  // Figure 9 stands in column 1, row 1: left + 94, top + 325, facing direction 1.
  const place = {
    x: left + 10 + (index % columns) * 84,
    y: top + 200 + Math.floor(index / columns) * 125,
    dir: index % 8,
  };
  const clothes = { body: 1000 + (index % 10), weapon: 3005, wings: 3005 };
  const view =
    index % 2
      ? cast.role(place, `侠客${index}`, clothes)
      : cast.monster(place, bodiesOf('monster')[index % 6]!);
  view.motion = MotionIds.walk;
  view.setHp(60, 100);
  return view;
}

/** They go on for ever, so that every frame has as many. */
async function addNumber({ x, y }: ActorView, index: number): Promise<void> {
  const { fontRes, scaleNum } = hurtStyle(-1000 - index, DamageType.NORMAL, 0, 0);
  const tip = BitmapFontNumber.create(fontRes);
  // The font must be there before the text is set and the movement starts.
  await tip.setFontData(scaleNum);
  tip.text = `-${1000 + index}`;
  tip.x = x;
  tip.y = y;
  // The way is as long as the time: 1e7 units in 1e9 ms, a slow drift instead of a jump out of the
  // picture.
  tip.start({ moveMs: endless, x: endless / 100, fadeAtMs: endless });
}

function addEffect({ x, y }: ActorView, index: number): void {
  const clip = SplashEffectClip.create(noSkill, 1, effectIds[index % effectIds.length]!, 0, 4);
  // Set before the start, so that the clip does not run out while it is measured.
  clip.loopCount = endless;
  clip.local(x, y);
  clip.start(null, 1);
}

function* shownPictures(container: Container): Iterable<ShownPicture> {
  // Leaves out the whole branch, as nothing under a hidden container is drawn; the ground goes
  // this way.
  if (!container.visible) return;
  // The cast covers two kinds, told apart by their fields: positions mark a mesh of many pictures,
  // a render pipe without them a single sprite. Plain containers have neither and only lead on to
  // their children.
  const { renderPipeId, texture, positions, uvs, groupBlendMode } = container as Sprite & PictureMesh;
  const look = { source: texture?.source, blendMode: groupBlendMode };
  if (positions) {
    // Four corners of two numbers each make one picture; the first and the third corner, at 0 and
    // 4, span it.
    for (let corner = 0; corner < uvs.length; corner += 8) {
      const [left, top, , , right, bottom] = uvs.subarray(corner) as unknown as number[];
      // Opposite corners with the same x have no width, so nothing would be seen.
      if (positions[corner] === positions[corner + 4]) continue; // an empty place
      yield { ...look, left: left!, top: top!, right: right!, bottom: bottom! };
    }
  } else if (renderPipeId && texture.label !== 'EMPTY') {
    const { x0, y0, x2, y2 } = texture.uvs;
    yield { ...look, left: x0, top: y0, right: x2, bottom: y2 };
  }
  // Parents before children, in the order of drawing, which a copy needs to overlap in the same
  // way.
  for (const child of container.children) yield* shownPictures(child);
}
