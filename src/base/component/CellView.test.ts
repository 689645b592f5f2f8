/*
 * Runs a list of 100 cells, 50 high, on a real stage to check two things: clicks on a cell's
 * button reach the list before the cell itself, and red points lie in a layer shared by the cells.
 * Taps pick a row by height, so y 175 hits row 3.
 */
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { NodeEvent, type PointerInput, stage, UIComponent } from '#engine';
import { registerLoginComponents } from '../components';
import { button, view } from '../layout';
import { registerViewClass } from '../registerViewClass';
import { finger, runFrames } from '../testing';
import { View } from '../View';
import type { Button } from './Button';
import { CellView } from './CellView';
import { List } from './List';

const log: unknown[] = [];

class TargetCellView extends CellView {
  declare btnGo2: Button;
  override updateData(item: number): void {
    this.badge = item % 2 === 0;
  }
  onBtnGoClick(): void {
    log.push('cell');
  }
}

beforeAll(async () => {
  registerLoginComponents();
  registerViewClass(TargetCellView, 'TargetCellView');
  // The expectations below show that `btnGo2` is reported as "btnGo" and served by `onBtnGoClick`.
  const go = button({ var: 'btnGo2', x: 300, width: 100, height: 50, on: 'click' });
  View.setSkinMap({ TargetCellView: view({ width: 400, height: 50 }, [go]) });
  UIComponent.createBadgeImage = () => new UIComponent().size(20, 20);
  await stage.init({ designWidth: 720, designHeight: 1280 });
});
afterAll(() => {
  UIComponent.createBadgeImage = null;
});
beforeEach(() => {
  stage.removeChildren();
  log.length = 0;
});

function showList(): List {
  const list = stage.addChild(new List());
  Object.assign(list, { itemRender: TargetCellView, vScrollBarSkin: '', selectEnable: true });
  list.size(400, 300);
  list.data = Array.from({ length: 100 }, (_, index) => index);
  runFrames(1);
  return list;
}

it('tells the owner of the list of a click on a child, which then selects nothing', () => {
  const list = showList();
  finger.tap(350, 225);
  expect([log, list.selectedIndex]).toEqual([['cell'], -1]);
  list.on(CellView.EVENT_CHILD_VIEW_CLICK, null, (event: PointerInput, index: number, name: string) => {
    log.push(event.type === NodeEvent.CLICK, index, name);
  });
  finger.tap(350, 175);
  // The list's event comes before the cell's own handler, since `registerEvent` hooks it before
  // calling super.
  expect(log).toEqual(['cell', true, 3, 'btnGo', 'cell']);
  finger.tap(100, 175);
  expect(list.selectedIndex).toBe(3);
});

it('has its red point above all cells, moving and hiding with it', () => {
  const list = showList();
  const points = (): number[] =>
    list
      .getRenderBadgeLayer()
      .children.filter(({ visible }) => visible)
      .map(({ x, y }) => x + y)
      .sort((a, b) => a - b);
  // A point lies at x 400 - 20 = 380 and at the y of its row, so even rows 0, 2, 4 and 6 give 380
  // to 680; row 6 starts at 300, just past the list's edge.
  expect(points()).toEqual([380, 480, 580, 680]);
  list.scrollTo(11);
  runFrames(1);
  expect(points()).toEqual([980, 1080, 1180]);
  list.data = [1, 2];
  runFrames(1);
  expect(points()).toEqual([430]);

  const cell = list.getCell(0) as TargetCellView;
  expect(cell.popChildViewBadge(cell.btnGo2)).toBe(true);
  cell.btnGo2.badge = true;
  // The button's right edge is 300 + 100, less 20 for the picture.
  expect(list.content.children.at(-1)?.x).toBe(380);
  expect(new TargetCellView().popChildViewBadge(cell.btnGo2)).toBe(false);
});
