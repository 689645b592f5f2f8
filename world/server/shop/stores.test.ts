/*
 * Runs store purchases and rune sales against a real GameServer with a fixed clock and a fresh
 * player for each test. It checks both what a request changes and that refused ones change
 * nothing.
 */
import { beforeEach, expect, it } from 'vitest';
import { ItemType } from '../../../src/shell/constants/itemKinds';
import { rowsOf } from '../../tables/build';
import { zodiacId } from '../../tables/content/items';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import { GameServer } from '../gameServer';
import type { Player } from '../player';
import { requestsOf } from './testRequests';

const dayMs = 86_400_000;
/** Ten times a day. */
const stones = [...rowsOf('stores').values()].find(({ itemId }) => itemId === item.refineStone)!.id!;
/**
 * Id of a row that exists only during a test.
 */
const onOtherShelf = 9101;

let player: Player;
beforeEach(() => {
  const server = new GameServer({ debug: true });
  server.clock.setTime(Date.UTC(2026, 0, 5, 2));
  player = server.accounts.enter('buyer', 1);
  player.props.set(item.gold, 1_000_000);
  const rows = rowsOf('stores') as Map<number, Row<'stores'>>;
  // A copy that differs from the stones only in id and type; type 9 is not among the open shelves.
  rows.set(onOtherShelf, { ...findRow('stores', stones), id: onOtherShelf, type: 9 });
  // Vitest runs the returned function after each test. The table is shared, so the added row has
  // to go.
  return () => {
    rows.delete(onOtherShelf);
    server.close();
  };
});
const { ask, pass } = requestsOf(() => player);
const buy = (id: number, count: number) => ask('StoreBuyGoodsReq', { id, count });

it('sells what is on its own shelves, as long as the stock of the day lasts', () => {
  buy(stones, 9);
  const owned = [player.owned(item.refineStone), player.owned(item.gold)];
  // Nine of ten are bought, so two more would make eleven.
  expect(() => buy(stones, 2)).toThrow('售罄');
  expect(() => buy(stones, -1)).toThrow('数量有误');
  expect(() => buy(onOtherShelf, 1)).toThrow('已下架');
  expect([player.owned(item.refineStone), player.owned(item.gold)]).toEqual(owned);
  pass(dayMs);
  buy(stones, 10);
  // Ten purchases bring 100 stones, ten with each.
  expect(player.owned(item.refineStone)).toBe(owned[0]! + 100);
});

it('buys runes from a player, but none that he wears', () => {
  player.give([zodiacId(1, 1), 2]);
  const [worn, spare] = [...player.pieces.zodiacs.keys()] as [number, number];
  // An owner other than 0 marks the rune as worn.
  player.pieces.zodiacs.get(worn)!.owner = 1;
  const sell = (...ids: number[]) =>
    ask('StoreSellGoodsReq', { goodsList: [{ type: ItemType.zodiacRune, ids, count: 1 }] });
  // One worn rune stops the whole sale; the spare one is still there to be sold next.
  expect(() => sell(spare, worn)).toThrow('佩戴');
  sell(spare);
  expect([...player.pieces.zodiacs.keys()]).toEqual([worn]);
});
