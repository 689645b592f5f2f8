import type { BadgeChecks } from './badgeCheck';
import { equipmentChecks } from './checks/equipment';
import { eventChecks } from './checks/events';
import { growthChecks } from './checks/growth';
import { guildChecks } from './checks/guild';
import { modeChecks } from './checks/modes';
import { offerChecks } from './checks/offers';

/** When the leaves of the tree are on. Leaves without a check are set by their feature. */
export const badgeChecks: BadgeChecks = {
  ...equipmentChecks,
  ...growthChecks,
  ...eventChecks,
  ...offerChecks,
  ...modeChecks,
  ...guildChecks,
};
