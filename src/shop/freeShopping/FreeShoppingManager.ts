/*
 * Keeps the player's records of goods that are paid once and refunded later, and answers what is
 * on offer and when money comes back. A load replaces all records, whereas a purchase or a payment
 * notice updates a single one in place through `note`; both then announce the change by event. The
 * queries combine these records with the static table at the moment of the call, so an offer drops
 * out by time alone, without a new load.
 */
import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { showInTurn } from '../../events/firstDays/showInTurn';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';

const tagRow = 1;
const allPassed = -1;

/**
 * Keeps fractions of a second, which the comparisons with whole-second times allow.
 */
const nowSeconds = (): number => serverTime() / MS_PER_SECOND;

/** What is paid once and comes back by mail. */
export class FreeShoppingManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;
  override reloadsAfter = [GameEvent.USER_LEVEL_UP];
  override hearsOfChanges = false;
  private records: pb.FreeShoppingInfo[] = [];
  /** Rows that name a tab, ascending. */
  private tags: number[] = [];

  getOpenId(): number {
    return openTypeKey.freeShopping;
  }

  reqData(): Promise<void> {
    // The tabs come from the static table and are set before the request, so listeners to the
    // change event already find them.
    this.tags = rowsOf(Data.FreeShoppings, Data.getFreeShopping)
      .filter(({ type }) => type === tagRow)
      .map(({ id }) => id);
    return this.reqFreeShoppingLoad();
  }

  async reqFreeShoppingLoad(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.FreeShoppingLoaderReq());
    this.records = answer.items;
    eventBus.event(GameEvent.FREESHOPPING_DATA_CHANGE);
  }

  async reqFreeShoppingBuy(id: number): Promise<void> {
    const take = ({ item }: pb.FreeShoppingBuyAck) => this.note(item);
    const answer = await claim(new pb.FreeShoppingBuyReq({ id }), { show: 'dialog', take });
    // Without an answer nothing has changed, so no event is sent.
    if (answer) eventBus.event(GameEvent.FREESHOPPING_DATA_CHANGE);
  }

  /** Something has been paid with money. */
  onFreeShoppingNtf({ goodsChanges, item }: pb.FreeShoppingNtf): void {
    const { player, show } = gameGlobal.manager;
    // The record has to be updated before the events go out, since listeners read the refund times
    // from it when they redraw.
    this.note(item);
    player.me.updateData(goodsChanges);
    void show.popReceiveRewardsDlg(goodsChanges);
    eventBus.event(GameEvent.FREESHOPPING_DATA_CHANGE);
    eventBus.event(GameEvent.FREESHOPPING_RECHARGE);
  }

  /** The offer introduces itself as soon as the player unlocks it. */
  override onModuleOpen(moduleId: number): void {
    super.onModuleOpen(moduleId);
    if (moduleId === this.getOpenId()) showInTurn('FreeShoppingDlg', 'showMain');
  }

  // ---------------------------------------------------------------- what is on offer

  checkItemCanShow(id: number): boolean {
    const row = Data.getFreeShopping(id);
    // An id without a table row is never shown.
    return row !== null && gameGlobal.manager.condition.checkIsEnough(row.showCondition);
  }

  checkItemCanPurchase(id: number, tip = false): boolean {
    const row = Data.getFreeShopping(id);
    return row !== null && gameGlobal.manager.condition.checkIsEnough(row.purchaseCondition, tip);
  }

  /** Nobody can buy what has run out; who has bought it in time sees his refunds. */
  isOver({ ExprieUnix, ReturnRewardTime }: pb.FreeShoppingInfo): boolean {
    // An end of 0 means that there is none. With an end of 1000 the offer is over at second 1000
    // exactly, but not at 999.5; a single refund time keeps it from being over at any moment.
    return ReturnRewardTime.length === 0 && ExprieUnix > 0 && ExprieUnix <= nowSeconds();
  }

  getItemsByFatherId(tag: number): pb.FreeShoppingInfo[] {
    return this.records.filter(
      (record) =>
        Data.getFreeShopping(record.id)?.fatherId === tag &&
        this.checkItemCanShow(record.id) &&
        !this.isOver(record),
    );
  }

  getShowItemsByFatherId(tag: number): pb.FreeShoppingInfo[] {
    // Sorts the new array made by the filter, so the order of `records` stays as it was loaded.
    return this.getItemsByFatherId(tag).sort((one, other) => one.id - other.id);
  }

  getActiveTags(): number[] {
    return this.tags.filter((tag) => this.getItemsByFatherId(tag).length > 0);
  }

  /** The offer that ends first; those without an end come last. */
  getFirstItem(): pb.FreeShoppingInfo | undefined {
    // Zero becomes infinity through `||`: ends of 0, 500 and 300 compare as infinity, 500 and 300,
    // so the last one wins. On a tie the earlier record stays.
    const endOf = ({ ExprieUnix, ReturnRewardTime }: pb.FreeShoppingInfo): number =>
      (ReturnRewardTime.length ? 0 : ExprieUnix) || Number.POSITIVE_INFINITY;
    // A record with an end in the table of records is left out here once it has refund times,
    // while one without an end stays in either case.
    return this.records
      .filter((record) => this.checkItemCanShow(record.id))
      .filter(
        ({ ExprieUnix, ReturnRewardTime }) =>
          ExprieUnix === 0 || (ReturnRewardTime.length === 0 && ExprieUnix > nowSeconds()),
      )
      .reduce<pb.FreeShoppingInfo | undefined>(
        (first, record) => (first && endOf(first) <= endOf(record) ? first : record),
        undefined,
      );
  }

  // ---------------------------------------------------------------- refunds

  /** The next refund in seconds with its place; -1 when all have passed, and nothing when there are none. */
  getReturnTimeData(id: number): [] | [passed: number] | [seconds: number, index: number] {
    const times = this.records.find((record) => record.id === id)?.ReturnRewardTime ?? [];
    // Finds the first future time in list order, which is the next refund as long as the times
    // ascend. At second 100, the times 50, 160 and 220 give 160 with index 1.
    const index = times.findIndex((time) => time > nowSeconds());
    // Index 0 is a valid place, so only -1 may fall through.
    if (index >= 0) return [times[index]!, index];
    return times.length ? [allPassed] : [];
  }

  checkIsFinish(): boolean {
    // Also true while there are no records at all.
    return this.records.every(({ hasSendMail }) => hasSendMail);
  }

  private note(item: pb.FreeShoppingInfo | undefined): void {
    // An absent item or an id that was never loaded is ignored, so no record is ever added here.
    const record = item && this.records.find(({ id }) => id === item.id);
    if (!record) return;
    const { BuyUnix, ExprieUnix, ReturnRewardTime } = item;
    // Changes the existing object, so lists that hold it see the new times too. Other fields, such
    // as `hasSendMail`, change only with a full load.
    Object.assign(record, { BuyUnix, ExprieUnix, ReturnRewardTime });
  }
}
