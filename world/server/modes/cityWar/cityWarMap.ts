/*
 * Keeps the state of the fight for cities on one server and moves it through time. Nothing here
 * runs on a timer: a caller hands live the current second, and it ends seasons, books gains,
 * releases holders whose time is over and sends robots, in that order. Goods and the points for
 * occupation come in through gather and pile up in the Holding, which changes in place, until
 * release mails the goods. So gains must be booked before a holding is dropped or a season closes.
 */
import { pb } from '#pb';
import { CityAttackType, CityState, CityType } from '../../../../src/modes/cityWar/cityWarCodes';
import type { MessageInit } from '../../../../src/net/messageClasses';
import { rowsOf } from '../../../tables/build';
import { cityYield } from '../../../tables/content/modes/cityWar';
import { copyScene } from '../../../tables/content/modes/copies';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { findRow } from '../../../tables/lookup';
import type { Row } from '../../../tables/rows';
import type { Clock } from '../../clock';
import { displayOf } from '../../core/hero';
import { rivalOf } from '../../core/rankings';
import type { GameServer } from '../../gameServer';
import type { Player, Stack } from '../../player';
import { briefInfo } from '../../social/chat';
import { type Guild, guildsOn } from '../../social/guild/guilds';
import { sendMail } from '../../social/mail';
import type { Fight } from './cityWarFights';

/** Of a settlement: something about one city, or who holds which. */
const change = { city: 1, holders: 2 } as const;

const minute = 60;
const day = 24 * 60 * minute;
/**
 * The longest a holding earns. gather stops there, and live then releases the holder unless a
 * fight is on.
 */
const garrisonSeconds = gameConf.mineOccupationTime * minute;
const eventChance = 0.2;
/** What robbers find of all that has piled up. */
const looseShare = 0.2;
/** Of all cities, those that robots hold when nobody else does. */
const robotShare = 0.6;
const robotPauseSeconds = 3 * minute;
const rankedPlaces = 10;

export type Goods = Map<number, number>;
export const addTo = (goods: Goods, gains: Iterable<Stack>): void => {
  for (const [id, count] of gains) goods.set(id, (goods.get(id) ?? 0) + count);
};

/** Somebody's time in a city, and what it has brought him so far. Times are seconds. */
export interface Holding {
  readonly holder: number;
  readonly since: number;
  protectedAt: number;
  defendedAt: number;
  /**
   * The first gain not yet booked; gather moves it on, so that a second call for the same time
   * adds nothing.
   */
  nextGainAt: number;
  readonly basic: Goods;
  readonly boxes: Goods;
  readonly found: Goods;
  readonly events: { eventId: number; at: number; items: { key: number; value: number }[] }[];
}

export interface City {
  readonly index: number;
  readonly row: Row<'mineMaps'>;
  readonly earning: Row<'mineEarnings'>;
  holding: Holding | null;
  fight: Fight | null;
}

export function sumOf(...parts: readonly Goods[]): Goods {
  const all: Goods = new Map();
  for (const part of parts) addTo(all, part);
  return all;
}

export function looseGoods({ basic, boxes }: Holding): Goods {
  // Counts are summed before the share is taken, so rounding down happens once for each id: 14
  // pieces give 2, and 4 give 0 and drop out.
  const shares = [...sumOf(basic, boxes)].map(([id, count]): Stack => [id, Math.floor(count * looseShare)]);
  return new Map(shares.filter(([, count]) => count > 0));
}

export function statusOf({ holding, fight }: City): number {
  if (!holding) return CityState.free;
  if (!fight) return CityState.held;
  return fight.kind === CityAttackType.rob ? CityState.robbed : CityState.besieged;
}

const rest = findRow('mineRecovers', copyScene.citySiege)!;

