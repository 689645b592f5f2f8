import { Data } from '#data';
import type { pb } from '#pb';
import { TaskType } from '../../core/task/TaskType';
import { conditionKind } from '../../shell/constants/conditionKind';

/** What the tracker shows in place of a count. */
const unfinished = '未完成';
/** Tasks that are done in one go, so there is nothing to count. */
const doneAtOnce: readonly number[] = [1, 9, 13, 18, 21, 22, 23, 38];
/** The player only has to go there. */
const withoutProgress: readonly number[] = [31, 32, 42];
/** Their first value tells where or what, the second how often. */
const countedSecond: readonly number[] = [2, 8, 15, 33, 35, 36, 37, 43, 44, 45, 46, 52, 57];

const conditionsMetOnce: readonly number[] = [209, 267, 358];
const conditionsWithoutCount: readonly number[] = [294, 301];
const cellarCondition = 233;

/** How far a task is, as "(2/10)". */
export function progressText(
  { taskType, targetValue }: Pick<pb.TaskDetail, 'taskType' | 'targetValue'>,
  value: number,
  isFinished: () => boolean,
): string {
  if (withoutProgress.includes(taskType)) return '';
  if (taskType === TaskType.GATHER) return `(${value}/${targetValue[0] ?? 0})`;
  const target = doneAtOnce.includes(taskType) ? null : targetOf(taskType, targetValue);
  if (target === null) return unfinished;
  return target > 0 ? `(${isFinished() ? target : value}/${target})` : '';
}

/** Null for what is not counted. */
function targetOf(taskType: number, values: readonly number[]): number | null {
  const [first = 0, second = 0] = values;
  if (taskType !== TaskType.CONDITION) return countedSecond.includes(taskType) ? second : first;
  if (conditionsWithoutCount.includes(first)) return null;
  if (conditionsMetOnce.includes(first)) return 1;
  // Floors are copies with consecutive ids.
  if (first === cellarCondition) return second - (Data.getCellarCopy(1)?.copyId ?? 0) + 1;
  return first === conditionKind.worn ? second : (values.at(-1) ?? 0);
}
