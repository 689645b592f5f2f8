/*
 * Sends real pointer events to the stage's canvas and compares what listening nodes write into a
 * shared log. Time is a variable that the tests move by hand, together with single frames, so
 * nothing waits for a real clock. Before each test the stage and the log are emptied, but the time
 * runs on from one test to the next.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DisplayNode } from '../display/DisplayNode';
import { setClock } from '../time/clock';
import { stepFrame } from '../time/frameLoop';
import { ButtonBase } from '../widgets/ButtonBase';
import type { PointerInput } from './PointerInput';
import { stage } from './Stage';

const log: string[] = [];
let time = 1_000_000;

beforeAll(() => {
  // The clock is replaced before the stage starts, so that the stage and the tests count the same
  // time from the beginning.
  setClock(() => time);
  return stage.init({ designWidth: 720, designHeight: 1280 });
});
afterAll(() => setClock(null));
beforeEach(() => {
  stage.removeChildren();
  log.length = 0;
});

function add(name: string, x: number, y: number, size: number, parent: DisplayNode = stage): DisplayNode {
  const node = parent.addChild(new DisplayNode());
  Object.assign(node, { name, x, y, width: size, height: size });
  return node;
}

function listen(node: DisplayNode, ...types: string[]): DisplayNode {
  for (const type of types) {
    // An entry holds the listening node, the event and the node that was hit: "panel click button"
    // is a click on the button that has bubbled up to the panel.
    node.on(type, null, (input: PointerInput) => log.push(`${node.name} ${type} ${input.target.name}`));
  }
  return node;
}

/** The player has seen what is there. */
function look(): void {
  // The frame lets noted changes count as drawn, and the second after it is longer than the 400 ms
  // for which a change stays unseen. Without both, a tap on freshly added nodes would be refused.
  stepFrame(20);
  time += 1000;
}

function tap(x: number, y: number): void {
  look();
  quickTap(x, y);
}

/**
 * Does not call look first, so it meets changes that the player may not have seen yet.
 */
function quickTap(x: number, y: number, delayMs = 0): void {
  pointer('down', x, y, delayMs);
  pointer('up', x, y);
}

/** A busy page hears of it only after the delay. */
function pointer(type: string, x: number, y: number, delayMs = 0): void {
  // The same pointerId throughout makes all these events belong to one finger.
  const place = { clientX: x, clientY: y, pointerId: 7, pointerType: 'touch', bubbles: true };
  const event = new PointerEvent(`pointer${type}`, place);
  // An event's timeStamp can't be assigned, so a property on the event itself hides it. It counts
  // from performance.now(), not from the tests' own clock.
  if (delayMs) Object.defineProperty(event, 'timeStamp', { value: performance.now() - delayMs });
  stage.canvas.dispatchEvent(event);
}

describe('a tap', () => {
  it('bubbles down, up and click from the topmost listening node', () => {
    const panel = listen(add('panel', 100, 100, 300), 'down', 'up', 'click');
    listen(add('button', 50, 50, 100, panel), 'down', 'up', 'click');
    // Lies on top at the tapped point, but nobody listens to it, so the button below still gets
    // the tap.
    add('decoration', 100, 100, 400);
    tap(200, 200);
    expect(log).toEqual([
      'button down button',
      'panel down button',
      'button up button',
      'panel up button',
      'button click button',
      'panel click button',
    ]);
  });

  it('finds nodes that are scaled, turned, ordered by z and scrolled', () => {
    const turned = listen(add('turned', 300, 300, 100), 'click');
    Object.assign(turned, { pivotX: 50, pivotY: 50, rotation: 45, scaleX: 2, scaleY: 2 });
    // Scaled by 2 and turned by 45 degrees, the square is a diamond around (300, 300) whose
    // corners are about 141 away. 125 straight down is inside; 95 across and 95 down is outside,
    // as 190 is more than 141.
    tap(300, 425);
    tap(395, 395);
    const lifted = listen(add('lifted', 0, 0, 100), 'click');
    listen(add('later', 0, 0, 100), 'click');
    // Without this the node added later would lie on top and take the tap.
    lifted.zOrder = 1;
    tap(50, 50);
    const window = add('window', 0, 600, 100);
    window.scrollRect = { x: 0, y: 200, width: 100, height: 100 };
    listen(add('row', 0, 200, 300, window), 'click');
    // 50 below the window's top is 250 in its scrolled content, 50 into the row. The second tap,
    // at 150, is below the 100 high window and must miss, although the row itself reaches that
    // far.
    tap(50, 650);
    tap(50, 750);
    expect(log).toEqual(['turned click turned', 'lifted click lifted', 'row click row']);
  });

  it.each([
    { rule: 'is taken by the empty area of a node with listening children', set: {}, taken: [] },
    { rule: 'falls through with mouseThrough', set: { mouseThrough: true }, taken: ['below click below'] },
    {
      rule: 'falls through with mouseEnabled off',
      set: { mouseEnabled: false },
      taken: ['below click below'],
    },
    { rule: 'falls through when hidden', set: { visible: false }, taken: ['below click below'] },
  ])('$rule', ({ set, taken }) => {
    listen(add('below', 0, 0, 300), 'click');
    const panel = add('panel', 0, 0, 300);
    listen(add('button', 0, 0, 50, panel), 'click');
    Object.assign(panel, set);
    // Inside the panel but outside its 50 wide button. The panel has no listener of its own, so an
    // empty log means that it kept the tap from what lies below.
    tap(200, 200);
    expect(log).toEqual(taken);
  });
});

