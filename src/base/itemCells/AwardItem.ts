import { Data } from '#data';
import type { Label } from '#engine';
import { qualityTextColors } from '../../shell/constants/colors';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { CellView } from '../component/CellView';

/** An item with its name below, and how many of it there are. */
export class AwardItem extends CellView {
  declare viewIcon?: CellView & { data: Data.Item | null };
  declare labName: Label;
  declare lblCount: Label;

  /** The item alone, without a count. */
  set data(itemId: number) {
    this.setData(itemId);
  }

  setData(itemId: number, count = 0): void {
    const item = Data.getItem(itemId);
    if (this.viewIcon) this.viewIcon.data = item;
    this.labName.text = item?.name ?? '';
    this.labName.color = qualityTextColors[item?.color ?? 1] ?? qualityTextColors[1]!;
    this.lblCount.visible = count > 0;
    this.lblCount.text = formatBigNumber(count);
  }
}
