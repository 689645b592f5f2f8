/*
 * Carries a drop's picture to a pet in two phases. `create` takes an image from the pool and `fly`
 * starts a step on each frame: first the drop rests on the ground, then its icon chases the pet
 * until it arrives or the pet is no longer displayed. Both ends go through `ObjectPool.put`.
 */
import { type Point, timers } from '#engine';
import { ImageView } from '../../base/component/ImageView';
import type { BattleActor } from '../../battle/actor/BattleActor';
import { BattleClock } from '../../scene/BattleClock';
import { SceneMap } from '../../scene/map/SceneMap';
import { SceneLayer } from '../../scene/types';
import { ObjectPool } from '../../shell/ObjectPool';
import type { ScatteringDropItem } from './ScatteringDropItem';

const size = 46;
/** The drop lies on while the pet turns to it. */
const restMs = 1000;
const pixelsPerSecond = 750;

/** The picture of a drop on its way to the pet that gathers it. */
export class PetPickupFlyImage extends ImageView {
  private drop: ScatteringDropItem | null = null;
  private pet: BattleActor | null = null;
  private moving = false;
  /**
   * While resting, the moment the rest ends; while moving, the time of the previous step.
   */
  private time = 0;
  private readonly goal: Point = { x: 0, y: 0 };

  static create(drop: ScatteringDropItem): PetPickupFlyImage {
    const image = ObjectPool.get(PetPickupFlyImage);
    image.drop = drop;
    return image;
  }

  constructor() {
    super();
    this.width = this.height = size;
    this.anchorX = this.anchorY = 0.5;
  }

  fly(pet: BattleActor, x: number, y: number): void {
    this.pet = pet;
    this.x = x;
    this.y = y;
    this.time = BattleClock.tickTime + restMs;
    SceneMap.shared?.getLayer(SceneLayer.EFFECTS)?.addChild(this);
    timers.frameLoop(1, this, this.step);
  }

  reset(): void {
    timers.clearAll(this);
    this.removeSelf();
    this.drop?.remove();
    this.drop = this.pet = null;
    this.skin = '';
    this.moving = false;
  }

  private step(): void {
    const now = BattleClock.tickTime;
    if (!this.moving) {
      // Without a layer to lie on, the image doesn't wait out the rest.
      if (now < this.time && this.displayed) return;
      // Read before `remove`, which gives the drop back to its pool, where it may soon show
      // another item. Clearing the field then keeps `reset` from removing that reused drop.
      this.skin = this.drop?.icon.skin ?? '';
      this.drop?.remove();
      this.drop = null;
      this.moving = true;
      this.time = now;
      return;
    }
    const view = this.pet?.actorView;
    // Measured by the battle clock, not by frames: 16 ms give 12 pixels.
    const way = (pixelsPerSecond * (now - this.time)) / 1000;
    this.time = now;
    if (!view?.displayed) {
      ObjectPool.put(this);
      return;
    }
    // Asked anew on each step, since the pet may walk on.
    const { x, y } = view.getBodyCenter(false, this.goal);
    const distance = Math.hypot(x - this.x, y - this.y);
    // Arrival also covers distance 0, which would otherwise be a divisor below.
    if (distance <= way) {
      ObjectPool.put(this);
      return;
    }
    this.x += ((x - this.x) * way) / distance;
    this.y += ((y - this.y) * way) / distance;
  }
}
