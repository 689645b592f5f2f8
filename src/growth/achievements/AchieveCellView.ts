/*
 * Draws one row of the achievement list. Data comes in through updateData, setData waits first for
 * the table row and then for the description, and drawProgress fills in what depends on the
 * status. The goal is kept only when both have come, and it tells the next call whether the texts
 * already fit.
 */
import { Data } from '#data';
import { type Label, type ProgressBar, reportError } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';

/** The present achievement of a type: what to do, how far it is done, and what it brings. */
export class AchieveCellView extends CellView {
  declare lblDesc: Label;
  declare lblProgress: Label;
  declare barProgress: ProgressBar;
  declare lblPoints: Label;
  declare lstReward: List;
  declare btnLink: Button;

  private goal: Data.Achieve | null = null;
  private readonly latest = new LatestOnly(this);

  override updateData(entry: pb.AchieveItem): void {
    this.setData(entry).catch(reportError);
  }

  async setData({ achieveId, status }: pb.AchieveItem): Promise<void> {
    // The same achievement with a new status needs no waiting, so the row doesn't flicker.
    if (this.goal?.id === achieveId) {
      this.drawProgress(this.goal, status);
      return;
    }
    // Cleared during the wait, or a second call for the old id would take the short way above
    // while another goal is loading.
    this.goal = null;
    this.btnLink.visible = false;
    const goal = await this.latest.of(Data.getAchieveAsync(achieveId));
    if (!goal) return;
    const desc = await this.latest.of(gameGlobal.manager.condition.getDesc(goal.condition, false));
    // An empty description is still drawn; only a missing one stops here.
    if (desc === undefined) return;
    this.goal = goal;
    this.lblDesc.text = desc;
    this.lblPoints.text = formatBigNumber(goal.awardPoints);
    this.lstReward.data = [...goal.awardItems];
    this.drawProgress(goal, status);
  }

  private drawProgress({ condition }: Data.Achieve, status: number): void {
    const needed = condition?.value ?? 0;
    const isDone = status >= needed;
    this.lblProgress.text = `${status}/${needed}`;
    // A need of 0 counts as done at status 0, which avoids 0/0; 3 of 10 gives 0.3.
    this.barProgress.value = isDone ? 1 : status / needed;
    this.btnLink.visible = true;
    this.btnLink.label = isDone ? '领取奖励' : '前往';
    this.btnLink.badge = isDone;
  }
}
