import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { eventBus, GameEvent } from '../../shell/eventBus';

const badge = 183;
/** What a day needs to count, in yuan. */
const countedFrom = 10;
const claimed = 1;

/** Days on which the player has recharged enough; each of them unlocks a reward. */
export class DayRechargeManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;
  isDataLoaded = false;
  /** In yuan. */
  todayRecharge = 0;
  /** One for each day that counts. */
  private status: AwardStatus[] = [];

  getOpenId(): number {
    return openTypeKey.successivePay;
  }

  get rechargeDays(): number {
    return this.status.length;
  }

  reqData(): Promise<void> {
    return this.reqRechargeData();
  }

  async reqRechargeData(): Promise<void> {
    const request = new pb.DayRechargeAwardLoadReq();
    const { status, todayRecharge } = await netService.sendAndWait(request);
    this.isDataLoaded = true;
    this.status = status.map((code) => (code === claimed ? AwardStatus.claimed : AwardStatus.claimable));
    this.todayRecharge = todayRecharge;
    this.tellBadge();
    eventBus.event(GameEvent.DAY_RECHARGE_LOAD);
  }

  async reqGetAward(day: number): Promise<void> {
    const take = () => (this.status[day - 1] = AwardStatus.claimed);
    const answer = await claim(new pb.DayRechargeAwardGetReq({ day }), { show: 'dialog', take });
    if (!answer) return;
    eventBus.event(GameEvent.DAY_RECHARGE_UPDATE);
    this.tellBadge();
  }

  /** The server tells the day's sum after each payment; the one that reaches the mark makes the day count. */
  onRechargDayTotalNtf(total: number): void {
    if (this.todayRecharge < countedFrom && total >= countedFrom) this.status.push(AwardStatus.claimable);
    this.todayRecharge = total;
    this.tellBadge();
    eventBus.event(GameEvent.DAY_RECHARGE_UPDATE);
  }

  getRechargeList(): Data.DayRechargeAward[] {
    return rowsOf(Data.DayRechargeAwards, Data.getDayRechargeAward);
  }

  getStatus(day: number): AwardStatus {
    return this.status[day - 1] ?? AwardStatus.none;
  }

  checkBadge(): boolean {
    return this.getRechargeList().some(({ id }) => this.getStatus(id) === AwardStatus.claimable);
  }

  private tellBadge(): void {
    eventBus.event(GameEvent.BADGE_UPDATE, [badge]);
  }
}
