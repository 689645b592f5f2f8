import { getOwnedCount } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { SoulCellView } from './SoulCellView';

/** A soul of the bag, and the choice that it can join. */
export interface Material {
  itemId: number;
  selection: Set<number>;
}

/** A soul that can be recycled, with all that the player has of it. */
export class DemonMaterialItem extends SoulCellView {
  private selection = new Set<number>();

  override updateData({ itemId, selection }: Material): void {
    this.selection = selection;
    this.showOwned(itemId, selection.has(itemId));
  }

  protected showOwned(itemId: number, isSelected: boolean): void {
    this.showSoul(itemId);
    this.viewIcon.count = getOwnedCount(itemId);
    this.imgSelect.visible = isSelected;
  }

  protected override choose(): void {
    const { itemId, selection } = this;
    if (!selection.delete(itemId)) selection.add(itemId);
    this.imgSelect.visible = selection.has(itemId);
    eventBus.event(GameEvent.DEMON_SELECT_CHANGED);
  }
}
