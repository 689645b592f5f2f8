import type { Data } from '#data';

interface Chosen {
  row: Pick<Data.DemonAtlas, 'sellItems'> | null;
  count: number;
}

/** What souls give when all of them are recycled, one entry an item. */
export function recyclingYield(chosen: readonly Chosen[]): { index: number; count: number }[] {
  const totals = new Map<number, number>();
  for (const { row, count } of chosen)
    for (const { key, value } of row?.sellItems ?? [])
      totals.set(key, (totals.get(key) ?? 0) + value * count);
  return [...totals].map(([index, count]) => ({ index, count }));
}
