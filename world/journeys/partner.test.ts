/*
 * Lets a partner grow by real taps in his dialog and compares two views of him: the server's own
 * record and the star held in the client's memory. Disturbances are set on the server's control
 * before the taps, and both views have to end at the same star. The journeys share one player, so
 * each counts from the star it finds.
 */
import { expect, it } from 'vitest';
import type { Control } from '../server/control';
import { partnerProgress, starsOfRank } from '../server/growth/partnerRecord';
import { levelProp } from '../server/player';
import { item } from '../tables/itemIds';
import { control, player, preparePlayer, role } from './journey';

const page = 'PartnerDetailsDlg.viewStack.selection.instance';
const grow = `${page}.viewGrow.btnGrow`;

preparePlayer({
  equip(novice) {
    novice.props.set(levelProp, 60);
    novice.give([item.partnerFood, 1000], [item.partnerSoul, 10]);
  },
  goOn: () => player.tap('HomeDlg.btnPartner'),
});

const progress = () => role.part(partnerProgress);
/**
 * The star the client knows. Polling it waits until an answer has arrived and been applied; the
 * record in progress() may be ahead of it.
 */
const litStars = () => player.inGame(({ gameGlobal }) => gameGlobal.manager.player.me.partner.star);

async function closeSuccess(): Promise<void> {
  await player.waitFor('PartnerAdvancedSucDlg.lblHint');
  await player.tap('PartnerAdvancedSucDlg.boxTap');
}

/** Once; the journeys after the first one find him there. */
async function callPartner(): Promise<void> {
  if (progress().active) return;
  await player.tap(grow);
  await closeSuccess();
}

it('Called, the partner brings the tab of his skills', async () => {
  await callPartner();
  expect(progress().active).toBe(true);
  await player.waitFor('PartnerDetailsDlg.tbrBottom.lstTab.[1].imgItem');
});

it.each<{ over: string; disturb(control: Control): void; steps: number; isHeld?: boolean; isCut?: boolean }>([
  { over: 'a slow answer', disturb: (control) => control.hold('PartnerStarUpReq'), steps: 1, isHeld: true },
  { over: 'a refusal', disturb: (control) => control.refuse('PartnerStarUpReq'), steps: 0 },
  {
    over: 'a connection that takes the answer along',
    disturb: (control) => control.closeAfter('PartnerStarUpReq'),
    steps: 1,
    isCut: true,
  },
])(
  'Two taps over $over pay for no star that the player has not seen',
  async ({ disturb, steps, isHeld, isCut }) => {
    await callPartner();
    const { star } = progress();
    disturb(control);
    await player.tap(grow);
    if (!isCut) await player.tap(grow);
    // Released only after both taps, so the second one falls while the first is still unanswered.
    if (isHeld) control.clear();
    await expect.poll(litStars).toBe(star + steps);
    // From star 3 a held answer must end at 4 on both sides; a second paid step would show here as
    // 5.
    expect(progress().star).toBe(star + steps);
    if (isCut) await player.tap('HomeDlg.btnPartner');
    await player.waitFor(grow);
  },
);

it('After the tenth star he takes another shape, and goes on growing', async () => {
  await callPartner();
  // Set in the server's record alone, so the dialog is opened anew before the next tap.
  progress().star = starsOfRank - 1;
  await player.tap('PartnerDetailsDlg.btnClose');
  await player.tap('HomeDlg.btnPartner');
  await player.tap(grow);
  await expect.poll(litStars).toBe(starsOfRank);
  // The row of stars is full now: this tap brings the new rank and sets the stars back to 0.
  await player.tap(grow);
  await closeSuccess();
  expect(progress()).toMatchObject({ rank: 2, star: 0, skills: { 2: expect.any(Number) } });
  await expect
    .poll(async () => {
      // Each poll taps again, so more than one star may be lit by the end; hence no exact number
      // below.
      await player.tap(grow);
      return progress().star;
    })
    .toBeGreaterThan(0);
  expect(player.errors).toEqual([]);
});