/** Seconds in which nobody may attack. Cities of guilds rest longer, and nobody can buy peace for them. */
export function protectionLeft({ row, holding }: City, now: number): number {
  if (!holding) return 0;
  const { since, protectedAt, defendedAt } = holding;
  // A defence or purchase that never happened is zero here, and its end lies far in the past. The
  // longest wait counts, they do not add up: ends at 900, 1300 and 1200 leave 200 seconds at 1100
  // and zero at 1400.
  const ends =
    row.type === CityType.guild
      ? [since + rest.waitAfterChange!, defendedAt + rest.waitAfterTimeOut!]
      : [
          protectedAt + gameConf.mineProtectTime,
          since + gameConf.mineOccupationTime,
          defendedAt + gameConf.mineFightCD,
        ];
  return Math.max(0, Math.max(...ends) - now);
}

/** The cities of one server: who holds them, what they yield and who scores. Robots hold some. */
export class CityWar {
  readonly cities: ReadonlyMap<number, City>;
  nextRaidAt: number;
  /** Scores count from here on. */
  private seasonStart: number;
  /** By region and user. */
  private readonly scores = new Map<number, Goods>();
  private robotsMoveAt = 0;
  private livedUntil: number;

  constructor(
    readonly server: GameServer,
    readonly serverId: number,
  ) {
    const { clock } = server;
    this.seasonStart = clock.dayStartSeconds;
    this.nextRaidAt = clock.nowSeconds + 15 * minute;
    const rows = [...rowsOf('mineMaps').values()];
    this.cities = new Map(
      rows
        .filter(({ type }) => type !== CityType.castle)
        .map((row) => {
          const earning = findRow('mineEarnings', row.mineID!)!;
          return [row.id!, { index: row.id!, row, earning, holding: null, fight: null }];
        }),
    );
    this.livedUntil = clock.nowSeconds;
    // Has to come last: it picks among the cities built above.
    this.settleRobots();
  }

  get season(): { start: number; end: number } {
    return { start: this.seasonStart, end: this.seasonStart + day };
  }

  get players(): Player[] {
    return [...this.server.players.values()].filter(({ serverId }) => serverId === this.serverId);
  }

  cityOf(userId: number): City | undefined {
    return [...this.cities.values()].find(({ holding }) => holding?.holder === userId);
  }

  guildOf(userId: number): Guild | undefined {
    return guildsOn(this).find(({ members }) => members.has(userId));
  }

  areAllies(one: number, other: number): boolean {
    // Nobody is his own ally, and two people without a guild are none either.
    return one !== other && guildsOn(this).some(({ members }) => members.has(one) && members.has(other));
  }

  userOf(id: number): MessageInit<pb.BriefUserInfoWithDisplay> & { name: string; combat: bigint } {
    const player = this.server.players.get(id);
    if (player) {
      const info = briefInfo(player);
      return { ...info, combat: BigInt(info.combat), display: displayOf(player) };
    }
    const { score: _, ...robot } = rivalOf(id)!;
    const guild = this.guildOf(id);
    return { ...robot, serverId: this.serverId, guildId: guild?.id, guildName: guild?.name };
  }

  // ---------------------------------------------------------------- holders

  hold(city: City, holder: number, since = this.server.clock.nowSeconds): void {
    // Overwrites an earlier holding along with its goods, so release has to come first where
    // somebody is there. With since in the past, the next gather books what would have come in
    // meanwhile.
    city.holding = {
      holder,
      since,
      protectedAt: 0,
      defendedAt: 0,
      nextGainAt: since + city.earning.perGainTimeBasics!,
      basic: new Map(),
      boxes: new Map(),
      found: new Map(),
      events: [],
    };
  }

  /** Who leaves takes along what has piled up. */
  release(city: City, reason: string): void {
    const { holding, row } = city;
    if (!holding) return;
    // Must run before holding is cleared, as gather does nothing for a city without one; the last
    // gains would be missing from the letter.
    this.gather(city, this.server.clock.nowSeconds);
    city.holding = null;
    const player = this.server.players.get(holding.holder);
    const goods = [...sumOf(holding.basic, holding.boxes, holding.found)];
    if (player) sendMail(player, `${row.mineName}驻守收益`, reason, goods);
  }

