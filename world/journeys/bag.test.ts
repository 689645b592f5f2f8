/*
 * Tests of the bag and the mail against a running world. Each one changes what the role owns on
 * the server, tells the client by a `BagForceNtf` where it must know, taps through the screens,
 * and then compares both sides. Refused requests are staged with `control.refuse`, which has to be
 * cleared before the next try. Each test ends by checking that the client has logged no errors.
 */
import { expect, it } from 'vitest';
import { pb } from '#pb';
import { smallPageSize } from '../../tools/play';
import { daySeconds } from '../server/clock';
import { noteAuctioned } from '../server/items/auctionShares';
import { mailsOf } from '../server/social/mail';
import { equipmentId } from '../tables/content/equipment';
import { auctionBox } from '../tables/content/social/guild';
import { item } from '../tables/itemIds';
import { control, playground, prepareWorld } from './journey';

/**
 * Used both for the id of a piece and, less one, as the row in the smelting list, whose rows count
 * from 0.
 */
const epic = 4;
const redPackets = [7001, 7002];

prepareWorld();

/** Without the red packets that would open over the home screen. */
async function enterAsMaster() {
  const player = await playground.newPlayer(smallPageSize);
  const role = await player.openWithRole(playground.world, { preset: 'master' });
  for (const id of redPackets) role.take([id, role.owned(id)]);
  await player.goHome();
  return { player, role };
}

it('Equipment is offered as soon as it is there, and two taps wear a piece once', async () => {
  const player = await playground.newPlayer(smallPageSize);
  const role = await player.enterGame(playground.world);
  // Undefined or null while nothing is offered, which is why the polls below read it with `?.`.
  const proposal = () =>
    player.inGame(({ gameGlobal, centerOfNode }) => {
      const { funcView } = gameGlobal.manager.quickUse;
      return funcView && { id: funcView.entry!.itemData.id, place: centerOfNode(funcView.btnFunc) };
    });
  const goods = role.give([equipmentId(1, 1, epic), 1]);
  // `give` changes the server's side; the push is what lets the client offer the piece.
  role.push(new pb.BagForceNtf({ goods }));
  await expect.poll(async () => (await proposal())?.place).toBeTruthy();
  const { id, place } = (await proposal())!;
  // Two taps in a row on the same spot: the second must not undo the first or wear anything else.
  await player.tapAt(place!, 2);
  await expect.poll(() => role.pieces.equips.get(id)!.owner).toBe(1);
  // Another offer may follow, or none; what matters is that this piece is no longer offered.
  await expect.poll(async () => (await proposal())?.id).not.toBe(id);
  expect(player.errors).toEqual([]);
  await player.page.context().close();
});

it('A full bag is smelted, after a refusal that costs nothing', async () => {
  const { player, role } = await enterAsMaster();
  await player.tap('HomeDlg.btnBag');
  await player.waitFor('BagDlg.btnSmelt');
  const freeCells = () => player.inGame(({ gameGlobal }) => gameGlobal.manager.bag.getLeftCount());

  // One piece for each free cell: with 40 cells left, 40 pieces are given and the client must
  // count down to 0.
  const goods = role.give([equipmentId(1, 1, epic), await freeCells()]);
  role.push(new pb.BagForceNtf({ goods }));
  await expect.poll(freeCells).toBe(0);
  // Noted before the refusal, to prove below that it took no piece.
  const owned = role.pieces.equips.size;
  await player.tap('BagDlg.btnSmelt');
  await player.tap(`SmeltDlg.lstPinzhi.[${epic - 1}]`);
  control.refuse('EquipSmeltReq', 1, '稍后再试');
  await player.reads('稍后再试', () => player.tap('SmeltDlg.btnSmelt'));
  control.clear();
  // The server still has every piece, and the client has not freed a cell ahead of the answer.
  expect([role.pieces.equips.size, await freeCells()]).toEqual([owned, 0]);
  await player.tap('SmeltDlg.btnSmelt');
  await expect.poll(freeCells).toBeGreaterThan(0);
  await player.tap('SmeltDlg.btnClose');
  await player.waitFor('BagDlg.btnSmelt');
  expect(player.errors).toEqual([]);
});

it('A box from an auction lies beside the others of its kind, and is opened for itself', async () => {
  const { player, role } = await enterAsMaster();
  // Takes all but two: of 10 boxes 8 go, and 2 stay.
  role.push(new pb.BagForceNtf({ goods: role.take([auctionBox, role.owned(auctionBox) - 2]) }));
  noteAuctioned(role, [[auctionBox, 1]]);
  const shown = () =>
    player.inGame(({ findComponent }, boxId) => {
      const { data } = findComponent<{ data: { id: number; count: number }[] }>('BagDlg.lstItem')!;
      return data.flatMap(({ id, count }, index) => (id === boxId ? { index, count } : []));
    }, auctionBox);
  await player.tap('HomeDlg.btnBag');
  await player.tapText('宝箱');
  // The role owns two boxes, yet the list has a row of 1 for the share and a row of 2. The rows
  // may come in either order, hence the sorting.
  await expect.poll(async () => (await shown()).map(({ count }) => count).sort()).toEqual([1, 2]);
  // The row is found by its count, because its index depends on what else lies in the bag.
  const share = (await shown()).find(({ count }) => count === 1)!;
  await player.tap(`BagDlg.lstItem.[${share.index}]`);
  await player.tap('ItemTipsDlg.btnOK');
  // Opening the share takes one of the two boxes, and the second row goes with it.
  await expect.poll(() => role.owned(auctionBox)).toBe(1);
  await expect.poll(async () => (await shown()).map(({ count }) => count)).toEqual([1]);
  expect(player.errors).toEqual([]);
  await player.page.context().close();
});

it('Goods from the mail are paid out once, also after a refusal and while gold comes in', async () => {
  const { player, role } = await enterAsMaster();
  await player.tap('HomeDlg.btnMail');
  await player.tapText('维护补偿');
  const before = role.owned(item.gold);
  control.refuse('MailRedeemReq', 1, '稍后再试');
  await player.reads('稍后再试', () => player.tap('MailDetailDlg.btnFunc'));
  control.clear();
  // The second tap may reach the server before the button has gone; it must not pay again.
  for (let tap = 0; tap < 2; tap++) await player.tap('MailDetailDlg.btnFunc');
  role.push(new pb.BagForceNtf({ goods: role.give([item.gold, 5]) }));
  // The mail brings 100,000 and the push 5. Paid twice it would be 200,005 more, and without the
  // push 100,000.
  await expect.poll(() => role.owned(item.gold)).toBe(before + 100_005);
  await expect
    .poll(() => player.inGame(({ gameGlobal }) => gameGlobal.manager.player.me.gold))
    .toBe(role.owned(item.gold));

  // What expires while the list is open can't be claimed, and goes.
  await player.closeScreens();
  await player.tap('HomeDlg.btnMail');
  await player.waitForText('竞技排名奖励');
  // Moved back on the server alone, so the open list still shows the mails when the claim is
  // tapped.
  for (const mail of mailsOf(role)) mail.createdAt -= 30 * daySeconds;
  await player.reads('无可领取邮件', () => player.tapText('一键领取'));
  await player.waitForText('暂无邮件');
  expect(player.errors).toEqual([]);
});
