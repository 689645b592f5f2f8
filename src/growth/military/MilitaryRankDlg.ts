/*
 * Sets up the dialog of the military rank as tabs in two levels, here one outer tab with one inner
 * tab that holds `MilitaryRankView`. The base class asks for them through `getTabData`.
 */
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { MilitaryRankTab } from '../../shell/constants/dialogTabs';
import { MilitaryRankView } from './MilitaryRankView';

export class MilitaryRankDlg extends CommonDoubleTabDlg {
  override closeGuide = GuideTargetId.MILITARY_CLOSE;

  /**
   * The levels have separate badges, 136 outside and 137 inside; `MilitaryRankManager` announces
   * changes for 137 only.
   */
  protected override getTabData(): TabItem[] {
    return [
      {
        type: MilitaryRankTab.MILITARY_DLG,
        image: 'tabbar.d/btn_juanxian.png',
        badge: 136,
        data: [
          {
            type: MilitaryRankTab.MILITARY_VIEW,
            label: '军衔',
            badge: 137,
            guideId: GuideTargetId.MILITARY_TAB_1,
            title: 'common.d/title/img_junxian.png',
            data: MilitaryRankView,
          },
        ],
      },
    ];
  }
}
