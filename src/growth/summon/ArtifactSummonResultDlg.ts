/*
 * Shows a single item on a card; the item comes in through the constructor, goes to the card in
 * `onCreate`, and a click on the card closes the dialog.
 */
import type { Data } from '#data';
import { BaseDialog } from '../../base/BaseDialog';
import type { ArtifactCardBaseItem } from './ArtifactCardBaseItem';

/** A curiosity that has been summoned. */
export class ArtifactSummonResultDlg extends BaseDialog {
  declare viewCard: ArtifactCardBaseItem;

  constructor(private readonly item: Data.Item) {
    super();
  }

  protected override onCreate(): void {
    this.viewCard.setData(this.item);
  }

  protected onViewCardClick(): void {
    this.close();
  }
}
