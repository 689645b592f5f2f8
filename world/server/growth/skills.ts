import { pb } from '#pb';
import { skillLevelId } from '../../tables/content/skills';
import { findRow } from '../../tables/lookup';
import { type Handlers, Refusal } from '../handlers';
import type { Player, Stack } from '../player';

const common = 1001;
const skillsOf = (): Map<number, number> => new Map([[common, 1]]);

/** Skill id to level. */
export const knownSkills = (player: Player): ReadonlyMap<number, number> => player.part(skillsOf);

export const skillRecords = (player: Player) =>
  [...knownSkills(player)].map(([skillId, lv]) => ({ skillId, lv, skillIndex: skillId }));

export const skills: Handlers = {
  SkillUnLockReq({ skillId }, player) {
    if (player.part(skillsOf).has(skillId)) throw new Refusal(1, '已学会此技能');
    return new pb.SkillUnLockAck(raise(player, skillId));
  },
  SkillLvUpReq({ skillId }, player) {
    if (!player.part(skillsOf).has(skillId)) throw new Refusal(1, '尚未学会此技能');
    return new pb.SkillLvUpAck(raise(player, skillId));
  },
};

function raise(player: Player, skillId: number) {
  const known = player.part(skillsOf);
  const lv = (known.get(skillId) ?? 0) + 1;
  const row = findRow('skillLvs', skillLevelId(skillId, lv));
  if (!row) throw new Refusal(1, '技能已达最高等级');
  if (player.level < row.lvl!) throw new Refusal(1, `需要达到${row.lvl}级`);
  const goodsChanges = player.take(...(row.item as Stack[]));
  known.set(skillId, lv);
  return { skill: { skillId, lv, skillIndex: skillId }, goodsChanges };
}
