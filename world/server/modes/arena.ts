/*
 * Keeps a ladder of ids for a server id and lets players climb it by beating doubles of others.
 * The ladder is a plain array whose index is the place; players stand in it with ids above zero,
 * robots with numbers below zero. A challenge request checks the target and stores the rival's id;
 * the arena scene later takes that id, runs the duel and lets climb swap the two entries. Daily
 * counts of fights and purchases limit this, and the update step mails rewards by place once the
 * settlement hour has passed.
 */
import { pb } from '#pb';
import { Privilege } from '../../../src/shell/constants/Privilege';
import { spawnPoint } from '../../maps/plan';
import { rowsOf } from '../../tables/build';
import { arenaPrize } from '../../tables/content/modes/contests';
import { gameConf } from '../../tables/content/settings/gameConf';
import { item } from '../../tables/itemIds';
import type { Clock } from '../clock';
import { combat, displayAt, displayOf, identityOf } from '../core/hero';
import { count } from '../events/deeds';
import type { Feature } from '../feature';
import type { GameServer } from '../gameServer';
import { Refusal } from '../handlers';
import { type Player, portraitOf } from '../player';
import type { Scene, SceneRules } from '../scene/Scene';
import { fullPrivilege } from '../shop/monthCards';
import { sendMail } from '../social/mail';
import { stacksIn } from '../stacks';
import { duel } from './duel';
import { addRobot, doubleOf, type Opponent, opponent } from './robots';

const robots = 200;
const shownBest = 10;
/** Of his neighbours a player sees so many above and below him. */
const neighbours = { above: 4, below: 3 } as const;
/** Who stands low has a long way up: he meets one in each stretch of a sixteenth of it. */
const stretchesOfWay = 16;
const dailyFights = 5;
const settlementHour = 21;
const nearPlace = 6;
const prices = stacksIn(gameConf.jjcFightCountPrice).map(([, ingots]) => ingots);

/** By place from 0: a player's id, or the number of somebody whom nobody plays, below zero. */
const newLadder = (): number[] => Array.from({ length: robots }, (_, place) => -1 - place);
const ladderOf = ({ server, serverId }: Player): number[] => server.part(newLadder, serverId);

/** Whoever comes for the first time starts at the foot. */
function placeOf(player: Player): number {
  // Asking for the place enrols as a side effect: on a ladder of 200 robots alone, the first
  // player gets index 200.
  const ladder = ladderOf(player);
  if (!ladder.includes(player.userId)) ladder.push(player.userId);
  return ladder.indexOf(player.userId);
}

const arenaOf = () => ({ fought: 0, bought: 0 });
const today = (player: Player) => player.part(arenaOf, player.clock.fiveOClockSeconds);
const fightsLeft = (player: Player): number => {
  const { fought, bought } = today(player);
  return dailyFights + fullPrivilege(player, Privilege.arenaFights) + bought - fought;
};
/** Whom he has challenged, as the ladder names him. */
const challengeOf = () => ({ rival: 0 });

/**
 * Place 0 gives level 100, place 50 gives 80 and place 199 gives 21, so the robots of a new ladder
 * stay above the lower bound of 20.
 */
const levelAt = (place: number): number => Math.max(20, 100 - Math.floor(place / 2.5));
/** High levels bring more and more ways to grow besides. */
const strengthAt = (level: number): number => 1.6 + 0.035 * Math.max(0, level - 40);
/**
 * The number is the place where the robot began, not where it stands now, so its level stays the
 * same when it is beaten and moves. Number 100 has level 60 and strength 1.6 + 0.035 * 20 = 2.3.
 */
function robotAt(number: number): Opponent {
  const level = levelAt(number);
  return opponent({ level }, number, strengthAt(level));
}

