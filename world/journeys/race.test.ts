/*
 * Takes one player through a whole race on a clock that the test sets: joining, betting, losing
 * the connection, the goal and the way home. Refused, held and doubled taps are mixed in, and the
 * ingots on the server tell whether anything was charged twice. The steps depend on each other,
 * since the stake placed early is looked for again after the cut and in the result.
 */
import { expect, it } from 'vitest';
import { type GamePage, smallPageSize } from '../../tools/play';
import { Clock, daySeconds, hourSeconds } from '../server/clock';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { copyScene } from '../tables/content/modes/copies';
import { cityScene } from '../tables/content/regions';
import { item } from '../tables/itemIds';
import { control, playground, prepareWorld } from './journey';

/** Noon of tomorrow: the first race. */
const start = (new Clock().dayStartSeconds + daySeconds + 12 * hourSeconds) * 1000;

prepareWorld();

it('A race is joined from the home screen, bet on once however often one taps, and pays after the goal', async () => {
  // Twenty minutes before the start, which leaves time to join and bet.
  control.setTime(start - 20 * 60_000);
  const player = await playground.newPlayer(smallPageSize);
  const role = await player.enterGame(playground.world, { preset: 'master' });
  const sceneId = () => role.part(whereaboutsOf).scene?.row.idx;
  // The place is looked up once and tapped twice, so the second tap does not wait for the button
  // to be found again.
  const tapTwice = async (path: string): Promise<void> => player.tapAt(await player.waitFor(path), 2);

  const openRaces = () => player.openFromMenu('btnTortoise.btnFunc', 'TortoiseDlg');

  await openRaces();
  control.refuse('TortoisePrepareReq', 1, '稍后再试');
  await player.reads('稍后再试', () => player.tap('TortoiseDlg.btnJoin'));
  control.clear();
  await tapTwice('TortoiseDlg.btnJoin');
  await expect.poll(sceneId).toBe(copyScene.race);

  const ingots = role.owned(item.ingot);
  await player.tap('TortoiseRaceBetDlg.lstBet.[2]');
  await player.tap('TortoiseRaceBetDlg.btnPlus');
  // The answer is kept back, so both taps come before the client knows that its bet stands.
  control.hold('TortoiseBetReq');
  await tapTwice('TortoiseRaceBetDlg.btnBet');
  control.clear();
  await expect.poll(() => player.textOf('TortoiseRaceBetDlg.lstBet.[2].lblMyBet')).toBe('200');
  // One bet takes 200; a second one would have taken 400.
  expect(role.owned(item.ingot)).toBe(ingots - 200);
  await player.tap('TortoiseRaceBetDlg.btnClose');

  // Who is cut off comes back to his race.
  control.closeAll();
  // Seeing him out of the scene first matters: otherwise the next line could pass on the scene
  // from before the cut.
  await expect.poll(sceneId).toBeUndefined();
  await expect.poll(sceneId).toBe(copyScene.race);
  await player.tap('TortoiseRaceBetDlg.btnClose');
  await expect.poll(() => player.textOf('TortoiseRaceDlg.lstTopRank.[2].lblBet')).toBe('200');

  control.setTime(start);
  control.live(180_000);
  // It closes by itself, and at once when the client hears how late it is.
  await player.page.waitForFunction(() => {
    const { findComponent } = globalThis as unknown as GamePage;
    return findComponent<{ text: string }>('TortoiseRaceResultDlg.lblBetNum')?.text === '200';
  });
  // Compared with what was left after the bet, so any payout passes, whatever its size.
  expect(role.owned(item.ingot)).toBeGreaterThan(ingots - 200);
  await expect.poll(sceneId).toBe(cityScene);

  await openRaces();
  await expect.poll(() => player.textOf('TortoiseDlg.lblTimes')).toBe('2');
  const money = role.owned(item.ingot);
  await player.tap('TortoiseDlg.btnAdd');
  await player.tap('MsgBox.btnFirst');
  await expect.poll(() => player.textOf('TortoiseDlg.lblTimes')).toBe('3');
  // The third try costs 50, counted from the purse as it was after the race.
  expect(role.owned(item.ingot)).toBe(money - 50);
  expect(player.errors).toEqual([]);
});
