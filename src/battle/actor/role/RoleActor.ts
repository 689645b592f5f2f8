/*
 * Carries a player's role through a battle: figure and head bar, values of its record, control,
 * choice of enemy, death and the pet that follows it. The constructor sets identity and view and
 * does not store the record; `setRoleActorProp` does, and until then the name and guild methods
 * return without effect. Looks come separately through `updateDisplay`. Control goes through
 * `changeFight`, which starts or stops the AI, and `onDeath`, `onDying` and `revive` must leave
 * the AI flags so that it can start again. The pet belongs to the role and goes with it on death
 * and on `clear`.
 */
import { Data, gameConf, soundCommonKey } from '#data';
import type { pb } from '#pb';
import { DisplayLevel, resourceGc } from '../../../base/animation/ResourceGc';
import type { RoleData } from '../../../core/player/RoleData';
import { JobAttackMotions, MotionIds, motionIdOf } from '../../../scene/actor/motions';
import { RoleView } from '../../../scene/actor/RoleView';
import { BattleClock } from '../../../scene/BattleClock';
import { ModelSizeTable } from '../../../scene/modelTables';
import { guildPositionNames } from '../../../shell/constants/names';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import { getRoleResourceId } from '../../../shell/roleResources';
import { stripServerPrefix } from '../../../shell/text/names';
import { ActorState, ActorType, Blade, SceneType } from '../../codes';
import type { DamageRecord } from '../../DamageRecord';
import type { BattleScene } from '../../scene/BattleScene';
import type { BattleSkill } from '../../skill/BattleSkill';
import { ActorShow } from '../ActorShow';
import { BattleActor } from '../BattleActor';
import { CollectPetActor } from '../follower/CollectPetActor';
import { wingsInFight } from './wingsInFight';

/**
 * Compared with `sex`; any other value takes the female branch.
 */
const male = 0;
/**
 * Ids that the setter of `bladeId` lets through.
 */
const shownBlades: readonly number[] = Object.values(Blade);
/** Between two walks to taps on the map. */
const clickWait = 30;
/** Of names, by how many others the role has killed. */
const pkColors: readonly string[] = ['#ffffff', '#ffd200', '#ff0000'];

/** A player's role in a battle. */
export class RoleActor extends BattleActor {
  userId = 0;
  userName = '';
  sex = male;
  icon = '';
  /** Its decisions and the camera follow the player's control. */
  isStartUse = false;
  drinkCount = 0;
  toastUserIds: readonly number[] = [];
  partnerActor: BattleActor | null = null;
  /**
   * At most one at a time: `createCollectPet` refuses while this is filled, and `removeCollectPet`
   * empties it.
   */
  collectPet: CollectPetActor | null = null;
  /** Server times from which the skills can be used, by skill. */
  dicSkillNextUseTimes: ReadonlyMap<number, number> = new Map();
  /**
   * Taps on the map are ignored while this is above 0.
   */
  protected clickWaitFrames = 0;
  /**
   * Keeps the death cry to one until the AI starts anew, which resets it.
   */
  private hasCriedOut = false;
  /**
   * The colour applied last, so that `setPkValue` can skip a value that changes nothing.
   */
  private nameColor = pkColors[0]!;

  /**
   * `sex` has to be set before `initFigure`, because the body a role was born with is chosen by
   * sex.
   */
  constructor(id: number, role: RoleData, battle: BattleScene, actorType: number) {
    super(battle);
    this.id = id;
    this.actorType = actorType;
    this.userId = role.owner.userId;
    this.userName = role.owner.nickName;
    this.sex = role.owner.sex;
    this.initFigure(role);
  }

  /** The record from which the role was made. */
  get role(): RoleData | null {
    return this.actorProp as RoleData | null;
  }

  private initFigure(role: RoleData): void {
    // A record without a body is measured by the born one. A resource that has no row in the table
    // gets width 0.
    const [width = 0] = ModelSizeTable.roleSp[getRoleResourceId(role.bodyId || this.bornBodyId)] ?? [];
    this.modelSize = { width, height: gameConf.inithpheight };
    const view = RoleView.create();
    view.setModelSize(this.modelWidth, this.modelHeight);
    view.job = role.job;
    this.actorView = view;
    view.addHeadBar();
  }

