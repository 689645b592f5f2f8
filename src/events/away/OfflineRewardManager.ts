/*
 * Loads what the server holds for the time away and splits it into one cultivation entry and a
 * list of missed runs. The cultivation amounts are worked out here, from a start time, the row for
 * the player's level and extra awards of tasks. A claim alters the stored entries in place instead
 * of loading again, and cultivation then counts from zero. While cultivation has nothing to give,
 * a timer repeats the calculation. Every such change ends in `BADGE_UPDATE`, which views take as
 * the sign to read the data anew.
 */
import { Data, gameConf, openTypeKey, rowsOf } from '#data';
import { timers } from '#engine';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { Privilege } from '../../shell/constants/Privilege';
import { type SystemIcon, systemIcons } from '../../shell/constants/systemIcons';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverSeconds } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';

/** What goes on or is missed while the player is away. */
export const OfflineSystem = { CULTIVATION: 1 } as const;

interface OfflineSystemRow {
  name: string;
  icon: SystemIcon | null;
}
/**
 * An icon number that `systemIcons` does not know gives null, and the cell then shows no icon.
 */
const systemRow = (name: string, icon = 0): OfflineSystemRow => ({ name, icon: systemIcons[icon] ?? null });
/**
 * Keyed by the `findType` of the server's entries.
 */
const offlineSystems: Readonly<Record<number, OfflineSystemRow>> = {
  [OfflineSystem.CULTIVATION]: systemRow('离线奖励'),
  2: systemRow('个人BOSS', 5002),
  3: systemRow('每日任务', 5005),
  4: systemRow('押镖', 5008),
  5: systemRow('竞技场', 5004),
  6: systemRow('公会BOSS', 5003),
};

export interface OfflineUserEntry {
  offlineData: pb.OfflineSystem;
  status: AwardStatus;
}

/** What cultivation brings: `count` in each `wave` seconds, and `num` so far. */
export interface LeaveBonusReward {
  id: number;
  /**
   * Can be a fraction once extra awards are added, and so can `num`; the view rounds both up.
   */
  count: number;
  wave: number;
  num: number;
}

/**
 * Sent along with `BADGE_UPDATE`. `OfflineRewardView` refreshes fully only when 132 is among them.
 */
const badges = [75, 132];

/** Rewards for the time away: cultivation, which grows by the minute, and the runs that were missed. */
export class OfflineRewardManager extends BaseManager {
  /** Seconds in which cultivation that had nothing brings something. */
  static readonly NOTICE_CD = 601;
  /** What was missed is counted when a day ends, and what it is worth goes with the player's level. */
  override dateRefreshType = DateRefreshType.ZERO;
  override reloadsAfter = [GameEvent.FIVE_TIME_REFRESH, GameEvent.USER_LEVEL_UP];
  override hearsOfChanges = false;

  /** Of the cultivation; null as long as the server has told nothing of it. */
  offlineLeaveBonusData: OfflineUserEntry | null = null;
  offlineUserInfo: OfflineUserEntry[] = [];
  /**
   * Rows whose `offlineAward` adds to the base rewards of cultivation.
   */
  leaveBonusTaskRewardId: number[] = [];
  leaveBonusRewards: LeaveBonusReward[] = [];

  getOpenId = (): number => openTypeKey.xiuxingjiangli;
  reqData = (): Promise<void> => this.reqLoadOfflineData();

