/*
 * Decides whether a feature is open, shows that on the components registered for it, and
 * celebrates the moment it opens. Once registered, an element listens for changed conditions until
 * its module is open, then stops listening and queues the opening. The opening shows a dialog,
 * lets its picture fly to the feature's button and finally announces the module. What is open and
 * how targets look comes from the module's data row, and the components come from the manager.
 */
import { config } from '#app';
import { Data } from '#data';
import { LayoutBox, reportError, timers, type UIComponent } from '#engine';
import { Button } from '../../base/component/Button';
import { ImageView } from '../../base/component/ImageView';
import { TabItemCellView } from '../../base/tabs/TabItemCellView';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { LayerId } from '../../shell/UILayer';
import { ui } from '../../shell/ui';
import { ModuleFlyIcon } from './ModuleFlyIcon';
import { ModuleOpenDlg } from './ModuleOpenDlg';
import type { ModuleOpenManager } from './ModuleOpenManager';

/** How a component shows that its module is closed. */
export const ModuleTargetState = { DISABLED: 0, UNDISPLAY: 1, LOCK: 2, UNLOCKEFEECT: 3 } as const;

const oneIsEnough = 1;
const defaultLock = 'home/img_suo.png';
/**
 * At most one lock picture for each component. The weak keys do not keep a discarded component in
 * memory.
 */
const locks = new WeakMap<UIComponent, ImageView>();

/** One feature that opens as the player grows. */
export class ModuleElement {
  constructor(
    readonly id: number,
    private readonly manager: ModuleOpenManager,
  ) {}

  /** With `showTip` the player hears what is missing. */
  checkIsModuleOpen(showTip = false): boolean {
    // Only an explicit false turns the checks off, and then even an id without a row counts as
    // open.
    if (config.checkModuleOpen === false) return true;
    const { row } = this;
    if (!row) return false;
    const { condition, recharge } = gameGlobal.manager;
    // Stands before the forced opening: a module that needs payment stays closed without it, even
    // when an item has opened it.
    if (row.isRecharge && !recharge.payEnabled) return false;
    if (this.manager.isForceOpened(this.id)) return true;
    const isOpen =
      row.control === oneIsEnough
        ? condition.checkOneIsEnough(row.condition, showTip)
        : condition.checkIsEnough(row.condition, showTip);
    if (!isOpen && showTip && row.tips) queueMessage(row.tips);
    return isOpen;
  }

  /** Position of the key among the module's targets, or -1. */
  hasTarget(targetKey: string): number {
    return this.row?.targets.indexOf(targetKey) ?? -1;
  }

  refreshTargets(): void {
    this.row?.targets.forEach((targetKey, index) => {
      const component = this.manager.getComponent(targetKey);
      if (component) this.refreshTargetState(component, index);
    });
  }

  /**
   * `targetIndex` picks the entry in the parallel lists of the row: state, lock picture and
   * position. A target without a known state is left alone.
   */
  refreshTargetState(component: UIComponent, targetIndex: number): void {
    const isOpen = this.checkIsModuleOpen();
    switch (this.row?.state[targetIndex]) {
      case ModuleTargetState.DISABLED:
        component.disabled = !isOpen;
        break;
      case ModuleTargetState.UNDISPLAY:
        component.visible = isOpen;
        // A layout box has to close or make the gap when a child vanishes or appears.
        if (component.parent instanceof LayoutBox) component.parent.refresh();
        break;
      case ModuleTargetState.LOCK:
      case ModuleTargetState.UNLOCKEFEECT:
        if (isOpen) unlock(component);
        else this.lock(component, targetIndex);
        break;
    }
  }

  // ---------------------------------------------------------------- opening

  regisetConditionEvent(): void {
    eventBus.on(GameEvent.CONDITION_CHANGED, this, this.onConditionUpdate);
  }

  onConditionUpdate(): void {
    if (!this.row || !this.checkIsModuleOpen()) return;
    // Comes before the queueing, so that further condition changes during the celebration do not
    // queue the opening again.
    eventBus.off(GameEvent.CONDITION_CHANGED, this, this.onConditionUpdate);
    this.manager.setModuleElementOpenStart(this.id);
    this.manager.promiseQueue.addItem(this, () => this.open());
  }

  /** An item has opened the module. */
  onForceUpdate(): void {
    this.onConditionUpdate();
  }

  private async open(): Promise<void> {
    this.manager.updateBadge(this.id);
    await this.doFlyAnimation();
    eventBus.event(GameEvent.MODULE_OPEN, this.id);
  }

