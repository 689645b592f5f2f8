/*
 * Puts two players into the same guild and lets them talk through the chat dialog, one writing and
 * the other reading. Membership is written on the server before the game starts, and lines are
 * confirmed against the guild's own list there. The last part has the hearer block the speaker and
 * shows that later lines no longer reach the hearer's screen.
 */
import { expect, it } from 'vitest';
import { pb } from '#pb';
import { GuildPosition } from '../../src/social/guild/guildCodes';
import { loginPaths, smallPageSize } from '../../tools/play';
import { levelProp } from '../server/player';
import { chat, voiceOf } from '../server/social/chat';
import { guildsOn, membershipOf } from '../server/social/guild/guilds';
import { playground, prepareWorld } from './journey';

/**
 * Names the channel both to the client's chat manager and in the request sent by hand.
 */
const guildChannel = 2;
const patience = { timeout: 60_000, interval: 500 };

prepareWorld();

/** In the first guild of the server, with its chat open. */
async function enter() {
  const player = await playground.newPlayer(smallPageSize);
  const role = await player.openWithRole(playground.world);
  const guild = guildsOn(role)[0]!;
  role.props.set(levelProp, 40);
  // Set between opening the page and tapping start, so the role enters the game as a member
  // already. The guild's own list of members needs its entry as well.
  Object.assign(role.part(membershipOf), { guildId: guild.id, hasJoined: true });
  const { userId: id } = role;
  guild.members.set(id, { id, position: GuildPosition.MEMBER, donatePoint: 0, donateCount: 0, offlineAt: 0 });
  await player.tap(loginPaths.start);
  await player.tap('HomeDlg.lstChat');
  /** Whatever has just opened on a busy machine may take a tap for itself. */
  const tapUntil = (path: string, isDone: () => unknown) =>
    expect
      .poll(async () => {
        // Taps before it looks, so the path is tapped at least once even if the goal is already
        // reached.
        await player.tap(path);
        return isDone();
      }, patience)
      .toBe(true);
  /** However soon after the last time: the pause between two lines is tested elsewhere. */
  const mayTalk = (): void => {
    role.part(voiceOf).spokeAtMs = {};
  };
  const say = async (text: string): Promise<void> => {
    mayTalk();
    const isFast = () =>
      player.inGame(
        ({ gameGlobal }, channel) => gameGlobal.manager.chat.getChannelByType(channel)?.isFast(),
        guildChannel,
      );
    // A channel that is not there yet gives undefined, which does not pass either.
    await expect.poll(isFast, patience).toBe(false);
    // The keyboard writes into whatever has the focus, so the text must wait until the input has
    // taken it.
    await tapUntil('ChatDlg.inputSend', () =>
      player.page.evaluate(() => document.activeElement !== document.body),
    );
    await player.page.keyboard.insertText(text);
    // Done when the server's last line contains the text, not when the client shows it.
    await tapUntil('ChatDlg.btnSend', () => guild.lines.at(-1)?.msg.includes(text));
  };
  await tapUntil('ChatDlg.tbrChannel.lstTab.[1]', () =>
    player.inGame(
      ({ findComponent }) =>
        findComponent<{ selectedIndex: number }>('ChatDlg.tbrChannel')?.selectedIndex === 1,
    ),
  );
  return { player, role, say, mayTalk };
}

it('A guild reads what its members write, as they wrote it, until somebody has heard enough', async () => {
  const speaker = await enter();
  const hearer = await enter();
  await speaker.say('大家好');
  await hearer.player.waitForText('大家好');

  // A changed client sends its markup as it is.
  const msg = '<span style="font-size:90px">看我</span>';
  speaker.mayTalk();
  // Handed straight to the server's handler, past anything the client does to a text before
  // sending.
  await chat.answers!.ChatSendReq!(new pb.ChatSendReq({ type: guildChannel, msg }), speaker.role);
  // The opening brackets arrive escaped and the closing ones as they were, so the markup is read
  // as text.
  await hearer.player.waitForText('&lt;span style="font-size:90px">看我&lt;/span>');

  await hearer.player.tapText('大家好');
  await hearer.player.tapText('屏蔽发言');
  await hearer.player.tapText('屏蔽');
  await speaker.say('听得见吗');
  // Sent after the blocked line as a marker: once it is on the hearer's screen, a missing earlier
  // line was left out and is not just late.
  await hearer.say('清静了');
  await speaker.player.waitForText('清静了');
  await hearer.player.waitForText('清静了');
  const heard = await hearer.player.inGame(({ centerOfText }, text) => centerOfText?.(text), '听得见吗');
  // Null means that the text was looked for and not found; undefined, from a page without that
  // function, would fail.
  expect(heard).toBeNull();
  expect([...speaker.player.errors, ...hearer.player.errors]).toEqual([]);
});
