/*
 * Moves an effect clip along a straight way by a tween. `create` takes a clip from the pool and
 * sets it up, `to` starts the movement, and its completion ends the play, which puts the clip
 * back.
 */
import { Data } from '#data';
import { type Easing, Tween } from '#engine';
import { ObjectPool } from '../../shell/ObjectPool';
import { SkillEffectClip } from './SkillEffectClip';

/** A projectile: it holds its last frame until it arrives. */
export class FlyEffectClip extends SkillEffectClip {
  static create(
    skillId: number,
    playRatio: number,
    effectId: number,
    effectIndex: number,
    direction: number,
  ): FlyEffectClip {
    const clip = ObjectPool.get(FlyEffectClip);
    clip.initEffect(skillId, playRatio, Data.getSkillEffect(effectId)!, effectIndex, direction);
    clip.loopCount = -1;
    return clip;
  }

  /** Ends where it arrives. */
  to(place: { x: number; y: number }, durationMs: number, ease?: Easing): void {
    Tween.to<FlyEffectClip>(this, place, durationMs, { ease, complete: () => this.onStopped() });
  }

  /**
   * The tween goes first: `super` recycles the clip, and a tween still running would move its next
   * play.
   */
  override onStopped(): void {
    Tween.clearAll(this);
    super.onStopped();
  }

  override recycle(): void {
    ObjectPool.put(this);
  }
}
