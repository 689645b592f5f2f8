import type { Align, ImageBase, Label } from '#engine';
import { View } from '../../base/View';

/** A few words beside what the guide points at. */
export class GuideTipView extends View {
  declare lblTips: Label;
  declare imgArrow: ImageBase;

  setText(text: string, align: Align): void {
    this.lblTips.text = text;
    this.lblTips.align = align;
  }

  /** The arrow stands at the edge towards the target. */
  pointTo(x: number, isBelow: boolean): void {
    const { imgArrow, width, height } = this;
    const half = imgArrow.width / 2;
    imgArrow.x = Math.max(half + 8, Math.min(x, width - half - 8));
    imgArrow.y = isBelow ? -4 : height + 4;
    imgArrow.scaleY = isBelow ? -1 : 1;
  }
}
