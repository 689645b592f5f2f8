import { View } from '../../base/View';

type Action = (() => void) | null;

/** What a `HomeHint` shows: a tap on "btnTitle" follows it, one on "btnShut" sends it away. Each works once. */
export class HintBubble extends View {
  clickHandler: Action = null;
  closeHandler: Action = null;
  /** Of what it speaks. */
  readonly randIdx: number = -1;

  protected onBtnTitleClick(): void {
    const { clickHandler } = this;
    this.clickHandler = null;
    clickHandler?.();
  }

  protected onBtnShutClick(): void {
    const { closeHandler } = this;
    this.closeHandler = null;
    closeHandler?.();
  }
}
