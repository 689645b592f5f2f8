import { content } from './content/index';
import { settings } from './content/settings/index';
import { nameSources } from './content/sources';
import { references } from './references';
import { rowCounts } from './rowCounts';
import { type Row, schemaOf, type TableKey, tableKeys, toArray } from './rows';

type AnyRow = Readonly<Record<string, unknown>>;
type TableSource = (key: TableKey) => ReadonlyMap<number, AnyRow>;

let merged: Map<TableKey, Map<number, AnyRow>> | undefined;

/** Rows of a table by id, as the content wrote them, its files merged. */
export function rowsOf<Key extends TableKey>(key: Key): ReadonlyMap<number, Row<Key>> {
  if (!merged) {
    merged = mergeContent();
    nameSources(rowsOf);
  }
  return merged.get(key) as ReadonlyMap<number, Row<Key>>;
}

function mergeContent(): Map<TableKey, Map<number, AnyRow>> {
  const tables = new Map(tableKeys.map((key) => [key, new Map<number, AnyRow>()]));
  for (const part of content) {
    for (const [key, rows] of Object.entries(part) as [TableKey, Record<number, AnyRow>][]) {
      const table = tables.get(key)!;
      for (const [id, row] of Object.entries(rows)) {
        if (table.has(Number(id))) throw new Error(`Table ${key} has two rows ${id}`);
        table.set(Number(id), row);
      }
    }
  }
  return tables;
}

/** A row as JSON text, or nothing. */
export function rowText(key: TableKey, id: number): string {
  const row = rowsOf(key).get(id);
  return row ? JSON.stringify(toArray(key, row)) : '';
}

/** All ids of a table, ascending. */
export function idsOf(key: TableKey): number[] {
  return [...rowsOf(key).keys()].sort((a, b) => a - b);
}

/** The configuration file: every table key, the settings objects and the row counts. */
export function buildTables(): Record<string, unknown> {
  const document: Record<string, unknown> = { ...settings };
  for (const key of tableKeys) {
    const texts = schemaOf(key).served ? [] : idsOf(key).map((id) => [id, rowText(key, id)] as const);
    // The arena reader walks this one by position.
    document[key] = key === 'jjcReward' ? texts.map(([, text]) => text) : Object.fromEntries(texts);
  }
  for (const [name, key] of Object.entries(rowCounts)) document[name] = idsOf(key).length;
  return document;
}

/** What the first field of a sub-record names, where the column does not say otherwise. */
const targetsOfRecords: Readonly<Record<string, TableKey>> = {
  ItemInfo: 'items',
  ProbItem: 'items',
  Condition: 'conditionDescs',
  BuffEffectInfo: 'buffs',
};

/** Every id that points to no row, as "table row column: id is missing in table". */
export function findBrokenReferences(tableOf: TableSource = rowsOf): string[] {
  const broken: string[] = [];
  for (const key of tableKeys) {
    for (const [column, { wrap }] of Object.entries(schemaOf(key).columns)) {
      const target = references[key]?.[column] ?? targetsOfRecords[wrap?.name ?? ''];
      if (!target) continue;
      const fixed = typeof target === 'string' ? idsNamedIn(target, tableOf) : null;
      for (const [id, row] of tableOf(key)) {
        const table = typeof target === 'string' ? target : target(row);
        const existing = fixed ?? idsNamedIn(table, tableOf);
        for (const reference of idsIn(row[column], wrap !== undefined)) {
          if (reference === 0 || existing.has(reference)) continue;
          broken.push(`${key} ${id} ${column}: ${reference} is missing in ${table}`);
        }
      }
    }
  }
  return broken;
}

/** Drop lists are named by the id that their rows share, everything else by row. */
function idsNamedIn(key: TableKey, tableOf: TableSource): ReadonlySet<unknown> | ReadonlyMap<number, AnyRow> {
  return key === 'loots' ? new Set([...tableOf(key).values()].map((row) => row.lootId)) : tableOf(key);
}

/** Ids in a column's value: a number, its text, a list of them, or the first field of sub-records. */
function idsIn(value: unknown, wrapped: boolean): number[] {
  if (value === undefined || value === null || value === '') return [];
  if (!Array.isArray(value)) return [Number(value)];
  if (!wrapped || value.length === 0) return value.map(Number);
  return (Array.isArray(value[0]) ? value : [value]).map(([first]: number[]) => Number(first));
}

let text: string | undefined;

/** The file's text; content cannot change while the world runs. */
export function tablesJson(): string {
  text ??= JSON.stringify(buildTables());
  return text;
}
