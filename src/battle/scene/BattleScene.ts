/*
 * Turns what the server reports of a scene into actors, drops and buildings, and answers who may
 * be struck, what a tap does and whom the player controls. Objects come in through addSceneObjs.
 * Most become AddActorCmd commands, while buildings are filed here and put on the map at once. The
 * attack rules build on each other: isPrey joins the team check with the safe zone check, and the
 * zone comes from the building last stored in dmzBuild. Methods with empty bodies are hooks for
 * subclasses. Clearing runs the inherited part first, then empties the buildings and the monsters
 * still waited for.
 */
import { Data, gameConf } from '#data';
import { type Point, timers } from '#engine';
import type { pb } from '#pb';
import { NpcFunctionRegistry } from '../../scene/actor/NpcFunctionRegistry';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { stripServerPrefix } from '../../shell/text/names';
import type { BattleActor } from '../actor/BattleActor';
import { PartnerActor } from '../actor/follower/PartnerActor';
import type { MonsterActor } from '../actor/monster/MonsterActor';
import { MainRoleActor } from '../actor/role/MainRoleActor';
import { RoleActor } from '../actor/role/RoleActor';
import { createBuilding } from '../building/createBuilding';
import { SafeZoneBuilding } from '../building/SafeZoneBuilding';
import type { SceneBuilding } from '../building/SceneBuilding';
import { ActorType, AddActorKind, SceneObjType, TeamMask } from '../codes';
import { AddActorCmd } from '../commands/AddActorCmd';
import { findHeaviestEnemy, RefreshPointRound } from './findEnemy';
import { SceneCommands } from './SceneCommands';
import { walkToNpc } from './walkToNpc';

/** Cells within which others appear among the near targets. */
const nearTargetDistance = 13;
/** Cells around the main role in which the rim of the safe zone shows. */
const rimRadius = 8;

/** What the main role wears, by kind of equipment. */
const wornParts = {
  1: 'bodyId',
  2: 'wingId',
  3: 'weaponId',
  4: 'bladeId',
  5: 'shadowId',
  6: 'horseId',
  9: 'flyWheelId',
} as const;
/**
 * The numeric keys of the table: 1 to 6 and 9.
 */
export type WornPart = keyof typeof wornParts;

/** A battle: the actors of one scene, what the player does to them, and what they do to each other. */
export class BattleScene extends SceneCommands {
  /**
   * Also listed in the buildings; clearBuilds must reset both, or isSafeArea would go on answering
   * for a zone that has left the map.
   */
  dmzBuild: SafeZoneBuilding | null = null;
  protected readonly buildings: SceneBuilding[] = [];
  /** Names by monster id. */
  protected readonly dicMonsterOwner = new Map<number, string>();
  private readonly refreshPointRound = new RefreshPointRound();

  // ---------------------------------------------------------------- objects of the scene

  /** Users first: others may belong to them. */
  addSceneObjs(objects: readonly pb.SceneObjInfo[]): void {
    // Gives 1 or 0, so the difference puts users in front. The sort is stable and works on a copy:
    // monster, user, hero becomes user, monster, hero, and the caller's list keeps its order.
    const isUser = ({ objType }: pb.SceneObjInfo): number => Number(objType === SceneObjType.USER);
    for (const object of [...objects].sort((one, other) => isUser(other) - isUser(one)))
      this._addSceneObj(object);
  }

  /**
   * An object of a type without a case is passed over silently.
   */
  _addSceneObj(object: pb.SceneObjInfo): void {
    switch (object.objType) {
      case SceneObjType.USER:
        this.addUser(object);
        break;
      case SceneObjType.HERO:
        this.addHero(object);
        break;
      case SceneObjType.MONSTER:
        this.addMonster(object);
        break;
      case SceneObjType.PARTNER:
        AddActorCmd.create(object, AddActorKind.PARTNER);
        break;
      case SceneObjType.NPC:
        AddActorCmd.create(object, AddActorKind.NPC);
        break;
      case SceneObjType.BUILDING:
        this.addBuild(object);
        break;
      case SceneObjType.DROP:
        this.addDropItem(object);
        break;
      case SceneObjType.DIVIDED:
        // Only the player's own one is shown; those of other users are dropped.
        if (object.user?.userId === gameGlobal.manager.player.me.userId)
          AddActorCmd.create(object, AddActorKind.DIVIDED);
        break;
    }
  }

  protected addUser(object: pb.SceneObjInfo): void {
    const { user } = object;
    if (!user) return;
    // The statue test has to count as well as the id: a statue of the player himself carries his
    // own user id and would otherwise become a second main role.
    if (user.isStatue || user.userId !== gameGlobal.manager.player.me.userId) {
      AddActorCmd.create(object, AddActorKind.ROLE);
      return;
    }
    AddActorCmd.create(object, AddActorKind.MAIN_ROLE);
    this.changeWatch(false);
  }

