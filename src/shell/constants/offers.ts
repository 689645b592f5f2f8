/** How often goods of the shops can be bought. */
export const StoreLimitType = { NO_LIMIT: 0, DAILY_LIMIT: 1, WEEK_LIMIT: 2, LIFT_LIMIT: 3 } as const;

/** For how many seconds a surprise gift can be bought once it has started. */
export const SurpriseGiftConst = { CD: 3600 } as const;

export const TimeDiscountRewardState = { cannot: 0, canget: 1, got: 2 } as const;
export const SignInType = { NORMAL: 0, EXTRA: 1 } as const;
export const RedPacketType = { FIXED: 0, RANDOM: 1 } as const;
/** Marks on the gifts of a member level. */
export const GiftNewTag = { NORMAL: 0, VALUE_NEW: 1, BRAND_NEW: 2 } as const;

/** Kinds of month cards, which the server tells by these numbers. */
export const MonthCardType = {
  FREE: 1,
  DAILY: 2,
  WEEK: 3,
  SUPER: 4,
  MONTH: 5,
  FOREVER: 6,
  /** Last one of the month-card dialog. */
  MAX: 6,
  GIFT_POWER: 7,
  GIFT_POWER_FREE: 8,
  ALL_MAX: 8,
} as const;

export const StoreType = { MAIN: 1, GUILD: 2, NPC: 3 } as const;
