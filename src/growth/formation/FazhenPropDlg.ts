import type { UIComponent } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { fillPropRow, fitHeight } from '../../items/props/CommonPropDlg';
import { percentOrWhole } from '../../items/props/propFormats';
import { type Amounts, describeProps, type PropLine } from '../../items/props/propTexts';

/** What all activated formations give the partner together. */
export class FazhenPropDlg extends BaseDialog {
  declare lstProps: List;
  declare imgNone: UIComponent;

  constructor(private readonly properties: Amounts) {
    super();
  }

  protected override onCreate(): void {
    const { lstProps, imgNone } = this;
    const lines = describeProps(this.properties, { ranges: 'highest', format: percentOrWhole });
    fitHeight(this, lstProps, lines.length * lstProps.cellHeight);
    lstProps.data = lines;
    lstProps.visible = lines.length > 0;
    imgNone.visible = lines.length === 0;
  }

  protected onLstPropsRender(row: Parameters<typeof fillPropRow>[0], index: number): void {
    fillPropRow(row, this.lstProps.getItem(index) as PropLine);
  }
}
