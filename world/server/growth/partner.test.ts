/*
 * Checks the partner's handlers against the real tables: calling him, stars and ranks, skills and
 * grades, formations, and refusals. One server serves all tests, but a new account enters before
 * each, so no progress passes from one test to the next. The handlers are called directly with
 * plain objects, and the results are read from the partner's record, the hero's combat by module
 * and the player's goods.
 */
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import type { pb } from '#pb';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { displayOf, heroChange } from '../core/hero';
import { GameServer } from '../gameServer';
import { levelProp, type Player } from '../player';
import { partner } from './partner';
import { fixedDamage, partnerOf, partnerProgress, starsOfRank } from './partnerRecord';

const server = new GameServer({ debug: false });
afterAll(() => server.close());

/**
 * The cast drops the message types, so tests can send plain objects with fields left out. A
 * missing oneKey or isUpSlot reaches the handler as undefined and counts as false.
 */
const answers = partner.answers as Record<string, (request: object, player: Player) => unknown>;
const book = findRow('partnerBooks', 1)!.itemId!;
let player: Player;
let accounts = 0;
/**
 * Reads player when it is called, so it acts for the account that the latest beforeEach has
 * entered. A refusal comes out as a thrown error.
 */
const ask = <Answer>(name: string, request: object = {}): Answer => answers[name]!(request, player) as Answer;
const power = (module: number): number =>
  Number(heroChange(player).heroes[0]!.modulesCombat.get(module) ?? 0);

// Level 30 and these goods are enough for calling him, ten stars and the second rank. Books and
// formation flags are left out, so tests that need them give their own.
beforeEach(() => {
  player = server.accounts.enter(`partner${++accounts}`, 1);
  player.props.set(levelProp, 30);
  player.give([item.partnerFood, 2000], [item.partnerSoul, 10], [item.gold, 10_000_000]);
});

it('comes at the level of his module, with the skill of the first slot', () => {
  player.props.set(levelProp, 13);
  // The refusal names the level needed, which is how the test sees that it came from the level
  // check and not from something else.
  expect(() => ask('PartnerLoadReq', { activate: true })).toThrow('14');
  expect(() => ask('PartnerStarUpReq')).toThrow();
  expect(power(moduleId.petEnter)).toBe(0);
  player.props.set(levelProp, 14);
  ask('PartnerLoadReq', { activate: true });
  expect(partnerOf(player)).toMatchObject({
    isActivate: true,
    skillSlot: { 1: 1_202_001 },
    slotLvl: { 1: 1 },
  });
  expect(power(moduleId.petEnter)).toBeGreaterThan(0);
});

