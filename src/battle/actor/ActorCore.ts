import { timers } from '#engine';
import type { pb } from '#pb';
import type { FighterData } from '../../core/player/FighterData';
import type { ActorView } from '../../scene/actor/ActorView';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { propId } from '../../shell/constants/propId';
import { gameGlobal } from '../../shell/gameGlobal';
import { ActorState, ActorType, AfterImageState, BattleCmdType, WHOLE } from '../codes';
import type { AnyCmd } from '../commands/AnyCmd';
import { RemoveActorCmd } from '../commands/RemoveActorCmd';
import type { BattleScene } from '../scene/BattleScene';
import { ActorLook } from './ActorLook';
import { ActorShow } from './ActorShow';
import type { BattleActor } from './BattleActor';
import { BuffList } from './buff/BuffList';
import { StateMachine } from './state/StateMachine';

/** Share of the figure that appears in a frame, and that vanishes. */
const fadeIn = 0.1;
const fadeOut = 0.05;
/** Behind something on the map. */
const maskedAlpha = 0.5;
const leaveMs = 1000;
/** With less an attack would never end. */
const slowestAttack = 0.1;
/** Attacks that an actor may fall behind the server. */
const mostReplayed = 2;

const runners: readonly (number | undefined)[] = [
  ActorType.MAIN_ROLE,
  ActorType.ROLE,
  ActorType.PARTNER,
  ActorType.DIVIDED,
];

/** Values, state, frames and life of an actor. */
export abstract class ActorCore extends ActorLook {
  /** With the actor, its old state and its new one. */
  static readonly CHANGE_STATE = 'onChangeState';

  readonly buffs: BuffList;
  /** What others add to their reach toward this actor, in cells. */
  radiusDistance = 0;
  /** How far the actor looks for enemies, in cells. */
  seeDistance = 0;
  /** One of `ActorShow`. */
  actorShow: number = ActorShow.WHOLE;

  /** Thrown about or dying: it decides nothing. */
  isStiff = false;
  isSkillClash = false;
  isMoving = false;
  isAttacking = false;
  /** Skill that a buff offers after the one that it belongs to; 0 for none. */
  triggerSkillId = 0;

  /** Frames until the next decision after an attack. */
  protected idleWaitFrames = 0;
  /** Frames to wait for the server after a step. */
  protected serverWaitFrames = 0;
  protected isHurting = false;
  protected isAiStarted = true;

  /** Attacks of the server wait here until the actor is free. */
  readonly cmdList: AnyCmd[] = [];
  protected readonly stateMachine: StateMachine;

  private _actorProp: FighterData | null = null;
  private ownSpeed = 0;
  private ownAttackSpeed = 0;
  private ownShield = 0;
  private _mainActor: BattleActor | null = null;
  private _state: number = ActorState.IDLE;
  private _isShow = false;
  private _died = false;
  private _isForcedMovement = false;
  protected isPaused = false;
  protected isDisabled = false;
  /** Rooted by its row, or by a skill that goes on. */
  private isRooted = false;
  private isHeldBySkill = false;
  private _lockedTarget: BattleActor | null = null;
  private _forceLockedObjId = 0;
  private _killMonsterId: number | undefined;

  constructor(battle: BattleScene | null = null) {
    super(battle);
    this.buffs = new BuffList(this as unknown as BattleActor);
    this.stateMachine = this.createState();
  }

  protected abstract onMoving(): void;
  protected abstract stopMove(toIdle?: boolean): void;
  protected abstract setPos(x: number, y: number, isPixel?: boolean): void;
  protected abstract updateDamage(): void;
  protected abstract dropDamage(): void;
  protected abstract updateSkillEffect(): void;
  protected abstract dropPath(): void;
  protected abstract endContinueEffect(): void;
  protected abstract clearAllSkill(): void;
  protected abstract resetCombo(): void;
  protected abstract onDeath(): void;

  // ---------------------------------------------------------------- values

