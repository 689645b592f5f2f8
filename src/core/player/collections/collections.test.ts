/*
 * Checks the player's collections from outside, through the events they raise and the counts and
 * lists they answer. Small data tables are built anew before each test, and events named to `hear`
 * gather in `raised`. Items, equipment, gems and runes are fed as `pb` records, often in several
 * changes in a row, because what is held already decides what a change must announce or move.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { runCallLater } from '#engine';
import { pb } from '#pb';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import { installManagers } from '../../testing';
import { EquipmentCollection } from './EquipmentCollection';
import { GemCollection } from './GemCollection';
import { ItemCollection } from './ItemCollection';
import { ZodiacCollection } from './ZodiacCollection';

const healthMedicine = 4;
const usable = 2;
/**
 * Rows are positional: `level` is the fifth value, `type` the seventh and `usefor` the last, so a
 * value put in between shifts all that follow.
 */
const item = (idx: number, type: number, usefor: number[] = [], level = 1) =>
  [idx, `item${idx}`, '', '', level, 1, type, 2, 1, 0, [], usable, [], [], null, 0, usefor] as unknown[];

let raised: unknown[][];
/**
 * Each event is stored as its list of arguments. The array is also the listeners' owner, which
 * lets `afterEach` drop them all before `beforeEach` puts a new array in its place.
 */
function hear(...names: string[]): void {
  for (const name of names) eventBus.on(name, raised, (...args: unknown[]) => raised.push(args));
}

beforeEach(() => {
  Data.buildData(
    {
      items: {
        20: item(20, healthMedicine),
        30: item(30, healthMedicine),
        40: item(40, healthMedicine),
        60: item(60, healthMedicine, [], 41),
        50: item(50, 3, [6, 8]),
        51: item(51, 3, [8, 15]),
        700: item(700, 121),
      },
      ZodiacRunes: { 700: [700, '鼠', 1] },
      equipments: { 9: [9, '剑', 1, 1, 0, 0, 1, 3] },
    },
    { asyncDataGetter: async () => [] },
  );
  raised = [];
  installManagers({ growEquip: { maxLvlDict: {} } });
});
afterEach(() => eventBus.offOwner(raised));

describe('the goods of the bag', () => {
  const stack = (index: number, count = 1) => new pb.Item({ index, count });

  it('offer the best health medicine as a quick item, and its present count', () => {
    const items = new ItemCollection();
    hear(GameEvent.QUICK_ITEM_CHANGE);
    // Adding 20 after 30 raises nothing, as the better 30 is already on offer. Removing 40, 20 and
    // 30 raises 30 twice and then zeros, since no medicine is left.
    for (const id of [30, 20, 40]) items.updateData(stack(id, 5));
    items.updateData(stack(40, 4));
    items.removeItems([40, 20, 30]);
    expect(raised).toEqual([
      [0, 30, 5],
      [0, 40, 5],
      [0, 40, 4],
      [0, 30, 5],
      [0, 30, 5],
      [0, 0, 0],
    ]);
    expect([items.getHpMedicine(), items.bagCost, items.count]).toEqual([undefined, 0, 0]);
  });

  it('offer no medicine that the player may not take yet', () => {
    const items = new ItemCollection();
    const me = { level: 10, items };
    Object.assign(gameGlobal, { me });
    items.updateData([stack(20), stack(60)]);
    // Listening starts after the load, so that `raised` holds only what `offerMedicine` announces.
    hear(GameEvent.QUICK_ITEM_CHANGE);
    const early = items.getHpMedicine();
    // Item 60 needs level 41. At level 10 the choice is therefore 20, and a new level changes it
    // without any change in the bag.
    me.level = 41;
    items.offerMedicine();
    expect([early, items.getHpMedicine(), raised]).toEqual([20, 60, [[0, 60, 1]]]);
    Object.assign(gameGlobal, { me: null });
  });

  it('tell once for a whole change what the items are for', () => {
    const items = new ItemCollection();
    hear(GameEvent.BADGE_ITEM_CHANGE);
    items.updateData([stack(50), stack(51), stack(20)]);
    items.removeItems([51, 999]);
    // Uses are merged without repeats: 6, 8 from item 50 and 8, 15 from item 51 give 6, 8, 15,
    // while item 20 adds none. On removal the unknown 999 is passed over.
    expect(raised).toEqual([[[6, 8, 15]], [[8, 15]]]);
  });

  it('hold an item that the tables do not know, and report it once', () => {
    const alert = vi.spyOn(window, 'alert').mockImplementation(() => {});
    for (const items of [new ItemCollection(), new ItemCollection()]) {
      items.updateData([stack(999, 3), stack(50)]);
      // `count` is 2 because it counts entries, not the 3 + 1 pieces. The unknown item takes no
      // cell, so `bagCost` is 1.
      expect([items.get(999)?.count, items.count, items.bagCost]).toEqual([3, 2, 1]);
    }
    // Two collections met the same unknown id, so the memory of what was reported must outlive a
    // single collection.
    expect(alert).toHaveBeenCalledOnce();
    alert.mockRestore();
  });
});

