/*
 * Plays through the fights with bosses, mostly over real connections to one world that the tests
 * share. Time in that world stands under the control of the tests and moves forward through pass,
 * so a later test begins where the clock was left; each test makes its own roles to stay
 * independent of the others. Helpers log in a strong role, enter a scene and strike until its
 * monsters are dead. Tests that jump far in time or reach into the state of a guild build a
 * GameServer of their own and call its requests directly.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { pb } from '#pb';
import { startWorld, type World } from '../../../main';
import { copyScene } from '../../../tables/content/modes/copies';
import { lord } from '../../../tables/content/monsters';
import { monsterOf, regions, sceneOf } from '../../../tables/content/regions';
import { item } from '../../../tables/itemIds';
import { findRow, rowWith } from '../../../tables/lookup';
import { combat } from '../../core/hero';
import { GameServer } from '../../gameServer';
import type { Player } from '../../player';
import { createRole } from '../../presets';
import { whereaboutsOf } from '../../scene/whereabouts';
import { requestsOf } from '../../shop/testRequests';
import { guildOf, membershipOf } from '../../social/guild/guilds';
import { TestClient } from '../../testClient';
import { multiBossFell, spendOnMultiBoss } from './multiBosses';

const [region] = regions as [(typeof regions)[number]];
const hourMs = 3_600_000;
const noon = Date.parse('2027-01-05T12:00:00+08:00');

let world: World;
let clock = noon;
beforeAll(async () => {
  world = await startWorld({ quiet: true });
  // Neither misses nor critical hits.
  world.control.setChance(() => 0.5);
  world.control.setTime(clock);
});
afterAll(() => world.close());

/**
 * Adds to the shared clock and hands the new moment to the world in one step, so that the variable
 * and the server agree. Tests compare times from the server with this variable.
 */
const pass = (ms: number): void => world.control.setTime((clock += ms));

let masters = 0;
async function enterAsMaster(): Promise<TestClient> {
  // A new number for each role, since the world is shared and names must not collide.
  const name = `hunter${++masters}`;
  world.control.createRole(name, { preset: 'master' });
  const client = await TestClient.enter(world.port, name);
  await client.ask(new pb.LoadUserInfoReq());
  return client;
}

async function enter(client: TestClient, sceneId: number, id = 0, line = 0): Promise<pb.SceneObjInfo[]> {
  // Old pushes are dropped first; otherwise the wait below could be met by the SceneEnterNtf of an
  // earlier scene. In the objects returned, the first is taken by the tests as the player's own
  // role.
  client.pushes.length = 0;
  await client.ask(new pb.CopyReadyReq({ sceneId, id, line }));
  const { objs } = await client.pushed(pb.SceneEnterNtf);
  return objs;
}

/** Strikes until nobody is left. */
async function clear(client: TestClient, [own, ...others]: pb.SceneObjInfo[]): Promise<void> {
  // Other players may stand among the objects, so just the monsters are fought, one after the
  // other.
  for (const foe of others.filter(({ monster }) => monster)) {
    const fell = ({ hurts }: pb.AttackEffectNtf) =>
      hurts.some(({ objId, death }) => objId === foe.objId && death === 1);
    // Looks through the pushes received so far for a hurt that killed this foe. A foe that cannot
    // be killed would keep the loop going until the test runs out of time.
    while (!client.pushes.some((push) => push instanceof pb.AttackEffectNtf && fell(push))) {
      // A second passes between blows, since the clock of the world does not have to move by
      // itself here.
      pass(1000);
      // He steps onto the foe's own position before striking, so that distance does not matter.
      client.report(new pb.SceneMoveRpt({ objId: own!.objId, x: foe.x, y: foe.y }));
      client.report(new pb.AttackRpt({ attackerId: own!.objId, skillId: 1001, objIds: [foe.objId] }));
      // Reports bring no answer to wait for. Waiting for the answer to a ping gives the server its
      // turn to handle them and send what came of the blow.
      await client.ask(new pb.PingReq());
    }
  }
}

/**
 * Ids count from 1 and regions from 0, so boss 3 belongs to regions[2].
 */
const bossOf = (id: number): number => copyScene.personalBoss(regions[id - 1]!);
const load = (client: TestClient) => client.ask(new pb.PersonalBossLoadReq());

