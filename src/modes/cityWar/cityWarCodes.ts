/** Of a city. Whatever is above `held` is a fight. */
export const CityState = { free: 0, held: 10, robbed: 15, besieged: 20 } as const;

export const CityAttackType = { rob: 1, siege: 2 } as const;

/** Kinds of cities on the map. */
export const CityType = {
  ordinary: 0,
  /** Guilds fight for it. */
  castle: 1,
  /** Held in a guild's name. */
  guild: 2,
  champions: 3,
  hidden: 99,
} as const;
