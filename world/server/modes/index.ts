import type { Feature } from '../feature';
import { guildWars } from './guildWars';
import { lostTowerRewards } from './lostTowerRewards';
import { resourceCopies } from './resourceCopies';

export const modes: readonly Feature[] = [guildWars, lostTowerRewards, resourceCopies];
