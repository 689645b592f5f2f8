import { Data } from '#data';
import { NodeEvent, type PointerInput } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { openItemTips } from '../../items/icons/itemTips';

/** A soul: a tap chooses it, a long press tells what it is. */
export abstract class SoulCellView extends CellView {
  declare viewIcon: ItemIcon;
  declare imgSelect: ImageView;
  declare btnHold: Button;

  protected itemId = 0;
  /** The click that ends a long press is no tap. */
  private isHeld = false;

  protected abstract choose(): void;

  protected override createChildren(): void {
    super.createChildren();
    this.btnHold.holdClick = true;
    this.btnHold.on(NodeEvent.DOWN, this, () => {
      this.isHeld = false;
    });
    this.btnHold.on(NodeEvent.CLICK, this, this.onPress);
  }

  protected showSoul(itemId: number): void {
    this.itemId = itemId;
    this.viewIcon.showItem(itemId);
  }

  private onPress({ type }: PointerInput): void {
    if (type === NodeEvent.CLICK) {
      if (!this.isHeld) this.choose();
      return;
    }
    this.isHeld = true;
    this.btnHold.closeHoldClick();
    const item = Data.getItem(this.itemId);
    if (item) openItemTips(item);
  }
}
