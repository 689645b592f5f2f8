/*
 * Plays the siege of the castle and the war of two guilds against a real GameServer, whose clock
 * and chance the tests set themselves. Founders get a stub session that records what is pushed to
 * them, requests go in through ask, and heardBy picks the recorded messages by class. A test
 * typically moves the clock to a moment of the week, calls live so that the server acts on it, and
 * then compares messages and guilds. The order matters: scenes open only after the clock has
 * reached their time, and for the merge also after a live.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { type MessageClass, pb } from '#pb';
import { copyScene } from '../../../tables/content/modes/copies';
import { item } from '../../../tables/itemIds';
import { GameServer } from '../../gameServer';
import type { Player } from '../../player';
import { type Actor, RobotActor } from '../../scene/actors';
import { lastSceneOf } from '../../scene/enterScene';
import { cutOff, whereaboutsOf } from '../../scene/whereabouts';
import { guildOf, guildsOn } from '../../social/guild/guilds';
import { siege } from './siege';
import { castleOf, handOver } from './siegeCastle';
import { StatueActor } from './siegeTroops';

/** 2027-01-02 is a Saturday, and guilds merge on Sundays; the server's clock shows UTC+8. */
const at = (day: number, time: string): number => Date.parse(`2027-01-0${day}T${time}+08:00`);

let server: GameServer;
/**
 * Not reset between tests, so account names stay unique through the whole run.
 */
let founders = 0;
const heard = new Map<Player, pb.Message[]>();

const ask = async <Answer>(player: Player, request: pb.Request<Answer>): Promise<Answer> => {
  const name = pb.nameOf(request)!;
  return (await server.answer(name, request, { player, isOpen: true } as never)) as Answer;
};
/**
 * Gives the whole history since the founding, oldest first; hence at(-1) for the latest. It works
 * only for players made by found().
 */
const heardBy = <Message extends pb.Message>(player: Player, type: MessageClass<Message>): Message[] =>
  heard.get(player)!.filter((it): it is Message => it instanceof type);
/**
 * setImmediate fires after the promise callbacks that are already waiting, so what the answer has
 * set going that way is done by then.
 */
const nextTurn = () => new Promise((resolve) => setImmediate(resolve));

async function enterScene(player: Player, sceneId: number): Promise<void> {
  await ask(player, new pb.CopyReadyReq({ sceneId }));
  await nextTurn();
}

/**
 * Player and guild share one name, so an expected text may mean either. The session is in place
 * before the guild is created, and thus records the messages of that as well.
 */
async function found(name: string): Promise<Player> {
  const player = server.accounts.enter(`founder${++founders}`, 1);
  player.nickName = name;
  const messages: pb.Message[] = [];
  heard.set(player, messages);
  player.session = { push: (message: pb.Message) => messages.push(message) } as never;
  player.give([item.ingot, 20_000], [item.gold, 1_000_000]);
  await ask(player, new pb.GuildCreateReq({ name }));
  return player;
}

/** The last of many blows. */
function fell(by: Player, isVictim: (actor: object) => boolean): void {
  const scene = by.part(whereaboutsOf).scene!;
  const victim = [...scene.actors.values()].find((actor) => isVictim(actor))!;
  // With 1 hp left any damage is enough, so the tests do not depend on the fighters' strength.
  victim.hp = 1;
  scene.strike(scene.players.get(by.userId)!, [victim], 1001, 0);
}
/**
 * The guild is looked up when an actor is tested, not when the predicate is made.
 */
const leaderOf = (player: Player) => (actor: object) =>
  actor instanceof StatueActor && actor.guild === guildOf(player);

beforeEach(() => {
  server = new GameServer({ debug: false });
  // Friday noon, outside both the siege and the merge. The fixed chance makes draws repeatable.
  server.clock.setTime(at(1, '12:00:00'));
  server.clock.setChance(() => 0.5);
});
afterEach(() => server.close());

