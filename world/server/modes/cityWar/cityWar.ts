/*
 * Answers the client's requests about a shared map of cities: looking at them, taking an empty
 * one, attacking, buying protection and collecting score rewards. Handlers that touch the map
 * fetch it through `warOf`, which first settles whatever has come due, so they see no fight that
 * should have ended. Sitting and attacking run their checks first, and a failed check throws a
 * `Refusal` before city or counters change. What belongs to one player, such as attack times,
 * robberies and rewards paid, is kept in parts of the player, while holdings and fights live in
 * the map. The hooks at the end keep fights going between requests and when players come and go.
 */
import { pb } from '#pb';
import { FightType } from '../../../../src/battle/codes';
import { CityAttackType, CityType } from '../../../../src/modes/cityWar/cityWarCodes';
import type { MessageInit } from '../../../../src/net/messageClasses';
import { cityYield } from '../../../tables/content/modes/cityWar';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { findRow } from '../../../tables/lookup';
import { hourSeconds } from '../../clock';
import type { Feature } from '../../feature';
import { Refusal } from '../../handlers';
import type { Player, Stack } from '../../player';
import { ownGuild } from '../../social/guild/guilds';
import { stacksIn } from '../../stacks';
import { items } from '../prize';
import {
  awaitAttacker,
  live,
  mayDefend,
  mayVisit,
  reportsOf,
  startFight,
  takesPart,
  tellFights,
  warOf,
} from './cityWarFights';
import {
  type City,
  type CityWar,
  type Goods,
  looseGoods,
  protectionLeft,
  statusOf,
  sumOf,
  warsOf,
} from './cityWarMap';

/**
 * Sent with each history record beside the attack type itself, which goes out as `subType`.
 */
const fightType: Readonly<Record<number, number>> = {
  [CityAttackType.rob]: FightType.CITY_WAR,
  [CityAttackType.siege]: FightType.MINE_FIGHT,
};
/**
 * These two values mark targets the score has reached; `MineGetAwardsListReq` leaves higher
 * targets out, so they need no third value.
 */
const claimed = 2;
const claimable = 1;

const robbedOf = () => ({ count: 0 });
/**
 * The day's start ties the count to one day. Callers get the stored object, and `countAttack`
 * raises the count in place.
 */
const robbedToday = (player: Player) => player.part(robbedOf, player.clock.dayStartSeconds);
/** When he robbed and besieged last, in seconds. */
const attacksOf = () => ({ robAt: 0, siegeAt: 0 });
/** Targets that have been paid in this season, by region. */
const targetsOf = (): Record<number, number[]> => ({});

const counters = (player: Player): MessageInit<pb.CityWarCounters> => {
  const { robAt: lastRobTime, siegeAt: lastOccupyTime } = player.part(attacksOf);
  return { robCur: robbedToday(player).count, lastRobTime, lastOccupyTime };
};

/**
 * Goods with nothing left would show as empty items, so counts of zero or below are dropped.
 */
const listOf = (goods: Goods) => items([...goods]).filter(({ count }) => count > 0);

function cityAt(war: CityWar, index: number): City {
  // The index comes from the client and may be unknown. Callers can use the result without a check
  // of their own, but the city may still be empty.
  const city = war.cities.get(index);
  if (!city) throw new Refusal(1, '城池不存在');
  return city;
}

function infoOf(war: CityWar, city: City): MessageInit<pb.CityInfo> {
  const { index: mineIndex, holding, fight } = city;
  // An empty city sends its index alone; the missing holder tells the client that it is free.
  if (!holding) return { mineIndex };
  const { holder, since: occupyAt, protectedAt, defendedAt: lastDefenseSuccessAt } = holding;
  // `display` is taken out of the holder's data here, while `MineGetInfoReq` sends the user whole.
  const { display: _, ...miner } = war.userOf(holder);
  const fireExpireAt = fight?.endsAt;
  return {
    mineIndex,
    status: statusOf(city),
    miner,
    occupyAt,
    protectedAt,
    lastDefenseSuccessAt,
    fireExpireAt,
  };
}

