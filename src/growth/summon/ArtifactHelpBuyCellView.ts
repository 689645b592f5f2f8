/*
 * Draws one pack in a list cell: its items, the purchases left, and a price in ingots or in money.
 * `updateData` first resets what depends on the way of paying, then fills in the ingot price at
 * once, or waits for the recharge row and writes the money on the button. Both ways end in
 * `showListPrice`, which works the full price out from the reduced one.
 */
import { Data } from '#data';
import { type Box, type Label, reportError } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { itemSkin } from '../../base/itemSkin';
import { LatestOnly } from '../../base/LatestOnly';
import { ItemIcon } from '../../items/icons/ItemIcon';
import type { ListPrice } from '../../items/rewards/ListPrice';
import { CurrencyId } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { toFixedText } from '../../shell/text/numberTexts';

const gap = 2;

/** A pack of draw items with its price, and how many of it are left. */
export class ArtifactHelpBuyCellView extends CellView {
  declare boxAward: Box;
  declare btnGet: Button;
  declare boxPrice: Box;
  declare imgPrice: ImageView;
  declare lblPrice: Label;
  declare viewListPrice: ListPrice;
  declare lblLimit: Label;
  declare imgGeted: ImageView;

  private readonly latest = new LatestOnly(this);

  override updateData(pack: Data.ArtifactHelp): void {
    const { id, item, purchaseLimit } = pack;
    // A pack without a record counts as bought 0 times; with a limit of 5 and 2 bought, 3 are
    // left.
    const left = purchaseLimit - (gameGlobal.manager.artifactSummon.getHelpInfo(id)?.num ?? 0);
    const isLeft = left > 0;
    ItemIcon.drawChildsInBox(this.boxAward, item, true, false);
    this.imgGeted.visible = !isLeft;
    this.btnGet.visible = this.lblLimit.visible = isLeft;
    this.lblLimit.text = `限购：${left}/${purchaseLimit}`;
    // The cell may have shown another pack before, so its label and list price go before the new
    // price is known.
    this.btnGet.label = '';
    this.boxPrice.visible = isLeft && !pack.rechargeId;
    this.viewListPrice.show(null);
    const price = isLeft && pack.rechargeId ? Data.getRechargeCzAsync(pack.rechargeId) : null;
    if (isLeft && !pack.rechargeId) this.showIngots(pack);
    // A null price takes the same way through `latest`, so an update without a money price also
    // counts as the newest one; the null row then shows nothing.
    this.latest.of(Promise.resolve(price)).then((row) => row && this.showMoney(pack, row), reportError);
  }

  private showIngots({ cost, discount }: Data.ArtifactHelp): void {
    const { imgPrice, lblPrice, boxPrice } = this;
    imgPrice.skin = itemSkin(CurrencyId.INGOT);
    lblPrice.text = String(cost);
    // Measured after the text is set, because the width follows the digits.
    boxPrice.width = imgPrice.width + gap + lblPrice.textWidth;
    this.showListPrice(cost, discount, CurrencyId.INGOT);
  }

  private showMoney({ discount }: Data.ArtifactHelp, { money }: Data.RechargeCz): void {
    this.btnGet.label = `${money}元`;
    this.showListPrice(money, discount);
  }

  /** The discount is in hundredths of the full price: 85 is "8.5折". */
  private showListPrice(price: number, discount: number, itemId?: number): void {
    // Zero stands for no discount, and would be the divisor below.
    if (!discount) return;
    // Rounded up to a whole number: 60 at a discount of 85 gives 6000 / 85 = 70.6, shown as 71.
    const value = Math.ceil((100 * price) / discount);
    this.viewListPrice.show({ value, itemId, discount: `${toFixedText(discount / 10, 1)}折` });
  }
}
