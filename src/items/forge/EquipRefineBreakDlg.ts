/*
 * Lists the base properties after a breakthrough and shows its bonus below them. Both amounts come
 * in through the constructor, and onCreate turns them into rows with levelProps.
 */
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { type EquipRefinePropCellView, levelProps } from './EquipRefinePropCellView';
import type { LevelAmounts } from './levelAmounts';

/** What a breakthrough of refining has brought. */
export class EquipRefineBreakDlg extends BaseDialog {
  declare lstProp: List;
  declare viewBreak: EquipRefinePropCellView;

  constructor(
    private readonly baseProps: LevelAmounts = {},
    private readonly breakProps: LevelAmounts = {},
  ) {
    super();
  }

  protected override onCreate(): void {
    this.lstProp.data = levelProps(this.baseProps);
    // Only the first bonus is shown; with no breakProps the row is hidden and never filled.
    const [bonus] = levelProps(this.breakProps);
    this.viewBreak.visible = bonus !== undefined;
    if (bonus) this.viewBreak.updateData(bonus);
  }
}
