/*
 * Checks what a player owns and how it changes, on a game server without a network client. The
 * trades come first: what a successful one answers, and that a refused one leaves no trace. After
 * them come the ladder, which is paid through such trades, and the parts that last for one day.
 * Players are made afresh, but the server and its clock are shared.
 */
import { afterAll, describe, expect, it } from 'vitest';
import { pb } from '#pb';
import { equipmentId } from '../tables/content/equipment';
import { gemId } from '../tables/content/items';
import { item } from '../tables/itemIds';
import { GameServer } from './gameServer';
import { climb } from './ladder';
import type { Player, Trade } from './player';

const server = new GameServer({ debug: false });
afterAll(() => server.close());

let accounts = 0;
/**
 * A new account name for each call, so a test starts with the goods of a new role: 20 potions and
 * 10,000 gold.
 */
const newPlayer = (): Player => server.accounts.enter(`account${++accounts}`, 1);
const sword = equipmentId(1, 1, 1);
const potion = item.smallHealthPotion;

describe('a trade', () => {
  it('spends pieces of any kind and answers totals and differences', () => {
    const player = newPlayer();
    const { equips, gems } = player.give([sword, 1], [gemId(1, 1), 2]);
    const goods = player.trade({
      costs: [[potion, 20]],
      gains: [[item.gold, 5]],
      usedUp: [equips[0]!.id, gems[0]!.id],
    });
    // All 20 potions are spent, so they are reported as gone rather than with a count of 0.
    expect(goods).toMatchObject({ delEquips: [equips[0]!.id], delGems: [gems[0]!.id], delItems: [potion] });
    // Totals stand here, 10,000 and 5, while the changes below hold differences.
    expect(goods.userProps).toEqual(new Map([[item.gold, 10_005n]]));
    expect(goods.changes).toMatchObject([
      { index: potion, count: -20n },
      { index: item.gold, count: 5n },
    ]);
    // A client that missed this answer hears of it when it comes back.
    const { delEquips, delItems, gems: left } = player.belongings;
    expect({ delEquips, delItems, left }).toEqual({
      delEquips: [equips[0]!.id],
      delItems: [potion],
      left: [gems[1]],
    });
  });

  // Each stack of 11 and 10 could be paid alone, but together they are 21 of 20 potions. In the
  // last case 1 is the id of the sword given below, the first piece of a new player.
  it.each<{ refuses: string; trade: Trade }>([
    { refuses: 'a price that is not owned', trade: { costs: [[potion, 21]] } },
    {
      refuses: 'a price that is not owned in sum',
      trade: {
        costs: [
          [potion, 11],
          [potion, 10],
        ],
      },
    },
    { refuses: 'a negative price', trade: { costs: [[potion, -1000]] } },
    { refuses: 'a broken count', trade: { gains: [[item.gold, 0.5]] } },
    { refuses: 'no number', trade: { gains: [[item.gold, Number.NaN]] } },
    { refuses: 'more pieces than a bag holds', trade: { gains: [[sword, 2 ** 31 - 1]] } },
    { refuses: 'a piece that is not owned', trade: { usedUp: [999] } },
    { refuses: 'a piece that is spent twice', trade: { usedUp: [1, 1] } },
  ])('refuses $refuses and changes nothing', ({ trade }) => {
    const player = newPlayer();
    player.give([sword, 1]);
    const before = pb.encode(player.belongings);
    // The added gold would show if a trade gave before it checked; cases with gains of their own
    // replace it.
    expect(() => player.trade({ gains: [[item.gold, 1]], ...trade })).toThrow();
    expect(pb.encode(player.belongings)).toEqual(before);
  });
});

it('climbs a ladder rung by rung: for its price, from its level on, to the top', () => {
  const player = newPlayer();
  const levels: Record<number, number> = {};
  const step = () =>
    climb(player, levels, 7, (level) =>
      level <= 2 ? { costs: [[potion, 8]], roleLevel: level === 2 ? 30 : 1 } : undefined,
    );
  expect(step().level).toBe(1);
  expect(step).toThrow('30级');
  // Sets the level directly, to get past the second rung's condition.
  player.props.set(1, 30);
  expect(step().level).toBe(2);
  expect(step).toThrow('最高');
  // Two rungs at 8 potions leave 4 of 20, too few for the climb that is tried again from 0.
  expect(player.owned(potion)).toBe(4);
  levels[7] = 0;
  expect(step).toThrow('不足');
  expect(levels).toEqual({ 7: 0 });
});

it('keeps what belongs to a day until that day has passed', () => {
  const player = newPlayer();
  const draws = () => ({ count: 0 });
  const today = () => player.part(draws, player.clock.fiveOClockSeconds);
  server.clock.setTime(Date.parse('2030-05-06T20:00:00Z')); // four in the morning, in China
  today().count++;
  // 04:59 in China still belongs to the day before; the next step is 05:00, where the part is made
  // anew.
  server.clock.setTime(Date.parse('2030-05-06T20:59:00Z'));
  expect(today().count).toBe(1);
  server.clock.setTime(Date.parse('2030-05-06T21:00:00Z'));
  expect(today().count).toBe(0);
  // Midnight in China on Monday, 6 May, written in UTC; weeks turn at midnight, not at five.
  expect(new Date(server.clock.weekStartSeconds * 1000).toISOString()).toBe('2030-05-05T16:00:00.000Z');
});
