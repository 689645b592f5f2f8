/*
 * Checks the list on a stage: the tests build one, let frames run so that the deferred updates
 * happen, and compare which renderers are visible and where. Several go through showList, whose
 * rows of 50 with a gap of 10 lie 60 apart in a window 200 high. The last tests ask a layout and a
 * collection directly.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { runtimeClasses, stage, UIComponent } from '#engine';
import { registerLoginComponents } from '../../components';
import { view } from '../../layout';
import { finger, runFrames } from '../../testing';
import { View } from '../../View';
import { ArrayCollection, COLLECTION_CHANGE, type CollectionEvent } from './ArrayCollection';
import { HorizontalLayout } from './HorizontalLayout';
import { RichList } from './RichList';
import { VerticalLayout } from './VerticalLayout';

class Message extends UIComponent {
  static made = 0;
  declare _index: number | null;
  text = '';
  constructor() {
    super();
    Message.made++;
    this.size(300, 50);
  }
  updateData(text: string): void {
    this.text = text;
  }
}
class Notice extends Message {}

beforeAll(() => stage.init({ designWidth: 720, designHeight: 1280 }));
beforeEach(() => {
  stage.removeChildren();
  Message.made = 0;
});

function showList(data: string[], space = 10): RichList {
  const list = stage.addChild(new RichList());
  list.size(300, 200);
  list.vScrollBarSkin = '';
  list.itemRender = Message;
  list.layout = Object.assign(new VerticalLayout(), { space });
  list.array = data;
  runFrames(2);
  return list;
}
const numbered = (count: number): string[] => Array.from({ length: count }, (_, index) => `${index}`);
/**
 * Free renderers stay among the children but invisible, and children stand in the order of making,
 * hence the filter and the sort.
 */
const seen = (list: RichList): string[] =>
  (list.content.children as Message[])
    .filter(({ visible }) => visible)
    .sort((a, b) => a.y - b.y)
    .map(({ text, _index, y }) => `${_index}:${text}@${y}`);

