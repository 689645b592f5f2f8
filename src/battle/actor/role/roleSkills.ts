import { ActorState, SkillType } from '../../codes';
import type { BattleSkill } from '../../skill/BattleSkill';
import type { BattleActor } from '../BattleActor';

/**
 * The skill that a role uses by itself: the most important one that can be used. Of all god beasts one is drawn, and
 * when that one rests, none appears. The common skill comes last, or `inOrder` where it stands.
 */
export function chooseSkill(
  role: BattleActor,
  target: BattleActor | null,
  inOrder = false,
): BattleSkill | null {
  let hasDrawn = false;
  const onlyCommon = !role.buffs.canUseSkill || role.checkAutoSkill();
  if (inOrder || !onlyCommon) {
    for (const skill of role.skills) {
      if (skill.isCommon() ? !inOrder : onlyCommon) continue;
      let candidate: BattleSkill | null = skill;
      if (skill.skillType === SkillType.GOD_BEAST) {
        if (hasDrawn) continue;
        hasDrawn = true;
        candidate = role.godBeastSkillEmitter?.getRandmoSkill() ?? null;
      }
      if (candidate?.canUse(role, target ?? undefined)) return candidate;
    }
  }
  return role.commonSkill?.canUse(role, target ?? undefined) ? role.commonSkill : null;
}

/** Some buffs offer another skill after the chosen one. */
export function followTrigger(
  role: BattleActor,
  skill: BattleSkill,
  target: BattleActor | null,
): BattleSkill {
  const { triggerSkillId } = role;
  if (!triggerSkillId || skill.model?.nextSkillId !== triggerSkillId) return skill;
  const next = role.getSkillForId(triggerSkillId);
  if (!next?.canUse(role, target ?? undefined)) return skill;
  role.triggerSkillId = 0;
  return next;
}

/** Uses the skill, or what a buff offers in its place; without one the role goes nearer. */
export function strikeTarget(role: BattleActor, target: BattleActor, skill: BattleSkill | null): void {
  role._linkNum = role._oldSkillId = 0;
  if (skill) fireSkill(role, followTrigger(role, skill, target), role.getFaceDir(target.actorView));
  else role.changeState(role.getDistance(target) > 1 ? ActorState.APPROACH : ActorState.IDLE);
}

/** False when the skill hits nobody. */
export function fireSkill(role: BattleActor, skill: BattleSkill, dir: number): boolean {
  const hits = role._touchSkill(skill, dir);
  if (skill.skillType === SkillType.GOD_BEAST) role.godBeastSkillEmitter?.touchCD(skill.lastAttackTime);
  if (hits && role._touchSkillId === skill.skillId) role._touchSkillId = 0;
  return hits;
}
