/** What a buff does: `repetibuffTypetion` of its row. */
export const BuffType = {
  ADD_PROPS: 0,
  BURN: 1,
  POISON: 2,
  STUN: 4,
  FREEZE: 5,
  ROOT: 6,
  /** Ends with the first hit. */
  SLEEP: 7,
  UNHURTABLE: 8,
  CLEANSE: 9,
  SILENCE: 10,
  TAUNT: 11,
  IMMUNE: 12,
  COMPEL: 53,
  /** Offers another skill after the one it names. */
  NEXT_SKILL: 57,
  RAISE_PROPS: 60,
  HIT: 81,
  REPEL: 83,
  PERMANENT: 85,
  PETRIFY: 104,
  TRAIL: 105,
  SLOW_MOTION: 106,
} as const;
