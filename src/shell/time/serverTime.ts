import { now } from '#engine';
import { MS_PER_SECOND } from './units';

/** Without argument the server's time in ms; with one it sets the clock and answers the argument. */
export type ServerClock = (serverMs?: number) => number;

const dateType = Date as DateConstructor & { serverTime?: ServerClock };

/** Kept on the date type, because two of the start-up scripts carry this module and must share one clock. */
dateType.serverTime ??= createServerClock();

export const serverTime: ServerClock = dateType.serverTime;

/** Whole seconds, as most messages count. */
export const serverSeconds = (): number => Math.floor(serverTime() / MS_PER_SECOND);

function createServerClock(): ServerClock {
  let offsetMs = 0;
  return (serverMs) => {
    if (serverMs !== undefined) offsetMs = serverMs - now();
    return now() + offsetMs;
  };
}
