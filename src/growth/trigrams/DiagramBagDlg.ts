/*
 * Lists the pieces in the bag with one cell for each kind, opens the tips of a piece on a click,
 * and smelts those that can be spared. The list is a snapshot: `refresh` builds it on creation,
 * when the pieces change and after a smelting, and the cell handlers read their piece back from it
 * by index.
 */
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import type { DiagramItem } from '../../core/player/collections/DiagramItem';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import type { DiagramItemView } from './DiagramItemView';
import { diagramParts } from './DiagramManager';
import { DiagramTipsDlg } from './DiagramTipsDlg';

/** The pieces that are not worn, one of each kind. */
export class DiagramBagDlg extends BaseDialog {
  override _modelEvents = [GameEvent.DIAGRAM_CHANGED];

  declare lstPieces: List;

  onDiagramChanged(): void {
    this.refresh();
  }

  protected override onCreate(): void {
    this.refresh();
  }

  protected onLstPiecesRender(cell: DiagramItemView, index: number): void {
    const piece = this.lstPieces.getItem(index) as DiagramItem;
    const { diagram, player } = gameGlobal.manager;
    cell.setData(piece);
    cell.viewIcon.count = player.me.diagrams.filter((other) => other.index === piece.index).length;
    cell.badge = diagram.checkItemIsNew(piece.quality, piece.type);
  }

  protected onLstPiecesCellClick(_event: unknown, index: number): void {
    const piece = this.lstPieces.getItem(index) as DiagramItem | undefined;
    // A piece whose grade cannot be used yet opens no tips.
    if (piece && gameGlobal.manager.diagram.checkDiagramCanUse(piece.quality))
      void ui.popup(DiagramTipsDlg, { params: [piece] });
  }

  protected async onBtnSmeltClick(): Promise<void> {
    const { diagram } = gameGlobal.manager;
    // Spare pieces are gathered over the eight places, so a single request covers them.
    const ids = diagramParts.flatMap((part) => diagram.filterDiagramRecover(part));
    // With nothing to spare a message appears and no request is sent. The list is built again just
    // after a success, and not if the dialog was closed while waiting.
    if (ids.length === 0) queueMessage('无可分解八卦,请先激活八卦套装');
    else if ((await diagram.reqGossipSmelt(ids)) && !this.destroyed) this.refresh();
  }

  /** Those that can be worn come first. */
  private refresh(): void {
    const { diagram, player } = gameGlobal.manager;
    const kinds = new Map<number, DiagramItem>();
    // Pieces of one kind share an `index`; the first one found stands for the others in the list.
    for (const piece of player.me.diagrams.filter(({ owner }) => !owner))
      if (!kinds.has(piece.index)) kinds.set(piece.index, piece);
    const isClosed = ({ quality }: DiagramItem): number => Number(!diagram.checkDiagramCanUse(quality));
    // `isClosed` is 0 for a piece that can be worn and 1 otherwise, so that difference decides
    // first. Quality counts among equals, and type among those of equal quality.
    this.lstPieces.data = [...kinds.values()].sort(
      (one, other) => isClosed(one) - isClosed(other) || one.quality - other.quality || one.type - other.type,
    );
  }
}
