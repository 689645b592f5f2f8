import { named } from '../core/named';
import { unbuiltManager } from '../core/unbuiltManager';
import { BagManager } from './bag/BagManager';
import { EquipManager } from './equip/EquipManager';

/** By their properties of the hub; "game/managers.ts" has the order in which they are created. */
export const managers = {
  equip: named('EquipManager', EquipManager),
  quickUse: named('QuickUseManager', unbuiltManager()),
  bag: named('BagManager', BagManager),
  smelt: named('SmeltManager', unbuiltManager()),
};
