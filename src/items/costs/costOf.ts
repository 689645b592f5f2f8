import type { Data } from '#data';

/** What something costs: an item with its number, or a condition whose first part names one. */
export type Cost = Data.ItemInfo | Data.Condition;

/** Null for what names no item. */
export function costOf(cost: Cost | null | undefined): { itemId: number; needed: number } | null {
  if (!cost) return null;
  if (!('subs' in cost)) return { itemId: cost.key, needed: cost.value };
  const [first] = Object.entries(cost.subs ?? {});
  return first ? { itemId: Number(first[0]), needed: Number(first[1]) } : null;
}

export const enoughColor = '#3aed00';
export const lackColor = '#ff0000';
