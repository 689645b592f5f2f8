import { Data } from '#data';
import { gameGlobal } from '../../shell/gameGlobal';

export const SkillState = { LOCKED: -1, LEARNABLE: 0, LEARNT: 1, FULL: 2 } as const;
export type SkillState = (typeof SkillState)[keyof typeof SkillState];

/** A skill as the player has it, or could have it. */
export interface SkillRecord {
  /** Of the row of its level; the next level follows. */
  id: number;
  skillID: number;
  name: string;
  lv: number;
  /** The next level can be had now. */
  badge: boolean;
  /** Of the role, for the next level. */
  needLv: number;
  state: SkillState;
}

const ringOfSkills = 2;

/** Levels that a special ring adds to every learnt skill. */
export const ringBonus = (): number => gameGlobal.manager.ring.getRingStage(ringOfSkills);

/** The next level, unless only a ring leads there. */
export function nextRowOf(row: Data.SkillLv | null): Data.SkillLv | null {
  const next = row && Data.getSkillLv(row.idx + 1);
  return next?.skillID === row?.skillID && next?.ringLevel !== 1 ? next : null;
}

/** The row with the ring's levels on top; the last one of the skill if it has no more. */
export function rowWithRing(row: Data.SkillLv, bonus: number): Data.SkillLv {
  for (let extra = bonus; extra > 0; extra--) {
    const raised = Data.getSkillLv(row.idx + extra);
    if (raised?.skillID === row.skillID) return raised;
  }
  return row;
}

export function readSkill(rowId: number): SkillRecord | null {
  const row = Data.getSkillLv(rowId);
  const config = row && Data.getSkill(row.skillID);
  if (!config) return null;
  const { player, skill } = gameGlobal.manager;
  const next = nextRowOf(row);
  const isMet = player.me.level >= row.lvl && skill.getSkillLevNeedOk(row.skillLvNeed);
  const badge = isMet && skill.MaterialOk(row, next)[0];
  const learnt = row.skillLv > 0 ? SkillState.LEARNT : badge ? SkillState.LEARNABLE : SkillState.LOCKED;
  return {
    id: rowId,
    skillID: row.skillID,
    name: config.name,
    lv: row.skillLv,
    badge,
    needLv: row.lvl,
    state: isMet && !next ? SkillState.FULL : learnt,
  };
}
