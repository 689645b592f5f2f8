/*
 * Shows one property with its value before and after a step. updateData passes its entry on to
 * dataChanged, which writes the three labels.
 */
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import { formatProp, propName } from '../../items/props/propTexts';
import type { PropAmount } from './ladder';

/** A property before and after. */
export class HierarchyLvupCellView extends CellView {
  declare lblAtt: Label;
  declare lblCurVal: Label;
  declare lblNextVal: Label;

  override updateData(gain: { preAtt: PropAmount; curAtt: PropAmount }): void {
    this.dataChanged(gain);
  }

  dataChanged({ preAtt, curAtt }: { preAtt: PropAmount; curAtt: PropAmount }): void {
    const name = propName(preAtt.key);
    this.lblAtt.text = name;
    // An empty name also empties both values, so no number stands without its property.
    this.lblCurVal.text = name && formatProp(preAtt.key, preAtt.value);
    this.lblNextVal.text = name && formatProp(curAtt.key, curAtt.value);
  }
}

/** The same when the next layer is near. */
export class HierarchyAttCell extends HierarchyLvupCellView {}
