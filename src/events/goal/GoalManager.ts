/*
 * Holds what the client knows of the daily races: rewards taken, rankings by day, leaders and past
 * winners. Views store the answers they load here and read them back, and changes are announced on
 * the event bus after the data is in place. Days are counted by the server's `kaifuDay`, and a
 * race ends at 23:00 of its day. Configured targets and rewards are found by their ids, which
 * carry the id of the day in front.
 */
import { Data, openTypeKey, rowsOf } from '#data';
import { timers } from '#engine';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { padZero } from '../../shell/text/numberTexts';
import { serverTime } from '../../shell/time/serverTime';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_DAY, MS_PER_HOUR, SERVER_ZONE_MS } from '../../shell/time/units';

export interface GoalDay {
  /** Day of the server on which it runs, from 1. */
  day: number;
  label: string;
  title: string;
  /**
   * Its `id` is the one that targets and rewards begin with, whereas `day` above is compared with
   * `kaifuDay`. The two must not be mixed up.
   */
  data: Data.SevenBattleCfg;
}

/**
 * Both are announced when the taken rewards change; the timed check announces just the first.
 */
const badges = [116, 115];
const badgeCheckMs = 6000;
/**
 * Id 305 belongs to day 3, as floor(305 / 100) = 3. A day thus has room for the ids 300 to 399.
 */
const idsOfDay = 100;
const lastHour = 23;

/** Ids of targets and of rewards begin with that of their day. */
const ofDay =
  (dayId: number) =>
  ({ id }: { id: number }): boolean =>
    Math.floor(id / idsOfDay) === dayId;

