import { type Point, type Rectangle, runtimeClasses, stage, timers } from '#engine';
import type { Button } from '../../base/component/Button';
import { isSeen } from '../../base/onStage';
import { type Guest, GuestRank, type Wish } from '../../base/ScreenRoom';
import { ui } from '../../shell/ui';
import type { HomeDlg } from '../HomeDlg';
import type { HintBubble } from './HintBubble';

export interface HintRule {
  /** Registered name. */
  view: string;
  /** From the middle of the button's lower edge. */
  offset: Point;
  /** Whether hints come at all now. */
  isWanted?(): boolean;
  /** After the player has seen to one, the next comes so much later; 0 for never. */
  nextAfterMs(): number;
}

const firstMs = 3000;
/** Time to read it; then it leaves the buttons below to the player. */
const readMs = 10_000;

/** A bubble beside a button that invites to tap it, and comes again after a while. */
export class HomeHint implements Guest {
  readonly rank = GuestRank.bubble;
  private bubble: HintBubble | null = null;

  constructor(
    private readonly rule: HintRule,
    private readonly home: HomeDlg,
    private readonly button: Button,
    private readonly open: () => void,
  ) {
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
    this.bubble = this.home.addChild(new type());
    this.bubble.visible = false;
    this.bubble.clickHandler = this.open;
    this.bubble.closeHandler = () => this.dismiss();
    ui.room.invite(this);
  }

  /** Beside its button, wherever a menu takes that. Beside one at the edge it stays on the screen. */
  wish(): Wish | null {
    const { bubble, button, rule } = this;
    if (!bubble || !isSeen(button)) return null;
    const foot = button.localToGlobal({ x: button.width / 2, y: button.height });
    const { width, height } = bubble;
    const left = foot.x + rule.offset.x - width * (bubble.anchorX ?? 0);
    const x = Math.max(0, Math.min(left, stage.width - width));
    return { place: { x, y: foot.y + rule.offset.y, width, height } };
  }

  settle(place: Rectangle | null): void {
    const { bubble, home } = this;
    if (!bubble) return;
    bubble.visible = place !== null;
    if (!place) {
      timers.clear(this, this.dismiss); // nobody reads what another bubble has pushed aside
      return;
    }
    const x = place.x + place.width * (bubble.anchorX ?? 0);
    Object.assign(bubble, home.globalToLocal({ x, y: place.y }));
    if (!timers.has(this, this.dismiss)) timers.once(readMs, this, this.dismiss);
  }

  /** The player has seen it; answers of what it spoke, -1 without a hint. */
  dismiss(): number {
    this.button.badge = false;
    const { bubble } = this;
    if (!bubble) return -1;
    this.bubble = null;
    ui.room.leave(this);
    timers.clear(this, this.dismiss);
    bubble.destroy();
    const nextMs = this.rule.nextAfterMs();
    if (nextMs > 0) timers.once(nextMs, this, this.arm);
    return bubble.randIdx;
  }

  destroy(): void {
    timers.clearAll(this);
    ui.room.leave(this);
    this.bubble?.destroy();
    this.bubble = null;
  }
}
