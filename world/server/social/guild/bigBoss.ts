/*
 * Decides who may fight the guild's boss, and when, and counts the entries that players use, buy
 * and get back. `checkBigBossEntry` takes nothing; `spendBigBossEntry` uses up an entry and
 * remembers the boss's present life, so that one fight isn't paid for twice. `bigBossFell` sets
 * the time of the next rising, which starts the rest and, as it also stands for the life, ends
 * what was paid for. Entries are read through `today`, which first gives back those that are due.
 */
import { pb } from '#pb';
import { Privilege } from '../../../../src/shell/constants/Privilege';
import { item } from '../../../tables/itemIds';
import { findRow } from '../../../tables/lookup';
import type { Feature } from '../../feature';
import type { GameServer } from '../../gameServer';
import { Refusal } from '../../handlers';
import { fightRanks, rankingOf } from '../../modes/rankings';
import type { Player, Stack } from '../../player';
import { whereaboutsOf } from '../../scene/whereabouts';
import { fullPrivilege } from '../../shop/monthCards';
import { guildOf, ownGuild } from './guilds';

const boss = findRow('guildBigBosss', 1)!;
const recoverySeconds = 60 * boss.countRecover!;

/** Of a day. While entries are missing, `recoveredAt` is when the last one came back. */
const entriesOf = () => ({ used: 0, bought: 0, recoveredAt: 0 });
type Entries = ReturnType<typeof entriesOf>;

function today(player: Player): Entries {
  const { clock } = player;
  const entries = player.part(entriesOf, clock.dayStartSeconds);
  // Several entries may have come back since the last look. With 3 used, none bought and two
  // periods gone by, `used` falls to 1 and `recoveredAt` moves on by two periods, not to the
  // present, so time already waited for the next one isn't lost. Once none is short, it becomes 0,
  // which ends the loop.
  while (entries.recoveredAt && clock.nowSeconds >= entries.recoveredAt + recoverySeconds) {
    entries.used--;
    entries.recoveredAt = isShort(entries) ? entries.recoveredAt + recoverySeconds : 0;
  }
  return entries;
}
const isShort = ({ used, bought }: Entries): boolean => used > bought;

function entriesLeft(player: Player): number {
  const { used, bought } = today(player);
  return Number(boss.enterTimes) + fullPrivilege(player, Privilege.guildBossEntry) + bought - used;
}

/** By guild, when its boss rises again. */
const risings = () => new Map<number, number>();
const restSeconds = 10 * 60;

export function bigBossFell(server: GameServer, guildId: number): void {
  server.part(risings).set(guildId, server.clock.nowSeconds + restSeconds);
}

/** Seconds until it is there again; 0 while it lives. */
export function bigBossRests(server: GameServer, guildId: number): number {
  // A guild whose boss has not fallen yet has no time here and gets 0, as does one whose time has
  // passed.
  const risesAt = server.part(risings).get(guildId) ?? 0;
  return Math.max(0, risesAt - server.clock.nowSeconds);
}

/** Nothing for who cannot go there at all today. */
export function secondsToBigBoss(player: Player): number | undefined {
  const guild = guildOf(player);
  return guild && entriesLeft(player) > 0 ? bigBossRests(player.server, guild.id) : undefined;
}

/** For their share of the damage: what the boss shows goes to the first, less to all others. */
const prizes = [
  { startRankId: 1, endRankId: 1, row: 5 },
  { startRankId: 2, endRankId: 3, row: 4 },
  { startRankId: 4, endRankId: 999, row: 3 },
].map(({ row, ...ranks }) => ({
  ...ranks,
  goods: findRow('guildBossCfg', row)!.showAward!,
}));
/**
 * The rows run from the top rank down, so the first whose end isn't passed fits: rank 2 fails `2
 * <= 1` and takes the second row, for ranks 2 and 3. Ranks must not exceed 999.
 */
export const bigBossPrize = (rank: number): readonly Stack[] =>
  prizes.find(({ endRankId }) => rank <= endRankId)!.goods;

function checkBigBoss(player: Player): void {
  const { id } = ownGuild(player);
  if (bigBossRests(player.server, id) > 0) throw new Refusal(1, '首领尚未复活');
}

/** For which life of whose boss he has paid. Whoever is cut off comes back to it for nothing. */
const paidOf = () => ({ guildId: 0, life: 0 });
function lifeNow(player: Player): ReturnType<typeof paidOf> {
  const { id: guildId } = ownGuild(player);
  // The time of rising serves as the number of the life: 0 until the first fall, then what the
  // latest fall has set. Guild ids start at 1, so an untouched `paidOf` fits no guild.
  return { guildId, life: player.server.part(risings).get(guildId) ?? 0 };
}
function hasPaid(player: Player): boolean {
  const { guildId, life } = lifeNow(player);
  const paid = player.part(paidOf);
  return paid.guildId === guildId && paid.life === life;
}

export function checkBigBossEntry(player: Player): void {
  checkBigBoss(player);
  // Who has paid may return with no entries left, but not while the boss rests.
  if (entriesLeft(player) <= 0 && !hasPaid(player)) throw new Refusal(1, '挑战次数不足');
}

export function spendBigBossEntry(player: Player): void {
  if (hasPaid(player)) return;
  Object.assign(player.part(paidOf), lifeNow(player));
  const entries = today(player);
  entries.used++;
  // `||=` leaves a running wait alone: with entries spent at 100 and at 200 it still counts from
  // 100.
  if (isShort(entries)) entries.recoveredAt ||= player.clock.nowSeconds;
}

export const bigBoss: Feature = {
  answers: {
    LoadGuildBigBossReq(_, player) {
      const { bought, recoveredAt } = today(player);
      const coolTime = bigBossRests(player.server, guildOf(player)?.id ?? 0);
      return new pb.LoadGuildBigBossAck({
        coolTime,
        lessTimes: entriesLeft(player),
        buyTimes: bought,
        countRecover: recoveredAt,
      });
    },

    GuildBigBossPrepareReq(_, player) {
      checkBigBossEntry(player);
      return new pb.GuildBigBossPrepareAck();
    },

    GuildBigBossLoadFightInfoReq(_, player) {
      // The boss is taken to be the first monster in the scene that anybody has hurt; before the
      // first blow the answer is empty.
      const boss = player.part(whereaboutsOf).scene?.monsters.find(({ hurtBy }) => hurtBy.size > 0);
      if (!boss) return new pb.GuildBigBossLoadFightInfoAck();
      return new pb.GuildBigBossLoadFightInfoAck({
        ranks: fightRanks(rankingOf(boss, player.server)),
        myDamages: boss.hurtBy.get(player.userId) ?? 0,
      });
    },

    GuildBigBossRankConfReq: () =>
      new pb.GuildBigBossRankConfAck({
        userRank: prizes.map(({ goods, ...ranks }) => ({
          ...ranks,
          rewards: goods.map(([index, count]) => ({ index, count })),
        })),
      }),

    /** Each one costs more than the one before. */
    GuildBigBossBuyEnterCountsReq(_, player) {
      ownGuild(player);
      const entries = today(player);
      // Row 1 prices the first purchase of the day; where the rows end, so do the purchases.
      const row = findRow('buyCosts', entries.bought + 1);
      if (!row) throw new Refusal(1, '今日购买次数已用完');
      const goodsChanges = player.take([item.ingot, row.cost!]);
      entries.bought++;
      return new pb.GuildBigBossBuyEnterCountsAck({
        lessTimes: entriesLeft(player),
        buyTimes: entries.bought,
        goodsChanges,
      });
    },
  },
};
