/*
 * Edits a guild's conditions for joining: a level or a combat value, chosen by tab, plus automatic
 * consent. Opening the dialog starts a request for the setting in force, and the answer fills the
 * fields unless a change handler has set isTouched in the meantime. Confirming sends one new
 * setting and, once that succeeds, closes the dialog and announces the change to the rest of the
 * program.
 */
import type { TextInput } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { CheckBox } from '../../base/component/CheckBox';
import type { Tab } from '../../base/component/Tab';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { GuildEditType } from './guildCodes';

/**
 * Indexes of the tabs in tabCondition; the two orders must agree.
 */
const condition = { level: 0, combat: 1 } as const;

/** Who may join, and who is asked. */
export class GuildApplySettingDlg extends BaseDialog {
  declare tabCondition: Tab;
  declare iptLevel: TextInput;
  declare iptCombat: TextInput;
  declare chkAutoAgree: CheckBox;
  /** What the player has begun to change, the server's answer leaves alone. */
  private isTouched = false;

  protected override onCreate(): void {
    this.chkAutoAgree.selected = true;
    void this.load();
  }

  protected onIptLevelChange(): void {
    this.tabCondition.selectedIndex = condition.level;
    this.isTouched = true;
  }
  protected onIptCombatChange(): void {
    this.tabCondition.selectedIndex = condition.combat;
    this.isTouched = true;
  }
  protected onTabConditionChange(): void {
    this.isTouched = true;
  }
  protected onChkAutoAgreeChange(): void {
    this.isTouched = true;
  }

  private async load(): Promise<void> {
    const answer = await gameGlobal.manager.guild.reqGuildOpen().catch(() => null);
    const setting = answer?.guildInfo?.setting;
    if (!setting || this.destroyed) return;
    const { applyLvl, applyCombat, applyAutoAgree } = setting;
    // Prompts are filled even after the player has begun to type, since they leave the typed text
    // alone.
    this.iptLevel.prompt = String(applyLvl);
    this.iptCombat.prompt = String(applyCombat);
    if (this.isTouched) return;
    if (applyLvl) this.iptLevel.text = String(applyLvl);
    if (applyCombat) this.iptCombat.text = String(applyCombat);
    // The tab follows the condition in force, and combat wins if both are set. Level 50 with
    // combat 0 opens the level tab; with both at 0 the tab stays as it was.
    if (applyLvl || applyCombat)
      this.tabCondition.selectedIndex = applyCombat ? condition.combat : condition.level;
    this.chkAutoAgree.selected = applyAutoAgree;
    this.isTouched = false;
  }

  protected async onBtnConfirmClick(): Promise<void> {
    const chosen = this.tabCondition.selectedIndex;
    // The condition under the closed tab goes out as 0, whatever its field holds. With the combat
    // tab open, level 50 and combat 3000 become applyLvl 0 and applyCombat 3000.
    const setting = new pb.GuildSetting({
      applyLvl: chosen === condition.level ? Number(this.iptLevel.text) : 0,
      applyCombat: chosen === condition.combat ? Number(this.iptCombat.text) : 0,
      applyAutoAgree: this.chkAutoAgree.selected,
    });
    if (!(await gameGlobal.manager.guild.reqGuildEdit(GuildEditType.SETTING, '', setting))) return;
    queueMessage('设置成功');
    if (!this.destroyed) this.close();
    eventBus.event(GameEvent.GUILD_INFO_CHANGED);
  }
  protected onBtnCancelClick(): void {
    this.close();
  }
}
