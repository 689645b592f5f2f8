import type { Feature } from '../feature';
import { firstKills } from './firstKills';
import { guildWars } from './guildWars';
import { lostTowerRewards } from './lostTowerRewards';
import { multiBosses } from './multiBosses';
import { partyCopies } from './partyCopies';
import { personalBossMode } from './personalBosses';
import { resourceCopies } from './resourceCopies';

export const modes: readonly Feature[] = [
  firstKills,
  guildWars,
  lostTowerRewards,
  multiBosses,
  partyCopies,
  personalBossMode,
  resourceCopies,
];
