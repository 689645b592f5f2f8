/*
 * Tests the item features by calling their handlers directly, so a refusal surfaces as a thrown
 * error instead of an error answer. One game server serves the whole run, and each test enters a
 * fresh player on it. Chance is fixed through the server's clock, which makes rolls repeatable.
 * The tests then check the answers, the player's own pieces, which the handlers change in place,
 * and messages caught by spying on `push`.
 */
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { equipmentId, growingId } from '../../tables/content/equipment';
import { heirloomId } from '../../tables/content/growth/inheritance';
import { gemId, topSlotLevel, zodiacId, zodiacSigns } from '../../tables/content/items';
import { runeSkill } from '../../tables/content/skills';
import { auctionBox } from '../../tables/content/social/guild';
import { levelExperience } from '../../tables/curves';
import { item } from '../../tables/itemIds';
import { moduleId } from '../../tables/moduleIds';
import { heroChange, mainRole } from '../core/hero';
import { GameServer } from '../gameServer';
import { levelProp, type Player } from '../player';
import { items } from '.';
import { auctionShares, noteAuctioned } from './auctionShares';
import { runeSkillLevel } from './runes';

const server = new GameServer({ debug: false });
afterAll(() => server.close());

let player: Player;
/**
 * Numbers the account names, so that no test meets the belongings of an earlier one.
 */
let accounts = 0;
/**
 * Features without answers contribute undefined here, which `Object.assign` skips.
 */
const answers: Record<string, (request: never, player: Player) => unknown> = Object.assign(
  {},
  ...items.map((feature) => feature.answers),
);
const ask = <Answer>(name: string, request: object): Answer =>
  answers[name]!(request as never, player) as Answer;
/**
 * The share of a single module in the first hero's power, or 0 if the module is absent.
 */
const power = (module: number): number =>
  Number(heroChange(player).heroes[0]!.modulesCombat.get(module) ?? 0);

beforeEach(() => {
  player = server.accounts.enter(`items${++accounts}`, 1);
  player.props.set(levelProp, 80);
  // The clock is shared by all tests, and some of them change its chance, so it is set back before
  // each.
  server.clock.setChance(() => 0.5);
});

it.each([
  { what: 'a negative number of tokens', name: 'BagExpandLimitReq', request: { count: -3 } },
  {
    what: 'a negative number of goods',
    name: 'GoodsSellReq',
    request: { ids: [item.smallHealthPotion], count: -5 },
  },
  { what: 'nothing worn to refine', name: 'EquipRefineReq', request: { pos: 1 } },
  { what: 'pieces of others', name: 'InheritEquipChangeReq', request: { id: 999, pos: 1 } },
  { what: 'pieces of others', name: 'GemMosaicReq', request: { id: 999, pos: 65_537 } },
  { what: 'no exchange of that kind', name: 'InheritEquipBuyReq', request: { id: 5 } },
])('refuses $name with $what', ({ name, request }) => {
  // A refused request must leave the belongings as they were, which is why they are compared as
  // well as the error.
  const before = player.belongings;
  expect(() => ask(name, request)).toThrow();
  expect(player.belongings).toEqual(before);
});

describe('equipment', () => {
  it('has a score, which washing changes once the player agrees', () => {
    const { equips } = player.give([equipmentId(1, 3, 4), 1], [item.washStone, 50]);
    const [sword] = equips;
    const before = sword!.grade;
    expect(before).toBeGreaterThan(0);
    ask('EquipChangeReq', { id: sword!.id, pos: 1 });
    // A high chance makes the new rolls better than those made at 0.5, so the score must rise once
    // they are accepted.
    server.clock.setChance(() => 0.99);
    ask('EquipWashReq', { pos: 1 });
    // Washing alone leaves the piece as it is; the new properties count after the confirmation.
    expect(sword!.grade).toBe(before);
    const { combat } = ask<pb.EquipWashConfirmAck>('EquipWashConfirmReq', { confirm: true, pos: 1 });
    expect(Number(combat)).toBe(sword!.grade);
    expect(sword!.grade).toBeGreaterThan(before);
  });

  it('is refined at its position, for the price of the row', () => {
    const { equips } = player.give([equipmentId(1, 3, 4), 1], [item.refineStone, 5]);
    ask('EquipChangeReq', { id: equips[0]!.id, pos: 1 });
    const { ownerHammer } = ask<pb.EquipRefineAck>('EquipRefineReq', { pos: 1 });
    expect(ownerHammer?.hammers).toMatchObject([{ pos: 1, refine: 1 }]);
    // Of 5 stones 2 remain, so the first step costs 3, and the second attempt fails for want of
    // stones.
    expect([player.owned(item.refineStone), power(moduleId.jinglian) > 0]).toEqual([2, true]);
    expect(() => ask('EquipRefineReq', { pos: 1 })).toThrow('精炼石不足');
  });

  it('goes into a collection once for each place', () => {
    // Three equal pieces of a type that fits positions 5 and 6. The refusal at position 5 must
    // leave the second piece unspent, because it is collected at 6 right after.
    const { equips } = player.give([equipmentId(5, 1, 6), 3]);
    const collect = (n: number, pos: number) =>
      ask<pb.CollectEquipCollectionAck>('CollectEquipCollectionReq', {
        pos,
        equipBagId: equips[n]!.id,
        setId: 1,
      });
    collect(0, 5);
    expect(() => collect(1, 5)).toThrow();
    expect(collect(1, 6).collections).toMatchObject([{ setId: 1, posId: [5, 6] }]);
    expect(power(moduleId.equipCollection)).toBeGreaterThan(0);
  });
});

