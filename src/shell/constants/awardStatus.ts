/**
 * Where the player stands with a reward. Some messages count otherwise (the server's activities have 1 for
 * claimable and 2 for claimed): whoever receives such an answer turns its codes into these.
 */
export const AwardStatus = { none: 0, claimed: 1, claimable: 2 } as const;
export type AwardStatus = (typeof AwardStatus)[keyof typeof AwardStatus];

export function awardStatusOf(isReached: boolean, isClaimed: boolean): AwardStatus {
  if (isClaimed) return AwardStatus.claimed;
  return isReached ? AwardStatus.claimable : AwardStatus.none;
}
