import { pb } from '#pb';
import { SceneObjType, SkillType, TargetType } from '../../../src/battle/codes';
import type { MessageInit } from '../../../src/net/messageClasses';
import { DamageType } from '../../../src/scene/effect/effectCodes';
import { propId } from '../../../src/shell/constants/propId';
import { isWalkable, type MapPlan, mapPlan, type Point, spawnPoint } from '../../maps/plan';
import { rowsOf } from '../../tables/build';
import { buff, buffOn } from '../../tables/content/buffs';
import { gameConf } from '../../tables/content/settings/gameConf';
import { beastSkill, leapSkill, monsterSkill } from '../../tables/content/skills';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import type { Clock } from '../clock';
import { chapterOf } from '../events/growingRoad';
import { partnerFashion } from '../growth/fashion';
import { partnerOf } from '../growth/partnerRecord';
import type { Player } from '../player';
import {
  type Actor,
  CloneActor,
  cellsBetween,
  type Match,
  MonsterActor,
  PartnerActor,
  PlayerActor,
  RobotActor,
  toCell,
  toPixels,
} from './actors';
import { Buffs, sheltering } from './buffs';
import { hit } from './combat';
import { awardsFor, dropsFor } from './drops';
import { GroundItems } from './GroundItems';
import { LordOwners } from './LordOwners';
import { act, foesAround } from './monsterMind';
import { passivesOf } from './passives';
import { leaveScene } from './whereabouts';

/** Of his health, that the tortoise's skill gives back to its master. */
const tortoiseShare = 0.2;
/** Reports lag behind the client's own view of the fight. */
const distanceTolerance = 3;
/** The winner picks up what lies around before he hears of the end, but nobody waits longer for him. */
const lootMs = 8000;
/** Skills that help. */
const helpful: readonly (number | undefined)[] = [TargetType.WEAKEST_ALLY, TargetType.ALLIES_AROUND];
/** A move that its actor doesn't make by himself. */
const compelled = 2;
/** After the last blow between two players. */
const fightMs = 15_000;
/** Seen from the owner. Any closer, the partner's name would lie across his signs; further off he would not stay. */
const partnerPlaces = [
  { x: -2, y: 2 },
  { x: 2, y: 2 },
  { x: -2, y: 0 },
];

/** What makes a copy more than a place with monsters. Open places have none of it. */
export interface SceneRules {
  entry?: Point;
  /** Refuses who may not come in now. */
  admits?(player: Player): void;
  /** Whose side a newcomer is on; without it everybody fights for himself. */
  teamOf?(player: Player): number;
  /** Who aims at a monster hurts no players around it, and lords have an owner. */
  isHuntingGround?: true;
  /** The newcomer stands in the scene and has been told who is there. */
  joined?(player: Player): void;
  /** A client says that its copy may begin. */
  started?(player: Player): void;
  /** He pays to strike faster as long as he is here. */
  quickened?(player: Player): void;
  /** He calls others to the place. */
  called?(player: Player): void;
  /** Takes blows where nobody is hurt by them. */
  struck?(by: Actor, victims: readonly Actor[]): void;
  hurt?(victim: Actor, by: Actor, damage: number): void;
  fallen?(victim: Actor, by: Actor): void;
  /** What a kill brings at once, in place of the monster's own awards. */
  reward?(monster: MonsterActor, killer: Player): void;
  update?(nowMs: number): void;
  /** How far the copy has come, until it is over. With it the copy waits for a player who has lost his connection. */
  progress?(): MessageInit<pb.SceneCopyInfo> | undefined;
  /** Its player loses his connection, and leaves. */
  cutOff?(): void;
  /** He has gone because he wanted to. */
  left?(player: Player): void;
}

/** `type` of a building's row. */
const safeZone = 103;

/** A place with its players, monsters, NPCs and what lies on the ground. The server decides every hit. */
export class Scene {
  readonly plan: MapPlan;
  readonly actors = new Map<number, Actor>();
  readonly players = new Map<number, PlayerActor>();
  /** Who may come in, and will stand here in a moment. */
  readonly awaited = new Set<Player>();
  rules: SceneRules = {};
  /** Without it monsters are as strong as their rows say. */
  match: Match | null = null;
  /** In most copies nobody moves before the client has started the fight. */
  asleep = false;
  private readonly fixtures: MessageInit<pb.SceneObjInfo>[] = [];
  private readonly ground: GroundItems;
  private readonly buffs: Buffs;
  private readonly lordOwners = new LordOwners(this);
  private readonly fallen: MonsterActor[] = [];
  private readonly partnersBackAtMs = new Map<Player, number>();
  private readonly safeZones: number[][] = [];
  private readonly ends = new Map<Player, { tell(): void; untilMs: number }>();
  private nextObjId = 1;

