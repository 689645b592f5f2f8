import { expect, it } from 'vitest';
import { runOf } from '../server/modes/travel';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { item } from '../tables/itemIds';
import { control, player, preparePlayer, role } from './journey';

preparePlayer({ preset: 'master' });

it('A traveller pays enemies off, fights, runs away and comes back, and is never charged twice', async () => {
  const sight = () => runOf(role).sight;
  const sceneId = () => role.part(whereaboutsOf).scene?.row.idx;
  const openBoard = async (): Promise<void> => {
    await player.tap('HomeDlg.btnYouli');
    await player.tapText('进入');
    await player.waitFor('CopyTravelDlg.btnRefresh');
  };
  /** Until the die has heard it, as an impatient finger does. */
  const roll = async (): Promise<void> => {
    for (const start = sight(); sight() === start; ) {
      await player.tap('CopyTravelDlg.btnDice');
      for (let wait = 0; wait < 50 && sight() === start; wait++) await player.page.waitForTimeout(100);
    }
  };
  const city = sceneId();

  // Barred at the fifth sight, on the way to the seventh.
  await openBoard();
  const ingots = role.owned(item.ingot);
  control.refuse('TrigramsFightSkipReq', 1, '稍后再试');
  await player.tapUntilOpen('CopyTravelIntoFightComfirmDlg', () => player.tap('CopyTravelDlg.btnChallenge'));
  await player.reads('稍后再试', () => player.tap('CopyTravelIntoFightComfirmDlg.btn_buy'));
  control.hold('TrigramsFightSkipReq');
  const button = await player.waitFor('CopyTravelIntoFightComfirmDlg.btn_buy');
  await player.tapAt(button, 2);
  control.clear();
  // While rewards are still unfolding, the first tap hurries them up.
  await player.waitForText('点击继续');
  await expect
    .poll(
      async () => {
        const place = await player.inGame(({ centerOfText }) => centerOfText?.('点击继续'));
        if (place) await player.tapAt(place);
        return sight();
      },
      { interval: 500 },
    )
    .toBe(7);
  expect(role.owned(item.ingot)).toBe(ingots - 15);

  // From the seventh to the next enemy, whom he runs away from.
  control.setChance(() => 0.4);
  await roll();
  await player.tap('CopyTravelIntoFightComfirmDlg.btn_do');
  await player.tap('CopyTravelFightDlg.btnClose');
  await player.waitFor('CopyTravelDlg.btnChallenge');
  expect(sight()).toBe(10);
  await player.tap('CopyTravelDlg.btnBack');
  await expect.poll(sceneId).toBe(city);

  // Cut off while he begins anew: the board leaves, and shows the truth when it is opened again.
  await openBoard();
  control.closeAfter('TrigramsCopyFreshReq');
  await player.tap('CopyTravelDlg.btnRefresh');
  await player.tapText('确定');
  await player.waitFor('HomeDlg.btnYouli');
  control.clear();
  await expect
    .poll(() =>
      player.inGame(({ gameGlobal }) => {
        const battle = gameGlobal.curBattle as { actorTeam: { mainActor: unknown } } | null;
        return Boolean(battle?.actorTeam.mainActor);
      }),
    )
    .toBe(true);
  await openBoard();
  expect(await player.textOf('CopyTravelDlg.lblAlreadyTimes')).toBe('剩余刷新次数：9');
  await roll();
  expect(sight()).toBe(4);

  // The last enemy is paid off at the end of the road, which tells what the whole run has brought.
  await player.tap('CopyTravelDlg.btnBack');
  Object.assign(runOf(role), { sight: 29, target: 29 });
  await openBoard();
  await roll();
  await player.tap('CopyTravelIntoFightComfirmDlg.btn_buy');
  await player.tapText('点击继续');
  await player.tap('CopyTravelRewardsDlg.btnOk');
  await player.reads('本轮游历已走完', () => player.tap('CopyTravelDlg.btnDice'));
  expect(player.errors).toEqual([]);
});
