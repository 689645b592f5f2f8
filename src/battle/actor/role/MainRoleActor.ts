/*
 * Puts the player's orders before the role's own will. executeAI is the gate for that: a server
 * wait, the stick and a short rest can each end the call before super.executeAI gets its turn. The
 * stick has one flag for being held and another for being obeyed, so that steering can break off
 * and resume. A tapped enemy, a player who struck first and the role's own choice meet in
 * findEnemy, which the idle state asks. Steps, stops and pick-ups share the path and the pick
 * target, so stopMove and onMoveOneStepFinish must agree on who owns the current walk.
 */
import { gameConf, soundCommonKey } from '#data';
import { type Point, timers } from '#engine';
import { pb } from '#pb';
import { AtlasGraphicsPool } from '../../../base/animation/AtlasGraphicsPool';
import type { RoleData } from '../../../core/player/RoleData';
import { netService } from '../../../net/netService';
import { ActorPartType, partFolders } from '../../../scene/actor/ActorPartType';
import { MotionIds } from '../../../scene/actor/motions';
import { BattleClock } from '../../../scene/BattleClock';
import { CELL_HEIGHT, CELL_WIDTH } from '../../../scene/map/cells';
import { BattleEvent, battleEvents } from '../../../shell/battleEvents';
import { towardsViewer } from '../../../shell/directionIndex8';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import { getRoleResourceId } from '../../../shell/roleResources';
import { ui } from '../../../shell/ui';
import { ActorState, ActorType, SceneFunction, SceneType, SkillType } from '../../codes';
import type { BattleScene } from '../../scene/BattleScene';
import { playSkillSound } from '../../skill/BattleSkill';
import { GodBeastSkillEmitter } from '../../skill/GodBeastSkillEmitter';
import type { BattleActor } from '../BattleActor';
import { PickTarget } from '../PickTarget';
import { StateMachine } from '../state/StateMachine';
import { PathMode } from '../WalkingActor';
import { HurtMemory } from './HurtMemory';
import { MainRoleFightState } from './MainRoleFightState';
import { MainRoleIdleState } from './MainRoleIdleState';
import { RoleActor } from './RoleActor';

/**
 * Counted in calls of executeAI, not in milliseconds.
 */
const pickWait = 5;
/** A role that pushes against a wall looks for a way this often. */
const pushMs = 100;
const randomJump = 1;
const randomJumpSlot = 3;
/**
 * How long a failed request keeps _jumpPending set and so holds back the next one.
 */
const jumpRetryMs = 1000;
/**
 * Length of the steps that follow one another under the stick; the first step from a standstill
 * covers one cell.
 */
const rockerCells = 2;

/** Of the weights by which the role chooses its target; the distance counts least. */
const weight = { nearest: 255, hunted: 1 << 16, boss: 1 << 17 };
/**
 * A boss gets its extra weight only in these scenes.
 */
const fields: readonly (number | undefined)[] = [SceneType.FIELD, SceneType.BOSS_FIELD];
/** Here the role attacks no players by itself. */
const peacefulFields: readonly (number | undefined)[] = [...fields, SceneType.GUARDED_FIELD];

/** Resources of the player's look that are never released, by part type. */
const keptPaths = new Map<number, string>();

/** The player's own role. Who steers it: a taunt, the stick, a tap on the map, a tap on an enemy, itself. */
export class MainRoleActor extends RoleActor {
  /**
   * Shared with the idle state, which looks at its next group before it changes to PICK_UP.
   */
  readonly picks = new PickTarget();
  override godBeastSkillEmitter = new GodBeastSkillEmitter();
  /**
   * Players who struck the role, noted only while it may fight back.
   */
  private readonly attackers = new HurtMemory(this);
  /**
   * Kept because the answer to a jump request has to reset the count of walks, whatever state the
   * role is in by then.
   */
  private readonly idleState: MainRoleIdleState;
  /**
   * While it is above zero, executeAI counts it down instead of calling super.executeAI; taking
   * the stick sets it to zero.
   */
  private waitFrames = 0;

