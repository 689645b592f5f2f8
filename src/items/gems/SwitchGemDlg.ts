/*
 * Offers gems of the bag for one slot, with one cell for the best colour of each group. `refresh`
 * builds the list from the gems whose `pos` is 0, and a tap hands the gem and `slotId` on to
 * `EquipGemTipsDlg` without changing anything here. Once a gem is put in, the dialog closes; when
 * gems change or go, it fills its list again.
 */
import type { Label, ListCell } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { openScreen } from '../../core/link/openScreen';
import type { GemItem } from '../../core/player/collections/GemItem';
import { GemTipsMode } from '../../shell/constants/itemKinds';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BaseIcon } from '../icons/BaseIcon';
import { bestOfEachGroup } from './bestOfEachGroup';

interface GemCell extends ListCell {
  viewIcon: BaseIcon;
  imgLock: ImageView;
  imgUp: ImageView;
  lblCount: Label;
}

/** What may be put into a slot: of each kind the best. */
export class SwitchGemDlg extends BaseDialog {
  override _modelEvents = [GameEvent.ON_GEM_EQUIPED, GameEvent.ON_GEM_CHANGED, GameEvent.ON_GEM_REMOVED];
  declare lstItem: List;

  constructor(
    private readonly slotId = 0,
    /** Colour of the gem that is there; 0 for an empty slot. */
    private readonly compareColor = 0,
  ) {
    super();
  }

  protected override onCreate(): void {
    this.refresh();
    // The guide gets a function rather than a cell, so the cell is looked up at the moment the
    // guide asks for its index.
    gameGlobal.manager.guide.registCompFun(
      GuideTargetId.EQUIP_GEM_SWITCH_BAG_LIST_ITEM,
      this.lstItem,
      (index) => this.lstItem.getCell(index),
    );
  }

  protected onLstItemRender({ viewIcon, imgLock, imgUp, lblCount }: GemCell, index: number): void {
    const gem = this.lstItem.getItem(index) as GemItem;
    const { gems } = gameGlobal.manager.player.me;
    viewIcon.data = gem.itemConfig;
    viewIcon.showItemInfo = false;
    imgLock.visible = gem.lock;
    // With a `compareColor` of 3 the arrow shows from colour 4 on; a gem of the same colour gets
    // none.
    imgUp.visible = gem.color > this.compareColor;
    // Counts the gems of the bag with the same `configId`, since the cell stands for all of them.
    // Lower colours of the group have no cell and aren't counted.
    lblCount.text = String(gems.filter(({ pos, configId }) => !pos && configId === gem.configId).length);
  }

  protected onLstItemCellClick(_event: unknown, index: number): void {
    const gem = this.lstItem.getItem(index) as GemItem;
    void openScreen('EquipGemTipsDlg', 'popup', {
      params: [GemTipsMode.INLAY, gem, this.slotId],
    });
  }

  protected onGemEquiped(): void {
    this.close();
  }
  protected onGemChanged(): void {
    this.callLater(this.refresh);
  }
  protected onGemRemoved(): void {
    this.callLater(this.refresh);
  }

  private refresh(): void {
    this.lstItem.data = bestOfEachGroup(gameGlobal.manager.player.me.gems.filter(({ pos }) => pos === 0));
  }
}
