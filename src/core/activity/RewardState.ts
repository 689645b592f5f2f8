/** Of the rewards of activities; everything else is told in `AwardStatus`. */
export const RewardState = { UNACHIEVED: 0, REDEEMABLE: 1, REDEEMED: 2 } as const;
