import type { Columns, ValueOf } from './columns';

export type RowArray = unknown[];
/** The JSON text of a row, its array, or nothing for a stand-by row whose columns all read as absent. */
export type RowSource = string | RowArray | null;

/** A row of a configuration table: its array behind named columns. */
export class RowObject {
  private row: RowArray | null = null;
  /** Sub-records of wrapped columns, made at their first reading and kept. */
  private wrapped: unknown[] | undefined;

  constructor(source: RowSource = null) {
    this.obj = source;
  }

  get obj(): RowArray | null {
    return this.row;
  }

  /** Plain columns follow a new array; wrapped ones that were read stay as they are. */
  set obj(source: RowSource) {
    this.row = typeof source === 'string' ? (JSON.parse(source) as RowArray) : source;
  }

  wrapOnce(index: number, wrap: RowClass<RowObject>, isList: boolean): unknown {
    this.wrapped ??= [];
    return (this.wrapped[index] ??= isList
      ? asList(this.row?.[index]).map((element) => new wrap(element as RowSource))
      : new wrap((this.row?.[index] ?? null) as RowSource));
  }
}

export interface RowClass<Row extends RowObject> {
  new (source?: RowSource): Row;
  readonly prototype: Row;
}

export type RowOf<C extends Columns> = RowObject & { readonly [Name in keyof C]: ValueOf<C[Name]> };

/** `additions` are members that are worked out from the columns; they may take a column's place. */
export function createRowClass<C extends Columns>(
  name: string,
  columns: C,
  additions: PropertyDescriptorMap = {},
): RowClass<RowOf<C>> {
  const rowClass = class extends RowObject {};
  const members: PropertyDescriptorMap = { ...additions };
  Object.keys(columns).forEach((column, index) => {
    const { wrap, isList = false } = columns[column]!;
    members[column] ??= wrap
      ? {
          get(this: RowObject) {
            return this.wrapOnce(index, wrap, isList);
          },
        }
      : {
          get(this: RowObject) {
            return this.obj?.[index];
          },
        };
  });
  Object.defineProperties(rowClass.prototype, members);
  Object.defineProperty(rowClass, 'name', { value: name });
  return rowClass as unknown as RowClass<RowOf<C>>;
}

function asList(value: unknown): unknown[] {
  return Array.isArray(value) ? value : [];
}
