/** How a cell shows its skill, whatever the slot's own state. */
export enum PartnerSkillCellState {
  SKILL_LVUP = 0,
}
