import { named } from '../core/named';
import { AchieveManager } from './achievements/AchieveManager';
import { GodBeastManger } from './beasts/GodBeastManger';
import { CuriositiesManager } from './curiosities/CuriositiesManager';
import { FashionManager } from './fashion/FashionManager';
import { FazhenManager } from './formation/FazhenManager';
import { GemManager } from './gems/GemManager';
import { GrowEquipManager } from './growEquip/GrowEquipManager';
import { LegendEquipManager } from './legend/LegendEquipManager';
import { MilitaryRankManager } from './military/MilitaryRankManager';
import { PetManager } from './pets/PetManager';
import { HierarchyManager } from './realm/HierarchyManager';
import { ReincarnationManager } from './rebirth/ReincarnationManager';
import { RingManager } from './rings/RingManager';
import { DemonLockManager } from './souls/DemonLockManager';
import { ArtifactSummonManager } from './summon/ArtifactSummonManager';
import { MedalManger } from './titles/MedalManger';
import { DiagramManager } from './trigrams/DiagramManager';

/** By their properties of the hub. Who has to be created before others stands in "game/managers.ts", too. */
export const managers = {
  hierarchy: named('HierarchyManager', HierarchyManager),
  ring: named('RingManager', RingManager),
  medal: named('MedalManger', MedalManger),
  reincarnation: named('ReincarnationManager', ReincarnationManager),
  pet: named('PetManager', PetManager),
  military: named('MilitaryRankManager', MilitaryRankManager),
  gem: named('GemManager', GemManager),
  legendEquip: named('LegendEquipManager', LegendEquipManager),
  achieve: named('AchieveManager', AchieveManager),
  growEquip: named('GrowEquipManager', GrowEquipManager),
  artifactSummon: named('ArtifactSummonManager', ArtifactSummonManager),
  fashion: named('FashionManager', FashionManager),
  godBeast: named('GodBeastManger', GodBeastManger),
  demonLock: named('DemonLockManager', DemonLockManager),
  fazhen: named('FazhenManager', FazhenManager),
  diagram: named('DiagramManager', DiagramManager),
  curiosities: named('CuriositiesManager', CuriositiesManager),
};
