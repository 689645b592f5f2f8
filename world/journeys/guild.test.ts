/*
 * Plays one guild's life with two browser players in one world, from founding to expulsion.
 * `enter` sets up each role on the server and brings its page to the guild button. From there the
 * taps go through the pages, while `role` and `guild` let the test read and change the server's
 * state directly. The steps build on each other: a dialog that one step leaves open is where a
 * later tap lands, or has to be closed first.
 */
import { expect, it } from 'vitest';
import { smallPageSize } from '../../tools/play';
import { levelProp } from '../server/player';
import { guildOf, membershipOf } from '../server/social/guild/guilds';
import { item } from '../tables/itemIds';
import { control, playground, prepareWorld } from './journey';

const tabs = { members: 'GuildDlg.tbrBottom.lstTab.[1]', functions: 'GuildDlg.tbrBottom.lstTab.[2]' };

prepareWorld();

/** Who was in a guild before may choose the next one. */
async function enter(hasJoined = false) {
  const player = await playground.newPlayer(smallPageSize);
  const role = await player.openWithRole(playground.world);
  // Level, gold and the mark are set before `goHome`, so that the role already has them when he
  // reaches the home screen.
  role.props.set(levelProp, 40);
  role.give([item.gold, 1_000_000]);
  role.part(membershipOf).hasJoined = hasJoined;
  await player.goHome();
  await player.tap('HomeDlg.btnGuild');
  return { player, role };
}

it('A guild is founded, takes a member in, grows by his gift, and sends him away with the hall open', async () => {
  const founder = await enter();
  await founder.player.tap('GuildListDlg.btnCreate');
  await founder.player.tap('GuildCreateDlg.iptName');
  await founder.player.page.keyboard.insertText('听雨楼');
  control.refuse('GuildCreateReq', 1, '稍后再试');
  await founder.player.reads('稍后再试', () => founder.player.tap('GuildCreateDlg.btnCreate'));
  control.clear();
  // Counted after the refusal, so that the 200 checked below are what the second attempt costs.
  // That attempt needs no typing: the dialog has stayed open with its name.
  const ingots = founder.role.owned(item.ingot);
  await founder.player.tap('GuildCreateDlg.btnCreate');
  await founder.player.waitForText('会长：');
  expect(founder.role.owned(item.ingot)).toBe(ingots - 200);
  const guild = guildOf(founder.role)!;

  const guest = await enter(true);
  // The new guild has to be the one in this cell; if the application goes to another, the poll
  // below never finds the guest among the applicants.
  await guest.player.tap('GuildListDlg.lstGuilds.[4].btnApply');
  await expect.poll(() => guild.applicants.has(guest.role.userId)).toBe(true);
  await founder.player.tap(tabs.members);
  await founder.player.tap('GuildDlg.viewStack.selection.instance.btnApplicants');
  await founder.player.tap('GuildApplyListDlg.btnAgreeAll');

  // The list that he looks at makes way for his guild.
  await guest.player.tap(tabs.functions);
  await guest.player.tap('GuildDlg.viewStack.selection.instance.btnHall');
  for (let tap = 0; tap < 2; tap++) await guest.player.tap('GuildHallDlg.btnCoins');
  // As long as the server doesn't list the guest as a member this is undefined, which fails the
  // comparison, and the poll asks again.
  await expect.poll(() => guild.members.get(guest.role.userId)?.donateCount).toBeGreaterThan(0);

  // Put in directly, so that the upgrade doesn't hang on how much the guest's gifts have brought.
  guild.money += 5000;
  // Still open since the guest was accepted, and above the dialog whose tab is tapped next.
  await founder.player.tap('GuildApplyListDlg.btnClose');
  await founder.player.tap(tabs.functions);
  await founder.player.tap('GuildDlg.viewStack.selection.instance.btnHall');
  await founder.player.tap('GuildHallDlg.btnLevelUp');
  await founder.player.tap('GuildUpgradeDlg.btnLevelUp');
  await founder.player.waitForText('建筑等级:2级');

  await founder.player.tap('GuildUpgradeDlg.btnClose');
  await founder.player.tap('GuildHallDlg.btnClose');
  await founder.player.tap(tabs.members);
  await founder.player.tapText(guest.role.nickName);
  await founder.player.tapText('移出行会');
  await founder.player.tapText('确定');
  const openScreens = () =>
    guest.player.inGame(({ isOpen }) => ['GuildHallDlg', 'GuildDlg'].filter((name) => isOpen(name)));
  // Both names have to vanish: the guest had opened the hall on top of the guild's dialog and
  // closed neither.
  await expect.poll(openScreens).toEqual([]);
  expect([...founder.player.errors, ...guest.player.errors]).toEqual([]);
});
