import { expect, it } from 'vitest';
import { pb } from '#pb';
import { progressIn } from '../server/events/activities';
import { timesBought } from '../server/shop/paid';
import { partnerGifts } from '../server/shop/partnerGifts';
import { price } from '../tables/content/shop/prices';
import { control, player, preparePlayer, role, setTime } from './journey';

const weekMs = 7 * 86_400_000;
const superGift = 501;
const [untried, tried] = [1, 2];

preparePlayer({ preset: 'master' });

/** The first tap may only reveal them all. */
async function closeRewards(): Promise<void> {
  const tapAside = async () => {
    const wasOpen = await player.inGame(({ isOpen }) => isOpen('ReceiveRewardsDlg'));
    if (wasOpen) await player.tapAt({ x: 180, y: 620 });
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
  await expect.poll(isMarked).toBe(false);
  control.goOffline();
  partnerGifts.answers!.BuyPartnerGiftReq!(new pb.BuyPartnerGiftReq({ id: 1001 }), role);
  control.clear();
  await expect.poll(isMarked).toBe(true);
  await player.tap('PartnerGiftDlg.btnClose');
});

it('Who looks at the offers of a week when it ends has those of the next before him', async () => {
  const state = () =>
    player.inGame(({ findComponent }) => findComponent<{ state: number }>('SuperGiftDlg.item1')!.state);
  const draw = async () => {
    await expect.poll(state).toBe(untried);
    await player.tap('SuperGiftDlg.item1.btnBuy');
    await expect.poll(state).toBe(tried);
    expect(progressIn(role, superGift).lists).toHaveLength(1);
  };
  await player.show('SuperGiftDlg');
  await player.waitFor('SuperGiftDlg.item1.btnBuy');
  await draw();
  await setTime(role.clock.weekStartSeconds * 1000 + weekMs - 3000);
  await draw();
  expect(player.errors).toEqual([]);
});
