import { Data } from '#data';

/** What an actor looks like; 0 is the look it was born with. */
export function resolveBodyId(bodyId: number | undefined, _weaponId?: number, _wingId?: number): number {
  return bodyId || 0;
}

export function resolveWeaponId(weaponId: number | undefined, _bodyId?: number, _wingId?: number): number {
  return weaponId || 0;
}

export function getRoleResourceId(id: number): number {
  return Data.getRoleModel(id)?.resourceId ?? id;
}