  get actorProp(): FighterData | null {
    return this._actorProp;
  }
  set actorProp(values: FighterData | null) {
    this._actorProp = values;
    if (!values) return;
    this.ownSpeed = values.speed;
    this.ownAttackSpeed = values.attackSpeed;
    this.seeDistance = values.seeDistance ?? 0;
  }

  /** Without what scenes add to it over the head. */
  getActorName(): string {
    return this._actorProp?.name || this.name;
  }

  get hp(): number {
    return this._actorProp?.hp ?? 0;
  }
  set hp(hp: number) {
    if (this._actorProp) this._actorProp.hp = hp;
  }
  get maxHp(): number {
    return this._actorProp?.maxHp ?? 0;
  }
  set maxHp(maxHp: number) {
    if (this._actorProp) this._actorProp.maxHp = maxHp;
  }
  get maxMp(): number {
    return this._actorProp?.maxMp ?? 0;
  }
  set maxMp(maxMp: number) {
    if (this._actorProp) this._actorProp.maxMp = maxMp;
  }
  get mp(): number {
    return this._actorProp?.mp ?? 0;
  }
  set mp(mp: number) {
    if (!this._actorProp) return;
    this._actorProp.mp = Math.floor(limit(mp || 0, this.maxMp));
    if (this.isMain) battleEvents.event(BattleEvent.UPDATE_MAIN_ACTOR_MP, this);
  }
  get shield(): number {
    return this.ownShield;
  }

  /** With what buffs add. */
  getTotalMaxHP(): number {
    return this.withBuffs(this.maxHp, propId.health);
  }
  isFullHp(): boolean {
    return this.hp === this.maxHp;
  }

  /** A walked cell takes 360,000 ms divided by it. Read with what buffs add, written without. */
  get speed(): number {
    return this.withBuffs(this.ownSpeed, propId.speed);
  }
  set speed(speed: number) {
    this.ownSpeed = speed;
  }
  /** Buffs add to the base in percent, but not to what exceeds it. */
  get attackSpeed(): number {
    const base = this.attackSpeedBase;
    return this.withBuffs(base, propId.attackSpeed, this.ownAttackSpeed - base);
  }
  set attackSpeed(speed: number) {
    this.ownAttackSpeed = speed;
  }
  /** 1 is the usual speed of attack motions and effects. */
  get attackRatio(): number {
    const base = this.attackSpeedBase;
    return base > 0 ? Math.max(slowestAttack, this.attackSpeed / base) : 1;
  }
  private get attackSpeedBase(): number {
    return this._actorProp?.attackSpeedBase ?? 0;
  }

  get hasRun(): boolean {
    return runners.includes(this.actorType);
  }

  changeHp(delta: number): void {
    this.hp = limit(this.hp + delta, this.getTotalMaxHP());
    this.onHpChanged();
  }
  resetHp(hp: number): void {
    this.hp = Math.floor(limit(hp, this.getTotalMaxHP()));
    this.onHpChanged();
  }
  changeShield(delta: number): void {
    this.showShield(this.ownShield + delta);
  }
  resetShield(shield = 0): void {
    this.showShield(Math.floor(shield));
  }

  protected override showHp(): void {
    this.actorView?.setHp(this.hp, this.getTotalMaxHP());
  }

  protected onHpChanged(): void {
    this.battle?.updateActorHp(this.self);
    this.showHp();
    if (this.isMain) battleEvents.event(BattleEvent.UPDATE_MAIN_ACTOR_HP, this);
  }

  updateProps(_props: ReadonlyMap<number, number>): void {}

  protected takeOverProps(props: ReadonlyMap<number, number>): void {
    for (const [id, value] of props) {
      if (this._actorProp) this._actorProp.props[id] = value;
      if (id === propId.health) {
        this.maxHp = value;
        this.changeHp(0);
      } else if (id === propId.speed) {
        this.speed = value;
      } else if (id === propId.attackSpeed) {
        this.attackSpeed = value;
      }
    }
  }

