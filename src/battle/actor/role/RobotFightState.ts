/*
 * Checks the target anew on each update and goes idle when it is lost, dead or may not be
 * attacked; otherwise it strikes once the pause between attacks is over.
 */
import { BattleClock } from '../../../scene/BattleClock';
import { ActorState } from '../../codes';
import { StateBase } from '../state/StateBase';
import type { RobotRoleActor } from './RobotRoleActor';
import { strikeTarget } from './roleSkills';

/** A robot stands before its target and strikes, no faster than its skills allow. */
export class RobotFightState extends StateBase<RobotRoleActor> {
  override update(): void {
    const { owner } = this;
    if (!owner || owner.isSkillClash) return;
    const target = owner.lockedTarget;
    if (!owner.isAIMode() || !target || target.died || !owner.buffs.isAttackable) {
      owner.changeState(ActorState.IDLE);
      return;
    }
    if (owner.isAttacking || BattleClock.tickTime < owner.nextAttackTime) return;
    const isOnTop = target.x === owner.x && target.y === owner.y;
    // On the target's own cell the robot first steps beside it. If it can't, or if the target is
    // the player's role, it strikes from there.
    if (isOnTop && target !== owner.battle?.actorTeam.mainActor && owner.moveToRound(target)) return;
    strikeTarget(owner, target, owner.getAvailableSkill(target));
  }
}
