import { columns, servedTables } from './columns';
import { content } from './content/index';
import { settings } from './content/settings/index';
import { rowCounts } from './rowCounts';
import { columnsOf, type TableKey, toArray } from './rows';

type RowRecord = Record<string, unknown> | unknown[];
const tableKeys = Object.keys(columns) as TableKey[];

/** All rows by table and id, content files merged. */
const rows = new Map<TableKey, Map<number, RowRecord>>();

export function rowsOf(key: TableKey): Map<number, RowRecord> {
  if (rows.size === 0) mergeContent();
  return rows.get(key)!;
}

function mergeContent(): void {
  for (const key of tableKeys) rows.set(key, new Map());
  for (const part of content) {
    for (const [key, partRows] of Object.entries(part)) {
      const table = rows.get(key as TableKey)!;
      for (const [id, row] of Object.entries<RowRecord>(partRows)) {
        if (table.has(Number(id))) throw new Error(`Table ${key} has two rows ${id}`);
        table.set(Number(id), row);
      }
    }
  }
}

/** One row as the client reads it, or nothing. */
export function rowText(key: TableKey, id: number): string {
  const row = rowsOf(key).get(id);
  return row ? JSON.stringify(toArray(key, row)) : '';
}

/** All ids of a table, ascending. */
export function idsOf(key: TableKey): number[] {
  return [...rowsOf(key).keys()].sort((a, b) => a - b);
}

export function isTable(name: string): name is TableKey {
  return Object.hasOwn(columns, name);
}

/** The configuration file: every table key, the settings objects and the row counts. */
export function buildTables(): Record<string, unknown> {
  const document: Record<string, unknown> = {};
  for (const key of tableKeys) {
    const texts = Object.fromEntries(idsOf(key).map((id) => [id, rowText(key, id)]));
    if (servedTables.has(key)) document[key] = {};
    // The arena reader walks this one by position.
    else document[key] = key === 'jjcReward' ? Object.values(texts) : texts;
  }
  for (const [count, key] of Object.entries(rowCounts)) document[count] = idsOf(key).length;
  return { ...document, ...settings };
}

/** Names every id that points to no row, as "table row column: id is missing in table". */
export function findBrokenReferences(): string[] {
  const broken: string[] = [];
  for (const key of tableKeys) {
    for (const column of columnsOf(key)) {
      const target = column.refersTo ?? (column.sub === 'ItemInfo' ? 'items' : undefined);
      if (!target) continue;
      for (const [id, row] of rowsOf(key)) {
        if (Array.isArray(row)) continue;
        for (const reference of referencesIn(row[column.name], column.kind)) {
          if (reference === 0 || rowsOf(target).has(reference)) continue;
          broken.push(`${key} ${id} ${column.name}: ${reference} is missing in ${target}`);
        }
      }
    }
  }
  return broken;
}

function referencesIn(value: unknown, kind: string): number[] {
  if (value === undefined || value === null || value === '') return [];
  if (kind === 'record') return [Number((value as unknown[])[0])];
  if (kind === 'records') return (value as unknown[][]).map(([first]) => Number(first));
  return Array.isArray(value) ? value.map(Number) : [Number(value)];
}

let text: string | undefined;

/** The file's text; content cannot change while the world runs. */
export function tablesJson(): string {
  text ??= JSON.stringify(buildTables());
  return text;
}