  /** Takes over values, skills and names of the record. */
  setRoleActorProp(role: RoleData): void {
    // Comes first, since `setHeadBarInfo` reads the owner through `role`, which is this very
    // field.
    this.actorProp = role;
    this.setSkills(role.skills);
    this.setHeadBarInfo();
    this.resetHp(role.hp);
    this.resetShield(role.shield);
    this.mp = role.mp;
    // Any stage above 0 wins over the blade of the record: stage 2 shows `Blade.AIR` whatever
    // `bladeId` says. With stage 0 or none the blade of the record goes through the setter, which
    // may still turn it into 0.
    this.bladeId = (role.swordAirStage ?? 0) > 0 ? Blade.AIR : role.bladeId;
    this.bladeIsSkeleton = role.bladeIsSkeleton;
  }

  // ---------------------------------------------------------------- look

  /** 0 is the look with which the role was born. */
  override get bodyId(): number {
    // The getter has to be repeated beside the setter: a class that overrides a setter alone hides
    // the inherited getter, and reading would give undefined.
    return super.bodyId;
  }
  override set bodyId(id: number) {
    super.bodyId = id || this.bornBodyId;
  }
  private get bornBodyId(): number {
    return this.sex === male ? gameConf.DefaultClothDisplayIdMale : gameConf.DefaultClothDisplayIdFemale;
  }

  override get bladeId(): number {
    return super.bladeId;
  }
  /**
   * Unknown ids turn into 0 instead of failing, so `playAttack` can hand over the id of whatever
   * skill is used: a skill outside `Blade` simply takes the blade away.
   */
  override set bladeId(id: number) {
    super.bladeId = shownBlades.includes(id) ? id : 0;
  }

  protected initWings(wingId = 0): void {
    const wings = wingsInFight(wingId, this.isMain, this.battle?.fightType);
    this.autoWearWing = wings.isShown;
    this.wingId = wings.wingId;
  }

  override updateDisplay(display: pb.DisplayNtf): void {
    const { medal, fashion } = gameGlobal.manager;
    // The main role keeps its own look even in a crowd. Title, gift icon, pet, name and halo below
    // are updated in both cases.
    if (this.battle?.sameModelEnabled && !this.isMain) {
      this.doSameModelDisplay();
    } else {
      // A fashion replaces clothes, weapon and wings together: with display id 305 the body is 305
      // and weapon and wings are 0, while the horse stays. Without one, the three come from the
      // message, and a cloth id of 0 ends as the born body.
      const fashionBody: number = fashion.getDisplayIdByFashionId(display.fashionId, this.sex) ?? 0;
      this.bodyId = fashionBody > 0 ? fashionBody : display.clothDisplayId;
      this.weaponId = fashionBody > 0 ? 0 : display.weaponDisplayId;
      this.wingId = fashionBody > 0 ? 0 : display.wingDisplayId;
      this.horseId = display.horseDisplayId;
    }
    const headBar = this.actorView?.getHeadBar();
    headBar?.setTitle(medal.getMedalSkin(display.medalId, display.medalLvl));
    headBar?.setPowrIcon(display.crazyGift);
    // A message without pet or name leaves the present ones as they are.
    if (display.petInfo) this.updatePetInfo(display.petInfo);
    if (display.nickName) this.setHeadBarName(display.nickName);
    this.showHalo(display);
  }

  /** In a crowd others look alike. */
  doSameModelDisplay(): void {
    if (this.isMain) return;
    const isMale = this.sex === male;
    this.bodyId = this.bornBodyId;
    this.weaponId = isMale ? gameConf.optimizeWeaponDisplayIdMale : gameConf.optimizeWeaponDisplayIdFemale;
    // Cleared here because the previous look may have set them; body and weapon are replaced
    // above.
    this.wingId = this.flyWheelId = this.horseId = 0;
  }

