import { Data } from '#data';
import { serverTime } from './serverTime';
import { TimeUtil } from './TimeUtil';
import { MS_PER_DAY, MS_PER_MINUTE, SERVER_ZONE_MS } from './units';

/** Server times in ms. */
export interface SiegeTimes {
  start: number;
  end: number;
  isOn: boolean;
}

const siege = 1;
/** The epoch began on a Thursday. */
const firstWeekday = 4;

/** By the server's calendar, Sunday is 0. */
export const weekdayOf = (time: number): number =>
  (Math.floor((time + SERVER_ZONE_MS) / MS_PER_DAY) + firstWeekday) % 7;

/** The guilds' fight for the castle that is on at that time, else the next one; null while none is planned. */
export function siegeTimes(now = serverTime(), row = Data.getGuildFight(siege)): SiegeTimes | null {
  const { startAts: [clock] = [], daysOfWeek = [], duration = 0 } = row ?? {};
  if (!clock) return null;
  // One that began yesterday may go on past midnight, and this week's may be over.
  for (let day = -1; day <= 7; day++) {
    const start = TimeUtil.getTimeByHmsTime(now + day * MS_PER_DAY, clock).getTime();
    const end = start + duration * MS_PER_MINUTE;
    if (now < end && daysOfWeek.includes(weekdayOf(start))) return { start, end, isOn: now >= start };
  }
  return null;
}
