/*
 * Lets the player mark souls of the bag, shows what they would give and recycles them. One set of
 * ids is the shared state: each cell gets it with its data, changes it at a tap and sends an
 * event, upon which the rewards and the tick box are worked out again. Changes in the bag rebuild
 * the list and drop ids that are gone.
 */
import { Data } from '#data';
import type { CheckBox } from '../../base/component/CheckBox';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import { ItemType } from '../../shell/constants/itemKinds';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitRepeatListWidth } from '../../shell/listLayout';
import { queueMessage } from '../../shell/messages';
import type { Material } from './DemonMaterialItem';
import { recyclingYield } from './recyclingYield';

/** Recycles souls; always all that there are of a kind. */
export class DemonSellView extends View {
  override _modelEvents = [GameEvent.DEMON_SELECT_CHANGED];

  declare lstSouls: List;
  declare lstRewards: List;
  declare chkAll: CheckBox;

  /**
   * The cells hold this very set, so it is emptied or filled in place, not replaced.
   */
  private readonly selection = new Set<number>();

  /** Fights bring souls while it is open. */
  protected override onCreate(): void {
    keepFresh(this, () => this.refresh(), GameEvent.ITEM_CHANGED);
  }

  onDemonSelectChanged(): void {
    if (this.displayed && this.visible) this.showRewards();
  }

  protected onChkAllChange(): void {
    // With three souls marked, unmarking one clears the tick from code. Without this return, that
    // change would be taken for the player's and unmark the other two.
    if (this.chkAll.selected === this.isAllChosen) return; // it has followed the cells
    this.selection.clear();
    if (this.chkAll.selected) for (const { itemId } of this.souls) this.selection.add(itemId);
    this.lstSouls.refresh();
    this.showRewards();
  }

  protected async onBtnSellClick(): Promise<void> {
    const ids = [...this.selection];
    if (ids.length === 0) queueMessage('暂无元魂回收');
    else if (await gameGlobal.manager.demonLock.reqDemonSell(ids)) this.selection.clear();
  }

  private get souls(): Material[] {
    return this.lstSouls.data as Material[];
  }
  private get isAllChosen(): boolean {
    // With an empty list both sizes are 0, which must not count as all chosen.
    return this.selection.size > 0 && this.selection.size === this.souls.length;
  }

  /**
   * Ids that are gone have to leave the set before showRewards, since isAllChosen compares its
   * size with that of the list.
   */
  private refresh(): void {
    const { selection } = this;
    const souls = gameGlobal.manager.bag.getItemListByType(ItemType.soul);
    this.lstSouls.data = souls.map(({ itemId }): Material => ({ itemId, selection }));
    // Others may have gone meanwhile.
    for (const id of [...selection]) if (!souls.some(({ itemId }) => itemId === id)) selection.delete(id);
    this.showRewards();
  }

  private showRewards(): void {
    const { lstRewards, selection } = this;
    // A soul without a row gives nothing; the others give their yield times the owned count.
    const chosen = [...selection].map((id) => ({ row: Data.getDemonAtlas(id), count: getOwnedCount(id) }));
    const rewards = recyclingYield(chosen);
    fitRepeatListWidth(rewards, lstRewards, lstRewards.cellWidth, lstRewards.parent!.width);
    lstRewards.data = rewards;
    this.chkAll.selected = this.isAllChosen;
  }
}