  // ---------------------------------------------------------------- names

  setHeadBarInfo(): void {
    const owner = this.role?.owner;
    if (!owner) return;
    // The nickname of the record goes before the owner's; an empty one counts as none.
    this.setHeadBarName(this.role!.nickName || owner.nickName);
    this.updateGuildName();
    const view = this.actorView;
    view?.setHierarchy(owner.hierarchyLayer, owner.hierarchyLevel);
    view?.setReincarnation(owner.rcnLevel);
    view?.setVipHeadIcon(owner.vipLevel);
  }

  /** Names come with the mark of their server. */
  setHeadBarName(name: string): void {
    this.name = stripServerPrefix(name);
  }

  changeGuild(guild: pb.GuildNtfInfo | undefined, guildPosition: number): void {
    const owner = this.role?.owner;
    if (!owner) return;
    // No guild is the same as id 0 with an empty name, which also empties the label.
    const { id: guildId = 0, name: guildName = '' } = guild ?? {};
    // The castle belongs to a guild, and not to who has left it.
    if (owner.guildId !== guildId) owner.corvask = 0;
    // Must follow the comparison above, which needs the former id. Going from guild 3 to none
    // compares 3 with 0 and so drops the castle. The owner's record itself is changed, not a copy.
    Object.assign(owner, { guildId, guildName, guildPosition });
    this.updateGuildName();
  }

  updateGuildName(): void {
    const owner = this.role?.owner;
    if (!owner) return;
    const { guildName, guildPosition, guildId, corvask } = owner;
    const guild = guildName ? `${guildName} ${guildPositionNames[guildPosition] ?? ''}` : '';
    // Either the owner's own mark or the guild that holds the castle is enough. Without `guildId >
    // 0`, a role with no guild would count as holder whenever `corvaskGuildId` is 0.
    const holdsCastle = corvask >= 1 || (guildId > 0 && guildId === gameGlobal.manager.fight.corvaskGuildId);
    this.actorView?.setGuidName(holdsCastle ? `${guild} [Corvask]` : guild);
  }

  setPkValue(value: number): void {
    // The PK state is the index into the colours: 1 gives the second. A state outside the list
    // falls back to the first.
    const color = pkColors[gameGlobal.manager.wildArena.calPKState(value)] ?? pkColors[0]!;
    if (color === this.nameColor) return;
    this.nameColor = color;
    this.setNameColor(color);
  }

  // ---------------------------------------------------------------- values

  override updateProps(props: ReadonlyMap<number, number>): void {
    this.takeOverProps(props);
  }

  updateSkillTimeData(nextUseAt: ReadonlyMap<number, number>): void {
    // The map is replaced as a whole, not merged: skills missing from the new one have no time any
    // more.
    this.dicSkillNextUseTimes = nextUseAt;
  }

  // ---------------------------------------------------------------- control

  changeFight(isControlled: boolean): void {
    const view = this.actorView;
    if (view) view.centered = isControlled;
    this.isStartUse = isControlled;
    if (!isControlled) {
      // Released roles stop here, so the map is not centred on them.
      this.stopAi();
      return;
    }
    // Does nothing for a role that is dead or whose AI already runs; the map is centred all the
    // same.
    this.startAi();
    if (view) this.battle?.map?.centerTo(view.x, view.y);
  }

  /** The player has tapped a cell. */
  moveToMapFlag(x: number, y: number): void {
    if (this.died || !this.actorView || this.clickWaitFrames > 0 || !this.buffs.isMoveable) return;
    // Set before the cell is examined, so a tap on a blocked cell starts the wait too.
    this.clickWaitFrames = clickWait;
    const map = this.battle?.map;
    // Without a map the answer is undefined, which counts as blocked. The flag and the event below
    // follow only when a walk has really begun.
    if (map?.isBlocked(x, y) !== false || !this.tweenMoveTo(x, y)) return;
    map.showMoveFlag(x, y);
    this.isMapFlagShown = true;
    eventBus.event(GameEvent.CLICK_MAP_MOVE);
  }

