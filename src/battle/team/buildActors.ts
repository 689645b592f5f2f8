/*
 * Turns scene objects from the server into actors that stand on the map with their values filled
 * in. sceneActor picks a maker by objType, while mainRole, dividedActor and robotRole are called
 * directly. Players, clones and robots share two steps: borrowUser fills a pooled record from the
 * object, then setRole copies the remaining values onto the actor. A maker returns null when the
 * object lacks the data it needs, so callers must expect that. Each maker sets the position before
 * showOnMap, so a figure enters the map at its own place.
 */
import { Data, gameConf } from '#data';
import type { pb } from '#pb';
import { PartnerData } from '../../core/player/PartnerData';
import type { RoleData } from '../../core/player/RoleData';
import { SceneUser } from '../../core/player/SceneUser';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { ObjectPool } from '../../shell/ObjectPool';
import type { BattleActor } from '../actor/BattleActor';
import { DividedActor } from '../actor/follower/DividedActor';
import { FollowerData } from '../actor/follower/FollowerData';
import { PartnerActor } from '../actor/follower/PartnerActor';
import { createMonster } from '../actor/monster/createMonster';
import { MainRoleActor } from '../actor/role/MainRoleActor';
import { NpcActor } from '../actor/role/NpcActor';
import { OtherRoleActor } from '../actor/role/OtherRoleActor';
import { RobotRoleActor } from '../actor/role/RobotRoleActor';
import type { RoleActor } from '../actor/role/RoleActor';
import { FightType, SceneObjType } from '../codes';
import type { BattleScene } from '../scene/BattleScene';
import { playEffect } from '../skill/playEffect';
import { bladeOf, setPowers, setVitals } from './actorValues';

/**
 * Factor for both axes of a statue's view.
 */
const statueScale = 1.3;
/** How far robots see where only they and the player fight. */
const duelSight = 20;
const partnerNameColor = '#0090ff';

/**
 * The makers are function declarations and therefore hoisted, which lets this table name them
 * above their bodies. A type without an entry here builds no actor.
 */
const actorMakers: Readonly<
  Record<number, (battle: BattleScene, object: pb.SceneObjInfo) => BattleActor | null>
> = {
  [SceneObjType.USER]: otherRole,
  [SceneObjType.MONSTER]: monster,
  [SceneObjType.PARTNER]: partner,
  [SceneObjType.NPC]: npc,
};

/** Another player, a monster, a partner or an NPC. */
export function sceneActor(battle: BattleScene, object: pb.SceneObjInfo): BattleActor | null {
  // An unknown objType and a maker that refuses both end as null, so the caller has one case to
  // check.
  const actor = actorMakers[object.objType]?.(battle, object) ?? null;
  // Partners are left out of this announcement; one's own partner is announced by
  // welcomeOwnPartner through battleEvents instead.
  if (actor && object.objType !== SceneObjType.PARTNER) gameGlobal.fightViewShared?.onAddActor(actor);
  return actor;
}

/** The player's own role at a place in map pixels; it decides nothing yet. */
export function mainRole(battle: BattleScene, id: number, x: number, y: number): MainRoleActor {
  // The role works on the player's own major data, not on a pooled SceneUser as other roles do.
  const role = new MainRoleActor(id, gameGlobal.manager.player.me.major, battle);
  role.setPos(x, y, true);
  role.resetShield();
  // No server object is passed in here, so mana starts full.
  role.mp = role.maxMp;
  if (role.actorView) role.actorView.centered = true;
  role.stopAi();
  showOnMap(battle, role);
  return role;
}

/** The player's own clone, or another player's. */
export function dividedActor(battle: BattleScene, object: pb.SceneObjInfo): BattleActor | null {
  const user = borrowUser(object);
  if (!user) return null;
  const clone = new DividedActor(object.objId, user, battle);
  const isMine = user.userId === gameGlobal.manager.player.me.userId;
  clone.isMyDivided = isMine;
  // The owner of another player's clone may be absent from this battle; the clone then gets null
  // as its main actor and is still built.
  clone.setMainActor(isMine ? battle.actorTeam.mainActor : battle.findRoleByUserId(user.userId));
  setRole(clone, object);
  clone.setPos(object.x, object.y, true);
  showOnMap(battle, clone);
  clone.addPosIdx(clone.getEmptyPosIdx());
  clone.resetState();
  if (object.isFirstEnter) clone.showAppear();
  return clone;
}

/** A role that plays by itself, for the server or for this client. */
export function robotRole(battle: BattleScene, object: pb.SceneObjInfo): BattleActor | null {
  const user = borrowUser(object);
  if (!user) return null;
  const robot = new RobotRoleActor(object.objId, user, battle);
  // In these two fight types the robot sees 20 cells far and waits with its AI stopped; elsewhere
  // it keeps the sight and AI state it was constructed with.
  const isDuel = battle.fightType === FightType.ARENA || battle.fightType === FightType.COPY_TRAVEL;
  if (isDuel) {
    robot.seeDistance = duelSight;
    robot.stopAi();
  }
  setRole(robot, object);
  // An empty nickName leaves the robot's name as it is.
  if (user.nickName) robot.name = user.nickName;
  // The assertion holds because borrowUser has already returned null for an object without a user.
  robot.icon = object.user!.avatar;
  robot.bladeId = bladeOf(object.user!);
  robot.setPos(object.x, object.y, true);
  showOnMap(battle, robot);
  return robot;
}

