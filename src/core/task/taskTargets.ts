import { Data } from '#data';
import type { pb } from '#pb';
import { conditionKind } from '../../shell/constants/conditionKind';
import { TaskType } from './TaskType';

type TaskRecord = Pick<pb.TaskInfoNtf, 'taskId' | 'detail'>;

/** Tells the tracker where to go for a task, and how often something has to be done there. */
export abstract class TaskTarget {
  count = 1;
  /** 0 for a task that is bound to no scene. */
  sceneId = 0;
  abstract updateData(task: TaskRecord): void;
}

export class KillTaskTarget extends TaskTarget {
  monsterId = 0;
  updateData({ detail }: TaskRecord): void {
    [this.sceneId = 0, this.count = 0, this.monsterId = 0] = valuesOf(detail);
  }
}

/** An NPC tells a story. */
export class NpcStoryTaskTarget extends TaskTarget {
  npcId = 0;
  storyId = 0;
  updateData({ taskId, detail }: TaskRecord): void {
    [this.npcId = 0, this.sceneId = 0] = valuesOf(detail);
    this.storyId = taskId;
  }
}

/** Something to be done on a screen. */
export class ActionTaskTarget extends TaskTarget {
  updateData({ detail }: TaskRecord): void {
    this.count = detail?.taskType === TaskType.COUNTED_ACTION ? (valuesOf(detail)[1] ?? 0) : 1;
  }
}

/** Things that lie around a place. */
export class CollectTaskTarget extends TaskTarget {
  type = 0;
  countRange = 0;
  center = { x: 0, y: 0 };
  radius = 0;
  /** Seconds that each takes. */
  time = 0;
  updateData({ taskId, detail }: TaskRecord): void {
    [this.count = 0] = valuesOf(detail);
    const row = Data.getCollectTask(taskId);
    if (!row) return;
    this.type = row.collectType;
    this.countRange = row.countRange;
    this.center = { x: row.point.key, y: row.point.value };
    this.radius = row.radius;
    this.time = row.collectSeconds;
    this.sceneId = row.copyId;
  }
}

export class OpenViewTaskTarget extends TaskTarget {
  viewId = 0;
  updateData({ detail }: TaskRecord): void {
    [this.viewId = 0] = valuesOf(detail);
  }
}

export class NpcAcceptTaskTarget extends TaskTarget {
  npcId = 0;
  updateData({ detail }: TaskRecord): void {
    [this.npcId = 0, this.sceneId = 0] = valuesOf(detail);
  }
}

export class NpcVisitTaskTarget extends NpcAcceptTaskTarget {}

/** The NPC names its scene itself. */
export class NpcCountTaskTarget extends TaskTarget {
  npcId = 0;
  updateData({ detail }: TaskRecord): void {
    [this.npcId = 0, this.count = 0] = valuesOf(detail);
    this.sceneId = Data.getNPC(this.npcId)?.sceneId ?? 0;
  }
}

const inScene = [8, 15, 33];

/** Anything that is only counted. */
export class CountTaskTarget extends TaskTarget {
  monsterId = 0;
  updateData({ detail }: TaskRecord): void {
    const values = valuesOf(detail);
    const [first = 0, second = 0] = values;
    const type = detail?.taskType ?? 0;
    const last = values.at(-1) ?? 0;
    this.sceneId = type === TaskType.CONDITION || inScene.includes(type) ? first : 0;
    if (type === TaskType.ONCE) this.count = 1;
    else if (inScene.includes(type)) this.count = second;
    else if (type !== TaskType.CONDITION) this.count = first;
    // What follows the number of these two are tests, with the amount before them.
    else if (first === conditionKind.worn || (first === conditionKind.realm && last <= 0))
      this.count = second;
    else this.count = last;
  }
}

const targetClasses: Readonly<Record<number, new () => TaskTarget>> = {
  1: KillTaskTarget,
  2: KillTaskTarget,
  23: KillTaskTarget,
  52: KillTaskTarget,
  18: NpcStoryTaskTarget,
  9: ActionTaskTarget,
  13: ActionTaskTarget,
  21: ActionTaskTarget,
  37: ActionTaskTarget,
  20: CollectTaskTarget,
  22: OpenViewTaskTarget,
  31: NpcAcceptTaskTarget,
  32: NpcVisitTaskTarget,
  35: NpcCountTaskTarget,
  36: NpcCountTaskTarget,
};

export function targetClassOf(taskType: number): new () => TaskTarget {
  return targetClasses[taskType] ?? CountTaskTarget;
}

function valuesOf(detail: pb.TaskDetail | undefined): readonly (number | undefined)[] {
  return detail?.targetValue ?? [];
}
