/*
 * Lists the drop classes in two groups, one with layouts and one without, and merges both into
 * `ViewClasses`.
 */
import { PetPickupFlyImage } from './PetPickupFlyImage';
import { ResourceDropSprite } from './ResourceDropSprite';
import { ScatteringDropItem } from './ScatteringDropItem';

export const views = { ScatteringDropItem };

/** Without a layout of their own. */
export const components = { PetPickupFlyImage, ResourceDropSprite };

declare global {
  interface ViewClasses extends Readonly<typeof views>, Readonly<typeof components> {}
}
