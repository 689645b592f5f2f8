import type { RowArray, RowObject } from './RowObject';

export type RowId = number | string;

/** Rows by id: texts from the file, arrays that features put there, or row objects once they were read. */
export type DataTable<Row extends RowObject = RowObject> = Record<RowId, Row | RowArray | string | undefined>;

/**
 * Takes the prototype away: "constructor" is no row. The object stays the file's own, as copying tens of
 * thousands of rows takes as long as parsing the file.
 */
export function createTable(rows: object = {}): DataTable {
  return Object.setPrototypeOf(rows, null);
}

export function isPresent(entry: unknown): boolean {
  return entry !== undefined && entry !== null && entry !== '';
}
