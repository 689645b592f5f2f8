import { afterAll, beforeAll, expect, it } from 'vitest';
import { loginPaths, openPlayground, type Playground, smallPageSize } from '../../tools/play';
import { runOf } from '../server/modes/travel';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { item } from '../tables/itemIds';

interface PageGlobals {
  gameGlobal: { curBattle?: { actorTeam: { mainActor: unknown } } };
}
const patience = { timeout: 120_000, interval: 500 };

let playground: Playground;
beforeAll(async () => {
  playground = await openPlayground();
});
afterAll(() => playground?.close());

it('A traveller pays enemies off, fights, runs away and comes back, and is never charged twice', async () => {
  const { control } = playground.world;
  const player = await playground.newPlayer(smallPageSize);
  const role = await player.openWithRole(playground.world, { preset: 'master' });
  const sight = () => runOf(role).sight;
  const sceneId = () => role.part(whereaboutsOf).scene?.row.idx;
  const openBoard = async (): Promise<void> => {
    await player.tap('HomeDlg.btnYouli');
    await player.tapText('进入');
    await player.waitFor('CopyTravelDlg.btnRefresh');
  };
  await player.tap(loginPaths.start);
  await player.waitFor('HomeDlg.btnYouli');
  const city = sceneId();

  // Barred at the fifth sight, on the way to the seventh.
  await openBoard();
  const ingots = role.owned(item.ingot);
  control.refuse('TrigramsFightSkipReq', 1, '稍后再试');
  await player.tap('CopyTravelDlg.btnChallenge');
  await player.tap('CopyTravelIntoFightComfirmDlg.btn_buy');
  await player.waitForText('稍后再试');
  control.clear();
  const { x, y } = await player.waitFor('CopyTravelIntoFightComfirmDlg.btn_buy');
  for (let tap = 0; tap < 2; tap++) await player.page.mouse.click(x, y, { delay: 50 });
  await player.waitFor('ReceiveRewardsDlg.lblNext');
  await player.page.mouse.click(x, smallPageSize.height - 20, { delay: 50 });
  await expect.poll(sight, patience).toBe(7);
  expect(role.owned(item.ingot)).toBe(ingots - 15);

  // From the seventh to the next enemy, whom he runs away from.
  control.setChance(() => 0.4);
  await player.tap('CopyTravelDlg.btnDice');
  await player.tap('CopyTravelIntoFightComfirmDlg.btn_do');
  await player.tap('CopyTravelFightDlg.btnClose');
  await player.waitFor('CopyTravelDlg.btnChallenge');
  expect(sight()).toBe(10);
  await player.tap('CopyTravelDlg.btnBack');
  await expect.poll(sceneId, patience).toBe(city);

  // Cut off with a roll on the way: the board leaves, and shows the truth when it is opened again.
  await openBoard();
  runOf(role).beaten.add(10);
  control.closeAfter('TrigramsCopyFreshReq');
  await player.tap('CopyTravelDlg.btnRefresh');
  await player.tapText('确定');
  await player.waitFor('HomeDlg.btnYouli');
  control.clear();
  await player.page.waitForFunction(() => {
    const { curBattle } = (globalThis as unknown as PageGlobals).gameGlobal;
    return Boolean(curBattle?.actorTeam.mainActor);
  });
  await openBoard();
  expect(await player.textOf('CopyTravelDlg.lblAlreadyTimes')).toBe('剩余刷新次数：9');
  await player.tap('CopyTravelDlg.btnDice');
  await expect.poll(sight, patience).toBe(4);
  expect(player.errors).toEqual([]);
});
