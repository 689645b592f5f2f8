import { soundCommonKey } from '#data';
import type { pb } from '#pb';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { ActorType, SceneType, TeamMask } from '../codes';
import type { Actor, Battle, MainRole, MonsterActor, NpcActor, RobotActor, RoleActor, Team } from '../types';
import { BossTombstones } from './BossTombstones';
import * as build from './buildActors';

type Members = Map<number, Actor>;

/** The actors of one battle, by side and kind. */
export class ActorTeam implements Team {
  readonly selfTeam: Members = new Map();
  readonly enemyTeam: Members = new Map();
  readonly npcTeam: Members = new Map();
  readonly myDividedTeam: Members = new Map();
  readonly otherDividedTeam: Members = new Map();
  /** By user id. */
  readonly robots = new Map<number, RobotActor>();
  /** By object id: flags may arrive before their robot. */
  readonly dicRobotControl = new Map<number, boolean>();

  private _mainActor: MainRole | null = null;
  private ownTeamId = 0;
  private readonly teams = [
    this.selfTeam,
    this.enemyTeam,
    this.npcTeam,
    this.myDividedTeam,
    this.otherDividedTeam,
  ];
  private readonly tombstones = new BossTombstones(
    () => this.battle?.sceneCfg?.type === SceneType.BOSS_FIELD,
  );

  constructor(public battle: Battle | null) {}

  // ---------------------------------------------------------------- finding

  get mainActor(): MainRole | null {
    return this._mainActor;
  }

  getMainActor(): MainRole | null {
    return this._mainActor;
  }

