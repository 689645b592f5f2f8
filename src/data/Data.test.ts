/*
 * Checks the table store: rows from the loaded file, rows fetched from the server, values derived
 * from rows, and settings. Tests load small tables through loadTables, whose getter logs each
 * request in `requests` and takes its rows from `answer`. A test replaces `answer` to play a
 * server that fails, leaves rows out or sends them in another order. Reported errors go to the
 * `errors` mock.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Data, gameConf, openTypeKey } from '#data';
import { setErrorReporter } from '#engine';
import type { RowSource } from './RowObject';

/** Rows by table and id, as the server has them. */
const served: Record<string, Record<number, string>> = {
  monsters: { 5: '[5,"狼"]', 7: '[7,"虎"]', 9: '' },
  goals: { 1: '[1]', 2: '[2]' },
};
const requests: unknown[][] = [];
let answer: (key: string, ids: number[]) => RowSource[];

function loadTables(tables: Record<string, unknown>): void {
  Data.buildData(tables, {
    asyncDataGetter: async (key, ids, requestName) => {
      // The name is logged only when there is one, since toEqual tells a two-item array from one
      // with a third, undefined item.
      requests.push(requestName ? [key, ids, requestName] : [key, ids]);
      // If `answer` throws, this async function turns it into a rejected promise, like a failed
      // request.
      return answer(key, ids as number[]);
    },
  });
}

const errors = vi.fn();
beforeEach(() => {
  requests.length = 0;
  answer = (key, ids) => ids.map((id) => served[key]![id] ?? '');
  errors.mockClear();
  setErrorReporter(errors);
  // Vitest runs a function returned from beforeEach as cleanup after the test.
  return () => setErrorReporter(console.error);
});

describe('rows of the file', () => {
  it('are made once, from texts or arrays, and found by number and by text', () => {
    loadTables({ items: { 7: '[7,"剑","",0,1,3,2]', 8: [8, '盾'], 9: '' }, gameTexts: {} });
    const sword = Data.getItem(7)!;
    expect(sword).toMatchObject({ name: '剑', color: 3 });
    expect(Data.getItem('7')).toBe(sword);
    expect(Data.items[7]).toBe(sword);
    expect(Data.getItem(8)!.name).toBe('盾');
    // An empty row, an unknown id and a name that every object inherits all read as null.
    expect([Data.getItem(9), Data.getItem(10), Data.getItem('constructor')]).toEqual([null, null, null]);
  });

  it('wrap sub-records once and read as empty where a column is missing', () => {
    loadTables({ activeConditions: { 1: '[1,1,"环",2,[[272,0,{"3":5}]],"技"]', 2: '[]' } });
    const ring = Data.getActiveCondition(1)!;
    expect(ring.condition[0]).toMatchObject({ key: 272, value: 0, subs: { 3: 5 } });
    // The same array comes back each time, so callers may compare or keep it.
    expect(ring.condition).toBe(ring.condition);
    expect(Data.getActiveCondition(2)).toMatchObject({ name: undefined, condition: [] });
    expect(new Data.ItemInfo('[22,100]')).toMatchObject({ key: 22, value: 100 });
  });

  it('may reuse one object as a cursor over plain columns', () => {
    const cursor = new Data.MonsterRefresh('[1,2]');
    cursor.obj = '[3,4]';
    expect(cursor.obj).toEqual([3, 4]);
  });

  it('that are damaged count as missing and are reported once', () => {
    loadTables({ items: { 1: '[1,' } });
    // The second read must not parse and report again; the failure is remembered.
    expect([Data.getItem(1), Data.getItem(1)]).toEqual([null, null]);
    expect(errors).toHaveBeenCalledOnce();
  });
});

describe('rows of the server', () => {
  beforeEach(() => loadTables({ monsters: {}, goals: {}, tasks: {} }));

  it('are asked for once, all missing ones together and in order', async () => {
    await Data.getMonsterAsync(7);
    requests.length = 0;
    const rows = await Data.getMonsterAsync([5, 7, 9]);
    expect(rows.map((row) => row?.name)).toEqual(['狼', '虎', undefined]);
    // 7 is already held, so only 5 and 9 are requested, yet the rows come back in the order asked
    // for.
    expect(requests).toEqual([['monsters', [5, 9]]]);
    expect(Data.getMonster(5)).toBe(rows[0]);

    await Data.getMonsterAsync([5, 7]);
    expect(requests).toHaveLength(1);
    // The empty answer for 9 was not kept, so asking again sends a second request.
    await Data.getMonsterAsync(9);
    expect(requests).toHaveLength(2);
  });

  it('are never kept under the id of another row when the server leaves some out', async () => {
    // One row for two ids cannot be matched by position. Even row 9, which did arrive, is dropped,
    // and the mismatch is reported once.
    answer = () => ['[9,"熊"]'];
    expect(await Data.getMonsterAsync([5, 9])).toEqual([null, null]);
    expect(Object.keys(Data.monsters)).toEqual([]);
    expect(errors).toHaveBeenCalledOnce();
  });

  it('reject with the reason of the request and are asked for again', async () => {
    answer = () => {
      throw 'GetGameDbReq,timeout';
    };
    await expect(Data.getMonsterAsync(5)).rejects.toBe('GetGameDbReq,timeout');
    answer = (key, ids) => ids.map((id) => served[key]![id]!);
    // A rejected request leaves nothing behind that would block the next try.
    expect((await Data.getMonsterAsync(5))?.name).toBe('狼');
  });

  it('come in groups under their first column', async () => {
    answer = () => ['[2]', '[1]'];
    const goals = await Data.getGoalGroup(3);
    expect(requests).toEqual([['goals', 3, 'common']]);
    // The group keeps the server's order, 2 before 1. Its rows are also stored under their own
    // ids, so fetching them singly adds no request.
    expect(goals).toEqual([await Data.getGoalAsync(2), await Data.getGoalAsync(1)]);
    expect(requests).toHaveLength(1);
  });

  it('can be registered by the task feature', () => {
    Data.setTask('[120,"下山",121]');
    // A later row for the same id replaces the earlier one; the empty text after it changes
    // nothing.
    Data.setTask([120, '上山', 122]);
    Data.setTask('');
    expect(Data.getTask(120)?.name).toBe('上山');
  });
});

