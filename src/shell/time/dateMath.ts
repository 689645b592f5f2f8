import { MS_PER_DAY, MS_PER_SECOND } from './units';

/** Lengths in seconds of the units that are no calendar steps. */
const unitSeconds: Record<string, number> = { d: 86_400, H: 3600, M: 60, s: 1 };

/**
 * A later date: by milliseconds, or by amounts such as "1d2H" or "-1m" (y, m, d, H, M, s; a leading "-"
 * holds for all). A month too short for the day ends on its last one.
 */
export function addToDate(date: Date, amount: number | string): Date {
  if (typeof amount === 'number') return new Date(date.getTime() + amount);
  const sum = new Date(date);
  if (typeof amount !== 'string') return sum;
  const sign = amount.startsWith('-') ? -1 : 1;
  let seconds = 0;
  for (const [, digits, unit] of amount.matchAll(/(\d+)([ymdHMs])/g)) {
    const count = sign * Number(digits);
    if (unit === 'y') addMonths(sum, 12 * count);
    else if (unit === 'm') addMonths(sum, count);
    else seconds += count * unitSeconds[unit!]!;
  }
  return new Date(sum.getTime() + seconds * MS_PER_SECOND);
}

function addMonths(date: Date, count: number): void {
  const day = date.getDate();
  date.setMonth(date.getMonth() + count);
  if (date.getDate() !== day) date.setDate(0);
}

/** `date` minus `other` in ms, or in whole seconds. */
export function subtractDates(date: Date, other: Date | number, inSeconds = false): number {
  const ms = Number(date) - Number(other);
  return inSeconds ? Math.trunc(ms / MS_PER_SECOND) : ms;
}

/** Midnight of the same day on the device's clock. */
export function trimTime(date: Date): Date {
  return new Date(date.getFullYear(), date.getMonth(), date.getDate());
}

export function getDaysBetween(date: Date, other: Date | number): number {
  return Math.trunc((Number(date) - Number(other)) / MS_PER_DAY);
}
