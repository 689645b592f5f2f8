/*
 * Decides whether an actor can use a skill, finds whom it hits and plays its effects in time.
 * canUse checks rest, reach and shape without changing anything; use then starts the rest and
 * answers the targets. addEffectTimes is to follow use, because it counts its times from the
 * lastAttackTime set there, and update has to run again and again to play what has come due. The
 * skill and its scheduled effects are pooled, so what is left of one use must be dropped before
 * the object serves another actor.
 */
import { type Data, gameConf } from '#data';
import { DisplayLevel, resourceGc } from '../../base/animation/ResourceGc';
import type { SkillData } from '../../core/player/SkillData';
import { BattleClock } from '../../scene/BattleClock';
import { flightTimeOf } from '../../scene/effect/flightTime';
import { CELL_WIDTH } from '../../scene/map/cells';
import { dirVector } from '../../scene/map/directions';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { ObjectPool } from '../../shell/ObjectPool';
import type { BattleActor } from '../actor/BattleActor';
import { ActorType, SkillType, TargetType } from '../codes';
import { targetInHurtRange } from './CombatRules';
import { playEffect } from './playEffect';
import { ScheduledEffect } from './ScheduledEffect';

/** For skills around a target, whatever shape their row names. */
const square = 3;

/** Worth its use only against several enemies. */
const sweepingSkill = 1002;
/** Leaps to its target in a straight line. */
const leapingSkill = 1005;
const linkMs = 1500;

/** What rows call the kinds of actors. */
const targetKinds: Readonly<Record<number, number | undefined>> = {
  [ActorType.ROLE]: 1,
  [ActorType.PARTNER]: 2,
  [ActorType.MONSTER]: 3,
  [ActorType.BOSS]: 4,
};

/** One skill in the hands of one actor. Pooled. */
export class BattleSkill {
  model: SkillData | null = null;
  /**
   * In ticks of BattleClock. For addEffectTimes 0 means not used yet, and it then counts from the
   * present tick.
   */
  lastAttackTime = 0;
  /**
   * Not sorted by time, so update looks through the whole list.
   */
  readonly effectTimes: ScheduledEffect[] = [];
  private attacker: BattleActor | null = null;

  static create(model: SkillData): BattleSkill {
    const skill = ObjectPool.get(BattleSkill);
    skill.model = model;
    return skill;
  }

  recover(): void {
    ObjectPool.put(this);
  }

  /**
   * Lets go of the model and the attacker and gives waiting effects back, so that the next owner
   * inherits neither a rest nor an effect.
   */
  reset(): void {
    this.model = this.attacker = null;
    this.dropEffects();
    this.lastAttackTime = 0;
  }

  get skillId(): number {
    return this.model?.id ?? 0;
  }
  get skillType(): number {
    return this.model?.skillType ?? SkillType.COMMON;
  }
  isCommon(): boolean {
    return this.skillType === SkillType.COMMON;
  }

  // ---------------------------------------------------------------- use

  inCD(): boolean {
    return BattleClock.tickTime - this.lastAttackTime <= (this.model?.cd ?? 0);
  }
  /** Until it can be used again: the very moment when its rest ends counts as over here. */
  isResting(): boolean {
    return BattleClock.tickTime - this.lastAttackTime < (this.model?.cd ?? 0);
  }
  /** Soon enough after the last use for the next blow of a series. */
  isLinkLastTime(): boolean {
    return BattleClock.tickTime - this.lastAttackTime <= linkMs;
  }

  /** Answers whom it hits. */
  use(actor: BattleActor, target: BattleActor | null = actor.lockedTarget): BattleActor[] {
    // Does not ask canUse; that is up to the caller. The rest and the actor's pause begin even
    // when nobody is hit.
    const { model } = this;
    if (!model) return [];
    actor.nextAttackTime = BattleClock.tickTime + model.actionTime;
    this.lastAttackTime = BattleClock.tickTime;
    if (actor.isMain) battleEvents.event(BattleEvent.MAIN_ROLE_PLAYSKILL, [this.skillId, model.cd]);
    this.attacker = actor;
    return this.getAttackTargets(actor, target);
  }

  canUse(actor: BattleActor, target: BattleActor | null = actor.lockedTarget): boolean {
    const { model } = this;
    // Buffs that forbid skills leave the common attack alone.
    if (!model || (!this.isCommon() && !actor.buffs.canUseSkill)) return false;
    if (this.isResting()) return false;
    // A skill on oneself needs neither a target nor reach, so this comes before both checks.
    if (model.targetType === TargetType.SELF) return true;
    if (!target || target.died) return false;
    return this.isInReach(actor, target) && this.canAttack(actor, target, actor.getDistance(target));
  }

