import { afterAll, beforeAll, expect, it } from 'vitest';
import { openPlayground, type Player, type Playground, smallPageSize } from '../../tools/play';
import { progressIn } from '../server/events/activities';
import type { Player as Role } from '../server/player';
import { timesBought } from '../server/shop/paid';
import { price } from '../tables/content/shop/prices';

interface PageGlobals {
  engine: { runtimeClasses: Map<string, unknown> };
  ui: { show(dialog: unknown): Promise<unknown> };
  findComponent(path: string): { state: number };
  isOpen(name: string): boolean;
}

const patience = { timeout: 60_000, interval: 200 };
const weekMs = 7 * 86_400_000;
const superGift = 501;
const [untried, tried] = [1, 2];

let playground: Playground;
let player: Player;
let role: Role;
beforeAll(async () => {
  playground = await openPlayground();
  player = await playground.newPlayer(smallPageSize);
  role = await player.enterGame(playground.world, { preset: 'master' });
});
afterAll(() => playground?.close());

const open = (name: string) =>
  player.page.evaluate((dialog) => {
    const { engine, ui } = globalThis as unknown as PageGlobals;
    void ui.show(engine.runtimeClasses.get(dialog));
  }, name);

/** The first tap may only reveal them all. */
async function closeRewards(): Promise<void> {
  const isOpen = () =>
    player.page.evaluate(() => (globalThis as unknown as PageGlobals).isOpen('ReceiveRewardsDlg'));
  const tapAside = async () => {
    const wasOpen = await isOpen();
    if (wasOpen) await player.page.mouse.click(180, 620, { delay: 60 });
    return wasOpen;
  };
  await expect.poll(tapAside, { timeout: 60_000, interval: 1000 }).toBe(false);
}

it('What is paid for is delivered once, and the next gift takes its place', async () => {
  await open('StrengthGiftDlg');
  await player.waitForText('￥6购买');
  await player.tap('StrengthGiftDlg.btnBuy');
  await player.tap('PayBalanceDlg.btnConfirm');
  await player.waitForText('点击继续');
  await closeRewards();
  await player.waitForText('￥12购买');
  expect([timesBought(role, price(6)), timesBought(role, price(12))]).toEqual([1, 0]);
  await player.tap('StrengthGiftDlg.btnClose');
});

it('Who looks at the offers of a week when it ends has those of the next before him', async () => {
  const state = () =>
    player.page.evaluate(
      () => (globalThis as unknown as PageGlobals).findComponent('SuperGiftDlg.item1').state,
    );
  const draw = async () => {
    await expect.poll(state, patience).toBe(untried);
    await player.tap('SuperGiftDlg.item1.btnBuy');
    await expect.poll(state, patience).toBe(tried);
    expect(progressIn(role, superGift).lists).toHaveLength(1);
  };
  await open('SuperGiftDlg');
  await player.waitFor('SuperGiftDlg.item1.btnBuy');
  await draw();
  const nearlyOver = role.clock.weekStartSeconds * 1000 + weekMs - 3000;
  playground.world.control.setTime(nearlyOver);
  await player.page.evaluate((time) => {
    (Date as unknown as { serverTime(time: number): void }).serverTime(time);
  }, nearlyOver);
  await draw();
  expect(player.errors).toEqual([]);
});