describe('equipment', () => {
  const piece = (id: number, owner: number, pos: number) => new pb.Equip({ id, index: 9, owner, pos });
  // Reads three places, 1, 7 and 8, for owner 1; a place with no piece gives undefined.
  const places = (equips: EquipmentCollection) => ({
    worn: [1, 7, 8].map((pos) => equips.getEquiped(pos, 1)?.id),
    bag: equips.getBagList().map(({ id }) => id),
  });

  // Each case starts with piece 1 worn at place 1 and piece 2 in the bag. The first two send the
  // same change in both orders: the old piece leaving must not clear a place that the new one has
  // already taken.
  it.each([
    {
      change: 'the new piece before the old one',
      pieces: [piece(2, 1, 1), piece(1, 0, 1)],
      worn: [2],
      bag: [1],
    },
    { change: 'the old piece first', pieces: [piece(1, 0, 1), piece(2, 1, 1)], worn: [2], bag: [1] },
    { change: 'another finger', pieces: [piece(1, 1, 8)], worn: [undefined, undefined, 1], bag: [2] },
    { change: 'two pieces that swap', pieces: [piece(1, 1, 7), piece(2, 1, 1)], worn: [2, 1], bag: [] },
  ])('stands where it is worn when the server names $change', ({ pieces, worn, bag }) => {
    const equips = new EquipmentCollection();
    equips.updateData([piece(1, 1, 1), piece(2, 0, 0)]);
    equips.updateData(pieces);
    // Pads `worn` to three entries, because `toEqual` tells arrays of different length apart even
    // when the rest is undefined.
    expect(places(equips)).toEqual({ worn: [0, 1, 2].map((index) => worn[index]), bag });
  });

  it('keeps nothing of its old roll when it is rolled anew', () => {
    const equips = new EquipmentCollection();
    const rolled = (...ids: number[]) =>
      new pb.Equip({ id: 1, index: 9, props: new Map(ids.map((id) => [id, 5])) });
    equips.updateData(rolled(100010, 100040));
    equips.updateData(rolled(100040, 100060));
    // The second roll replaces the first instead of being merged into it: 100010 is gone, 100040
    // stays and 100060 is new.
    expect(equips.get(1)?.props).toEqual({ 100040: 5, 100060: 5 });
  });

  it('packs position and owner into one key', () => {
    const equips = new EquipmentCollection();
    // The position stands above the lower 16 bits and the owner within them: 3 * 65536 + 1 =
    // 196609.
    expect([equips.encodeIndex(3, 1), equips.decodeIndex(196_609)]).toEqual([196_609, [3, 1]]);
  });
});

it('counts inlaid gems and checks their red point once a frame', () => {
  const gems = new GemCollection();
  hear(GameEvent.BADGE_UPDATE);
  const gem = (id: number, pos: number) => new pb.Gem({ id, itemIdx: 50, pos });
  // Position 0 means not inlaid. The inlaid count goes from 2 to 3 when gem 1 moves to 6, to 2
  // when gem 2 is taken out, and to 1 when gem 3 is removed.
  gems.updateData([gem(1, 0), gem(2, 4), gem(3, 5)]);
  gems.updateData(gem(1, 6));
  gems.updateData(gem(2, 0));
  gems.removeGems([3]);
  expect([gems.count, gems.equipCount]).toEqual([2, 1]);
  // A replacement drops what is not named: gem 1 goes, leaving gems 2 and 5, both inlaid.
  gems.replaceData([gem(2, 4), gem(5, 5)]);
  expect([gems.count, gems.equipCount]).toEqual([2, 2]);
  // The check is put off, so it is run by hand here; five changes have led to a single event.
  runCallLater(gems, gems.updateBadge);
  expect(raised).toEqual([[3]]);
});

it('lets runes of one item share a cell of the bag', () => {
  const runes = new ZodiacCollection();
  const rune = (id: number, owner: number) => new pb.ZodiacRune({ id, index: 700, owner });
  runes.updateData([rune(1, 0), rune(2, 0), rune(3, 1)]);
  expect([runes.getInBagCount(700), runes.bagCost]).toEqual([2, 1]);
  // Rune 1 is put on and rune 3 taken off, so the cell now lists 2 and 3. Removing both deletes
  // the cell as well, and only the worn rune 1 is left.
  runes.updateData([rune(1, 1), rune(3, 0)]);
  runes.updateData([rune(2, 0), rune(3, 0)], true);
  expect([runes.getInBagCount(700), runes.bagCost, runes.count]).toEqual([0, 0, 1]);
});
