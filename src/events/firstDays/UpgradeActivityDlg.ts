/*
 * Wraps the race for levels in a dialog with a single tab, and closes it when a change of day
 * finds the race over.
 */
import { CommonTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { closeAsOver } from '../../core/activity/closeAsOver';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { levelRace } from './ActivityManager';
import { UpgradeActivityView } from './UpgradeActivityView';

export class UpgradeActivityDlg extends CommonTabbarDlg {
  override closeGuide = GuideTargetId.UPGRADE_ACTIVITY_CLOSE;

  override _modelEvents = [GameEvent.ZERO_TIME_REFRESH];

  onZeroTimeRefresh(): void {
    if (!gameGlobal.manager.activity.checkActivityIsOpenByType(levelRace)) closeAsOver(this);
  }

  /**
   * The badge has to equal raceBadge in ActivityManager, which sends that number when the race
   * opens or a reward is claimed.
   */
  protected override getTabData(): TabItem[] {
    return [
      {
        type: 0,
        view: UpgradeActivityView,
        label: '冲级豪礼',
        title: 'upgrade/img_chongjihaoli.png',
        image: 'tabbar.d/img_chongji.png',
        badge: 118,
        guideId: GuideTargetId.UPGRADE_ACTIVITY_TAB,
      },
    ];
  }
}
