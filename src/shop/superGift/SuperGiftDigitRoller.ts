import { type Box, Ease, Tween } from '#engine';
import type { ImageView } from '../../base/component/ImageView';

const pictureOf = (digit: number): string => `supergift/img_cjshuzi${digit}.png`;
/** All have to be there before the first one rolls: a place keeps its picture until the next one has come. */
export const digitPictures = Array.from({ length: 10 }, (_, digit) => pictureOf(digit));

/** One place of the amount: a strip of digits of which the window shows the last. */
export class SuperGiftDigitRoller {
  /** Shown when the strip stands still. */
  private digit = 0;
  /** Digits that have passed since then. */
  private passed = 0;

  constructor(private readonly strip: Box) {
    this.set(0);
  }

  set(digit: number): void {
    Tween.clearAll(this);
    this.digit = digit % 10;
    this.passed = 0;
    this.drawDigits();
    this.place();
  }

  /** The longer it takes, the more turns it makes. */
  roll(digit: number, durationMs: number): void {
    const turns = Math.floor(durationMs / 1000);
    const distance = ((digit + 10 - this.digit) % 10) + 10 * turns;
    Tween.to<{ progress: number }>(this, { progress: distance }, durationMs, {
      ease: Ease.quarticOut,
      complete: () => this.set(digit),
      replace: true,
    });
  }

  get progress(): number {
    return this.passed;
  }
  set progress(passed: number) {
    const isNextDigit = Math.floor(passed) !== Math.floor(this.passed);
    this.passed = passed;
    if (isNextDigit) this.drawDigits();
    this.place();
  }

  destroy(): void {
    Tween.clearAll(this);
  }

  private place(): void {
    const { strip, passed } = this;
    const digitHeight = strip.height / strip.numChildren;
    strip.y = digitHeight * ((passed % 1) + 1) - strip.height;
  }

  private drawDigits(): void {
    const { strip } = this;
    const last = this.digit + Math.floor(this.passed);
    for (let above = 0; above < strip.numChildren; above++) {
      const image = strip.getChildAt(strip.numChildren - 1 - above) as ImageView;
      image.skin = pictureOf((last + above) % 10);
    }
  }
}