  constructor(
    readonly row: Row<'scenes'>,
    readonly clock: Clock,
  ) {
    this.plan = mapPlan(row.mapId!)!;
    this.ground = new GroundItems(clock);
    this.buffs = new Buffs(
      clock,
      (message) => this.broadcast(message),
      (victim, by) => this.fell(victim, by),
    );
    for (const { idx, positionX, positionY } of this.own('npcs')) {
      const at = toPixels({ x: positionX!, y: positionY! });
      this.addFixture({ objType: SceneObjType.NPC, ...at, dir: 4, hp: 1, hpMax: 1, npc: { idx: idx! } });
    }
    for (const { idx, zones, type } of this.own('objectBuildings')) {
      if (type === safeZone) this.safeZones.push(...zones!);
      const [x, y] = zones![0] as [number, number];
      this.addFixture({
        objType: SceneObjType.BUILDING,
        ...toPixels({ x, y }),
        building: { buildingId: idx! },
      });
    }
  }

  get isEmpty(): boolean {
    return this.players.size === 0 && this.awaited.size === 0;
  }

  get monsters(): MonsterActor[] {
    return [...this.actors.values()].filter((it) => it instanceof MonsterActor);
  }

  /** Everybody whom the table of spawn points puts here. */
  populate(): this {
    for (const spawn of this.own('monsterRefreshes')) this.spawn(spawn);
    return this;
  }

  spawn({ monsterId, monsterNum, positionX, positionY, radius, refreshCd }: Row<'monsterRefreshes'>): void {
    const row = findRow('monsters', monsterId!)!;
    for (let n = 0; n < monsterNum!; n++) {
      const home = this.freePointNear({ x: positionX!, y: positionY! }, radius!);
      this.addMonster(home, row, refreshCd! * 1000);
    }
  }

  addMonster(home: Point, row: Row<'monsters'>, respawnMs = Number.POSITIVE_INFINITY): MonsterActor {
    return this.add(new MonsterActor(this.nextObjId++, home, row, respawnMs, this.match));
  }

  /** Puts an actor on the stage; who is here already is told. */
  add<Newcomer extends Actor>(actor: Newcomer): Newcomer {
    this.actors.set(actor.objId, actor);
    this.broadcast(new pb.SceneEnterNtf({ objs: [actor.info] }));
    return actor;
  }

  newObjId(): number {
    return this.nextObjId++;
  }

  /**
   * The newcomer gets all that is here, the others get the newcomer. Of the dead he hears when they rise. `before`: he
   * comes back to a fight, as he was.
   */
  join(player: Player, at: Point = this.entry, before?: PlayerActor): void {
    const others = [...this.actors.values()].filter(({ isAlive }) => isAlive).map(({ info }) => info);
    const isTaken = [...this.players.values()].some((other) => cellsBetween(other.at, at) === 0);
    const place = isTaken ? this.freePointNear(at, 2) : at;
    this.enter(player, place, [...this.fixtures, ...others, ...this.ground.infos], before);
    this.lordOwners.tell(player);
    this.rules.joined?.(player);
  }

  /** Whoever fights with another player in the open can't save himself by a lost connection: his role stays a while. */
  keepsInFight(player: Player): boolean {
    const actor = this.players.get(player.userId);
    if (!actor?.isAlive || this.clock.nowMs >= actor.fightsUntilMs) return false;
    actor.isDeserted = true;
    return true;
  }

  leave(player: Player): void {
    this.tellEnd(player);
    if (!this.players.delete(player.userId)) return;
    this.partnersBackAtMs.delete(player);
    for (const actor of this.actors.values()) if (actor.controller === player) this.remove(actor);
    this.lordOwners.lose(player);
  }

  /**
   * The fight is over for him. With the news his client stops and leads out, so the winner first gathers what lies
   * there for him, if he can. What he leaves is his all the same.
   */
  endFor(player: Player, tell: () => void): void {
    this.ends.set(player, { tell, untilMs: this.clock.nowMs + lootMs });
    if (!this.isGathering(player)) this.tellEnd(player);
  }

