/*
 * Holds the state of the day's races and tells the screens of each change by events. Most requests
 * only send, and the state changes when the answer reaches its handler. Besides the server the
 * clock drives it: followDay sets an alarm for the next stage, onStage takes that stage over and
 * calls followDay again. Both sides write raceInfo.racing, and the stage is read from it, so it
 * has to be set before followDay runs. On the track, moves of the racers go to RacerMoves and
 * glide there, while those of others are carried out at once.
 */
import { Data, gameConf, openTypeKey, rowsOf } from '#data';
import { timers } from '#engine';
import { pb } from '#pb';
import { OnHitCmd } from '../../battle/commands/OnHitCmd';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import type { KeyValue } from '../../shell/records';
import { parseDayTimes } from '../../shell/text/parseLists';
import { serverTime } from '../../shell/time/serverTime';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_SECOND } from '../../shell/time/units';
import { estimateOdds } from './odds';
import { follow, RacerMoves } from './RacerMoves';
import { type RaceDay, type RaceTimes, raceTimes } from './raceTimes';
import { TortoiseRaceReviveView } from './TortoiseRaceReviveView';

/** What the server tells of the day's races. */
export interface RaceInfo {
  /**
   * Set by the server's pushes, and between them by onStage at a start and by onRaceOver at the
   * end.
   */
  racing: boolean;
  /** The race is offered at all. */
  enable: boolean;
  /** Of the day. */
  end: boolean;
}

export interface Point {
  x: number;
  y: number;
}

const racerNames = ['红泥马', '黄泥马', '蓝泥马', '绿泥马'];
const reminderMs = 10 * MS_PER_SECOND;
/** The server turns its day first. */
const afterMidnightMs = 2000;
/** The racer comes to a stand before its card is stamped. */
const stampDelayMs = 1000;
/** Hits of this skill tell changes of speed. */
const speedSkill = 1001;
const raceAlertType = 5;
/**
 * Means both no alarm and no racer drawn; TortoiseRaceDlg draws one when it finds a number below
 * 0.
 */
const none = -1;

/** The races of the day, the player's bets and what happens on the track. */
export class TortoiseRaceManager {
  /**
   * Replaced whole by one push and changed in place elsewhere, so read it anew instead of keeping
   * a reference.
   */
  raceInfo: RaceInfo = { racing: false, enable: false, end: false };
  /**
   * Screens look an entry up by its index field, not by its place in the list.
   */
  tortoiseBetsInfo: pb.TortoiseBet[] = [];
  /** What the player has bet in the coming race. */
  singleRaceBetNum = 0;
  /** Scene objects of the racers, in their order. */
  tortoiseObjIds: number[] = [];
  /**
   * By racer number, in the server's unit, which is divided by tortoiseSpeedFixRatio before it is
   * shown. While it is empty, a push of speeds shows no change.
   */
  initSpeed: number[] = [];
  /** With what the players do to the racers. */
  allSpeed: number[] = [];
  /** Start of the race whose track the player stands on, 0 once it has begun. */
  countDownTargetTime = 0;
  /** Racer that the bets begin with. */
  curRoundSelect = none;
  /** False once the player wants to hear no more of the coming race. */
  canShowReviveView = true;
  ranksInfo: pb.TortoiseRank[] = [];
  /** Which of the award lists counts, 1 to 6. */
  rewardLvl = 0;
  DailyRewardsInfo: Data.TortoiseRankReward[] = [];
  /**
   * Lets a player without joins left go on to the race all the same; see
   * TortoiseDlg.onBtnJoinClick.
   */
  canJoinRace = false;
  /** Folder of the racers' heads. */
  readonly fileName = 'xiaozhu';

  /**
   * Keys of the three alarms. Each is kept so that a new alarm can take the old one away instead
   * of running beside it.
   */
  private endAlarm = none;
  private popAlarm = none;
  private stageAlarm = none;
  private readonly moves = new RacerMoves();
  private startLine: Point[] | null = null;
  private boxes: Point[] | null = null;

  constructor() {
    eventBus.on(GameEvent.ZERO_TIME_REFRESH, this, this.zeroTimeRefresh);
    eventBus.on(GameEvent.NET_RECONNECTED, this, this.reload);
  }

  /** Answers and pushes may have been lost. */
  private reload(): void {
    this.reqGetDailyRaceEnd();
    this.reqGetBetInfo();
  }

  // ---------------------------------------------------------------- the day's races