// Three entries show when a chance is spent. The first is cut off before the start is reported and
// costs nothing, the second is started and costs one, and the third is the first fight with boss 3
// and is free, so the total stays at one less than before.
it('takes a chance for a fight that has begun, and none for the first one with a boss', async () => {
  const client = await enterAsMaster();
  const before = await load(client);
  expect(before.infos.slice(0, 4).map(({ status }) => status)).toEqual([1, 1, -1, -2]);

  await enter(client, bossOf(1), 1);
  await client.ask(new pb.CopyTransferInfoReq());
  client.report(new pb.CopyEndReq()); // cut off before the client was ready
  expect((await load(client)).times).toBe(before.times);

  await enter(client, bossOf(1), 1);
  // This report is what begins the fight; entering alone did not lower the count above.
  client.report(new pb.CopyStartAIRpt());
  expect((await load(client)).times).toBe(before.times - 1);

  const objs = await enter(client, bossOf(3), 3);
  client.report(new pb.CopyStartAIRpt());
  await clear(client, objs);
  expect(await client.pushed(pb.PersonalBossEndNtf)).toMatchObject({ result: 1 });
  const after = await load(client);
  expect(after.times).toBe(before.times - 1);
  // The victory changes two entries: the third goes from -1 to 1 with an award to fetch, and the
  // fourth from -2 to -1.
  expect(after.infos.slice(2, 4)).toMatchObject([{ status: 1, firstKillAward: true }, { status: -1 }]);

  await client.ask(new pb.PersonalBossTakeFirstAwardReq({ bossId: 3 }));
  await expect(client.ask(new pb.PersonalBossTakeFirstAwardReq({ bossId: 3 }))).rejects.toThrow('没有可领取');
  let chance = 0;
  // Walks through changing values, 0.618, then 0.236, then 0.854, instead of the fixed 0.5, so
  // that drops of differing likelihood come up while the run stays repeatable.
  world.control.setChance(() => (chance = (chance + 0.618) % 1));
  const { goodsChanges } = await client.ask(new pb.PersonalBossSweepReq({ bossId: 3 }));
  // Put back before the checks, because the other tests share this world and count on 0.5.
  world.control.setChance(() => 0.5);
  expect(goodsChanges!.equips.length, 'who sweeps finds equipment too').toBeGreaterThan(0);
  // Boss 3 is beaten but boss 4 is not, so the fifth is still closed.
  await expect(client.ask(new pb.CopyReadyReq({ sceneId: bossOf(5), id: 5 }))).rejects.toThrow('尚未解锁');
  client.close();
});

it('gives chances back hour by hour, and all of them at five', async () => {
  const client = await enterAsMaster();
  const { times } = await load(client);
  // Uses up exactly as many chances as the role has, by starting a fight each time and leaving it
  // for the next.
  for (let used = 0; used < times; used++) {
    await enter(client, bossOf(1), 1);
    client.report(new pb.CopyStartAIRpt());
  }
  expect((await load(client)).times).toBe(0);
  await expect(client.ask(new pb.CopyReadyReq({ sceneId: bossOf(1), id: 1 }))).rejects.toThrow('次数不足');
  await expect(client.ask(new pb.PersonalBossSweepReq({ bossId: 1 }))).rejects.toThrow();
  // Two and a half hours hold two full ones, so two chances are back and the third is under way.
  pass(2.5 * hourMs);
  const later = await load(client);
  expect(later.times).toBe(2);
  // The server gives seconds and the clock counts milliseconds. The next chance is at most one
  // hour off.
  expect(later.recoverTimesAt * 1000 - clock).toBeLessThanOrEqual(hourMs);
  // A whole day is sure to pass five o'clock, whatever the hour at which the test began.
  pass(24 * hourMs);
  expect((await load(client)).times).toBeGreaterThan(4);
  client.close();
});