  private addHero(object: pb.SceneObjInfo): void {
    const { heroIdx = 0, ownerId = 0 } = object.hero ?? {};
    // A hero without a row is left out for good; unlike a monster's, its row is not asked for.
    if (!Data.getHero(heroIdx)) return;
    const isOwn = ownerId === gameGlobal.manager.player.me.userId;
    AddActorCmd.create(object, isOwn ? AddActorKind.OWN_HERO : AddActorKind.OTHER_HERO);
  }

  /** Its row may still have to come from the server; by then the monster may have gone again. */
  protected addMonster(object: pb.SceneObjInfo): void {
    const monsterId = object.monster?.idx ?? 0;
    if (Data.getMonster(monsterId)) {
      AddActorCmd.create(object, AddActorKind.MONSTER);
      return;
    }
    // Filed by object id, not by monster id, since several objects may wait for the same row.
    this.awaited.add(object.objId);
    const add = (): void => {
      // The delete answers true only while the id is still waited for, so one call both tests and
      // clears. After a leave message, a clear or an earlier answer for the same object, nothing
      // is created.
      if (this.awaited.delete(object.objId) && !this.stopped)
        AddActorCmd.create(object, AddActorKind.MONSTER);
    };
    // When the row cannot be fetched, the monster is forgotten and no actor appears.
    Data.getMonsterAsync(monsterId).then(add, () => this.awaited.delete(object.objId));
  }
  private readonly awaited = new Set<number>();

  /** What a living actor will drop waits for its death. */
  private addDropItem(object: pb.SceneObjInfo): void {
    const { drop } = gameGlobal.manager;
    const owner = this.getBattleActorById(object.item?.targetId ?? 0);
    // An owner who is unknown or already dead can't trigger the drop by dying, so it goes straight
    // to the ground.
    if (owner && !owner.died) drop.addWaitDropList(object);
    else drop.addDropItem(object);
  }

  /**
   * Only calls off monsters whose row is still on its way; actors already in the scene are not
   * removed here.
   */
  onSceneLeaveObj({ leaveObjs }: pb.SceneLeaveNtf): void {
    for (const { objId } of leaveObjs) this.awaited.delete(objId);
  }

  onSceneAddObj(_object: pb.SceneObjInfo): void {}
  changeWatch(_isWatching: boolean, _tells = true): void {}

  // ---------------------------------------------------------------- buildings

  private addBuild({ objId, building }: pb.SceneObjInfo): void {
    // A revival sends them again.
    if (this.buildings.some(({ id }) => id === objId)) return;
    const made = createBuilding(objId, building?.buildingId ?? 0);
    // Without a building for this id nothing is filed, and the hook is not called.
    if (!made) return;
    if (made instanceof SafeZoneBuilding) this.dmzBuild = made;
    this.buildings.push(made);
    this.map?.addSceneObj(made);
    this.onAddBuild(made);
  }

  onAddBuild(_building: SceneBuilding): void {}

  clearBuilds(): void {
    // Has to run before the list is emptied, because the list is what tells which objects to take
    // off the map.
    for (const building of this.buildings) this.map?.removeSceneObj(building);
    this.buildings.length = 0;
    this.dmzBuild = null;
  }

  /**
   * Without a safe zone no cell is safe.
   */
  isSafeArea(x: number, y: number): boolean {
    return this.dmzBuild?.containsXY(x, y) ?? false;
  }

  checkDmzBuildShow(x: number, y: number): void {
    this.dmzBuild?.checkShow(x, y, rimRadius);
  }

  // ---------------------------------------------------------------- who attacks whom

  /** An actor to attack, a cell to walk to, or nothing. */
  findEnemy(actor: BattleActor, monsterId = 0): BattleActor | Point | null {
    // With a monster id and no such enemy, the answer is the next point where that monster
    // appears. An enemy that was found counts only within sight, the limit included: with a
    // seeDistance of 10, one at 10 is returned and one at 11 gives null, even when a monster id
    // was asked for.
    const enemy = findHeaviestEnemy(this, actor, monsterId);
    if (!enemy && monsterId > 0) {
      const points = gameGlobal.manager.fight.getMonsterRefreshSync(this.sceneId);
      return this.refreshPointRound.next(actor, monsterId, points);
    }
    return enemy && actor.getDistance(enemy) <= actor.seeDistance ? enemy : null;
  }

