import { DisplayNode } from '#engine';
import type { Companion, TappableSceneObj } from '../types';

/** Layers also hold plain nodes. */
type MaybeSceneObj = DisplayNode &
  Partial<Pick<TappableSceneObj, 'isClick' | 'checkClick' | 'onRemoveFromScene'>>;

/** One layer of scene objects. */
export class SceneLayerNode extends DisplayNode {
  private sortsByDepth = false;

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  /** From now on whoever stands further down the map is in front; equals go by their z-order. */
  sortByDepth(): void {
    this.sortsByDepth = true;
    this.orderChildren();
  }

  /** Offers a tap to the children from the topmost down until one takes it. */
  offerTap(x: number, y: number): boolean {
    let isShared = false;
    const order: readonly MaybeSceneObj[] = this.drawOrder();
    for (let index = order.length - 1; index >= 0; index--) {
      const child = order[index]!;
      const answer = child.isClick && child.checkClick?.(x, y);
      if (answer === true) return true;
      isShared ||= answer === 'shared';
    }
    return isShared;
  }

  /** Leaving objects may take others along, also from this layer. */
  clear(): void {
    const children: readonly MaybeSceneObj[] = [...this.children];
    for (const child of children) if (child.parent === this) child.onRemoveFromScene?.();
    this.removeChildren();
  }

  protected override isAbove(child: DisplayNode, other: DisplayNode): boolean {
    if (!this.sortsByDepth) return super.isAbove(child, other);
    const childY = this.depthOf(child);
    const otherY = this.depthOf(other);
    return childY === otherY ? super.isAbove(child, other) : childY > otherY;
  }

  private depthOf(child: DisplayNode): number {
    const { companionOf } = child as Companion;
    return companionOf?.parent === this ? companionOf.y : child.y;
  }
}
