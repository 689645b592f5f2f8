/*
 * Plays whole race days against a real server in the process, over client connections, and checks
 * the payout odds separately by simulation. The server tests share one world whose clock is only
 * ever set forward, from 11:00 on the first day to noon on the second, so their order matters.
 * They move the time by control, send requests as clients, and wait for the pushed messages that
 * follow. The odds test needs no server: it has its own clock and drives the race model directly.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { pb } from '#pb';
import { startWorld, type World } from '../../../main';
import { copyScene } from '../../../tables/content/modes/copies';
import { item } from '../../../tables/itemIds';
import { Clock } from '../../clock';
import { TestClient } from '../../testClient';
import { RaceRun } from './RaceRun';
import { drawCrowd, leadsOf, oddsOf, returns } from './races';

const sceneId = copyScene.race;
const dayMs = 86_400_000;
/** Midnight of the server, some days ahead. */
const midnight = new Clock().dayStartSeconds * 1000 + 3 * dayMs;
/**
 * Hours may pass 24 and then fall on the next day: clockTime(35, 45) is 11:45 of the day after
 * midnight's.
 */
const clockTime = (hours: number, minutes = 0, seconds = 0): number =>
  midnight + ((hours * 60 + minutes) * 60 + seconds) * 1000;

let world: World;
beforeAll(async () => {
  world = await startWorld({ quiet: true });
});
afterAll(() => world.close());

/**
 * Creates the role, so it serves for a name's first login; a later one goes through
 * TestClient.enter alone.
 */
async function enter(name: string): Promise<TestClient> {
  world.control.createRole(name, { preset: 'master' });
  const client = await TestClient.enter(world.port, name);
  await client.ask(new pb.LoadUserInfoReq());
  return client;
}

/**
 * Entering is asked for first and confirmed by a push. The first object in that push is taken as
 * the player's own, and its id later stands as the attacker.
 */
const goToTrack = async (client: TestClient): Promise<pb.SceneObjInfo> => {
  await client.ask(new pb.CopyReadyReq({ sceneId }));
  return (await client.pushed(pb.SceneEnterNtf)).objs[0]!;
};
const bet = (client: TestClient, index: number, amount: number) =>
  client.ask(new pb.TortoiseBetReq({ index, bet: amount }));
const betsSeenBy = async (client: TestClient) => (await client.ask(new pb.TortoiseBetGetReq())).tortoiseBets;

