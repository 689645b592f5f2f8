import { Data } from '#data';
import type { Point } from '#engine';
import type { pb } from '#pb';

/** There is one board. */
export const TRAVEL_ID = 1;
/** Nothing ever leaves it. */
const firstSight = 1;
export const SightKind = { reward: 0, enemy: 1 } as const;

/** All sights of the board, from the first to the last. */
export function sightIds(): number[] {
  return Object.keys(Data.trigramsConfig)
    .map(Number)
    .sort((one, other) => one - other);
}

export const isEnemySight = (sight: number): boolean =>
  Data.getTrigramsConfig(sight)?.posType === SightKind.enemy;

export function sightPoint(sight: number): Point {
  const { key: x, value: y } = Data.getTrigramsConfig(sight)!.point;
  return { x, y };
}

/** Where a traveller stands: halfway to an enemy, on any other sight itself. */
export function standingPoint(sight: number): Point {
  const at = sightPoint(sight);
  if (!isEnemySight(sight) || !Data.getTrigramsConfig(sight - 1)) return at;
  const before = sightPoint(sight - 1);
  return { x: (before.x + at.x) / 2, y: (before.y + at.y) / 2 };
}

/**
 * Whether a sight still has what stood on it. Rewards and enemies leave with their event, the newest one only when the
 * traveller has come that far. `logs` begin with the newest.
 */
export function isPieceLeft(
  sight: number,
  logs: readonly Pick<pb.TrigramsSightLog, 'currentSights'>[],
  reached: number,
): boolean {
  const position = logs.findIndex(({ currentSights }) => currentSights === sight);
  return sight === firstSight || position < 0 || (position === 0 && reached < sight);
}
