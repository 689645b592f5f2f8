import type { Thing } from './page';

const minuteMs = 60_000;
const patienceMs = 30 * minuteMs;
const patienceTaps = 3;

/** Watches the red points of the home screen: one that stays, however often it is followed, leads nowhere. */
export class RedPoints {
  private readonly lit = new Map<string, { sinceMs: number; taps: number }>();
  private readonly faults = new Map<string, string>();

  see(things: readonly Thing[], nowMs: number): void {
    for (const { name, hasRedPoint } of things) {
      if (!hasRedPoint) this.lit.delete(name);
      else if (!this.lit.has(name)) this.lit.set(name, { sinceMs: nowMs, taps: 0 });
    }
  }

  follow(name: string, nowMs: number): void {
    const point = this.lit.get(name);
    if (!point) return;
    point.taps++;
    const litMs = nowMs - point.sinceMs;
    if (point.taps > patienceTaps && litMs > patienceMs)
      this.faults.set(name, `${Math.round(litMs / minuteMs)} minutes, followed ${point.taps} times`);
  }

  /** By name, how long they have been seen. */
  get lasting(): ReadonlyMap<string, string> {
    return this.faults;
  }
}
