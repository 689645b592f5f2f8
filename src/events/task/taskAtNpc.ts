import type { TaskData } from '../../core/task/TaskData';
import { TaskStatus } from '../../core/task/TaskStatus';
import { TaskType } from '../../core/task/TaskType';
import { gameGlobal } from '../../shell/gameGlobal';

/** The main-line task if this NPC takes it now. Who only had to be visited takes it at once. */
export function taskReadyAt(npcId: number): TaskData | null {
  const task = gameGlobal.manager.task.mainlineTask;
  if (!task.id || task.finishNpcId !== npcId || task.status === TaskStatus.FINISHED) return null;
  return task.taskType === TaskType.NPC_VISIT || task.status === TaskStatus.REACHED ? task : null;
}
