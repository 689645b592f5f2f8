/*
 * Base of the soul cells: it wires the button over the cell to a tap and a long press and keeps
 * the id of the soul shown. Subclasses call showSoul when they get data and decide in choose()
 * what a tap does.
 */
import { Data } from '#data';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { openItemTips } from '../../items/icons/itemTips';
import { tapOrHold } from '../shared/tapOrHold';

/** A soul: a tap chooses it, a long press tells what it is. */
export abstract class SoulCellView extends CellView {
  declare viewIcon: ItemIcon;
  declare imgSelect: ImageView;
  declare btnHold: Button;

  protected itemId = 0;

  protected abstract choose(): void;

  protected override createChildren(): void {
    super.createChildren();
    tapOrHold(
      this.btnHold,
      this,
      () => this.choose(),
      () => openItemTips(Data.getItem(this.itemId)!),
    );
  }

  protected showSoul(itemId: number): void {
    this.itemId = itemId;
    this.viewIcon.showItem(itemId);
  }
}
