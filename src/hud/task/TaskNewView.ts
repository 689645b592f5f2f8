/*
 * Draws the main-line task and carries it out. Taps, arrivals, finished jumps and `DO_TASK` all
 * end in `doTask`, which picks one way: hand in, follow a link, go to an NPC or go to the target.
 * When the way leads to another scene, `changeScene` notes it in `nextSceneId`, and
 * `onMainRoleAdd` calls `doTask` again there for the next leg. The task itself stays with the
 * manager and is read afresh for each step, so a change needs no copying, just a new `draw`.
 */
import { Data, gameConf, msgCodeKey } from '#data';
import { type Box, type Label, now, timers } from '#engine';
import { pb } from '#pb';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import { View } from '../../base/View';
import type { TaskData } from '../../core/task/TaskData';
import { TaskStatus } from '../../core/task/TaskStatus';
import { TaskType } from '../../core/task/TaskType';
import {
  CollectTaskTarget,
  KillTaskTarget,
  NpcStoryTaskTarget,
  OpenViewTaskTarget,
} from '../../core/task/taskTargets';
import { netService } from '../../net/netService';
import { refusalCode } from '../../net/SocketConnection';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';

/** What `MAINLINE_TASK_CHANGED` tells first: another task, not more of the same. */
const newTask = 1;
/** Tasks that somebody gives, takes or counts. */
const npcTasks: readonly number[] = [18, 31, 32, 35, 36, 38];
/** Fights out of which a task may lead by itself. */
const openFights: readonly number[] = [0, 3];
const clickPauseMs = 1000;
const flyPauseMs = 2000;
const trackerTransfer = 9999;

/** The main-line task: what to do next, and a tap that does it. */
export class TaskNewView extends View {
  declare boxInfo: Box;
  declare lblTitle: Label;
  declare lblTaskName: Label;
  declare lblState: Label;
  declare aniTask: AniView;
  declare btnFly: Button;

  private isResting = false;
  private flewAtMs = 0;
  /**
   * Set before the request goes out, since the jump may end before the answer comes. The first
   * finished jump, a refusal or a result other than 1 clears it.
   */
  private isJumping = false;
  /** The scene in which the task goes on once the role is there; 0 for none. */
  private nextSceneId = 0;

  constructor() {
    super();
    this._modelEvents = [
      {
        dispatcher: eventBus,
        events: [
          GameEvent.MAINLINE_TASK_CHANGED,
          GameEvent.OPEN_VIEW,
          GameEvent.NPC_TALK_TASK_CHECK,
          GameEvent.DO_TASK,
        ],
      },
      { dispatcher: battleEvents, events: [BattleEvent.MAIN_ROLE_ADD, BattleEvent.MAIN_ROLE_JUMP_END] },
    ];
  }

  protected override onCreate(): void {
    this.draw();
  }

  /** As the manager has it; none before its first record. */
  private get task(): TaskData | null {
    const mainline: TaskData | null = gameGlobal.manager.task.mainlineTask;
    return mainline?.isValid() ? mainline : null;
  }

  // ---------------------------------------------------------------- what is shown

  private draw(): void {
    // Without a valid task the labels keep what they showed.
    const { task } = this;
    if (!task) return;
    const isOver = isBeyondLast(task);
    const isReached = task.status === TaskStatus.REACHED;
    // No detail gives an empty progress, which below counts as a task that waits for a tap.
    const progress: string = task.detail ? gameGlobal.manager.task.getTaskProssMsg(task.detail)[1] : '';
    this.lblTitle.text = isOver ? '暂无更多任务' : task.name;
    this.lblTaskName.text = isOver ? '' : task.button;
    this.lblState.text = isOver ? '' : isReached ? '(已完成)' : progress;
    // A running task with '(0/3)' doesn't invite; one without progress text does, and so does a
    // reached one. Beyond the last task nothing invites, whatever the status.
    const invites = !isOver && (isReached || !progress);
    this.aniTask.visible = invites;
    if (invites) this.aniTask.play();
    else this.aniTask.stop();
  }

