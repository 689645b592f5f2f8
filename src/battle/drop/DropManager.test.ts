/*
 * Checks which drops are offered, in which order, and what a pick-up asks of the server. A fake
 * bag, a fake player and three item rows stand behind a fresh `DropManager` for each test. The
 * network is replaced by a spy that notes the object ids of each request, so a test drops items,
 * picks by cell and compares `requests` with what `firstPick` still offers.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { tables } from '../../data/tables';
import { netService } from '../../net/netService';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { DropManager } from './DropManager';

const me = 1;
const other = 2;
const sword = 10;
const rareSword = 11;
const gold = 16;

/**
 * Tests set `free` alone; `isFull` and `getLeftCount` both follow from it.
 */
const bag = { free: 9, getLeftCount: () => bag.free, isFull: () => bag.free === 0 };
let drops: DropManager;
let requests: number[][];

/**
 * Rows are JSON arrays in the order of the table's columns; a column without a value here becomes
 * null. A `count` of 0 keeps an item from passing `canAddatFullBag` by lying with its like.
 */
function itemRow(idx: number, color: number, type: number, bagTag: number): string {
  const values: Record<string, unknown> = { idx, color, type, bagTag, count: 0 };
  return JSON.stringify(Object.keys(tables.Item.columns).map((key) => values[key] ?? null));
}

beforeEach(() => {
  Object.assign(bag, { free: 9 });
  const items = {
    10: itemRow(sword, 1, 1, 1),
    11: itemRow(rareSword, 5, 1, 1),
    16: itemRow(gold, 0, 2, 0),
  };
  Data.buildData({ items }, { asyncDataGetter: () => Promise.resolve([]) });
  installManagers({ bag, player: { me: { userId: me } } });
  requests = [];
  // Answers at once, so awaiting `reqPickItem` is enough to see its request noted.
  vi.spyOn(netService, 'sendAndWait').mockImplementation(async (request) => {
    requests.push((request as unknown as pb.PickupDropItemReq).objIds);
    return {} as never;
  });
  drops = new DropManager();
});
afterEach(() => {
  drops.reset();
  gameGlobal.curBattle = null;
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * Places a drop by cell: [3, 3] becomes the pixels 216 and 144, which the manager turns back into
 * cell 3, 3. `more` overrides the defaults, under which the drop belongs to the player.
 */
function drop(objId: number, index: number, cell: [x: number, y: number], more = {}): void {
  const item = { item: { index, count: 1 }, attackerId: me, controlExpireAt: 0, targetId: 99, ...more };
  drops.addDropItem(new pb.SceneObjInfo({ objId, objType: 8, x: cell[0] * 72, y: cell[1] * 48, item }));
}
const inSeconds = (seconds: number): number => Math.floor(serverTime() / 1000) + seconds;
const firstPick = (): number[] | undefined => drops.getFirstPick()?.objs.map(({ id }) => id);

describe('Drops', () => {
  it('are taken cell by cell, the least worthy cell first and its best item first', async () => {
    drop(1, rareSword, [3, 3]);
    drop(2, sword, [5, 5]);
    drop(3, gold, [3, 3]);
    // Weights are colour shifted by 16 bits, plus 1 for equipment or 2 for the rest: rare sword
    // 327681, sword 65537, gold 2. Cell 3, 3 counts by its rare sword, so cell 5, 5 comes first.
    expect(firstPick()).toEqual([2]);
    await drops.reqPickItem(5, 5);
    expect(firstPick()).toEqual([1, 3]);
    await drops.reqPickItem(3, 3);
    expect(requests).toEqual([[2], [1, 3]]);
    expect(firstPick()).toBeUndefined();
  });

  it('of others wait until their time is up', () => {
    // Only the date is faked; promises and timers run as usual.
    vi.useFakeTimers({ now: Date.now(), toFake: ['Date'] });
    drop(1, sword, [3, 3], { attackerId: other, controlExpireAt: inSeconds(30) });
    expect(firstPick()).toBeUndefined();
    // One second past the 30 makes the drop due, and the next look sorts again without a call of
    // `refresh`.
    vi.setSystemTime(Date.now() + 31_000);
    expect(firstPick()).toEqual([1]);
  });

  it('take no more room than the bag has', async () => {
    bag.free = 1;
    for (const id of [1, 2]) drop(id, sword, [3, 3]);
    drop(3, gold, [3, 3]);
    await drops.reqPickItem(3, 3);
    // The first sword uses up the single free cell, the second finds none, and gold needs none
    // because its `bagTag` is 0.
    expect(requests).toEqual([[1, 3]]);
    bag.free = 0;
    // Nothing dropped and no waiting time ran out, so only this call makes the manager notice the
    // full bag.
    drops.refresh();
    expect(firstPick()).toBeUndefined();
  });

  it('fall when their owner dies', () => {
    const item = { item: { index: gold, count: 5 }, attackerId: me, targetId: 7 };
    drops.addWaitDropList(new pb.SceneObjInfo({ objId: 1, item }));
    drops.doDropActorItems(8);
    expect(drops.getDropItemByID(1)).toBeUndefined();
    drops.doDropActorItems(7);
    expect(drops.getDropItemByID(1)).toBeDefined();
  });
});
