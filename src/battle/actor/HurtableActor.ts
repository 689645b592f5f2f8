/*
 * Holds back damage until its time on the battle clock, then applies it to the actor and shows it.
 * Records wait in `skillDamages`; `updateDamage` takes out those that are due, changes hp and
 * shield, and plays numbers, effects, sound and map shakes before it recovers the record. When a
 * hit in that pass sets `died`, the records still waiting are settled at once and just their
 * numbers come later. Changes from buffs go past this queue through `buffHurt`. The end has two
 * steps: `onDeath` halts all motion and enters the dying state, and `onDying` has the actor
 * removed.
 */
import { Data } from '#data';
import { timers } from '#engine';
import { BattleClock } from '../../scene/BattleClock';
import { CombatTips } from '../../scene/effect/CombatTips';
import { DamageType } from '../../scene/effect/effectCodes';
import { CELL_WIDTH } from '../../scene/map/cells';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { ActorState, ActorType, FightType, SkillType } from '../codes';
import { RemoveActorCmd } from '../commands/RemoveActorCmd';
import type { DamageRecord } from '../DamageRecord';
import { playEffect } from '../skill/playEffect';
import type { BattleActor } from './BattleActor';
import { WalkingActor } from './WalkingActor';

/** After this time the server will not answer an attack any more. */
const answerMs = 5000;
const shakes = {
  hit: { amplitude: 5, count: 1, stepMs: 20 },
  death: { amplitude: 10, count: 2, stepMs: 30 },
} as const;

/** How hits land on an actor. The server has decided them; here they wait for the blow that is seen. */
export abstract class HurtableActor extends WalkingActor {
  /**
   * Not sorted by time, so a reader has to look at the whole list. Whoever takes a record out also
   * has to recover it, once and after its last use.
   */
  readonly skillDamages: DamageRecord[] = [];
  curHurtAttacker: BattleActor | null = null;
  /** The screen shakes when the actor dies, if its kind does so (`canShake`) and its row, too. */
  canShake = false;
  isShake = false;
  /** The figure flashes when the player hits it. */
  protected flashes = true;
  /** When attacks on this actor began, by skill, oldest first. */
  private readonly hitStartTimes = new Map<number, number[]>();

  // ---------------------------------------------------------------- waiting hits

  setSkillHitStartTime(skillId: number): void {
    const times = this.hitStartTimes.get(skillId);
    if (times) times.push(BattleClock.tickTime);
    else this.hitStartTimes.set(skillId, [BattleClock.tickTime]);
  }

  /** The server may leave out the answer to an attack; the next hit must not take the time of that one. */
  takeSkillHitStartTime(skillId: number): number | undefined {
    const times = this.hitStartTimes.get(skillId);
    let time = times?.shift();
    // An age of exactly 5000 ms still counts. At tick 12000 with [6000, 11000], the first is 6000
    // ms old and is dropped, and 11000 is returned. When all are too old, the result is undefined.
    while (time !== undefined && BattleClock.tickTime - time > answerMs) time = times!.shift();
    return time;
  }

  protected updateDamage(): void {
    const { skillDamages } = this;
    if (this.died || !skillDamages.length) return;
    for (let index = 0; index < skillDamages.length; ) {
      const record = skillDamages[index]!;
      if (record.time > BattleClock.tickTime) {
        // The index moves on only past records that stay; after a splice the next record slides
        // into the same place.
        index++;
        continue;
      }
      // First, so that an error does not let it land again and again.
      skillDamages.splice(index, 1);
      this.excuteOnDamage(record);
      this.shakeMap(record);
      // Last, because the landing and the shake both read the record.
      record.recover();
    }
    // A last attack may put off `died`; then the later records stay in the list and land in their
    // own time.
    if (this.died) this.sufferRest();
  }

  /**
   * Discards the waiting hits without applying them. `splice(0)` empties the shared list before
   * the first record is recovered.
   */
  protected dropDamage(): void {
    for (const record of this.skillDamages.splice(0)) record.recover();
  }

