/*
 * Keeps the ring records in the player's data and tells whether a ring can wake, gain a level or
 * gain a stage. Records from the server are written by store; after a raise, updateRingData also
 * tells the screens and badges. The checks for level and stage load their rows and answer later.
 * The check for waking answers at once, but needs the progress that a screen has fetched with
 * reqProgress.
 */
import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { ConditionEval } from '../../core/condition/ConditionEval';
import { netService } from '../../net/netService';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { grow } from '../shared/grow';
import { RingStep } from './RingStep';

/** How far the player has come, by the id of the condition. */
export type Progress = ReadonlyMap<number, number>;

export const ringTypes = [1, 2, 3, 4, 5, 6] as const;
const badges = { steps: [123, 124], wake: 125 } as const;
const surprises: Record<RingStep, number> = { [RingStep.WAKE]: 9, [RingStep.LEVEL]: 9, [RingStep.STAGE]: 10 };
/** A ring whose first condition is this one is bought with the items that it names. */
export const ownsItems = 272;
/** One condition is enough; any other relation needs all of them. */
export const anyCondition = 2;

/** The special rings; one that sleeps has no record, or level 0. */
export class RingManager extends BaseManager {
  getOpenId = (): number => openTypeKey.specialRing;

  async reqData(): Promise<void> {
    const { rings, hasUnlocked } = await netService.sendAndWait(new pb.RingLoadReq());
    // The rings are stored directly, not through updateRingData, so that one badge event follows
    // them all instead of one per ring.
    for (const ring of rings) this.store(ring);
    gameGlobal.manager.badge.changeBadge(badges.wake, hasUnlocked);
    eventBus.event(GameEvent.BADGE_UPDATE, badges.steps);
  }

  async reqProgress(): Promise<Progress> {
    const { process } = await netService.sendAndWait(new pb.RingCondtionReq());
    return process;
  }

  /**
   * By the time this resolves, a ring in the answer is already stored and announced, so callers
   * can read the new level or stage at once. A null answer leaves the records as they were.
   */
  async reqRingUp(ringType: number, ringUpType: RingStep): Promise<pb.RingUpAck | null> {
    const answer = await grow(new pb.RingUpReq({ ringType, ringUpType }), {
      kind: `ring${ringUpType}`,
      surprise: surprises[ringUpType],
    });
    if (answer?.ring) this.updateRingData(answer.ring);
    return answer;
  }

  updateRingData(ring: pb.Ring): void {
    // The record has to be in place before the events go out, because listeners read it from the
    // player's data.
    this.store(ring);
    eventBus.event(GameEvent.RING_DATA_CHANGE, ring.type);
    eventBus.event(GameEvent.BADGE_UPDATE, badges.steps);
  }

  /** Nobody but the screen that has asked knows how far the player is with the conditions. */
  updateWakeBadge(progress: Progress): void {
    const canWake = ringTypes.some((type) => this.checkCanActive(type, progress));
    gameGlobal.manager.badge.changeBadge(badges.wake, canWake);
  }

  getRingLv(type: number): number {
    // A ring without a record and one with a negative level both count as 0, which means asleep.
    return Math.max(0, this.recordOf(type)?.lv ?? 0);
  }

  getRingStage(type: number): number {
    return Math.max(0, this.recordOf(type)?.stage ?? 0);
  }

  /**
   * False for a ring that is already awake or has no row. Rings bought with items don't need
   * progress, since their conditions are checked against what the player holds.
   */
  checkCanActive(type: number, progress: Progress): boolean {
    const row = Data.getActiveCondition(type);
    if (!row || this.getRingLv(type) > 0) return false;
    const { condition: conditions, relation } = row;
    if (conditions[0]?.key === ownsItems) return gameGlobal.manager.condition.checkIsEnough(conditions);
    const isMet = (condition: Data.Condition): boolean => {
      const evaluator = ConditionEval.create();
      evaluator.parser(condition);
      const reached = progress.get(condition.key);
      // Without an entry in progress the evaluator judges by the value it has itself.
      if (reached !== undefined) evaluator.condition?.setValue(reached);
      return evaluator.isCompleted();
    };
    // With two conditions of which one is met, relation 2 gives true and any other relation gives
    // false.
    return relation === anyCondition ? conditions.some(isMet) : conditions.every(isMet);
  }

  /**
   * The row of the present level holds what it takes to leave it, so callers pass the level that
   * the ring has, not the one it wants.
   */
  async checkCanLevel(type: number, level: number): Promise<boolean> {
    const row = await Data.getRingLevelAsync(Data.getRingLevelId(type, level));
    const ring = this.recordOf(type);
    if (!row || !ring || ring.lv >= ring.maxLv) return false;
    return gameGlobal.manager.condition.checkIsEnough(row.levelNeed) && checkCostsEnough(row.item);
  }

  async checkCanStage(type: number, stage: number): Promise<boolean> {
    const row = await Data.getRingStageAsync(Data.getRingStageId(type, stage));
    // A row without items marks the top stage, from which nothing leads on. The price that is
    // checked comes from generalItem.
    if (!row?.item.length) return false;
    return gameGlobal.manager.condition.checkIsEnough(row.stageNeed) && checkCostsEnough(row.generalItem);
  }

  private recordOf(type: number) {
    return gameGlobal.manager.player.me.rings[type];
  }

  private store({ type, level, stage, maxLevel }: pb.Ring): void {
    gameGlobal.manager.player.me.rings[type] = { lv: level, stage, maxLv: maxLevel };
  }
}
