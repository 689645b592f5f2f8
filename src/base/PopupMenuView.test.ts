/*
 * Checks one menu from its opening near the lower left corner of the stage to the press that
 * closes it.
 */
import { beforeAll, expect, it } from 'vitest';
import { stage } from '#engine';
import { registerLoginComponents } from './components';
import { PopupMenuView } from './PopupMenuView';
import layouts from './PopupMenuView.layout';
import { click, pass } from './testing';
import { View } from './View';

beforeAll(() => {
  stage.size(720, 1280);
  registerLoginComponents();
  View.setSkinMap(layouts);
});

it('stays on the stage, acts by the button pressed and closes', async () => {
  const pressed: number[] = [];
  const buttons = ['查看资料', '私聊', '加入黑名单'].map((label) => ({
    label,
    click: (index: number) => pressed.push(index),
  }));
  const menu = new PopupMenuView({ skin: 'ChatMenu', buttons });
  await menu.show(5, 1270);
  await pass(20);
  // The list takes 3 * (72 + 8) - 8 = 232 and the menu 104 + 232 - 72 = 264; the halves, 120 and
  // 132, push the centre in from the edges.
  expect([menu.lstButton.height, menu.height, menu.x, menu.y]).toEqual([232, 264, 120, 1280 - 132]);
  click(menu.lstButton.getCell(1)!);
  expect([pressed, menu.destroyed, stage.numChildren]).toEqual([[1], true, 0]);
});
