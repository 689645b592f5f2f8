/*
 * Makes the building that fits the type in its row; a missing row gives null as well, since its
 * type is then undefined.
 */
import { Data } from '#data';
import { BuildingType } from '../codes';
import { EffectZoneBuilding } from './EffectZoneBuilding';
import { SafeZoneBuilding } from './SafeZoneBuilding';

/** Null for types that show nothing. */
export function createBuilding(id: number, buildingId: number): SafeZoneBuilding | EffectZoneBuilding | null {
  const type = Data.getObjectBuilding(buildingId)?.type;
  if (type === BuildingType.SAFE_ZONE) return new SafeZoneBuilding(id, buildingId);
  return type === BuildingType.EFFECT_ZONE ? new EffectZoneBuilding(id, buildingId) : null;
}
