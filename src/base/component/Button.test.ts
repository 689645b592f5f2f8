/*
 * Presses buttons with a simulated finger and checks their scale, place and the clicks they raise,
 * alone and inside an `HBox`. Events and handlers write into one shared log, so its order shows
 * what came first. `runFrames` drives layout and holding, and `settle` waits for what follows a
 * release.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { Box, NodeEvent, type PointerInput, stage } from '#engine';
import { finger, runFrames, settle } from '../testing';
import { Button } from './Button';
import { HBox } from './HBox';

const log: unknown[] = [];

beforeAll(() => stage.init({ designWidth: 720, designHeight: 1280 }));
beforeEach(() => {
  stage.removeChildren();
  log.length = 0;
});

/**
 * The listener logs the type of the input, which is how a repeat while holding, "#hold", can be
 * told from an ordinary "click".
 */
function addButton(parent: Box = stage as Box, props: Partial<Button> = {}): Button {
  const button = parent.addChild(new Button());
  Object.assign(button, { x: 100, y: 100, width: 200, height: 80, ...props });
  button.on(NodeEvent.CLICK, null, ({ type }: PointerInput) => log.push(type));
  return button;
}

describe('a press', () => {
  it('shrinks the button about its middle, and the click acts after the release', async () => {
    const button = addButton();
    button.clickHandler = () => log.push(`acts at ${button.scaleX}`);
    finger.down(150, 130);
    // The middle, 100, 40 inside the button, stays at 200, 140 on the stage while the scale is
    // 0.9.
    expect([button.scaleX, button.localToGlobal({ x: 100, y: 40 })]).toEqual([0.9, { x: 200, y: 140 }]);
    finger.up(150, 130);
    expect(log).toEqual(['click']);
    await settle();
    // The event comes at once, but `clickHandler` runs only when the button has its full size
    // again.
    expect(log).toEqual(['click', 'acts at 1']);
    expect([button.x, button.y, button.pivotX, button.scaleX]).toEqual([100, 100, 0, 1]);
  });

  it('keeps anchors, and holds the box around the button still', async () => {
    const row = stage.addChild(new HBox());
    const first = addButton(row);
    const second = addButton(row, { top: 10 });
    runFrames(1);
    expect([first.x, second.x]).toEqual([0, 200]);
    finger.down(250, 50);
    const third = addButton(row, { x: 7 });
    runFrames(2);
    // The row does no layout during the press, so the new button keeps its 7 even after two
    // frames.
    expect(third.x).toBe(7);
    finger.up(250, 50);
    await settle();
    expect([second.top, second.x, second.y]).toEqual([10, 200, 10]);
    row.space = 10;
    runFrames(1);
    // Layout works again after the release: each button is 200 wide plus a space of 10. Sorting
    // leaves the order of the children out of the check.
    expect(row.children.map(({ x }) => x).sort((a, b) => a - b)).toEqual([0, 210, 420]);
  });

  it('is undone when a click handler takes the button away', async () => {
    const row = stage.addChild(new HBox());
    const button = addButton(row);
    runFrames(1);
    button.on(NodeEvent.CLICK, null, () => button.removeSelf());
    finger.tap(50, 50);
    await settle();
    // The row must be enabled again although the button left it in the middle of the release.
    expect([button.scaleX, row.enable]).toEqual([1, true]);
  });

  it('of a toggle selects it, and a locked selected button does not move', async () => {
    const toggle = addButton(undefined, { toggle: true });
    finger.tap(150, 130);
    await settle();
    expect(toggle.selected).toBe(true);
    const locked = addButton(undefined, { y: 300, selected: true, isLock: true });
    finger.down(150, 330);
    expect([locked.scaleX, locked.selected]).toEqual([1, true]);
    finger.up(150, 330);
  });
});

describe('holding a button', () => {
  const steps = (ms: number): void => runFrames(ms / 20, 20);

  it('repeats clicks from 600 ms on, and the release is an ordinary one', async () => {
    addButton(undefined, { holdClick: true });
    finger.down(150, 130);
    steps(560);
    expect(log).toEqual([]);
    steps(740);
    expect(log).toEqual(['#hold', '#hold', '#hold']);
    finger.up(150, 130);
    steps(700);
    expect(log).toEqual(['#hold', '#hold', '#hold', 'click']);
  });

  it.each([
    { end: 'hides', act: (button: Button) => (button.parent!.visible = false) },
    { end: 'is covered', act: () => (stage.addChild(new Box().size(720, 1280)).mouseEnabled = true) },
    { end: 'goes', act: (button: Button) => button.removeSelf() },
    { end: 'is told to stop', act: (button: Button) => button.closeHoldClick() },
  ])('ends when the button $end', ({ act }) => {
    // A box of its own lets the first case hide the parent without hiding the stage.
    const button = addButton(stage.addChild(new Box()), { holdClick: true });
    finger.down(150, 130);
    steps(700);
    act(button);
    // Long enough for further repeats if holding went on: the test above has three by 1300 ms.
    steps(900);
    expect(log).toEqual(['#hold']);
    finger.up(150, 130);
  });
});

it('one label colour stands for every state', () => {
  const button = new Button();
  button.labelColors = '#ffffff';
  // The one colour is written out four times, so the getter doesn't return the text that was set.
  expect(button.labelColors).toBe('#ffffff,#ffffff,#ffffff,#ffffff');
});
