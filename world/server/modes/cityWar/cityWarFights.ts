import { pb } from '#pb';
import { CityAttackType } from '../../../../src/modes/cityWar/cityWarCodes';
import { spawnPoint } from '../../../maps/plan';
import { copyScene } from '../../../tables/content/modes/copies';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { findRow } from '../../../tables/lookup';
import { meets } from '../../events/meets';
import { Refusal } from '../../handlers';
import type { Player, Stack } from '../../player';
import { type Actor, dwellers, PlayerActor, type RobotActor } from '../../scene/actors';
import { Scene, type SceneRules } from '../../scene/Scene';
import { callGuild } from '../../social/chat';
import { lost, won } from '../prize';
import { addRobot, doubleOf, type Opponent, opponent } from '../robots';
import { addTo, type City, CityWar, type Holding, looseGoods, protectionLeft, warsOf } from './cityWarMap';

/** Fights for cities. A player's double defends his city, with his guards, and he may come himself. */

/** Of a pushed fight: whether it still runs. */
const isOn = { running: 1, over: 0 } as const;
const farPlace = 6;
/** Who stays away from his own attack for that long has given it up. The way there, or back after a lost connection, takes longer. */
const awaySeconds = { left: 10, underWay: 40 } as const;
const keptReports = 30;
const raidPause = { shortest: 8 * 60, longest: 20 * 60 } as const;
/** Later than that it is left out: somebody has moved the clock. */
const latestRaidSeconds = 60;
const levelsAboveVictim = 5;
/** Of their lord's power: there are four of them. */
const guardShare = 0.6;

export interface Fight {
  readonly kind: number;
  /** A player, or a robot. */
  readonly attacker: number;
  readonly startedAt: number;
  readonly endsAt: number;
  /** Later than that the attacker has given up. */
  awaitedUntil: number;
  /** When somebody called his guild last. */
  calledAt: number;
  scene: Scene | null;
  /** Until the attacker stands on the ground: what his attack has cost him. */
  giveBack: (() => void) | null;
}

interface Report {
  at: number;
  areaId: number;
  kind: number;
  isWin: boolean;
  enemy: number;
  loss: readonly Stack[];
}
/** What others have done to the player's cities, the latest first. */
export const reportsOf = (): Report[] => [];

const sceneOf = (kind: number): number =>
  kind === CityAttackType.rob ? copyScene.cityRaid : copyScene.citySiege;

/** The map as it is now: everything that has come due has happened. */
export function warOf({ server, serverId }: Player): CityWar {
  const wars = server.part(warsOf);
  const war = wars.get(serverId) ?? new CityWar(server, serverId);
  wars.set(serverId, war);
  live(war);
  return war;
}

export function live(war: CityWar): void {
  const now = war.server.clock.nowSeconds;
  for (const city of war.cities.values()) if (city.fight) watch(war, city, city.fight, now);
  war.live(now);
  if (now >= war.nextRaidAt) raid(war, now);
}

// ---------------------------------------------------------------- begin and end

export function startFight(
  war: CityWar,
  city: City,
  kind: number,
  attacker: number,
  giveBack: Fight['giveBack'] = null,
): void {
  const startedAt = war.server.clock.nowSeconds;
  const endsAt = startedAt + 60 * findRow('mineRecovers', sceneOf(kind))!.durationTime!;
  const awaitedUntil = startedAt + awaySeconds.underWay;
  city.fight = { kind, attacker, startedAt, endsAt, awaitedUntil, calledAt: 0, scene: null, giveBack };
  tellFight(war, city);
}

/** Who can help hears of it; the attacker knows, unless he is named. */
function tellFight(
  war: CityWar,
  city: City,
  players = war.players.filter(({ userId }) => userId !== city.fight!.attacker),
  status: number = isOn.running,
): void {
  const { index: mineIndex, holding, fight } = city;
  const { kind: attackType, attacker } = fight!;
  const { holder } = holding!;
  const ownerUser = war.userOf(holder);
  const startUser = war.userOf(attacker);
  for (const player of players) {
    if (!takesPart(war, city, player.userId) || !mayVisit(player, city)) continue;
    const isLeaguge = Number(player.userId !== holder && player.userId !== attacker);
    player.push(
      new pb.MineFightStatusNtf({ mineIndex, status, attackType, isLeaguge, ownerUser, startUser }),
    );
  }
}

/** Who comes back hears of fights that he can help in, and may go on with his own attack. */
export function tellFights(war: CityWar, player: Player): void {
  awaitAttacker(war, player);
  for (const city of war.cities.values()) if (city.fight) tellFight(war, city, [player]);
}

/** His connection is lost, or has just come back. */
export function awaitAttacker(war: CityWar, { userId, clock }: Player): void {
  for (const { fight } of war.cities.values())
    if (fight?.attacker === userId) fight.awaitedUntil = clock.nowSeconds + awaySeconds.underWay;
}

