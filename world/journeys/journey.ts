import { mkdirSync } from 'node:fs';
import { basename } from 'node:path';
import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';
import {
  type EntryOptions,
  type GamePage,
  openPlayground,
  type Player,
  type Playground,
  smallPageSize,
} from '../../tools/play';
import type { Control } from '../server/control';
import type { Player as Role } from '../server/player';
import type { Actor } from '../server/scene/actors';
import type { Scene } from '../server/scene/Scene';

export let playground: Playground;
export let control: Control;
/** Who plays all journeys of the file, and what the server knows of him. */
export let player: Player;
export let role: Role;

/** The server's clock goes on from there, and the client's at once: a countdown must not hear of it halfway. */
export async function setTime(epochMs: number, client: Player = player): Promise<void> {
  control.setTime(epochMs);
  await client.inGame(({ gameGlobal }) => gameGlobal.manager.player.reqPintServerTime());
}

/** The last blow of a long fight; left to chance it may miss. */
export function fell(victims: readonly Actor[], by: Actor, scene: Scene): void {
  control.setChance(() => 0.5);
  for (const victim of victims) {
    victim.hp = 1;
    scene.strike(by, [victim], 1001, 0);
  }
  control.setChance(null);
}

/**
 * For the journeys of one file: a world, in which nothing that one of them has disturbed lasts. `settle` brings its
 * players in. Whoever has failed leaves things on the way, and would fail again of them: the second try has a world
 * of its own.
 */
export function prepareWorld(settle?: () => Promise<unknown>): void {
  const begin = async (): Promise<void> => {
    playground = await openPlayground();
    control = playground.world.control;
    await settle?.();
  };
  beforeAll(begin);
  beforeEach(async ({ task }) => {
    control.clear();
    if (!task.result?.retryCount) return;
    await playground.close();
    await begin();
  });
  afterEach(async ({ task }) => {
    const { state, retryCount = 0 } = task.result ?? {};
    const name = `${basename(task.file.name, '.test.ts')}-${retryCount + 1}`;
    if (state === 'fail') await showPages(name).catch(console.warn);
  });
  afterAll(() => playground?.close());
}

/** "Expected 0 to be greater than 0" doesn't tell what stood in the way. */
async function showPages(name: string): Promise<void> {
  const pages = playground.browser.contexts().flatMap((context) => context.pages());
  mkdirSync('shots', { recursive: true });
  for (const [index, page] of pages.entries()) {
    const open = await page.evaluate(() => {
      const { engine, isOpen } = globalThis as unknown as GamePage;
      return [...(engine?.runtimeClasses.keys() ?? [])].filter(isOpen);
    });
    const path = `shots/failed-${name}-${index + 1}.png`;
    await page.screenshot({ path });
    console.warn(`${path} shows ${open.join(', ')}`);
  }
}

interface Arrival extends EntryOptions {
  /** Gives the role what it needs. */
  equip?(role: Role): void;
  /** From the home screen to where the journeys begin. */
  goOn?(): Promise<unknown>;
}

/** The same, with a player who stands at the home screen. */
export function preparePlayer({ equip, goOn, ...options }: Arrival = {}): void {
  prepareWorld(async () => {
    player = await playground.newPlayer(smallPageSize);
    role = await player.openWithRole(playground.world, options);
    equip?.(role);
    await player.goHome();
    await goOn?.();
  });
}
