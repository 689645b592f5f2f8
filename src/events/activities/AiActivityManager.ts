/*
 * Keeps the activities set up on the server and the player's record in each, and announces changes
 * through the event bus. A load replaces the activities, rebuilds the waiting list and the
 * records, and then raises its events; later answers and pushes change single records. Loads
 * repeat on the daily refresh, after a reconnection, on a push from the server, and shortly after
 * the next start or end of an activity. The getters for activities read only what the last load
 * left, while a player's record is fetched when it is not yet known.
 */
import { timers } from '#engine';
import { pb } from '#pb';
import { ActivityModel } from '../../core/activity/ActivityModel';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { getDropRewards } from '../../shell/dropRewards';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { MS_PER_SECOND } from '../../shell/time/units';
import { ActivityRecord } from './ActivityRecord';

/** An activity as a page of the activity screen. */
export interface ActivityItem {
  id: number;
  icon: string;
  badge: number;
  showId: number;
  activityType: number;
}

/**
 * Wait after a failed load while none has succeeded yet; another failure sets the timer again.
 */
const retryMs = 30 * MS_PER_SECOND;
const turnMarginMs = 2 * MS_PER_SECOND;
/** What can be claimed in them. */
const badges = [119, 186, 202];
/** The button stands on the home screen, alone or beside others. */
const homeButtonTypes = [0, 2];
/**
 * The `uiType` of activities listed by `getActivityItems`. It also decides where a red point is
 * kept, see `parseRedPointNtf`.
 */
const activityScreen = 1;

/** Activities that operators set up on the server, and the player's progress in them. */
export class AiActivityManager {
  /** Red points by activity. */
  readonly activityBadgeMap = new Map<number, boolean>();

  /**
   * Replaced as a whole by each load and filled by ascending id, an order that `getActivityByType`
   * relies on.
   */
  private _activityInfoMap = new Map<number, ActivityModel>();
  private readonly _myActivityMap = new Map<number, ActivityRecord>();
  /**
   * Filled by `getMyActivity` and by joining, not by a load, which leaves the old texts in place.
   */
  private readonly _summaryMap = new Map<number, string>();
  /** What the player may join later, with the conditions for it. */
  private _waitJoin = new Map<number, pb.Condition[]>();
  /**
   * Stays true after the first successful load. Later failures then plan no retry, since the
   * activities already loaded remain usable.
   */
  private isLoaded = false;

  constructor() {
    eventBus.on(GameEvent.ZERO_TIME_REFRESH, this, this.reload);
    eventBus.on(GameEvent.NET_RECONNECTED, this, this.reload);
  }

  // ---------------------------------------------------------------- loading

  async reqActivityLoad(reloadAll: boolean): Promise<void> {
    const request = new pb.AiActivityLoadReq({ reloadAll });
    try {
      // Inside the `try`, so an error while the answer is being taken over plans the retry too.
      this.takeOver(await netService.sendAndWait(request));
    } catch (reason) {
      // Without the first load there would be no activities until midnight.
      if (!this.isLoaded) timers.once(retryMs, this, this.reload);
      // Passed on so that a waiting caller learns of the failure; callers here that wait for
      // nothing swallow it.
      throw reason;
    }
  }

  private reload(): void {
    this.reqActivityLoad(true).catch(() => {}); // the request has told the player
  }

