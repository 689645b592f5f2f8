/*
 * Sets the name before the info, because the info's place is measured from the width of the name's
 * text.
 */
import type { Label } from '#engine';
import { View } from '../../base/View';

const gap = 8;

/** Who has got what, in one line. */
export class LogLineView extends View {
  declare lblName: Label;
  declare lblInfo: Label;

  protected tell(name: string, info: string): void {
    this.lblName.text = name;
    this.lblInfo.x = this.lblName.x + this.lblName.textWidth + gap;
    this.lblInfo.text = info;
  }
}
