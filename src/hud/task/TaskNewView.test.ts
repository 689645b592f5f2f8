/*
 * Drives a real tracker view on the stage with stub managers that write each call into `calls`. A
 * case gives the task a record, taps or fires an event, and compares the recorded calls. `arrive`
 * stands for a change of scene, and `pass` gives timers and promises their time.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { stage } from '#engine';
import { pb } from '#pb';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { click, pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { View } from '../../base/View';
import { TaskData } from '../../core/task/TaskData';
import { TaskStatus } from '../../core/task/TaskStatus';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi } from '../../shell/ui';
import { TaskNewView } from './TaskNewView';
import layouts from './TaskNewView.layout';

const here = 10;
const field = 20;
const wolf = 501;
/**
 * Replaced and not emptied: read the variable again after `give`, since an array kept from before
 * gets no more entries.
 */
let calls: unknown[][] = [];
let task: TaskData;
let view: TaskNewView;

/**
 * The recorder returns undefined, and `followLink` takes that as a screen that didn't open.
 */
const note =
  (name: string) =>
  (...args: unknown[]) =>
    void calls.push([name, ...args]);

/**
 * `detail` is taken out of `more` first, or spreading the rest would replace the merged detail as
 * a whole. Task 1 is not above the `lastTaskID` of 5, so it can be carried out.
 */
function give(taskType: number, targetValue: number[], more: Partial<pb.TaskInfoNtf> = {}): void {
  const { detail, ...rest } = more;
  task.updateData(
    new pb.TaskInfoNtf({ taskId: 1, kind: 1, ...rest, detail: { taskType, targetValue, ...detail } }),
  );
  // Calls made while the record is taken in don't belong to the case.
  calls = [];
}
/**
 * The battle must be in place before the event, because the handler reads `sceneId` from it. Its
 * `fightType` isn't among `openFights`, so an automatic start would stop here, while taps and
 * arrivals go on.
 */
function arrive(sceneId: number): void {
  Object.assign(gameGlobal, {
    curBattle: { fightType: 38, sceneId, actorTeam: {}, moveToNpc: note('walk') },
  });
  battleEvents.event(BattleEvent.MAIN_ROLE_ADD);
}

beforeAll(() => {
  stage.size(720, 1280);
  registerLoginComponents();
  registerViewClass(TaskNewView, 'TaskNewView');
  View.setSkinMap(layouts);
  installUi(new UIFacade());
  Data.buildData(
    { gameConf: { lastTaskID: 5 }, tasks: { 1: [1, '狼患', 1] } },
    { asyncDataGetter: async () => [] },
  );
});
beforeEach(async () => {
  task = new TaskData();
  installManagers({
    task: {
      mainlineTask: task,
      getTaskProssMsg: () => ['', '(0/3)'],
      taskItemClicked: vi.fn(),
      reqTaskDone: note('hand in'),
    },
    fight: {
      tryEnterWildCrowdsBattle: note('travel'),
      onMoveToAttackMonster: note('hunt'),
      moveToNpc: note('walk to'),
    },
    link: { doLinkTo: async (link: number[]) => note('link')(link) },
  });
  // A view left over from the last case would still hear the events and act on them too.
  view?.destroy();
  view = stage.addChild(new TaskNewView());
  await pass(20);
  arrive(here);
});

// The second tap falls into the pause after the first, hence one journey. Arriving in 30 clears
// `nextSceneId`; the hunt in `field` then comes from the rule for monster tasks alone.
it('goes on after the journey that it began, and not after another one', async () => {
  give(2, [field, 3, wolf]);
  click(view.boxInfo);
  click(view.boxInfo);
  expect(calls).toEqual([['travel', field, true, 9999]]);
  arrive(30);
  expect(calls).toHaveLength(1);
  arrive(field);
  expect(calls.slice(1)).toEqual([['hunt', wolf]]);
});

it.each([
  { rule: 'follows its link before anything else', more: { detail: { uiLink: [43] } }, call: ['link', [43]] },
  { rule: 'is handed in on the spot', more: { status: TaskStatus.REACHED }, call: ['hand in', 1] },
  {
    rule: 'is handed in by whoever takes it',
    more: { status: TaskStatus.REACHED, finishNpcId: 7 },
    call: ['walk to', 7, 9999],
  },
])('a task $rule', ({ more, call }) => {
  // The target lies in another scene than `here`, so an empty link and a running status would lead
  // to a journey instead.
  give(2, [field, 3, wolf], more as never);
  click(view.boxInfo);
  expect(calls).toEqual([call]);
});

it('begins after a jump to it, but not after another one once the server has refused that', async () => {
  give(2, [here, 3, wolf]);
  const answer = vi.spyOn(netService, 'sendAndWait');
  const jump = async (reply: () => Promise<unknown>): Promise<unknown[][]> => {
    calls = [];
    answer.mockImplementationOnce(reply as never);
    // Waits out the pause between two jumps; otherwise the second press would return before it
    // sends anything.
    await pass(2000);
    click(view.btnFly);
    // The answer has to be handled before the jump ends, or the refusal would come too late to
    // clear `isJumping`.
    await pass(20);
    battleEvents.event(BattleEvent.MAIN_ROLE_JUMP_END);
    return calls;
  };
  expect(await jump(async () => ({ resultFlag: 1 }))).toEqual([['hunt', wolf]]);
  expect(await jump(() => Promise.reject({ code: 1, message: '' }))).toEqual([]);
});

it('does not wait for a screen that the player cannot open', async () => {
  give(22, [1005], { detail: { uiLink: [43] } } as never);
  click(view.boxInfo);
  await pass(20);
  expect([task.status, calls]).toEqual([TaskStatus.REACHED, [['link', [43]]]]);
});

it('is done as soon as the screen that it asks for opens', () => {
  give(22, [1005]);
  // A screen with another key leaves the task running. The right one marks it reached but hands
  // nothing in, so `calls` stays empty.
  eventBus.event(GameEvent.OPEN_VIEW, 1004);
  expect(task.status).toBe(TaskStatus.RUNNING);
  eventBus.event(GameEvent.OPEN_VIEW, 1005);
  expect([task.status, view.lblState.text, calls]).toEqual([TaskStatus.REACHED, '(已完成)', []]);
});
