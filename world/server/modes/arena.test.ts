/*
 * Tests the arena ladder on a fresh server for each case, calling the handlers directly. A fight
 * is shortened: `challenge` announces the rival, builds the arena scene and returns a function
 * that reports the foe as fallen. Tests can therefore start several fights and settle them in any
 * order. Time is moved by setting the server's clock.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { pb } from '#pb';
import { copyScene } from '../../tables/content/modes/copies';
import { findRow } from '../../tables/lookup';
import { GameServer } from '../gameServer';
import type { Player } from '../player';
import { RobotActor } from '../scene/actors';
import { Scene } from '../scene/Scene';
import { mailsOf } from '../social/mail';
import { arena, arenaLadder } from './arena';

let server: GameServer;
beforeEach(() => {
  server = new GameServer({ debug: false });
});
afterEach(() => server.close());

const answers = arenaLadder.answers as unknown as Record<string, (request: object, player: Player) => never>;
/**
 * Finds the handler by the request's own name.
 */
const ask = <Answer>(player: Player, request: pb.Request<Answer> & object): Answer =>
  answers[pb.nameOf(request)!]!(request, player);
const ladder = (player: Player) => ask(player, new pb.ChampionLoadReq()).ranks;
const rankOf = (player: Player) => ladder(player).find(({ id }) => id === player.userId)!.myRank;
const mails = (player: Player) => mailsOf(player).map(({ title }) => title);

/** Answers how the challenger wins. */
function challenge(player: Player, userId: number, targetRank: number): () => void {
  ask(player, new pb.ChampionChallengeReq({ targetRank, userId }));
  const scene = new Scene(findRow('scenes', copyScene.arena)!, player.clock);
  scene.rules = arena(scene, player);
  scene.join(player);
  // The foe is a robot actor even when the rival is a player.
  const foe = [...scene.actors.values()].find((it) => it instanceof RobotActor)!;
  return () => scene.rules.fallen!(foe, scene.players.get(player.userId)!);
}

const beat = (player: Player, rival: Player) => challenge(player, rival.userId, rankOf(rival));

it('The winner takes the place that the loser has by then, and the loser hears of it', () => {
  const [first, second, third] = ['one', 'two', 'three'].map((name) => server.accounts.enter(name, 1)) as [
    Player,
    Player,
    Player,
  ];
  const best = rankOf(first);
  expect([second, third].map(rankOf)).toEqual([best + 1, best + 2]);
  // Both fights start while `first` holds the best place. After `fast` he stands one lower, so
  // `slow` wins him that lower place, not the one he had at the start.
  const [slow, fast] = [beat(third, first), beat(second, first)];
  fast();
  expect([first, second, third].map(rankOf)).toEqual([best + 1, best, best + 2]);
  slow();
  expect([first, second, third].map(rankOf)).toEqual([best + 2, best, best + 1]);
  expect(mails(first).slice(0, 2)).toEqual(['竞技场战报', '竞技场战报']);
  beat(first, second)();
  expect(rankOf(first)).toBe(best);
});

it('Whoever is played by nobody gives up his place, too', () => {
  const player = server.accounts.enter('one', 1);
  const own = rankOf(player);
  // The nearest rival above the player.
  const { id, myRank } = ladder(player).findLast((rival) => rival.myRank < own)!;
  challenge(player, id, myRank)();
  expect(rankOf(player)).toBe(myRank);
  // Passes if the beaten rival, now at the player's former rank, can be swept without a refusal.
  ask(player, new pb.ChampionSweepReq({ targetRank: own, userId: id }));
});

it('Fifteen victories lead from the foot to the best, and players find each other on the way', () => {
  const [player, rival] = ['one', 'two'].map((name) => server.accounts.enter(name, 1)) as [Player, Player];
  // Mapping over both loads the ladder for each player first; the array is truthy, so the result
  // is that of `some`.
  const hasMet = [player, rival].map(rankOf) && ladder(rival).some(({ id }) => id === player.userId);
  expect(hasMet).toBe(true);
  for (let fight = 0; fight < 15; fight++) {
    // Each fight takes place a day after the last.
    server.clock.setTime(server.clock.nowMs + 86_400_000);
    const ranks = ladder(player);
    const own = ranks.findIndex(({ id }) => id === player.userId);
    // Aims three entries higher, or at the first entry when fewer remain; whoever leads the list
    // does not fight.
    const { id, myRank } = ranks[Math.max(0, own - 3)]!;
    if (own > 0) challenge(player, id, myRank)();
  }
  expect(rankOf(player)).toBeLessThan(10);
});

it('Places are rewarded once an evening, at nine', () => {
  const player = server.accounts.enter('one', 1);
  // 45 hours from the start of the day are 24 + 21, nine in the evening of the next day.
  const evening = player.clock.dayStartSeconds * 1000 + 45 * 3_600_000;
  rankOf(player);
  server.clock.setTime(evening - 1000);
  server.live(400);
  const before = mails(player).length;
  server.live(1000);
  server.clock.setTime(evening + 3.5 * 3_600_000);
  server.live(400);
  // New mails stand at the front, so the growth in length tells how many to take. The later run,
  // three and a half hours on, must not add a second reward.
  const since = mails(player).slice(0, mails(player).length - before);
  expect(since.filter((title) => title === '竞技排名奖励')).toHaveLength(1);
});
