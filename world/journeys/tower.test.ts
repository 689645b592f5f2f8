import { afterAll, beforeAll, expect, it } from 'vitest';
import { openPlayground, type Player, type Playground, smallPageSize } from '../../tools/play';
import { towersOf } from '../server/modes/towers';
import type { Player as Role } from '../server/player';
import { item } from '../tables/itemIds';

interface PageGame {
  gameGlobal: { manager: { link: { doLinkTo(link: number[]): unknown } } };
}

const tower = [91];
const page = 'LadderDlg.viewStack.selection.instance';
const patience = { timeout: 60_000, interval: 200 };

let playground: Playground;
let player: Player;
let role: Role;
beforeAll(async () => {
  playground = await openPlayground();
  player = await playground.newPlayer(smallPageSize);
  role = await player.enterGame(playground.world, { preset: 'master' });
});
afterAll(() => playground?.close());

it('Five floors fall one after another, a refusal ends it, and the next tap goes on from there', async () => {
  const { control } = playground.world;
  const floors = role.part(towersOf);
  floors.ladder = 101;
  await player.page.evaluate((link) => {
    void (globalThis as unknown as PageGame).gameGlobal.manager.link.doLinkTo(link);
  }, tower);
  await player.waitForText('碾压五层');
  await player.tap(`${page}.btnChallenge`);
  await expect.poll(() => floors.ladder, patience).toBe(103);
  control.refuse('LadderTowerRollingReq', 1, '稍后再来');
  await player.waitForText('稍后再来');
  expect(floors.ladder).toBe(103);
  control.clear();

  await player.tap(`${page}.btnChallenge`);
  await expect.poll(() => floors.ladder, patience).toBe(108);
  await player.tap(`${page}.imgStore`);
  await expect.poll(() => role.owned(item.soulFragment), patience).toBeGreaterThan(0);
  expect(player.errors).toEqual([]);
});
