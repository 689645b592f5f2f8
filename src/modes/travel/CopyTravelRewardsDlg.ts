/*
 * Lists the rewards of a run in one dialog, best item quality first. The constructor merges both
 * reward lists, drops one item id and sorts the rest; onCreate then sizes the list, the button and
 * the dialog to the number of rows. Rows are drawn by index from the same sorted totals, so that
 * array must keep its order once the list has been filled.
 */
import { Data } from '#data';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { showInMiddle } from '../../shell/listLayout';
import type { TravelRewardTotal } from './CopyTravelManager';

export class CopyTravelRewardCellView extends CellView {
  declare itemIcon: ItemIcon;
  declare imgExtra: ImageView;
}

const experience = 1;
/**
 * Compared with a reward's type, whereas experience above is compared with its id; the equal
 * values are unrelated.
 */
const extra = 1;
/** Of one row, and of as many as the list shows. */
const looks = { low: { listHeight: 150, buttonY: 410 }, high: { listHeight: 320, buttonY: 537 } } as const;
const mostInLow = 4;
/** From its upper edge to that of the dialog. */
const belowButton = 120;

/** What the whole run has brought. */
export class CopyTravelRewardsDlg extends BaseDialog {
  declare lstItem: List;
  declare btnOk: Button;

  private readonly totals: TravelRewardTotal[];

  constructor(rewards: readonly TravelRewardTotal[] = [], extraRewards: readonly TravelRewardTotal[] = []) {
    super();
    // An item without data ranks as 0 instead of breaking the sort.
    const quality = ({ id }: TravelRewardTotal): number => Data.getItem(id)?.color ?? 0;
    // Spreading makes a new array, so sorting leaves the caller's lists as they were. The sort is
    // stable: at equal quality, normal rewards stay ahead of extra ones.
    this.totals = [...rewards, ...extraRewards]
      .filter(({ id }) => id !== experience)
      .sort((one, other) => quality(other) - quality(one));
  }

  protected override onCreate(): void {
    const { lstItem, totals } = this;
    // Four totals still take the low look: list 150, button at 410, dialog 410 + 120 = 530. A
    // fifth switches to 320, 537 and 657.
    const { listHeight, buttonY } = totals.length > mostInLow ? looks.high : looks.low;
    lstItem.height = listHeight;
    this.btnOk.y = buttonY;
    this.height = buttonY + belowButton;
    showInMiddle(lstItem, totals);
  }

  protected onLstItemRender({ itemIcon, imgExtra }: CopyTravelRewardCellView, index: number): void {
    const { id, count, type } = this.totals[index]!;
    itemIcon.showItem(id);
    itemIcon.count = count;
    imgExtra.visible = type === extra;
  }

  protected onBtnOkClick(): void {
    this.close();
  }
}
