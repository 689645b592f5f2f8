/*
 * Builds the rules of three kinds of scene in which many fight the same bosses. In the first two,
 * the damage done to a boss is ranked when it falls, and the ranking decides the goods: who is
 * still in the scene gets them with the result, who has left gets them by mail. Their update
 * brings the boss back once its rest is over. The third pays nothing here and tells its visitors
 * where the bosses stand and when the fallen ones return.
 */
import { pb } from '#pb';
import { item } from '../../../tables/itemIds';
import { findRow } from '../../../tables/lookup';
import { combat } from '../../core/hero';
import { noteAuctioned } from '../../items/auctionShares';
import type { Player, Stack } from '../../player';
import { type Actor, allies, MonsterActor, PlayerActor } from '../../scene/actors';
import type { Scene, SceneRules } from '../../scene/Scene';
import {
  bigBossFell,
  bigBossPrize,
  bigBossRests,
  checkBigBossEntry,
  spendBigBossEntry,
} from '../../social/guild/bigBoss';
import { type Guild, ownGuild } from '../../social/guild/guilds';
import { sendMail } from '../../social/mail';
import { items } from '../prize';
import { type Ranked, rankInfos, rankingOf, rankingTicker } from '../rankings';
import { checkMultiBoss, isMultiBossAlive, multiBossFell, rankReward, spendOnMultiBoss } from './multiBosses';

/** Bosses and places that many fight together. */

const timedRewardMs = 15_000;

const briefOf = ({ userId: id, nickName: name, avatar, level: lvl, sex: gender }: Player) => ({
  id,
  name,
  avatar,
  lvl,
  gender,
});
/** For who has left the fight: his client shows no result any more. */
const sendAfter = (player: Player, { row }: MonsterActor, rank: number, goods: readonly Stack[]): void =>
  sendMail(player, '首领奖励', `您对${row.name}的伤害排名第${rank}，特发此奖励。`, goods);
const totalOf = (ranking: readonly Ranked[]): number => ranking.reduce((sum, { damage }) => sum + damage, 0);

/** Many players, small gifts while it lasts, and at the end something for joining, for the last blow and by rank. */
export function multiBoss(scene: Scene, player: Player): SceneRules {
  const { server } = player;
  const sceneId = scene.row.idx!;
  scene.populate();
  // The first gift is due 15 seconds after the scene is set up, not after the first blow.
  let nextRewardAtMs = scene.clock.nowMs + timedRewardMs;
  const tellRanking = rankingTicker(scene, server);
  // Pays everybody in the ranking once the boss has fallen. The killer is null when no player
  // stands behind the last blow; then nobody gets the break stones and the result names no last
  // killer.
  const end = (boss: MonsterActor, killer: Player | null): void => {
    const ranking = rankingOf(boss, server);
    const ranks = rankInfos(ranking);
    for (const { player, rank } of ranking) {
      const joined: Stack[] = [[item.starStone, 2]];
      const ranked = rankReward(sceneId, rank);
      const last: Stack[] = player === killer ? [[item.breakStone, 3]] : [];
      const goods = [...joined, ...ranked, ...last];
      // Someone who hit the boss and went away still has his rank and gets the same goods, but
      // there is no fight to end for him.
      if (!scene.players.has(player.userId)) {
        sendAfter(player, boss, rank, goods);
        continue;
      }
      const result = {
        dropItemsJoin: items(joined),
        dropItemsRank: items(ranked),
        dropItemsKill: items(last),
        lastKill: killer ? briefOf(killer) : undefined,
        ranks,
        rank: ranks[rank - 1],
        totalScore: totalOf(ranking),
      };
      // The goods are handed out inside the callback, because the message carries the changes that
      // giving returns.
      scene.endFor(player, () =>
        player.push(new pb.MultiplayerBossFightEndNtf({ goodsChanges: player.give(...goods), ...result })),
      );
    }
  };
  return {
    admits: (newcomer) => checkMultiBoss(newcomer, sceneId),
    teamOf: () => allies,
    hurt(victim, { controller }) {
      // May run at each blow: spendOnMultiBoss charges once per life of the boss and returns at
      // once after that. Blows without a controlling player cost nobody anything.
      if (controller && victim instanceof MonsterActor) spendOnMultiBoss(controller, sceneId);
    },
    fallen(victim, by) {
      if (!(victim instanceof MonsterActor)) return;
      // Sets the time of revival, which keeps update from filling the scene again at once. The
      // player who opened the scene stands in for his game server here, since lives are kept by
      // server and boss.
      multiBossFell(player, sceneId);
      end(victim, by.controller);
    },
    update(now) {
      // Those who have stayed see it come back.
      if (scene.monsters.length === 0 && isMultiBossAlive(player, sceneId)) scene.populate();
      tellRanking(now);
      if (now < nextRewardAtMs) return;
      // Counted from now and not from the missed moment, so a late update gives one gift and not
      // several in a row.
      nextRewardAtMs = now + timedRewardMs;
      // Gifts go to those who have hurt this boss and are still in the scene; while no monster is
      // hurt, nobody gets one.
      const boss = scene.monsters.find(({ hurtBy }) => hurtBy.size > 0);
      for (const { player } of scene.players.values()) {
        if (!boss?.hurtBy.has(player.userId)) continue;
        const goodsChange = player.give([item.gold, 1000], [item.refineStone, 1]);
        player.push(new pb.FightingBossTimeRewardNtf({ goodsChange }));
      }
    },
  };
}

