/*
 * Runs message queue, message table and tips through one real `UIFacade`, while `pass` moves a
 * made-up clock and the engine's frames together. The outer hook gives every case a toast recorder
 * and lets old messages run out; the hook for tips then puts `showNotice` in its place, so that
 * toasts become labels on the layer. The queue's waiting list and its next allowed time belong to
 * the module and outlive a case, which is why the clock only has to move on between cases.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { type HtmlText, setClock, stage, stepFrame, type UIComponent } from '#engine';
import type { DialogResult } from '../../base/DialogResult';
import { UIFacade } from '../../base/UIFacade';
import { platformSdk } from '../platform/platformSdk';
import { LayerId } from '../UILayer';
import { installUi } from '../ui';
import {
  displayMessage,
  getMessageText,
  MsgStyle,
  queueErrorMessage,
  queueMessage,
  showNotice,
  TipLabel,
} from './index';

let timeMs = 1_700_000_000_000;
const toasts: string[] = [];
const facade = new UIFacade();
const styleNames = new Map<unknown, string>(Object.entries(MsgStyle).map(([name, style]) => [style, name]));

/** In steps as frames make them. */
function pass(durationMs: number): void {
  // A duration is rounded up to whole 50 ms frames, and 0 makes none. The clock moves before the
  // frame, so callbacks run by that frame already read the new time.
  for (let passed = 0; passed < durationMs; passed += 50) {
    timeMs += 50;
    stepFrame(50);
  }
}

beforeAll(() => {
  setClock(() => timeMs);
  stage.size(720, 1280);
  installUi(facade);
  // Each row holds id, text and region. Region 12 has no rule and row 5 has no region, so both
  // fall back to the caller's style; id 6 is left out on purpose.
  const rows = {
    1: '[1,"获得%s",10]',
    2: '[2,"满了",11]',
    3: '[3,"普通",12]',
    4: '[4,"下线",17]',
    5: '[5,"无"]',
  };
  Data.buildData({ msgCodes: rows }, { asyncDataGetter: async () => [] });
});
beforeEach(() => {
  facade.init({
    toastImpl: (text, style) => toasts.push(`${text} ${styleNames.get(style) ?? '-'}`),
  });
  // Shows what the last case left waiting and gets past the 1100 ms gap, so that the next message
  // appears at once. The list is emptied afterwards because this run may add to it.
  pass(5000);
  toasts.length = 0;
});

describe('queued messages', () => {
  it('come 1100 ms apart, the first at once, and wait once only', () => {
    queueMessage('一');
    queueMessage('二');
    queueErrorMessage('三');
    queueMessage('二');
    expect(toasts).toEqual(['一 tips']);
    pass(1050);
    expect(toasts).toHaveLength(1);
    pass(50);
    expect(toasts).toEqual(['一 tips', '二 tips']);
    // The first 三 still waits here, so only `force` lets a second one in; its null style becomes
    // `tips`. The two are due 1100 and 2200 ms from now.
    queueMessage('三', null, null, null, true);
    pass(3300);
    expect(toasts).toEqual(['一 tips', '二 tips', '三 errorTips', '三 tips']);
  });

  it('go on when the clock is set back', () => {
    queueMessage('一');
    // The next allowed time now lies 3,601,100 ms ahead. The queue caps that wait at 1100 ms, so 二
    // still comes within the following pass.
    timeMs -= 3_600_000;
    queueMessage('二');
    pass(1100);
    expect(toasts).toHaveLength(2);
    timeMs += 3_600_000;
  });
});

