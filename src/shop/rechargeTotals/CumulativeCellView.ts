/*
 * Draws one payment step by handing its texts, progress and rewards to the general reward row,
 * then setting the colour and button on top.
 */
import { RewardRowView } from '../../items/rewards/RewardRowView';
import { AwardStatus } from '../../shell/constants/awardStatus';
import type { KeyValue } from '../../shell/records';

/** A sum of payments and what it brings. */
export interface CumulativeStep {
  id: number;
  /** In yuan. */
  needed: number;
  total: number;
  rewards: readonly KeyValue[];
  status: AwardStatus;
}

const [reached, missing] = ['#1aee29', '#ff0000'];
const buttonClip = 'ani.d/common/anniu.json';

export class CumulativeCellView extends RewardRowView {
  override updateData(step: object): void {
    const { needed, total, rewards, status } = step as CumulativeStep;
    super.updateData({
      text: `累计充值${needed}元`,
      progress: [total, needed],
      rewards,
      status,
      todo: '领取',
    });
    // Set after the parent's update so that it has the last word. A total equal to the sum counts
    // as reached: 30 of 30 is green.
    this.lblProgress.color = total >= needed ? reached : missing;
    this.btnGet.gray = status === AwardStatus.none; // it still tells why
    this.btnGet.effect = buttonClip;
    this.btnGet.effectOn = status === AwardStatus.claimable;
  }
}
