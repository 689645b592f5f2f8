import { gameConf, openTypeKey } from '#data';
import { callLater } from '#engine';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { NpcFunctionRegistry, NpcFunctionType, NpcMarkState } from '../../scene/actor/NpcFunctionRegistry';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { Privilege } from '../../shell/constants/Privilege';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { MS_PER_SECOND } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import { EscortCarInfo } from './EscortCarInfo';
import { EsortAlertView } from './EsortAlertView';
import { type Lanes, updateLanes } from './lanes';
import { askFor } from './questions';

/** The player has been robbed, or has got his cargo back. */
const cargoEvents: readonly number[] = [1, 4];

/** How many of a day's tries are left. */
export interface Tries {
  left: number;
  total: number;
}

/** The player's cart, those of the others, and how often he may send and rob some today. */
export class EscortManager extends BaseManager {
  override dateRefreshType = DateRefreshType.FIVE;

  /** What he has done today. */
  userEscortInfo: pb.EscortCounts | undefined;
  myEscortData: EscortCarInfo | null = null;
  /** End of the guild's double reward, server time in seconds. */
  multiRewardTime = 0;
  /** All carts on the road, by their owners. */
  readonly escortsMap = new Map<number, EscortCarInfo>();
  /** The newest first. */
  escortEvents: pb.EscortEvent[] = [];
  /** Seconds that are left of the robbery under way. */
  robRemainTime = 0;

  private lineMap: Lanes | null = null;
  /** The player has not been told yet that his cart has arrived. */
  private isUnderWay = false;

  constructor() {
    super();
    NpcFunctionRegistry.registCheckFunc(NpcFunctionType.ESCORT, () => this.checkEscortState());
  }

  getOpenId = (): number => openTypeKey.yabiao;
  reqData = (): Promise<void> => this.reqEscortInfo();

  // ---------------------------------------------------------------- requests

