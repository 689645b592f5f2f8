/**
 * What the parts of a battle know of each other: scene, team, actors, commands and manager meet here, so that none of
 * them imports another one's class. Positions are cells unless said otherwise; times are ms of `BattleClock.tickTime`.
 */
import type { Data } from '#data';
import type { EventDispatcher, Point } from '#engine';
import type { pb } from '#pb';
import type { FighterData } from '../core/player/FighterData';
import type { SkillData } from '../core/player/SkillData';
import type { ActorView } from '../scene/actor/ActorView';
import type { SceneMap } from '../scene/map/SceneMap';

// ---------------------------------------------------------------- drawn side

/** The figure of an actor, as far as battles use it; tests put a counter of frames in its place. */
export type BattleFigure = Pick<
  ActorView,
  | 'x'
  | 'y'
  | 'alpha'
  | 'visible'
  | 'parent'
  | 'displayed'
  | 'scaleX'
  | 'scaleY'
  | 'layerType'
  | 'onAddToScene'
  | 'onRemoveFromScene'
  | 'centered'
  | 'isClick'
  | 'setClickHandler'
  | 'isClickHit'
  | 'translateTo'
  | 'getBodyCenter'
  | 'setModelSize'
  | 'modelWidth'
  | 'modelHeight'
  | 'job'
  | 'dir'
  | 'motion'
  | 'update'
  | 'play'
  | 'pause'
  | 'motionEndHandler'
  | 'getModelFrameData'
  | 'moveFrameRatio'
  | 'attackFrameRation'
  | 'frameRateMuty'
  | 'bodyId'
  | 'bodyResId'
  | 'weaponId'
  | 'wingId'
  | 'bladeId'
  | 'bladeIsSkeleton'
  | 'shadowId'
  | 'flyWheelId'
  | 'artifactId'
  | 'buffId'
  | 'haloId'
  | 'setPartDeadType'
  | 'isShowActorParts'
  | 'addHeadBar'
  | 'getHeadBar'
  | 'enableHeadBar'
  | 'setName'
  | 'getName'
  | 'setNameColor'
  | 'setNameVisible'
  | 'setGuidName'
  | 'setHierarchy'
  | 'setReincarnation'
  | 'setVipHeadIcon'
  | 'setEnergy'
  | 'setEnergyVisible'
  | 'setHp'
  | 'setHpColor'
  | 'setHpVisible'
  | 'setShield'
  | 'setShowTitle'
  | 'setGray'
  | 'setRed'
  | 'setGreen'
  | 'playHitEffect'
  | 'addAfterImage'
  | 'removeAfterImage'
  | 'addLockMovieClip'
  | 'removeLockMovieClip'
  | 'addBuffEffect'
  | 'delBuffEffect'
  | 'addChangeEquipEffect'
  | 'addChatPop'
  | 'getChatView'
  | 'removeActorChatView'
>;

/** The map, as far as battles use it. */
export type BattleMap = Pick<
  SceneMap,
  | 'loadP'
  | 'clear'
  | 'centerTo'
  | 'addSceneObj'
  | 'removeSceneObj'
  | 'getLayer'
  | 'sortSceneObj'
  | 'isBlocked'
  | 'isMasked'
  | 'isInActiveArea'
  | 'maxRow'
  | 'maxCol'
  | 'findPath'
  | 'calculatePath'
  | 'clearCalculatePathFlag'
  | 'getGridNotOccupy'
  | 'getGridRoundNotOccupy'
  | 'getMovablePosAround'
  | 'getMovablePosAround4'
  | 'dirEarthQuake'
  | 'setGray'
  | 'showMoveFlag'
  | 'unshowMoveFlag'
  | 'touchRoadPoint'
  | 'resetActorGhostIndex'
  | 'isClick'
  | 'on'
  | 'off'
>;

// ---------------------------------------------------------------- records

/** Where a figure stood: map pixels and direction. */
export interface StartInfo {
  x: number;
  y: number;
  dir: number;
}

/** Cells where a monster appears, by monster id. */
export type MonsterRefreshPoints = ReadonlyMap<number, readonly Point[]>;

/** One skill in the hands of one actor. */
export interface ActorSkill {
  readonly model: SkillData | null;
  readonly skillId: number;
  readonly skillType: number;
  /** Start of the last use. */
  lastAttackTime: number;
}

// ---------------------------------------------------------------- actors

