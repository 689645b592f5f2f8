export const ActivityTokenTier = { none: 0, base: 1, high: 2, delta: 3 } as const;

/** What has been taken of a level. With a paid tier the first of them means everything as well. */
export const LevelState = { NONE: 0, NORMAL: 1, ALL: 2 } as const;
