import { gameConf } from '#data';
import { pb } from '#pb';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { dotReporter } from '../../shell/platform/dotReporter';
import { platformConfig } from '../../shell/platform/platformConfig';
import { ui } from '../../shell/ui';
import { askLoginAgain, askPlayer, page } from '../askRetry';
import type { LoginContext } from './LoginContext';
import type { ServerEntry } from './ServerList';

const retryDelayMs = 5000;
/** Whoever was refused so often won't be let in without a new login. */
const mostRefusals = 3;

/**
 * Until the home screen is there. A page that took this for a lost connection would log in again and throw out the
 * device that has just thrown it out.
 */
export const loginHandlers = {
  onKickUserNtf({ reason }: pb.KickUserNtf): void {
    netService.ws.disconnect(false);
    void askLoginAgain(reason || '您已离线，请重新登录');
  },
};

/** What the login hands to the game. */
export interface EnterGameHandoff {
  /** Advances the login's progress bar by one step. */
  handler: (() => void) | null;
  selectedServer: ServerEntry;
  /** The answer to `LoadUserInfoReq`. */
  enterGameAck: pb.EnterGameAck;
  loginReq: pb.LoginReq;
  loginAck: pb.LoginAck;
}

/**
 * The road from the login server to the game server, for the first entry and after every lost connection.
 * Everything that can end a connection starts a new attempt; what an older attempt still hears is void.
 */
export class ReconnectDriver {
  private attempt = 0;
  /** Whom the screens of the running game show; 0 before. */
  private playingUserId = 0;
  private pendingRun: ReturnType<typeof setTimeout> | null = null;

  constructor(private readonly context: LoginContext) {
    eventBus.on(GameEvent.START_RECONNECT, this, this.doReconnect);
  }

  doReconnect(): void {
    this.pendingRun ??= setTimeout(() => this.reconnect(), retryDelayMs);
  }

  /** Back from a game server that did not let the player in; its end is nobody's business any more. */
  connectLoginServer(): Promise<void> {
    this.beginAttempt();
    return netService.connect(platformConfig.addr ?? '', {});
  }

  /** Rejects when the game server cannot be reached; only a connection that was open is ever restored. */
  connectGameServer(server: ServerEntry): Promise<void> {
    const attempt = this.beginAttempt();
    return this.openGameConnection(server, attempt);
  }

  /** Last step of the first entry. Rejects when the player's data do not come. */
  async startEnterGame(handler: () => void): Promise<void> {
    const { player, servers } = this.context;
    const selectedServer = servers.selectedServer!;
    const enterGameAck = await netService.sendAndWait(new pb.LoadUserInfoReq());
    dotReporter.userInfo = {
      openId: player.openId,
      nickName: enterGameAck.user?.nickName ?? '',
      userid: enterGameAck.user?.userid ?? 0,
      serverId: selectedServer.serverId,
    };
    this.playingUserId = enterGameAck.user?.userid ?? 0;
    const handoff: EnterGameHandoff = {
      handler,
      selectedServer,
      enterGameAck,
      loginReq: player.requrestPack!,
      loginAck: player.responsePack!,
    };
    eventBus.event(GameEvent.START_ENTER_GAME, handoff);
  }

  private async reconnect(): Promise<void> {
    const attempt = this.beginAttempt();
    const { player, servers } = this.context;
    try {
      await netService.connect(platformConfig.addr ?? '', {});
    } catch {
      if (this.isCurrent(attempt)) this.doReconnect();
      return;
    }
    if (!this.isCurrent(attempt)) return;
    const loginAck = await player.reqLogin(true);
    if (!this.isCurrent(attempt)) return;
    if (loginAck) servers.refreshSelected(loginAck);
    const server = servers.selectedServer;
    if (!server) return;
    if (server.isClose) {
      ui.forceRemoveLoading();
      const wantsOther = await askPlayer(closedServerText(server), '重试', '选择服务器');
      if (wantsOther) page.reload();
      else if (this.isCurrent(attempt)) this.reconnect();
      return;
    }
    try {
      await this.openGameConnection(server, attempt);
    } catch {
      if (this.isCurrent(attempt)) this.doReconnect();
      return;
    }
    const answer = await player.reqEnterGame(server);
    if (!this.isCurrent(attempt)) return;
    ui.forceRemoveLoading();
    if (answer && this.isSomebodyElse(answer)) {
      await this.giveUp('服务器上的角色已变更，请重新登录');
    } else if (player.entryRefusals >= mostRefusals) {
      await this.giveUp('登录已失效，请重新登录');
    } else if (answer) {
      this.cancelPendingRun();
      eventBus.event(GameEvent.NET_RECONNECTED, [lastSceneOf(answer), answer.user]);
    } else {
      eventBus.event(GameEvent.NET_RESTARTGAME);
      this.doReconnect(); // before the game runs nobody else asks for it
    }
  }

  private async giveUp(message: string): Promise<void> {
    netService.ws.disconnect(false);
    this.beginAttempt();
    await askLoginAgain(message);
  }

  /** The server has been set back or has lost the role: what the screens show is no longer true. */
  private isSomebodyElse({ user }: pb.EnterGameAck): boolean {
    return this.playingUserId > 0 && (user?.userid !== this.playingUserId || !user.nickName);
  }

  private openGameConnection(server: ServerEntry, attempt: number): Promise<void> {
    const { servers } = this.context;
    return new Promise((resolve, reject) => {
      let opened = false;
      const onLost = () => {
        if (!opened) reject(new Error(`Game server ${server.index} cannot be reached`));
        else if (this.isCurrent(attempt)) this.reconnect();
      };
      netService.disconnectAndConnect(servers.gameServerAddr(server), loginHandlers, onLost).then(() => {
        opened = true;
        resolve();
      }, reject);
    });
  }

  /** Replaces a running attempt and covers one that is only scheduled. */
  private beginAttempt(): number {
    this.cancelPendingRun();
    return ++this.attempt;
  }

  private cancelPendingRun(): void {
    if (this.pendingRun !== null) clearTimeout(this.pendingRun);
    this.pendingRun = null;
  }

  private isCurrent(attempt: number): boolean {
    return attempt === this.attempt;
  }
}

/** Where the player goes on: for one whose last scene is not known that is the main city. */
export function lastSceneOf({ user }: pb.EnterGameAck): pb.LastSceneCopy {
  return user?.lastSceneCopy ?? new pb.LastSceneCopy({ sceneId: Number(gameConf.mainCityId) || 0 });
}

export function closedServerText(server: ServerEntry): string {
  return server.info || '当前服务器维护中，请选择其他服务器';
}
