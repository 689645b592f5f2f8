import { NodeEvent } from '#engine';
import type { Button } from '../../base/component/Button';
import { View } from '../../base/View';

/** Steps through things to look at. Raises "change" when the player has moved on. */
export class PreviewArrows extends View {
  declare btnLeft: Button;
  declare btnRight: Button;

  private shown = 0;
  private last = 0;

  /** From 0. */
  get index(): number {
    return this.shown;
  }
  set index(value: number) {
    this.shown = Math.max(0, Math.min(this.last, value));
    this.btnLeft.visible = this.shown > 0;
    this.btnRight.visible = this.shown < this.last;
  }

  /** How many there are; the shown one is kept if it still exists. */
  set count(value: number) {
    this.last = Math.max(0, value - 1);
    this.index = this.shown;
  }

  /** Something can be done further on, in that direction. */
  setBadges(left: boolean, right: boolean): void {
    this.btnLeft.badge = left;
    this.btnRight.badge = right;
  }

  protected onBtnLeftClick(): void {
    this.move(-1);
  }
  protected onBtnRightClick(): void {
    this.move(1);
  }

  private move(step: number): void {
    const before = this.index;
    this.index += step;
    if (this.index !== before) this.event(NodeEvent.CHANGE);
  }
}
