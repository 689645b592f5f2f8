/*
 * Tests guilds from founding to boss fights by sending requests to a real `GameServer` and looking
 * at the answers, and at the guild itself where answers don't tell. One server and one clock serve
 * all tests, and the clock is only put forward, so a test can't count on a particular time. Before
 * each test two new players get a guild of their own, which keeps the tests' guilds apart.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { item } from '../../../tables/itemIds';
import { findRow, rowWith } from '../../../tables/lookup';
import { rivalId } from '../../core/rankings';
import { GameServer } from '../../gameServer';
import type { Player } from '../../player';
import { paidOf } from '../../shop/paid';
import { bigBossFell, spendBigBossEntry } from './bigBoss';
import { addApplicants, guildOf } from './guilds';

let server: GameServer;
/**
 * Not set back between tests, so that later accounts and guilds get new names on the shared
 * server.
 */
let players = 0;
let chairman: Player;
let member: Player;

const ask = async <Answer>(player: Player, request: pb.Request<Answer>): Promise<Answer> => {
  const name = pb.nameOf(request)!;
  const answer = await server.answer(name, request, { player, isOpen: true } as never);
  return answer as Answer;
};
const enter = (): Player => {
  const player = server.accounts.enter(`somebody${++players}`, 1);
  player.give([item.ingot, 1000], [item.gold, 1_000_000]);
  return player;
};
/**
 * With 2 players so far the name ends in 三楼, with 13 in 四阁. The four characters at the end suffice
 * up to 39 players.
 */
const guildName = (): string =>
  `听雨${'一二三四五六七八九十'[players % 10]}${'楼阁殿堂'[Math.floor(players / 10)]}`;

beforeAll(() => {
  server = new GameServer({ debug: false });
});
afterAll(() => server.close());

beforeEach(async () => {
  chairman = enter();
  member = enter();
  const { guildInfo } = await ask(chairman, new pb.GuildCreateReq({ name: guildName() }));
  await ask(member, new pb.GuildApplyReq({ id: guildInfo!.id }));
  await ask(chairman, new pb.GuildApproveReq({ approve: true, ids: [member.userId] }));
});

it('takes in who was accepted, and lets him go', async () => {
  const { members } = await ask(member, new pb.GuildLoadMembersReq());
  expect(members.map(({ user, position }) => [user!.id, position])).toEqual([
    [chairman.userId, 1],
    [member.userId, 7],
  ]);
  await ask(chairman, new pb.GuildKickReq({ id: member.userId }));
  await expect(ask(member, new pb.GuildLoadMembersReq())).rejects.toThrow('尚未加入行会');
  await expect(ask(member, new pb.GuildApplyReq({ oneKey: true }))).rejects.toThrow('120分钟');
  // Moves on by exactly the wait, so the very moment it ends must already be enough.
  server.clock.setTime(server.clock.nowMs + 120 * 60_000);
  expect((await ask(member, new pb.GuildApplyReq({ oneKey: true }))).isAgree).toBe(true);
});

// Requests are built by functions because this table is read before `beforeEach` has set
// `chairman` and `member`.
it.each([
  { right: 'answer applications', request: () => new pb.GuildApproveReq({ approve: true, isAll: true }) },
  { right: 'build', request: () => new pb.GuildLvUpBuildingReq({ type: 1 }) },
  { right: 'write the notice', request: () => new pb.GuildEditReq({ type: 2, value: '到此一游' }) },
  { right: 'expel', request: () => new pb.GuildKickReq({ id: chairman.userId }) },
  { right: 'give ranks', request: () => new pb.GuildAssignReq({ id: member.userId, position: 1 }) },
])('lets nobody $right who may not', async ({ request }) => {
  await expect(ask(member, request())).rejects.toThrow('权限不足');
});

it('fills its last places, and its other officers hear of that, too', async () => {
  await ask(chairman, new pb.GuildAssignReq({ id: member.userId, position: 2 }));
  const guild = guildOf(chairman)!;
  guild.applicants.clear();
  // At level 1 the guild holds 20 + 5 = 25, so 23 places are free beside its two members. The loop
  // runs up to and including `place` and puts 24 robots in line, one too many.
  const place = 20 + 5 * guild.levels[1]! - guild.members.size;
  for (let i = 0; i <= place; i++) guild.applicants.set(rivalId(i, 0), server.clock.nowSeconds);
  // Watched only from here, so that news of his appointment doesn't count.
  const push = vi.spyOn(member, 'push');
  const approval = ask(chairman, new pb.GuildApproveReq({ approve: true, isAll: true }));
  // The request is refused although 23 robots got in; the one left over is the last in line.
  await expect(approval).rejects.toThrow('行会人数已满');
  expect([...guild.applicants.keys()]).toEqual([rivalId(place, 0)]);
  expect(push).toHaveBeenCalled();
});

it('keeps what members say to each other among them', async () => {
  const say = (player: Player) => ask(player, new pb.ChatSendReq({ type: 2, msgType: 1, msg: '今晚攻城' }));
  const stranger = enter();
  await expect(say(stranger)).rejects.toThrow('尚未加入行会');
  await say(member);
  const heard = async (player: Player) =>
    (await ask(player, new pb.ChatMessageListReq())).guildMsgs.map(({ msg, sender }) => [
      msg,
      sender!.guildPosition,
    ]);
  expect(await heard(chairman)).toEqual([['今晚攻城', 7]]);
  expect(await heard(stranger)).toEqual([]);

  // The pause between lines is counted for each player, so the chairman can call right after the
  // member has spoken. The id and the bar are cut off before the line is stored.
  await ask(chairman, new pb.ChatSendReq({ type: 2, msg: '910012|请兄弟们支援我!' }));
  expect((await heard(member)).at(-1)).toEqual(['请兄弟们支援我!', 1]);
});