  /**
   * What the finger does. It stays true through a stun or a taunt, and that is how steer knows to
   * resume.
   */
  private isStickHeld = false;
  /** The role walks where the stick points. It can't while it is stunned or taunted, and does afterwards. */
  private _isUseRocker = false;
  /**
   * The present step belongs to the stick. It outlasts _isUseRocker until that step ends, and both
   * stopMove and onMoveOneStepFinish branch on it.
   */
  private _isRockerMoveStart = false;
  private _rockerDir = 0;
  /**
   * Tick time before which steer doesn't try a wall again.
   */
  private nextPushTime = 0;

  /**
   * Set from the request until its answer, or until the retry delay after a failure.
   */
  private _jumpPending = false;
  /** Common sound of the present steps; 0 when none is heard. */
  private _moveSoundId = 0;
  /**
   * Set until the cry has been heard to its end, so that quick blows don't pile up sounds.
   */
  private isCrying = false;

  /**
   * The state machine must exist when super returns, since the idle state is fetched from it at
   * once. Health is filled up in the record before setRoleActorProp is given that record.
   */
  constructor(id: number, role: RoleData, battle: BattleScene) {
    super(id, role, battle, ActorType.MAIN_ROLE);
    this.idleState = this.stateMachine.getState(ActorState.IDLE) as MainRoleIdleState;
    this.dir = towardsViewer;
    role.hp = role.maxHp;
    this.setRoleActorProp(role);
    this.bodyId = role.bodyId ?? 0;
    this.weaponId = role.weaponId ?? 0;
    this.initWings(role.wingId);
    this.show();
  }

  protected override createState(): StateMachine {
    const machine = new StateMachine<MainRoleActor>(this);
    machine.registerState(ActorState.IDLE, new MainRoleIdleState());
    machine.registerState(ActorState.FIGHT, new MainRoleFightState());
    return machine as StateMachine;
  }

  // ---------------------------------------------------------------- look

  override get bodyId(): number {
    // Getter and setter are overridden as a pair: a setter alone would hide the inherited getter,
    // and reading the property would give undefined.
    return super.bodyId;
  }
  /**
   * The path is built from the value read back after super has stored it, not from the argument.
   * The new look also goes into the role's record, if there is one yet.
   */
  override set bodyId(id: number) {
    super.bodyId = id;
    keep(ActorPartType.BODY, `fight.d/roleSp/${getRoleResourceId(this.bodyId)}`);
    if (this.role) this.role.bodyId = id;
  }
  override get weaponId(): number {
    return super.weaponId;
  }
  override set weaponId(id: number) {
    super.weaponId = id;
    keep(ActorPartType.WEAPON, `fight.d/${partFolders[ActorPartType.WEAPON]}/${id}`);
    if (this.role) this.role.weaponId = id;
  }
  override get wingId(): number {
    return super.wingId;
  }
  /**
   * Unlike body and weapon, wings are not entered in keptPaths; only the record follows.
   */
  override set wingId(id: number) {
    super.wingId = id;
    if (this.role) this.role.wingId = id;
  }

  // ---------------------------------------------------------------- the stick

  private get canSteer(): boolean {
    // A dead, stunned or taunted role doesn't obey the stick, nor does one that isn't in use yet.
    return this.isStartUse && !this.died && this.buffs.isMoveable && !this.getCurTauntAttacker();
  }

  /**
   * The direction is noted even when the role can't obey now; steer takes it up as soon as
   * canSteer holds.
   */
  startUseControl(dir: number): void {
    this.changeDirByControl(dir);
    if (this.canSteer) this.followStick();
  }

  /**
   * Gives up whatever the role was about: its rest, a tapped skill, the target, the path and the
   * drop it was heading for. A zero nextPushTime lets the first step be tried without delay.
   */
  private followStick(): void {
    this.waitFrames = 0;
    this._isUseRocker = true;
    this._isRockerMoveStart = false;
    this.nextPushTime = 0;
    this._touchSkillId = 0;
    this.resetAttackTarget();
    this.isForcedMovement = false;
    this.dropPath();
    this.picks.forget();
    eventBus.event(GameEvent.START_MOVE_ROCKER);
  }

