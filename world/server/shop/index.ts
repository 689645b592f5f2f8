import type { Feature } from '../feature';

export const shop: readonly Feature[] = [];
