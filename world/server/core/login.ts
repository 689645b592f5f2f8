/*
 * Turns a ticket or a plain account name into an account and answers with a login key, which
 * EnterGameReq later checks together with the account. The same answer lists the account's roles
 * with their servers, and a second request pages through the server list.
 */
import { createHash } from 'node:crypto';
import { pb } from '#pb';
import { type LoginHandlers, Refusal } from '../handlers';
import type { Player } from '../player';
import { serverCount, serverInfo, serversFrom } from './serverList';

const longestOpenId = 64;
const hashOf = (text: string): string => createHash('sha256').update(text).digest('hex').slice(0, 32);
/**
 * The prefix has 7 characters and the shortened hash 32, so an account made from a ticket has 39
 * and stays under longestOpenId.
 */
const accountOfTicket = (ticket: string): string => `ticket-${hashOf(ticket)}`;

export const login: LoginHandlers = {
  LoginReq({ openId, loginTicket }, { server, host }) {
    // Development logins name the account themselves; with a publisher, its ticket stands for the account.
    // Clients keep the account's name and put it into reports, so the ticket must not be read from it.
    const account = loginTicket ? accountOfTicket(loginTicket) : openId;
    if (!account || account.length > longestOpenId) throw new Refusal(2, '账号无效，请重新登录');
    const roles = server.accounts.rolesOf(account);
    // The last role in the list decides; an account without roles is pointed to the
    // highest-numbered server.
    const latest = roles.at(-1)?.serverId ?? serverCount;
    return new pb.LoginAck({
      openId: account,
      channelId: 3,
      loginKey: server.accounts.logIn(account),
      serverCount,
      latestServer: serverInfo(latest, host, server.clock),
      userServers: roles.map((player) => roleOnServer(player, host)),
    });
  },

  GetServerListReq({ startIndex, count }, { server, host }) {
    // With startIndex 60 and count 20 the answer holds servers 61 to 65, because the list ends at
    // serverCount.
    return new pb.GetServerListAck({ servers: serversFrom(startIndex, count, host, server.clock) });
  },
};

function roleOnServer(player: Player, host: string): pb.UserServerInfo {
  const info = serverInfo(player.serverId, host, player.clock);
  return new pb.UserServerInfo({
    serverIndex: info.index,
    serverId: info.serverId,
    serverName: info.name,
    serverArea: info.area,
    serverAddr: info.addr,
    serverFlag: info.flag,
    serverInfo: info.info,
    serverIsClosed: info.isClose,
    serverOpenTime: info.openTime,
    nickName: player.nickName,
    lvl: player.level,
    sex: player.sex,
  });
}
