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
  const tasks = new Set<string>();
  while (!newcomer.task.includes('日课') && newcomer.sight.nowMs < endMs) {
    await newcomer.live();
    tasks.add(newcomer.task.replace(/^.*·| .*/g, ''));
  }
  tasks.delete('');
  expect([...tasks]).toEqual(['受命', '初探', '寻迹', '问药', '深入', '传剑', '血战', '日课']);
  expect(role.level).toBeGreaterThan(5);
  expect(player.errors).toEqual([]);
}, 600_000);