  private isGathering(player: Player): boolean {
    const canGather = this.monsters.length === 0 && this.players.get(player.userId)?.isAlive;
    return canGather === true && this.lootOf(player).length > 0;
  }

  /** Ids of what lies there for him. */
  lootOf(player: Player): number[] {
    return this.ground.idsOf(player);
  }

  private tellEnd(player: Player): void {
    const end = this.ends.get(player);
    if (!end) return;
    this.ends.delete(player);
    this.pickUp(player, this.lootOf(player));
    end.tell();
  }

  /** Takes over what the player gained or put on. */
  refresh(player: Player): void {
    const actor = this.players.get(player.userId);
    if (!actor) return;
    actor.refresh();
    const { objId, maxHp, info } = actor;
    actor.hp = Math.min(actor.hp, maxHp);
    if (actor.isAlive && actor.hasRisen()) this.broadcast(new pb.SceneEnterNtf({ objs: [info] }), player);
    this.broadcast(new pb.DisplayChangeNtf({ objId, display: info.user!.display! }), player);
    const props = new Map([
      [propId.health, maxHp],
      [propId.attackSpeed, info.attackSpeed!],
      [propId.speed, info.speed!],
    ]);
    this.broadcast(new pb.PropChangeNtf({ objId, props }));
  }

  /** The player's general has grown, or has been called. In another shape he comes anew. */
  partnerChanged(player: Player, isCalled = false): void {
    const owner = this.players.get(player.userId);
    const partner = [...this.actors.values()].find(
      (it) => it instanceof PartnerActor && it.controller === player,
    ) as PartnerActor | undefined;
    if (partner?.rank === partnerOf(player).rank) {
      partner.refresh();
      const { objId, properties } = partner;
      const display = { fashionId: partnerFashion(player) };
      this.broadcast(new pb.DisplayChangeNtf({ objId, display }));
      this.broadcast(
        new pb.PropChangeNtf({ objId, props: new Map([...properties, [propId.health, partner.maxHp]]) }),
      );
      return;
    }
    if (partner) this.remove(partner);
    if (owner?.isAlive && (partner || isCalled)) this.addPartner(owner);
  }

  /** Clients move their own actors; a step onto a blocked cell is not passed on. */
  move(player: Player, { objId, x, y, dir, moveAction }: pb.SceneMoveRpt): void {
    const actor = this.actors.get(objId);
    const at = toCell({ x, y });
    if (actor?.controller !== player || !actor.isAlive || !isWalkable(this.plan, at.x, at.y)) return;
    actor.at = at;
    this.broadcast(new pb.SceneMoveNtf({ objId, x, y, dir, moveAction }), player);
  }

  attack(player: Player, { attackerId, skillId, objIds, dir, linkNum }: pb.AttackRpt): void {
    const attacker = this.actors.get(attackerId);
    const skill = findRow('skill', skillId);
    if (attacker?.controller !== player || !attacker.isAlive || !skill || !attacker.levelOf(skillId)) return;
    const reach = skill.attackDistance! + Math.max(0, ...(skill.effectRadius ?? [])) + distanceTolerance;
    const aim = this.actors.get(objIds[0] ?? 0);
    const isHunting = this.rules.isHuntingGround && !aim?.controller;
    const helps = helpful.includes(skill.targetType);
    const isMeant = (target: Actor): boolean =>
      helps
        ? target.isAlive && target.teamId === attacker.teamId
        : this.mayAttack(attacker, target) && !(isHunting && target.controller !== null);
    const targets = objIds
      .flatMap((id) => this.actors.get(id) ?? [])
      .filter(isMeant)
      .filter((target) => cellsBetween(attacker.at, target.at) <= reach + radiusOf(target))
      .slice(0, skill.aoeMax || 1);
    const needsTarget = (skill.hitTime ?? [0]).length > 0;
    if ((needsTarget && targets.length === 0) || !attacker.tryUse(skillId, this.clock.nowMs)) return;
    this.broadcast(new pb.AttackNtf({ attackerId, skillId, dir, objIds, linkNum }), player);
    if (skill.skillType === SkillType.DIVIDED) this.addClones(player);
    if (helps) {
      this.help(attacker, targets, skillId);
      return;
    }
    this.strike(attacker, needsTarget ? targets : [], skillId, linkNum);
    if (skillId === leapSkill) this.leapTo(attacker, targets[0]!);
    if (attacker instanceof PlayerActor && skill.skillType === SkillType.COMMON)
      this.followUp(attacker, targets, skillId);
  }

