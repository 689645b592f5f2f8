import { timers } from '#engine';
import { eventBus } from '../eventBus';
import { serverTime } from './serverTime';
import { TimeEventScheduler } from './TimeEventScheduler';
import { TimeUtil } from './TimeUtil';
import { MS_PER_DAY, MS_PER_SECOND } from './units';

/** The server turns its day first; what players reload then is surely the new day's. */
const DELAY_MS = 2000;

/** Raises an event every day at one clock time of the server. */
export class DailyTimeEvent {
  private _format = '';
  /** Key of the next firing; 0 when none is due. */
  private _key = 0;

  constructor(private readonly _event: string) {}

  /** `clock` as in "05:00:00"; an empty text switches the event off. */
  setTime(clock: string): void {
    this._format = clock;
    if (this._key) TimeEventScheduler.instance.removeTimeByKey(this._key);
    this._key = 0;
    timers.clear(this, this.raise);
    if (clock) this._key = TimeEventScheduler.instance.addTimeEvent(nextTime(clock), this, this.onTime);
  }

  private onTime(): void {
    this._key = 0;
    timers.once(DELAY_MS, this, this.raise);
  }

  private raise(): void {
    eventBus.event(this._event);
    this.setTime(this._format);
  }
}

function nextTime(clock: string): number {
  const [hours = 0, minutes = 0, seconds = 0] = clock.split(':').map((part) => Number(part) || 0);
  const now = serverTime();
  const today = TimeUtil.getDayStartTime(now) + MS_PER_SECOND * (3600 * hours + 60 * minutes + seconds);
  return today > now ? today : today + MS_PER_DAY;
}
