import { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import { ChatType } from '../../../src/social/chat/ChatType';
import { findRow } from '../../tables/lookup';
import type { Clock } from '../clock';
import { combat, identityOf } from '../core/hero';
import { rivalId, rivalOf } from '../core/rankings';
import { meets } from '../events/meets';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import { castleRank } from '../modes/guildWar/siegeCastle';
import type { Player } from '../player';
import { vipLevel } from '../shop/privileges';
import { badgeOf, type Guild, guildOf, ownGuild } from './guild/guilds';

/** Signs such as "<" travel as six characters. */
const longestLine = 300;
const remembered = 30;
const link = 3;
const bossKilled = 102;
/** Of monsters: the client takes it for that of bosses. */
const bossAttack = 1;

/** Requests may come closer to each other than they were sent. */
const unevenMs = 1000;

/** A call for help begins with the id of whom it is against: "910012|". */
const enemyMark = /^\d+\|/;

/** Whom nobody hears, and when he spoke last in each channel. */
export const voiceOf = () => ({ isMuted: false, spokeAtMs: {} as Record<number, number> });

/** Of robots, before the first player speaks. */
const smallTalk = [
  { type: ChatType.COMMON, msg: '栖霞城的铁匠手艺真好！' },
  { type: ChatType.CROSS, msg: '百炼塔三十层怎么过？求指点。' },
  { type: ChatType.COMMON, msg: '桃林的妖雾又起了，谁去看看？' },
  { type: ChatType.COMMON, msg: '新来的侠士，记得每日签到。' },
];

/** What was said to all. */
const firstLines = ({ nowSeconds }: Clock): pb.ChatMessageNtf[] =>
  smallTalk.map(({ type, msg }, index) => {
    const sender = rivalOf(rivalId(index + 1, 0));
    return new pb.ChatMessageNtf({ type, msg, ts: nowSeconds - 60 * (smallTalk.length - index), sender });
  });
const linesOn = ({ server, serverId }: Player): pb.ChatMessageNtf[] => server.part(firstLines, serverId);

export const chat: Feature = {
  answers: {
    ChatSendReq({ type, msgType, msg, toId }, player) {
      if (msg.length === 0 || msg.length > longestLine) throw new Refusal(1, '内容过长，无法发送');
      const guild = type === ChatType.GUILD ? ownGuild(player) : undefined;
      if (!guild && type !== ChatType.COMMON && type !== ChatType.CROSS)
        throw new Refusal(1, '暂时无法在该频道发言');
      const goodsChanges = speak(player, type);
      const line = new pb.ChatMessageNtf({
        type,
        msgType,
        msg: guild ? msg.replace(enemyMark, '') : msg,
        toId,
        ts: player.clock.nowSeconds,
        sender: briefInfo(player),
        corvask: castleRank(player),
      });
      if (player.part(voiceOf).isMuted) return new pb.ChatSendAck({ goodsChanges, isBanSpeak: true });
      if (toId) {
        player.push(line);
        player.server.players.get(toId)?.push(line);
      } else if (guild) {
        tellGuild(player.server, guild, line);
      } else {
        tell(player, line);
      }
      return new pb.ChatSendAck({ goodsChanges });
    },

    ChatMessageListReq(_, player) {
      return new pb.ChatMessageListAck({ msgs: linesOn(player), guildMsgs: guildOf(player)?.lines });
    },
  },

  killed(killer, monsterId) {
    const monster = findRow('monsters', monsterId);
    if (monster?.attackType === bossAttack) announce(killer, bossKilled, [killer.nickName, monster.name!]);
  },
};

/** Who may not yet, or has just spoken, is refused; the others pay what the channel costs. */
function speak(player: Player, type: number): pb.Goods | undefined {
  const { talkCd = 0, talkItem: price = [] } = findRow('channels', type) ?? {};
  const tab = type === ChatType.COMMON ? ChatType.ALL : type;
  if (!meets(player, findRow('channels', tab)?.talkCondition)) throw new Refusal(1, '暂时无法在该频道发言');
  const { spokeAtMs } = player.part(voiceOf);
  const { nowMs } = player.clock;
  if (nowMs < (spokeAtMs[type] ?? 0) + talkCd - unevenMs) throw new Refusal(1, '发言频率过快!');
  const goods = price.length ? player.take(...price) : undefined;
  spokeAtMs[type] = nowMs;
  return goods;
}

function remember(said: pb.ChatMessageNtf[], line: pb.ChatMessageNtf): void {
  said.push(line);
  if (said.length > remembered) said.shift();
}

/** Runs over everybody's home screen: a row of the event table with its words. */
export function announce(
  player: Player,
  eventId: number,
  Args: string[],
  more: MessageInit<pb.ChatMessageNtf> = { modelId: link },
): void {
  const ts = player.clock.nowSeconds;
  tellServer(player, new pb.ChatMessageNtf({ type: ChatType.SYSTEM, eventId, Args, ts, ...more }));
}

function tellServer({ server, serverId }: Player, line: pb.ChatMessageNtf): void {
  for (const hearer of server.players.values()) if (hearer.serverId === serverId) hearer.push(line);
}

/** Between servers everybody hears it, and those who come later, too. */
function tell(player: Player, line: pb.ChatMessageNtf): void {
  const { server, serverId } = player;
  const isCross = line.type === ChatType.CROSS;
  const hearers = [...server.players.values()].filter((hearer) => isCross || hearer.serverId === serverId);
  for (const said of new Set([player, ...hearers].map(linesOn))) remember(said, line);
  for (const hearer of hearers) hearer.push(line);
}

function tellGuild({ players }: Player['server'], guild: Guild, line: pb.ChatMessageNtf): void {
  remember(guild.lines, line);
  for (const id of guild.members.keys()) players.get(id)?.push(line);
}

/** What a player says to his guild without typing it. */
export function callGuild(player: Player, msg: string): void {
  const guild = guildOf(player);
  const ts = player.clock.nowSeconds;
  if (guild)
    tellGuild(
      player.server,
      guild,
      new pb.ChatMessageNtf({ type: ChatType.GUILD, msg, ts, sender: briefInfo(player) }),
    );
}

export const briefInfo = (player: Player) => ({
  ...identityOf(player),
  vip: vipLevel(player),
  ...badgeOf(player),
  combat: combat(player),
});