  /** Whoever looks at the map looks again. */
  tellChange({ index: mineIndex }: City, isOfHolders: boolean): void {
    const status = isOfHolders ? change.holders : change.city;
    for (const player of this.players) player.push(new pb.MineSettlementNtf({ mineIndex, status }));
  }

  // ---------------------------------------------------------------- scores

  score({ row }: City, userId: number, points: number): void {
    const scores = this.scores.get(row.areaId!) ?? new Map<number, number>();
    this.scores.set(row.areaId!, scores);
    addTo(scores, [[userId, points]]);
  }

  scoreOf(region: number, userId: number): number {
    return this.scores.get(region)?.get(userId) ?? 0;
  }

  /** The best first. */
  ranking(region: number): { id: number; score: number }[] {
    // Among equals, whoever scored first in the region stays ahead: a Map keeps the order of
    // insertion and the sort is stable.
    return [...(this.scores.get(region) ?? [])]
      .map(([id, score]) => ({ id, score }))
      .sort((one, other) => other.score - one.score);
  }

  private endSeason(): void {
    for (const region of this.scores.keys()) {
      const awards = findRow('mineScoreAwards', region) as Record<string, unknown> | undefined;
      this.ranking(region)
        .slice(0, rankedPlaces)
        .forEach(({ id }, place) => {
          // Robots keep their places but get no letter, and no player moves up for them. place
          // counts from zero, so the first reads rankReward1.
          const player = this.server.players.get(id);
          const text = `您在昨日的攻城略地中积分排名第${place + 1}，特发此奖励。`;
          if (player)
            sendMail(player, '攻城略地排名奖励', text, awards?.[`rankReward${place + 1}`] as Stack[]);
        });
    }
    this.scores.clear();
  }

  // ---------------------------------------------------------------- time

  /** Everything that has come due, in the order in which it did. */
  live(now: number): void {
    const cities = [...this.cities.values()];
    if (now < this.seasonStart) this.seasonStart = this.server.clock.dayStartSeconds;
    while (this.season.end <= now) {
      // One second short of the end, so that a gain due exactly then scores for the next season.
      // After a long gap the loop closes day by day, each with its own ranking and letters.
      for (const city of cities) this.gather(city, this.season.end - 1);
      this.endSeason();
      this.seasonStart = this.season.end;
    }
    for (const city of cities) {
      this.gather(city, now);
      // A fight delays the change of guard, but gather stops at the same limit, so the extra time
      // brings nothing.
      if (!city.holding || city.fight || now < city.holding.since + garrisonSeconds) continue;
      this.release(city, `您驻守的${city.row.mineName}已到换防之时，城中收益请查收。`);
      this.tellChange(city, true);
    }
    // The machine may have slept over night.
    const hasSlept = now > this.livedUntil + garrisonSeconds;
    // A gap longer than a garrison has let the old holdings run out, apart from cities in a fight,
    // so the map is filled anew instead of one robot at a time.
    this.livedUntil = now;
    if (hasSlept) this.settleRobots();
    if (now < this.robotsMoveAt) return;
    for (const region of rowsOf('mineRegions').keys()) {
      const city = this.sendRobot(region, now);
      if (!city) continue;
      this.robotsMoveAt = now + robotPauseSeconds;
      this.tellChange(city, true);
    }
  }

