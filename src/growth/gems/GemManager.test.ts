/*
 * Tests the red point of a gem slot and the gem proposed for an empty one. Each test starts with a
 * new collection and a small built table, fills the collection through own, then asks the one
 * shared manager. No test loads slot levels, so each slot counts as level 1.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { GemCollection } from '../../core/player/collections/GemCollection';
import { installManagers } from '../../core/testing';
import { gameGlobal } from '../../shell/gameGlobal';
import { GemManager } from './GemManager';

/**
 * The item that raising a slot costs; the mocked row asks for 5 of it.
 */
const dust = 149;
/** Item, group and colour. */
const kinds = { 1: [1, 3], 2: [1, 4], 3: [1, 4], 4: [2, 1] } as const;
const gem = new GemManager();
/**
 * 10 * 65536 + 4 = 655364, while otherSlot is 65536 + 1 = 65537.
 */
const slot = gem.getSlotPosId(10, 4);
const otherSlot = gem.getSlotPosId(1, 1);

let gems: GemCollection;
beforeEach(() => {
  // Table rows are arrays read by column, so the order of the values matters; the colour has to
  // stay last here.
  const items = Object.entries(kinds).map(([id, [, color]]) => [
    id,
    [Number(id), `石${id}`, '', '', 11, color],
  ]);
  const stones = Object.entries(kinds).map(([id, [group]]) => [id, [Number(id), group, {}, []]]);
  Data.buildData(
    { items: { ...Object.fromEntries(items), [dust]: [dust, '粉'] }, GemStones: Object.fromEntries(stones) },
    { asyncDataGetter: async () => [] },
  );
  gems = new GemCollection();
  const me = {
    gems,
    equips: { getEquiped: (pos: number) => (pos === 10 ? {} : undefined) },
    items: new Map(),
  };
  installManagers({ player: { me } });
  // The same player object goes in twice: the manager reads gems through player.me, and the tests
  // put dust into gameGlobal.me.items.
  Object.assign(gameGlobal, { me });
  vi.spyOn(Data, 'getGemStoneSlotAsync').mockResolvedValue({
    consume: [new Data.ItemInfo([dust, 5])],
  } as never);
});

type Owned = [itemIdx: number, combat: number, pos?: number];
/**
 * Ids follow the order of the arguments from 1, which is what the expected gemId counts. A gem
 * without a pos gets 0 and so lies in the bag.
 */
const own = (...owned: Owned[]): void =>
  gems.updateData(
    owned.map(([itemIdx, combat, pos = 0], i) => new pb.Gem({ id: i + 1, itemIdx, combat, pos })),
  );

it('numbers slots by position and place', () => {
  expect(gem.parsePosId(slot)).toEqual({ equipPos: 10, gemPos: 4 });
});

// Dust is 0 unless a case names it, so a raise can't light the point by accident. In the case with
// three gems, the one with 9 is skipped because it sits in another slot, and 7 > 5 lights the
// point.
it.each<{ rule: string; owned: Owned[]; dust?: number; badge: boolean }>([
  { rule: 'is off without gems', owned: [], badge: false },
  { rule: 'asks for any gem while the slot is free', owned: [[4, 1]], badge: true },
  {
    rule: 'is off when the best gem is in',
    owned: [
      [1, 9, slot],
      [4, 1],
    ],
    badge: false,
  },
  {
    rule: 'sees a better gem behind one that sits elsewhere',
    owned: [
      [1, 5, slot],
      [2, 9, otherSlot],
      [3, 7],
    ],
    badge: true,
  },
  {
    rule: 'is off when only another slot has a better gem',
    owned: [
      [1, 5, slot],
      [2, 9, otherSlot],
    ],
    badge: false,
  },
  { rule: 'tells that the slot can be raised', owned: [[1, 5, slot]], dust: 5, badge: true },
])('The red point of a slot $rule', async ({ owned, dust: count = 0, badge }) => {
  own(...owned);
  (gameGlobal.me as unknown as { items: Map<number, object> }).items.set(dust, { count });
  // The dictionary is a snapshot, so it has to be taken after own has filled the collection.
  expect(await gem.checkEquipGemBadge(10, 4, gem.getEquipGemDict())).toBe(badge);
});

it.each<{ rule: string; owned: Owned[]; gemId: number | undefined }>([
  {
    rule: 'the best colour of the first group',
    owned: [
      [4, 1],
      [1, 1],
      [2, 1],
    ],
    gemId: 3,
  },
  {
    rule: 'the first of two that are equal',
    owned: [
      [2, 1],
      [3, 1],
    ],
    gemId: 1,
  },
  {
    rule: 'nothing for a slot that is taken',
    owned: [
      [1, 1, slot],
      [2, 1],
    ],
    gemId: undefined,
  },
  { rule: 'nothing that sits elsewhere', owned: [[1, 1, otherSlot]], gemId: undefined },
])('Proposes $rule', ({ owned, gemId }) => {
  own(...owned);
  // The optional chaining turns the null for no proposal into undefined, which is why the table
  // expects undefined.
  expect(gem.checkCanPutGem(10, 4, gem.getEquipGemDict())?.id).toBe(gemId);
});
