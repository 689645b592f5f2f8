import { rowsOf } from './build';

/** Name of an item or currency as the client shows it. */
export function itemName(id: number): string {
  const row = rowsOf('items').get(id) as { name?: string } | undefined;
  return row?.name ?? `物品${id}`;
}