  /** Skills that his things lend him strike along with a plain blow. */
  private followUp(attacker: PlayerActor, targets: readonly Actor[], causeId: number): void {
    for (const { skillId, level, rate } of passivesOf(attacker.player)) {
      const { aoeMax, effectRadius: [radius = 1] = [] } = findRow('skill', skillId)!;
      const near = this.monsters.filter((it) => cellsBetween(attacker.at, it.at) <= radius + radiusOf(it));
      const standing = [...new Set([...targets, ...near])]
        .filter((it) => this.mayAttack(attacker, it))
        .slice(0, aoeMax || 1);
      if (standing.length === 0 || this.clock.chance() * 10_000 >= rate) continue;
      const { objId: attackerId, player } = attacker;
      // The client would take it for a use of the skill that he has learnt himself, and let that rest.
      if (!attacker.levelOf(skillId))
        player.push(new pb.AttackNtf({ attackerId, skillId: causeId, psvSkillIds: [skillId] }));
      this.strike(attacker, standing, skillId, 0, level);
    }
  }

  /** Heals by a share of the helper's own attack, and gives the skill's states. */
  private help(helper: Actor, targets: readonly Actor[], skillId: number): void {
    const { damageA = 0, buff: states = [] } = findRow('skillLvs', skillId * 1000 + helper.levelOf(skillId))!;
    const power = Math.round((helper.prop(propId.attackHigh) * damageA) / 10_000);
    // Clients take whoever gains nothing for struck, and let him cry out.
    const hurts = targets.flatMap((target) => {
      const gain = Math.min(power, target.maxHp - target.hp);
      if (gain <= 0) return [];
      target.hp += gain;
      return { objId: target.objId, hp: gain, showHp: gain, type: DamageType.NORMAL };
    });
    if (hurts.length > 0)
      this.broadcast(new pb.AttackEffectNtf({ attackerId: helper.objId, skillId, hurts }));
    for (const [buffId] of states) for (const target of targets) this.buffs.give(target, buffId!, helper);
  }

  /** Hits, hurts, gives the skill's states and counts the fallen. */
  strike(
    attacker: Actor,
    targets: readonly Actor[],
    skillId: number,
    linkNum: number,
    skillLevel = attacker.levelOf(skillId),
  ): void {
    if (this.rules.struck) {
      this.rules.struck(attacker, targets);
      return;
    }
    const level = skillId * 1000 + skillLevel;
    const hits = targets.map((target) => {
      const drawn = hit(attacker, target, level, this.clock);
      const { damage, cut, type } = target.has(sheltering)
        ? { damage: 0, cut: 0, type: DamageType.MISS }
        : drawn;
      return { target, damage: target.suffer(damage + cut, this.clock.nowMs), cut, type };
    });
    if (hits.length > 0) {
      const total = hits.reduce((sum, { damage }) => sum + damage, 0);
      const suckBlood = Math.round((total * attacker.prop(propId.lifeSteal)) / 10_000);
      attacker.hp = Math.min(attacker.maxHp, attacker.hp + suckBlood);
      const hurts = hits.map(({ target, damage, cut, type }) => ({
        objId: target.objId,
        hp: -damage,
        showHp: cut - damage,
        cutDamage: cut,
        type,
        death: target.isAlive ? 0 : 1,
        triggerSkills: strikesOnceMore(target) ? [monsterSkill.lastBlow] : [],
      }));
      const { objId: attackerId } = attacker;
      this.broadcast(new pb.AttackEffectNtf({ attackerId, skillId, linkNum, suckBlood, hurts }));
    }
    const struck = hits.filter(({ type }) => type !== DamageType.MISS).map(({ target }) => target);
    for (const target of struck) this.buffs.wake(target);
    for (const [buffId, rate, on] of findRow('skillLvs', level)?.buff ?? []) {
      for (const target of on === buffOn.caster ? [attacker] : struck) {
        if (this.clock.chance() * 10_000 < rate) this.buffs.give(target, buffId, attacker);
      }
    }
    for (const { target, damage } of hits) {
      if (target instanceof MonsterActor) this.remember(target, attacker, damage);
      else if (this.rules.isHuntingGround) this.noteFight(attacker.controller, target.controller);
      this.rules.hurt?.(target, attacker, damage);
      if (!target.isAlive) this.fell(target, attacker);
      else if (damage > 0 && attacker.paralyses(this.clock))
        this.buffs.give(target, buff.paralysis, attacker);
    }
    if (skillId === beastSkill.tortoise && attacker.controller)
      this.drink(attacker.controller, propId.health, Math.round(attacker.maxHp * tortoiseShare));
    this.raiseSaved();
  }

