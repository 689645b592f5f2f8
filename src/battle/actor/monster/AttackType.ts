/** `attackType` of a monster's row: which class it has. */
export const AttackType = {
  BOSSES: [1, 2, 7, 8],
  /** Drawn like any monster. */
  PLAIN_BOSS: 8,
  /** Does not flinch. */
  STEADFAST_BOSS: 7,
  ROLE_MODEL: 3,
  PASSIVE: 4,
  PROTECT_RING: 5,
  /** The last wave of a copy: its picture shows it in the row of waves. */
  WAVE_BOSS: 9,
} as const;
