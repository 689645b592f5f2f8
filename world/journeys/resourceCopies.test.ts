/*
 * Buys one more entry to a copy, plays it across a lost connection and takes the doubled reward,
 * with the server's purse checked after each payment. The numbers shown in the dialogs are the
 * starting point, so the test does not depend on how many entries the role begins with.
 */
import { expect, it } from 'vitest';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { item } from '../tables/itemIds';
import { control, player, preparePlayer, role } from './journey';

const copyMs = 60_000;

preparePlayer({ preset: 'master' });

it('A copy is bought, played over a cut and paid for again once, however often each button is tapped', async () => {
  const scene = () => role.part(whereaboutsOf).scene;
  const sceneId = () => scene()?.row.idx;
  // His figure in the scene. It is compared by identity below, where another object means that he
  // has entered again.
  const figure = () => scene()?.players.get(role.userId);
  await player.tap('HomeDlg.btnResCopy');
  await player.tap('ResCopyEnterDlg.tbrBottom.lstTab.[1]');
  const times = () => player.textOf('ResCopyEnterDlg.lblTimes');
  // A text such as "2/3" gives left 2 and base 3; buying an entry raises the first number alone.
  const [left, base] = (await times())!.split('/').map(Number);

  const ingots = role.owned(item.ingot);
  // The same purchase twice, first refused and then granted. The price of 50 below shows that the
  // refusal cost nothing.
  for (const refused of [true, false]) {
    if (refused) control.refuse('ResourceCopyBuyTimesReq', 1, '稍后再试');
    await player.tap('ResCopyEnterDlg.btnAddTime');
    await player.waitForText('金币副本次数');
    const confirm = () => player.tapText('确定');
    await (refused ? player.reads('稍后再试', confirm) : confirm());
    control.clear();
  }
  await expect.poll(times).toBe(`${left! + 1}/${base}`);
  expect(role.owned(item.ingot)).toBe(ingots - 50);

  const city = sceneId();
  const before = role.owned(item.gold);
  await player.tap('ResCopyEnterDlg.btnEnter');
  await expect.poll(() => sceneId() !== city).toBe(true);
  await expect.poll(() => role.owned(item.gold)).toBeGreaterThan(before);
  const [copy, lost] = [scene(), figure()];
  control.closeAll();
  await expect.poll(() => figure() !== undefined && figure() !== lost).toBe(true);
  // He must return to the very copy he left, not to a fresh one.
  expect(scene()).toBe(copy);
  const beforeCut = role.owned(item.gold);
  await expect.poll(() => role.owned(item.gold)).toBeGreaterThan(beforeCut);
  control.live(copyMs);
  await player.waitFor('ResCopyFightResultDlg.btnExit');
  const won = Number(await player.textOf('ResCopyFightResultDlg.lblCounter2'));
  const gold = role.owned(item.gold);
  const button = await player.waitFor('ResCopyFightResultDlg.viewDoubleGet.btn');
  await player.tapAt(button, 2);
  await expect.poll(sceneId).toBe(city);
  // With 300 won, the doubled reward adds 600; a second payout would add more.
  expect(role.owned(item.gold)).toBe(gold + 2 * won);
  // 50 for the entry and 50 for the doubling.
  expect(role.owned(item.ingot)).toBe(ingots - 100);
  await player.tap('HomeDlg.btnResCopy');
  await player.tap('ResCopyEnterDlg.tbrBottom.lstTab.[1]');
  // The bought entry is used up, so the count is back where it began.
  expect(await times()).toBe(`${left}/${base}`);
  expect(player.errors).toEqual([]);
});
