import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Data, gameConf, msgCodeKey } from '#data';
import { reportError, setErrorReporter } from '#engine';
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
      requests.push(requestName ? [key, ids, requestName] : [key, ids]);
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
    expect([Data.getItem(9), Data.getItem(10), Data.getItem('constructor')]).toEqual([null, null, null]);
  });

  it('wrap sub-records once and read as empty where a column is missing', () => {
    loadTables({ activeConditions: { 1: '[1,1,"环",2,[[272,0,{"3":5}]],"技"]', 2: '[]' } });
    const ring = Data.getActiveCondition(1)!;
    expect(ring.condition[0]).toMatchObject({ key: 272, value: 0, subs: { 3: 5 } });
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
    expect([Data.getItem(1), Data.getItem(1)]).toEqual([null, null]);
    expect(errors).toHaveBeenCalledOnce();
  });
});
