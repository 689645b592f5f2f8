import { columns } from './columns';

export type TableKey = keyof typeof columns;

/** Sub-records travel as arrays of their fields. */
interface SubRecords {
  ItemInfo: [itemId: number, count: number];
  Condition: [conditionId: number, value: number, subs: Record<number, number>];
  PropInfo: [key: number, value: number];
  PropTypeInfo: [propertyId: number, value: number, type: number];
  ProbItem: [id: number, count: number, chance: number];
  ProbValue: [value: number, chance: number];
  WaveItem: [periodSeconds: number, itemId: number, count: number];
  HmsTime: [hour: number, minute: number, second: number];
  BuffEffectInfo: [buffId: number, rate: number, effectType: number, passiveSkillId: number];
}
type SubRecord<Name> = Name extends keyof SubRecords ? SubRecords[Name] : never;

// biome-ignore lint/suspicious/noExplicitAny: unmarked columns hold whatever their one reader expects
type Plain = any;
type Words<Text extends string, Found = never> = Text extends `${infer First} ${infer Rest}`
  ? Words<Rest, Found | First>
  : Found | Text;
type NameOf<Column extends string> =
  Column extends `${infer Name}${'$' | '[]' | '{}' | `:${string}` | `>${string}`}` ? Name : Column;
type ValueOf<Column extends string> = Column extends `${string}:${infer Sub}[]`
  ? SubRecord<Sub>[]
  : Column extends `${string}:${infer Sub}`
    ? SubRecord<Sub>
    : Column extends `${string}[]`
      ? Plain[]
      : Column extends `${string}{}`
        ? Record<number, number>
        : Column extends `${string}$`
          ? string
          : Plain;

/** A row as content files write it: only the columns that say something. */
export type Row<Key extends TableKey> = {
  [Column in Words<(typeof columns)[Key]> as NameOf<Column>]?: ValueOf<Column>;
};
/** Rows by id; tables without columns hold plain arrays. */
export type Rows<Key extends TableKey> = (typeof columns)[Key] extends ''
  ? Record<number, Plain[]>
  : Record<number, Row<Key>>;
export type Tables = { [Key in TableKey]?: Rows<Key> };

export interface Column {
  name: string;
  kind: 'plain' | 'text' | 'list' | 'map' | 'record' | 'records';
  /** Sub-record class of `record` and `records`. */
  sub?: string;
  /** Table in which the ids of this column must exist. */
  refersTo?: TableKey;
}

export function columnsOf(key: TableKey): Column[] {
  return columns[key].split(' ').filter(Boolean).map(parseColumn);
}

function parseColumn(text: string): Column {
  const [, name, mark, target, list] = /^(\w+)(?:([$>:]|\{\}|\[\])(\w+)?(\[\])?)?$/.exec(text)!;
  if (mark === '$') return { name: name!, kind: 'text' };
  if (mark === '{}') return { name: name!, kind: 'map' };
  if (mark === '[]') return { name: name!, kind: 'list' };
  if (mark === ':') return { name: name!, kind: list ? 'records' : 'record', sub: target };
  if (mark === '>') return { name: name!, kind: list ? 'list' : 'plain', refersTo: target as TableKey };
  return { name: name!, kind: 'plain' };
}

const emptyValues = { plain: 0, text: '', list: [], map: {}, record: null, records: [] } as const;

/** The row as the client reads it: its values in column order. */
export function toArray(key: TableKey, row: Record<string, unknown> | unknown[]): unknown[] {
  if (Array.isArray(row)) return row;
  return columnsOf(key).map(({ name, kind }) => row[name] ?? emptyValues[kind]);
}
