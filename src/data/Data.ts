/*
 * Assembles the one Data object through which configuration tables are read. At import,
 * installMembers puts row classes, getters, sub-records and settings on it; buildData later adds
 * the parsed tables under their keys and supplies the function that fetches missing rows. Getters
 * look their table up on Data at each call, so they can exist before the tables do. A row's text
 * becomes a row object at its first reading and is replaced by it, so later readers share that
 * object.
 */
import { createTable, type DataTable, type RowId } from './DataTable';
import { type DerivedMembers, derivedMembers } from './derivedMembers';
import {
  type AsyncDataGetter,
  type AsyncGetter,
  makeAsyncRowGetter,
  makeLazyRowGetter,
  makeTableGetter,
  type Tables,
} from './getters';
import { createRowClass, type RowClass, type RowObject, type RowOf, type RowSource } from './RowObject';
import { fillSettings, gameConf, type RowCounts, settingsObjects } from './settings';
import * as subRecords from './subRecords';
import { tables } from './tables';

export type { subRecords };

type TableInfos = typeof tables;
export type RowName = keyof TableInfos;
type IsServed<Name extends RowName> = TableInfos[Name]['served'];

/** A row with its columns, and what is worked out from them. */
export type Row<Name extends RowName> = RowOf<TableInfos[Name]['columns']> &
  (Name extends keyof DerivedMembers ? DerivedMembers[Name] : unknown);

type RowClasses = { readonly [Name in RowName]: RowClass<Row<Name>> };
type Getter<Found> = (id: RowId) => Found | null;
type Getters = {
  /**
   * Mapping a name to `never` drops it, so a table gets either this plain getter or the Async one
   * below. A plain getter for a served table has to be declared in Additions.
   */
  readonly [Name in RowName as IsServed<Name> extends true ? never : `get${Name}`]: Getter<Row<Name>>;
} & {
  readonly [Name in RowName as IsServed<Name> extends true ? `get${Name}Async` : never]: AsyncGetter<
    Row<Name>
  >;
};
type TableMembers = {
  /** One table is a list: its readers go through the texts of its rows by position. */
  readonly [Name in RowName as TableInfos[Name]['key']]: Name extends 'JjcReward'
    ? readonly string[]
    : DataTable<Row<Name>>;
};
type GroupGetter<Name extends RowName> = (group: unknown) => Promise<Row<Name>[]>;

interface Additions {
  /** Takes the parsed tables file; everything else answers nothing before. */
  buildData(document: Record<string, unknown>, options: { asyncDataGetter: AsyncDataGetter }): void;

  // Rows that the server sends, as far as they are here already.
  readonly getMonster: Getter<Row<'Monster'>>;
  readonly getLvl: Getter<Row<'Lvl'>>;
  readonly getTask: Getter<Row<'Task'>>;
  readonly getTreasureCopy: Getter<Row<'TreasureCopy'>>;
  setTask(row: RowSource): void;

  readonly getGoalGroup: GroupGetter<'Goal'>;
  readonly getGoalRankAwardGroup: GroupGetter<'GoalRankAward'>;
  readonly getGoalDailyAwardGroup: GroupGetter<'GoalDailyAward'>;

  /** From this PK value on a name is yellow, from `pk_red` on red. */
  pk_yellow: number;
  pk_red: number;

  getRingLevelId(ringType: number, level: number): number;
  getRingStageId(ringType: number, stage: number): number;
  getGrowEquipId(equipmentId: number, level: number): number;
}

type DataNamespace = RowClasses &
  typeof subRecords &
  Getters &
  TableMembers &
  typeof settingsObjects &
  RowCounts &
  Additions;

/** The types of rows, see `rowTypes.ts`. */
export declare namespace Data {}

/**
 * All configuration tables. Each stands under its key, its rows' class and its getter under theirs; classes
 * and getters are made when they are first asked for. Without prototype, as the names come from a file.
 */
export const Data: DataNamespace = Object.create(null);

let fetchRows: AsyncDataGetter = () => Promise.reject(new Error('The tables are not loaded yet'));
/**
 * Getters keep this wrapper, not `fetchRows` itself: some are made during installMembers, and they
 * must still reach the function that buildData assigns later.
 */
const fetchLater: AsyncDataGetter = (...request) => fetchRows(...request);

installMembers();
/**
 * Taken right after installMembers, before any table arrives. It must not be taken later, or table
 * keys would count as installed names and a second buildData would skip them.
 */
const ownNames = new Set(Object.getOwnPropertyNames(Data));