  private get day(): RaceDay {
    // Seconds since midnight, in rising order, without what could not be read as a time:
    // "18;12:00" gives 43200 and 64800.
    return {
      starts: parseDayTimes(this.getRaceRunTimes())
        .filter(Number.isFinite)
        .sort((one, other) => one - other),
      betsOpen: Number(gameConf.tortoiseBetBeginTime),
      betsClose: Number(gameConf.tortoiseBetStopTime),
    };
  }

  get times(): RaceTimes {
    // As long as racing is not set, a race whose start has passed counts as ended.
    return this.timesAt(serverTime(), !this.raceInfo.racing);
  }
  /**
   * The flag hasEnded settles what the clock cannot know, whether the race begun last is over.
   * onStage passes false to find a race that begins just now; the checks for bets pass true and
   * look to the next one.
   */
  private timesAt(now: number, hasEnded: boolean): RaceTimes {
    return raceTimes(now, TimeUtil.getDayStartTime(now), this.day, hasEnded);
  }
  private get starts(): number[] {
    const dayStart = TimeUtil.getDayStartTime(serverTime());
    return this.day.starts.map((seconds) => dayStart + seconds * MS_PER_SECOND);
  }

  getRaceRunTimes(): string {
    return gameConf.tortoiseTimeString || '';
  }
  getNextRaceStartTime(): number {
    return this.times.next;
  }
  getCurRaceStartTime(): number {
    const now = serverTime();
    const { starts } = this;
    return starts.find((_, index) => now < (starts[index + 1] ?? 0)) ?? 0;
  }
  checkIsBetTime(): boolean {
    return this.timesAt(serverTime(), true).stage === 'betting';
  }
  /**
   * Wider than checkIsBetTime: with bets closing 60 seconds before a start at 12:00, 11:59:24 is
   * too late to bet but still in time to enter.
   */
  checkIsBeginBetTime(): boolean {
    const { stage } = this.timesAt(serverTime(), true);
    return stage === 'betting' || stage === 'closed';
  }
  /**
   * Pass false to ask without a message to the player.
   */
  checkCanBet(showTip = true): boolean {
    const can = this.checkIsBetTime();
    if (!can && showTip) queueMessage('比赛已开始，不能加注');
    return can;
  }
  checkTimeBeforeRace(): boolean {
    const reminder = this.getTimeBeforeRace();
    // True from ten seconds before the next start. With no race left the reminder is 0, and the
    // first test keeps that from counting as past.
    return reminder > 0 && reminder < serverTime();
  }
  getTimeBeforeRace(): number {
    const { next } = this.times;
    // No next race has to stay 0; ten seconds taken off would make it a negative time.
    return next && next - reminderMs;
  }
  checkAllDailyRaceBegun(): boolean {
    return !this.times.next;
  }
  checkIsRancing(): boolean {
    return this.raceInfo.racing;
  }
  checkTortoiseRaceBtnIsShow(): boolean {
    const { kaifuDay } = gameGlobal.manager.player.me;
    // Both must hold, the day and the switch. String lets the switch be a number or a text in the
    // configuration.
    return kaifuDay >= Number(gameConf.tortoiseOpenDays) && String(gameConf.tortoiRaceIsOpen) === '1';
  }

  // ---------------------------------------------------------------- alarms

  /** Goes along with the day, whatever screens are open. */
  private followDay(): void {
    // Can be called again at will, since the old alarm goes first. If the stage has no finite end,
    // no alarm is set, and the chain rests until the next push of the race state, which startDay
    // asks for.
    const { until } = this.timesAt(serverTime(), !this.raceInfo.racing);
    TimeEventScheduler.instance.removeTimeByKey(this.stageAlarm);
    this.stageAlarm = none;
    if (Number.isFinite(until))
      this.stageAlarm = TimeEventScheduler.instance.addTimeEvent(until, this, this.onStage);
    const reminder = this.getTimeBeforeRace();
    // A reminder whose moment has passed is not made up for.
    if (reminder > serverTime()) this.checkPopAlarm(reminder);
  }

