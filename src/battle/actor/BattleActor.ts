import { Data } from '#data';
import { SkillData } from '../../core/player/SkillData';
import { MotionIds, motionIdOf } from '../../scene/actor/motions';
import { BattleClock } from '../../scene/BattleClock';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { removeFrom } from '../../shell/lists';
import { ActorState, ActorType, BattleCmdType, SkillType, TeamMask } from '../codes';
import { AttackCmd } from '../commands/AttackCmd';
import { BattleSkill } from '../skill/BattleSkill';
import type { GodBeastSkillEmitter } from '../skill/GodBeastSkillEmitter';
import { playEffect } from '../skill/playEffect';
import { HurtableActor } from './HurtableActor';
import type { TargetSearch } from './WalkingActor';

const nearest = 255;
const nobody: readonly number[] = [];

/** Everybody who stands in a battle: how he looks for enemies and fights them, unless his kind knows better. */
export class BattleActor extends HurtableActor {
  /** Active ones, the most important first. */
  readonly skills: BattleSkill[] = [];
  /** Also skills that the actor showed without having learnt them. */
  readonly passiveSkill: BattleSkill[] = [];
  commonSkill: BattleSkill | null = null;
  godBeastSkillEmitter: GodBeastSkillEmitter | null = null;
  /** No skill is used before. */
  nextAttackTime = 0;

  /** Chosen by the player; 0 for none. */
  _touchSkillId = 0;
  /** The last blow of a series, and its place in it. */
  _oldSkillId = 0;
  _linkNum = 0;

  /** Skill that goes on until the server ends it. */
  private continuedSkill: Data.Skill | null = null;
  /** Answer of the last search; used again by the next. */
  private readonly search: TargetSearch = { state: ActorState.IDLE, target: null };

  /** A tap; true when it was on the actor. */
  checkClick(x: number, y: number): boolean {
    if (!this.actorView?.isClickHit(x, y)) return false;
    this.battle?.mapActorClick(this);
    return true;
  }

  // ---------------------------------------------------------------- enemies

  getAlliedSideValue(): number {
    return this.isSelfSide ? TeamMask.OWN : TeamMask.ENEMY;
  }
  /** The sides on which the actor finds its enemies, as `TeamMask`. */
  getEnemySideValue(): number {
    return this.isSelfSide ? TeamMask.ENEMY : TeamMask.OWN;
  }
  /** 0 or less rules the enemy out. */
  calEnemyWeight(enemy: BattleActor, _sceneType: number, _monsterId: number): number {
    return nearest - this.getDistance(enemy);
  }

  /** An actor, or a cell where the hunted monster appears. */
  findEnemy(killMonsterId?: number): ReturnType<NonNullable<BattleActor['battle']>['findEnemy']> {
    return this.getCurTauntAttacker() ?? this.battle?.findEnemy(this, killMonsterId) ?? null;
  }

  /** Somebody attacks this one first of all: who may fight back remembers it. */
  otherHurtMe(_attacker: BattleActor): void {}

  _searchAttackTarget(): TargetSearch {
    const { search } = this;
    const enemy = this.findEnemy(this.killMonsterId);
    search.target = isActor(enemy) ? enemy : null;
    search.state = ActorState.IDLE;
    if (!search.target) return search;
    const skill = this.takeTouchedSkill() ?? this.getAvailableSkill(search.target);
    if (skill) search.state = ActorState.FIGHT;
    else if (this.getDistance(search.target) > 1) search.state = ActorState.APPROACH;
    return search;
  }

  // ---------------------------------------------------------------- choice of a skill

  getAvailableSkill(target: BattleActor | null): BattleSkill | null {
    const onlyCommon = !this.buffs.canUseSkill || this.checkAutoSkill();
    for (const skill of this.skills) {
      if ((!onlyCommon || skill.isCommon()) && this.canAfford(skill) && skill.canUse(this, target))
        return skill;
    }
    return this.commonSkill?.canUse(this, target) ? this.commonSkill : null;
  }

  /** True: no skill but the common one is used by itself. */
  checkAutoSkill(): boolean {
    return false;
  }
  protected canAfford(_skill: BattleSkill): boolean {
    return true;
  }

  /** What the player has chosen, if it can be used now; otherwise the choice is forgotten. */
  takeTouchedSkill(): BattleSkill | null {
    if (!this._touchSkillId) return null;
    const skill = this.getSkillForId(this._touchSkillId);
    if (skill?.canUse(this)) return skill;
    this._touchSkillId = 0;
    return null;
  }

  protected resetCombo(): void {
    this._linkNum = this._oldSkillId = 0;
  }

  // ---------------------------------------------------------------- states

