/*
 * Keeps the actors of a battle in maps by object id, one map for each side or kind, with the main
 * role held apart from them. A new actor is built, given a side from its type and team id, filed
 * in the matching map and then announced to the battle; a role is also linked with its followers.
 * The flag isSelfSide and the map must agree, so both change together when the own team id does.
 * Leaving takes an actor out of its map, its view off the scene, and then clears it. After clear()
 * the battle is null and nothing more can be added.
 */
import { soundCommonKey } from '#data';
import type { pb } from '#pb';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BattleActor } from '../actor/BattleActor';
import type { PartnerActor } from '../actor/follower/PartnerActor';
import type { MonsterActor } from '../actor/monster/MonsterActor';
import type { MainRoleActor } from '../actor/role/MainRoleActor';
import type { NpcActor } from '../actor/role/NpcActor';
import type { RobotRoleActor } from '../actor/role/RobotRoleActor';
import type { RoleActor } from '../actor/role/RoleActor';
import { ActorType, SceneType, TeamMask } from '../codes';
import type { BattleScene } from '../scene/BattleScene';
import { BossTombstones } from './BossTombstones';
import * as build from './buildActors';

type Members = Map<number, BattleActor>;

/** The actors of one battle, by side and kind. */
export class ActorTeam {
  readonly selfTeam: Members = new Map();
  readonly enemyTeam: Members = new Map();
  readonly npcTeam: Members = new Map();
  readonly myDividedTeam: Members = new Map();
  readonly otherDividedTeam: Members = new Map();
  /** By user id. */
  readonly robots = new Map<number, RobotRoleActor>();
  /** By object id: flags may arrive before their robot. */
  readonly dicRobotControl = new Map<number, boolean>();

  private _mainActor: MainRoleActor | null = null;
  private ownTeamId = 0;
  /**
   * The order is part of the contract: the place in this list is the bit in a mask, so 1 << 1
   * picks the enemies. findActor also relies on the two teams of clones coming last.
   */
  private readonly teams = [
    this.selfTeam,
    this.enemyTeam,
    this.npcTeam,
    this.myDividedTeam,
    this.otherDividedTeam,
  ];
  /**
   * Passed as a function because the scene settings are looked up anew each time a stone is about
   * to be placed.
   */
  private readonly tombstones = new BossTombstones(
    () => this.battle?.sceneCfg?.type === SceneType.BOSS_FIELD,
  );

  constructor(public battle: BattleScene | null) {}

  // ---------------------------------------------------------------- finding

  get mainActor(): MainRoleActor | null {
    return this._mainActor;
  }

  getMainActor(): MainRoleActor | null {
    return this._mainActor;
  }

  findActorById(id: number): BattleActor | null {
    // addMainRole does not file the main role in a map, so each search has to ask for it
    // separately.
    if (this._mainActor?.id === id) return this._mainActor;
    return (
      this.enemyTeam.get(id) ??
      this.selfTeam.get(id) ??
      this.npcTeam.get(id) ??
      this.myDividedTeam.get(id) ??
      this.otherDividedTeam.get(id) ??
      null
    );
  }

  /** Never a clone. */
  findRoleByUserId(userId: number): RoleActor | null {
    if (this._mainActor?.userId === userId) return this._mainActor;
    for (const team of [this.selfTeam, this.enemyTeam]) {
      for (const actor of team.values()) {
        if (actor.actorType === ActorType.ROLE && (actor as RoleActor).userId === userId)
          return actor as RoleActor;
      }
    }
    return null;
  }

  findRobotByUserId(userId: number): RobotRoleActor | null {
    return this.robots.get(userId) ?? null;
  }

  getNpcActor(npcId: number): NpcActor | null {
    for (const npc of this.npcTeam.values()) if (npc.configId === npcId) return npc as NpcActor;
    return null;
  }

  getBoss(): BattleActor | null {
    for (const actor of this.enemyTeam.values())
      if (actor.actorType === ActorType.BOSS && !actor.died) return actor;
    return null;
  }

  /** The dead are enemies until they are gone. */
  isNoEnemy(): boolean {
    return this.enemyTeam.size === 0;
  }

  /** Looks at both sides and the NPCs, the dead too. */
  findActor(mask: number, isWanted: (actor: BattleActor) => boolean): BattleActor | null {
    if (mask & TeamMask.OWN && this._mainActor && isWanted(this._mainActor)) return this._mainActor;
    // The slice leaves out both teams of clones, so their bits in the mask have no effect here,
    // unlike in enumActors.
    for (const [index, team] of this.teams.slice(0, 3).entries()) {
      if (!(mask & (1 << index))) continue;
      for (const actor of team.values()) if (isWanted(actor)) return actor;
    }
    return null;
  }

  // ---------------------------------------------------------------- visiting