  async reqEscortInfo(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.EscortInfoReq());
    this.userEscortInfo = answer.userEscortInfo;
    this.multiRewardTime = answer.multiRewardTime;
    this.escortEvents = answer.escortInfo?.events ?? [];
    this.takeOwnCart(answer.escortInfo);
    eventBus.event(GameEvent.ESCORT_INFO_LOAD);
    callLater(this, this.updateNpcMark);
  }

  async reqEscortListInfo(): Promise<void> {
    const request = new pb.EscortListInfoReq();
    const { data } = await netService.sendAndWait(request);
    const own = gameGlobal.manager.player.me.userId;
    this.escortsMap.clear();
    // Carts of others leave the road when they arrive, and these have done so.
    for (const record of data)
      if (record.remainTime > 0 || record.userId === own)
        this.escortsMap.set(record.userId, new EscortCarInfo(record));
    eventBus.event(GameEvent.ESCORT_LIST_LOAD);
  }

  async reqStart(escortId: number): Promise<void> {
    const answer = await claim(new pb.EscortStartReq({ escortId }));
    if (answer?.success) await this.reqEscortInfo().catch(() => {}); // the next connection brings it
  }

  /** Halves the time that the own cart still needs, for a price. */
  async fastEacort(): Promise<void> {
    if (!(await askFor.speedUp())) return;
    const take = ({ escortInfo }: pb.EscortQuickAck): void => {
      const cart = this.takeOwnCart(escortInfo);
      this.escortsMap.delete(cart.id);
      this.escortsMap.set(cart.id, cart);
    };
    const answer = await claim(new pb.EscortQuickReq(), { take });
    if (answer) eventBus.event(GameEvent.ESCORT_SPEED_UPDATE, this.myEscortData?.id);
  }

  async reqReceiveEscortReward(): Promise<void> {
    const take = (): void => {
      this.myEscortData = null;
      this.escortsMap.delete(gameGlobal.manager.player.me.userId);
    };
    const answer = await claim(new pb.EscortReceiveRewardReq(), { take, show: 'dialog' });
    if (!answer) return;
    EsortAlertView.dismiss();
    eventBus.event(GameEvent.ESCORT_REMOVE_CAR, gameGlobal.manager.player.me.userId);
    eventBus.event(GameEvent.ESCORT_REWARD_RECEIVE);
    callLater(this, this.updateNpcMark);
  }

  /** For the whole guild, for a price. */
  async reqMultiReward(): Promise<void> {
    if (!(await askFor.doubleReward())) return;
    const answer = await claim(new pb.EscortMultiRewardReq(), {
      take: ({ multiRewardTime }) => this.updateMultiRewardTime(multiRewardTime),
    });
    // Somebody else of the guild may have been faster.
    if (!answer) await this.reqEscortInfo().catch(() => {});
  }

  // ---------------------------------------------------------------- pushes

  updateMultiRewardTime(endTime: number): void {
    this.multiRewardTime = endTime;
    eventBus.event(GameEvent.ESCORT_MULTI_REWARD_TIME_CHANGED);
  }

  updateEscortEvent(events: readonly pb.EscortEvent[] = []): void {
    if (events.length === 0) return;
    this.escortEvents = [...events, ...this.escortEvents];
    eventBus.event(GameEvent.ESCORT_EVENT_LOAD);
    // The cart carries less now, or more.
    if (events.some(({ eventId }) => cargoEvents.includes(eventId))) this.reqEscortInfo().catch(() => {});
  }

  updateRobRemainTime(seconds: number): void {
    this.robRemainTime = seconds;
    battleEvents.event(BattleEvent.UPDATE_ESCORT_ROB_TIME);
  }

  // ---------------------------------------------------------------- how things stand

  /** Null while nothing is known of today. */
  get escortsToday(): Tries | null {
    return triesOf(gameConf.escortProtect, Privilege.escorts, this.userEscortInfo?.escortNumber);
  }
  get robsToday(): Tries | null {
    return triesOf(gameConf.escortBattle, Privilege.robberies, this.userEscortInfo?.robNumber);
  }

  get isDoubleTime(): boolean {
    return this.multiRewardTime * MS_PER_SECOND > serverTime();
  }

  /** What the NPC has for the player. */
  checkEscortState(): number {
    if (!this.userEscortInfo) return NpcMarkState.NONE;
    const { myEscortData } = this;
    if (myEscortData?.curEscortId && myEscortData.remainCarTime <= 0) return NpcMarkState.FINISH;
    return this.escortsToday!.left > 0 ? NpcMarkState.ACCEPT : NpcMarkState.NONE;
  }

  checkAlertShow(): EsortAlertView | null {
    return this.checkEscortState() === NpcMarkState.FINISH ? EsortAlertView.show() : null;
  }

  updateNpcMark(): void {
    eventBus.event(GameEvent.UPDATE_NPC_MARK, NpcFunctionType.ESCORT);
  }

  private takeOwnCart(record: pb.EscortUserInfo | undefined): EscortCarInfo {
    this.myEscortData = new EscortCarInfo(record);
    this.checkEscortRemainTime();
    return this.myEscortData;
  }

  /** Tells the player when his cart has arrived; at once, when that was while he had no connection. */
  private checkEscortRemainTime(): void {
    const { arrivalTime, curEscortId, remainCarTime } = this.myEscortData!;
    const times = TimeEventScheduler.instance;
    times.removeTimeByTarget(this);
    this.isUnderWay = curEscortId > 0 && (this.isUnderWay || remainCarTime > 0);
    if (this.isUnderWay) times.addTimeEvent(arrivalTime, this, this.onArrival);
  }

  private onArrival(): void {
    this.isUnderWay = false;
    // Who has his cart before his eyes sees it arrive.
    const screen = findView('EscortDlg');
    if (!screen || !ui.isDialogOpen(screen)) this.checkAlertShow();
    callLater(this, this.updateNpcMark);
  }

  // ---------------------------------------------------------------- the road

  /** Those that one can rob first, and of these the ones that are worth it and about to arrive. */
  getAllEscortList(): EscortCarInfo[] {
    const own = gameGlobal.manager.player.me.userId;
    return [...this.escortsMap.values()]
      .filter(({ id, remainCarTime }) => id !== own && remainCarTime > 0)
      .sort(
        (one, other) =>
          Number(other.canRob) - Number(one.canRob) ||
          one.robSuccNumber - other.robSuccNumber ||
          other.curEscortId - one.curEscortId ||
          one.remainCarTime - other.remainCarTime,
      );
  }

  getLineMap(): Lanes {
    const { myEscortData } = this;
    // The server's list may leave out what has arrived, but the player's own waits for him.
    if (myEscortData && myEscortData.remainCarTime <= 1 && !this.escortsMap.has(myEscortData.id))
      this.escortsMap.set(myEscortData.id, myEscortData);
    this.lineMap = updateLanes(this.lineMap, this.escortsMap);
    return this.lineMap;
  }

  /** The cart that is furthest behind. */
  getLeftCarId(): number | undefined {
    const rearmost = (this.lineMap ?? []).flat().flatMap((id) => this.escortsMap.get(id) ?? []);
    return rearmost.sort((one, other) => one.posX - other.posX)[0]?.id;
  }
}

function triesOf(daily: unknown, privilege: number, used: number | undefined): Tries | null {
  if (used === undefined) return null;
  const total = Number(daily) + gameGlobal.manager.vip.getMyPrivilege(privilege);
  return { total, left: Math.max(0, total - used) };
}