  /**
   * Only notes the direction. A step under way isn't bent; the next rocketMove reads the new
   * value.
   */
  changeDirByControl(dir: number): void {
    this.isStickHeld = true;
    this._rockerDir = dir;
  }

  /**
   * The step under way is not cut off. _isRockerMoveStart stays set, so onMoveOneStepFinish ends
   * the walk when that step is done.
   */
  stopUseControl(): void {
    this.isStickHeld = false;
    if (this.isStartUse) this.leaveStick();
  }

  /**
   * Also called for a taunt while the stick is still held, so isStickHeld must stay untouched
   * here.
   */
  private leaveStick(): void {
    this._isUseRocker = false;
    this.startAi();
  }

  /** A step where the stick points, never aside. False at a wall. */
  rocketMove(cells = 1): boolean {
    const goal: Point = { x: 0, y: 0 };
    // Fills goal with a cell, which moveStep needs in pixels: cell 10 across becomes 10 *
    // CELL_WIDTH.
    if (this.getMovePosByDir(this._rockerDir, cells, goal)) {
      this.moveStep(goal.x * CELL_WIDTH, goal.y * CELL_HEIGHT);
      return true;
    }
    // At a wall the role stands and faces the stick. With tickTime 2000 the next try comes at
    // 2100, and steer then asks for one cell, even if the failed step was to cover two.
    this.nextPushTime = BattleClock.tickTime + pushMs;
    this.isMoving = false;
    this.motion = MotionIds.stand!;
    this.dir = this._rockerDir;
    return false;
  }

  /** True: the stick has used the frame. */
  private steer(): boolean {
    // A taunt takes the role from the stick. When it is over, canSteer holds again and the second
    // branch hands the role back, provided the stick is still held.
    if (this._isUseRocker && this.getCurTauntAttacker()) this.leaveStick();
    else if (this.isStickHeld && !this._isUseRocker && this.canSteer) this.followStick();
    if (!this._isUseRocker) {
      // An attack has cut the walk short, and meanwhile the stick was let go.
      if (!this.isMoving) this._isRockerMoveStart = false;
      return false;
    }
    if (!this.mayMove) return false;
    // Set before the check for a running step, so that a step begun by somebody else also ends in
    // the stick's branch and is followed by a steered one.
    this._isRockerMoveStart = true;
    if (this.isMoving) return false;
    if (BattleClock.tickTime >= this.nextPushTime) this.rocketMove();
    // True even between two pushes at a wall; otherwise the states would start a walk or an attack
    // of their own in that pause.
    return true;
  }

  protected override onMoveOneStepFinish(): void {
    this.pickOnTheWay();
    if (!this._isRockerMoveStart) {
      super.onMoveOneStepFinish();
      return;
    }
    // What is left of an older path is dropped, and the next step starts within this same call, so
    // the role doesn't stand for a frame between two steps.
    this.isForcedMovement = false;
    this.dropPath();
    if (this._isUseRocker && this.canSteer) {
      this.rocketMove(rockerCells);
    } else {
      // The flag has to fall first, because stopMove returns early while it is set.
      this._isRockerMoveStart = false;
      this.stopMove();
    }
  }

  /** The walk under the stick ends only with the stick, or by a taunt. */
  override stopMove(toIdle = true): void {
    // Other callers can drop the path but can't end a steered walk. Without this the role would
    // halt, and steer would have to set it going again.
    if (this._isRockerMoveStart && !this.getCurTauntAttacker()) {
      this.isForcedMovement = false;
      this.dropPath();
      return;
    }
    super.stopMove(toIdle);
    this.picks.forget();
    this.playSteps(0);
  }

  // ---------------------------------------------------------------- orders of the player

