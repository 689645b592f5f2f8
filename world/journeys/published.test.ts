/*
 * Builds a release into a temporary folder, serves it from a plain file server and plays it until
 * a fight has brought experience. The game world itself runs in the playground, and the release
 * reaches it by the socket address written into its config. Every path the file server can't find
 * is noted, and the list is judged at the end.
 */
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type GamePage, openPlayground, type Playground, smallPageSize } from '../../tools/play';
import { buildRelease } from '../../tools/releaseFolder';
import { item } from '../tables/itemIds';

/** Without these nobody gets into a fight; to draw them all takes too long. */
const needed =
  /^(login|common)\/|^sheets\/(login|bitmapfont|tips|fight|border|common|wgt|home)\.|^fight\.d\/map\/\d+\/(map|small)\./;

/** Its common monsters leave new players alone. */
const field = 20_001;

interface Battle {
  sceneId: number;
  isStartAi: boolean;
}

let playground: Playground;
let folder = '';
let server: Server | undefined;
/**
 * Paths answered with 404, gathered over the whole run.
 */
const missing: string[] = [];

beforeAll(async () => {
  playground = await openPlayground();
  folder = await mkdtemp(join(tmpdir(), 'release-'));
  const config = { env: 0, addr: `${playground.world.url.replace('http', 'ws')}ws`, gameKey: 'veldrun' };
  await buildRelease({ folder, config, isWanted: (path) => needed.test(path) });
  // Knows files and nothing else.
  server = createServer(async ({ url = '' }, response) => {
    const path = decodeURIComponent(new URL(url, 'http://localhost').pathname);
    const file = await readFile(join(folder, path === '/' ? 'index.html' : path)).catch(() => null);
    if (!file) missing.push(path);
    response.writeHead(file ? 200 : 404).end(file);
  });
  // Port 0 lets the system pick a free one; the test reads it from the server's address.
  await new Promise<void>((resolve) => server!.listen(0, '127.0.0.1', resolve));
});
// The setup may have failed halfway, so each thing is taken down only if it came to be.
afterAll(async () => {
  server?.close();
  await playground?.close();
  if (folder) await rm(folder, { recursive: true, force: true });
});

it('What was built for the web is played from a server that only knows files', async () => {
  const player = await playground.newPlayer(smallPageSize);
  const url = `http://localhost:${(server!.address() as AddressInfo).port}/index.html`;
  const role = await player.enterGame({ ...playground.world, url });
  await player.inGame(({ gameGlobal }, sceneId) => {
    gameGlobal.manager.fight.enterWildCrowdsBattle(sceneId);
  }, field);
  await player.page.waitForFunction((sceneId) => {
    const battle = (globalThis as unknown as GamePage).gameGlobal.curBattle as Battle | null;
    return battle?.sceneId === sceneId && battle.isStartAi;
  }, field);
  // Every battle begins with a hero who fights by himself.
  await expect.poll(() => role.owned(item.experience), { timeout: 200_000 }).toBeGreaterThan(0);
  // Makes "/res/assets/common/a_v3.png" into "common/a.png", the form that the pattern of needed
  // files expects.
  const unversioned = (path: string): string => path.replace(/^\/res\/assets\/|_v\d+(?=\.\w+$)/g, '');
  expect(
    missing.filter((path) => !path.startsWith('/res/assets/') || needed.test(unversioned(path))),
  ).toEqual([]);
}, 400_000);
