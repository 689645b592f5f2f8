/*
 * Confirms and sends a sale whose item, count and type are fixed at opening. After an answer the
 * order is rewards, the opener's callback, the merchant's mark, then closing.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import { itemSkin } from '../../base/itemSkin';
import { claim } from '../../core/claim';
import { NpcSellItemType } from '../../shell/constants/itemKinds';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { formatBigNumber } from '../../shell/text/numberTexts';

/** Sells all that the player has of one thing. */
export class StoreSaleComfirmDlg extends BaseDialog {
  declare lblConfirm: Label;
  declare lblTotalPrice: Label;
  declare imgTotalMoneyIcon: ImageView;

  constructor(
    private readonly item: Data.Item,
    private readonly count: number,
    private readonly itemType: number,
    private readonly afterSell: () => void,
  ) {
    super();
  }

  protected override onCreate(): void {
    const { item, count } = this;
    const [price] = item.sellGet;
    this.lblConfirm.text = `确认出售${item.name}x${count}`;
    this.imgTotalMoneyIcon.skin = itemSkin(price?.key);
    // A price of 5 for 12 pieces shows 60.
    this.lblTotalPrice.text = formatBigNumber((price?.value ?? 0) * count);
  }

  protected async onBtnSellClick(): Promise<void> {
    // With nothing to sell, the dialog closes without a request.
    if (this.count <= 0) {
      this.close();
      return;
    }
    const answer = await claim(new pb.StoreSellGoodsReq({ goodsList: this.goodsList }));
    // Without an answer the dialog stays open and the opener's list is left alone.
    if (!answer) return;
    const { show, store } = gameGlobal.manager;
    if (!(await show.popReceiveRewardsDlg(answer.goodsChanges!))) queueErrorMessage('出售失败');
    this.afterSell();
    store.updateNpcMark();
    // The dialog may have been closed during either wait above.
    if (!this.destroyed) this.close();
  }

  /** Runes are single pieces. */
  private get goodsList() {
    const { item, count, itemType } = this;
    if (itemType !== NpcSellItemType.ZODIAC) return [{ type: item.type, ids: [item.idx], count }];
    // These pieces are sent by their own ids, and the number sent is that of the ids, not the
    // count shown. The spread gives the request an array of its own, apart from the player's bag.
    const ids = gameGlobal.manager.player.me.zodiacs.itembagMap[item.idx] ?? [];
    return ids.length ? [{ type: itemType, ids: [...ids], count: ids.length }] : [];
  }
}
