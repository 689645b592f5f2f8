import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { openPlayground, type Player, type Playground, smallPageSize } from '../../tools/play';
import type { Control } from '../server/control';
import { partnerProgress, starsOfRank } from '../server/growth/partnerRecord';
import { levelProp, type Player as Role } from '../server/player';
import { item } from '../tables/itemIds';

const page = 'PartnerDetailsDlg.viewStack.selection.instance';
const grow = `${page}.viewGrow.btnGrow`;
const patience = { timeout: 60_000, interval: 200 };

let playground: Playground;
let player: Player;
let role: Role;
beforeAll(async () => {
  playground = await openPlayground();
  player = await playground.newPlayer(smallPageSize);
  role = await player.openWithRole(playground.world);
  role.props.set(levelProp, 60);
  role.give([item.partnerFood, 1000], [item.partnerSoul, 10]);
  await player.goHome();
  await player.tap('HomeDlg.btnPartner');
});
afterAll(() => playground?.close());
beforeEach(() => playground.world.control.clear());

const progress = () => role.part(partnerProgress);
const litStars = () =>
  player.page.evaluate(() => {
    const { gameGlobal } = globalThis as unknown as {
      gameGlobal: { manager: { player: { me: { partner: { star: number } } } } };
    };
    return gameGlobal.manager.player.me.partner.star;
  });

async function closeSuccess(): Promise<void> {
  await player.waitFor('PartnerAdvancedSucDlg.lblHint');
  await player.tap('PartnerAdvancedSucDlg.boxTap');
}

it('Called, the partner brings the tab of his skills', async () => {
  await player.tap(grow);
  await closeSuccess();
  expect(progress().active).toBe(true);
  await player.waitFor('PartnerDetailsDlg.tbrBottom.lstTab.[1].imgItem');
});

it.each<{ over: string; disturb(control: Control): void; steps: number; isCut?: boolean }>([
  { over: 'a slow answer', disturb: (control) => control.delay('PartnerStarUpReq', 1500), steps: 1 },
  { over: 'a refusal', disturb: (control) => control.refuse('PartnerStarUpReq'), steps: 0 },
  {
    over: 'a connection that takes the answer along',
    disturb: (control) => control.closeAfter('PartnerStarUpReq'),
    steps: 1,
    isCut: true,
  },
])('Two taps over $over pay for no star that the player has not seen', async ({ disturb, steps, isCut }) => {
  const { star } = progress();
  disturb(playground.world.control);
  await player.tap(grow);
  if (!isCut) await player.tap(grow);
  await expect.poll(litStars, patience).toBe(star + steps);
  expect(progress().star).toBe(star + steps);
  if (isCut) await player.tap('HomeDlg.btnPartner');
  await player.waitFor(grow);
});

it('After the tenth star he takes another shape, and goes on growing', async () => {
  progress().star = starsOfRank - 1;
  await player.tap('PartnerDetailsDlg.btnClose');
  await player.tap('HomeDlg.btnPartner');
  await player.tap(grow);
  await expect.poll(litStars, patience).toBe(starsOfRank);
  await player.tap(grow);
  await closeSuccess();
  expect(progress()).toMatchObject({ rank: 2, star: 0, skills: { 2: expect.any(Number) } });
  await expect
    .poll(async () => {
      await player.tap(grow);
      return progress().star;
    }, patience)
    .toBeGreaterThan(0);
  expect(player.errors).toEqual([]);
});
