/** Gifts that a player gets once, by the server's numbers. */
export const GiftMark = { MICRO_APP: 1, BIND_PHONE: 2, REAL_NAME: 3, SHARE: 7, DESKTOP: 8 } as const;
