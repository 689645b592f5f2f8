/*
 * Runs the battle for the castle within a scene. The first to join brings up the camps, each with
 * a guild's leader in stone and a robot soldier; falling statues bring points to guilds, kills and
 * last blows bring points and coins to fighters. These totals go into the castle's siege, from
 * which the standing is read and the rewards are later paid, while camps and fallen statues belong
 * to the scene. Updates bring soldiers and statues back and let guilds without players strike each
 * other.
 */
import { pb } from '#pb';
import { FightType } from '../../../../src/battle/codes';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { killGold } from '../../../tables/curves';
import { item } from '../../../tables/itemIds';
import { Refusal } from '../../handlers';
import type { Player } from '../../player';
import { type Actor, PlayerActor, RobotActor, toPixels } from '../../scene/actors';
import type { Scene, SceneRules } from '../../scene/Scene';
import { guildOf, guildsOn, ownGuild } from '../../social/guild/guilds';
import { castleOf, type Fighter, rankedGuilds, type Siege } from './siegeCastle';
import { isOn } from './siegeTimes';
import { campOf, comfort, middleOf, StatueActor, Troops, teamOfGuild } from './siegeTroops';

/** The guilds of a server fight around each other's leaders, who stand there in stone. */

const points = { leader: 100, kill: 10, lastBlow: 50 } as const;
/**
 * Coins count against a daily limit, the points beside them don't.
 */
const coins = { kill: 5, lastBlow: 30 } as const;
/** A fallen fighter loses as much gold as so many monsters of his level carry. */
const lootKills = 50;
const statueRestSeconds = 60;
/** Guilds that nobody plays strike leaders down by themselves now and then. */
const rivalMs = 60_000;
const soldiers = 1;
const mostCamps = 6;
const personal = 1;

const earnedOf = () => ({ coins: 0 });
/**
 * Counted per day and not per siege, so several sieges on one day share the limit.
 */
const today = (player: Player) => player.part(earnedOf, player.clock.dayStartSeconds);

export function checkSiege(player: Player): void {
  ownGuild(player);
  if (!isOn(castleOf(player).siege, player.clock)) throw new Refusal(1, '攻城战尚未开启');
}

/** Whoever was cut off goes on there. */
export function mayReturnToSiege(player: Player): boolean {
  // Having joined once is what puts a player among the fighters; one who has left his guild since
  // can't return.
  const { siege } = castleOf(player);
  return isOn(siege, player.clock) && siege.fighters.has(player.userId) && guildOf(player) !== undefined;
}

/**
 * Hands out the stored object itself, so callers change the siege's totals by changing it. Whoever
 * is entered here also gets a reward at the end.
 */
function fighterOf({ fighters }: Siege, { userId }: Player): Fighter {
  const fighter = fighters.get(userId) ?? { score: 0, coins: 0, streak: 0 };
  fighters.set(userId, fighter);
  return fighter;
}

/** Coins are paid with the siege's rewards. */
function earn(player: Player, fighter: Fighter, score: number, wanted: number): void {
  const day = today(player);
  // With 3 coins left for today a kill worth 5 brings 3, and 0 once the limit is reached; the
  // score grows in full either way.
  const gained = Math.max(0, Math.min(wanted, gameConf.corvaskGetMax - day.coins));
  fighter.score += score;
  fighter.coins += gained;
  day.coins += gained;
  player.push(new pb.CorvaskDragonCoinNtf({ addNum: gained, todayTotal: day.coins }));
}

/** The loser's gold goes to the winner, as far as he has some; robots always have. Answers how much. */
function rob(winner: Player, loser: Player | null, level: number): number {
  const wanted = lootKills * killGold(level);
  // A loser with less than the wanted sum gives all he has. For a robot loser is null, and the
  // winner's gold is simply created.
  const gold = loser ? Math.min(wanted, loser.owned(item.gold)) : wanted;
  if (gold === 0) return 0;
  loser?.push(new pb.BagForceNtf({ goods: loser.take([item.gold, gold]) }));
  winner.push(new pb.BagForceNtf({ goods: winner.give([item.gold, gold]) }));
  return gold;
}

