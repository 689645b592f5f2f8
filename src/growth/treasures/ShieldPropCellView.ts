/*
 * Lists the basic properties of a treasure above its special ones, or shows a notice in their
 * stead while it is inactive. The owner sets title and isActive separately from the properties.
 * setData() fills both lists and then stacks them, so that they don't overlap whatever the number
 * of lines.
 */
import type { Label } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';
import { wholeOrPercent } from '../../items/props/propFormats';
import type { Amounts } from '../../items/props/propTexts';
import type { PropLines } from '../../items/widgets/PropLines';

const gap = 4;

/** What a treasure gives, now or at its next level. */
export class ShieldPropCellView extends View {
  declare imgTitle: ImageView;
  declare lblBasic: Label;
  declare viewBasic: PropLines;
  declare lblSpecial: Label;
  declare viewSpecial: PropLines;
  declare lblInactive: Label;

  protected override createChildren(): void {
    super.createChildren();
    this.viewBasic.format = this.viewSpecial.format = wholeOrPercent;
  }

  set title(skin: string) {
    this.imgTitle.skin = skin;
  }

  set isActive(active: boolean) {
    this.lblInactive.visible = !active;
    for (const part of [this.lblBasic, this.viewBasic, this.lblSpecial, this.viewSpecial])
      part.visible = active;
  }

  setData(basic: Amounts | null, special: Amounts | null): void {
    const { viewBasic, lblSpecial, viewSpecial } = this;
    viewBasic.show(basic);
    viewSpecial.show(special);
    // Has to follow show(), as the height depends on the lines: a basic list at y 40 and 60 high
    // puts the heading at 40 + 60 + 4 = 104.
    lblSpecial.y = viewBasic.y + viewBasic.height + gap;
    viewSpecial.y = lblSpecial.y + lblSpecial.height;
  }
}