// Follows one copy from the ticket to its closing. The owner opens it and calls for help, a guest
// comes by that call, the owner leaves, and the guest finishes the fight alone. The owner still
// gets his reward by mail, and the copy then stays shut for him too.
it('lets the owner of a ticket go back into his copy, and guests with him', async () => {
  const [owner, guest] = [await enterAsMaster(), await enterAsMaster()];
  const ticket = new pb.GiftUseReq({ itemId: item.tombTicket, count: 1 });
  const { sceneId } = await owner.ask(ticket);
  expect(sceneId).toBe(copyScene.party(2));
  const [own] = await enter(owner, sceneId);
  // A second ticket is refused while the first copy is open, and a guest who was not called cannot
  // enter by the scene id alone.
  await expect(owner.ask(ticket)).rejects.toThrow('尚未结束');
  await expect(guest.ask(new pb.CopyReadyReq({ sceneId }))).rejects.toThrow('已关闭');

  await owner.ask(new pb.MassMemberReq());
  await owner.pushed(pb.MultiplayerCopyStartTimeNtf, ({ lastMassTime }) => lastMassTime > 0);
  // The call carries the owner's user id and the scene id as strings. The guest passes the first
  // of them as the line, which leads him into this owner's copy.
  const { param } = await guest.pushed(pb.ChatMessageNtf, ({ modelId }) => modelId === 7);
  expect(param).toEqual([own!.user!.userId, sceneId].map(String));
  const objs = await enter(guest, sceneId, 0, Number(param[0]));
  expect(objs[0]!.teamId).toBe(own!.teamId);
  // The owner goes to an ordinary field, so that from here on the guest is alone with the
  // monsters.
  await owner.ask(new pb.CopyReadyReq({ sceneId: sceneOf(region) }));
  const { leftTime } = await guest.pushed(pb.MultiplayerCopyStartTimeNtf);
  expect(leftTime).toBeGreaterThan(0);
  await clear(guest, objs);
  expect(await guest.pushed(pb.MultiplayerCopyFightEndNtf)).toMatchObject({ result: 1 });
  // Waits for the push with no time left, which tells the owner that the copy is over, before
  // looking for his mail.
  await owner.pushed(pb.MultiplayerCopyStartTimeNtf, (push) => push.leftTime === 0);
  expect((await owner.pushed(pb.MailNtf)).items).not.toEqual([]);
  // Who follows an old call stays where he is.
  await expect(owner.ask(new pb.CopyPrepareReq({ sceneId }))).rejects.toThrow('已关闭');
  owner.close();
  guest.close();
});

// The fee is 10,000 gold: 25,000 falls to 15,000 on the first visit, stays there when he returns
// to the floor without having left it, and falls to 5000 on the next visit after a stay in the
// field. The last attempt fails because 5000 does not cover the fee.
it('takes the fee of a floor once for each visit, and none from a VIP', async () => {
  const role = world.control.createRole('visitor');
  // Gives the difference to what the role already has, so that he owns exactly 25,000 whatever he
  // was created with.
  role.give([item.gold, 25_000 - role.owned(item.gold)]);
  const client = await TestClient.enter(world.port, 'visitor');
  await client.ask(new pb.LoadUserInfoReq());
  const [floor, field] = [copyScene.bossHouse(region), sceneOf(region)];
  for (const { sceneId, left } of [
    { sceneId: floor, left: 15_000 },
    { sceneId: floor, left: 15_000 }, // was cut off
    { sceneId: field, left: 15_000 },
    { sceneId: floor, left: 5000 },
    { sceneId: field, left: 5000 },
  ]) {
    await enter(client, sceneId);
    expect(role.owned(item.gold)).toBe(left);
  }
  await expect(client.ask(new pb.CopyReadyReq({ sceneId: floor }))).rejects.toThrow();
  client.close();

  const vip = await enterAsMaster();
  // The master role pays nothing, so the answer carries no goods taken.
  expect((await vip.ask(new pb.CopyReadyReq({ sceneId: floor }))).goods).toBeUndefined();
  vip.close();
});

// After the third fight the count still shows 1 instead of 0, which is his way back into the fight
// he left. It goes to 0 when that boss falls without him, and to 2 when the time of the next
// chance comes first.
it.each([
  { ending: 'falls without him', falls: true, left: 0 },
  { ending: 'lives until one chance more is counted', falls: false, left: 2 },
])('lets who has left his last fight with a boss of many go back, until it $ending', ({ falls, left }) => {
  // A server of its own, so that its clock can jump without touching the world of the other tests.
  const server = new GameServer({ debug: false });
  const player = createRole(server, 'returning', { preset: 'master' });
  const { ask } = requestsOf(() => player);
  const counted = regions[3]!;
  const sceneId = copyScene.multiBoss(counted);
  const chances = (): pb.MultiplayerBossInfo => {
    const { bossInfo } = ask<pb.LoadMultiplayerBossAck>('LoadMultiplayerBossReq');
    return bossInfo.find(({ configBossId }) => configBossId === counted.id)!;
  };
  for (const [fight, lessTimes] of [2, 1, 1].entries()) {
    // The boss of the round before has to fall first; otherwise the next blow would belong to the
    // same fight and spend nothing.
    if (fight > 0) multiBossFell(player, sceneId);
    // Five minutes a round, fifteen in all, too little for a chance to come back by the hour in
    // between.
    server.clock.setTime(server.clock.nowMs + hourMs / 12);
    spendOnMultiBoss(player, sceneId);
    expect(chances().lessTimes).toBe(lessTimes);
  }
  if (falls) multiBossFell(player, sceneId);
  else server.clock.setTime(chances().countRecover * 1000);
  expect(chances().lessTimes).toBe(left);
  server.close();
});

