import { gameGlobal } from '../shell/gameGlobal';
import type { KeyValue } from '../shell/records';

/** Columns of a row of loot. */
const column = { item: 3, count: 4 } as const;

/** By loot id. The tables stay as they are while the client runs. */
const known = new Map<number, Promise<string[]>>();

function rowsOf(lootId: number): Promise<string[]> {
  const rows = known.get(lootId) ?? gameGlobal.manager.reqAsyncData('loots', [lootId], 'looters');
  known.set(lootId, rows);
  rows.catch(() => known.delete(lootId));
  return rows;
}

/** What lies in a loot list; of a share of it each count is rounded down. */
export async function loadLoot(lootId: number, share = 1): Promise<KeyValue[]> {
  return (await rowsOf(lootId)).map((row) => {
    const columns = JSON.parse(row) as number[];
    return { key: columns[column.item]!, value: Math.floor(columns[column.count]! * share) };
  });
}
