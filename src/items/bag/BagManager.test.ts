/*
 * Checks how the bag manager counts cells, announces changes, limits the opening of gifts and
 * takes in item rows. The manager is real and reads real collections through `gameGlobal`; the
 * toast and the smelting are stubs. Each case fills the collections, sets a capacity where it
 * needs one, and compares the free cells or what was announced.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { setErrorReporter } from '#engine';
import { pb } from '#pb';
import { pass } from '../../base/testing';
import { EquipmentCollection } from '../../core/player/collections/EquipmentCollection';
import { InheritCollection } from '../../core/player/collections/InheritCollection';
import { ItemCollection } from '../../core/player/collections/ItemCollection';
import { ZodiacCollection } from '../../core/player/collections/ZodiacCollection';
import { installManagers } from '../../core/testing';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi } from '../../shell/ui';
import { BagManager } from './BagManager';

/**
 * Fields go by position, as in the item table. The last one differs where stacking matters: 99 for
 * `stone`, 0 for `single`.
 */
const row = (idx: number, bagTag: number, count: number, type = 3) =>
  [idx, `物${idx}`, '', '', 1, 1, type, bagTag, count] as unknown[];
const [sword, stone, gold, single, rune, otherRune] = [1, 2, 16, 3, 121, 122];

/** The first holds two single pieces each. */
const [chest, purse] = [401, 402];
const gifts: Record<number, unknown[]> = {
  [chest]: [
    chest,
    [],
    [],
    [],
    0,
    [
      [single, 2],
      [stone, 5],
    ],
  ],
  [purse]: [
    purse,
    [],
    [],
    [],
    0,
    [
      [gold, 100],
      [stone, 5],
    ],
  ],
};

let bag: BagManager;
let me: {
  items: ItemCollection;
  equips: EquipmentCollection;
  zodiacs: ZodiacCollection;
  inherit: InheritCollection;
};
const autoEquipSmelt = vi.fn();

// Tables, manager and collections are new for each case, so no count carries over. The capacity
// limits are strings here, as the configuration gives them.
beforeEach(() => {
  Data.buildData(
    {
      gameConf: { pkgMin: '20', pkgMax: '60' },
      items: {
        [sword]: row(sword, 1, 0, 1),
        [stone]: row(stone, 2, 99),
        [gold]: row(gold, 0, 1, 2),
        [single]: row(single, 2, 0),
        [rune]: row(rune, 9, 1, 121),
        [otherRune]: row(otherRune, 9, 1, 121),
      },
    },
    { asyncDataGetter: async (_table, ids) => (ids as number[]).map((id) => gifts[id] ?? '') },
  );
  // Made after the tables are built, so that whatever it reads from them is there.
  bag = new BagManager();
  me = {
    items: new ItemCollection(),
    equips: new EquipmentCollection(),
    zodiacs: new ZodiacCollection(),
    inherit: new InheritCollection(),
  };
  Object.assign(gameGlobal, { me });
  installUi({ toast() {} } as never);
  installManagers({ bag, player: { me }, growEquip: { maxLvlDict: {} }, smelt: { autoEquipSmelt } });
  autoEquipSmelt.mockClear();
});

// Of 20 cells, the 500 stones take one, the unworn sword one and the two kinds of rune two, which
// leaves 16. Gold and the worn sword take none, and two equal runes share a cell.
it('counts what takes a cell', () => {
  me.items.updateData([
    { index: stone, count: 500 },
    { index: gold, count: 9 },
  ]);
  me.equips.updateData([1, 2].map((id) => new pb.Equip({ id, index: sword, owner: id - 1 })));
  const runes = [rune, rune, otherRune].map((index, id) => new pb.ZodiacRune({ id: id + 1, index }));
  me.zodiacs.updateData(runes);
  // Before any capacity has been set, the bag counts as full.
  expect([bag.getLeftCount(), bag.isFull()]).toEqual([-1, true]);
  // 10 lies below `pkgMin`, so the capacity reads 20.
  bag.bagCapacity = 10;
  expect([bag.bagCapacity, bag.getLeftCount()]).toEqual([20, 20 - 1 - 1 - 2]);
  // The last piece is worn, too.
  me.equips.updateData(new pb.Equip({ id: 1, index: sword, owner: 1 }));
  // The event makes the manager count again: with both swords worn, 17 cells are free.
  eventBus.event(GameEvent.EQUIP_CHANGED);
  expect(bag.getLeftCount()).toBe(20 - 1 - 2);
});

