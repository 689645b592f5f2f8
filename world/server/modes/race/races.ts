import { pb } from '#pb';
import { SceneType } from '../../../../src/battle/codes';
import { estimateOdds } from '../../../../src/modes/race/odds';
import { longestRaceMs, type RaceTimes, raceTimes } from '../../../../src/modes/race/raceTimes';
import { parseDayTimes } from '../../../../src/shell/text/parseLists';
import { idsOf } from '../../../tables/build';
import { racers } from '../../../tables/content/monsters';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { item } from '../../../tables/itemIds';
import { findRow } from '../../../tables/lookup';
import type { Clock } from '../../clock';
import { serverDay } from '../../core/serverList';
import type { Player, Stack } from '../../player';
import { whereaboutsOf } from '../../scene/whereabouts';
import { sendMail } from '../../social/mail';
import { stacksIn } from '../../stacks';
import { RaceRun } from './RaceRun';

export const returns = gameConf.tortoiseReturnRatio.split(',').map(Number);
const leastOdds = Number(gameConf.tortoiseMinRate);
const day = {
  starts: parseDayTimes(gameConf.tortoiseTimeString).sort((one, other) => one - other),
  betsOpen: gameConf.tortoiseBetBeginTime,
  betsClose: gameConf.tortoiseBetStopTime,
};
/** Tenths of map pixels a second; measured in thousands of races. */
const crowdLead = 33;
/** The last racer shall be seen at the goal. */
const applauseMs = 4000;
const awardColumns = [
  'lvlOneAwards',
  'lvlTwoAwards',
  'lvlThreeAwards',
  'lvlFourAwards',
  'lvlFiveAwards',
  'lvlSixAwards',
] as const;

export interface Race {
  startsAtMs: number;
  /** Bets of people whom nobody plays: how many on each racer, and ingots. */
  crowd: { players: number; ingots: number }[];
  /** Ingots on each racer, by user. */
  bets: Map<number, number[]>;
  /** Who has joined it, and how much he has done for his racers. */
  cheers: Map<number, number>;
  /** From its start on. */
  run: RaceRun | null;
  /** All of the server know that it starts soon. */
  isAnnounced: boolean;
}

/** The race that takes bets or runs, and the start of the last one that there was. */
const currentOf = (): { race: Race | null; lastStartMs: number } => ({ race: null, lastStartMs: 0 });
const current = ({ server, serverId }: Player) => server.part(currentOf, serverId);

export const timesNow = ({ nowMs, dayStartSeconds }: Clock, hasEnded = true): RaceTimes =>
  raceTimes(nowMs, dayStartSeconds * 1000, day, hasEnded);

export function raceOf(player: Player): Race | null {
  follow(player);
  const { clock } = player;
  const held = current(player);
  const { stage, until, next } = timesNow(clock, false);
  const startsAtMs = stage === 'running' ? until - longestRaceMs : next;
  const isDue = stage !== 'waiting' && stage !== 'over' && startsAtMs !== held.lastStartMs;
  if (!held.race && isDue) {
    held.lastStartMs = startsAtMs;
    held.race = {
      startsAtMs,
      crowd: drawCrowd(clock),
      bets: new Map(),
      cheers: new Map(),
      run: null,
      isAnnounced: false,
    };
    follow(player);
  }
  return held.race;
}

/** Once it runs, only those come back who have bet on it. */
export function mayReturnToRace(player: Player): boolean {
  const race = raceOf(player);
  return race !== null && (race.run ? race.bets : race.cheers).has(player.userId);
}

export const drawCrowd = (clock: Clock): Race['crowd'] =>
  racers.map(() => {
    const players = clock.between(10, 40);
    return { players, ingots: players * 100 * clock.between(3, 12) };
  });

/** The crowd knows its racers: each wins about as often as his share of the money says, so that no bet pays for long. */
export function leadsOf(crowd: Race['crowd']): number[] {
  const mean = crowd.reduce((sum, { ingots }) => sum + ingots, 0) / crowd.length;
  return crowd.map(({ ingots }) => Math.round(crowdLead * Math.log(ingots / mean)));
}

export function betsOf(race: Race | null, { userId }: Player): pb.TortoiseBet[] {
  const pools = racers.map((_, index) => poolOf(race, index));
  const odds = race ? oddsOf(pools.map(({ ingots }) => ingots)) : pools.map(() => leastOdds);
  return pools.map(
    ({ ingots, players }, index) =>
      new pb.TortoiseBet({
        index,
        totalBet: ingots,
        totalPlayer: players,
        rate: odds[index],
        myBet: race?.bets.get(userId)?.[index],
      }),
  );
}