/** How many it takes to fell a guild's boss in the usual time. */
const bossFighters = 4;

/** Of the strongest members who play right now: the boss is the same whoever of them opens the fight. */
function strengthOf({ members }: Guild, host: Player): number {
  // A player can be known to the server without a session; such members don't count as present.
  const present = [...host.server.players.values()].filter((it) => it.session && members.has(it.userId));
  // The set keeps the host from counting twice, and his being in it keeps the list from being
  // empty, so the division below is never by zero.
  const powers = [...new Set([host, ...present])]
    .map(combat)
    .sort((one, other) => other - one)
    .slice(0, bossFighters);
  // The mean of those found, at most four: powers of 900, 700, 500, 300 and 100 give 2400 / 4 =
  // 600, while 900 and 700 alone give 800.
  return powers.reduce((sum, power) => sum + power, 0) / powers.length;
}

/** Each guild has its own. */
export function guildBoss(scene: Scene, host: Player): SceneRules {
  const { server } = host;
  const guild = ownGuild(host);
  const { id: guildId } = guild;
  const rise = (): void => {
    // Measured anew at each rise, so a boss that comes back fits the members who are online by
    // then. The number of fighters stays four even if fewer are present.
    scene.match = { power: strengthOf(guild, host), players: bossFighters };
    scene.populate();
  };
  rise();
  const tellRanking = rankingTicker(scene, server);
  return {
    admits: checkBigBossEntry,
    teamOf: () => allies,
    joined: spendBigBossEntry,
    update(now) {
      // Both must hold: the old boss is gone from the scene, and the guild's rest is over.
      if (scene.monsters.length === 0 && bigBossRests(server, guildId) === 0) rise();
      tellRanking(now);
    },
    fallen(victim) {
      if (victim instanceof PlayerActor) victim.player.push(new pb.GuildBigBossUserDieNtf());
      if (!(victim instanceof MonsterActor)) return;
      const ranking = rankingOf(victim, server);
      const ranks = rankInfos(ranking);
      bigBossFell(server, guildId);
      for (const { player, rank } of ranking) {
        const prize = bigBossPrize(rank);
        if (!scene.players.has(player.userId)) {
          sendAfter(player, victim, rank, prize);
          continue;
        }
        // The result is pushed before the end, and the prize is noted for the auction after it has
        // been given.
        scene.endFor(player, () => {
          const goodsChanges = player.give(...prize);
          player.push(new pb.GuildBigBossEndRewardNtf({ goodsChanges, ranks, totalScore: totalOf(ranking) }));
          player.push(new pb.GuildBigBossEndNtf());
          noteAuctioned(player, prize);
        });
      }
      // Who watches without having hurt the boss has no prize coming, but his fight must end too.
      for (const { player } of scene.players.values())
        if (!victim.hurtBy.has(player.userId)) player.push(new pb.GuildBigBossEndNtf());
    },
  };
}

/** Places that the strongest of their dwellers rule: their map tells where these are, and when the fallen come back. */
export function lair(scene: Scene): SceneRules {
  scene.populate();
  // The floor of 2 keeps common monsters out: bars of 1, 1 and 3 make the one with 3 the boss,
  // while a place with nothing but 1 has none.
  const mostBars = Math.max(2, ...scene.monsters.map(({ row }) => row.hpBar!));
  const bosses = scene.monsters.filter(({ row }) => row.hpBar === mostBars);
  const infoOf = ({ home: { x, y }, row, diedAtMs, respawnMs }: MonsterActor) => ({
    x,
    y,
    monsterId: row.idx!,
    monsterName: findRow('monsters', row.idx!)!.name!,
    recoverAt: diedAtMs ? Math.ceil((diedAtMs + respawnMs) / 1000) : 0,
  });
  const fallen = new Map<string, MonsterActor>();
  // Row and home name a boss by its place, so the match doesn't depend on its being the same actor
  // object.
  const keyOf = (actor: MonsterActor): string => `${actor.row.idx}:${actor.home.x}:${actor.home.y}`;
  return {
    isHuntingGround: true,
    joined(player) {
      // Who comes later learns of earlier deaths from here; the broadcast below reaches those
      // already present.
      const bossinfos = bosses.map((boss) => infoOf(fallen.get(keyOf(boss)) ?? boss));
      player.push(new pb.FSBossStatusNtf({ bossinfos }));
    },
    fallen(victim: Actor) {
      if (!(victim instanceof MonsterActor) || !bosses.some((boss) => keyOf(boss) === keyOf(victim))) return;
      fallen.set(keyOf(victim), victim);
      scene.broadcast(new pb.FSBossStatusUpdateNtf({ bossinfo: infoOf(victim) }));
    },
  };
}
