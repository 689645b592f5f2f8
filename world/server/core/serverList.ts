import { pb } from '#pb';
import { type Clock, daySeconds } from '../clock';
import type { Player } from '../player';

const areas = ['青岚', '赤霄', '玄渊', '白露', '紫宸'];
const places = [
  '栖霞',
  '听潮',
  '落星',
  '问剑',
  '归云',
  '照夜',
  '寒江',
  '扶摇',
  '朝露',
  '长庚',
  '踏雪',
  '凌波',
  '沉香',
];

/** Flags of the list: how full a server is. */
const flag = { maintenance: 0, smooth: 1, hot: 2, full: 3 } as const;

/** Enough for three pages of the client's list; the last one opens with the world. */
export const serverCount = areas.length * places.length;
const closedServer = 7;

export function serverInfo(index: number, host: string, clock: Clock): pb.ServerInfo {
  const closed = index === closedServer;
  return new pb.ServerInfo({
    serverId: index,
    index,
    name: places[(index - 1) % places.length]!,
    area: areas[Math.floor((index - 1) / places.length)]!,
    addr: host,
    isClose: closed ? 1 : 0,
    info: closed ? '本服正在维护，预计今晚二十点开启' : '',
    flag: closed ? flag.maintenance : [flag.smooth, flag.hot, flag.full][index % 3]!,
    openTime: clock.firstDaySeconds - (serverCount - index) * 2 * daySeconds,
  });
}

/** Of the player's server, counted from 1 on the day it opened. */
export const serverDay = ({ serverId, clock }: Pick<Player, 'serverId' | 'clock'>): number =>
  1 + (clock.dayStartSeconds - serverInfo(serverId, '', clock).openTime) / daySeconds;

/** Part of the list; servers are numbered from 1, `start` from 0. */
export function serversFrom(start: number, count: number, host: string, clock: Clock): pb.ServerInfo[] {
  const first = Math.max(0, start);
  const last = Math.min(serverCount, first + Math.min(count, serverCount));
  return Array.from({ length: Math.max(0, last - first) }, (_, i) => serverInfo(first + i + 1, host, clock));
}
