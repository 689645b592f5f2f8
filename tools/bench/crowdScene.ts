import type { Container, Sprite } from 'pixi.js';
import { setClock, stage, stepFrame } from '#engine';
import { BattleTicker } from '../../src/battle/BattleTicker';
import { Cast } from '../../src/dev/actors/cast';
import { showCrowd } from '../../src/dev/actors/crowd';
import type { ActorView } from '../../src/scene/actor/ActorView';
import { BattleClock } from '../../src/scene/BattleClock';
import { SceneLayer } from '../../src/scene/types';
import { openGame } from './battlefield';
import { finish, type Scene } from './scenePlan';

/** A frame of the battle, so that every step of the figures is counted. */
const frameMs = 1000 / 30;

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
  const { x, y } = map.mapRect;
  const camera = { x: map.mapWidth / 2, y: map.mapHeight / 2 };
  cast.ticker.start();
  showCrowd({ left: x, top: y, cast });
  let frame = 0;
  const step = (): void => {
    frame++;
    time += frameMs;
    BattleClock.tickTime = time;
    map.centerTo(camera.x + (frame % 100), camera.y);
    stepFrame(frameMs);
  };
  const figures = map.getLayer(SceneLayer.ACTORS)!.children as ActorView[];
  const isDressed = (): boolean =>
    figures.every(({ parts }) => parts?.every((part) => !part?.resId || part.isReady) ?? true);
  const warmUp = 100;
  for (let round = 0; round < warmUp || !isDressed(); round++) {
    step();
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
  return {
    frame: step,
    finish: () => finish(stage.canvas),
    sprites: () => [...shownSprites(stage.view)],
  };
}

function* shownSprites(container: Container): Iterable<Sprite> {
  if (!container.visible) return;
  const sprite = container as Sprite;
  if (sprite.renderPipeId && sprite.texture?.source.resource) yield sprite;
  for (const child of container.children) yield* shownSprites(child);
}
