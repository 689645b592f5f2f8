import { pb } from '#pb';
import { TaskStatus } from '../../../src/core/task/TaskStatus';
import { TaskType } from '../../../src/core/task/TaskType';
import { mainTasks as line, type MainTask } from '../../tables/content/tasks';
import { daySeconds } from '../clock';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';

/** Seconds after which the client shows an idle player where to go on. */
const idleSeconds = 60;

interface Progress {
  task: MainTask;
  value: number;
}
const progressOf = (): Progress => ({ task: line[0]!, value: 0 });

export const mainTasks: Feature = {
  answers: {
    TaskDoneReq({ taskId }, player) {
      const progress = player.part(progressOf);
      const { task } = progress;
      if (task.id !== taskId) throw new Refusal(1, '任务已完成');
      if (!isSeenByClient(task) && !isReady(player)) throw new Refusal(1, '任务尚未完成');
      Object.assign(progress, { task: nextTask(player), value: 0 });
      const awards = player.give(...task.rewards);
      setImmediate(() => player.push(mainTaskInfo(player)));
      return new pb.TaskDoneAck({ awards });
    },
  },

  master: (player) => Object.assign(player.part(progressOf), { task: line.at(-1)! }),

  login: (player) => ({ taskInfo: mainTaskInfo(player) }),
  returned: (player) => player.push(mainTaskInfo(player)),

  killed(killer, monsterId) {
    const progress = killer.part(progressOf);
    const { task } = progress;
    if (task.type !== TaskType.MONSTER || task.isLevelGoal || task.target[2] !== monsterId) return;
    if (progress.value >= task.count) return;
    progress.value++;
    killer.push(mainTaskInfo(killer));
  },

  levelUp(player) {
    if (player.part(progressOf).task.isLevelGoal) player.push(mainTaskInfo(player));
  },
};

/** When the story is told, its last place still needs its hero: another patrol each day, then its lord again. */
const lastPatrols = line.slice(
  line.findLastIndex(({ outgrownAt }, i) => !outgrownAt && i < line.length - 1) + 1,
  -1,
);

/** Patrols are for those who have yet to grow. */
function nextTask(player: Player): MainTask {
  const ahead = line.slice(player.part(progressOf).task.id);
  return (
    ahead.find(({ outgrownAt = Infinity }) => player.level < outgrownAt) ??
    lastPatrols[Math.floor(player.clock.nowSeconds / daySeconds) % lastPatrols.length]!
  );
}

/** Visits and opened screens: the server doesn't hear of them before the task is handed in. */
const isSeenByClient = ({ type }: MainTask): boolean =>
  type === TaskType.NPC_VISIT || type === TaskType.OPEN_VIEW;

/** The current step, with all that the client shows of it. */
function mainTaskInfo(player: Player): pb.TaskInfoNtf {
  const { task } = player.part(progressOf);
  return new pb.TaskInfoNtf({
    kind: 1,
    taskId: task.id,
    value: progressValue(player),
    status: isReady(player) ? TaskStatus.REACHED : TaskStatus.RUNNING,
    button: task.action,
    finishNpcId: task.finishNpc ?? 0,
    guideNpcId: task.finishNpc ?? 0,
    detail: {
      Id: task.id,
      name: task.name,
      note: task.note,
      taskType: task.type,
      targetValue: [...task.target],
      uiLink: [...(task.link ?? [])],
      automatic: task.isAutomatic ? 1 : 0,
      rewards: task.rewards.map(([index, count]) => ({ index, count })),
      order: task.id,
      nextTaskId: nextTask(player).id,
      waitingTime: idleSeconds,
    },
  });
}

function progressValue(player: Player): number {
  const { task, value } = player.part(progressOf);
  return task.isLevelGoal ? player.level : value;
}

const isReady = (player: Player): boolean => progressValue(player) >= player.part(progressOf).task.count;