export interface Actor extends EventDispatcher {
  /** The server may give the main role a new one: the actor then keeps its cell under the new id. */
  id: number;
  /** One of `ActorType`; undefined once it is cleared. */
  actorType: number | undefined;
  /** Row of the monster, NPC or partner; 0 for roles. */
  configId: number;
  teamId: number;
  isSelfSide: boolean;
  isStatue: boolean;
  isMyPartner: boolean;
  isMyDivided: boolean;
  isRobot: boolean;
  battle: Battle | null;
  actorView: BattleFigure | null;
  actorProp: FighterData | null;
  /** Owner of a partner, clone or pet. */
  readonly mainActor: Actor | null;
  setMainActor(owner: Actor | null): void;

  // place and movement
  readonly x: number;
  readonly y: number;
  /** Cells that others add to their reach toward this actor. */
  radiusDistance: number;
  dir: number;
  motion: number;
  irremovable: boolean;
  readonly isMoving: boolean;
  readonly isAttacking: boolean;
  /** Where a pulling buff takes the actor: map pixels. */
  compelPos: Point | null;
  setPos(x: number, y: number, isPixel?: boolean): void;
  getDistance(other: Actor): number;
  getDistance(x: number, y: number): number;
  /** One step to a point in map pixels; `dir` -1 faces the way. */
  startMove(x: number, y: number, dir?: number, fromServer?: boolean): void;
  stopMove(toIdle?: boolean): void;
  /** A walk to a cell that the actor's own decisions don't disturb; false when refused. */
  tweenMoveTo(x: number, y: number, onEnd?: (() => void) | null, mode?: number): boolean;
  /** Map pixels. */
  JumpTo(x: number, y: number, isReported?: boolean): void;
  startJump(x: number, y: number): void;
  /** Direction toward a point in map pixels. */
  getFaceDir(point: Point | null | undefined): number;

  // values
  hp: number;
  maxHp: number;
  mp: number;
  maxMp: number;
  readonly shield: number;
  /** Read with what buffs add, written without: the actor's own value, also where actors share their data. */
  speed: number;
  attackSpeed: number;
  seeDistance: number;
  died: boolean;
  getTotalMaxHP(): number;
  changeHp(delta: number): void;
  resetHp(hp: number): void;
  resetShield(shield?: number): void;
  updateProps(props: ReadonlyMap<number, number>): void;

  // look
  bodyId: number;
  weaponId: number;
  wingId: number;
  bladeId: number;
  shadowId: number;
  horseId: number;
  flyWheelId: number;
  haloId: number;
  name: string;
  title: string;
  isGrayColor: boolean;
  /** Faded in. */
  readonly isShow: boolean;
  setNameColor(color: string): void;
  getActorName(): string;
  updateDisplay(display: pb.DisplayNtf): void;
  addLockMovieClip(): void;

  // state and decisions
  readonly state: number;
  /** Only the view's being on the map and being alive count. */
  isValid(): boolean;
  lockedTarget: Actor | null;
  /** Id of the one that the actor must attack; 0 for none. */
  forceLockedObjId: number;
  killMonsterId: number | undefined;
  resetAttackTarget(killMonsterId?: number): void;
  changeState(state: number, force?: boolean): void;
  resetState(): void;
  startAi(): void;
  stopAi(): void;
  pause(freezeView: boolean): void;
  resume(): void;
  revive(): void;
  /** Fades out and then leaves the battle. */
  setIsDisable(isDisabled: boolean): void;
  /** The sides on which the actor finds its enemies, as `TeamMask`. */
  getEnemySideValue(): number;
  /** 0 or less rules the enemy out. */
  calEnemyWeight(enemy: Actor, sceneType: number, monsterId: number): number;

  // fight
  /** Battle commands that wait until the actor is free. */
  readonly cmdList: BattleCommand[];
  checkCMD(command: BattleCommand): boolean;
  readonly skillDamages: DamageInfo[];
  setSkillHitStartTime(skillId: number): void;
  /** Takes the oldest start time of that skill's attacks on this actor. */
  takeSkillHitStartTime(skillId: number): number | undefined;
  getSkillForId(skillId: number): ActorSkill | null | undefined;
  addSkills(skills: readonly SkillData[]): void;
  removeSkill(skillId: number): void;
  attack(
    dir: number,
    skillId: number,
    target: Actor | null,
    linkNum: number,
    onEnd?: (() => void) | null,
    passiveSkillIds?: readonly number[],
  ): void;
  stopAttack(): void;
  addEffectTimes(skillId: number, target: Actor | null, time: number): void;
  addContinueEffect(skillId: number): void;
  delContinueEffect(skillId: number): void;
  addBuff(buff: pb.BuffInfo): void;
  delBuff(index: number): void;
  buffHurt(
    buffIndex: number,
    isDead: boolean,
    changeHp: number,
    showHp: number,
    changeMp: number,
    changeShield: number,
    tips?: boolean,
  ): void;

