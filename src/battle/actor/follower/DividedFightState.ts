/*
 * Lets the player's own clone fight: each update checks the range, picks the target and strikes,
 * or returns to idle.
 */
import { ActorState } from '../../codes';
import { chooseSkill, strikeTarget } from '../role/roleSkills';
import { StateBase } from '../state/StateBase';
import type { DividedActor } from './DividedActor';

/** The player's clone turns to whatever he fights, and strikes. */
export class DividedFightState extends StateBase<DividedActor> {
  override update(): void {
    const { owner: clone } = this;
    if (!clone?.isMyDivided || clone.checkOutRange()) return;
    // Without a target from the owner the clone stays with its last one until that dies.
    clone.lockedTarget = clone.mainActorTarget ?? clone.lockedTarget;
    const target = clone.lockedTarget;
    if (target && !target.died) strikeTarget(clone, target, chooseSkill(clone, target));
    else clone.changeState(ActorState.IDLE);
  }
}
