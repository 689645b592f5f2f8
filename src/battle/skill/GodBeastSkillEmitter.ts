import { removeFrom } from '../../shell/lists';
import type { BattleSkill } from './BattleSkill';

/** The skills of a role's god beasts: one of them at a time, and then they rest together. */
export class GodBeastSkillEmitter {
  readonly skills: BattleSkill[] = [];

  addSkill(skill: BattleSkill): void {
    this.skills.push(skill);
  }

  removeSkill(skillId: number): void {
    const skill = this.skills.find((each) => each.skillId === skillId);
    if (skill) removeFrom(this.skills, skill);
  }

  /** Nothing when the one that is drawn still rests. */
  getRandmoSkill(random: () => number = Math.random): BattleSkill | null {
    const skill = this.skills[Math.floor(random() * this.skills.length)];
    return skill && !skill.inCD() ? skill : null;
  }

  touchCD(time: number): void {
    for (const skill of this.skills) skill.lastAttackTime = time;
  }

  clear(): void {
    this.skills.length = 0;
  }
}