describe('a finger', () => {
  it('clicks only what it pressed and released, and leaves it afterwards', () => {
    const row = listen(add('row', 0, 0, 200), 'click');
    listen(add('left', 0, 0, 100, row), 'click', 'over', 'out');
    listen(add('right', 100, 0, 100, row), 'click', 'over', 'out');
    look();
    pointer('down', 50, 50);
    pointer('move', 150, 50);
    pointer('up', 150, 50);
    // Pressed on the left and released on the right, neither of the two is clicked, only the row
    // that holds both. The last "out" comes because a lifted finger is over nothing any more.
    expect(log).toEqual([
      'left over left',
      'left out left',
      'right over right',
      'row click row',
      'right out right',
    ]);
  });

  it('tells the stage of its release, whoever stops the event, and clicks nothing when it is taken away', () => {
    const button = listen(add('button', 0, 0, 100), 'click');
    const release = (): number => log.push('released');
    button.on('up', null, (input: PointerInput) => input.stopPropagation());
    // Hooked to the stage itself, this must hear the release although the button stops the event
    // on its way up.
    stage.hook('up', log, release);
    look();
    pointer('down', 50, 50);
    pointer('up', 50, 50);
    pointer('down', 50, 50);
    // A cancelled press still reports its release but adds no click: hence two releases and one
    // click in the log.
    pointer('cancel', 50, 50);
    stage.unhook('up', log, release);
    expect(log).toEqual(['released', 'button click button', 'released']);
  });
});

describe('what the player has not seen yet takes no click', () => {
  const button = (label: string, x = 0): ButtonBase => {
    const node = stage.addChild(new ButtonBase('', label));
    Object.assign(node, { name: label, x, width: 100, height: 100 });
    return listen(node, 'click') as ButtonBase;
  };

  it.each([
    { what: 'what lay under a closed panel', change: (top: ButtonBase) => top.removeSelf() },
    { what: 'what has slid under the finger', change: (top: ButtonBase) => (top.y = 300) },
    { what: 'a button that says something else', change: (top: ButtonBase) => (top.label = 'advance') },
    { what: 'a button in place of another one', change: (top: ButtonBase) => (top.visible = false) },
    { what: 'more of the same', change: (top: ButtonBase) => (top.label = 'star 2'), clicks: 2 },
  ])('$what', ({ change, clicks = 1 }) => {
    button('below');
    const top = button('star 1');
    tap(50, 50);
    change(top);
    // The change counts from this frame on. 250 ms later it is still within the 400 ms and the tap
    // is refused; after another 400 ms the last tap gets through.
    stepFrame(20);
    time += 250;
    // About 11 points from the first tap, well inside the 48 that make it the same place.
    quickTap(60, 55);
    expect(log).toHaveLength(clicks);
    stepFrame(20);
    time += 400;
    quickTap(50, 50);
    expect(log).toHaveLength(clicks + 1);
  });

  it('what was built while the tap waited', () => {
    button('below');
    const top = button('above');
    tap(50, 50);
    top.removeSelf();
    stepFrame(20);
    time += 900;
    // Handled 900 ms after the change, but made 700 ms earlier, when the change was only 200 ms
    // old. What counts is when the finger came down, so there is no second click.
    quickTap(50, 50, 700);
    expect(log).toEqual(['above click above']);
  });

  it('wherever it is, once it has been noted; a drag begins all the same', () => {
    const panel = listen(add('panel', 0, 0, 300), 'down', 'click');
    look();
    // No frame follows before the tap, so the change is not even drawn yet.
    stage.noteUnseen(panel);
    quickTap(200, 200);
    expect(log).toEqual(['panel down panel']);
  });

  it('but only for a moment, also when the clock of the device is set back', () => {
    const panel = listen(add('panel', 0, 0, 300), 'click');
    stage.noteUnseen(panel);
    look();
    // One hour back, which puts the noted change in the future. It must count as seen, or the
    // panel would refuse clicks for an hour.
    time -= 3_600_000;
    quickTap(200, 200);
    expect(log).toEqual(['panel click panel']);
  });

  it('whoever hears a click knows whether the player has tapped there before', () => {
    // Compared while the click is being handled, since secondTapAt is null again afterwards, as
    // the last expected value shows.
    add('panel', 0, 0, 300).on('click', null, () => log.push(String(stage.secondTapAt === time)));
    tap(100, 100);
    quickTap(110, 100);
    // 90 points from the tap before it, so this one counts as a first tap again.
    quickTap(200, 100);
    expect([...log, stage.secondTapAt]).toEqual(['false', 'true', 'false', null]);
  });
});

it('finds the last of thousands of listening nodes by asking each of them once', () => {
  const layer = add('layer', 0, 0, 720);
  for (let index = 0; index < 5000; index++) {
    const cell = add('cell', (index % 70) * 10, Math.floor(index / 70) * 10, 10, layer);
    cell.on('click', null, () => {});
  }
  const asked = vi.spyOn(DisplayNode.prototype, 'findPointerTarget');
  // The cells don't overlap, and the one at (5, 5) was added first, so a search from the top comes
  // to it last.
  expect(stage.findPointerTarget(5, 5)?.name).toBe('cell');
  // The 5000 cells, the layer and the stage, with a little to spare. Asking every cell twice would
  // go far beyond it.
  expect(asked.mock.calls.length).toBeLessThan(5010);
  asked.mockRestore();
});
