import type { Feature } from '../feature';
import { partner } from './partner';
import { skills } from './skills';

export const growth: readonly Feature[] = [skills, partner];
