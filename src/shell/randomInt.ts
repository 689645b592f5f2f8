/** A whole number from one bound to the other, both included. */
export function randomInt(from: number, to: number, random: () => number = Math.random): number {
  return from + Math.floor(random() * (to - from + 1));
}
