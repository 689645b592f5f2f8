/** Whose points a shop takes. */
export const ExchangeType = { LOTTERY: 1, SUMMON: 2 } as const;