describe('a message of the table', () => {
  it.each([
    [1, '获得金币 tips'],
    [2, '满了 popUp'],
    [3, '普通 errorTips'],
    [5, '无 errorTips'],
    [6, '6: 未知消息 -'],
  ])('%i is shown as its region says', (id, shown) => {
    displayMessage(id, ['金币'], MsgStyle.errorTips);
    expect(toasts).toEqual([shown]);
  });

  it('can be read as a text', () => {
    expect([getMessageText(1), getMessageText(1, [3]), getMessageText(6)]).toEqual(['获得{0}', '获得3', '']);
  });

  it('opens one box at a time, runs all that follows from it, and may come again', async () => {
    // Keeps the resolver of each box's promise, so the case itself decides when a box closes.
    const closings: ((result: DialogResult<boolean>) => void)[] = [];
    const msgBox = vi
      .spyOn(facade, 'msgBox')
      .mockImplementation(() => new Promise((resolve) => closings.push(resolve)));
    const logout = vi.spyOn(platformSdk, 'logout').mockImplementation(() => {});
    // The throw shows that a failing callback does not keep message 4 marked as open; otherwise
    // the last `displayMessage(4)` would open nothing.
    const callback = vi.fn(() => {
      throw new Error('careless caller');
    });
    displayMessage(4, null, undefined, callback);
    displayMessage(4);
    expect(msgBox.mock.calls).toEqual([['下线', MsgStyle.confirm]]);
    vi.spyOn(console, 'error').mockImplementation(() => {});
    closings[0]!({ result: 1 });
    await expect.poll(() => callback).toHaveBeenCalledWith({ result: 1 });
    expect(logout).toHaveBeenCalledOnce();
    await Promise.resolve();
    displayMessage(4);
    expect(msgBox).toHaveBeenCalledTimes(2);
    vi.restoreAllMocks();
  });
});

describe('tips', () => {
  const shown = (): TipLabel[] => {
    const layer = facade.manager.getLayer(LayerId.toast);
    return Array.from({ length: layer.numChildren }, (_, index) => layer.getChildAt(index) as TipLabel);
  };
  beforeEach(() => facade.init({ toastImpl: showNotice }));

  it('of one queue appear 200 ms apart and leave by themselves', () => {
    for (const text of ['一', '二', '三']) facade.toast(text, MsgStyle.tips);
    // The passes add up to 0, 150, 200, 400, 600, 2150, 2200 and 2600 ms. Tips come at 200, 400
    // and 600 and stay 2000 ms each, so the first leaves at 2200 and the last at 2600.
    const counts = [0, 150, 50, 200, 200, 1550, 50, 400].map((durationMs) => {
      pass(durationMs);
      return shown().length;
    });
    expect(counts).toEqual([0, 0, 1, 2, 3, 3, 2, 0]);
  });

  it.each([
    ['noticeAnimation', 2000],
    ['slowTipsAnimation', 6600],
    ['tipsAnimation', 2000],
    ['expUpAnimation', 2200],
    ['getItemAnimation', 733],
    ['propUpAnimation', 1233],
    ['tipPropUpAnimation', 1533],
    ['tip2PropUpAnimation', 2033],
    ['useSkillAnimation', 3000],
    ['tipFadeAnimation', 1550],
  ] as const)('%s ends after %i ms, out of sight', (name, durationMs) => {
    const label = stage.addChild(TipLabel.create({}, undefined, '提示'));
    let endedAtMs = 0;
    const startMs = timeMs;
    MsgStyle[name](label, () => (endedAtMs = timeMs));
    pass(8000);
    // Each step ends with the frame after its time.
    expect(endedAtMs - startMs).toBeGreaterThanOrEqual(durationMs);
    // Four frames of 50 ms are allowed for steps that end a little late.
    expect(endedAtMs - startMs).toBeLessThanOrEqual(durationMs + 200);
    expect(label.alpha).toBe(0);
    label.destroy();
  });

  it('of a long text break into lines that fit on the stage', () => {
    // Sixty full-width characters of size 30 take about 1800 points, which makes three lines at
    // the wrapping width of 640.
    const label = TipLabel.create({ fontSize: 30 }, undefined, '背包已满，'.repeat(12));
    const [strip, text] = label.children as [UIComponent, HtmlText];
    expect([text.lines.length, text.contentWidth <= 676]).toEqual([3, true]);
    expect(strip.height).toBeGreaterThan(text.contentHeight);
  });

  it('without an animation stay three seconds in the middle of the stage', () => {
    // A tip without an animator closes by `setTimeout`, which `pass` does not move, so the fake
    // timers must be in place before the notice is shown.
    vi.useFakeTimers();
    showNotice("<span style='color:#fff'>居中</span>");
    const [label] = shown();
    expect(label!.localToGlobal({ x: label!.width / 2, y: label!.height / 2 })).toEqual({ x: 360, y: 640 });
    vi.advanceTimersByTime(2999);
    expect(shown()).toHaveLength(1);
    vi.advanceTimersByTime(1);
    expect([shown().length, label!.destroyed]).toEqual([0, true]);
    vi.useRealTimers();
  });
});
