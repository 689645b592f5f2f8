/*
 * Draws one cell of the smelting grid from a piece and its selected flag. updateData sets every
 * part anew, for null too, so a cell that is used again shows nothing of its former piece.
 */
import type { Box, Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { EquipItem } from '../../core/player/collections/EquipItem';
import { gameGlobal } from '../../shell/gameGlobal';
import { describeStage } from '../bag/BagItemCellView';
import type { ItemIcon } from '../icons/ItemIcon';

export interface SmeltCell {
  equip: EquipItem;
  /**
   * SmeltDlg flips this in place and then has the cell drawn again.
   */
  selected: boolean;
}

/** A piece that can be smelted, or an empty place. */
export class CanSmeltEquipCellView extends CellView {
  declare viewIcon: ItemIcon;
  declare lblStage: Label;
  declare boxNotUse: Box;
  declare imgSelect: ImageView;

  override updateData(cell: SmeltCell | null): void {
    const piece = cell?.equip ?? null;
    const { viewIcon } = this;
    this.mouseEnabled = piece !== null;
    viewIcon.data = piece;
    viewIcon.showItemInfo = viewIcon.showCount = false;
    viewIcon.showEquipUpIcon(piece);
    this.lblStage.text = piece ? describeStage(piece) : '';
    // A piece of exactly the player's level is not marked. The mark doesn't keep a piece from
    // being selected.
    this.boxNotUse.visible = piece !== null && piece.level > gameGlobal.manager.player.me.level;
    this.imgSelect.visible = cell?.selected ?? false;
  }
}
