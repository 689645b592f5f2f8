/*
 * Shows a ring of twelve places and keeps it in step with what the main role wears. The position
 * of a child stands for its animal, and refresh, the clicks and the badges all count from it. A
 * click leads to the tips of the worn rune or, for an empty place, to the choice from the bag.
 */
import { type Box, NodeEvent } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { acceptClick } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { mainRoleOwner } from '../../core/player/collections/EquipItem';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { findRune, openRuneChoice } from './heldRunes';
import type { ZodiacItmeView } from './ZodiacItmeView';

const badge = { wear: 9, compose: 10 } as const;

/** The runes that the role wears, one for each animal. */
export class ZodiacsEquipsDlg extends BaseDialog {
  override _modelEvents = [GameEvent.ZODIACS_CHANGED, GameEvent.BADGE_UPDATE];

  /** Animal t is child t - 1. */
  declare zodiacBox: Box;
  declare btnCompose: Button;

  onZodiacsChanged(): void {
    this.callLater(this.refresh);
  }
  onBadgeUpdate(...types: number[]): void {
    // The compose badge needs no redraw here, as its button is tied to the badge manager in
    // onCreate.
    if (types.includes(badge.wear)) this.callLater(this.refresh);
  }

  protected override onCreate(): void {
    this.slots.forEach((slot, index) => {
      slot.on(NodeEvent.CLICK, this, () => acceptClick(slot) && this.openRune(index + 1));
    });
    this.btnCompose.badgeStyle = { diffX: 10, diffY: -10 };
    gameGlobal.manager.badge.on(this.btnCompose, badge.compose);
    this.refresh();
  }

  protected onBtnComposeClick(): void {
    void openScreen('ZodiacComposeDlg', 'popup');
  }

  /**
   * The cast holds as long as the layout puts nothing but rune cells into this box; another child
   * would shift the animals after it.
   */
  private get slots(): readonly ZodiacItmeView[] {
    return this.zodiacBox.children as readonly ZodiacItmeView[];
  }

  private refresh(): void {
    this.slots.forEach((slot, index) => {
      const worn = findRune(index + 1, mainRoleOwner);
      if (worn) slot.setData(worn.itemId);
      else slot.setEmpty(index + 1);
      slot.badge = gameGlobal.manager.equip.checkCanEquipBetterZodiacs(index + 1);
    });
  }

  private openRune(type: number): void {
    // Looked up at the click, not at the last refresh, so it follows what is worn now. Child 0
    // asks for type 1, child 11 for type 12.
    const worn = findRune(type, mainRoleOwner);
    if (worn) void openScreen('ZodiacsEquipTipsDlg', 'popup', { params: [worn] });
    else void openRuneChoice(type);
  }
}
