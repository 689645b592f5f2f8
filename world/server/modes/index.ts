/*
 * Gathers the game modes into one read-only list of Features, the records that hold answers to
 * client requests and hooks such as `entered` and `fiveOClock`. An import alone does not add a
 * mode to it.
 */
import type { Feature } from '../feature';
import { arenaLadder } from './arena';
import { bossAlerts } from './boss/bossAlerts';
import { bossHouse } from './boss/bossHouse';
import { firstKills } from './boss/firstKills';
import { multiBosses } from './boss/multiBosses';
import { personalBossMode } from './boss/personalBosses';
import { cityWar } from './cityWar/cityWar';
import { duels } from './duel';
import { escort } from './escort/escort';
import { guildWars } from './guildWar/guildWars';
import { siege } from './guildWar/siege';
import { partyCopies } from './partyCopies';
import { tortoiseRace } from './race/race';
import { resourceCopies } from './resourceCopies';
import { ladderTowerMode } from './tower/ladderTower';
import { lostTowerRewards } from './tower/lostTowerRewards';
import { travel } from './travel';
import { wildPk } from './wildPk';

/**
 * Sorted by name, while the imports above are sorted by path, so a new mode goes in at two
 * different places.
 */
export const modes: readonly Feature[] = [
  arenaLadder,
  bossAlerts,
  bossHouse,
  cityWar,
  duels,
  escort,
  firstKills,
  guildWars,
  ladderTowerMode,
  lostTowerRewards,
  multiBosses,
  partyCopies,
  personalBossMode,
  resourceCopies,
  siege,
  tortoiseRace,
  travel,
  wildPk,
];