it('takes a chance for the first blow at a boss of many, who is then dead for everybody', async () => {
  const [one, other] = [await enterAsMaster(), await enterAsMaster()];
  const counted = regions[3]!;
  const sceneId = copyScene.multiBoss(counted);
  const detail = async (client: TestClient) =>
    (await client.ask(new pb.LoadMultiplayerBossReq())).bossInfo.find(
      ({ configBossId }) => configBossId === counted.id,
    );
  /** The client announces the bosses that nobody has to wait for. */
  const refreshId = rowWith('functionAlerts', 'scenesId', sceneId)!.id!;
  const isAnnounced = async (): Promise<boolean> => {
    const { monsterTm } = await one.ask(new pb.AlterBossStatReq());
    // Zero seconds means that nobody has to wait. A missing entry or a longer wait both count as
    // not announced.
    return monsterTm.get(refreshId) === 0;
  };
  // Entering alone costs nothing: the count is still 3 after this, and falls to 2 once he has
  // struck.
  await enter(one, sceneId);
  expect(await detail(one)).toMatchObject({ lessTimes: 3, bossStatus: 1 });
  expect(await isAnnounced()).toBe(true);
  await clear(one, await enter(one, sceneId));
  expect(await isAnnounced()).toBe(false);
  expect(await detail(one)).toMatchObject({ lessTimes: 2, bossStatus: 2 });
  // The dead boss is shared while the chances are each player's own: the other keeps 3 but sees
  // status 2.
  expect(await detail(other)).toMatchObject({ lessTimes: 3, bossStatus: 2 });
  await expect(other.ask(new pb.CopyReadyReq({ sceneId }))).rejects.toThrow('已死亡');
  // The push for a risen boss goes to players for whom an update has seen it resting before. So
  // the world has to run a little while the boss is dead, before the clock jumps past its return.
  world.control.live(1000);
  pass(hourMs + 1000);
  await other.pushed(pb.RefreshBossPushNtf, (push) => push.refreshId === refreshId);
  expect(await detail(one)).toMatchObject({ lessTimes: 3, countRecover: 0, bossStatus: 1 });

  const kills = (await one.ask(new pb.WildBossFirstKillReq())).firstKills;
  const { monsterId } = kills[3]!;
  expect(kills[3]).toMatchObject({ rewardStat: 1 });
  await one.ask(new pb.WildBossFirstKillRewardReq({ monsterId }));
  await expect(one.ask(new pb.WildBossFirstKillRewardReq({ monsterId }))).rejects.toThrow('没有可领取');
  one.close();
  other.close();
});

