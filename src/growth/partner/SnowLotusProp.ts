/*
 * Writes the name and the formatted value of one property into two labels; the id chooses the name
 * and takes part in formatting the number.
 */
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import { wholeOrPercent } from '../../items/props/propFormats';
import { formatProp, propName } from '../../items/props/propTexts';

/** A property by its id. */
export class SnowLotusProp extends CellView {
  declare lblProp: Label;
  declare lblValue: Label;

  setData(propertyId: number, value: number): void {
    this.lblProp.text = `${propName(propertyId)}:`;
    this.lblValue.text = formatProp(propertyId, value, wholeOrPercent);
  }
}
