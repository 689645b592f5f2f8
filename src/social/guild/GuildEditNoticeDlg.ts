/*
 * Edits the guild's notice. The notice in force is fetched when the dialog opens and put into the
 * field unless typing has begun, and a counter follows the length. Confirming sends the text and
 * closes with the server's fresh guild info, so the opener can redraw without another request.
 */
import type { Label, TextInput } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { keepFresh } from '../../base/keepFresh';
import { gameGlobal } from '../../shell/gameGlobal';
import { GuildEditType } from './guildCodes';

const longest = 70;
/**
 * Close code for a saved notice; GuildInfoView compares the result with the same number, so both
 * must change together.
 */
const changed = 2;

export class GuildEditNoticeDlg extends BaseDialog {
  declare iptNotice: TextInput;
  declare lblLength: Label;
  private isTouched = false;

  protected override onCreate(): void {
    this.showLength();
    keepFresh(this, () => this.load());
  }

  protected onIptNoticeChange(): void {
    this.isTouched = true;
    this.showLength();
  }

  private async load(): Promise<void> {
    const answer = await gameGlobal.manager.guild.reqGuildOpen().catch(() => null);
    if (!answer?.guildInfo || this.destroyed || this.isTouched) return;
    this.iptNotice.text = answer.guildInfo.notice;
    this.showLength();
  }

  private showLength(): void {
    const { length } = this.iptNotice.text;
    this.lblLength.text = `${length}/${longest}`;
    // The colour turns only beyond the limit: 70/70 is still green, 71/70 is red.
    this.lblLength.color = length > longest ? '#ff0000' : '#0cff00';
  }

  protected async onBtnConfirmClick(): Promise<void> {
    const answer = await gameGlobal.manager.guild.reqGuildEdit(GuildEditType.NOTICE, this.iptNotice.text);
    if (answer && !this.destroyed) this.close(changed, answer.guildInfo);
  }
  protected onBtnCancelClick(): void {
    this.close();
  }
}
