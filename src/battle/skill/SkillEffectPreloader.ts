import { Data } from '#data';
import { timers } from '#engine';
import { SkeletonPool } from '../../base/animation/SkeletonPool';

const pauseMs = 1000;

/** Loads the skeletons of skills one after another, so that their first use does not make the battle wait. */
export class SkillEffectPreloader {
  static createPreloadInOrder(skillIds: readonly number[], intervalMs = pauseMs): void {
    const preloader = new SkillEffectPreloader([...skillIds]);
    timers.loop(intervalMs, preloader, preloader.next);
    preloader.next();
  }

  private constructor(private readonly skillIds: number[]) {}

  /** From the end of the list. */
  private next(): void {
    const skillId = this.skillIds.pop();
    if (skillId === undefined) {
      timers.clearAll(this);
      return;
    }
    for (const { key } of Data.getSkill(skillId)?.casterEffect ?? []) {
      const effect = Data.getSkillEffect(key);
      if (!effect?.skeleton) continue;
      // An effect that does not come is missing in the battle, too, and is reported there.
      SkeletonPool.preLoad(`fight.d/effect/${effect.idx}/0.sk`).catch(() => {});
    }
  }
}
