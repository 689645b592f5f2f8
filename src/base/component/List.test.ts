/*
 * Drives lists on a real stage with simulated fingers, wheel events and frames. Most cases build
 * their list through one helper, whose cells record what they were filled with, so that a case can
 * check both which rows are shown and how much work that took. The first group covers scrolling
 * and tapping, the second changing data, size, selection and the empty view, and the last case the
 * shared layers.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import {
  createComp,
  type ListCell,
  NodeEvent,
  type PointerInput,
  stage,
  stepFrame,
  UIComponent,
} from '#engine';
import { registerLoginComponents } from '../components';
import { finger, runFrames } from '../testing';
import { List } from './List';
import { OptimalLayers } from './OptimalLayers';

/**
 * A cell of 400 by 50 that counts its instances in `made` and keeps each item it was given in
 * `fills`. The list calls updateData as long as it has neither a render handler nor a render
 * listener.
 */
class Row extends UIComponent {
  static made = 0;
  /**
   * `declare` emits no field, so the class only names the index that the list writes to the cell.
   */
  declare _index: number | null;
  readonly fills: unknown[] = [];

  constructor() {
    super();
    Row.made++;
    this.size(400, 50);
  }
  updateData(item: unknown): void {
    this.fills.push(item);
  }
}

beforeAll(async () => {
  registerLoginComponents();
  await stage.init({ designWidth: 720, designHeight: 1280 });
});
// The stage and the counter are shared by all cases: a list left behind would stay on the stage,
// and its cells would be counted again.
beforeEach(() => {
  stage.removeChildren();
  Row.made = 0;
});

/**
 * `props` come last and so override the defaults. Data follow once the renderer and size are set,
 * and one frame runs before the list is handed over.
 */
function showList(count: number, props: Partial<List> = {}): List {
  const list = stage.addChild(new List());
  Object.assign(list, { itemRender: Row, vScrollBarSkin: '', width: 400, height: 500, ...props });
  list.data = Array.from({ length: count }, (_, index) => `row ${index}`);
  runFrames(1);
  return list;
}
const shownRows = (list: List): (number | null)[] => list.cells.map((cell) => (cell as Row)._index);
/**
 * Each cell with an index must have been filled last with that very row and stand at its place, so
 * row 7 at 350. Spare cells have the index null and pass.
 */
const isRight = (list: List): boolean =>
  list.cells.every((cell) => {
    const { _index: index, fills, y } = cell as Row;
    return index === null || (fills.at(-1) === `row ${index}` && y === index * 50);
  });

