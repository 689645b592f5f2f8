import type { RowArray, RowObject } from './RowObject';

export type RowId = number | string;

/** Rows by id: texts from the file, arrays that features put there, or row objects once they were read. */
export type DataTable<Row extends RowObject = RowObject> = Record<RowId, Row | RowArray | string | undefined>;

/** Without prototype: "constructor" is no row. */
export function createTable(rows: object = {}): DataTable {
  return Object.assign(Object.create(null), rows);
}

export function isPresent(entry: unknown): boolean {
  return entry !== undefined && entry !== null && entry !== '';
}
