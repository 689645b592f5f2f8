/*
 * Draws one pack for money: background by kind, name, goods, purchases left and the button. What
 * is left comes from the shop manager at the time of the update, so the cell has to be updated
 * again after a purchase.
 */
import type { Data } from '#data';
import type { Box, Label } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { NewItemIcon } from '../../items/icons/NewItemIcon';
import { gameGlobal } from '../../shell/gameGlobal';
import { PricedCellView } from '../shared/PricedCellView';
import { InfrequentShopPackType } from './InfrequentShopPackType';

const { DAILY, WEEKLY, MONTHLY, LIMITED, SECOND_DAILY } = InfrequentShopPackType;
const grounds: Readonly<Record<number, string>> = {
  [DAILY]: 'meiri',
  [SECOND_DAILY]: 'meiri',
  [WEEKLY]: 'meizhou',
  [MONTHLY]: 'meiyue',
  [LIMITED]: 'xianding',
};

/** A pack with its goods, its price and how often it can still be bought. */
export class InfrequentShopPackView extends PricedCellView {
  declare imgBg: ImageView;
  declare lblName: Label;
  declare lblTimes: Label;
  declare boxRewards: Box;

  override updateData(pack: Data.InfrequentShop): void {
    const left = gameGlobal.manager.infrequentShop.getLeftCount(pack.id);
    // Kinds without a ground of their own, such as STANDING, get that of the daily packs.
    this.imgBg.skin = `infrequentShop/img_${grounds[pack.type] ?? 'meiri'}bg.d.png`;
    this.lblName.text = pack.name;
    this.lblTimes.text = `${left}/${pack.buyCount}`;
    NewItemIcon.drawChildsInBox(this.boxRewards, pack.changelessReward);
    this.btnGet.disabled = left <= 0;
    // While the pack can be bought the label is empty and the price row is shown; sold out, the
    // label says so and the row is 0.
    this.btnGet.label = left > 0 ? '' : '已购买';
    void this.showPrice(left > 0 ? pack.rechargeId : 0);
  }
}