it('counts the boxes from an auction apart, and opens the others first', async () => {
  const sent = vi.spyOn(player, 'push');
  const won = (count: number): void => {
    player.give([auctionBox, count]);
    noteAuctioned(player, [[auctionBox, count]]);
  };
  const shareAfter = async (act: () => unknown): Promise<number> => {
    act();
    // Changes of the share are pushed with `setImmediate`, so this waits for callbacks queued by
    // `act`. If the share stays the same nothing is pushed, and the last earlier message still
    // gives the count.
    await new Promise(setImmediate);
    const told = sent.mock.calls.map(([message]) => message);
    return Number(told.findLast((it) => it instanceof pb.AuctionItemBagNtf)?.items[0]?.count);
  };
  const open = (count: number, useAuction: number) =>
    ask('GiftUseReq', { itemId: auctionBox, count, useAuction });
  // One ordinary box and three won ones make 4. Opening an ordinary one leaves 3, all won; opening
  // a won one leaves 2; opening the last two without asking for the share still brings it to 0, as
  // it can't exceed what is owned.
  player.give([auctionBox, 1]);
  expect(await shareAfter(() => won(3))).toBe(3);
  expect(await shareAfter(() => open(1, 0))).toBe(3);
  expect(await shareAfter(() => open(1, 1))).toBe(2);
  expect(await shareAfter(() => open(2, 0))).toBe(0);
  // Forgets the earlier messages, so the 0 below must come from the one sent on entering. A share
  // that is used up stays in the map and is reported.
  sent.mockClear();
  expect(await shareAfter(() => auctionShares.entered!(player))).toBe(0);
});

it('grows with its owner up to a level of its own, and rolls anew at every tenth one', async () => {
  player.props.set(levelProp, 8);
  const sent = vi.spyOn(player, 'push');
  const [sword] = player.give([growingId(1), 1]).equips;
  const levelUp = async () => {
    const { level } = player;
    // Exactly the experience of the current level, meant to raise the player by one level per
    // call.
    player.give([item.experience, levelExperience(level)]);
    await new Promise(setImmediate);
    const growth = sent.mock.calls
      .map(([message]) => message)
      .findLast((it) => it instanceof pb.EquipGrowUpNtf);
    expect(growth).toMatchObject({ equips: [sword] });
    // The properties are copied, because the piece itself changes at later levels and the
    // comparison would otherwise see the new values.
    return { grade: sword!.grade, next: sword!.growUpLvl, props: new Map(sword!.props) };
  };
  const young = { grade: sword!.grade, props: new Map(sword!.props) };
  // Moves the chance away from the 0.5 of the first roll, so that a new roll shows as different
  // properties.
  server.clock.setChance(() => 0.9);
  const grown = await levelUp();
  // At level 9 the score grows but the rolled properties stay; level 10 brings the new roll and
  // moves the next mark to 20.
  expect(grown).toMatchObject({ next: 10, props: young.props });
  expect(grown.grade).toBeGreaterThan(young.grade);
  expect(await levelUp()).toMatchObject({ next: 20 });
  expect(sword!.props).not.toEqual(young.props);
  player.props.set(levelProp, 19);
  const fullyGrown = await levelUp();
  // At level 20 no further mark is set, and one more level must change nothing.
  expect(fullyGrown.next).toBe(0);
  expect(await levelUp()).toEqual(fullyGrown);
});

it('lends a skill to whoever wears a rune of each animal', () => {
  const { zodiacs } = player.give(...zodiacSigns.map((_, i): [number, number] => [zodiacId(i + 1, 2), 1]));
  const levels = zodiacs.map(({ id }) => {
    ask('ZodiacRuneChangeReq', { id });
    return runeSkillLevel(player, runeSkill);
  });
  // The first eleven runes lend nothing; the skill appears with the twelfth.
  expect(levels).toEqual([...Array(11).fill(0), 1]);
});

