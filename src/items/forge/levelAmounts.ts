import type { Amounts } from '../props/propTexts';

/** [now, next] by property id, or the amount alone when nothing comes next. */
export type LevelAmounts = Record<number, number | readonly [now: number, next: number]>;

export function levelAmounts(now: Amounts, next?: Amounts | null): LevelAmounts {
  if (!next) return { ...now };
  const ids = Object.keys({ ...now, ...next }).map(Number);
  return Object.fromEntries(ids.map((id) => [id, [now[id] ?? 0, next[id] ?? 0] as const]));
}
