/*
 * Checks how a TaskData turns server records into a target, a count and a status. Only task 120
 * has a row in the tables, so records for other ids show what happens without one. The mocked
 * condition reads `held` at each call, which lets a test change the player's progress after the
 * record has arrived.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../testing';
import { TaskData } from './TaskData';

let held: number;
let task: TaskData;
const record = (taskType: number, targetValue: number[], more: object = {}) =>
  new pb.TaskInfoNtf({ kind: 1, taskId: 120, detail: { taskType, targetValue }, ...more });

beforeEach(() => {
  Data.buildData(
    {
      tasks: { 120: '[120,"下山"]' },
      npcs: { 9: [9, '', 0, '', 0, 0, 4] },
      collectTasks: { 120: [120, 3, 2, 5, 8, [30, 40], 6] },
    },
    { asyncDataGetter: async () => [] },
  );
  held = 0;
  const condition = { check: (needed: number) => held >= needed, getValue: () => held };
  installManagers({ condition: { getCondition: () => condition, checkIsEnough: () => true } });
  task = new TaskData();
});

describe('a task', () => {
  // In type 19 the first value is the condition's number, and the count is normally the last
  // value: [2, 30] needs 30. Conditions 4 and 294 carry tests behind the amount, so [4, 10, 7, 3]
  // needs 10, not 3, and [294, 3, 1, 0] needs 3, not 0.
  it.each([
    { type: 1, values: [7, 5, 21], target: { sceneId: 7, count: 5, monsterId: 21 } },
    { type: 18, values: [9, 4], target: { npcId: 9, sceneId: 4, count: 1, storyId: 120 } },
    { type: 9, values: [12, 5], target: { count: 1, sceneId: 0 } },
    { type: 37, values: [12, 5], target: { count: 5 } },
    { type: 20, values: [6], target: { count: 6, type: 3, center: { x: 30, y: 40 }, time: 5, sceneId: 8 } },
    { type: 22, values: [31], target: { viewId: 31, count: 1 } },
    { type: 35, values: [9, 2], target: { npcId: 9, count: 2, sceneId: 4 } },
    { type: 19, values: [2, 30], target: { sceneId: 2, count: 30 } },
    { type: 19, values: [4, 10, 7, 3], target: { count: 10 } },
    { type: 19, values: [294, 3, 1, 0], target: { count: 3 } },
    { type: 38, values: [9], target: { count: 1 } },
    { type: 8, values: [5, 3], target: { sceneId: 5, count: 3 } },
    { type: 99, values: [5, 3], target: { sceneId: 0, count: 5 } },
  ])('of type $type with $values leads to $target', ({ type, values, target }) => {
    task.updateData(record(type, values));
    expect(task.getTarget()).toMatchObject(target);
  });

  it('without a row tells only how far it is', () => {
    task.updateData(record(1, [7, 5, 21]));
    // 121 has no row: value and status are taken over, while id, name and the count of 5 stay
    // those of task 120.
    task.updateData(record(37, [1, 2], { taskId: 121, value: 3, status: 2 }));
    expect(task).toMatchObject({ id: 120, name: '下山', count: 5, value: 3, status: 2 });
    // This record has no detail, so the earlier one is kept; type 1 still needs 5, and value 5
    // completes it.
    task.updateData(new pb.TaskInfoNtf({ taskId: 120, value: 5 }));
    expect([task.taskType, task.isCompleted()]).toEqual([1, true]);
  });

  // An amount of 0 is replaced by the one in the first pair, so 3 held of 3 is REACHED. With 10
  // needed, 3 held leaves the task RUNNING. Condition 2 is left to the server.
  it.each([
    { values: [4, 0, 7, 3], held: 3, status: 2 },
    { values: [4, 10, 7, 3], held: 3, status: 0 },
    { values: [2, 3], held: 3, status: null },
  ])('on the conditions $values looks for itself how far it is', ({ values, held: now, status }) => {
    task.updateData(record(19, values));
    held = now;
    expect(task.updateConditionTask()).toBe(status !== null);
    expect([task.value, task.status]).toEqual(status === null ? [0, 0] : [now, status]);
    // Nothing changes the second time: the first case is no longer RUNNING, the second already has
    // the value 3.
    expect(task.updateConditionTask()).toBe(false);
  });
});
