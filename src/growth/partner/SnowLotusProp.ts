import { Data } from '#data';
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import { propDefs } from '../../shell/constants/propDefs';
import { formatBigNumber } from '../../shell/text/numberTexts';

const wholeNumber = 2;

/** A property by its id. */
export class SnowLotusProp extends CellView {
  declare lblProp: Label;
  declare lblValue: Label;

  setData(propertyId: number, value: number): void {
    const isWhole = Data.getProperty(propertyId)?.type === wholeNumber;
    this.lblProp.text = `${propDefs[propertyId]?.displayName.trim() ?? ''}:`;
    this.lblValue.text = isWhole ? formatBigNumber(value) : `${value / 100}%`;
  }
}
