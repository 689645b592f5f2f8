import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import { percentOrWhole } from '../../items/props/propFormats';

/** A property by a name that the screen chooses. */
export class PartnerPropCellView extends CellView {
  declare lblProp: Label;
  declare lblValue: Label;

  /** `kind` is the `type` of the property's row. */
  setData(name: string, value: number, kind: number): void {
    this.lblProp.text = `${name}:`;
    this.lblValue.text = percentOrWhole(kind, value);
  }
}
