/*
 * Answers the requests around the race, announces it, and gives the track scene its rules. The
 * race itself, with its bets, scores and run, is held outside the scene and fetched by raceOf,
 * which also runs it on and pays it out when due. A scene keeps a reference to the race that it
 * shows and a record of what its clients have been told. Its update compares the two and
 * broadcasts the difference, while blows go the other way, from the scene into the run and the
 * scores.
 */
import { pb } from '#pb';
import { SceneType } from '../../../../src/battle/codes';
import { idsOf, rowText } from '../../../tables/build';
import { track } from '../../../tables/content/modes/copies';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { item } from '../../../tables/itemIds';
import type { Feature } from '../../feature';
import { Refusal } from '../../handlers';
import type { Player } from '../../player';
import { type Actor, toPixels } from '../../scene/actors';
import type { Scene, SceneRules } from '../../scene/Scene';
import { whereaboutsOf } from '../../scene/whereabouts';
import { announce } from '../../social/chat';
import { placeOnTrack, racerCount } from './RaceRun';
import { canJoin, joinAnswers, spendJoin } from './raceJoins';
import { betsOf, type Race, raceOf, rewardLevel, timesNow } from './races';

/** What a blow does to a racer, in tenths of map pixels a second. */
const cheer = 5;
/** Before the start, while there is time to come and bet. */
const noticeMs = 5 * 60_000;
/**
 * Event id of the chat announcement.
 */
const startsSoon = 104;

const hasBet = (race: Race, { userId }: Player): boolean => race.bets.has(userId);

/** Only who has joined in time, or has bet on it. */
function checkVisitor(race: Race | null, player: Player): asserts race is Race {
  // There is no race to visit between the payout of one and the opening of bets for the next.
  if (!race) throw new Refusal(1, '投资尚未开始');
  if (race.run && !hasBet(race, player)) throw new Refusal(1, '比赛已经开始,您未进行投资,无法进入');
}

export const tortoiseRace: Feature = {
  answers: {
    ...joinAnswers,

    TortoiseLastReq(_, player) {
      const isRacing = raceOf(player)?.run != null;
      // A race that is still run or waits for its payout keeps the day from being over.
      const isOver = timesNow(player.clock).stage === 'over' && !isRacing;
      return new pb.TortoiseLastAck({ racing: isRacing, enable: true, end: isOver });
    },

    CheckCanParticipateGameReq(_, player) {
      // Whoever has joined can go in again even with no joins left, as coming back costs nothing.
      const isJoined = raceOf(player)?.cheers.has(player.userId);
      return new pb.CheckCanParticipateGameAck({ can: isJoined || canJoin(player) });
    },

    /** Who has joined may leave the track and come back. */
    TortoisePrepareReq(_, player) {
      const race = raceOf(player);
      // Has to come before the join is spent, so that a refused player loses none.
      checkVisitor(race, player);
      if (!race.cheers.has(player.userId)) spendJoin(player);
      // The keys of this map are the list of those who have joined, so a new one is entered with
      // score 0. Coming back keeps the score.
      race.cheers.set(player.userId, race.cheers.get(player.userId) ?? 0);
    },

    TortoiseBetGetReq: (_, player) =>
      new pb.TortoiseBetGetAck({ tortoiseBets: betsOf(raceOf(player), player) }),

    TortoiseBetReq({ index, bet }, player) {
      const race = raceOf(player);
      if (!race || timesNow(player.clock).stage !== 'betting') throw new Refusal(1, '比赛已开始，不能加注');
      if (!race.cheers.has(player.userId)) throw new Refusal(1, '请先进入赛场');
      // A first bet starts from a fresh array, which becomes part of the race only after the
      // payment below.
      const bets = race.bets.get(player.userId) ?? Array<number>(racerCount).fill(0);
      // An index outside the racers gives undefined. The negated comparison also refuses NaN,
      // which a plain "less than" would let pass.
      if (bets[index] === undefined || !(bet >= gameConf.tortoiseInvestMin))
        throw new Refusal(1, '投资金额有误');
      // Starts from the new bet and adds the earlier ones on all racers: 4000 already placed and
      // 6000 new make 10,000.
      const total = bets.reduce((sum, other) => sum + other, bet);
      if (total > gameConf.tortoiseInvestMax) throw new Refusal(1, '本场比赛投资已达上限');
      // Paid before anything is recorded: if this throws, the bets stay as they were.
      const goodsChanges = player.take([item.ingot, bet]);
      bets[index] += bet;
      race.bets.set(player.userId, bets);
      // Others on the same track get the new odds at once. The message is built for each of them,
      // since it holds his own bets too.
      for (const { player: other } of player.part(whereaboutsOf).scene?.players.values() ?? [])
        if (other !== player) other.push(new pb.TortoiseBetGetAck({ tortoiseBets: betsOf(race, other) }));
      return new pb.TortoiseBetAck({ goodsChanges });
    },

    TortoiseUserJumpRpt(_, player) {
      const { scene } = player.part(whereaboutsOf);
      // The report is ignored elsewhere, as it would move the player to track coordinates.
      if (scene?.row.type === SceneType.RACE)
        scene.jump(player, { x: track.startLine - 1, y: track.course[0].y });
    },
  },

  update(server) {
    for (const player of server.players.values()) {
      // This call also moves the race on and pays it, so a race needs nobody on the track to
      // finish.
      const race = raceOf(player);
      if (!race || race.run || race.isAnnounced || server.clock.nowMs < race.startsAtMs - noticeMs) continue;
      // The first player of a server who is met here sets off the announcement, and the flag stops
      // it for the rest. For a start at noon that is from 11:55 on.
      race.isAnnounced = true;
      announce(player, startsSoon, []);
    }
  },
};

