/*
 * Exercises the life of dialogs through UIFacade: opening with preloaded data, failure, results,
 * stacking, masks and the loading indicator. Small and full-screen test dialogs share a base that
 * logs its life-cycle calls, so a test can check their order. Classes and layouts are registered
 * once, while each test gets an empty stage and a new facade. Opening takes time for loading and
 * an effect, so most tests go through open, which lets that time pass before it hands over the
 * dialog.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import {
  componentTypes,
  LoadError,
  loader,
  setClock,
  setErrorReporter,
  stage,
  type UIComponent,
} from '#engine';
import { LayerId } from '../shell/UILayer';
import { BaseDialog } from './BaseDialog';
import { AssetGroup } from './component/AssetGroup';
import { dialog, label } from './layout';
import { ModalMask } from './ModalMask';
import { registerViewClass } from './registerViewClass';
import { click, pass } from './testing';
import { UIConst } from './UIConst';
import { UIFacade } from './UIFacade';
import { UILayerManager } from './UILayerManager';
import { View } from './View';

/**
 * The one key that checkModuleOpenImpl refuses; LockedDlg carries it.
 */
const closedModule = 7;
/**
 * A data URL makes a real loadable resource that needs no server.
 */
const sheet = 'data:application/json,{}';
let ui: UIFacade;

/**
 * The log keeps the order of the hooks, so a test can also see a hook that ran twice or not at
 * all.
 */
class PanelDlg extends BaseDialog {
  readonly log: string[] = [];

  protected override onCreate(): void {
    this.log.push('created');
  }
  protected override onOpened(): void {
    this.log.push('opened');
  }
  protected override onFocusIn(): void {
    this.log.push('shown');
  }
  protected override onFocusOut(): void {
    this.log.push('hidden');
  }
}
class OtherDlg extends PanelDlg {}
class FullDlg extends PanelDlg {}
class SecondFullDlg extends PanelDlg {}
class HomeDlg extends PanelDlg {
  override autoHideBackground = false;
}
class LockedDlg extends PanelDlg {
  override moduleKey = closedModule;
}
/**
 * Its data is a promise made by the test, which thereby decides how long the dialog loads and
 * whether it fails.
 */
class WaitingDlg extends PanelDlg {
  constructor(data: Promise<unknown>) {
    super();
    this.addPreLoad(data);
  }
}
class SheetDlg extends PanelDlg {}

beforeAll(() => {
  stage.size(720, 1280);
  componentTypes.set('View', View);
  const small = dialog({ width: 400, height: 300 }, []);
  // Without a width and height of its own, the dialog counts as full-screen and hides what lies
  // under it.
  const full = dialog({}, [label({ text: '全屏' })]);
  View.setSkinMap({
    PanelDlg: small,
    OtherDlg: small,
    LockedDlg: small,
    WaitingDlg: small,
    SheetDlg: dialog({ width: 400, height: 300, resources: [{ url: sheet, type: 'json' }] }, []),
    FullDlg: full,
    SecondFullDlg: full,
    HomeDlg: full,
  });
  const classes = { PanelDlg, OtherDlg, FullDlg, SecondFullDlg, HomeDlg, LockedDlg, WaitingDlg, SheetDlg };
  // The names must equal the keys of the skin map above, since they link a class to its layout.
  for (const [name, type] of Object.entries(classes)) registerViewClass(type, name);
});

beforeEach(() => {
  stage.removeChildren();
  // This field is static and would carry the home screen of one test into the next.
  UILayerManager.until = null;
  ui = new UIFacade();
  ui.init({ loadingImpl: View, checkModuleOpenImpl: (key) => key !== closedModule });
});

/** The promise of a dialog that opens, its effect and all that follows. */
async function open<T extends BaseDialog>(opening: Promise<T>): Promise<T> {
  // Time must pass before the promise is awaited, because the dialog's effect advances only with
  // it.
  await pass(300);
  return opening;
}

