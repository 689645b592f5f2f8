/*
 * Keeps which member gifts the player has taken and turns his level into privilege values, texts
 * and bag space. The level itself lives in the player manager: answers and notices from the server
 * pass it on there, and the gift checks here read it back. A gift claimed with success is noted in
 * the local state first and then announced by a badge event, so that checVipBadge gives the new
 * answer to whoever asks on that event.
 */
import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { vipPrivilegeNames } from '../../shell/constants/names';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

const vipBadge = 114;
const bagCells = 1;
/** Privileges that are told in parts of 10,000, and those in seconds. */
const percentages = [7, 8, 17];
const durations = [5];

/** The gifts of the member levels, and what the player's level and cards entitle him to. */
export class VipManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;
  dailyRedeemed = false;
  redeemedLevels: number[] = [];

  constructor() {
    super();
    eventBus.on(GameEvent.USER_VIP_LEVEL_UP, this, this.onVipLevelUp);
  }

  getOpenId(): number {
    return openTypeKey.vip;
  }

  reqData(): Promise<void> {
    return this.reqVipData();
  }

  async reqVipData(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.VipLoadReq());
    this.dailyRedeemed = answer.dailyRedeemed;
    this.redeemedLevels = answer.redeemedLevels;
    gameGlobal.manager.player.onVipExpChangeNtf(answer.vipLevel, answer.vipScore);
    // Comes last because checVipBadge reads the daily flag, the redeemed levels and the player's
    // level, which are set above.
    eventBus.event(GameEvent.BADGE_UPDATE, [vipBadge]);
  }

  onVipExpChangeNtf({ vipLevels, vipScores }: pb.VipScoresNtf): void {
    gameGlobal.manager.player.onVipExpChangeNtf(vipLevels, vipScores);
    eventBus.event(GameEvent.BADGE_UPDATE, [vipBadge]); // a new level has a gift
  }

  // ---------------------------------------------------------------- gifts

  async reqGetVipGift(level: number): Promise<boolean> {
    const answer = await claim(new pb.VipGiftRedeemReq({ vipLevel: level }), { show: 'dialog' });
    // Noted here without loading again, so checkVipReward turns to claimed at once. On a null
    // answer nothing changes and the caller gets false.
    if (answer) this.redeemedLevels.push(level);
    return this.afterGift(answer);
  }

  async reqGetVipDailyGift(): Promise<boolean> {
    const answer = await claim(new pb.VipDailyGiftRedeemReq(), { show: 'lines' });
    if (answer) this.dailyRedeemed = true;
    return this.afterGift(answer);
  }

  private afterGift(answer: pb.Message | null): boolean {
    if (answer) eventBus.event(GameEvent.BADGE_UPDATE, [vipBadge]);
    return answer !== null;
  }

  checVipBadge(): boolean {
    return !this.dailyRedeemed || this.hasGift(0, gameGlobal.manager.player.me.vipLevel);
  }

  /** Whether a gift waits on one of these levels. */
  hasGift(first: number, last: number): boolean {
    // Both ends count. If last is below first, the loop does not run and no gift waits.
    for (let level = first; level <= last; level++)
      if (this.checkVipReward(level) === AwardStatus.claimable) return true;
    return false;
  }

  checkVipReward(level: number): AwardStatus {
    if (level > gameGlobal.manager.player.me.vipLevel) return AwardStatus.none;
    return this.redeemedLevels.includes(level) ? AwardStatus.claimed : AwardStatus.claimable;
  }

  // ---------------------------------------------------------------- privileges

  getVipPrivilege(level: number, key: number): number {
    // Closed member levels, an unknown level and a missing key all give 0, so callers can add and
    // subtract without checks.
    return this.isOpen ? (Data.getVip(level)?.privilege[key] ?? 0) : 0;
  }

  getMyVipPrivilege(key: number): number {
    return this.getVipPrivilege(gameGlobal.manager.player.me.vipLevel, key);
  }

  /** What his level gives, and his cards on top of it; they count before the member levels open, too. */
  getMyPrivilege(key: number): number {
    return this.getMyVipPrivilege(key) + gameGlobal.manager.monthCard.getMonthCardPrivilege(key);
  }

  getVipName(level: number): string {
    return Data.getVip(level)?.name ?? String(level);
  }

  getPrivilegeDesc(key: number, value: number): [name: string, value: string] | [] {
    const privilege = vipPrivilegeNames[key];
    if (!privilege) return [];
    return [privilege.name, privilegeText(key, value)];
  }

  private onVipLevelUp(before: number, _level: number): void {
    const { bag } = gameGlobal.manager;
    // Adds just the difference between the two levels: from 10 cells to 25 the bag grows by 15.
    // The player's level must already be the new one here, since getMyVipPrivilege reads it from
    // there.
    bag.bagCapacity += this.getMyVipPrivilege(bagCells) - this.getVipPrivilege(before, bagCells);
  }
}

function privilegeText(key: number, value: number): string {
  // Dividing parts of 10,000 by 100 gives percent: 1250 becomes 12.5%.
  if (percentages.includes(key)) return `${value / 100}%`;
  return durations.includes(key) ? hoursAndMinutes(value) : String(value);
}

function hoursAndMinutes(seconds: number): string {
  // Rounded to whole minutes before the split, so the rest stays below 60: 3599 seconds become 60
  // minutes and read as 1小时.
  const minutes = Math.round(seconds / 60);
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  // A part that is zero is left out, except that less than an hour always shows minutes: 7200
  // gives 2小时, 5400 gives 1小时30分钟 and 0 gives 0分钟.
  return `${hours ? `${hours}小时` : ''}${rest || !hours ? `${rest}分钟` : ''}`;
}