  onMainlineTaskChanged(change: number): void {
    const { task: tasks, guide } = gameGlobal.manager;
    guide.closeWeakGuide();
    const { task } = this;
    if (!task) return;
    this.draw();
    if (change === newTask) {
      tasks.taskItemClicked();
      eventBus.event(GameEvent.GUIDE_ENABLED);
      // A frame later, so that the handling of this change is over before the task sets off.
      if (task.detail?.automatic === 1) timers.frameOnce(1, this, this.doTask);
      return;
    }
    const battle = gameGlobal.curBattle;
    const target = task.getTarget();
    // `isCollect` is called for its effect here; its result is dropped.
    if (target instanceof CollectTaskTarget && task.value < target.count) battle?.isCollect();
    const role = battle?.actorTeam.mainActor;
    // The role must not hold on to a monster of a task that is already reached.
    if (role && task.status === TaskStatus.REACHED) role.killMonsterId = undefined;
  }

  /** Whoever asked for the screen has seen it now; the player hands the task in. */
  onOpenView(moduleKey: number): void {
    // With no task the target is undefined, and `instanceof` then fails without a check of its
    // own.
    const target = this.task?.getTarget();
    if (target instanceof OpenViewTaskTarget && target.viewId === moduleKey) this.finishHere();
  }

  /**
   * Unlike an opened screen, a finished talk is handed in at once. The status changes first, so
   * the view shows the task as reached while the request is on its way.
   */
  onNpcTalkTaskCheck(npcId: number): void {
    const { task } = this;
    const target = task?.getTarget();
    if (!task || !(target instanceof NpcStoryTaskTarget) || target.npcId !== npcId) return;
    this.finishHere();
    gameGlobal.manager.task.reqTaskDone(task.id);
  }

  /**
   * Changes the local record and the view and sends nothing; handing in remains a step of its own.
   */
  private finishHere(): void {
    const { task } = this;
    if (!task) return;
    task.value = 1;
    task.status = TaskStatus.REACHED;
    this.draw();
  }

  // ---------------------------------------------------------------- taps

  protected onBoxInfoClick(): void {
    if (this.isResting) return;
    this.isResting = true;
    this.timerOnce(clickPauseMs, this.endRest);
    // Told on each accepted tap, also when no task is left to carry out.
    gameGlobal.manager.task.taskItemClicked();
    const { task } = this;
    if (task && isBeyondLast(task)) queueMessage(msgCodeKey.LASTTASK);
    else this.doTask();
  }

  private endRest(): void {
    this.isResting = false;
  }

  protected async onBtnFlyClick(): Promise<void> {
    const time = now();
    if (time - this.flewAtMs < flyPauseMs) return;
    // Noted before the answer, so a failed jump starts the pause as well.
    this.flewAtMs = time;
    this.isJumping = true;
    const answer = await netService.sendAndWait(new pb.CopyUserJumpReq()).catch((reason: unknown) => {
      // The request has told the player. Without an answer the role may have jumped all the same.
      if ((refusalCode(reason) ?? 0) > 0) this.isJumping = false;
    });
    // A rejected request gives undefined and ends here without a toast. Only an answer with a flag
    // other than 1 goes on to the message below.
    if (!answer || answer.resultFlag === 1) return;
    this.isJumping = false;
    ui.toast('跳转失败');
  }

  // ---------------------------------------------------------------- going on

  onMainRoleAdd(): void {
    const sceneId = gameGlobal.curBattle?.sceneId;
    const { nextSceneId, task } = this;
    // A refused way leads elsewhere: the player's next journey is his own.
    this.nextSceneId = 0;
    // A running monster task goes on in its scene however the role got there. Other tasks need the
    // journey begun here: after one to scene 20, arriving in 30 clears the note, and a later
    // arrival in 20 starts nothing.
    const hunts =
      task?.taskType === TaskType.MONSTER &&
      task.status !== TaskStatus.REACHED &&
      task.getTarget().sceneId === sceneId;
    if (hunts || (nextSceneId && nextSceneId === sceneId)) this.doTask();
    const { dailyTask, wildBoss } = gameGlobal.manager;
    // The second is asked only when the first has nothing to continue, so two journeys don't start
    // at once.
    if (!dailyTask.checkContinueJump()) wildBoss.checkContinueJump();
  }

