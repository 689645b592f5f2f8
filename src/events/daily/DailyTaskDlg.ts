/*
 * Puts the day's tasks and the offline rewards side by side as two tabs of one dialog. The tab
 * asked for on opening decides which module the dialog as a whole stands for, while each tab
 * carries its own open key and badge number.
 */
import { openTypeKey } from '#data';
import { CommonBigTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem, TabOpenParam } from '../../base/tabs/TabItem';
import { DailyTaskTab } from '../../shell/constants/dialogTabs';
import { OfflineRewardView } from '../away/OfflineRewardView';
import { DailyTaskView } from './DailyTaskView';

export class DailyTaskDlg extends CommonBigTabbarDlg {
  constructor(param: TabOpenParam = {}) {
    super(param);
    // Opened without a tabType, the dialog counts as the daily tasks.
    const isAway = param.tabType === DailyTaskTab.OFFLINEREWARD;
    this.moduleKey = isAway ? openTypeKey.xiuxingjiangli : openTypeKey.meirirenwu;
  }

  /**
   * Badge 76 is the number that DailyTaskManager sends and DailyTaskView listens for, so the three
   * must change together.
   */
  protected override getTabData(): TabItem[] {
    return [
      {
        type: DailyTaskTab.DAILYTASK,
        view: DailyTaskView,
        label: '日常任务',
        openkey: 'meirirenwu',
        badge: 76,
        title: 'common.d/title/img_richanghuoyue.png',
        image: 'tabbar.d/btn_richangrenwu.png',
      },
      {
        type: DailyTaskTab.OFFLINEREWARD,
        view: OfflineRewardView,
        label: '修行奖励',
        openkey: 'xiuxingjiangli',
        badge: 132,
        title: 'common.d/title/img_xiuxingjiangli.png',
        image: 'tabbar.d/btn_xiuxingjiangli.png',
      },
    ];
  }
}
