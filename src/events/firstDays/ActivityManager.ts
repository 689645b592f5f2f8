/*
 * Keeps the status of each sign-in day and works out whether the race for levels is still on. The
 * statuses come with a server message, and a successful claim marks its own day; events then make
 * the badge, the home screen's button and the dialog read them again. Nothing of the race is
 * stored: a load hands its answer to the caller, and a claim sends an event upon which the view
 * loads anew.
 */
import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_DAY, MS_PER_HOUR, MS_PER_SECOND } from '../../shell/time/units';
import { showInTurn } from './showInTurn';

/** The race for levels among the events of a new server. */
export const levelRace = 1;

const signInBadge = 89;
const raceBadge = 118;

/** Gifts of a server's first days: for coming back, and for high levels. */
export class ActivityManager {
  /** By day, from 1; nothing is known before the server has told it. */
  private sign7DayStatus: Map<number, AwardStatus> | null = null;

  constructor() {
    eventBus.on(GameEvent.MODULE_OPEN, this, this.onModuleOpen);
  }

  init(): void {
    if (this.checkActivityIsOpenByType(levelRace)) eventBus.event(GameEvent.BADGE_UPDATE, raceBadge);
  }

  onModuleOpen(key: number): void {
    // Before the statuses have come this is false, so the dialog is not shown for a module that
    // opens earlier than that.
    if (key === openTypeKey.serverOpenGift && this.isSign7DayRewardOpen()) {
      eventBus.event(GameEvent.CHECK_SIGN7DAYS_OPEN);
      showInTurn('Sign7DayRewardDlg');
    }
    if (key === openTypeKey.signWelfare) showInTurn('SignInDlg');
    if (key !== openTypeKey.zhanling) return;
    const { activityToken } = gameGlobal.manager;
    if (activityToken.isGetData) showInTurn('ActivityTokenDlg', 'showMain');
    else activityToken.needPopDlg(); // once its data have come
  }

  // ---------------------------------------------------------------- seven days

  isSign7DayRewardOpen(): boolean {
    // Asking also refreshes the badge, so a listener of BADGE_UPDATE must not call this method, or
    // it would set itself off again.
    eventBus.event(GameEvent.BADGE_UPDATE, signInBadge);
    const isOpen = gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.serverOpenGift);
    const statuses = [...(this.sign7DayStatus?.values() ?? [])];
    // Locked days count as well: with six days claimed and the seventh still locked, the gift
    // stays open. Unknown statuses give an empty list and so false.
    return isOpen && statuses.some((status) => status !== AwardStatus.claimed);
  }

  getSign7DayRewardStatus(day: number): AwardStatus | undefined {
    return this.sign7DayStatus?.get(day);
  }

  checkSign7DayBadge(): boolean {
    return [...(this.sign7DayStatus?.values() ?? [])].includes(AwardStatus.claimable);
  }

  /** Answers whether the reward has come. */
  async reqSign7DayGetReward(day: number): Promise<boolean> {
    const answer = await claim(new pb.Sign7DayReq({ day }), {
      show: 'dialog',
      badges: [signInBadge],
      // The check below reads this map, so the day has to be marked by then for the last claim to
      // be noticed.
      take: () => this.sign7DayStatus?.set(day, AwardStatus.claimed),
    });
    // With the last reward the home screen's button goes.
    if (answer && !this.isSign7DayRewardOpen()) eventBus.event(GameEvent.CHECK_SIGN7DAYS_OPEN);
    return answer !== null;
  }

  /**
   * Replaces the whole map. Days that the message leaves out become none, so each day from 1 to
   * the maximum has an entry afterwards.
   */
  processSign7DayRewardNtf(signStatus: ReadonlyMap<number, number>): void {
    const days = Array.from({ length: Data.maxSign7DayRewards }, (_, index) => index + 1);
    this.sign7DayStatus = new Map(
      days.map((day) => [day, (signStatus.get(day) ?? AwardStatus.none) as AwardStatus]),
    );
    eventBus.event(GameEvent.CHECK_SIGN7DAYS_OPEN);
  }

  // ---------------------------------------------------------------- the race for levels

  checkActivityIsOpenByType(type: number): boolean {
    const { mOpen, player } = gameGlobal.manager;
    // Only the race for levels also depends on a module; other types go by their time alone.
    if (type === levelRace && !mOpen.checkModuleOpenByID(openTypeKey.xinfuchongji)) return false;
    const times = Data.getNewServiceActivitiesTime(type);
    if (!times) return false;
    const openedAt = TimeUtil.getDayStartTime(player.kaifuTime * MS_PER_SECOND);
    // Day 1 is the opening day itself, hence the minus one. With openDay 3 and stayTime 48 the end
    // lies two days and 48 hours, so four days in all, after the start of the opening day.
    const endsAt = openedAt + (times.openDay - 1) * MS_PER_DAY + times.stayTime * MS_PER_HOUR;
    return serverTime() < endsAt;
  }

  reqLoadServiceActivity(activityId: number): Promise<pb.LoadServiceActivityAck> {
    const request = new pb.LoadServiceActivityReq({ activityId });
    return netService.sendAndWait(request);
  }

  /** Answers whether the reward has come. */
  async reqServiceActivityReward(id: number, activityId: number): Promise<boolean> {
    const request = new pb.ServiceActivityAwardReq({ id, activityId });
    const answer = await claim(request, { show: 'dialog' });
    if (answer) this.notifyUIActivityDataChange([activityId]);
    return answer !== null;
  }

  /**
   * Other activities are ignored. For the race, the second event makes UpgradeActivityView load
   * its items again.
   */
  notifyUIActivityDataChange(activityIds: readonly number[]): void {
    if (!activityIds.includes(levelRace)) return;
    eventBus.event(GameEvent.BADGE_UPDATE, raceBadge);
    eventBus.event(GameEvent.ACTIVITYUPGRADEDATA_UPDATE);
  }
}
