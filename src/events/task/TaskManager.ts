import { Data } from '#data';
import { now } from '#engine';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { GuideDlg } from '../../core/guide/GuideDlg';
import { TriggerKind } from '../../core/guide/guideTriggers';
import { TaskData } from '../../core/task/TaskData';
import { TaskStatus } from '../../core/task/TaskStatus';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { platformConfig } from '../../shell/platform/platformConfig';
import { mapToRecord } from '../../shell/records';
import { MS_PER_SECOND } from '../../shell/time/units';
import { progressText } from './taskProgress';

/** What has changed of a task, as the tracker is told. */
export const TaskChange = { PROGRESS: 0, NEW_TASK: 1, STATUS: 2 } as const;
export type TaskChange = (typeof TaskChange)[keyof typeof TaskChange];

const mainlineKind = 1;
const idleStep = 999;

/** The main line and its branch. The server leads the player along: it sends the next task after each hand-in. */
export class TaskManager {
  readonly mainlineTask = new TaskData();
  readonly branchTask = new TaskData();
  /** Of the record that came last, whatever its kind. */
  taskId = 0;
  /** Before the last change; -1 for none. */
  oldTaskId = -1;

  /** In ms; a player who does nothing for long is shown where to go on. */
  private lastChangeTime = 0;
  private isIdleGuideShown = false;

  // ---------------------------------------------------------------- records

  setTaskInfo(record: pb.TaskInfoNtf): void {
    const isMainline = record.kind === mainlineKind;
    const task = isMainline ? this.mainlineTask : this.branchTask;
    const { detail } = record;
    if (!detail && !task.detail) return; // only tells how far an unknown task is
    if (detail) {
      if (platformConfig.copyrightAssets && detail.NoteSpecial) detail.note = detail.NoteSpecial;
      if (!Data.getTask(detail.Id)) Data.setTask([detail.Id, detail.name, detail.nextTaskId]);
    }
    this.taskId = record.taskId;
    const before = stateOf(task);
    task.updateData(record);
    this.announce(task, before);
    if (!isMainline) return;
    gameGlobal.manager.condition.updateConditionByClient();
    const battle = gameGlobal.curBattle;
    if (battle && !battle.actorTeam.mainActor) return;
    if (this.checkTaskClosed()) eventBus.event(GameEvent.MAIN_SET_TASKVIEW_VISIBLE, false);
  }

  private announce(task: TaskData, before: TaskState): void {
    this.oldTaskId = before.id;
    const change = changeSince(before, task);
    if (change !== TaskChange.PROGRESS) task.touch(false);
    if (task !== this.mainlineTask) {
      eventBus.event(GameEvent.BRANCH_TASK_CHANGED, change);
      return;
    }
    this.lastChangeTime = now();
    eventBus.event(GameEvent.MAINLINE_TASK_CHANGED, [change, task]);
    if (gameGlobal.curBattle) this.startGuide(change);
    else battleEvents.once(BattleEvent.BATTLE_BEGIN, {}, () => this.startGuide(change));
  }

  /** A new player hears his story first. */
  private startGuide(change: TaskChange): void {
    const { guide, player } = gameGlobal.manager;
    if (change === TaskChange.NEW_TASK && !player.first) guide.trigger(TriggerKind.NEW_TASK);
    else if (change === TaskChange.STATUS && this.mainlineTask.status === TaskStatus.REACHED)
      guide.trigger(TriggerKind.TASK_REACHED);
  }

  /** Some tasks wait for conditions that the client sees before the server tells. */
  taskConditionAdd(): void {
    eventBus.on(GameEvent.CONDITION_CHANGED, this, this.onConditionChanged);
  }

  private onConditionChanged(): void {
    const task = this.mainlineTask;
    if (!task.id) return;
    const before = stateOf(task);
    if (task.updateConditionTask()) this.announce(task, before);
  }

  // ---------------------------------------------------------------- requests

  /** The server sends the next task by itself. */
  async reqTaskDone(taskId: number): Promise<void> {
    const answer = await claim(new pb.TaskDoneReq({ taskId }), { show: 'lines' });
    if (!answer) return;
    Object.assign(gameGlobal.manager.player.me.openTime, mapToRecord(answer.OpenTime));
    eventBus.event(GameEvent.TASK_DONE, [taskId, answer.awards]);
  }

  /** The tracker's switch; the server does not ask for it. */
  reqTaskSetAutoPickReq(_on: boolean): void {}

  // ---------------------------------------------------------------- how far the player is

  /** What to do, and how much of it is done. */
  getTaskProssMsg(detail: pb.TaskDetail): [note: string, progress: string] {
    const isFinished = (): boolean => this.checkTaskIsFinish(detail.Id);
    return [detail.note, progressText(detail, this.mainlineTask.value, isFinished)];
  }

  /** `orEqual` counts a task that is under way as well. */
  checkTaskIsFinish(taskId: number, orEqual = false): boolean {
    const { id, status } = this.mainlineTask;
    if (!taskId || !id) return true;
    const current = orderOf(id);
    const other = orderOf(taskId);
    return current > other || (current === other && (orEqual || status === TaskStatus.FINISHED));
  }

  checkModuleOpenTask(order: number): boolean {
    const { detail } = this.mainlineTask;
    return detail !== undefined && detail.order >= order;
  }

  /** Nothing is left of the main line. */
  checkTaskClosed(): boolean {
    const { id, status, nextTaskId } = this.mainlineTask;
    return !id || (status === TaskStatus.FINISHED && !nextTaskId);
  }

  // ---------------------------------------------------------------- players who have stopped

  /** Runs with every frame of a battle. */
  checkIdleGuide(): void {
    const waitingTime = this.mainlineTask.detail?.waitingTime ?? 0;
    if (this.isIdleGuideShown || waitingTime <= 0) return;
    const time = now();
    if (time - this.lastChangeTime <= waitingTime * MS_PER_SECOND) return;
    const { guide } = gameGlobal.manager;
    if (GuideDlg.hasGuide() || guide.getCurrStep()) return;
    this.isIdleGuideShown = true;
    this.lastChangeTime = time;
    guide.showGuideByStep(idleStep);
  }

  taskItemClicked(): void {
    this.isIdleGuideShown = false;
    this.lastChangeTime = now();
  }
}

interface TaskState {
  id: number;
  status: number;
}

const stateOf = (task: TaskData): TaskState =>
  task.isValid() ? { id: task.id, status: task.status } : { id: -1, status: -1 };

function changeSince(before: TaskState, { id, status }: TaskState): TaskChange {
  if (id !== before.id) return TaskChange.NEW_TASK;
  return status === before.status ? TaskChange.PROGRESS : TaskChange.STATUS;
}

const orderOf = (taskId: number): number => Data.getTask(taskId)?.order ?? 0;