  override stopMove(toIdle = true): void {
    // A forced walk ends with the stop; left on, the flag would keep `startAi` from going to
    // `IDLE`.
    this.isForcedMovement = false;
    super.stopMove(toIdle);
  }

  override startAi(): void {
    if (this.isAiStarted || this.died) return;
    this.hasCriedOut = false;
    this.isAiStarted = true;
    // A walk already under way, forced or not, is left to finish.
    if (!this.isMoving && !this.isForcedMovement) this.changeState(ActorState.IDLE);
  }

  // ---------------------------------------------------------------- enemies and attacks

  override findEnemy(killMonsterId?: number): ReturnType<BattleActor['findEnemy']> {
    // The order is the priority: a taunter, then the target locked by force, then the present
    // target while it is valid, and last a search. In a peaceful field not even a taunt gives an
    // enemy.
    const { battle } = this;
    if (!battle || battle.sceneCfg?.type === SceneType.PEACEFUL_FIELD) return null;
    const taunting = this.getCurTauntAttacker();
    if (taunting) return taunting;
    const forced = this.forceLockedObjId ? battle.getBattleActorById(this.forceLockedObjId) : null;
    if (forced && forced.hp > 0) return forced;
    // Reached when the forced target is gone or has no hp left. Without this a later actor with
    // the same id would be attacked.
    this.forceLockedObjId = 0;
    // `killMonsterId` matters only past this point: a target that is still valid is kept even if
    // it is not the monster asked for.
    if (this.lockedTarget?.isValid()) return this.lockedTarget;
    return battle.findEnemy(this, killMonsterId);
  }

  /**
   * True holds the role back: `chooseSkill` then lets it use nothing but the common skill by
   * itself.
   */
  override checkAutoSkill(): boolean {
    return this.isMain && !gameGlobal.manager.pref.autoSkill;
  }

  protected override playAttack(
    skill: BattleSkill,
    target: BattleActor | null,
    linkNum: number,
    onEnd: (() => void) | null,
  ): void {
    super.playAttack(skill, target, linkNum, onEnd);
    this.bladeId = skill.skillId;
  }

  /** Where others' effects are hidden, any skill of the role will do. */
  protected override showUnlearntSkill(skillId: number): BattleSkill {
    const isShown = this.isMain || this.battle?.isShowOtherPlayerSkillEffect;
    // A role without skills falls through to the base class, even where effects are hidden.
    return (isShown ? null : this.skills[0]) ?? super.showUnlearntSkill(skillId);
  }

  /**
   * The motion of the skill itself goes first. Otherwise a common skill takes the blow of the job
   * at `linkNum`, so 1 gives the second blow of a chain. A number past the list, or another skill,
   * ends in the plain attack.
   */
  protected override getAttackMotion({ model }: BattleSkill, linkNum = 0): number {
    if (model?.motion) return motionIdOf(model.motion);
    const blows = model?.isCommonSkill ? JobAttackMotions[this.actorProp?.job ?? 0] : undefined;
    return blows?.[linkNum] ?? MotionIds.attack!;
  }

  protected override showSkillEffect({ attacker }: DamageRecord): boolean {
    if (attacker?.actorType === ActorType.MAIN_ROLE) return true;
    const { systemIgnoreOthersEffect } = gameGlobal.manager.system;
    // Without a battle the option is undefined, and the comparison makes that false.
    return !systemIgnoreOthersEffect && this.battle?.isShowOtherPlayerSkillEffect === true;
  }

  // ---------------------------------------------------------------- death

  protected override onDeath(): void {
    // `isAiStarted` has to be off, or `startAi` would return at once after a revival.
    this.isStartUse = this.isAiStarted = false;
    super.onDeath();
  }

