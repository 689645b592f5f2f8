/*
 * Keeps which discounted packs and bonuses the player has taken, and answers from that and the
 * data tables what is on offer, claimable or worth a badge. reqData fills the two id lists, and
 * the purchase and reward requests add to them through the take callback given to claim. Before
 * the first load nothing counts as bought or claimable, so callers wait for the data before they
 * draw.
 */
import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { TimeDiscountRewardState } from '../../shell/constants/offers';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

export interface TimeDiscountGoods {
  aryList: Data.TimeDiscount[];
  /** Bonuses for three and for six packs. */
  item3?: Data.TimeDiscount;
  item6?: Data.TimeDiscount;
}

const badges = [56];
/**
 * Packs needed for each bonus. The same numbers mark the bonus rows in the data table, where
 * getListByType looks for them.
 */
export const bonusSteps = { item3: 3, item6: 6 } as const;

/** Cheap packs of the first days, each day's theme for a while, with bonuses for who takes several. */
export class TimeDiscountManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;
  isDataLoaded = false;
  buyIds?: number[];
  rewardIds?: number[];

  getOpenId(): number {
    return openTypeKey.timediscount;
  }

  async reqData(): Promise<void> {
    const { buyIds, rewardIds } = await netService.sendAndWait(new pb.TimeDiscountLoadReq());
    // The data must be in place before the event, since checkBadge answers false until
    // isDataLoaded is set.
    Object.assign(this, { buyIds, rewardIds, isDataLoaded: true });
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  /** Themes that are on offer today. */
  getTabList(): Data.TimeDiscountOpen[] {
    // Ids run from 1 to the maximum; an id without a row gives null and is filtered out before the
    // days are checked.
    return Array.from({ length: Data.maxTimeDiscountOpens }, (_, i) =>
      Data.getTimeDiscountOpen(i + 1),
    ).filter((tab) => tab !== null && isRunning(tab)) as Data.TimeDiscountOpen[];
  }

  /**
   * Splits the rows of one theme by their condition: none means a pack on sale, 3 or 6 means a
   * bonus, and any other value is left out. Either bonus may be missing from the result.
   */
  getListByType(tab: number): TimeDiscountGoods {
    const goods: TimeDiscountGoods = { aryList: [] };
    for (const row of rowsOf(Data.TimeDiscounts, Data.getTimeDiscount)) {
      if (row.type !== tab) continue;
      if (!row.getCondition) goods.aryList.push(row);
      else if (row.getCondition === bonusSteps.item3) goods.item3 = row;
      else if (row.getCondition === bonusSteps.item6) goods.item6 = row;
    }
    return goods;
  }

  hasBuy(id: number): boolean {
    return this.buyIds?.includes(id) ?? false;
  }

  getRewardState(id: number, packs: readonly Data.TimeDiscount[], needed: number): number {
    // Unloaded data and an empty theme both give the state that cannot be claimed, so no bonus
    // looks open by accident.
    if (!this.rewardIds || packs.length === 0) return TimeDiscountRewardState.cannot;
    if (this.rewardIds.includes(id)) return TimeDiscountRewardState.got;
    // Only the theme's own packs count. With packs 11 to 16 and bought ids 11, 12, 14 and 30 the
    // count is 3, enough for the first bonus but not for the second.
    const bought = packs.filter((pack) => this.hasBuy(pack.id)).length;
    return bought >= needed ? TimeDiscountRewardState.canget : TimeDiscountRewardState.cannot;
  }

  async reqBuy(id: number): Promise<pb.TimeDiscountBuyAck | null> {
    const take = () => this.buyIds?.push(id);
    const answer = await claim(new pb.TimeDiscountBuyReq({ id }), { show: 'dialog', take, badges });
    // Tells the views to redraw, and only after an answer, so that a purchase that failed changes
    // nothing on screen.
    if (answer) eventBus.event(GameEvent.TIME_DISCOUNT_BUYED);
    return answer;
  }

  /**
   * Raises no event of its own for a bonus; the caller has to redraw after a successful answer.
   */
  reqGetReward(id: number): Promise<pb.TimeDiscountRewardAck | null> {
    const take = () => this.rewardIds?.push(id);
    return claim(new pb.TimeDiscountRewardReq({ id }), { show: 'dialog', take, badges });
  }

  // ---------------------------------------------------------------- red points

  getTabBadge(tab: Data.TimeDiscountOpen): boolean {
    const { aryList, item3, item6 } = this.getListByType(tab.id);
    // A theme lacking either bonus has no badge, in line with the view, which then hides both
    // buttons.
    if (!isRunning(tab) || !item3 || !item6) return false;
    return (
      this.getRewardState(item3.id, aryList, bonusSteps.item3) === TimeDiscountRewardState.canget ||
      this.getRewardState(item6.id, aryList, bonusSteps.item6) === TimeDiscountRewardState.canget
    );
  }

  checkBadge(): boolean {
    return this.isDataLoaded && this.getTabList().some((tab) => this.getTabBadge(tab));
  }
}

/**
 * Both days are included: with openTime [2, 4] the theme runs on days 2, 3 and 4.
 */
function isRunning({ openTime }: Data.TimeDiscountOpen): boolean {
  const [first = 0, last = 0] = openTime;
  const { kaifuDay } = gameGlobal.manager.player.me;
  return first <= kaifuDay && kaifuDay <= last;
}