  canAttack(actor: BattleActor, target: BattleActor, distance: number): boolean {
    const { model } = this;
    if (!model) return false;
    const { idx, rangeType, effectRadius } = model;
    // Needs at least two hits: with one enemy in its area the skill stays unused.
    if (idx === sweepingSkill) return this.getAttackTargets(actor, target).length > 1;
    if (idx === leapingSkill) return canLeap(actor, target, distance + target.radiusDistance);
    // Without a shape the reach that canUse has checked is enough.
    if (!rangeType) return true;
    if (!this.checkSkillTargetType(target.actorType)) return false;
    const dir = actor.getFaceDir(target.actorView);
    // Measured from the actor himself, with the area turned toward the target.
    return targetInHurtRange(rangeType, effectRadius, actor, target, dir, target.radiusDistance);
  }

  checkSkillTargetType(actorType: number | undefined): boolean {
    // An actor type without an entry in targetKinds is asked for as kind 0.
    return this.model?.config.hasSkillTargetType(targetKinds[actorType ?? -1] ?? 0) ?? false;
  }

  // ---------------------------------------------------------------- targets

  getAttackTargets(actor: BattleActor, target: BattleActor | null): BattleActor[] {
    switch (this.model?.targetType) {
      case TargetType.LOCKED:
        return target && !target.died && this.isInReach(actor, target) ? [target] : [];
      case TargetType.SELF:
        return actor.died ? [] : [actor];
      case TargetType.WEAKEST_ALLY:
        return this.findWeakestAlly(actor);
      case TargetType.AROUND_TARGET:
        return this.findAround(actor, target, target, square, actor.getEnemySideValue(), true);
      case TargetType.AROUND_CASTER:
        // The area lies around the actor, but the target still gives the direction and has to be
        // alive and in reach.
        return this.findAround(actor, actor, target, this.model.rangeType, actor.getEnemySideValue(), true);
      case TargetType.ALLIES_AROUND:
        return this.findAround(actor, actor, actor, this.model.rangeType, actor.getAlliedSideValue(), false);
      default:
        return [];
    }
  }

  /** Wide targets can be hit from further away. */
  private isInReach(actor: BattleActor, target: BattleActor): boolean {
    return actor.getDistance(target) <= (this.model?.attackDistance ?? 0) + target.radiusDistance;
  }

  private findWeakestAlly(actor: BattleActor): BattleActor[] {
    const { battle } = actor;
    let weakest: BattleActor | null = null;
    battle?.actorTeam.enumActors(actor.getAlliedSideValue(), (ally) => {
      // Whoever the actor could attack is no ally to help, even when the side fits.
      if (ally.died || battle.checkCanAttack(actor, ally) || !this.checkSkillTargetType(ally.actorType))
        return;
      // Compares hit points, not shares: an ally with 200 of 200 comes before one with 300 of
      // 1000. On a tie the first one found stays.
      if (!weakest || ally.hp < weakest.hp) weakest = ally;
    });
    return weakest ? [weakest] : [];
  }

  /**
   * Centre and target are separate: the centre is where the shape lies, while reach and direction
   * go from the actor to the target. With isAttack it collects those whom the actor can attack,
   * without it those whom he cannot.
   */
  private findAround(
    actor: BattleActor,
    centre: BattleActor | null,
    target: BattleActor | null,
    rangeType: number,
    side: number,
    isAttack: boolean,
  ): BattleActor[] {
    const { battle } = actor;
    const { model } = this;
    if (!battle || !model || !centre || !target || target.died || !this.isInReach(actor, target)) return [];
    // Without a shape, or when single targets are forced, the target alone is the answer and no
    // search takes place.
    if (!rangeType || BattleClock.forceSingle) return [target];
    const { effectRadius, aoeMax } = model;
    const dir = actor.getFaceDir(target.actorView);
    const found: BattleActor[] = [];
    battle.actorTeam.enumActors(side, (other) => {
      // An aoeMax of 0 sets no limit. Otherwise the first ones in the order of the team fill the
      // places, not the nearest.
      if (other.died || (aoeMax > 0 && found.length >= aoeMax)) return;
      if (!this.checkSkillTargetType(other.actorType)) return;
      if (!targetInHurtRange(rangeType, effectRadius, centre, other, dir, other.radiusDistance)) return;
      if (battle.checkCanAttack(actor, other) === isAttack) found.push(other);
    });
    const place = found.indexOf(target);
    // With 32 as the target, 30, 31, 32 becomes 32, 30, 31.
    if (place > 0) found.unshift(...found.splice(place, 1));
    return found;
  }

  // ---------------------------------------------------------------- effects

