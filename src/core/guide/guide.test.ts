/*
 * Runs the guide manager with real dialogs on a stage of 720 by 1280, with small tables in place
 * of the game's data. Each test registers buttons as elements, starts a guide or a single step,
 * lets time pass, and then looks at the open overlays, at what lies under a finger and at the
 * manager's state. The stage, the event bus, the storage and the overlay queue are shared, so they
 * are emptied between tests.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { Box, NodeEvent, stage, type UIComponent } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { registerGameComponents, registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { View } from '../../base/View';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { installUi, ui } from '../../shell/ui';
import { installManagers } from '../testing';
import { GuideDlg } from './GuideDlg';
import { GuideManager } from './GuideManager';
import { GuideSpecialDlg } from './GuideSpecialDlg';
import { GuideTipView } from './GuideTipView';
import layouts from './guide.layout';
import { placeHint } from './hintPlace';

class HomeDlg extends BaseDialog {}
class BagDlg extends BaseDialog {}

/**
 * Three separate kinds of id: elements that steps point at, then steps, then guides. The tables
 * below tie them together.
 */
const [homeButton, bagCell, bagClose] = [101, 102, 103];
const [tapHome, tapCell, tapClose, hintHome, talk] = [1, 2, 3, 4, 5];
const [tour, other, speech, bagTour, hint] = [10, 11, 12, 13, 16];
/**
 * 5, 37 and 69 leave the same remainder when divided by 32, and a shift of plain numbers uses just
 * that remainder. The test of the flags relies on this.
 */
const bagModule = 37;
const mainTask = 4;

/**
 * Keys each row by its first column, so `[[1, 'a']]` becomes `{ 1: [1, 'a'] }`.
 */
const rows = (table: unknown[][]) => Object.fromEntries(table.map((row) => [row[0], row]));
/**
 * `tour` and `other` have the same kind and value. `trigger` goes through the ids in ascending
 * order, so it starts 10; `other` has to be started by its id.
 */
const tables = {
  // id, element, index in its list, 0 for a forced step, words, kind of dialog, delay
  guideSteps: rows([
    [tapHome, homeButton, 0, 0, '', 0, 0],
    [tapCell, bagCell, 0, 0, '', 0, 0],
    [tapClose, bagClose, 0, 0, '', 0, 0],
    [hintHome, homeButton, 0, 1, '', 0, 0],
    [talk, 0, 0, 1, '请跟我来', 1, 0],
  ]),
  // id, steps, kind, values
  guideTriggers: rows([
    [tour, [tapHome, tapCell], 21, [1]],
    [other, [tapClose], 21, [1]],
    [speech, [talk, tapHome], 7, []],
    [bagTour, [tapHome], 5, [bagModule]],
    [hint, [hintHome], 21, [2]],
    [14, [talk], 1, [mainTask]],
    [15, [talk], 2, [mainTask]],
  ]),
};

let guide: GuideManager;
let home: HomeDlg;
let finished: number;
const reports = vi.fn();
/**
 * The manager reads this very object, so a test changes the current task by writing into it.
 */
const task = { id: 0, value: 0, status: 0, taskType: 2 };

beforeEach(async () => {
  // Flags of guides that have run are kept here, and a leftover one would stop a guide that runs
  // once for each role.
  localStorage.clear();
  reports.mockClear();
  stage.size(720, 1280);
  registerLoginComponents();
  registerGameComponents();
  const classes = { GuideDlg, GuideSpecialDlg, GuideTipView, HomeDlg, BagDlg };
  for (const [name, type] of Object.entries(classes)) registerViewClass(type, name);
  const empty = () => ({ uiView: { type: 'View', props: { width: 720, height: 1280 } } });
  // The guide's own dialogs get their real skins; the two test dialogs are bare views that fill
  // the stage.
  View.setSkinMap({ ...layouts, HomeDlg: empty(), BagDlg: empty() });
  installUi(new UIFacade());
  ui.init({ loadingImpl: View, showViewEventImpl: (key) => eventBus.event(GameEvent.OPEN_VIEW, key) });
  Data.buildData(tables, { asyncDataGetter: async () => [] });
  guide = new GuideManager();
  const player = { me: { userId: 7 }, serverIndex: 3, openId: 'x' };
  installManagers({ guide, player, system: { sendGuideLogRpt: reports }, task: { mainlineTask: task } });
  finished = 0;
  eventBus.on(GameEvent.GUIDE_FINISH, guide, () => finished++);
  home = await open(HomeDlg);
});
// The manager's listeners stay on the bus until they are taken off, so the manager of one test
// would otherwise answer the events of the next. The overlay queue and hot area are static and
// outlive a test as well.
afterEach(() => {
  eventBus.offAll();
  while (stage.numChildren) stage.getChildAt(0)!.destroy();
  stage.offAll();
  GuideDlg.queue.length = 0;
  GuideDlg.globalHotArea = null;
});

