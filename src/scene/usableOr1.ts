/** Tables may hold 0, and an actor may have no speed: an animation would hang the page or never end. */
export function usableOr1(rate: number): number {
  return rate > 0 && Number.isFinite(rate) ? rate : 1;
}