function poolOf(race: Race | null, index: number): { players: number; ingots: number } {
  const pool = { players: 0, ingots: 0, ...race?.crowd[index] };
  for (const bets of race?.bets.values() ?? []) {
    pool.ingots += bets[index]!;
    if (bets[index]) pool.players++;
  }
  return pool;
}

export const oddsOf = (pools: readonly number[]): number[] =>
  estimateOdds(pools, {
    returns,
    pump: gameConf.tortoisePumpRatio,
    least: leastOdds,
  });

/** Runs the race on, and pays it out a little after the last racer has arrived. */
export function follow(player: Player): void {
  const held = current(player);
  const { race } = held;
  const { clock, server, serverId } = player;
  if (!race || clock.nowMs < race.startsAtMs) return;
  race.run ??= new RaceRun(race.startsAtMs, clock, leadsOf(race.crowd));
  race.run.runTo(clock.nowMs);
  if (!race.run.isOver || clock.nowMs < race.run.ranUntilMs + applauseMs) return;
  held.race = null;
  for (const userId of race.cheers.keys()) {
    const visitor = server.players.get(userId);
    if (visitor?.serverId === serverId) pay(visitor, race, race.run.arrived);
  }
}

/** Whether he has been rewarded for being there today. */
const dailyGiftOf = () => ({ isGiven: false });

function pay(player: Player, race: Race, order: readonly number[]): void {
  const isThere = player.session !== null && player.part(whereaboutsOf).scene?.row.type === SceneType.RACE;
  const bets = betsOf(race, player);
  const results = order.map((index, place) => {
    const { myBet, rate } = bets[index]!;
    const won = Math.floor(place === 0 ? myBet * rate : (myBet * returns[place - 1]!) / 100);
    return { index, betTortoiseRank: place + 1, myBet, rate, won };
  });
  const own = results.filter(({ myBet }) => myBet > 0).sort((one, other) => other.won - one.won)[0];
  if (!own && !isThere) return;
  const winnings = results.reduce((sum, { won }) => sum + won, 0);
  const goods: Stack[] = [...(winnings ? [[item.ingot, winnings] as const] : []), ...giftsFor(player, race)];
  if (isThere) {
    player.push(new pb.BagForceNtf({ goods: player.give(...goods) }));
    const items = goods.map(([index, count]) => ({ index, count }));
    player.push(new pb.TortoiseAwardNtf({ ...own, items }));
  } else if (own) {
    const text = `您投资的${racers[own.index]}获得第${own.betTortoiseRank}名，特发此奖励。`;
    sendMail(player, '神兽寻宝', text, goods);
  }
}

/** For being there, once a day for the first race, and for what he has done for his racers. */
function giftsFor(player: Player, { cheers }: Race): Stack[] {
  const gifts = [...(findRow('tortoiseRankRewardClient', 1)!.partAwards as Stack[])];
  const daily = player.part(dailyGiftOf, player.clock.dayStartSeconds);
  if (!daily.isGiven) gifts.push(...giftOfDay(serverDay(player)));
  daily.isGiven = true;
  const score = cheers.get(player.userId)!;
  if (score) {
    const rank = 1 + [...cheers.values()].filter((other) => other > score).length;
    const row = idsOf('tortoiseRankRewardClient')
      .map((id) => findRow('tortoiseRankRewardClient', id)!)
      .find(({ startRank, endRank }) => startRank! <= rank && rank <= endRank!);
    gifts.push(...(row?.[awardColumns[rewardLevel(player) - 1]!] ?? []));
  }
  return merge(gifts);
}

/** Players of about the same level compete for the same. */
export const rewardLevel = ({ level }: Player): number =>
  Math.max(1, Math.min(Math.ceil(level / 20), awardColumns.length));

function giftOfDay(serverDayNumber: number): Stack[] {
  const days = gameConf.tortoiseRewardInfo1.split('|');
  const gifts = days[Math.min(serverDayNumber, days.length) - 1]!;
  return stacksIn(gifts);
}

function merge(stacks: readonly Stack[]): Stack[] {
  const counts = new Map<number, number>();
  for (const [id, count] of stacks) counts.set(id, (counts.get(id) ?? 0) + count);
  return [...counts];
}
