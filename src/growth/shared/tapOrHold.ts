import { NodeEvent, type PointerInput } from '#engine';
import type { Button } from '../../base/component/Button';
import { acceptClick } from '../../base/View';

/** A tap does one thing, a long press another. */
export function tapOrHold(button: Button, owner: unknown, tap: () => void, hold: () => void): void {
  let isHeld = false;
  button.holdClick = true;
  button.on(NodeEvent.DOWN, owner, () => {
    isHeld = false;
  });
  button.on(NodeEvent.CLICK, owner, ({ type }: PointerInput) => {
    if (type === NodeEvent.CLICK) {
      // The finger that has held the button leaves it with a click, too.
      if (!isHeld && acceptClick(button)) tap();
      return;
    }
    isHeld = true;
    button.closeHoldClick();
    hold();
  });
}