describe('what is worked out from rows', () => {
  it('colours equipment by its grade and resolves texts', () => {
    loadTables({
      items: { 1: [1, '剑', '900', '', 1, 2, 1], 2: [2, '药', '好药', '', 1, 2, 3] },
      equipments: { 1: [1, '剑', 1, 1, 0, 0, 1, 6] },
      gameTexts: { 900: ['利剑'] },
    });
    // Item 1 has colour 2 in its own row, but the 6 of its equipment row wins; its note "900" is
    // the id of a game text. Item 2 has neither an equipment row nor a matching text, so its own
    // values stand.
    expect([1, 2].map((id) => [Data.getItem(id)!.color, Data.getItem(id)!.note])).toEqual([
      [6, '利剑'],
      [2, '好药'],
    ]);
  });

  it('turns lists of functions and target types into sets', () => {
    const scene = (functions: number[]) => new Data.Scene([1, ...Array(10).fill(0), functions]);
    const fair = scene([1, 7]);
    // Function n sets bit n - 1, so 1 and 7 give 1 + 64 = 65. The list reads as null afterwards,
    // so the second read has to come from the kept result.
    expect([fair.offFunction, fair.offFunction, fair.offFunctions]).toEqual([65, 65, null]);
    expect([2, 7].map((each) => fair.hasOffFunction(each))).toEqual([false, true]);
    expect(scene([]).offFunction).toBe(0);

    const skill = (types: number[]) => new Data.Skill([...Array(61).fill(0), types]);
    // Target types are not shifted by one as functions are: type n sets bit n, so 1 and 3 give 2 +
    // 8 = 10.
    expect(skill([1, 3]).skillTargetType).toBe(10);
    expect([2, 3].map((type) => skill([1, 3]).hasSkillTargetType(type))).toEqual([false, true]);
    // An empty list puts no limit on the target, so any type fits.
    expect(skill([]).hasSkillTargetType(2)).toBe(true);
  });

  it('lists the NPCs of a scene', () => {
    loadTables({
      scenes: { 4: '[4]', 5: '[5]' },
      npcs: { 20: '[20,"",0,"",0,0,4]', 3: '[3,"",0,"",0,0,4]' },
    });
    // A scene without NPCs has undefined here, not an empty list.
    expect([Data.getScene(4)!.npcs, Data.getScene(5)!.npcs]).toEqual([[3, 20], undefined]);
  });

  it('joins the parts of ids', () => {
    // Parts are joined as text: 1, then 3 as "03", then 15 as "0015" give 1030015. A level longer
    // than four digits is kept whole, so 12345 gives 10312345, where adding numbers would run into
    // the ring's digits. Stage ids begin with 2.
    expect([
      Data.getRingLevelId(3, 15),
      Data.getRingLevelId(3, 12_345),
      Data.getRingStageId(3, 15),
      Data.getGrowEquipId(12, 7),
    ]).toEqual([1030015, 10312345, 2030015, 120007]);
  });
});

describe('settings', () => {
  it('are there under their import and read as their kind', () => {
    loadTables({
      gameConf: { pkgMax: '200', Pkvalue: '100,150,300' },
      openTypeKey: { vip: 12 },
      maxVips: 15,
    });
    expect([gameConf.pkgMax, openTypeKey.vip, Data.maxVips]).toEqual([200, 12, 15]);
    expect(Data.gameConf).toBe(gameConf);
    // Yellow is the first number of Pkvalue and red the third.
    expect([Data.pk_yellow, Data.pk_red]).toEqual([100, 300]);
  });

  it('cannot replace a class or an operation', () => {
    const { getItem, Item } = Data;
    // JSON.parse makes "__proto__" an ordinary own key, while an object literal would set the
    // prototype. Copied by plain assignment, it would change the prototype of Data, which the `in`
    // check below would notice.
    loadTables(JSON.parse('{"getItem":1,"Item":{},"__proto__":{"polluted":true}}'));
    expect([Data.getItem, Data.Item]).toEqual([getItem, Item]);
    expect('polluted' in Data).toBe(false);
  });
});
