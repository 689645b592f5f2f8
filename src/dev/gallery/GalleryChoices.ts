/*
 * Shows check boxes in three states, the first left as it is, and opens a combo box whenever
 * `awaken` runs.
 */
import type { Box } from '#engine';
import type { CheckBox } from '../../base/component/CheckBox';
import type { ComboBox } from '../../base/component/ComboBox';
import { View } from '../../base/View';

export class GalleryChoices extends View {
  declare boxChecks: Box;
  declare cmbTop: ComboBox;
  declare cmbEdge: ComboBox;

  protected override onCreate(): void {
    const [, ticked, disabled] = this.boxChecks.children as CheckBox[];
    // The third box is ticked as well, to show a choice that is both made and disabled.
    ticked!.selected = disabled!.selected = true;
    disabled!.disabled = true;
  }

  awaken(): void {
    this.cmbTop.isOpen = true;
  }
}
