/*
 * Lists the unworn pieces of the player and sends a request to take one apart when its button is
 * tapped. The view gives the list an array of pieces, and the cell class turns one piece into
 * icon, name and yield. Nothing is removed here after a request: the list is filtered anew when
 * items or the badge change.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import type { InheritItem } from '../../core/player/collections/InheritItem';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BaseIcon } from '../icons/BaseIcon';
import type { InheritItemView } from './InheritItemView';

/**
 * The number that BADGE_UPDATE must name for a redraw; InheritView waits for the same one.
 */
const inheritBadge = 29;

/** The heirlooms of the bag, each with what it gives when it is taken apart. */
export class InheritDecomposeView extends View {
  override _modelEvents = [GameEvent.BADGE_UPDATE, GameEvent.ITEM_CHANGED];

  declare lstPiece: List;

  awaken(): void {
    this.refresh();
  }
  onBadgeUpdate(...types: number[]): void {
    if (types.includes(inheritBadge)) this.callLater(this.refresh);
  }
  onItemChanged(): void {
    this.callLater(this.refresh);
  }

  protected onLstPieceCellChildClick(_event: unknown, index: number, child: string): void {
    const piece = this.lstPiece.getItem(index) as InheritItem | undefined;
    // The child is told by its name in the cell's layout, so taps on other parts of the row do
    // nothing.
    if (piece && child === 'btnDecompose') void gameGlobal.manager.equip.reqInheritEquipSmelt([piece.id]);
  }

  private refresh(): void {
    this.lstPiece.data = gameGlobal.manager.player.me.inherit.filter(({ owner }) => !owner);
  }
}

export class InheritDecomposeCellView extends CellView {
  declare viewPiece: InheritItemView;
  declare lblName: Label;
  declare viewYield: BaseIcon;
  declare lblYield: Label;

  override updateData(piece: InheritItem): void {
    // Just the first pair of sellGet is shown. With none, or without a row for the item, icon and
    // text are emptied, so a reused cell keeps nothing of its former piece.
    const [gain] = Data.getItem(piece.itemId)?.sellGet ?? [];
    this.viewPiece.setData(piece, piece.type);
    this.lblName.text = piece.name;
    this.viewYield.data = gain ? Data.getItem(gain.key) : null;
    this.lblYield.text = gain ? `分解获得 X${gain.value}` : '';
  }
}
