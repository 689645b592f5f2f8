import type { BadgeCheck } from './badgeCheck';
import { equipmentChecks } from './checks/equipment';
import { eventChecks } from './checks/events';
import { guildChecks } from './checks/guild';
import { modeChecks } from './checks/modes';
import { offerChecks } from './checks/offers';

/**
 * When the leaves of the tree are on. Leaves without a check are set by their feature. Those that need the rules of
 * a feature without a manager stand in its folder, and the start of the game adds them.
 */
export const badgeChecks: Record<number, BadgeCheck> = {
  ...equipmentChecks,
  ...eventChecks,
  ...offerChecks,
  ...modeChecks,
  ...guildChecks,
};