  async reqLoadOfflineData(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.LoadOfflineSystemReq());
    const entries = answer.offlineUserInfo.map(toEntry);
    const isCultivation = ({ offlineData }: OfflineUserEntry): boolean =>
      offlineData.findType === OfflineSystem.CULTIVATION;
    this.offlineLeaveBonusData = entries.find(isCultivation) ?? null;
    this.offlineUserInfo = entries.filter((entry) => !isCultivation(entry));
    this.leaveBonusTaskRewardId = answer.leaveBonusTaskRewardId;
    // Missed runs can be shown at once; `leaveBonusRewards` is still that of the load before, and
    // `initLeaveBonusData` sends the event again when it has been worked out.
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
    await this.initLeaveBonusData();
  }

  /** Answers whether the rewards have come. */
  async reqOfflineAward(system: number, isPay = false): Promise<boolean> {
    const request = new pb.OfflineSystemAwardReq({ getType: system, isPay });
    const answer = await claim(request, { show: 'dialog' });
    const entry = answer && this.getOfflineSysData(system);
    // False as well when the claim went through but no entry of this system is held.
    if (!entry) return false;
    entry.status = AwardStatus.claimed;
    // The entry stays in the list as claimed, with amounts of zero.
    for (const reward of entry.offlineData.offlineRewards) reward.num = 0;
    if (system === OfflineSystem.CULTIVATION) {
      // For cultivation this field is the moment it began, not a length of time, so setting it to
      // now brings `getCurDuration` back to 0. It must come before `lookAgain`, which reads that
      // duration.
      entry.offlineData.offlineSeconds = serverSeconds();
      for (const reward of this.leaveBonusRewards) reward.num = 0;
      this.lookAgain();
    }
    this.sortOfflineSysData();
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
    return true;
  }

  // ---------------------------------------------------------------- cultivation

  /** Works out what cultivation has brought by now. */
  async initLeaveBonusData(): Promise<void> {
    const rows = await Promise.all(this.leaveBonusTaskRewardId.map((id) => Data.getLeaveBonusTaskAsync(id)));
    // Read after the wait for the rows, so that the wait counts too.
    const seconds = this.getCurDuration();
    const extras = rows.flatMap((row) => row?.offlineAward ?? []);
    this.leaveBonusRewards = baseAwardsAt(gameGlobal.manager.player.me.level).map(({ id, count, wave }) => {
      // Converts each extra award to the wave of the base reward. With a base of 10 in 60 seconds
      // and an extra of 5 in 300, the extra is 60 / 300 * 5 = 1, so a wave brings 11. Extras for
      // an id without a base reward are left out, and a wave of 0 is skipped because it would
      // divide by zero.
      const extra = extras
        .filter((award) => award.id === id && award.wave > 0)
        .reduce((sum, award) => sum + (wave / award.wave) * award.count, 0);
      const perWave = count + extra;
      // Only full waves count: 150 seconds at 11 in 60 give 2 * 11 = 22.
      return { id, wave, count: perWave, num: wave > 0 ? Math.floor(seconds / wave) * perWave : 0 };
    });
    const entry = this.offlineLeaveBonusData;
    // Replaces the status from `toEntry`, which goes by the server's reward list and not by the
    // amounts worked out here.
    if (entry) entry.status = this.hasCultivationReward ? AwardStatus.claimable : AwardStatus.claimed;
    if (entry && !this.hasCultivationReward) this.lookAgain();
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  private lookAgain(): void {
    const { NOTICE_CD } = OfflineRewardManager;
    // Time to the next multiple of `NOTICE_CD`: after 1300 seconds, 1300 % 601 = 98, so 503
    // remain. On an exact multiple it is the full 601, never 0, so the timer cannot fire in a
    // tight loop.
    const restSeconds = NOTICE_CD - (this.getCurDuration() % NOTICE_CD);
    timers.once(restSeconds * MS_PER_SECOND, this, this.initLeaveBonusData);
  }

  get hasCultivationReward(): boolean {
    return this.offlineLeaveBonusData !== null && this.leaveBonusRewards.some(({ num }) => num > 0);
  }

  /** Seconds of cultivation so far. */
  getCurDuration(): number {
    const since = this.offlineLeaveBonusData?.offlineData.offlineSeconds;
    if (since === undefined) return 0;
    // Never below 0, even if the start lies ahead of the server clock, and never above the
    // maximum, where cultivation stops growing.
    return Math.max(0, Math.min(serverSeconds() - since, this.getMaxDuration()));
  }

  getMaxDuration(): number {
    const privilege = Number(gameGlobal.manager.vip.getMyPrivilege(Privilege.cultivation));
    // A privilege that is no number becomes NaN and then counts as 0.
    return Number(gameConf.maxBonus) + (privilege || 0);
  }

  // ---------------------------------------------------------------- what there is

  getOfflineSysData(system: number): OfflineUserEntry | null {
    const isWanted = (entry: OfflineUserEntry | null): boolean => entry?.offlineData.findType === system;
    if (isWanted(this.offlineLeaveBonusData)) return this.offlineLeaveBonusData;
    return this.offlineUserInfo.find(isWanted) ?? null;
  }

  getSysConf(system: number): OfflineSystemRow | undefined {
    return offlineSystems[system];
  }

  checkBadge(): boolean {
    const entries = [this.offlineLeaveBonusData, ...this.offlineUserInfo];
    return entries.some((entry) => entry?.status === AwardStatus.claimable);
  }

  /**
   * Sorts the array itself, highest status first; whoever shows it should hold a copy.
   */
  sortOfflineSysData(): void {
    this.offlineUserInfo.sort((one, other) => other.status - one.status);
  }

  /** "1天2小时5秒"; `full` writes hours, minutes and seconds in any case. */
  second2DHMS(seconds: number, full = false): string {
    // 93605 seconds are one day and 7205 seconds, so "1天2小时5秒", or "1天2小时0分5秒" with `full`. Days
    // are left out at 0 even then, and 0 seconds without `full` give an empty string.
    const parts: [number, string][] = [
      [Math.floor((seconds % 86_400) / 3600), '小时'],
      [Math.floor((seconds % 3600) / 60), '分'],
      [Math.floor(seconds % 60), '秒'],
    ];
    const days = Math.floor(seconds / 86_400);
    const rest = parts.filter(([value]) => full || value > 0).map(([value, unit]) => value + unit);
    return (days > 0 ? `${days}天` : '') + rest.join('');
  }
}

const toEntry = (offlineData: pb.OfflineSystem): OfflineUserEntry => ({
  offlineData,
  status: offlineData.offlineRewards.length ? AwardStatus.claimable : AwardStatus.claimed,
});

/** Of the last row that the player's level reaches. */
function baseAwardsAt(level: number): readonly { id: number; count: number; wave: number }[] {
  // `findLast` relies on rows in ascending order of level. Below the first row's level there are
  // no rewards.
  const rows = rowsOf(Data.LeaveBonuses, Data.getLeaveBonus);
  return rows.findLast((row) => row.level <= level)?.baseAward ?? [];
}