/**
 * A masked dialog is a child of its mask, so the parent tells whether there is one.
 */
const maskOf = (dialog: BaseDialog): ModalMask | null =>
  dialog.parent instanceof ModalMask ? dialog.parent : null;

const loadingMarks = (): number => ui.manager.getLayer(LayerId.loading).numChildren;

describe('a dialog that opens', () => {
  it('is built and placed before its effect, and reports itself open after it', async () => {
    const opening = ui.show(PanelDlg, {});
    // The dialog counts as open from the call on, before it has been built.
    expect(ui.isDialogOpen(PanelDlg)).toBe(true);
    // Long enough to build the dialog but not to finish its effect, so onOpened has not run and
    // show is still false.
    await pass(20);
    const panel = await opening;
    expect([panel.log, panel.show, panel.displayed]).toEqual([['created'], false, true]);
    await pass(300);
    expect([panel.log, panel.show, panel.scaleX, panel.alpha]).toEqual([['created', 'opened'], true, 1, 1]);
  });

  it.each([
    { loadsFor: 150, marks: [0, 0] },
    { loadsFor: 400, marks: [1, 0] },
  ])(
    'shows the loading mark only when it takes longer than 200 ms ($loadsFor)',
    async ({ loadsFor, marks }) => {
      // The resolver is taken out of the promise so that the test can end the loading at a chosen
      // moment.
      let arrive = (_data: unknown): void => {};
      const data = new Promise((resolve) => {
        arrive = resolve;
      });
      const opening = ui.show(WaitingDlg, { params: [data] });
      await pass(loadsFor);
      // Read before the data arrives; the second value, read after opening, shows that the mark
      // was taken away.
      const during = loadingMarks();
      arrive(null);
      await open(opening);
      expect([during, loadingMarks()]).toEqual(marks);
    },
  );

  it('never appears when it is closed while it loads', async () => {
    const opening = ui.popup(WaitingDlg, { params: [new Promise((resolve) => setTimeout(resolve, 1))] });
    // A dialog is listed while it still loads, so it can be waited for and closed before it is
    // visible.
    const [dialog] = ui.manager.getDialogs(WaitingDlg)!;
    const result = dialog!.wait();
    dialog!.close();
    // Closing does not reject the opening promise: it resolves with a dialog that is already
    // destroyed.
    expect((await open(opening)).destroyed).toBe(true);
    expect(await result).toEqual({ result: 1 });
    expect([ui.isDialogOpen(WaitingDlg), ui.manager.popupLayer.numChildren]).toEqual([false, 0]);
  });

  it('blocks nothing when somebody waits for it only to close it', async () => {
    const opening = ui.popup(PanelDlg);
    // The close request comes while the dialog is still opening. Both promises have to settle, and
    // neither the dialog nor its mask may stay in the popup layer.
    const closing = ui.closeDialog(PanelDlg);
    await open(opening);
    await closing;
    expect([ui.isDialogOpen(PanelDlg), ui.manager.popupLayer.numChildren]).toEqual([false, 0]);
  });

  it('can be found and closed by its class', async () => {
    const panel = await open(ui.show(PanelDlg, {}));
    expect(await ui.getDialog(PanelDlg)).toBe(panel);
    await ui.closeDialog(PanelDlg);
    expect([panel.destroyed, await ui.getDialog(PanelDlg)]).toEqual([true, undefined]);
  });

  it('opens once for two taps while it loads, and keeps its loading mark over a lost connection', async () => {
    let arrive = (_data: unknown): void => {};
    const data = new Promise((resolve) => {
      arrive = resolve;
    });
    const opening = ui.popup(WaitingDlg, { params: [data] });
    const again = ui.popup(WaitingDlg, { params: [data] });
    // The second tap is rejected with code -1 instead of joining the first opening, so callers
    // must expect that rejection.
    await expect(again).rejects.toMatchObject({ code: -1 });
    await pass(300);
    // Clears the holders of showLoading, but the mark of a dialog that is still loading has to
    // survive, hence one mark here and none after opening.
    ui.forceRemoveLoading();
    const marks = loadingMarks();
    arrive(null);
    await open(opening);
    expect([ui.manager.getDialogs(WaitingDlg)!.length, marks, loadingMarks()]).toEqual([1, 1, 0]);
  });

  it('is forgotten when its data does not come', async () => {
    const errors: unknown[] = [];
    // The reporter is global, so it is set back after the awaited rejection.
    setErrorReporter((error) => errors.push(error));
    const opening = ui.show(WaitingDlg, { params: [Promise.reject(new Error('offline'))] });
    await expect(open(opening)).rejects.toThrow('offline');
    setErrorReporter(console.error);
    // The caller gets the rejection and the reporter gets the error exactly once, while dialog and
    // loading mark are both gone.
    expect([ui.isDialogOpen(WaitingDlg), loadingMarks(), errors.length]).toEqual([false, 0, 1]);
  });

  // A failed file and a timed-out request end in a toast; a refusal with a code stays silent here.
  // None of them reaches the error reporter, unlike the plain Error above.
  it.each([
    { missing: 'a file', reason: new LoadError('sheets/mail.st', 404), toasts: ['加载失败，请重试'] },
    { missing: 'an answer', reason: 'MailListReq,timeout', toasts: ['加载失败，请重试'] },
    { missing: 'what the server refused', reason: { code: 12, message: '' }, toasts: [] },
  ])('is no crash without $missing', async ({ reason, toasts }) => {
    const told: string[] = [];
    const errors: unknown[] = [];
    setErrorReporter((error) => errors.push(error));
    ui.init({ toastImpl: (text) => told.push(text) });
    const opening = ui.show(WaitingDlg, { params: [Promise.reject(reason)] });
    // The failure thus passes through reportFailure in addition to the opening itself, yet only
    // one toast may appear.
    opening.catch(ui.reportFailure); // so does a tap that waits for it
    await expect(open(opening)).rejects.toBe(reason);
    setErrorReporter(console.error);
    expect([told, errors]).toEqual([toasts, []]);
  });

  it('is refused when its module is closed', async () => {
    await expect(open(ui.show(LockedDlg))).rejects.toEqual({ code: -1, message: '功能不可开启' });
    expect(ui.isDialogOpen(LockedDlg)).toBe(false);
  });

  it('keeps its resources until the last dialog that uses them closes', async () => {
    // A missing entry counts as 0, since the group may drop a resource that nobody uses.
    const uses = () => AssetGroup.resources.get(sheet)?.refCount ?? 0;
    const first = await open(ui.show(SheetDlg, {}));
    const second = await open(ui.show(SheetDlg, {}));
    const counts = [uses()];
    for (const dialog of [first, second]) {
      dialog.close();
      // Destroying a dialog that was just closed must not release its resources a second time: the
      // count goes 2, 1, 0, one step for each dialog.
      dialog.destroy();
      counts.push(uses());
    }
    expect(counts).toEqual([2, 1, 0]);
    expect(loader.get(sheet)).toBeUndefined();
  });
});