  /** Lets the effects of a use play at their times, counted from its start. */
  addEffectTimes(target: BattleActor | null, attacker: BattleActor, link = 0): void {
    const { model } = this;
    // A target that is missing or has no view is replaced by the attacker, so the effects play on
    // him.
    const aim = target?.actorView ? target : attacker;
    if (!model || !aim.actorView || hidesEffects(attacker)) return;
    this.attacker = attacker;
    const { config } = model;
    // Counting from the use keeps the effects in step with the blow even when this call comes some
    // ticks later.
    const start = this.lastAttackTime > 0 ? this.lastAttackTime : BattleClock.tickTime;
    // Fixed now for launchRule 1, so that a later turn of the attacker does not turn the effect.
    const launcherDir = config.launchRule === 1 ? attacker.dir : null;
    const { attackRatio } = attacker;
    const schedule = (effectId: number, delayMs: number, index: number): void => {
      // A faster attack shortens the delay: 400 ms at a ratio of 2 become 200. The ratio is taken
      // once, so a change of speed leaves waiting effects as they are.
      const time = start + delayMs / attackRatio;
      this.effectTimes.push(ScheduledEffect.create(effectId, time, index, launcherDir, attackRatio, aim));
    };
    const effects = model.isContinue ? [] : model.casterEffect;
    effects.forEach(({ key, value }, index) => {
      schedule(key, value, index);
    });
    const [blow, extraEffect = 0] = String(gameConf.attackEffect).split(',').map(Number);
    // The setting holds a blow and an effect, and link counts from 0. With "3,70" a common attack
    // with link 2, the third blow, adds effect 70 at once, numbered after the effects of the row.
    if (this.isCommon() && extraEffect && link + 1 === blow) schedule(extraEffect, 0, effects.length);
  }

  /** Plays what is due. */
  update(): void {
    const { effectTimes, attacker, model } = this;
    if (!effectTimes.length) return;
    // Effects of an attacker who has died or lost his view are dropped, not put off.
    if (!attacker?.actorView || attacker.died || !model) {
      this.dropEffects();
      return;
    }
    for (let index = 0; index < effectTimes.length; ) {
      const scheduled = effectTimes[index]!;
      if (scheduled.execTime > BattleClock.tickTime) {
        index++;
        continue;
      }
      // The next entry moves into this place, so index stays; moving on would skip it.
      effectTimes.splice(index, 1);
      this.play(scheduled, attacker, model);
      // Given back only after play has read its fields, since the pool may hand it out again.
      scheduled.recover();
    }
  }

  private play(
    { effect, target, effectIndex, launcherDir, playRatio }: ScheduledEffect,
    attacker: BattleActor,
    model: SkillData,
  ): void {
    // A target may have lost its view since the effect was scheduled; the effect is then used up
    // unseen.
    if (!effect || !target?.actorView) return;
    playEffect(effect, attacker, target, {
      distance: model.attackDistance * CELL_WIDTH,
      effectIndex,
      launcherDir,
      targetType: model.targetType,
      playRatio,
      flightMs: flightTimeOf(effect, attacker.getDistance(target)) || model.attackDistance,
      skillId: this.skillId,
    });
  }

  private dropEffects(): void {
    // splice empties the list first, so no entry that has gone back to the pool stays in it.
    for (const scheduled of this.effectTimes.splice(0)) scheduled.recover();
  }
}

/** Along a row, a column or a diagonal, over free cells. */
function canLeap(actor: BattleActor, target: BattleActor, cells: number): boolean {
  const dx = Math.abs(target.x - actor.x);
  const dy = Math.abs(target.y - actor.y);
  // Of two distances that are both above 0 only equal ones make a diagonal: 3 and 3 pass, 3 and 2
  // do not, 3 and 0 are a row.
  if (cells <= 0 || (dx && dy && dx !== dy)) return false;
  const way = dirVector(actor.getFaceDir(target.actorView));
  // Starts at the cell after the actor's own. From 10,10 toward 13,13 with 3 cells it tests 11,11,
  // 12,12 and 13,13. Without a map nothing counts as blocked.
  for (let step = 1; step <= cells; step++)
    if (actor.battle?.map?.isBlocked(actor.x + way.x * step, actor.y + way.y * step)) return false;
  return true;
}

/** By the player's wish, or for want of memory. */
function hidesEffects({ actorType, isMain, isMyPartner }: BattleActor): boolean {
  // For actors that are neither partners nor roles, such as monsters, this setting alone hides
  // effects.
  if (!isMain && gameGlobal.manager.system.systemIgnoreOthersEffect) return true;
  const { showLevel } = resourceGc;
  if (actorType === ActorType.PARTNER)
    return (
      showLevel <= (isMyPartner ? DisplayLevel.SELF_PARTNER_SKILL_EFFECT : DisplayLevel.PARTNER_SKILL_EFFECT)
    );
  // A lower showLevel shows less; the level named here is itself already hidden.
  return actorType === ActorType.ROLE && showLevel <= DisplayLevel.PLAYER_SKILL_EFFECT;
}

/** One of the sounds that the row has for the player's sex. */
export function playSkillSound({ soundIds }: Data.Skill): void {
  const { soundShield, sound, manager } = gameGlobal;
  if (!soundIds || !manager.system.canPlayThese()) return;
  // Semicolons part the sexes and commas the sounds: of "11,12;21" sex 0 draws from 11 and 12, sex
  // 1 gets 21. A sex without a group gives an empty list.
  const ids = soundIds.split(';')[manager.player.me.sex]?.split(',').map(Number) ?? [];
  void sound?.playSound(soundShield?.getRandSoundId(ids) ?? 0);
}
