import { NodeEvent, reportError } from '#engine';
import type { Button } from './Button';
import { StackBox } from './StackBox';

const pressedScale = 0.9;

/** What a press changes, to be put back whatever has happened to the button meanwhile. */
interface Saved {
  box: StackBox | null;
  pivotX: number;
  pivotY: number;
  top: number | null;
  bottom: number | null;
  left: number | null;
  right: number | null;
}

/**
 * Makes a button shrink under the finger. The shrinking happens at once; pressed look, release and the
 * button's own click action follow when all listeners of the pointer event have run.
 */
export class PressScaleEffect {
  private saved: Saved | null = null;
  private pressSeen = false;
  private steps: Promise<void> = Promise.resolve();

  constructor(private readonly button: Button) {}

  handle(type: string): void {
    const { button } = this;
    if (type === NodeEvent.DOWN) {
      this.pressSeen = true;
      this.press();
      this.later(() => button.showPressed(true));
    } else if (type === NodeEvent.UP || type === NodeEvent.OUT) {
      if (!this.pressSeen) return;
      this.later(() => {
        this.release();
        button.showPressed(false);
      });
    } else if (type === NodeEvent.CLICK && this.pressSeen) {
      this.later(() => {
        if (!this.saved) button.act();
      });
    }
  }

  private press(): void {
    const { button } = this;
    const { parent } = button;
    if (!parent || !button.enableScale || this.saved) return;
    const { pivotX, pivotY, top, bottom, left, right } = button;
    const box = parent instanceof StackBox ? parent : null;
    this.saved = { box, pivotX, pivotY, top, bottom, left, right };
    if (box) box.enable = false;
    button.top = button.bottom = button.left = button.right = null;
    this.movePivot(button.width / 2, button.height / 2);
    button.scaleX *= pressedScale;
    button.scaleY *= pressedScale;
  }

  release(): void {
    const { button, saved } = this;
    if (!saved) return;
    this.saved = null;
    if (saved.box) saved.box.enable = true;
    button.scaleX /= pressedScale;
    button.scaleY /= pressedScale;
    this.movePivot(saved.pivotX, saved.pivotY);
    button.top = saved.top;
    button.bottom = saved.bottom;
    button.left = saved.left;
    button.right = saved.right;
  }

  /** The button stays where it is. */
  private movePivot(pivotX: number, pivotY: number): void {
    const { button } = this;
    button.x += (pivotX - button.pivotX) * button.scaleX;
    button.y += (pivotY - button.pivotY) * button.scaleY;
    button.pivotX = pivotX;
    button.pivotY = pivotY;
  }

  private later(step: () => void): void {
    this.steps = this.steps.then(step).catch(reportError);
  }
}
