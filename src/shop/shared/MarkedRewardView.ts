import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { ItemIcon } from '../../items/icons/ItemIcon';

export interface MarkedReward {
  itemId: number;
  count: number;
  /** Picture at the upper left corner, or at the right one. */
  mark?: string;
  isRight?: boolean;
}

const size = 96;

/** A reward that says in its corner what is special about it. */
export class MarkedRewardView extends CellView {
  declare viewIcon: ItemIcon;
  declare imgMark: ImageView;

  override updateData({ itemId, count, mark = '', isRight = false }: MarkedReward): void {
    const { viewIcon, imgMark } = this;
    viewIcon.showItem(itemId);
    Object.assign(viewIcon, { count, showCount: count > 0 });
    imgMark.skin = mark;
    imgMark.x = isRight ? size - imgMark.width : 0;
  }
}
