/*
 * Keeps how many of each treasure goods the player has bought and joins these counts with the
 * config rows. A load replaces the counts and afterBuy adds to them; both then ask for the badge
 * to be updated. The last day comes from the module's opening conditions and settles both the time
 * limit and the end of the countdown.
 */
import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { netService } from '../../net/netService';
import { conditionKind } from '../../shell/constants/conditionKind';
import { getOwnedCount } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_DAY } from '../../shell/time/units';

/**
 * buyCnt is the count at the time the list was built; a later purchase shows in the next list.
 */
export interface TreasureGoods {
  data: Data.OpenServerTreasure;
  buyCnt: number;
}

/**
 * The item id of the points, used for the amount owned, the price and the icon.
 */
export const exchangePoint = 31;
const affordableBadge = 38;

/** Points of the first days are traded for goods until a day of the server. */
export class OpenTreasureManager extends BaseManager {
  /**
   * Keyed by the id of the goods row; no entry means none bought.
   */
  private readonly dicBuyItems = new Map<number, number>();

  getOpenId(): number {
    return openTypeKey.serverOpenTreasure;
  }

  override isTimeLimit(): boolean {
    // With a last day of 7 this is false on day 7 and true from day 8.
    return this.lastDay > 0 && gameGlobal.manager.player.me.kaifuDay > this.lastDay;
  }

  reqData(): Promise<void> {
    return this.reqLoadData();
  }

  async reqLoadData(): Promise<void> {
    const request = new pb.OpenserverTreasureLoadReq();
    const { infos } = await netService.sendAndWait(request);
    // Cleared after the answer has come, so a failed request keeps the former counts.
    this.dicBuyItems.clear();
    for (const { id, num } of infos) this.dicBuyItems.set(id, num);
    eventBus.event(GameEvent.BADGE_UPDATE, affordableBadge);
  }

  endTime(): number {
    const { kaifuDay } = gameGlobal.manager.player.me;
    // On day 5 of 7 this is the end of today plus two days.
    return TimeUtil.getDayEndTime(serverTime()) + (this.lastDay - kaifuDay) * MS_PER_DAY;
  }

  checkCanBuy(): boolean {
    const points = getOwnedCount(exchangePoint);
    return this.isOpen && this.getGoodsList().some((goods) => !isUsedUp(goods) && goods.data.price <= points);
  }

  afterBuy(id: number, count: number): void {
    this.dicBuyItems.set(id, (this.dicBuyItems.get(id) ?? 0) + count);
    eventBus.event(GameEvent.BADGE_UPDATE, affordableBadge); // it may have been the last one
  }

  /** What is used up comes last. */
  getGoodsList(): TreasureGoods[] {
    // The flags become 0 and 1, so a difference decides by use first; equal flags give 0 and leave
    // it to the id.
    return rowsOf(Data.OpenServerTreasures, Data.getOpenServerTreasure)
      .map((data): TreasureGoods => ({ data, buyCnt: this.dicBuyItems.get(data.id) ?? 0 }))
      .sort((one, other) => Number(isUsedUp(one)) - Number(isUsedUp(other)) || one.data.id - other.data.id);
  }

  /**
   * 0 when the module or the condition is missing, which isTimeLimit takes as no last day.
   */
  private get lastDay(): number {
    const conditions = Data.getModuleOpen(this.getOpenId())?.condition ?? [];
    return conditions.find(({ key }) => key === conditionKind.untilServerDay)?.value ?? 0;
  }
}

/**
 * A limit of 3 is used up at 3 bought; a limit of 0 never is.
 */
export const isUsedUp = ({ data, buyCnt }: TreasureGoods): boolean =>
  data.buyLimit > 0 && data.buyLimit <= buyCnt;
