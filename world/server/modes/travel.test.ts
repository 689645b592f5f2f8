/*
 * Plays the travel board by handing requests straight to its handlers, with a fresh server for
 * each test. The die is loaded through the server's chance and days pass by setting its clock, so
 * walks, costs and daily limits come out the same on each run.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { pb } from '#pb';
import { gameConf } from '../../tables/content/settings/gameConf';
import { item } from '../../tables/itemIds';
import { GameServer } from '../gameServer';
import type { Player } from '../player';
import { travel } from './travel';

let server: GameServer;
let player: Player;

beforeEach(() => {
  server = new GameServer({ debug: false });
  player = server.accounts.enter('traveller', 1);
  player.give([item.ingot, 9000]);
});

/**
 * Finds the handler by the request's message name, so a test needs only the message and gets its
 * answer typed.
 */
function ask<Answer extends pb.Message>(request: pb.Request<Answer>): Answer {
  const name = pb.nameOf(request)! as keyof typeof travel.answers;
  const answer = travel.answers![name] as (request: pb.Message, player: Player) => pb.Message;
  return answer(request, player) as Answer;
}
const load = () => ask(new pb.LoadTrigramsCopyReq());
/** With this face of the die. */
function go(face: number): pb.TrigramsGoAck {
  // Face 3 sets the chance to 2/6. The value stays in force until the next throw.
  server.clock.setChance(() => (face - 1) / 6);
  return ask(new pb.TrigramsGoReq());
}

describe('the board of travels', () => {
  it('stops a walk at an enemy, and goes on without a die once he is paid off', () => {
    expect(go(3)).toMatchObject({ currentSights: 4, steps: 3, logs: [{ currentSights: 4 }] });
    // From 4 the throw leads to 8, but the enemy at 5 stops the walk. The log stays empty until he
    // is dealt with, and 8 remains the target.
    expect(go(4)).toMatchObject({ currentSights: 5, steps: 4, logs: [] });
    expect(load()).toMatchObject({ currentSights: 5, targetSights: 8 });
    expect(() => go(1)).toThrow('前路受阻');

    const ingots = player.owned(item.ingot);
    const skip = ask(new pb.TrigramsFightSkipReq());
    expect(skip).toMatchObject({ status: true, targetSights: 8, logs: [{ currentSights: 5 }] });
    expect(player.owned(item.ingot)).toBe(ingots - 15);
    expect(() => ask(new pb.TrigramsFightSkipReq())).toThrow('眼前并无敌人');
    // The face of 1 doesn't matter here: the walk first finishes its way to 8.
    expect(go(1)).toMatchObject({ currentSights: 8, logs: [{ currentSights: 8 }] });
    expect(load().logs.map(({ currentSights }) => currentSights)).toEqual([8, 5, 4]);
  });

  it('ends at the last sight, with a reward on top, until the run is begun anew', () => {
    // Walks with sixes and pays off the enemy on every fifth sight. The loop ends on reaching 30,
    // before the enemy there is paid, so the skip after it does that.
    for (let { currentSights } = load(); currentSights < 30; currentSights = go(6).currentSights)
      if (currentSights % 5 === 0) ask(new pb.TrigramsFightSkipReq());
    const { logs } = ask(new pb.TrigramsFightSkipReq());
    // The entry with sight 0 is the reward on top.
    expect(logs.map(({ currentSights }) => currentSights)).toEqual([0, 30]);
    expect(() => go(1)).toThrow('已走完');
    ask(new pb.TrigramsCopyFreshReq());
    expect(load()).toMatchObject({ currentSights: 1, targetSights: 1, logs: [], useFreshCount: 1 });
  });

  it('takes free refreshes first, then tokens, then ingots, and no more than a day allows', () => {
    const refresh = () => ask(new pb.TrigramsCopyFreshReq());
    player.give([item.travelToken, 2]);
    expect(load()).toMatchObject({ freshCount: 1, buyCount: 0 });
    // One free refresh and two tokens cover these three, so nothing is bought yet.
    for (let paid = 0; paid < 3; paid++) refresh();
    expect([player.owned(item.travelToken), load().buyCount]).toEqual([0, 0]);
    for (let paid = 0; paid < gameConf.freshCount; paid++) refresh();
    // The player had 1000 ingots before the 9000 given, and each bought refresh costs 50.
    expect([player.owned(item.ingot), load().buyCount]).toEqual([10_000 - 50 * gameConf.freshCount, 3]);
    expect(refresh).toThrow('已达到今日元宝购买上限');
    // Tokens still work after the limit on buying is reached; only the day's total stops them.
    player.give([item.travelToken, 9]);
    while (load().useFreshCount < gameConf.maxFreshCount) refresh();
    expect(refresh).toThrow('今日刷新次数已达到上限');
    // A day in milliseconds brings back the free refresh and clears both counts.
    server.clock.setTime(server.clock.nowMs + 86_400_000);
    expect(load()).toMatchObject({ freshCount: 1, useFreshCount: 0, buyCount: 0 });
  });
});