  /** A state for whoever has paid for it. */
  empower(player: Player, buffId: number): void {
    const actor = this.players.get(player.userId);
    if (actor) this.buffs.give(actor, buffId, actor);
  }

  /** Leaps at a victim and takes it along, behind the place where it stood. */
  seize(by: Actor, victim: Actor): void {
    const [dx, dy] = [Math.sign(victim.at.x - by.at.x), Math.sign(victim.at.y - by.at.y)];
    const behind = [3, 2, 1].map((cells) => ({ x: victim.at.x + cells * dx, y: victim.at.y + cells * dy }));
    const at = behind.find(({ x, y }) => isWalkable(this.plan, x, y)) ?? victim.at;
    for (const actor of [by, victim]) this.fling(actor, by, at);
  }

  /** Leaps at somebody and lands before him. */
  private leapTo(actor: Actor, { at }: Actor): void {
    const [dx, dy] = [Math.sign(at.x - actor.at.x), Math.sign(at.y - actor.at.y)];
    const before = { x: at.x - dx, y: at.y - dy };
    const isFar = cellsBetween(actor.at, at) > 1;
    if (isFar && actor.isAlive && isWalkable(this.plan, before.x, before.y)) this.fling(actor, actor, before);
  }

  private fling(actor: Actor, by: Actor, at: Point): void {
    this.buffs.give(actor, buff.seized, by);
    actor.at = { ...at };
    this.broadcast(new pb.SceneMoveNtf({ objId: actor.objId, ...toPixels(at), moveAction: compelled }));
  }

  /** A potion or a healing skill. */
  drink(player: Player, prop: number, amount: number): void {
    const actor = this.players.get(player.userId);
    if (!actor?.isAlive) return;
    const isHealth = prop === propId.health;
    if (isHealth) amount = Math.round(amount * (1 + actor.prop(propId.healthRecovery) / 10_000));
    if (isHealth) actor.hp = Math.min(actor.maxHp, actor.hp + amount);
    const gain = isHealth ? { addHp: amount, showHp: amount } : { addMp: amount };
    this.broadcast(new pb.NotifyPlayerHpNowNtf({ objId: actor.objId, ...gain }));
  }

  /** Revival: the own role appears anew, which the client takes as getting up. His helpers he sees leave. */
  revive(player: Player, inPlace: boolean): void {
    const fallen = this.players.get(player.userId);
    if (!fallen) return;
    for (const actor of this.actors.values()) {
      const isHelper = actor.teamId === fallen.teamId && !(actor instanceof RobotActor);
      if (actor !== fallen && actor.controller === player && isHelper) this.remove(actor);
    }
    this.players.delete(player.userId);
    this.remove(fallen);
    this.enter(player, inPlace ? fallen.at : this.entry);
  }

  jump(player: Player, at: Point): void {
    const actor = this.players.get(player.userId);
    if (!actor) return;
    actor.at = at;
    this.broadcast(new pb.SceneJumpNtf({ objId: actor.objId, ...toPixels(at), dir: 4 }));
  }

  /** A free place anywhere on the map. */
  randomPoint(): Point {
    return spawnPoint(this.plan.id, this.clock.between(0, 30));
  }

  pickUp(player: Player, objIds: readonly number[]): void {
    for (const id of this.ground.pickUp(player, [...new Set(objIds)])) this.tellGone(id, SceneObjType.DROP);
  }

