/*
 * Shows one buff's icon, name and description in a dialog that grows with the description.
 */
import type { ImageBase, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';

/** What a buff does. */
export class BuffTipsDlg extends BaseDialog {
  declare imgBuffIcon: ImageBase;
  declare lblBuffName: Label;
  declare lblDesc: Label;

  constructor(private readonly buff: { displayID: number; name: string; desc: string }) {
    super();
  }

  protected override onCreate(): void {
    const { displayID, name, desc } = this.buff;
    this.imgBuffIcon.skin = `buff/${Number(displayID)}.d.png`;
    this.lblBuffName.text = name;
    this.lblDesc.text = desc;
    // Comes after the text is set, so that the height added belongs to this buff's description.
    this.height += this.lblDesc.height;
  }
}
