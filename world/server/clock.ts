/** Server time and chance. Tests set both, so that tomorrow's sign-in can be seen today. */
export class Clock {
  private offsetMs = 0;
  private random: () => number = Math.random;

  get nowMs(): number {
    return Date.now() + this.offsetMs;
  }

  get nowSeconds(): number {
    return Math.floor(this.nowMs / 1000);
  }

  /** Start of the server's day (UTC+8), in seconds. */
  get dayStartSeconds(): number {
    const zone = 8 * 3600;
    return Math.floor((this.nowSeconds + zone) / 86_400) * 86_400 - zone;
  }

  /** The clock goes on running from there. */
  setTime(epochMs: number): void {
    this.offsetMs = epochMs - Date.now();
  }

  /** From 0 up to, not including, 1; null brings real chance back. */
  setChance(source: (() => number) | null): void {
    this.random = source ?? Math.random;
  }

  chance(): number {
    return this.random();
  }

  /** A whole number from `low` to `high`, both included. */
  between(low: number, high: number): number {
    return low + Math.floor(this.random() * (high - low + 1));
  }

  pick<Item>(items: readonly Item[]): Item {
    return items[this.between(0, items.length - 1)]!;
  }
}