  /** Teams by `TeamMask`, without the dead; the main role is visited even so. */
  enumActors(mask: number, visit: (actor: BattleActor) => void): void {
    if (mask & TeamMask.OWN && this._mainActor) visit(this._mainActor);
    for (let index = 0; index < this.teams.length; index++) {
      if (!(mask & (1 << index))) continue;
      // Iterating a Map allows changes on the way: an actor that visit removes before its turn is
      // skipped, and one that it adds to this team is visited in the same pass.
      for (const actor of this.teams[index]!.values()) if (!actor.died) visit(actor);
    }
  }

  /** All but NPCs, the dead too; the main role first. */
  enumAllActors(visit: (actor: BattleActor) => void): void {
    if (this._mainActor) visit(this._mainActor);
    // Map.forEach also passes the id and the map itself, so a visitor with further optional
    // parameters would receive those.
    this.selfTeam.forEach(visit);
    this.enemyTeam.forEach(visit);
    this.myDividedTeam.forEach(visit);
    this.otherDividedTeam.forEach(visit);
  }

  enumMonsters(visit: (actor: MonsterActor) => void): void {
    for (const actor of this.enemyTeam.values()) {
      const isMonster = actor.actorType === ActorType.MONSTER || actor.actorType === ActorType.BOSS;
      if (isMonster && !actor.died) visit(actor as MonsterActor);
    }
  }

  enumRolePlayer(visit: (role: RoleActor) => void): void {
    this.enumActors(TeamMask.FIGHTERS, (actor) => {
      if (actor.actorType === ActorType.ROLE || actor.actorType === ActorType.MAIN_ROLE)
        visit(actor as RoleActor);
    });
  }

  // ---------------------------------------------------------------- sides

  get selfTeamId(): number {
    return this.ownTeamId;
  }
  /** Whoever came before the own role finds his side now. */
  set selfTeamId(teamId: number) {
    if (this.ownTeamId === teamId) return;
    this.ownTeamId = teamId;
    // Works on a copy of both teams, because file() adds to one map while the other is being
    // walked; on the live maps an actor moved to the enemies would be met a second time. NPCs and
    // clones are left out since their side does not depend on the team id.
    for (const actor of [...this.selfTeam.values(), ...this.enemyTeam.values()]) {
      if (this.isOnOwnSide(actor) === actor.isSelfSide) continue;
      // This has to come before file(): teamOf reads isSelfSide, which still names the old map
      // here and is overwritten there.
      this.teamOf(actor).delete(actor.id);
      this.file(actor);
    }
  }

  joinTeam(actor: BattleActor, teamId: number): void {
    actor.teamId = teamId;
    this.file(actor);
  }

  private file(actor: BattleActor): void {
    // The flag is set first because teamOf chooses the map by it. An actor already filed under the
    // same id in that map is replaced without being cleared.
    actor.isSelfSide = this.isOnOwnSide(actor);
    this.teamOf(actor).set(actor.id, actor);
  }

  /** Where nobody fights all but monsters are friends. */
  private isOnOwnSide(actor: BattleActor): boolean {
    const { actorType, teamId, isMyDivided } = actor;
    // Types with a fixed answer come before the team ids. Otherwise an NPC with team id 0 would
    // count as a friend while the own id is still at its initial 0.
    if (actorType === ActorType.NPC) return false;
    if (actorType === ActorType.DIVIDED) return isMyDivided;
    if (teamId === this.ownTeamId) return true;
    // Missing scene settings give undefined, not 0, so the scene then counts as one where people
    // fight.
    const isPeaceful = this.battle?.sceneCfg?.isfight === 0;
    return isPeaceful && actorType !== ActorType.MONSTER && actorType !== ActorType.BOSS;
  }

  private teamOf({ actorType, isMyDivided, isSelfSide }: BattleActor): Members {
    if (actorType === ActorType.NPC) return this.npcTeam;
    if (actorType === ActorType.DIVIDED) return isMyDivided ? this.myDividedTeam : this.otherDividedTeam;
    return isSelfSide ? this.selfTeam : this.enemyTeam;
  }

  // ---------------------------------------------------------------- coming

  addMainRole(id: number, x: number, y: number): MainRoleActor | null {
    const { battle } = this;
    // Comparing with false covers two cases at once: a battle that has stopped and one that is
    // already null both yield no role.
    const role = battle?.stopped === false ? build.mainRole(battle, id, x, y) : null;
    if (!battle || !role) return null;
    // Set before the followers are linked and the battle is told, so that code called from there
    // already finds the main role.
    this._mainActor = role;
    this.findFollowers(role);
    battle.addMainActor(role);
    gameGlobal.sound?.playCommonSound(soundCommonKey.delivery_appear);
    return role;
  }

  addSceneActor(object: pb.SceneObjInfo): BattleActor | null {
    return this.add(build.sceneActor, object);
  }

  addDividedActor(object: pb.SceneObjInfo): BattleActor | null {
    return this.add(build.dividedActor, object);
  }

