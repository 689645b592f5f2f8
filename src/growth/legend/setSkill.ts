/*
 * Finds the skill of a set and the numbers of its level, and hands both to a `SkillRow`.
 */
import { Data } from '#data';
import type { SkillRow } from '../shared/SkillRow';
import { skillText } from '../shared/skillText';

/** Writes the skill that a set of this grade brings. */
export function showSetSkill(view: SkillRow, set: Data.LegendEquipSet | null): void {
  const [skillId = 0, skillLevel = 0] = set?.skillId ?? [];
  const { idx = 0, name = '', desc = '' } = Data.getSkill(skillId) ?? {};
  // Each skill has a block of 1000 level ids: `idx` 12 at level 3 gives 12003. A null set ends up
  // at 0.
  const levelId = 1000 * idx + skillLevel;
  const { damageA = 0, damageB = 0 } = Data.getSkillLv(levelId) ?? {};
  Object.assign(view.htmlText.style, { fontSize: 22, color: '#f2a620', leading: 8 });
  // The text stays empty when `damageA` is 0 or the level has no row.
  view.show(levelId, { name, text: damageA ? skillText({ des: desc, damageA, damageB }) : '' });
}
