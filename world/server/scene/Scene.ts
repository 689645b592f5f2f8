import { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import { isWalkable, type MapPlan, mapPlan, type Point, spawnPoint } from '../../maps/plan';
import { rowsOf } from '../../tables/build';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import type { Clock } from '../clock';
import type { Player, Stack } from '../player';
import { type Actor, cellsBetween, MonsterActor, objectType, PlayerActor, toCell, toPixels } from './actors';
import { hit } from './combat';
import { drawDrops } from './drops';

const common = 1001;
const msPerCell = (speed: number): number => 360_000 / speed;
/** A monster gives up when it is this far from home. */
const leash = 14;
const monsterAttackMs = 1500;
const dropLifeMs = 60_000;
/** The killer has a drop to himself for so long. */
const ownershipSeconds = 30;
/** Reports lag behind the client's own view of the fight. */
const distanceTolerance = 3;
/** Attack speed and uneven networks let blows come closer than the cooldown. */
const hasteTolerance = 0.5;

interface Drop {
  info: MessageInit<pb.SceneObjInfo>;
  stack: Stack;
  ownerId: number;
  freeAtSeconds: number;
  endsAtMs: number;
}

/** A place with its players, monsters, NPCs and what lies on the ground. The server decides every hit. */
export class Scene {
  private readonly plan: MapPlan;
  private readonly players = new Map<number, PlayerActor>();
  private readonly monsters = new Map<number, MonsterActor>();
  private readonly fallen: MonsterActor[] = [];
  private readonly drops = new Map<number, Drop>();
  private readonly npcs: MessageInit<pb.SceneObjInfo>[];
  private nextObjId = 1;

  constructor(
    readonly row: Row<'scenes'>,
    private readonly clock: Clock,
  ) {
    this.plan = mapPlan(row.mapId!)!;
    this.npcs = [...(rowsOf('npcs').values() as Iterable<Row<'npcs'>>)]
      .filter((npc) => npc.sceneId === row.idx)
      .map((npc) => ({
        objType: objectType.npc,
        objId: this.nextObjId++,
        ...toPixels({ x: npc.positionX!, y: npc.positionY! }),
        dir: 4,
        hp: 1,
        hpMax: 1,
        npc: { idx: npc.idx! },
      }));
    this.placeMonsters();
  }

  get isEmpty(): boolean {
    return this.players.size === 0;
  }

  /** The newcomer gets all that is here, the others get the newcomer. */
  join(player: Player, at: Point = spawnPoint(this.plan.id, 'entry')): void {
    const actor = new PlayerActor(this.nextObjId++, at, player);
    const others = [...this.players.values(), ...this.monsters.values()].map(({ info }) => info);
    const drops = [...this.drops.values()].map(({ info }) => info);
    player.push(new pb.SceneEnterNtf({ objs: [actor.info, ...this.npcs, ...others, ...drops] }));
    this.broadcast(new pb.SceneEnterNtf({ objs: [actor.info] }));
    this.players.set(player.userId, actor);
  }

  leave(player: Player): void {
    const actor = this.players.get(player.userId);
    if (!actor) return;
    this.players.delete(player.userId);
    for (const monster of this.monsters.values()) if (monster.target === actor) monster.target = null;
    this.remove(actor.objId, objectType.player);
  }

  /** Clients move their own role; a step onto a blocked cell is not passed on. */
  move(player: Player, { x, y, dir, moveAction }: pb.SceneMoveRpt): void {
    const actor = this.players.get(player.userId);
    const at = toCell({ x, y });
    if (!actor?.isAlive || !isWalkable(this.plan, at.x, at.y)) return;
    actor.at = at;
    this.broadcast(new pb.SceneMoveNtf({ objId: actor.objId, x, y, dir, moveAction }), player);
  }

  attack(player: Player, { skillId, objIds, dir, linkNum }: pb.AttackRpt): void {
    const attacker = this.players.get(player.userId);
    const skill = findRow('skill', skillId);
    if (!attacker?.isAlive || skillId !== common || !skill) return;
    const now = this.clock.nowMs;
    if (now < attacker.readyAtMs) return;
    const reach = skill.attackDistance! + distanceTolerance;
    const targets = objIds
      .map((id) => this.monsters.get(id))
      .filter(
        (target) => target?.isAlive && cellsBetween(attacker.at, target.at) <= reach + target.row.radius!,
      )
      .slice(0, skill.aoeMax || 1) as MonsterActor[];
    if (targets.length === 0) return;
    attacker.readyAtMs = now + findRow('skillLvs', skillId * 1000 + 1)!.cd! * hasteTolerance;
    const { objId } = attacker;
    this.broadcast(new pb.AttackNtf({ attackerId: objId, skillId, dir, objIds, linkNum }), player);
    this.strike(attacker, targets, skillId, linkNum);
    for (const target of targets) {
      target.target = attacker;
      if (!target.isAlive) this.bury(target, player);
    }
  }

  /** Revival: the own role appears anew, which the client takes as getting up. */
  revive(player: Player, inPlace: boolean): void {
    const at = inPlace ? this.players.get(player.userId)?.at : undefined;
    this.leave(player);
    this.join(player, at);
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
    const taken = objIds.filter((id) => {
      const drop = this.drops.get(id);
      return drop && (drop.ownerId === player.userId || drop.freeAtSeconds <= this.clock.nowSeconds);
    });
    if (taken.length === 0) return;
    const goods = player.give(...taken.map((id) => this.drops.get(id)!.stack));
    player.push(new pb.BagForceNtf({ goods }));
    for (const id of taken) {
      this.drops.delete(id);
      this.remove(id, objectType.drop);
    }
  }

  /** Monsters act, the fallen come back, old drops vanish. Runs a few times a second while somebody is here. */
  update(): void {
    const now = this.clock.nowMs;
    for (const monster of this.monsters.values()) if (now >= monster.nextActionAtMs) this.act(monster, now);
    for (const monster of this.fallen.filter((it) => now - it.diedAtMs >= it.respawnMs)) {
      this.fallen.splice(this.fallen.indexOf(monster), 1);
      const risen = this.addMonster(monster.home, monster.row, monster.respawnMs);
      this.broadcast(new pb.SceneEnterNtf({ objs: [risen.info] }));
    }
    for (const [id, drop] of this.drops) {
      if (now < drop.endsAtMs) continue;
      this.drops.delete(id);
      this.remove(id, objectType.drop);
    }
  }

  private act(monster: MonsterActor, now: number): void {
    const { row, at } = monster;
    monster.target ??= row.attackType ? this.nearestPlayer(at, row.seeDistance!) : null;
    const { target } = monster;
    if (!target?.isAlive || cellsBetween(at, monster.home) > leash) {
      monster.target = null;
      if (at.x !== monster.home.x || at.y !== monster.home.y) this.step(monster, monster.home, now);
      return;
    }
    const skillId = row.skillIds![0]!;
    if (cellsBetween(at, target.at) > findRow('skill', skillId)!.attackDistance!) {
      this.step(monster, target.at, now);
      return;
    }
    monster.nextActionAtMs = now + monsterAttackMs;
    this.broadcast(new pb.AttackNtf({ attackerId: monster.objId, skillId, dir: 4, objIds: [target.objId] }));
    this.strike(monster, [target], skillId, 0);
  }

  private step(monster: MonsterActor, goal: Point, now: number): void {
    const { at, row } = monster;
    const next = { x: at.x + Math.sign(goal.x - at.x), y: at.y + Math.sign(goal.y - at.y) };
    const ways = [next, { x: next.x, y: at.y }, { x: at.x, y: next.y }];
    const free = ways.find((it) => (it.x !== at.x || it.y !== at.y) && isWalkable(this.plan, it.x, it.y));
    monster.nextActionAtMs = now + msPerCell(row.speed!);
    if (!free) return;
    const dir = directionOf(free.x - at.x, free.y - at.y);
    monster.at = free;
    this.broadcast(new pb.SceneMoveNtf({ objId: monster.objId, ...toPixels(free), dir, moveAction: 1 }));
  }

  private nearestPlayer(from: Point, cells: number): PlayerActor | null {
    const near = [...this.players.values()].filter((it) => it.isAlive && cellsBetween(from, it.at) <= cells);
    return near.sort((a, b) => cellsBetween(from, a.at) - cellsBetween(from, b.at))[0] ?? null;
  }

  private strike(attacker: Actor, targets: readonly Actor[], skillId: number, linkNum: number): void {
    const hurts = targets.map((target) => {
      const { damage, type } = hit(attacker, target, skillId * 1000 + 1, this.clock);
      target.hp = Math.max(0, target.hp - damage);
      return { objId: target.objId, hp: -damage, showHp: -damage, type, death: target.isAlive ? 0 : 1 };
    });
    this.broadcast(new pb.AttackEffectNtf({ attackerId: attacker.objId, skillId, linkNum, hurts }));
  }

  private bury(monster: MonsterActor, killer: Player): void {
    this.monsters.delete(monster.objId);
    monster.diedAtMs = this.clock.nowMs;
    this.fallen.push(monster);
    const awards = killer.give(...(monster.row.awardItems as Stack[]));
    killer.push(new pb.KillMonsterNtf({ monsterId: monster.row.idx!, awards }));
    this.players.get(killer.userId)?.refresh();
    const drops = drawDrops(monster.row.dropId!, this.clock).map((stack) =>
      this.drop(monster, stack, killer),
    );
    if (drops.length > 0) this.broadcast(new pb.SceneEnterNtf({ objs: drops }));
    killer.server.monsterKilled(killer, monster.row.idx!, this.row.idx!);
  }

  private drop(monster: MonsterActor, stack: Stack, owner: Player): MessageInit<pb.SceneObjInfo> {
    const freeAtSeconds = this.clock.nowSeconds + ownershipSeconds;
    const [index, count] = stack;
    const info: MessageInit<pb.SceneObjInfo> = {
      objType: objectType.drop,
      objId: this.nextObjId++,
      ...toPixels(monster.at),
      item: {
        item: { index, count },
        attackerId: owner.userId,
        controlExpireAt: freeAtSeconds,
        targetId: monster.objId,
      },
    };
    const endsAtMs = this.clock.nowMs + dropLifeMs;
    this.drops.set(info.objId!, { info, stack, ownerId: owner.userId, freeAtSeconds, endsAtMs });
    return info;
  }

  private placeMonsters(): void {
    for (const spawn of rowsOf('monsterRefreshes').values() as Iterable<Row<'monsterRefreshes'>>) {
      if (spawn.sceneId !== this.row.idx) continue;
      const row = findRow('monsters', spawn.monsterId!)!;
      for (let n = 0; n < spawn.monsterNum!; n++) {
        const home = this.freePointNear({ x: spawn.positionX!, y: spawn.positionY! }, spawn.radius!);
        this.addMonster(home, row, spawn.refreshCd! * 1000);
      }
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

  private addMonster(home: Point, row: Row<'monsters'>, respawnMs: number): MonsterActor {
    const monster = new MonsterActor(this.nextObjId++, home, row, respawnMs);
    this.monsters.set(monster.objId, monster);
    return monster;
  }

  private remove(objId: number, objType: number): void {
    this.broadcast(new pb.SceneLeaveNtf({ leaveObjs: [{ objId, objType }] }));
  }

  private broadcast(message: pb.Message, except?: Player): void {
    for (const { player } of this.players.values()) if (player !== except) player.push(message);
  }
}

/** 0 is up, then clockwise. */
function directionOf(dx: number, dy: number): number {
  return [
    [7, 0, 1],
    [6, 4, 2],
    [5, 4, 3],
  ][dy + 1]![dx + 1]!;
}
