import { MS_PER_MINUTE, MS_PER_SECOND } from '../../shell/time/units';

/** However slow the racers are. */
export const longestRaceMs = 5 * MS_PER_MINUTE;

/** The races of a day, as the server's settings have them. */
export interface RaceDay {
  /** Seconds after midnight, ascending. */
  starts: readonly number[];
  /** Bets are taken from so many seconds before a start … */
  betsOpen: number;
  /** … until so many before it. */
  betsClose: number;
}

export interface RaceTimes {
  /** `closed`: the bets are made, and the start is near. */
  stage: 'waiting' | 'betting' | 'closed' | 'running' | 'over';
  /** When it changes; midnight begins the next day. */
  until: number;
  /** Start of the next race of the day, 0 after the last one. */
  next: number;
}

/** How the day's races stand. `hasEnded`: the race that has started last is over already. */
export function raceTimes(nowMs: number, dayStartMs: number, day: RaceDay, hasEnded = false): RaceTimes {
  const starts = day.starts.map((seconds) => dayStartMs + seconds * MS_PER_SECOND);
  const next = starts.find((start) => start > nowMs) ?? 0;
  const last = starts.findLast((start) => start <= nowMs);
  if (last !== undefined && nowMs < last + longestRaceMs && !hasEnded)
    return { stage: 'running', until: last + longestRaceMs, next };
  if (!next) return { stage: 'over', until: Number.POSITIVE_INFINITY, next };
  const opening = next - day.betsOpen * MS_PER_SECOND;
  const closing = next - day.betsClose * MS_PER_SECOND;
  if (nowMs < opening) return { stage: 'waiting', until: opening, next };
  // The last moment belongs to the bets.
  if (nowMs <= closing) return { stage: 'betting', until: closing + 1, next };
  return { stage: 'closed', until: next, next };
}