  /**
   * The maps are completed before the events at the end, because listeners read them through the
   * getters as soon as they are told.
   */
  private takeOver({ confs, data }: pb.AiActivityLoadAck): void {
    const activities = confs
      .map((conf) => {
        // A known activity keeps its model object and only gets new data, so a screen holding it
        // stays current. Activities absent from `confs` drop out of the map.
        const activity = this._activityInfoMap.get(conf.id) ?? new ActivityModel(conf.id, conf.type);
        activity.decodeData(conf);
        return activity;
      })
      .sort((one, other) => one.activityId - other.activityId);
    this._activityInfoMap = new Map(activities.map((activity) => [activity.activityId, activity]));
    this._waitJoin = new Map(
      activities
        .filter(({ joinConditions }) => !canJoin(joinConditions))
        .map(({ activityId, joinConditions }) => [activityId, joinConditions]),
    );
    // Afterwards the records are new objects. One fetched before the load is no longer updated, so
    // holders must ask again on `AI_ACTIVITY_LOADED`. An activity without an entry in `data` has
    // no record until `getMyActivity` requests it.
    this._myActivityMap.clear();
    for (const [activityId, progress] of data) this.updateMyActivity(activityId, progress);
    this.isLoaded = true;
    // A load by another route may have succeeded while a retry was pending; that retry is no
    // longer needed.
    timers.clear(this, this.reload);
    // Removed first, so that repeated loads do not add the handler again. It is put back only
    // while some activity is still waiting for its conditions.
    eventBus.off(GameEvent.CONDITION_CHANGED, this, this.onConditionChanged);
    if (this._waitJoin.size) eventBus.on(GameEvent.CONDITION_CHANGED, this, this.onConditionChanged);
    this.awaitNextTurn(activities);
    eventBus.event(GameEvent.AI_ACTIVITY_LOADED);
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  /** They begin and end at any hour; the server's clock may turn a little later than ours. */
  private awaitNextTurn(activities: readonly ActivityModel[]): void {
    const scheduler = TimeEventScheduler.instance;
    // Drops the turn planned by the previous load, whose times may have changed.
    scheduler.removeTimeByTarget(this);
    // With a start at 1000 s, an end at 2000 s and the clock at 1500000 ms, the candidates are
    // 1002000 and 2002000. Only the second lies ahead, so the reload is planned for 2002000.
    const turns = activities
      .flatMap(({ startTime, endTime }) => [startTime, endTime])
      .map((seconds) => seconds * MS_PER_SECOND + turnMarginMs)
      .filter((time) => time > serverTime());
    // Only the nearest turn is planned, as the load it causes plans the following one. Without the
    // check an empty list would give `Infinity` as the time.
    if (turns.length) scheduler.addTimeEvent(Math.min(...turns), this, this.reload);
  }

  /**
   * Announces each waiting activity once: it leaves the map before the event, and only a later
   * load can put it back. The handler removes itself when nobody is left waiting.
   */
  private onConditionChanged(): void {
    const joinable = [...this._waitJoin].filter(([, conditions]) => canJoin(conditions));
    if (!joinable.length) return;
    for (const [activityId] of joinable) this._waitJoin.delete(activityId);
    if (!this._waitJoin.size) eventBus.off(GameEvent.CONDITION_CHANGED, this, this.onConditionChanged);
    eventBus.event(GameEvent.AI_ACTIVITY_JOIN_ENABLE);
  }

  // ---------------------------------------------------------------- activities

  getActivityInfo(activityId: number): ActivityModel | undefined {
    return this._activityInfoMap.get(activityId);
  }

  /** The one with the lowest id. */
  getActivityByType(type: number): ActivityModel | undefined {
    return this.getAllActivitys().find(({ activityType }) => activityType === type);
  }

  getActivityInfosByType(type: number): ActivityModel[] {
    return this.getActivityByTypes([type]);
  }

  getActivityByTypes(types: readonly number[]): ActivityModel[] {
    return this.getAllActivitys().filter(({ activityType }) => types.includes(activityType));
  }

  /**
   * A new array by ascending id, which callers may sort or filter without touching the map.
   */
  getAllActivitys(): ActivityModel[] {
    return [...this._activityInfoMap.values()];
  }

  getActivityItems(uiType = activityScreen): ActivityItem[] {
    return this.getAllActivitys()
      .filter((activity) => activity.uiType === uiType)
      .map(({ activityId, icon, showUI, activityType }) => ({
        id: activityId,
        icon,
        badge: -1,
        showId: showUI,
        activityType,
      }));
  }

  /**
   * Only the activity with the lowest id of this type counts; the button setting of a second one
   * is not looked at.
   */
  getIsShowInHome(type: number): boolean {
    const activity = this.getActivityByType(type);
    return activity !== undefined && homeButtonTypes.includes(activity.btnShowType);
  }

  /**
   * A missing entry counts as off, so switching off an unknown activity raises no event. Listeners
   * hear of real changes only.
   */
  setActivityBadge(activityId: number, isOn: boolean): void {
    if ((this.activityBadgeMap.get(activityId) ?? false) === isOn) return;
    this.activityBadgeMap.set(activityId, isOn);
    eventBus.event(GameEvent.AI_ACTIVITY_RED_CHANGE, activityId);
  }

  // ---------------------------------------------------------------- the player's progress

  /** With `force` the server is asked even if there is a record. */
  async getMyActivity(activityId: number, force = false): Promise<ActivityRecord | undefined> {
    const known = this._myActivityMap.get(activityId);
    if (known && !force) return known;
    const request = new pb.AiActivityGetJoinReq({ activityId });
    const answer = await netService.sendAndWait(request);
    // An answer without progress leaves the earlier record as it was, so the result is undefined
    // only if there was none. A failed request rejects and changes nothing.
    this.updateMyActivity(activityId, answer.myActivity);
    this._summaryMap.set(activityId, answer.summary);
    return this._myActivityMap.get(activityId);
  }

  /**
   * Records that came with a load bring no summary. `getMyActivity` then returns them without a
   * request, so it takes `force`, or a join, to get one.
   */
  getSummary(activityId: number): string | undefined {
    return this._summaryMap.get(activityId);
  }

  /** Buys or draws a step; null when nothing has changed. */
  async reqActivityJoinReq(
    activityId: number,
    type: number,
    index = 0,
    subId = 0,
    count = 0,
    extension = '',
    showRewards = false,
  ): Promise<pb.AiActivityJoinAck | null> {
    const request = new pb.AiActivityJoinReq({ activityId, type, index, subId, count, extends: extension });
    const answer = await claim(request, {
      show: showRewards ? 'dialog' : undefined,
      take: ({ myActivity, summary }) => {
        this.updateMyActivity(activityId, myActivity);
        this._summaryMap.set(activityId, summary);
      },
    });
    if (answer) eventBus.event(GameEvent.AI_ACTIVITY_JOIN);
    return answer;
  }

  /** Claims a reward; null when nothing has changed. */
  async reqActivityRedeem(
    activityId: number,
    type: number,
    index: number,
    showRewards = true,
    subId = 0,
    count = 0,
    showTips = false,
  ): Promise<pb.AiActivityRedeemAck | null> {
    const request = new pb.AiActivityRedeemReq({ activityId, type, index, subId, count });
    const answer = await claim(request, {
      show: showRewards ? 'dialog' : undefined,
      take: ({ myActivity }) => this.updateMyActivity(activityId, myActivity),
    });
    if (!answer) return null;
    // Independent of `showRewards`: with both set, the player gets the dialog and the tips.
    if (showTips) gameGlobal.manager.show.showGetItemTips(getDropRewards(answer.goods));
    eventBus.event(GameEvent.AI_ACTIVITY_REDEEM);
    return answer;
  }

  /** Starts an activity whose time counts for each player by himself. */
  reqAiActivityTimeActive(activityId: number): Promise<pb.AiActivityTimeActiveAck> {
    const request = new pb.AiActivityTimeActiveReq({ activityId });
    return netService.sendAndWait(request);
  }

  /**
   * Changes an existing record in place, so that screens holding it see the new values. Missing
   * progress means no change, not an empty record.
   */
  private updateMyActivity(activityId: number, progress: pb.ActivityProgress | undefined): void {
    if (!progress) return;
    const record = this._myActivityMap.get(activityId) ?? new ActivityRecord();
    record.update(progress);
    this._myActivityMap.set(activityId, record);
  }

  // ---------------------------------------------------------------- pushes

  updateActivityChangedNtf({ reloadAll }: pb.ActivityChangedNtf): void {
    this.reqActivityLoad(reloadAll).catch(() => {});
  }

  /**
   * The event carries no id and is raised even without progress, so listeners have to look at
   * their own activity again.
   */
  updateActivityConditionChangedNtf({ activityId, myActivity }: pb.AiActivityConditionChangeNtf): void {
    this.updateMyActivity(activityId, myActivity);
    eventBus.event(GameEvent.ACTIVITY_CONDITION_CHANGED);
  }

  parseRedPointNtf({ args }: pb.RedPointNtf): void {
    for (const activityId of args) {
      const activity = this.getActivityInfo(activityId);
      // Activities of the activity screen keep the red point in their model. Others go into
      // `activityBadgeMap`, including ids that no load has brought, for which `activity` is
      // undefined.
      if (activity?.uiType === activityScreen) activity.resetBadge(true);
      else this.setActivityBadge(activityId, true);
    }
  }
}

const canJoin = (conditions: readonly pb.Condition[]): boolean =>
  gameGlobal.manager.condition.checkIsEnough(conditions);
