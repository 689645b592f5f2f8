import type { Method } from './EventDispatcher';

/** A bound call that can be kept, run with more arguments and given back. */
export class Handler {
  private ended = false;

  static create(owner: unknown, method: Method, args?: unknown[], once = false): Handler {
    return new Handler(owner, method, args, once);
  }

  constructor(
    readonly owner: unknown,
    readonly method: Method,
    readonly args: unknown[] = [],
    readonly once = false,
  ) {}

  run(): unknown {
    return this.runWith([]);
  }

  /** Adds one argument, or the elements of a list, after the handler's own. */
  runWith(data: unknown): unknown {
    if (this.ended) return undefined;
    if (this.once) this.ended = true;
    const more = Array.isArray(data) ? data : data === undefined ? [] : [data];
    return (this.method as (...args: unknown[]) => unknown).apply(this.owner, [...this.args, ...more]);
  }

  /** Ends the handler; calling it twice does no harm. */
  recover(): void {
    this.ended = true;
  }
}

export type Callback = Handler | ((...args: never[]) => unknown);

export function runCallback(callback: Callback | null | undefined, ...args: unknown[]): unknown {
  if (!callback) return undefined;
  if (callback instanceof Handler) return callback.runWith(args);
  return (callback as (...args: unknown[]) => unknown)(...args);
}