/** Cities of one area by level, the lowest first. */
function levelsOf(war: CityWar, areaId: number): City[][] {
  const cities = [...war.cities.values()].filter(({ row }) => row.areaId === areaId);
  // The comparer makes the order numeric; a plain sort would put 10 before 2. A level without
  // cities gets no slot: with levels 2, 3 and 5 present, position 2 holds level 5.
  const levels = [...new Set(cities.map(({ earning }) => earning.mineLevel!))].sort((a, b) => a - b);
  return levels.map((level) => cities.filter(({ earning }) => earning.mineLevel === level));
}

// ---------------------------------------------------------------- who may do what

/** Only members of a guild, of the level that the region asks for. */
function checkAccess(player: Player, city: City): void {
  // Called for its check alone; the guild is not used here.
  ownGuild(player);
  if (!mayVisit(player, city)) throw new Refusal(1, '等级不足，无法进入该区域');
}

function checkHome(war: CityWar, player: Player): void {
  // This guards the start only. If his city is attacked later, while he besieges another,
  // `handOver` settles that fight when he wins.
  if (war.cityOf(player.userId)?.fight) throw new Refusal(1, '您的城池正在交战，请先回去守城');
}

/** Who has just taken or defended his city stays there for a while. */
function checkMove(war: CityWar, { userId, clock }: Player): void {
  const holding = war.cityOf(userId)?.holding;
  if (!holding) return;
  // The later of the two waits counts. Taken at 1000 with a wait of 600 and defended at 2000 with
  // a wait of 300, he is free at max(1600, 2300) = 2300. At 2250 he is told 50 seconds, and at
  // 2300 he may go.
  const free = Math.max(
    holding.since + gameConf.mineOccupationTime,
    holding.defendedAt + gameConf.mineFightCD,
  );
  if (clock.nowSeconds < free) throw new Refusal(1, `冷却中，剩余${free - clock.nowSeconds}秒`);
}

function checkRest(player: Player, since: number, seconds: number): void {
  // The last second still counts as waiting: from 1000 with a wait of 60, he is refused at 1060
  // with 0 seconds left and passes at 1061. `MineClearRobCdReq` uses the same border, so the wait
  // can still be bought off at 1060.
  const left = since + seconds - player.clock.nowSeconds;
  if (left >= 0) throw new Refusal(1, `冷却中，剩余${left}秒`);
}

function checkAttack(war: CityWar, player: Player, city: City, kind: number): void {
  const { userId, clock } = player;
  if (kind !== CityAttackType.rob && kind !== CityAttackType.siege) throw new Refusal(1, '无法发起攻击');
  // The city must be held when this runs; `MineStartReq` makes sure of it. Holder and allies are
  // turned away here, since they can only defend.
  if (mayDefend(war, city.holding!, userId)) throw new Refusal(1, '当前城池不需要协防守城');
  if (protectionLeft(city, clock.nowSeconds) > 0) throw new Refusal(1, '此城正在保护中，暂时无法进攻');
  if (city.fight) throw new Refusal(1, '城池正在交战中');
  // One attack at a time across the whole map, whatever its kind.
  if ([...war.cities.values()].some(({ fight }) => fight?.attacker === userId))
    throw new Refusal(1, '您的上一场战斗尚未结束');
  checkHome(war, player);
  const { robAt, siegeAt } = player.part(attacksOf);
  // A won siege moves the attacker into the city, so the rule about leaving his own applies too. A
  // robbery leaves him where he is and has a daily limit instead.
  if (kind === CityAttackType.siege) {
    checkMove(war, player);
    checkRest(player, siegeAt, gameConf.mineOccupationCD);
  } else {
    if (robbedToday(player).count >= gameConf.mineRobCDNum) throw new Refusal(1, '今日掠夺次数已用完');
    checkRest(player, robAt, gameConf.mineRobCD);
  }
}

