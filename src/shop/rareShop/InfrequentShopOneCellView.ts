/*
 * Draws one blind box with its name, the purchases left and a button for buying. The counts come
 * from the shop manager at each update, while the rocking starts once on creation and keeps itself
 * going.
 */
import type { Data } from '#data';
import { Ease, type Label, Tween } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { gameGlobal } from '../../shell/gameGlobal';
import { PricedCellView } from '../shared/PricedCellView';

const swingDegrees = 10;
const swingMs = 800;

/** A blind box that rocks as if something wanted out. */
export class InfrequentShopOneCellView extends PricedCellView {
  declare imgBox: ImageView;
  declare lblName: Label;
  declare lblTimes: Label;

  protected override onCreate(): void {
    this.imgBox.rotation = -swingDegrees;
    this.swing(swingDegrees);
  }

  override updateData(pack: Data.InfrequentShop, index: number): void {
    const { infrequentShop } = gameGlobal.manager;
    const left = infrequentShop.getLeftCount(pack.id);
    // The free times are shared by all boxes, so a box that is sold out must be ruled out first.
    // Sold out or free, it gets price row 0.
    const isFree = left > 0 && infrequentShop.freeTimes > 0;
    this.imgBox.skin = `infrequentShop/img_libao${index + 1}.png`;
    this.lblName.text = pack.name;
    this.lblTimes.text = `${left}/${pack.buyCount}`;
    this.btnGet.disabled = left <= 0;
    this.btnGet.label = left <= 0 ? '已购买' : isFree ? '0元' : '购买';
    void this.showPrice(left > 0 && !isFree ? pack.rechargeId : 0);
  }

  /**
   * The end of one swing starts the next to the other side: from -10 to 10 degrees in 800 ms, then
   * back.
   */
  private swing(degrees: number): void {
    const complete = () => this.swing(-degrees);
    Tween.to(this.imgBox, { rotation: degrees }, swingMs, { ease: Ease.strongInOut, complete });
  }
}