  /** Lies there until the server takes it away or lets it rise. */
  protected override onDying(): void {
    // The dead motion marks that the work below is done, so repeated calls neither cry again nor
    // restart the motion.
    if (this.motion === MotionIds.dead) return;
    if (this.isMain && !this.hasCriedOut) {
      this.hasCriedOut = true;
      gameGlobal.sound?.playCommonSound(
        this.sex === male ? soundCommonKey.die_man : soundCommonKey.die_woman,
      );
    }
    this.actorView?.enableHeadBar(false);
    this.motion = MotionIds.dead!;
    this.setMotionEndHandler(() => this.actorView?.pause(-1));
    // While the role is dead, `updatePetInfo` does not create another.
    this.removeCollectPet();
  }

  override revive(): void {
    // Goes before `changeFight`, since `startAi` refuses a role that still counts as dead.
    super.revive();
    if (this.isMain) this.changeFight(true);
    else this.actorView?.enableHeadBar(true);
  }

  // ---------------------------------------------------------------- frames

  override executeAI(): void {
    super.executeAI();
    // The main role's pet goes first.
    if (!this.isMain) this.collectPet?.executeAI();
  }

  /** The player chooses whom he sees, and how many. */
  protected override updateSystemSet(): void {
    this.actorShow = this.isWanted() && this.isInView ? ActorShow.WHOLE : ActorShow.NOTHING;
    if (this.isMain || this.actorShow !== ActorShow.WHOLE) return;
    // With a maximum of 20, a role that finds 19 counted is shown and makes it 20; the next one is
    // hidden. The main role has returned above and takes no place.
    if (BattleClock.actorNum < gameGlobal.manager.system.systemShowMax) BattleClock.actorNum++;
    else this.actorShow = ActorShow.NOTHING;
  }

  private isWanted(): boolean {
    if (this.isMain) return true;
    const { system } = gameGlobal.manager;
    // At this level allies are hidden too, whatever the two settings below say.
    if (resourceGc.showLevel <= DisplayLevel.OTHER_INVALID) return false;
    return this.isSelfSide ? !system.systemIgnoreAlly : !system.systemIgnoreOthers;
  }

  // ---------------------------------------------------------------- pet

  createCollectPet(info: pb.PetInfo | undefined): void {
    const { battle } = this;
    // Only an explicit 0 in `petEnter` keeps pets out; a scene without configuration lets them in.
    if (!info?.petId || this.collectPet || !battle || battle.sceneCfg?.petEnter === 0) return;
    const pet = CollectPetActor.create(info.petId, battle);
    if (!pet) return;
    this.collectPet = pet;
    pet.dir = this.dir;
    pet.setMainActor(this);
    pet.isMyPartner = this.isMain;
    pet.star = info.totalStar;
    if (this.isMain) pet.resetWalkTime();
    const { x, y } = pet.getFollowPos();
    // Placed before its view enters the map, so that it does not appear elsewhere first.
    pet.setPos(x, y);
    if (pet.actorView) battle.map?.addSceneObj(pet.actorView);
  }

  updatePetInfo(info: pb.PetInfo): void {
    if (!info.petId) return;
    const row = Data.getPet(info.petId);
    if (!this.collectPet) {
      // A missing pet is created for a living role only; an existing one is changed in place and
      // keeps its position.
      if (!this.died) this.createCollectPet(info);
    } else if (row) {
      this.collectPet.bodyId = row.displayId;
      this.collectPet.star = info.totalStar;
    }
  }

  removeCollectPet(): void {
    const pet = this.collectPet;
    if (!pet) return;
    // Emptied first, so that a second call finds nothing to do. The view leaves the map before the
    // pet is cleared.
    this.collectPet = null;
    if (pet.actorView) this.battle?.map?.removeSceneObj(pet.actorView);
    pet.clear();
  }

  protected override doJump(x: number, y: number): void {
    super.doJump(x, y);
    // Asked after the jump, so that the place belongs to the new position; the pet is set there
    // and does not walk.
    const place = this.collectPet?.getFollowPos();
    if (place) this.collectPet!.setPos(place.x, place.y);
  }

  override clear(): void {
    // Before `super.clear`, because taking the pet's view away still needs the battle and its map.
    this.removeCollectPet();
    this.partnerActor = null;
    super.clear();
  }
}
