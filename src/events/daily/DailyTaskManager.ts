import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { conditionKind } from '../../shell/constants/conditionKind';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { Redirect } from './Redirect';

const badges = [75, 76];
/** The day's tasks, the activity points that they bring, and the boxes that the points open. */
export class DailyTaskManager extends BaseManager {
  override dateRefreshType = DateRefreshType.FIVE;
  override hearsOfChanges = false;

  nCurActive = 0;
  rewardBoxes: pb.DailyTaskBox[] = [];
  private tasks: pb.DailyTaskItem[] = [];
  /** A walk that goes on as soon as the role has come to that scene. */
  private pendingJump: { taskId: number; sceneId: number } | null = null;

  getOpenId = (): number => openTypeKey.meirirenwu;

  /** Points that open the last box. */
  get nMaxActive(): number {
    return Data.getDailyTaskBox(Data.maxDailyTaskBoxes)?.activePoint ?? 0;
  }

  reqData(): Promise<void> {
    return this.reqDailyTaskLoad();
  }

  async reqDailyTaskLoad(): Promise<void> {
    const { boxes, dailyTaskItems } = await netService.sendAndWait(new pb.DailyTaskLoadReq());
    this.tasks = dailyTaskItems.filter(isOffered);
    this.rewardBoxes = boxes;
    this.countPoints();
  }

  async reqDailyTaskPickup(id: number): Promise<void> {
    const answer = await claim(new pb.DailyTaskPickupReq({ id }), { show: 'dialog' });
    if (!answer) return;
    for (const changed of answer.dailyTaskItems) {
      const task = this.getTaskDataById(changed.id);
      if (task) Object.assign(task, { finalRewardStatus: changed.finalRewardStatus, points: changed.points });
    }
    this.countPoints();
  }

  async reqDailyTaskPickupBox(id: number): Promise<void> {
    const answer = await claim(new pb.DailyTaskPickupBoxReq({ id }), { show: 'dialog' });
    if (!answer) return;
    this.rewardBoxes = answer.boxes;
    this.openBoxes();
  }

  processDailyTaskNtf(points: number, finishedIds: readonly number[]): void {
    this.nCurActive = points;
    for (const task of this.tasks) {
      if (!finishedIds.includes(task.id)) continue;
      task.finalRewardStatus = AwardStatus.claimable;
      task.process = Math.max(task.process, task.freeProcess);
    }
    this.openBoxes();
    // Its feature may have opened since the list was loaded.
    if (finishedIds.some((id) => !this.getTaskDataById(id))) this.reqDailyTaskLoad().catch(() => {});
  }

  private countPoints(): void {
    this.nCurActive = this.tasks.reduce((sum, { points }) => sum + points, 0);
    this.openBoxes();
  }

  /** The points open a box before the server says so, and may open a feature. */
  private openBoxes(): void {
    for (const box of this.rewardBoxes) {
      const needed = Data.getDailyTaskBox(box.id)?.activePoint ?? Number.POSITIVE_INFINITY;
      if (box.status === AwardStatus.none && this.nCurActive >= needed) box.status = AwardStatus.claimable;
    }
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
    gameGlobal.manager.condition.updateConditionByClient(conditionKind.activity);
  }

  // ---------------------------------------------------------------- what there is

  /** What can be claimed first, what is done last. */
  getDailyTaskItemsIds(): number[] {
    return [...this.tasks].sort((one, other) => placeOf(one) - placeOf(other)).map(({ id }) => id);
  }

  getTaskDataById(id: number): pb.DailyTaskItem | undefined {
    return this.tasks.find((task) => task.id === id);
  }

  getRewardBoxById(id: number): pb.DailyTaskBox | undefined {
    return this.rewardBoxes.find((box) => box.id === id);
  }

  getBoxStatusById(id: number): number {
    return this.getRewardBoxById(id)?.status ?? AwardStatus.none;
  }

  /** The next one for the player. */
  getFirstBoxIdToShow(): number {
    const next = this.rewardBoxes.find(({ status }) => status !== AwardStatus.claimed);
    return (next ?? this.rewardBoxes[0])?.id ?? 1;
  }

  checkBadge(): boolean {
    return (
      this.rewardBoxes.some(({ status }) => status === AwardStatus.claimable) ||
      this.tasks.some(({ finalRewardStatus }) => finalRewardStatus === AwardStatus.claimable)
    );
  }

  // ---------------------------------------------------------------- going there

  jumpTo(id: number): void {
    const { redirectsType, redirects = '' } = Data.getDailyTask(id) ?? {};
    if (!redirects) return;
    if (redirectsType === Redirect.MESSAGE) queueMessage(redirects);
    const numbers = redirects.split(',').map(Number);
    if (redirectsType === Redirect.LINK) void gameGlobal.manager.link.doLinkTo(numbers);
    if (redirectsType === Redirect.NPC) this.walkTo(id, numbers);
  }

  private walkTo(taskId: number, [npcId = 0, sceneId = 0]: readonly number[]): void {
    const battle = gameGlobal.curBattle;
    if (battle?.sceneId === sceneId) {
      this.pendingJump = null;
      battle.moveToNpc(npcId);
      return;
    }
    this.pendingJump = { taskId, sceneId };
    gameGlobal.manager.fight.tryEnterWildCrowdsBattle(sceneId);
  }

  /** The role has come to a scene. When it is another one than he set out for, the player has changed his mind. */
  checkContinueJump(): boolean {
    const jump = this.pendingJump;
    this.pendingJump = null;
    if (!jump || gameGlobal.curBattle?.sceneId !== jump.sceneId) return false;
    this.jumpTo(jump.taskId);
    return true;
  }
}

const isModuleOpen = (id: number): boolean => {
  const { moduleOpenId = 0 } = Data.getDailyTaskActivity(id) ?? {};
  return !moduleOpenId || gameGlobal.manager.mOpen.checkModuleOpenByID(moduleOpenId);
};

const isOffered = ({ id }: pb.DailyTaskItem): boolean =>
  Data.getDailyTaskActivity(id) !== null && isModuleOpen(id);

/** Those under way whose module has closed meanwhile come after the others. */
function placeOf({ id, finalRewardStatus }: pb.DailyTaskItem): number {
  if (finalRewardStatus === AwardStatus.claimable) return 0;
  if (finalRewardStatus === AwardStatus.claimed) return 3;
  return isModuleOpen(id) ? 1 : 2;
}
