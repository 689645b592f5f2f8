/*
 * Supplies the base dialog with its module key and two tabs, each with a view of its own.
 * `EscortManager` looks this dialog up by name and shows no arrival alert while it is open.
 */
import { openTypeKey } from '#data';
import { CommonBigTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { EscortDlgTab } from '../../shell/constants/dialogTabs';
import { EscortProtectView } from './EscortProtectView';
import { EscortRobView } from './road/EscortRobView';

/** The player's own cart, and those of the others. */
export class EscortDlg extends CommonBigTabbarDlg {
  /**
   * The same key that `EscortManager` returns as its open id.
   */
  override moduleKey = openTypeKey.yabiao;

  /**
   * Both tabs share one title picture; button, view and guide target differ.
   */
  protected override getTabData(): TabItem[] {
    return [
      {
        type: EscortDlgTab.protected,
        title: 'common.d/title/img_yabiao.png',
        image: 'tabbar.d/btn_yabiao.png',
        view: EscortProtectView,
        guideId: GuideTargetId.ESCORT_PROTECT_TAB,
      },
      {
        type: EscortDlgTab.rob,
        title: 'common.d/title/img_yabiao.png',
        image: 'tabbar.d/btn_jiebiao.png',
        view: EscortRobView,
        guideId: GuideTargetId.ESCORT_ROB_TAB,
      },
    ];
  }
}
