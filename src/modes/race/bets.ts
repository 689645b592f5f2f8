export interface BetRange {
  /** Ingots of the smallest bet, and the unit of what a lack of ingots leaves. */
  min: number;
  /** Of a player in one race, on all racers. */
  max: number;
}

/** Most that the player can still bet in this race. */
export function betCap({ min, max }: BetRange, betSoFar: number, ingots: number): number {
  const left = max - betSoFar;
  if (left < min) return 0;
  return ingots <= left ? Math.floor(ingots / min) * min : left;
}

/** How much a player should think before he bets, by the share of the limit that his bets would reach. */
export function riskOf(total: number, max: number): 'none' | 'hint' | 'ask' {
  if (total < 0.3 * max) return 'none';
  return total < 0.8 * max ? 'hint' : 'ask';
}
