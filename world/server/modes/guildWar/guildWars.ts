/*
 * Runs the war between two guilds of a game server, from the choice of the opponents to the
 * merging of the loser into the winner. The update of the feature drives it: it picks the guilds
 * once the window has opened, and at the end calls finish and puts a fresh war in place. In
 * between, the rules from mergeFight collect points in the shared War object, robots' by guild and
 * players' by person. Entry checks, messages and the result read that same object.
 */
import { pb } from '#pb';
import { findRow } from '../../../tables/lookup';
import type { Feature } from '../../feature';
import type { GameServer } from '../../gameServer';
import { Refusal } from '../../handlers';
import type { Player } from '../../player';
import { PlayerActor, RobotActor } from '../../scene/actors';
import type { Scene, SceneRules } from '../../scene/Scene';
import { chairmanOf, type Guild, guildOf, guildsOn } from '../../social/guild/guilds';
import { absorb } from '../../social/guild/membership';
import { sendMail } from '../../social/mail';
import { inheritCastle } from './siege';
import { isOn, nextWindow, replan, type Window } from './siegeTimes';
import { campOf, comfort, middleOf, Troops, teamOfGuild } from './siegeTroops';

/**
 * Once a week two guilds fight for which of them takes in the other. Robots never take in players, and a guild of
 * players is at stake only when its leader has come to the fight himself.
 */

const row = findRow('mergeFights', 1)!;
const pointsOfKill = 100;
const soldiers = 3;

/** The war of one game server, the one that is on or the next. */
interface War extends Window {
  /** None before it has begun, and when nobody plays then. */
  guilds: readonly Guild[];
  /** Of robots, by guild. */
  readonly scores: Map<number, number>;
  /** What players have earned for their guilds. Who leaves the fight on his own gives it up. */
  readonly fighters: Map<Player, number>;
  scene: Scene | null;
}

const wars = () => new Map<number, War>();

const nextWar = ({ clock }: GameServer): War => ({
  ...nextWindow(clock, row),
  guilds: [],
  scores: new Map(),
  fighters: new Map(),
  scene: null,
});

/**
 * Stores a new war at once, so that the scene, the checks and the update work on one object and
 * not on copies of their own.
 */
function warOf({ server, serverId }: Pick<Player, 'server' | 'serverId'>): War {
  const all = server.part(wars);
  const war = all.get(serverId) ?? nextWar(server);
  all.set(serverId, war);
  return war;
}

/**
 * Players' points count for the guild they are in now, so they move with a player who changes
 * guilds. Robots with 200 and members with 100 and 0 make 300.
 */
function scoreOf({ scores, fighters }: War, guild: Guild): number {
  const members = [...fighters].filter(([player]) => guildOf(player) === guild);
  return members.reduce((sum, [, score]) => sum + score, scores.get(guild.id) ?? 0);
}

const infosOf = (war: War) =>
  war.guilds.map((guild) => ({ guildId: guild.id, guildName: guild.name, score: scoreOf(war, guild) }));

/** Those whose members play right now; a lone one gets the smallest of the others. */
function opponents(players: readonly Player[]): readonly Guild[] {
  // Any player will do; he only serves to reach the guilds of his server.
  const [somebody] = players;
  if (!somebody) return [];
  const guilds = guildsOn(somebody);
  const present = (guild: Guild): number =>
    players.filter((player) => player.session && guildOf(player) === guild).length;
  // Most members present first, then the smaller guild. With 2, 0 and 0 present and 5, 9 and 3
  // members, the first meets the third.
  const sorted = guilds.toSorted(
    (one, other) => present(other) - present(one) || one.members.size - other.members.size,
  );
  // An empty answer means no war yet: update asks again on its next run while the window lasts.
  return sorted[0] && sorted[1] && present(sorted[0]) > 0 ? sorted.slice(0, 2) : [];
}

const tellStart = (player: Player, war: War): void =>
  player.push(
    new pb.GuildMergeFightStartNtf({
      guilds: infosOf(war),
      remainTime: war.end - player.clock.nowSeconds,
    }),
  );

