/*
 * Draws a soul that can be merged, with the owned count and a badge when its materials suffice.
 * Unlike its base it leaves the shared set alone: the list's single selection decides the mark.
 */
import type { Data } from '#data';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { DemonMaterialItem } from './DemonMaterialItem';

/** A soul that can be made of others. */
export class DemonMergeItem extends DemonMaterialItem {
  /**
   * The base takes a Material here while this list holds soul rows, hence the wide type and the
   * cast.
   */
  override updateData(soul: unknown): void {
    const row = soul as Data.DemonAtlas;
    this.showOwned(row.itemId, this.isChosen);
    this.badge = gameGlobal.manager.demonLock.isMergeFull(row);
  }

  protected override choose(): void {
    this.imgSelect.visible = true;
    // The flag tells DemonMergeView that the choice comes from its own cells.
    eventBus.event(GameEvent.DEMON_SELECT_CHANGED, [this.itemId, true]);
  }
}
