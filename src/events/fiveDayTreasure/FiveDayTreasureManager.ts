import { openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { type ClaimOptions, claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';

export const treasureBadge = 191;
/** In place of a position: no draw on that day, or one that was claimed with an earlier pool. */
const [nothing, claimedBefore] = [-1, -2];

type Answer = pb.Message & { data?: pb.FiveLotterData };

/** One draw a day from a pool that shrinks; all that was drawn is claimed at once. */
export class FiveDayTreasureManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;
  private data: pb.FiveLotterData | null = null;

  getOpenId = (): number => openTypeKey.fiveTreasure;
  reqData(): Promise<void> {
    return this.reqLotterLoad();
  }

  /** Counted from 1. */
  get today(): number {
    return this.data?.today ?? 0;
  }
  get poolId(): number {
    return this.data?.poolId ?? 0;
  }
  /** Positions in the pool, in the order in which they were drawn. */
  get removeRewards(): readonly number[] {
    return this.data?.removeRewards ?? [];
  }
  /** By day, the position in the pool; below 0 where it holds nothing for the day. */
  get rewards(): readonly number[] {
    return this.data?.rewards ?? [];
  }
  get isRewards(): boolean {
    return this.data?.isReward ?? false;
  }

  /** Position that was drawn on a day, or -1. */
  rewardOf(day: number): number {
    return this.rewards[day - 1] ?? nothing;
  }

  isTaken(day: number): boolean {
    const position = this.rewardOf(day);
    return position === claimedBefore || (position >= 0 && this.isRewards);
  }
  isMissed(day: number): boolean {
    return day < this.today && this.rewardOf(day) === nothing;
  }
  /** After the claim nothing can be drawn before the next day. */
  checkTodayFree(): boolean {
    return !this.data || (!this.isRewards && this.rewardOf(this.today) === nothing);
  }

  async reqLotterLoad(): Promise<void> {
    const { data } = await netService.sendAndWait(new pb.FiveLotterLoadReq());
    this.data = data ?? null;
    eventBus.event(GameEvent.BADGE_UPDATE, treasureBadge);
  }

  /** These answer whether anything has changed. */
  reqLotter(): Promise<boolean> {
    return this.change(new pb.FiveLotterReq());
  }
  reqLotterRefresh(): Promise<boolean> {
    return this.change(new pb.FiveLotterRefreshReq(), 'dialog');
  }
  reqLotterReward(): Promise<boolean> {
    return this.change(new pb.FiveLotterRewardReq(), 'dialog');
  }

  /** One at a time: each of them would undo what another one was asked for. */
  private async change(request: pb.Request<Answer>, show?: ClaimOptions['show']): Promise<boolean> {
    const answer = await claim(request, {
      kind: 'fiveDayTreasure',
      show,
      badges: [treasureBadge],
      take: ({ data }) => {
        this.data = data ?? this.data;
      },
    });
    return answer !== null;
  }
}