  onMainRoleJump(): void {
    // Jumps that weren't asked for with the button leave the task alone.
    if (!this.isJumping) return;
    this.isJumping = false;
    this.doTask();
  }

  /**
   * An event without an argument counts as automatic, whereas `doTask` by itself takes its caller
   * for the player.
   */
  onDoTask(isAutomatic = true): void {
    this.doTask(isAutomatic);
  }

  // ---------------------------------------------------------------- carrying it out

  /** Automatic: only in the open world, and once for each state of the task. */
  private doTask(isAutomatic = false): void {
    const { task } = this;
    if (!task || isBeyondLast(task)) return;
    const battle = gameGlobal.curBattle;
    // Without a battle the type of fight forbids nothing, but a task already touched is still left
    // alone.
    if (isAutomatic && ((battle && !openFights.includes(battle.fightType)) || task.isTouch)) return;
    task.touch();
    // The order decides: a reached task is handed in even if it has a link, and a link goes before
    // any NPC. The guiding NPC matters only outside the target's scene; inside it the role goes
    // straight to the target.
    if (task.status === TaskStatus.REACHED) this.handIn(task);
    else if (task.link.length) void this.followLink(task);
    else if (task.guideNpcId && task.getTarget().sceneId !== battle?.sceneId) this.goToNpc(task.guideNpcId);
    else this.goToTarget(task);
  }

  /** Nobody has to wait for a screen that doesn't open for him. */
  private async followLink(task: TaskData): Promise<void> {
    // The same `TaskData` can hold the next task after the wait, so the id tells whether the link
    // still belongs to it.
    const { id } = task;
    // A failed link becomes null and counts as a screen that didn't open.
    const opened = await gameGlobal.manager.link.doLinkTo(task.link).catch(() => null);
    const isWaiting = task.id === id && task.status === TaskStatus.RUNNING && !this.destroyed;
    if (!opened && isWaiting && task.getTarget() instanceof OpenViewTaskTarget) this.finishHere();
  }

  private handIn(task: TaskData): void {
    const { fight, task: tasks } = gameGlobal.manager;
    if (task.finishNpcId) fight.moveToNpc(task.finishNpcId, trackerTransfer);
    else tasks.reqTaskDone(task.id);
  }

  private goToTarget(task: TaskData): void {
    const { fight, pref } = gameGlobal.manager;
    const { taskType } = task;
    const target = task.getTarget();
    if (target instanceof KillTaskTarget) {
      // Switched on before any journey, so it already holds when the role reaches its prey.
      pref.autoFight = true;
      const { monsterId, sceneId } = target;
      // Boss tasks branch off before the scenes are compared, so they leave no `nextSceneId`
      // behind.
      if (taskType === TaskType.BOSS || taskType === TaskType.OTHER_BOSS) fight.onShowBossBattle(monsterId);
      else if (sceneId !== gameGlobal.curBattle?.sceneId) this.changeScene(sceneId);
      else if (taskType === TaskType.PLAYER) fight.onMoveToAtttackPlayer();
      else fight.onMoveToAttackMonster(monsterId);
    } else if (npcTasks.includes(taskType)) {
      const { npcId = 0 } = target as { npcId?: number };
      this.goToNpc(npcId);
    }
  }

  /**
   * In the NPC's scene the role walks. From elsewhere it travels first, and the arrival brings it
   * back through `doTask` to the walking branch.
   */
  private goToNpc(npcId: number): void {
    const npc = Data.getNPC(npcId);
    if (!npc) return;
    const battle = gameGlobal.curBattle;
    if (battle?.sceneId === npc.sceneId) battle.moveToNpc(npcId);
    else this.changeScene(npc.sceneId);
  }

  private changeScene(sceneId: number): void {
    // Noted before the call, so that even an immediate arrival finds it.
    this.nextSceneId = sceneId;
    gameGlobal.manager.fight.tryEnterWildCrowdsBattle(sceneId, true, trackerTransfer);
  }
}

/**
 * With a last id of 5, task 5 can still be carried out and 6 cannot. An id that isn't a number
 * makes the comparison false, so no task counts as beyond.
 */
const isBeyondLast = ({ id }: TaskData): boolean => id > Number(gameConf.lastTaskID);