/** Players watch, bet, and strike: their own racers run faster for it, the others are held up. */
export function race(scene: Scene): SceneRules {
  scene.populate();
  // Racers follow the race and not their own minds.
  scene.asleep = true;
  const racers = scene.monsters;
  // The position in the actor is the last one told to clients, and tellMoves compares with it.
  for (const [index, racer] of racers.entries()) racer.at = placeOnTrack(index, 0).at;
  let shown: Race | null = null;
  let toldRacing = false;
  let toldArrived = 0;
  let toldSpeeds = '';

  const info = (): pb.TortoiseFightInfoNtf =>
    new pb.TortoiseFightInfoNtf({
      countDown: shown ? Math.max(0, Math.ceil((shown.startsAtMs - scene.clock.nowMs) / 1000)) : 0,
      tortoisesIds: racers.map(({ objId }) => objId),
      racing: shown?.run != null,
    });
  const speeds = (): pb.TortoiseAllSpeedNtf | null => {
    if (!shown?.run) return null;
    const { own, all } = shown.run.speeds;
    return new pb.TortoiseAllSpeedNtf({ speed: own, allSpeed: all });
  };

  function tellMoves(): void {
    for (const [index, racer] of racers.entries()) {
      // Without a run the place is the starting line, which also brings the racers back after a
      // race.
      const { at, dir } = shown?.run?.placeOf(index) ?? placeOnTrack(index, 0);
      const [from, to] = [toPixels(racer.at), toPixels(at)];
      // The old position is kept when no pixel has changed, so small steps add up until they show.
      if (from.x === to.x && from.y === to.y) continue;
      racer.at = at;
      scene.broadcast(new pb.SceneMoveNtf({ objId: racer.objId, ...to, dir, moveAction: 1 }));
    }
  }

  function tellSpeeds(): void {
    const message = speeds();
    // Compared as text, because a new message object is built at each update.
    const text = JSON.stringify(message);
    if (message && text !== toldSpeeds) scene.broadcast(message);
    toldSpeeds = text;
  }

  function tellArrivals({ arrived }: { arrived: readonly number[] }): void {
    // One message for each new arrival, with the order up to him. If racers 2 and 0 arrive between
    // two updates, [2] is sent and then [2, 0].
    for (; toldArrived < arrived.length; toldArrived++) {
      const tortoiseIdxs = arrived.slice(0, toldArrived + 1);
      const { objId } = racers[arrived[toldArrived]!]!;
      scene.broadcast(new pb.TortoiseReachEndInfoNtf({ objId, tortoiseIdxs }));
    }
  }

  return {
    admits(player) {
      const coming = raceOf(player);
      checkVisitor(coming, player);
      // A race that has not started passes the check above for everybody, so joining is tested
      // here.
      if (!coming.cheers.has(player.userId)) throw new Refusal(1, '请先报名参加比赛');
    },

    started() {
      scene.asleep = true;
    },

    joined(player) {
      // Set here already, so that the first visitor gets the info once and the next update sees no
      // change.
      shown = raceOf(player);
      player.push(info());
      const message = speeds();
      if (message) player.push(message);
      player.push(
        new pb.TortoiseUserGroupInfoNtf({
          rewardLvl: rewardLevel(player),
          ranks: [...(shown?.cheers ?? [])].map(([userid, score]) => ({
            userid,
            userhead: player.server.players.get(userid)?.avatar,
            userdamage: BigInt(score),
          })),
          tortoiseRankRewardConfs: idsOf('tortoiseRankRewardClient').map((id) =>
            rowText('tortoiseRankRewardClient', id),
          ),
        }),
      );
    },

    struck(by: Actor, victims) {
      const player = by.controller;
      const run = shown?.run;
      // Blows count only from players and only while the race is on.
      if (!player || !shown || !run || run.isOver) return;
      // Somebody without bets has no racers of his own, so each one that he strikes is slowed.
      const bets = shown.bets.get(player.userId) ?? [];
      const change = racers.map((racer, index) => {
        // The place of a racer at the goal is fixed; striking him brings no score either.
        if (!victims.includes(racer) || run.arrived.includes(index)) return 0;
        return bets[index] ? cheer : -cheer;
      });
      change.forEach((amount, index) => {
        if (amount) run.cheer(index, amount);
      });
      // Holding others up counts as much as cheering: one blow on his own racer and two others
      // scores 15.
      const score = change.reduce((sum, amount) => sum + Math.abs(amount), 0);
      shown.cheers.set(player.userId, (shown.cheers.get(player.userId) ?? 0) + score);
      if (score) player.push(new pb.TortoiseMyChangeNtf({ change }));
    },

    update() {
      // Any player will do to find the race. On an empty track there is none to show.
      const [anybody] = scene.players.values();
      const running = anybody ? raceOf(anybody.player) : null;
      if (running !== shown) {
        // The last one is over; whoever stayed waits for the next.
        [shown, toldRacing, toldArrived] = [running, false, 0];
        scene.broadcast(info());
      }
      // Comes before the check for a run, so that racers are also moved back to the start.
      tellMoves();
      const run = shown?.run;
      if (!run) return;
      // Tells the clients once that the countdown has turned into a race.
      if (!toldRacing) scene.broadcast(info());
      toldRacing = true;
      tellSpeeds();
      tellArrivals(run);
    },
  };
}