  /** The dead lose at once what was still to come; the numbers keep their times. */
  private sufferRest(): void {
    for (const record of this.skillDamages.splice(0)) {
      this.changeHp(record.damage);
      this.changeShield(record.damageShield);
      if (record.showHurt < 0) {
        const { attacker, showHurt, showHurtShield, damageType, cutDamage, skillConfig } = record;
        // Copied, since the record is recovered below, long before the timer reads these values.
        const numbers = { attacker, showHurt, showHurtShield, damageType, cutDamage, skillConfig };
        // What the loop in `updateDamage` left lies in the future: a record for 1300 at tick 1000
        // shows its number after 300 ms.
        timers.once(record.time - BattleClock.tickTime, this, () => this.showNumbers(numbers));
      }
      record.recover();
    }
  }

  // ---------------------------------------------------------------- a hit lands

  private excuteOnDamage(record: DamageRecord): void {
    const { skillId } = record;
    // An attacker without an id counts as none.
    const attacker = record.attacker?.id ? record.attacker : null;
    // Several hits can be due in one pass. Those after the deadly one still change hp and shield,
    // but must not kill again or show anything here.
    const wasDead = this.died;
    this.changeHp(record.damage);
    this.changeShield(record.damageShield);
    if (!wasDead) {
      if (attacker && battleEvents.hasListener(BattleEvent.BATTLE_SKILL_EFFECT)) {
        const hit = { attackerId: attacker.id, hurts: [record.damage], skillId };
        battleEvents.event(BattleEvent.BATTLE_SKILL_EFFECT, hit);
      }
      // Death follows the flag in the record; hp is not compared with zero here.
      if (record.isDead) this.dieOf(attacker, record.triggerSkills);
      this.showNumbers(record);
      if (attacker?.actorView && skillId > 0) this.showHit(record, attacker, skillId);
      if (this.flashes && attacker?.actorType === ActorType.MAIN_ROLE) this.actorView?.playHitEffect();
    }
    this.buffs.onAttacked();
  }

  /** Some answer their death with a last attack. */
  private dieOf(killer: BattleActor | null, triggerSkills: readonly number[] | null): void {
    const last = triggerSkills?.[0];
    const die = (): void => {
      this.died = true;
    };
    if (last && this.mayAttack) this.attack(this.dir, last, killer, 0, die);
    else die();
    this.battle?.kill(killer, this.self);
  }

  private showNumbers({
    attacker,
    showHurt,
    showHurtShield,
    damageType,
    cutDamage,
    skillConfig,
  }: Pick<
    DamageRecord,
    'attacker' | 'showHurt' | 'showHurtShield' | 'damageType' | 'cutDamage' | 'skillConfig'
  >): void {
    // Numbers appear when the main actor is hit or the attacker is on the player's side, which
    // keeps fights among others quiet.
    if (!this.actorView || !(this.isMain || isPlayers(attacker))) return;
    // Losses are negative: -80 hp and -20 shield show as -100.
    const value = showHurt + showHurtShield;
    if (this.battle?.fightType === FightType.TORTOISE_RACE) {
      CombatTips.onFlyTipForTortoiseRace(this.self, value);
      return;
    }
    // Without an attacker a loss is not drawn, while zero or a gain is.
    if (attacker || value >= 0) CombatTips.blood(this.self, attacker, value, damageType, skillConfig);
    // The cut is a second number and shows as a loss whatever its sign: 30 gives -30.
    if (cutDamage && attacker) CombatTips.blood(this.self, attacker, -Math.abs(cutDamage), DamageType.CUT);
  }

  private showHit(record: DamageRecord, attacker: BattleActor, skillId: number): void {
    if (this.showSkillEffect(record)) {
      const distance = (record.skillConfig?.attackDistance ?? 0) * CELL_WIDTH;
      for (const effectId of [record.effectId, record.critEffectId]) {
        if (effectId)
          playEffect(Data.getSkillEffect(effectId), attacker, this.self, { distance, skillId, isHit: true });
      }
      if (attacker.actorType === ActorType.MAIN_ROLE) this.playHurtSound(attacker, record.skillConfig);
    }
    // Outside the effect filter, so the actor reacts even when the effects of others are hidden. A
    // positive `showHurt` causes no reaction.
    if (record.showHurt <= 0) this.hurtBy(attacker, record.isStrongHit, record.buff);
  }