function entryAt(player: Player, place: number) {
  const id = ladderOf(player)[place]!;
  const other = player.server.players.get(id);
  if (other) return { ...identityOf(other), combat: combat(other), myRank: place, display: displayOf(other) };
  // The subtraction undoes the one in newLadder: id -200 is robot 199. The properties are left out
  // of the entry, so the fight builds the robot again to get them.
  const { sex: gender, properties: _, ...robot } = robotAt(-1 - id);
  const display = displayAt(robot.lvl, robot.name, gender);
  return { ...robot, gender, avatar: portraitOf(gender), myRank: place, display };
}

/**
 * From place 160 a stretch is 10 places, so four of them lead to 120. Near the top the rounding
 * would give 0, hence the minimum of 1: from place 5 one stretch leads to 4.
 */
const placeAbove = (own: number, stretches: number): number =>
  Math.max(0, own - stretches * Math.max(1, Math.round(own / stretchesOfWay)));

/** A player rather than somebody whom nobody plays. */
function rivalAbove(ladder: readonly number[], own: number, stretch: number): number {
  // The slice runs from far up to, but without, near. From 160 the first stretch is 150 to 159,
  // and a player at 157 has index 7 in it and is chosen. With no player there, or with the empty
  // slice at place 0, findLastIndex gives -1 and far itself is taken.
  const [far, near] = [placeAbove(own, stretch), placeAbove(own, stretch - 1)];
  const played = ladder.slice(far, near).findLastIndex((id) => id > 0);
  return far + Math.max(0, played);
}

function shownTo(player: Player): number[] {
  // Must come before the length is read, because a newcomer is appended here.
  const own = placeOf(player);
  const last = ladderOf(player).length - 1;
  // A set, since the neighbours of somebody near the top fall among the best ten and should be
  // listed once.
  const places = new Set(Array.from({ length: shownBest }, (_, place) => place));
  for (let stretch = 1; stretch <= neighbours.above; stretch++)
    places.add(rivalAbove(ladderOf(player), own, stretch));
  for (let place = own; place <= Math.min(own + neighbours.below, last); place++) places.add(place);
  return [...places].sort((one, other) => one - other);
}

/** The place may have changed hands since the client looked. */
function checkTarget(player: Player, targetRank: number, userId: number): void {
  // The bounds are checked first, because entryAt needs an entry at the place it is given.
  if (targetRank < 0 || targetRank >= ladderOf(player).length || entryAt(player, targetRank).id !== userId)
    throw new Refusal(1, '对手排名已变化，请刷新');
  if (userId === player.userId) throw new Refusal(1, '不能挑战自己');
  if (fightsLeft(player) <= 0) throw new Refusal(1, '今日挑战次数已用完');
}

export const arenaLadder: Feature = {
  answers: {
    ChampionLoadReq: (_, player) =>
      new pb.ChampionLoadAck({
        ranks: shownTo(player).map((place) => entryAt(player, place)),
        remainTimes: fightsLeft(player),
        buyTimes: today(player).bought,
      }),

    ChampionChallengeReq({ targetRank, userId }, player) {
      checkTarget(player, targetRank, userId);
      const own = placeOf(player);
      // From place 160 he may reach up to 120, although the best ten are shown to him as well. Who
      // stands among the ten himself is not bound by this.
      if (own >= shownBest && targetRank < placeAbove(own, neighbours.above))
        throw new Refusal(1, '对手排名过高，无法挑战');
      // The id is kept rather than the place, since places can shift before the scene opens.
      player.part(challengeOf).rival = ladderOf(player)[targetRank]!;
      return new pb.ChampionChallengeAck({ enemy: entryAt(player, targetRank) });
    },

    ChampionSweepReq({ targetRank, userId }, player) {
      checkTarget(player, targetRank, userId);
      if (targetRank < placeOf(player)) throw new Refusal(1, '只能碾压排名低于自己的对手');
      today(player).fought++;
      count(player, 'arenaFights');
      return new pb.ChampionSweepAck({ goodsChanges: player.give(...arenaPrize) });
    },

    ChampionBuyReq(_, player) {
      const state = today(player);
      // The purchases already made today pick the price, so the first costs prices[0]. Past the
      // end of the list there is nothing more to buy.
      const price = prices[state.bought];
      if (price === undefined) throw new Refusal(1, '今日购买次数已用完');
      const goodsChanges = player.take([item.ingot, price]);
      state.bought++;
      return new pb.ChampionBuyAck({ goodsChanges, remainTimes: fightsLeft(player), buyTimes: state.bought });
    },
  },

  update: settle,
};

