import { named } from '../core/named';
import { BagManager } from './bag/BagManager';
import { EquipManager } from './equip/EquipManager';
import { QuickUseManager } from './quickUse/QuickUseManager';
import { SmeltManager } from './smelt/SmeltManager';

/** By their properties of the hub. Who has to be created before others stands in "game/managers.ts", too. */
export const managers = {
  equip: named('EquipManager', EquipManager),
  quickUse: named('QuickUseManager', QuickUseManager),
  bag: named('BagManager', BagManager),
  smelt: named('SmeltManager', SmeltManager),
};
