/** The road on which carts are robbed, in points; `escortWidth` is that of a cart. */
export const EscortMapMetrics = { mapWidth: 2902, mapHeight: 697, escortWidth: 350 } as const;
