/*
 * Tests the equipment manager through its public methods, against small data tables and a player
 * record made by hand. Before each test the tables are built, a new manager is installed and the
 * collections are emptied; the tests then put in pieces, runes or heirlooms and ask the manager
 * about them. The groups cover ring positions, better pieces, reconnecting, property texts, stars,
 * runes and heirlooms.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { EquipmentCollection } from '../../core/player/collections/EquipmentCollection';
import { InheritCollection } from '../../core/player/collections/InheritCollection';
import { ZodiacCollection } from '../../core/player/collections/ZodiacCollection';
import { installManagers } from '../../core/testing';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { EquipManager } from './EquipManager';

/**
 * Equipment type of both rows below; it fits positions 7 and 8.
 */
const ring = 6;
const [rat, ox, mightyRat] = [101, 102, 103];
/**
 * Columns go by order, so a value put in the wrong place changes its meaning without an error. The
 * eighth is the bag tag, 9 for the runes below.
 */
const item = (idx: number, bagTag: number) => [idx, `物${idx}`, '', '', 1, 1, 1, bagTag, 1];
/** Id, name, part, level, icon, outlook, stage, grade. */
const piece = (id: number, part: number, level: number) => [id, '', part, level, '', 0, 1, 1];
const rune = (id: number, type: number, level: number, grade = 1) => [
  id,
  `符${id}`,
  type,
  level,
  '',
  grade,
  {},
];

let equip: EquipManager;
/**
 * One object serves all tests. Its level of 20 lies between the levels 1 and 50 in the tables, so
 * that some pieces and runes are usable and others are not.
 */
const me = {
  level: 20,
  equips: new EquipmentCollection(),
  zodiacs: new ZodiacCollection(),
  inherit: new InheritCollection(),
  zodiacsSuits: [],
  major: { moduleCombats: { 1005: 9999 } },
  updateOwnerHammer: vi.fn<(owner: pb.OwnerHammer) => void>(),
};

beforeEach(() => {
  Data.buildData(
    {
      items: {
        1: item(1, 1),
        [rat]: item(rat, 9),
        [ox]: item(ox, 9),
        [mightyRat]: item(mightyRat, 9),
        7: item(7, 2),
      },
      equipments: { 1: piece(1, ring, 1), 2: piece(2, ring, 50) },
      ZodiacRunes: { [rat]: rune(rat, 1, 1), [ox]: rune(ox, 2, 1), [mightyRat]: rune(mightyRat, 1, 50, 2) },
      property: { 100040: [100040, 0], 100180: [100180, 1] },
      spreadEquips: { 11: [11, 1, [], 1, 0, [11, 3]], 12: [12, 2, [], 1, 1, [11, 6]] },
    },
    { asyncDataGetter: async () => [] },
  );
  // The constructor subscribes to the event bus, which is how the reconnect test reaches the
  // manager without calling it.
  equip = new EquipManager();
  installManagers({ equip, player: { me }, growEquip: { maxLvlDict: {} } });
  // The collections outlive a test, and leftovers would count as worn or owned in the next one.
  for (const collection of [me.equips, me.zodiacs, me.inherit]) collection.clear();
});

/**
 * The position doubles as the id, so the rings at 7 and 8 are two separate pieces.
 */
const wear = (pos: number, grade: number) =>
  me.equips.updateData(new pb.Equip({ id: pos, index: 1, owner: 1, pos, grade }));
/**
 * Without owner and position the piece counts as lying in the bag.
 */
const find = (id: number, grade: number, index = 1) =>
  me.equips.updateData(new pb.Equip({ id, index, grade }));

// With grades 5 and 3 the weaker ring at 8 gives way; at 5 and 5 the tie goes to 7.
it.each([
  { rule: 'the first hand when both are free', worn: {}, place: 7 },
  { rule: 'the free hand', worn: { 7: 5 }, place: 8 },
  { rule: 'the hand with the weaker ring', worn: { 7: 5, 8: 3 }, place: 8 },
  { rule: 'the first hand when both are equal', worn: { 7: 5, 8: 5 }, place: 7 },
])('a new ring goes to $rule', ({ worn, place }) => {
  for (const [pos, grade] of Object.entries(worn)) wear(Number(pos), grade);
  expect(equip.getEmptyPosByType(ring)).toBe(place);
});