  private showShield(shield: number): void {
    this.ownShield = Math.max(0, shield || 0);
    this.actorView?.setShield(this.ownShield);
  }

  /** `more` isn't raised by them. */
  private withBuffs(value: number, property: number, more = 0): number {
    const { buffs } = this;
    const rate = 1 + buffs.getPorpPercentByID(property) / WHOLE;
    return Math.max(0, value * rate + buffs.getPorpByID(property) + more);
  }

  // ---------------------------------------------------------------- what it may do

  get irremovable(): boolean {
    return this.isRooted || this.isHeldBySkill;
  }
  set irremovable(isRooted: boolean) {
    this.isRooted = isRooted;
  }
  /** Neither a skill of its own nor a buff forbids it. */
  get mayAttack(): boolean {
    return !this.isHeldBySkill && this.buffs.isAttackable;
  }
  get mayMove(): boolean {
    return !this.irremovable && this.buffs.isMoveable && this.speed > 0;
  }
  /** A continuous skill that does not let its caster move. */
  protected holdBySkill(isHeld: boolean): void {
    this.isHeldBySkill = isHeld;
  }

  /** Faded in. */
  get isShow(): boolean {
    return this._isShow;
  }
  /** Alive and on the map. */
  isValid(): boolean {
    return !this._died && !!this.actorView?.parent;
  }
  isClear(): boolean {
    return !this.actorView || !this.battle;
  }

  /** This client decides for the actor. */
  isAIMode(): boolean {
    const { battle } = this;
    if (!battle || this.isForcedMovement) return false;
    return (this.isMain || !battle.isSend) && (this.isAiStarted || this.getCurTauntAttacker() !== null);
  }

  getCurTauntAttacker(): BattleActor | null {
    const attacker = this.buffs.curTauntAttacker;
    return attacker && !attacker.died && attacker.actorView?.displayed ? attacker : null;
  }

  addBuff(buff: pb.BuffInfo): void {
    this.buffs.addBuff(buff);
  }
  delBuff(index: number): void {
    this.buffs.delBuff(index);
  }
  /** The buffs have changed. */
  flushBuffIcons(): void {}

  // ---------------------------------------------------------------- targets

  /** Owner of a partner, clone or pet. */
  get mainActor(): BattleActor | null {
    return this._mainActor;
  }
  setMainActor(owner: BattleActor | null): void {
    this._mainActor = owner;
  }

  get lockedTarget(): BattleActor | null {
    return this._lockedTarget;
  }
  set lockedTarget(target: BattleActor | null) {
    this._lockedTarget = target;
  }
  /** Id of the one that the actor must attack; 0 for none. */
  get forceLockedObjId(): number {
    return this._forceLockedObjId;
  }
  set forceLockedObjId(id: number) {
    if (this._forceLockedObjId === id) return;
    this._forceLockedObjId = id;
    this.lockedTarget = null;
  }
  get killMonsterId(): number | undefined {
    return this._killMonsterId;
  }
  set killMonsterId(monsterId: number | undefined) {
    if (this._killMonsterId !== monsterId) this.resetAttackTarget(monsterId);
  }
  resetAttackTarget(killMonsterId?: number): void {
    this.lockedTarget = null;
    this._forceLockedObjId = 0;
    this._killMonsterId = killMonsterId;
  }

  // ---------------------------------------------------------------- frames

  update(): void {
    const view = this.actorView;
    if (!view?.parent) return;
    this.fade(view);
    if (this.serverWaitFrames <= 0) view.update();
    if (view.getChatView()?.checkIsRemove()) view.removeActorChatView();
    this.updateDamage();
    this.updateSkillEffect();
    this.updateOther();
    if (this.isValid()) {
      this.updateSystemSet();
      this.updateActorShow(view);
    }
    this.buffs.update();
  }

  protected updateOther(): void {}

  /** Decides how much of the actor is drawn. */
  protected updateSystemSet(): void {
    this.actorShow = this.isInView ? ActorShow.WHOLE : ActorShow.NOTHING;
  }

