/*
 * Fills a preview dialog with the rewards of one preview type. On creation the table rows of that
 * type are split: one goes as icons into the box at the top, the others become cells stacked below
 * it. Without a top row the lower part moves up.
 */
import { Data, rowsOf } from '#data';
import type { Box, Panel } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import { NewItemIcon } from '../../items/icons/NewItemIcon';
import { RewardPreviewCellView } from './RewardPreviewCellView';

const topRow = 1;
const listBelowTopRow = 230;
const listAlone = 70;
const gap = 10;
const [slotPitch, slotGap] = [112, 16];

/** What a blind box or a draw can bring, with the chances. */
export class InfrequentShopBoxDlg extends BaseDialog {
  declare boxContent: Panel;
  declare boxReward: Box;
  declare imgTitle1: ImageView;
  declare imgTitle2: ImageView;
  declare imgBar: ImageView;

  constructor(private readonly previewType: number) {
    super();
  }

  protected override onCreate(): void {
    const rows = rowsOf(Data.RewardPreviews, Data.getRewardPreview).filter(
      ({ previewType }) => previewType === this.previewType,
    );
    // Should several rows be of the top kind, the last one wins; the loop below passes over all of
    // them.
    const top = rows.findLast(({ rewardsType }) => rewardsType === topRow);
    if (top) this.showTop(top);
    else this.hideTop();
    let y = top ? listBelowTopRow : listAlone;
    for (const row of rows.filter(({ rewardsType }) => rewardsType !== topRow)) {
      const cell = new RewardPreviewCellView();
      // The cell may grow while it is filled, so its height is taken from setData for placing the
      // next one.
      const height = cell.setData(row);
      cell.x = (this.boxContent.width - cell.width) / 2;
      cell.y = y;
      this.boxContent.addChild(cell);
      y += height + gap;
    }
  }

  private showTop({ rewards }: Data.RewardPreview): void {
    NewItemIcon.drawChildsInBox(this.boxReward, rewards);
    // The last icon has no gap behind it. Three rewards take 3 * 112 - 16 = 320, so in a width of
    // 720 they begin at 200.
    this.boxReward.x = (this.boxContent.width - rewards.length * slotPitch + slotGap) / 2;
  }

  private hideTop(): void {
    this.imgTitle1.visible = this.boxReward.visible = this.imgBar.visible = false;
    this.imgTitle2.y = this.imgTitle1.y;
  }
}
