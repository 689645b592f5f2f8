/*
 * Runs SmeltManager on a small item table and a real equipment collection, with the network call
 * and the other managers replaced. Before each test the table, the manager and the replies are set
 * up anew and the collection is emptied. A test then adds pieces with find and steers the outcome
 * through privilege and refuses.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { pass } from '../../base/testing';
import { tableRows } from '../../battle/actor/testing';
import { EquipmentCollection } from '../../core/player/collections/EquipmentCollection';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { AccountStorage } from '../../shell/accountStorage';
import { SmeltManager } from './SmeltManager';

/**
 * Indexes into the tables below. Apart from plain, each one fails a different condition: grade 4
 * lies outside the usual filter, a special type marks growing equipment, and canSell 0 rules out
 * the last.
 */
const [plain, rare, growing, unsaleable] = [1, 2, 3, 4];
const row = (id: number, grade: number, specialType = 0) => ({
  id,
  type: 1,
  levelNeed: 1,
  grade,
  specialType,
});

let smelt: SmeltManager;
let privilege: number;
let refuses: boolean;
const equips = new EquipmentCollection();
const send = vi.spyOn(netService, 'sendAndWait');
const asked = () => send.mock.calls.map(([request]) => (request as pb.EquipSmeltReq).ids);
/**
 * Grade 5 is below the 10 that the stub reports as worn, so a piece found this way beats nothing
 * and counts as surplus.
 */
const find = (id: number, index: number, fields = {}) =>
  equips.updateData(new pb.Equip({ id, index, grade: 5, ...fields }));

beforeEach(() => {
  const items = { [plain]: 1, [rare]: 1, [growing]: 1, [unsaleable]: 0 };
  Data.buildData(
    {
      items: tableRows(
        'Item',
        Object.fromEntries(
          Object.entries(items).map(([idx, canSell]) => [idx, { idx: Number(idx), canSell }]),
        ),
      ),
      equipments: tableRows('Equipment', {
        [plain]: row(plain, 1),
        [rare]: row(rare, 4),
        [growing]: row(growing, 1, 1),
        [unsaleable]: row(unsaleable, 1),
      }),
    },
    { asyncDataGetter: async () => [] },
  );
  smelt = new SmeltManager();
  privilege = 1;
  refuses = false;
  // The reset also drops the implementation, so it has to come before the new one is set.
  send.mockReset();
  send.mockImplementation((async () => {
    if (refuses) throw new Error('refused');
    return new pb.EquipSmeltAck();
  }) as never);
  // Storage outlives the manager, so a filter saved by one test must not reach the next. The
  // manager made above reads it at first use, not on construction.
  AccountStorage.setItem('EQUIPSMELT', '');
  installManagers({
    player: { me: { level: 10, equips, updateData: () => {} } },
    equip: { getPosByEquipType: () => [1], getEquipByPos: () => ({ grade: 10 }) },
    vip: { getMyPrivilege: () => privilege },
    growEquip: { maxLvlDict: {} },
  });
  equips.clear();
});

it('takes what the filter names and the player has not locked', () => {
  find(1, plain);
  find(2, plain, { lock: 1 });
  find(3, rare);
  find(4, growing);
  find(5, unsaleable);
  const ids = () => smelt.getCanSmeltEquips().map(({ id }) => id);
  expect(ids()).toEqual([1]);
  smelt.smeltFilterMarker = 0;
  // A new manager has no filter in memory, so the 0 must come back from storage and not be taken
  // for a missing value.
  smelt = new SmeltManager();
  expect([smelt.smeltFilterMarker, ids()]).toEqual([0, []]);
});

it('tidies by itself, one request at a time, and does not repeat what was refused', async () => {
  find(1, plain);
  privilege = 0;
  expect(smelt.autoEquipSmelt()).toBe(false);
  privilege = 1;
  refuses = true;
  // The first call marks itself as busy before it waits for the answer, so the second, made in the
  // same turn, finds it busy.
  expect([smelt.autoEquipSmelt(), smelt.autoEquipSmelt()]).toEqual([true, false]);
  await pass();
  expect([smelt.autoEquipSmelt(), asked()]).toEqual([false, [[1]]]);
  // A second piece changes the joined ids from "1" to "1,2", which no longer equals the refused
  // list, so the manager asks again.
  find(2, plain);
  expect(smelt.autoEquipSmelt()).toBe(true);
  await pass();
  expect(asked()).toEqual([[1], [1, 2]]);
});
