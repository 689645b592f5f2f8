/*
 * Runs a real `ModuleOpenManager` against six table rows made in code, while the managers around
 * it are small stubs. The setup builds the tables and the manager but leaves it waiting for
 * `SYSTEM_SET_LOADED`; each test prepares what was seen or met before and then raises that event
 * itself. From there `add` offers components, `meet` fulfils conditions, and `opened` logs the ids
 * that `MODULE_OPEN` reports. The second group adds a home screen and follows the dialog through
 * its timing.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { config } from '#app';
import { Data } from '#data';
import { Box, stage, type UIComponent } from '#engine';
import { Button } from '../../base/component/Button';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { View } from '../../base/View';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi, ui } from '../../shell/ui';
import { installManagers } from '../testing';
import { ModuleOpenDlg } from './ModuleOpenDlg';
import layouts from './ModuleOpenDlg.layout';
import { ModuleOpenManager } from './ModuleOpenManager';

/**
 * The item type that opens `byItem`: item 8 has it, while item 7 has type 3, which no row names.
 */
const rune = 121;
/** Columns of a module: id, targets, condition, state, source, pos, control, isShow, targetIcon, isScale, … */
const module = (
  id: number,
  state: number,
  more: { isShow?: number; itemType?: number; paid?: number } = {},
) =>
  [
    id,
    [`key${id}`],
    [[id, 1, {}]],
    [state],
    [''],
    [],
    0,
    more.isShow ?? 0,
    `key${id}`,
    1,
    'icon',
    0,
    [],
    [more.itemType ?? -1],
    '',
    [],
    '',
    0,
    more.paid ?? 0,
  ] as unknown[];
/**
 * The first three are named after how a closed module shows at its component: state 0 disables it,
 * 1 hides it, 2 locks it.
 */
const [disabled, hidden, locked, celebrated, byItem, paid] = [1, 2, 3, 4, 5, 6];

/** Ids of the conditions that are met. */
let met: Set<number>;
let mOpen: ModuleOpenManager;
/**
 * `reqPreferenceSet` has to return a promise, because the manager chains a `catch` to it.
 */
const system = {
  moduleOpenRecord: [] as number[],
  reqPreferenceSet: vi.fn(async () => {}),
  updateForceOpend: vi.fn(),
};
const recharge = { payEnabled: false };
const popQueueTips = { pause: false, stopItem: vi.fn() };
/**
 * Looks `met` up at each call, so a test may add ids at any time. A row asks for its own id.
 */
const condition = { checkIsEnough: (needs: { key: number }[]) => needs.every(({ key }) => met.has(key)) };
/**
 * Also serves as the owner of its listener, so it is emptied in place and not replaced.
 */
const opened: number[] = [];

/**
 * A second component for the same id reaches the stage too, but the manager ignores it while the
 * first is shown.
 */
function add(id: number, component: UIComponent = new Box()): UIComponent {
  stage.addChild(component.size(80, 80));
  mOpen.registerTarget(`key${id}`, component);
  return component;
}
/**
 * All ids are added before the one event, so the modules open together.
 */
function meet(...ids: number[]): void {
  for (const id of ids) met.add(id);
  eventBus.event(GameEvent.CONDITION_CHANGED);
}

beforeEach(() => {
  vi.clearAllMocks();
  stage.size(720, 1280);
  registerLoginComponents();
  registerViewClass(ModuleOpenDlg, 'ModuleOpenDlg');
  View.setSkinMap({ ...layouts });
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });
  const rows = [
    module(disabled, 0),
    module(hidden, 1),
    module(locked, 2),
    module(celebrated, 1, { isShow: 1 }),
    module(byItem, 1, { itemType: rune }),
    module(paid, 1, { paid: 1 }),
  ];
  const item = (id: number, type: number) => [id, '', '', '', 1, 1, type];
  Data.buildData(
    {
      moduleOpens: Object.fromEntries(rows.map((row) => [row[0], row])),
      items: { 7: item(7, 3), 8: item(8, rune) },
    },
    { asyncDataGetter: async () => [] },
  );
  met = new Set();
  opened.length = 0;
  // Reads no rows yet: the constructor only subscribes, which leaves a test time to set
  // `moduleOpenRecord`.
  mOpen = new ModuleOpenManager();
  installManagers({ mOpen, system, recharge, condition, popQueueTips });
  eventBus.on(GameEvent.MODULE_OPEN, opened, (id: number) => opened.push(id));
});
afterEach(() => {
  // Without this, managers of earlier tests would still answer the events of the next one.
  eventBus.offAll();
  stage.removeChildren();
  config.checkModuleOpen = undefined;
  Object.assign(gameGlobal, { homeInstance: null });
  system.moduleOpenRecord = [];
  recharge.payEnabled = false;
});

