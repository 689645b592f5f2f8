/** What a task asks for, in the numbers of tables and server; only those that are treated in their own way. */
export const TaskType = {
  BOSS: 1,
  MONSTER: 2,
  CONDITION: 19,
  OPEN_VIEW: 22,
  OTHER_BOSS: 23,
  NPC_VISIT: 32,
  GATHER: 34,
  COUNTED_ACTION: 37,
  /** Done in one go, whatever its values say. */
  ONCE: 38,
  PLAYER: 52,
} as const;
