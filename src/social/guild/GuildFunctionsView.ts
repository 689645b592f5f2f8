/*
 * Shows the levels of four guild buildings and opens the dialog that belongs to each. Whenever the
 * view awakens or the guild's info changes, it asks the server and then redraws from the guild
 * manager, not from the answer. A bare change of level redraws at once without a request. Badges
 * are bound to the buttons once, on creation.
 */
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { View } from '../../base/View';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { GuildHallDlg } from './GuildHallDlg';
import { GuildShopDlg } from './GuildShopDlg';
import { GuildSkillDlg } from './GuildSkillDlg';
import { GuildTreasuryDlg } from './GuildTreasuryDlg';
import { BuildingType } from './guildCodes';

/** The guild's buildings. */
export class GuildFunctionsView extends View {
  override _modelEvents = [GameEvent.GUILD_UPDATE_LV, GameEvent.GUILD_INFO_CHANGED];
  declare btnHall: Button;
  declare btnShop: Button;
  declare btnSkills: Button;
  declare btnTreasury: Button;
  declare lblHallLevel: Label;
  declare lblShopLevel: Label;
  declare lblSkillsLevel: Label;
  declare lblTreasuryLevel: Label;

  protected override onCreate(): void {
    const { badge } = gameGlobal.manager;
    // Each number is the id of the badge that lights up on that button.
    badge.on(this.btnTreasury, 81);
    badge.on(this.btnHall, 82);
    badge.on(this.btnShop, 84);
    badge.on(this.btnSkills, 85);
  }

  awaken(): void {
    void this.load();
  }
  onGuildInfoChanged(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    // The answer itself is not used; the labels read the levels the manager holds. A failed
    // request becomes null, so the labels are still drawn with whatever levels are known.
    await gameGlobal.manager.guild.reqGuildOpen().catch(() => null);
    if (!this.destroyed) this.onUpdateGuildLv();
  }

  /**
   * Handler for GUILD_UPDATE_LV as well as the last step of load, so it must work from the
   * manager's state alone.
   */
  onUpdateGuildLv(): void {
    const { guild } = gameGlobal.manager;
    const level = (type: number): string => `${guild.getBuildLv(type)}级`;
    this.lblShopLevel.text = level(BuildingType.SHOP);
    this.lblSkillsLevel.text = level(BuildingType.SKILLS);
    this.lblHallLevel.text = level(BuildingType.HALL);
    this.lblTreasuryLevel.text = level(BuildingType.TREASURY);
  }

  protected onBtnHallClick(): void {
    void ui.popup(GuildHallDlg);
  }
  protected onBtnShopClick(): void {
    void ui.popup(GuildShopDlg);
  }
  protected onBtnSkillsClick(): void {
    void ui.popup(GuildSkillDlg);
  }
  protected onBtnTreasuryClick(): void {
    void ui.popup(GuildTreasuryDlg);
  }
}
