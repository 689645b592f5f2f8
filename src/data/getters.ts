import { reportError } from '#engine';
import { createTable, type DataTable, isPresent, type RowId } from './DataTable';
import type { RowClass, RowObject, RowSource } from './RowObject';

/**
 * Fetches rows that the file doesn't have. For ids: one element for each, empty where there is no such row.
 * With a request name: any number of rows, each with its id in the first column.
 */
export type AsyncDataGetter = (
  tableKey: string,
  ids: unknown,
  requestName?: string,
) => Promise<readonly RowSource[]>;

/** Tables by key; they come with the file and are looked up at each call. */
export type Tables = Record<string, DataTable | undefined>;

export interface AsyncGetter<Row> {
  (id: RowId): Promise<Row | null>;
  (ids: readonly RowId[]): Promise<(Row | null)[]>;
}

/** Answers the row that the table holds, or null. The row takes the place of its text. */
export function makeLazyRowGetter<Row extends RowObject>(
  tables: Tables,
  key: string,
  rowClass: RowClass<Row>,
): (id: RowId) => Row | null {
  return (id) => {
    const rows = tables[key];
    const entry = rows?.[id];
    if (!isPresent(entry)) return null;
    return entry instanceof rowClass ? entry : store(rows!, key, id, rowClass, entry as RowSource);
  };
}

/** Asks the server for what the table lacks, all missing ids of one call together. */
export function makeTableGetter<Row extends RowObject>(
  tables: Tables,
  key: string,
  rowClass: RowClass<Row>,
  fetchRows: AsyncDataGetter,
): AsyncGetter<Row> {
  const held = makeLazyRowGetter(tables, key, rowClass);

  async function getRows(ids: readonly RowId[]): Promise<(Row | null)[]> {
    const rows = ids.map(held);
    const missing = ids.map((_, index) => index).filter((index) => !rows[index]);
    if (missing.length === 0) return rows;
    const missingIds = missing.map((index) => ids[index]!);
    const answers = await fetchRows(key, missingIds);
    if (answers.length !== missingIds.length) {
      // Nothing tells which row belongs to which id, and a row under a wrong id would stay there.
      reportError(new Error(`${answers.length} rows of ${key} for ${missingIds.length} ids: ${missingIds}`));
      return rows;
    }
    const target = (tables[key] ??= createTable());
    answers.forEach((answer, index) => {
      if (isPresent(answer)) rows[missing[index]!] = store(target, key, missingIds[index]!, rowClass, answer);
    });
    return rows;
  }

  return (async (request: RowId | readonly RowId[]) =>
    Array.isArray(request)
      ? getRows(request)
      : (held(request as RowId) ?? (await getRows([request as RowId]))[0])) as AsyncGetter<Row>;
}

/** Fetches a group of rows under a name that the server knows. Rows that are held already stay. */
export function makeAsyncRowGetter<Row extends RowObject>(
  tables: Tables,
  fetchRows: AsyncDataGetter,
  key: string,
  rowClass: RowClass<Row>,
  requestName: string,
): (group: unknown) => Promise<Row[]> {
  const held = makeLazyRowGetter(tables, key, rowClass);
  return async (group) => {
    const answers = await fetchRows(key, group, requestName);
    const target = (tables[key] ??= createTable());
    return answers.flatMap((answer) => {
      const row = parse(key, rowClass, answer);
      if (!row?.obj) return [];
      const id = row.obj[0] as RowId;
      return [held(id) ?? ((target[id] = row) as Row)];
    });
  };
}

function store<Row extends RowObject>(
  rows: DataTable,
  key: string,
  id: RowId,
  rowClass: RowClass<Row>,
  source: RowSource,
): Row | null {
  const row = parse(key, rowClass, source);
  // A damaged text goes, so that it is reported once and a served table asks again.
  rows[id] = row ?? '';
  return row;
}

function parse<Row extends RowObject>(key: string, rowClass: RowClass<Row>, source: RowSource): Row | null {
  try {
    return new rowClass(source);
  } catch (error) {
    reportError(new Error(`Damaged row in ${key}: ${source}`, { cause: error }));
    return null;
  }
}
