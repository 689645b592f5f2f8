import type { Feature } from '../feature';
import { deeds } from './deeds';
import { mainTasks } from './mainTasks';

export const events: readonly Feature[] = [mainTasks, deeds];