async function donateForDays(): Promise<void> {
  for (const player of [chairman, member])
    for (let day = 0; day < 4; day++) {
      // A new day before each three gifts renews the count. The member comes last, so his latest
      // day is still running, and used up, when this returns.
      server.clock.setTime(server.clock.nowMs + 86_400_000);
      for (let gift = 0; gift < 3; gift++) await ask(player, new pb.GuildDonateReq({ type: 2 }));
    }
}

it('turns gifts of members into levels, as far as they go', async () => {
  await expect(ask(chairman, new pb.GuildLvUpBuildingReq({ type: 3 }))).rejects.toThrow('资金不足');
  await donateForDays();
  await expect(ask(member, new pb.GuildDonateReq({ type: 2 }))).rejects.toThrow('次数已用完');
  // Four days of three gifts make 12, each worth 300 points.
  expect(member.owned(item.guildContribution)).toBe(12 * 300);

  const ware = findRow('stores', 2102)!; // for shops of level 2
  const buy = () => ask(member, new pb.StoreBuyGoodsReq({ id: ware.id!, count: 1 }));
  await expect(buy()).rejects.toThrow('已下架');
  await ask(chairman, new pb.GuildLvUpBuildingReq({ type: 3 }));
  await buy();
  expect(member.owned(item.guildContribution)).toBe(12 * 300 - Math.floor(ware.price! * 0.96));
});

it('sells an officer no level but the one on his screen', async () => {
  await ask(chairman, new pb.GuildAssignReq({ id: member.userId, position: 2 }));
  await donateForDays();
  const open = async (player: Player) => (await ask(player, new pb.GuildOpenReq())).guildInfo!;
  const build = (player: Player) => ask(player, new pb.GuildLvUpBuildingReq({ type: 3 }));
  // Has to come before the chairman builds: the refusal below needs the old level on the member's
  // screen.
  await open(member);
  await build(chairman);
  const { money } = await open(chairman);
  await expect(build(member)).rejects.toThrow('建筑已升级');
  expect((await open(member)).money).toBe(money);
});

it('renews the list of applicants on the screens of officers', async () => {
  const news: unknown[] = [];
  chairman.push = (message) => void news.push(message);
  const { id } = (await ask(chairman, new pb.GuildOpenReq())).guildInfo!;
  const applicant = enter();
  for (const undo of [false, true]) {
    await ask(applicant, new pb.GuildApplyReq({ id, undo }));
    // `splice(0)` empties the list, so each round must bring exactly one message of its own, first
    // for the application and then for its withdrawal.
    expect(news.splice(0)).toMatchObject([
      { type: 3, userInfo: { user: { id: chairman.userId }, position: 1 } },
    ]);
  }
});

it('keeps players waiting for an answer, while robots who got none make room for others', async () => {
  const guild = guildOf(chairman)!;
  const applicant = enter();
  await ask(applicant, new pb.GuildApplyReq({ id: guild.id }));
  // Each call drops the robots of the one before and adds at most three, so together with the
  // player no more than four wait.
  for (let day = 0; day < 10; day++) addApplicants(server, guild);
  expect(guild.applicants.size).toBeLessThan(5);
  expect(guild.applicants.has(applicant.userId)).toBe(true);
});

it('shares boxes of slain bosses, one for each member, and opens the chest for their keys', async () => {
  server.monsterKilled(chairman, rowWith('monsters', 'attackType', 1)!.idx!, 1);
  const { boxs } = await ask(member, new pb.GuildTreasureReq());
  const [box] = boxs.filter(({ nickName }) => nickName === chairman.nickName);
  const take = (player: Player) => ask(player, new pb.GuildTreasureTakeReq({ id: box!.id, boxType: 2 }));
  await take(member);
  await take(chairman);
  await expect(take(member)).rejects.toThrow('没有可领取的宝箱');
  await expect(ask(member, new pb.GuildTreasureTurnOnReq())).rejects.toThrow('钥匙不足');
});

it('lets nobody set out for its boss without an entry, but everybody back to a fight that he has paid for', async () => {
  const setOut = () => ask(member, new pb.GuildBigBossPrepareReq());
  for (let fight = 0; fight < 3; fight++) {
    await setOut();
    spendBigBossEntry(member);
    // Works after the third payment, too, when no entry is left: this life of the boss is paid
    // for.
    await setOut();
    bigBossFell(server, guildOf(member)!.id);
    // Exactly the boss's rest of 600 seconds. Three rounds take 30 minutes, so an entry must need
    // longer than that to come back, or the last refusal fails.
    server.clock.setTime(server.clock.nowMs + 600_000);
  }
  await expect(setOut()).rejects.toThrow('挑战次数不足');
});

it('gives three fights a day against its boss, more to buyers and the highest members', async () => {
  const left = async () => (await ask(member, new pb.LoadGuildBigBossReq())).lessTimes;
  spendBigBossEntry(member);
  expect(await left()).toBe(2);
  await ask(member, new pb.GuildBigBossBuyEnterCountsReq());
  expect(await left()).toBe(3);
  // The score of level 5, set here without a purchase, brings one entry more.
  member.part(paidOf).vipScore = findRow('vips', 5)!.score!;
  expect(await left()).toBe(4);
});
