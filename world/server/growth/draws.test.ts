/*
 * Checks the summons and the wheel together with what both share: ingots in place of missing
 * items, luck, news of great prizes, limited packs and the weekly score. Handlers are called
 * directly, without sockets or sessions, on one server that all tests use. Each test gets a new
 * account and a fixed chance, so results depend on neither luck nor earlier tests.
 */
import { setImmediate } from 'node:timers/promises';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { wheelPrizes } from '../../tables/content/growth/wheel';
import { price } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { progressIn } from '../events/activities';
import { GameServer } from '../gameServer';
import type { Player } from '../player';
import { drawScore } from './draws';
import { summon } from './summon';
import { wheel } from './wheel';

const server = new GameServer({ debug: false });
afterAll(() => server.close());

let player: Player;
let accounts = 0;
const answers = { ...summon.answers, ...wheel.answers } as Record<
  string,
  (request: never, player: Player) => unknown
>;
/**
 * The call is synchronous, so a refusal is thrown straight into the expectation.
 */
const ask = <Answer>(name: string, request: object): Answer =>
  answers[name]!(request as never, player) as Answer;
const owned = (...ids: number[]): number[] => ids.map((id) => player.owned(id));

beforeEach(() => {
  // Set anew each time; at 0.9 the wheel stops on its last field, which a test below relies on.
  server.clock.setChance(() => 0.9);
  player = server.accounts.enter(`draws${++accounts}`, 1);
});

it.each([
  { what: 'two summons at once', name: 'ArtifactSummonReq', request: { times: 2 } },
  { what: 'fifty spins', name: 'TurntableReq', request: { times: 50 } },
  { what: 'more spins than he can pay', name: 'TurntableReq', request: { times: 10 } },
  { what: 'more summons than his ingots make up for', name: 'ArtifactSummonReq', request: { times: 50 } },
  { what: 'a pack for money without paying', name: 'ArtifactHelpBuyReq', request: { id: 4 } },
  { what: 'goods for points that he lacks', name: 'TurntableExchangeReq', request: { id: 1 } },
])('refuses $what', ({ name, request }) => {
  // Nine is one short of the ten spins asked for. Belongings are compared afterwards to show that
  // a refusal takes nothing.
  player.give([item.summonToken, 9]);
  const before = player.belongings;
  expect(() => ask(name, request)).toThrow();
  expect(player.belongings).toEqual(before);
});

it('takes the missing draw items in ingots', () => {
  player.give([item.summonToken, 4], [item.ingot, 1000]);
  // Read after the gift, since the expectation is relative to whatever the account holds. Four of
  // ten tokens are there, so six are missing at 60 ingots each, 360 in all.
  const [, ingots] = owned(item.summonToken, item.ingot);
  ask('ArtifactSummonReq', { times: 10 });
  expect(owned(item.summonToken, item.ingot)).toEqual([0, ingots! - 6 * 60]);
});

it('brings the praised prize at the latest when luck is full, and everybody hears of it', async () => {
  const push = vi.spyOn(server.accounts.enter(`hearer${accounts}`, 1), 'push');
  player.give([item.summonToken, 100]);
  const praised = 2_040_003;
  // The first fifty bring luck to 500, and the second fifty win the prize and reset it to 0.
  const luck = [1, 2].map(() => ask<pb.ArtifactSummonAck>('ArtifactSummonReq', { times: 50 }).luckyValue);
  expect([luck, owned(praised)]).toEqual([[500, 0], [1]]);
  // Lets work queued with setImmediate run before the pushes are read.
  await setImmediate();
  const news = push.mock.calls.flatMap(([message]) =>
    message instanceof pb.ChatMessageNtf ? [message] : [],
  );
  // Matching an array also fixes its length, so one piece of news is expected, not several.
  expect(news).toMatchObject([{ eventId: 101, Args: [player.nickName, `@item|${praised}@`] }]);
});

it('gives what lies on the fields of the wheel', () => {
  const [id, count] = wheelPrizes.at(-1)![1];
  player.give([item.summonToken, 10]);
  const before = player.owned(id);
  const { indexs } = ask<pb.TurntableAck>('TurntableReq', { times: 10 });
  expect(indexs).toEqual(Array(10).fill(wheelPrizes.length - 1));
  expect(player.owned(id) - before).toBe(10 * count);
});

it('sells each pack a few times, and again after five in the morning', () => {
  player.give([item.ingot, 20_000]);
  const buy = () => ask('ArtifactHelpBuyReq', { id: 3 });
  const packs = summon.offers![RechargeType.ARTIFACT_HELP]!;
  const order = { rechargeId: price(30), extends: '4' };
  buy();
  buy();
  // Books a paid order directly, in place of a payment.
  packs.sold!(player, order, {} as pb.Goods);
  expect(buy).toThrow('售罄');
  expect(packs.find(player, order)).toBeUndefined();
  const today = server.clock.nowMs;
  // A whole day later five o'clock has passed once. No timer can fire between these synchronous
  // lines, so the packs renew without an update of the server.
  server.clock.setTime(today + 86_400_000);
  buy();
  expect(packs.find(player, order)?.rechargeId).toBe(order.rechargeId);
  // The clock belongs to the shared server, so it is put back for the tests that follow.
  server.clock.setTime(today);
});

it('rewards the points of the draws once', () => {
  player.give([item.summonToken, 10]);
  ask('TurntableReq', { times: 10 });
  const progress = progressIn(player, drawScore.id);
  const claim = (index: number) => drawScore.redeem!(player, progress, { index } as pb.AiActivityRedeemReq);
  // Ten draws at 10 points make 100, enough for the first step but not for the 300 of the second.
  expect(claim(1).gains).not.toEqual([]);
  expect(() => claim(1)).toThrow('已获取');
  expect(() => claim(2)).toThrow('未达到');
});
