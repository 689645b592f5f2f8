/*
 * Draws one set of the atlas with its name, its pieces and its properties, and greys what the
 * player lacks. `updateData` passes straight on to `setData`, so both ways of filling the cell
 * give the same picture.
 */
import type { Data } from '#data';
import type { Box, Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import type { PropLines } from '../../items/widgets/PropLines';
import { gameGlobal } from '../../shell/gameGlobal';
import { diagramParts } from './DiagramManager';

/** A set with its eight pieces. */
export class DiagramAtlasPartView extends CellView {
  declare imgBg: ImageView;
  declare imgName: ImageView;
  declare lblActive: Label;
  declare boxDiagrams: Box;
  declare viewProps: PropLines;

  override updateData(set: Data.GossipSet): void {
    this.setData(set);
  }

  setData(set: Data.GossipSet): void {
    const { diagram } = gameGlobal.manager;
    // Compares by identity: `set` has to be the very object that the manager keeps among the
    // active ones.
    const isActive = diagram.activeSets.includes(set);
    this.imgBg.gray = !isActive;
    this.lblActive.visible = isActive;
    this.imgName.skin = SkinPath.getDiagramName(set.id);
    diagramParts.forEach((part, index) => {
      const picture = this.boxDiagrams.getChildAt(index) as ImageView;
      picture.skin = SkinPath.getDiagramIcon(diagram.getGossipIdInSet(part, set.grade));
      // In an active set the pieces stay coloured even if the player no longer has them, as they
      // may have been smelted since.
      picture.gray = !isActive && !diagram.hasOwnDiagram(set.grade, part);
    });
    this.viewProps.show(set.properties);
  }
}
