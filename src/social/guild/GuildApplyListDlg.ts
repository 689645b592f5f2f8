/*
 * Lists the applicants to a guild and sends the decisions about them. The buttons for one
 * applicant and for all meet in answer, which sends the request and then loads the list afresh; a
 * change of the guild's info is tied to the same load.
 */
import type { Label } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { claim } from '../../core/claim';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { GuildApplySettingDlg } from './GuildApplySettingDlg';

/** Who wants to join. */
export class GuildApplyListDlg extends BaseDialog {
  declare lstApplicants: List;

  protected override onCreate(): void {
    keepFresh(this, () => this.load(), GameEvent.GUILD_INFO_CHANGED);
  }

  private async load(): Promise<void> {
    // A failed request becomes null, and the list keeps what it showed.
    const answer = await gameGlobal.manager.guild.reqGuildLoadApply().catch(() => null);
    // The dialog may have been closed during the wait.
    if (answer && !this.destroyed) this.lstApplicants.data = answer.users;
  }

  protected onLstApplicantsCellChildClick(_event: unknown, index: number, button: string): void {
    const { user } = this.lstApplicants.getItem(index) as pb.GuildApplicant;
    // Whatever button is not btnAgree counts as a refusal.
    void this.answer({ approve: button === 'btnAgree', ids: [user!.id], isAll: false });
  }
  protected onBtnRefuseAllClick(): void {
    // With isAll set, the ids stay empty.
    void this.answer({ approve: false, ids: [], isAll: true });
  }
  protected onBtnAgreeAllClick(): void {
    void this.answer({ approve: true, ids: [], isAll: true });
  }
  protected onBtnSettingsClick(): void {
    void ui.popup(GuildApplySettingDlg);
  }

  private async answer(decision: { approve: boolean; ids: number[]; isAll: boolean }): Promise<void> {
    await claim(new pb.GuildApproveReq(decision));
    // Also after a refusal: the applicant may have gone elsewhere.
    if (!this.destroyed) await this.load();
  }
}

export class GuildApplyCellView extends CellView {
  declare lblName: Label;
  declare lblLevel: Label;

  /**
   * An applicant without user data shows an empty name and level 0.
   */
  override updateData({ user }: pb.GuildApplicant): void {
    this.lblName.text = user?.name ?? '';
    this.lblLevel.text = `${user?.lvl ?? 0}级`;
  }
}
