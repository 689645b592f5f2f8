import { Data } from '#data';
import type { Label, UIComponent } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { type Amounts, describeProps, type PropLine } from './propTexts';

interface PropRow {
  lblName: Label;
  lblValue: Label;
}

/** Each property on its own, also the ends of a range. */
export const listProps = (properties: Amounts): PropLine[] =>
  describeProps(properties, { ranges: false }).filter(({ id }) => Data.getProperty(id));

export function fillPropRow({ lblName, lblValue }: PropRow, { name, value }: PropLine): void {
  lblName.text = `${name}:`;
  lblValue.text = value;
}

const leastHeight = 160;

/** A dialog around a short list is no higher than it has to be: what lies below the list moves up. */
export function fitHeight(
  dialog: BaseDialog,
  list: UIComponent,
  contentHeight: number,
  least = leastHeight,
): void {
  const height = Math.min(list.height, Math.max(least, contentHeight));
  const spare = list.height - height;
  const foot = list.y + list.height;
  for (const part of dialog.children as readonly UIComponent[])
    if (part.y >= foot && part.bottom === null) part.y -= spare;
  dialog.height -= spare;
  list.height = height;
}

/** What a set of properties amounts to. */
export class CommonPropDlg extends BaseDialog {
  declare lstProps: List;

  constructor(private readonly properties: Amounts = {}) {
    super();
  }

  protected override onCreate(): void {
    const rows = listProps(this.properties);
    fitHeight(this, this.lstProps, rows.length * this.lstProps.cellHeight);
    this.lstProps.data = rows;
  }

  protected onLstPropsRender(row: PropRow, index: number): void {
    fillPropRow(row, this.lstProps.getItem(index) as PropLine);
  }
}
