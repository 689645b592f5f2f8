/*
 * Checks lists and labels that change over several frames, with `runFrames` moving time by hand.
 * The lists are put on the stage with known sizes, so that the expected places can be worked out
 * from cell heights and gaps. The number, talk and health tests look at a middle state first and
 * then at the end, counting how often the completion callback came.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { setClock, stage, UIComponent } from '#engine';
import { runFrames } from '../testing';
import { HpRollBar } from './HpRollBar';
import { NumberLabel } from './NumberLabel';
import { RichList } from './richList/RichList';
import { TileLayout } from './richList/TileLayout';
import { TalkLabel } from './TalkLabel';
import { VirtualList } from './VirtualList';

/**
 * A cell whose item is its own height. `made` counts constructions, so cells reused from the pool
 * do not add to it.
 */
class Entry extends UIComponent {
  static made = 0;
  constructor() {
    super();
    Entry.made++;
    this.size(200, 24);
  }
  updateData(height: number): void {
    this.height = height;
  }
}

beforeAll(() => stage.init({ designWidth: 720, designHeight: 1280 }));
beforeEach(() => {
  stage.removeChildren();
  Entry.made = 0;
});
afterEach(() => setClock(null));

describe('a virtual list', () => {
  function showList(heights: number[]): VirtualList {
    const list = stage.addChild(new VirtualList(Entry));
    list.size(200, 240);
    list.array = heights;
    return list;
  }

  it('has cells for the items in view, wherever it scrolls', () => {
    const list = showList(Array(1000).fill(24));
    runFrames(1);
    expect(list.isScrollEnd).toBe(false);
    list.scrollTo(500);
    runFrames(1);
    // Item 500 begins at 500 * 24 = 12000. The view of 240 reaches to 12240, where item 510
    // begins, so 520 has no cell.
    expect([list.getCell(0), list.getCell(500)?.y, list.getCell(520)]).toEqual([null, 12000, null]);
    expect(Entry.made).toBeLessThan(24);
  });

  it('measures as it goes: to the very end, and again when a cell grows', () => {
    const list = showList([24, 100, 100, 100, 50]);
    list.scrollToEnd();
    // Unmeasured, the five items count 24 each, 120 together, and there is nothing to scroll.
    // Measured they are 374, and 374 - 240 puts the end at 134.
    runFrames(3);
    expect([list.contentSize, list.scrollValue, list.isScrollEnd]).toEqual([374, 134, true]);
    list.getCell(3)!.height = 150;
    // The resize only asks for a later refresh, so the cell is still at 24 + 3 * 100.
    expect(list.getCell(4)!.y).toBe(324);
    // The refresh fills the cell from its item again; with the old item it would shrink back to
    // 100.
    list.array[3] = 150;
    runFrames(1);
    expect(list.getCell(4)!.y).toBe(374);
  });
});

describe('a tile layout', () => {
  // Four tiles of 100 with gaps of 6 take 418 of the 430. Spreading the other 12 over three gaps
  // makes each 10, hence 110. From the right, the second column begins at 430 - 206 = 224.
  it.each([
    { rule: 'takes as many columns as fit', props: {}, size: [418, 162], place: [106, 56] },
    {
      rule: 'spreads free room',
      props: { columnAlign: 'justifyUsingGap' },
      size: [430, 162],
      place: [110, 56],
    },
    { rule: 'keeps fixed columns', props: { repeatX: 3, repeatY: 2 }, size: [312, 218], place: [212, 56] },
    { rule: 'begins at the right', props: { horizontalAlign: 'right' }, size: [418, 162], place: [224, 56] },
  ])('$rule', ({ props, size, place }) => {
    const list = stage.addChild(new RichList());
    list.size(430, 400);
    list.itemRender = class extends UIComponent {
      constructor() {
        super();
        this.size(100, 50);
      }
    };
    list.layout = Object.assign(new TileLayout(), props);
    list.array = Array(10).fill(0);
    runFrames(2);
    // Index 5 is the sixth tile: second row, and second column of four or third of three.
    const fifth = list.getElementAt(5)!;
    expect([
      [list.contentWidth, list.contentHeight],
      [fifth.x, fifth.y],
    ]).toEqual([size, place]);
  });
});

it('a number counts to its new value, and jumps there from 0', () => {
  const label = new NumberLabel();
  let done = 0;
  label.tweenValue(1000, 500, false, () => done++);
  expect([label.text, done]).toEqual(['1000', 1]);
  label.tweenValue(123456, 500, true, () => done++);
  runFrames(1, 100);
  expect(label.val).toBeGreaterThan(1000);
  expect(label.val).toBeLessThan(123456);
  // 700 ms have passed in all, more than the 500 of the tween. The text counts in ten thousands,
  // rounded to two places.
  runFrames(6, 100);
  expect([label.text, done]).toEqual(['12.35万', 2]);
});

it('a talk is typed character by character and ends once', () => {
  const label = new TalkLabel();
  let ends = 0;
  label.playCompleteHandler = () => ends++;
  const height = label.play('少侠好');
  expect([label.text, label.height < height]).toEqual(['', true]);
  runFrames(2, 100);
  expect([label.text, ends]).toEqual(['少侠', 0]);
  runFrames(3, 100);
  expect([label.text, ends]).toEqual(['少侠好', 1]);
  // An empty text has nothing to type and ends at once.
  label.play('');
  expect(ends).toBe(2);
});

it('lost health adds up and shrinks away; a gain takes it back', () => {
  let time = 0;
  setClock(() => time);
  const bar = new HpRollBar();
  let done = 0;
  const present = (): number => (bar as unknown as { present: number }).present;
  // The clock and the frames must move by the same time, as the test has replaced the clock.
  const pass = (ms: number): void => {
    time += ms;
    runFrames(1, ms);
  };
  bar.measure(34, 68, () => done++);
  pass(50);
  expect(present()).toBe(17);
  bar.measure(17, 68, () => done++);
  // The 17 still left and the new 17 make 34.
  expect([present(), bar.visible]).toEqual([34, true]);
  pass(100);
  expect([present(), bar.visible, done]).toEqual([0, false, 1]);
  bar.measure(20, 68);
  // The gain is greater than the 20 that were left, and the rest stops at 0.
  bar.measure(-30, 68);
  expect([present(), bar.visible]).toEqual([0, false]);
});
