/*
 * Fits the store's purchase dialog to goods that cost points by overriding the deal, the check for
 * room and the request. The deal names TREASURE_AFTER_BUY as its event, which OpenTreasureDlg
 * answers by counting the purchase.
 */
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { type Deal, StoreShoppingDlg } from '../store/StoreShoppingDlg';
import { exchangePoint, type TreasureGoods } from './OpenTreasureManager';

/** The purchase dialog of the store, for what costs points. */
export class OpenTreasureBuyDlg extends StoreShoppingDlg {
  /**
   * Narrows the type and creates no field, so a value set by the base class stays.
   */
  declare protected readonly goods: TreasureGoods;

  /**
   * A buyLimit of 0 means no limit; a limit of 5 with 2 bought leaves 3.
   */
  protected override get deal(): Deal {
    const { data, buyCnt } = this.goods;
    return {
      id: data.id,
      itemId: data.item,
      costItem: exchangePoint,
      price: data.price,
      left: data.buyLimit > 0 ? data.buyLimit - buyCnt : Number.POSITIVE_INFINITY,
      boughtEvent: GameEvent.TREASURE_AFTER_BUY,
    };
  }

  protected override onCreate(): void {
    super.onCreate();
    this.lblCount.text = `每份x${formatBigNumber(this.goods.data.number)}`;
  }

  protected override hasRoom(count: number): boolean {
    const { bag } = gameGlobal.manager;
    const { item, number } = this.goods.data;
    // One purchase brings number pieces: 3 purchases of 10 need room for 30.
    const needed = bag.getNeedBagGrid(item, count * number);
    if (bag.getLeftCount() >= needed) return true;
    queueErrorMessage(`背包空余格子不足${needed}个，无法进入`);
    return false;
  }

  protected override request(id: number, count: number) {
    return claim(new pb.OpenserverTreasureBuyReq({ id, count }));
  }
}
