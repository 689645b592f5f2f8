import type { Thing } from './page';

const minuteMs = 60_000;
const patienceMs = 30 * minuteMs;
const patienceTaps = 3;

/** Watches the red points of the home screen: one that stays, however often it is followed, leads nowhere. */
export class RedPoints {
  private readonly lit = new Map<string, { sinceMs: number; taps: number }>();
  private readonly faults = new Map<string, string>();
  /** Since when the points behind the buttons are on, by number. */
  private readonly reasons = new Map<number, number>();

  see(things: readonly Thing[], points: readonly number[], nowMs: number): void {
    for (const point of this.reasons.keys()) if (!points.includes(point)) this.reasons.delete(point);
    for (const point of points) if (!this.reasons.has(point)) this.reasons.set(point, nowMs);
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
    if (point.taps <= patienceTaps || litMs <= patienceMs) return;
    const reasons = [...this.reasons].filter(([, sinceMs]) => nowMs - sinceMs > patienceMs);
    const numbers = reasons.map(([number]) => number).join(' ');
    this.faults.set(
      name,
      `${Math.round(litMs / minuteMs)} minutes, followed ${point.taps} times (of all points, as long: ${numbers})`,
    );
  }

  /** By name, how long they have been seen. */
  get lasting(): ReadonlyMap<string, string> {
    return this.faults;
  }
}
