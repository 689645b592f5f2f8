import { afterAll, expect, it } from 'vitest';
import { Newcomer } from '../../tools/life/Newcomer';
import { type Player, smallPageSize } from '../../tools/play';
import { playground, prepareWorld } from './journey';

/** Game time in which somebody who only follows the screen gets that far; the machine may take its own. */
const patienceMs = 10 * 60_000;

let player: Player;
prepareWorld();
afterAll(() => player?.page.screenshot({ path: 'shots/first-minutes.png' }).catch(() => {}));

it('The screen leads a new player from the story through his first talks and fights to the daily tasks', async () => {
  player = await playground.newPlayer(smallPageSize);
  const role = await player.enterGame(playground.world, { guide: true });
  const newcomer = await Newcomer.take(player, playground.world);
  const endMs = newcomer.sight.nowMs + patienceMs;
  // Each task follows the one before; those that end while he is in a screen are never on the tracker.
  while (!newcomer.task.includes('日课') && newcomer.sight.nowMs < endMs) await newcomer.live();
  expect(newcomer.task).toContain('日课');
  expect(role.level).toBeGreaterThan(5);
  expect(player.errors).toEqual([]);
}, 600_000);
