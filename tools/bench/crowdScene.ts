import type { Container, Sprite } from 'pixi.js';
import { setClock, stage, stepFrame } from '#engine';
import { BattleTicker } from '../../src/battle/BattleTicker';
import { bodiesOf, Cast } from '../../src/dev/actors/cast';
import { playEffect } from '../../src/dev/actors/playEffect';
import type { ActorView } from '../../src/scene/actor/ActorView';
import { MotionIds } from '../../src/scene/actor/motions';
import { BattleClock } from '../../src/scene/BattleClock';
import { CombatTips } from '../../src/scene/effect/CombatTips';
import { DIR_DX, DIR_DY } from '../../src/scene/map/directions';
import { SceneLayer } from '../../src/scene/types';
import { openGame } from './battlefield';
import { finish, type Scene } from './scenePlan';

/** A frame of the battle, so that every step of the figures is counted. */
const frameMs = 1000 / 30;
const actors = 60;
const columns = 8;
/** Their lives are some 800 and 670 ms long: so many are in the air. */
const numbers = { count: 40, lifeMs: 800 };
const effects = { count: 20, lifeMs: 670, ids: [1, 2, 3, 4, 6, 9, 1001, 1002, 1003, 1005] };

export interface CrowdScene extends Scene {
  /** Pixi's own sprites that are shown at the moment. */
  sprites(): Sprite[];
}

/** Sixty dressed figures that walk and strike, effects and numbers over them, and a camera that moves. */
export async function createCrowdScene(holder: HTMLElement): Promise<CrowdScene> {
  const map = await openGame(holder);
  // The ground is not what is measured.
  map.getLayer(SceneLayer.TILES)!.visible = false;
  let time = Date.now();
  setClock(() => time);
  const cast = new Cast(map, new BattleTicker());
  cast.ticker.start();
  const { x, y } = map.mapRect;
  const figures = Array.from({ length: actors }, (_, index) => addFigure(cast, x, y, index));
  const camera = { x: map.mapWidth / 2, y: map.mapHeight / 2 };
  const isDue = ({ count, lifeMs }: typeof numbers, frame: number): number =>
    Math.floor(((frame + 1) * frameMs * count) / lifeMs) - Math.floor((frame * frameMs * count) / lifeMs);

  let frame = 0;
  const step = (): void => {
    frame++;
    time += frameMs;
    BattleClock.tickTime = time;
    const way = Math.floor(frame / 30) % 2 ? 1 : -1;
    for (const view of figures)
      view.translateTo(view.x + DIR_DX[view.dir]! * way, view.y + DIR_DY[view.dir]! * way);
    const one = figures[(frame * 7) % actors]!;
    const other = figures[(frame * 11) % actors]!;
    for (let count = isDue(numbers, frame); count > 0; count--) hurt(one, frame);
    for (let count = isDue(effects, frame); count > 0; count--)
      playEffect(effects.ids[frame % effects.ids.length]!, one, other);
    map.centerTo(camera.x + (frame % 100), camera.y);
    stepFrame(frameMs);
  };
  const isDressed = (): boolean =>
    figures.every(({ parts }) => parts.every((part) => !part?.resId || part.isReady));
  const warmUp = 200;
  for (let round = 0; round < warmUp || !isDressed(); round++) {
    step();
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  return {
    frame: step,
    finish: () => finish(stage.canvas),
    sprites: () => [...shownSprites(stage.view)],
  };
}

function addFigure(cast: Cast, left: number, top: number, index: number): ActorView {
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

function hurt(view: ActorView, round: number): void {
  CombatTips.blood(
    { actorView: view, actorType: 0 },
    { actorView: view, actorType: 0 },
    -1000 - (round % 500),
  );
}

function* shownSprites(container: Container): Iterable<Sprite> {
  if (!container.visible) return;
  const sprite = container as Sprite;
  if (sprite.renderPipeId && sprite.texture?.label !== 'EMPTY') yield sprite;
  for (const child of container.children) yield* shownSprites(child);
}
