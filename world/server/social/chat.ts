import { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import { findRow } from '../../tables/lookup';
import { combat } from '../core/hero';
import type { Feature } from '../feature';
import type { GameServer } from '../gameServer';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { badgeOf, guildOf, ownGuild } from './guild/guilds';

/** Signs such as "<" travel as six characters. */
const longestLine = 300;
const remembered = 30;
/** Of the channels, those in which players talk to all. */
const channel = { common: 1, guild: 2, cross: 3, system: 4 } as const;
const link = 3;
const bossKilled = 102;
/** Of monsters: the client takes it for that of bosses. */
const bossAttack = 1;

/** What was said to all, by game server. */
const lines = new WeakMap<GameServer, Map<number, pb.ChatMessageNtf[]>>();

export const chat: Feature = {
  answers: {
    ChatSendReq({ type, msgType, msg, toId }, player) {
      if (msg.length === 0 || msg.length > longestLine) throw new Refusal(1, '内容过长，无法发送');
      const guild = type === channel.guild ? ownGuild(player) : undefined;
      if (!guild && type !== channel.common && type !== channel.cross)
        throw new Refusal(1, '暂时无法在该频道发言');
      const price = findRow('channels', type)?.talkItem ?? [];
      const goodsChanges = price.length ? player.take(...price) : undefined;
      const line = new pb.ChatMessageNtf({
        type,
        msgType,
        msg,
        toId,
        ts: player.clock.nowSeconds,
        sender: briefInfo(player),
      });
      if (toId) {
        player.push(line);
        player.server.players.get(toId)?.push(line);
      } else if (guild) {
        remember(guild.lines, line);
        for (const id of guild.members.keys()) player.server.players.get(id)?.push(line);
      } else {
        const said = linesOn(player);
        remember(said, line);
        tellServer(player, line);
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
  tellServer(player, new pb.ChatMessageNtf({ type: channel.system, eventId, Args, ts, ...more }));
}

function tellServer({ server, serverId }: Player, line: pb.ChatMessageNtf): void {
  for (const hearer of server.players.values()) if (hearer.serverId === serverId) hearer.push(line);
}

function linesOn({ server, serverId }: Player): pb.ChatMessageNtf[] {
  const all = lines.get(server) ?? new Map<number, pb.ChatMessageNtf[]>();
  lines.set(server, all);
  const said = all.get(serverId) ?? [];
  all.set(serverId, said);
  return said;
}

const briefInfo = (player: Player) => ({
  id: player.userId,
  name: player.nickName,
  gender: player.sex,
  lvl: player.level,
  avatar: player.avatar,
  ...badgeOf(player),
  combat: combat(player),
});
