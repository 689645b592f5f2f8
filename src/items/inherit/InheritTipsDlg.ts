/*
 * Shows one piece, or two side by side, and offers a button for wearing those that are free. The
 * button sends a request, and the dialog closes once that has succeeded.
 */
import { BaseDialog } from '../../base/BaseDialog';
import type { InheritItem } from '../../core/player/collections/InheritItem';
import { gameGlobal } from '../../shell/gameGlobal';
import type { InheritTipsView } from './InheritTipsView';

const blockPitch = 360;

/** Tips of an heirloom, or of the worn one beside another of the bag. */
export class InheritTipsDlg extends BaseDialog {
  declare viewTips1: InheritTipsView;
  declare viewTips2: InheritTipsView;

  constructor(
    private readonly pieces: readonly InheritItem[] = [],
    private readonly viewOnly = false,
  ) {
    super();
  }

  protected override onCreate(): void {
    // Sorts a copy by owner, highest first. A lone piece from the bag also lands in the first
    // block, so showPiece looks at its owner again.
    const [worn, free] = [...this.pieces].sort((one, other) => other.owner - one.owner);
    if (worn) this.showPiece(this.viewTips1, worn);
    if (!free) return;
    this.viewTips2.x = blockPitch;
    this.showPiece(this.viewTips2, free);
  }

  private showPiece(tips: InheritTipsView, piece: InheritItem): void {
    const canWear = !this.viewOnly && !piece.owner;
    tips.visible = true;
    tips.show(piece, canWear ? () => this.wear(piece) : null);
  }

  private async wear({ id, type }: InheritItem): Promise<void> {
    const isWorn = await gameGlobal.manager.equip.reqInheritEquipChange(id, type);
    // The dialog may have been closed while the answer was under way.
    if (isWorn && !this.destroyed) this.close();
  }
}
