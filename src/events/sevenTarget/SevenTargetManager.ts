/*
 * Keeps two things for each chain, which targets were claimed and which are still unmet, and
 * derives from them whether a reward can be taken. reqData fills both and starts the listeners, so
 * the answers mean little before it has run. Changed conditions then shorten the unmet rest, and
 * claims set bits. A new day announces the types that open with it, or, once the event is over,
 * closes its screens and empties the state.
 */
import { Data, gameConf, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { closeScreen } from '../../core/link/openScreen';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_DAY, MS_PER_SECOND } from '../../shell/time/units';

const firstBadge = 193;
/**
 * Ids are type * 100 + place, so a place has to stay below 100.
 */
const idsOfType = 100;
const fromServerDay = 9;

/** Chains of targets for a server's first days; each kind opens on a day of its own. */
export class SevenTargetManager extends BaseManager {
  /** By type: a bit for each target that was claimed. */
  private _getedDatas = new Map<number, number>();
  /** By type: the first target that isn't met, and all after it. */
  private _waitFinishs = new Map<number, readonly Data.SevenTargetContent[]>();

  getOpenId = () => openTypeKey.sevenTarget;

  /**
   * With a setting of 7, day 7 still counts and day 8 is over.
   */
  override isTimeLimit(): boolean {
    return gameGlobal.manager.player.me.kaifuDay > gameConf.sevenTarget;
  }

  /** 00:00 after the last day. */
  get endTime(): number {
    const openedAt = gameGlobal.manager.player.kaifuTime * MS_PER_SECOND;
    // Counted from the start of the opening day: opened at 15:00 on the 1st with 7 days, it ends
    // at 00:00 on the 8th.
    return TimeUtil.getDayStartTime(openedAt) + gameConf.sevenTarget * MS_PER_DAY;
  }

  async reqData(): Promise<void> {
    // A failed request rejects here, before anything is replaced, so the old state stays.
    const { ids } = await netService.sendAndWait(new pb.SevenTargetLoadReq());
    this._getedDatas = new Map();
    for (const id of ids) this.setHasGotReward(id);
    // Must be done before the badges are announced, because hasCanGetReward reads both the claims
    // and the unmet targets.
    await this.findUnfinished();
    eventBus.event(GameEvent.BADGE_UPDATE, this.types.map(badgeOf));
    // Taken off first, so that a repeated load doesn't leave two listeners.
    eventBus.off(GameEvent.ZERO_TIME_REFRESH, this, this.onZeroTimeRefresh);
    eventBus.on(GameEvent.ZERO_TIME_REFRESH, this, this.onZeroTimeRefresh);
  }

  /** Answers whether the reward has come. */
  async reqGetReward(id: number): Promise<boolean> {
    const { type, subid } = this.parserContentTableId(id);
    // The final reward of a chain is shown in a dialog, the others as lines.
    const isLast = subid === Data.getSevenTarget(type)?.maxTarget;
    const answer = await claim(new pb.SevenTargetGetRewardReq({ id }), {
      show: isLast ? 'dialog' : 'lines',
      take: (answer) => this.setHasGotReward(answer.id),
      badges: [badgeOf(type)],
    });
    return answer !== null;
  }

  // ---------------------------------------------------------------- rows

  get types(): number[] {
    return Array.from({ length: Data.maxSevenTargets }, (_, i) => i + 1);
  }

  getContentTableId(type: number, sub: number): number {
    return idsOfType * type + sub;
  }

  parserContentTableId(id: number): { type: number; subid: number } {
    // Undoes getContentTableId: 203 is type 2, place 3.
    return { type: Math.floor(id / idsOfType), subid: id % idsOfType };
  }

  async getContentTablesByType(type: number): Promise<Data.SevenTargetContent[]> {
    const count = Data.getSevenTarget(type)?.maxTarget ?? 0;
    const ids = Array.from({ length: count }, (_, i) => this.getContentTableId(type, i + 1));
    const rows = await Promise.all(ids.map((id) => Data.getSevenTargetContentAsync(id)));
    // Missing rows drop out, so an index in the result need not match the place in the chain.
    return rows.filter((row) => row !== null);
  }

  // ---------------------------------------------------------------- state

  // These take a target's id, or its type and its place.

  setHasGotReward(idOrType: number, sub?: number): void {
    const { type, subid } = this.placeOf(idOrType, sub);
    // Places 1 and 3 claimed give 2 | 8 = 10. Shifts work on 32 bits and wrap around, so a place
    // has to stay below 32: place 32 would set bit 0.
    this._getedDatas.set(type, (this._getedDatas.get(type) ?? 0) | (1 << subid));
  }

