/*
 * Opens the dialog through the UI facade, with `link` and `fight` mocked, and checks the result it
 * closes with. Tables, layouts and managers are installed once, stage and UI anew for each case.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { stage, type UIComponent } from '#engine';
import { installManagers } from '../../core/testing';
import { installUi, ui } from '../../shell/ui';
import { registerLoginComponents } from '../components';
import { registerViewClass } from '../registerViewClass';
import { click, pass } from '../testing';
import { UIFacade } from '../UIFacade';
import { View } from '../View';
import { CommonFightFailDlg, type FightFailParam } from './CommonFightFailDlg';
import layouts from './CommonFightFailDlg.layout';

const link = { doLinkTo: vi.fn() };
/**
 * Calls back at once, so the link is followed within the click itself.
 */
const fight = { exitCurrentBattle: vi.fn((entered: () => void) => entered()) };

beforeAll(() => {
  stage.size(720, 1280);
  registerLoginComponents();
  registerViewClass(CommonFightFailDlg, 'CommonFightFailDlg');
  View.setSkinMap(layouts);
  // Columns go by position; the last is the link, so module 3 leads to [95, 3].
  const module = (id: number, icon: string) => [id, [], [], [], [], [], 0, 0, '', 0, icon, 0, [95, id]];
  Data.buildData(
    {
      gameConf: { personalBossLoseTo: '1,2,3' },
      moduleOpens: { 1: module(1, 'jinglian'), 2: module(2, ''), 3: module(3, 'skillEnter') },
    },
    { asyncDataGetter: async () => [] },
  );
  installManagers({ link, fight });
});
beforeEach(() => {
  stage.removeChildren();
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });
});

/**
 * `closeOnClick` is what the opener asks of the mask; the dialog may still switch it on by itself.
 */
async function lose(param: FightFailParam, closeOnClick = true) {
  const opening = ui.popup(CommonFightFailDlg, { params: [param], closeOnClick });
  await pass(300);
  const dialog = await opening;
  // The answer is handed over as a pending promise, because it settles only when the dialog
  // closes.
  return { dialog, answer: dialog.wait(), mask: dialog.parent!.getChildAt(0) as UIComponent };
}

it('leads from the battle to what makes the player stronger', async () => {
  const { dialog, answer } = await lose({ btns: [] });
  // Module 2 has no icon and therefore gets no button.
  expect(dialog.boxFunc.children.map(({ name }) => name)).toEqual(['1', '3']);
  click(dialog.boxFunc.getChildAt(1) as UIComponent);
  // A module button closes with 2, the confirmed result, before it leaves the battle.
  expect((await answer).result).toBe(2);
  expect([fight.exitCurrentBattle.mock.calls.length, link.doLinkTo.mock.lastCall]).toEqual([1, [[95, 3]]]);
});

it.each([
  { rule: 'answers 1, so that its caller leaves the battle', param: { btns: [] }, closes: true, result: 1 },
  { rule: 'closes a text', param: { desc: '你很强', clickClose: true }, closes: false, result: 2 },
])('a tap beside it $rule', async ({ param, closes, result }) => {
  // The text case opens with `closeOnClick` false, so its tap works only because `clickClose` made
  // the dialog turn it on.
  const { dialog, answer, mask } = await lose(param, closes);
  expect([dialog.imgTitle.visible, dialog.boxFunc.visible]).toEqual([!param.desc, !param.desc]);
  click(mask);
  expect((await answer).result).toBe(result);
});

it('acts by itself when the countdown of a button ends, although the button is hidden', async () => {
  const leave = vi.fn();
  const { answer } = await lose({ btns: [{ hide: true, timer: 1, desc: '秒后回城', click: leave }] });
  // One tick takes the timer from 1 to 0, which runs `click` and closes with 2.
  await pass(1000);
  expect([(await answer).result, leave.mock.calls.length]).toEqual([2, 1]);
});
