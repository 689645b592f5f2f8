/*
 * Takes ingots for a coming siege, settles each siege when its time is up and tells clients who
 * holds the castle. Every update first lets the planned window move, then compares its end with
 * the clock; once that has passed, the best guild takes the castle, fighters get prizes, donors
 * get ingots back and an empty siege replaces the old one. Scores and fighters reach the
 * settlement through the castle's siege, which the battle fills. What players get at login, on
 * entering and on a new day depends on who holds the castle then.
 */
import { pb } from '#pb';
import { item } from '../../../tables/itemIds';
import { findRow } from '../../../tables/lookup';
import { daySeconds, hourSeconds } from '../../clock';
import { displayOf } from '../../core/hero';
import { rivalOf } from '../../core/rankings';
import type { Feature } from '../../feature';
import type { GameServer } from '../../gameServer';
import { Refusal } from '../../handlers';
import type { Player, Stack } from '../../player';
import { whereaboutsOf } from '../../scene/whereabouts';
import { announce } from '../../social/chat';
import { type Guild, guildOf, guildsOn, userOf } from '../../social/guild/guilds';
import { sendMail } from '../../social/mail';
import {
  type Castle,
  castleOf,
  castleRank,
  castlesOn,
  handOver,
  newSiege,
  rankedGuilds,
} from './siegeCastle';
import { checkSiege, fallenStatues, standingOf } from './siegeFight';
import { isOn, replan } from './siegeTimes';

/** The castle: who gives for its siege, who wins it, and what that brings. */

const row = findRow('guildFights', 1)!;
/** Clients forget after this time who holds the castle. */
const holdSeconds = 4 * daySeconds;
/**
 * Ingots of one player for one siege: 5,000 in all, and at least 1,000 at a time unless less than
 * that is left.
 */
const donation = { most: 5000, least: 1000 } as const;
const whole = 10_000;
/** Parts of 10,000 of a donation that come back. */
const interest = findRow('CorvaskContributeRewards', 1) as { interest: number; otherInterest: number };
/** What all of the server read over their home screens. */
const ticker = { taken: 103, lordHere: 106 } as const;
/** A lord with a shaky connection isn't announced again and again. */
const arrivalOf = () => ({ told: 0 });
const redBag: Stack = [item.boundIngot, 50];

/** By the guild's rank; those behind get the last. */
const prizes: readonly (readonly Stack[])[] = [
  [
    [item.dragonCoin, 300],
    [item.guildContribution, 500],
    [item.beastBlood, 5],
    [item.boundIngot, 200],
    [item.refineStone, 50],
    [item.gold, 200_000],
  ],
  [
    [item.dragonCoin, 200],
    [item.guildContribution, 300],
    [item.beastBlood, 3],
    [item.boundIngot, 100],
    [item.refineStone, 30],
    [item.gold, 100_000],
  ],
  [
    [item.dragonCoin, 100],
    [item.guildContribution, 200],
    [item.beastBlood, 1],
    [item.boundIngot, 50],
    [item.refineStone, 20],
    [item.gold, 50_000],
  ],
];

const playersOf = ({ players }: GameServer, { serverId }: Castle): Player[] =>
  [...players.values()].filter((player) => player.serverId === serverId);

/**
 * The order counts. The ranking comes before the handover, because the present holder wins ties
 * and handOver changes who that is; refunds come after it, because they go by the new holder. Any
 * player of the castle's server will do to ask for the ranking. If there is none, the holder stays
 * and only the siege is renewed.
 */
function end(server: GameServer, castle: Castle): void {
  const { siege } = castle;
  const players = playersOf(server, castle);
  const [somebody] = players;
  if (somebody) {
    const ranked = rankedGuilds(somebody);
    const holder = castle.lordId;
    const [winner] = ranked;
    // First place without points wins nothing, so the holder keeps the castle if no leader fell.
    // At 100 points each the holder counts as 100.5 and stays too.
    if (winner && siege.scores.get(winner.id)! > 0) handOver(castle, winner);
    for (const player of players) {
      const guild = guildOf(player);
      // Whoever has no guild, or one without an entry in the scores, gets place -1 and still a
      // prize.
      if (siege.fighters.has(player.userId)) reward(player, castle, guild ? ranked.indexOf(guild) : -1);
      const given = siege.donations.get(player.userId);
      if (given) payBack(player, given, guild?.id === castle.guildId);
    }
    // Comparing lords also catches a guild that wins again under a new chairman.
    if (castle.lordId !== holder) proclaim(server, castle, winner!, players);
  }
  // Drops scores, fighters and donations together, so everything that reads them has to come
  // before.
  castle.siege = newSiege(server.clock);
}

/** Who has left before gets it by mail. */
function reward(player: Player, { guildId, siege }: Castle, place: number): void {
  const guildRank = place + 1;
  // Place 4 is cut down to 2, the last list; place -1 finds nothing and falls back to that same
  // list.
  const [coins, ...others] = prizes[Math.min(place, prizes.length - 1)] ?? prizes.at(-1)!;
  // Relies on dragon coins standing first in each list. First place with 45 coins from the battle
  // makes one stack of 300 + 45 = 345.
  const dragonCoinNum = coins![1] + siege.fighters.get(player.userId)!.coins;
  const goods: Stack[] = [[item.dragonCoin, dragonCoinNum], ...others];
  const { scene } = player.part(whereaboutsOf);
  // Only someone connected and still on the siege's map gets the goods at once, with the closing
  // messages.
  if (player.session && scene?.row.idx === row.copyId) {
    player.push(new pb.GuildFightEndNtf());
    const goodsChanges = player.give(...goods);
    player.push(
      new pb.GuildFightEndRewardNtf({ corvaskGuildId: guildId, goodsChanges, dragonCoinNum, guildRank }),
    );
  } else sendMail(player, '攻城战奖励', `您所在行会的积分排名：${guildRank || '无'}。`, goods);
}

