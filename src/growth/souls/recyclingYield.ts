import type { Data } from '#data';
import { sumByKey } from '../../shell/records';

interface Chosen {
  row: Pick<Data.DemonAtlas, 'sellItems'> | null;
  count: number;
}

/** What souls give when all of them are recycled, one entry an item. */
export function recyclingYield(chosen: readonly Chosen[]): { index: number; count: number }[] {
  const gains = chosen.flatMap(({ row, count }) =>
    (row?.sellItems ?? []).map(({ key, value }) => ({ key, value: value * count })),
  );
  return sumByKey(gains).map(({ key, value }) => ({ index: key, count: value }));
}
