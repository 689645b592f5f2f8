import { afterAll, beforeAll, expect, it } from 'vitest';
import { pb } from '#pb';
import { loginPaths, openPlayground, type Playground, smallPageSize } from '../../tools/play';
import { levelProp } from '../server/player';
import { chat } from '../server/social/chat';
import { guildsOn, membershipOf, position } from '../server/social/guild/guilds';

let playground: Playground;
beforeAll(async () => {
  playground = await openPlayground();
});
afterAll(() => playground?.close());

/** In the first guild of the server, with its chat open. */
async function enter() {
  const player = await playground.newPlayer(smallPageSize);
  const role = await player.openWithRole(playground.world);
  const guild = guildsOn(role)[0]!;
  role.props.set(levelProp, 40);
  Object.assign(role.part(membershipOf), { guildId: guild.id, hasJoined: true });
  const { userId: id } = role;
  guild.members.set(id, { id, position: position.member, donatePoint: 0, donateCount: 0, offlineAt: 0 });
  await player.tap(loginPaths.start);
  await player.tap('HomeDlg.lstChat');
  await player.tap('ChatDlg.tbrChannel.lstTab.[1]');
  const say = async (text: string): Promise<void> => {
    await player.tap('ChatDlg.inputSend');
    await player.page.keyboard.insertText(text);
    await player.tap('ChatDlg.btnSend');
    await expect.poll(() => guild.lines.at(-1)?.msg, { timeout: 60_000 }).toContain(text);
  };
  return { player, role, say };
}

it('A guild reads what its members write, as they wrote it, until somebody has heard enough', async () => {
  const speaker = await enter();
  const hearer = await enter();
  await speaker.say('大家好');
  await hearer.player.waitForText('大家好');

  // A changed client sends its markup as it is.
  const msg = '<span style="font-size:90px">看我</span>';
  await chat.answers!.ChatSendReq!(new pb.ChatSendReq({ type: 2, msg }), speaker.role);
  await hearer.player.waitForText('&lt;span style="font-size:90px">看我&lt;/span>');

  await hearer.player.tapText('大家好');
  await hearer.player.tapText('屏蔽发言');
  await hearer.player.tapText('屏蔽');
  await speaker.say('听得见吗');
  await hearer.say('清静了');
  await speaker.player.waitForText('清静了');
  await hearer.player.waitForText('清静了');
  const heard = await hearer.player.page.evaluate(
    (text) => (globalThis as unknown as PageTools).centerOfText(text),
    '听得见吗',
  );
  expect(heard).toBeNull();
  expect([...speaker.player.errors, ...hearer.player.errors]).toEqual([]);
});

interface PageTools {
  centerOfText(text: string): unknown;
}