  // frames
  show(): void;
  update(): void;
  executeAI(): void;
  /** Leaves map, ticker and timers; kinds then go back to their pools. */
  clear(): void;
}

/** A player's role: one's own, another player's, a robot or a clone. */
export interface RoleActor extends Actor {
  userId: number;
  userName: string;
  sex: number;
  icon: string;
  /** Its AI and the camera follow the player's control. */
  isStartUse: boolean;
  drinkCount: number;
  toastUserIds: readonly number[];
  partnerActor: Actor | null;
  collectPet: CollectPet | null;
  changeFight(isControlled: boolean): void;
  setPkValue(value: number): void;
  updateGuildName(): void;
  setHeadBarInfo(): void;
  setHeadBarName(name: string): void;
  createCollectPet(info: pb.PetInfo | undefined): void;
  doSameModelDisplay(): void;
  /** Server time in seconds from which a skill may be used again. */
  readonly dicSkillNextUseTimes: ReadonlyMap<number, number>;
  updateSkillTimeData(nextUseAt: ReadonlyMap<number, number>): void;
  /** Only the main role and robots remember who attacks them. */
  otherHurtMe?(attacker: Actor): void;
}

export interface MainRole extends RoleActor {
  startUseControl(dir: number): void;
  changeDirByControl(dir: number): void;
  stopUseControl(): void;
  tryToAttack(target: Actor): void;
  clearOtherHurtMe(): void;
  setSkills(models: readonly SkillData[]): void;
  useSkillByHandler(skillId: number): void;
  /** False while another jump is asked for. */
  tryRandomJump(): boolean;
  /** A tap on the map. */
  moveToMapFlag(x: number, y: number): void;
}

export interface MonsterActor extends Actor {
  /** Shows that a task hunts this kind of monster. */
  initTaskHuntMark(): void;
  clearMark(): void;
}

export interface NpcActor extends Actor {
  initMark(): void;
  updateMark(): void;
}

/** It follows its owner and gathers what lies around. */
export interface CollectPet extends Actor {
  /** Cell near its owner. */
  getFollowPos(): Point;
}

/** Robots that the server has handed to this client decide here. */
export interface RobotActor extends RoleActor {
  readonly isControl: boolean;
  setControl(isControlled: boolean): void;
  /** A drop that this client fetches for the robot. */
  addNeedPickItem(dropId: number): void;
}

/** A clone of a role. */
export interface DividedActor extends RoleActor {
  getEmptyPosIdx(): number;
  addPosIdx(index: number): void;
  showAppear(): void;
}

/** What actors ask of the drop manager (`gameGlobal.manager.drop`): drops that lie on one cell. */
export interface DropGroup {
  /** The cell: x shifted left by 16 bits, plus y. */
  readonly pos: number;
  readonly objs: readonly { readonly id: number }[];
}

// ---------------------------------------------------------------- hits

/** A hit that waits until it lands; `DamageRecord` is its pooled class. */
export interface DamageInfo {
  /** Change of health: below 0 for damage. */
  damage: number;
  damageShield: number;
  /** One of `DamageType`, but no miss. */
  damageType: number;
  /** Part of the damage that is shown on its own. */
  cutDamage: number;
  type: number;
  time: number;
  effectId: number;
  critEffectId: number;
  skillId: number;
  attacker: Actor | null;
  /** -1 without a skill. */
  skillType: number;
  skillCrashType: number;
  isStrongHit: boolean;
  isVibrate: boolean;
  /** Earlier hits of the attack with the same effect. */
  effectCount: number;
  readonly attackerStartInfo: StartInfo;
  readonly targetStartInfo: StartInfo;
  isDead: boolean;
  /** This client made the hit, not the server. */
  isClient: boolean;
  /** The first hit of an attack: the target may react. */
  buff: boolean;
  skillConfig: Data.Skill | null;
  /** Skills with which the target answers its death. */
  triggerSkills: readonly number[] | null;
  linkNum: number;
  showHurt: number;
  showHurtShield: number;
  recover(): void;
}

// ---------------------------------------------------------------- commands

