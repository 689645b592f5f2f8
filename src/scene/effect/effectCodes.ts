/** How a hit came out. */
export const DamageType = { NORMAL: 0, CRITICAL: 1, MISS: 2, BLOCK: 3, CUT: 4 } as const;

/** Where an effect plays: `type` of its row. */
export const EffectType = { ON_TARGET: 1, ON_LAUNCHER: 2, FLYING: 3, LOOPING: 4 } as const;
