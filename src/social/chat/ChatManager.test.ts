/*
 * Feeds records like those of the server to a chat manager and reads back what its channels hold,
 * covering order, markup, blocking, a change of guild and bans. Two further tests cover the queue
 * of notices and the speed of the marquee. Each test gets a new manager over five channels, so
 * nothing carries over.
 */
import { beforeEach, expect, it } from 'vitest';
import { Data, gameConf } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { ChatManager } from './ChatManager';
import { ChatTipsQueue } from './ChatTipsQueue';
import { NoticeData } from './NoticeData';
import { speedUp } from './TipsView';

/**
 * Differs from the senders' ids, since a ban leaves the player's own lines alone.
 */
const own = 7;
let chat: ChatManager;
const line = (type: number, ts: number, msg: string, id = 1, more = {}) =>
  new pb.ChatMessageNtf({ type, ts, msg, sender: { id, name: 'S1.甲', guildName: '盟' }, ...more });
const said = (channel: number): string[] =>
  chat
    .getChannelByType(channel)!
    .getMsgList()
    .map(({ msg }) => msg);

beforeEach(() => {
  // The rows have to be there before `init`, which makes a channel of each.
  Data.buildData(
    {
      channels: Object.fromEntries(
        [0, 1, 2, 3, 4].map((id) => [id, [id, `频道${id}`, 1000, [], [], 0, 0, []]]),
      ),
      eventItems: { 1: [1, 0, '{0}{1}：{2}'] },
    },
    { asyncDataGetter: async () => [] },
  );
  // With these formats channel 1 puts guild and name before a text, while 2 and 3 leave it bare
  // and easy to compare.
  Object.assign(gameConf, { comChatFormat: 1, guildChatFormat: 0, crossChatFormat: 0 });
  chat = new ChatManager();
  chat.init();
  installManagers({ chat, player: { me: { userId: own } } });
});

it('keeps the latest lines of each channel in order, each once, and all but the cross-server ones together', () => {
  // Counting down makes each line the oldest so far: 40 to 11 fill the channel, and 10 to 1 are
  // put in front and dropped at once.
  for (let ts = 40; ts > 0; ts--) chat.updateChatMessageNtf(line(2, ts, String(ts)));
  chat.updateChatMessageNtf(line(2, 40, '40'));
  chat.updateChatMessageNtf(line(3, 41, 'far'));
  expect([said(2).length, said(2).at(0), said(2).at(-1), said(0).at(-1), said(3)]).toEqual([
    30,
    '11',
    '40',
    '40',
    ['far'],
  ]);
});

it('shows what others typed as plain text, whatever their client sent', () => {
  // The tags lose their opening sign, while the entity that is already there is not escaped a
  // second time.
  chat.updateChatMessageNtf(line(1, 1, '<b>A</b> &amp; B'));
  expect(said(1)).toEqual(['[盟]S1.甲：&lt;b>A&lt;/b> &amp; B']);
});

it('hides whose id a call for help begins with, and nothing that players typed', () => {
  chat.updateChatMessageNtf(line(2, 1, '910012|乙攻击了我的城池，请兄弟们支援我!'));
  chat.updateChatMessageNtf(line(2, 2, '3|4'));
  expect(said(2)).toEqual(['乙攻击了我的城池，请兄弟们支援我!', '3|4']);
});

it('drops lines of blocked players, also after the server has sent its own list, but no invitations', () => {
  // Said before the block, to show that it also reaches back.
  chat.updateChatMessageNtf(line(2, 0, 'earlier', 1));
  chat.block(1);
  chat.upDataChatScreenList(new pb.ChatScreenListNtf({ userIds: [2] }));
  for (const id of [1, 2, 3]) chat.updateChatMessageNtf(line(2, id, String(id), id));
  chat.updateChatMessageNtf(line(2, 4, 'join', 1, { modelId: 1 }));
  expect(said(2)).toEqual(['3', 'join']);
});

it('leaves the words of a former guild behind, wherever they stand', () => {
  for (const type of [1, 2]) chat.updateChatMessageNtf(line(type, type, String(type)));
  // The player is given no guild id here, so no history is requested.
  chat.changeGuild();
  expect([said(0).length, said(1).length, said(2).length]).toEqual([1, 1, 0]);
});

it('takes back the last words of a banned player only', () => {
  for (const [ts, id] of [1, 2, 1, 1].entries()) chat.updateChatMessageNtf(line(3, ts, String(ts), id));
  chat.updateChatBanInfoNtf(new pb.ChatBanInfoNtf({ userId: 1 }));
  expect(said(3)).toEqual(['0', '1']);
});

it('gives notices to the idlest lane, the weightiest first', () => {
  const queue = new ChatTipsQueue();
  const notice = (special: number) => Object.assign(new NoticeData(), { special });
  queue.addItem(notice(0), true, false, false);
  queue.addItem(notice(2));
  queue.addItem(notice(1));
  expect([queue.length1, queue.length2, queue.length3]).toEqual([2, 2, 1]);
});

// The factor expected is that of the highest row whose first number is reached: 7 passes 5 but not
// 10 and gives 2. Below the first row, as with 2 against 5, it stays 1.
it.each([
  ['0,0,1;5,0,2;10,0,4', 7, 2],
  ['0,0,1;5,0,2;10,0,4', 3, 1],
  ['0,0,1;5,0,2;10,0,4', 12, 4],
  ['5,0,2', 2, 1],
])('speeds the marquee up by %s with %i waiting: %i', (rows, waiting, factor) => {
  Object.assign(gameConf, { chatScrollFrequency: rows });
  expect(speedUp(waiting)).toBe(factor);
});
