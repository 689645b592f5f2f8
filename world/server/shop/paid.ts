import type { pb } from '#pb';

/** What a player has paid so far, in yuan. */
export const paidOf = () => ({
  total: 0,
  vipScore: 0,
  /** How often he has bought at each price row. */
  counts: {} as Record<number, number>,
  /** Fulfilled while nobody was there to hear it. */
  untold: [] as pb.RechargFulfilledNtf[],
});
