/*
 * Decides what an idle clone does next: jump back, approach an enemy or follow. Clones of other
 * players decide nothing here.
 */
import { CELL_HEIGHT, CELL_WIDTH } from '../../../scene/map/cells';
import { ActorState } from '../../codes';
import { StateBase } from '../state/StateBase';
import type { DividedActor } from './DividedActor';

/** The player's clone keeps near him and looks for something to fight. */
export class DividedIdleState extends StateBase<DividedActor> {
  override update(): void {
    const { owner: clone } = this;
    const role = clone?.mainActor;
    if (!clone?.isMyDivided || !role || role.died) return;
    const distance = clone.getDistance(role);
    // With a limit of 10 and a follow distance of 2, a clone 10 cells off jumps, at 3 it follows
    // unless an enemy is near, and at 2 it stays.
    if (distance >= clone.limitDistance) {
      const { x, y } = clone.getFollowingPos(role);
      clone.JumpTo(x * CELL_WIDTH, y * CELL_HEIGHT);
      return;
    }
    const enemy = clone.findNearEnemy();
    clone.lockedTarget = enemy;
    if (enemy) clone.changeState(ActorState.APPROACH);
    else if (distance > clone.followDistance) clone.changeState(ActorState.FOLLOW);
  }
}
