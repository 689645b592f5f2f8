/**
 * In TaskData a REACHED task can still count as completed, a FINISHED one cannot.
 */
export const TaskStatus = { RUNNING: 0, FINISHED: 1, REACHED: 2 } as const;
