import { Data, openTypeKey } from '#data';
import { callLater, reportError } from '#engine';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { type ClaimOptions, claim } from '../../core/claim';
import type { TaskData } from '../../core/task/TaskData';
import { TaskStatus } from '../../core/task/TaskStatus';
import { KillTaskTarget } from '../../core/task/taskTargets';
import { netService } from '../../net/netService';
import { NpcFunctionRegistry, NpcFunctionType, NpcMarkState } from '../../scene/actor/NpcFunctionRegistry';
import { HuntStatus } from '../../shell/constants/HuntStatus';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

/** Hunts a day. */
export const DAILY_COUNT = 10;
interface HuntAnswer {
  userHuntTask?: pb.UserHuntTask;
  taskInfo?: string;
}

/** Requests that change the hunt wait for each other: a late answer must not roll another one away. */
const huntClaim: ClaimOptions = { kind: 'TaskHunt' };

/** The bounty: one monster at a time that somebody pays for. */
export class TaskHuntManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;

  /** Who is hunted. */
  task: Data.MonsterOfferReward | null = null;
  /** How far the hunt is. */
  detail: pb.UserHuntTask | null = null;
  /** Monsters that bear a mark. */
  monsterTargets: readonly number[] = [];

  constructor() {
    super();
    NpcFunctionRegistry.registCheckFunc(NpcFunctionType.TASKHUNT, () => this.checkNpcMarkState());
  }

  getOpenId = (): number => openTypeKey.monsterOfferReward;

  async reqData(): Promise<void> {
    this.takeAnswer(await netService.sendAndWait(new pb.LoadHuntTaskReq()));
  }

  async reqRefreshTask(isPay: boolean): Promise<void> {
    const answer = await claim(new pb.RefreshHuntTaskReq({ isPay }), huntClaim);
    if (answer) this.takeAnswer(answer);
  }

  async acceptTask(): Promise<void> {
    const answer = await claim(new pb.AcceptHuntTaskReq(), huntClaim);
    if (answer) this.takeAnswer(answer);
  }

  async reqFinishTask(isSweep = false): Promise<void> {
    const answer = await claim(new pb.HuntTaskAwardReq({ isSweep }), { ...huntClaim, show: 'lines' });
    if (answer) this.takeAnswer(answer);
  }

  private takeAnswer({ userHuntTask, taskInfo }: HuntAnswer): void {
    if (userHuntTask) this.setTask(userHuntTask, taskInfo);
    callLater(this, this.announceNpcMark);
  }

  /** Without a row the hunt is still the same. */
  setTask(state: pb.UserHuntTask | undefined, rowText = ''): void {
    if (!state) return;
    if (rowText) this.task = readRow(rowText) ?? this.task;
    this.detail = state;
    eventBus.event(GameEvent.UPDATE_TASK_HUNT);
    if (!this.task) return;
    const before = this.monsterTargets;
    const hadTargets = before.length > 0;
    this.monsterTargets = state.status === HuntStatus.HUNTING ? this.task.monster : [];
    const hasTargets = this.monsterTargets.length > 0;
    if (hasTargets !== hadTargets) markMonsters(hasTargets);
    if (!hasTargets) endHunt(before);
    if (state.status === HuntStatus.REACHED) callLater(this, this.announceNpcMark);
  }

  private announceNpcMark(): void {
    eventBus.event(GameEvent.UPDATE_NPC_MARK, NpcFunctionType.TASKHUNT);
  }

  checkNpcMarkState(): number {
    const { detail } = this;
    if (!detail || detail.finishCount >= DAILY_COUNT) return NpcMarkState.NONE;
    return detail.status === HuntStatus.REACHED ? NpcMarkState.FINISH : NpcMarkState.ACCEPT;
  }
}

/** Those that come later look for their mark themselves. */
function markMonsters(areHunted: boolean): void {
  const battle = gameGlobal.curBattle;
  if (areHunted) battle?.actorTeam.enumMonsters((monster) => monster.initTaskHuntMark());
  else battle?.clearAllMonsterMask();
}

/** The role goes back to what the main task wants of the place. */
function endHunt(prey: readonly number[]): void {
  const { curBattle, manager } = gameGlobal;
  const role = curBattle?.actorTeam.mainActor;
  if (!role?.killMonsterId || !prey.includes(role.killMonsterId)) return;
  const task: TaskData = manager.task.mainlineTask;
  const target = task.isValid() && task.status === TaskStatus.RUNNING ? task.getTarget() : null;
  const isHere = target instanceof KillTaskTarget && target.sceneId === curBattle?.sceneId;
  role.killMonsterId = isHere ? target.monsterId : undefined;
}

function readRow(text: string): Data.MonsterOfferReward | null {
  try {
    return new Data.MonsterOfferReward(text);
  } catch (error) {
    reportError(error); // the hunt goes on under its old name
    return null;
  }
}
