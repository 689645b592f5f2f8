import { Data } from '#data';
import type { pb } from '#pb';
import { gameGlobal } from '../../shell/gameGlobal';
import { ConditionEval } from '../condition/ConditionEval';
import { TaskStatus } from './TaskStatus';
import { TaskType } from './TaskType';
import { CountTaskTarget, type TaskTarget, targetClassOf } from './taskTargets';

/** Conditions of tasks that the client can work out before the server tells. */
const clientConditions = [4, 289];

/** One task as the server last told it. */
export class TaskData {
  name = '';
  kind = 0;
  value = 0;
  status = 0;

  /** Later records of a task may come without it. */
  detail: pb.TaskDetail | undefined;

  private config: pb.TaskInfoNtf | null = null;
  private target: TaskTarget = new CountTaskTarget();
  private touched = false;

  /** The task's row has to be known: without it the record only tells how far the task is. */
  updateData(record: pb.TaskInfoNtf): void {
    const row = Data.getTask(record.taskId);
    if (row) {
      this.name = row.name;
      this.config = record;
      this.detail = record.detail ?? this.detail;
      const type = targetClassOf(this.taskType);
      if (this.target.constructor !== type) this.target = new type();
      this.target.updateData({ taskId: record.taskId, detail: this.detail });
    }
    this.kind = record.kind;
    this.value = record.value;
    this.status = record.status;
  }

  /** Looks again how far a condition task is; answers whether that has changed. */
  updateConditionTask(): boolean {
    const values = this.detail?.targetValue ?? [];
    const [id = 0, given = 0, ...pairs] = values;
    if (this.taskType !== TaskType.CONDITION || values.length < 2) return false;
    if (this.status !== TaskStatus.RUNNING || !clientConditions.includes(id)) return false;
    const subs: Record<number, number> = {};
    let needed = given;
    for (let index = 0; index + 1 < pairs.length; index += 2) {
      subs[pairs[index]!] = pairs[index + 1]!;
      if (needed === 0) needed += pairs[index + 1]!;
    }
    const evaluator = ConditionEval.create();
    evaluator.initData(id, needed, subs);
    const { currentValue } = evaluator;
    if (this.value === currentValue) return false;
    this.value = currentValue;
    this.status = currentValue >= needed ? TaskStatus.REACHED : TaskStatus.RUNNING;
    return true;
  }

  isValid(): boolean {
    return this.config !== null;
  }

  isOpen(): boolean {
    return gameGlobal.manager.condition.checkIsEnough(this.openCondition);
  }

  isCompleted(): boolean {
    return this.isOpen() && this.status !== TaskStatus.FINISHED && this.value >= this.count;
  }

  getTarget(): TaskTarget {
    return this.target;
  }

  /** The player has taken notice of the task. */
  touch(on = true): void {
    this.touched = on;
  }
  get isTouch(): boolean {
    return this.touched;
  }

  get id(): number {
    return this.config?.taskId ?? 0;
  }
  get count(): number {
    return this.target.count;
  }
  /** What the player does next, in a few words. */
  get button(): string {
    return this.config?.button ?? '';
  }
  /** Who takes the finished task; 0 when nobody has to. */
  get finishNpcId(): number {
    return this.config?.finishNpcId ?? 0;
  }
  get guideNpcId(): number {
    return this.config?.guideNpcId ?? 0;
  }
  get taskType(): number {
    return this.detail?.taskType ?? 0;
  }
  get nextTaskId(): number {
    return this.detail?.nextTaskId ?? 0;
  }
  get note(): string {
    return this.detail?.note ?? '';
  }
  get forceAuto(): number {
    return this.detail?.forceAuto ?? 0;
  }
  get icon(): number {
    return this.detail?.icon ?? 0;
  }
  get rewardItems(): pb.Item[] {
    return this.detail?.rewards ?? [];
  }
  get link(): number[] {
    return this.detail?.uiLink ?? [];
  }
  get opLink(): number[] {
    return this.detail?.openLink ?? [];
  }
  get openCondition(): pb.PropInfo | undefined {
    return this.detail?.openCondition;
  }
  get openDesc(): string {
    return this.detail?.openDesc ?? '';
  }
}