function finish(server: GameServer, war: War): void {
  const [one, other] = war.guilds;
  // Without a single player who joined, the war passes with no result and no mail.
  if (!one || !other || war.fighters.size === 0) return;
  const tell = (players: readonly Player[], text: string): void => {
    for (const player of players) sendMail(player, '行会合并战', text);
  };
  const lead = scoreOf(war, one) - scoreOf(war, other);
  if (lead === 0) {
    war.scene?.broadcast(new pb.GuildMergeFightEndNtf());
    tell(playersOf(server, one), `本行会与${other.name}战成平手，两会各自保持独立。`);
    tell(playersOf(server, other), `本行会与${one.name}战成平手，两会各自保持独立。`);
    return;
  }
  const [winner, loser] = lead > 0 ? [one, other] : [other, one];
  war.scene?.broadcast(new pb.GuildMergeFightEndNtf({ winGuildId: winner.id }));
  // Both lists are taken before absorb, so that the mails go by the old membership.
  const winners = playersOf(server, winner);
  const losers = playersOf(server, loser);
  const leader = server.players.get(chairmanOf(loser)?.id ?? 0);
  // A guild without players can be taken in freely. One with players needs a player among the
  // winners and its own leader among the fighters; having left again does not matter, since left()
  // keeps his entry.
  const isAtStake = losers.length === 0 || (winners.length > 0 && war.fighters.has(leader!));
  tell(winners, `本行会战胜${loser.name}，${isAtStake ? '对方的成员和资金并入本行会' : '对方保持独立'}。`);
  tell(losers, `本行会不敌${winner.name}，${isAtStake ? '全体成员并入该行会' : '但保持独立'}。`);
  if (!isAtStake) return;
  absorb(server, winner, loser);
  inheritCastle(server, winner, loser);
}

/**
 * Members whom the server does not know as players, such as robots, drop out here.
 */
const playersOf = ({ players }: GameServer, { members }: Guild): Player[] =>
  [...members.keys()].flatMap((id) => players.get(id) ?? []);

/** Whoever was cut off goes on there. */
export function mayReturnToMerge(player: Player): boolean {
  const war = warOf(player);
  // Having an entry in fighters is what sets this apart from checkMerge: he must have been in the
  // fight before.
  return isOn(war, player.clock) && war.fighters.has(player) && war.guilds.includes(guildOf(player)!);
}

export function checkMerge(player: Player): void {
  const war = warOf(player);
  if (!isOn(war, player.clock)) throw new Refusal(1, '行会合并战尚未开启');
  if (!war.guilds.includes(guildOf(player)!)) throw new Refusal(1, '您所在行会未参与本次合并战');
}

export function mergeFight(scene: Scene, host: Player): SceneRules {
  const { clock } = scene;
  const war = warOf(host);
  war.scene = scene;
  const troops = new Troops(scene);
  for (const [i, guild] of war.guilds.entries()) troops.enlist(guild, campOf(scene, i), soldiers);
  const tell = (): void =>
    scene.broadcast(
      new pb.GuildMergeFightNtf({ guilds: infosOf(war), remainTime: war.end - clock.nowSeconds }),
    );
  return {
    entry: middleOf(scene),
    admits: checkMerge,
    // The guild's id is hidden in the team number; fallen() gets it back by subtraction, so both
    // must keep to the same scheme.
    teamOf: (player) => teamOfGuild(guildOf(player)?.id ?? 0),
    joined(player) {
      // Keeps the points of somebody who comes back after being cut off; a newcomer starts at 0.
      war.fighters.set(player, war.fighters.get(player) ?? 0);
      troops.update(clock.nowMs);
      tell();
    },
    left(player) {
      // Set to 0 and not deleted: finish and mayReturnToMerge still have to know that he was here.
      war.fighters.set(player, 0);
      if (isOn(war, clock)) tell();
    },
    fallen(victim, by) {
      // A fallen player always scores, anything else only if troops.fell accepts it.
      if (victim instanceof PlayerActor) victim.player.push(new pb.FightUserDieNtf(comfort(victim.player)));
      else if (!troops.fell(victim)) return;
      // Undoes teamOfGuild, taking it to add the id to a fixed base: for guild 7, base + 7 - base
      // = 7.
      const guildId = by.teamId - teamOfGuild(0);
      const winner = by.controller;
      // A blow that belongs to a player counts for him, so he can lose it by leaving. A robot's
      // goes straight to its guild and stays.
      if (winner && !(by instanceof RobotActor))
        war.fighters.set(winner, (war.fighters.get(winner) ?? 0) + pointsOfKill);
      else war.scores.set(guildId, (war.scores.get(guildId) ?? 0) + pointsOfKill);
      tell();
    },
    update(nowMs) {
      if (isOn(war, clock)) troops.update(nowMs);
    },
  };
}

export const guildWars: Feature = {
  /** Who comes while it is on. */
  entered(player) {
    const war = warOf(player);
    if (isOn(war, player.clock) && war.guilds.includes(guildOf(player)!)) tellStart(player, war);
  },

  update(server) {
    const players = [...server.players.values()];
    for (const serverId of new Set(players.map((player) => player.serverId))) {
      const war = warOf({ server, serverId });
      const here = players.filter((player) => player.serverId === serverId);
      const now = server.clock.nowSeconds;
      replan(war, server.clock, row);
      // The finished war must be replaced at once, or the next update would finish it a second
      // time.
      if (now >= war.end) {
        finish(server, war);
        server.part(wars).set(serverId, nextWar(server));
      } else if (now >= war.start && war.guilds.length === 0) {
        // Chosen once: with two guilds set the branch is closed, and later arrivals change
        // nothing.
        war.guilds = opponents(here);
        for (const player of here) if (war.guilds.includes(guildOf(player)!)) tellStart(player, war);
      }
    }
  },
};