function installMembers(): void {
  const members = Data as unknown as Record<string, unknown>;
  const held = Data as unknown as Tables;
  const derived = derivedMembers(Data);
  for (const [name, { key, columns, served }] of Object.entries(tables)) {
    const rowClass = (): RowClass<RowObject> => members[name] as RowClass<RowObject>;
    defineLazily(name, () => createRowClass(name, columns, derived[name]));
    if (served) defineLazily(`get${name}Async`, () => makeTableGetter(held, key, rowClass(), fetchLater));
    else defineLazily(`get${name}`, () => makeLazyRowGetter(held, key, rowClass()));
  }
  // Reading `Data[name]` here creates the row class at once, so the loop above has to run first.
  // These getters never fetch; they answer null for a row that isn't held.
  const heldRows = <Name extends RowName>(name: Name) =>
    makeLazyRowGetter(held, tables[name].key, Data[name] as RowClass<Row<Name>>);
  const group = <Name extends RowName>(name: Name, requestName: string) =>
    makeAsyncRowGetter(held, fetchLater, tables[name].key, Data[name] as RowClass<Row<Name>>, requestName);

  // Object.assign throws on a name that the loop defined with a getter alone, so a plain `get…`
  // may be added here only for a served table.
  Object.assign(Data, subRecords, settingsObjects, {
    buildData,
    getMonster: heldRows('Monster'),
    getLvl: heldRows('Lvl'),
    getTask: heldRows('Task'),
    getTreasureCopy: heldRows('TreasureCopy'),
    setTask,
    getGoalGroup: group('Goal', 'common'),
    getGoalRankAwardGroup: group('GoalRankAward', 'goalRankAwards'),
    getGoalDailyAwardGroup: group('GoalDailyAward', 'goalDailyAwards'),
    // Ring type 3 at level 12 gives "1" + "03" + "0012", so 1030012. The leading 1 keeps level ids
    // apart from stage ids, which start with 2.
    getRingLevelId: (ringType, level) => Number(`1${digits(ringType, 2)}${digits(level, 4)}`),
    getRingStageId: (ringType, stage) => Number(`2${digits(ringType, 2)}${digits(stage, 4)}`),
    // The equipment id isn't padded: 1001 at level 7 gives 10010007.
    getGrowEquipId: (equipmentId, level) => Number(`${equipmentId}${digits(level, 4)}`),
  } satisfies Omit<Additions, 'pk_yellow' | 'pk_red'>);
}

function defineLazily(name: string, create: () => unknown): void {
  Object.defineProperty(Data, name, {
    configurable: true,
    get() {
      const value = create();
      // Replaces the accessor by its result, so `create` runs once and everyone gets the same
      // class or getter. The property is then read-only, and assigning to it throws.
      Object.defineProperty(Data, name, { value });
      return value;
    },
  });
}

function buildData(document: Record<string, unknown>, options: { asyncDataGetter: AsyncDataGetter }): void {
  delete document.__arrmap__;
  const members = Data as unknown as Record<string, unknown>;
  for (const [name, value] of Object.entries(document)) {
    // Settings are filled in place because other modules hold those objects. Other installed names
    // are skipped, and what remains becomes a member: objects as tables without prototype, arrays
    // and plain values unchanged.
    if (name in settingsObjects)
      fillSettings(name as keyof typeof settingsObjects, value as Record<string, unknown>);
    else if (!ownNames.has(name)) members[name] = isTable(value) ? createTable(value) : value;
  }
  fetchRows = options.asyncDataGetter;
  // Needs the tables from the loop above, as the thresholds on the next line need the filled
  // gameConf.
  listNpcsOfScenes();
  [Data.pk_yellow, , Data.pk_red] = parsePkThresholds(gameConf.Pkvalue);
}

function isTable(value: unknown): value is object {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/**
 * Reads every NPC, which parses all their rows at load time. The list is kept on the scene's row
 * object, which stays in its table, so later getScene calls see it. A second pass over the same
 * rows would add each idx again.
 */
function listNpcsOfScenes(): void {
  for (const id in Data.npcs) {
    const npc = Data.getNPC(id);
    const scene = npc?.sceneId ? Data.getScene(npc.sceneId) : null;
    if (scene) (scene.npcs ??= []).push(npc!.idx);
  }
}

/** Yellow, one that nobody reads, red. Without them every name keeps its colour. */
function parsePkThresholds(setting: string | undefined): [number, number, number] {
  // "10,20,30" gives yellow 10 and red 30; "10" alone leaves red at infinity, which no PK value
  // reaches. The defaults replace absent parts only: a part that isn't a number becomes NaN.
  const [yellow = Number.POSITIVE_INFINITY, unused = 0, red = Number.POSITIVE_INFINITY] =
    setting?.split(',').map(Number) ?? [];
  return [yellow, unused, red];
}

function setTask(row: RowSource): void {
  if (!row) return;
  // Parses at once, so a damaged text throws to the caller instead of being reported as in the
  // getters. The new row replaces one with the same id, and getTask then answers it. The tasks
  // table must be there already.
  const task = new Data.Task(row);
  Data.tasks[task.id] = task;
}

function digits(value: number, places: number): string {
  return String(value).padStart(places, '0');
}
