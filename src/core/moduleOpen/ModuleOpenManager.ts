import { Data, openTypeKey } from '#data';
import { NodeEvent, type UIComponent } from '#engine';
import type { pb } from '#pb';
import { AsyncQueue } from '../../shell/AsyncQueue';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { PreferenceKey } from '../system/Preferences';
import { ModuleElement, unlock } from './ModuleElement';

const skillBadge = 19;

/** Which features are open to the player, and what the screens show of it. */
export class ModuleOpenManager {
  /** One celebration after another. */
  readonly promiseQueue = new AsyncQueue();

  /** By ascending id; empty until the tables and the player's preferences are there. */
  private readonly elements = new Map<number, ModuleElement>();
  private readonly components = new Map<string, UIComponent>();
  private readonly forceOpened = new Set<number>();
  /** Modules that open as soon as the player gets an item of the type. */
  private readonly modulesByItemType = new Map<number, number[]>();
  /** Modules whose opening the player has seen; saves may still be on their way. */
  private readonly seen = new Set<number>();
  private badges: Record<number, number[]> = {};

  constructor() {
    eventBus.once(GameEvent.SYSTEM_SET_LOADED, this, this.initData);
  }

  /** A module without a row of its own is open; so is every module until the rows are known. */
  checkModuleOpenByID(moduleId: number, showTip = false): boolean {
    return this.elements.get(Number(moduleId))?.checkIsModuleOpen(showTip) ?? true;
  }

  _checkModuleOpenByTargetKey(targetKey: string, showTip = false): boolean {
    return this.getModuleElementByTargetKey(targetKey)?.checkIsModuleOpen(showTip) ?? true;
  }

  getModuleElementByTargetKey(targetKey: string): ModuleElement | null {
    for (const element of this.elements.values()) if (element.hasTarget(targetKey) >= 0) return element;
    return null;
  }

  // ---------------------------------------------------------------- components

  /** Offers the component that shows whether a feature is open; the first one of a key counts while it is shown. */
  registerTarget(targetKey: string, component: UIComponent): void {
    if (!targetKey || this.getComponent(targetKey)) return;
    this.components.set(targetKey, component);
    component.once(NodeEvent.UNDISPLAY, this, () => this.forget(targetKey, component));
    for (const element of this.elements.values()) {
      const index = element.hasTarget(targetKey);
      if (index >= 0) element.refreshTargetState(component, index);
    }
  }

  unregisterTarget(targetKey: string, component: UIComponent): void {
    component.offOwner(this);
    this.forget(targetKey, component);
    unlock(component);
  }

  getComponent(targetKey: string): UIComponent | undefined {
    const component = this.components.get(targetKey);
    if (!component?.destroyed) return component;
    this.components.delete(targetKey);
    return undefined;
  }

  private forget(targetKey: string, component: UIComponent): void {
    if (this.components.get(targetKey) === component) this.components.delete(targetKey);
  }

  // ---------------------------------------------------------------- opening

  private initData(): void {
    for (const id of gameGlobal.manager.system.moduleOpenRecord) this.seen.add(id);
    for (const id of Object.keys(Data.moduleOpens).map(Number)) {
      const element = new ModuleElement(id, this);
      this.elements.set(id, element);
      if (this.seen.has(id)) this.forceOpened.add(id);
      else if (element.checkIsModuleOpen())
        this.promiseQueue.addItem(element, () => element.doFlyAnimation());
      else {
        element.regisetConditionEvent();
        element.refreshTargets();
      }
    }
    this.listItemTypes();
    this.badges = { [openTypeKey.skillEnter]: [skillBadge] };
    eventBus.event(GameEvent.MODULE_OPEN_INIT_SUCCESS);
  }

  private listItemTypes(): void {
    for (const id of this.elements.keys()) {
      if (this.forceOpened.has(id)) continue;
      for (const type of itemTypesOf(id)) {
        this.modulesByItemType.set(type, [...(this.modulesByItemType.get(type) ?? []), id]);
      }
    }
  }

  isForceOpened(moduleId: number): boolean {
    return this.forceOpened.has(moduleId);
  }

  /** Modules that an item has opened before, as the server stores them. */
  initForceOpendData(text: string): void {
    for (const item of text.split(',')) if (item !== '') this.forceOpened.add(Number(item));
  }

  /** The player has got these items. */
  updateForceOpened(changes: readonly Pick<pb.Item, 'index'>[]): void {
    if (!this.modulesByItemType.size) return;
    for (const { index } of changes) {
      const type = Data.getItem(index)?.type;
      for (const id of (type !== undefined && this.modulesByItemType.get(type)) || []) {
        if (this.forceOpened.has(id)) continue;
        const element = this.elements.get(id);
        const isNews = !element?.checkIsModuleOpen();
        this.setModuleElementOpenStart(id);
        if (isNews) element?.onForceUpdate();
      }
    }
  }

  /** What items open stays open when they are gone. */
  setModuleElementOpenStart(moduleId: number): void {
    if (!itemTypesOf(moduleId).length) return;
    this.forceOpened.add(moduleId);
    gameGlobal.manager.system.updateForceOpend(moduleId);
  }

  reqSaveModuleOpenSet(moduleId: number): void {
    if (this.seen.has(moduleId)) return;
    this.seen.add(moduleId);
    const { system } = gameGlobal.manager;
    // A save that fails is made good by the next one.
    system.reqPreferenceSet(PreferenceKey.SEEN_MODULES, [...this.seen].join(',')).catch(() => {});
  }

  updateBadge(moduleId: number): void {
    const badges = this.badges[moduleId];
    if (badges) eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }
}

function itemTypesOf(moduleId: number): number[] {
  const types = Data.getModuleOpen(moduleId)?.forceOpenItemType ?? [];
  return types[0] === -1 ? [] : types;
}
