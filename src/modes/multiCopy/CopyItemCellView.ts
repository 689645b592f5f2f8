/*
 * Draws one ticket in the list of copies: its icon, the mark of the chosen one and the owned
 * count, green from one upwards and red at zero.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { BaseIcon } from '../../items/icons/BaseIcon';
import { getOwnedCount } from '../../shell/costs';

const countColors = { some: '#11eb00', none: '#e10808' } as const;

/** The ticket to a kind of copy, and how many the player has. */
export class CopyItemCellView extends CellView {
  declare imgSelect: ImageView;
  declare viewIcon: BaseIcon;
  declare lblCount: Label;

  override updateData({ itemId }: Data.MultiPlayerCopyRandomScene): void {
    // Counted afresh on every update, so refreshing the list is enough after the bag has changed.
    const owned = getOwnedCount(itemId);
    this.imgSelect.visible = this.isChosen;
    this.viewIcon.showItem(itemId);
    this.lblCount.text = String(owned);
    this.lblCount.color = owned > 0 ? countColors.some : countColors.none;
  }
}