describe('the result of a dialog', () => {
  // Result 1 without data stands for closing without a choice, and destroying the dialog directly
  // yields the same.
  it.each([
    { how: 'closed', act: (dialog: BaseDialog) => dialog.close(), result: { result: 1 } },
    {
      how: 'confirmed',
      act: (dialog: BaseDialog) => dialog.close(2, true),
      result: { result: 2, data: true },
    },
    { how: 'destroyed', act: (dialog: BaseDialog) => dialog.destroy(), result: { result: 1 } },
  ])('reaches everybody who waits when it is $how', async ({ act, result }) => {
    const dialog = await open(ui.show(PanelDlg, {}));
    const waits = [dialog.wait(), dialog.wait()];
    act(dialog);
    // The last wait starts after the dialog has gone and still gets the result instead of hanging.
    expect(await Promise.all([...waits, dialog.wait()])).toEqual([result, result, result]);
  });
});

describe('layers', () => {
  it('hide what lies under a full-screen dialog and show it again', async () => {
    const home = await open(ui.show(HomeDlg, { popIndex: 0 }));
    const panel = await open(ui.show(PanelDlg, {}));
    const full = await open(ui.show(FullDlg, {}));
    const second = await open(ui.show(SecondFullDlg, {}));
    const visible = () => [home, panel, full, second].map((dialog) => dialog.visible);
    // The topmost full-screen dialog hides everything below it, including another full-screen one.
    expect(visible()).toEqual([false, false, false, true]);
    expect(full.log.at(-1)).toBe('hidden');
    second.close();
    // Closing the top reveals only the next full-screen dialog; home and panel stay hidden until
    // that one closes too.
    expect(visible().slice(0, 3)).toEqual([false, false, true]);
    full.close();
    expect(visible().slice(0, 2)).toEqual([true, true]);
    // Two full-screen dialogs lay over home, but it was hidden and shown just once: the hooks
    // follow changes of visibility, not each dialog opened.
    expect(home.log).toEqual(['created', 'opened', 'hidden', 'shown']);
  });

  it('show what a view covers that makes room for another', async () => {
    const home = await open(ui.show(PanelDlg, {}));
    const bag = await open(ui.show(FullDlg, {}));
    const visible = () => [home.visible, bag.visible];
    // Setting a view aside hides it without closing it, and what it covered becomes visible.
    ui.manager.setAside(bag, true);
    expect(visible()).toEqual([true, false]);
    const other = await open(ui.show(SecondFullDlg, {}));
    expect(visible()).toEqual([false, false]);
    other.close();
    // After the other dialog closes, the bag is still set aside, so home comes back and not the
    // bag.
    expect(visible()).toEqual([true, false]);
    ui.manager.setAside(bag, false);
    expect(visible()).toEqual([false, true]);
  });

  it('are closed from the top down to the home screen', async () => {
    const home = await open(ui.show(HomeDlg, {}));
    // Marks where closing from the top has to stop, so home survives both calls below.
    UILayerManager.until = home;
    const panel = await open(ui.show(PanelDlg, {}));
    const other = await open(ui.show(OtherDlg, { closeCurrent: true }));
    expect([panel.destroyed, other.destroyed]).toEqual([true, false]);
    // Shown without an options object, the dialog clears those above the home screen; the other
    // tests pass an empty object to keep them.
    await open(ui.show(FullDlg));
    expect([home.destroyed, other.destroyed, ui.getTopDialog()]).toEqual([false, true, expect.any(FullDlg)]);
  });

  it('survive listeners that close further dialogs', async () => {
    const panel = await open(ui.show(PanelDlg, {}));
    const other = await open(ui.show(OtherDlg, {}));
    // Closing one dialog closes another during removeAll, so the layer's children change while
    // they are being worked through.
    other.on(BaseDialog.CLOSE, null, () => panel.close());
    ui.manager.removeAll(ui.manager.getLayer(LayerId.main));
    expect([panel.destroyed, other.destroyed]).toEqual([true, true]);
  });

  it('count as empty with only the battle view and the home screen open', async () => {
    // A fixed clock gives touchTime a value that can be compared exactly.
    setClock(() => 5000);
    await open(ui.show(HomeDlg, {}));
    await open(ui.show(FullDlg, {}));
    // With this mark set, the two full-screen views no longer count, but a panel over them does.
    // Closing it makes the manager empty again and stamps the time.
    ui.manager.emptyMark = true;
    const panel = await open(ui.show(PanelDlg, {}));
    const before = ui.manager.empty;
    panel.close();
    expect([before, ui.manager.empty, ui.manager.touchTime]).toEqual([false, true, 5000]);
    setClock(null);
  });
});