it('takes donations within their limits, and pays them back by the outcome', async () => {
  const player = await found('听雨楼');
  const give = (val: number) => ask(player, new pb.CorvaskContributeReq({ val }));
  // Nothing, too little, negative, not whole, and more than the maximum of 5000.
  for (const val of [0, 999, -5000, 1000.5, 5001]) await expect(give(val)).rejects.toThrow('数量有误');
  await give(4500);
  expect(await ask(player, new pb.CorvaskContributeInfoReq())).toMatchObject({ cur: 4500, max: 5000 });
  // Only 500 are left below the maximum, so even the usual least amount is too much now.
  await expect(give(1000)).rejects.toThrow('数量有误');
  await give(500); // the rest may be less than the least
  await expect(give(1000)).rejects.toThrow('上限');

  server.clock.setTime(at(2, '20:10:00'));
  await expect(give(1000)).rejects.toThrow('暂停捐献');
  server.clock.setTime(at(2, '20:30:00'));
  // Setting the clock alone does nothing; live lets the server notice that the siege has ended. Of
  // the 5000 given, 4000 come back, four fifths.
  server.live(1);
  expect(heardBy(player, pb.MailNtf).at(-1)!.items).toMatchObject([{ index: item.ingot, count: 4000n }]);
  expect(await ask(player, new pb.CorvaskContributeInfoReq())).toMatchObject({ cur: 0 });
});

it('hands the castle to the guild that fells most leaders, and pays by rank', async () => {
  const winner = await found('听雨楼');
  const loser = await found('揽月阁');
  await expect(ask(winner, new pb.GuildFightEnterReq())).rejects.toThrow('尚未开启');
  server.clock.setTime(at(2, '20:00:00'));
  for (const player of [winner, loser]) {
    await ask(player, new pb.GuildFightEnterReq());
    await enterScene(player, copyScene.guildFight);
  }
  fell(winner, leaderOf(loser));
  expect(heardBy(loser, pb.GuildFightStatueDieNtf)).toMatchObject([{ killUserName: '听雨楼', score: 100 }]);
  const { dieStatues } = await ask(winner, new pb.FightCurrentDieStatueInfoReq());
  expect(dieStatues).toHaveLength(1);
  // The leader fell at 20:00, so it stays down until 20:01 at the earliest; dieTo is in seconds,
  // at() in milliseconds.
  expect(dieStatues[0]!.dieTo).toBeGreaterThanOrEqual(at(2, '20:01:00') / 1000);
  fell(loser, (actor) => actor === loser.part(whereaboutsOf).scene!.players.get(winner.userId));
  expect(heardBy(winner, pb.GuildFightUserDieNtf)).toMatchObject([{ count: 10, isFull: false }]);
  // One second more than the minute that the leader stays down.
  server.live(61_000);
  fell(winner, leaderOf(loser)); // it has risen again
  // The loser leaves before the end, which is why he is later expected to get his reward by mail
  // and no reward message.
  await ask(loser, new pb.CopyEndReq());

  server.clock.setTime(at(2, '20:30:00'));
  server.live(1);
  const castle = { corvaskGuildId: guildOf(winner)!.id };
  expect(heardBy(winner, pb.GuildFightEndRewardNtf)).toMatchObject([
    { ...castle, guildRank: 1, dragonCoinNum: 360 },
  ]);
  expect(heardBy(loser, pb.GuildFightEndRewardNtf)).toEqual([]);
  expect(heardBy(loser, pb.MailNtf).at(-1)!.items[0]).toMatchObject({ index: item.dragonCoin });
  expect(heardBy(loser, pb.CorvaskChangeInfoNtf)).toMatchObject([
    { ...castle, corvaskChairmanId: winner.userId, corvaskChairmanNickname: '听雨楼' },
  ]);
  // Entering twice would show up as an extra entry, since the list of news below is compared
  // exactly.
  for (let times = 0; times < 2; times++) siege.entered!(winner);
  const news = heardBy(loser, pb.ChatMessageNtf).map(({ eventId, Args }) => [eventId, ...Args]);
  expect(news).toEqual([
    [103, '听雨楼'],
    [106, '听雨楼'],
  ]);
  const lord = await ask(loser, new pb.GetCorvaskWinnerInfoReq());
  expect(lord).toMatchObject({ WinnerName: '听雨楼', guildName: '听雨楼' });
  await expect(enterScene(loser, copyScene.guildFight)).rejects.toThrow('尚未开启');

  server.clock.setTime(at(3, '00:00:00'));
  server.live(1);
  const gifts = [winner, loser].map((player) =>
    heardBy(player, pb.MailNtf).filter(({ title }) => title === 'Corvask红包'),
  );
  // An empty object matches any mail, but the lengths must agree: one gift for the winner, none
  // for the loser.
  expect(gifts).toMatchObject([[{}], []]);
});

