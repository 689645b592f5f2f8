/*
 * Checks the curve of a flying icon by its position at given percentages, and the timing of the
 * special drops' dialog from its empty row to its closing.
 */
import { expect, it } from 'vitest';
import { NodeEvent, stage } from '#engine';
import { pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { View } from '../../base/View';
import { installUi, ui } from '../../shell/ui';
import { BezierFlyIcon } from './BezierFlyIcon';
import { SpecialEffectDlg } from './SpecialEffectDlg';

it('flies along the curve of its control points', () => {
  const icon = stage.addChild(new BezierFlyIcon());
  icon.setPoints({ x: 0, y: 0 }, { x: 100, y: 40 }, [{ x: 0, y: -200 }]);
  icon.percent = 0.5;
  // Halfway the weights are 1/4, 1/2 and 1/4: x is 100 / 4 = 25, y is -200 / 2 + 40 / 4 = -90.
  expect([icon.x, icon.y]).toEqual([25, -90]);
  icon.reset();
  icon.setPoints({ x: 10, y: 10 }, { x: 20, y: 20 });
  icon.percent = 1;
  expect([icon.x, icon.y]).toEqual([20, 20]);
});

it('shows special drops one after the other, and goes by itself', async () => {
  stage.size(720, 1280);
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });
  const drop = { idx: 1, count: 1, posX: 0, posY: 0 };
  const opening = ui.show(SpecialEffectDlg, { params: [[drop, drop, drop]] });
  await pass(40);
  const dialog = await opening;
  const row = dialog.getChildAt(0)!;
  expect(row.numChildren).toBe(0);
  await pass(640);
  expect(row.numChildren).toBe(3);
  // Icons stand by their middles, 116 apart: 58, then 174. The third may still be moving.
  expect(row.children.map(({ x }) => x)).toEqual([58, 174, expect.any(Number)]);
  let isClosed = false;
  dialog.wait().then(() => (isClosed = true));
  await pass(1000);
  // The second of rest starts only after the last icon has landed.
  expect(isClosed).toBe(false);
  await pass(600);
  expect(isClosed).toBe(true);
  expect(dialog.hasListener(NodeEvent.CLICK)).toBe(false);
});
