/*
 * Paints a task's number, progress and state at once, then adds its description when the condition
 * manager answers. updateData may run again with another task before that, so the text passes
 * through LatestOnly.
 */
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { LatestOnly } from '../../base/LatestOnly';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { TEXT_COLOR_GREEN } from '../../shell/constants/colors';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import type { RoadTask } from './roadTasks';

const unfinishedColor = '#ff0000';

/** A task of the chapter; a tap on it claims what it brings, or leads to it. */
export class CloneSkillTaskView extends CellView {
  declare lblPlace: Label;
  declare lblText: Label;
  declare lblProgress: Label;
  declare imgMask: ImageView;
  declare imgFinished: ImageView;

  private readonly latest = new LatestOnly(this);

  override updateData(task: RoadTask, index: number): void {
    const { status, progress, needed } = task;
    const isClaimed = status === AwardStatus.claimed;
    this.lblPlace.text = String(index + 1);
    this.lblProgress.text = `(${formatBigNumber(progress)}/${formatBigNumber(needed)})`;
    // Red stands for unfinished only; claimable and claimed tasks are both green.
    this.lblProgress.color = status === AwardStatus.none ? unfinishedColor : TEXT_COLOR_GREEN;
    this.imgMask.visible = this.imgFinished.visible = isClaimed;
    // Set on every update and not just when claimed, so a cell that gets another task can be
    // tapped again.
    this.mouseEnabled = !isClaimed;
    this.badge = status === AwardStatus.claimable;
    void this.describe(task);
  }

  private async describe({ row }: RoadTask): Promise<void> {
    // Until the answer comes the cell keeps its former text. Only undefined is skipped; an empty
    // description would still be written.
    const text = await this.latest.of(gameGlobal.manager.condition.getDesc(row.condition, false));
    if (text !== undefined) this.lblText.text = text;
  }
}
