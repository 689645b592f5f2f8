import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { openInTurn } from '../../events/firstDays/showInTurn';
import { netService } from '../../net/netService';
import { ServerOpenGiftTab } from '../../shell/constants/dialogTabs';
import { checkItemEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';

const badge = 52;
const logsAtLoad = 10;
const keptLogs = 50;
const wheelLink = [125, ServerOpenGiftTab.TURNTABLE];

/** A wheel of the first days: the day's payments unlock its spins, each of which multiplies a stake. */
export class TurntableInvestManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;
  isDataLoaded = false;
  /** Of today, in yuan. */
  totalRecharge = 0;
  /** End of the event by the server's clock, in ms. */
  endTime = 0;
  /** Number of the last grade that has been spun today. */
  pickupIndex = 0;
  /** Number of the highest grade that today's payments unlock. */
  todayCanId = 0;
  rewardLogs: pb.TurntableInvestLog[] = [];

  getOpenId(): number {
    return openTypeKey.turnTables;
  }

  get maxInvestId(): number {
    return Data.maxTurntableInvestments;
  }

  get leftSeconds(): number {
    return Math.max(0, Math.floor((this.endTime - serverTime()) / MS_PER_SECOND));
  }

  isEnd(): boolean {
    return this.leftSeconds <= 0;
  }

  async reqData(): Promise<void> {
    const request = new pb.TurntableInvstmentLoadReq();
    const answer = await netService.sendAndWait(request);
    this.isDataLoaded = true;
    this.rewardLogs = answer.rewardLogs.slice(0, logsAtLoad).reverse();
    this.endTime = serverTime() + answer.leftSeconds * MS_PER_SECOND;
    this.pickupIndex = answer.pickupIndex;
    this.onRechargDayTotalNtf(answer.totalRecharge);
    eventBus.event(GameEvent.TURNTABLE_INVEST_DATA_LOAD);
  }

  /** The goods are shown when the wheel stands still. */
  async reqTurntable(id: number): Promise<pb.TurntableInvstmentPickupAck | null> {
    const take = () => this.pickupIndex++;
    return claim(new pb.TurntableInvstmentPickupReq({ id }), { take, badges: [badge] });
  }

  onTurntableLogNtf(logs: readonly pb.TurntableInvestLog[]): void {
    this.rewardLogs.push(...logs);
    if (this.rewardLogs.length > keptLogs) this.rewardLogs.splice(0, this.rewardLogs.length - keptLogs);
    eventBus.event(GameEvent.TURNTABLE_INVEST_LOG_UPDATE);
  }

  onRechargDayTotalNtf(total: number): void {
    this.totalRecharge = total;
    this.todayCanId = this.getTodayCanId();
    eventBus.event(GameEvent.BADGE_UPDATE, [badge]);
  }

  getTodayCanId(): number {
    let highest = 0;
    for (let id = 1; id <= this.maxInvestId; id++)
      if ((Data.getTurntableInvestment(id)?.grade ?? Number.POSITIVE_INFINITY) <= this.totalRecharge)
        highest = id;
    return highest;
  }

  checkBadge(): boolean {
    if (!this.isDataLoaded || this.isEnd() || this.pickupIndex >= this.todayCanId) return false;
    const cost = Data.getTurntableInvestment(this.pickupIndex + 1)?.cost;
    return !!cost && checkItemEnough(cost.key, cost.value);
  }

  /** The wheel introduces itself as soon as the player unlocks it. */
  override onModuleOpen(moduleId: number): void {
    super.onModuleOpen(moduleId);
    if (moduleId === this.getOpenId()) void this.introduce();
  }

  private async introduce(): Promise<void> {
    await this.prepareData();
    if (!this.isEnd()) openInTurn(() => gameGlobal.manager.link.doLinkTo(wheelLink));
  }
}