describe('a rich list', () => {
  it('has renderers for the items in view only, and takes them again', () => {
    const list = showList(numbered(500));
    expect(seen(list)).toEqual(['0:0@0', '1:1@60', '2:2@120', '3:3@180']);
    finger.drag(100, 180, 0, -30, 5);
    runFrames(30, 100);
    const { value } = list.scrollBar!;
    expect(value).toBeGreaterThan(200);
    const first = Math.floor(value / 60);
    expect(seen(list)[0]).toBe(`${first}:${first}@${first * 60}`);
    // Rows 60 apart touch a window of 200 five at a time at most, so fewer than 8 for 500 items
    // means that free ones were taken again.
    expect(Message.made).toBeLessThan(8);
  });

  it('touches only what a change concerns, and follows the end', () => {
    const list = showList(numbered(11));
    list.scrollToEnd();
    runFrames(4);
    const last = list.getElementAt(10);
    expect([list.isScrollEnd, seen(list).at(-1)]).toEqual([true, '10:10@600']);
    list.deleteItem(0);
    // Positions are renumbered at once, without waiting for a frame.
    expect(last?._index).toBe(9);
    list.addItem('new');
    list.tweenToEnd(100);
    runFrames(12);
    // Deleting and adding leave 11 rows, so the last one again starts at 10 * 60 = 600, while the
    // row before it keeps its renderer.
    expect([list.getElementAt(9), list.isScrollEnd, seen(list).at(-1)]).toEqual([last, true, '10:new@600']);
  });

  it('builds cells of one class from the layouts that they name', () => {
    registerLoginComponents();
    View.setSkinMap({ LowRow: view({ height: 20 }, []), HighRow: view({ height: 60 }, []) });
    const list = stage.addChild(new RichList());
    for (const viewSkin of ['LowRow', 'HighRow'])
      list.itemRender = { type: 'CellView', props: { runtime: 'CellView', viewSkin } };
    // 0, 1 and 2 give 0, 1 and 0, the places of the two item renders in the order of their
    // writing.
    list.itemRendererFunction = (text: string) => Number(text) % 2;
    Object.assign(list, { vScrollBarSkin: '', layout: new VerticalLayout() });
    list.size(300, 200);
    list.array = numbered(3);
    runFrames(2);
    expect(list.content.children.filter(({ visible }) => visible).map(({ height }) => height)).toEqual([
      20, 60, 20,
    ]);
  });

  it('moves what follows when a renderer grows', () => {
    const list = showList(numbered(20));
    list.getElementAt(1)!.height = 90;
    runFrames(1);
    // Row 2 moves from 120 to 60 + 90 + 10 = 160.
    expect(seen(list).slice(0, 3)).toEqual(['0:0@0', '1:1@60', '2:2@160']);
  });

  it('fills its window with rows that are lower than the first', () => {
    class Line extends Message {
      override updateData(text: string): void {
        super.updateData(text);
        this.height = text === '0' ? 100 : 10;
      }
    }
    const list = stage.addChild(new RichList());
    Object.assign(list, { vScrollBarSkin: '', itemRender: Line, layout: new VerticalLayout() });
    list.size(300, 200);
    list.array = numbered(100);
    runFrames(1);
    // Judged by the first row, two rows would fill the window; once measured, row 1 starts at 106
    // and each next one 16 further, so row 6 lies at 106 + 5 * 16 = 186 and row 7, at 202, is out.
    expect(seen(list).at(-1)).toBe('6:6@186');
    list.array = numbered(100);
    runFrames(1);
    expect(seen(list).at(-1)).toBe('6:6@186');
  });

  it('chooses a class for each item, also when an item changes its kind', () => {
    runtimeClasses.set('Notice', Notice);
    const list = showList(['a', '!b', 'c']);
    list.itemRender = { type: 'View', props: { runtime: 'Notice' } };
    list.itemRendererFunction = (text: string) => (text.startsWith('!') ? 1 : 0);
    runFrames(2);
    const kinds = (): boolean[] => [0, 1, 2].map((index) => list.getElementAt(index) instanceof Notice);
    expect(kinds()).toEqual([false, true, false]);
    // The new text belongs to the other class, so the renderer is exchanged in the next update,
    // not refilled.
    list.updateItemAt('!a', 0);
    runFrames(1);
    expect([kinds(), seen(list)[0]]).toEqual([[true, true, false], '0:!a@0']);
  });

  it('selects by a tap', () => {
    const list = showList(numbered(20));
    list.selectEnable = true;
    finger.tap(100, 80);
    expect(list.selectedIndex).toBe(1);
  });

  it('lies in a row with a horizontal layout', () => {
    const list = showList(['a', 'b', 'c']);
    list.width = 400;
    list.hScrollBarSkin = '';
    list.layout = new HorizontalLayout();
    runFrames(2);
    // The new layout has the default gap of 6: 300 + 6 = 306, and 3 * 306 - 6 = 912.
    expect([list.getElementAt(1)?.x, list.contentWidth]).toEqual([306, 912]);
  });
});

it('a vertical layout finds items by position, the gap with the item before it', () => {
  const layout = new VerticalLayout();
  // Unmeasured items count 22 high with a gap of 6, so item 3 starts at 84; 83 still lies in the
  // gap of item 2.
  expect([layout.getStartPosition(3), layout.findIndexAt(90, 0, 9), layout.findIndexAt(83, 0, 9)]).toEqual([
    84, 3, 2,
  ]);
});

describe('a collection', () => {
  it.each([
    { from: 5, to: 3, events: ['remove 3', 'remove 3', 'replace 0', 'replace 1', 'replace 2'] },
    { from: 3, to: 5, events: ['replace 0', 'replace 1', 'replace 2', 'add 3', 'add 4'] },
  ])('tells each step of replacing $from items by $to', ({ from, to, events }) => {
    const collection = new ArrayCollection(numbered(from));
    const log: string[] = [];
    collection.on(COLLECTION_CHANGE, null, ({ kind, location }: CollectionEvent) =>
      log.push(`${kind} ${location}`),
    );
    // Surplus items go one by one from the same position, as the next moves up into it.
    collection.replaceAll(numbered(to));
    collection.itemUpdated('unknown');
    expect(log).toEqual(events);
  });
});
