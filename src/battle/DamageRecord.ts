import type { Data } from '#data';
import type { ActorView } from '../scene/actor/ActorView';
import { ObjectPool } from '../shell/ObjectPool';
import type { BattleActor } from './actor/BattleActor';

/** Where a figure stood: map pixels and direction. */
export interface StartInfo {
  x: number;
  y: number;
  dir: number;
}

/** A hit on its way to its target. Pooled: `create` one, and `recover` it once it has landed. */
export class DamageRecord {
  /** Change of health: below 0 for damage. */
  damage = 0;
  damageShield = 0;
  /** One of `DamageType`, but no miss. */
  damageType = 0;
  /** Part of the damage that is shown on its own. */
  cutDamage = 0;
  type = 0;
  time = 0;
  effectId = 0;
  critEffectId = 0;
  skillId = 0;
  attacker: BattleActor | null = null;
  /** -1 without a skill. */
  skillType = -1;
  skillCrashType = 0;
  isStrongHit = false;
  isVibrate = false;
  /** Earlier hits of the attack with the same effect. */
  effectCount = 0;
  readonly attackerStartInfo: StartInfo = { x: 0, y: 0, dir: -1 };
  readonly targetStartInfo: StartInfo = { x: 0, y: 0, dir: -1 };
  isDead = false;
  /** This client made the hit, not the server. */
  isClient = false;
  /** The first hit of an attack: the target may react. */
  buff = false;
  skillConfig: Data.Skill | null = null;
  /** Skills with which the target answers its death. */
  triggerSkills: readonly number[] | null = null;
  linkNum = 0;
  showHurt = 0;
  showHurtShield = 0;

  static create(): DamageRecord {
    return ObjectPool.get(DamageRecord);
  }

  recover(): void {
    ObjectPool.put(this);
  }

  reset(): void {
    this.damage = this.damageShield = this.damageType = this.cutDamage = this.type = this.time = 0;
    this.effectId = this.critEffectId = this.skillId = this.skillCrashType = this.effectCount = 0;
    this.linkNum = this.showHurt = this.showHurtShield = 0;
    this.skillType = -1;
    this.isStrongHit = this.isVibrate = this.isDead = this.isClient = this.buff = false;
    this.attacker = this.skillConfig = this.triggerSkills = null;
    noteStart(this.attackerStartInfo, null);
    noteStart(this.targetStartInfo, null);
  }
}

/** Keeps where the figure stands now. */
export function noteStart(info: StartInfo, figure: Pick<ActorView, 'x' | 'y' | 'dir'> | null): void {
  info.x = figure?.x ?? 0;
  info.y = figure?.y ?? 0;
  info.dir = figure?.dir ?? -1;
}
