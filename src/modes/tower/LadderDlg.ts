/*
 * Lays out the tabs of the tower dialog as data: two outer tabs, each holding inner tabs that name
 * the view class to show. The ladder tab leads to the player's floor and the ranking, the other
 * one to a single view of the lost tower.
 */
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { LadderDlgTab, LadderTab, LostTowerTab } from '../../shell/constants/dialogTabs';
import { LostTowerView } from '../lostTower/LostTowerView';
import { LadderHomeView } from './LadderHomeView';
import { LadderRankView } from './LadderRankView';

/** Both towers. */
export class LadderDlg extends CommonDoubleTabDlg {
  override closeGuide = GuideTargetId.LLADDER_CLOSE;

  /**
   * Outer entries carry the button image, inner ones the label, title and view. The badge numbers
   * 63 and 65 are repeated in `LadderHomeView`, which sends them with `BADGE_UPDATE`, so both
   * places have to change together.
   */
  protected override getTabData(): TabItem[] {
    return [
      {
        type: LadderDlgTab.LADDER,
        image: 'tabbar.d/btn_bailianta.png',
        badge: 62,
        data: [
          {
            type: LadderTab.LADDER,
            label: '百炼塔',
            title: 'common.d/title/img_bailianta.png',
            data: LadderHomeView,
            badge: 63,
            guideId: GuideTargetId.LADDER_HOME_TAB,
          },
          {
            type: LadderTab.RANK,
            label: '排行榜',
            title: 'common.d/title/img_paihangbang.png',
            data: LadderRankView,
            badge: 65,
            guideId: GuideTargetId.LADDER_RANK_TAB,
          },
        ],
      },
      {
        type: LadderDlgTab.LOST,
        image: 'tabbar.d/btn_miwangzhita.png',
        openkey: 'miwangzhita',
        badge: 205,
        guideId: GuideTargetId.LOST_TOWER_TAB,
        data: [
          {
            type: LostTowerTab.VIEW,
            label: '迷惘之塔',
            title: 'common.d/title/img_miwangzhitabiao.png',
            data: LostTowerView,
          },
        ],
      },
    ];
  }
}
