/*
 * Lays out one row of the reward preview: chance, grade and icons, four to a line. The cell grows
 * when the icons need more room, and the height it ends with is what the caller stacks by.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';
import { NewItemIcon } from '../../items/icons/NewItemIcon';

const grades = ['', 'S', 'A', 'B', 'C', 'D'];
const iconsOfLine = 4;
const [firstX, firstY, pitch, scale] = [130, 20, 100, 0.8];

/** A grade of rewards and the chance of getting one of them. */
export class RewardPreviewCellView extends View {
  declare lblNum: Label;
  declare imgIcon: ImageView;
  declare imgBg: ImageView;

  /** Answers the height that it takes. */
  setData(row: Data.RewardPreview | null): number {
    if (!row) return 0;
    const { lblNum, imgIcon, imgBg } = this;
    // The table counts in hundredths of a percent: 1250 becomes 12.50%. A chance of 0 is hidden.
    lblNum.text = `${(row.probability / 100).toFixed(2)}%`;
    lblNum.visible = row.probability > 0;
    // Type 2 takes index 1, which is S.
    imgIcon.skin = `infrequentShop/img_${grades[row.rewardsType - 1]}ji.png`;
    let y = firstY;
    for (const [index, reward] of row.rewards.entries()) {
      y = firstY + pitch * Math.floor(index / iconsOfLine);
      const icon = new NewItemIcon();
      Object.assign(icon, { x: firstX + pitch * (index % iconsOfLine), y, scaleX: scale, scaleY: scale });
      icon.updateData(reward);
      this.addChild(icon);
    }
    // With six rewards the last line is at 20 + 100 = 120; a cell lower than 200 then becomes 220.
    if (this.height < y + 80) this.height = imgBg.height = y + 100;
    return this.height;
  }
}
