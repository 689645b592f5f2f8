import type { Box, Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { GemItem } from '../../core/player/collections/GemItem';
import type { BaseIcon } from '../icons/BaseIcon';

export interface GemSlot {
  gem: GemItem | undefined;
  level: number;
}

/** One of the four places for gems in a piece. */
export class GemSlotCellView extends CellView {
  declare viewIcon: BaseIcon;
  declare lblLevel: Label;
  declare btnSwitch: Button;
  /** Covers the whole cell of an empty slot. */
  declare boxAdd: Box;
  declare aniSelect: AniView;
  declare aniInlaid: AniView;

  override updateData({ gem, level }: GemSlot): void {
    const isSelected = this.isChosen;
    this.viewIcon.data = gem ?? null;
    // The first tap selects.
    this.viewIcon.showItemInfo = isSelected;
    this.lblLevel.text = gem ? `Lv.${level}` : '';
    this.btnSwitch.visible = gem !== undefined;
    this.boxAdd.visible = !gem;
    this.aniSelect.visible = isSelected;
  }
}