describe('called', () => {
  beforeEach(() => {
    ask('PartnerLoadReq', { activate: true });
  });

  it('takes ten stars, then the next rank, and not before its level', () => {
    // Collects twelve values in the end: the start, ten stars and the new rank.
    const combats = [partnerOf(player).combat];
    for (let star = 1; star <= 10; star++) {
      ask('PartnerStarUpReq');
      combats.push(partnerOf(player).combat);
    }
    player.props.set(levelProp, 20);
    // With ten stars the same request means the next rank, whose condition level 20 does not meet.
    // The refusal comes before any payment, so the souls counted below are untouched by it.
    expect(() => ask('PartnerStarUpReq')).toThrow('升阶');
    player.props.set(levelProp, 30);
    const souls = player.owned(item.partnerSoul);
    const { partner: risen } = ask<pb.PartnerStarUpAck>('PartnerStarUpReq');
    expect(risen).toMatchObject({ rank: 2, star: 0 });
    expect(souls - player.owned(item.partnerSoul)).toBe(findRow('partners', 1)!.rankConsume![0]![1]);
    combats.push(partnerOf(player).combat);
    // The set drops repeated values and the sort puts the rest in order, so the lists match only
    // if each value is greater than the one before.
    expect(combats, 'every step makes him stronger').toEqual([...new Set(combats)].sort((a, b) => a - b));
    // The second rank opens the second slot, and the skill of the first stays.
    expect(Object.keys(partnerOf(player).skillSlot)).toEqual(['1', '2']);
  });

  it.each([
    { what: 'one level', oneKey: false, isUpSlot: false, level: 2, grade: 1, books: 5 },
    { what: 'as many levels as he can pay', oneKey: true, isUpSlot: false, level: 10, grade: 1, books: 5 },
    { what: 'one grade', oneKey: false, isUpSlot: true, level: 1, grade: 2, books: 3 },
    {
      what: 'no more grades than the books reach for',
      oneKey: true,
      isUpSlot: true,
      level: 1,
      grade: 2,
      books: 3,
    },
  ])('learns $what at a tap', ({ oneKey, isUpSlot, level, grade, books }) => {
    // The first grade takes 2 of the 5 books. The 3 left do not pay for another, so one tap for
    // all grades ends at grade 2 as well. Raising the level of the skill takes no books, so all 5
    // remain.
    player.give([book, 5]);
    ask('PartnerSkillUpReq', { slot: 1, oneKey, isUpSlot });
    const { skillSlot, slotLvl } = partnerOf(player);
    expect([skillSlot[1], slotLvl[1], player.owned(book)]).toEqual([1_202_000 + level, grade, books]);
  });

  it('strikes harder now and then with the skill of the fourth book, and more often by its grade', () => {
    // Rank and stars are set by hand, which opens no slots, so there is no fourth skill at first.
    // The advance to rank 6 goes through all ranks from the first and fills slot 4.
    Object.assign(player.part(partnerProgress), { rank: 5, star: starsOfRank });
    player.props.set(levelProp, 80);
    player.give([findRow('partnerBooks', 4)!.itemId!, 10], [item.partnerSoul, 100]);
    expect(fixedDamage(player)).toEqual({ chance: 0, damage: 0 });
    ask('PartnerStarUpReq');
    expect(fixedDamage(player)).toEqual({ chance: 0.05, damage: 20 });
    // The grade doubles the chance from 0.05 to 0.1, and the skill level doubles the damage from
    // 20 to 40.
    ask('PartnerSkillUpReq', { slot: 4, isUpSlot: true });
    ask('PartnerSkillUpReq', { slot: 4 });
    expect(fixedDamage(player)).toEqual({ chance: 0.1, damage: 40 });
  });

  it('is helped by the formation in use, and shows it', () => {
    player.give([item.formationFlag, 1000]);
    // A formation must be learnt before it can be used.
    expect(() => ask('PartnerMatrixSetReq', { matrixType: 1 })).toThrow();
    for (let level = 1; level <= 10; level++) ask('PartnerMatrixLvlReq', { matrixType: 1 });
    expect(() => ask('PartnerMatrixLvlReq', { matrixType: 1 })).toThrow();
    // Taken after the ten levels, so the rise below comes from putting the formation to use and
    // not from learning it.
    const before = [power(moduleId.partnerMatrix), Number(partnerOf(player).combat)];
    ask('PartnerMatrixSetReq', { matrixType: 1 });
    expect(power(moduleId.partnerMatrix)).toBeGreaterThan(before[0]!);
    expect(partnerOf(player).combat).toBeGreaterThan(before[1]!);
    // Key 0 holds the formation in use, the other keys the level of each formation learnt.
    expect(partnerOf(player).matrix).toEqual({ 0: 1, 1: 10 });
    expect(displayOf(player).partnerMatrixId).toBe(1);
  });

  it.each([
    { what: 'a slot still locked', name: 'PartnerSkillUpReq', request: { slot: 3 } },
    { what: 'a skill that he knows', name: 'PartnerSkillLearnReq', request: { slot: 1, itemId: book } },
    {
      what: 'something that is no book',
      name: 'PartnerSkillLearnReq',
      request: { slot: 1, itemId: item.gold },
    },
    { what: 'a formation that nobody knows', name: 'PartnerMatrixLvlReq', request: { matrixType: 9 } },
    { what: 'nothing to pay with', name: 'PartnerMatrixLvlReq', request: { matrixType: 1 } },
  ])('refuses $name with $what', ({ name, request }) => {
    // A refusal must come before anything is taken, so the goods have to be the same afterwards.
    const before = player.belongings;
    expect(() => ask(name, request)).toThrow();
    expect(player.belongings).toEqual(before);
  });
});
