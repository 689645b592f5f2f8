/*
 * Turns a day's list of race times into the state at a given moment. `parseRaceTimes` yields
 * seconds after midnight, which `raceStateAt` adds to the start of the day in ms.
 */
import { MS_PER_MINUTE, MS_PER_SECOND } from '../../shell/time/units';

const raceMs = 5 * MS_PER_MINUTE;
const secondsOf = [3600, 60, 1];

/** "12;20:30;21:15:30", in seconds after midnight. */
export function parseRaceTimes(text: string): number[] {
  // 21:15:30 gives 21 * 3600 + 15 * 60 + 30 = 76530. Parts left out at the end add nothing.
  const toSeconds = (time: string): number =>
    time.split(':').reduce((sum, part, index) => sum + Number(part) * secondsOf[index]!, 0);
  return text.split(';').filter(Boolean).map(toSeconds);
}

export interface RaceState {
  kind: 'waiting' | 'betting' | 'running' | 'over';
  /** When it changes. */
  until: number;
}

/** How the day's races stand. `openSeconds` before each of them the bets are opened. */
export function raceStateAt(
  nowMs: number,
  dayStartMs: number,
  times: readonly number[],
  openSeconds: number,
): RaceState {
  // The times must rise, because the first race that is not over decides. For 12:00 and 1800
  // seconds: waiting until 11:30, betting until 12:00, running until 12:05.
  for (const time of times) {
    const start = dayStartMs + time * MS_PER_SECOND;
    const opening = start - openSeconds * MS_PER_SECOND;
    if (nowMs < opening) return { kind: 'waiting', until: opening };
    if (nowMs < start) return { kind: 'betting', until: start };
    if (nowMs < start + raceMs) return { kind: 'running', until: start + raceMs };
  }
  return { kind: 'over', until: Number.POSITIVE_INFINITY };
}