export function endFight(war: CityWar, city: City, isTaken: boolean): void {
  const { fight, holding } = city;
  if (!fight || !holding) return;
  const { kind, attacker } = fight;
  tellFight(war, city, war.players, isOn.over);
  city.fight = null;
  const loss = isTaken && kind === CityAttackType.rob ? rob(war, holding, attacker) : [];
  report(war, city, holding.holder, { kind, isWin: !isTaken, enemy: attacker, loss });
  if (isTaken && kind === CityAttackType.siege) handOver(war, city, attacker);
  else if (!isTaken) holding.defendedAt = war.server.clock.nowSeconds;
  const points = city.earning.mineOccupyScore!;
  war.score(city, isTaken ? attacker : holding.holder, kind === CityAttackType.siege ? points : points / 2);
  war.tellChange(city, isTaken && kind === CityAttackType.siege);
  sendHome(fight, isTaken);
}

/** Nobody has come to attack: nothing is won or lost, and nothing counted. */
function callOff(war: CityWar, city: City, fight: Fight): void {
  fight.giveBack!();
  tellFight(war, city, war.players, isOn.over);
  city.fight = null;
  war.tellChange(city, false);
  sendHome(fight, false);
}

function sendHome({ scene, attacker }: Fight, isTaken: boolean): void {
  if (!scene) return;
  scene.rules = {};
  for (const { player } of scene.players.values()) {
    const isAttacker = player.userId === attacker;
    const win = isAttacker === isTaken ? won : lost;
    scene.endFor(player, () => player.push(new pb.MineEndNtf({ win, isLeaguge: Number(!isAttacker) })));
  }
}

function rob({ server }: CityWar, holding: Holding, robberId: number): readonly Stack[] {
  const loot = [...looseGoods(holding)];
  for (const [id, count] of loot) {
    const fromBasic = Math.min(count, holding.basic.get(id) ?? 0);
    addTo(holding.basic, [[id, -fromBasic]]);
    if (count > fromBasic) addTo(holding.boxes, [[id, fromBasic - count]]);
  }
  const robber = server.players.get(robberId);
  robber?.push(new pb.BagForceNtf({ goods: robber.give(...loot) }));
  return loot;
}

/** Nobody holds two cities: who takes another one leaves his own, even to those who attack it. */
function handOver(war: CityWar, city: City, winner: number): void {
  const { name } = war.userOf(winner);
  const former = war.cityOf(winner);
  if (former?.fight) endFight(war, former, true);
  if (former?.holding?.holder === winner) war.release(former, '您已移驻新城，原城中收益请查收。');
  war.release(city, `${name}攻占了您的${city.row.mineName}，城中余下的收益请查收。`);
  war.hold(city, winner);
}

function report(
  { server }: CityWar,
  { row }: City,
  holder: number,
  what: Omit<Report, 'at' | 'areaId'>,
): void {
  const reports = server.players.get(holder)?.part(reportsOf);
  reports?.unshift({ at: server.clock.nowSeconds, areaId: row.areaId!, ...what });
  reports?.splice(keptReports);
}

/** An attack ends with its time, or when the attacker has gone. Where nobody came to defend, strength decides. */
function watch(war: CityWar, city: City, fight: Fight, now: number): void {
  const attacker = war.server.players.get(fight.attacker);
  const { scene } = fight;
  if (attacker && scene?.players.has(attacker.userId)) fight.awaitedUntil = now + awaySeconds.left;
  if (now < fight.endsAt && (!attacker || now < fight.awaitedUntil)) return;
  if (fight.giveBack) {
    callOff(war, city, fight);
    return;
  }
  const isAlone = !attacker && !scene?.players.size;
  const [attacking, defending] = [fight.attacker, city.holding!.holder].map((id) =>
    Number(war.userOf(id).combat),
  );
  const odds = attacking! / (attacking! + defending!);
  endFight(war, city, isAlone && war.server.clock.chance() < odds);
}

// ---------------------------------------------------------------- on the ground

/** Where the fight for the city takes place, for the attacker and for those who defend it. */
export function cityScene(player: Player, sceneId: number, cityIndex: number): Scene {
  const war = warOf(player);
  const city = war.cities.get(cityIndex);
  const fight = city?.fight;
  if (!fight || sceneOf(fight.kind) !== sceneId || !takesPart(war, city, player.userId))
    throw new Refusal(1, '战斗已结束');
  if (!fight.scene) {
    fight.scene = new Scene(findRow('scenes', sceneId)!, player.clock);
    fight.scene.rules = rulesOf(war, city, fight, fight.scene);
  }
  return fight.scene;
}

/** Each region has its level. */
export const mayVisit = (player: Player, { row }: City): boolean =>
  meets(player, findRow('mineRegions', row.areaId!)!.condition);

export const takesPart = (war: CityWar, { holding, fight }: City, userId: number): boolean =>
  fight!.attacker === userId || mayDefend(war, holding!, userId);
export const mayDefend = (war: CityWar, { holder }: Holding, userId: number): boolean =>
  holder === userId || war.areAllies(holder, userId);

