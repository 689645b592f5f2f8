/*
 * Fills one row of the daily task list from two sources under the same id: the table row gives
 * text, icon and rewards, the dailyTask manager gives the progress and the claim status.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { showClaim } from '../../items/rewards/showClaim';
import { systemIcons } from '../../shell/constants/systemIcons';
import { gameGlobal } from '../../shell/gameGlobal';

const textGap = 12;

/** A daily task, by its id. */
export class DailyTaskCellView extends CellView {
  declare btnIcon: Button;
  declare lblText: Label;
  declare lblProgress: Label;
  declare lblPoint: Label;
  declare lstReward: List;
  declare btnGet: Button;
  declare imgFinish: ImageView;

  override updateData(id: number): void {
    const row = Data.getDailyTask(id);
    const task = gameGlobal.manager.dailyTask.getTaskDataById(id);
    // If either is missing the cell keeps what it showed before.
    if (!row || !task) return;
    const { process, freeProcess, finalRewardStatus } = task;
    const { lblText, lblProgress } = this;
    this.btnIcon.skin = systemIcons[row.pic]?.icon ?? '';
    lblText.text = row.text;
    lblProgress.text = `(${process}/${freeProcess})`;
    lblProgress.color = process < freeProcess ? '#e4441d' : '#00ff18';
    // Puts the progress right behind the text, so the text must be set first. With x 20 and width
    // 200, a text of 150 gives 182, while one of 260 is capped and gives 232.
    lblProgress.x = lblText.x + Math.min(lblText.width, lblText.textWidth) + textGap;
    this.lblPoint.text = `活跃度+${row.activePoint}`;
    this.lstReward.data = row.reward;
    showClaim({ btnGet: this.btnGet, imgTaken: this.imgFinish }, finalRewardStatus, '前往');
  }
}
