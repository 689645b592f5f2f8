import { gameConf, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';

export const sweepBadge = 206;
const claimed = 1;

/** Waits at a floor for whoever passes it, once. */
export interface LostTowerRewardSlot {
  srvIndex: number;
  floor: number;
  geted: boolean;
  reward: { idx: number; count: number };
}

/** How high the player has climbed in the lost tower, and what waits for him on the way. */
export class LostTowerManager extends BaseManager {
  /** The one that he fights next. */
  curFloor = 0;
  /** Of the last sweep; 0 before the first. */
  sweepFloor = 0;
  rewards: readonly LostTowerRewardSlot[] = [];
  override dateRefreshType = DateRefreshType.FIVE;
  private topFloor = 0;

  getOpenId(): number {
    return openTypeKey.miwangzhita;
  }

  async reqData(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.LostTowerLoadReq());
    this.curFloor = answer.curLayers;
    this.topFloor = answer.maxLayers;
    this.sweepFloor = answer.sweepLayers;
    this.fillSlots(answer.rewards);
    eventBus.event(GameEvent.BADGE_UPDATE, sweepBadge);
  }

  isMaxFloor(): boolean {
    return this.curFloor >= this.topFloor;
  }

  /** Also the top floor has been won. */
  get isFinished(): boolean {
    return this.curFloor > this.topFloor;
  }

  /** The player has won his floor. */
  addFloor(): void {
    this.curFloor++;
    eventBus.event(GameEvent.UPDATE_LOSTTOWER_REWARD);
    eventBus.event(GameEvent.BADGE_UPDATE, sweepBadge);
  }

  /** Floors to pass before the next sweep. */
  get sweepNeedFloor(): number {
    const { curFloor, sweepFloor } = this;
    const distance = sweepFloor === 0 ? gameConf.sweepLayerMaxLimit : gameConf.nextSweepLayerMaxLimit;
    return Number(distance) - (curFloor - sweepFloor);
  }

  isReached({ floor }: LostTowerRewardSlot): boolean {
    return this.curFloor > floor;
  }

  async pickReward(slot: number): Promise<void> {
    const index = this.rewards[slot]?.srvIndex;
    if (index === undefined) return;
    await claim(new pb.LostTowerPickupRewardReq({ index }), {
      take: ({ rewards }) => this.fillSlots(rewards),
      show: 'lines',
    });
  }

  async reqSweep(): Promise<void> {
    await claim(new pb.LostTowerSweepReq(), {
      take: ({ sweepLayers }) => {
        this.sweepFloor = sweepLayers;
      },
      show: 'dialog',
      badges: [sweepBadge],
    });
  }

  private fillSlots(rewards: readonly pb.LostTowerReward[]): void {
    this.rewards = rewards.map(({ index, layers, status, rewardItem }) => ({
      srvIndex: index,
      floor: layers,
      geted: status === claimed,
      reward: { idx: rewardItem?.index ?? 0, count: Number(rewardItem?.count ?? 0) },
    }));
    eventBus.event(GameEvent.UPDATE_LOSTTOWER_REWARD);
  }
}
