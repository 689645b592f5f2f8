/*
 * Runs the two banner widgets on a real stage with the real layouts and checks them by the time
 * that has passed. The setup registers components, classes and layouts before any view is made,
 * since the tests open views that are built from them.
 */
import { beforeAll, expect, it } from 'vitest';
import { stage } from '#engine';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { View } from '../../base/View';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { installUi, ui } from '../../shell/ui';
import { CommonEffectView } from './CommonEffectView';
import { SumCombatPopUpDlg } from './SumCombatPopUpDlg';
import layouts from './widgets.layout';

beforeAll(() => {
  registerLoginComponents();
  for (const [name, type] of Object.entries({ CommonEffectView, SumCombatPopUpDlg }))
    registerViewClass(type as never, name);
  View.setSkinMap(layouts);
  stage.size(720, 1280);
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });
});

it('counts the power up from the old value to the new one, and goes', async () => {
  void ui.popup(SumCombatPopUpDlg, { params: [3000, 1000], popupNoMask: true });
  // The count runs from 840 to 1640: at 700 it still shows the old value, at 1200 it is under way,
  // at 1700 it is done, and by 2300 the dialog has closed itself.
  await pass(700);
  const [dialog] = ui.manager.getDialogs(SumCombatPopUpDlg)!;
  const shown = () => Number(dialog!.lblCombat.text);
  expect([shown(), dialog!.lblCombatAdd.text]).toEqual([1000, '+2000']);
  await pass(500);
  expect(shown()).toBeGreaterThan(1000);
  expect(shown()).toBeLessThan(3000);
  await pass(500);
  expect(shown()).toBe(3000);
  await pass(600);
  expect(ui.isDialogOpen(SumCombatPopUpDlg)).toBe(false);
});

it('shows banners one after the other, also when their pictures are missing', async () => {
  let ended = 0;
  // The layouts object serves here merely as the owner key by which offOwner removes this listener
  // again.
  eventBus.on(GameEvent.COMMON_EFFECT_STOP, layouts, () => ended++);
  const view = stage.addChild(new CommonEffectView());
  for (const str of ['missing/a.png', 'missing/b.png']) view.addEffect({ str });
  // Each poll lets another 500 ms pass before it reads the counter.
  await expect.poll(() => pass(500).then(() => ended)).toBe(2);
  eventBus.offOwner(layouts);
});