function payBack(player: Player, given: number, hasWon: boolean): void {
  // Rounded down: at a rate of 12,000 parts, 1,001 ingots come back as 1,201.
  const count = Math.floor((given * (hasWon ? interest.interest : interest.otherInterest)) / whole);
  const text = hasWon
    ? '行会夺得Corvask，您捐献的元宝连本带利返还。'
    : '行会未能夺得Corvask，您捐献的元宝部分返还。';
  sendMail(player, '攻城捐献返还', text, [[item.ingot, count]]);
}

/**
 * Takes guild and lord from the castle, so handOver has to run first.
 */
function proclaim(server: GameServer, castle: Castle, guild: Guild, players: readonly Player[]): void {
  const { name = '' } = userOf(server, guild, castle.lordId);
  const message = new pb.CorvaskChangeInfoNtf({
    corvaskGuildId: castle.guildId,
    corvaskChairmanId: castle.lordId,
    corvaskExpireTime: server.clock.nowSeconds + holdSeconds,
    corvaskWinGuildName: guild.name,
    corvaskChairmanNickname: name,
  });
  for (const player of players) player.push(message);
  announce(players[0]!, ticker.taken, [name]);
}

/** Who takes in a guild gets its castle with it. */
export function inheritCastle(server: GameServer, heir: Guild, former: Guild): void {
  for (const castle of castlesOn(server)) {
    if (castle.guildId !== former.id) continue;
    handOver(castle, heir);
    proclaim(server, castle, heir, playersOf(server, castle));
  }
}

export const siege: Feature = {
  answers: {
    GuildFightEnterReq(_, player) {
      checkSiege(player);
      return new pb.GuildFightEnterAck();
    },

    GuildFightLoadFightingInfoReq: (_, player) => new pb.GuildFightLoadFightingInfoAck(standingOf(player)),

    FightCurrentDieStatueInfoReq: (_, player) =>
      new pb.FightCurrentDieStatueInfoAck({ dieStatues: fallenStatues(player.part(whereaboutsOf).scene) }),

    GetCorvaskWinnerInfoReq(_, player) {
      const { guildId, lordId } = castleOf(player);
      const guild = guildsOn(player).find(({ id }) => id === guildId);
      // Without a lord, or when the holding guild is no longer on the server, the answer stays
      // empty.
      if (!guild || !lordId) return new pb.GetCorvaskWinnerInfoAck();
      // A lord who isn't among the players is looked up among the rivals for his looks.
      const lord = player.server.players.get(lordId);
      const { name, gender } = userOf(player.server, guild, lordId);
      return new pb.GetCorvaskWinnerInfoAck({
        display: lord ? displayOf(lord) : rivalOf(lordId)?.display,
        sex: gender,
        WinnerName: name,
        guildName: guild.name,
      });
    },

    CorvaskContributeInfoReq(_, player) {
      const cur = castleOf(player).siege.donations.get(player.userId) ?? 0;
      return new pb.CorvaskContributeInfoAck({ cur, max: donation.most, min: 0, showMin: donation.least });
    },

    CorvaskContributeReq({ val }, player) {
      if (!guildOf(player)) throw new Refusal(1, '尚未加入行会');
      const { siege } = castleOf(player);
      // This counts as on a few seconds before the start, so donations close that much earlier.
      if (isOn(siege, player.clock)) throw new Refusal(1, '攻城战进行中，暂停捐献');
      const given = siege.donations.get(player.userId) ?? 0;
      const left = donation.most - given;
      if (left <= 0) throw new Refusal(1, '捐献已达上限');
      // After 4,500 ingots only 500 are left, which lowers the minimum to 500: exactly that sum is
      // accepted then.
      if (!Number.isInteger(val) || val < Math.min(donation.least, left) || val > left)
        throw new Refusal(1, '捐献数量有误');
      // The donation is noted only once the ingots are taken; if take throws, nothing is counted.
      const goods = player.take([item.ingot, val]);
      siege.donations.set(player.userId, given + val);
      return new pb.CorvaskContributeAck({ goods });
    },
  },

  login: (player) => ({ corvask: castleRank(player) }),

  entered(player) {
    const arrival = player.part(arrivalOf);
    const { nowSeconds } = player.clock;
    // Ranks 0 and 1 are outsiders and plain members, so only the lord gets past. Told at second
    // 10,000, he is announced again from 13,600 on.
    if (castleRank(player) <= 1 || nowSeconds < arrival.told + hourSeconds) return;
    arrival.told = nowSeconds;
    announce(player, ticker.lordHere, [player.nickName]);
  },

  newDay(player) {
    if (castleRank(player))
      sendMail(player, 'Corvask红包', '您所在的行会坐镇Corvask，今日红包请查收。', [redBag]);
  },

  update(server) {
    const { clock } = server;
    for (const castle of castlesOn(server)) {
      // Moves the window in place and only to an earlier start, so donations already made stay
      // with the siege. It has to come before the check of the end, which uses the window.
      replan(castle.siege, clock, row);
      if (clock.nowSeconds >= castle.siege.end) end(server, castle);
    }
  },
};
