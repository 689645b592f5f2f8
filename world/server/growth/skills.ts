/*
 * Teaches skills, raises their levels, counts their gains as power and lists them at login. All of
 * it rests on one record of skill id to learnt level. Power counts the level from skillLevel, with
 * the guarding ring's stage on top, whereas replies and login report the learnt level alone. The
 * two requests differ in whether the skill must be known already, then share raise, which pays
 * through climb.
 */
import { pb } from '#pb';
import { idsOf } from '../../tables/build';
import { ringKind } from '../../tables/content/growth/rings';
import { cloneSkill, learnableSkills, skillLevelId } from '../../tables/content/skills';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { skillGains, sum } from '../core/hero';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Player } from '../player';
import { ringsOf } from './ringArts';

const common = 1001;
const masterLevel = 5;
/** Skill id to level. */
const skillsOf = (): Record<number, number> => ({ [common]: 1 });

export const knownSkills = (player: Player): Readonly<Record<number, number>> => player.part(skillsOf);

/** With the levels that the stages of his guarding ring lay on top of what he has learnt. */
export function skillLevel(player: Player, skillId: number): number {
  const own = knownSkills(player)[skillId];
  if (!own) return 0;
  let level = own + (player.part(ringsOf).stages[ringKind.guard] ?? 0);
  // Steps down to a level that has a row, so the ring cannot lift a skill past its table: learnt 9
  // and stage 3 with rows up to 10 goes 12, 11, 10. Some row at or below the sum must exist for
  // the loop to end.
  while (!findRow('skillLvs', skillLevelId(skillId, level))) level--;
  return level;
}

export const skills: Feature = {
  answers: {
    SkillUnLockReq({ skillId }, player) {
      if (player.part(skillsOf)[skillId]) throw new Refusal(1, '已学会此技能');
      if (!learnableSkills.includes(skillId)) throw new Refusal(1, '无法学习此技能');
      return new pb.SkillUnLockAck(raise(player, skillId));
    },
    SkillLvUpReq({ skillId }, player) {
      if (!player.part(skillsOf)[skillId]) throw new Refusal(1, '尚未学会此技能');
      return new pb.SkillLvUpAck(raise(player, skillId));
    },
  },

  power(player) {
    const ids = Object.keys(knownSkills(player)).map(Number);
    const gains = ids.map((id) => skillGains(skillLevelId(id, skillLevel(player, id))));
    return { [moduleId.skillEnter]: Object.fromEntries(sum(gains)) };
  },

  master(player) {
    const known = player.part(skillsOf);
    // Those of monsters, partners and beasts come after the role's own.
    for (const id of idsOf('skill')) if (id <= cloneSkill) known[id] = masterLevel;
    // One skill stays unlearnt, so SkillUnLockReq still has something to teach.
    delete known[learnableSkills.at(-1)!];
  },

  /** What is still to be learnt comes along, at level 0. */
  login(player) {
    const levels: Record<number, number> = Object.fromEntries(learnableSkills.map((id) => [id, 0]));
    // The zeros must be there first; laid on afterwards they would wipe the learnt levels.
    Object.assign(levels, knownSkills(player));
    return { skills: Object.entries(levels).map(([id, level]) => recordOf(Number(id), level)) };
  },
};

const recordOf = (skillId: number, lv: number) => ({
  skillId,
  lv,
  skillIndex: skillLevelId(skillId, lv),
});

function raise(player: Player, skillId: number) {
  const { level, goods } = climb(player, player.part(skillsOf), skillId, (next) => {
    const row = findRow('skillLvs', skillLevelId(skillId, next));
    // Rows with a ringLevel cannot be bought, though skillLevel may still reach them through the
    // ring's stage.
    if (!row || row.ringLevel) return undefined;
    const before = findRow('skillLvs', skillLevelId(skillId, next - 1));
    // The price comes from the row being reached, the role level from the one being left. A first
    // level may have no row before it, and then no role level is given.
    return { costs: row.item!, roleLevel: before?.lvl };
  });
  return { skill: recordOf(skillId, level), goodsChanges: goods };
}
