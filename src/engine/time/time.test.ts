/*
 * Checks timers, tweens, deferred calls, the clock and events together, mostly by moving the
 * loop's time with stepFrame and comparing what was logged. No real time has to pass, and nothing
 * is drawn, since the frame loop is not started. The loop's time runs on from test to test, so
 * each expectation counts from the moment of scheduling.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DisplayNode } from '../display/DisplayNode';
import { EventDispatcher } from '../EventDispatcher';
import { setErrorReporter } from '../errors';
import { callLater, clearCallLater, runCallLater } from './callLater';
import { now } from './clock';
import { stepFrame } from './frameLoop';
import { Timeline } from './Timeline';
import { Tween } from './Tween';
import { timers } from './timers';

const log: unknown[] = [];
const errors: unknown[] = [];
const owner = { say: (...words: unknown[]) => void log.push(...words) };

beforeEach(() => {
  // Emptied in place, since `owner.say` and the reporter hold these very arrays.
  log.length = errors.length = 0;
  setErrorReporter((error) => errors.push(error));
  timers.clearAll(owner);
  clearCallLater(owner);
});

describe('a frame', () => {
  it('runs timers, then tweens, then deferred calls', () => {
    const target = {
      value: 0,
      set moved(_: number) {
        log.push('tween');
      },
      get moved() {
        return 0;
      },
    };
    // Scheduled in the reverse of the expected order, so that the log can only come from the order
    // within a frame.
    callLater(owner, owner.say, ['deferred']);
    Tween.to(target, { moved: 1 }, 10);
    timers.once(10, owner, owner.say, ['timer']);
    stepFrame(10);
    expect(log).toEqual(['timer', 'tween', 'deferred']);
  });

  it('goes on after a callback that throws', () => {
    const fail = (): never => {
      throw new Error('broken');
    };
    timers.once(0, owner, fail);
    timers.once(0, owner, owner.say, ['timer']);
    callLater(owner, fail);
    callLater(owner, owner.say, ['deferred']);
    // One failure each comes from the timers and from the deferred calls; what is queued behind
    // them still runs.
    stepFrame(1);
    expect(log).toEqual(['timer', 'deferred']);
    expect(errors).toHaveLength(2);
  });
});

describe('deferred calls', () => {
  it('merge by owner and method, keep their place and take the latest arguments', () => {
    callLater(owner, owner.say, ['old']);
    // The errors array serves only as a second owner here.
    callLater(errors, () => log.push('second'));
    callLater(owner, owner.say, ['new']);
    stepFrame(1);
    expect(log).toEqual(['new', 'second']);
  });

  it('run in the pass that schedules them, at once when asked, and not when cleared', () => {
    const inner = (): void => void log.push('inner');
    callLater(owner, () => callLater(owner, inner));
    callLater(owner, owner.say, ['now']);
    runCallLater(owner, owner.say);
    callLater(errors, owner.say, ['cleared']);
    clearCallLater(errors);
    stepFrame(1);
    expect(log).toEqual(['now', 'inner']);
  });

  it('that never end are reported and leave the loop alive', () => {
    const again = (): void => callLater(owner, again);
    callLater(owner, again);
    // The pass gives up after 100 rounds and leaves the last `again` pending; clearCallLater in
    // beforeEach removes it before the next test.
    stepFrame(1);
    expect(String(errors[0])).toContain('again');
  });
});

describe('timers', () => {
  it('replace each other by owner and method, and a long frame fires a loop once', () => {
    timers.once(10, owner, owner.say, ['replaced']);
    timers.loop(30, owner, owner.say, ['loop']);
    stepFrame(29);
    expect(log).toEqual([]);
    // At 129 ms after its start the loop, due at 30, fires once and is next due at 150, the first
    // multiple of 30 not yet passed. The 21 ms below reach that exactly.
    stepFrame(100);
    expect(log).toEqual(['loop']);
    stepFrame(21);
    expect(log).toEqual(['loop', 'loop']);
  });

  it('count frames, and may clear each other while they run', () => {
    const other = {};
    timers.frameOnce(2, owner, () => timers.clearAll(other));
    timers.frameLoop(1, other, owner.say, ['frame']);
    // The loop fires in the first frame. In the second the once timer, registered earlier, runs
    // first and clears it.
    for (let frame = 0; frame < 4; frame++) stepFrame(1);
    expect(log).toEqual(['frame']);
  });
});

describe('tweens', () => {
  it('wait for their delay, pass through setters and end with a destroyed node', () => {
    const node = new DisplayNode();
    const options = { delayMs: 10, complete: () => log.push('complete') };
    Tween.to(node, { x: 100 }, 100, options);
    Tween.to(node, { alpha: 0 }, 500, options);
    stepFrame(10);
    node.x = 20;
    stepFrame(50);
    expect(node.x).toBeGreaterThan(40);
    stepFrame(50);
    expect(node.x).toBe(100);
    node.destroy();
    stepFrame(1000);
    expect(log).toEqual(['complete']);
    Tween.to(node, { x: 5 }, 1, options);
    stepFrame(1000);
    expect(log).toEqual(['complete']);
  });

  it('run one after another in a timeline', () => {
    const point = { x: 0, y: 0 };
    // The second step is created when the first completes, so its delay of 5 counts from 10: y
    // moves between 15 and 25 ms.
    const timeline = new Timeline().to(point, { x: 10 }, 10).to(point, { y: 10 }, 10, undefined, 5);
    timeline.on('complete', owner, () => owner.say('complete'));
    timeline.play();
    stepFrame(10);
    expect(point).toEqual({ x: 10, y: 0 });
    stepFrame(5);
    stepFrame(10);
    expect(point).toEqual({ x: 10, y: 10 });
    expect(log).toEqual(['complete']);
  });
});

it('The clock goes on when that of the device is set back, and follows it forwards', () => {
  const start = now();
  const device = vi.spyOn(Date, 'now').mockReturnValue(start - 3_600_000);
  expect(now() - start).toBeGreaterThanOrEqual(0);
  // A device time ahead of the running clock is taken over as it is, hence the exact hour.
  device.mockReturnValue(start + 3_600_000);
  expect(now() - start).toBe(3_600_000);
  device.mockRestore();
});

describe('events', () => {
  it('reach each listener once, in order, with lists as arguments', () => {
    const source = new EventDispatcher();
    const late = (): void => owner.say('late');
    const second = (): void => owner.say('second');
    source.on('go', owner, owner.say).on('go', owner, owner.say);
    source.once('go', owner, () => {
      source.off('go', owner, second);
      source.on('go', owner, late);
      throw new Error('broken');
    });
    source.on('go', owner, second);
    // `late` joins and `second` leaves during the first event, so neither is called by it. The
    // once listener is gone by the second event, hence a single error.
    expect(source.event('go', [1, 2])).toBe(true);
    expect(log).toEqual([1, 2]);
    source.event('go');
    expect(log).toEqual([1, 2, 'late']);
    expect(errors).toHaveLength(1);
  });

  it('leave the hooks of the engine alone when the game removes its listeners', () => {
    const source = new EventDispatcher();
    source.hook('go', owner, owner.say).on('go', owner, owner.say);
    source.offAll();
    // False although the hook ran: a hook alone does not count as a listener.
    expect(source.event('go', 'hook')).toBe(false);
    expect(log).toEqual(['hook']);
  });
});
