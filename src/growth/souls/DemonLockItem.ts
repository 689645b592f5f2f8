/*
 * Draws one soul in the list of DemonLockView: its stars, whether it is awake and whether its next
 * step can be paid. A tap only sends the soul's id; the view then moves the selection and
 * refreshes the cells, which sets the mark.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { SoulCellView } from './SoulCellView';

/** The picture of one star is repeated. */
const starWidth = 23;

/** A soul with its stars. */
export class DemonLockItem extends SoulCellView {
  declare imgBg: ImageView;
  declare imgStar: ImageView;
  declare lblFull: Label;

  override updateData(soul: Data.DemonAtlas): void {
    const { demonLock } = gameGlobal.manager;
    const star = demonLock.getDemonStar(soul.itemId);
    this.showSoul(soul.itemId);
    this.imgStar.skin = star ? SkinPath.demonLockStar[star - 1]! : '';
    // Three stars take the third picture at a width of 69; none take no picture and a width of 0.
    this.imgStar.width = starWidth * star;
    // Grey goes by the missing record, not by the star, as an activated soul may still have star
    // 0.
    this.imgBg.gray = this.viewIcon.gray = demonLock.getDemonStarData(soul.itemId) === null;
    this.imgSelect.visible = this.isChosen;
    this.lblFull.visible = demonLock.isStarFull(soul.itemId);
    this.badge = demonLock.isStarCostFull(soul);
  }

  protected override choose(): void {
    eventBus.event(GameEvent.DEMON_SELECT_CHANGED, this.itemId);
  }
}