  /** Of a tapped enemy. */
  tryToAttack(target: BattleActor | null): void {
    if (!target) return;
    // Earlier attackers are forgotten, or tryBeatBack would offer them again once the tapped enemy
    // is no longer prey.
    this.clearOtherHurtMe();
    this.stopMove(false);
    // The id makes findEnemy hold on to this enemy ahead of attackers and of nearer ones. During
    // an attack only the lock changes, and the state is left alone.
    this.forceLockedObjId = target.id;
    this.lockedTarget = target;
    if (!this.isAttacking) this.changeState(ActorState.APPROACH);
  }

  /** The states use the skill as soon as they can. */
  useSkillByHandler(skillId: number): void {
    this._touchSkillId = skillId;
    if (!this.getSkillForId(skillId)) this.showUnlearntSkill(skillId);
  }

  override get lockedTarget(): BattleActor | null {
    return super.lockedTarget;
  }
  /**
   * The old mark goes before the new one comes, and listeners are told last, when the getter
   * already gives the new target. Setting the same target again does nothing, so no event is
   * repeated; a cleared target is reported as undefined.
   */
  override set lockedTarget(target: BattleActor | null) {
    const before = super.lockedTarget;
    if (before === target) return;
    before?.actorView?.removeLockMovieClip();
    super.lockedTarget = target;
    target?.addLockMovieClip();
    battleEvents.event(BattleEvent.CHANGE_TARGET, target ?? undefined);
  }

  // ---------------------------------------------------------------- enemies

  override findEnemy(killMonsterId?: number): ReturnType<RoleActor['findEnemy']> {
    // The order is the rule: a taunt, then the forced enemy, then a player who struck the role,
    // and last its own choice. Without autoFight that last step only keeps the prey it already
    // has.
    const { battle } = this;
    const taunting = this.getCurTauntAttacker();
    if (taunting || !battle) return taunting;
    const forced = this.forceLockedObjId ? battle.getBattleActorById(this.forceLockedObjId) : null;
    if (battle.isPrey(this, forced)) return forced;
    // An enemy who is gone or no longer prey loses his claim, so his id isn't looked up again.
    this.forceLockedObjId = 0;
    const attacker = this.tryBeatBack();
    if (attacker) {
      // The attacker becomes the forced enemy, so later calls stay with him while he is prey.
      this.forceLockedObjId = attacker.id;
      return attacker;
    }
    if (!gameGlobal.manager.pref.autoFight) return this.prey;
    return battle.findEnemy(this, killMonsterId);
  }

  /** The target, unless the player has only tapped somebody to look at him. */
  get prey(): BattleActor | null {
    const { battle, lockedTarget } = this;
    return battle?.isPrey(this, lockedTarget) ? lockedTarget : null;
  }

  /**
   * The steps are so far apart that distance decides only between equals. In a field, a boss 10
   * away gets 255 - 10 + 131072 = 131317, a hunted monster 2 away 255 - 2 + 65536 = 65789, so the
   * boss leads. Partners, and players in peaceful fields, get 0.
   */
  override calEnemyWeight(enemy: BattleActor, sceneType: number, monsterId: number): number {
    if (enemy.actorType === ActorType.PARTNER) return 0;
    if (enemy.actorType === ActorType.ROLE && peacefulFields.includes(sceneType)) return 0;
    const isHunted = monsterId > 0 && enemy.configId === monsterId;
    const isBoss = enemy.actorType === ActorType.BOSS && fields.includes(sceneType);
    return (
      weight.nearest - this.getDistance(enemy) + (isHunted ? weight.hunted : 0) + (isBoss ? weight.boss : 0)
    );
  }

  /**
   * Only blows from actors of type ROLE are remembered; monsters are left to findEnemy's ordinary
   * choice.
   */
  override otherHurtMe(attacker: BattleActor): void {
    if (attacker.actorType !== ActorType.ROLE || !attacker.isValid() || !this.fightsBack) return;
    this.attackers.add(attacker);
    if (this.partnerActor) gameGlobal.manager.partnerGift.triggerRoleHurted();
  }

  tryBeatBack(): BattleActor | null {
    // Without fightsBack the memory isn't emptied, only not consulted.
    return this.fightsBack ? this.attackers.find() : null;
  }

