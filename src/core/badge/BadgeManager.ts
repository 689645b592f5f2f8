import { reportError, timers, type UIComponent } from '#engine';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { BadgeItemKindMap } from './BadgeItemKindMap';
import { BadgeNode } from './BadgeNode';
import type { BadgeChecks } from './badgeCheck';
import { badgeChecks } from './badgeChecks';
import { badgeTree } from './badgeTree';

/** Many checks look through all equipment or ask the server: a long list is spread over frames. */
const checksPerFrame = 5;

/** Looked at when the game is entered and when a feature opens; the last come first. */
const firstChecks = [
  7, 15, 17, 9, 10, 11, 4, 5, 29, 30, 19, 94, 95, 96, 60, 61, 21, 23, 22, 24, 25, 146, 147, 148, 149, 142, 90,
  167, 169, 170, 165, 164, 46, 47, 48, 119, 186,
];

/** What begins anew with each day, or ends with it: events of the first days, for example. */
const dailyChecks = [54, 55, 90, 116, 118, 172, 186, 191, 202];

/** The tree of red points: what can be done on a screen lights every button on the way there. */
export class BadgeManager {
  private readonly nodes = new Map<number, BadgeNode>();
  private readonly queue: number[] = [];
  private readonly shown = new WeakMap<UIComponent, BadgeNode>();

  constructor(private readonly checks: BadgeChecks = badgeChecks) {
    for (const [type, children] of Object.entries(badgeTree)) {
      const node = this.nodeOf(Number(type));
      for (const child of children) node.add(this.nodeOf(child));
    }
    eventBus.once(GameEvent.ENTER_GAME, this, this.onEnterGame);
  }

  /** Shows the point on the component, in place of the one before, until it leaves the stage. */
  on(component: UIComponent, type: number): void {
    this.off(component);
    const node = this.nodes.get(type);
    if (!node) return;
    this.shown.set(component, node);
    node.bind(component);
  }

  /** For a component that is used again; it keeps the point as it is. */
  off(component: UIComponent): void {
    this.shown.get(component)?.unbind(component);
    this.shown.delete(component);
  }

  /** Has the checks of these points run again soon. */
  updateBadge(...types: number[]): void {
    for (const type of types) if (!this.queue.includes(type)) this.queue.push(type);
    if (this.queue.length && !timers.has(this, this.runChecks)) timers.frameLoop(1, this, this.runChecks);
  }

  /** For points that no check knows. */
  changeBadge(type: number, value: boolean): void {
    const node = this.nodes.get(type);
    if (node?.isLeaf) node.value = value;
  }

  getBadgeValueByType(type: number): boolean {
    return this.nodes.get(type)?.value ?? false;
  }

  private nodeOf(type: number): BadgeNode {
    let node = this.nodes.get(type);
    if (!node) this.nodes.set(type, (node = new BadgeNode(type, this.checks[type])));
    return node;
  }

  private onEnterGame(): void {
    this.checkFirst();
    eventBus.on(GameEvent.MODULE_OPEN, this, this.checkFirst);
    eventBus.on(GameEvent.ZERO_TIME_REFRESH, this, () => this.updateBadge(...dailyChecks));
    // Claims and steps may have been carried out whose answers were lost.
    eventBus.on(GameEvent.NET_RECONNECTED, this, () => this.updateBadge(...firstChecks, ...dailyChecks));
    eventBus.on(GameEvent.BADGE_UPDATE, this, this.updateBadge);
    eventBus.on(GameEvent.BADGE_ITEM_CHANGE, this, this.onItemChange);
  }

  private checkFirst(): void {
    this.updateBadge(...firstChecks);
  }

  private onItemChange(uses: readonly number[]): void {
    for (const use of uses) this.updateBadge(...(BadgeItemKindMap[use] ?? []));
  }

  private runChecks(): void {
    for (const type of this.queue.splice(-checksPerFrame).reverse()) {
      const node = this.nodes.get(type);
      // A failed request has told the player why; anything else that is thrown is a fault of the check.
      if (node?.isLeaf) node.check().catch((reason) => reason instanceof Error && reportError(reason));
    }
    if (!this.queue.length) timers.clear(this, this.runChecks);
  }
}