  addRobotRole(object: pb.SceneObjInfo): BattleActor | null {
    const robot = this.add(build.robotRole, object) as RobotRoleActor | null;
    // Flags are kept by object id but robots by user id, so the two maps cannot be looked up with
    // the same key. Without an earlier flag the robot starts uncontrolled.
    robot?.setControl(this.dicRobotControl.get(object.objId) ?? false);
    if (robot) this.robots.set(robot.userId, robot);
    return robot;
  }

  private add(
    make: (battle: BattleScene, object: pb.SceneObjInfo) => BattleActor | null,
    object: pb.SceneObjInfo,
  ): BattleActor | null {
    const { battle } = this;
    const actor = battle?.stopped === false ? make(battle, object) : null;
    if (!battle || !actor) return null;
    // Side and team are settled before onAddActor, so the battle is told of an actor that can
    // already be found by id.
    this.joinTeam(actor, object.teamId);
    if (actor.actorType === ActorType.ROLE) this.findFollowers(actor as RoleActor);
    battle.onAddActor(actor);
    return actor;
  }

  /** Partners and clones may come before their owner, or stay here while he comes anew. */
  private findFollowers(owner: RoleActor): void {
    this.enumAllActors((actor) => {
      const isPartner = actor.actorType === ActorType.PARTNER;
      if (!isPartner && actor.actorType !== ActorType.DIVIDED) return;
      // A partner names its owner in ownerId, while a clone carries the user id of its owner as
      // its own.
      const ownerId = isPartner ? (actor as PartnerActor).ownerId : (actor as RoleActor).userId;
      if (ownerId === owner.userId) actor.setMainActor(owner);
    });
  }

  // ---------------------------------------------------------------- leaving

  removeActor(actor: BattleActor): void {
    if (actor === this._mainActor) {
      this._mainActor = null;
      this.clearActor(actor);
      return;
    }
    const { id, isMyDivided } = actor;
    // Compares the actor itself and not just its id, so a late removal cannot throw out a newer
    // actor that has taken over the id. When no team holds this very actor, nothing is cleared and
    // no event is raised.
    const team = this.teams.find((each) => each.get(id) === actor);
    if (team) this.leaveTeam(team, actor);
    if (isMyDivided && team && !this.myDividedTeam.size) battleEvents.event(BattleEvent.MY_DIVIDED_REMOVED);
  }

  leaveTeam(team: Members, actor: BattleActor): void {
    team.delete(actor.id);
    // The cast is only for reading: an actor without a user id looks up undefined and finds no
    // robot. The comparison keeps a newer robot of the same user in the map when the old one
    // leaves.
    const { userId } = actor as RobotRoleActor;
    if (this.robots.get(userId) === actor) this.robots.delete(userId);
    this.clearActor(actor);
  }

  clear(): void {
    // Goes straight to leaveTeam, so clearing the battle does not raise MY_DIVIDED_REMOVED for the
    // player's clones.
    for (const team of this.teams) for (const actor of [...team.values()]) this.leaveTeam(team, actor);
    this.tombstones.clear();
    this.tombstones.list = null;
    this.dicRobotControl.clear();
    // Must run while battle is still set, because clearActor reaches the scene through it to take
    // the view away.
    if (this._mainActor) this.removeActor(this._mainActor);
    this.battle = null;
    this.robots.clear();
  }

  private clearActor(actor: BattleActor): void {
    const { actorView } = actor;
    // The view is taken off the scene before actor.clear() runs, while the actor is still intact.
    if (actorView) this.battle?.map?.removeSceneObj(actorView);
    actor.clear();
  }

  // ---------------------------------------------------------------- all together

  /** Robots and partners go on. */
  changeActorAiStatus(on: boolean): void {
    for (const team of [this.selfTeam, this.enemyTeam]) {
      for (const actor of team.values()) {
        // The main role is not in these teams, so its AI is not switched here either.
        if (actor.died || actor.isRobot || actor.actorType === ActorType.PARTNER) continue;
        if (on) actor.startAi();
        else actor.stopAi();
      }
    }
  }

  resetCenter(): void {
    for (const team of this.teams)
      for (const { actorView } of team.values()) if (actorView) actorView.centered = false;
  }

  setRobotControl(objectId: number, isControlled: boolean): void {
    // Stored even when no such actor is here yet, for addRobotRole to pick up. The flag outlives
    // the robot and applies again if the same object id returns; only clear() drops it.
    this.dicRobotControl.set(objectId, isControlled);
    const actor = this.selfTeam.get(objectId) ?? this.enemyTeam.get(objectId);
    if (actor?.isRobot) (actor as RobotRoleActor).setControl(isControlled);
  }

  // ---------------------------------------------------------------- bosses of a field

  /** Where the bosses of a field stand, and when those come back that have fallen. */
  get bossInfoList(): pb.FSBossInfo[] | null {
    return this.tombstones.list;
  }
  set bossInfoList(bosses: pb.FSBossInfo[] | null) {
    // Assigning a list, even the same one, disposes of all tombstones and builds them again from
    // it.
    this.tombstones.list = bosses;
  }

  updateBossInfoList(boss: pb.FSBossInfo | undefined): void {
    this.tombstones.update(boss);
  }
}