describe('a list of 1,000 rows', () => {
  it('is thrown by a finger, with cells for what is seen and no click', () => {
    const list = showList(1000);
    const clicks = vi.fn();
    list.mouseHandler = ({ type }: PointerInput) => type === NodeEvent.CLICK && clicks();
    // Ten rows of 50 fill the height of 500, and an eleventh covers the one cut off while
    // scrolling.
    expect([Row.made, shownRows(list)]).toEqual([11, [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]]);

    finger.drag(200, 450, 0, -40, 6);
    const released = list.scrollBar!.value;
    expect(released).toBe(200);
    runFrames(10);
    // The list must go on by more than 250 in ten frames without a finger.
    expect(list.scrollBar!.value).toBeGreaterThan(released + 250);
    runFrames(30, 100);
    // By now the glide must have ended: ten more frames may not change the value.
    const still = list.scrollBar!.value;
    runFrames(10);
    expect(list.scrollBar!.value).toBe(still);
    expect([list.startIndex, list.content.y]).toEqual([Math.floor(still / 50), -still]);
    // Still eleven cells: the throw has reused them instead of making new ones, and the release
    // has not counted as a click.
    expect([Row.made, isRight(list), clicks.mock.calls.length]).toEqual([11, true, 0]);
  });

  it('fills only the rows that come in', () => {
    const list = showList(1000);
    const fills = (): number => list.cells.reduce((sum, cell) => sum + (cell as Row).fills.length, 0);
    const before = fills();
    list.scrollBar!.value = 120;
    // At 120 the rows 2 to 12 are needed instead of 0 to 10, so just 11 and 12 are filled. The way
    // back fills 0 and 1, which makes four.
    expect([fills() - before, isRight(list)]).toEqual([2, true]);
    list.scrollBar!.value = 0;
    expect([fills() - before, isRight(list)]).toEqual([4, true]);
    list.scrollTo(500);
    expect([list.startIndex, isRight(list)]).toEqual([500, true]);
    list.scrollTo(999);
    // The last row cannot come to the top: scrolling ends at 1000 * 50 - 500 = 49500.
    expect([shownRows(list).at(-1), list.scrollBar!.value, isRight(list)]).toEqual([999, 49500, true]);
  });

  it('selects by a tap, and stops under a finger without a click', () => {
    const list = showList(1000, { selectEnable: true });
    // 120 lies in row 2, which reaches from 100 to 150.
    finger.tap(200, 120);
    expect([list.selectedIndex, list.selectedItem]).toEqual([2, 'row 2']);
    finger.drag(200, 450, 0, -40, 6);
    runFrames(5);
    // This tap meets a gliding list. It has to stop it where it is and leave row 2 selected.
    finger.tap(200, 120);
    const { value } = list.scrollBar!;
    runFrames(30);
    expect([list.selectedIndex, list.scrollBar!.value]).toEqual([2, value]);
  });

  // The finger covers 120 points each time. In the uneven runs the last 20 fall into a frame of 3
  // ms; a speed taken from that frame alone would be nearly 7 points per ms, against about 1.2
  // over the whole even drag.
  it.each([
    { frames: 'even', times: [16, 17, 16, 17, 16, 17] },
    { frames: 'long and short', times: [30, 3, 30, 3, 30, 3] },
    { frames: 'held up once', times: [16, 17, 16, 17, 260, 3] },
  ])('glides no further than the finger meant with $frames frames', ({ times }) => {
    const list = showList(1000);
    finger.down(200, 450);
    for (const [index, ms] of times.entries()) {
      finger.move(200, 450 - 20 * (index + 1));
      stepFrame(ms);
    }
    finger.up(200, 330);
    runFrames(300);
    expect(list.scrollBar!.value).toBeGreaterThan(110);
    expect(list.scrollBar!.value).toBeLessThan(700);
  });

  it('gives at its ends and swings back when it is elastic', () => {
    const list = showList(1000, { enableElastic: true } as Partial<List>);
    finger.down(200, 100);
    for (const y of [120, 200, 300]) {
      finger.move(200, y);
      runFrames(1);
    }
    const pulled = list.scrollBar!.value;
    // The finger has pulled 200 down from the very start, yet the content gives by less than 180.
    expect(pulled).toBeLessThan(-50);
    expect(pulled).toBeGreaterThan(-180);
    finger.up(200, 300);
    runFrames(60);
    expect(list.scrollBar!.value).toBe(0);
  });
});

