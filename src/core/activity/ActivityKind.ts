/** Kinds of the activities that operators set up on the server. */
export const ActivityKind = {
  CUMULATIVE_RECHARGE: 1,
  SURPRISE_GIFT: 2,
  SUMMON_SCORE: 3,
  MERGED_SERVERS: 4,
  SUPER_GIFT: 5,
  MOONLIGHT_BOX: 6,
  MYSTERY_TRADER: 7,
} as const;
