/*
 * Checks that the server's days turn at midnight of UTC+8 wherever the device is, and that timed
 * events come at the right moment and in the right order. The timed tests put a variable in place
 * of the engine's clock, set the server's time against it and then move on by hand: the variable
 * grows first, then `stepFrame` lets the engine run a frame.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { setClock, stepFrame } from '#engine';
import { eventBus } from '../eventBus';
import { DailyTimeEvent } from './DailyTimeEvent';
import { serverTime } from './serverTime';
import { TimeEventScheduler } from './TimeEventScheduler';
import { TimeUtil } from './TimeUtil';

/** What the server's clock shows, as an instant. */
const at = (clock: string): number => Date.parse(`${clock}+08:00`);

afterEach(() => {
  setClock(null);
  // `serverTime` keeps its offset to the engine's clock of this moment, so the clock is given back
  // first; otherwise the offset would be measured against the test's clock and carried into the
  // next test.
  serverTime(Date.now());
});

// These hold wherever the device is; the suite runs in several zones.
describe("the server's days", () => {
  // The early hours matter most: 07:59:59 on the 7th is still 23:59:59 on the 6th in UTC, so
  // reckoning in UTC days would fail here.
  it.each([
    { now: '2024-03-07T00:00:00', day: '2024-03-07' },
    { now: '2024-03-07T07:59:59', day: '2024-03-07' },
    { now: '2024-03-07T23:59:59', day: '2024-03-07' },
    { now: '2024-02-29T16:30:00', day: '2024-02-29' },
  ])('$now belongs to $day', ({ now, day }) => {
    const time = at(now);
    expect(TimeUtil.getDayStartTime(time)).toBe(at(`${day}T00:00:00`));
    expect(TimeUtil.getDayEndTime(time)).toBe(at(`${day}T23:59:59.999`));
    expect(TimeUtil.getTimeByDateStr(time, '5:30:00').getTime()).toBe(at(`${day}T05:30:00`));
    // No hour is given, so that of the time itself stays: 07:59:59 becomes 07:05:06.
    expect(TimeUtil.getTimeByHmsTime(time, { minute: 5, second: 6 }).getTime()).toBe(
      at(`${now.slice(0, 13)}:05:06`),
    );
  });

  it('takes the reading of the device clock as one of the server zone', () => {
    const noonOnDevice = new Date(2024, 2, 7, 12, 0, 0);
    expect(TimeUtil.getBeijingTime(noonOnDevice)).toBe(at('2024-03-07T12:00:00'));
  });

  it.each(['00:00:00', '05:00:00'])('raises the event of %s once a day', (clock) => {
    let now = at('2024-03-06T23:30:00') - 90_000; // the device's clock is late
    setClock(() => now);
    // The server's clock reads 23:30:00 while the device's is 90 s behind; an event that went by
    // the device's clock would miss the expected minute.
    serverTime(now + 90_000);
    const raised: string[] = [];
    // `toISOString` writes UTC, so eight hours more make it show the server's clock; the slice
    // ends after the minutes.
    const listener = () => raised.push(new Date(serverTime() + 8 * 3_600_000).toISOString().slice(0, 16));
    eventBus.on('dayTurned', null, listener);
    const event = new DailyTimeEvent('dayTurned');
    event.setTime(clock);
    // Two days of frames from 23:30 on pass two midnights and two five o'clocks.
    for (let minute = 0; minute < 2 * 24 * 60; minute++) {
      now += 60_000;
      stepFrame(60_000);
    }
    event.setTime('');
    eventBus.off('dayTurned', null, listener);
    const expected = clock === '00:00:00' ? '00:01' : '05:01'; // a frame here lasts a minute
    expect(raised).toEqual([`2024-03-07T${expected}`, `2024-03-08T${expected}`]);
  });
});

it('turns a day at its true midnight, too, when a clock that ran ahead has turned it before', () => {
  let now = at('2024-03-06T23:58:00');
  setClock(() => now);
  serverTime(now);
  let turns = 0;
  // Lets that many seconds pass, a frame each, and answers how often the day turned in them.
  const live = (seconds: number): number => {
    const before = turns;
    for (let second = 0; second < seconds; second++) {
      now += 1000;
      stepFrame(1000);
    }
    return turns - before;
  };
  const listener = () => turns++;
  eventBus.on('dayTurned', null, listener);
  const event = new DailyTimeEvent('dayTurned');
  event.setTime('00:00:00');
  // Now the clock shows 23:58 of the 7th, so one turn is due.
  now += 24 * 3_600_000;
  expect(live(30)).toBe(1);
  // The clock goes back to the evening of the 6th. One turn is expected in the 30 s up to
  // 23:59:10, and another in the 60 s after them, which pass midnight and end at 00:00:10.
  serverTime(at('2024-03-06T23:58:40'));
  expect([live(30), live(60)]).toEqual([1, 1]);
  event.setTime('');
  eventBus.off('dayTurned', null, listener);
});

describe('TimeEventScheduler', () => {
  it('calls in order of time, at once what is due, and never what was removed', () => {
    let now = 1_000_000;
    setClock(() => now);
    serverTime(now);
    const calls: string[] = [];
    const call = (name: string) => calls.push(name);
    const scheduler = new TimeEventScheduler();
    const owner = {};
    // What is due already gets 0 back instead of a key.
    expect(scheduler.addTimeEvent(now, null, call, 'due')).toBe(0);
    scheduler.addTimeEvent(now + 3000, null, call, 'third');
    scheduler.addTimeEvent(now + 2000, null, call, 'first');
    // Equal times keep the order in which they were added, while "third", added before both, still
    // has to wait.
    scheduler.addTimeEvent(now + 2000, null, call, 'second');
    scheduler.removeTimeByKey(scheduler.addTimeEvent(now + 2000, null, call, 'removed'));
    scheduler.addTimeEvent(now + 2000, owner, call, 'of an owner that left');
    scheduler.removeTimeByTarget(owner);
    // Five seconds reach beyond the latest event, so the removed ones would have had time to show
    // up.
    for (let second = 0; second < 5; second++) {
      now += 1000;
      stepFrame(1000);
    }
    expect(calls).toEqual(['due', 'first', 'second', 'third']);
  });
});
