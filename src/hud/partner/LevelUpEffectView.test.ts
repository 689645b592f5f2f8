/*
 * Makes the loading of the animation fail or hang and checks that two queued level-ups are still
 * shown one after the other, after which the view leaves its layer.
 */
import { afterAll, expect, it, vi } from 'vitest';
import { stage } from '#engine';
import { SkeletonPool } from '../../base/animation/SkeletonPool';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { View } from '../../base/View';
import { installUi, ui } from '../../shell/ui';
import { LevelUpEffectView } from './LevelUpEffectView';
import layouts from './partnerViews.layout';

afterAll(() => vi.restoreAllMocks());

// waitMs is the time until the levels appear: none after a failure, the view's own limit of 3000
// when nothing ever arrives.
it.each([
  { rule: 'whose picture is missing', load: () => Promise.reject(new Error('missing')), waitMs: 0 },
  { rule: 'whose picture never comes', load: () => new Promise<never>(() => {}), waitMs: 3000 },
])('a celebration $rule keeps no other waiting', async ({ load, waitMs }) => {
  stage.size(720, 1280);
  registerLoginComponents();
  registerViewClass(LevelUpEffectView, 'LevelUpEffectView');
  View.setSkinMap(layouts);
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });
  vi.spyOn(SkeletonPool, 'add').mockImplementation(load);
  const view = LevelUpEffectView.getInstance();
  for (const level of [10, 12]) view.addLevelUp(level - 1, level);
  const levels = () => [view.fcLastLevel.text, view.fcCurLevel.text, view.boxLevelUp.visible];
  await pass(waitMs + 200);
  expect(levels()).toEqual(['9', '10', true]);
  // The first level is gone 1600 ms after it appeared; the second then needs waitMs again.
  await pass(waitMs + 1700);
  expect(levels()).toEqual(['11', '12', true]);
  // Time for the second to fade, with the queue now empty.
  await pass(1700);
  expect(view.parent).toBeNull();
});