describe('a module', () => {
  it.each([
    { state: 'whose conditions are not met is closed', id: hidden, open: false },
    { state: 'whose conditions are met is open', id: hidden, meets: true, open: true },
    { state: 'that was seen opening stays open', id: hidden, seen: true, open: true },
    { state: 'to pay for is closed while nobody can pay', id: paid, meets: true, open: false },
    { state: 'to pay for is open when players can pay', id: paid, meets: true, pays: true, open: true },
    { state: 'is open when the page switches all checks off', id: paid, unchecked: true, open: true },
    { state: 'without a row is open', id: 99, open: true },
  ])('$state', ({ id, open, meets, seen, pays, unchecked }) => {
    // Has to come before the event, as the manager copies the record just once, while it handles
    // that event.
    if (seen) system.moduleOpenRecord = [id];
    eventBus.event(GameEvent.SYSTEM_SET_LOADED);
    // No `CONDITION_CHANGED` follows, so the answer must be worked out when it is asked for.
    if (meets) met.add(id);
    recharge.payEnabled = pays === true;
    if (unchecked) config.checkModuleOpen = false;
    expect(mOpen.checkModuleOpenByID(id)).toBe(open);
  });

  it('shows its state at the component, from the first moment until it opens', async () => {
    eventBus.event(GameEvent.SYSTEM_SET_LOADED);
    // Registered after loading: `registerTarget` brings each component to its module's state at
    // once.
    const [one, two, three] = [add(disabled), add(hidden), add(locked, new Button()) as Button];
    const looks = () => [
      one!.disabled,
      two!.visible,
      three.isLock,
      three.children.some((it) => it.constructor.name === 'ImageView'),
    ];
    expect(looks()).toEqual([true, false, true, true]);
    meet(disabled, hidden, locked);
    await pass();
    expect(looks()).toEqual([false, true, false, false]);
    expect(opened).toEqual([disabled, hidden, locked]);
  });

  it('keeps the first component that stands for it', () => {
    const first = add(celebrated);
    const second = add(celebrated);
    expect(mOpen.getComponent(`key${celebrated}`)).toBe(first);
    // The second one was never entered, so its leaving must not drop the first.
    second.removeSelf();
    expect(mOpen.getComponent(`key${celebrated}`)).toBe(first);
  });

  it('opens with an item, also after one that nobody knows', async () => {
    eventBus.event(GameEvent.SYSTEM_SET_LOADED);
    // Index 999 has no item row and type 3 has no module; both are passed over, and index 8 still
    // opens module 5.
    mOpen.updateForceOpened([{ index: 999 }, { index: 7 }, { index: 8 }]);
    await pass();
    expect(opened).toEqual([byItem]);
    expect(system.updateForceOpend).toHaveBeenCalledWith(byItem);
  });

  it('is no news with its first item when it has been open before', async () => {
    // Met before loading, so the module already counts as open when the item arrives. The opening
    // is stored all the same, since it has to outlast the item.
    met.add(byItem);
    eventBus.event(GameEvent.SYSTEM_SET_LOADED);
    mOpen.updateForceOpened([{ index: 8 }]);
    await pass();
    expect(opened).toEqual([]);
    expect(system.updateForceOpend).toHaveBeenCalledWith(byItem);
  });
});

describe('the celebration of a new module', () => {
  // Looked up at each use, because every test gets a new home screen.
  const home = () => gameGlobal.homeInstance!;
  const dialog = () => ui.manager.getDialogs(ModuleOpenDlg)?.[0];

  beforeEach(() => {
    Object.assign(gameGlobal, { homeInstance: stage.addChild(new Box().size(720, 1280)) });
    eventBus.event(GameEvent.SYSTEM_SET_LOADED);
  });

  it('waits for the home screen, takes all taps and ends at the button', async () => {
    const target = add(celebrated);
    // Hidden before the condition is met, so the celebration has to wait in the queue.
    home().visible = false;
    meet(celebrated);
    await pass(100);
    expect(dialog()).toBeUndefined();
    home().visible = true;
    home().event(GameEvent.VISIBLE_CHANGED);
    await pass(100);
    // While the dialog is up the home screen takes no taps and the new button is still hidden.
    expect([dialog()?.ready, home().mouseEnabled, target.visible]).toEqual([true, false, false]);
    await pass(3500);
    expect([dialog(), home().mouseEnabled, target.visible, target.alpha]).toEqual([undefined, true, true, 1]);
    expect(opened).toEqual([celebrated]);
    // One save only, with the seen ids joined by commas; here that is just "4".
    expect(system.reqPreferenceSet.mock.calls).toEqual([[16, String(celebrated)]]);
  });

  it('gives the taps back when its dialog is closed early', async () => {
    const target = add(celebrated);
    meet(celebrated);
    await pass(100);
    // Put back by hand, so the `true` expected at the end can only come from the closing.
    popQueueTips.pause = false;
    dialog()!.close();
    await pass(200);
    expect([home().mouseEnabled, target.visible, opened]).toEqual([true, true, [celebrated]]);
    expect(popQueueTips.pause).toBe(true); // what waits behind the celebration goes on
  });
});
