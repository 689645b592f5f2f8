/*
 * Opens the rewards dialog on the engine's stage and checks what taps, buttons and countdowns do
 * while goods are still being revealed. Classes and layouts are registered once, whereas stage and
 * UI are set up anew before each test. `reward` opens the dialog; the tests then let time pass and
 * look at the visible cells or at `destroyed`.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { setClock, stage, type UIComponent } from '#engine';
import { installUi, ui } from '../../shell/ui';
import { CellView } from '../component/CellView';
import { registerLoginComponents } from '../components';
import { view } from '../layout';
import { registerViewClass } from '../registerViewClass';
import { click, pass } from '../testing';
import { UIFacade } from '../UIFacade';
import { View } from '../View';
import type { DialogButton } from './dialogButton';
import { ReceiveRewardsDlg, type RewardsStyle } from './ReceiveRewardsDlg';
import layouts from './ReceiveRewardsDlg.layout';

/**
 * Does nothing when told to turn, so the tests see the `visible` that the dialog itself sets.
 */
class RewardAniCellView extends CellView {
  setData(): void {}
  playAni(): void {}
  endAni(): void {}
}

beforeAll(() => {
  stage.size(720, 1280);
  registerLoginComponents();
  registerViewClass(ReceiveRewardsDlg, 'ReceiveRewardsDlg');
  registerViewClass(RewardAniCellView, 'RewardAniCellView');
  View.setSkinMap({ ...layouts, RewardAniCellView: view({ width: 112, height: 120 }, []) });
});
beforeEach(() => {
  stage.removeChildren();
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });
});

/**
 * Group 0 puts all goods into the normal list. The 60 ms are enough for the first reveal, while
 * the second is due after 200.
 */
async function reward(count: number, style?: RewardsStyle, animating = false): Promise<ReceiveRewardsDlg> {
  const rewards = Array.from({ length: count }, (_, index) => ({
    idx: 100 + index,
    count: 1,
    index: 0,
    group: 0,
  }));
  const opening = ui.popup(ReceiveRewardsDlg, { params: [rewards, style], animating });
  await pass(60);
  return opening;
}

const visibleCells = ({ lstItem }: ReceiveRewardsDlg): number =>
  lstItem.cells.filter(({ visible }) => visible).length;

// Reveals fall at about 0, 200 and 400 ms, hence three cells at 460. The tap raises that to four
// of five, the timer adds the fifth at 600, and the second tap finds nothing left to skip.
it('reveals one after the other; a tap shows the rest, the next one closes', async () => {
  const dialog = await reward(5);
  dialog.imgBg.minClickDuration = 0;
  const early = visibleCells(dialog);
  await pass(400);
  expect([early, visibleCells(dialog)]).toEqual([1, 3]);
  click(dialog.imgBg);
  await pass(20);
  expect([dialog.destroyed, visibleCells(dialog)]).toEqual([false, 4]);
  await pass(220);
  expect(visibleCells(dialog)).toBe(5);
  click(dialog.imgBg);
  expect(dialog.destroyed).toBe(true);
});

// Drives the clock by hand in steps of 20 ms, so the opening animation runs against known times:
// the middle of the stage still counts as unseen after 500 ms and no longer after 800.
it('takes no tap before its goods could be read', async () => {
  let clockMs = 1_700_000_000_000;
  setClock(() => clockMs);
  const live = async (ms: number): Promise<void> => {
    for (const end = clockMs + ms; clockMs < end; clockMs += 20) await pass();
  };
  const isUnseen = (): boolean => stage.isUnseen(360, 640);
  const opening = reward(1, undefined, true);
  await live(500);
  const early = isUnseen();
  await live(300);
  expect([early, isUnseen()]).toEqual([true, false]);
  setClock(null);
  await opening;
});

// Forty goods need 39 steps of 200 ms, or 7.8 seconds, so the reveal is still running in all three
// cases.
it.each([
  { rule: 'closes at once by a button', button: {}, press: true, clicks: 1, closed: true },
  {
    rule: 'stays for a button that says so',
    button: { notclose: true },
    press: true,
    clicks: 1,
    closed: false,
  },
  {
    rule: 'closes by itself when a countdown ends',
    button: { timer: 1 },
    press: false,
    clicks: 1,
    closed: true,
  },
])('$rule, although goods are still being revealed', async ({ button, press, clicks, closed }) => {
  let count = 0;
  const btns: DialogButton[] = [{ ...button, click: () => count++ }];
  const dialog = await reward(40, { btns });
  if (press) click(dialog.boxBtns.getChildAt(0) as UIComponent);
  else await pass(1100);
  expect([count, dialog.destroyed]).toEqual([clicks, closed]);
});
