import type { Box } from '#engine';
import { GroupPropCellView } from '../../items/props/GroupPropCellView';
import type { PropLine } from '../../items/props/propTexts';

const titleHeight = 56;

/** Properties in two columns, below a title or right behind the group before. */
export class AttributeGroupCellView extends GroupPropCellView {
  declare boxTitle: Box;

  override setData(title: string, rows: readonly PropLine[]): void {
    this.boxTitle.visible = title !== '';
    this.lstProperty.y = title ? titleHeight : 0;
    super.setData(title, rows);
  }
}
