/*
 * Supplies the tabs of the boss dialog and turns an event's position into the choice of one. Both
 * go through the same table, but the bar gets only the entries that have a view, so a position in
 * the table need not be an index in the bar. The tab's type links the two.
 */
import { CommonBigTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import { isTabOpen, type TabItem, type ViewCreator } from '../../base/tabs/TabItem';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { BossTabType } from '../../shell/constants/dialogTabs';
import { GameEvent } from '../../shell/eventBus';
import { findView } from '../../shell/findView';
import { GuildBigBossView } from './GuildBigBossView';
import { MultiBossView } from './MultiBossView';
import { PersonalBossView } from './PersonalBossView';

/** All bosses that the player can be led to: his own, those of everybody, the guild's, and their first kills. */
export class PersonalBossDlg extends CommonBigTabbarDlg {
  override closeGuide = GuideTargetId.PERSONAL_BOSS_CLOSE;
  override _modelEvents = [GameEvent.BOSSLIST_SELECTBOSS];

  protected override getTabData(): TabItem[] {
    // The last tab's view is looked up by name; if the lookup gives nothing, that tab is left out.
    return tabs().filter(({ view }) => view);
  }

  /** `position` among all tabs, also those that aren't open yet. */
  onBossListSelectBoss(position: number): void {
    const wanted = tabs()[position];
    if (!wanted || !isTabOpen(wanted, true)) return;
    const { tbrBottom } = this;
    // With entries 0, 1 and 3 in the bar, position 3 is found at index 2 by its type.
    tbrBottom.selectedIndex = tbrBottom.data.findIndex((tab) => (tab as TabItem).type === wanted.type);
  }
}

/**
 * The order is part of the contract with the senders of positions: 0 to 3 from top to bottom. As a
 * function it looks the view up at each call, not when the module loads.
 */
function tabs(): TabItem[] {
  return [
    {
      title: 'common.d/title/img_geren.png',
      image: 'tabbar.d/btn_gerenboss.png',
      view: PersonalBossView,
      openkey: 'personalBoss',
      guideId: GuideTargetId.BOSS_PERSONAL_TAB,
      badge: 72,
      type: BossTabType.PERSONAL,
    },
    {
      title: 'common.d/title/img_duorenboss.png',
      image: 'tabbar.d/btn_duorenboss.png',
      view: MultiBossView,
      openkey: 'multiplayerBoss',
      badge: 73,
      type: BossTabType.MULTIBOSS,
    },
    {
      title: 'common.d/title/img_biaoti.png',
      image: 'tabbar.d/btn_hanghuiboss.png',
      view: GuildBigBossView,
      openkey: 'hanghuiboss',
      guideId: GuideTargetId.BOSS_GUILD_TAB,
      type: BossTabType.GUIDE,
    },
    {
      title: 'common.d/title/img_firstkillreward.png',
      image: 'tabbar.d/btn_firstkillreward.png',
      view: findView<ViewCreator>('WildBossFirstKillView'),
      openkey: 'wildBoss',
      guideId: GuideTargetId.BOSS_FIRST_KILL_TAB,
      badge: 71,
      type: BossTabType.FIRST_KILL,
    },
  ];
}