  private get fightsBack(): boolean {
    return gameGlobal.manager.pref.autoFight && !!this.battle?.sceneCfg?.isfight;
  }

  clearOtherHurtMe(): void {
    this.attackers.clear();
  }

  // ---------------------------------------------------------------- frames

  override executeAI(): void {
    // The pet acts before the waits, so it goes on collecting while the role is held up.
    this.collectPet?.executeAI();
    if (this.serverWaitFrames > 0) {
      this.serverWaitFrames--;
      return;
    }
    // Not asked during an attack, so a held stick doesn't cut a blow short.
    if (!this.died && !this.isAttacking && this.steer()) return;
    // The flag stays on the map only during a walk the player ordered.
    if (!this.isForcedMovement || this.isAttacking || this.died) this.hideMapFlag();
    if (this.clickWaitFrames > 0) this.clickWaitFrames--;
    // After a pick-up with pickWait 5, five calls just count down and the sixth reaches the states
    // again.
    if (this.waitFrames > 0) this.waitFrames--;
    else super.executeAI();
  }

  override update(): void {
    super.update();
    this.heal();
  }

  /**
   * recoverHp is a share of maxHp: with 1000 and 0.5, healing starts below 500 and not at 500
   * itself. The snow lotus goes before a potion, and the potion is used only when the lotus can't
   * be.
   */
  private heal(): void {
    const { battle } = this;
    if (this.died || !battle?.zidongheyao || !battle.isFuncOpen(SceneFunction.HEAL)) return;
    const { pref, skill, player } = gameGlobal.manager;
    if (this.hp >= this.maxHp * pref.recoverHp) return;
    const potion = player.me.items.getHpMedicine();
    if (skill.checkCanUseSnowLotus()) skill.reqUseSnowLotusSkill();
    else if (potion) skill.reqUseMedicine(potion);
  }

  override updatepos(x: number, y: number): void {
    super.updatepos(x, y);
    this.battle?.checkDmzBuildShow(x, y);
  }

  // ---------------------------------------------------------------- drops

  protected override onPicking(): void {
    if (!this.isAIMode()) return;
    const { picks } = this;
    // The walk there has ended, and nothing was picked up.
    if (picks.isThere) picks.giveUp();
    // With no group left, the state has nothing to do and hands back to idle.
    const group = picks.next;
    if (!group) {
      picks.forget();
      this.changeState(ActorState.IDLE);
      return;
    }
    const { x, y } = picks.take(group);
    // Serves both cases below: called at once on the spot, or handed to the walk as its ending.
    const pickUp = (): void => {
      gameGlobal.manager.drop.reqPickItem(x, y);
      picks.forget();
      this.waitFrames = pickWait;
    };
    // On the very cell there is no way to walk, so the request goes out directly. A walk that
    // can't begin gives the group up.
    if (x === this.x && y === this.y) pickUp();
    else if (!this.tweenMoveTo(x, y, pickUp, PathMode.EXACT)) picks.giveUp();
  }

  private pickOnTheWay(): void {
    // A role bound for a chosen drop doesn't ask at the cells it passes, since pickUp asks at the
    // goal. With a pet, or without autoFight, it asks at the end of each step regardless.
    const goesPicking = this.state === ActorState.PICK_UP && this.hasPath;
    if (this.collectPet || !gameGlobal.manager.pref.autoFight || goesPicking)
      gameGlobal.manager.drop.reqPickItem(this.x, this.y);
  }

  // ---------------------------------------------------------------- jumps

  /** False while another one is asked for. A refusal has told the player; the next try waits a moment. */
  tryRandomJump(): boolean {
    if (this._jumpPending) return false;
    this._jumpPending = true;
    const request = new pb.CopyUserJumpReq({ jumpType: randomJump });
    // An answer, good or bad, frees the next jump at once; only a failed request waits for
    // jumpRetryMs.
    netService.sendAndWait(request).then(
      ({ resultFlag }) => {
        if (resultFlag === 1)
          eventBus.event(GameEvent.MAIN_SET_QUICK_ITEM_CD, [randomJumpSlot, gameConf.randomPosCd]);
        else ui.toast('跳转失败');
        this.endRandomJump();
      },
      () => timers.once(jumpRetryMs, this, this.endRandomJump),
    );
    // Means that the request was sent, not that the role has jumped.
    return true;
  }

