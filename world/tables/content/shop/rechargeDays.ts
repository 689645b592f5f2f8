import { item } from '../../itemIds';
import type { ItemStack } from '../../rows';

/** What each further day with a recharge brings. */
export const rechargeDays = 15;
export const awardOfDay = (day: number): ItemStack[] => [
  [item.boundIngot, 50 * day],
  [item.starStone, 3 * day],
  ...(day % 5 === 0 ? ([[item.ringCore, day]] as ItemStack[]) : []),
];
