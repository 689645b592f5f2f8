import { ObjectPool } from '../../shell/ObjectPool';
import type { SceneFigure } from '../types';

const usualDistance = 200;

/** Who plays an effect on whom. Taken from the pool for one call and put back at once. */
export class EffectParams {
  curFromActor: SceneFigure | null = null;
  /** May be the launcher. */
  curTargetActor: SceneFigure | null = null;
  /** Pixels that a projectile flies when it has no other target. */
  distance = usualDistance;
  /** Among the effects of the skill; picks the entry of each rule. */
  effectIndex = 0;
  /** The launcher's direction when the skill began; null: the present one. */
  launcherDir: number | null = null;
  targetType = 0;

  static create(): EffectParams {
    return ObjectPool.get(EffectParams);
  }

  setData(
    launcher: SceneFigure | null,
    target: SceneFigure | null,
    distance = usualDistance,
    effectIndex = 0,
    launcherDir: number | null = null,
    targetType = 0,
  ): this {
    this.curFromActor = launcher;
    this.curTargetActor = target;
    this.distance = distance;
    this.effectIndex = effectIndex;
    this.launcherDir = launcherDir;
    this.targetType = targetType;
    return this;
  }

  reset(): void {
    this.curFromActor = this.curTargetActor = null;
  }
}
