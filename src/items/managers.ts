import { named } from '../core/named';
import { BagManager } from './bag/BagManager';
import { EquipManager } from './equip/EquipManager';
import { QuickUseManager } from './quickUse/QuickUseManager';
import { SmeltManager } from './smelt/SmeltManager';

/** By their properties of the hub; "game/managers.ts" has the order in which they are created. */
export const managers = {
  equip: named('EquipManager', EquipManager),
  quickUse: named('QuickUseManager', QuickUseManager),
  bag: named('BagManager', BagManager),
  smelt: named('SmeltManager', SmeltManager),
};
