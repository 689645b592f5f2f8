/*
 * Shows a resource picture on the item layer, either lying at its place or thrown there in an arc.
 * Sprites are pooled: `createItem` takes one out and `recover` puts it back. The whole pool can be
 * dropped after a delay, a countdown that the next `createItem` cancels.
 */
import { type Point, Tween, timers } from '#engine';
import { ImageView } from '../../base/component/ImageView';
import { SceneMap } from '../../scene/map/SceneMap';
import { SceneLayer } from '../../scene/types';
import { ObjectPool } from '../../shell/ObjectPool';
import { flyInArc } from './flyInArc';

/** Experience or gold that a copy throws out; its panel flies it on to a counter. */
export class ResourceDropSprite extends ImageView {
  /**
   * Share of the arc covered so far; `flyInArc` tweens it.
   */
  flight = 0;

  static createItem(
    resourceId: number,
    x: number,
    y: number,
    from?: Point & { callback?(): void },
  ): ResourceDropSprite {
    timers.clear(ResourceDropSprite, ResourceDropSprite.disposePool);
    const sprite = ObjectPool.get(ResourceDropSprite);
    sprite.skin = `dropItem.d/${resourceId}.png`;
    sprite.x = x;
    sprite.y = y;
    // It grows from a fifth of its size: halfway through the flight the scale is 0.6.
    if (from) flyInArc(sprite, from, { x, y }, from.callback, 0.2);
    SceneMap.shared?.getLayer(SceneLayer.ITEMS)?.addChild(sprite);
    return sprite;
  }

  /** The pool goes unless another sprite is wanted until then. */
  static delayDisposePool(ms: number): void {
    timers.once(ms, ResourceDropSprite, ResourceDropSprite.disposePool);
  }

  static disposePool(): void {
    ObjectPool.dispose(ResourceDropSprite);
  }

  constructor() {
    super();
    this.anchorX = this.anchorY = 0.5;
  }

  recover(): void {
    ObjectPool.put(this);
  }

  reset(): void {
    this.removeSelf();
    Tween.clearAll(this);
    this.skin = '';
    // A flight cut short leaves the sprite small, so the next user would inherit that scale.
    this.scaleX = this.scaleY = 1;
  }
}
