import type { UIComponent } from '#engine';

export interface ModuleElement {
  readonly id: number;
  checkIsModuleOpen(showTip?: boolean): boolean;
  /** Position of the key among the module's targets, or -1. */
  hasTarget(targetKey: string): number;
}

/** Which features are open to the player. */
export class ModuleOpenManager {
  private readonly components = new Map<string, UIComponent>();
  private readonly forceOpened = new Set<number>();

  /** A module without a row of its own is open; so is every module until the rows are known. */
  checkModuleOpenByID(_moduleId: number, _showTip = false): boolean {
    return true;
  }

  /** The module that shows its state at a target; none before the rows are known. */
  getModuleElementByTargetKey(_targetKey: string): ModuleElement | null {
    return null;
  }

  /** Offers the component that shows whether a feature is open; the first one of a key counts while it lives. */
  registerTarget(targetKey: string, component: UIComponent): void {
    if (!targetKey || this.getComponent(targetKey)) return;
    this.components.set(targetKey, component);
  }

  unregisterTarget(targetKey: string, component: UIComponent): void {
    if (this.components.get(targetKey) === component) this.components.delete(targetKey);
  }

  getComponent(targetKey: string): UIComponent | undefined {
    const component = this.components.get(targetKey);
    if (!component?.destroyed) return component;
    this.components.delete(targetKey);
    return undefined;
  }

  /** Modules that an item has opened before, as the server stores them. */
  initForceOpendData(text: string): void {
    for (const item of text.split(',')) if (item !== '') this.forceOpened.add(Number(item));
  }
}