function otherRole(battle: BattleScene, object: pb.SceneObjInfo): BattleActor | null {
  const user = borrowUser(object);
  if (!user) return null;
  const role = new OtherRoleActor(object.objId, user, battle);
  role.stopAi();
  setRole(role, object);
  role.icon = object.user!.avatar;
  role.bladeId = bladeOf(object.user!);
  role.setPos(object.x, object.y, true);
  for (const buff of object.buffs) role.addBuff(buff);
  // isStatue is set by setRole, so this check has to come after it.
  if (role.actorView && role.isStatue) {
    role.actorView.scaleX = role.actorView.scaleY = statueScale;
    const hidesHp = battle.fightType === FightType.GUILD_FIGHT || battle.fightType === FightType.MINE_FIGHT;
    if (hidesHp) role.actorView.setHpVisible(false);
  }
  showOnMap(battle, role);
  role.createCollectPet(object.user!.petInfo);
  return role;
}

function monster(battle: BattleScene, object: pb.SceneObjInfo): BattleActor | null {
  // An object without monster data asks for idx 0, and createMonster decides whether that gives an
  // actor.
  const actor = createMonster(object.objId, object.monster?.idx ?? 0, battle);
  if (!actor) return null;
  actor.setPos(object.x, object.y, true);
  actor.stopAi();
  // setPowers is not used for monsters: of its values they take the attack speed here and the
  // direction below, while mana and speed stay as createMonster left them.
  actor.attackSpeed = object.attackSpeed;
  setVitals(actor, object);
  // In a city war the direction sent by the server is ignored and the monster keeps its own.
  if (battle.fightType !== FightType.CITY_WAR) actor.dir = object.dir;
  for (const buff of object.buffs) actor.addBuff(buff);
  actor.initTaskHuntMark();
  showOnMap(battle, actor);
  return actor;
}

function partner(battle: BattleScene, object: pb.SceneObjInfo): BattleActor | null {
  const { ownerId = 0, info, fashionId = 0 } = object.partner ?? {};
  const { me } = gameGlobal.manager.player;
  const isMine = ownerId === me.userId;
  const owner = isMine ? battle.actorTeam.mainActor : battle.findRoleByUserId(ownerId);
  // When the owner of a foreign partner can't be found, a blank SceneUser stands in, because
  // FollowerData is built from an owner record. For example, with ownerId 12 and no such role
  // here, owner is null and the partner still appears, without a main actor.
  const ownerData = isMine ? me : ((owner?.actorProp as RoleData | undefined)?.owner ?? new SceneUser());
  const data = new PartnerData();
  data.updateData(info);
  // Without a config there is nothing to build from. Leaving before the actor is constructed means
  // nothing has to be taken back.
  if (!data.config) return null;
  const actor = new PartnerActor(object.objId, new FollowerData(ownerData, data), isMine, battle);
  // Stops the AI of both own and foreign partners; welcomeOwnPartner starts it again for one's
  // own.
  actor.stopAi();
  setVitals(actor, object);
  setPowers(actor, object);
  actor.name = data.name;
  actor.ownerId = ownerId;
  actor.setMainActor(owner);
  actor.showLook(fashionId, object.user?.display);
  actor.setPos(object.x, object.y, true);
  for (const buff of object.buffs) actor.addBuff(buff);
  actor.setNameColor(partnerNameColor);
  const headBar = actor.actorView?.getHeadBar();
  if (headBar) headBar.isMain = isMine;
  actor.actorView?.enableHeadBar(true);
  showOnMap(battle, actor);
  // Comes after showOnMap, so the figure has been handed to the map before its AI starts and the
  // effect plays on it.
  if (isMine) welcomeOwnPartner(actor);
  return actor;
}

function welcomeOwnPartner(actor: BattleActor): void {
  actor.startAi();
  playEffect(Data.getSkillEffect(gameConf.partnerAppear), actor, actor);
  battleEvents.event(BattleEvent.ADD_SCENE_MY_PARTNER, actor.configId);
}

function npc(battle: BattleScene, object: pb.SceneObjInfo): BattleActor | null {
  const row = Data.getNPC(object.npc?.idx ?? 0);
  // An NPC without a table row is not shown at all.
  if (!row) return null;
  const actor = new NpcActor(object.objId, row, battle);
  actor.setPos(object.x, object.y, true);
  actor.dir = object.dir;
  actor.initMark();
  showOnMap(battle, actor);
  return actor;
}

/** The record goes back to the pool with its actor. */
function borrowUser({ user, hp, hpMax, mp, mpMax }: pb.SceneObjInfo): SceneUser | null {
  if (!user) return null;
  const record = ObjectPool.get(SceneUser);
  record.updateSceneUser(user);
  // The server's hpMax and mpMax are called maxHp and maxMp in the record, so they are renamed
  // here instead of being spread.
  Object.assign(record.major, { hp, maxHp: hpMax, mp, maxMp: mpMax });
  if (user.skills.size) record.major.resetOwnSkillData(user.skills);
  return record;
}

/**
 * Needs an object with a user; its callers make sure of that by returning early when borrowUser
 * gives null. It also sets the direction, through setPowers. A missing display leaves the look
 * unchanged.
 */
function setRole(role: RoleActor, object: pb.SceneObjInfo): void {
  const user = object.user!;
  role.setPkValue(user.pkValue);
  role.isStatue = user.isStatue;
  if (role.actorProp) role.actorProp.combat = user.combat;
  setVitals(role, object);
  setPowers(role, object);
  role.toastUserIds = user.toastUserIds;
  role.drinkCount = user.drinkCount;
  if (user.display) role.updateDisplay(user.display);
}

/**
 * Does nothing when the actor has no view or the battle has no map, so actors can also be built
 * without a drawn side.
 */
function showOnMap(battle: BattleScene, { actorView }: BattleActor): void {
  if (actorView) battle.map?.addSceneObj(actorView);
}
