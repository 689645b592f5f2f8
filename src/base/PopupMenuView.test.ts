import { beforeAll, expect, it } from 'vitest';
import { NodeEvent, stage } from '#engine';
import { registerLoginComponents } from './components';
import { PopupMenuView } from './PopupMenuView';
import layouts from './PopupMenuView.layout';
import { pass } from './testing';
import { View } from './View';

beforeAll(() => {
  stage.size(720, 1280);
  registerLoginComponents();
  View.setSkinMap(layouts);
});

it('stays on the stage, acts by the button pressed and closes', async () => {
  const pressed: number[] = [];
  const click = (index: number): void => void pressed.push(index);
  const labels = ['查看资料', '私聊', '加入黑名单'];
  const menu = new PopupMenuView({ skin: 'ChatMenu', buttons: labels.map((label) => ({ label, click })) });
  await menu.show(5, 1270);
  await pass(20);
  expect([menu.lstButton.height, menu.height, menu.x, menu.y]).toEqual([232, 264, 120, 1280 - 132]);
  const cell = menu.lstButton.getCell(1)!;
  cell.event(NodeEvent.CLICK, [{ type: NodeEvent.CLICK, target: cell, currentTarget: cell }]);
  expect([pressed, menu.destroyed, stage.numChildren]).toEqual([[1], true, 0]);
});
