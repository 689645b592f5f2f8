import { timers } from '#engine';
import { eventBus } from '../eventBus';
import { serverTime } from './serverTime';
import { TimeUtil } from './TimeUtil';
import { MS_PER_DAY, MS_PER_SECOND } from './units';

/** The server turns its day first; what players reload then is surely the new day's. */
const DELAY_MS = 2000;

/** Raises an event every day at one clock time of the server. */
export class DailyTimeEvent {
  private _format = '';
  /** When the clock showed that time last, in ms of server time. */
  private turnedAt = 0;

  constructor(private readonly _event: string) {}

  /** `clock` as in "05:00:00"; an empty text switches the event off. */
  setTime(clock: string): void {
    this._format = clock;
    timers.clear(this, this.look);
    timers.clear(this, this.raise);
    if (!clock) return;
    this.turnedAt = lastTime(clock);
    timers.loop(MS_PER_SECOND, this, this.look);
  }

  /** A device clock that jumps ahead turns the day too early. It turns again when the server has set it right. */
  private look(): void {
    const turnedAt = lastTime(this._format);
    if (turnedAt === this.turnedAt) return;
    this.turnedAt = turnedAt;
    timers.once(DELAY_MS, this, this.raise);
  }

  private raise(): void {
    eventBus.event(this._event);
  }
}

function lastTime(clock: string): number {
  const [hours = 0, minutes = 0, seconds = 0] = clock.split(':').map((part) => Number(part) || 0);
  const now = serverTime();
  const today = TimeUtil.getDayStartTime(now) + MS_PER_SECOND * (3600 * hours + 60 * minutes + seconds);
  return today > now ? today - MS_PER_DAY : today;
}
