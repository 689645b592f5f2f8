import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { MS_PER_SECOND } from '../../shell/time/units';

export interface AwardState {
  status: AwardStatus;
  /** Server time in ms at which it is reached; 0 when nobody knows. */
  time: number;
}
type Counters = Pick<pb.OnlineAwardEnterAck, 'awardFinishId' | 'countTaskOne' | 'countTaskThree'>;

export const onlineBadge = 161;
/** Awards whose time starts anew after each claim; all others count the time of the whole day. */
export const repeatedCondition = 3;
const noStart = -1;

/** Rewards for the time that the player is online on one day. */
export class OnlineRewardManager extends BaseManager {
  /** The server tells its counters at midnight, but perhaps before the client has turned its day. */
  override dateRefreshType = DateRefreshType.ZERO;
  /** When the counters arrived, in ms. */
  getDataTime = 0;
  /** Awards that were claimed today. */
  getlist: number[] = [];
  /** Seconds online today, at `getDataTime`. */
  countTaskOne = 0;
  /** Second at which the time of the repeated awards began. */
  countTaskThree = noStart;
  dayReward: Data.OnlineTimeAward[] = [];

  private _tickKey = 0;

  override getOpenId(): number {
    return openTypeKey.zaixianjiangli;
  }

  override async reqData(): Promise<void> {
    this.resetData(await netService.sendAndWait(new pb.OnlineAwardEnterReq()));
  }

  /** The server tells it on a new day, too. */
  resetData(counters: Counters): void {
    this.takeCounters(counters);
    this.initDayRewardTable();
    eventBus.event(GameEvent.BADGE_UPDATE, onlineBadge);
  }

  /** Answers whether the reward has come. */
  async reqGetReward(id: number): Promise<boolean> {
    const answer = await claim(new pb.OnlineAwardGetReq({ id }), {
      show: 'lines',
      badges: [onlineBadge],
      take: (counters) => this.takeCounters(counters),
    });
    return answer !== null;
  }

  getAwardState({ id, condition, args }: Data.OnlineTimeAward): AwardState {
    const now = serverTime();
    const seconds = 60 * args;
    if (condition === repeatedCondition && this.countTaskThree === noStart)
      return { status: AwardStatus.none, time: 0 };
    const reachedAt =
      condition === repeatedCondition
        ? MS_PER_SECOND * (this.countTaskThree + seconds)
        : this.getDataTime + MS_PER_SECOND * (seconds - this.countTaskOne);
    if (now < reachedAt) return { status: AwardStatus.none, time: reachedAt };
    return { status: this.getlist.includes(id) ? AwardStatus.claimed : AwardStatus.claimable, time: 0 };
  }

  /** Whether something can be claimed. If not, it looks again when the next award is reached. */
  updateRedPointCheck(): boolean {
    TimeEventScheduler.instance.removeTimeByKey(this._tickKey);
    this._tickKey = 0;
    const states = this.dayReward.map((row) => this.getAwardState(row));
    if (states.some(({ status }) => status === AwardStatus.claimable)) return true;
    const times = states.map(({ time }) => time).filter((time) => time > 0);
    if (times.length)
      this._tickKey = TimeEventScheduler.instance.addTimeEvent(Math.min(...times), this, this.timeEnd);
    return false;
  }

  timeEnd(): void {
    this._tickKey = 0;
    eventBus.event(GameEvent.BADGE_UPDATE, onlineBadge);
  }

  private takeCounters({ awardFinishId, countTaskOne, countTaskThree }: Counters): void {
    this.getDataTime = serverTime();
    this.getlist = awardFinishId;
    this.countTaskOne = countTaskOne;
    this.countTaskThree = countTaskThree;
  }

  /** Past the last day of the table its awards repeat. */
  private initDayRewardTable(): void {
    const rows = rowsOf(Data.onlineTimeAwards, Data.getOnlineTimeAward);
    const day = Math.min(gameGlobal.manager.player.me.kaifuDay, rows.at(-1)?.signId ?? 0);
    this.dayReward = rows.filter(({ signId }) => signId === day);
  }
}
