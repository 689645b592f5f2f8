import { Data } from '#data';
import { now } from '#engine';
import { pb } from '#pb';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { platformConfig } from '../../shell/platformConfig';
import { platformSdk } from '../../shell/platformSdk';
import { serverTime } from '../../shell/time/serverTime';
import type { ServerEntry } from '../login/ServerList';
import { MyPlayer } from './MyPlayer';

/** Kinds of report that the publisher platform takes. */
const Report = { ENTER_GAME: 0, LEVEL: 1, FINISH_NEW: 2 } as const;

/** The login's result, the own player, and what concerns the player as a whole. */
export class PlayerManager {
  me!: MyPlayer;
  openId = '';
  userServers: pb.UserServerInfo[] = [];
  curServer: ServerEntry | null = null;
  serverIndex = 0;
  serverId = 0;
  serverName = '';
  selectedKingdom = 3;
  /** When the server opened, in seconds. */
  kaifuTime = 0;
  isAuthed = false;
  platformNickName = '';
  platformSex = 0;
  sdkAvatar = '';
  loginTimes = 0;
  /** The role is new at this entry. */
  first = false;
  /** Round trip of the last ping, in ms. */
  netValue = 0;

  private area = '';
  private readonly levelLoads = new Map<number, Promise<void>>();

  init(): void {
    this.me = new MyPlayer();
    gameGlobal.me = this.me;
  }

  updateSelectedServer(server: ServerEntry): void {
    this.curServer = server;
    this.serverIndex = server.index;
    this.serverId = server.serverId;
    this.serverName = server.name;
    this.area = server.name + server.area;
  }

  updateLoginAck(answer: pb.LoginAck): void {
    this.isAuthed = true;
    this.openId = answer.openId;
    this.platformNickName = answer.nickName;
    this.platformSex = answer.sex === 0 ? 1 : 0;
    this.userServers = answer.userServers;
    platformSdk.onLogin({ openId: this.openId, srvId: this.serverId }).catch(() => {}); // only a report
  }

  async updateStartGame(answer: pb.EnterGameAck): Promise<void> {
    this.selectedKingdom = answer.kingdom;
    this.kaifuTime = answer.openServerTime;
    if (!answer.user) return;
    this.me.isAnchor = answer.user.isAnchor;
    this.me.initLoginData(answer.user);
  }

  /** The rows of the player's level and the next; one load at a time for each level. */
  reqTableByLevelUp(): Promise<void> {
    const first = this.me.level || 1;
    const pending = this.levelLoads.get(first);
    if (pending) return pending;
    const load = Data.getLvlAsync([first, first + 1])
      .then(() => {})
      .finally(() => this.levelLoads.delete(first));
    this.levelLoads.set(first, load);
    return load;
  }

  async reqPintServerTime(): Promise<void> {
    if (!netService.ws.isConnected) return;
    const sentAt = now();
    const answer = await netService.sendAndWait(new pb.PingReq(), pb.PingAck, { noLoading: true });
    this.netValue = now() - sentAt;
    serverTime(answer.ts * 1000);
    gameGlobal.manager.condition.updateConditionByClient();
  }

  async reqNewPlayerStoryComplete(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.NewRoleGuideReq(), pb.NewRoleGuideAck);
    this.me.updateData(answer.goods);
    eventBus.event(GameEvent.NEW_ROLE_GUIDE_COMPLETE);
  }

  reqStep(): void {
    if (!this.me.newStoryStep) netService.send(new pb.StepReq({ step: 1 }));
  }

  reportEnterGame(isNew: boolean): void {
    const { level, vipLevel } = this.me;
    this.report(Report.ENTER_GAME, { level, vipLevel, score: this.score, isNew: isNew ? 1 : 0 });
  }

  reportLevel(): void {
    this.report(Report.LEVEL, { level: this.me.level, score: this.score });
  }

  reportFinshiNew(): void {
    const { level, vipLevel } = this.me;
    this.report(Report.FINISH_NEW, { level, vipLevel, score: this.score });
  }

  private get score(): number {
    return this.me.combat;
  }

  private report(kind: number, data: Record<string, unknown>): void {
    const base = {
      game_key: platformSdk.gameKey,
      open_id: this.openId,
      role: String(this.me.userId),
      nickname: this.me.nickName,
      area: this.area || platformConfig.channel,
      group: String(this.serverId),
    };
    platformSdk.report(kind, base, data);
  }
}
