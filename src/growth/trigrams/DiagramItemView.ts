import type { Box } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { DiagramItem } from '../../core/player/collections/DiagramItem';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { gameGlobal } from '../../shell/gameGlobal';

/** A piece, and whether its grade can be worn. */
export class DiagramItemView extends CellView {
  declare viewIcon: ItemIcon;
  /** The sets below its own are still asleep. */
  declare boxNotUse: Box;

  setData(piece: DiagramItem, isWorn = false): void {
    const current = gameGlobal.manager.diagram.getCurDiagramGrade();
    this.viewIcon.data = piece;
    this.viewIcon.gray = !isWorn && piece.quality < current;
    this.boxNotUse.visible = !isWorn && piece.quality > current;
  }
}