  protected get isInView(): boolean {
    return this.battle?.map?.isInActiveArea(this.cellX, this.cellY, 0) ?? true;
  }

  private updateActorShow(view: ActorView): void {
    const isWhole = this.actorShow === ActorShow.WHOLE;
    view.visible = isWhole;
    view.setShowTitle(this.actorShow !== ActorShow.NOTHING);
    view.isShowActorParts(isWhole);
  }

  private fade(view: ActorView): void {
    if (!this._isShow) {
      const goal = this.fullAlpha;
      // Tenths don't add up to a whole exactly.
      const isOver = view.alpha + fadeIn > goal - fadeIn / 2;
      view.alpha = isOver ? goal : view.alpha + fadeIn;
      this._isShow = isOver;
    } else if (this.isDisabled && view.alpha > 0) {
      view.alpha = Math.max(0, view.alpha - fadeOut);
      if (!timers.has(this, this.leaveBattle)) timers.once(leaveMs, this, this.leaveBattle);
    }
  }

  protected get fullAlpha(): number {
    return this.battle?.map?.isMasked(this.cellX, this.cellY) ? maskedAlpha : 1;
  }

  private leaveBattle(): void {
    RemoveActorCmd.create(this.id, false);
  }

  /** Each frame the actor goes on with what it does, replays an attack, or decides anew. */
  executeAI(): void {
    const { battle } = this;
    if (!this._isShow || this.isStiff || this.isPaused || this.isHurting || !battle || !this.actorView)
      return;
    if (this.serverWaitFrames > 0) this.serverWaitFrames--;
    else if (this.isAttacking) this.isMoving = false;
    else if (this.isMoving) this.onMoving();
    else if (!this._died && this.cmdList.length) this.replay(battle);
    else if (!this.stateMachine.update()) this.runState();
  }

  checkCMD(command: AnyCmd): boolean {
    this.cmdList.push(command);
    return false;
  }

  /** An actor that has fallen behind only takes over where it stood. */
  private replay(battle: BattleScene): void {
    const { cmdList } = this;
    if (cmdList.length > mostReplayed)
      for (const command of cmdList.splice(0, cmdList.length - 1)) this.skip(command);
    cmdList.shift()!.execute(battle);
  }

  private skip(command: AnyCmd): void {
    if (command.type === BattleCmdType.MOVE_OR_STOP) {
      const { dir, x, y } = command;
      this.dir = dir;
      this.setPos(x, y, true);
    }
    command.recover();
  }

  private runState(): void {
    switch (this._state) {
      case ActorState.IDLE:
        this.onIdle();
        break;
      case ActorState.APPROACH:
        this.onApproving();
        break;
      case ActorState.FIGHT:
        this.onFighting();
        break;
      case ActorState.FOLLOW:
        this.onFollowing();
        break;
      case ActorState.PICK_UP:
        this.onPicking();
        break;
      case ActorState.DYING:
        this.onDying();
        break;
      case ActorState.HURT:
        this.onHurt();
        break;
    }
  }

  protected abstract onIdle(): void;
  protected abstract onApproving(): void;
  protected abstract onFighting(): void;
  protected abstract onFollowing(): void;
  protected abstract onDying(): void;
  protected onPicking(): void {}
  protected onHurt(): void {}

  // ---------------------------------------------------------------- states

  protected createState(): StateMachine {
    return new StateMachine(this);
  }

  get state(): number {
    return this._state;
  }

  /** The dead only lie there, whoever tells them to stop, or to begin. */
  changeState(state: number, force = false): void {
    if (this._died && state !== ActorState.DYING) return;
    this.stateMachine.changeState(state, force);
    if (state === ActorState.IDLE) {
      this.motion = 0;
      this.isForcedMovement = false;
    }
    const before = this._state;
    this._state = state;
    if (this.hasListener(ActorCore.CHANGE_STATE)) this.event(ActorCore.CHANGE_STATE, [this, before, state]);
  }