  private gather(city: City, until: number): void {
    const { holding, earning } = city;
    if (!holding) return;
    const { clock } = this.server;
    const last = Math.min(until, holding.since + garrisonSeconds);
    // Catches up gain by gain. With since 1000, a step of 60 and until 1130 it books 1060 and 1120
    // and leaves nextGainAt at 1180.
    for (; holding.nextGainAt <= last; holding.nextGainAt += earning.perGainTimeBasics!) {
      const at = holding.nextGainAt;
      addTo(holding.basic, cityYield(earning.mineLevel!));
      // A box comes only when a basic gain falls on a multiple of the special step: with steps of
      // 60 and 180, at each third gain.
      if ((at - holding.since) % earning.perGainTimeSpecial! === 0)
        addTo(holding.boxes, [drawBox(earning, clock)]);
      if (clock.chance() < eventChance) {
        const { id, contentEarnings } = clock.pick([
          ...rowsOf('mineRandomEvents').values(),
        ] as Row<'mineRandomEvents'>[]);
        const items = contentEarnings!;
        addTo(holding.found, items);
        holding.events.push({ eventId: id!, at, items: items.map(([key, value]) => ({ key, value })) });
      }
      // Robots may have come before the season began; gains from that time bring goods but no
      // points.
      if (at >= this.seasonStart) this.score(city, holding.holder, earning.perMineOccupyScore!);
    }
  }

  // ---------------------------------------------------------------- robots

  /** Members of guilds whom nobody plays and who hold no city. */
  idleRobots(): { id: number; guild: Guild }[] {
    // Attackers are busy too, else one robot could storm a city and settle in another at the same
    // time. Free cities add undefined, which matches no id.
    const busy = new Set(
      [...this.cities.values()].flatMap(({ holding, fight }) => [holding?.holder, fight?.attacker]),
    );
    return guildsOn(this).flatMap((guild) =>
      [...guild.members.keys()]
        .filter((id) => !busy.has(id) && !this.server.players.has(id))
        .map((id) => ({ id, guild })),
    );
  }

  /** Some have been there for hours, others have just come. */
  private settleRobots(): void {
    const { clock } = this.server;
    // Ten minutes short of a garrison, so nobody settled here is due to leave at once.
    const anyTime = (): number => clock.nowSeconds - clock.between(0, garrisonSeconds - 10 * minute);
    // Ends on its own: each robot sent fills a free city, and sendRobot answers undefined when
    // none is free or nobody more is wanted.
    for (const region of rowsOf('mineRegions').keys()) while (this.sendRobot(region, anyTime()));
  }

  /** One more as long as the region is rather empty, or a guild has nobody there. */
  private sendRobot(region: number, since: number): City | undefined {
    const cities = [...this.cities.values()].filter(({ row }) => row.areaId === region);
    const free = cities.filter(({ holding }) => !holding);
    // Players are left out, so a guild whose only holder here is a player still counts as absent.
    const holders = cities
      .flatMap(({ holding }) => holding?.holder ?? [])
      .filter((id) => !this.server.players.has(id));
    const [robot] = this.idleRobots()
      .map(({ id, guild }) => ({ id, allies: holders.filter((holder) => guild.members.has(holder)).length }))
      .sort((one, other) => one.allies - other.allies);
    // The robot with the fewest allies here comes first. If he has none, any free city will do;
    // otherwise more than 40 percent must be free: of ten cities, five free let one more in, four
    // do not.
    const isWanted = robot?.allies === 0 || free.length > cities.length * (1 - robotShare);
    if (!robot || !isWanted || free.length === 0) return undefined;
    const city = this.server.clock.pick(free);
    this.hold(city, robot.id, since);
    return city;
  }
}

function drawBox({ earningsSpecial }: Row<'mineEarnings'>, clock: Clock): Stack {
  const draws = earningsSpecial as unknown as [id: number, count: number, weight: number][];
  // Walks along the weights until the drawn number is used up: weights 1 and 3 with a chance of
  // 0.5 give 2, then 1, then −2, so the second is taken. The first entry stands in should none
  // match.
  let left = clock.chance() * draws.reduce((total, [, , weight]) => total + weight, 0);
  const [id, count] = draws.find(([, , weight]) => (left -= weight) < 0) ?? draws[0]!;
  return [id, count];
}

/** By server. */
export const warsOf = (): Map<number, CityWar> => new Map();
