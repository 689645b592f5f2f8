import { type Method, reportError, timers } from '#engine';
import { serverTime } from './serverTime';
import { MS_PER_SECOND } from './units';

interface TimeEvent {
  key: number;
  /** Server time in ms. */
  time: number;
  callback: Method;
  thisObj: unknown;
  args: unknown[];
}

/** Calls back at given server times, to the second. */
export class TimeEventScheduler {
  private static shared: TimeEventScheduler | undefined;

  static get instance(): TimeEventScheduler {
    return (TimeEventScheduler.shared ??= new TimeEventScheduler());
  }

  private timeId = 1000;
  /** By time; events of the same time in the order added. */
  private _timeList: TimeEvent[] = [];
  private _running = false;

  /** Answers the key for `removeTimeByKey`, or 0 when the time has come already and the callback has run. */
  addTimeEvent(time: number, thisObj: unknown, callback: Method, ...args: unknown[]): number {
    const event = { key: this.timeId, time, callback, thisObj, args };
    if (serverTime() >= time) {
      run(event);
      return 0;
    }
    this.timeId++;
    const later = this._timeList.findIndex((other) => other.time > time);
    this._timeList.splice(later < 0 ? this._timeList.length : later, 0, event);
    this.start();
    return event.key;
  }

  removeTimeByKey(key: number): void {
    this._timeList = this._timeList.filter((event) => event.key !== key);
  }

  removeTimeByTarget(thisObj: unknown): void {
    if (!thisObj) return;
    this._timeList = this._timeList.filter((event) => event.thisObj !== thisObj);
  }

  start(): void {
    if (this._running) return;
    this._running = true;
    timers.loop(MS_PER_SECOND, this, this.tick);
  }

  private tick(): void {
    const time = serverTime();
    while (this._timeList[0] && this._timeList[0].time <= time) {
      const event = this._timeList.shift()!;
      try {
        run(event);
      } catch (error) {
        reportError(error);
      }
    }
    if (this._timeList.length) return;
    this._running = false;
    timers.clear(this, this.tick);
  }
}

function run({ callback, thisObj, args }: TimeEvent): void {
  (callback as (...args: unknown[]) => unknown).apply(thisObj, args);
}