describe('the mask behind a dialog', () => {
  // The popup and system layers mask by default. The main layer does so only when the options ask
  // for a mask or for closing on a click, and the toast layer goes without.
  it.each([
    { layer: LayerId.main, options: {}, masked: false },
    { layer: LayerId.main, options: { popupNoMask: false }, masked: true },
    { layer: LayerId.main, options: { closeOnClick: true }, masked: true },
    { layer: LayerId.popup, options: {}, masked: true },
    { layer: LayerId.toast, options: {}, masked: false },
    { layer: LayerId.system, options: {}, masked: true },
  ])('is there when layer $layer or $options ask for it', async ({ layer, options, masked }) => {
    const dialog = await open(ui.show(PanelDlg, options, layer));
    expect(maskOf(dialog) !== null).toBe(masked);
  });

  it('darkens the screen once, however many lie over each other', async () => {
    const dialogs: PanelDlg[] = [];
    for (const layer of [LayerId.popup, LayerId.popup, LayerId.system])
      dialogs.push(await open(ui.show(PanelDlg, {}, layer)));
    // Dialogs without a mask are left out by the empty array, so the list holds just the alphas of
    // real masks.
    const shades = () =>
      dialogs.flatMap((dialog) => (maskOf(dialog)?.getChildAt(0) as UIComponent)?.alpha ?? []);
    // Only the topmost mask is dark, across layers as well; otherwise overlapping shades would add
    // up. When it closes, the next one below takes over the alpha.
    expect(shades()).toEqual([0, 0, UIConst.popupBgAlpha]);
    dialogs.pop()!.close();
    expect(shades()).toEqual([0, UIConst.popupBgAlpha]);
  });

  it('closes the dialog on a click', async () => {
    const panel = await open(ui.showPop(PanelDlg, { closeOnClick: false }));
    const result = panel.wait();
    // The click goes to the shade inside the mask, the child whose alpha is compared above.
    click(maskOf(panel)!.getChildAt(0) as UIComponent);
    expect(await result).toEqual({ result: 1 });
    // An empty layer shows that the mask has left together with its dialog.
    expect(ui.manager.getLayer(LayerId.main).numChildren).toBe(0);
  });
});