async function open<T extends BaseDialog>(type: new () => T): Promise<T> {
  const opening = ui.show(type, { animating: false, showLoad: false });
  await pass(60);
  return opening;
}

/**
 * The button is 80 wide and high, so one at 100, 100 is tapped in its middle at 140, 140.
 */
function addButton(dialog: BaseDialog, x = 100, y = 100): UIComponent {
  const button = new Box().size(80, 80);
  Object.assign(button, { x, y, mouseEnabled: true });
  return dialog.addChild(button);
}

/** What a finger finds there. */
const under = (x: number, y: number) => stage.findPointerTarget(x, y)!;

/** Presses and releases like the stage's own pointer. */
async function tap(x: number, y: number, releaseX = x, releaseY = y): Promise<void> {
  // Press and release each look up their own target, so a release elsewhere, or after the press
  // has changed the screen, finds what lies there at that moment.
  stage.event(NodeEvent.DOWN, { target: under(x, y), stageX: x, stageY: y });
  stage.event(NodeEvent.UP, { target: under(releaseX, releaseY), stageX: releaseX, stageY: releaseY });
  await pass(100);
}
const overlays = () => ui.manager.getDialogs(GuideDlg) ?? [];

describe('a guide', () => {
  it('leads from element to element, also to one that comes late, and reports each step', async () => {
    guide.registerComp(homeButton, addButton(home));
    expect(guide.trigger(21, [1])).toBe(true);
    // The guide is already running, so the second start is refused and the first goes on
    // undisturbed.
    expect(guide.showTriggerGuide(tour)).toBe(false);
    await pass(60);
    await tap(140, 140);
    expect([guide.isHung, guide.getCurrStep()?.id, overlays().length]).toEqual([true, tapCell, 0]);

    const bag = await open(BagDlg);
    // The registration alone resumes the guide, though the cell does not exist yet: the getter's
    // dialog is enough to hold the overlay, which looks for the element again later.
    guide.registCompFun(bagCell, bag, () => bag.getChildByName('cell') as UIComponent);
    addButton(bag, 300, 600).name = 'cell';
    await pass(400);
    expect(guide.isHung).toBe(false);
    await tap(340, 640);
    expect([finished, guide.curRunningGuide]).toEqual([1, null]);
    // Step 2 is reported twice: on arrival, when its element is missing, and again when the
    // registration makes the manager retry. Reaching the end of the guide reports nothing.
    expect(reports.mock.calls).toEqual([
      [tour, 1],
      [tour, 2],
      [tour, 2],
    ]);
  });

  it('is over when the player finds by himself what it hints at', async () => {
    const button = addButton(home);
    guide.registerComp(homeButton, button);
    guide.showTriggerGuide(hint);
    await pass(200);
    // This button is not registered for the step, so the hint has to stay.
    guide.endHint(addButton(home, 400, 400));
    expect(overlays()).toHaveLength(1);
    guide.endHint(button);
    await pass(60);
    expect([overlays(), finished]).toEqual([[], 1]);
  });

  it('gives way to a new one, even while its overlay is still opening', async () => {
    guide.registerComp(homeButton, addButton(home));
    guide.registerComp(bagClose, addButton(home, 400, 900));
    guide.showTriggerGuide(tour);
    // No time passes between the two starts, so the first overlay arrives when its step is no
    // longer the shown one, and is closed on arrival.
    guide.showTriggerGuide(other);
    await pass(200);
    expect(guide.curRunningGuide?.id).toBe(other);
    expect(overlays()).toEqual([guide.curGuideDlg]);
    expect(under(440, 940)).not.toBe(guide.curGuideDlg);
  });

  it('follows the element that takes the place of the old one', async () => {
    const old = addButton(home);
    guide.registerComp(homeButton, old);
    guide.showTriggerGuide(tour);
    await pass(60);
    guide.registerComp(homeButton, addButton(home, 500, 1000));
    // The id already belongs to the new button, so taking off the old one must leave the
    // registration alone.
    guide.checkAndUnregistComp(homeButton, old);
    old.destroy();
    await pass(400);
    expect(under(540, 1040)).not.toBe(guide.curGuideDlg);
    expect(under(140, 140)).toBe(guide.curGuideDlg);
  });

  it('keeps the element of an open dialog when the dialog of an older one closes', async () => {
    const bag = await open(BagDlg);
    guide.registerComp(homeButton, addButton(bag));
    guide.registerComp(homeButton, addButton(home));
    // The manager still watches this dialog for the id, but the registration now names the other
    // dialog and must survive the close.
    bag.close();
    await pass(60);
    guide.showTriggerGuide(tour);
    await pass(60);
    expect([guide.isHung, overlays().length]).toEqual([false, 1]);
  });

  it('goes on when the dialog of its element closes, and ends when skipped', async () => {
    const bag = await open(BagDlg);
    guide.registerComp(homeButton, addButton(bag));
    guide.showTriggerGuide(tour);
    await pass(60);
    bag.close();
    // Longer than the 400 ms that the manager may wait after a closed dialog before it tries the
    // next step.
    await pass(500);
    expect([overlays().length, guide.isHung, guide.getCurrStep()?.id]).toEqual([0, true, tapCell]);
    // No step is on the screen while the guide hangs, so skipping finishes it at once instead of
    // closing an overlay first.
    guide.skipCurrGuide();
    await pass(60);
    expect([finished, guide.checkGuideFinish()]).toEqual([1, true]);
  });

  it('waits for its element when the dialog closes while the overlay opens', async () => {
    const bag = await open(BagDlg);
    guide.registerComp(homeButton, addButton(bag));
    guide.showTriggerGuide(tour);
    // No time has passed since the start, so the overlay is still on its way. Its failure sets the
    // step index back from 1 to 0, unlike a close with the overlay open, which moves on to the
    // next step.
    bag.destroy();
    await pass(500);
    expect([guide.isHung, guide.getCurrStep()?.id, GuideDlg.hasGuide()]).toEqual([true, tapHome, false]);
    guide.registerComp(homeButton, addButton(home));
    await pass(60);
    expect(overlays()).toHaveLength(1);
  });

  it('lets somebody speak, and goes on', async () => {
    guide.registerComp(homeButton, addButton(home));
    guide.showTriggerGuide(speech);
    // Four characters fade after 2000 + 4 * 80 = 2320 ms and are gone at about 3320, between the
    // two looks at 3000 and 4000.
    await pass(3000);
    expect([ui.isDialogOpen(GuideSpecialDlg), overlays().length]).toEqual([true, 0]);
    await pass(1000);
    expect([ui.isDialogOpen(GuideSpecialDlg), overlays().length]).toEqual([false, 1]);
  });

  it('leaves the reminder of an idle player alone, and the reminder leaves it', async () => {
    guide.registerComp(homeButton, addButton(home));
    guide.showTriggerGuide(tour);
    await pass(60);
    // Without `queued` the step is kept apart from the running guide, so two overlays may point at
    // the same button, and closing the weak one must not advance the guide.
    guide.showGuideByStep(hintHome);
    await pass(60);
    expect(overlays()).toHaveLength(2);
    guide.closeWeakGuide();
    await pass(60);
    expect(overlays()).toEqual([guide.curGuideDlg]);
  });
});

