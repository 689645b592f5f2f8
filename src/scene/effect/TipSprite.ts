import { DisplayNode, type Easing, Tween, timers } from '#engine';
import { ObjectPool } from '../../base/ObjectPool';
import { SceneMap } from '../map/SceneMap';
import { SceneLayer, type SceneObj } from '../types';

/** Something small that floats over the map for a moment and goes back to its pool. */
export abstract class TipSprite extends DisplayNode implements SceneObj {
  layerType: number = SceneLayer.TIPS;

  start(): void {
    this.alpha = 1;
    SceneMap.shared?.addSceneObj(this);
  }

  stop(): void {
    this.onRemoveFromScene();
  }

  onAddToScene(): void {}

  onRemoveFromScene(): void {
    this.removeSelf();
    ObjectPool.put(this);
  }

  /** Two movements at once; the end of the second ends the tip. */
  toDouble(
    first: Partial<this>,
    firstMs: number,
    second: Partial<this>,
    secondMs: number,
    secondDelayMs = 0,
    firstEase?: Easing,
    secondEase?: Easing,
  ): void {
    Tween.to<this>(this, first, firstMs, { ease: firstEase });
    Tween.to<this>(this, second, secondMs, {
      ease: secondEase,
      delayMs: secondDelayMs,
      complete: () => this.stop(),
    });
  }

  /** Nothing of this play may reach into the next. */
  reset(): void {
    Tween.clearAll(this);
    timers.clearAll(this);
    this.scaleX = this.scaleY = this.alpha = 1;
    this.layerType = SceneLayer.TIPS;
  }
}