it.each([
  { rule: 'a stack that is there takes no more', item: stone, count: 100, held: true, cells: 0 },
  { rule: 'a new stack takes one', item: stone, count: 100, held: false, cells: 1 },
  { rule: 'single pieces take one each', item: single, count: 100, held: true, cells: 100 },
  { rule: 'money takes none', item: gold, count: 100, held: false, cells: 0 },
])('$rule', ({ item, count, held, cells }) => {
  // A single stone is enough for a stack; the 100 more then need no new cell.
  if (held) me.items.updateData({ index: item, count: 1 });
  expect(bag.getNeedBagGrid(item, count)).toBe(cells);
});

it('tells once a frame when it becomes full, with the number that others then read', async () => {
  const heard: number[][] = [];
  // The array also serves as owner of the listener, so that `offOwner` can remove it by the same
  // reference.
  eventBus.on(GameEvent.BAG_ITEMCOUNT_CHANGE, heard, (free: number) =>
    heard.push([free, bag.getLeftCount()]),
  );
  bag.bagCapacity = 20;
  const fill = (count: number) => {
    const pieces = Array.from({ length: count }, (_, id) => new pb.Equip({ id: id + 1, index: sword }));
    me.equips.updateData(pieces);
    bag.isChanged = true;
  };
  // Three changes within one frame: only the last state, 20 pieces in 20 cells, may be told.
  for (const count of [5, 9, 20]) fill(count);
  await pass();
  me.equips.remove(1);
  bag.isChanged = true;
  await pass();
  eventBus.offOwner(heard);
  expect(heard).toEqual([
    [0, 0],
    [1, 1],
  ]);
  // Smelting is started once for each of the two frames, not for each of the four changes. One
  // cell is free now: stones listed twice share it, whereas two single pieces would need two.
  expect(autoEquipSmelt).toHaveBeenCalledTimes(2);
  expect([
    bag.isCanPutToBag([
      { key: stone, value: 1 },
      { key: stone, value: 4 },
    ]),
    bag.isCanPutToBag([]),
  ]).toEqual([true, true]);
  expect(bag.isCanPutToBag([{ key: single, value: 2 }])).toBe(false);
});

it.each([
  { rule: 'as many gifts as their pieces find room', gift: chest, taken: 11, count: 4 },
  { rule: 'no gift without room for its pieces', gift: chest, taken: 19, count: 0 },
  { rule: 'all gifts without pieces', gift: purse, taken: 19, count: 500 },
])('opens $rule', async ({ gift, taken, count }) => {
  // 11 pieces leave 9 of 20 cells. At two cells a chest, 4 fit and a fifth would need 10; with 19
  // taken, the one free cell isn't enough for any. The purse holds no single pieces, so all 500
  // may be opened.
  me.equips.updateData(Array.from({ length: taken }, (_, id) => new pb.Equip({ id: id + 1, index: sword })));
  bag.bagCapacity = 20;
  expect(await bag.getOpenableCount(gift, 500)).toBe(count);
});

// One good row and three bad ones: text that isn't JSON, a list without a usable row, and a row
// that parses but is refused all the same. Each bad one is reported and none is thrown, so the
// loop runs through.
it('takes rows of new items from the server, but no damaged ones', () => {
  const texts = [JSON.stringify(row(900, 2, 1)), '{"broken', '["a"]', JSON.stringify([901, '', '', '../x'])];
  let reports = 0;
  setErrorReporter(() => reports++);
  for (const text of texts) bag.setItemTableByItemGift(text);
  // The reporter is shared, so it is put back before the checks can fail and leave the counter in
  // place.
  setErrorReporter(console.error);
  expect(reports).toBe(3);
  expect([Data.getItem(900)?.name, Data.getItem(901)]).toEqual(['物900', null]);
});
