import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import type { AwardStatus } from '../../shell/constants/awardStatus';
import { TEXT_COLOR_GREEN, TEXT_COLOR_RED } from '../../shell/constants/colors';
import type { KeyValue } from '../../shell/records';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { showClaim } from './showClaim';

export interface RewardRow {
  /** What the player has to do. */
  text: string;
  progress?: readonly [done: number, needed: number];
  rewards: readonly KeyValue[];
  status: AwardStatus;
  /** As in `showClaim`. */
  todo?: string;
}

/**
 * A condition, how far it is met, and what it brings. Whoever has the list hears the button as a click on the
 * cell's child "btnGet".
 */
export class RewardRowView extends CellView {
  declare lblText: Label;
  declare lblProgress: Label;
  declare lstReward: List;
  declare btnGet: Button;
  declare imgTaken: ImageView;

  override updateData({ text, progress, rewards, status, todo }: RewardRow): void {
    const { lblText, lblProgress, lstReward } = this;
    lblText.text = text;
    this.showProgress(progress);
    lblProgress.x = lblText.x + Math.min(lblText.width, lblText.textWidth) + 8;
    lstReward.data = [...rewards];
    showClaim(this, status, todo);
  }

  private showProgress(progress: RewardRow['progress']): void {
    const [done, needed] = progress ?? [0, 0];
    this.lblProgress.text = progress ? `(${formatBigNumber(done)}/${formatBigNumber(needed)})` : '';
    this.lblProgress.color = done >= needed ? TEXT_COLOR_GREEN : TEXT_COLOR_RED;
  }
}
