import { type DisplayNode, type Point, runtimeClasses, timers, type UIComponent } from '#engine';
import type { Button } from '../../base/component/Button';
import { eventBus } from '../../shell/eventBus';
import type { HomeDlg } from '../HomeDlg';
import type { HintBubble } from './HintBubble';

export interface HintRule {
  /** Registered name. */
  view: string;
  /** Raised when the menu with the button folds or unfolds. */
  menuEvent: string;
  /** From the middle of the button's lower edge. */
  offset: Point;
  /** After the menu has unfolded. */
  returnMs: number;
  /** Whether hints come at all now. */
  isWanted?(): boolean;
  /** After the player has seen to one, the next comes so much later; 0 for never. */
  nextAfterMs(): number;
}

const firstMs = 3000;
/** Time to read it; then it leaves the buttons below to the player. */
const readMs = 10_000;

/** A bubble beside a button that invites to tap it, and comes again after a while. */
export class HomeHint {
  private bubble: HintBubble | null = null;
  private isMenuShown: boolean;
  private isAwaited = false;

  constructor(
    private readonly rule: HintRule,
    private readonly home: HomeDlg,
    private readonly button: Button,
    private readonly open: () => void,
  ) {
    this.isMenuShown = isUnfolded(button);
    eventBus.on(rule.menuEvent, this, this.onMenuChange);
    this.arm();
  }

  private arm(): void {
    if (this.rule.isWanted && !this.rule.isWanted()) return;
    this.button.badge = true;
    timers.once(firstMs, this, this.appear);
  }

  private appear(): void {
    const type = runtimeClasses.get(this.rule.view) as (new () => HintBubble) | undefined;
    if (!type || this.bubble) return;
    this.isAwaited = !this.isMenuShown;
    if (this.isAwaited) return;
    this.bubble = this.home.addChild(new type());
    this.bubble.clickHandler = this.open;
    this.bubble.closeHandler = () => this.dismiss();
    timers.once(readMs, this, this.dismiss);
    this.place();
  }

  private place(): void {
    const { bubble, button, home, rule } = this;
    if (!bubble) return;
    const foot = home.globalToLocal(button.localToGlobal({ x: button.width / 2, y: button.height }));
    // Beside a button at the edge it stays on the screen.
    const before = bubble.width * (bubble.anchorX ?? 0);
    const after = bubble.width - before;
    bubble.x = Math.max(before, Math.min(foot.x + rule.offset.x, home.width - after));
    bubble.y = foot.y + rule.offset.y;
    bubble.visible = true;
  }

  private onMenuChange(isShown = true): void {
    this.isMenuShown = isShown;
    if (this.bubble) this.bubble.visible = false;
    if (!isShown) return;
    if (this.bubble) timers.once(this.rule.returnMs, this, this.place);
    else if (this.isAwaited) this.arm();
  }

  /** The player has seen it; answers of what it spoke, -1 without a hint. */
  dismiss(): number {
    this.button.badge = false;
    const { bubble } = this;
    this.isAwaited = false;
    if (!bubble) return -1;
    this.bubble = null;
    timers.clear(this, this.dismiss);
    bubble.destroy();
    const nextMs = this.rule.nextAfterMs();
    if (nextMs > 0) timers.once(nextMs, this, this.arm);
    return bubble.randIdx;
  }

  destroy(): void {
    timers.clearAll(this);
    eventBus.offOwner(this);
    this.bubble?.destroy();
    this.bubble = null;
  }
}

/** Buttons come to folded menus, too. */
function isUnfolded(button: UIComponent): boolean {
  for (let node: DisplayNode | null = button.parent; node; node = node.parent)
    if (!node.visible) return false;
  return true;
}
