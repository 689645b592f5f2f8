import { type Clock, daySeconds, hourSeconds } from '../../clock';

/** Server seconds. */
export interface Window {
  start: number;
  end: number;
}

interface Plan {
  /** Sunday is 0. */
  daysOfWeek?: unknown;
  startAts?: readonly (readonly [hour: number, minute: number, second: number])[];
  /** Minutes. */
  duration?: unknown;
}

const daysFromMonday = 1;

/** What a row of the calendar says of the fight that is on, or of the next one. */
export function nextWindow({ nowSeconds, dayStartSeconds, weekStartSeconds }: Clock, plan: Plan): Window {
  const [hour, minute, second] = plan.startAts![0]!;
  const today = Math.round((dayStartSeconds - weekStartSeconds) / daySeconds) + daysFromMonday;
  for (let ahead = 0; ; ahead++) {
    const start = dayStartSeconds + ahead * daySeconds + hourSeconds * hour + 60 * minute + second;
    const end = start + 60 * (plan.duration as number);
    if (nowSeconds < end && (plan.daysOfWeek as number[]).includes((today + ahead) % 7))
      return { start, end };
  }
}

/** For a clock that has been turned back: what was planned comes earlier. */
export function replan(planned: Window, clock: Clock, plan: Plan): void {
  const next = nextWindow(clock, plan);
  if (next.start < planned.start) Object.assign(planned, next);
}

/** The client's countdown may be a little ahead. */
const earlySeconds = 3;

export const isOn = ({ start, end }: Window, { nowSeconds }: Clock): boolean =>
  nowSeconds >= start - earlySeconds && nowSeconds < end;