  /** Monsters act, the fallen come back, old drops vanish. Runs a few times a second while somebody is here. */
  update(): void {
    const now = this.clock.nowMs;
    if (!this.asleep) {
      for (const monster of this.monsters) if (now >= monster.nextActionAtMs) act(this, monster, now);
      for (const monster of this.fallen.filter((it) => now - it.diedAtMs >= it.respawnMs)) {
        this.fallen.splice(this.fallen.indexOf(monster), 1);
        this.addMonster(monster.home, monster.row, monster.respawnMs);
      }
    }
    this.buffs.update(this.actors.values());
    this.raiseSaved();
    for (const actor of this.actors.values()) {
      if (actor instanceof CloneActor && now >= actor.endsAtMs) this.remove(actor);
    }
    for (const [player, backAtMs] of this.partnersBackAtMs) {
      const owner = this.players.get(player.userId);
      if (now >= backAtMs && owner?.isAlive) this.addPartner(owner);
    }
    for (const [player, { untilMs }] of this.ends)
      if (now >= untilMs || !this.isGathering(player)) this.tellEnd(player);
    for (const { player, isDeserted, fightsUntilMs } of this.players.values())
      if (isDeserted && now >= fightsUntilMs) leaveScene(player);
    for (const id of this.ground.removeOld()) this.tellGone(id, SceneObjType.DROP);
    this.rules.update?.(now);
  }

  remove(actor: Actor): void {
    this.actors.delete(actor.objId);
    for (const monster of this.monsters) if (monster.target === actor) monster.target = null;
    this.tellGone(actor.objId, actor.type);
  }

  broadcast(message: pb.Message, except?: Player): void {
    for (const { player } of this.players.values()) if (player !== except) player.push(message);
  }

  private get entry(): Point {
    return this.rules.entry ?? spawnPoint(this.plan.id, 'entry');
  }

  private enter(
    player: Player,
    at: Point,
    company: readonly MessageInit<pb.SceneObjInfo>[] = [],
    { hp = Number.POSITIVE_INFINITY, fightsUntilMs = 0, fellAtMs = 0 }: Partial<PlayerActor> = {},
  ): void {
    const actor = new PlayerActor(this.nextObjId++, at, player);
    Object.assign(actor, { hp: Math.min(hp, actor.maxHp), fightsUntilMs, fellAtMs });
    actor.teamId = this.rules.teamOf?.(player) ?? actor.teamId;
    player.push(new pb.SceneEnterNtf({ objs: [actor.info, ...company] }));
    this.add(actor);
    this.players.set(player.userId, actor);
    if (!actor.isAlive) this.layDown(actor);
    else if (partnerOf(player).isActivate) this.addPartner(actor);
  }

  /** Who comes back to where he has fallen still has to rise. Clients let nobody enter dead, but die of a buff. */
  private layDown({ objId: targetId }: PlayerActor): void {
    const death = { targetId, idx: 1, death: 1 };
    this.broadcast(new pb.BuffHpChangeNtf({ buffHpChangeInfos: [death] }));
  }

  private addPartner({ at, player, teamId }: PlayerActor): void {
    this.partnersBackAtMs.delete(player);
    const places = partnerPlaces.map(({ x, y }) => ({ x: at.x + x, y: at.y + y }));
    const place = places.find(({ x, y }) => isWalkable(this.plan, x, y)) ?? { x: at.x - 1, y: at.y };
    const partner = new PartnerActor(this.nextObjId++, place, player);
    partner.teamId = teamId;
    this.add(partner);
  }

  private own<Key extends 'npcs' | 'objectBuildings' | 'monsterRefreshes'>(key: Key): Row<Key>[] {
    return [...rowsOf(key).values()].filter(({ sceneId }) => sceneId === this.row.idx);
  }

  private addFixture(info: MessageInit<pb.SceneObjInfo>): void {
    this.fixtures.push({ objId: this.nextObjId++, ...info });
  }

  /** Nobody fights his own side, and in peaceful places players leave each other alone. */
  private mayAttack(attacker: Actor, target: Actor): boolean {
    if (!target.isAlive || target.teamId === attacker.teamId || target instanceof CloneActor) return false;
    if (target.controller === null) return true;
    return this.row.isfight !== 0 && !(attacker.controller !== null && this.isSafe(target.at));
  }

  /** Players leave each other alone in there. */
  private isSafe({ x, y }: Point): boolean {
    return this.safeZones.some(
      ([centerX = 0, centerY = 0, halfWidth = 0, halfHeight = 0]) =>
        Math.abs(x - centerX) <= halfWidth && Math.abs(y - centerY) <= halfHeight,
    );
  }

