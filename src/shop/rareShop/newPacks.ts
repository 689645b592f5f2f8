import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_DAY, SERVER_ZONE_MS } from '../../shell/time/units';
import { InfrequentShopPackType } from './InfrequentShopPackType';

const daysOfWeek = 7;

/** The server renews its packs at its own midnight, wherever the player is. */
export const msUntilNewDay = (now: number): number => TimeUtil.getDayStartTime(now) + MS_PER_DAY - now;

/** Whole days that pass after the next midnight until packs of a kind come again. */
export function daysUntilNewPacks(type: number, now: number): number {
  const { WEEKLY, MONTHLY } = InfrequentShopPackType;
  // Read as UTC, it tells the server's calendar.
  const today = new Date(TimeUtil.getDayStartTime(now) + SERVER_ZONE_MS);
  if (type === WEEKLY) return (daysOfWeek - today.getUTCDay()) % daysOfWeek;
  if (type !== MONTHLY) return 0;
  const lastDay = new Date(Date.UTC(today.getUTCFullYear(), today.getUTCMonth() + 1, 0)).getUTCDate();
  return lastDay - today.getUTCDate();
}
