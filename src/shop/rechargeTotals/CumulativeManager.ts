/*
 * Keeps today's sum of payments and the ids of the steps already claimed, and derives each step's
 * status from the two. The sum is taken from the player's data on load and replaced by later
 * notices, while the claimed ids come from the server and grow with each claim. Both a load and a
 * notice update the badge and then announce CUMULATIVE_LOADED, on which pages redraw.
 */
import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { ActivityKind } from '../../core/activity/ActivityKind';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { AwardStatus, awardStatusOf } from '../../shell/constants/awardStatus';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import { todaysTiers } from './todaysTiers';

/**
 * The same number goes with claims and badge updates, so they all concern one badge.
 */
const badge = 120;

/** Steps of the day's sum, each of which pays once a day. */
export class CumulativeManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;
  rewardIds: number[] = [];
  private total = 0;

  getOpenId(): number {
    return openTypeKey.everydaySuccessivePay;
  }

  /** In yuan. */
  get todayRecharge(): number {
    return this.total;
  }

  async reqData(): Promise<void> {
    const request = new pb.EverydayRechargeLoadReq();
    const { rewardIds } = await netService.sendAndWait(request);
    this.rewardIds = rewardIds;
    // The answer carries only the claimed ids, so the sum comes from the player's data. Both are
    // set before the events, since listeners read them at once.
    this.total = gameGlobal.manager.player.me.dayRecharge;
    this.tellBadge();
    eventBus.event(GameEvent.CUMULATIVE_LOADED);
  }

  async reqEverydayRechargeAward(id: number): Promise<void> {
    // The id is taken from the server's answer, and from then on getStatus sees the step as
    // claimed.
    const take = (answer: pb.EverydayRechargeAwardAck) => this.rewardIds.push(answer.id);
    await claim(new pb.EverydayRechargeAwardReq({ id }), { show: 'dialog', take, badges: [badge] });
  }

  onRechargDayTotalNtf(total: number): void {
    // The notice carries the whole sum of the day, so it replaces the old one and is not added to
    // it.
    this.total = total;
    this.tellBadge();
    eventBus.event(GameEvent.CUMULATIVE_LOADED);
  }

  /** Ids of the steps that there are today. */
  getEveryDayRechargeArr(): number[] {
    const rows = rowsOf(Data.everydaySuccessivePays, Data.getEverydaySuccessivePay);
    return todaysTiers(rows, (time) => gameGlobal.manager.condition.checkIsEnough(time)).map(({ id }) => id);
  }

  getStatus(id: number): AwardStatus {
    // A step without a row needs an infinite sum and so is never reached.
    const needed = Data.getEverydaySuccessivePay(id)?.rechargCount ?? Number.POSITIVE_INFINITY;
    return awardStatusOf(this.total >= needed, this.rewardIds.includes(id));
  }

  /**
   * One step that can be claimed is enough, and steps that do not apply today are left out.
   */
  checkEveryDayRechargeBadge(): boolean {
    return this.getEveryDayRechargeArr().some((id) => this.getStatus(id) === AwardStatus.claimable);
  }

  checkEveryDayRechargeIsOpen(): boolean {
    return this.isOpen && this.getEveryDayRechargeArr().length > 0;
  }

  /** Whether operators have set up a time in which all payments add up. */
  checkActivityOpen(): boolean {
    // Start and end are in seconds and the clock in milliseconds, hence the factor. The start
    // belongs to the period, the end does not.
    const activity = gameGlobal.manager.aiActivity.getActivityByType(ActivityKind.CUMULATIVE_RECHARGE);
    const now = serverTime();
    return (
      activity !== undefined &&
      now >= activity.startTime * MS_PER_SECOND &&
      now < activity.endTime * MS_PER_SECOND
    );
  }

  private tellBadge(): void {
    eventBus.event(GameEvent.BADGE_UPDATE, [badge]);
  }
}
