/*
 * Checks when `reopenAfter` brings back the screen that led to a dialog. Three empty dialogs are
 * registered with bare layouts, and a new `UIFacade` shows the home screen before each test. The
 * table then opens the shop, lets the player act and counts the calls of `reopen`.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { componentTypes, stage } from '#engine';
import { BaseDialog } from '../base/BaseDialog';
import { dialog } from '../base/layout';
import { registerViewClass } from '../base/registerViewClass';
import { pass } from '../base/testing';
import { UIFacade } from '../base/UIFacade';
import { UILayerManager } from '../base/UILayerManager';
import { View } from '../base/View';
import { gameGlobal } from '../shell/gameGlobal';
import { installUi, ui } from '../shell/ui';
import { reopenAfter } from './reopenAfter';

class HomeDlg extends BaseDialog {}
class GoalDlg extends BaseDialog {}
class ShopDlg extends BaseDialog {}

beforeAll(() => {
  stage.size(720, 1280);
  componentTypes.set('View', View);
  for (const [name, type] of Object.entries({ HomeDlg, GoalDlg, ShopDlg })) registerViewClass(type, name);
  View.setSkinMap(
    Object.fromEntries(['HomeDlg', 'GoalDlg', 'ShopDlg'].map((name) => [name, dialog({}, [])])),
  );
});
beforeEach(async () => {
  stage.removeChildren();
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });
  void ui.show(HomeDlg, {}).then((home) => {
    UILayerManager.until = home;
  });
  // Gives the home screen time to open, since `show` is not awaited.
  await pass(300);
});
afterEach(() => {
  UILayerManager.until = null;
  gameGlobal.curBattle = null;
});

it.each([
  { what: 'closes the shop', act: (shop: BaseDialog) => shop.close(), reopened: true },
  { what: 'opens another screen', act: () => void ui.showMain(GoalDlg), reopened: false },
  {
    what: 'gets into a fight',
    // The battle has to change before the shop closes, because `reopenAfter` compares it with the
    // one noted at its start as soon as the wait is over.
    act: (shop: BaseDialog) => {
      Object.assign(gameGlobal, { curBattle: {} });
      shop.close();
    },
    reopened: false,
  },
])('the screen that led to the shop is back when the player $what: $reopened', async ({ act, reopened }) => {
  const reopen = vi.fn();
  const opening = ui.showMain(ShopDlg);
  // Called while the shop is still opening, and not awaited, as it settles only after the shop has
  // closed.
  void reopenAfter(opening, reopen);
  await pass(300);
  expect(reopen).not.toHaveBeenCalled();
  act(await opening);
  await pass(300);
  expect(reopen).toHaveBeenCalledTimes(reopened ? 1 : 0);
});

it('does nothing when the link has opened nothing', async () => {
  const reopen = vi.fn();
  await reopenAfter(Promise.resolve(undefined), reopen);
  // A rejected opening counts like an empty answer: the error is swallowed and nothing is
  // reopened.
  await reopenAfter(Promise.reject('closed'), reopen);
  expect(reopen).not.toHaveBeenCalled();
});
