import { Data } from '#data';
import { gameGlobal } from '../../../shell/gameGlobal';
import { ConditionValue } from '../ConditionValue';

const inProgress = 0;

/** The main-line task has come to a place in its order. */
export class MainTaskOrderCondition extends ConditionValue {
  override getValue(): number {
    return mainTask().detail?.order ?? 0;
  }

  override check(needed: number): boolean {
    return gameGlobal.manager.task.checkModuleOpenTask(needed);
  }

  /** How far it still is, or the task itself while there is none. */
  override async getDescParams(needed: number): Promise<string[]> {
    const order = this.getValue();
    return [order ? String(needed - order) : await taskName(needed)];
  }
}

/** A main-line task has been taken. */
export class MainTaskIdCondition extends ConditionValue {
  override getValue(): number {
    return mainTask().id;
  }

  override async getDescParams(needed: number): Promise<string[]> {
    return [await taskName(needed)];
  }
}

/** A main-line task has been finished; they have consecutive ids. */
export class MainTaskDoneCondition extends MainTaskIdCondition {
  override getValue(): number {
    const current = super.getValue();
    return current && mainTask().status === inProgress ? current - 1 : current;
  }
}

function mainTask() {
  return gameGlobal.manager.task.mainlineTask;
}

/** The server keeps the tasks' rows. */
async function taskName(taskId: number): Promise<string> {
  const row = await Data.getTaskAsync(taskId).catch(() => null);
  return row?.name || String(taskId);
}