describe('triggers', () => {
  it('start the guide of a screen once for each role, whatever other guides have run', async () => {
    // These shared one bit when the flags were numbers.
    guide.setModuleOpened(5);
    guide.setModuleOpened(69);
    expect(guide.trigger(5, [bagModule])).toBe(true);
    // A running guide is refused anyway. Closing it first makes sure that the next refusal comes
    // from the flag.
    guide.closeCurrGuide();
    expect(guide.trigger(5, [bagModule])).toBe(false);
    const nextVisit = new GuideManager();
    expect(nextVisit.trigger(5, [bagModule])).toBe(false);
    // `isModuleOpened` looks only at memory; the new manager knows the flag because the trigger
    // before it has read the storage.
    expect(nextVisit.isModuleOpened(69)).toBe(true);
    // Setting a flag by itself writes nothing. 5 and 69 are stored because the start of the guide
    // for 37 saves the whole set, under a key made of user 7 and server 3.
    expect(localStorage.getItem('moduleGuideInfo_7_3')).toBe(String((1n << 5n) | (1n << 37n) | (1n << 69n)));
  });

  it.each([
    { rule: 'a new task starts its guide', kind: 1, task: {}, starts: true },
    { rule: 'a task that has begun does not', kind: 1, task: { value: 3 }, starts: false },
    { rule: 'another task does not', kind: 1, task: { id: 5 }, starts: false },
    { rule: 'a reached task starts its guide', kind: 2, task: { status: 2, value: 9 }, starts: true },
    { rule: 'a running task does not', kind: 2, task: {}, starts: false },
    { rule: 'a conversation is new and reached at once', kind: 2, task: { taskType: 21 }, starts: true },
  ])('$rule', ({ kind, task: now, starts }) => {
    // The defaults are written anew for each case, so nothing from the case before remains in the
    // shared task.
    Object.assign(task, { id: mainTask, value: 0, status: 0, taskType: 2 }, now);
    expect(guide.trigger(kind)).toBe(starts);
  });
});

