import type { RowClass, RowObject } from './RowObject';

declare const valueType: unique symbol;

/** A column of a table: what its readers get, and the class that wraps its elements, if any. */
export interface Column<Value> {
  readonly wrap?: RowClass<RowObject>;
  readonly isList?: boolean;
  /** What a row that says nothing here holds; the builder of the file fills it in. */
  readonly empty?: Value;
  readonly [valueType]?: Value;
}
export type Columns = Record<string, Column<unknown>>;
export type ValueOf<C> = C extends Column<infer Value> ? Value : never;

/** Amounts by id, for example of properties; the ids are decimal texts. */
export type Amounts = Record<string, number>;

export const number: Column<number> = { empty: 0 };
export const text: Column<string> = { empty: '' };
/** Also links: the id of a target and its arguments. */
export const numbers: Column<number[]> = { empty: [] };
export const numberLists: Column<number[][]> = { empty: [] };
export const texts: Column<string[]> = { empty: [] };
export const amounts: Column<Amounts> = { empty: {} };
/** Read by no feature, or handed on as it is. */
export const unread: Column<unknown> = { empty: 0 };

export const one = <Row extends RowObject>(wrap: RowClass<Row>): Column<Row> => ({ wrap });
export const list = <Row extends RowObject>(wrap: RowClass<Row>): Column<Row[]> => ({ wrap, isList: true });

export interface Table<Key extends string, C extends Columns, Served extends boolean> {
  readonly key: Key;
  readonly columns: C;
  readonly served: Served;
}

/** For tables whose rows nobody reads by column. */
type NoColumns = {};

/** A table whose rows come with the file. */
export const table = <const Key extends string, C extends Columns = NoColumns>(
  key: Key,
  columns = {} as C,
): Table<Key, C, false> => ({ key, columns, served: false });

/** A table whose rows the game server sends on demand. */
export const served = <const Key extends string, C extends Columns = NoColumns>(
  key: Key,
  columns = {} as C,
): Table<Key, C, true> => ({ key, columns, served: true });
