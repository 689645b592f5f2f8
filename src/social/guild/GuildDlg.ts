/*
 * Assembles the guild window as a tabbed dialog with info, members, functions and trail boss. The
 * base class asks for the tabs through getTabData, and each entry pairs a tab type with the view
 * class to show, its pictures and its guide target. Two of the entries also carry a badge number,
 * and the trail boss names an open key of its own.
 */
import { openTypeKey } from '#data';
import type { Button } from '../../base/component/Button';
import { CommonBigTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { GuildFunctionsView } from './GuildFunctionsView';
import { GuildInfoView } from './GuildInfoView';
import { GuildMemberListView } from './GuildMemberListView';
import { GuildTrailBossView } from './GuildTrailBossView';
import { GuildTab } from './guildTabs';

export class GuildDlg extends CommonBigTabbarDlg {
  override moduleKey = openTypeKey.hanghui;
  declare btnHelp: Button;

  /**
   * The base class does its own setup first; the help button is then switched on for this window.
   */
  protected override onCreate(): void {
    super.onCreate();
    this.btnHelp.visible = true;
  }

  /**
   * Each type comes from GuildTab, so a new tab needs a value there as well as a view and a guide
   * target here.
   */
  protected override getTabData(): TabItem[] {
    return [
      {
        type: GuildTab.INFO,
        view: GuildInfoView,
        title: 'common.d/title/img_hanghuixixin.png',
        image: 'tabbar.d/btn_hanghuixinxi.png',
        guideId: GuideTargetId.GUILD_INFO_TAB,
      },
      {
        type: GuildTab.MENBERLIST,
        view: GuildMemberListView,
        title: 'common.d/title/img_chengyuanliebiao.png',
        image: 'tabbar.d/btn_chengyuanliebiaoi.png',
        guideId: GuideTargetId.GUILD_MEMBER_LIST_TAB,
      },
      {
        type: GuildTab.FUNCTION,
        view: GuildFunctionsView,
        title: 'common.d/title/img_hanghuigongneng.png',
        image: 'tabbar.d/btn_hanghuigongnengi.png',
        badge: 80,
        guideId: GuideTargetId.GUILD_FUNCTIONS_TAB,
      },
      {
        type: GuildTab.TRAILBOSS,
        view: GuildTrailBossView,
        title: 'common.d/title/img_hanghuishilian.png',
        image: 'tabbar.d/btn_hanghuishilian.png',
        badge: 78,
        openkey: 'guildPersonalBoss',
        guideId: GuideTargetId.GUILD_TRAILBOSS_TAB,
      },
    ];
  }
}
