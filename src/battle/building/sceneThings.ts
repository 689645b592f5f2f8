/*
 * Offers the makers of buildings and tombstones in the shape that `sceneThingFactories` asks for.
 * Here the caller names the building's type; it is not looked up in the row.
 */
import type { sceneThingFactories } from '../actorFactories';
import { BuildingType } from '../codes';
import { BossTombstone } from './BossTombstone';
import { EffectZoneBuilding } from './EffectZoneBuilding';
import { SafeZoneBuilding } from './SafeZoneBuilding';

const buildings: Readonly<Record<number, typeof SafeZoneBuilding | typeof EffectZoneBuilding | undefined>> = {
  [BuildingType.SAFE_ZONE]: SafeZoneBuilding,
  [BuildingType.EFFECT_ZONE]: EffectZoneBuilding,
};

/** What stands on the map and is no actor. */
export const sceneThings = {
  building: (id, buildingId, type) => {
    // A type without an entry gives undefined, and so null.
    const Building = buildings[type];
    return Building ? new Building(id, buildingId) : null;
  },
  tombstone: () => new BossTombstone(),
} satisfies typeof sceneThingFactories;
