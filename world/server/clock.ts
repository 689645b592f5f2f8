export const hourSeconds = 3600;
export const daySeconds = 24 * hourSeconds;
export const weekSeconds = 7 * daySeconds;
/** Of the server's own time. */
const zone = 8 * hourSeconds;
/** The epoch began on a Thursday. */
const firstMonday = 4 * daySeconds;

/** WORLD_TIME="2027-01-31T19:58+08:00" lets each world begin just before a Sunday evening's war, say. */
const startOf = (text: string | undefined): number => {
  const epochMs = text ? Date.parse(text) : Date.now();
  if (Number.isNaN(epochMs)) throw new Error(`WORLD_TIME is no time: ${text}`);
  return epochMs;
};

/** Server time and chance. Tests set both, so that tomorrow's sign-in can be seen today. */
export class Clock {
  private offsetMs = startOf(process.env.WORLD_TIME) - Date.now();
  private random: () => number = Math.random;
  private earliestDay = this.dayStartSeconds;

  get nowMs(): number {
    return Date.now() + this.offsetMs;
  }

  get nowSeconds(): number {
    return Math.floor(this.nowMs / 1000);
  }

  /** Start of the server's day (UTC+8), in seconds. */
  get dayStartSeconds(): number {
    return this.lastStart(daySeconds, 0);
  }

  /** The day on which the world began, in seconds. Who turns the clock back further moves it along. */
  get firstDaySeconds(): number {
    this.earliestDay = Math.min(this.earliestDay, this.dayStartSeconds);
    return this.earliestDay;
  }

  /** The last five o'clock in the morning, when shops and draws begin anew. */
  get fiveOClockSeconds(): number {
    return this.lastTimeOf(5);
  }

  /** When the clock showed that hour last, in seconds. */
  lastTimeOf(hourOfDay: number): number {
    return this.lastStart(daySeconds, hourOfDay * hourSeconds);
  }

  /** Monday, midnight. */
  get weekStartSeconds(): number {
    return this.lastStart(weekSeconds, firstMonday);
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

  /** One of them, the heavier the likelier. */
  draw<Item>(items: readonly Item[], weightOf: (item: Item) => number): Item {
    let rest = this.random() * items.reduce((sum, item) => sum + weightOf(item), 0);
    return items.find((item) => (rest -= weightOf(item)) < 0) ?? items.at(-1)!;
  }

  /** Start of the running period, of periods that follow each other from a point in the server's own time. */
  private lastStart(seconds: number, from: number): number {
    const first = from - zone;
    return Math.floor((this.nowSeconds - first) / seconds) * seconds + first;
  }
}
