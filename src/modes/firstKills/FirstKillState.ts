/** Of the reward for a first kill; numbers of the protocol. */
export const FirstKillState = { alive: 0, claimable: 1, claimed: 2 } as const;
