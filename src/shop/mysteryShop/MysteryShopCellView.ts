/*
 * Fills one cell of the mystery shop from a shelf entry, which holds just an id and a status.
 * Goods, price and discount come from the data table, and the full price is worked out from the
 * discounted one.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { itemSkin } from '../../base/itemSkin';
import type { NewItemIcon } from '../../items/icons/NewItemIcon';
import type { ListPrice } from '../../items/rewards/ListPrice';
import { formatBigNumber } from '../../shell/text/numberTexts';

/**
 * The status of goods already sold to the player; it must agree with the constant in
 * MysteryShopView.
 */
const bought = 1;

/** The discount is in parts of ten thousand; full prices are whole hundreds. */
export const fullPrice = (price: number, discount: number): number =>
  100 * Math.ceil((price * 100) / discount);
/** 3500 is 3.5 tenths of the full price. */
export const tenthsOf = (discount: number): number => Math.floor(discount / 100) / 10;

export class MysteryShopCellView extends CellView {
  declare fontDisc: Label;
  declare aniView: AniView;
  declare viewIcon: NewItemIcon;
  declare lblName: Label;
  declare imgCurMoneyIcon: ImageView;
  declare lblCurPrice: Label;
  declare boxOriPrice: ListPrice;
  declare btnGet: Button;

  override updateData({ id, status }: pb.MysteryShopItem): void {
    const row = Data.getMysteryShop(id);
    // Without a complete row the cell keeps whatever it showed before.
    if (!row?.cost || !row.reward) return;
    const { cost, reward, discount, frame } = row;
    this.fontDisc.text = `${tenthsOf(discount)}折`;
    this.aniView.visible = frame > 0;
    this.viewIcon.setData(reward.key, reward.value);
    this.lblName.text = Data.getItem(reward.key)?.name ?? '';
    this.imgCurMoneyIcon.skin = itemSkin(cost.key);
    this.lblCurPrice.text = formatBigNumber(cost.value);
    // A price of 360 at a discount of 3500 gives 36000 / 3500 = 10.3, rounded up to 11, hence
    // 1100.
    this.boxOriPrice.show({ value: fullPrice(cost.value, discount), itemId: cost.key });
    this.btnGet.disabled = status === bought;
    this.btnGet.label = status === bought ? '已购买' : '购买';
  }
}
