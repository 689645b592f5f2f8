import { MotionIds } from '../../../scene/actor/motions';
import type { BattleActor } from '../BattleActor';
import { MonsterActor } from './MonsterActor';

/** Each move that waits makes the present one faster by this share. */
const catchUp = 0.3;

/** A racer: it replays what the server says and never breaks off a motion to stand. */
export class RaceMonsterActor extends MonsterActor {
  /** It has reached what it went for, and stays there. */
  isTouchCollect = false;
  private needStand = false;
  private legMs = 0;

  override get motion(): number {
    return super.motion;
  }
  override set motion(motion: number) {
    if (motion !== MotionIds.stand) {
      this.needStand = false;
      super.motion = motion;
    } else if (!this.needStand && super.motion !== motion) {
      this.needStand = true;
      this.setMotionEndHandler(() => this.onMotionComplete());
    }
  }

  private onMotionComplete(): void {
    if (!this.needStand) return;
    this.needStand = false;
    super.motion = MotionIds.stand;
  }

  /** Nothing throws it off its way. */
  override hurtBy(attacker: BattleActor): void {
    this.curHurtAttacker = attacker;
  }

  /** At so many pixels a second; who has fallen behind hurries. */
  protected override doMove(x: number, y: number, dir = -1): void {
    super.doMove(x, y, dir);
    const view = this.actorView;
    if (!view) return;
    const haste = Math.ceil(this.speed * catchUp * this.cmdList.length);
    this.legMs = (Math.hypot(x - view.x, y - view.y) / (this.speed + haste)) * 1000;
  }

  protected override get stepMs(): number {
    return this.legMs;
  }

  protected override waitForServer(): void {}

  protected override onMoveOneStepFinish(): void {
    if (this.isTouchCollect) this.stopMove();
    else super.onMoveOneStepFinish();
  }

  override clear(): void {
    this.needStand = this.isTouchCollect = false;
    super.clear();
  }
}
