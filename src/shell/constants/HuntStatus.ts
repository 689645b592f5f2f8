/**
 * Numbers the four states of a hunt from 0 up.
 */
export const HuntStatus = { HUNTING: 0, DAY_DONE: 1, REACHED: 2, OFFERED: 3 } as const;