/** On each of a server's first days players race for one kind of power. */
export class GoalManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;

  /**
   * Filtered rows by id of the day, filled on first use.
   */
  private readonly rankRewards = new Map<number, readonly Data.SevenBattleRewardCfg[]>();
  /**
   * Ids of the targets whose reward is taken. A load replaces the set, a claim adds to it.
   */
  private taken = new Set<number>();
  // By the day of the server: several days may share a ranking.
  private readonly rankings = new Map<number, pb.RankLoadByUserOffsetAck>();
  /**
   * Kept apart from `rankings`, where an answer without leaders would otherwise wipe out those
   * already known.
   */
  private readonly topThree = new Map<number, readonly pb.RankUser[]>();
  private readonly winners = new Map<number, pb.RankLoadByUserOffsetAck>();

  getOpenId = () => openTypeKey.sevenBattle;

  async reqData(): Promise<void> {
    // Started before the request, so the badge is checked also if that fails.
    timers.loop(badgeCheckMs, this, this.checkBadge);
    await this.reqTargetRewardInfo();
  }

  async reqTargetRewardInfo(): Promise<void> {
    const request = new pb.SevenTargetRewardInfoReq();
    const { ids } = await netService.sendAndWait(request);
    this.taken = new Set(ids);
    this.tellTaken();
  }

  async reqGoalAward(id: number): Promise<boolean> {
    const answer = await claim(new pb.SevenTargetRewardReq({ id }), {
      show: 'lines',
      // The id comes from the answer. Listeners of the events sent below look it up in this set.
      take: (answer) => this.taken.add(answer.id),
    });
    if (answer) this.tellTaken();
    return answer !== null;
  }

  private tellTaken(): void {
    eventBus.event(GameEvent.GOAL_TAEGET_INFO_LOADED);
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  /** What the player does elsewhere may meet a target. */
  private checkBadge(): void {
    eventBus.event(GameEvent.BADGE_UPDATE, badges[0]);
  }

  // ---------------------------------------------------------------- days

  getCurTabData(): GoalDay | null {
    const { kaifuDay } = gameGlobal.manager.player.me;
    // Between 23:00 and midnight there is no race, although `kaifuDay` still names the day. The
    // same goes for days without a configured row.
    if (serverTime() >= this.getEndTime(kaifuDay)) return null;
    const data = this.getDays().find(({ openTime }) => openTime === kaifuDay);
    return data ? { day: data.openTime, label: data.battleName, title: '', data } : null;
  }

  getDays(): Data.SevenBattleCfg[] {
    return rowsOf(Data.SevenBattleCfgs, Data.getSevenBattleCfg);
  }

  isOver(): boolean {
    return this.getCurTabData() === null;
  }

  /** Start and end of a day's race, by the server's clock: "03月07日 23:00". */
  selectTime(day: number): [start: string, end: string] {
    return [clockText(startOf(day)), clockText(this.getEndTime(day))];
  }

  getEndTime(day: number): number {
    // The end is 23 hours after the day's start and itself no longer belongs to the race, as
    // `getCurTabData` compares with >=.
    return startOf(day) + lastHour * MS_PER_HOUR;
  }

  // ---------------------------------------------------------------- targets

  getDailyAwardByType(dayId: number): Data.SevenBattleTarget[] {
    return rowsOf(Data.SevenBattleTargets, Data.getSevenBattleTarget).filter(ofDay(dayId));
  }

  /** What can be taken comes first, and what was taken last. */
  dailyRewardSort(targets: readonly Data.SevenBattleTarget[], dayId: number): Data.SevenBattleTarget[] {
    const order = (target: Data.SevenBattleTarget): number => {
      if (this.isGotReward(target.id)) return 2;
      return this.checkIsFinish(target, dayId) ? 0 : 1;
    };
    // Sorts a copy, since the parameter is read-only. Sorting is stable, so targets of equal order
    // keep their configured sequence.
    return [...targets].sort((one, other) => order(one) - order(other));
  }

  checkIsFinish({ battleTarget }: Data.SevenBattleTarget, _dayId?: number): boolean {
    return gameGlobal.manager.condition.checkIsEnough(battleTarget);
  }

  isGotReward(id: number): boolean {
    return this.taken.has(id);
  }

  // ---------------------------------------------------------------- ranking

  getRankRewards(dayId: number): readonly Data.SevenBattleRewardCfg[] {
    let rewards = this.rankRewards.get(dayId);
    // An empty result is cached as well, because an empty array is truthy.
    if (!rewards) {
      rewards = rowsOf(Data.SevenBattleRewardCfgs, Data.getSevenBattleRewardCfg).filter(ofDay(dayId));
      this.rankRewards.set(dayId, rewards);
    }
    return rewards;
  }

  /** Rows name the last place that they reach. */
  getRankRewardByRank(dayId: number, place: number): Data.SevenBattleRewardCfg | null {
    // The first row that reaches the place wins, so rows must be in ascending order. With limits
    // 1, 3 and 10, place 2 gets the row of 3, and place 11 gets null.
    return this.getRankRewards(dayId).find(({ battleName }) => Number(battleName) >= place) ?? null;
  }

  setMyRankData(day: number, answer: pb.RankLoadByUserOffsetAck): void {
    this.rankings.set(day, answer);
    // Answers without leaders leave the known ones alone. Both maps are set before the event,
    // whose listeners read them at once.
    if (answer.topThree.length) this.topThree.set(day, answer.topThree);
    eventBus.event(GameEvent.GOAL_MYRANK_LOAD);
  }

  getMyRankData(day: number): pb.RankLoadByUserOffsetAck | undefined {
    return this.rankings.get(day);
  }

  getTopThreeData(day: number): readonly pb.RankUser[] {
    return this.topThree.get(day) ?? [];
  }

  /** A race that is still to be decided is asked for again. */
  setGoalFirstData(day: number, answer: pb.RankLoadByUserOffsetAck): void {
    // The day itself decides, not the hour: today's answer isn't kept even after 23:00.
    if (day < gameGlobal.manager.player.me.kaifuDay) this.winners.set(day, answer);
  }

  getGoalFirstData(day: number): pb.RankLoadByUserOffsetAck | undefined {
    return this.winners.get(day);
  }

  // ---------------------------------------------------------------- packs

  onSevenGoalHelpNtf(message: pb.SevenGoalHelpNtf): void {
    const { player, show } = gameGlobal.manager;
    // The player's goods are updated first, so the popup and the listeners of the event come after
    // the change.
    player.me.updateData(message.goodsChanges);
    show.popUpCommonRewardDlg(message.goodsChanges, 1);
    eventBus.event(GameEvent.GOAL_HELP_RECHARGE, message);
  }
}

/**
 * Counts from the start of the current day. On day 5, day 3 began two days earlier, and day 7
 * gives a negative difference and so lies two days ahead.
 */
const startOf = (day: number): number =>
  TimeUtil.getDayStartTime() - (gameGlobal.manager.player.me.kaifuDay - day) * MS_PER_DAY;

function clockText(ms: number): string {
  // Shifted by the server's zone and then read with the UTC getters, so the zone of the device has
  // no influence. Months count from 0 there, hence the + 1.
  const shown = new Date(ms + SERVER_ZONE_MS);
  const [month, day] = [shown.getUTCMonth() + 1, shown.getUTCDate()];
  const [hour, minute] = [shown.getUTCHours(), shown.getUTCMinutes()];
  return `${padZero(month)}月${padZero(day)}日 ${padZero(hour)}:${padZero(minute)}`;
}
