/*
 * Lists the properties passed to the constructor, one text line per row. `onCreate` turns them
 * into lines, and the render handler fills a row from the line at its index.
 */
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { describeProps, type PropLine } from '../../items/props/propTexts';

interface PropRow {
  lblName: Label;
  lblValue: Label;
}

/** What a rank gives. */
export class MilitaryRankDetailDlg extends BaseDialog {
  declare lstProps: List;

  constructor(private readonly properties: ReadonlyMap<number, number> = new Map()) {
    super();
  }

  protected override onCreate(): void {
    // Each property is described on its own, which keeps the order of the map; a single object
    // would sort whole-number keys.
    this.lstProps.data = [...this.properties].flatMap(([id, value]) =>
      describeProps({ [id]: value }, { ranges: false }),
    );
  }

  protected onLstPropsRender({ lblName, lblValue }: PropRow, index: number): void {
    const { name, value } = this.lstProps.getItem(index) as PropLine;
    lblName.text = `${name}:`;
    lblValue.text = value;
    // Has to follow the new name, since its width counts: a name at x = 20 that is 80 wide puts
    // the value at 104.
    lblValue.x = lblName.x + lblName.textWidth + 4;
  }
}
