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
const ask = <Answer>(player: Player, request: pb.Request<Answer> & object): Answer =>
  answers[pb.nameOf(request)!]!(request, player);
const ladder = (player: Player) => ask(player, new pb.ChampionLoadReq()).ranks;
const rankOf = (player: Player) => ladder(player).find(({ id }) => id === player.userId)!.myRank;
const mails = (player: Player) => mailsOf(player).map(({ title }) => title);

/** Answers how the challenger wins. */
function challenge(player: Player, { userId }: Pick<Player, 'userId'>): () => void {
  const { myRank: targetRank } = ladder(player).find(({ id }) => id === userId)!;
  ask(player, new pb.ChampionChallengeReq({ targetRank, userId }));
  const scene = new Scene(findRow('scenes', copyScene.arena)!, player.clock);
  scene.rules = arena(scene, player);
  scene.join(player);
  const foe = [...scene.actors.values()].find((it) => it instanceof RobotActor)!;
  return () => scene.rules.fallen!(foe, scene.players.get(player.userId)!);
}

it('The winner takes the place that the loser has by then, and the loser hears of it', () => {
  const [first, second, third] = ['one', 'two', 'three'].map((name) => server.accounts.enter(name, 1)) as [
    Player,
    Player,
    Player,
  ];
  const best = rankOf(first);
  expect([second, third].map(rankOf)).toEqual([best + 1, best + 2]);
  const [slow, fast] = [challenge(third, first), challenge(second, first)];
  fast();
  expect([first, second, third].map(rankOf)).toEqual([best + 1, best, best + 2]);
  slow();
  expect([first, second, third].map(rankOf)).toEqual([best + 2, best, best + 1]);
  expect(mails(first).slice(0, 2)).toEqual(['竞技场战报', '竞技场战报']);
  challenge(first, second)();
  expect(rankOf(first)).toBe(best);
});

it('Whoever is played by nobody gives up his place, too', () => {
  const player = server.accounts.enter('one', 1);
  const own = rankOf(player);
  const { id } = ladder(player).find(({ myRank }) => myRank === own - 1)!;
  challenge(player, { userId: id })();
  const places = [player.userId, id].map((each) => ladder(player).find((it) => it.id === each)?.myRank);
  expect(places).toEqual([own - 1, own]);
});

it('Places are rewarded once an evening, at nine', () => {
  const player = server.accounts.enter('one', 1);
  const evening = player.clock.dayStartSeconds * 1000 + 45 * 3_600_000;
  rankOf(player);
  server.clock.setTime(evening - 1000);
  server.live(400);
  const before = mails(player).length;
  server.live(1000);
  server.clock.setTime(evening + 3.5 * 3_600_000);
  server.live(400);
  const since = mails(player).slice(0, mails(player).length - before);
  expect(since.filter((title) => title === '竞技排名奖励')).toHaveLength(1);
});