  /** Bets open or close, or a race starts. */
  private onStage(): void {
    // Passes false because racing is still unset at the moment of the start, and times would take
    // the new race for one that has ended.
    const { stage, until } = this.timesAt(serverTime(), false);
    this.raceInfo.racing = stage === 'running';
    if (this.raceInfo.racing) {
      // The running stage has an end of its own, so the race also ends here if no push says so.
      this.checkEndAlarm(until);
      TortoiseRaceReviveView.dismiss(); // it may still have waited for its place
    }
    // Follows the change of racing, from which the next stage is worked out.
    this.followDay();
    eventBus.event(GameEvent.TORTOISE_BTN_STATE_UPDATE, this.raceInfo);
    if (stage !== 'running' && stage !== 'betting') return;
    // The wish to hear no more holds for one race, so each new stage that brings a notice lifts
    // it.
    this.resetShowReviveViewValue();
    this.popupReviveView();
  }

  checkEndAlarm(time: number): void {
    TimeEventScheduler.instance.removeTimeByKey(this.endAlarm);
    this.endAlarm = TimeEventScheduler.instance.addTimeEvent(time, this, this.onRaceOver);
  }
  private onRaceOver(): void {
    this.endAlarm = none;
    // Cleared first, so that followDay already looks to the next race or finds none.
    this.raceInfo.racing = false;
    this.followDay();
    eventBus.event(GameEvent.TORTOISE_BTN_STATE_UPDATE, this.raceInfo);
  }

  checkPopAlarm(time: number): void {
    TimeEventScheduler.instance.removeTimeByKey(this.popAlarm);
    this.popAlarm = TimeEventScheduler.instance.addTimeEvent(time, this, this.onRaceNear);
  }
  private onRaceNear(): void {
    // Also forgets the racer drawn for the race before, so that the next opening of the track
    // draws again.
    this.popAlarm = this.curRoundSelect = none;
    eventBus.event(GameEvent.TORTOISE_REVIVE_VIEW_UPDATE);
    this.resetShowReviveViewValue();
    this.popupReviveView();
  }

  zeroTimeRefresh(): void {
    // Waits, or the server might still answer with the state of the day before.
    timers.once(afterMidnightMs, this, this.startDay);
  }
  private startDay(): void {
    // Yesterday's ranks and rewards go first. The answer to the request then starts the alarms of
    // the new day through onTortoiseLastNtf.
    this.clearRewardInfo();
    this.reqGetDailyRaceEnd();
  }

  // ---------------------------------------------------------------- the notice in the field

  resetShowReviveViewValue(): void {
    this.canShowReviveView = true;
  }

  popupReviveView(allow = true): void {
    const sceneType = gameGlobal.curBattle?.sceneCfg?.type;
    const { mOpen, condition } = gameGlobal.manager;
    // Without a configured scene there is no field to show the notice in, and without the module
    // no race to tell of.
    if (sceneType === undefined || !mOpen.checkModuleOpenByID(openTypeKey.tortoiseRace)) return;
    const alerts = rowsOf(Data.functionAlerts, Data.getFunctionAlert);
    // Every alert row of this type must name the scene and have its condition met; one that fails
    // mutes the notice. With no such row nothing is muted.
    const isMuted = alerts.some(
      ({ type, alertScenesId, condition: needed }) =>
        type === raceAlertType && !(alertScenesId.includes(sceneType) && condition.checkIsEnough(needed)),
    );
    const isWanted = allow && this.canShowReviveView && this.checkTortoiseRaceBtnIsShow();
    // Looks at the clock again, so the notice appears only between the opening of the bets and the
    // start.
    if (isMuted || !isWanted || !this.checkIsBeginBetTime()) return;
    TortoiseRaceReviveView.dismiss();
    TortoiseRaceReviveView.getInstance();
  }

  // ---------------------------------------------------------------- bets

  checkMeIsBetted(): boolean {
    // Also false while the list is empty, as after clearBeforeRaceInfo, until the answer to
    // reqGetBetInfo has come.
    return this.tortoiseBetsInfo.some(({ myBet }) => myBet > 0);
  }
  getAllBet(): number {
    return this.tortoiseBetsInfo.reduce((sum, { totalBet }) => sum + totalBet, 0);
  }
  /** What the odds would be with so much more on a racer. The server quotes those that count. */
  getBetProb(index: number, amount: number): number[] {
    // Adds the amount to the chosen racer's pool only and leaves the stored bets alone: pools of
    // 100 and 300 with 50 on the first become 150 and 300.
    const pools = this.tortoiseBetsInfo.map((bet) => bet.totalBet + (bet.index === index ? amount : 0));
    return estimateOdds(pools, {
      returns: gameConf.tortoiseReturnRatio.split(',').map(Number),
      pump: Number(gameConf.tortoisePumpRatio),
      least: Number(gameConf.tortoiseMinRate),
    });
  }
  /** With two decimals. */
  getKeepNum(odds: number): string {
    return (Math.round(odds * 100) / 100).toFixed(2);
  }
  /** Share of a bet that comes back for the second place and those behind it. */
  getRatioNum(rank: number): string {
    // With "60,25,10" rank 2 gives 60% and rank 4 gives 10%. Rank 1 and those past the list find
    // no entry and give 0%.
    return `${gameConf.tortoiseReturnRatio.split(',')[rank - 2] ?? 0}%`;
  }
  /**
   * Racers count from 0; a number outside the list gives an empty name.
   */
  getPigNameByIndex(index: number): string {
    return racerNames[index] ?? '';
  }
  resetSingleRaceBetNum(): void {
    this.singleRaceBetNum = 0;
  }

