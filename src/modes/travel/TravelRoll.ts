import { Data } from '#data';
import type { pb } from '#pb';
import type { CopyTravelManager } from './CopyTravelManager';
import { isEnemySight, TRAVEL_ID } from './sights';

/** How the board shows a roll. Each step settles when it has been seen, also when the board has gone by then. */
export interface RollStage {
  readonly destroyed: boolean;
  throwDie(steps: number): Promise<void>;
  walkTo(sight: number): Promise<void>;
  /** The traveller has come to the roll's `sight`, maybe to pass on. */
  reach(): void;
  halt(): void;
  /** Settles when the player has turned away from the enemy, or has paid him off. */
  meet(sight: number, enemy: pb.TrigramsEnemyInfo): Promise<void>;
  missEnemy(): void;
  gain(goods: pb.Goods | undefined): void;
  /** The player may roll, drag and refresh, or has to wait. */
  free(isFree: boolean): void;
}

type Travels = Pick<
  CopyTravelManager,
  | 'isAutoDice'
  | 'dataLoadCopy'
  | 'getCurrentSight'
  | 'getMinSight'
  | 'getMaxSightId'
  | 'reqTravelGo'
  | 'checkAllRewardPanel'
>;

/**
 * One move after the other over the board: the die, the walk, and what waits at its end. A walk that an enemy has cut
 * short goes on without a die once he is gone.
 */
export class TravelRoll {
  /** Where the traveller stands, or which sight he passed last. */
  sight: number;
  /** The move under way. One that has been replaced does nothing more. */
  private move: object | null = null;

  constructor(
    private readonly travels: Travels,
    private readonly stage: RollStage,
  ) {
    this.sight = travels.getCurrentSight(TRAVEL_ID);
  }

  get isBusy(): boolean {
    return this.move !== null;
  }

  /** Takes the place that the server has told, and gives up what was under way. */
  reset(): void {
    this.sight = this.travels.getCurrentSight(TRAVEL_ID);
    this.move = null;
    this.stage.free(true);
  }

  /** An enemy that is still to be beaten; null when the way is free. */
  get hasEnemy(): boolean {
    return isEnemySight(this.sight) && !this.enemy?.status;
  }

  /** The player's tap on the die, or the walk that goes on by itself. */
  async roll(): Promise<void> {
    const { travels } = this;
    if (this.isBusy) return;
    if (travels.isAutoDice && this.sight >= travels.getMaxSightId()) {
      travels.isAutoDice = false;
      return;
    }
    if (!this.hasEnemy) await this.run((isCurrent) => this.go(isCurrent));
    else if (!this.enemy) this.stage.missEnemy();
    else if (!travels.isAutoDice) await this.run(() => this.arrive(undefined));
  }

  /** The enemy has been paid off and his goods are seen: a walk that he had cut short goes on. */
  async resume(): Promise<void> {
    if (!this.travels.isAutoDice) return;
    this.move = null;
    await this.roll();
  }

  private get enemy(): pb.TrigramsEnemyInfo | undefined {
    return this.travels.dataLoadCopy?.userStatus.get(this.sight);
  }

  private async run(steps: (isCurrent: () => boolean) => Promise<void>): Promise<void> {
    const move = {};
    this.move = move;
    const isCurrent = (): boolean => this.move === move && !this.stage.destroyed;
    this.stage.free(false);
    try {
      await steps(isCurrent);
    } finally {
      if (isCurrent()) {
        this.move = null;
        this.stage.free(true);
      }
    }
  }

  private async go(isCurrent: () => boolean): Promise<void> {
    const { travels, stage } = this;
    const result = await travels.reqTravelGo(TRAVEL_ID);
    if (!result || !isCurrent()) return;
    const [, , steps, goods] = result;
    if (travels.isAutoDice) travels.isAutoDice = false;
    else await stage.throwDie(steps);
    while (isCurrent() && this.isOnTheWay) {
      const next = this.sight >= travels.getMaxSightId() ? travels.getMinSight(TRAVEL_ID)! : this.sight + 1;
      await stage.walkTo(next);
      if (!isCurrent()) return;
      this.sight = next;
      stage.reach();
    }
    if (!isCurrent()) return;
    stage.halt();
    await this.arrive(goods);
  }

  /** A sight that the board doesn't have is never reached. */
  private get isOnTheWay(): boolean {
    const target = this.travels.getCurrentSight(TRAVEL_ID);
    return this.sight !== target && Data.getTrigramsConfig(target) !== null;
  }

  private async arrive(goods: pb.Goods | undefined): Promise<void> {
    const { enemy, sight, stage, travels } = this;
    if (!isEnemySight(sight)) {
      stage.gain(goods);
      travels.checkAllRewardPanel(sight);
    } else if (enemy) {
      await stage.meet(sight, enemy);
    } else {
      stage.missEnemy();
    }
  }
}