it('robs the fallen of the gold that they have, and tells whose row of victories ends', async () => {
  const [one, other] = [await found('听雨楼'), await found('揽月阁')];
  server.clock.setTime(at(2, '20:00:00'));
  for (const fighter of [one, other]) await enterScene(fighter, copyScene.guildFight);
  const gold = [one, other].map((player) => player.owned(item.gold));
  const beat = (by: Player, victim: Player): void => {
    const scene = by.part(whereaboutsOf).scene!;
    fell(by, (actor) => actor === scene.players.get(victim.userId));
    // The fallen must stand again, as he strikes the next blow himself.
    scene.revive(victim, false);
  };
  beat(one, other);
  expect([one, other].map((player) => player.owned(item.gold))).toEqual([gold[0]! + 400, gold[1]! - 400]);
  // Leaves him 30, less than the 400 that a defeat cost before, to show that the loss stops at
  // what he owns.
  one.take([item.gold, one.owned(item.gold) - 30]);
  beat(other, one);
  expect(one.owned(item.gold)).toBe(0);
  // In the second entry coKill2 is 1: the row of one victory that the fallen had ends there. In
  // the first he had none.
  expect(heardBy(one, pb.FightKillBroadCastNtf).map(({ info }) => info)).toMatchObject([
    { killName: '听雨楼', dropGold: 400, coKill: 1, coKill2: 0 },
    { killName: '揽月阁', dropGold: 30, coKill: 1, coKill2: 1 },
  ]);
});

it('goes on when a guild is given up in the middle of it', async () => {
  const player = await found('听雨楼');
  const rival = await found('揽月阁');
  server.clock.setTime(at(2, '20:00:00'));
  for (const fighter of [player, rival]) await enterScene(fighter, copyScene.guildFight);
  fell(player, leaderOf(rival));
  // The founder removes himself, which gives up his guild while its leader and he are still in the
  // fight.
  await ask(rival, new pb.GuildKickReq({ id: rival.userId }));
  const { scene } = rival.part(whereaboutsOf);
  scene!.revive(rival, true);
  // Two minutes are longer than a fallen leader stays down, so the time for the lost guild's
  // leader to rise passes as well.
  server.live(121_000);
  expect(scene!.players.has(rival.userId)).toBe(true);
  server.clock.setTime(at(2, '20:30:00'));
  server.live(1);
  expect(heardBy(rival, pb.GuildFightEndRewardNtf)).toMatchObject([{ guildRank: 0 }]);
});

