import { expect, it } from 'vitest';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { copyScene } from '../tables/content/modes/copies';
import { item } from '../tables/itemIds';
import { control, player, preparePlayer, role } from './journey';

const dayMs = 86_400_000;
/** Noon of the server, tomorrow at the earliest: the first race. */
const start = Math.ceil(Date.now() / dayMs + 1) * dayMs + 4 * 3_600_000;

preparePlayer({ preset: 'master' }, () => control.setTime(start - 20 * 60_000));

it('A race is joined from the home screen, bet on once however often one taps, and pays after the goal', async () => {
  const sceneId = () => role.part(whereaboutsOf).scene?.row.idx;
  const city = sceneId();
  const tapTwice = async (path: string): Promise<void> => {
    const button = await player.waitFor(path);
    for (let tap = 0; tap < 2; tap++) await player.tapAt(button);
  };

  await player.tap('HomeDlg.btnTopArrow');
  await player.tap('HomeDlg.btnTortoise.btnFunc');
  control.refuse('TortoisePrepareReq', 1, '稍后再试');
  await player.tap('TortoiseDlg.btnJoin');
  await player.waitForText('稍后再试');
  control.clear();
  await tapTwice('TortoiseDlg.btnJoin');
  await expect.poll(sceneId).toBe(copyScene.race);

  const ingots = role.owned(item.ingot);
  await player.tap('TortoiseRaceBetDlg.lstBet.[2]');
  await player.tap('TortoiseRaceBetDlg.btnPlus');
  await tapTwice('TortoiseRaceBetDlg.btnBet');
  await expect.poll(() => player.textOf('TortoiseRaceBetDlg.lstBet.[2].lblMyBet')).toBe('200');
  expect(role.owned(item.ingot)).toBe(ingots - 200);
  await player.tap('TortoiseRaceBetDlg.btnClose');

  control.setTime(start);
  control.live(180_000);
  await player.waitFor('TortoiseRaceResultDlg.lblCountDown');
  expect(await player.textOf('TortoiseRaceResultDlg.lblBetNum')).toBe('200');
  expect(role.owned(item.ingot)).toBeGreaterThan(ingots - 200);
  await expect.poll(sceneId).toBe(city);
  expect(player.errors).toEqual([]);
});
