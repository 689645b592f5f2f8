import { type Label, reportError } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';

/** Something worth a look. A tap anywhere closes it, but only once `present` has shown the hint. */
export abstract class Presentation extends BaseDialog {
  declare lblHint: Label;

  protected abstract present(): Promise<void>;

  protected override onOpened(): void {
    super.onOpened();
    this.present().catch(reportError);
  }

  protected onBoxTapClick(): void {
    if (this.lblHint.visible) this.close();
  }
}
