/*
 * Decides once per update whether the player's role strikes, closes in or gives up. A tapped skill
 * goes first and needs no target; without one the role chooses by itself, and then it must have
 * prey.
 */
import { ActorState } from '../../codes';
import { StateBase } from '../state/StateBase';
import type { MainRoleActor } from './MainRoleActor';
import { chooseSkill, fireSkill, followTrigger } from './roleSkills';

/** The player's role stands before its target and strikes. */
export class MainRoleFightState extends StateBase<MainRoleActor> {
  override update(): void {
    const { owner } = this;
    if (!owner || owner.isForcedMovement || owner.isSkillClash) return;
    const target = owner.prey;
    const mayFight = owner.isAIMode() && owner.buffs.isAttackable;
    const touched = mayFight ? owner.takeTouchedSkill() : null;
    if (!mayFight || (!touched && !target)) {
      owner.changeState(ActorState.IDLE);
      return;
    }
    // If the role gives way to another actor here, the blow waits for a later update.
    if (target && owner.isCloser(target) && owner.checkAbdicatePos(target)) return;
    let skill = touched;
    // Only the player's own taps make a series of blows.
    if (touched && owner.isNextBlow(touched)) {
      owner._linkNum++;
    } else {
      // Any other blow ends the series, and a skill is chosen only if none was tapped.
      owner._linkNum = owner._oldSkillId = 0;
      skill ??= chooseSkill(owner, target);
    }
    if (!skill) {
      // Without a usable skill, a target 2 cells away is approached; at 1 or 0 the role idles.
      const isFar = target && owner.getDistance(target) > 1;
      owner.changeState(isFar ? ActorState.APPROACH : ActorState.IDLE);
      return;
    }
    const dir = target ? owner.getFaceDir(target.actorView) : owner.dir;
    fireSkill(owner, followTrigger(owner, skill, target), dir);
  }
}
