/*
 * Lists the tasks of one type and lets the player claim a reward or jump to where a task is done.
 * On opening it shows what the manager already holds, then asks for fresh data, and the load event
 * draws the list again. Progress and claims are read from the manager when the list is sorted and
 * when a cell is drawn. The description is fetched separately by each cell, so it may arrive after
 * the rest.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { showClaim } from '../../items/rewards/showClaim';
import { awardStatusOf } from '../../shell/constants/awardStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';

const kinds = ['img_meiri', 'img_meizhou', 'img_tiaozhan'];
const doneColor = '#00ff18';
const openColor = '#ff0000';

/** Tasks of one kind; the dialog's tabs tell which. */
export class ActivityTokenTaskView extends View {
  override _modelEvents = [GameEvent.ACTIVITY_TOKEN_TASK_RECEIVE, GameEvent.ACTIVITY_TOKEN_DATA_LOADED];
  /**
   * A default for the base class; the tabs of the dialog override it in subclasses.
   */
  protected readonly taskType: number = 1;

  declare lstTask: List;

  private get manager() {
    return gameGlobal.manager.activityToken;
  }

  awaken(): void {
    this.showTasks();
    this.manager.reqLoadData().catch(() => {}); // the request has told the player
  }

  onActivityTokenTaskReceive(): void {
    this.showTasks();
  }
  onActivityTokenDataLoaded(): void {
    this.showTasks();
  }

  private showTasks(): void {
    const { manager } = this;
    // Rewards ready to claim come first with 0, open tasks follow with 1 and claimed ones with 2.
    // Claimed must be tested first, because such a task also counts as done.
    const rank = (task: Data.ActivityTokenCondition): number =>
      manager.isTaskTaken(task.id) ? 2 : manager.isTaskDone(task) ? 0 : 1;
    // Sorting in place is fine, as getTaskList returns a new array. Tasks of equal rank keep the
    // order of the table.
    this.lstTask.data = manager.getTaskList(this.taskType).sort((one, other) => rank(one) - rank(other));
  }

  protected onLstTaskCellChildClick(_event: unknown, index: number): void {
    const task = this.lstTask.getItem(index) as Data.ActivityTokenCondition;
    const { bag, link } = gameGlobal.manager;
    // One button serves both cases: an open task leads to its place, a finished one is claimed if
    // the bag has room.
    if (!this.manager.isTaskDone(task)) {
      if (task.linkto.length) void link.doLinkTo(task.linkto);
      else queueMessage('未配置前往');
    } else if (bag.isCanPutToBag(task.reward)) void this.manager.reqReceiveTaskReward(task.id);
  }
}

export class ActivityTokenTaskCellView extends CellView {
  declare imgKind: ImageView;
  declare lblText: Label;
  declare lblProgress: Label;
  declare lblExp: Label;
  declare lstReward: List;
  declare btnGet: Button;
  declare imgTaken: ImageView;
  /**
   * Id of the task whose text was last asked for; 0 before the first.
   */
  private shownId = 0;

  override updateData(task: Data.ActivityTokenCondition): void {
    const { activityToken } = gameGlobal.manager;
    const isTaken = activityToken.isTaskTaken(task.id);
    const isDone = activityToken.isTaskDone(task);
    // Task types start at 1, the image names at index 0.
    this.imgKind.skin = `activityToken/${kinds[task.type - 1]}.png`;
    this.lblProgress.text = `(${shorten(activityToken.getTaskProgress(task))}/${task.condition?.value ?? 0})`;
    this.lblProgress.color = isDone ? doneColor : openColor;
    this.lblExp.text = `经验+${task.exp}`;
    this.lstReward.data = task.reward;
    // Without a link no label of its own is passed on.
    showClaim(this, awardStatusOf(isDone, isTaken), task.linkto.length ? '前往' : undefined);
    // A redraw of the same task keeps the text and only updates progress and button.
    if (this.shownId !== task.id) void this.describe(task);
  }

  private async describe({ id, condition }: Data.ActivityTokenCondition): Promise<void> {
    // Set before waiting, so later redraws do not ask again and a late answer can be told from the
    // current one.
    this.shownId = id;
    this.lblText.text = '';
    // A failed description leaves the text empty and the rest of the cell usable.
    const text = await gameGlobal.manager.condition.getDesc(condition, false).catch(() => '');
    // The cell may show another task by now, and a slow answer for the earlier one must not
    // overwrite its text.
    if (!this.destroyed && this.shownId === id) this.lblText.text = text;
  }
}

/**
 * Rounds down to units of 10,000 once the number is above 100,000: 123,456 becomes 12万, while
 * exactly 100,000 is still written out.
 */
const shorten = (progress: number): string | number =>
  progress > 100_000 ? `${Math.floor(progress / 10_000)}万` : progress;
