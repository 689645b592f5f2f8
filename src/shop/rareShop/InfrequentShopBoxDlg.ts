import { Data } from '#data';
import type { Box, Panel } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { NewItemIcon } from '../../items/icons/NewItemIcon';
import { RewardPreviewCellView } from './RewardPreviewCellView';

const topRow = 1;
const listBelowTopRow = 230;
const listAlone = 70;
const gap = 10;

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
    const rows = Object.keys(Data.RewardPreviews)
      .map((id) => Data.getRewardPreview(id)!)
      .filter(({ previewType }) => previewType === Number(this.previewType));
    const top = rows.findLast(({ rewardsType }) => rewardsType === topRow);
    if (top) this.showTop(top);
    else this.hideTop();
    let y = top ? listBelowTopRow : listAlone;
    for (const row of rows.filter(({ rewardsType }) => rewardsType !== topRow)) {
      const cell = new RewardPreviewCellView();
      const height = cell.setData(row);
      cell.x = (this.boxContent.width - cell.width) / 2;
      cell.y = y;
      this.boxContent.addChild(cell);
      y += height + gap;
    }
  }

  private showTop({ rewards }: Data.RewardPreview): void {
    for (let index = 0; index < this.boxReward.numChildren; index++) {
      const icon = this.boxReward.getChildAt(index) as NewItemIcon;
      const reward = rewards[index];
      icon.visible = reward !== undefined;
      if (reward) icon.updateData(reward);
    }
  }

  private hideTop(): void {
    this.imgTitle1.visible = this.boxReward.visible = this.imgBar.visible = false;
    this.imgTitle2.y = this.imgTitle1.y;
  }
}
