import { pb } from '#pb';
import { idsOf } from '../../tables/build';
import { cloneSkill, skillLevelId } from '../../tables/content/skills';
import { findRow } from '../../tables/lookup';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Player, Stack } from '../player';

const common = 1001;
const masterLevel = 5;
/** Skill id to level. */
const skillsOf = (): Record<number, number> => ({ [common]: 1 });

export const knownSkills = (player: Player): Readonly<Record<number, number>> => player.part(skillsOf);

export const skills: Feature = {
  answers: {
    SkillUnLockReq({ skillId }, player) {
      if (player.part(skillsOf)[skillId]) throw new Refusal(1, '已学会此技能');
      return new pb.SkillUnLockAck(raise(player, skillId));
    },
    SkillLvUpReq({ skillId }, player) {
      if (!player.part(skillsOf)[skillId]) throw new Refusal(1, '尚未学会此技能');
      return new pb.SkillLvUpAck(raise(player, skillId));
    },
  },

  master(player) {
    const known = player.part(skillsOf);
    // Those of monsters, partners and beasts come after the role's own.
    for (const id of idsOf('skill')) if (id <= cloneSkill) known[id] = masterLevel;
  },

  login: (player) => ({
    skills: Object.entries(knownSkills(player)).map(([id, lv]) => recordOf(Number(id), lv)),
  }),
};

const recordOf = (skillId: number, lv: number) => ({ skillId, lv, skillIndex: skillId });

function raise(player: Player, skillId: number) {
  const { level, goods } = climb(player, player.part(skillsOf), skillId, (next) => {
    const row = findRow('skillLvs', skillLevelId(skillId, next));
    return row && { costs: row.item as Stack[], roleLevel: row.lvl };
  });
  return { skill: recordOf(skillId, level), goodsChanges: goods };
}
