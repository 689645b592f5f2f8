/*
 * Keeps the player's state in the pass and answers what the dialogs, cells and badges ask about
 * it. Loading fills tokenData, sets a timer for the next round and then sends the events that make
 * the views redraw. Claims and purchases change that same object in place, before their events go
 * out, because listeners read the state again through the getters. Level and task tables are
 * filtered by the loaded round, so without data the lists are empty or null.
 */
import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { queueMessage } from '../../shell/messages';
import type { KeyValue } from '../../shell/records';
import { serverTime } from '../../shell/time/serverTime';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { MS_PER_MINUTE, MS_PER_SECOND } from '../../shell/time/units';
import { showInTurn } from '../firstDays/showInTurn';
import { mergeRewards } from './mergeRewards';
import { ActivityTokenTier, LevelState } from './passCodes';

/**
 * No table type; asks getTaskList for tasks of whatever type.
 */
const allTypes = -1;
const taskTypes = [1, 2, 3];
/**
 * Stands in taskStat in place of the progress once the reward has been claimed.
 */
const taken = -1;
const levelBadge = 40;
/** Less the type of the tasks. */
const taskBadge = 40;
/**
 * Gives 40 for the levels and 41, 42 and 43 for the task types.
 */
const badges = [levelBadge, ...taskTypes.map((type) => taskBadge + type)];
/** Price rows up to here sell levels, those above sell tiers, in their order. */
const lastLevelPack = 3;

