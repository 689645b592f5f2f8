import { PetPickupFlyImage } from './PetPickupFlyImage';
import { ScatteringDropItem } from './ScatteringDropItem';

export const views = { ScatteringDropItem };

/** Without a layout of their own. */
export const components = { PetPickupFlyImage };

declare global {
  interface ViewClasses extends Readonly<typeof views>, Readonly<typeof components> {}
}