it('runs a race from the first bet to the rewards, for those who watch and those who have left', async () => {
  const { control } = world;
  control.setTime(clockTime(11, 0));
  control.live(1); // the day turns before anybody is there
  const [watcher, leaver, stranger] = [
    await enter('watcher'),
    await enter('leaver'),
    await enter('stranger'),
  ];
  await expect(watcher.ask(new pb.TortoisePrepareReq())).rejects.toThrow('投资尚未开始');

  control.setTime(clockTime(11, 31));
  await expect(watcher.ask(new pb.CopyReadyReq({ sceneId }))).rejects.toThrow('请先报名参加比赛');
  for (const client of [watcher, leaver]) await client.ask(new pb.TortoisePrepareReq());
  // Whoever has joined comes and goes as he likes.
  await leaver.ask(new pb.TortoisePrepareReq());
  // The leaver has prepared twice but paid once: 2 joins are left of 3, and the lost one is
  // already on its way back.
  const { times, nextTimestamp } = await leaver.ask(new pb.TortoiseSyncParticipateTimesReq());
  expect({ times, isRecovering: nextTimestamp > 0 }).toEqual({ times: 2, isRecovering: true });
  const own = await goToTrack(watcher);
  await goToTrack(leaver);
  // At 11:31 the noon start is 29 minutes off, so the countdown is near 1740 seconds.
  const { tortoisesIds } = await watcher.pushed(pb.TortoiseFightInfoNtf, ({ countDown }) => countDown > 1700);
  expect(tortoisesIds).toHaveLength(4);

  const before = await betsSeenBy(watcher);
  // One below the least bet, a negative one, an index past the four racers, and one ingot above
  // the most that a player may bet in a race.
  for (const [index, amount, refusal] of [
    [0, 99, '投资金额有误'],
    [0, -100, '投资金额有误'],
    [4, 100, '投资金额有误'],
    [0, 10_001, '本场比赛投资已达上限'],
  ] as const)
    await expect(bet(watcher, index, amount)).rejects.toThrow(refusal);
  await expect(bet(stranger, 0, 100)).rejects.toThrow('请先进入赛场');
  await bet(watcher, 2, 4000);
  await bet(watcher, 2, 6000);
  // The limit holds for all racers together: 4000 and 6000 on racer 2 leave nothing for racer 1.
  await expect(bet(watcher, 1, 100)).rejects.toThrow('本场比赛投资已达上限');
  await bet(leaver, 2, 1000);
  const after = await betsSeenBy(watcher);
  // 10,000 of the watcher and 1000 of the leaver. The watcher has bet twice but counts as one
  // player.
  expect(after[2]).toMatchObject({
    totalBet: before[2]!.totalBet + 11_000,
    totalPlayer: before[2]!.totalPlayer + 2,
    myBet: 10_000,
  });
  // More money on a racer lowers his rate and raises that of the others.
  expect(after[2]!.rate).toBeLessThan(before[2]!.rate);
  expect(after[0]!.rate).toBeGreaterThan(before[0]!.rate);
  // He leaves with his bet standing, so his reward has to reach him by mail.
  await leaver.ask(new pb.CopyEndReq());

  control.setTime(clockTime(11, 59, 31));
  control.live(1);
  // The stranger has not joined, yet hears of the race: the notice goes beyond the track.
  await stranger.pushed(pb.ChatMessageNtf, ({ eventId }) => eventId === 104);
  await expect(bet(watcher, 2, 100)).rejects.toThrow('比赛已开始，不能加注');
  control.setTime(clockTime(12));
  control.live(1000);
  expect(await watcher.ask(new pb.TortoiseLastReq())).toMatchObject({ racing: true, end: false });
  // Before the start he could still have joined; now a bet would be needed.
  await expect(stranger.ask(new pb.TortoisePrepareReq())).rejects.toThrow('未进行投资');
  watcher.report(new pb.TortoiseUserJumpRpt());
  // Racer 2 carries the watcher's bet and gains speed from the blow, while racer 0 carries none
  // and loses some.
  for (const racer of [2, 0]) {
    const objIds = [tortoisesIds[racer]!];
    watcher.report(new pb.AttackRpt({ attackerId: own.objId, skillId: 1001, objIds }));
    const { change } = await watcher.pushed(pb.TortoiseMyChangeNtf, ({ change }) => change[racer] !== 0);
    expect(Math.sign(change[racer]!)).toBe(racer === 2 ? 1 : -1);
    control.live(1000);
  }

  // Long enough for all four to arrive and for the pause before the payout.
  control.live(150_000);
  const { tortoiseIdxs } = await watcher.pushed(
    pb.TortoiseReachEndInfoNtf,
    ({ tortoiseIdxs }) => tortoiseIdxs.length === 4,
  );
  const rank = tortoiseIdxs.indexOf(2) + 1;
  const award = await watcher.pushed(pb.TortoiseAwardNtf);
  expect(award).toMatchObject({ index: 2, betTortoiseRank: rank, myBet: 10_000 });
  // The winner pays the rate, the others a fixed part of the bet: second place returns 8000 of
  // 10,000.
  const share = [award.rate, 0.8, 0.4, 0.2][rank - 1]!;
  const ingots = award.items.find(({ index }) => index === item.ingot)!;
  // Winnings are rounded down to whole ingots, hence the tolerance of one.
  expect(Math.abs(Number(ingots.count) - 10_000 * share)).toBeLessThanOrEqual(1);
  expect((await leaver.pushed(pb.MailNtf)).Content).toContain(`蓝泥马获得第${rank}名`);
  expect(await watcher.ask(new pb.TortoiseLastReq())).toMatchObject({ racing: false, end: false });
  for (const client of [watcher, leaver, stranger]) client.close();
});