  protected onIdle(): void {
    if (!this.isAIMode()) return;
    if (this.idleWaitFrames > 0) {
      this.idleWaitFrames--;
      return;
    }
    this.motion = MotionIds.stand!;
    if (!this.mayAttack) return;
    const enemy = this.findEnemy(this.killMonsterId);
    if (isActor(enemy)) {
      this.lockedTarget = enemy;
      this.changeState(ActorState.APPROACH);
    } else if (enemy && this.getDistance(enemy.x, enemy.y) > (this.actorProp?.attackDistance ?? 0)) {
      this.moveTo(enemy);
    }
  }

  protected onApproving(): void {
    if (!this.isAIMode()) {
      this.changeState(ActorState.IDLE);
      return;
    }
    const { state, target } = this._searchAttackTarget();
    this.lockedTarget = target;
    if (state === ActorState.FIGHT && target && this.isCloser(target) && this.checkAbdicatePos(target))
      return;
    if (state === ActorState.APPROACH && target) this.moveTo(target);
    else this.changeState(state);
  }

  protected onFollowing(): void {
    const owner = this.mainActor;
    const isFar = owner && !owner.died && this.getDistance(owner) > (this.actorProp?.followDistance ?? 0);
    if (isFar && this.isAIMode()) this.moveTo(owner);
    else this.changeState(ActorState.IDLE);
  }

  protected onFighting(): void {
    if (this.isSkillClash) return;
    const target = this.lockedTarget;
    if (!this.isAIMode() || !target || target.died || !this.mayAttack) {
      this.changeState(ActorState.IDLE);
      return;
    }
    if (this.isAttacking || BattleClock.tickTime < this.nextAttackTime) return;
    if (this.isCloser(target) && this.checkAbdicatePos(target)) return;
    if (!this.strike(target, this.takeTouchedSkill()))
      this.changeState(this.getDistance(target) > 1 ? ActorState.APPROACH : ActorState.IDLE);
  }

  /** At once, whatever the actor would choose by itself. */
  forceAttack(target: BattleActor | null, skill: BattleSkill | null = null): void {
    this.lockedTarget = target;
    if (target?.actorView && !target.died && !this.strike(target, skill)) this.changeState(ActorState.IDLE);
  }

  /** The next blow of a series, the skill that was asked for, or the best one. False when none can be used. */
  private strike(target: BattleActor, chosen: BattleSkill | null): boolean {
    const previous = chosen ?? this.getSkillForId(this._oldSkillId);
    let skill = chosen;
    if (previous && this.isNextBlow(previous)) {
      this._linkNum++;
      skill = previous;
    } else {
      this.resetCombo();
      skill ??= this.getAvailableSkill(target);
    }
    if (skill) this._touchSkill(skill, this.getFaceDir(target.actorView));
    return skill !== null;
  }

  /** The common skill is a series of blows that follow each other quickly. */
  isNextBlow(skill: BattleSkill): boolean {
    return skill.isCommon() && skill.isLinkLastTime() && this._linkNum < (skill.model?.maxLinkNum ?? 0) - 1;
  }

  // ---------------------------------------------------------------- attacks

  /** Uses a skill; false when it hits nobody. */
  _touchSkill(skill: BattleSkill, dir: number): boolean {
    if (this.isAttacking) return false;
    this._oldSkillId = skill.skillId;
    const targets = skill.use(this);
    if (!targets.length) {
      this.changeState(ActorState.IDLE);
      return false;
    }
    for (const target of targets) target.setSkillHitStartTime(skill.skillId);
    this.orderAttack(
      dir,
      skill.skillId,
      targets.map(({ id }) => id),
    );
    return true;
  }

  protected orderAttack(dir: number, skillId: number, targetIds: readonly number[]): void {
    const isReported = this.isMain || this.mainActor?.actorType === ActorType.MAIN_ROLE || this.isRobot;
    AttackCmd.create(this, dir, skillId, targetIds, this._linkNum, true, isReported);
  }

  /** Plays an attack; the server decides what it does. */
  attack(
    dir: number,
    skillId: number,
    target: BattleActor | null,
    linkNum: number,
    onEnd: (() => void) | null = null,
    passiveSkillIds = nobody,
  ): void {
    this.dir = dir;
    const skill = this.getSkillForId(skillId) ?? this.showUnlearntSkill(skillId);
    // Who decides here has started it with the use.
    if (!this.isMain && !this.isMyPartner) skill.lastAttackTime = BattleClock.tickTime;
    this.playAttack(skill, target, linkNum, onEnd);
    for (const passiveId of passiveSkillIds) this.addEffectTimes(passiveId, target, skill.lastAttackTime);
  }

  protected playAttack(
    skill: BattleSkill,
    target: BattleActor | null,
    linkNum: number,
    onEnd: (() => void) | null,
  ): void {
    this.setMotionEndHandler(() => {
      this.onAttackMotionEnd();
      onEnd?.();
    });
    skill.addEffectTimes(target, this, linkNum);
    this.motion = this.getAttackMotion(skill, linkNum);
    this.isAttacking = true;
  }

