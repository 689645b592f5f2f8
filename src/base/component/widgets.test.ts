/*
 * Drives countdowns, gestures, effects and toasts through simulated time and input. One facade and
 * one stage serve all tests, and pass moves the faked clock and the frames together, so no test
 * waits for real time. drag plays a whole press with a chosen duration. The tests then compare
 * logs of callbacks with the expected order, which also shows that nothing fires twice or after
 * its owner has gone.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Box, Label, NodeEvent, setClock, stage, stepFrame, type UIComponent } from '#engine';
import { serverTime } from '../../shell/time/serverTime';
import { LayerId } from '../../shell/UILayer';
import { installUi } from '../../shell/ui';
import { UIFacade } from '../UIFacade';
import { ColorFlash } from './ColorFlash';
import { CountdownLabel } from './CountdownLabel';
import { PageSwipeGesture, type PageSwipeTarget } from './PageSwipeGesture';
import { SecondTicker } from './SecondTicker';
import { SweepMask } from './SweepMask';
import { SwipeDetector } from './SwipeDetector';
import { showAlert, showToast } from './ToastView';

let timeMs = 1_700_000_000_000;
const facade = new UIFacade();

/**
 * Advances in frames of 25 ms, so a duration that is no multiple of 25 is rounded up to the next
 * frame.
 */
function pass(durationMs: number): void {
  for (let passed = 0; passed < durationMs; passed += 25) {
    timeMs += 25;
    stepFrame(25);
  }
}

beforeAll(() => {
  setClock(() => timeMs);
  // A minute of difference to the local clock exposes a countdown that mixes up the two times.
  serverTime(timeMs + 60_000);
  stage.size(720, 1280);
  installUi(facade);
  facade.init({});
});

function area(width = 400, height = 200): UIComponent {
  return stage.addChild(new Box()).size(width, height);
}

/** A press that goes through the points and is lifted outside of the node. */
function drag(node: UIComponent, points: [x: number, y: number][], durationMs = 0): void {
  // Each press starts at 0, 0, so the points of a drag are also its offsets.
  stage.pointerX = stage.pointerY = 0;
  node.event(NodeEvent.DOWN);
  for (const [x, y] of points) {
    stage.pointerX = x;
    stage.pointerY = y;
    // Moves go to the node and to the stage, since a gesture may follow the pointer on either.
    node.event(NodeEvent.MOVE);
    stage.event(NodeEvent.MOVE);
  }
  // Only the clock moves, without a frame, so the duration matters just for what is measured on
  // release.
  timeMs += durationMs;
  stage.event(NodeEvent.UP);
}

describe('countdowns', () => {
  it('write the time that is left, and end once, a second after they show zero', () => {
    const label = new Label();
    const ticks: number[] = [];
    const ended = vi.fn();
    const countdown = CountdownLabel.create(serverTime() + 2300, 1000, label, 'MM:ss');
    countdown.setTickHandler(null, (seconds: number) => ticks.push(seconds));
    countdown.setEndHandler(null, ended, ['done']);
    countdown.start();
    // The 2300 ms left are rounded down to whole seconds.
    expect(label.text).toBe('00:02');
    pass(2000);
    expect(ticks).toEqual([2, 1, 0]);
    // This makes 2975 ms in total, one frame short of the second that zero stays visible.
    pass(975);
    expect(ended).not.toHaveBeenCalled();
    // Runs far past the end to show that neither the end handler nor the ticks repeat.
    pass(5000);
    expect(ended.mock.calls).toEqual([['done']]);
    expect(ticks).toHaveLength(3);
  });

  it('that are disposed of never end', () => {
    const ended = vi.fn();
    // An end time of 0 is long past, so without dispose the countdown would be due to end within
    // the time that passes.
    const countdown = CountdownLabel.create(0);
    countdown.setEndHandler(null, ended);
    countdown.start();
    countdown.dispose();
    pass(2000);
    expect(ended).not.toHaveBeenCalled();
  });

  it('by the second share a timer, call back at their own pace and end themselves', () => {
    const label = { text: '' };
    const log: string[] = [];
    SecondTicker.get(serverTime() / 1000 - 5)
      .onEnd(() => log.push('past'))
      .start();
    // A time in the past ends inside start, before any frame has run.
    expect(log).toEqual(['past']);
    const ticker = SecondTicker.get(new Date(serverTime() + 6500)).bind(label, 'ss');
    // The callback runs every third second, hence 06, 03 and 00, while the bound label changes
    // each second.
    ticker.onTick((text) => log.push(text), 3).onEnd(() => log.push('end'));
    ticker.start();
    pass(1000);
    expect(label.text).toBe('05');
    pass(9000);
    expect(log).toEqual(['past', '06', '03', '00', 'end']);
  });
});

