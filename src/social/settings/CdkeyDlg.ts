import type { TextInput } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import { claim } from '../../core/claim';

/** Goods for a code that the player was given elsewhere. */
export class CdkeyDlg extends BaseDialog {
  declare inputKey: TextInput;

  protected async onBtnGetClick(): Promise<void> {
    const answer = await claim(new pb.CdKeyUseReq({ cdkey: this.inputKey.text }), { show: 'dialog' });
    if (answer && !this.destroyed) this.inputKey.text = '';
  }
}
