export interface OddsRules {
  /** What bets on the second, third and fourth get back, in percent. */
  returns: readonly number[];
  /** Percent that the house keeps. */
  pump: number;
  /** Least multiplier that a racer starts with. */
  least: number;
}

/** Of a racer in whom nobody believes. */
export const highestOdds = 99.99;

/** What each bet on a winner would be multiplied with. `pools`: the ingots that lie on each racer. */
export function estimateOdds(pools: readonly number[], { returns, pump, least }: OddsRules): number[] {
  const total = pools.reduce((sum, pool) => sum + pool, 0);
  const returned = returns.reduce((sum, percent) => sum + percent, 0) / 100 / 3;
  return pools.map((pool) => {
    const fair = pool > 0 ? (pool + (total - pool) * returned) / pool : highestOdds;
    const odds = Math.min(highestOdds, Math.max(least, fair));
    return Math.max(1, odds * (1 - pump / 100));
  });
}
