import type { Feature } from '../feature';
import { guildWars } from './guildWars';
import { resourceCopies } from './resourceCopies';

export const modes: readonly Feature[] = [guildWars, resourceCopies];
