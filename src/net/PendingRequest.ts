import { type Handler, timers } from '#engine';
import type { pb } from '#pb';

export interface RequestOptions {
  /** Milliseconds; without it (or with 0) `DEFAULT_TIME_OUT` holds. */
  timeout?: number;
}

/** Whether a request was rejected because no answer came. */
export function isTimeout(reason: unknown): boolean {
  return typeof reason === 'string' && reason.endsWith(timeoutMark);
}

const timeoutMark = ',timeout';
/** After such a frame the device has slept or has been busy: the answer may have come and wait to be read. */
const longFrameMs = 1000;
const readingMs = 1000;

/** A request that waits for its answer. Records are used again. */
export class PendingRequest {
  static readonly DEFAULT_TIME_OUT = 10_000;
  private static readonly pool: PendingRequest[] = [];

  name = '';
  resolve!: (answer: pb.Message) => void;
  reject!: (reason: unknown) => void;
  onClearHandler: Handler | null = null;
  private hasSlept = false;

  static create(): PendingRequest {
    return PendingRequest.pool.pop() ?? new PendingRequest();
  }

  open(
    resolve: (answer: pb.Message) => void,
    reject: (reason: unknown) => void,
    onClearHandler: Handler,
    options?: RequestOptions,
  ): void {
    this.resolve = resolve;
    this.reject = reject;
    this.onClearHandler = onClearHandler;
    this.hasSlept = false;
    timers.once(options?.timeout || PendingRequest.DEFAULT_TIME_OUT, this, this._onTimeOut);
  }

  clear(): void {
    timers.clear(this, this._onTimeOut);
    this.onClearHandler?.run();
    this.onClearHandler = null;
    this.name = '';
    PendingRequest.pool.push(this);
  }

  _onTimeOut(): void {
    if (!this.hasSlept && timers.deltaMs > longFrameMs) {
      this.hasSlept = true;
      timers.once(readingMs, this, this._onTimeOut);
      return;
    }
    this.reject(this.name + timeoutMark);
    this.clear();
  }
}
