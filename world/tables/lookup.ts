import { rowsOf } from './build';
import type { Requirement, Row, TableKey } from './rows';

export { topLevel } from './content/levels';

/** A row as the content wrote it, or nothing. */
export function findRow<Key extends TableKey>(key: Key, id: number): Row<Key> | undefined {
  return rowsOf(key).get(id);
}

/** The first row with a value in a column. */
export function rowWith<Key extends TableKey, Column extends keyof Row<Key>>(
  key: Key,
  column: Column,
  value: Row<Key>[Column],
): Row<Key> | undefined {
  for (const row of rowsOf(key).values()) if (row[column] === value) return row;
  return undefined;
}

export const itemRow = (id: number): Row<'items'> | undefined => findRow('items', id);

/** Name of an item or currency as the client shows it. */
export const itemName = (id: number): string => itemRow(id)?.name ?? `物品${id}`;

/** What the maps ask of whoever wants to go to a field or a lair. */
export function accessTo(sceneId: number): readonly Requirement[] {
  const transfer = rowWith('transfer', 'targetSceneId', sceneId);
  const field = transfer && rowWith('worldMap', 'transferId', transfer.id);
  return field ? [field.condition!] : (findRow('wildBossMysteryBosss', sceneId)?.intoForFreeCondition ?? []);
}