/** How the guilds stand, and who has done most for his. */
export function standingOf(player: Player) {
  const { server } = player;
  // Scores belong to guilds and come from fallen leaders, while the ranks below show each
  // fighter's own score; the two aren't added up.
  const { scores, fighters } = castleOf(player).siege;
  // Of equal ones clients put the last first.
  const guilds = rankedGuilds(player).reverse();
  return {
    scores: [
      {
        guildScores: guilds.map(({ id, name }) => ({
          guildId: id,
          name,
          logoId: 1 + (id % 5),
          value: scores.get(id)!,
        })),
      },
    ],
    ranks: [...fighters].map(([userId, { score }]) => {
      const { nickName: name = '', avatar = '' } = server.players.get(userId) ?? {};
      return { userId, name, avatar, score: new Map([[personal, score]]) };
    }),
  };
}

interface Fallen {
  statue: StatueActor;
  backAtSeconds: number;
}
/**
 * Holds the very list that the battle changes, so a reader sees the present state; the entry
 * doesn't keep a finished scene alive.
 */
const battles = new WeakMap<Scene, readonly Fallen[]>();

export const fallenStatues = (scene: Scene | null) =>
  ((scene && battles.get(scene)) || []).map(({ statue, backAtSeconds }) => {
    const { x, y } = toPixels(statue.at);
    return { posX: x, posY: y, dieTo: backAtSeconds, objId: statue.objId };
  });