/** The pass of the running round: its levels, its tasks, and what has been bought. */
export class ActivityTokenManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;
  override hearsOfChanges = false;
  /**
   * Null until the first load has been answered.
   */
  tokenData: pb.ActivityTokenLoaderAck | null = null;

  /** By type of task, as the server has pushed them since the last load. */
  private redPoints: ReadonlyMap<number, number> = new Map();
  /**
   * Holds for one load only; reqLoadData clears it before it shows the dialog.
   */
  private opensWhenLoaded = false;
  /**
   * Rows of one round, kept because the level lookups ask for them again and again.
   */
  private levels: { round: number; rows: Data.ActivityToken[] } | null = null;

  getOpenId = (): number => openTypeKey.zhanling;

  reqData(): Promise<void> {
    return this.reqLoadData();
  }

  async reqLoadData(): Promise<void> {
    // While the module is closed nothing is sent, and the data and the wish to open the dialog
    // stay as they are.
    if (!this.isOpen) return;
    this.tokenData = await netService.sendAndWait(new pb.ActivityTokenLoaderReq());
    // Earlier pushes are dropped, since the fresh task data now decides about the badges.
    this.redPoints = new Map();
    this.awaitNextRound();
    eventBus.event(GameEvent.ACTIVITY_TOKEN_DATA_LOADED);
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
    if (!this.opensWhenLoaded) return;
    this.opensWhenLoaded = false;
    showInTurn('ActivityTokenDlg', 'showMain');
  }

  /** The server's clock may turn a little later than ours. */
  private awaitNextRound(): void {
    // Removes the timer of the load before, so that repeated loads do not pile up reloads.
    TimeEventScheduler.instance.removeTimeByTarget(this);
    if (!this.tokenData?.round) return;
    // If the round ends in an hour, the reload comes then. If it has already ended by this clock,
    // it comes a minute from now, which keeps a late server from being asked without pause.
    const time = Math.max(this.endTime(), serverTime() + MS_PER_MINUTE);
    TimeEventScheduler.instance.addTimeEvent(time, this, () => void this.reloadData().catch(() => {}));
  }

  get isInit(): boolean {
    return this.tokenData !== null;
  }

  /**
   * Only leaves a note; the dialog appears after the next successful load, not at once.
   */
  needPopDlg(): void {
    this.opensWhenLoaded = true;
  }

  // ---------------------------------------------------------------- the round

  /** In ms of server time. */
  endTime(): number {
    return (this.tokenData?.endUnix ?? 0) * MS_PER_SECOND;
  }

  get hasPaidTier(): boolean {
    return (this.tokenData?.advanced ?? 0) >= ActivityTokenTier.base;
  }
  get hasBestTier(): boolean {
    return (this.tokenData?.advanced ?? 0) >= ActivityTokenTier.high;
  }

  getLevelList(): Data.ActivityToken[] | null {
    if (!this.tokenData) return null;
    const { round } = this.tokenData;
    // The round is the key of the cache: the table is filtered again only when a load brings
    // another one.
    if (this.levels?.round !== round) {
      const rows = rowsOf(Data.ActivityTokens, Data.getActivityToken).filter((row) => row.round === round);
      this.levels = { round, rows };
    }
    return this.levels.rows;
  }

  getTokenDataByLvl(level: number): Data.ActivityToken | null {
    return this.getLevelList()?.find(({ lvl }) => lvl === level) ?? null;
  }
  getMaxLevel(): number {
    // Takes the last row, not the highest number, so the table has to list the levels of a round
    // in rising order.
    return this.getLevelList()?.at(-1)?.lvl ?? 0;
  }
  getLevelState(level: number): number {
    // The server's map may lack a level; that counts as nothing taken.
    return this.tokenData?.lvlRewardStat.get(level) ?? LevelState.NONE;
  }

  /**
   * Returns a new array, so a caller may sort it. Without token data no row matches the round.
   */
  getTaskList(type = allTypes): Data.ActivityTokenCondition[] {
    return rowsOf(Data.ActivityTokenConditions, Data.getActivityTokenCondition).filter(
      (row) => row.round === this.tokenData?.round && (type === allTypes || row.type === type),
    );
  }
  isTaskTaken(id: number): boolean {
    return this.tokenData?.taskStat.get(id) === taken;
  }
  /** As much as was needed when its reward has been taken. */
  getTaskProgress({ id, condition }: Data.ActivityTokenCondition): number {
    // The stored -1 must not be read as progress, or a claimed task would count as not done.
    return this.isTaskTaken(id) ? (condition?.value ?? 0) : (this.tokenData?.taskStat.get(id) ?? 0);
  }
  isTaskDone(task: Data.ActivityTokenCondition): boolean {
    // A task without a condition value needs 0 and so counts as done from the start.
    return this.getTaskProgress(task) >= (task.condition?.value ?? 0);
  }

  // ---------------------------------------------------------------- rewards

  reqGetLevelReward(level: number): Promise<pb.ActivityTokenLvlRewardAck | null> {
    return claim(new pb.ActivityTokenLvlRewardReq({ lvl: level }), {
      show: 'lines',
      badges: [levelBadge],
      // Writes NORMAL with a paid tier as well; readers have to combine it with hasPaidTier to
      // know whether the advanced rewards are gone.
      take: () => this.tokenData?.lvlRewardStat.set(level, LevelState.NORMAL),
    });
  }

  async reqReceiveTaskReward(taskId: number): Promise<pb.ActivityTokenTaskDonedAck | null> {
    const type = Data.getActivityTokenCondition(taskId)?.type ?? 0;
    const answer = await claim(new pb.ActivityTokenTaskDonedReq({ id: taskId }), {
      show: 'lines',
      badges: [taskBadge + type, levelBadge],
      take: ({ lvl, exp, taskStat }) => {
        // The answer carries the whole task map, which replaces the old one, while tokenData
        // remains the same object.
        if (this.tokenData) Object.assign(this.tokenData, { lvl, exp, taskStat });
        this.redPoints = new Map();
      },
    });
    // No answer means no event, so the views keep what they show.
    if (answer) eventBus.event(GameEvent.ACTIVITY_TOKEN_TASK_RECEIVE);
    return answer;
  }

  // ---------------------------------------------------------------- purchases

  /** The goods come with the order itself. */
  buyHighSucc(tableId: number, lvl: number): void {
    const { tokenData } = this;
    if (tableId <= lastLevelPack) queueMessage(`购买成功奖励解锁到${lvl}级`);
    if (!tokenData) return;
    if (tableId > lastLevelPack) {
      // The rewards up to the new level come with the purchase, so those levels must not be
      // offered for claiming again.
      for (let level = 1; level <= lvl; level++) tokenData.lvlRewardStat.set(level, LevelState.ALL);
      tokenData.advanced = tableId - lastLevelPack;
    }
    tokenData.lvl = lvl;
    eventBus.event(GameEvent.ACTIVITY_TOKEN_HIGH_SUCESS);
    eventBus.event(GameEvent.BADGE_UPDATE, levelBadge);
  }

  onRechargeSucc(): void {
    eventBus.event(GameEvent.ACTIVITY_TOKEN_HIGH_SUCESS);
  }

  /** What the next levels bring, as far as there are any. */
  getNextAward(count: number): KeyValue[] {
    // Starts after the current level: at level 2 of 4, a count of 3 brings levels 3 and 4. Of the
    // normal rewards only the first entry of a level is listed, and the advanced ones only with a
    // paid tier.
    const rows = this.listLevels((this.tokenData?.lvl ?? 0) + 1, count);
    return mergeRewards(
      rows.flatMap(({ reward, rewardMax }) => [
        ...reward.slice(0, 1),
        ...(this.hasPaidTier ? rewardMax : []),
      ]),
    );
  }

  /** Everything that comes with a tier: what is open of the levels, and the gifts of the price row. */
  getBuyHighReward(
    { giftAwards }: Pick<Data.RechargeCz, 'giftAwards'>,
    extraLevels: number,
    extraReward?: KeyValue,
  ): KeyValue[] {
    // Goes from level 1 up to the level the purchase would lead to, so rewards left unclaimed
    // further down are included.
    const open = this.listLevels(1, (this.tokenData?.lvl ?? 0) + extraLevels).flatMap((row) => {
      const state = this.getLevelState(row.lvl);
      // The advanced part is open if nothing was taken, or if only the normal part was taken
      // without a paid tier. NORMAL with a paid tier means both are gone.
      const isPaidOpen = state === LevelState.NONE || (state === LevelState.NORMAL && !this.hasPaidTier);
      return [
        ...(state === LevelState.NONE ? row.reward.slice(0, 1) : []),
        ...(isPaidOpen ? row.rewardMax : []),
      ];
    });
    const rewards = mergeRewards([...open, ...giftAwards]);
    // The extra reward is put in front after merging, so it stays an entry of its own even if the
    // same item occurs below.
    return extraReward ? [extraReward, ...rewards] : rewards;
  }

  private listLevels(first: number, count: number): Data.ActivityToken[] {
    const rows = Array.from({ length: count }, (_, index) => this.getTokenDataByLvl(first + index));
    // Cuts at the first missing level: levels 3, 4 and a missing 5 give two rows. The cast holds
    // because no null is left before the cut.
    const end = rows.indexOf(null);
    return (end < 0 ? rows : rows.slice(0, end)) as Data.ActivityToken[];
  }

  // ---------------------------------------------------------------- red points

  onRedDotNtf(redType: ReadonlyMap<number, number>): void {
    // A push replaces the earlier one completely, so a type it does not name loses its pushed
    // point.
    this.redPoints = new Map(redType);
    eventBus.event(
      GameEvent.BADGE_UPDATE,
      taskTypes.map((type) => taskBadge + type),
    );
  }

  checkLevelReward(): boolean {
    const level = this.tokenData?.lvl ?? 0;
    return (this.getLevelList() ?? []).some(
      ({ lvl }) => lvl <= level && this.getLevelState(lvl) === LevelState.NONE,
    );
  }

  checkTaskReward(type: number): boolean {
    // A pushed point is enough by itself; otherwise the loaded progress decides, so the badge also
    // works without a push.
    if (this.redPoints.get(type)) return true;
    return this.getTaskList(type).some((task) => !this.isTaskTaken(task.id) && this.isTaskDone(task));
  }

  /** Whether to greet the player with it. */
  checkNeedPop(): boolean {
    // Without data the end time is 0, so the answer is no.
    return !this.hasBestTier && this.endTime() > serverTime();
  }
}