  protected onAttackMotionEnd(): void {
    this.isAttacking = false;
    this.motion = MotionIds.stand!;
    this.onAttackEnd();
  }
  protected onAttackEnd(): void {}

  stopAttack(): void {
    this.setMotionEndHandler();
    this.isAttacking = false;
  }

  protected getAttackMotion({ model }: BattleSkill, _linkNum = 0): number {
    return model?.motion ? motionIdOf(model.motion) : MotionIds.attack!;
  }

  addEffectTimes(skillId: number, target: BattleActor | null, time: number): void {
    const skill = this.getSkillForId(skillId) ?? this.showUnlearntSkill(skillId);
    skill.lastAttackTime = time;
    skill.addEffectTimes(target, this);
  }

  protected updateSkillEffect(): void {
    for (const skill of this.skills) skill.update();
    for (const skill of this.passiveSkill) skill.update();
  }

  // ---------------------------------------------------------------- skills that go on

  addContinueEffect(skillId: number): void {
    const row = Data.getSkill(skillId);
    if (!row) return;
    this.endContinueEffect();
    this.continuedSkill = row;
    this.holdBySkill(!row.skillMove);
    for (const { key } of row.casterEffect) playEffect(Data.getSkillEffect(key), this, this);
    this.realMotion = this.motion;
    this.continueMotion = motionIdOf(row.motion);
    battleEvents.event(BattleEvent.ACTOR_ADD_CONTINUE, this.id);
  }

  delContinueEffect(skillId: number): void {
    this.endContinueEffect();
    // It has not even begun here.
    const waiting = this.cmdList.findIndex(
      (command) => command.type === BattleCmdType.ATTACK && command.skillId === skillId,
    );
    if (waiting >= 0) this.cmdList.splice(waiting, 1)[0]!.recover();
    battleEvents.event(BattleEvent.ACTOR_DEL_CONTINUE, this.id);
  }

  /** The server does not end it for the dead, who must not stand frozen when they rise. */
  protected endContinueEffect(): void {
    const row = this.continuedSkill;
    if (!row) return;
    this.continuedSkill = null;
    for (const { key } of row.casterEffect) this.actorView?.delBuffEffect(key);
    this.continueMotion = undefined;
    this.holdBySkill(false);
    this.motion = this.realMotion;
  }

  // ---------------------------------------------------------------- what it has learnt

  setSkills(models: readonly SkillData[]): void {
    this.clearAllSkill();
    for (const model of models) if (model.level > 0) this.addSkill(model);
    this.commonSkill = this.skills.find((skill) => skill.isCommon()) ?? null;
    this.sortSkillByPriority();
  }

  addSkills(models: readonly SkillData[]): void {
    for (const model of models) {
      if (model.level > 0 && !this.skills.some(({ skillId }) => skillId === model.id)) this.addSkill(model);
    }
    this.sortSkillByPriority();
  }

  private addSkill(model: SkillData): void {
    const skill = BattleSkill.create(model);
    (model.isPassive ? this.passiveSkill : this.skills).push(skill);
    if (model.skillType === SkillType.GOD_BEAST) this.godBeastSkillEmitter?.addSkill(skill);
  }

  removeSkill(skillId: number): void {
    const skill = this.getSkillForId(skillId);
    if (!skill) return;
    for (const list of [this.skills, this.passiveSkill]) removeFrom(list, skill);
    this.godBeastSkillEmitter?.removeSkill(skillId);
    if (this.commonSkill === skill) this.commonSkill = null;
    skill.recover();
  }

  sortSkillByPriority(): void {
    const priorityOf = ({ model }: BattleSkill): number => model?.priority ?? 0;
    this.skills.sort((a, b) => priorityOf(b) - priorityOf(a) || b.skillId - a.skillId);
  }

  getSkillForId(skillId: number): BattleSkill | null {
    if (!skillId) return null;
    const isWanted = (skill: BattleSkill): boolean => skill.skillId === skillId;
    return this.skills.find(isWanted) ?? this.passiveSkill.find(isWanted) ?? null;
  }

  /** Borrowed at its first level. */
  protected showUnlearntSkill(skillId: number): BattleSkill {
    const skill = BattleSkill.create(SkillData.create(skillId, 1, false));
    this.passiveSkill.push(skill);
    return skill;
  }

  protected clearAllSkill(): void {
    for (const skill of this.skills.splice(0)) skill.recover();
    for (const skill of this.passiveSkill.splice(0)) {
      const { model } = skill;
      skill.recover();
      // What the fighter's data hold goes back with them.
      if (model && !model.islock) model.recover();
    }
    this.commonSkill = null;
    this.godBeastSkillEmitter?.clear();
  }
}

export function isActor(found: object | null | undefined): found is BattleActor {
  return !!found && 'actorView' in found;
}
