/*
 * Fills one cell of the bag from an item or from null. Equipment gets its stage as text and a mark
 * when its level is too high; other goods show what their icon offers.
 */
import type { Box, Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import { EquipItem } from '../../core/player/collections/EquipItem';
import { InheritItem } from '../../core/player/collections/InheritItem';
import type { ItemBase } from '../../core/player/collections/ItemBase';
import { growingEquipment } from '../../shell/constants/equipment';
import { gameGlobal } from '../../shell/gameGlobal';
import type { ItemIcon } from '../icons/ItemIcon';

/** Something that lies in the bag. */
export class BagItemCellView extends CellView {
  declare viewIcon: ItemIcon;
  declare lblStage: Label;
  /** The role can't wear it yet. */
  declare boxNotUse: Box;

  override updateData(item: ItemBase | null): void {
    const { viewIcon, boxNotUse, lblStage } = this;
    const piece = item instanceof EquipItem ? item : null;
    // Null makes an empty cell. Everything below is written in that case too, so a reused cell
    // keeps nothing of its last item.
    this.mouseEnabled = item !== null;
    viewIcon.data = item;
    viewIcon.showBagCount = true;
    viewIcon.isShowTipCount = true;
    // A piece tells its stage in place of its number.
    viewIcon.showCount = !piece && !(item instanceof InheritItem);
    viewIcon.showEquipUpIcon(piece);
    // A piece of level 80 is marked for a role of level 79, but no longer at 80.
    boxNotUse.visible = piece !== null && piece.level > gameGlobal.manager.player.me.level;
    lblStage.text = piece ? describeStage(piece) : '';
    this.badge = item?.canUse ?? false;
  }
}

/**
 * Growing equipment reads as complete whatever its stage; any other piece of stage 5 reads '5阶'.
 */
export const describeStage = ({ specialType, stage }: EquipItem): string =>
  specialType === growingEquipment ? '满阶' : `${stage}阶`;
