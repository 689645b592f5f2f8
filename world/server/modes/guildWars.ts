/*
 * Runs short fights in which players face three robots standing for another guild. One shared set
 * of rules keeps the score and decides when it is over; the two kinds of fight differ in the
 * messages they send and in what the end brings. They pass these in as two callbacks, one for each
 * change of the score and one for the end. The state is also kept by scene, so that a request for
 * the standing can be answered from outside the rules.
 */
import { pb } from '#pb';
import { spawnPoint } from '../../maps/plan';
import { item } from '../../tables/itemIds';
import type { Feature } from '../feature';
import type { Player } from '../player';
import type { RobotActor } from '../scene/actors';
import type { Scene, SceneRules } from '../scene/Scene';
import { whereaboutsOf } from '../scene/whereabouts';
import { guildOf, guildsOn } from '../social/guild/guilds';
import { addRobot, opponent } from './robots';

/** Guild against guild. Robots defend the other side. */

const defenders = 3;
const pointsOfKill = 100;
const fightSeconds = 180;
const personal = 1;
/**
 * One spawn point for each defender, so raising their number needs more entries here.
 */
const places = [6, 7, 11];

interface Side {
  guildId: number;
  name: string;
  logoId: number;
}

interface Battle {
  ownGuild: Side;
  foreignGuild: Side;
  /**
   * Points by user; the same points are also added to own, the total of the player's side.
   */
  scores: Map<number, number>;
  own: number;
  foreign: number;
}
const battles = new WeakMap<Scene, Battle>();

/** The player's guild, and one that stands against it. */
function sidesOf(player: Player): Pick<Battle, 'ownGuild' | 'foreignGuild'> {
  const guilds = guildsOn(player);
  // A player without a guild fights for the first one of the server, so at least one has to exist.
  // If there is no second, the guild stands against itself.
  const own = guildOf(player) ?? guilds[0]!;
  const foreign = guilds.find((guild) => guild !== own) ?? own;
  return {
    ownGuild: { guildId: own.id, name: own.name, logoId: 1 },
    foreignGuild: { guildId: foreign.id, name: foreign.name, logoId: 2 },
  };
}

/** Points for every fallen defender; over when none is left or the time is up. */
function battle(
  scene: Scene,
  host: Player,
  changed: (battle: Battle) => void,
  end: (battle: Battle) => void,
): SceneRules {
  const state: Battle = { ...sidesOf(host), scores: new Map(), own: 0, foreign: 0 };
  battles.set(scene, state);
  const endsAtMs = scene.clock.nowMs + fightSeconds * 1000;
  const robots = new Set<RobotActor>();
  let isOver = false;
  const finish = (): void => {
    // Updates go on after the time is up and would end the fight again and again; this keeps
    // rewards and closing messages to a single time.
    if (!isOver) end(state);
    isOver = true;
  };
  return {
    joined(player) {
      // Fills up to three defenders again at each arrival. With two left, a newcomer brings one,
      // and it takes the first place whichever of them had fallen.
      for (let i = 0; robots.size < defenders && i < defenders; i++) {
        robots.add(
          addRobot(scene, opponent(player, 10 + i), spawnPoint(scene.row.mapId!, places[i]!), player),
        );
      }
      // Someone who comes back keeps his points, and a newcomer shows up in the ranks with 0.
      state.scores.set(player.userId, state.scores.get(player.userId) ?? 0);
      changed(state);
    },
    fallen(victim, by) {
      // Needs both a defender as victim and a player behind the blow. Any other fall, such as a
      // player's, brings the other side 100 points.
      if (robots.has(victim as RobotActor) && by.controller) {
        const { userId } = by.controller;
        state.scores.set(userId, (state.scores.get(userId) ?? 0) + pointsOfKill);
        state.own += pointsOfKill;
        // Has to happen before the count below, which ends the fight at the last defender.
        robots.delete(victim as RobotActor);
      } else state.foreign += pointsOfKill;
      // Sent before the end, so that clients have the final score when the closing message
      // arrives.
      changed(state);
      if (robots.size === 0) finish();
    },
    update(now) {
      if (now >= endsAtMs) finish();
    },
  };
}

const scoresOf = ({ ownGuild, foreignGuild, own, foreign }: Battle) => [
  {
    guildScores: [
      { ...ownGuild, value: own },
      { ...foreignGuild, value: foreign },
    ],
  },
];
const ranksOf = ({ scores }: Battle, { players }: Player['server']) =>
  [...scores].map(([userId, score]) => ({
    userId,
    name: players.get(userId)?.nickName ?? '',
    avatar: players.get(userId)?.avatar ?? '',
    score: new Map([[personal, score]]),
  }));

export function castleSiege(scene: Scene, host: Player): SceneRules {
  const { server } = host;
  return battle(
    scene,
    host,
    (state) =>
      scene.broadcast(
        new pb.GuildFightingInfoNtf({
          scores: scoresOf(state),
          ranks: ranksOf(state, server),
          changeType: 1,
        }),
      ),
    ({ ownGuild }) => {
      scene.broadcast(new pb.GuildFightEndNtf());
      // Only those in the scene at the end get something, the same for each, whatever the score.
      for (const { player } of scene.players.values()) {
        const goodsChanges = player.give([item.dragonCoin, 100], [item.guildContribution, 200]);
        player.push(new pb.GuildFightEndRewardNtf({ corvaskGuildId: ownGuild.guildId, goodsChanges }));
      }
    },
  );
}

export function mergeFight(scene: Scene, host: Player): SceneRules {
  // The same length as the limit within the rules, but in seconds, for the countdown sent with
  // each change. At the end no goods are given; equal points, such as 100 to 100, make the
  // player's own guild the winner.
  const endsAt = scene.clock.nowSeconds + fightSeconds;
  return battle(
    scene,
    host,
    ({ ownGuild, foreignGuild, own, foreign }) =>
      scene.broadcast(
        new pb.GuildMergeFightNtf({
          guilds: [
            { guildId: ownGuild.guildId, guildName: ownGuild.name, score: own },
            { guildId: foreignGuild.guildId, guildName: foreignGuild.name, score: foreign },
          ],
          remainTime: endsAt - scene.clock.nowSeconds,
        }),
      ),
    ({ ownGuild, foreignGuild, own, foreign }) =>
      scene.broadcast(
        new pb.GuildMergeFightEndNtf({
          winGuildId: own >= foreign ? ownGuild.guildId : foreignGuild.guildId,
        }),
      ),
  );
}

export const guildWars: Feature = {
  answers: {
    GuildFightLoadFightingInfoReq(_, player) {
      const { scene } = player.part(whereaboutsOf);
      const state = scene && battles.get(scene);
      // Outside of a scene, or in one that these rules don't run, the answer is empty.
      if (!state) return new pb.GuildFightLoadFightingInfoAck();
      return new pb.GuildFightLoadFightingInfoAck({
        scores: scoresOf(state),
        ranks: ranksOf(state, player.server),
      });
    },
  },
};
