/*
 * Buys offers through the client's dialogs, or directly on the server, and checks that the screens
 * and the server's records agree afterwards. Most of it is played by the one role that
 * `preparePlayer` brings in; the first day of a server needs a newcomer with a page of his own.
 * Rewards cover the screen after a purchase, so `closeRewards` has to clear them before the next
 * tap. The last test moves the clock to the turn of the week while the dialogs are open.
 */
import { expect, it } from 'vitest';
import { pb } from '#pb';
import { smallPageSize } from '../../tools/play';
import { serverCount } from '../server/core/serverList';
import { progressIn } from '../server/events/activities';
import { timesBought } from '../server/shop/paid';
import { partnerGifts } from '../server/shop/partnerGifts';
import { price } from '../tables/content/shop/prices';
import { item } from '../tables/itemIds';
import { control, player, playground, preparePlayer, role, setTime } from './journey';

const weekMs = 7 * 86_400_000;
const superGift = 501;
const [untried, tried] = [1, 2];

preparePlayer({ preset: 'master' });

/** The first tap may only reveal them all. */
async function closeRewards(client = player): Promise<void> {
  const tapAside = async () => {
    const wasOpen = await client.inGame(({ isOpen }) => isOpen('ReceiveRewardsDlg'));
    if (wasOpen) await client.tapAt({ x: 180, y: 620 });
    // Tells what was there before the tap, so the poll ends only with a round that finds the
    // dialog closed.
    return wasOpen;
  };
  await expect.poll(tapAside, { timeout: 60_000, interval: 1000 }).toBe(false);
}

it('What is paid for is delivered once, and the next gift takes its place', async () => {
  await player.show('StrengthGiftDlg');
  await player.waitForText('￥6购买');
  await player.tap('StrengthGiftDlg.btnBuy');
  await player.tap('PayBalanceDlg.btnConfirm');
  await player.waitForText('点击继续');
  await closeRewards();
  await player.waitForText('￥12购买');
  // The gift for 6 is booked once, and the one for 12, though already on show, not at all.
  expect([timesBought(role, price(6)), timesBought(role, price(12))]).toEqual([1, 0]);
  await player.tap('StrengthGiftDlg.btnClose');
});

it('An open screen shows what was bought while the connection was lost', async () => {
  await player.show('PartnerGiftDlg');
  const isMarked = () =>
    player.inGame(
      ({ findComponent }) =>
        findComponent<{ visible: boolean }>('PartnerGiftDlg.lstItem.[0].imgHasBuy')!.visible,
    );
  // Seen unmarked first, so that the mark below can only come from the purchase.
  await expect.poll(isMarked).toBe(false);
  control.goOffline();
  // The server's handler is called directly while the line is down, so the client hears neither an
  // answer nor a push and has to catch up after its return.
  partnerGifts.answers!.BuyPartnerGiftReq!(new pb.BuyPartnerGiftReq({ id: 1001 }), role);
  control.clear();
  await expect.poll(isMarked).toBe(true);
  await player.tap('PartnerGiftDlg.btnClose');
});

it('On the first day of a server, one payment opens its gift and another turn of the wheel', async () => {
  const newcomer = await playground.newPlayer(smallPageSize);
  const options = { serverId: serverCount, level: 60 };
  const payer = await newcomer.enterGame(playground.world, options);
  // He is already in the game, so what the server gives him has to be pushed to his page as well.
  payer.push(new pb.BagForceNtf({ goods: payer.give([item.balance, 600], [item.ingot, 1000]) }));
  const openGift = () => newcomer.openFromMenu('boxMenuTop3.SevenRechargeHomeBtn', 'SevenRechargeDlg');
  await openGift();
  await newcomer.tap('SevenRechargeDlg.btnCharge');
  await newcomer.tap('StoreDlg.viewStack.selection.instance.lstRecharge.[0].btnCharge');
  await newcomer.tap('PayBalanceDlg.btnConfirm');
  await newcomer.waitForText('点击继续');
  await closeRewards(newcomer);
  await openGift();
  await newcomer.tap('SevenRechargeDlg.btnGet');
  await newcomer.waitForText('点击继续');
  await closeRewards(newcomer);

  await newcomer.openFromMenu('boxMenuTop2.ServerOpenGiftHomeBtn', 'ServerOpenGiftDlg');
  await newcomer.tap('ServerOpenGiftDlg.tbrMain.lstTab.[1]');
  const wheel = 'ServerOpenGiftDlg.viewStack.selection.instance';
  for (const stake of ['100', '200']) {
    // The next stake has to be on show before the tap: 100 for the first turn, 200 for the one
    // that the payment has opened.
    await expect.poll(() => newcomer.textOf(`${wheel}.lblCostVal`)).toBe(stake);
    await newcomer.tap(`${wheel}.btnTurn`);
    await newcomer.waitForText('点击继续');
    await closeRewards(newcomer);
  }
  await newcomer.waitForText('今日累计充值30元可参与投资');
  expect(newcomer.errors).toEqual([]);
  // No hook closes this page, unlike the shared player's, which goes with the world.
  await newcomer.page.context().close();
});

it('Who looks at the offers of a week when it ends has those of the next before him', async () => {
  const state = () =>
    player.inGame(({ findComponent }) => findComponent<{ state: number }>('SuperGiftDlg.item1')!.state);
  const draw = async () => {
    await expect.poll(state).toBe(untried);
    await player.tap('SuperGiftDlg.item1.btnBuy');
    await expect.poll(state).toBe(tried);
    // Still one entry after the second draw: with last week's kept there would be two.
    expect(progressIn(role, superGift).lists).toHaveLength(1);
  };
  await player.show('SuperGiftDlg');
  await player.waitFor('SuperGiftDlg.item1.btnBuy');
  await draw();
  // Three seconds before the week ends, with the dialog open. The `draw` that follows waits until
  // the item has gone back from 2 to 1 by itself.
  await setTime(role.clock.weekStartSeconds * 1000 + weekMs - 3000);
  await draw();

  await player.show('DayRechargeDlg');
  await player.waitFor('DayRechargeDlg.tbrBottom.lstTab.[1]');
  // Five in the morning on the first day of the new week, as `weekStartSeconds` has moved on by
  // now.
  const paymentsCountFrom = role.clock.weekStartSeconds * 1000 + 5 * 3_600_000;
  await setTime(paymentsCountFrom - 3000);
  await player.tap('DayRechargeDlg.tbrBottom.lstTab.[2]');
  expect(player.errors).toEqual([]);
});
