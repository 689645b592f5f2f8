import { config } from '#app';
import { EventDispatcher } from '#engine';
import { pb } from '#pb';
import { bundleVersion } from '../../base/bundleVersion';
import { netService } from '../../net/netService';
import { dotReporter } from '../../shell/platform/dotReporter';
import { platformConfig } from '../../shell/platform/platformConfig';
import { serverSeconds } from '../../shell/time/serverTime';
import { SECONDS_PER_DAY, SECONDS_PER_HOUR } from '../../shell/time/units';
import { platformAppId } from './platformAppId';

/** One game server. */
export interface ServerEntry {
  serverId: number;
  /** From 1; the entry stands at `index - 1` of the list. */
  index: number;
  isClose: boolean;
  /** Load: 0 maintenance, 1 smooth, 2 hot, 3 full. */
  flag: number;
  name: string;
  area: string;
  /** What a closed server tells. */
  info: string;
  /** "host:port" */
  addr: string;
  /** Seconds of server time. */
  openTime: number;
  /** Platform group, for servers on which the account has a role. */
  group?: string;
  /** The account's role there, when it has one. */
  nickName?: string;
  lvl?: number;
}

/** The review server shows a reduced game and cannot be left for another. */
export const reviewServerIndex = 9999;

const newServerDays = 3;

/** The game servers of the login answer and the pages of the list that the player has looked at. */
export class ServerList extends EventDispatcher {
  private servers: (ServerEntry | undefined)[] = [];
  private userPositions: number[] = [];
  private readonly loadedPages = new Set<number>();
  private selected = -1;
  /** Host that leads to the game servers when the login server is reached over TLS. */
  private realmHost = '';

  initServerData(answer: pb.LoginAck): void {
    const { latestServer } = answer;
    if (!latestServer) return;
    this.realmHost = answer.wssaddr;
    this.servers = new Array(Math.max(answer.serverCount, 0));
    this.userPositions = [];
    this.loadedPages.clear();
    this.setServer(toEntry(latestServer));
    for (const userServer of answer.userServers) this.mergeUserServer(userServer);
    this.selected = latestServer.index - 1;
  }

  /** After a lost connection: the answer knows whether the server is closed by now; the choice stays. */
  refreshSelected(answer: pb.LoginAck): void {
    const server = this.selectedServer;
    if (!server) return;
    const { latestServer, userServers } = answer;
    const own = userServers.find(({ serverIndex }) => serverIndex === server.index);
    if (latestServer?.index === server.index) Object.assign(server, toEntry(latestServer));
    else if (own) Object.assign(server, fromUserServer(own));
  }

  async getserverList(page: number): Promise<ServerEntry[]> {
    const size = this.getServerGroupNum();
    const start = page * size;
    if (!this.loadedPages.has(page)) await this.reqServers(start, size, page);
    return this.servers.slice(start, start + size).filter((entry) => entry !== undefined);
  }

  async reqServers(startIndex: number, count: number, page: number): Promise<void> {
    dotReporter.time_req_servers();
    const request = new pb.GetServerListReq({
      appId: platformAppId(),
      version: bundleVersion,
      startIndex,
      count,
    });
    const answer = await netService.sendAndWait(request);
    dotReporter.time_req_servers(true);
    for (const server of answer.servers) if (!this.servers[server.index - 1]) this.setServer(toEntry(server));
    this.loadedPages.add(page);
  }

  get selectedServer(): ServerEntry | undefined {
    return this.servers[this.selected];
  }

  setSelectedServer(position: number): void {
    this.selected = position;
  }

  getServer(position: number): ServerEntry | undefined {
    return this.servers[position];
  }

  setServer(entry: ServerEntry): void {
    this.servers[entry.index - 1] = entry;
  }

  /** Servers on which the account has a role. */
  get userServers(): ServerEntry[] {
    return this.userPositions.map((position) => this.servers[position]!);
  }

  get maxServersNum(): number {
    return this.servers.length;
  }

  checkRegisted(): boolean {
    return this.userPositions.length > 0;
  }

  /** Servers on a page. */
  getServerGroupNum(): number {
    return Math.min(this.maxServersNum, config.loginServerLength);
  }

  isCurServerOpen(openTime: number): boolean {
    return serverSeconds() >= openTime;
  }

  /** True once more than three whole days have passed since the opening. */
  isCurServerNew(openTime: number): boolean {
    const elapsed = floorToHour(serverSeconds()) - floorToHour(openTime);
    return Math.floor(elapsed / SECONDS_PER_DAY) > newServerDays;
  }

  gameServerAddr({ addr }: Pick<ServerEntry, 'addr'>): string {
    if (!platformConfig.addr?.startsWith('wss')) return `ws://${addr}/ws`;
    const [host = '', port = ''] = addr.split(':');
    return `wss://${this.realmHost}/ws?host=${encodeURIComponent(host)}&port=${port.replace(/\D/g, '')}`;
  }

  private mergeUserServer(userServer: pb.UserServerInfo): void {
    const position = userServer.serverIndex - 1;
    this.userPositions.push(position);
    const known = this.servers[position];
    if (known) Object.assign(known, { nickName: userServer.nickName, lvl: userServer.lvl });
    else this.servers[position] = fromUserServer(userServer);
  }
}

function toEntry(server: pb.ServerInfo): ServerEntry {
  const { serverId, index, isClose, flag, name, area, info, addr, openTime } = server;
  return { serverId, index, isClose: !!isClose, flag, name, area, info, addr, openTime };
}

function fromUserServer(server: pb.UserServerInfo): ServerEntry {
  return {
    serverId: server.serverId,
    index: server.serverIndex,
    isClose: !!server.serverIsClosed,
    flag: server.serverFlag,
    name: server.serverName,
    area: server.serverArea,
    info: server.serverInfo,
    group: server.appId,
    addr: server.serverAddr,
    openTime: server.serverOpenTime,
    nickName: server.nickName,
    lvl: server.lvl,
  };
}

function floorToHour(seconds: number): number {
  return Math.floor(seconds / SECONDS_PER_HOUR) * SECONDS_PER_HOUR;
}
