import { Data } from '#data';
import type { pb } from '#pb';

/** Prices that the server names, with one entry an item. */
export function sumCosts(items: readonly pb.Item[]): Data.ItemInfo[] {
  const totals = new Map<number, number>();
  for (const { index, count } of items) totals.set(index, (totals.get(index) ?? 0) + Number(count));
  return [...totals].map((pair) => new Data.ItemInfo(pair));
}
