import type { Amounts, Columns, ValueOf } from '../../src/data/columns';
import { tables } from '../../src/data/tables';

type Table = (typeof tables)[keyof typeof tables];
export type TableKey = Table['key'];

/** Sub-records travel as arrays of their fields. */
export type ItemStack = [itemId: number, count: number];
export type Requirement = [conditionId: number, value: number, subs: Amounts];
type Flat<Value> = Value extends readonly (infer Element)[]
  ? Flat<Element>[]
  : Value extends { key: number; subs: Amounts }
    ? Requirement
    : Value extends { key: number; type: number }
      ? [propertyId: number, value: number, type: number]
      : Value extends { key: number }
        ? [key: number, value: number]
        : Value extends { prob: number; id: number }
          ? [id: number, count: number, chance: number]
          : Value extends { prob: number }
            ? [value: number, chance: number]
            : Value extends { wave: number }
              ? [periodSeconds: number, itemId: number, count: number]
              : Value extends { hour: number }
                ? [hour: number, minute: number, second: number]
                : Value extends { effectType: number }
                  ? [buffId: number, rate: number, effectType: number, passiveSkillId: number]
                  : Value;
type ColumnsOf<Key extends TableKey> = Extract<Table, { key: Key }>['columns'];

/** A row as content files write it: only the columns that say something. */
export type Row<Key extends TableKey> = {
  [Name in keyof ColumnsOf<Key>]?: Flat<ValueOf<ColumnsOf<Key>[Name]>>;
};
/** Rows by id. */
export type Rows<Key extends TableKey> = Record<number, Row<Key>>;
export type Tables = { [Key in TableKey]?: Rows<Key> };

interface Schema {
  columns: Columns;
  /** The client fetches these rows from the server; the file carries the table empty. */
  served: boolean;
}
const schemas = new Map<string, Schema>(Object.values(tables).map((table) => [table.key, table]));

export const tableKeys = [...schemas.keys()] as TableKey[];

export function isTable(name: string): name is TableKey {
  return schemas.has(name);
}

export function schemaOf(key: TableKey): Schema {
  return schemas.get(key)!;
}

/** The row as the client reads it: its values in column order. */
export function toArray(key: TableKey, row: Readonly<Record<string, unknown>>): unknown[] {
  return Object.entries(schemaOf(key).columns).map(([name, { wrap, isList, empty }]) => {
    if (row[name] !== undefined) return row[name];
    return wrap ? (isList ? [] : null) : empty;
  });
}

/** Rows of ids `first` to `last` by a formula. */
export function rowsFrom<Key extends TableKey>(
  first: number,
  last: number,
  row: (id: number) => Row<Key>,
): Rows<Key> {
  return Object.fromEntries(Array.from({ length: last - first + 1 }, (_, i) => [first + i, row(first + i)]));
}

/** Rows by the id that each of them names. */
export const byId = <Entry extends { id?: number; idx?: number }>(
  rows: readonly Entry[],
): Record<number, Entry> => Object.fromEntries(rows.map((row) => [row.id ?? row.idx, row]));
