/*
 * Checks the list on a real stage with rows whose height depends on their text. Layout is put off
 * until a frame runs, so each change is followed by `runFrames` before positions are read.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { NodeEvent, stage, UIComponent } from '#engine';
import { finger, runFrames } from '../testing';
import { VList } from './VList';

class Line extends UIComponent {
  static made = 0;
  text = '';
  constructor() {
    super();
    Line.made++;
    this.size(300, 40);
  }
  /**
   * More than three characters make a row of 80, so "long" and "late" are twice as high as the
   * others.
   */
  setData(text: string): void {
    this.text = text;
    this.height = text.length > 3 ? 80 : 40;
  }
}

beforeAll(() => stage.init({ designWidth: 720, designHeight: 1280 }));
beforeEach(() => {
  stage.removeChildren();
  Line.made = 0;
});

function showList(...data: string[]): VList {
  const list = stage.addChild(new VList());
  list.size(300, 200);
  list.setItem(Line);
  list.data = data;
  runFrames(1);
  return list;
}
const rows = (list: VList): unknown[] => list.children.map((row) => [(row as Line).text, row.y]);

it('stacks rows of any height in the order of the data, with pooled renderers', () => {
  const list = showList('a', 'long', 'b');
  expect(rows(list)).toEqual([
    ['a', 0],
    ['long', 40],
    ['b', 120],
  ]);
  list.data = ['c', 'd', 'e', 'f'];
  runFrames(1);
  expect(rows(list)).toEqual([
    ['c', 0],
    ['d', 40],
    ['e', 80],
    ['f', 120],
  ]);
  // Three renderers come back from the first list, and only the fourth row needs a new one.
  expect(Line.made).toBe(4);
  const first = list.getChildAt(0)!;
  first.height = 100;
  // The list does not watch heights by itself here: a row that grows has to raise this event to be
  // laid out again.
  first.event(NodeEvent.CHANGE);
  runFrames(1);
  expect(list.getChildAt(1)!.y).toBe(100);
});

it('scrolls under the finger and follows content that still grows', () => {
  const list = showList(...Array.from({ length: 10 }, (_, index) => `${index}`));
  finger.drag(100, 150, 0, -20, 4);
  expect(list.scrollRect!.y).toBe(60);
  runFrames(30, 100);
  expect(list.scrollRect!.y).toBeGreaterThan(100);

  // Also from a place that has come into view only now.
  const before = list.scrollRect!.y;
  finger.drag(100, 60, 0, 20, 3);
  expect(list.scrollRect!.y).toBeLessThan(before);

  list.scrollMax();
  // Ten rows of 40 in a view of 200 leave 400 - 200 = 200 to scroll.
  expect(list.scrollRect!.y).toBe(200);
  runFrames(1, 50);
  list.appendItem('late');
  runFrames(3, 20);
  // "late" adds 80, so the end moves to 480 - 200 = 280.
  expect(list.scrollRect!.y).toBe(280);
});
