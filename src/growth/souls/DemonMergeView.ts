/*
 * Lists the current NPC's souls by whether they can be merged and offers the chosen one's recipe
 * in the panel below. It needs no load of its own, because recipes are in the soul rows and counts
 * come from the bag. After a successful merge the list is sorted again with the same soul still
 * chosen.
 */
import type { Data } from '#data';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import { checkItemEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import type { GrowPanel } from '../shared/GrowPanel';

/** Makes souls of others. */
export class DemonMergeView extends View {
  override _modelEvents = [GameEvent.DEMON_SELECT_CHANGED];

  declare lstSouls: List;
  declare viewGrow: GrowPanel;

  private selectedId = 0;

  awaken(): void {
    this.refresh();
  }

  protected override onCreate(): void {
    // Redraws counts and badges when the bag changes; the order stays until the next refresh().
    keepFresh(this, () => this.lstSouls.refresh(), GameEvent.ITEM_CHANGED);
  }

  /** Only a soul of this tab has the mark. */
  onDemonSelectChanged(itemId: number, isMerge = false): void {
    if (!this.displayed || !this.visible) return;
    // A choice without the flag deselects: 0 matches no soul, and the next refresh() starts with
    // the first one.
    this.select(isMerge ? itemId : 0);
  }

  private refresh(): void {
    const { demonLock } = gameGlobal.manager;
    const souls = demonLock
      .getDemonLockListByNpcId()
      .sort(
        (one, other) =>
          Number(demonLock.isMergeFull(other)) - Number(demonLock.isMergeFull(one)) ||
          one.itemId - other.itemId,
      );
    this.lstSouls.data = souls;
    this.select(this.selectedId || (souls[0]?.itemId ?? 0));
  }

  private select(itemId: number): void {
    const souls = this.lstSouls.data as Data.DemonAtlas[];
    const index = souls.findIndex((soul) => soul.itemId === itemId);
    this.selectedId = itemId;
    this.lstSouls.selectedIndex = index;
    // Comes after selectedIndex, which the cells read for their mark.
    this.lstSouls.refresh();
    const soul = souls[index];
    // Shown even without a soul: the badge is forced off, there are no costs, and a press asks the
    // player to choose first.
    this.viewGrow.show({
      label: '合成',
      badge: soul ? undefined : false,
      costs: soul?.mergeItems,
      take: () => (soul ? this.merge(soul) : queueMessage('请先选择元魂')),
      lack: ({ key, value }) => checkItemEnough(key, value, { tip: true }),
    });
  }

  private async merge({ itemId }: Data.DemonAtlas): Promise<void> {
    // A refused merge changes nothing, and a view destroyed meanwhile must not be redrawn.
    if ((await gameGlobal.manager.demonLock.reqDemonMerge(itemId)) && !this.destroyed) this.refresh();
  }
}