/** A change of the battle that waits for the command phase; its class is in `commands/`. */
export interface BattleCommand {
  /** One of `BattleCmdType`. */
  readonly type: number;
  /** Made by this client, not replayed from the server. */
  isSend: boolean;
  /** To be reported to the server. */
  isSendNtf: boolean;
  /** Lets the battle act, then goes back to its pool. */
  execute(battle: Battle): void;
  recover(): void;
}

// ---------------------------------------------------------------- scene

export interface Battle extends EventDispatcher {
  /** One of `FightType`. */
  readonly fightType: number;
  readonly sceneId: number;
  readonly sceneCfg: Data.Scene | null;
  readonly map: BattleMap | null;
  readonly actorTeam: Team;
  /** The server runs the battle, and this client reports its own actors to it. */
  readonly isSend: boolean;
  readonly stopped: boolean;
  readonly isStartAi: boolean;
  /** Nothing from elsewhere is announced here. */
  readonly hidesNotices: boolean;
  readonly isShowFlyWheel: boolean;
  readonly isShowOtherPlayerSkillEffect: boolean;
  /** So many roles are here that others wear a common look. */
  readonly sameModelEnabled: boolean;
  /** The module of automatic potions is open. */
  readonly zidongheyao: boolean;
  /** The actor that the player controls. */
  readonly fightActor: Actor | null;

  /** Shown actors are updated in every frame. */
  addItem(item: { update(): void }): void;
  removeItem(item: { update(): void }): void;
  addCmd(command: BattleCommand): void;
  executeCmd(command: BattleCommand): void;
  getBattleActorById(id: number): Actor | null;
  findRoleByUserId(userId: number): RoleActor | null;
  /** The player controls this one now. */
  addMainActor(actor: Actor): void;
  /** Every actor but the main role, once it is filed. */
  onAddActor(actor: Actor): void;
  onActorRemove(actor: Actor | null, byServer?: boolean): void;
  updateActorHp(actor: Actor): void;
  kill(attacker: Actor | null, target: Actor): void;

  /** An actor to attack, a cell to walk to, or nothing. */
  findEnemy(actor: Actor, monsterId?: number): Actor | Point | null;
  checkCanAttack(attacker: Actor | null, target: Actor | null): boolean;
  isCanAttackInSafeArea(target: Actor): boolean;
  isSafeArea(x: number, y: number): boolean;
  checkDmzBuildShow(x: number, y: number): void;
  mapActorClick(actor: Actor): void;
  moveToNpc(npcId: number, link?: readonly unknown[], showsPathFinding?: boolean): void;

  canRandomWalk(): boolean;
  /** The main role goes on gathering, if it stands where there is something. */
  isCollect(): boolean;
  /** Takes the marks off all hunted monsters. */
  clearAllMonsterMask(): void;
  /** Scenes can switch single functions off: numbers from 1. */
  isFuncOpen(func: number): boolean;
  /** Asks the player where leaving costs him something. */
  checkComfirm(): Promise<boolean>;
  /** The name by which the scene shows an actor. */
  processingName(name: string, actorOrLevel?: Actor | number): string;
  getMonsterOwner(monsterId: number): string;
  /** The target bar tells the health of this one, too. */
  canShowTargetHp(actor: Actor): boolean;
  /** Players around the main role whom it could fight. */
  getNearCanAttackTargetList(): RoleActor[];
  reqUseDividedSkill(): void;
}

/** The actors of a battle by side. Visits pass over the dead unless said otherwise. */
export interface Team {
  readonly mainActor: MainRole | null;
  /** Where the bosses of a field stand, and when those come back that have fallen. */
  readonly bossInfoList: pb.FSBossInfo[] | null;
  selfTeamId: number;
  findActorById(id: number): Actor | null;
  findRoleByUserId(userId: number): RoleActor | null;
  findRobotByUserId(userId: number): RobotActor | null;
  getNpcActor(npcId: number): NpcActor | null;
  getBoss(): Actor | null;
  isNoEnemy(): boolean;
  /** Teams by `TeamMask`; the main role is visited even when dead. */
  enumActors(mask: number, visit: (actor: Actor) => void): void;
  /** All but NPCs, the dead too; the main role first. */
  enumAllActors(visit: (actor: Actor) => void): void;
  enumMonsters(visit: (actor: MonsterActor) => void): void;
  enumRolePlayer(visit: (role: RoleActor) => void): void;
  /** Looks at both sides and the NPCs, the dead too. */
  findActor(mask: number, isWanted: (actor: Actor) => boolean): Actor | null;
}