  checkCanAttack(attacker: BattleActor | null, target: BattleActor | null): boolean {
    // Either side may be null. A divided actor is never a target, whatever its team.
    if (!attacker || !target || attacker === target || target.actorType === ActorType.DIVIDED) return false;
    const isRole = target.actorType === ActorType.ROLE || target.actorType === ActorType.PARTNER;
    // A divided actor doesn't strike roles or partners either, though it may strike others of
    // another team.
    if (attacker.actorType === ActorType.DIVIDED && isRole) return false;
    return attacker.teamId !== target.teamId;
  }

  /**
   * Judges by where the target stands, not the attacker. Types other than role and partner may be
   * struck inside the zone, too.
   */
  isCanAttackInSafeArea({ actorType, x, y }: BattleActor): boolean {
    const isProtected = actorType === ActorType.ROLE || actorType === ActorType.PARTNER;
    return !isProtected || !this.isSafeArea(x, y);
  }

  /** Somebody whom the attacker may strike where he stands now. */
  isPrey(attacker: BattleActor, target: BattleActor | null): target is BattleActor {
    // The validity test comes first, so a null target gives false and neither rule is asked about
    // an actor that is no longer valid.
    return !!target?.isValid() && this.checkCanAttack(attacker, target) && this.isCanAttackInSafeArea(target);
  }

  /** Players around the main role whom it could fight. */
  getNearCanAttackTargetList(): RoleActor[] {
    const near: RoleActor[] = [];
    const { mainActor } = this.actorTeam;
    if (!mainActor) return near;
    this.actorTeam.enumActors(TeamMask.ENEMY, (actor) => {
      if (actor.actorType !== ActorType.ROLE || actor.isStatue) return;
      // The limit itself is out: with 13 cells, a role at 12 is listed and one at 13 is not.
      if (mainActor.getDistance(actor) < nearTargetDistance) near.push(actor as RoleActor);
    });
    return near;
  }

  // ---------------------------------------------------------------- taps

  mapActorClick(actor: BattleActor): void {
    const { mainActor } = this.actorTeam;
    if (actor === mainActor) return;
    // Set before the type is looked at, so NPCs and actors who can't be attacked get locked as
    // well.
    if (mainActor) mainActor.lockedTarget = actor;
    if (actor.actorType === ActorType.NPC) {
      this.moveToNpc(actor.configId, undefined, false);
      return;
    }
    if (actor.actorType === ActorType.ROLE) {
      const isSafe = this.isSafeArea(actor.x, actor.y);
      // Inside the safe zone the tap shows the player's head info and ends there. Outside, null is
      // sent instead and the tap may become an attack.
      battleEvents.event(BattleEvent.UPDATA_PLAYER_HEADINFO, isSafe ? actor : null);
      if (isSafe) return;
    }
    const isEnemy =
      actor.actorType === ActorType.MONSTER ||
      actor.actorType === ActorType.BOSS ||
      actor.actorType === ActorType.ROLE;
    if (mainActor && isEnemy && this.checkCanAttack(mainActor, actor)) mainActor.tryToAttack(actor);
  }

  /** Without a link the NPC's own functions open. */
  moveToNpc(npcId: number, link?: readonly unknown[], showsPathFinding = true): void {
    const { mainActor } = this.actorTeam;
    // An empty link is kept as it is; only a missing one is replaced by the NPC's functions.
    if (mainActor) walkToNpc(this, mainActor, npcId, link ?? npcLink(npcId), showsPathFinding);
  }

  /** Asked by tasks that want something gathered: no scene has a place for it. */
  isCollect(): boolean {
    return false;
  }

  /** A tap on one of the partner's skills. */
  touchSkill(actor: BattleActor, skillId: number): void {
    if (actor instanceof PartnerActor) actor.skillAttack(skillId);
  }

  // ---------------------------------------------------------------- marks and names

  private updateNpcMark(functionType: number): void {
    const npcId = NpcFunctionRegistry.getNpcIdByType(functionType);
    // The NPC of this function may stand in another scene; then there is nothing to update.
    if (npcId > 0) this.actorTeam.getNpcActor(npcId)?.updateMark();
  }

  /** Takes the marks off all hunted monsters. */
  clearAllMonsterMask(): void {
    this.actorTeam.enumMonsters((actor: MonsterActor) => actor.clearMark());
  }

  setMonsterOwner(owners: ReadonlyMap<number, string>): void {
    // Merges into the known names: a monster missing from the new map keeps its former owner.
    for (const [monsterId, name] of owners) this.dicMonsterOwner.set(monsterId, name);
    // Carries no names, so listeners have to read them again through getMonsterOwner.
    battleEvents.event(BattleEvent.MONSTER_OWNER_CHANGED);
  }

  getMonsterOwner(monsterId: number): string {
    return stripServerPrefix(this.dicMonsterOwner.get(monsterId));
  }

  // ---------------------------------------------------------------- crowds

  /** So many roles are here that others wear a common look. */
  get sameModelEnabled(): boolean {
    return this.sameModel && this.roleCount >= gameGlobal.manager.system.sameModelMax;
  }

