/*
 * Lists the gems that gemsInBag answers, marks the locked ones and leads on to the smelting
 * dialog. The list is filled when the dialog is created and again after a gem event, and
 * onLstItemRender then draws each cell from the list's own data.
 */
import type { ListCell } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { hideWhileOpen } from '../../core/hideWhileOpen';
import type { GemItem } from '../../core/player/collections/GemItem';
import { GameEvent } from '../../shell/eventBus';
import { ui } from '../../shell/ui';
import type { BaseIcon } from '../icons/BaseIcon';
import { GemSmeltDlg } from './GemSmeltDlg';
import { gemsInBag } from './gemsInBag';

/** The gems that are in no slot. */
export class GemBagDlg extends BaseDialog {
  override _modelEvents = [GameEvent.ON_GEM_CHANGED, GameEvent.ON_GEM_REMOVED];
  declare lstItem: List;

  protected override onCreate(): void {
    this.refresh();
  }

  protected onLstItemRender(
    cell: ListCell & { viewIcon: BaseIcon; imgLock: ImageView },
    index: number,
  ): void {
    const gem = this.lstItem.getItem(index) as GemItem;
    cell.viewIcon.data = gem;
    // Set for unlocked gems too, because a cell may have shown a locked one before.
    cell.imgLock.visible = gem.lock;
  }

  protected onBtnSmeltClick(): void {
    void hideWhileOpen(this, ui.popup(GemSmeltDlg));
  }

  protected onGemChanged(): void {
    this.callLater(this.refresh);
  }
  protected onGemRemoved(): void {
    this.callLater(this.refresh);
  }

  private refresh(): void {
    // Replaces the whole list, so a changed gem and a removed one need no separate handling.
    this.lstItem.data = gemsInBag();
  }
}
