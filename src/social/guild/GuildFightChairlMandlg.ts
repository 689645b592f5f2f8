/*
 * Plays the fight for the guild's chair as a show and then tells its outcome. The result comes in
 * through the constructor, so the animations decide nothing. After the last one the dialog closes
 * itself and opens either the success dialog or the common failure dialog, handing over the former
 * chairman's name already escaped for rich text.
 */
import type { HtmlText, Label } from '#engine';
import type { pb } from '#pb';
import { playOnce } from '../../base/animation/playOnce';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import { CommonFightFailDlg } from '../../base/results/CommonFightFailDlg';
import { gameGlobal } from '../../shell/gameGlobal';
import { colorSpan, escapeBareSigns } from '../../shell/text/html';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ui } from '../../shell/ui';

/** The player against the chairman. The server has decided already. */
export class GuildFightChairlMandlg extends BaseDialog {
  declare imgOwn: ImageView;
  declare lblOwnName: Label;
  declare lblOwnCombat: Label;
  declare imgChairman: ImageView;
  declare lblChairmanName: Label;
  declare lblChairmanCombat: Label;
  declare imgVersus: ImageView;
  declare aniBegin: AniView;
  declare aniClash: AniView;
  declare aniEnd: AniView;

  constructor(
    private readonly success: boolean,
    private readonly chairman: pb.GuildChairman,
  ) {
    super();
  }

  protected override onCreate(): void {
    const { me } = gameGlobal.manager.player;
    const { user, combat } = this.chairman;
    this.imgOwn.skin = me.avatarUrl;
    this.lblOwnName.text = me.nickName;
    this.lblOwnCombat.text = formatBigNumber(me.major.combat);
    // The chairman's user may be absent, in which case the picture and the name stay empty.
    this.imgChairman.skin = user?.avatar ?? '';
    this.lblChairmanName.text = user?.name ?? '';
    this.lblChairmanCombat.text = formatBigNumber(Number(combat));
    this.imgVersus.visible = false;
    void this.play();
  }

  /**
   * The three animations run strictly one after the other, and the versus picture appears between
   * the first and the second. The dialog can be destroyed during each wait, so that is checked
   * before its children are touched or a result is opened.
   */
  private async play(): Promise<void> {
    await playOnce(this.aniBegin);
    if (this.destroyed) return;
    this.imgVersus.visible = true;
    await playOnce(this.aniClash);
    if (this.destroyed) return;
    await playOnce(this.aniEnd);
    if (!this.destroyed) this.showResult();
  }

  private showResult(): void {
    // Both outcomes put the name into markup, so signs in it that would read as tags are escaped
    // once, here.
    const name = escapeBareSigns(this.chairman.user?.name ?? '');
    this.close();
    if (this.success) {
      void ui.popup(GuildFightSuccessDlg, { params: [name] });
      return;
    }
    const desc = `${name}：<br/><br/><br/>你很强，但是还不够，我期待你的成长。`;
    // With no buttons given, the player leaves this dialog by a click.
    void ui.popup(CommonFightFailDlg, { params: [{ btns: [], clickClose: true, desc }] });
  }
}

const textStyle = { fontSize: 22, width: 350, color: '#e2c283', align: 'center' } as const;

export class GuildFightSuccessDlg extends BaseDialog {
  declare txtResult: HtmlText;

  /** The name may stand in a rich text already. */
  constructor(private readonly formerChairman: string) {
    super();
  }

  protected override onCreate(): void {
    // The guild's name comes straight from the player's data, so unlike the chairman's it still
    // has to be escaped here.
    const guild = escapeBareSigns(gameGlobal.manager.player.me.guildName);
    Object.assign(this.txtResult.style, textStyle);
    this.txtResult.innerHTML = [
      '经过激烈的交战，最终获得了胜利',
      `从玩家${colorSpan(this.formerChairman, '#fff000')}手里夺得了会长宝座`,
      `成为了新的${colorSpan(`${guild}会长`, '#00ff00')}`,
    ].join('<br/>');
  }
}
