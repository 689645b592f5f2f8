/*
 * Shows the title and progress of the bounty from `gameGlobal.manager.taskHunt`. An update writes
 * the labels, while visibility hangs on two flags, one from the bounty's status and one set from
 * outside. The view starts hidden and appears once both are true.
 */
import type { Label } from '#engine';
import { View } from '../../base/View';
import { HuntStatus } from '../../shell/constants/HuntStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

/** How far the bounty is. */
export class HomeHuntView extends View {
  declare lblTitle: Label;
  declare lblState: Label;

  private hasTask = false;
  private isSceneOpen = false;

  constructor() {
    super();
    this._modelEvents = [GameEvent.UPDATE_TASK_HUNT];
    this.visible = false;
  }

  protected override onCreate(): void {
    this.onUpdateTaskHunt();
  }

  set taskFlag(value: boolean) {
    this.hasTask = value;
    // Deferred, so that the view is switched after both flags may have changed.
    this.callLater(this.updateVisible);
  }
  /** The scene leaves room for tasks. */
  set sceneFlag(value: boolean) {
    this.isSceneOpen = value;
    this.callLater(this.updateVisible);
  }

  onUpdateTaskHunt(): void {
    const { detail, task } = gameGlobal.manager.taskHunt;
    this.taskFlag =
      detail !== null && detail.status !== HuntStatus.DAY_DONE && detail.status !== HuntStatus.OFFERED;
    // Without a record the labels keep their old text; `taskFlag` is false when `detail` is null,
    // so the view hides.
    if (!detail || !task) return;
    this.lblTitle.text = `【悬赏】\t${task.monsterName}`;
    this.lblState.text =
      detail.status === HuntStatus.REACHED ? '任务完成' : `(${detail.process}/${task.amount})`;
  }

  private updateVisible(): void {
    this.visible = this.hasTask && this.isSceneOpen;
  }
}