  /**
   * Resets the walks too, so the idle state tries walking afresh before it asks again.
   */
  private endRandomJump(): void {
    this._jumpPending = false;
    this.idleState.clearRandomCnt();
  }

  override startJump(x: number, y: number): void {
    super.startJump(x, y);
    battleEvents.event(BattleEvent.MAIN_ROLE_JUMP_END);
  }

  // ---------------------------------------------------------------- attacks and sounds

  override attack(
    dir: number,
    skillId: number,
    target: BattleActor | null,
    linkNum: number,
    onEnd?: (() => void) | null,
    passiveSkillIds?: readonly number[],
  ): void {
    super.attack(dir, skillId, target, linkNum, onEnd, passiveSkillIds);
    // The skill may be missing under this id, so its time and sound are optional, while USE_SKILL
    // is sent in either case.
    const skill = this.getSkillForId(skillId);
    const { skill: skills, fight } = gameGlobal.manager;
    if (skill?.skillType === SkillType.DIVIDED) skills.setDividAttackTime(skill.lastAttackTime);
    if (skill?.model) playSkillSound(skill.model.config);
    battleEvents.event(BattleEvent.USE_SKILL, skillId);
    void fight.showSkillFullName(skillId);
  }

  protected override doMove(x: number, y: number, dir = -1): void {
    super.doMove(x, y, dir);
    // Called for every step; playSteps ignores a sound that is already running, so walking on
    // doesn't restart it.
    this.playSteps(this.motion === MotionIds.walk ? soundCommonKey.walk : soundCommonKey.run);
  }

  /**
   * At most one step sound runs: a new id stops the old one, and 0 only stops.
   */
  private playSteps(commonId: number): void {
    if (commonId === this._moveSoundId) return;
    const { sound } = gameGlobal;
    if (this._moveSoundId) sound?.stopCommondSound(this._moveSoundId);
    this._moveSoundId = commonId;
    if (!commonId) return;
    sound?.playCommonSound(commonId, '', () => {
      // The check keeps a late ending of the walking sound from clearing the id of the running
      // sound that replaced it. At 0 the next step starts the sound anew.
      if (this._moveSoundId === commonId) this._moveSoundId = 0;
    });
  }

  override hurtBy(attacker: BattleActor, isStrong: boolean, isFirst: boolean): void {
    super.hurtBy(attacker, isStrong, isFirst);
    const { sound } = gameGlobal;
    if (!isFirst || this.isCrying || !sound) return;
    this.isCrying = true;
    sound.playCommonSound(this.sex === 0 ? soundCommonKey.hit_man : soundCommonKey.hit_woman, '', () => {
      this.isCrying = false;
    });
  }

  // ---------------------------------------------------------------- end

  protected override onDeath(): void {
    // The flags fall before super.onDeath, since a stopMove called from there would otherwise
    // return early. A revived role needs fresh input from the stick.
    this.isStickHeld = this._isUseRocker = this._isRockerMoveStart = false;
    super.onDeath();
    this.playSteps(0);
  }

  override clear(): void {
    this.playSteps(0);
    super.clear();
    this.picks.forget();
    this.attackers.clear();
    this.stateMachine.destory();
  }
}

/** In place of what the player wore before. */
function keep(partType: number, path: string): void {
  // The map outlives the actor, so a new role with the same look finds its path already kept. A
  // change from A to B releases A and then keeps B; an unchanged path returns before it could be
  // released.
  const before = keptPaths.get(partType);
  if (before === path) return;
  if (before) AtlasGraphicsPool.removeKeep(before);
  keptPaths.set(partType, path);
  AtlasGraphicsPool.addKeep(path);
}
