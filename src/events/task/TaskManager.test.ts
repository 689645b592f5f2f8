/*
 * Drives a real TaskManager with records like the server's and checks the events, guides and
 * progress texts that follow; talkText is tested at the end. The guide manager is a stub whose
 * calls are recorded, while events go over the real bus into `changes`. Everything is set up anew
 * before each test, so the order of the tests does not matter.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { stepFrame } from '#engine';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi } from '../../shell/ui';
import { TaskManager } from './TaskManager';
import { talkText } from './talkText';

let manager: TaskManager;
let changes: unknown[] = [];
const trigger = vi.fn();
const showGuideByStep = vi.fn();
/**
 * Builds a record of the main line. Without `detail` it merely reports progress; with it, the
 * order equals the id, so task 8 ranks after task 7, and the next task is the following id unless
 * overridden.
 */
const tell = (taskId: number, fields: object = {}, detail: object | null = {}) =>
  manager.setTaskInfo(
    new pb.TaskInfoNtf({
      kind: 1,
      taskId,
      ...fields,
      detail: detail
        ? { Id: taskId, name: '狼患', nextTaskId: taskId + 1, order: taskId, ...detail }
        : undefined,
    }),
  );

beforeEach(() => {
  // 101 is the copy id of the first cellar floor, from which the floor numbers are counted. The
  // empty task table makes setTaskInfo enter the tasks itself.
  Data.buildData({ cellarCopys: { 1: [1, 101] }, tasks: {} }, { asyncDataGetter: async () => [] });
  installUi({ isDialogOpen: () => false } as never);
  manager = new TaskManager();
  installManagers({ guide: { trigger, showGuideByStep, getCurrStep: () => null }, player: { first: false } });
  // With a battle present, guides start at once instead of waiting for BATTLE_BEGIN, and with a
  // main actor the check for the end of the main line is reached.
  Object.assign(gameGlobal, { curBattle: { actorTeam: { mainActor: {} } } });
  trigger.mockClear();
  showGuideByStep.mockClear();
  // The array is also the owner of the listeners, so it must be signed off before it is replaced;
  // otherwise the old listeners would push every change a second time into the new array.
  eventBus.offOwner(changes);
  changes = [];
  eventBus.on(GameEvent.MAINLINE_TASK_CHANGED, changes, (change: number) => changes.push(change));
  eventBus.on(GameEvent.BRANCH_TASK_CHANGED, changes, (change: number) => changes.push(`branch ${change}`));
  eventBus.on(GameEvent.MAIN_SET_TASKVIEW_VISIBLE, changes, () => changes.push('closed'));
});

it('tells a new task from more of the same, starts the guides of both, and hides after the last one', () => {
  tell(7, {}, null); // how far an unknown task is
  tell(7);
  manager.mainlineTask.touch();
  tell(7, { value: 1 }, null);
  expect(manager.mainlineTask.isTouch).toBe(true);
  tell(7, { value: 2, status: 2 }, null);
  expect(manager.mainlineTask.isTouch).toBe(false);
  manager.setTaskInfo(new pb.TaskInfoNtf({ kind: 2, taskId: 90, detail: { Id: 90, nextTaskId: 0 } }));
  tell(8, { status: 1 }, { nextTaskId: 0 });
  // The first record leaves no trace. Then come a new task, progress and a status change for 7,
  // the branch, and task 8, which is finished with none to follow and so closes the view.
  expect(changes).toEqual([1, 0, 2, 'branch 1', 1, 'closed']);
  // The branch task starts no guide, and neither does mere progress.
  expect(trigger.mock.calls).toEqual([[1], [2], [1]]);
  expect([manager.mainlineTask.id, manager.branchTask.id, manager.oldTaskId]).toEqual([8, 90, 7]);
});

// The value is 4 throughout and the task unfinished, so what varies is which target value is
// chosen. Condition 209 is met once, whatever follows it; for 233, copy 105 is floor 105 - 101 + 1
// = 5.
it.each([
  { type: 32, values: [5], text: '' },
  { type: 1, values: [1, 2, 3], text: '未完成' },
  { type: 2, values: [20, 6, 501], text: '(4/6)' },
  { type: 34, values: [9], text: '(4/9)' },
  { type: 20, values: [5, 1], text: '(4/5)' },
  { type: 19, values: [2, 30], text: '(4/30)' },
  { type: 19, values: [4, 10, 7, 3], text: '(4/10)' },
  { type: 19, values: [209, 3, 8], text: '(4/1)' },
  { type: 19, values: [233, 105], text: '(4/5)' },
  { type: 19, values: [301, 3], text: '未完成' },
])('shows of type $type with $values "$text"', ({ type: taskType, values: targetValue, text }) => {
  tell(7, { value: 4 }, { taskType, targetValue });
  expect(manager.getTaskProssMsg(manager.mainlineTask.detail!)[1]).toBe(text);
});

it('reminds an idle player once, and again when he has gone on and stopped', () => {
  tell(7, {}, { waitingTime: 30 });
  const waitFor = (seconds: number): void => {
    vi.setSystemTime(Date.now() + seconds * 1000);
    stepFrame(16);
    manager.checkIdleGuide();
  };
  // Just the date is faked; timers keep running as usual.
  vi.useFakeTimers({ toFake: ['Date'] });
  try {
    waitFor(29);
    expect(showGuideByStep).not.toHaveBeenCalled();
    // 31 seconds now exceed the 30 allowed. The further 60 bring no second reminder until a click
    // on the task clears the flag and restarts the wait.
    waitFor(2);
    waitFor(60);
    expect(showGuideByStep.mock.calls).toEqual([[999]]);
    manager.taskItemClicked();
    waitFor(31);
    expect(showGuideByStep).toHaveBeenCalledTimes(2);
  } finally {
    // Restores the clock even if an expectation fails, so that later tests are not affected.
    vi.useRealTimers();
  }
});

describe('what an NPC says', () => {
  const player = { nickName: 's12.<b>云舒', level: 9, gold: 300, mi: 20 };
  // The name loses its server prefix before it is escaped. In the second row kind 5 has no value
  // and is dropped, so gold moves up to {0} and {2} is left standing.
  it.each([
    { taskTalk: '{0}，{1}级了？', parameter: ['1', '2'], text: '&lt;b&gt;云舒，9级了？' },
    { taskTalk: '{0}金，{1}元宝，{2}', parameter: ['5', '3', '4'], text: '300金，20元宝，{2}' },
  ])('$taskTalk', ({ text, ...row }) => {
    expect(talkText(row, player)).toBe(text);
  });
});
