/*
 * Fills the inherited presentation with the look and the name picture of the given row; playing
 * the light and showing the closing hint are left to the base class.
 */
import type { Data } from '#data';
import { SkinPath } from '../../base/SkinPath';
import { TreasurePresentation } from './TreasurePresentation';

/** A treasure has reached its next stage. */
export class TreasureSucDlg extends TreasurePresentation {
  constructor(
    private readonly kind: number,
    private readonly row: Data.Treasure,
  ) {
    super();
  }

  protected override onCreate(): void {
    this.viewFigure.show(this.kind, this.row.show);
    this.imgName.skin = SkinPath.getTreasureNameSkin(this.row.artName);
  }
}
