import { pb } from '#pb';
import { mainTasks as line, type MainTask, taskType } from '../../tables/content/tasks';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';

const status = { accepted: 0, handedIn: 1, ready: 2 } as const;
const playerLevel = 2;

interface Progress {
  task: MainTask;
  value: number;
  finished: boolean;
}
const progressOf = (): Progress => ({ task: line[0]!, value: 0, finished: false });

export const mainTasks: Feature = {
  answers: {
    TaskDoneReq({ taskId }, player) {
      const progress = player.part(progressOf);
      const { task } = progress;
      if (task.id !== taskId || progress.finished) throw new Refusal(1, '任务已完成');
      if (task.type !== taskType.visit && !isReady(player)) throw new Refusal(1, '任务尚未完成');
      const awards = player.give(...task.rewards);
      const next = line[task.id];
      if (next) Object.assign(progress, { task: next, value: 0 });
      else progress.finished = true;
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
    if (task.type === taskType.kill && task.target[2] === monsterId && progress.value < task.count)
      progress.value++;
    // Each kill brings experience, which condition tasks wait for.
    killer.push(mainTaskInfo(killer));
  },
};

/** The current step, with all that the client shows of it. */
function mainTaskInfo(player: Player): pb.TaskInfoNtf {
  const { task, finished } = player.part(progressOf);
  return new pb.TaskInfoNtf({
    kind: 1,
    taskId: task.id,
    value: progressValue(player),
    status: finished ? status.handedIn : isReady(player) ? status.ready : status.accepted,
    button: '领取奖励',
    finishNpcId: task.finishNpc ?? 0,
    guideNpcId: task.finishNpc ?? 0,
    detail: {
      Id: task.id,
      name: task.name,
      note: task.note,
      taskType: task.type,
      targetValue: [...task.target],
      rewards: task.rewards.map(([index, count]) => ({ index, count })),
      order: task.id,
      nextTaskId: line[task.id]?.id ?? 0,
      waitingTime: 60,
    },
  });
}

function progressValue(player: Player): number {
  const { task, value } = player.part(progressOf);
  return task.type === taskType.condition && task.target[0] === playerLevel ? player.level : value;
}

const isReady = (player: Player): boolean => progressValue(player) >= player.part(progressOf).task.count;
