import { DisplayNode, Ease, type Easing, timers } from '#engine';
import { ObjectPool } from '../../shell/ObjectPool';
import { SceneMap } from '../map/SceneMap';
import { SceneLayer, type SceneObj } from '../types';

/** Where a tip goes in its life. It ends when it has faded. */
export interface TipFlight {
  delayMs?: number;
  moveMs: number;
  /** Points from where it starts. */
  x?: number;
  y?: number;
  /** At the end of the way. */
  scale?: number;
  ease?: Easing;
  /** Counted like the way from the end of the delay. */
  fadeAtMs: number;
  fadeMs?: number;
}

/**
 * Something small that floats over the map for a moment and goes back to its pool. Dozens are in the air at once, so
 * they move by themselves: a step allocates nothing.
 */
export abstract class TipSprite extends DisplayNode implements SceneObj {
  layerType: number = SceneLayer.TIPS;

  private flight: TipFlight | null = null;
  private elapsedMs = 0;
  private startX = 0;
  private startY = 0;
  private startScale = 1;

  start(flight: TipFlight): void {
    this.alpha = 1;
    this.flight = flight;
    this.elapsedMs = -(flight.delayMs ?? 0);
    this.startX = this.x;
    this.startY = this.y;
    this.startScale = this.scaleX;
    SceneMap.shared?.addSceneObj(this);
    timers.frameLoop(1, this, this.step);
  }

  stop(): void {
    this.onRemoveFromScene();
  }

  onAddToScene(): void {}

  onRemoveFromScene(): void {
    this.removeSelf();
    ObjectPool.put(this);
  }

  /** Nothing of this flight may reach into the next. */
  reset(): void {
    timers.clear(this, this.step);
    this.flight = null;
    this.scaleX = this.scaleY = this.alpha = 1;
    this.layerType = SceneLayer.TIPS;
  }

  private step(): void {
    const { flight } = this;
    if (!flight) return;
    this.elapsedMs += timers.deltaMs;
    if (this.elapsedMs < 0) return;
    const { moveMs, x = 0, y = 0, scale, ease = Ease.linear, fadeAtMs, fadeMs = 0 } = flight;
    const share = ease(Math.min(1, this.elapsedMs / moveMs));
    this.placeAt(this.startX + x * share, this.startY + y * share);
    if (scale !== undefined) {
      this.scaleX = this.scaleY = this.startScale + (scale - this.startScale) * share;
    }
    const faded = this.elapsedMs - fadeAtMs;
    if (faded >= fadeMs) this.stop();
    else if (faded > 0) this.alpha = 1 - faded / fadeMs;
  }
}
