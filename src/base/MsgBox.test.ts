/*
 * Opens real message boxes through the UI facade and presses their buttons. The cases cover the
 * answers, the choice between HTML and plain text, the size of the box and the memory of the tick
 * box. Stage, components and layouts are set up once, while each test gets an empty stage and a
 * new facade.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { NodeEvent, stage, type UIComponent } from '#engine';
import { installUi, ui } from '../shell/ui';
import { registerLoginComponents } from './components';
import { MsgBox } from './MsgBox';
import layouts from './MsgBox.layout';
import { registerViewClass } from './registerViewClass';
import { click, pass } from './testing';
import { type MessageStyle, UIFacade } from './UIFacade';
import { View } from './View';

beforeAll(() => {
  stage.size(720, 1280);
  registerLoginComponents();
  registerViewClass(MsgBox, 'MsgBox');
  View.setSkinMap(layouts);
});
beforeEach(() => {
  stage.removeChildren();
  installUi(new UIFacade());
  ui.init({ loadingImpl: View, messageBoxImpl: MsgBox });
});

/**
 * Hands back the unanswered promise inside an object: returned directly from an async function, it
 * would be awaited and block until the box closes.
 */
async function ask(text: string, style?: MessageStyle, key?: string, closeOnClick?: boolean) {
  const answer = ui.msgBox(text, style, key, closeOnClick);
  // Longer than the opening effect of 200 ms.
  await pass(320);
  return { answer, box: ui.manager.getDialogs(MsgBox)![0]! };
}

it.each([
  { button: 'btnFirst', result: 2 },
  { button: 'btnSecond', result: 1 },
  { button: 'btnClose', result: 1 },
] as const)('answers $result when $button is pressed', async ({ button, result }) => {
  // 3 is both button bits together, 1 and 2.
  const { answer, box } = await ask('确定吗？', { buttons: 3 });
  click((box as unknown as Record<string, UIComponent>)[button]!);
  expect((await answer).result).toBe(result);
});

// Escaped brackets count as markup as well; a lone "<" without a closing ">" stays plain text.
it.each([
  { text: '<font color="#ff0000">注意</font>', html: true },
  { text: '是否拜访&lt;霜刃&gt;？', html: true },
  { text: '战力 < 100', html: false },
])('shows "$text" as HTML: $html', async ({ text, html }) => {
  const { box } = await ask(text);
  expect([box.divMsg.visible, box.showMsg.visible]).toEqual([html, !html]);
});

it('shows the buttons asked for and grows with a long message', async () => {
  const { box } = await ask('短', { buttons: 2 });
  expect([box.btnFirst.visible, box.btnSecond.visible, box.boxFrame.height]).toEqual([false, true, 148]);
  const { height } = box;
  // The helper takes the first open MsgBox, so the short one has to go before the long one is
  // asked for.
  box.close();
  const { box: long } = await ask('很长的消息，'.repeat(60), {}, '', false);
  // What the frame gains over its 148 points, the dialog must gain too.
  expect(long.boxFrame.height - 148).toBe(long.height - height);
  expect([long.height > height, long.btnFirst.visible, long.lblTips!.visible]).toEqual([true, true, false]);
});

it('remembers that the player does not want to be asked again, whatever he answers', async () => {
  const { answer, box } = await ask('刷新吗？', { buttons: 3, skin: layouts.MsgCheckBox }, 'refresh');
  // The handler reads the selected state when CHANGE arrives, so the state is set first.
  box.chkPop!.selected = true;
  box.chkPop!.event(NodeEvent.CHANGE);
  click(box.btnSecond);
  expect([await answer, MsgBox.isNoPop('refresh'), MsgBox.isNoPop('other')]).toEqual([
    { result: 1, data: true },
    true,
    false,
  ]);
});
