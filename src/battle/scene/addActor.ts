/*
 * Applies one server message about an actor to the scene and returns that actor, or null when none
 * results. The own role takes a path of its own, since it is found through the team rather than by
 * the object's id. Anybody else is looked up by id: an unknown one is created, a known one is
 * changed in place according to the kind. Both role paths end a death through the same helper, and
 * partners and divided actors share the placing of followers.
 */
import { Data } from '#data';
import type { pb } from '#pb';
import { CELL_HEIGHT, CELL_WIDTH } from '../../scene/map/cells';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BattleActor } from '../actor/BattleActor';
import type { CollectPetActor } from '../actor/follower/CollectPetActor';
import type { PartnerActor } from '../actor/follower/PartnerActor';
import type { MainRoleActor } from '../actor/role/MainRoleActor';
import type { RoleActor } from '../actor/role/RoleActor';
import { ActorType, AddActorKind, SkillType } from '../codes';
import { AddActorCmd } from '../commands/AddActorCmd';
import type { ActorTeam } from '../team/ActorTeam';
import { bladeOf, setPowers, setVitals } from '../team/actorValues';
import type { BattleScene } from './BattleScene';

/**
 * Stands in for a negative horse id in `updateRole`: -1 becomes 100,000, while 0 and above pass
 * unchanged.
 */
const NO_HORSE = 100_000;

/** What the server tells of somebody in the scene: he comes, or is brought up to date. */
export function addActor(battle: BattleScene, team: ActorTeam, command: AddActorCmd): BattleActor | null {
  const { kind, object } = command;
  if (!object) return null;
  if (kind === AddActorKind.MAIN_ROLE) return addMainRole(team, command, object);
  if (kind === AddActorKind.OWN_HERO) return null;
  const actor = team.findActorById(object.objId);
  if (!actor) return create(team, kind, object);
  switch (kind) {
    case AddActorKind.ROLE:
      updateRole(actor as RoleActor, command, object);
      break;
    case AddActorKind.OTHER_HERO:
      setVitals(actor, object);
      // With the same configuration the new vitals are enough. Otherwise the actor is removed and
      // a fresh command is made from the same object, so null is returned rather than the actor
      // just removed.
      if (actor.configId === object.hero?.heroIdx) break;
      battle.onActorRemove(actor);
      AddActorCmd.create(object, kind);
      return null;
    case AddActorKind.MONSTER:
      setVitals(actor, object);
      break;
    case AddActorKind.PARTNER:
      setVitals(actor, object);
      placeFollower(actor, object);
      (actor as PartnerActor).showLook(object.partner?.fashionId ?? 0, object.user?.display);
      break;
    case AddActorKind.DIVIDED:
      placeFollower(actor, object);
      break;
  }
  return actor;
}

function create(team: ActorTeam, kind: number, object: pb.SceneObjInfo): BattleActor | null {
  if (kind === AddActorKind.DIVIDED) return team.addDividedActor(object);
  return object.user?.isRobot ? team.addRobotRole(object) : team.addSceneActor(object);
}

/** The own role comes anew when the player enters, and when he revives. */
function addMainRole(
  team: ActorTeam,
  { key, x, y }: AddActorCmd,
  object: pb.SceneObjInfo,
): MainRoleActor | null {
  const { user } = object;
  if (!user) return null;
  const { player, skill } = gameGlobal.manager;
  // Layer and level are taken over together, and only while the layer is still unset, so a later
  // entry or revival does not overwrite them.
  if (!player.me.hierarchyLayer) {
    player.me.hierarchyLayer = user.hierarchyLayer;
    player.me.hierarchyLevel = user.hierarchyLvl;
  }
  for (const [skillId, level] of user.skills) {
    if (Data.getSkill(skillId)?.skillType === SkillType.DIVIDED) {
      // The level row's key joins both numbers: skill 12 at level 3 gives 12003.
      skill.dividedSkillLvlCfg = Data.getSkillLv(skillId * 1000 + level);
    }
  }

  let role = team.mainActor;
  if (role) {
    // A revived role may have a new id.
    if (role.id !== key) role.id = key;
    // The server ends no buff of its former life.
    role.buffs.clearAllBuff();
  } else {
    // Team, side and head bar are set only for a newly made role; a revived one keeps what it has.
    role = team.addMainRole(key, x, y);
    if (!role) return null;
    role.teamId = object.teamId;
    team.selfTeamId = object.teamId;
    role.isSelfSide = true;
    const headBar = role.actorView?.getHeadBar();
    if (headBar) headBar.isMain = true;
  }
  // Must follow the clearing above, or the buffs just sent would be wiped as well.
  for (const buff of object.buffs) role.addBuff(buff);
  role.isStatue = user.isStatue;
  setVitals(role, object);
  setPowers(role, object);
  role.drinkCount = user.drinkCount;
  role.toastUserIds = user.toastUserIds;
  role.stopMove();
  role.setPkValue(user.pkValue);
  if (user.display) role.updateDisplay(user.display);
  role.setPos(x, y, true);
  if (role.isAttacking) role.stopAttack();
  if (role.died) reviveRole(role, object);
  gameGlobal.fightViewShared?.onAddActor(role);
  // Comes after `setPos`, so the pet is sent to a place beside the role's new position.
  if (role.collectPet) jumpToOwner(role.collectPet);
  else role.createCollectPet(user.petInfo);
  role.resetState();
  role.lockedTarget = null;
  role.showHalo(user.display);
  role.updateSkillTimeData(user.skillNextUseAt);
  return role;
}

function updateRole(role: RoleActor, { x, y }: AddActorCmd, object: pb.SceneObjInfo): void {
  const user = object.user!;
  const { display } = user;
  setVitals(role, object);
  role.isStatue = user.isStatue;
  role.role?.owner.updateSceneUser(user);
  role.setHeadBarInfo();
  // Without a display the role keeps its present weapon, body, horse and wheel.
  if (display) {
    role.weaponId = display.weaponDisplayId;
    role.bodyId = display.clothDisplayId;
    role.horseId = display.horseDisplayId < 0 ? NO_HORSE : display.horseDisplayId;
    role.flyWheelId = display.flyWheelDisplayId;
  }
  role.bladeId = bladeOf(user);
  if (role.actorType === ActorType.ROLE) role.icon = user.avatar;
  role.createCollectPet(user.petInfo);
  role.setPos(x, y, true);
  if (role.died) reviveRole(role, object);
}

/** Revival fills the health; the server may have given back only a part. */
function reviveRole(role: RoleActor, { hp }: pb.SceneObjInfo): void {
  // Health is set after the revival, which would otherwise overwrite it: with 300 of 1000 sent,
  // the role ends at 300.
  role.revive();
  role.resetHp(hp);
  role.actorView?.enableHeadBar(true);
}

function placeFollower(actor: BattleActor, { x, y, speed, attackSpeed, dir }: pb.SceneObjInfo): void {
  actor.setPos(x, y, true);
  actor.speed = speed;
  actor.attackSpeed = attackSpeed;
  actor.dir = dir;
  actor.resetState();
}

function jumpToOwner(pet: CollectPetActor): void {
  const { x, y } = pet.getFollowPos();
  // The follow position is in cells, the jump in map units, hence the factors.
  pet.startJump(x * CELL_WIDTH, y * CELL_HEIGHT);
}