  /** How many, how strong and for how long goes by the chapter of his road. */
  private addClones(player: Player): void {
    const owner = this.players.get(player.userId)!;
    const { godSkillId } = findRow('growingRoadChapters', chapterOf(player))!;
    const { shadowNum = 1, keepSeconds = 0, propRate = 0 } = findRow('godSkills', godSkillId!)!;
    const endsAtMs = this.clock.nowMs + keepSeconds * 1000;
    for (let n = 0; n < shadowNum; n++) {
      const at = this.freePointNear(owner.at, 2);
      this.add(new CloneActor(this.nextObjId++, at, owner, propRate / 10_000, endsAtMs));
    }
  }

  /** Nothing lies on the ground any more. */
  get isCleared(): boolean {
    return this.ground.infos.length === 0;
  }

  private noteFight(one: Player | null, other: Player | null): void {
    if (!one || !other) return;
    for (const { userId } of [one, other]) {
      const role = this.players.get(userId);
      if (role) role.fightsUntilMs = this.clock.nowMs + fightMs;
    }
  }

  private remember(monster: MonsterActor, attacker: Actor, damage: number): void {
    monster.target = attacker;
    const { controller } = attacker;
    if (!controller) return;
    const { userId } = controller;
    monster.hurtBy.set(userId, (monster.hurtBy.get(userId) ?? 0) + damage);
    if (this.rules.isHuntingGround) this.lordOwners.struck(monster, controller);
  }

  private fell(victim: Actor, by: Actor): void {
    if (victim instanceof MonsterActor) this.bury(victim, by);
    else if (victim instanceof PlayerActor) {
      victim.fellAtMs = this.clock.nowMs;
      this.lordOwners.lose(victim.player);
    } else this.actors.delete(victim.objId);
    if (victim instanceof PartnerActor && this.row.partnerIsRevive) {
      const backAtMs = this.clock.nowMs + gameConf.partnerAutoReliveCD * 1000;
      this.partnersBackAtMs.set(victim.controller!, backAtMs);
    }
    this.rules.fallen?.(victim, by);
  }

  /** The client removes the dead by itself. */
  private bury(monster: MonsterActor, by: Actor): void {
    this.actors.delete(monster.objId);
    monster.diedAtMs = this.clock.nowMs;
    if (strikesOnceMore(monster))
      this.strike(monster, foesAround(this, monster, monster.at, 2), monsterSkill.lastBlow, 0);
    this.fallen.push(monster);
    const killer = this.lordOwners.take(monster) ?? by.controller;
    if (!killer) return;
    const { idx, dropId } = monster.row;
    if (this.rules.reward) this.rules.reward(monster, killer);
    else {
      const awards = killer.give(...awardsFor(killer, monster.row));
      killer.push(new pb.KillMonsterNtf({ monsterId: idx!, awards }));
    }
    this.players.get(killer.userId)?.refresh();
    const drops = dropsFor(killer, dropId ?? 0).map((stack) =>
      this.ground.put(this.nextObjId++, monster.at, stack, killer, monster.objId),
    );
    if (drops.length > 0) this.broadcast(new pb.SceneEnterNtf({ objs: drops }));
    killer.server.monsterKilled(killer, idx!, this.row.idx!);
  }

  /** Those whom a ring has kept from falling. */
  private raiseSaved(): void {
    for (const actor of this.players.values()) {
      if (actor.risesWith > 0) this.drink(actor.player, propId.health, actor.risesWith);
      actor.risesWith = 0;
    }
  }

  private freePointNear(centre: Point, radius: number): Point {
    const { clock, plan } = this;
    for (let tries = 0; tries < 10; tries++) {
      const x = centre.x + clock.between(-radius, radius);
      const y = centre.y + clock.between(-radius, radius);
      if (isWalkable(plan, x, y)) return { x, y };
    }
    return centre;
  }

  private tellGone(objId: number, objType: number): void {
    this.broadcast(new pb.SceneLeaveNtf({ leaveObjs: [{ objId, objType }] }));
  }
}

/** An answer to the blow that kills it. */
const strikesOnceMore = (actor: Actor): boolean => !actor.isAlive && actor.levelOf(monsterSkill.lastBlow) > 0;

const radiusOf = (actor: Actor): number => (actor instanceof MonsterActor ? actor.row.radius! : 0);
