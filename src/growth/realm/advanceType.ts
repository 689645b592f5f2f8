/**
 * Tells advances that ask for a condition from those that take an item.
 */
export const advanceType = { condition: 1, item: 2 } as const;