it('a dialog that is destroyed in place of being closed leaves nothing dark behind', async () => {
  const layer = ui.manager.getLayer(LayerId.main);
  const below = await open(ui.show(PanelDlg, {}));
  const full = await open(ui.show(FullDlg, { closeOnClick: true }));
  expect(below.visible).toBe(false);
  full.destroy();
  // Destroying skips close, yet the dialog below must reappear and the mask must go: the one
  // remaining child is the unmasked panel.
  expect([below.visible, layer.numChildren]).toEqual([true, 1]);
});

it('a dialog without a layout says so and opens nothing', async () => {
  // Neither registered nor in the skin map, so opening has to reject, and the dialog must not stay
  // listed as open.
  class ForgottenDlg extends BaseDialog {}
  await expect(open(ui.show(ForgottenDlg, {}))).rejects.toThrow('ForgottenDlg has no layout');
  expect(ui.isDialogOpen(ForgottenDlg)).toBe(false);
});

describe('the loading indicator', () => {
  it('stays until all its holders have let go, and ignores those from before a reset', () => {
    const before = ui.showLoading('a');
    ui.forceRemoveLoading();
    const [first, second] = [ui.showLoading('b'), ui.showLoading('c')];
    // This release belongs to a holder from before the reset and must not count against the two
    // new ones.
    before();
    first();
    // One mark serves all holders; it stays here because the second has not let go.
    expect(loadingMarks()).toBe(1);
    second();
    // Releasing twice must count once; otherwise the next showLoading would start from a wrong
    // number and show no mark.
    second();
    expect(loadingMarks()).toBe(0);
    ui.showLoading('d');
    expect(loadingMarks()).toBe(1);
  });
});
