/*
 * Recomputes the time left from the server clock at each tick instead of counting down, so late
 * ticks or a pause add no error. `start` begins the ticking; at zero a delayed `end` runs the end
 * handler and then disposes of everything.
 */
import { Handler, type Method, timers } from '#engine';
import { formatTick } from '../../shell/time/formatTick';
import { serverTime } from '../../shell/time/serverTime';

/** Whatever shows a value: labels, number labels. */
export interface ValueLabel {
  value: unknown;
}

/**
 * Keeps the zero on the label for a moment before the end handler runs.
 */
const endDelayMs = 1000;

/** Writes the time that is left until a moment of the server into a label. */
export class CountdownLabel {
  static formatTick = formatTick;

  private endHandler: Handler | null = null;
  private tickHandler: Handler | null = null;

  /** `endTime`: server time in ms. */
  static create(
    endTime: number,
    intervalMs = 1000,
    label: ValueLabel | null = null,
    format = 'HH:MM:ss',
  ): CountdownLabel {
    return new CountdownLabel(endTime, intervalMs, label, format);
  }

  private constructor(
    public endTime: number,
    private readonly intervalMs: number,
    private label: ValueLabel | null,
    private readonly format: string,
  ) {}

  setEndHandler(caller: unknown, method: Method, args?: unknown[]): void {
    this.endHandler = Handler.create(caller, method, args);
  }

  /** Gets the whole seconds that are left. */
  setTickHandler(caller: unknown, method: Method, args?: unknown[]): void {
    this.tickHandler = Handler.create(caller, method, args);
  }

  bindLabel(label: ValueLabel): void {
    this.label = label;
  }

  start(): void {
    // Clears earlier timers, so a second `start` does not leave a pending end behind.
    this.pause();
    timers.loop(this.intervalMs, this, this.tick);
    this.tick();
  }

  pause(): void {
    timers.clear(this, this.tick);
    timers.clear(this, this.end);
  }

  dispose(): void {
    this.pause();
    this.label = null;
    this.endHandler?.recover();
    this.tickHandler?.recover();
    this.endHandler = this.tickHandler = null;
  }

  private tick(): void {
    // Rounds to the nearest second: 1499 ms left show 1, 499 ms show 0. A moment already past
    // counts as 0.
    const seconds = Math.round(Math.max(0, this.endTime - serverTime()) / 1000);
    if (seconds === 0) {
      timers.clear(this, this.tick);
      timers.once(endDelayMs, this, this.end);
    }
    if (this.label) this.label.value = CountdownLabel.formatTick(seconds, this.format);
    this.tickHandler?.runWith(seconds);
  }

  private end(): void {
    this.endHandler?.run();
    // Comes after the handler, so a `start` made inside it is cancelled here.
    this.dispose();
  }
}