  /** Every actor but the main role, once it is filed. */
  onAddActor(actor: BattleActor): void {
    if (!this.sameModel || actor.actorType !== ActorType.ROLE) return;
    this.roleCount++;
    // Equality rather than "at least", so the sweep over all roles runs only on reaching the
    // limit. With a limit of 20, the 20th role starts it and the 21st doesn't; if one leaves and
    // another comes, 19 turns to 20 and it runs again.
    if (this.roleCount === gameGlobal.manager.system.sameModelMax)
      this.actorTeam.enumRolePlayer((role) => role.doSameModelDisplay());
  }

  // ---------------------------------------------------------------- the player's control

  /** The player controls this one now. */
  addMainActor(actor: BattleActor): void {
    if (actor.actorType !== ActorType.MAIN_ROLE) return;
    // Must come before the assignment, since changeFightActor takes the former actor from
    // fightActor.
    this.changeFightActor(actor);
    this.fightActor = actor;
  }

  changeFightActor(actor: BattleActor): void {
    // Checked before anything changes, so a refused actor leaves the former one in control.
    if (actor.died || !actor.actorView || !(actor instanceof RoleActor)) return;
    const before = this.fightActor;
    if (before?.actorView && before instanceof RoleActor) {
      // Ends the former role's steering before it loses the control, as later stop calls go to the
      // new actor.
      if (before instanceof MainRoleActor) before.stopUseControl();
      before.changeFight(false);
    }
    const isMain = actor.actorType === ActorType.MAIN_ROLE;
    // 0 stands for the main role; others are told by their config id.
    battleEvents.event(BattleEvent.CHANGE_FIGHT_ACTOR, isMain ? 0 : actor.configId);
    actor.changeFight(true);
  }

  startUseControl(dir: number): void {
    this.controlledRole?.startUseControl(dir);
  }
  changeDirByControl(dir: number): void {
    this.controlledRole?.changeDirByControl(dir);
  }
  stopUseControl(): void {
    this.controlledRole?.stopUseControl();
  }

  /**
   * Null for a dead actor or one that isn't a MainRoleActor; the three control calls then do
   * nothing.
   */
  private get controlledRole(): MainRoleActor | null {
    const { fightActor } = this;
    return fightActor instanceof MainRoleActor && !fightActor.died ? fightActor : null;
  }

  // ---------------------------------------------------------------- the main role's look

  changeEquip(kind: WornPart, id: number): void {
    const role = this.shownRole;
    const part = wornParts[kind];
    // The kind may come from data at run time, and one without an entry, such as 7, is ignored.
    if (!role || !part) return;
    // Compared before the id is written below, or the old and new body would always look the same.
    // Body 12 over body 12 plays no effect; 15 over 12 does.
    const isNewBody = kind === 1 && role.bodyId !== id;
    role[part] = id;
    if (isNewBody) role.actorView?.addChangeEquipEffect();
  }

  changeTitle(medalId: number, medalLvl: number): void {
    const role = this.shownRole;
    if (role) role.title = gameGlobal.manager.medal.getMedalSkin(medalId, medalLvl) ?? '';
  }

  showRoleLevelUp(): void {
    if (this.actorTeam.mainActor) void gameGlobal.sound?.playSound(gameConf.roleSoundId);
  }

  /** In a bubble over the speaker, for a while or until the next one. */
  showPlayTalk(userId: number, text: string, ms = 0): void {
    const view = this.findRoleByUserId(userId)?.actorView;
    if (!view) return;
    view.addChatPop(text);
    // With 0 no timer is set and the bubble isn't taken away from here.
    if (ms) timers.once(ms, view, view.removeActorChatView);
  }

  /**
   * Null while the main role is transformed: changes of equipment or title that come then are
   * dropped here, not kept for later.
   */
  private get shownRole(): MainRoleActor | null {
    const { mainActor } = this.actorTeam;
    return mainActor?.actorType === ActorType.TRANSFORMED ? null : mainActor;
  }

  // ---------------------------------------------------------------- life

  protected override listenToGame(): void {
    super.listenToGame();
    eventBus.on(GameEvent.UPDATE_NPC_MARK, this, this.updateNpcMark);
  }

  override clear(): void {
    super.clear();
    this.clearBuilds();
    // Rows that arrive after this find their id gone and add no monster to the emptied scene.
    this.awaited.clear();
  }
}

export function npcLink(npcId: number): unknown[] {
  // Builds a new list, so the NPC's row stays unchanged, and puts the id last: functions 3 and 12
  // of NPC 501 give 3, 12, 501. An unknown NPC gives just its id.
  return [...(Data.getNPC(npcId)?.function ?? []), npcId];
}
