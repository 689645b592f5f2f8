import type { Feature } from '../feature';
import { purchases } from './purchases';

export const shop: readonly Feature[] = [purchases];
