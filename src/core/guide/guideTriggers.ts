import type { Data } from '#data';
import type { TaskData } from '../task/TaskData';

export type GuideTrigger = Data.GuideTrigger;

/** What starts a guide, as the trigger table counts it. */
export const TriggerKind = {
  NEW_TASK: 1,
  TASK_REACHED: 2,
  TASK_REACHED_TOO: 3,
  MODULE: 4,
  VIEW_OPENED: 5,
  LOW_HEALTH: 6,
  /** Only by its id. */
  BY_NAME: 7,
  FIGHT: 20,
  VALUE: 21,
  ALWAYS: 22,
  MODULE_SHOWN: 23,
} as const;

/** Tasks that are taken and finished in one go: they count as new and as reached. */
const conversationTask = 21;

export interface TriggerSituation {
  args: readonly number[];
  /** The main-line task. */
  task: Pick<TaskData, 'id' | 'value' | 'status' | 'taskType'>;
  hasRun(id: number): boolean;
}
type Check = (param: readonly number[], situation: TriggerSituation) => boolean;

const isFirstRun: Check = ([id], { args, hasRun }) => id === args[0] && !hasRun(args[0]!);
const isReached: Check = ([id], { task }) =>
  id === task.id && (task.status !== 0 || task.taskType === conversationTask);
const isValue: Check = ([value], { args }) => value === args[0];

const checks: Record<number, Check> = {
  [TriggerKind.NEW_TASK]: ([id], { task }) =>
    id === task.id && (task.taskType === conversationTask || (task.value === 0 && task.status === 0)),
  [TriggerKind.TASK_REACHED]: isReached,
  [TriggerKind.TASK_REACHED_TOO]: isReached,
  [TriggerKind.MODULE]: isFirstRun,
  [TriggerKind.VIEW_OPENED]: isFirstRun,
  [TriggerKind.LOW_HEALTH]: isValue,
  [TriggerKind.FIGHT]: (param, { args, hasRun }) =>
    !hasRun(args[0]!) && param.length === args.length && param.every((value, index) => value === args[index]),
  [TriggerKind.VALUE]: isValue,
  [TriggerKind.ALWAYS]: () => true,
  [TriggerKind.MODULE_SHOWN]: isFirstRun,
};

/** Whether a guide starts in this situation; kinds that nobody raises never do. */
export function startsGuide({ trigger, param }: GuideTrigger, situation: TriggerSituation): boolean {
  return checks[trigger]?.(param ?? [], situation) ?? false;
}
