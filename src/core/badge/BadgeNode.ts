import { NodeEvent, type UIComponent } from '#engine';
import type { BadgeCheck } from './badgeCheck';

/** One red point of the tree. The button that leads to a screen and a tab there may show the same one. */
export class BadgeNode {
  private parent: BadgeNode | null = null;
  private readonly childrens: BadgeNode[] = [];
  private _value = false;
  private readonly components = new Set<UIComponent>();
  private started = 0;
  private settled = 0;

  constructor(
    readonly type: number,
    private readonly handler?: BadgeCheck,
  ) {}

  add(child: BadgeNode): void {
    child.parent = this;
    this.childrens.push(child);
  }

  get isLeaf(): boolean {
    return this.childrens.length === 0;
  }

  get value(): boolean {
    return this._value;
  }
  /** A point is on as long as one below it is. */
  set value(value: boolean) {
    if (value === this._value) return;
    this._value = value;
    for (const component of this.components) component.badge = value;
    const { parent } = this;
    if (parent) parent.value = parent.childrens.some((child) => child.value);
  }

  /** Answers may come in any order; one that is older than what is shown no longer counts. */
  async check(): Promise<void> {
    if (!this.handler) return;
    const turn = ++this.started;
    const value = Boolean(await this.handler(this.type));
    if (turn < this.settled) return;
    this.settled = turn;
    this.value = value;
  }

  /** Until the component leaves the stage. */
  bind(component: UIComponent): void {
    this.components.add(component);
    component.badge = this._value;
    component.once(NodeEvent.UNDISPLAY, this, () => this.unbind(component));
  }

  unbind(component: UIComponent): void {
    this.components.delete(component);
  }
}
