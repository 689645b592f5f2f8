/*
 * Counts down to a moment in server time and passes the remaining time as text to a label, a
 * callback or both. A ticker is set up by chained calls and then started; running ones sit in a
 * static list served by a single timer, which exists only while that list has entries. Reaching
 * zero or disposing takes a ticker out.
 */
import { now, timers } from '#engine';
import { formatTick } from '../../shell/time/formatTick';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';

/** Counts down once a second; all of them share one timer. */
export class SecondTicker {
  static formatTick = formatTick;
  private static readonly tickers: SecondTicker[] = [];

  private label: { text: string } | null = null;
  private format = 'HH:MM:ss';
  private tickCallback: ((text: string) => void) | null = null;
  private tickIntervalMs = MS_PER_SECOND;
  /**
   * Makes the first tick call back at once, whatever the interval.
   */
  private lastCallMs = Number.NEGATIVE_INFINITY;
  private endCallback: (() => void) | null = null;

  /** A number is server time in seconds. */
  static get(end: number | Date): SecondTicker {
    const endMs = typeof end === 'number' ? end * MS_PER_SECOND : end.getTime();
    // Moves the end to the local clock: with local time 5000, server time 7000 and an end at
    // 17000, it is 15000, still 10 seconds away.
    return new SecondTicker(now() - serverTime() + endMs);
  }

  private static tickAll(): void {
    // Runs over a copy, since ticks can remove tickers, and skips those that an earlier tick of
    // this round has disposed.
    for (const ticker of [...SecondTicker.tickers]) if (SecondTicker.tickers.includes(ticker)) ticker.tick();
  }

  private constructor(private readonly localEndMs: number) {}

  bind(label: { text: string }, format = 'HH:MM:ss'): this {
    this.label = label;
    this.format = format;
    return this;
  }

  onTick(callback: (text: string) => void, seconds = 1): this {
    this.tickCallback = callback;
    this.tickIntervalMs = seconds * MS_PER_SECOND;
    return this;
  }

  onEnd(callback: () => void): this {
    this.endCallback = callback;
    return this;
  }

  start(): this {
    const { tickers } = SecondTicker;
    // The first tick runs right here, so label and callbacks must be set before. At zero it calls
    // onEnd and never joins the list.
    if (this.tick() === 0 || tickers.includes(this)) return this;
    if (!tickers.length) timers.loop(MS_PER_SECOND, SecondTicker, SecondTicker.tickAll);
    tickers.push(this);
    return this;
  }

  dispose(): void {
    const { tickers } = SecondTicker;
    const index = tickers.indexOf(this);
    if (index < 0) return;
    tickers.splice(index, 1);
    if (!tickers.length) timers.clear(SecondTicker, SecondTicker.tickAll);
  }

  /** Answers the seconds that are left. */
  private tick(): number {
    const time = now();
    // Cuts off fractions: 1999 ms show as 1, and the end comes once less than a full second is
    // left.
    const seconds = Math.max(0, Math.trunc((this.localEndMs - time) / MS_PER_SECOND));
    if (this.label || this.tickCallback) {
      const text = SecondTicker.formatTick(seconds, this.format);
      if (this.label) this.label.text = text;
      // Ticks come a few ms early or late.
      if (this.tickCallback && time - this.lastCallMs >= this.tickIntervalMs - MS_PER_SECOND / 2) {
        this.lastCallMs = time;
        this.tickCallback(text);
      }
    }
    if (seconds === 0) {
      this.dispose();
      this.endCallback?.();
    }
    return seconds;
  }
}
