import { afterAll, beforeAll, beforeEach } from 'vitest';
import {
  type EntryOptions,
  openPlayground,
  type Player,
  type Playground,
  smallPageSize,
} from '../../tools/play';
import type { Control } from '../server/control';
import type { Player as Role } from '../server/player';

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

/** For the journeys of one file: a world, in which nothing that one of them has disturbed lasts. */
export function prepareWorld(): void {
  beforeAll(async () => {
    playground = await openPlayground();
    control = playground.world.control;
  });
  beforeEach(() => control.clear());
  afterAll(() => playground?.close());
}

/** The same, with a player who stands at the home screen. `equip` gives his role what he needs there. */
export function preparePlayer(options?: EntryOptions, equip?: (role: Role) => void): void {
  prepareWorld();
  const enter = async (): Promise<void> => {
    player = await playground.newPlayer(smallPageSize);
    role = await player.openWithRole(playground.world, options);
    equip?.(role);
    await player.goHome();
  };
  beforeAll(enter);
  beforeEach(async ({ task }) => {
    if (!task.result?.retryCount) return;
    // Whoever has failed stands somewhere on the way, and would fail again of that.
    await player.page.context().close();
    await enter();
  });
}
