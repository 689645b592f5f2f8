import type { Feature } from '../feature';
import { away } from './away';
import { bounties } from './bounties';
import { dailyTasks } from './dailyTasks';
import { deeds } from './deeds';
import { mainTasks } from './mainTasks';

export const events: readonly Feature[] = [mainTasks, deeds, dailyTasks, away, bounties];