it('composes runes of exactly what the recipe names', () => {
  const { zodiacs } = player.give([zodiacId(1, 1), 3]);
  const [first, second, third] = zodiacs.map(({ id }) => id) as [number, number, number];
  const compose = (...ids: number[]) =>
    ask<pb.ZodiacRuneMergeAck>('ZodiacRuneMergeReq', { target: zodiacId(1, 2), ids });
  expect(() => compose(first, second)).toThrow();
  // Three ids of two runes: a repeated id must not stand in for a third piece. Both refusals leave
  // the runes unspent, since the next line composes those same three.
  expect(() => compose(first, first, second)).toThrow();
  expect(compose(first, second, third).goodsChange?.zodiacs).toMatchObject([{ index: zodiacId(1, 2) }]);
});

it('raises an heirloom with the least of its kind', () => {
  player.give([heirloomId(1, 1), 4], [heirloomId(1, 3), 1]);
  // The first grade 1 piece is worn, which leaves food of grades 1, 1, 1 and 3. The first step
  // eats two of grade 1.
  const [worn, ...food] = [...player.pieces.inheritEquips.values()];
  ask('InheritEquipChangeReq', { id: worn!.id, pos: 1 });
  const { goodsChange } = ask<pb.InheritEquipUpdateAck>('InheritEquipUpdateReq', { pos: 1 });
  expect(goodsChange?.delInheritEquips).toEqual(food.slice(0, 2).map(({ id }) => id));
  expect(worn).toMatchObject({ index: heirloomId(1, 2), owner: mainRole });

  // Food is now the leftover grade 1, the grade 3 and this new grade 1. Together they overpay by
  // one, so the older grade 1 is handed back and the other two go.
  const { inheritEquips } = player.give([heirloomId(1, 1), 1]);
  const next = ask<pb.InheritEquipUpdateAck>('InheritEquipUpdateReq', { pos: 1 });
  expect(next.goodsChange?.delInheritEquips, 'what is not needed stays').toEqual([
    inheritEquips[0]!.id,
    food[3]!.id,
  ]);
});

it('infuses only what the player has chosen, up to its maximum', () => {
  const { equips } = player.give([equipmentId(1, 6, 4), 1], [item.infusionStone, 100]);
  ask('EquipChangeReq', { id: equips[0]!.id, pos: 1 });
  const { equipIncs } = ask<pb.EquipIncLoadAck>('EquipIncLoadReq', {});
  const [entry, ...others] = [...equipIncs.values()];
  const ids = [entry!, ...others].map(({ id }) => id);
  // The position has more entries than the two that this piece can keep awake, so asking for all
  // of them is refused.
  expect(() => ask('EquipIncOnReq', { ids })).toThrow('最多激活2条');
  // Nothing is active yet, so there is nothing to infuse.
  expect(() => ask('EquipIncWashReq', { ids: [entry!.id] })).toThrow();
  ask('EquipIncOnReq', { ids: [entry!.id] });
  // `entry` is the stored record itself, so each infusion shows in it without loading again. The
  // bound of 20 stops the loop if the value no longer grows; 100 stones would pay for 50 rounds.
  for (let times = 0; entry!.randProp + entry!.injectProp < entry!.propMax; times++) {
    expect(times).toBeLessThan(20);
    ask('EquipIncWashReq', { ids: [entry!.id] });
  }
  expect(() => ask('EquipIncWashReq', { ids: [entry!.id] })).toThrow();
});

it('raises a slot only with a gem in it, from the first level to the last', () => {
  // Slot 2 of position 1, in the packed form that `checkSlot` takes apart.
  const slot = (1 << 16) + 2;
  const raise = () => ask<pb.GemSlotLevelUpAck>('GemSlotLevelUpReq', { pos: slot });
  const { equips, gems } = player.give([equipmentId(1, 1, 4), 1], [gemId(1, 2), 1], [item.gemDust, 5000]);
  ask('EquipChangeReq', { id: equips[0]!.id, pos: 1 });
  expect(raise).toThrow('请先镶嵌宝石');
  ask('GemMosaicReq', { id: gems[0]!.id, pos: slot });
  const before = power(moduleId.gemstone);
  // A slot starts at level 1, so the first raise gives 2, here for 10 of the 5000 dust. The loop
  // below therefore begins at 3.
  expect([raise().level, player.owned(item.gemDust)]).toEqual([2, 4990]);
  expect(power(moduleId.gemstone)).toBeGreaterThan(before);
  for (let level = 3; level <= topSlotLevel; level++) expect(raise().level).toBe(level);
  expect(raise).toThrow('已达最高等级');
});
