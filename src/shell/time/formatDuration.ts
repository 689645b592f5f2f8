/**
 * Turns a number of seconds into text in one of several numbered styles. `formatDuration` splits
 * the duration once into whole days, hours, minutes and seconds, and the writer found under the
 * style's number picks the parts it shows. The hours hold the whole duration, days included, so a
 * writer that shows days beside hours takes the hours modulo 24.
 */
interface DurationParts {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
  separator: string;
}

const pad = (value: number): string => String(value).padStart(2, '0');

const clock = ({ hours, minutes, seconds, separator }: DurationParts): string =>
  [hours, minutes, seconds].map(pad).join(separator);

const daysAndUnits = ({ days, hours, minutes, seconds }: DurationParts): string =>
  `${pad(days)}天${pad(hours % 24)}时${pad(minutes)}分${pad(seconds)}秒`;

const ago = ({ days, hours, minutes }: DurationParts): string => {
  if (days > 0) return `${days}天前`;
  if (hours > 0) return `${hours}小时前`;
  // Ten minutes and less are still just now: 600 s give 刚刚, 660 s give 11分钟前.
  return minutes > 10 ? `${minutes}分钟前` : '刚刚';
};

/** A unit that has begun counts whole. */
const roundedUp = ({ hours, minutes, seconds }: DurationParts): string => {
  // Beside hours the seconds no longer count: 3601 s give 1小时, 3660 s give 2小时.
  if (hours > 0) return `${hours + (minutes > 0 ? 1 : 0)}小时`;
  return minutes > 0 ? `${minutes + (seconds > 0 ? 1 : 0)}分钟` : '1分钟';
};

const styles: Record<number, ((parts: DurationParts) => string) | undefined> = {
  [-1]: ({ hours, minutes, seconds }) => `${pad(hours)}时${pad(minutes)}分${pad(seconds)}秒`,
  // The minutes take in the hours, so 3725 s become 62:05.
  2: ({ hours, minutes, seconds, separator }) => pad(60 * hours + minutes) + separator + pad(seconds),
  3: clock,
  4: daysAndUnits,
  5: ago,
  6: roundedUp,
  7: daysAndUnits,
  8: (parts) => `${pad(parts.days)}天${clock({ ...parts, hours: parts.hours % 24, separator: ':' })}`,
};

/** The hours of a duration go on counting beyond a day, except in the styles that name days. */
export function formatDuration(durationSeconds: number, style = 2, separator = ':'): string {
  const whole = Math.floor(durationSeconds);
  const hours = Math.floor(whole / 3600);
  const minutes = Math.floor((whole % 3600) / 60);
  // A number without a style of its own is written as a clock.
  const write = styles[style] ?? clock;
  return write({ days: Math.floor(hours / 24), hours, minutes, seconds: whole % 60, separator });
}
