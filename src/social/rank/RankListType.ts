/**
 * Ranking types; `RankView` gets them as tab index + 1.
 */
export const RankListType = { COMBAT: 1, LEVEL: 2 } as const;
