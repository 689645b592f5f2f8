import { Data } from '#data';
import { ObjectPool } from '../../shell/ObjectPool';
import { isMirrored } from '../actor/motions';
import { SkillEffectClip } from './SkillEffectClip';

/** The effect's `direction` for clips that are drawn for one side and turn with their launcher. */
const withLauncher = 3;

/** An effect on an actor. */
export class SplashEffectClip extends SkillEffectClip {
  static create(
    skillId: number,
    playRatio: number,
    effectId: number,
    effectIndex: number,
    direction: number,
    launcherDir: number | null = null,
  ): SplashEffectClip {
    const row = Data.getSkillEffect(effectId)!;
    const clip = ObjectPool.get(SplashEffectClip);
    clip.initEffect(skillId, playRatio, row, effectIndex, direction, launcherDir);
    clip.loopCount = 0;
    const mirrored =
      row.direction === withLauncher
        ? launcherDir === null || isMirrored(launcherDir)
        : isMirrored(direction);
    if (mirrored && !clip.extScale) clip.scaleX = -Math.abs(clip.scaleX);
    return clip;
  }

  override recycle(): void {
    ObjectPool.put(this);
  }
}
