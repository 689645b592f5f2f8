/*
 * Draws one discounted pack in one of three states: on sale, bought or empty. The owner fills it
 * through show, which takes the bought state from the manager; a purchase from the button ends in
 * show again, so the manager's list of bought ids stays the only source of that state.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { itemSkin } from '../../base/itemSkin';
import { View } from '../../base/View';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import type { ListPrice } from '../../items/rewards/ListPrice';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';

/** A pack that is cheaper for some days; nothing where the theme has none. */
export class TimeDiscountCellView extends View {
  declare lblHead: Label;
  declare item: ItemIcon;
  declare viewBefore: ListPrice;
  declare imgCurMoneyIcon: ImageView;
  declare lblCurPrice: Label;
  declare btnGet: Button;
  declare imgBuyed: ImageView;
  private pack: Data.TimeDiscount | null = null;

  /**
   * Every part is set on each call, null included, because a cell is used again for other packs
   * and would otherwise keep the former one's goods or price.
   */
  show(pack: Data.TimeDiscount | null): void {
    this.pack = pack;
    const [reward] = pack?.reward ?? [];
    const isBought = pack !== null && gameGlobal.manager.timeDiscount.hasBuy(pack.id);
    const isOnSale = pack !== null && !isBought;
    this.lblHead.text = pack?.name ?? '';
    this.item.showItem(reward?.key ?? 0);
    this.item.count = reward?.value ?? 0;
    this.imgBuyed.visible = isBought;
    for (const part of [this.btnGet, this.imgCurMoneyIcon, this.lblCurPrice]) part.visible = isOnSale;
    this.showPrice(isOnSale ? pack : null);
  }

  protected async onBtnGetClick(): Promise<void> {
    const { pack } = this;
    if (!pack) return;
    await gameGlobal.manager.timeDiscount.reqBuy(pack.id);
    // The cell may have been given another pack during the request; drawing the bought one then
    // would put it in the wrong place.
    if (!this.destroyed && this.pack === pack) this.show(pack);
  }

  private showPrice(pack: Data.TimeDiscount | null): void {
    const [cost] = pack?.cost ?? [];
    const [before] = pack?.originalCost ?? [];
    this.imgCurMoneyIcon.skin = cost ? itemSkin(cost.key) : '';
    this.lblCurPrice.text = cost ? formatBigNumber(cost.value) : '';
    // The old price needs both a discount other than zero and an original cost. The discount is
    // stored in hundredths of the number shown, so 850 reads as 8.5折.
    const price = pack?.discount && before;
    this.viewBefore.show(
      price ? { value: price.value, itemId: price.key, discount: `${pack.discount / 100}折` } : null,
    );
  }
}