describe('A war of two guilds', () => {
  /** The first loser is struck down once, by a player or a robot; answers who has won. */
  async function war({ losers, winners }: { losers: readonly Player[]; winners: readonly Player[] }) {
    server.clock.setTime(at(3, '20:00:00'));
    // This run of the server picks the two guilds; before it checkMerge would refuse everybody.
    server.live(1);
    for (const player of [...losers, ...winners]) await enterScene(player, copyScene.guildMerge);
    const scene = losers[0]!.part(whereaboutsOf).scene!;
    const { actors, players } = scene;
    const victim = players.get(losers[0]!.userId)!;
    const isFoe = (actor: Actor) => actor instanceof RobotActor && actor.teamId !== victim.teamId;
    // Without a winning player any robot of another team strikes the blow, so the points go to its
    // guild.
    const foe = winners[0] ? players.get(winners[0].userId)! : [...actors.values()].find(isFoe)!;
    victim.hp = 1;
    // A single kill, 100 points to 0, decides the war.
    scene.strike(foe, [victim], 1001, 0);
    server.clock.setTime(at(3, '20:20:00'));
    server.live(1);
    return heardBy(losers[0]!, pb.GuildMergeFightEndNtf)[0]!.winGuildId;
  }

  it('lets the winner take in the other, whose leader has come', async () => {
    const winner = await found('听雨楼');
    const loser = await found('揽月阁');
    const lost = guildOf(loser)!;
    // Object.assign returns the guild itself, so the chain goes on to its member. Both numbers are
    // looked for in the winner's guild afterwards.
    Object.assign(lost, { money: 500 }).members.get(loser.userId)!.donatePoint = 30;
    await expect(enterScene(winner, copyScene.guildMerge)).rejects.toThrow('尚未开启');
    server.clock.setTime(at(3, '20:00:00'));
    // The guilds are fixed here, before the third is founded, so the outsider cannot become one of
    // the two.
    server.live(1);
    expect(heardBy(loser, pb.GuildMergeFightStartNtf)[0]!.guilds.map(({ guildName }) => guildName)).toEqual([
      '听雨楼',
      '揽月阁',
    ]);
    // Gives the losing guild something to pass on: the last castle message must name the winner's
    // guild.
    handOver(castleOf(loser), lost);
    const outsider = await found('青鸾殿');
    await expect(enterScene(outsider, copyScene.guildMerge)).rejects.toThrow('未参与');
    const guild = guildOf(winner)!;
    expect(await war({ losers: [loser], winners: [winner] })).toBe(guild.id);
    expect(guildOf(loser)).toBe(guild);
    expect(guild).toMatchObject({ money: 500 });
    expect(guild.members.get(loser.userId)).toMatchObject({ position: 7, donatePoint: 30 });
    expect(guildsOn(winner)).not.toContain(lost);
    expect(heardBy(loser, pb.CorvaskChangeInfoNtf).at(-1)).toMatchObject({ corvaskGuildId: guild.id });
  });

  it('takes points from nobody but who leaves it on his own, and leaves equal guilds as they are', async () => {
    const [one, other] = [await found('听雨楼'), await found('揽月阁')];
    const guilds = [one, other].map(guildOf);
    const scores = () => {
      const { guilds: told } = heardBy(other, pb.GuildMergeFightNtf).at(-1)!;
      // Looks the scores up by guild id, so the result follows the order of one and other whatever
      // order the message has.
      return guilds.map((guild) => told.find(({ guildId }) => guildId === guild!.id)!.score);
    };
    const fellEachOther = (by: Player, victim: Player): void => {
      const scene = by.part(whereaboutsOf).scene!;
      fell(by, (actor) => actor === scene.players.get(victim.userId));
      scene.revive(victim, false);
    };
    server.clock.setTime(at(3, '20:00:00'));
    server.live(1);
    for (const player of [one, other]) await enterScene(player, copyScene.guildMerge);
    fellEachOther(one, other);
    expect(scores()).toEqual([100, 0]);
    await ask(one, new pb.CopyEndReq());
    // Leaving by request costs him his 100 points, and the other hears of it at once.
    expect(scores()).toEqual([0, 0]);
    await enterScene(one, copyScene.guildMerge);
    fellEachOther(one, other);
    fellEachOther(other, one);
    const { players } = other.part(whereaboutsOf).scene!;
    // Values that a fresh entry would hardly give, so that finding them again proves that he
    // continued where he was.
    Object.assign(players.get(one.userId)!, { hp: 7, at: { x: 9, y: 9 } });
    cutOff(one);
    expect(lastSceneOf(one).sceneId).toBe(copyScene.guildMerge);
    await enterScene(one, copyScene.guildMerge);
    expect(players.get(one.userId)).toMatchObject({ hp: 7, at: { x: 9, y: 9 } });
    server.clock.setTime(at(3, '20:20:00'));
    server.live(1);
    // One kill each after the return makes 100 to 100. A draw names no winner, which reads as 0;
    // had the cut-off cost points, the other would have won.
    expect(heardBy(other, pb.GuildMergeFightEndNtf)).toMatchObject([{ winGuildId: 0 }]);
    expect([one, other].map(guildOf)).toEqual(guilds);
  });

  it('leaves players their guild when robots win', async () => {
    const loser = await found('揽月阁');
    const guild = guildOf(loser)!;
    // No player stands on the other side, so finish does not put the loser's guild at stake
    // although it has lost.
    expect(await war({ losers: [loser], winners: [] })).not.toBe(guild.id);
    expect(guildOf(loser)).toBe(guild);
    expect(heardBy(loser, pb.MailNtf).at(-1)).toMatchObject({ Content: expect.stringContaining('独立') });
  });

  it('leaves a guild alone whose leader has stayed away', async () => {
    const winner = await found('听雨楼');
    const leader = await found('揽月阁');
    const member = await found('青鸾殿');
    const guild = guildOf(leader)!;
    // He gives up his own guild first, so that he can join the leader's as a plain member.
    await ask(member, new pb.GuildKickReq({ id: member.userId }));
    server.clock.setTime(at(1, '15:00:00'));
    await ask(member, new pb.GuildApplyReq({ id: guild.id }));
    await ask(leader, new pb.GuildApproveReq({ approve: true, ids: [member.userId] }));
    // The leader is online but does not enter the scene. The defeat counts, yet the guild survives
    // because he is missing from the fighters.
    expect(await war({ losers: [member], winners: [winner] })).toBe(guildOf(winner)!.id);
    expect(guildOf(member)).toBe(guild);
  });
});
