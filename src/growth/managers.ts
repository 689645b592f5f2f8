import { named } from '../core/named';
import { unbuiltManager } from '../core/unbuiltManager';
import { GemManager } from './gems/GemManager';

/** By their properties of the hub; "game/managers.ts" has the order in which they are created. */
export const managers = {
  hierarchy: named('HierarchyManager', unbuiltManager()),
  ring: named('RingManager', unbuiltManager()),
  medal: named('MedalManger', unbuiltManager()),
  reincarnation: named('ReincarnationManager', unbuiltManager()),
  pet: named('PetManager', unbuiltManager()),
  military: named('MilitaryRankManager', unbuiltManager()),
  gem: named('GemManager', GemManager),
  legendEquip: named('LegendEquipManager', unbuiltManager()),
  achieve: named('AchieveManager', unbuiltManager()),
  growEquip: named('GrowEquipManager', unbuiltManager({ maxLvlDict: {} })),
  artifactSummon: named('ArtifactSummonManager', unbuiltManager()),
  fashion: named('FashionManager', unbuiltManager()),
  godBeast: named('GodBeastManger', unbuiltManager()),
  demonLock: named('DemonLockManager', unbuiltManager()),
  fazhen: named('FazhenManager', unbuiltManager()),
  diagram: named('DiagramManager', unbuiltManager()),
  curiosities: named('CuriositiesManager', unbuiltManager()),
};