describe('gestures', () => {
  it('report one swipe a press, by its direction', () => {
    const node = area();
    const detector = new SwipeDetector();
    const swipes: boolean[] = [];
    detector.on(NodeEvent.CHANGE, null, (forward: boolean) => swipes.push(forward));
    detector.bindTarget(node);
    // Ten pixels are too few for a swipe; the eleven of the next drag are enough, and its further
    // move to -40 reports nothing more.
    drag(node, [[0, 10]]);
    drag(node, [
      [0, -11],
      [0, -40],
    ]);
    drag(node, [[90, 30]]);
    // A move after the press was lifted must not report, nor may a drag while scrollerEnable is
    // false.
    node.event(NodeEvent.MOVE);
    detector.scrollerEnable = false;
    drag(node, [[0, 90]]);
    expect(swipes).toEqual([true, false]);
  });

  // The viewport is 400 wide, so half a page is 200: at 300 ms, -196 springs back and -200 turns.
  // At 100 ms a mere 30 to the side is enough. In the last two cases the pointer ends further
  // across than along, which cancels the quick drag but not the long one.
  it.each([
    { rule: 'a short slow drag springs back', points: [[-196, 0]], durationMs: 300, end: 'cancel' },
    { rule: 'half a page turns it', points: [[-200, 0]], durationMs: 300, end: 'next' },
    { rule: 'a flick turns it', points: [[30, 5]], durationMs: 100, end: 'previous' },
    { rule: 'a flick across is nothing', points: [[5, 90]], durationMs: 100, end: undefined },
    {
      rule: 'a flick that ends across springs back',
      points: [
        [-20, 0],
        [-20, 90],
      ],
      durationMs: 100,
      end: 'cancel',
    },
    {
      rule: 'a long drag counts by its side',
      points: [
        [-300, 0],
        [-300, 400],
      ],
      durationMs: 300,
      end: 'next',
    },
  ] as const)('$rule', ({ points, durationMs, end }) => {
    const log: unknown[] = [];
    const pages: PageSwipeTarget = {
      onGestureMove: (offset) => log.push(offset),
      doPageChange: (next) => log.push(next ? 'next' : 'previous'),
      cancelGesture: () => log.push('cancel'),
    };
    const viewport = area();
    PageSwipeGesture.create(pages, viewport);
    drag(viewport, points as unknown as [number, number][], durationMs);
    expect(log.at(-1)).toBe(end);
    // Destroying the viewport must also end listening on the stage, which outlives it.
    viewport.destroy();
    log.length = 0;
    stage.event(NodeEvent.MOVE);
    expect(log).toEqual([]);
  });
});

describe('effects', () => {
  it('a flash rises, falls and takes its filter away', () => {
    const node = area();
    const flash = ColorFlash.create(node, 1, 0, 0, 1, 1, 250);
    // Entry 6 of a 4 by 5 colour matrix is the share of green that is kept; null filters give
    // undefined.
    const green = () => (node.filters?.[0] as unknown as { matrix: number[] } | undefined)?.matrix[6];
    // Half of the 250 ms is the peak, where green is gone; at 225 ms most of it is back, and at
    // 300 ms the flash is over.
    pass(125);
    expect(green()).toBeCloseTo(0);
    pass(100);
    expect(green()).toBeGreaterThan(0.5);
    pass(75);
    expect([node.filters, flash.runing]).toEqual([null, false]);
    // A second call for the same node returns the existing flash instead of stacking another.
    expect(ColorFlash.create(node)).toBe(flash);
    node.removeSelf();
    expect(flash.runing).toBe(false);
  });

  it('a sweep runs to its end and goes with its target', () => {
    const node = area();
    const label = new Label();
    const sweep = new SweepMask();
    const done = vi.fn();
    sweep.bindTarget(node, 50, 50, 50, label);
    expect([label.text, node.mask]).toEqual(['0%', sweep.mask]);
    sweep.tweenValue(0.5, undefined, done);
    pass(525);
    // The angle is 360 times the share, less 90: a half gives 90, and three quarters give 180
    // further down.
    expect([label.text, sweep.currentAngle, done.mock.calls.length]).toEqual(['50%', 90, 1]);
    sweep.tweenValue(1);
    // Removing the target stops the running tween, so the share stays at 0.5. The mask itself
    // survives and can be bound to another node.
    node.removeSelf();
    pass(1000);
    expect([node.mask, sweep.percent]).toEqual([null, 0.5]);
    sweep.bindTarget(area(), 50, 50, 50);
    sweep.percent = 0.75;
    expect([sweep.mask.destroyed, sweep.currentAngle]).toEqual([false, 180]);
  });
});

describe('toasts', () => {
  const layer = () => facade.manager.getLayer(LayerId.system);
  beforeEach(() => layer().removeChildren());

  it('leave after their time, each for itself', () => {
    showToast('一');
    pass(500);
    showToast('二');
    // The first toast is now 2225 ms old and gone, the second 1725 ms old and still there; 550 ms
    // later it has left too.
    pass(1725);
    expect(layer().numChildren).toBe(1);
    pass(550);
    expect(layer().numChildren).toBe(0);
  });

  it('with a tail wait for the next click and answer it before they fade', () => {
    const clicked = vi.fn();
    showAlert('断线了', 'none', clicked);
    // This click comes right after the alert opens and must not count as its answer, however much
    // time follows.
    stage.event(NodeEvent.CLICK);
    pass(3000);
    expect(clicked).not.toHaveBeenCalled();
    stage.event(NodeEvent.CLICK);
    // The second click hits a toast that is already fading, so the handler must still have run
    // only once.
    stage.event(NodeEvent.CLICK);
    expect([clicked.mock.calls.length, layer().numChildren]).toEqual([1, 1]);
    pass(250);
    expect(layer().numChildren).toBe(0);
  });
});
