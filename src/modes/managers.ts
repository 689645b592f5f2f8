import { named } from '../core/named';
import { ArenaManager } from './arena/ArenaManager';
import { WildArenaManager } from './arena/WildArenaManager';
import { MultiBossManager } from './boss/MultiBossManager';
import { PersonalBossManager } from './boss/PersonalBossManager';
import { CityWarManager } from './cityWar/CityWarManager';
import { EscortManager } from './escort/EscortManager';
import { WildBossManager } from './firstKills/WildBossManager';
import { GuildBattleManager } from './guildWar/GuildBattleManager';
import { LostTowerManager } from './lostTower/LostTowerManager';
import { TortoiseRaceManager } from './race/TortoiseRaceManager';
import { ResCopyManager } from './resourceCopies/ResCopyManager';
import { LadderManager } from './tower/LadderManager';
import { CopyTravelManager } from './travel/CopyTravelManager';

/** By their properties of the hub. Who has to be created before others stands in "game/managers.ts", too. */
export const managers = {
  guildBattle: named('GuildBattleManager', GuildBattleManager),
  wildBoss: named('WildBossManager', WildBossManager),
  personalBoss: named('PersonalBossManager', PersonalBossManager),
  escort: named('EscortManager', EscortManager),
  ladder: named('LadderManager', LadderManager),
  tortoiseRace: named('TortoiseRaceManager', TortoiseRaceManager),
  copyTravel: named('CopyTravelManager', CopyTravelManager),
  cityWar: named('CityWarManager', CityWarManager),
  wildArena: named('WildArenaManager', WildArenaManager),
  arena: named('ArenaManager', ArenaManager),
  multiBoss: named('MultiBossManager', MultiBossManager),
  rescopy: named('ResCopyManager', ResCopyManager),
  lostTower: named('LostTowerManager', LostTowerManager),
};
