import { reportError } from '#engine';

interface Job {
  target: unknown;
  callback: (target: never) => unknown;
}

/** Runs jobs strictly one after another, each until its promise settles. */
export class AsyncQueue {
  /** When set, the waiting jobs are sorted before each is taken. */
  sortHandler: ((one: Job, other: Job) => number) | null = null;
  private items: Job[] = [];
  private isWait = false;
  private _autoPlay = true;

  get queueLength(): number {
    return this.items.length;
  }

  /** Off: jobs wait until it is turned on again. A queue that runs runs until it is empty. */
  get autoPlay(): boolean {
    return this._autoPlay;
  }
  set autoPlay(on: boolean) {
    this._autoPlay = on;
    if (on) void this.run();
  }

  addItem<Target>(target: Target, callback: (target: Target) => unknown): void {
    this.items.push({ target, callback });
    if (this._autoPlay) void this.run();
  }

  /** Drops the waiting jobs; the running one ends by itself. */
  clear(): void {
    this.items = [];
  }

  dispose(): void {
    this.clear();
    this._autoPlay = true;
    this.sortHandler = null;
  }

  private async run(): Promise<void> {
    if (this.isWait) return;
    this.isWait = true;
    while (this.items.length) {
      if (this.sortHandler) this.items.sort(this.sortHandler);
      const { target, callback } = this.items.shift()!;
      try {
        await callback(target as never);
      } catch (error) {
        reportError(error);
      }
    }
    this.isWait = false;
  }
}
