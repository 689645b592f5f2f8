/*
 * Shows the bag by tabs and sells no cells itself: enlarging it spends `expansionItem` through a
 * dialog that asks for the number. Opening, a change of tab and a successful expansion redraw at
 * once, while changes of goods go through `refreshLater`. The bag manager owns capacity and free
 * cells; the dialog reads them anew on each drawing and after each wait.
 */
import { Data, gameConf } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import type { Tab } from '../../base/component/Tab';
import { confirmed } from '../../base/DialogResult';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { hideWhileOpen } from '../../core/hideWhileOpen';
import { openScreen } from '../../core/link/openScreen';
import { checkItemEnough, getOwnedCount } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { expansionItem } from './BagManager';
import type { BagUseItemParam } from './BagUseItemDlg';
import { bagTabs, sortEntries } from './bagEntries';

const openingLog = 117;
const expansionBadges = [60];
const TEXT_FULLY_EXPANDED = '达到扩容上限';

/** Everything that the player carries. */
export class BagDlg extends BaseDialog {
  override _modelEvents = [
    GameEvent.ITEM_CHANGED,
    GameEvent.USER_PROP_CHANGED,
    GameEvent.ITEM_BINDING_CHANGE,
    GameEvent.EQUIP_CHANGED,
    GameEvent.ZODIACS_CHANGED,
    GameEvent.INHERIT_CHANGED,
  ];
  declare lstPage: Tab;
  declare lstItem: List;
  declare lblBagCount: Label;
  declare btnKuorong: Button;

  protected override onCreate(): void {
    gameGlobal.manager.system.sendOpenUiLogRpt(openingLog);
    this.refresh();
    gameGlobal.manager.guide.registCompFun(GuideTargetId.BAG_LIST_ITEM, this.lstItem, (index) =>
      this.lstItem.getCell(index),
    );
  }

  protected onLstPageChange(): void {
    this.refresh();
    // Only a change of tab goes back to the top; a redraw after new goods doesn't ask for it.
    this.lstItem.scrollTo(0);
  }

  protected onBtnSmeltClick(): void {
    void hideWhileOpen(this, openScreen('SmeltDlg', 'popup', { popupNoMask: false }));
  }

  protected async onBtnKuorongClick(): Promise<void> {
    const data = Data.getItem(expansionItem);
    if (!data) return;
    if (missingCells() === 0) {
      queueMessage(TEXT_FULLY_EXPANDED);
      return;
    }
    if (!checkItemEnough(expansionItem, 1, { tip: true, openStore: true })) return;
    // Neither more than fit nor more than the player owns: 3 missing cells and 10 items allow 3.
    const maxBuyNum = Math.min(missingCells(), getOwnedCount(expansionItem));
    const param: BagUseItemParam = { data, maxBuyNum };
    const dialog = await openScreen('BagUseItemDlg', 'popup', { params: [param] });
    // A dialog that didn't open gives an empty object, so nothing is expanded, just as after a
    // cancel or a count of 0.
    const { result, data: count } = (await dialog?.wait<number>()) ?? {};
    if (result === confirmed && count && !this.destroyed) await this.expand(count);
  }

  private async expand(count: number): Promise<void> {
    // Counted again, because the bag may have grown while the player was choosing. If 5 were
    // chosen and 3 are still missing, 3 are requested.
    const missing = missingCells();
    if (missing <= 0) {
      queueMessage(TEXT_FULLY_EXPANDED);
      return;
    }
    if (!(await gameGlobal.manager.bag.reqBagExpandLimit(Math.min(count, missing)))) return;
    queueMessage('扩容成功');
    // The badge is updated even when the dialog has been closed meanwhile; only the drawing needs
    // it open.
    eventBus.event(GameEvent.BADGE_UPDATE, expansionBadges);
    if (!this.destroyed) this.refresh();
  }

  private refresh(): void {
    const { bag } = gameGlobal.manager;
    // An index without a tab falls back to the first one.
    const { list, empty } = bagTabs[this.lstPage.selectedIndex] ?? bagTabs[0]!;
    (this.lstItem.emptyView as Label).text = empty;
    this.lstItem.data = sortEntries(list());
    // A capacity of 60 with 15 cells free reads '45/60'. If the free count is negative, the first
    // number exceeds the second.
    this.lblBagCount.text = `${bag.bagCapacity - bag.getLeftCount()}/${bag.bagCapacity}`;
    this.btnKuorong.badge = missingCells() > 0 && getOwnedCount(expansionItem) > 0;
  }

  // In a fight goods come several times a second: one drawing a frame is enough.
  private refreshLater(): void {
    this.callLater(this.refresh);
  }
  protected onItemChanged = this.refreshLater;
  protected onUserPropChanged = this.refreshLater;
  protected onItemBindingChange = this.refreshLater;
  protected onEquipChanged = this.refreshLater;
  protected onZodiacsChanged = this.refreshLater;
  protected onInheritChanged = this.refreshLater;
}

/**
 * A capacity above the maximum counts as 0 missing, never as a negative number.
 */
const missingCells = (): number => Math.max(0, Number(gameConf.pkgMax) - gameGlobal.manager.bag.bagCapacity);
