import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { conditionKind } from '../../shell/constants/conditionKind';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

const badges = [185];
const usualDay = 2;

/** Day of the server that a gift belongs to; its pictures are numbered by it. */
export const dayOfGift = ({ openCondition }: Data.SevenDayFirstPay): number =>
  openCondition.find(({ key }) => key === conditionKind.untilServerDay)?.value ?? usualDay;

/** In its first days the server has a gift for who recharges enough on the day. */
export class SevenRechargeManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;
  /** In yuan. */
  todayRecharge = 0;
  hasGot = false;
  canTake = false;
  isDataLoaded = false;

  getOpenId(): number {
    return openTypeKey.qirishouchong;
  }

  reqData(): Promise<void> {
    return this.reqRechargeData();
  }

  async reqRechargeData(): Promise<void> {
    const request = new pb.SevenDayFirstPayLoadReq();
    const { rechargeNum, hasGot, canTake } = await netService.sendAndWait(request);
    Object.assign(this, { todayRecharge: rechargeNum, hasGot, canTake, isDataLoaded: true });
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
    eventBus.event(GameEvent.SEVEN_RECHARGE_DATA_LOADED);
  }

  /** Today's gift: the first one whose days are not over. */
  getCurOpenSevenData(): Data.SevenDayFirstPay | null {
    const { condition } = gameGlobal.manager;
    const rows = rowsOf(Data.SevenDayFirstPays, Data.getSevenDayFirstPay);
    return rows.find(({ openCondition }) => condition.checkIsEnough(openCondition)) ?? null;
  }

  /** True when the player has it. */
  async reqGetReward(): Promise<boolean> {
    const take = (): void => {
      this.hasGot = true;
    };
    const answer = await claim(new pb.SevenDayFirstPayTakeReq(), { show: 'dialog', take, badges });
    if (answer) eventBus.event(GameEvent.SEVEN_RECHARGE_HAS_GOT);
    return answer !== null;
  }

  onRechargDayTotalNtf(total: number): void {
    this.todayRecharge = total;
    const gift = this.getCurOpenSevenData();
    if (!gift || total < gift.payCondition) return;
    this.canTake = true;
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  checkBadge(): boolean {
    return this.canTake && !this.hasGot;
  }
}
