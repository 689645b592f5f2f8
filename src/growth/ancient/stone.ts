import { Data } from '#data';

export interface StoneState {
  level: number;
  /** Item ids of what the stone gives back now. */
  pool: readonly number[];
  /** From 0 to 1. */
  progress: number;
}

/** All thresholds count from the very first experience on. */
export function stoneAt(experience: number): StoneState {
  const rows = Array.from({ length: Data.maxAncientStones }, (_, id) => Data.getAncientStone(id)!);
  const row = rows.find(({ stoneExp }) => stoneExp > experience) ?? rows.at(-1);
  if (!row) return { level: 0, pool: [], progress: 0 };
  const { level, showItems, stoneExp } = row;
  return { level, pool: showItems, progress: stoneExp ? Math.min(1, experience / stoneExp) : 1 };
}
