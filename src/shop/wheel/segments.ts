/** Rotations of the arrow, in degrees, at which the nine segments meet. The last one reaches over the top. */
const borders = [38, 73, 108, 143, 180, 217, 254, 291, 326, 398];
/** Segment of each hit, from 1. */
const segmentOfHit = [4, 5, 3, 6, 2, 7, 1, 8, 9];
/** How far the lit segment of the picture is turned to lie on each of the others. */
const highlightRotations: Readonly<Record<number, number>> = {
  1: 324,
  2: 0,
  3: 37,
  4: 73,
  5: 109,
  6: 145,
  7: 181,
  8: 216,
};

const fullTurns = 5;
const margin = 5;

export const segmentOf = (hitIndex: number): number => Math.min(9, Math.max(1, segmentOfHit[hitIndex] ?? 1));

export const middleOf = (segment: number): number => (borders[segment - 1]! + borders[segment]!) / 2;

/** Where the arrow stops: some turns on, and clear of the borders. `chance` is from 0 to 1. */
export function targetAngle(hitIndex: number, chance: number): number {
  const segment = segmentOf(hitIndex);
  const [from, to] = [borders[segment - 1]!, borders[segment]!];
  return fullTurns * 360 + from + margin + chance * (to - from - 2 * margin);
}

/** Null for the wide segment at the top, which has a picture of its own. */
export function highlightAt(angle: number): number | null {
  const index = borders.findIndex((border) => angle % 360 <= border);
  return highlightRotations[index] ?? null;
}
