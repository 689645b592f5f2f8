import { afterAll, beforeAll, expect, it } from 'vitest';
import { type Player, smallPageSize } from '../../tools/play';
import { playground, prepareWorld } from './journey';

const tracker = 'HomeDlg.viewTask';
/** Fights pass as slowly as the machine draws. */
const patience = { timeout: 240_000, interval: 500 };

let player: Player;
prepareWorld();
beforeAll(async () => {
  player = await playground.newPlayer(smallPageSize);
  player.page.setDefaultTimeout(30_000);
});
afterAll(() => player?.page.screenshot({ path: 'shots/first-minutes.png' }).catch(() => {}));

const taskInHand = () => player.textOf(`${tracker}.lblTaskName`);

/** Taps again when one was lost to a screen that was just opening, as players do. */
const tapUntil = (path: string, text: string) =>
  expect
    .poll(async () => {
      const before = await taskInHand();
      if (before !== text) await player.tap(path).catch(() => {}); // gone meanwhile
      return taskInHand();
    }, patience)
    .toBe(text);

it('The tracker leads a new player from the story to his first talk, his first kills and a higher level', async () => {
  const role = await player.enterGame(playground.world, { guide: true });
  await player.tap('PlotBelleGoDlg.btnEnter');
  // He walks to the lord of the city by himself.
  await tapUntil('NpcChatDlg.btnTaskFunc', '击败花妖');
  // Offers of better equipment may lie over the tracker for a moment.
  await expect
    .poll(
      async () => {
        const state = await player.textOf(`${tracker}.lblState`);
        if (state !== '(已完成)') await player.tap(`${tracker}.boxInfo`).catch(() => {});
        return state;
      },
      { ...patience, interval: 5000 },
    )
    .toBe('(已完成)');
  expect(role.level).toBeGreaterThan(1);
  await tapUntil(`${tracker}.boxInfo`, '收集花粉');
  expect(player.errors).toEqual([]);
}, 600_000);
