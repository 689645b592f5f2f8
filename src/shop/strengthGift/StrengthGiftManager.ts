/*
 * Keeps the gifts on offer through a full load, later pushes and payments. takeOver merges what
 * the server sends into one sorted list, and the getters filter out expired entries at the time of
 * reading, so the list needs no timer. Changes raise STRENGTH_GIFT_ACTIVE once the list is
 * updated, and pushed packs can also queue the dialog.
 */
import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { ReceiveRewardsDlg } from '../../base/results/ReceiveRewardsDlg';
import { BaseManager } from '../../core/BaseManager';
import { openScreen } from '../../core/link/openScreen';
import { showInTurn } from '../../events/firstDays/showInTurn';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { longToNumber } from '../../shell/records';
import { serverTime } from '../../shell/time/serverTime';
import { ui } from '../../shell/ui';
import { type ActiveGift, endOf } from './endOf';
import { StrengthGiftDlg } from './StrengthGiftDlg';

/** Packs that the server offers for some minutes when the player has come further. */
export class StrengthGiftManager extends BaseManager {
  /**
   * Sorted by time stamp, then by id. Expired entries may still be in it, so read activedGifts for
   * what is on offer.
   */
  private gifts: ActiveGift[] = [];

  getOpenId = (): number => openTypeKey.bianqianglibao;
  reqData = (): Promise<void> => this.reqLoadGiftData();

  /** What can still be bought, the oldest first. */
  get activedGifts(): readonly ActiveGift[] {
    return this.gifts.filter((gift) => endOf(gift) > serverTime());
  }

  getFirstActiveGift(): ActiveGift | null {
    return this.activedGifts[0] ?? null;
  }

  hasActiveGift(): boolean {
    return this.isOpen && this.activedGifts.length > 0;
  }

  checkBadge(): boolean {
    return this.hasActiveGift();
  }

  // ---------------------------------------------------------------- the server

  async reqLoadGiftData(): Promise<void> {
    const { strengthenGifts } = await netService.sendAndWait(new pb.LoadStrengthenGiftsReq());
    // Emptied after the answer is in, so until then the old list stands.
    this.gifts = [];
    this.takeOver(strengthenGifts);
    eventBus.event(GameEvent.STRENGTH_GIFT_ACTIVE);
  }

  addActiveData(packs: readonly pb.StrengthenGift[]): void {
    this.takeOver(packs);
    if (this.getFirstActiveGift() && !ui.isDialogOpen(StrengthGiftDlg)) showInTurn('StrengthGiftDlg');
    eventBus.event(GameEvent.STRENGTH_GIFT_ACTIVE);
  }

  /** The one at this price row has been paid for. */
  async removeGift(rechargeId: number): Promise<void> {
    // The payment names a price row, not a gift, so the match goes through the cost in the table.
    this.gifts = this.gifts.filter(({ id }) => Data.getStrengthenGift(id)?.cost !== rechargeId);
    eventBus.event(GameEvent.STRENGTH_GIFT_ACTIVE);
    if (!ui.isDialogOpen(StrengthGiftDlg)) return;
    await ui.closeDialog(StrengthGiftDlg);
    // He looks at what he has bought first.
    await (await ui.getDialog(ReceiveRewardsDlg))?.wait();
    if (this.getFirstActiveGift()) void openScreen('StrengthGiftDlg', 'popup');
  }

  private takeOver(packs: readonly pb.StrengthenGift[]): void {
    // Taken from the bought packs too, so that a pack marked as bought removes its earlier entry.
    const ids = packs.map(({ id }) => id);
    const valid = packs.filter(({ id, hasBuy }) => !hasBuy && Data.getStrengthenGift(id));
    // With 1 from 20 and 2 from 10 minutes ago, a new 1 from 5 minutes ago gives the order 2, 1.
    this.gifts = this.gifts
      .filter(({ id }) => !ids.includes(id))
      .concat(valid.map(({ id, timeStamp }) => ({ id, timeStamp: longToNumber(timeStamp) })))
      .sort((one, other) => one.timeStamp - other.timeStamp || one.id - other.id);
  }
}