/**
 * Begins with the settlement that has already passed, so a new record pays from the next one on.
 */
const settlementsOf = (clock: Clock) => ({ last: clock.lastTimeOf(settlementHour) });

/** Every evening the places are rewarded. */
function settle(server: GameServer): void {
  const settlements = server.part(settlementsOf);
  const due = server.clock.lastTimeOf(settlementHour);
  const isDue = due > settlements.last;
  // Noted on every update, so one evening is paid once. Several evenings between two updates count
  // as one.
  settlements.last = due;
  if (isDue) for (const player of server.players.values()) rewardPlace(player);
}

function rewardPlace(player: Player): void {
  // Uses indexOf rather than placeOf, so that the settlement enrols nobody. Who has not come to
  // the ladder yet has rank 0.
  const rank = ladderOf(player).indexOf(player.userId) + 1;
  const brackets = [...rowsOf('jjcReward').values()];
  const row = brackets.findLast(({ rankMin, rankMax }) => rankMin! <= rank && rank <= rankMax!);
  if (row) sendMail(player, '竞技排名奖励', `您今日在竞技场排名第${rank}，特发此奖励。`, row.item!);
}

/** The fight itself. Nothing is used up before both stand on the ground. */
export function arena(scene: Scene, player: Player): SceneRules {
  const challenge = player.part(challengeOf);
  const ladder = ladderOf(player);
  // Zero can stand for no challenge, as the ids on the ladder are above or below it. He then meets
  // the one right above him.
  const rival = challenge.rival || ladder[Math.max(0, placeOf(player) - 1)]!;
  // Used up here, so that the next scene does not open against the same rival without a new
  // challenge.
  challenge.rival = 0;
  const place = ladder.indexOf(rival);
  const { id, ...enemy } = entryAt(player, place);
  let day: ReturnType<typeof today> | undefined;
  const { fallen, cutOff } = duel(scene, player, (result) => {
    const goodsChanges = result ? player.give(...arenaPrize) : undefined;
    count(player, 'arenaFights');
    // Climbs before the push, which reports the new place. After a defeat the rival's place from
    // the opening of the scene is sent instead.
    const myRank = result ? climb(player, rival) : place;
    player.push(new pb.ChampionFightEndNtf({ result, goodsChanges, enemy: { ...enemy, id, myRank } }));
  });
  return {
    fallen,
    joined() {
      if (fightsLeft(player) <= 0) return;
      // The record itself is kept, so that a cut-off gives the fight back to the same day it was
      // counted on. If he never joined, there is none and nothing is given back.
      day = today(player);
      day.fought++;
      const other = player.server.players.get(id);
      const strength = other ? doubleOf(other) : { properties: robotAt(-1 - rival).properties };
      const double = { ...enemy, id, sex: enemy.gender, ...strength };
      addRobot(scene, double, spawnPoint(scene.row.mapId!, nearPlace), player);
    },
    cutOff: () =>
      cutOff(() => {
        if (day) day.fought--;
      }),
  };
}

/** The winner takes the loser's place, if that is the better one. Answers where he stands now. */
function climb(player: Player, loserId: number): number {
  const ladder = ladderOf(player);
  const own = placeOf(player);
  const place = ladder.indexOf(loserId);
  // Somebody else may have beaten him meanwhile.
  if (place > own) return own;
  // From 160 against a rival at 150 the two entries change places and nobody between them moves.
  // The mail counts from 1, so it names 151 and 161.
  ladder[place] = player.userId;
  ladder[own] = loserId;
  const loser = player.server.players.get(loserId);
  const news = `${player.nickName}在竞技场击败了您，您的排名由第${place + 1}名降至第${own + 1}名。`;
  if (loser) sendMail(loser, '竞技场战报', news);
  return place;
}
