/*
 * Draws one kill task as a list cell: progress, rewards, and the monster's name and head. What the
 * task itself holds is shown at once, while name and head follow when the monster's row has been
 * fetched.
 */
import { Data } from '#data';
import type { HtmlText, Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { LatestOnly } from '../../base/LatestOnly';
import { SkinPath } from '../../base/SkinPath';
import { fillIcons } from '../../items/icons/fillIcons';
import type { ItemIconView } from '../../items/icons/ItemIconView';
import { colorSpan } from '../../shell/text/html';

const colors = { done: '#55dc00', needed: '#c30808' } as const;

/**
 * isDone is given by whoever builds the task; the cell does not compare progress with needed
 * itself.
 */
export interface KillTask {
  monsterId: number;
  text?: string;
  progress: number;
  needed: number;
  isDone: boolean;
  rewards: readonly { key: number; value: number }[];
  /** Of the number so far while some are missing. */
  color?: string;
  /** What the task brings has been handed over by then. */
  palesWhenDone?: boolean;
}

/** So many of a monster, and what they bring. */
export class KillTaskCellView extends CellView {
  declare imgHead: ImageView;
  declare lblName: Label;
  declare lblTask: Label;
  declare imgFinish: ImageView;
  declare htmlProgress: HtmlText;
  declare viewReward1: ItemIconView;
  declare viewReward2: ItemIconView;
  declare viewReward3: ItemIconView;

  declare private latest?: LatestOnly;

  private get monster(): LatestOnly {
    this.latest ??= new LatestOnly(this);
    return this.latest;
  }

  override updateData(task: KillTask): void {
    const { monsterId, text = '', progress, needed, isDone, rewards, color = colors.done } = task;
    this.lblTask.text = text;
    this.imgFinish.visible = isDone;
    const left = colorSpan(`${progress}/`, isDone ? colors.done : color);
    // At 1 of 3 the "1/" takes the task's colour and the "3" is red; once done, both are green.
    this.htmlProgress.innerHTML = left + colorSpan(needed, isDone ? colors.done : colors.needed);
    const icons = [this.viewReward1, this.viewReward2, this.viewReward3];
    fillIcons(icons, rewards);
    for (const { viewitem } of icons) {
      // Set on every update, so that a cell given another task does not keep the look of the one
      // before.
      viewitem.gray = isDone && Boolean(task.palesWhenDone);
      viewitem.isShowQualityEffect = !viewitem.gray;
    }
    void this.showMonster(monsterId);
  }

  private async showMonster(id: number): Promise<void> {
    const row = await this.monster.of(Data.getMonsterAsync(id));
    // Without a row the name and head stay as they are.
    if (!row) return;
    this.lblName.text = row.name;
    this.imgHead.skin = SkinPath.getPartnerIconSmallSkin(row.bossIcon);
  }
}
