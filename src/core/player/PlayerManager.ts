import { Data } from '#data';
import { now } from '#engine';
import { pb } from '#pb';
import { netService } from '../../net/netService';
import { AccountStorage } from '../../shell/accountStorage';
import { conditionKind } from '../../shell/constants/conditionKind';
import { propDefs } from '../../shell/constants/propDefs';
import { deviceStorage } from '../../shell/deviceStorage';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { NativeBridge } from '../../shell/platform/NativeBridge';
import { platformConfig } from '../../shell/platform/platformConfig';
import { platformSdk } from '../../shell/platform/platformSdk';
import { getLoginStamp } from '../../shell/time/localTime';
import { serverTime } from '../../shell/time/serverTime';
import { claim } from '../claim';
import type { ServerEntry } from '../login/ServerList';
import { MyPlayer } from './MyPlayer';

/** Kinds of report that the publisher platform takes. */
const Report = { ENTER_GAME: 0, LEVEL: 1, FINISH_NEW: 2, CLICK_MICRO: 5 } as const;
/** Help is offered anew every day from this hour on. */
const helpHour = 5;
const loginStorageKeys = [':oid', 'plotInfo'];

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
  sdkNickname = '';
  sdkAvatar = '';
  sdkGameNotice = '';
  cardCollect = true;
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
    // Before the managers, which look at these numbers when they load for the new day.
    eventBus.on(GameEvent.ZERO_TIME_REFRESH, this.me, this.me.resetDayRecharge);
    eventBus.on(GameEvent.NET_RECONNECTED, this, this.onNetReconnected);
  }

  /**
   * An answer may have gone with the connection: the record tells who the player is now, and how far he has come. His
   * goods come as a push.
   */
  private onNetReconnected(_scene?: unknown, user?: pb.UserLoginInfo | null): void {
    if (!user) return;
    const { me } = this;
    me.takeProgress(user);
    me.skills.updateData(user.skills);
    me.treasures.updateData(user.treasures);
    me.partner.updateData(user.partner);
    this.onVipExpChangeNtf(user.vipLevel, user.vipScore);
    gameGlobal.manager.bag.bagCapacity = user.bagCapacity; // the cells of a new member level are among them
    gameGlobal.manager.platformGift.initGetInfo(user);
    if (user.display) me.major.updateAvata(user.display);
    me.major.nickName = user.nickName;
    gameGlobal.manager.condition.updateConditionByClient(conditionKind.firstRecharge);
    eventBus.event(GameEvent.CHANGE_PLAYER_INFO);
  }

  // ---------------------------------------------------------------- entering the game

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
    if (this.sdkAvatar) this.reqChangeRoleAvatar(this.sdkAvatar).catch(() => {}); // sent again at the next entry
    this.refreshHelpRecord();
    if (!answer.user) return;
    this.me.isAnchor = answer.user.isAnchor;
    this.me.initLoginData(answer.user);
  }

  /** The account has no role on the chosen server yet. */
  checkIsNew(): boolean {
    return !this.userServers.some(({ serverIndex }) => serverIndex === this.serverIndex);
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

  logout(): void {
    this.openId = '';
    for (const key of loginStorageKeys) deviceStorage.remove(key);
    NativeBridge.logout();
    NativeBridge.signOffProfile();
  }

  // ---------------------------------------------------------------- requests

  async reqPintServerTime(): Promise<void> {
    if (!netService.ws.isConnected) return;
    const sentAt = now();
    const answer = await netService.sendAndWait(new pb.PingReq());
    this.netValue = now() - sentAt;
    serverTime(answer.ts * 1000);
    gameGlobal.manager.condition.updateConditionByClient();
  }

  async reqRoleUpgradeQuality(): Promise<void> {
    const answer = await claim(new pb.RoleUpgradeQualityReq());
    if (!answer) return;
    const { me } = this;
    me.roleAddProps = gainsOf(me.major.props, answer.user?.props);
    me.updateHeros(answer.user);
    me.roleQuality = answer.quality || 1;
  }

  async reqChangeRoleAvatar(avatar: string, isUserWant = false): Promise<void> {
    const request = new pb.RoleSetProfileReq({ avatar, isUserWant });
    await netService.sendAndWait(request);
  }

  async reqNewPlayerStoryComplete(): Promise<void> {
    // Its gifts come with the next entry when no answer does.
    if (await claim(new pb.NewRoleGuideReq(), { background: true }))
      eventBus.event(GameEvent.NEW_ROLE_GUIDE_COMPLETE);
  }

  reqStep(): void {
    if (!this.me.newStoryStep) netService.send(new pb.StepReq({ step: 1 }));
  }

  reqAnnouncementLoad(): Promise<pb.AnnouncementLoadAck> {
    return netService.sendAndWait(new pb.AnnouncementLoadReq());
  }

  getOtherUserInfo(id: number): Promise<pb.LoadUserAck> {
    return netService.sendAndWait(new pb.LoadUserReq({ id }));
  }

  /** The platform's protection hands its data over as Base64. */
  reqSafeAntiData(base64: string): void {
    const data = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
    netService.send(new pb.SafeAntiDataRpt({ data }));
  }

  onVipExpChangeNtf(vipLevel: number, vipExp: number): void {
    const { me } = this;
    const before = me.vipLevel;
    const level = Math.min(vipLevel, Data.maxVips - 1);
    if (level !== before) {
      me.vipLevel = level;
      eventBus.event(GameEvent.USER_VIP_LEVEL_UP, [before, level]);
      gameGlobal.manager.condition.updateConditionByClient(conditionKind.vip);
    }
    me.vipExp = vipExp;
    eventBus.event(GameEvent.USER_VIP_EXP_CHANGE);
  }

  // ---------------------------------------------------------------- reports to the publisher platform

  reportEnterGame(isNew: boolean): void {
    this.report(Report.ENTER_GAME, { ...this.levels, score: this.score, isNew: isNew ? 1 : 0 });
  }

  reportLevel(): void {
    this.report(Report.LEVEL, { level: this.me.level, score: this.score });
  }

  reportFinshiNew(): void {
    this.report(Report.FINISH_NEW, { ...this.levels, score: this.score });
  }

  reportClickMicro(page: number | string, pageAction: number | string): void {
    this.report(Report.CLICK_MICRO, { ...this.levels, page, pageAction });
  }

  private get levels() {
    return { level: this.me.level, vipLevel: this.me.vipLevel };
  }

  /** What the role can do comes as a push, after the first reports. */
  private get score(): number {
    return this.me.major.combat || this.me.combat;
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

  /** The first entry of a day, which begins at five, offers help again; "strong" is what was taken of it. */
  private refreshHelpRecord(): void {
    const stamp = getLoginStamp();
    const [day, , , hour] = stamp.split(',');
    const [lastDay] = AccountStorage.getItem('help', this.openId).split(',');
    if (lastDay === day || Number(hour) < helpHour) return;
    AccountStorage.setItem('help', stamp, this.openId);
    AccountStorage.setItem('strong', 'false', this.openId);
  }
}

/** How much each property that the client knows has changed. */
function gainsOf(
  before: Readonly<Record<number, number>>,
  after: ReadonlyMap<number, bigint> | undefined,
): Record<number, number> {
  const gains: Record<number, number> = {};
  for (const id of Object.keys(propDefs).map(Number)) {
    const [old, current] = [before[id], after?.get(id)];
    if (old === undefined || current === undefined) continue;
    const gain = Number(current) - old;
    if (gain) gains[id] = gain;
  }
  return gains;
}
