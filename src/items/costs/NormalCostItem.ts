import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { CountWatcher } from '../../core/player/collections/ItemCollection';
import { getOwnedCount, isNotMoney } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import type { BaseIcon } from '../icons/BaseIcon';
import { type Cost, costOf, enoughColor, lackColor } from './costOf';

/** A price with what the player has of it; the number follows the bag while the cell is seen. */
export class NormalCostItem extends CellView implements CountWatcher {
  declare viewIcon: BaseIcon;
  declare lblCount: Label;

  enoughColor = enoughColor;
  lackColor = lackColor;
  private needed = 0;
  private watchedId = 0;
  /** Of money only the price is told. */
  private showsOnlyNeed = false;

  get isEnough(): boolean {
    return this.lblCount.color === this.enoughColor;
  }

  override updateData(cost: Cost | null): void {
    const price = costOf(cost);
    if (!price) return;
    const { itemId, needed } = price;
    this.viewIcon.stopPenetrate = true; // a tap on the row around it may mean something else
    this.viewIcon.showItem(itemId);
    this.needed = needed;
    this.showsOnlyNeed = !isNotMoney(itemId);
    this.updateCount(getOwnedCount(itemId));
    this.watchedId = this.showsOnlyNeed ? 0 : itemId;
    this.watch();
  }

  updateCount(held: number): void {
    const { lblCount, needed } = this;
    const need = formatBigNumber(needed);
    lblCount.color = held >= needed ? this.enoughColor : this.lackColor;
    lblCount.text = this.showsOnlyNeed ? need : `${formatBigNumber(held)}/${need}`;
  }

  reset(): void {
    this.viewIcon.clear();
    this.lblCount.text = '';
    this.watchedId = 0;
    this.watch();
  }

  protected override displayChanged(): void {
    super.displayChanged();
    // Out of sight it has missed what happened meanwhile.
    if (this.watchedId && this.watch()) this.updateCount(getOwnedCount(this.watchedId));
  }

  private watch(): boolean {
    const watches = this.displayed && this.watchedId > 0;
    const { items } = gameGlobal.manager.player.me;
    if (watches) items.createUpdateHander(this.watchedId, this);
    else items.disposeUpdateHander(this);
    return watches;
  }
}
