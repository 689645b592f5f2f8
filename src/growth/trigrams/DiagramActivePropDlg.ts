/*
 * Shows what activating a set has changed: the gain in each property, and the pieces worn at this
 * moment. The contents are filled on creation, the clip starts once the dialog is open, and a tap
 * on the box closes it.
 */
import type { Box } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import type { Amounts } from '../../items/props/propTexts';
import type { PropLines } from '../../items/widgets/PropLines';
import { gameGlobal } from '../../shell/gameGlobal';
import { diagramParts } from './DiagramManager';

/** A set has been activated: the pieces that it is made of, and what it has added. */
export class DiagramActivePropDlg extends BaseDialog {
  declare boxDiagrams: Box;
  declare aniActive: AniView;
  declare viewProps: PropLines;

  constructor(
    private readonly before: Amounts = {},
    private readonly after: Amounts = {},
  ) {
    super();
  }

  protected override onCreate(): void {
    const { before, after } = this;
    // Ids from both sides, since a property may be new and missing in `before`.
    const ids = Object.keys({ ...before, ...after }).map(Number);
    // A missing amount counts as 0: from { 100010: 1 } to { 100010: 3 } the line shows 2, and
    // without a `before` the whole amount.
    this.viewProps.show(Object.fromEntries(ids.map((id) => [id, (after[id] ?? 0) - (before[id] ?? 0)])));
    diagramParts.forEach((part, index) => {
      const piece = gameGlobal.manager.diagram.getWorn(part);
      // The children of the box have to stand in the order of `diagramParts`, with one for each
      // part.
      const picture = this.boxDiagrams.getChildAt(index) as ImageView;
      picture.skin = piece ? SkinPath.getDiagramIcon(piece.config.id) : '';
    });
  }

  protected override onOpened(): void {
    super.onOpened();
    void playOnce(this.aniActive);
  }

  protected onBoxTapClick(): void {
    this.close();
  }
}
