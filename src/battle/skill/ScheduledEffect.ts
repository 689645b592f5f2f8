import { Data } from '#data';
import { ObjectPool } from '../../shell/ObjectPool';
import type { BattleActor } from '../actor/BattleActor';

/** An effect of a skill that waits for its moment. Pooled. */
export class ScheduledEffect {
  effect: Data.SkillEffect | null = null;
  /** Ms of the battle clock. */
  execTime = 0;
  playRatio = 1;
  target: BattleActor | null = null;
  /** Place among the caster effects of the skill. */
  effectIndex = 0;
  /** Null: where the attacker looks when the effect plays. */
  launcherDir: number | null = null;

  static create(
    effectId: number,
    execTime: number,
    effectIndex: number,
    launcherDir: number | null,
    playRatio: number,
    target: BattleActor,
  ): ScheduledEffect {
    const scheduled = ObjectPool.get(ScheduledEffect);
    scheduled.effect = Data.getSkillEffect(effectId);
    scheduled.execTime = execTime;
    scheduled.effectIndex = effectIndex;
    scheduled.launcherDir = launcherDir;
    scheduled.playRatio = playRatio;
    scheduled.target = target;
    return scheduled;
  }

  recover(): void {
    ObjectPool.put(this);
  }

  reset(): void {
    this.effect = this.target = null;
  }
}
