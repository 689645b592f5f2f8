import { afterAll, beforeAll, expect, it } from 'vitest';
import { pb } from '#pb';
import { loginPaths, openPlayground, type Playground, smallPageSize } from '../../tools/play';
import { equipmentId } from '../tables/content/equipment';
import { item } from '../tables/itemIds';

/** What the page knows of its player. */
interface PageGame {
  gameGlobal: {
    me: { gold: number };
    manager: {
      bag: { getLeftCount(): number };
      quickUse: { funcView: { btnFunc: object; entry: { itemData: { id: number } } } | null };
    };
  };
  centerOfNode(node: object): { x: number; y: number } | null;
}

const patience = { timeout: 100_000, interval: 250 };
const epic = 4;
const redPackets = [7001, 7002];

let playground: Playground;
beforeAll(async () => {
  playground = await openPlayground();
});
afterAll(() => playground?.close());

it('Equipment is offered as soon as it is there, and two taps wear a piece once', async () => {
  const player = await playground.newPlayer(smallPageSize);
  const role = await player.enterGame(playground.world);
  const proposal = () =>
    player.page.evaluate(() => {
      const { gameGlobal, centerOfNode } = globalThis as unknown as PageGame;
      const { funcView } = gameGlobal.manager.quickUse;
      return funcView && { id: funcView.entry.itemData.id, place: centerOfNode(funcView.btnFunc) };
    });
  const goods = role.give([equipmentId(1, 1, epic), 1]);
  role.push(new pb.BagForceNtf({ goods }));
  await expect.poll(async () => (await proposal())?.place, patience).toBeTruthy();
  const { id, place } = (await proposal())!;
  for (let tap = 0; tap < 2; tap++) await player.page.mouse.click(place!.x, place!.y, { delay: 50 });
  await expect.poll(() => role.pieces.equips.get(id)!.owner, patience).toBe(1);
  await expect.poll(async () => (await proposal())?.id, patience).not.toBe(id);
  expect(player.errors).toEqual([]);
  await player.page.context().close();
});

it('A full bag is smelted, after a refusal that costs nothing', async () => {
  const { control } = playground.world;
  const player = await playground.newPlayer(smallPageSize);
  const role = await player.openWithRole(playground.world, { preset: 'master' });
  for (const id of redPackets) role.take([id, role.owned(id)]); // they would open over the bag
  await player.tap(loginPaths.start);
  await player.tap('HomeDlg.btnBag');
  await player.waitFor('BagDlg.btnSmelt');
  const freeCells = () =>
    player.page.evaluate(() => (globalThis as unknown as PageGame).gameGlobal.manager.bag.getLeftCount());

  const goods = role.give([equipmentId(1, 1, epic), await freeCells()]);
  role.push(new pb.BagForceNtf({ goods }));
  await expect.poll(freeCells, patience).toBe(0);
  const owned = role.pieces.equips.size;
  await player.tap('BagDlg.btnSmelt');
  await player.tap(`SmeltDlg.lstPinzhi.[${epic - 1}]`);
  control.refuse('EquipSmeltReq', 1, '稍后再试');
  await player.tap('SmeltDlg.btnSmelt');
  await player.waitForText('稍后再试');
  control.clear();
  expect([role.pieces.equips.size, await freeCells()]).toEqual([owned, 0]);
  await player.tap('SmeltDlg.btnSmelt');
  await expect.poll(freeCells, patience).toBeGreaterThan(0);
  await player.tap('SmeltDlg.btnClose');
  await player.waitFor('BagDlg.btnSmelt');
  expect(player.errors).toEqual([]);
});

it('Goods from the mail are paid out once, also after a refusal and while gold comes in', async () => {
  const { control } = playground.world;
  const player = await playground.newPlayer(smallPageSize);
  const role = await player.openWithRole(playground.world, { preset: 'master' });
  for (const id of redPackets) role.take([id, role.owned(id)]);
  await player.tap(loginPaths.start);
  await player.tap('HomeDlg.btnMail');
  await player.tapText('维护补偿');
  const before = role.owned(item.gold);
  control.refuse('MailRedeemReq', 1, '稍后再试');
  await player.tap('MailDetailDlg.btnFunc');
  await player.waitForText('稍后再试');
  control.clear();
  for (let tap = 0; tap < 2; tap++) await player.tap('MailDetailDlg.btnFunc');
  role.push(new pb.BagForceNtf({ goods: role.give([item.gold, 5]) }));
  await expect.poll(() => role.owned(item.gold), patience).toBe(before + 100_005);
  await expect
    .poll(() => player.page.evaluate(() => (globalThis as unknown as PageGame).gameGlobal.me.gold), patience)
    .toBe(role.owned(item.gold));
  expect(player.errors).toEqual([]);
});
