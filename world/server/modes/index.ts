import type { Feature } from '../feature';
import { guildWars } from './guildWars';

export const modes: readonly Feature[] = [guildWars];