  // ---------------------------------------------------------------- requests

  /** The answers come as pushes. */
  reqGetDailyRaceEnd(): void {
    netService.send(new pb.TortoiseLastReq());
  }
  reqGetBetInfo(): void {
    netService.send(new pb.TortoiseBetGetReq());
  }

  joinRace(): void {
    // The rest runs only when the fight manager calls back, so nothing has been checked or spent
    // when this returns.
    gameGlobal.manager.fight.onceArrived(() => void this.join());
  }
  /** A join is only spent where the race can be entered. */
  private async join(): Promise<void> {
    if (!gameGlobal.manager.fight.tryEnterSceneCheck(Number(gameConf.tortoiseSceneId))) return;
    if (await claim(new pb.TortoisePrepareReq())) this.onTortoisePrePareNtf();
  }
  reqTortoisePrepare(): void {
    this.joinRace();
  }

  async reqTortoiseBet(index: number, bet: number): Promise<boolean> {
    const answer = await claim(new pb.TortoiseBetReq({ index, bet }));
    if (answer) queueMessage('投资成功');
    // Also after an outage: the bet may have been taken all the same.
    this.reqGetBetInfo();
    // TortoiseRaceBetDlg sets its amount back only on true.
    return answer !== null;
  }

  async reqSyncRaceTimes(): Promise<void> {
    // A failure raises no event, and the screens keep the count they had.
    const answer = await netService.sendAndWait(new pb.TortoiseSyncParticipateTimesReq()).catch(() => null);
    if (answer) eventBus.event(GameEvent.TORTOISE_GAME_TIMES_UPDATE, [answer.nextTimestamp, answer.times]);
  }
  /**
   * Unlike reqSyncRaceTimes it lets a failure through, so the caller has to catch it, as
   * TortoiseDlg does.
   */
  reqGameTimesInfo(): Promise<pb.TortoiseBuyGameTimesInfoAck> {
    return netService.sendAndWait(new pb.TortoiseBuyGameTimesInfoReq());
  }
  async reqBuyGameTimes(): Promise<void> {
    const answer = await claim(new pb.TortoiseBuyGameTimesReq());
    // The event lets the dialog add one join at once; the sync then brings the true count, also
    // when the purchase did not go through.
    if (answer?.statusCode === 1) eventBus.event(GameEvent.TORTOISE_BUY_TIMES_SUCCESS);
    await this.reqSyncRaceTimes();
  }
  async reqCanJoinRace(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.CheckCanParticipateGameReq()).catch(() => null);
    // After a failure the former answer stands.
    if (answer) this.canJoinRace = Boolean(answer.can);
  }
  rptTortoiseUserJump(): void {
    netService.send(new pb.TortoiseUserJumpRpt());
  }

  // ---------------------------------------------------------------- pushes

  onTortoiseLastNtf({ racing, enable, end }: pb.TortoiseLastAck): void {
    // Stored before followDay, which reads racing to find the next stage.
    this.raceInfo = { racing, enable, end };
    this.followDay();
    eventBus.event(GameEvent.TORTOISE_BTN_STATE_UPDATE, this.raceInfo);
  }

  onTortoiseBetGetAck({ tortoiseBets }: pb.TortoiseBetGetAck): void {
    this.tortoiseBetsInfo = tortoiseBets;
    // Sums the player's bets on all racers: 100 on one and 50 on another make 150, and the limit
    // of a race is held against that sum.
    this.singleRaceBetNum = tortoiseBets.reduce((sum, { myBet }) => sum + myBet, 0);
    eventBus.event(GameEvent.TORTOISE_BET_INFO_UPDATE);
  }

  onTortoisePrePareNtf(): void {
    gameGlobal.manager.fight.tryEnterTortoiseRaceBattle(Number(gameConf.tortoiseSceneId));
  }

  onTortoiseFightTimeInfo({ countDown, tortoisesIds, racing }: pb.TortoiseFightInfoNtf): void {
    // The seconds left become a point in time, so the countdown stays right between pushes: 30
    // means 30000 ms from now. With 0 or less there is none.
    this.countDownTargetTime = countDown > 0 ? serverTime() + countDown * MS_PER_SECOND : 0;
    // A push without ids keeps the known ones, on which the moves and the signs of speed depend.
    if (tortoisesIds.length) this.tortoiseObjIds = tortoisesIds;
    // The screens hear of the state only when it differs, while the countdown below is passed on
    // each time.
    if (racing !== this.raceInfo.racing) {
      this.raceInfo.racing = racing;
      eventBus.event(GameEvent.TORTOISE_BTN_STATE_UPDATE, this.raceInfo);
    }
    eventBus.event(GameEvent.TORTOISE_COUNTDOWN_UPDATE, countDown);
    eventBus.event(GameEvent.TORTOISE_ACTOR_AI_UPDATE, racing);
  }

  /** Seconds to the start. */
  get countDown(): number {
    // To the nearest second: 1400 ms give 1 and 400 ms give 0. A target in the past, or none,
    // gives 0 as well.
    return Math.max(0, Math.round((this.countDownTargetTime - serverTime()) / MS_PER_SECOND));
  }

  onTortoiseAllSpeedNtf({ speed, allSpeed }: pb.TortoiseAllSpeedNtf): void {
    // Compares with the speeds of the last push, so it has to run before they are replaced: 500
    // before and 550 now shows a change of 50. A racer without an earlier speed is passed over.
    this.initSpeed.forEach((before, index) => {
      if (before) this.showSpeedChange(index, speed[index]! - before);
    });
    this.initSpeed = speed;
    this.allSpeed = allSpeed;
    eventBus.event(GameEvent.TORTOISE_SPEED_UPDATE);
  }

  onTortoiseMyChangeNtf({ change }: pb.TortoiseMyChangeNtf): void {
    // These are changes already, not speeds, so nothing is compared.
    change.forEach((amount, index) => {
      this.showSpeedChange(index, amount);
    });
  }

  private showSpeedChange(index: number, change: number): void {
    const racer = this.tortoiseObjIds[index];
    const watcher = gameGlobal.curBattle?.actorTeam.mainActor?.id;
    // Nothing is shown for a change of 0, for a racer whose object is not known yet, or while the
    // player has no actor in the scene.
    if (!change || !racer || !watcher) return;
    // In the unit that the cards show: with a ratio of 10 a change of 50 appears as 5.
    const shown = change / Number(gameConf.tortoiseSpeedFixRatio);
    OnHitCmd.create(racer, speedSkill, 0, 0, 0, shown, 0, 0, watcher, false, null, false);
  }

  /** Each push has the whole order so far. */
  onTortoiseReachEndInfoNtf({ objId, tortoiseIdxs }: pb.TortoiseReachEndInfoNtf): void {
    if (!tortoiseIdxs.length) return;
    // The racer stops at once, while its stamp waits for the delay.
    gameGlobal.curBattle?.getBattleActorById(objId)?.stopMove();
    timers.once(stampDelayMs, this, this.stampCards, [tortoiseIdxs]);
    // The last in the order is the one that has just arrived: [2, 0] tells that racer 0 came in
    // second.
    eventBus.event(GameEvent.TORTOISE_REACH_END, [tortoiseIdxs.at(-1), tortoiseIdxs.length]);
  }
  private stampCards(order: readonly number[]): void {
    // Goes through the whole order each time; cards that are stamped already ignore it.
    order.forEach((index, place) => {
      eventBus.event(GameEvent.TORTOISE_SLAMP_SHOW, [index, place + 1]);
    });
  }

  onTortoiseRankAck({ ranks }: pb.TortoiseRankAck): void {
    // An empty answer changes nothing and raises no event.
    if (!ranks.length) return;
    this.takeRanks(ranks);
    eventBus.event(GameEvent.TORTOISE_RANK_INFO_UPDATE);
  }
  onTortoiseUserGroupInfoNtf({
    ranks,
    rewardLvl,
    tortoiseRankRewardConfs,
  }: pb.TortoiseUserGroupInfoNtf): void {
    this.takeRanks(ranks);
    this.rewardLvl = rewardLvl;
    this.updateTortoiseTableData(tortoiseRankRewardConfs);
    eventBus.event(GameEvent.TORTOISE_RANK_INFO_UPDATE);
  }
  private takeRanks(ranks: readonly pb.TortoiseRank[]): void {
    // An empty list keeps the former ranks. Entries without damage are left out, so the result can
    // be shorter than the push.
    if (ranks.length) this.ranksInfo = ranks.filter(({ userdamage }) => userdamage > 0);
  }

  private updateTortoiseTableData(texts: readonly string[]): void {
    const tables = Data as { tortoiseRankRewardClient?: Record<number, unknown> };
    const table = (tables.tortoiseRankRewardClient ??= {});
    // Texts that give no row drop out, and the others keep their order.
    const rows = texts.flatMap((text) => parseRow(text) ?? []);
    // The shared table gains or replaces rows by id and keeps the rest, while DailyRewardsInfo
    // below holds just the newest set.
    for (const row of rows) table[row.id] = row;
    // If not one text could be read, the rows from before stay in use.
    if (rows.length) this.DailyRewardsInfo = rows;
  }

  getRewardInfo(rank: number): Data.TortoiseRankReward | null {
    // Both ends belong to the row: with rows for 1 to 3 and 4 to 9, rank 4 finds the second. The
    // first match wins, and a rank outside them gives null.
    return this.DailyRewardsInfo.find((row) => row.startRank <= rank && rank <= row.endRank) ?? null;
  }
  /** What everybody gets who has been there. */
  get participationAwards(): readonly KeyValue[] {
    // Read from the row of the first rank. Until rows have come the list is empty.
    return this.getRewardInfo(1)?.partAwards ?? [];
  }

  // ---------------------------------------------------------------- the track

  getStarRangeLinePositions(): Point[] {
    // Parsed at the first call and then kept. Callers get the same array each time, so they must
    // not change it.
    this.startLine ??= parsePoints(gameConf.tortoiseStarRangeLinePositions);
    return this.startLine;
  }
  getBoxPostions(): Point[] {
    this.boxes ??= parsePoints(gameConf.tortoiseBoxPositions);
    return this.boxes;
  }

  /** A move of anybody but the player. */
  disposeMoveOrStopCmd(move: pb.SceneMoveNtf): void {
    // A racer's move is only noted as its goal, and the loop started by startLerpLoop takes the
    // racer there. This needs the ids from onTortoiseFightTimeInfo; a racer not known by then is
    // moved at once like anybody else.
    if (this.tortoiseObjIds.includes(move.objId)) this.moves.track(move);
    else follow(move.objId, move.x, move.y, move.dir);
  }
  disposeMyMove({ x, y }: pb.SceneMoveNtf): void {
    // The player's own actor is not moved here, the screens only learn where it stands.
    eventBus.event(GameEvent.TORTOISE_MY_POS_UPDATE, { myPos: [x, y] });
  }
  startLerpLoop(): void {
    this.moves.start();
  }
  closeLerpLoop(): void {
    // Stops the steps but keeps the last known places; clearTortoiseDatas forgets those.
    this.moves.stop();
  }

  // ---------------------------------------------------------------- forgetting

  clearBeforeRaceInfo(): void {
    // With no earlier speeds, the first push of the next race is not taken for a change.
    this.initSpeed = [];
    this.allSpeed = [];
    this.tortoiseBetsInfo = [];
  }
  clearTortoiseDatas(): void {
    this.moves.clear();
  }
  clearRewardInfo(): void {
    this.rewardLvl = 0;
    this.DailyRewardsInfo = [];
    this.ranksInfo = [];
  }
}

function parsePoints(text: string): Point[] {
  return text
    .split(';')
    .filter(Boolean)
    .map((cell) => {
      // "10,20;30" gives (10, 20) and (30, 0), since a number left out counts as 0. A semicolon at
      // the end adds no point, because empty cells are filtered out before.
      const [x = 0, y = 0] = cell.split(',').map(Number);
      return { x, y };
    });
}

/** The server sends rows as the configuration files have them. */
function parseRow(text: string): Data.TortoiseRankReward | null {
  // A text that makes the constructor throw and a row without a whole number as id both end as
  // null, so one bad row does not cost the others.
  try {
    const row = new Data.TortoiseRankReward(text);
    return Number.isInteger(row.id) ? row : null;
  } catch {
    return null;
  }
}