it('a better piece is seen, whatever was done to the position, unless the role is too young for it', () => {
  wear(7, 50);
  // Index 2 needs level 50 and the role has 20, so grade 90 does not count. The next piece has
  // index 1, needs level 1, and beats grade 50 with 51.
  find(20, 90, 2);
  expect(equip.checkBetterPosEquip(7)).toBe(false);
  find(21, 51);
  expect(equip.checkBetterPosEquip(7)).toBe(true);
});

it('an outage leaves the positions as they are on the server, also before this manager has loaded', () => {
  const ownerHammers = [{ owner: 1, hammers: [{ pos: 1, refine: 12 }] }];
  // The user info comes second in the event's arguments; the first is left undefined, as the
  // handler ignores it.
  eventBus.event(GameEvent.NET_RECONNECTED, [undefined, new pb.UserLoginInfo({ ownerHammers })]);
  expect(me.updateOwnerHammer.mock.lastCall?.[0]).toMatchObject(ownerHammers[0]!);
});

it('texts join both ends of a range', () => {
  // 100040 and 100050 are the lower and upper end of one range, and the joined text stands under
  // the lower id. 100180 is a percentage, so 250 reads as 2.5%.
  expect(equip.convertPropertyDec({ 100040: 10, 100050: 20, 100180: 250 })).toEqual({
    100040: '攻击：10-20',
    100180: '暴击伤害：2.5%',
  });
  // With the lower end missing the range starts at 0 and stands under the upper id.
  expect(equip.convertPropertyDec({ 100050: 20 })).toEqual({ 100050: '攻击：0-20' });
  expect(Object.values(equip.convertPropertyDec({ 100040: 10, 100050: 20 }, false, ':'))).toEqual([
    '攻击下限:10',
    '攻击上限:20',
  ]);
});

// Nine stars fill a tier: 18 is the last star of tier 2, and 19 opens tier 3 with star 1. No stars
// give tier 0, not tier 1.
it.each([
  [0, 0, 0],
  [1, 1, 1],
  [18, 2, 9],
  [19, 3, 1],
])('%i stars are tier %i, star %i', (stars, lv, subLv) => {
  expect(equip.getStarLevelDetail(stars)).toEqual({ lv, subLv });
});

describe('runes', () => {
  beforeEach(() => {
    const raw = [
      { id: 1, index: rat },
      { id: 2, index: rat },
      { id: 3, index: rat, owner: 1 },
    ];
    me.zodiacs.updateData(raw.map((each) => new pb.ZodiacRune(each)));
  });

  it('that are worn are given up first, unless their successor could not be worn', () => {
    const costs = [
      { key: rat, value: 2 },
      { key: 7, value: 1 },
    ];
    // The result of ox needs level 1, so worn rune 3 goes first and rune 1 fills up the two.
    // `mightyRat` needs level 50, so rune 3 is spared and 1 and 2 are taken. Item 7 is no rune and
    // appears under its item id.
    expect(equip.getZodiacCostIds(costs, ox)).toEqual([3, 1, 7]);
    expect(equip.getZodiacCostIds(costs, mightyRat)).toEqual([1, 2, 7]);
  });

  it('of one kind are counted together', () => {
    // Two entries for the same rune add up: 2 + 1 is covered by the three owned, the worn one
    // included, while 2 + 2 is not.
    const row = (...costs: [number, number][]) => new Data.ZodiacRuneCompose([1, 1, '', ox, costs]);
    expect(
      [
        [2, 1],
        [2, 2],
      ].map(([a, b]) => equip.checkCanComposeZodiacs(row([rat, a!], [rat, b!]))),
    ).toEqual([true, false]);
  });
});

it('an heirloom grows when the bag holds enough, and a better one is found', () => {
  const raw = [
    { id: 1, index: 11, owner: 1, combat: 10 },
    { id: 2, index: 11, combat: 10 },
    { id: 3, index: 12, combat: 30 },
  ];
  // Pieces 1 and 2 tie at combat 10, so the one in the bag is no improvement, and alone it does
  // not cover the level's cost. Piece 3 changes both answers.
  me.inherit.updateData(raw.slice(0, 2).map((each) => new pb.InheritEquip(each)));
  const worn = me.inherit.get(1);
  expect([equip.chcekInheritCanLevelUp(worn), equip.checkInheritHasBetter(1)]).toEqual([false, false]);
  me.inherit.updateData(new pb.InheritEquip(raw[2]));
  expect([equip.chcekInheritCanLevelUp(worn), equip.getBetterInherit(1)?.id]).toEqual([true, 3]);
});