  private shakeMap({ isVibrate, isDead, attacker }: DamageRecord): void {
    const map = this.battle?.map;
    if (isVibrate) {
      const { amplitude, count, stepMs } = shakes.hit;
      map?.dirEarthQuake(attacker?.actorView?.dir ?? 0, amplitude, count, stepMs);
    }
    if (isDead && this.canShake && this.isShake) {
      const { amplitude, count, stepMs } = shakes.death;
      map?.dirEarthQuake(0, amplitude, count, stepMs, true);
    }
  }

  // ---------------------------------------------------------------- reactions

  /** `isFirst`: of the hits of one attack. */
  hurtBy(attacker: BattleActor, _isStrong: boolean, _isFirst: boolean): void {
    this.curHurtAttacker = attacker;
  }

  protected showSkillEffect({ attacker }: DamageRecord): boolean {
    // With the setting on, just the effects of the main role and of partners on its own side
    // remain.
    if (!gameGlobal.manager.system.systemIgnoreOthersEffect) return true;
    const isOwnPartner = attacker?.actorType === ActorType.PARTNER && attacker.isSelfSide;
    return attacker?.actorType === ActorType.MAIN_ROLE || isOwnPartner;
  }

  /** Monsters cry out. */
  private playHurtSound(attacker: BattleActor, skill: Data.Skill | null): void {
    const isMonster = this.actorType === ActorType.MONSTER || this.actorType === ActorType.BOSS;
    if (
      !isMonster ||
      !skill ||
      (skill.skillType === SkillType.COMMON && attacker.actorType === ActorType.ROLE)
    )
      return;
    const { sound, soundShield } = gameGlobal;
    void sound?.playSound(soundShield?.getRandSoundId(skill.hurtSoundIds ?? []) ?? 0);
  }

  /** A change that comes from a buff (`buffIndex` above 0) or from the server itself. */
  buffHurt(
    buffIndex: number,
    isDead: boolean,
    changeHp: number,
    showHp: number,
    changeMp: number,
    changeShield: number,
    tips = true,
  ): void {
    if (changeHp) this.changeHp(changeHp);
    if (changeMp) this.mp += changeMp;
    if (changeShield) this.changeShield(changeShield);
    const caster = this.battle?.getBattleActorById(this.buffs.getBuff(buffIndex)?.userId ?? 0) ?? null;
    // `isDead` takes effect only with a buff; for a change with `buffIndex` 0 the death is not
    // carried out here.
    if (buffIndex > 0 && isDead) {
      this.died = true;
      this.battle?.kill(caster, this.self);
    }
    if (tips) CombatTips.blood(this.self, caster, showHp);
  }

  // ---------------------------------------------------------------- death

  protected onDeath(): void {
    // First, so that an actor killed in mid-throw settles on the cell where it is now, and the end
    // callback of the throw clears `isStiff` before the dying state begins.
    this.endFlight();
    this.isMoving = this.isAttacking = this.isForcedMovement = false;
    // Also makes a path answer that is still under way count as outdated, so the dead don't start
    // walking.
    this.dropPath();
    this.setMotionEndHandler();
    this.endContinueEffect();
    // A frozen figure could not fall.
    this.buffs.showLook();
    this.actorView?.play();
    this.changeState(ActorState.DYING);
    this.actorView?.removeLockMovieClip();
    gameGlobal.manager.drop.doDropActorItems(this.id);
  }

  protected onDying(): void {
    if (!this.isDisabled) this.removeDead();
  }

  /** The body fades, then the actor leaves. */
  protected removeDead(): void {
    this.actorView?.enableHeadBar(false);
    RemoveActorCmd.create(this.id, true);
  }

  /**
   * Implementations must run `onEnd` when the attack is over: `dieOf` relies on it to set `died`
   * after a last attack.
   */
  abstract attack(
    dir: number,
    skillId: number,
    target: BattleActor | null,
    linkNum: number,
    onEnd?: (() => void) | null,
    passiveSkillIds?: readonly number[],
  ): void;
}

function isPlayers(attacker: BattleActor | null): boolean {
  return (
    !!attacker && (attacker.actorType === ActorType.MAIN_ROLE || attacker.isMyPartner || attacker.isMyDivided)
  );
}