it.each([
  { boss: 'boss of many', sceneId: copyScene.multiBoss(region) },
  { boss: 'beast of a guild', sceneId: copyScene.guildBoss },
])(
  'puts those who come at once on one side against the $boss, and rewards who has left before its end',
  async (row) => {
    const clients = [await enterAsMaster(), await enterAsMaster()] as const;
    const [one, other] = clients;
    // The two who entered last are the last two online, in the order of their clients.
    const [chairman, member] = world.control.online.slice(-2) as [Player, Player];
    // The member names himself here to leave his guild, and is then let into that of the chairman,
    // so that both fight the beast of one guild.
    await other.ask(new pb.GuildKickReq({ id: member.userId }));
    pass(3 * hourMs);
    await other.ask(new pb.GuildApplyReq({ id: guildOf(chairman)!.id }));
    await one.ask(new pb.GuildApproveReq({ isAll: true, approve: true }));

    // Both enter at the same time rather than in turn, since it is the simultaneous arrival that
    // must still put them in one scene and on one team.
    const entries = await Promise.all(clients.map((client) => enter(client, row.sceneId)));
    const [own, friend] = entries.map(([role]) => role!);
    await one.pushed(pb.SceneEnterNtf, ({ objs }) => objs.some(({ objId }) => objId === friend!.objId));
    expect(friend!.teamId).toBe(own!.teamId);

    const scene = chairman.part(whereaboutsOf).scene!;
    const [boss] = scene.monsters;
    const strike = ({ userId }: Player, health: number): void => {
      // The health is set right before the blow and so decides its outcome: with the largest safe
      // integer the boss survives the member's blow, and with 1 it dies from the chairman's. The
      // member has left by then and is rewarded by mail.
      boss!.hp = health;
      scene.strike(scene.players.get(userId)!, [boss!], 1001, 0);
    };
    strike(member, Number.MAX_SAFE_INTEGER);
    await other.ask(new pb.CopyEndReq());
    strike(chairman, 1);
    expect((await other.pushed(pb.MailNtf, ({ title }) => title === '首领奖励')).items).not.toEqual([]);
    for (const client of clients) client.close();
  },
);

it('is as strong against a guild when its weakest member opens the fight', async () => {
  const server = new GameServer({ debug: false });
  const healthFor = async (opener: Player): Promise<number> => {
    const { ask } = requestsOf(() => opener);
    ask('CopyReadyReq', { sceneId: copyScene.guildBoss });
    // The scene is not there yet when the request returns, so one turn of the event loop is let
    // pass before reading it.
    await new Promise((resolve) => setImmediate(resolve));
    const { maxHp } = opener.part(whereaboutsOf).scene!.monsters[0]!;
    // Leaves the fight, so that the second opener does not find the scene of the first.
    ask('CopyEndReq');
    return maxHp;
  };
  const strong = createRole(server, 'strong', { preset: 'master' });
  const weak = createRole(server, 'weak', { level: 40 });
  for (const player of [strong, weak]) player.session = { knowsPlayer: true, push() {} } as never;
  const guild = guildOf(strong)!;
  Object.assign(weak.part(membershipOf), { guildId: guild.id });
  // Membership is kept on both sides, in the player's own part and in the guild's list, so both
  // are set. The entry is copied from the strong member with another id and position.
  guild.members.set(weak.userId, { ...guild.members.get(strong.userId)!, id: weak.userId, position: 7 });
  expect(await healthFor(weak)).toBe(await healthFor(strong));
  server.close();
});

it('makes the owner of all runes of a lair stronger', async () => {
  const role = world.control.createRole('collector', { preset: 'novice' });
  const runes = findRow('wildBossMysteryBosss', copyScene.lair(region))!.collectZodiacId!;
  // Gives the runes one by one and notes the strength after each of them.
  const powers = runes.map((rune) => {
    role.give([rune, 1]);
    return combat(role);
  });
  expect(powers.at(-1)).toBeGreaterThan(powers[0]!);
  // Before the last rune the strength has not changed at all, so the set of those values holds a
  // single one; the gain comes with the full set.
  expect(new Set(powers.slice(0, -1)).size).toBe(1);
});

it('pays for each task of a floor of bosses, and sends what first kills have earned after who forgot it', () => {
  const server = new GameServer({ debug: false });
  const role = createRole(server, 'hunter');
  const { ask, pass: wait } = requestsOf(() => role);
  const floor = copyScene.bossHouse(region);
  const lordId = monsterOf(region, lord);
  const gold = role.owned(item.gold);
  // Two kills on the same day reach the tasks that ask for one or two; the gold checked below is
  // what they pay together.
  for (let kill = 0; kill < 2; kill++) server.monsterKilled(role, lordId, floor);
  expect(role.owned(item.gold)).toBe(gold + 15_000);

  const mails = () => ask<pb.MailLoadAck>('MailLoadReq').mails.filter(({ title }) => title === '首杀');
  // The award goes out once: after the first week there is one mail, and after the second there is
  // still one and no more.
  for (const week of [1, 2]) {
    wait(7 * 24 * hourMs);
    // The week is compared along with the number, so that a failure shows in which round it
    // happened.
    expect([week, mails().length]).toEqual([week, 1]);
  }
  expect(mails()[0]!.items).not.toEqual([]);
  server.close();
});
