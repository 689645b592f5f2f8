import type { Method } from '../EventDispatcher';
import { frameTime } from './frameTime';
import { type KeyedCall, KeyedCalls, runCall } from './KeyedCalls';

interface Timer extends KeyedCall {
  /** Counted in frames instead of milliseconds. */
  byFrame: boolean;
  interval: number;
  due: number;
  repeats: boolean;
}

const index = new KeyedCalls<Timer>();
const running: Timer[] = [];

/** Keyed by (owner, method): registering again replaces. All run in the frame loop. */
export const timers = {
  once(delayMs: number, owner: object, method: Method, args?: unknown[]): void {
    start(delayMs, false, false, owner, method, args);
  },
  loop(intervalMs: number, owner: object, method: Method, args?: unknown[]): void {
    start(intervalMs, false, true, owner, method, args);
  },
  frameOnce(frames: number, owner: object, method: Method, args?: unknown[]): void {
    start(frames, true, false, owner, method, args);
  },
  frameLoop(frames: number, owner: object, method: Method, args?: unknown[]): void {
    start(frames, true, true, owner, method, args);
  },
  clear(owner: object, method: Method): void {
    const timer = index.find(owner, method);
    if (timer) index.remove(timer);
  },
  clearAll(owner: object): void {
    index.removeOwner(owner);
  },
  has(owner: object, method: Method): boolean {
    return index.find(owner, method) !== null;
  },
  /** Timers that wait or repeat: for statistics and for finding those that nobody ended. */
  get count(): number {
    return running.filter((timer) => timer.active).length;
  },
  /** Length of the current frame in ms. */
  get deltaMs(): number {
    return frameTime.deltaMs;
  },
  get frame(): number {
    return frameTime.frame;
  },
};

function start(
  interval: number,
  byFrame: boolean,
  repeats: boolean,
  owner: object,
  method: Method,
  args: unknown[] | undefined,
): void {
  timers.clear(owner, method);
  const due = (byFrame ? frameTime.frame : frameTime.elapsedMs) + interval;
  const timer: Timer = {
    owner,
    method,
    args,
    byFrame,
    interval,
    due,
    repeats,
    active: false,
    sibling: null,
  };
  index.add(timer);
  running.push(timer);
}

/** Timers started while this runs wait for the next frame. */
export function runTimers(): void {
  const count = running.length;
  for (let position = 0; position < count; position++) {
    const timer = running[position]!;
    if (!timer.active) continue;
    const time = timer.byFrame ? frameTime.frame : frameTime.elapsedMs;
    if (time < timer.due) continue;
    if (timer.repeats) timer.due = nextDue(timer, time);
    else index.remove(timer);
    runCall(timer.owner, timer.method, timer.args);
  }
  dropEnded();
}

/** A long frame fires a loop once, not once for each interval it swallowed. */
function nextDue(timer: Timer, time: number): number {
  const next = timer.due + timer.interval;
  if (next > time || timer.interval <= 0) return next;
  return next + Math.ceil((time - next) / timer.interval) * timer.interval;
}

function dropEnded(): void {
  let kept = 0;
  for (const timer of running) if (timer.active) running[kept++] = timer;
  running.length = kept;
}
