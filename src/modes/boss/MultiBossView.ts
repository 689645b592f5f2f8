/*
 * Shows a list of boss ids, not of records; an id is in it while the manager's detail has a truthy
 * status. The first load fills the list, and from then on each update either redraws one cell or
 * builds the list anew.
 */
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { bossRows } from './MultiBossManager';

/** The bosses that are open to the player, a card each. */
export class MultiBossView extends View {
  override _modelEvents = [GameEvent.UPDATE_MULTIBOSS];
  declare lstBoss: List;

  private isLoaded = false;

  protected override onCreate(): void {
    void this.load();
  }

  onUpdateMultiBossData(bossId: number): void {
    if (!this.isLoaded) return;
    const index = this.lstBoss.data.indexOf(bossId);
    const isOpen = Boolean(gameGlobal.manager.multiBoss.getDetail(bossId)?.status);
    // Being listed is compared with being open. When they differ, the boss has to enter or leave
    // the list, so one cell isn't enough.
    if (index >= 0 === isOpen) this.lstBoss.updateItem(index);
    else this.showBosses();
  }

  private async load(): Promise<void> {
    // A failed load has told the player.
    await gameGlobal.manager.multiBoss.prepareData().catch(() => {});
    if (this.destroyed) return;
    this.isLoaded = true;
    this.showBosses();
  }

  private showBosses(): void {
    const { multiBoss } = gameGlobal.manager;
    this.lstBoss.data = bossRows()
      .map(({ id }) => id)
      .filter((id) => multiBoss.getDetail(id)?.status);
  }
}