  resetState(): void {
    this.isMoving = false;
    this.changeState(ActorState.IDLE);
    this.resetCombo();
    this.forceLockedObjId = 0;
  }

  startAi(): void {
    if (this.isAiStarted) return;
    this.isAiStarted = true;
    this.changeState(ActorState.IDLE);
  }

  stopAi(): void {
    this.isAiStarted = false;
    this.isMoving = this.isAttacking = false;
    this.dropPath();
    this.dropCommands();
    if (this._died) return;
    this.motion = 0;
    this.setMotionEndHandler();
    // A last attack that is broken off ends in death.
    if (!this._died) this.changeState(ActorState.IDLE);
  }

  pause(freezeView: boolean): void {
    this.isPaused = true;
    this.lockedTarget = null;
    this.dropDamage();
    // The dead lie as they fell.
    if (this._died) return;
    if (freezeView) this.actorView?.pause();
    else this.changeState(ActorState.IDLE);
  }

  resume(): void {
    this.isPaused = false;
    if (this._died) return;
    this.actorView?.play();
    this.changeState(ActorState.IDLE);
  }

  // ---------------------------------------------------------------- life

  /** The actor walks where it was sent, and its own decisions wait. */
  get isForcedMovement(): boolean {
    return this._isForcedMovement;
  }
  set isForcedMovement(isForced: boolean) {
    if (this._isForcedMovement === isForced) return;
    this._isForcedMovement = isForced;
    if (!isForced && this.isMain) gameGlobal.manager.pathFind.cancel();
  }

  get died(): boolean {
    return this._died;
  }
  set died(died: boolean) {
    if (this._died === died) return;
    this._died = died;
    if (died) this.onDeath();
  }

  /** Appears on the map and begins to act. */
  show(): void {
    this.appear();
    this.changeState(ActorState.IDLE);
  }

  /** Transparent at first. */
  protected appear(): void {
    this.battle?.addItem(this);
    this._isShow = false;
    if (this.actorView) this.actorView.alpha = 0;
    this._died = false;
  }

  /** The body stays and fades out before the actor leaves. */
  setIsDisable(isDisabled: boolean): void {
    this.isDisabled = isDisabled;
  }

  revive(): void {
    timers.clear(this, this.leaveBattle);
    this.isDisabled = this.isStiff = this.isHurting = this.isAttacking = false;
    this.endContinueEffect();
    this.resetHp(this.maxHp);
    this.died = false;
    this.setMotionEndHandler();
    const view = this.actorView;
    if (view && this._isShow) view.alpha = this.fullAlpha;
    view?.play();
    this.buffs.freshBuffs();
    this.changeState(ActorState.IDLE);
  }

  /** The figure is gone from the map already; whoever still knows the actor finds it dead. */
  clear(): void {
    this.leaveCell();
    timers.clearAll(this);
    this.dropCommands();
    this.actorView = null;
    this.buffs.clearAllBuff();
    this.resetAttackTarget();
    this.dropDamage();
    this.setMainActor(null);
    this.dropPath();
    this.clearAllSkill();
    this.battle?.removeItem(this);
    this.battle = null;
    this._actorProp = null;
    this._died = true;
    this._isShow = this.isDisabled = this.isStiff = this.isHurting = false;
    this.isMoving = this.isAttacking = false;
    this._state = ActorState.IDLE;
    this.afterImageState = AfterImageState.ALWAYS_OFF;
    this.actorType = undefined;
    this.isMyPartner = this.isMyDivided = false;
    this.id = 0;
    this.stateMachine.clear();
  }

  protected dropCommands(): void {
    for (const command of this.cmdList.splice(0)) command.recover();
  }

  /** Complete: only `BattleActor` and what derives from it is ever made. */
  protected get self(): BattleActor {
    return this as unknown as BattleActor;
  }
}

function limit(value: number, max: number): number {
  return Math.max(0, Math.min(value, max));
}
