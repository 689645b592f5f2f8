/*
 * Puts rows of buttons into their different states and lets two more be tried out: one switches
 * its badge, the other counts long presses. The states are set once in `onCreate`, by the position
 * of a button in its row.
 */
import type { Box, PointerInput } from '#engine';
import type { Button } from '../../base/component/Button';
import { View } from '../../base/View';

export class GalleryButtons extends View {
  declare btnHold: Button;
  declare btnBadge: Button;
  declare boxStates0: Box;
  declare boxStates1: Box;
  declare boxStates2: Box;
  declare boxStates3: Box;
  private holds = 0;

  protected override onCreate(): void {
    for (const row of [this.boxStates0, this.boxStates1, this.boxStates2, this.boxStates3]) {
      // Relies on six buttons per row in this order; the first keeps its normal state and is
      // skipped.
      const [, pressed, selected, locked, disabled, gray] = row.children as Button[];
      pressed!.setState(2);
      selected!.selected = true;
      locked!.isLock = true;
      disabled!.disabled = true;
      gray!.gray = true;
    }
    this.btnBadge.badge = true;
  }

  protected onBtnBadgeClick(): void {
    this.btnBadge.badge = !this.btnBadge.badge;
  }

  protected onBtnHoldClick({ type }: PointerInput): void {
    // The handler hears plain clicks too, so it looks at the type. The count goes up before it is
    // shown, and the first hold reads 1.
    if (type === '#hold') this.btnHold.label = `长按 ${++this.holds}`;
  }
}