it('pays back a little less than was bet, whether on the favourite or on whom nobody believes in', () => {
  const clock = new Clock();
  let state = 1;
  // A seeded generator makes the 3000 races the same in each run. The products stay below 2 to the
  // power of 53, so they are exact, and the state never becomes 0.
  clock.setChance(() => (state = (state * 48_271) % 2_147_483_647) / 2_147_483_647);
  const races = 3000;
  const paid = [0, 0, 0, 0];
  for (let race = 0; race < races; race++) {
    // Sorted by money, index 0 is the favourite of each race, so the sums are by popularity and
    // not by racer.
    const crowd = drawCrowd(clock).sort((one, other) => other.ingots - one.ingots);
    const odds = oddsOf(crowd.map(({ ingots }) => ingots));
    const run = new RaceRun(0, clock, leadsOf(crowd));
    run.runTo(300_000);
    run.arrived.forEach((index, place) => {
      // The return of one ingot bet on this racer, averaged over the races: the odds if he wins,
      // else the fixed part for his place.
      paid[index]! += (place === 0 ? odds[index]! : returns[place - 1]! / 100) / races;
    });
  }
  // Each of the four may return between 0.82 and 1.02 of what was bet.
  for (const share of paid) expect(Math.abs(share - 0.92)).toBeLessThan(0.1);
});

it('gives joins back one by one, and sells further ones at rising prices', async () => {
  world.control.setTime(clockTime(17, 45));
  const client = await enter('joiner');
  const buy = () => client.ask(new pb.TortoiseBuyGameTimesReq());
  const price = async () => (await client.ask(new pb.TortoiseBuyGameTimesInfoReq())).price;
  const joins = async () => (await client.ask(new pb.TortoiseSyncParticipateTimesReq())).times;
  await expect(buy()).rejects.toThrow('进入次数已满');
  await client.ask(new pb.TortoisePrepareReq());
  expect([await joins(), await price()]).toEqual([2, 50]);
  await buy();
  // The bought join fills the count up again and clears the time at which the spent one was due.
  expect([await joins(), await price()]).toEqual([3, 100]);
  world.control.setTime(clockTime(20, 45));
  await client.ask(new pb.TortoisePrepareReq());
  expect(await joins()).toBe(2);
  // This is 00:45 of the next day, four hours after the join was spent at 20:45. It has come back,
  // and the new day has reset the price to 50.
  world.control.setTime(clockTime(24, 45));
  expect([await joins(), await price()]).toEqual([3, 50]);
  client.close();
});

it('takes back whom an outage has cost his place, and after the start only those who have bet', async () => {
  const { control, port } = world;
  control.setTime(clockTime(35, 45));
  const names = ['bettor', 'onlooker', 'homecomer'];
  for (const name of names) {
    const client = await enter(name);
    await client.ask(new pb.TortoisePrepareReq());
    await goToTrack(client);
    // All three have joined and entered. The bettor and the onlooker just lose their connection,
    // while the homecomer leaves the track himself first.
    if (name === 'bettor') await bet(client, 1, 100);
    if (name === 'homecomer') await client.ask(new pb.CopyEndReq());
    client.close();
  }
  // Logs each of them in again and lists those whose last scene is still the track. The
  // connections are closed again, so that it can be asked twice.
  const returns = async (): Promise<string[]> => {
    const back: string[] = [];
    for (const name of names) {
      const client = await TestClient.enter(port, name);
      const { user } = await client.ask(new pb.LoadUserInfoReq());
      if (user!.lastSceneCopy!.sceneId === sceneId) back.push(name);
      client.close();
    }
    return back;
  };
  expect(await returns()).toEqual(['bettor', 'onlooker']);
  // Noon of the second day: the race starts, and the onlooker's place is gone for want of a bet.
  control.setTime(clockTime(36));
  control.live(1000);
  expect(await returns()).toEqual(['bettor']);
});