describe('the overlay', () => {
  it('lets only the target be tapped, wherever it moves, and not while it is hidden', async () => {
    const button = addButton(home);
    guide.registerComp(homeButton, button);
    guide.showTriggerGuide(tour);
    await pass(60);
    const overlay = guide.curGuideDlg!;
    expect([under(140, 140), under(300, 300)]).toEqual([button, overlay]);
    // A press on the target that ends outside it must not count as a tap, nor may a tap beside it.
    await tap(140, 140, 300, 300);
    await tap(300, 300);
    expect(overlay.destroyed).toBe(false);

    button.x = 500;
    // The overlay needs a moment to catch up with the button; the old place must then be blocked
    // again.
    await pass(40);
    expect([under(540, 140), under(140, 140)]).toEqual([button, overlay]);
    button.visible = false;
    await pass(40);
    expect(overlay.visible).toBe(false);
    button.visible = true;
    await pass(40);
    await tap(540, 140);
    expect(overlay.destroyed).toBe(true);
  });

  it('that only hints leaves all taps to the game', async () => {
    const button = addButton(home);
    guide.registerComp(homeButton, button);
    guide.showGuideByStep(hintHome);
    await pass(60);
    // Beside the button the finger finds the dialog itself, so the hint's overlay takes no taps,
    // yet a tap on the target still ends it.
    expect([overlays().length, under(140, 140), under(300, 300)]).toEqual([1, button, home]);
    await tap(140, 140);
    expect(overlays()).toEqual([]);
  });

  it('does not wait behind a request whose dialog has gone', async () => {
    const gone = await open(BagDlg);
    gone.close();
    const request = (dialog: BaseDialog) =>
      GuideDlg.createGuide(() => null, dialog, Data.getGuideStep(tapHome), null, true);
    const [first, second, third] = [request(home), request(gone), request(home)];
    // The rejection comes before the test awaits it below. This handler keeps it from counting as
    // unhandled, and the later check still sees it.
    second.catch(() => {});
    // Closing the first overlay lets the queue move on: the request for the closed dialog fails,
    // and the third gets its turn.
    (await settled(first)).close();
    await pass(60);
    await expect(second).rejects.toBeUndefined();
    expect((await settled(third)).parent).toBe(home);
  });

  async function settled<T>(promise: Promise<T>): Promise<T> {
    await pass(100);
    return promise;
  }
});

// The hand stands 100 from the target's centre on both axes, towards the middle of the screen, and
// its scale signs mirror it to match. The tip keeps to the screen's edge, at 0 or 720 - 336 = 384.
// Its near side is 45 from the centre: below it that gives 45, above it -45 - 80 = -125.
it.each([
  { corner: 'top right', x: 600, y: 100, hand: [-100, 100, -1, -1], tip: [384, 45] },
  { corner: 'bottom left', x: 100, y: 1200, hand: [100, -100, 1, 1], tip: [0, -125] },
  { corner: 'top left', x: 100, y: 100, hand: [100, 100, 1, -1], tip: [0, 45] },
  { corner: 'bottom right', x: 700, y: 1200, hand: [-100, -100, -1, 1], tip: [384, -125] },
])('points at the $corner from the middle of the screen', ({ x, y, hand, tip }) => {
  const target = { x: x - 10, y: y - 10, width: 20, height: 20 };
  const place = placeHint(target, { width: 720, height: 1280 }, { width: 336, height: 80 });
  const { x: handX, y: handY, scaleX, scaleY } = place.hand;
  expect([handX - x, handY - y, scaleX, scaleY]).toEqual(hand);
  expect([place.tip.x, place.tip.y - y]).toEqual(tip);
});
