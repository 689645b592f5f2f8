import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import { formatBigNumber } from '../../shell/text/numberTexts';

const percent = 1;

/** A property by a name that the screen chooses. */
export class PartnerPropCellView extends CellView {
  declare lblProp: Label;
  declare lblValue: Label;

  /** `kind` is the `type` of the property's row. */
  setData(name: string, value: number, kind: number): void {
    this.lblProp.text = `${name}:`;
    this.lblValue.text = kind === percent ? `${value / 100}%` : formatBigNumber(value);
  }
}
