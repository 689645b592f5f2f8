/*
 * Runs the show manager against a real UI facade on a 720 by 1280 stage, with pictures and some of
 * the dialogs mocked. Data, skins and view classes are registered once, while the stage, the UI
 * and the managers are built anew for each test, so no open dialog or tip carries over. Time moves
 * through `pass`, which lets queued dialogs and tips run on before their state is read.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { runtimeClasses, setErrorReporter, stage } from '#engine';
import { pb } from '#pb';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { SkinPath } from '../../base/SkinPath';
import { pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { View } from '../../base/View';
import { gameGlobal } from '../../shell/gameGlobal';
import { LayerId } from '../../shell/UILayer';
import { installUi, ui } from '../../shell/ui';
import { installManagers } from '../testing';
import { CommonRewardDlg } from './CommonRewardDlg';
import layouts from './CommonRewardDlg.layout';
import { DropTipManager } from './DropTipManager';
import { ShowManager } from './ShowManager';

let show: ShowManager;

beforeAll(() => {
  stage.size(720, 1280);
  registerLoginComponents();
  registerViewClass(CommonRewardDlg, 'CommonRewardDlg');
  View.setSkinMap(layouts);
  const items = Object.fromEntries([16, 22].map((id) => [id, [id, `道具${id}`, '', '', 1, 2]]));
  Data.buildData({ items, gameConf: { Pkvalue: '0,0,0' } }, { asyncDataGetter: async () => [] });
});
beforeEach(() => {
  // There are no pictures here.
  vi.spyOn(SkinPath, 'getItemSkin').mockReturnValue('');
  // `afterEach` restores all mocks, so both have to be set again before each test.
  vi.spyOn(CommonRewardDlg.prototype, 'loadP').mockResolvedValue();
  stage.removeChildren();
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });
  show = new ShowManager();
  installManagers({ show, dropTip: new DropTipManager() });
  gameGlobal.homeInstance = null;
});
afterEach(() => {
  vi.restoreAllMocks();
});

const rewards = (count: number) =>
  Array.from({ length: count }, () => ({ idx: 16, count: 1, index: 0, group: 0 }));
/**
 * One number for each open reward dialog, namely how many rewards it lists; empty when none is
 * open.
 */
const lines = () => ui.manager.getDialogs(CommonRewardDlg)?.map((dialog) => dialog.lstRewards.length) ?? [];

it('shows 25 rewards in three parts, one after another', async () => {
  show.popUpCommonRewardDlg(rewards(25));
  const parts = new Map<CommonRewardDlg, number>();
  let atOnce = 0;
  for (let time = 0; time < 6000; time += 100) {
    await pass(100);
    const dialogs = ui.manager.getDialogs(CommonRewardDlg) ?? [];
    // Keyed by dialog, so one that is seen at several samples counts once, and the map keeps the
    // order in which they appeared.
    for (const dialog of dialogs) parts.set(dialog, dialog.lstRewards.length);
    atOnce = Math.max(atOnce, dialogs.length);
  }
  expect([[...parts.values()], atOnce, lines()]).toEqual([[10, 10, 5], 1, []]);
});

it('goes on with the next rewards when some cannot be shown', async () => {
  const errors: unknown[] = [];
  setErrorReporter((error) => errors.push(error));
  // Rejects the first call alone; the second reaches the real `popup`. Of 12 rewards the first ten
  // are therefore lost with one reported error, and the dialog with the other two still comes.
  vi.spyOn(ui, 'popup').mockRejectedValueOnce(new Error('no picture'));
  show.popUpCommonRewardDlg(rewards(12));
  await pass(200);
  expect([lines(), errors.length]).toEqual([[2], 1]);
});

it('shows nothing for counters of the server', async () => {
  const goods = new pb.Goods({
    changes: [
      { index: 1, count: 5n },
      { index: 2452, count: 5n },
    ],
  });
  show.popUpCommonRewardDlg(goods);
  await pass(100);
  expect([lines(), await show.popReceiveRewardsDlg(goods)]).toEqual([[], null]);
});

it('speaks of the full bag once, until the player has answered and left the bag', async () => {
  const answers: ((result: number) => void)[] = [];
  let leaveBag = (): void => {};
  // Each box stays unanswered until the test calls its entry in `answers`, which makes the time
  // between question and answer observable.
  const box = vi
    .spyOn(ui, 'msgBox')
    .mockImplementation(() => new Promise((resolve) => answers.push((result) => resolve({ result }))));
  // `leaveBag` gets its real function when the manager calls `wait`, so the bag must have been
  // opened before the test leaves it.
  const bag = { wait: () => new Promise<void>((resolve) => (leaveBag = resolve)) };
  vi.spyOn(ui, 'showMain').mockResolvedValue(bag as never);
  runtimeClasses.set('BagDlg', class {} as never);
  const tell = async (): Promise<number> => {
    show.showBagFull();
    await pass();
    return box.mock.calls.length;
  };
  // The second call finds the flag set and asks nothing. Answer 1 declines and clears the flag at
  // once, so the next call asks a second time. Answer 2 goes to the bag, and the count stays at 2
  // until the bag is left; then the third box comes.
  const told = [await tell(), await tell()];
  answers[0]!(1);
  await pass();
  told.push(await tell());
  answers[1]!(2);
  await pass();
  told.push(await tell());
  leaveBag();
  await pass();
  told.push(await tell());
  expect(told).toEqual([1, 1, 2, 2, 3]);
});

it('stacks tips upwards and forgets those that are over', async () => {
  const { dropTip } = gameGlobal.manager;
  const toasts = ui.manager.getLayer(LayerId.toast);
  const heights = () => Array.from({ length: toasts.numChildren }, (_, index) => toasts.getChildAt(index)!.y);
  dropTip.showItemTips({ idx: 16, count: 3 });
  dropTip.showItemTips({ index: 404, count: 1 }); // nobody knows it
  await pass(1000);
  dropTip.showItemTips({ index: 22, count: 1n });
  dropTip.showSceneCostTips({ idx: 16, count: 9 });
  // Four calls give three lines, since the unknown item adds none.
  expect(heights()).toEqual([690, 720, 750]);
  // The first line is now 2840 ms old and gone, while the other two are 1840 ms old and still
  // there. They keep their heights instead of moving, and the next line goes below them at 780.
  await pass(1840);
  expect(heights()).toEqual([720, 750]);
  dropTip.showItemTips({ idx: 16, count: 1 });
  expect(heights()).toEqual([720, 750, 780]);
  // Empties the layer from outside, before the tips have run out. The manager has to notice this,
  // or the next line would not stand alone at 780.
  ui.manager.removeAll(toasts);
  dropTip.showItemTips({ idx: 16, count: 1 });
  expect(heights()).toEqual([780]);
});
