/*
 * Shows a whole number and can run it to a new value. The tween writes to `val`, whose setter
 * rounds each step and redraws only when the whole number changes.
 */
import { type Callback, Ease, Label, runCallback, Tween } from '#engine';
import { formatBigNumber } from '../../shell/text/numberTexts';

/** A whole number that counts up or down to a new value. */
export class NumberLabel extends Label {
  private number = 0;
  private shortens = false;

  get val(): number {
    return this.number;
  }
  set val(value: number) {
    const next = Math.round(value);
    // The empty text is checked too, so that a first 0 is drawn although the number already is 0.
    if (next === this.number && this.text) return;
    this.number = next;
    this.showNumber();
  }

  /** `format` shortens large numbers: "12万". From 0 the number jumps. */
  tweenValue(target: number, durationMs = 1000, format = false, done: Callback | null = null): void {
    this.shortens = format;
    Tween.clearAll(this);
    if (this.number === 0 || this.number === target) {
      // Bypasses the setter, which would skip the redraw when only the format has changed.
      this.number = Math.round(target);
      this.showNumber();
      runCallback(done);
      return;
    }
    Tween.to<NumberLabel>(this, { val: target }, durationMs, {
      ease: Ease.exponentialOut,
      complete: () => runCallback(done),
    });
  }

  private showNumber(): void {
    this.text = this.shortens ? formatBigNumber(this.number) : String(this.number);
  }
}