  /** Celebrates the opening where the player can see the module's button; else the button just appears. */
  async doFlyAnimation(): Promise<void> {
    const { row } = this;
    if (!row?.isShow || !this.manager.getComponent(row.targetIcon)) {
      this.refreshTargets();
      return;
    }
    // Input is blocked only after this wait, or the player could not get back to the home screen.
    await homeVisible();
    setInput(false);
    try {
      await this.celebrate(row);
    } catch (error) {
      reportError(error); // without its pictures the module is open all the same
    } finally {
      // Runs after a failure too: the targets must show the open state and the player must get the
      // input back.
      this.refreshTargets();
      gameGlobal.manager.popQueueTips.pause = true; // lets the other pop-ups go on
      setInput(true);
      this.manager.reqSaveModuleOpenSet(this.id);
      this.manager.setModuleElementOpenStart(this.id);
    }
  }

  private async celebrate(row: Data.ModuleOpen): Promise<void> {
    const { popQueueTips } = gameGlobal.manager;
    const look = { popupNoMask: false, popupBgAlpha: 0.8, showLoad: false };
    // The promise is kept instead of awaited, so that the queue of pop-ups is stopped at once and
    // not only when the dialog stands.
    const opening = ui.show(ModuleOpenDlg, { params: [this.id], ...look }, LayerId.toast);
    popQueueTips.stopItem();
    // The first await gives the dialog, the second its result after closing: middle and size of
    // the picture.
    const { data: place } = await (await opening).wait<
      [x: number, y: number, width: number, height: number]
    >();
    // Closed without a place, the dialog leaves nothing to fly from; the caller still refreshes
    // the targets.
    if (!place) return;

    const icon = new ModuleFlyIcon();
    icon.create(...place);
    // The flight needs the place of a button that nobody has seen yet.
    const target = this.manager.getComponent(row.targetIcon);
    // A hidden button becomes visible with the refresh below and takes its place in the layout.
    // Zero alpha keeps it unseen until the picture has landed.
    const appears = target?.visible === false;
    if (target && appears) target.alpha = 0;
    this.refreshTargets();
    eventBus.event(GameEvent.HOME_BUTTON_WANTED, target);
    popQueueTips.pause = true;
    // The flight reads the button's position, so the refresh and the event get one frame to move
    // it first.
    await nextFrame();
    await icon.doFlyAnimation(row);
    if (target && appears) target.alpha = 1;
  }

  private lock(component: UIComponent, targetIndex: number): void {
    if (hasLock(component)) component.isLock = true;
    // The lock flag is set each time, but a second refresh must not add a second picture.
    if (locks.has(component)) return;
    const { source, pos } = this.row!;
    const image = new ImageView();
    image.floating = true;
    image.mouseEnabled = false;
    image.skin = source[targetIndex] || defaultLock;
    image.anchorX = image.anchorY = 0.5;
    // Positions lie in one flat list of pairs: target 1 reads entries 2 and 3. Missing ones put
    // the lock in the middle.
    image.centerX = pos[2 * targetIndex] ?? 0;
    image.centerY = pos[2 * targetIndex + 1] ?? 0;
    component.addChild(image);
    locks.set(component, image);
  }

  private get row(): Data.ModuleOpen | null {
    return Data.getModuleOpen(this.id);
  }
}

/** Also for a component that shows another module from now on. */
export function unlock(component: UIComponent): void {
  if (hasLock(component)) component.isLock = false;
  locks.get(component)?.destroy();
  locks.delete(component);
}

function hasLock(component: UIComponent): component is Button | TabItemCellView {
  return component instanceof Button || component instanceof TabItemCellView;
}

function homeVisible(): Promise<void> {
  return new Promise((resolve) => {
    // Looks again after each change of visibility, and resolves at once when there is no home
    // screen or it is already visible.
    const check = (): void => {
      const home = gameGlobal.homeInstance;
      if (home && !home.visible) home.once(GameEvent.VISIBLE_CHANGED, null, check);
      else resolve();
    };
    check();
  });
}

function nextFrame(): Promise<void> {
  return new Promise((resolve) => timers.frameOnce(1, {}, () => resolve()));
}

/** During the celebration nothing may open over it. */
function setInput(on: boolean): void {
  const { homeInstance, fightViewShared } = gameGlobal;
  if (homeInstance) homeInstance.mouseEnabled = on;
  if (fightViewShared) fightViewShared.mouseEnabled = on;
}
