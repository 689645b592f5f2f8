/** Kinds of purchases with money. Orders carry them there and back. */
export const RechargeType = {
  INGOTS: 1,
  MONTH_CARD: 2,
  FUND: 3,
  CHEAP_GIFT: 4,
  STRENGTH_GIFT: 5,
  SURPRISE_GIFT: 6,
  FREE_SHOPPING: 7,
  ACTIVITY_TOKEN: 8,
  GOAL_HELP: 9,
  CONTINUOUS: 10,
  ARTIFACT_HELP: 11,
  FIRST_RECHARGE: 12,
  PARTNER_GIFT: 13,
  RING_GIFT: 14,
  RARE_SHOP: 15,
  MOONLIGHT_BOX: 16,
  GOD_GIFT: 17,
  MYSTERY_TRADER: 18,
} as const;
export type RechargeType = (typeof RechargeType)[keyof typeof RechargeType];
