import { propDefs } from './constants/propDefs';

// Messages carry lists of small records; the game reads them under other names or by key.

/** Counts come as 64-bit integers. */
export interface IndexCount {
  index: number;
  count: bigint | number;
}

export interface IndexValue<Value = number> {
  index: number;
  value: Value;
}

export interface KeyValue<Value = number> {
  key: number;
  value: Value;
}

export interface OwnedItem {
  idx: number;
  count: number;
  group: number;
}

export function toItemList(
  list: readonly (IndexCount & { group: number })[] | null | undefined,
): OwnedItem[] {
  return (list ?? []).map(({ index, count, group }) => ({ idx: index, count: longToNumber(count), group }));
}

export function toKeyValueList(list: readonly IndexCount[]): KeyValue[] {
  return list.map(({ index, count }) => ({ key: index, value: longToNumber(count) }));
}

export function indexValueListToMap<Value>(list: readonly IndexValue<Value>[]): Record<number, Value> {
  return Object.fromEntries(list.map(({ index, value }) => [index, value]));
}

export function keyValueListToMap<Value>(list: readonly KeyValue<Value>[]): Record<number, Value> {
  return Object.fromEntries(list.map(({ key, value }) => [key, value]));
}

/** Each key once, with all that the list names of it. */
export function sumByKey(list: readonly KeyValue[]): KeyValue[] {
  const sums = new Map<number, number>();
  for (const { key, value } of list) sums.set(key, (sums.get(key) ?? 0) + value);
  return [...sums].map(([key, value]) => ({ key, value }));
}

export function arrayToIndexMap<Value>(list: readonly Value[]): Record<number, Value> {
  return { ...list };
}

/** The fighting properties among the fields, which have ids above 1000. */
export function propsToList(props: Readonly<Record<string, number>>): IndexValue[] {
  return Object.entries(props)
    .map(([key, value]) => ({ index: Number.parseInt(key, 10), value }))
    .filter(({ index }) => index > 1000)
    .sort((one, other) => one.index - other.index);
}

export function sumProps(sets: readonly Readonly<Record<number, number>>[]): IndexValue[] {
  return Object.keys(propDefs)
    .map(Number)
    .map((index) => ({ index, value: sets.reduce((sum, set) => sum + (set[index] ?? 0), 0) }))
    .filter(({ value }) => value !== 0);
}

/** Combat is the server's to work out: on its own a set of properties counts nothing. */
export function calcPropsCombat(_props: Readonly<Record<number, number>>): number {
  return 0;
}

/** 64-bit fields of messages; beyond 2^53 the last digits are lost. */
export function longToNumber(value: bigint | number): number {
  return Number(value);
}

/** A map of a message as a record by id; nothing for no map. */
export function mapToRecord(map: ReadonlyMap<number, bigint | number> | undefined): Record<number, number> {
  const record: Record<number, number> = {};
  for (const [key, value] of map ?? []) record[key] = longToNumber(value);
  return record;
}
