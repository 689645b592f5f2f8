import { pb } from '#pb';
import { combatOf } from '../../tables/curves';
import { rolePropertiesOf } from '../core/hero';
import type { Feature } from '../feature';
import type { GameServer } from '../gameServer';
import { Refusal } from '../handlers';
import type { Player } from '../player';

const longestLine = 200;
const remembered = 30;

/** What was said to all, by game server. */
const lines = new WeakMap<GameServer, Map<number, pb.ChatMessageNtf[]>>();

export const chat: Feature = {
  answers: {
    ChatSendReq({ type, msgType, msg, toId }, player) {
      if (msg.length === 0 || msg.length > longestLine) throw new Refusal(1, '内容过长，无法发送');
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
      } else {
        const said = linesOn(player);
        said.push(line);
        if (said.length > remembered) said.shift();
        for (const hearer of player.server.players.values()) {
          if (hearer.serverId === player.serverId) hearer.push(line);
        }
      }
      return new pb.ChatSendAck();
    },

    ChatMessageListReq(_, player) {
      return new pb.ChatMessageListAck({ msgs: linesOn(player) });
    },
  },
};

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
  combat: combatOf(Object.fromEntries(rolePropertiesOf(player))),
});