export function siegeFight(scene: Scene, host: Player): SceneRules {
  const { clock } = scene;
  // The castle is kept, but its siege is looked up anew at each use, because the settlement puts
  // another object in its place.
  const castle = castleOf(host);
  const troops = new Troops(scene);
  // The statue last raised for each guild. A fallen one stays in here, so its guild keeps its
  // place and can't pitch a second camp.
  const camps = new Map<number, StatueActor>();
  const fallen: Fallen[] = [];
  battles.set(scene, fallen);
  let nextRivalAtMs = clock.nowMs + rivalMs;

  const tell = (changeType = 0): void =>
    scene.broadcast(new pb.GuildFightingInfoNtf({ ...standingOf(host), changeType }));

  const pitchCamp = (guildId: number): void => {
    const guild = guildsOn(host).find(({ id }) => id === guildId);
    if (!guild || camps.has(guildId)) return;
    // The number of camps so far picks the place, so this comes before the new one is entered.
    const camp = campOf(scene, camps.size);
    // Even 0 points have to be entered, since only guilds with an entry are ranked; points already
    // there are kept.
    castle.siege.scores.set(guildId, castle.siege.scores.get(guildId) ?? 0);
    camps.set(guildId, raise(guild, camp));
    troops.enlist(guild, camp, soldiers);
  };
  const raise = (guild: StatueActor['guild'], at: StatueActor['at']): StatueActor =>
    scene.add(new StatueActor(scene, at, guild, host));

  const statueFell = (statue: StatueActor, winner: number, killUserName: string): void => {
    castle.siege.scores.set(winner, (castle.siege.scores.get(winner) ?? 0) + points.leader);
    // All rest equally long, so the list stays in order of return and update need only look at its
    // first entry.
    fallen.push({ statue, backAtSeconds: clock.nowSeconds + statueRestSeconds });
    const { objId } = statue;
    scene.broadcast(
      new pb.GuildFightStatueDieNtf({ objId, cd: statueRestSeconds, score: points.leader, killUserName }),
    );
    tell(1);
  };

  /** Of two guilds that nobody here fights for. */
  const rivalsStrike = (): void => {
    const played = new Set([...scene.players.values()].map(({ player }) => guildOf(player)?.id));
    const rivals = [...camps.values()].filter(({ guild }) => !played.has(guild.id));
    if (rivals.length < 2) return;
    const winner = clock.pick(rivals);
    const victim = clock.pick(rivals.filter((it) => it !== winner));
    // The chosen one may still be lying down from before; then this round passes without a strike.
    if (!victim.isAlive) return;
    // No blow is dealt here and the scene's rules aren't called, so the fall is carried out by
    // hand.
    victim.hp = 0;
    scene.actors.delete(victim.objId);
    statueFell(victim, winner.guild.id, winner.info.user!.name!);
    scene.remove(victim);
  };

  const roleFell = (victim: Actor, by: Actor): void => {
    const loser = victim instanceof PlayerActor ? victim.player : null;
    let endedStreak = 0;
    if (loser) {
      const beaten = fighterOf(castle.siege, loser);
      // Read before it is cleared, because the broadcast tells which streak the winner has ended.
      endedStreak = beaten.streak;
      beaten.streak = 0;
      loser.push(new pb.GuildFightUserDieNtf(comfort(loser)));
    }
    // A robot's controller is merely the player whose client leads it, so he earns nothing from
    // its kills. The victim's streak and comfort are settled by then.
    const winner = by instanceof RobotActor ? null : by.controller;
    if (!winner) return;
    const fighter = fighterOf(castle.siege, winner);
    fighter.streak++;
    earn(winner, fighter, points.kill, coins.kill);
    const { name: beKillName, avatar: beKillAvatar, lvl = 1 } = victim.info.user!;
    const { nickName: killName, avatar: killAvatar } = winner;
    const info = {
      killName,
      killAvatar,
      beKillName,
      beKillAvatar,
      dropGold: rob(winner, loser, lvl),
      coKill: fighter.streak,
      coKill2: endedStreak,
    };
    scene.broadcast(new pb.FightKillBroadCastNtf({ info, fightType: FightType.GUILD_FIGHT }));
    tell();
  };

  return {
    entry: middleOf(scene),
    admits: checkSiege,
    // Who has left his guild in the middle of it gets up on nobody's side.
    teamOf: (player) => teamOfGuild(guildOf(player)?.id ?? 0),
    joined(player) {
      fighterOf(castle.siege, player);
      // His own guild comes first and isn't held to the limit of camps. With six already there, a
      // seventh gets 6 % 6 = 0, the first place once more.
      pitchCamp(guildOf(player)?.id ?? 0);
      for (const { id } of guildsOn(player)) if (camps.size < mostCamps) pitchCamp(id);
      // Puts the soldiers of new camps on the field at once instead of with the next update.
      troops.update(clock.nowMs);
      player.push(new pb.CorvaskDragonCoinNtf({ addNum: 0, todayTotal: today(player).coins }));
      tell();
    },
    fallen(victim, by) {
      if (victim instanceof StatueActor) {
        const winner = by.controller;
        if (!winner) return;
        if (!(by instanceof RobotActor))
          earn(winner, fighterOf(castle.siege, winner), points.lastBlow, coins.lastBlow);
        // The guild is worked out from the team, 1007 - 1000 = 7, because a robot's controller may
        // belong to another guild. So a robot's blow scores for its own guild.
        statueFell(victim, by.teamId - teamOfGuild(0), by.info.user?.name ?? winner.nickName);
      } else if (victim instanceof PlayerActor || troops.fell(victim)) roleFell(victim, by);
    },
    update(nowMs) {
      if (!isOn(castle.siege, clock)) return;
      troops.update(nowMs);
      const [first] = fallen;
      if (first && clock.nowSeconds >= first.backAtSeconds) {
        fallen.shift();
        const { guild, at } = first.statue;
        scene.remove(first.statue);
        // A guild that has since gone from the server gets no new statue.
        if (guildsOn(host).includes(guild)) camps.set(guild.id, raise(guild, at));
      }
      if (nowMs < nextRivalAtMs) return;
      nextRivalAtMs = nowMs + rivalMs;
      rivalsStrike();
    },
  };
}
