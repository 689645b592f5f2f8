import type { ImageView } from '../../base/component/ImageView';
import { HierarchyLvupCellView } from './HierarchyLvupCellView';
import type { PropAmount } from './ladder';

export interface BaseGain {
  icon: string;
  preAtt: PropAmount;
  curAtt: PropAmount;
}

/** A property before and after, with the sign of the step that has raised it. */
export class HierarchyBaseAttrCellView extends HierarchyLvupCellView {
  declare imgIcon: ImageView;

  override updateData(gain: BaseGain): void {
    super.updateData(gain);
    this.imgIcon.skin = gain.icon;
  }

  showTexts(name: string, before: string, after: string): void {
    this.lblAtt.text = name;
    this.lblCurVal.text = before;
    this.lblNextVal.text = after;
  }
}
