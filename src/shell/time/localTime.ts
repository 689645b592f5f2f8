import { now } from '#engine';
import { gameGlobal } from '../gameGlobal';
import { formatDate } from './formatDate';
import { serverTime } from './serverTime';
import { MS_PER_SECOND } from './units';

// Clock times as the player's device shows them. What the server decides by days goes through `TimeUtil`.

/** As in "3月7日". */
export function formatMonthDay(unixSeconds: number): string {
  return formatDate(unixSeconds * MS_PER_SECOND, 'm月d日');
}

export function formatDateTimeCn(unixSeconds: number): string {
  return formatDate(unixSeconds * MS_PER_SECOND, 'yyyy年mm月dd日 HH:MM:ss');
}

/** Without a time: of the server's time now. */
export function secondsOfDay(timeMs?: number): number {
  const date = new Date(timeMs || serverTime());
  return date.getHours() * 3600 + date.getMinutes() * 60 + date.getSeconds();
}

/** The milliseconds of the time stay. */
export function dayStartTime(timeMs: number): number {
  return timeMs - secondsOfDay(timeMs) * MS_PER_SECOND;
}

export function msUntilMidnight(): number {
  const time = now();
  return new Date(time).setHours(23, 59, 59, 999) - time;
}

/** "day,logins,0,hour"; the month counts from 0. Stored on devices, so it stays as it is. */
export function getLoginStamp(): string {
  const date = new Date(serverTime());
  const day = `${date.getFullYear()}${date.getMonth()}${date.getDate()}`;
  return `${day},${gameGlobal.manager.player.loginTimes},0,${date.getHours()}`;
}
