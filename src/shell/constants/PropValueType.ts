/** How amounts of a property are written: `type` of its row. Percentages and multiples come in parts of 10,000. */
export const PropValueType = { PERCENT: 1, WHOLE: 2, TIMES: 3 } as const;