/** Answers how to undo it. */
function countAttack(player: Player, kind: number): () => void {
  const { nowSeconds } = player.clock;
  const attacks = player.part(attacksOf);
  // A copy is needed because the stored object itself is changed in the next step.
  const before = { ...attacks };
  if (kind === CityAttackType.siege) attacks.siegeAt = nowSeconds;
  else attacks.robAt = nowSeconds;
  const robbed = robbedToday(player);
  const robberies = kind === CityAttackType.rob ? 1 : 0;
  robbed.count += robberies;
  // `startFight` keeps this as `giveBack`. It runs if the attack is called off before the attacker
  // reaches the ground; once he joins the scene it is dropped and the cost stands. A robbery at
  // 5000 after one at 1000 then goes back to `robAt` 1000 and one robbery fewer.
  return () => {
    Object.assign(attacks, before);
    robbed.count -= robberies;
  };
}

export const cityWar: Feature = {
  answers: {
    MineLoadReq: (_, player) => new pb.MineLoadAck({ data: counters(player) }),

    MineListReq({ areaId }, player) {
      const war = warOf(player);
      const cities = levelsOf(war, areaId).flat();
      const own = war.cityOf(player.userId);
      // Only held cities are listed, but `mineAwardId` covers the empty ones as well. `mineIndex`
      // is 0 if the player has no city or has it in another area.
      return new pb.MineListAck({
        list: cities.filter(({ holding }) => holding).map((city) => infoOf(war, city)),
        mineIndex: own?.row.areaId === areaId ? own.index : 0,
        mineAwardId: new Map(
          cities.map(({ index, earning }) => [index, earning.earningsSpecial![0]![0] as number]),
        ),
      });
    },

    MineGetInfoReq({ mineIndex }, player) {
      const war = warOf(player);
      const city = cityAt(war, mineIndex);
      const { holding, earning } = city;
      // Nobody has gathered anything here yet, so the answer shows what a city of this level
      // yields.
      if (!holding) return new pb.MineGetInfoAck({ basicYield: items(cityYield(earning.mineLevel!)) });
      const { holder, since, protectedAt, defendedAt, basic, boxes, found, events } = holding;
      // `robYield` comes from `looseGoods`, the same amount that `rob` would carry off now.
      // `regularYield` is the basic goods and the boxes added up.
      return new pb.MineGetInfoAck({
        status: statusOf(city),
        miner: war.userOf(holder),
        occupyAt: since,
        protectedAt,
        lastDefenseSuccessAt: defendedAt,
        isAlliance: war.areAllies(holder, player.userId),
        basicYield: listOf(basic),
        robYield: listOf(looseGoods(holding)),
        eventYield: listOf(found),
        regularYield: listOf(sumOf(basic, boxes)),
        randomEventYield: events,
      });
    },

    GetMineChangeInfoReq({ mineIndex }, player) {
      const war = warOf(player);
      return new pb.GetMineChangeInfoAck({ info: infoOf(war, cityAt(war, mineIndex)) });
    },

    MineSitReq({ mineIndex }, player) {
      const war = warOf(player);
      const city = cityAt(war, mineIndex);
      checkAccess(player, city);
      if (city.holding) throw new Refusal(1, '此城已有人驻守');
      checkHome(war, player);
      checkMove(war, player);
      const former = war.cityOf(player.userId);
      // The old city goes before the new one is held, so that nobody holds two. `checkHome` has
      // already ruled out a fight there, which would otherwise lose its holder.
      if (former) war.release(former, '您已移驻新城，原城中收益请查收。');
      war.hold(city, player.userId);
      // Deferred until this handler has returned, so the notice does not go out ahead of the
      // answer being built.
      setImmediate(() => war.tellChange(city, true));
      return new pb.MineSitAck({ mineInfo: infoOf(war, city) });
    },

    /** An attack, or the way to one that runs: against the player or his guild, or his own after a lost connection. */
    MineStartReq({ mineIndex, attackType, enemyId }, player) {
      const war = warOf(player);
      const city = cityAt(war, mineIndex);
      checkAccess(player, city);
      // The client names the holder it saw, so an attack meant for one holder cannot hit the next.
      // Past this line `holding` is set, which `takesPart` and `checkAttack` rely on.
      if (!city.holding || city.holding.holder !== enemyId) throw new Refusal(1, '城池已易主，请刷新');
      const isUnderWay = city.fight?.kind === attackType && takesPart(war, city, player.userId);
      // Joining or returning to a running fight starts nothing and costs no attempt.
      if (isUnderWay) return new pb.MineStartAck({ data: counters(player) });
      checkAttack(war, player, city, attackType);
      // The attempt is counted only after `checkAttack` has passed, so a refused attack costs
      // nothing.
      startFight(war, city, attackType, player.userId, countAttack(player, attackType));
      war.tellChange(city, false);
      return new pb.MineStartAck({ data: counters(player) });
    },

    MineClearRobCdReq(_, player) {
      const state = player.part(attacksOf);
      if (player.clock.nowSeconds > state.robAt + gameConf.mineRobCD) throw new Refusal(1, '掠夺无需冷却');
      player.push(new pb.BagForceNtf({ goods: player.take(...stacksIn(gameConf.mineRobCDCoin)) }));
      // Zero lies so far back that `checkRest` lets him through. The daily count stays, so paying
      // shortens the wait but does not raise the limit.
      state.robAt = 0;
      return new pb.MineClearRobCdAck({ data: counters(player) });
    },

    MineProtectReq({ mineIndex }, player) {
      const war = warOf(player);
      const { holding, fight, row } = cityAt(war, mineIndex);
      if (holding?.holder !== player.userId) throw new Refusal(1, '只能保护自己的城池');
      if (fight) throw new Refusal(1, '城池正在交战中');
      if (row.type === CityType.guild) throw new Refusal(1, '行会城池不可开启保护');
      // The time doubles as the mark that protection was used, so it blocks a second one even
      // after the first has run out.
      if (holding.protectedAt) throw new Refusal(1, '每个城池只允许开启一次保护');
      const change = player.take(...stacksIn(gameConf.mineProtectCosts));
      holding.protectedAt = player.clock.nowSeconds;
      return new pb.MineProtectAck({ change });
    },

    MineGetEnemyReq({ userId }, player) {
      const war = warOf(player);
      // Robots are not among the server's players, so membership in a guild also counts as being
      // known.
      if (!player.server.players.has(userId) && !war.guildOf(userId)) throw new Refusal(1, '该玩家不存在');
      const allies = [...(war.guildOf(userId)?.members.keys() ?? [])];
      // The first member with a city decides, in the order of the member list, and that may be the
      // asked user himself. Without a guild the list is empty and the index stays unset.
      const guildCity = allies.map((id) => war.cityOf(id)).find(Boolean);
      return new pb.MineGetEnemyAck({
        mineIndex: war.cityOf(userId)?.index,
        guildMineIndex: guildCity?.index,
        nickname: war.userOf(userId).name,
      });
    },

    MineSummaryReq: (_, player) =>
      new pb.MineSummaryAck({ myAreaId: warOf(player).cityOf(player.userId)?.row.areaId }),

    MineAreaSummaryReq({ areaId }, player) {
      const levels = levelsOf(warOf(player), areaId);
      // Positions follow `levelsOf`, and both lists of the answer share them. Five cities with two
      // idle give key 5 and value 3.
      const idle = levels.map((cities) => cities.filter(({ holding }) => !holding).map(({ index }) => index));
      return new pb.MineAreaSummaryAck({
        occupiedNum: levels.map((cities, i) => ({
          key: cities.length,
          value: cities.length - idle[i]!.length,
        })),
        idleMineIndexes: idle.map((mineIndexes) => ({ mineIndexes })),
      });
    },

    AttackedHistoryReq({ type }, player) {
      const war = warOf(player);
      // `type` carries an area id here. The order stays as stored, the latest first.
      const reports = player.part(reportsOf).filter(({ areaId }) => areaId === type);
      return new pb.AttackedHistoryAck({
        records: reports.map(({ isWin, at, kind, enemy, loss }) => ({
          isWin,
          createTime: at,
          fightType: fightType[kind],
          subType: kind,
          enemyName: war.userOf(enemy).name,
          enemyUserId: enemy,
          items: loss.map(([key, value]) => ({ key, value })),
        })),
      });
    },

    MineGetAwardsListReq({ regionType }, player) {
      const war = warOf(player);
      const { start, end } = war.season;
      const ranking = war.ranking(regionType);
      const score = war.scoreOf(regionType, player.userId);
      const paid = player.part(targetsOf, start)[regionType] ?? [];
      const targets = (findRow('mineScoreAwards', regionType)?.targetParam ?? []).filter((it) => it <= score);
      // A player missing from the ranking gets `findIndex` -1 and so rank 0; the third entry gets
      // 2 + 1 = 3. Only ten ranks are sent, but his own is looked up in the full ranking.
      return new pb.MineGetAwardsListAck({
        score,
        startTime: start,
        endTime: end,
        ranks: ranking.slice(0, 10).map((entry) => ({ name: war.userOf(entry.id).name, score: entry.score })),
        myRank: 1 + ranking.findIndex(({ id }) => id === player.userId),
        targetAwards: targets.map((key) => ({ key, value: paid.includes(key) ? claimed : claimable })),
      });
    },

    /** `id` is the target itself. */
    AwardsPickupReq({ type, id }, player) {
      const war = warOf(player);
      const row = findRow('mineScoreAwards', type);
      // The position of the target picks its reward: with targets 100, 300 and 500, id 300 is at
      // place 1 and earns `targetReward2`. An id that is no target gives -1 and is refused.
      const place = row?.targetParam?.indexOf(id) ?? -1;
      // Assigned, not just read, so that a list made here is the stored one and the later `push`
      // is remembered.
      const paid = (player.part(targetsOf, war.season.start)[type] ??= []);
      if (place < 0 || war.scoreOf(type, player.userId) < id) throw new Refusal(1, '积分不足');
      if (paid.includes(id)) throw new Refusal(1, '奖励已领取');
      const rewards = [row!.targetReward1, row!.targetReward2, row!.targetReward3][place] as Stack[];
      paid.push(id);
      return new pb.AwardsPickupAck({ goods: player.give(...rewards) });
    },
  },

  entered(player) {
    // Looks the map up without creating one: where there is none, there are no fights to tell of.
    const war = player.server.part(warsOf).get(player.serverId);
    if (war) tellFights(war, player);
  },
  left(player) {
    // The attacker gets a fresh 40 seconds to come back before `watch` takes his attack as given
    // up.
    const war = player.server.part(warsOf).get(player.serverId);
    if (war) awaitAttacker(war, player);
  },

  update(server) {
    // Runs without any request, so fights end on time and robots raid while nobody asks for the
    // map.
    for (const war of server.part(warsOf).values()) live(war);
  },

  /** Hours in a city, and some visitors. */
  master(player) {
    const war = warOf(player);
    const ordinary = [...war.cities.values()].filter(({ row }) => row.type === CityType.ordinary);
    const isOpen = ({ holding }: City): boolean => !player.server.players.has(holding?.holder ?? 0);
    // An empty city comes first, then one whose holder is not a player, so no player is driven
    // out.
    const city = ordinary.find(({ holding }) => !holding) ?? ordinary.find(isOpen);
    if (!city) return;
    const { nowSeconds } = player.clock;
    // Dated back, so the city counts as held for four and a half hours already.
    war.hold(city, player.userId, nowSeconds - 4.5 * hourSeconds);
    const [robber, besieger] = war.idleRobots();
    const { areaId } = city.row;
    // Appended with the later attack first, to keep the order that `report` makes with `unshift`.
    // `isWin` is the holder's view, so the lost robbery is the one with a loss.
    player.part(reportsOf).push(
      {
        at: nowSeconds - hourSeconds,
        areaId: areaId!,
        kind: CityAttackType.siege,
        isWin: true,
        enemy: besieger!.id,
        loss: [],
      },
      {
        at: nowSeconds - 2 * hourSeconds,
        areaId: areaId!,
        kind: CityAttackType.rob,
        isWin: false,
        enemy: robber!.id,
        loss: cityYield(2),
      },
    );
  },
};
