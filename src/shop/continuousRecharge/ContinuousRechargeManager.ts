/*
 * Holds the state of the seven-day recharge event as the server sent it and answers what the
 * dialog, its cells and the badges ask. The answer to a request and a push both go through
 * `takeOver`, which replaces start, day and tiers together; events then tell the views to read
 * again. The two claims hand `claim` a function that marks the reward as taken in the tier held
 * here.
 */
import { openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_DAY, MS_PER_SECOND } from '../../shell/time/units';

const badges = [181];
const lastsMs = 7 * MS_PER_DAY;

/**
 * The fields shared by the answer to a request and the push, so that one method takes both.
 */
type Round = Pick<pb.RechargeContinueDataNtf, 'startTime' | 'dayIndex' | 'userContinueRecharge'>;

/** Seven days on which every recharge counts, in tiers. The server pushes each change. */
export class ContinuousRechargeManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;
  /** In seconds. */
  startTime = 0;
  /** Today's number, from 1; 0 before anything is known. */
  dayIdx = 0;
  /**
   * Replaced as a whole by each message; a tier kept across an `await` may be an old one, so look
   * it up by id again.
   */
  private tiers: pb.ContinueRechargeTier[] = [];

  getOpenId(): number {
    return openTypeKey.qirilianchong;
  }

  /** In ms of server time. */
  get endTime(): number {
    return this.startTime * MS_PER_SECOND + lastsMs;
  }
  get isOver(): boolean {
    // The last instant itself counts as over. Before the first message `startTime` is 0, which
    // puts the end seven days after the epoch, so the event counts as over then, too.
    return serverTime() >= this.endTime;
  }

  // ---------------------------------------------------------------- the server

  reqData(): Promise<void> {
    return this.reqRechargeCuntinueData();
  }

  async reqRechargeCuntinueData(): Promise<void> {
    this.takeOver(await netService.sendAndWait(new pb.RechargeContinueDataReq()));
    // The events come after `takeOver`, because listeners read the new state from this manager.
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
    eventBus.event(GameEvent.CONTINUOUS_RECHARGE_LOAD);
  }

  onRechargeContinueDataNtf(message: Round): void {
    this.takeOver(message);
    eventBus.event(GameEvent.CONTINUOUS_RECHARGE_NTF);
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  private takeOver({ startTime, dayIndex, userContinueRecharge }: Round): void {
    this.startTime = startTime;
    this.dayIdx = dayIndex;
    this.tiers = userContinueRecharge;
  }

  async reqRechargeCuntinueGetStepAward(id: number, day: number): Promise<boolean> {
    const request = new pb.RechargeContinueGetStepAwardReq({ id, dayId: day });
    // The tier is looked up when the function runs and not when the request is made, since a push
    // in between may have replaced `tiers`.
    const take = () => this.getUserRCData(id)?.awardStatusList.set(day, AwardStatus.claimed);
    return (await claim(request, { show: 'dialog', take, badges })) !== null;
  }

  async reqRechargeCuntinueGetAward(id: number): Promise<boolean> {
    const take = (): void => {
      const tier = this.getUserRCData(id);
      if (tier) tier.finalRewardStatus = AwardStatus.claimed;
    };
    const request = new pb.RechargeContinueGetAwardReq({ id });
    return (await claim(request, { show: 'dialog', take, badges })) !== null;
  }

  // ---------------------------------------------------------------- questions

  getCurIds(): number[] {
    // A new array, which the caller may sort without touching the order of the tiers.
    return this.tiers.map(({ id }) => id);
  }

  getUserRCData(id: number): pb.ContinueRechargeTier | undefined {
    return this.tiers.find((tier) => tier.id === id);
  }

  getStatus(id: number, day: number): number {
    // An unknown tier or day counts as `none`, the same as a day not reached.
    return this.getUserRCData(id)?.awardStatusList.get(day) ?? AwardStatus.none;
  }

  /** A day that was missed can be bought afterwards. */
  checkIsNeedSup(id: number, day: number): boolean {
    // Today is still open and does not count as missed: with `dayIdx` 3, days 1 and 2 can be
    // bought, day 3 cannot.
    return this.getStatus(id, day) === AwardStatus.none && day < this.dayIdx;
  }

  /** Every day is reached, and the reward for it still waits. */
  checkFinalReward({ finalRewardStatus, awardStatusList }: pb.ContinueRechargeTier): boolean {
    if (this.isOver || finalRewardStatus === AwardStatus.claimed) return false;
    const days = [...awardStatusList.values()];
    // Either the server has marked the final reward as claimable, or the days show it: each is
    // claimable or claimed, none is left at `none`. The length is asked because an empty list
    // contains no `none` either and would pass as complete.
    return (
      finalRewardStatus === AwardStatus.claimable || (days.length > 0 && !days.includes(AwardStatus.none))
    );
  }

  checkTabBadge(tier: pb.ContinueRechargeTier | undefined): boolean {
    // After the end nothing can be fetched, so rewards still waiting no longer raise a badge.
    if (!tier || this.isOver) return false;
    return this.checkFinalReward(tier) || [...tier.awardStatusList.values()].includes(AwardStatus.claimable);
  }

  checkBadge(): boolean {
    return this.tiers.some((tier) => this.checkTabBadge(tier));
  }
}
