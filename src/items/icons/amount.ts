import type { KeyValue } from '../../shell/records';

/** A number of an item, as tables and as the server's answers write it. */
export type Amount = KeyValue | { index: number; count: number | bigint };

export function amountOf(amount: Amount): { itemId: number; count: number } {
  if ('key' in amount) return { itemId: amount.key, count: amount.value };
  return { itemId: amount.index, count: Number(amount.count) };
}
