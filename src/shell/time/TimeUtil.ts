import { serverTime } from './serverTime';
import { MS_PER_DAY, MS_PER_HOUR, MS_PER_MINUTE, MS_PER_SECOND, SERVER_ZONE_MS } from './units';

/** Epoch milliseconds or a date. */
export type Instant = number | Date;

/** A clock time of the configuration tables. */
export interface ClockTime {
  hour?: number;
  minute?: number;
  second?: number;
}

/** Days and clock times of the server. */
export const TimeUtil = {
  /** The instant at which the server's clock shows `base` with the given parts put in its place. */
  getTimeByParam(
    ms: number,
    second?: number,
    minute?: number,
    hour?: number,
    base: Instant = serverTime(),
  ): number {
    const shown = Number(base) + SERVER_ZONE_MS;
    const dayStart = Math.floor(shown / MS_PER_DAY) * MS_PER_DAY;
    const passed = shown - dayStart;
    const h = given(hour) ?? Math.floor(passed / MS_PER_HOUR);
    const m = given(minute) ?? Math.floor(passed / MS_PER_MINUTE) % 60;
    const s = given(second) ?? Math.floor(passed / MS_PER_SECOND) % 60;
    return dayStart + h * MS_PER_HOUR + m * MS_PER_MINUTE + s * MS_PER_SECOND + ms - SERVER_ZONE_MS;
  },

  /** Takes the wall-clock reading that the device shows at `time` as one of the server's zone. */
  getBeijingTime(time: Instant): number {
    const date = new Date(time);
    return date.getTime() - date.getTimezoneOffset() * MS_PER_MINUTE - SERVER_ZONE_MS;
  },

  getDayStartTime(base?: Instant): number {
    return TimeUtil.getTimeByParam(0, 0, 0, 0, base);
  },

  getDayEndTime(base?: Instant): number {
    return TimeUtil.getTimeByParam(999, 59, 59, 23, base);
  },

  /** `clock` as in "5:30:00", on the day of `base`. */
  getTimeByDateStr(base: Instant | undefined, clock: string): Date {
    const [hour, minute, second] = clock.split(':').map(Number);
    return new Date(TimeUtil.getTimeByParam(0, second, minute, hour, base));
  },

  getSecByDateStr(base: Instant | undefined, clock: string): Date {
    return TimeUtil.getTimeByDateStr(base, clock);
  },

  /** As in "3月7日". */
  serverMonthDay(unixSeconds: number): string {
    const shown = new Date(unixSeconds * MS_PER_SECOND + SERVER_ZONE_MS);
    return `${shown.getUTCMonth() + 1}月${shown.getUTCDate()}日`;
  },

  getTimeByHmsTime(base: Instant | undefined, { hour, minute, second }: ClockTime): Date {
    return new Date(TimeUtil.getTimeByParam(0, second, minute, hour, base));
  },

  getHourEndTime(): number {
    return TimeUtil.getTimeByParam(999, 59, 59);
  },

  /** How long somebody has been offline who left at `unixSeconds`. */
  getOfflineStr(unixSeconds: number): string {
    const seconds = serverTime() / MS_PER_SECOND - unixSeconds;
    const hours = Math.floor(seconds / 3600);
    if (hours <= 0) return `离线${Math.max(1, Math.floor(seconds / 60))}分钟`;
    return hours <= 24 ? `离线${hours}小时` : `离线${Math.floor(hours / 24)}日`;
  },

  getDHMSStr(durationMs: number): string {
    const days = Math.floor(durationMs / MS_PER_DAY);
    const hours = Math.floor(durationMs / MS_PER_HOUR) % 24;
    const minutes = Math.floor(durationMs / MS_PER_MINUTE) % 60;
    const seconds = Math.floor(durationMs / MS_PER_SECOND) % 60;
    return `${days}天${hours}时${minutes}分${seconds}秒`;
  },

  /** Seconds since the epoch, times `scale`, of a date text in the device's zone; missing parts count as 0. */
  getTimeByYMDHMSStr(text: string, scale = 1): number {
    const [year = 0, month = 1, day = 1, ...clock] = text.trim().split(/\D/).map(Number);
    const [hour = 0, minute = 0, second = 0] = clock;
    return (new Date(year, month - 1, day, hour, minute, second).getTime() / MS_PER_SECOND) * scale;
  },
};

function given(part: number | undefined): number | undefined {
  return part === undefined || part === null || Number.isNaN(Number(part)) ? undefined : Number(part);
}