describe('data', () => {
  it('turns by the wheel over a strip in a row, too; at its end the strip does', () => {
    const list = showList(1000);
    // The strip lies inside the first cell and scrolls sideways: three cells of 400 in a width of
    // 400.
    const strip = list.cells[0]!.addChild(new List());
    Object.assign(strip, { itemRender: Row, hScrollBarSkin: '', width: 400, height: 50, data: [1, 2, 3] });
    runFrames(1);
    const turn = (deltaY: number): number[] => {
      const { left, top } = stage.canvas.getBoundingClientRect();
      const place = { clientX: left + 20, clientY: top + 5 };
      stage.canvas.dispatchEvent(new WheelEvent('wheel', { ...place, deltaY }));
      // Signs are enough here, since only which of the two has left its start matters.
      return [list, strip].map(({ scrollBar }) => Math.sign(scrollBar!.value));
    };
    expect([turn(20), turn(-2000), turn(-20)]).toEqual([
      [1, 0],
      [0, 0],
      [0, 0],
    ]);
    // A single row leaves the list nothing to scroll, so the same turn now reaches the strip.
    list.data = ['row 0'];
    runFrames(1);
    expect(turn(20)).toEqual([0, 1]);
  });

  it('may grow, shrink and change while the list keeps its place', () => {
    const list = showList(5);
    list.addItem('row 5');
    expect(shownRows(list)).toEqual([0, 1, 2, 3, 4, 5]);
    list.data = Array.from({ length: 30 }, (_, index) => `row ${index}`);
    // 30 rows allow scrolling up to 1000, so row 19 can still stand at the top, at 950.
    list.scrollTo(19);
    expect([list.startIndex, isRight(list)]).toEqual([19, true]);
    list.data = ['row 0', 'row 1'];
    expect(shownRows(list).filter((index) => index !== null)).toEqual([0, 1]);
    // Two rows fit the window, so the content has to return to 0 and the spare cells are hidden.
    expect([list.content.y, list.cells.filter(({ visible }) => visible).length]).toEqual([0, 2]);
  });

  // Three columns of 400 with two gaps of 10 make 1220. Seven items need three rows, and 3 * 50 +
  // 2 * 6 makes 162.
  it.each([
    { rule: 'as many rows as items', props: {}, size: [400, 350], cells: 7 },
    { rule: 'a fixed number', props: { repeatY: 3 }, size: [400, 150], cells: 3 },
    { rule: 'several in a row', props: { repeatX: 3, spaceX: 10, spaceY: 6 }, size: [1220, 162], cells: 7 },
  ])('shows without a size $rule', ({ props, size, cells }) => {
    // NaN takes back the width and height that showList sets by default.
    const none = { width: Number.NaN, height: Number.NaN, vScrollBarSkin: null };
    const list = showList(7, { ...none, ...props });
    expect([[list.width, list.height], list.cells.length]).toEqual([size, cells]);
  });

  it('keep the selection among them, and tell when it has gone', () => {
    const list = showList(5, { selectEnable: true });
    const selected: number[] = [];
    list.selectHandler = (index: number) => selected.push(index);
    list.selectedIndex = 3;
    list.data = ['only'];
    list.selectedIndex = 3;
    list.selectedIndex = 0;
    list.deleteItem(0);
    list.selectedIndex = 0;
    // The shorter data drop the selection of 3, and deleting the only item drops that of 0.
    // Choosing 3 among one item, or 0 among none, reports nothing.
    expect([selected, list.selectedIndex]).toEqual([[3, -1, 0, -1], -1]);
  });

  it('that are missing show the "empty" child of the layout', () => {
    const list = createComp({
      type: 'List',
      props: { width: 100, height: 100 },
      child: [
        { type: 'Box', name: 'empty' },
        { type: 'Box', name: 'render', props: { width: 100, height: 20 } },
      ],
    }) as List;
    expect(list.emptyView!.visible).toBe(false); // they may be on their way
    list.data = [];
    // Index 0 puts the view below the content.
    expect([list.emptyView!.visible, list.getChildIndex(list.emptyView!)]).toEqual([true, 0]);
    list.data = [1];
    expect([list.emptyView!.visible, list.cells.length]).toEqual([false, 1]);
  });
});

it('moves parts of all cells into shared layers once there are data, layers and an open dialog', () => {
  class Layers extends OptimalLayers {
    readonly icons = this.createLayer();
  }
  class PartedRow extends Row {
    readonly icon = this.addChild(new UIComponent().size(20, 20));
    startOptimal({ icons }: Layers): void {
      this.icon.leaveToTarget(icons);
    }
  }
  const list = showList(1000, { itemRender: PartedRow });
  const layers = list.createOptimalLayer(Layers)!;
  expect(list.createOptimalLayer(OptimalLayers)).toBe(layers);
  // Data and layers are there, but no dialog has opened, so the icons are still in their cells.
  expect(layers.icons.numChildren).toBe(0);
  (list as unknown as { markOpen(): void }).markOpen();
  expect([layers.icons.numChildren, list.getRenderBadgeLayer().visible]).toEqual([11, true]);
  list.scrollBar!.value = 700;
  runFrames(1);
  const cell = list.getCell(20) as ListCell & PartedRow;
  // Row 20 stands at 20 * 50 = 1000. Its icon must be there too, although it is now a child of the
  // layer.
  expect([cell.icon.y, cell.icon.parent === layers.icons]).toEqual([1000, true]);
});
