import { timers } from '#engine';

interface Entry<T> {
  item: T;
  cb: (item: T) => void;
}

/** Hands out one entry per interval, the first one interval after it came. */
export class TimedQueue<T = string> {
  private entries: Entry<T>[] = [];
  private running = false;

  constructor(private readonly intervalMs = 0) {}

  add(item: T, cb: (item: T) => void): void {
    this.addAt(item, cb);
  }

  /** At the end, or with any position but -1 before all others. */
  addAt(item: T, cb: (item: T) => void, position = -1): void {
    if (position === -1) this.entries.push({ item, cb });
    else this.entries.unshift({ item, cb });
    if (this.running) return;
    this.running = true;
    timers.loop(this.intervalMs, this, this.onTimer);
  }

  clear(): void {
    this.entries = [];
  }

  onTimer(): void {
    const next = this.entries.shift();
    if (!this.entries.length) {
      this.running = false;
      timers.clear(this, this.onTimer);
    }
    next?.cb(next.item);
  }
}
