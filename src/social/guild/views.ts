/*
 * Gathers the guild's view classes into one object under their own names, and adds their types to
 * the global `ViewClasses`. The layouts refer to views by the same names, so this is where a name
 * and its class meet.
 */
import { GuildApplyCellView, GuildApplyListDlg } from './GuildApplyListDlg';
import { GuildApplySettingDlg } from './GuildApplySettingDlg';
import { GuildAddCellView, GuildAddDlg, GuildCoinCellView } from './GuildCoinCellView';
import { GuildCreateDlg } from './GuildCreateDlg';
import { GuildDlg } from './GuildDlg';
import { GuildEditNoticeDlg } from './GuildEditNoticeDlg';
import { GuildFightChairlMandlg, GuildFightSuccessDlg } from './GuildFightChairlMandlg';
import { GuildFunctionsView } from './GuildFunctionsView';
import { GuildDonateRecordDlg, GuildHallDlg, GuildRecordCellView } from './GuildHallDlg';
import { GuildInfoView } from './GuildInfoView';
import { GuildListCellView, GuildListDlg } from './GuildListDlg';
import { GuildMemberCellView, GuildMemberListView } from './GuildMemberListView';
import { GuildShopBuyDlg } from './GuildShopBuyDlg';
import { GuildShopCellView, GuildShopDlg } from './GuildShopDlg';
import { GuildSkillCellView, GuildSkillDlg } from './GuildSkillDlg';
import { GuildTrailBossView } from './GuildTrailBossView';
import { GuildTreasuryCellView, GuildTreasuryDlg } from './GuildTreasuryDlg';
import { GuildPropCellView, GuildUpgradeDlg } from './GuildUpgradeDlg';

/**
 * Shorthand keys tie each entry to the name of its class, so renaming a class also changes the
 * key, and the layout's key and strings must follow.
 */
export const views = {
  GuildAddCellView,
  GuildAddDlg,
  GuildApplyCellView,
  GuildApplyListDlg,
  GuildApplySettingDlg,
  GuildCoinCellView,
  GuildCreateDlg,
  GuildDlg,
  GuildDonateRecordDlg,
  GuildEditNoticeDlg,
  GuildFightChairlMandlg,
  GuildFightSuccessDlg,
  GuildFunctionsView,
  GuildHallDlg,
  GuildInfoView,
  GuildListCellView,
  GuildListDlg,
  GuildMemberCellView,
  GuildMemberListView,
  GuildPropCellView,
  GuildRecordCellView,
  GuildShopBuyDlg,
  GuildShopCellView,
  GuildShopDlg,
  GuildSkillCellView,
  GuildSkillDlg,
  GuildTrailBossView,
  GuildTreasuryCellView,
  GuildTreasuryDlg,
  GuildUpgradeDlg,
};

declare global {
  // Merges with the other declarations of this interface. The body is empty because the members
  // come from `typeof views`: a class added above is typed here without further work.
  interface ViewClasses extends Readonly<typeof views> {}
}