/** Somebody who fights in the place of another, or a robot himself. */
function fighterFor(war: CityWar, id: number, number: number): Opponent {
  const player = war.server.players.get(id);
  const { name, gender = 0, lvl = 1, combat, display } = war.userOf(id);
  const looks = { name, sex: gender, lvl, combat: Number(combat), display };
  return { ...opponent({ level: lvl }, number), ...looks, ...(player && doubleOf(player)) };
}

function rulesOf(war: CityWar, city: City, fight: Fight, scene: Scene): SceneRules {
  const { holder } = city.holding!;
  const attacker = war.server.players.get(fight.attacker);
  if (attacker && fight.kind === CityAttackType.rob) {
    scene.match = { power: guardShare * Number(war.userOf(holder).combat) };
    scene.populate();
  }
  const robots = attacker
    ? fight.kind === CityAttackType.siege
      ? [fighterFor(war, holder, 1), opponent({ level: war.userOf(holder).lvl! }, 2)]
      : []
    : [fighterFor(war, fight.attacker, 1)];
  const onStage = new Map<Opponent, RobotActor>();

  /** Robots go when the player does whose client leads them; somebody else takes over. */
  function fill(): void {
    const leader = attacker
      ? scene.players.get(attacker.userId)?.player
      : [...scene.players.values()].map(({ player }) => player)[0];
    if (!leader) return;
    robots.forEach((robot, index) => {
      if (scene.actors.has(onStage.get(robot)?.objId ?? 0)) return;
      const at = spawnPoint(scene.row.mapId!, farPlace + index);
      const teamId = attacker ? dwellers : robot.id;
      onStage.set(robot, addRobot(scene, { ...robot, teamId }, at, leader));
    });
  }
  const tellTime = (player: Player): void =>
    player.push(new pb.MineFightStartTimeNtf({ startTime: fight.startedAt, lastMassTime: fight.calledAt }));
  const defenders = (): PlayerActor[] =>
    [...scene.players.values()].filter(({ player, isAlive }) => player !== attacker && isAlive);

  return {
    // Defenders stand beside the guards.
    teamOf: (player) => (player === attacker ? player.userId : dwellers),
    joined(player) {
      if (player === attacker) fight.giveBack = null;
      tellTime(player);
      fill();
    },
    /** Who goes by himself gives his attack up, and may begin another one. */
    left(player) {
      if (player === attacker) endFight(war, city, false);
    },
    fallen(victim: Actor, by: Actor) {
      const robot = robots.find((it) => onStage.get(it) === victim);
      if (robot) robots.splice(robots.indexOf(robot), 1);
      if (victim instanceof PlayerActor) victim.player.push(new pb.MineUserDieNtf());
      const isLost = robots.length + scene.monsters.length + defenders().length === 0;
      if (!attacker) {
        if (robots.length === 0) endFight(war, city, false);
      } else if (isLost) endFight(war, city, true);
      // He may rise again after the guards, but not after those who live there.
      else if (
        victim instanceof PlayerActor &&
        victim.player === attacker &&
        defenders().some((it) => it === by)
      )
        endFight(war, city, false);
    },
    called(player) {
      const now = scene.clock.nowSeconds;
      if (now < fight.calledAt + gameConf.mineMassMemberCD) return;
      fight.calledAt = now;
      for (const other of scene.players.values()) tellTime(other.player);
      const { mineName } = city.row;
      const deed = player === attacker ? `正在攻打${mineName}` : `正在守卫${mineName}`;
      callGuild(player, `我${deed}，请兄弟们前来助阵！`);
      const isAway = ({ userId }: Player): boolean => userId !== fight.attacker && !scene.players.has(userId);
      if (player !== attacker) tellFight(war, city, war.players.filter(isAway));
    },
    update: fill,
  };
}

// ---------------------------------------------------------------- robots attack

/** Now and then a robot goes for a player's city, or for one that players can help to defend. */
function raid(war: CityWar, now: number): void {
  const { clock, players } = war.server;
  const isLate = now > war.nextRaidAt + latestRaidSeconds;
  war.nextRaidAt = now + clock.between(raidPause.shortest, raidPause.longest);
  if (isLate) return;
  const open = [...war.cities.values()].filter((it) => it.holding && !it.fight && !protectionLeft(it, now));
  const own = open.filter(({ holding }) => players.has(holding!.holder));
  const allied = open.filter(({ holding }) =>
    war.players.some((it) => war.areAllies(it.userId, holding!.holder)),
  );
  const targets = own.length > 0 && (allied.length === 0 || clock.chance() < 0.5) ? own : allied;
  if (targets.length === 0) return;
  const city = clock.pick(targets);
  const { holder } = city.holding!;
  const highest = war.userOf(holder).lvl! + levelsAboveVictim;
  const raiders = war
    .idleRobots()
    .filter(({ id }) => !war.areAllies(id, holder) && war.userOf(id).lvl! <= highest);
  if (raiders.length === 0) return;
  startFight(war, city, clock.pick([CityAttackType.rob, CityAttackType.siege]), clock.pick(raiders).id);
  war.tellChange(city, false);
}