  findActorById(id: number): Actor | null {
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

  findRobotByUserId(userId: number): RobotActor | null {
    return this.robots.get(userId) ?? null;
  }

  getNpcActor(npcId: number): NpcActor | null {
    for (const npc of this.npcTeam.values()) if (npc.configId === npcId) return npc as NpcActor;
    return null;
  }

  getBoss(): Actor | null {
    for (const actor of this.enemyTeam.values())
      if (actor.actorType === ActorType.BOSS && !actor.died) return actor;
    return null;
  }

  /** The dead are enemies until they are gone. */
  isNoEnemy(): boolean {
    return this.enemyTeam.size === 0;
  }

  findActor(mask: number, isWanted: (actor: Actor) => boolean): Actor | null {
    if (mask & TeamMask.OWN && this._mainActor && isWanted(this._mainActor)) return this._mainActor;
    for (const [index, team] of this.teams.slice(0, 3).entries()) {
      if (!(mask & (1 << index))) continue;
      for (const actor of team.values()) if (isWanted(actor)) return actor;
    }
    return null;
  }

  // ---------------------------------------------------------------- visiting

  enumActors(mask: number, visit: (actor: Actor) => void): void {
    if (mask & TeamMask.OWN && this._mainActor) visit(this._mainActor);
    for (let index = 0; index < this.teams.length; index++) {
      if (!(mask & (1 << index))) continue;
      for (const actor of this.teams[index]!.values()) if (!actor.died) visit(actor);
    }
  }

  enumAllActors(visit: (actor: Actor) => void): void {
    if (this._mainActor) visit(this._mainActor);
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
    for (const actor of [...this.selfTeam.values(), ...this.enemyTeam.values()]) {
      if (this.isOnOwnSide(actor) === actor.isSelfSide) continue;
      this.teamOf(actor).delete(actor.id);
      this.file(actor);
    }
  }

  joinTeam(actor: Actor, teamId: number): void {
    actor.teamId = teamId;
    this.file(actor);
  }

  private file(actor: Actor): void {
    actor.isSelfSide = this.isOnOwnSide(actor);
    this.teamOf(actor).set(actor.id, actor);
  }

  /** Where nobody fights all but monsters are friends. */
  private isOnOwnSide(actor: Actor): boolean {
    const { actorType, teamId, isMyDivided } = actor;
    if (actorType === ActorType.NPC) return false;
    if (actorType === ActorType.DIVIDED) return isMyDivided;
    if (teamId === this.ownTeamId) return true;
    const isPeaceful = this.battle?.sceneCfg?.isfight === 0;
    return isPeaceful && actorType !== ActorType.MONSTER && actorType !== ActorType.BOSS;
  }

  private teamOf({ actorType, isMyDivided, isSelfSide }: Actor): Members {
    if (actorType === ActorType.NPC) return this.npcTeam;
    if (actorType === ActorType.DIVIDED) return isMyDivided ? this.myDividedTeam : this.otherDividedTeam;
    return isSelfSide ? this.selfTeam : this.enemyTeam;
  }

  // ---------------------------------------------------------------- coming

  addMainRole(id: number, x: number, y: number): MainRole | null {
    const { battle } = this;
    const role = battle?.stopped === false ? build.mainRole(battle, id, x, y) : null;
    if (!battle || !role) return null;
    this._mainActor = role;
    battle.addMainActor(role);
    gameGlobal.sound?.playCommonSound(soundCommonKey.delivery_appear);
    return role;
  }

  addSceneActor(object: pb.SceneObjInfo): Actor | null {
    return this.add(build.sceneActor, object);
  }

  addDividedActor(object: pb.SceneObjInfo): Actor | null {
    return this.add(build.dividedActor, object);
  }

  addRobotRole(object: pb.SceneObjInfo): Actor | null {
    const robot = this.add(build.robotRole, object) as RobotActor | null;
    robot?.setControl(this.dicRobotControl.get(object.objId) ?? false);
    if (robot) this.robots.set(robot.userId, robot);
    return robot;
  }

  private add(
    make: (battle: Battle, object: pb.SceneObjInfo) => Actor | null,
    object: pb.SceneObjInfo,
  ): Actor | null {
    const { battle } = this;
    const actor = battle?.stopped === false ? make(battle, object) : null;
    if (!battle || !actor) return null;
    this.joinTeam(actor, object.teamId);
    battle.onAddActor(actor);
    return actor;
  }

  // ---------------------------------------------------------------- leaving

  removeActor(actor: Actor): void {
    if (actor === this._mainActor) {
      this._mainActor = null;
      this.clearActor(actor);
      return;
    }
    const { id, isMyDivided } = actor;
    const team = this.teams.find((each) => each.get(id) === actor);
    if (team) this.leaveTeam(team, actor);
    if (isMyDivided && team && !this.myDividedTeam.size) battleEvents.event(BattleEvent.MY_DIVIDED_REMOVED);
  }

  leaveTeam(team: Members, actor: Actor): void {
    team.delete(actor.id);
    const { userId } = actor as RobotActor;
    if (this.robots.get(userId) === actor) this.robots.delete(userId);
    this.clearActor(actor);
  }

  clear(): void {
    for (const team of this.teams) for (const actor of [...team.values()]) this.leaveTeam(team, actor);
    this.tombstones.clear();
    this.tombstones.list = null;
    this.dicRobotControl.clear();
    if (this._mainActor) this.removeActor(this._mainActor);
    this.battle = null;
    this.robots.clear();
  }

  private clearActor(actor: Actor): void {
    const { actorView } = actor;
    if (actorView) this.battle?.map?.removeSceneObj(actorView as never);
    actor.clear();
  }

  // ---------------------------------------------------------------- all together

  /** Robots and partners go on. */
  changeActorAiStatus(on: boolean): void {
    for (const team of [this.selfTeam, this.enemyTeam]) {
      for (const actor of team.values()) {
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
    this.dicRobotControl.set(objectId, isControlled);
    const actor = this.selfTeam.get(objectId) ?? this.enemyTeam.get(objectId);
    if (actor?.isRobot) (actor as RobotActor).setControl(isControlled);
  }

  // ---------------------------------------------------------------- bosses of a field

  get bossInfoList(): pb.FSBossInfo[] | null {
    return this.tombstones.list;
  }
  set bossInfoList(bosses: pb.FSBossInfo[] | null) {
    this.tombstones.list = bosses;
  }

  updateBossInfoList(boss: pb.FSBossInfo | undefined): void {
    this.tombstones.update(boss);
  }
}
