export type Step = 1 | -1;
type Test = (setId: number) => boolean;

/** The nearest set on that side for which the player has a piece; sets count from 1. */
export function findCollectable(
  from: number,
  step: Step,
  count: number,
  canCollect: Test,
): number | undefined {
  for (let id = from + step; id >= 1 && id <= count; id += step) if (canCollect(id)) return id;
  return undefined;
}

/** Without one it is the neighbour; behind the last set comes the first. */
export const nextSet = (from: number, step: Step, count: number, canCollect: Test): number =>
  findCollectable(from, step, count, canCollect) ?? ((from - 1 + step + count) % count) + 1;
