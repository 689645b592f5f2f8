import type { Feature } from '../feature';
import { arenaLadder } from './arena';
import { bossHouse } from './bossHouse';
import { cityWar } from './cityWar';
import { escort } from './escort';
import { firstKills } from './firstKills';
import { guildWars } from './guildWars';
import { ladderTowerMode } from './ladderTower';
import { lostTowerRewards } from './lostTowerRewards';
import { multiBosses } from './multiBosses';
import { partyCopies } from './partyCopies';
import { personalBossMode } from './personalBosses';
import { tortoiseRace } from './race';
import { resourceCopies } from './resourceCopies';
import { siege } from './siege';
import { travel } from './travel';
import { wildPk } from './wildPk';

export const modes: readonly Feature[] = [
  arenaLadder,
  bossHouse,
  cityWar,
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
