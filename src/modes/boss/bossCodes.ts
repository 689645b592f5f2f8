/** How the player gets chances: one by one, without end, or anew each day. */
export const MultiBossKind = { counted: 1, free: 2, timed: 3 } as const;

/** How far the player has come with a boss that he meets alone; numbers of the protocol. */
export const PersonalBossState = {
  /** Its conditions are not met, or an earlier boss still stands. */
  LOCKING: -2,
  NEVER_FIGHT: -1,
  FIGHTING: 0,
  HAS_KILLED: 1,
} as const;