  hasGetedReward(idOrType: number, sub?: number): boolean {
    const { type, subid } = this.placeOf(idOrType, sub);
    // Compared with 0 rather than tested as positive, since bit 31 makes the number negative.
    return ((this._getedDatas.get(type) ?? 0) & (1 << subid)) !== 0;
  }

  isFinish(idOrType: number, sub?: number): boolean {
    const { type, subid } = this.placeOf(idOrType, sub);
    const id = this.getContentTableId(type, subid);
    // Whatever no longer waits is met: with 203 and 204 waiting, 202 is finished. A type that
    // wasn't loaded answers false.
    return this._waitFinishs.get(type)?.every((row) => row.id !== id) ?? false;
  }

  private placeOf(idOrType: number, sub?: number): { type: number; subid: number } {
    return sub === undefined ? this.parserContentTableId(idOrType) : { type: idOrType, subid: sub };
  }

  isOpenByType(type: number, day = gameGlobal.manager.player.me.kaifuDay): boolean {
    return this.getDayLimit(type) <= day;
  }

  getDayLimit(type: number): number {
    // Without such an entry the limit is 0, and the type is open from the start.
    return Data.getSevenTarget(type)?.openTime.find(({ key }) => key === fromServerDay)?.value ?? 0;
  }

  hasCanGetReward(type: number): boolean {
    const row = Data.getSevenTarget(type);
    if (!row || !this.isOpen || !this.isOpenByType(type)) return false;
    const subs = Array.from({ length: row.maxTarget }, (_, i) => i + 1);
    return subs.some((sub) => this.isFinish(type, sub) && !this.hasGetedReward(type, sub));
  }

  private async findUnfinished(): Promise<void> {
    const { types } = this;
    const chains = await Promise.all(types.map((type) => this.getContentTablesByType(type)));
    // Built from the full chains and not from the former rest, so a reload can't carry over old
    // progress.
    this._waitFinishs = new Map(types.map((type, i) => [type, fromFirstUnmet(chains[i]!)]));
    eventBus.off(GameEvent.CONDITION_CHANGED, this, this.onConditionChanged);
    // Listens only while a target is unmet; a finished set has nothing more to learn from
    // conditions.
    if (this.hasUnfinished) eventBus.on(GameEvent.CONDITION_CHANGED, this, this.onConditionChanged);
  }

  private get hasUnfinished(): boolean {
    return [...this._waitFinishs.values()].some((rows) => rows.length > 0);
  }

  private onConditionChanged(): void {
    const badges: number[] = [];
    for (const [type, rows] of this._waitFinishs) {
      // Only the rest is checked again, so a target once met stays met until the next load. With
      // 3, 4 and 5 waiting and 3 and 4 now met, 5 is left.
      const left = fromFirstUnmet(rows);
      if (left.length === rows.length) continue;
      this._waitFinishs.set(type, left);
      badges.push(badgeOf(type));
    }
    if (!this.hasUnfinished) eventBus.off(GameEvent.CONDITION_CHANGED, this, this.onConditionChanged);
    if (badges.length) eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  private onZeroTimeRefresh(): void {
    const { kaifuDay } = gameGlobal.manager.player.me;
    if (!this.isTimeLimit()) {
      // Only types whose first day is today: the earlier ones were announced before.
      const openToday = this.types.filter((type) => this.getDayLimit(type) === kaifuDay);
      if (openToday.length) eventBus.event(GameEvent.BADGE_UPDATE, openToday.map(badgeOf));
      return;
    }
    eventBus.off(GameEvent.ZERO_TIME_REFRESH, this, this.onZeroTimeRefresh);
    eventBus.off(GameEvent.CONDITION_CHANGED, this, this.onConditionChanged);
    closeScreen('SevenTargetDetailDlg');
    closeScreen('SevenTargetDlg');
    this._getedDatas.clear();
    this._waitFinishs.clear();
    // Told after the maps are empty, so that a badge check made now finds no reward to take.
    eventBus.event(GameEvent.BADGE_UPDATE, this.types.map(badgeOf));
  }
}

/**
 * Badges run on without gaps from type 1: type 1 has 193, type 2 has 194.
 */
export const badgeOf = (type: number): number => firstBadge + type - 1;

/** Targets are met one after another: what is done ahead of time waits for those before it. */
function fromFirstUnmet(rows: readonly Data.SevenTargetContent[]): readonly Data.SevenTargetContent[] {
  const { condition } = gameGlobal.manager;
  const first = rows.findIndex(({ targetContent }) => !condition.checkIsEnough(targetContent));
  // The -1 for none unmet needs its own case, as slice(-1) would keep the last row and the chain
  // would never be finished.
  return first < 0 ? [] : rows.slice(first);
}
