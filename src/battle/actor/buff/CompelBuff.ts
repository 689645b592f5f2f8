import type { pb } from '#pb';
import { cellAt } from '../../../scene/map/cells';
import { _getDistance } from '../../skill/CombatRules';
import { ActiveBuff } from './ActiveBuff';

/** The moment of a leap's motion in which a leaping attacker hangs. */
const leapFrame = 4;

/**
 * Somebody leaps at his target and takes it along: both are held until the server has named the place, and end with
 * their arrival there.
 */
export class CompelBuff extends ActiveBuff {
  private isAttacker = false;
  private hasLeapt = false;
  private hasArrived = false;

  override start(record: pb.BuffInfo): void {
    super.start(record);
    const { holder } = this;
    this.isAttacker = holder.id === record.id;
    this.hasLeapt = this.hasArrived = false;
    if (this.isAttacker) {
      holder.actorView?.pause(leapFrame);
    } else {
      holder.motion = 0;
      holder.actorView?.pause();
    }
  }

  override update(): void {
    if (this.hasArrived) this.end();
    else if (!this.hasLeapt && this.holder.compelPos && (this.isAttacker || this.isCasterHere())) this.leap();
  }

  override end(): void {
    if (!this.running) return;
    this.holder.compelPos = null;
    this.holder.actorView?.play();
    super.end();
  }

  /** The target is taken along only when the leaper has reached it. */
  private isCasterHere(): boolean {
    const view = this.userActor?.actorView;
    return !!view && _getDistance(cellAt(view.x, view.y), this.holder) <= 1;
  }

  private leap(): void {
    const { holder } = this;
    const goal = holder.compelPos!;
    const msPerCell = this.buffData?.buffValue[1]?.value;
    const cells = _getDistance(cellAt(goal.x, goal.y), holder);
    if (this.isAttacker) holder.changeDirByActor(goal);
    if (msPerCell === undefined || !cells) {
      this.end();
      return;
    }
    this.hasLeapt = true;
    holder.doLeapPos(cells * msPerCell, () => {
      this.hasArrived = true;
    });
  }
}
